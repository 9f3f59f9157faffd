#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/SceneObject.h"

// The toast: one line near the middle of the screen, over everything else. toast() and toastGood() are its short forms.
// A new one takes the place of the one before; the big form stands above and can show beside it.
class SimpleAlarmManager : public Component {
 public:
  static SimpleAlarmManager* get();  // made when first needed; none before there are screens
  static bool isAsked();             // a window in the middle of the screen wants the player's answer

  // Shown even when the player wants no system messages, unless `bCheck_Setting`.
  void SetAlarm(bool bCheck_Setting, const std::string& strAlarm, bool good, float intervalT, bool bSoundEff,
                bool bBig);
  void SetAlarm(const std::string& strAlarm, bool good, float intervalT, bool bSoundEff, bool bBig) {
    SetAlarm(true, strAlarm, good, intervalT, bSoundEff, bBig);
  }
  void BigAlarmOff();

  Ref<SceneObject> AlarmHost, ListItem_SimpleAlarm_Big, alarmObj;
  std::map<std::string, double> dic_SimpleAlarm;  // until when the same refusal is not repeated, in real time
  void onAttached() override;
  void onLateFrame() override;
  void onDisabled() override;  // what was said before a sign-out is gone after the next sign-in

 protected:
  virtual float place(bool asked) const;  // above the middle; it makes room for a question

 private:
  bool madeRoom_ = false;
};

// What operators tell everybody stands above: no toast displaces it.
class SimpleAlarmManager_Notice_Management : public SimpleAlarmManager {
 public:
  static SimpleAlarmManager_Notice_Management* get();

 protected:
  float place(bool asked) const override;  // then below the question
};
