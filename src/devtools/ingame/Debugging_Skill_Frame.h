#pragma once
#include "engine/base/OrderedMap.h"
#include "engine/ui/View.h"
#include "net/Unique.h"

// How much fighting does the client bear? Dummies appear around the player, fight and strengthen each other; all of it
// happens here alone, by the messages that a server would send.
class Debugging_Skill_Frame : public View {
 public:
  WIDGETS(Text_AddLiveFieldDicCount, Text_AttackCount, Text_AttackDelay, Text_AutoBuffCharacterCount,
          Text_AutoBuffdelay)  // to be written into
  WIDGETS(_obj_Fps_ControlPanel, Text_TestLiveFieldDicCount, Text_CurFarticleCount, Text_ValueChecker,
          Text_Battle_Start, Dropdown_Skill)
  CLICKS(Click_Panel_OnOff, Clcik_AddCharacter, Clcik_AddCharacter_Ten, Click_Battle, ClickTestAtt, Click_Repeat_Buff,
         TestToFrame_NoAtk_Auto, RemoveAllBuff, RemoveAllCharacter, Click__ValueUpdate, Test_Cancle, ClickB_Test)

  OrderedMap<FieldId, bool> liveFieldDic;  // the dummies
  int RandomBuffCharacterCount = 0;        // so many are strengthened at a time
  bool B_Test = false;                     // tells of each frame of the battle

  void Click_Panel_OnOff() { _obj_Fps_ControlPanel.shown(!_obj_Fps_ControlPanel.shown()); }
  void Clcik_AddCharacter();
  void Clcik_AddCharacter_Ten() { AddCharacter(10); }
  void AddCharacter(int Num);
  void Click_Battle();
  void ClickTestAtt();
  void Click_Repeat_Buff();
  void TestToFrame_NoAtk_Auto();
  void RemoveAllBuff();
  void RemoveAllCharacter();
  void Click__ValueUpdate();
  void Test_Cancle();
  void ClickB_Test() { B_Test = !B_Test; }
  static uint32_t PushBit(uint32_t Origin, uint32_t AddValue, int /*BitSize*/, int BitPos) {
    return Origin | AddValue << BitPos;
  }
  void onBuilt() override;
  void onFrame() override;

 private:
  void AttackStart();
  void AttackStop();
  void TestToFrame();
  int skill(bool attacks) const;  // the chosen one, or any of this kind
  void DummySkill(uint32_t result, int sid, FieldId who, FieldId target);
  void Check_liveField_With_GameMain();  // those that the field has lost are gone
  Routine IE_AttackStart();
  Routine repeat(void (Debugging_Skill_Frame::*pass)(), int times, float delay);
  RoutineHandle _IE_AttackStart, SkillFrameTest_ATK, SkillFrameTest_Buff;
  std::vector<int> listed_;  // the skills to choose from
  bool checksFrames_ = false;
};
