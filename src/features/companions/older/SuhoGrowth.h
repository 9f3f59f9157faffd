#pragma once
#include "data/StatFuntion.h"
#include "features/companions/Control_SuhoGrow_Restart.h"
#include "features/upgrade/older/UICon_Confirm_UpgradeResult.h"
#include "features/upgrade/rows/OptionRows.h"

class ListItem_GrowingSuho : public ListItem_Suho {
 public:
  void ClickListItem() override;
};

// Beasts that were to grow, by experience and by stars. No server knows how: the panels check and show, and take a
// result whenever there is one.
class SuhoGrowth : public UICon {
 public:
  Rows<ListItem_GrowingSuho> List_Suho{this, "List_Suho", {.perLine = 5, .size = {920, 260}, .row = {170, 240}}};
  Child<CardIcon> _suhoIcon{this, "_suhoIcon", {170, 240}};
  WIDGETS(Text_Name)
  virtual void OnClickSuho(int i32SuhoID) = 0;  // one that can't grow closes the panel
  void fill() override;
  void onBuilt() override;

 protected:
  const SinSuData* select(int beast);  // null: the player lacks it, or no table knows it
  const SinSuData* selected() const;

 private:
  std::vector<int> listed_;
};

class Control_SuhoGrow_Grow : public SuhoGrowth {
 public:
  enum class e_State { Ready, Grow_Ready, Grawoing, GrowEnding, Close };
  WIDGETS(Slider_GrowExp, Slider_CurExpBar, Slider_AddExpBar, TextExpConsume, Text_AfterPetExp, Button_Grow)
  CLICKS(ClickGrow)

  e_State E_State = e_State::Close;
  void OnClickSuho(int i32SuhoID) override;
  void SetExpSlider(int i32MaxValue);
  void SetCurExpBar(int CurValue, int AddValue, int MaxValue);
  void ClickGrow();  // checks, and waits for the result
  void ClickGrowResult(int i32Result, SinSuData BeforeSinsuData, SinSuData AfterSinsuData);
  void fill() override;
  void Close() override;
  void onBuilt() override;

 private:
  void OnSliderValueChange(float fValue);
  Routine grows(int before, int after);
};

class Control_SuhoGrow_GrowStar : public SuhoGrowth {
 public:
  enum class GrowType { Normal = 1, Confirmed };
  enum class e_State { Ready, Grow_Ready, Grow_ReadyServer, Grawoing, GrowEnding, Close };
  WIDGETS(Image_Try, Image_Success, Image_Fail, Image_Skip)
  CLICKS(ClickSkipButton, ClickGrow)

  e_State State = e_State::Close;
  using UICon::Open;
  void Open(GrowType _Type);
  void OnClickSuho(int i32SuhoID) override { OnClickSuho(i32SuhoID, false); }
  void OnClickSuho(int i32SuhoID, bool IsGrowEnd);
  void ClickSkipButton() { Image_Skip.shown(!Image_Skip.shown()); }  // results show here, not in their window
  void ClickGrow();
  void ClickGrowResult(SinSuData BeforeSinsuData, SinSuData AfterSinsuData);
  void ClickGrowResultFail() { State = e_State::Ready; }
  void fill() override;
  void Close() override;
  void onBuilt() override;

 private:
  void OnGrowAnimEnd(const SinSuData& before, const SinSuData& after);
  void AllEffectOff();
  Routine shows(SinSuData before, SinSuData after);
  GrowType _GrowType = GrowType::Normal;
};

// A beast before its next star. The player starts it here, sees how it ends, and goes on.
class UICon_Confirm_SuhoUpGradeResult : public UICon_Confirm_UpgradeResult {
 public:
  using Call = Dele_Confirm_SuhoUpGradeResult_CallBack;
  Child<CardIcon> _SuhoIcon{this, "_SuhoIcon"};
  using UICon_Confirm_UpgradeResult::SetConfirm_UpgradeResult;
  void SetConfirm_UpgradeResult(ConfirmUpgradeResult::UpgradeType type, int i32SuhoId, Call Dele_ClickCheck,
                                Call Dele_Processing, Call Dele_ClickConfirm);
  void ClickConfirm() override;
  void Close() override;
  std::string layoutName() const override { return "UICon_Confirm_UpgradeResult"; }

 private:
  Routine tries();
  int i32_DataKey = 0;
  Call check_, processing_, closed_;
};

// What a beast gives at two numbers of stars.
class Control_SuhoGrow_SuhoOverResult : public UICon {
 public:
  Child<CardIcon> _SuhoICon{this, "_SuhoICon", {170, 240}};
  WIDGETS(Text_Name, Text_Stars)
  Children<UpgradeEffectText> Effects{this, "Effects", 8, {480, 46}};
  void SetEffect(int SuhoId, int CurStar, int AfterStar);
};

class Control_SuhoPreview : public UICon {
 public:
  static constexpr size_t stars = 5;
  Widgets Image_Stars{this, "Image_Stars", stars};
  WIDGETS(Image_SuhoBig, Text_Name, Text_Effect)
  CLICKS(ClickNext)
  void OpenSuho(int i32SUhoId, int i32WantLevel);
  void ClickNext(int AddLevel);

 private:
  int _i32SuhoId = 0, _i32CurStar = 0;
};
