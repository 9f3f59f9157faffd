#include "features/companions/older/Control_SuhoGrow_GrowStar.h"

#include "core/Wallet.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "features/companions/older/SinSuIcon.h"
#include "features/companions/older/SuhoStars.h"
#include "features/companions/older/UICon_Confirm_SuhoUpGradeResult.h"
#include "ui/framework/OlderWindows.h"
#include "world/sound/UISoundManager.h"

namespace {
const TextData_SinSuInfo& table() { return TextDataHolder::GetTextData_SinSuInfo(); }
}  // namespace

void Control_SuhoGrow_GrowStar::onBuilt() {
  Beasts->clicked = [this](int beast) { ClickSuhoItem(beast); };
  _Obj_Skip.hide();
}
void Control_SuhoGrow_GrowStar::Open(GrowType _Type) {
  _GrowType = _Type;
  Open();
}
void Control_SuhoGrow_GrowStar::fill() {
  UIReSet(true);
  Beasts->Open();
  State = e_State::Ready;
}
void Control_SuhoGrow_GrowStar::Close() {
  if (growing_.running()) {
    growing_.stop();
    OnGrowAnimEnd(Temp_BeforeSinsuData, Temp_AfterSinsuData);
  }
  UIReSet(true);
  State = e_State::Close;
  UICon::Close();
}
void Control_SuhoGrow_GrowStar::UIReSet(bool bOffEffect) {
  beast_ = 0;
  _suhoIcon->show(older::beasts(), 0);
  _Text_Name = "";
  if (bOffEffect) AllEffectOff();
  offer();
}
void Control_SuhoGrow_GrowStar::offer() {
  Hint.shown(beast_ == 0);
  for (Widget* button : {&Button_Preview, &Button_Grow}) usable(*button, beast_ != 0);
}
void Control_SuhoGrow_GrowStar::AllEffectOff() {
  for (Widgets* effects : {&_GrowTrySuho, &_GrowSucessSuho})
    for (Widget& effect : *effects) effect.hide();
  _GrowFail.hide();
}

// --- the chosen one

void Control_SuhoGrow_GrowStar::ClickSuhoItem(int beast) {
  if (State == e_State::Ready) OnClickSuho(beast, false);
}
void Control_SuhoGrow_GrowStar::OnClickSuho(int i32SuhoID, bool IsGrowEnd) {
  using Reason = TextData_SinSuInfo::e_CheckCanGrowStar;
  Log::log("OnClickSuho - {} / {}", i32SuhoID, IsGrowEnd ? "True" : "False");
  const auto card = older::beasts().card(i32SuhoID);
  if (!card || !GameMain::dicSinSu_HoldData.contains(i32SuhoID)) {
    Close();
    return Log::log("OnClickSuho - HoldCheck Return");
  }
  std::vector<Reason> except{Reason::NotEnughExp, Reason::NotEnughItem};
  if (IsGrowEnd) except.push_back(Reason::MaxStar);
  if (table().CheckCanGrowStar(i32SuhoID, int(_GrowType), except) != 0) {
    Log::log("OnClickSuho - SinsuGrowCheck Return");
    return Close();
  }
  if (!IsGrowEnd) AllEffectOff();  // how it ended for the last one
  beast_ = i32SuhoID;
  _suhoIcon->show(older::beasts(), beast_);
  _Text_Name = colored(*card);
  State = e_State::Ready;
  offer();
}
void Control_SuhoGrow_GrowStar::ClickPreview() {
  if (beast_ != 0)
    older::window<Control_SuhoPreview>().OpenSuho(beast_, GameMain::dicSinSu_HoldData.get(beast_)._i32Starts + 1);
}

// --- the attempt

void Control_SuhoGrow_GrowStar::ClickGrow() {
  const SinSuData* its = GameMain::dicSinSu_HoldData.find(beast_);
  if (State != e_State::Ready || !its) return;
  if (const int why = table().CheckCanGrowStar(beast_, int(_GrowType), {}); why != 0)
    return TextData_SinSuInfo::ErrorMsg_CheckCanGrowStar(why);
  State = e_State::Grow_ReadyServer;
  usable(Button_Grow, false);
  if (!_Obj_Skip.shown()) stage(*its);
}
void Control_SuhoGrow_GrowStar::stage(const SinSuData& its) {
  const SinSuData before = its;
  Close();
  const auto seen = [self = Ref(this), before] {
    const SinSuData* now = GameMain::dicSinSu_HoldData.find(before.iSinSu_Index);
    if (self && now) self->OnGrowAnimEnd(before, *now);
  };
  older::behindTheDark([beast = before.iSinSu_Index, seen] {
    UIManager::ConfirmWin_SuhoUpgradeTry(ConfirmUpgradeResult::UpgradeType::SinSu, beast, {}, seen, {});
  });
}

void Control_SuhoGrow_GrowStar::ClickGrowResult(SinSuData before, SinSuData after) {
  if (!_Obj_Skip.shown()) return;
  Temp_BeforeSinsuData = before;
  Temp_AfterSinsuData = after;
  State = e_State::Grawoing;
  growing_.stop();
  growing_ = start(shows(before._i32Starts < after._i32Starts, older::beasts().grade(after.iSinSu_Index)));
}
Routine Control_SuhoGrow_GrowStar::shows(bool success, int grade) {
  const size_t ofGrade = size_t(std::clamp(grade, 0, grades - 1));
  AllEffectOff();
  _GrowTrySuho[ofGrade].show();
  UISoundManager::StartSound(SoundType::강화_시도);
  co_await realSeconds(0.5);
  if (success) {
    co_await realSeconds(0.5);
    UISoundManager::StartSound(SoundType::강화_성공);
    _GrowSucessSuho[ofGrade].show();
  } else {
    co_await nextFrame;
    UISoundManager::StartSound(SoundType::강화_하향);
    _GrowFail.show();
    co_await realSeconds(0.5);
  }
  co_await realSeconds(1);
  OnGrowAnimEnd(Temp_BeforeSinsuData, Temp_AfterSinsuData);
}
// Also while the panel is hidden, behind the attempt's own window.
void Control_SuhoGrow_GrowStar::OnGrowAnimEnd(const SinSuData& before, const SinSuData& after) {
  growing_ = {};
  const int beast = before.iSinSu_Index;
  UIReSet(false);
  Beasts->ReClickTab();
  if (before._i32Starts < after._i32Starts) {
    Close();
    return older::window<Control_SuhoGrow_SuhoOverResult>().SetEffect(beast, before._i32Starts, after._i32Starts);
  }
  OnClickSuho(beast, true);
  State = e_State::Ready;
  toast(tr("UI.SUHO.GROW.MSG.3"));
}

void Control_SuhoGrow_GrowStar::Test_EXp() { GameMain::PetExp = 100'000; }
