#pragma once
#include "devtools/ingame/Debugging_Skill_Frame.h"
#include "devtools/ingame/LogViews.h"
#include "devtools/ingame/MemoryTest.h"

// The developers' panel in the running game. Its button comes with the memory panel.
class UIManager_Debuing : public View {
 public:
  WIDGETS(Bebugging_Button, Bebugging_Panel, _Text_LightOnOffOverride, Fog_Text, Text_PostProcess, Text_Tutorial,
          _Text_SKillEffectOptimizet, Text_Training, Dropdown_Order, Input_Order, Lst_easyGetItems, RepeatTime,
          Input_Tile)
  Child<Debugging_Skill_Frame> skillFrame_Tester{this, "skillFrame_Tester"};
  Child<DebugToScreen> LogLines{this, "DebugToScreen"};
  Child<MemoryTest> _obj_MemoryTest{this, "_obj_MemoryTest"};
  Child<FPSPrint> Frames{this, "FPSPrint"};
  CLICKS(ClickMemory, ClickBebuggingButton, Click_MemotyTest_OnOff, Click_ClearMemory, OnClick_SKillEffectOptimize_New,
         Click_LightOnOff, OnClickFogActive, OnClickFogShader, OnClickPostProcess, OnClickTuotorial, DefineChange,
         Click_Panel_OnOff, ClickLog, ClickLogFile, ClickFrames, AllUIOpen, DicUIAllCliar, ClickChecks, ClickOrder,
         GetItem, Test_RequestUserBlockList, ShowCurSetting, ChangeChar_Test, Click_GroupJob, Click_Grade, Click_Job,
          Click_Sex, NPCAttack, NPCDie, TestValPos, SimpleShaker_MsgTest, YutnotiTestAuto, ClickYutPlaying)

  static void install();  // it comes with the player's character
  static void memoryPanelShown(bool shown);

  void ClickMemory();
  void ClickBebuggingButton();
  void Click_MemotyTest_OnOff();
  void Click_ClearMemory();
  void OnClick_SKillEffectOptimize_New();
  void Click_LightOnOff();  // as the map says, none, all
  void OnClickFogActive();
  void OnClickFogShader();    // clouds, or soft light for weak devices
  void OnClickPostProcess();  // the veils over the world
  void OnClickTuotorial();    // light and petals that the map brings, and another veil
  void DefineChange();        // training grounds by the newer rules, or by the former
  void Click_Panel_OnOff();   // of the fight, which shows beside it alone
  void ClickLog() { LogLines->setActive(!LogLines->activeSelf()); }
  void ClickLogFile();
  void ClickFrames();
  void AllUIOpen();
  void DicUIAllCliar();
  void ClickChecks();  // of data and screens: what they find stands in the log
  void ClickOrder();   // to the server, as operators write it in the chat
  void GetItem();      // all that are written there: "301x10 2001"
  void Test_RequestUserBlockList();
  void ShowCurSetting();  // which lines the chat shows
  void ChangeChar_Test();
  void Click_GroupJob();
  void Click_Grade();
  void Click_Job();
  void Click_Sex();
  void NPCAttack();  // whom the player has chosen
  void NPCDie();
  void TestValPos();            // to the tile that is written there: "64 60"
  void SimpleShaker_MsgTest();  // texts above the player's head
  void YutnotiTestAuto();       // the board game plays by itself while it shows
  void ClickYutPlaying();       // it has nothing more to give, or has again

  void onBuilt() override;

 private:
  void label();
  void FogObjectSet();  // the first map has its soft light back, whatever was tried before
  bool bFogActive = true, bShader = false, bTutorial = true;
  std::string strShaderName;
};
