#pragma once
#include "core/Hook.h"
#include "ui/hud/HudPanel.h"

struct _TextData_QuestHelp;

// What has to be done in time, with a word of help and a way out.
class Quest_TimeLimit : public HudPanel {
 public:
  WIDGETS(_Obj_TimeLimit, Text_TimeLimit, Text_TimeLimitMsg, _Obj_Button, _Text_Button, Text_EscapeMsg, _Obj_Help)
  CLICKS(OnClick, Click_Help)

  void onBuilt() override;
  void OnMapEntered() override { offer(); }
  void TimeLimit(bool IsStop, int TimeTic, const std::string& Msg);  // milliseconds
  void OffTimeLimit();

  // One button for all who want to hear of it, each under a key of his own.
  void SetButton(const std::string& Button_Name, const std::string& Msg);
  void OnOffButton(bool IsOn, const std::string& Msg);
  int AddButtonLisner(const std::string& Key, std::function<void()> dele_OnClickButton);  // 1: the key is taken
  int RemoveLisner(const std::string& Key);                                               // 1: there is no such key
  void OnClick();

  void ActiveQuestHelp();  // is there help for what the player does on this map?
  void Click_Help();
  void Clear_On_MapLoad();

 private:
  static const _TextData_QuestHelp* HasQuestHelp();
  void offer();  // what there is beside the time
  void offerEscape();
  OrderedMap<std::string, std::function<void()>> DicEvent;
};
