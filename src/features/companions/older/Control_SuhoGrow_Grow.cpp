#include "features/companions/older/Control_SuhoGrow_Grow.h"

#include "core/Wallet.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "engine/base/Clock.h"
#include "engine/scene/Follow.h"
#include "features/companions/Companions.h"
#include "features/companions/older/SinSuIcon.h"

namespace {
const TextData_SinSuInfo& table() { return TextDataHolder::GetTextData_SinSuInfo(); }
}  // namespace

void Control_SuhoGrow_Grow::onBuilt() {
  Beasts->clicked = [this](int beast) { ClickSuhoItem(beast); };
  _slider_Animation_GrowExp.onChange([this](float value) { OnSliderValueChange(value); });
  follow(*this, companions::changed, [this] {
    if (E_State == e_State::Ready && beast_ != 0) UpdateExp();
  });
}

void Control_SuhoGrow_Grow::fill() {
  UIReSet();
  Beasts->Open();
  E_State = e_State::Ready;
}
void Control_SuhoGrow_Grow::Close() {
  if (growing_.running()) {
    growing_.stop();
    OnGrowAnimEnd();
  }
  UIReSet();
  E_State = e_State::Close;
  UICon::Close();
}
void Control_SuhoGrow_Grow::UIReSet() {
  beast_ = 0;
  _suhoIcon->show(older::beasts(), 0);
  _Text_Name = "";
  SetCurExpBar(-1, 0, 1);
  SetExpSlider(GameMain::PetExp);
  _slider_Animation_GrowExp.setQuietly(0.0f);
  OnSliderValueChange(0);
  _Obj_GrowButton.hide();
  FullyGrown.hide();
  Hint.show();
  _Obj_LevelUpEff_SuhoIcon.hide();
}

// --- the chosen one

void Control_SuhoGrow_Grow::ClickSuhoItem(int beast) {
  if (E_State == e_State::Ready) OnClickSuho(beast);
}
void Control_SuhoGrow_Grow::OnClickSuho(int i32SuhoID) {
  const SinSuData* its = GameMain::dicSinSu_HoldData.find(i32SuhoID);
  const auto card = older::beasts().card(i32SuhoID);
  if (!its || !card) return Close();
  beast_ = i32SuhoID;
  _suhoIcon->show(older::beasts(), beast_);
  _Text_Name = colored(*card);
  E_State = e_State::Ready;
  UpdateExp();
  Hint.hide();
  usable(_Obj_GrowButton, true);
  const bool can = table().CheckCanGrowEXP(beast_, {}) == 0;
  _Obj_GrowButton.shown(can);
  FullyGrown.shown(!can);
}
void Control_SuhoGrow_Grow::UpdateExp() {
  const int has = GameMain::dicSinSu_HoldData.get(beast_)._i32Exp;
  SetExpSlider(GameMain::PetExp);
  SetCurExpBar(has, 0, int64_t(has) + GameMain::PetExp);  // all that he has would fill it
  OnSliderValueChange(_slider_Animation_GrowExp.value());
}

// --- how much

void Control_SuhoGrow_Grow::SetExpSlider(int i32MaxValue) {
  most_ = i32MaxValue;
  _slider_Animation_GrowExp.range(0, float(most_), true);
}
// The slider itself can't tell great numbers apart.
int Control_SuhoGrow_Grow::amount() const {
  const float value = _slider_Animation_GrowExp.value();
  return value >= float(most_) ? most_ : int(value);
}
void Control_SuhoGrow_Grow::SetCurExpBar(int CurValue, int AddValue, int64_t MaxValue) {
  exp_ = std::max(CurValue, 0);
  barEnds_ = std::max<int64_t>(MaxValue, 1);
  _slider_Animation_CurExpBar.shown(CurValue >= 0);
  _slider_Animation_AddExpBar.shown(CurValue >= 0);
  _slider_Animation_CurExpBar.fill(float(exp_) / float(barEnds_));
  _slider_Animation_AddExpBar.fill((float(exp_) + float(AddValue)) / float(barEnds_));
}
void Control_SuhoGrow_Grow::OnSliderValueChange(float fValue) {
  _TextExpConsume = most_ > 0 ? grouped(amount()) + " / " + grouped(most_) : "";
  _Text_AfterPetExp = grouped(int64_t(GameMain::PetExp) - amount());
  _slider_Animation_AddExpBar.fill((float(exp_) + fValue) / float(barEnds_));
}

void Control_SuhoGrow_Grow::ClickGrow() {
  if (E_State != e_State::Ready) return;
  if (const int why = table().CheckCanGrowEXP(beast_, {}); why != 0)
    return TextData_SinSuInfo::ErrorMsg_CheckCanGrowEXP(why);
  if (amount() <= 0) return toast(tr("UI.SUHO.GROW.MSG.2"));
  if (amount() > GameMain::PetExp) return toast(tr("UI.SUHO.GROW.MSG.1"));
  E_State = e_State::Grow_Ready;
  usable(_Obj_GrowButton, false);
}

// --- the result

void Control_SuhoGrow_Grow::ClickGrowResult(int i32Result, SinSuData before, SinSuData after) {
  if (i32Result != 0) return Close();
  E_State = e_State::Grawoing;
  growing_.stop();
  growing_ = start(grows(before._i32Exp, after._i32Exp));
}
Routine Control_SuhoGrow_Grow::grows(int before, int after) {
  constexpr double length = 1;
  const double began = Clock::realTime();
  _slider_Animation_AddExpBar.hide();
  for (double part = 0; part < 1;) {
    co_await nextFrame;
    part = std::min((Clock::realTime() - began) / length, 1.0);
    _slider_Animation_CurExpBar.fill(float(before + part * (double(after) - before)) / float(barEnds_));
  }
  OnGrowAnimEnd();
  shining_.stop();
  shining_ = start(shines());
}
void Control_SuhoGrow_Grow::OnGrowAnimEnd() {
  growing_ = {};
  const int grown = beast_;
  UIReSet();
  Beasts->ReClickTab();
  OnClickSuho(grown);
}
Routine Control_SuhoGrow_Grow::shines() {
  constexpr double fDeActiveLevelUpEffTime = 1;
  co_await nextFrame;
  _Obj_LevelUpEff_SuhoIcon.show();
  co_await seconds(fDeActiveLevelUpEffTime);
  _Obj_LevelUpEff_SuhoIcon.hide();
}
