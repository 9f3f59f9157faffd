#pragma once
#include "features/companions/older/HeldBeasts.h"
#include "ui/framework/UICon.h"

// A beast's next star. The attempt is staged in a window of its own, or here when the player would rather not wait. No
// server takes such a wish yet: who knows how it went tells it by ClickGrowResult, or changes the beast's stars.
class Control_SuhoGrow_GrowStar : public UICon {
 public:
  enum class GrowType { Normal = 1, Confirmed };
  enum class e_State { Ready, Grow_Ready, Grow_ReadyServer, Grawoing, GrowEnding, Close };
  static constexpr int grades = 8;
  Child<HeldBeasts> Beasts{this, "HeldBeasts"};
  Child<CardIcon> _suhoIcon{this, "_suhoIcon"};
  Widgets _GrowTrySuho{this, "_GrowTrySuho", grades}, _GrowSucessSuho{this, "_GrowSucessSuho", grades};
  WIDGETS(_GrowFail, _Text_Name, _Obj_Skip, Hint, Button_Preview, Button_Grow)
  CLICKS(ClickGrow, ClickSkipButton, ClickPreview, Test_EXp)

  e_State State = e_State::Close;
  using UICon::Open;
  void Open(GrowType _Type);
  void ClickSuhoItem(int beast);
  void OnClickSuho(int i32SuhoID, bool IsGrowEnd);  // one that can't rise closes the panel
  void ClickSkipButton() { _Obj_Skip.shown(!_Obj_Skip.shown()); }
  void ClickPreview();  // with one star more
  void ClickGrow();
  void ClickGrowResult(SinSuData BeforeSinsuData, SinSuData AfterSinsuData);
  void ClickGrowResultFail() {
    State = e_State::Ready;
    offer();
  }
  void Test_EXp();  // for developers: a full pool

  void fill() override;
  void Close() override;
  void onBuilt() override;

 private:
  void UIReSet(bool bOffEffect);
  void offer();
  void AllEffectOff();
  void stage(const SinSuData& before);
  void OnGrowAnimEnd(const SinSuData& before, const SinSuData& after);
  Routine shows(bool success, int grade);
  GrowType _GrowType = GrowType::Normal;
  int beast_ = 0;
  SinSuData Temp_BeforeSinsuData, Temp_AfterSinsuData;  // of the result that shows here
  RoutineHandle growing_;
};
