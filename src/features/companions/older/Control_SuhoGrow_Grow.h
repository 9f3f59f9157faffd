#pragma once
#include "features/companions/older/HeldBeasts.h"
#include "ui/framework/UICon.h"

// A beast grows by experience from the player's pool. No server takes such a wish yet: the panel checks it and waits
// until somebody hands it the result.
class Control_SuhoGrow_Grow : public UICon {
 public:
  enum class e_State { Ready, Grow_Ready, Grawoing, GrowEnding, Close };
  Child<HeldBeasts> Beasts{this, "HeldBeasts"};
  Child<CardIcon> _suhoIcon{this, "_suhoIcon"};
  WIDGETS(_Text_Name, _slider_Animation_GrowExp, _slider_Animation_CurExpBar, _slider_Animation_AddExpBar,
          _TextExpConsume, _Text_AfterPetExp, _Obj_GrowButton, _Obj_LevelUpEff_SuhoIcon, Hint, FullyGrown)
  CLICKS(ClickGrow)

  e_State E_State = e_State::Close;
  void ClickSuhoItem(int beast);
  void OnClickSuho(int i32SuhoID);  // one that the player lacks closes the panel
  void SetExpSlider(int i32MaxValue);
  void SetCurExpBar(int CurValue, int AddValue, int64_t MaxValue);  // a negative value: none shows
  void ClickGrow();
  void ClickGrowResult(int i32Result, SinSuData BeforeSinsuData, SinSuData AfterSinsuData);

  void fill() override;
  void Close() override;
  void onBuilt() override;

 private:
  void UIReSet();
  void UpdateExp();
  void OnSliderValueChange(float fValue);
  void OnGrowAnimEnd();
  int amount() const;
  Routine grows(int before, int after);
  Routine shines();
  int beast_ = 0, exp_ = 0, most_ = 0;
  int64_t barEnds_ = 1;
  RoutineHandle growing_, shining_;
};
