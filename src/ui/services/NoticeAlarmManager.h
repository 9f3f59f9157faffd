#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/Widget.h"

namespace ui {
void ChatDataAdd(const std::string& line);
}

// The banner for words from the server: its lines, parted by "|", follow one another and go to the chat as well.
class NoticeAlarmManager : public Component {
 public:
  static NoticeAlarmManager* get();

  void SetAlarm(const std::string& strAlarm, float fwait, float fwaitL, bool bCelebrate, const std::string& sound);
  void SceneMove();  // stops and hides it

  Ref<Control> Text_Notice;
  Ref<SceneObject> CelebrateEff;
  float fWait = 0, fWaitL = 0;  // seconds for each line, and for the last
  std::string strSound;         // with each line
  void onAttached() override;
  void onDisabled() override { hide(); }  // nobody would take an interrupted one away

 private:
  Routine lines(std::string text);
  RoutineHandle corRoutine;
};

// Lets a label that is wider than its window run through it again and again.
class AlarmTextRolling : public Component {
 public:
  Ref<Control> rollingText1, rollingText2;  // the second follows the first
  Ref<SceneObject> MaskImageRect;
  float rollingSpeed = 50;  // units a second
  bool isRolling = false;
  void onAttached() override;
  void onEnabled() override;
  void onDisabled() override;
  void checkLength();  // after the text has changed

 private:
  Routine roll();
  float textWidth = 0, gapBetweenRepeats = 20;
  RoutineHandle rollingCor;
};
