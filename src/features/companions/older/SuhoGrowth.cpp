#include "features/companions/older/SuhoGrowth.h"

#include "core/Wallet.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Opener.h"
#include "world/sound/SoundService.h"
#include "world/sound/UISoundManager.h"

WINDOW(UICon_Confirm_SuhoUpGradeResult, UICon_Confirm_SuhoUpGradeResult, Small, UIHigh, 0)
OPENS(ConfirmWin_SuhoUpgradeTry, UICon_Confirm_SuhoUpGradeResult, SetConfirm_UpgradeResult)

namespace {
const CardKind& beasts() { return cardKind(GachaType::SUHO); }
const TextData_SinSuInfo& table() { return TextDataHolder::GetTextData_SinSuInfo(); }
StatFuntion::Stats statsAt(int beast, int star) {
  return table().Convert_ListSinsuEff_To_Dic_Item_GetStr_Diff(table().GetRealSinSuEff(beast, star, -1, 1));
}
void showStars(Widgets& marks, int stars) {
  for (size_t i = 0; i < marks.size(); ++i) {
    marks[i].sprite("glyph.star");
    marks[i].shown(int(i) < stars);
  }
}
}  // namespace

void ListItem_GrowingSuho::ClickListItem() { above<SuhoGrowth>(*this).OnClickSuho(int(DataKey)); }

void SuhoGrowth::onBuilt() {
  List_Suho.fill([this](ListItem_GrowingSuho& row, int i) {
    row.DataKey = listed_[size_t(i)];
    row.Icon->show(beasts(), listed_[size_t(i)]);
    row.Text_Cnt = fmt::format("★{}", GameMain::dicSinSu_HoldData.at(listed_[size_t(i)])._i32Starts);
  });
}
void SuhoGrowth::fill() {
  listed_ = GameMain::dicSinSu_HoldData.keys();
  List_Suho.count(listed_.size());
  select(0);
}
const SinSuData* SuhoGrowth::select(int beast) {
  const auto card = beasts().card(beast);
  _suhoIcon->show(beasts(), beast);
  Text_Name = card ? colored(*card) : "";
  List_Suho.choose(beast);
  return selected();
}
const SinSuData* SuhoGrowth::selected() const {
  return _suhoIcon->piece != 0 ? GameMain::dicSinSu_HoldData.find(_suhoIcon->piece) : nullptr;
}

// --- experience

void Control_SuhoGrow_Grow::onBuilt() {
  SuhoGrowth::onBuilt();
  Slider_GrowExp.onChange([this](float value) { OnSliderValueChange(value); });
}
void Control_SuhoGrow_Grow::fill() {
  SuhoGrowth::fill();
  SetCurExpBar(0, 0, 0);
  SetExpSlider(int(std::min<int64_t>(GameMain::PetExp, std::numeric_limits<int>::max())));
  Slider_GrowExp.setQuietly(0.0f);
  OnSliderValueChange(0);
  Button_Grow.hide();
  E_State = e_State::Ready;
}
void Control_SuhoGrow_Grow::Close() {
  E_State = e_State::Close;
  UICon::Close();
}
void Control_SuhoGrow_Grow::OnClickSuho(int i32SuhoID) {
  if (E_State != e_State::Ready) return;
  const SinSuData* its = select(i32SuhoID);
  if (!its) return Close();
  SetCurExpBar(its->_i32Exp, 0, its->_i32Exp + int(Slider_GrowExp.control().maximum));
  OnSliderValueChange(Slider_GrowExp.value());
  Button_Grow.shown(table().CheckCanGrowEXP(i32SuhoID, {}) == 0);
}
void Control_SuhoGrow_Grow::SetExpSlider(int i32MaxValue) { Slider_GrowExp.range(0, float(i32MaxValue), true); }
void Control_SuhoGrow_Grow::SetCurExpBar(int CurValue, int AddValue, int MaxValue) {
  for (Widget* bar : {&Slider_CurExpBar, &Slider_AddExpBar}) bar->range(0, float(std::max(MaxValue, 1)), true);
  Slider_CurExpBar.setQuietly(float(CurValue));
  Slider_AddExpBar.setQuietly(float(CurValue + AddValue));
}
void Control_SuhoGrow_Grow::OnSliderValueChange(float fValue) {
  const int spent = int(fValue), most = int(Slider_GrowExp.control().maximum);
  TextExpConsume = most > 0 ? grouped(spent) + " / " + grouped(most) : "";
  Text_AfterPetExp = grouped(int64_t(GameMain::PetExp) - spent);
  Slider_AddExpBar.setQuietly(Slider_CurExpBar.value() + fValue);
}
void Control_SuhoGrow_Grow::ClickGrow() {
  if (E_State != e_State::Ready) return;
  if (const int why = table().CheckCanGrowEXP(_suhoIcon->piece, {}); why != 0)
    return TextData_SinSuInfo::ErrorMsg_CheckCanGrowEXP(why);
  const int amount = int(Slider_GrowExp.value());
  if (amount <= 0) return toast(tr("UI.SUHO.GROW.MSG.2"));
  if (amount > GameMain::PetExp) return toast(tr("UI.SUHO.GROW.MSG.1"));
  E_State = e_State::Grow_Ready;
}
void Control_SuhoGrow_Grow::ClickGrowResult(int i32Result, SinSuData before, SinSuData after) {
  if (i32Result != 0) return Close();
  E_State = e_State::Grawoing;
  stopRoutines();
  start(grows(before._i32Exp, after._i32Exp));
}
Routine Control_SuhoGrow_Grow::grows(int before, int after) {
  constexpr int steps = 20;
  for (int step = 1; step <= steps; ++step) {
    Slider_CurExpBar.setQuietly(float(before + (after - before) * step / steps));
    co_await realSeconds(1.0 / steps);
  }
  const int beast = _suhoIcon->piece;
  fill();
  OnClickSuho(beast);
}

// --- stars

void Control_SuhoGrow_GrowStar::onBuilt() {
  SuhoGrowth::onBuilt();
  Image_Try.sprite("glyph.up");
  Image_Success.sprite("glyph.star");
  Image_Fail.sprite("glyph.close");
  Image_Skip.sprite("glyph.check");
  Image_Skip.hide();
}
void Control_SuhoGrow_GrowStar::Open(GrowType _Type) {
  _GrowType = _Type;
  Open();
}
void Control_SuhoGrow_GrowStar::fill() {
  SuhoGrowth::fill();
  AllEffectOff();
  State = e_State::Ready;
}
void Control_SuhoGrow_GrowStar::Close() {
  State = e_State::Close;
  UICon::Close();
}
void Control_SuhoGrow_GrowStar::AllEffectOff() {
  for (Widget* effect : {&Image_Try, &Image_Success, &Image_Fail}) effect->hide();
}
void Control_SuhoGrow_GrowStar::OnClickSuho(int i32SuhoID, bool IsGrowEnd) {
  using Reason = TextData_SinSuInfo::e_CheckCanGrowStar;
  if (State != e_State::Ready) return;
  std::vector<Reason> except{Reason::NotEnughExp, Reason::NotEnughItem};
  if (IsGrowEnd) except.push_back(Reason::MaxStar);
  if (!select(i32SuhoID) || table().CheckCanGrowStar(i32SuhoID, int(_GrowType), except) != 0) Close();
}
void Control_SuhoGrow_GrowStar::ClickGrow() {
  const SinSuData* its = selected();
  if (State != e_State::Ready || !its) return;
  if (const int why = table().CheckCanGrowStar(its->iSinSu_Index, int(_GrowType), {}); why != 0)
    return TextData_SinSuInfo::ErrorMsg_CheckCanGrowStar(why);
  State = e_State::Grow_ReadyServer;
  if (Image_Skip.shown()) return;
  const SinSuData before = *its;
  Close();
  UIManager::ConfirmWin_SuhoUpgradeTry(ConfirmUpgradeResult::UpgradeType::SinSu, before.iSinSu_Index, {},
                                       [self = Ref(this), before] {
                                         const SinSuData* now = GameMain::dicSinSu_HoldData.find(before.iSinSu_Index);
                                         if (self && now) self->OnGrowAnimEnd(before, *now);
                                       },
                                       {});
}
void Control_SuhoGrow_GrowStar::ClickGrowResult(SinSuData before, SinSuData after) {
  if (!Image_Skip.shown()) return;
  State = e_State::Grawoing;
  stopRoutines();
  start(shows(before, after));
}
Routine Control_SuhoGrow_GrowStar::shows(SinSuData before, SinSuData after) {
  const bool success = before._i32Starts < after._i32Starts;
  AllEffectOff();
  Image_Try.show();
  UISoundManager::StartSound(SoundType::강화_시도);
  co_await realSeconds(1);
  UISoundManager::StartSound(success ? SoundType::강화_성공 : SoundType::강화_하향);
  (success ? Image_Success : Image_Fail).show();
  co_await realSeconds(1);
  OnGrowAnimEnd(before, after);
}
void Control_SuhoGrow_GrowStar::OnGrowAnimEnd(const SinSuData& before, const SinSuData& after) {
  if (before._i32Starts < after._i32Starts) return Close();
  State = e_State::Ready;
  OnClickSuho(before.iSinSu_Index, true);
  toast(tr("UI.SUHO.GROW.MSG.3"));
}

void UICon_Confirm_SuhoUpGradeResult::SetConfirm_UpgradeResult(ConfirmUpgradeResult::UpgradeType type, int i32SuhoId,
                                                               Call check, Call processing, Call closed) {
  const auto beast = beasts().card(i32SuhoId);
  if (type != ConfirmUpgradeResult::UpgradeType::SinSu || !beast) return Close();
  i32_DataKey = i32SuhoId;
  check_ = std::move(check);
  processing_ = std::move(processing);
  closed_ = std::move(closed);
  begin(beast->grade);
  _itemIcon->hide();
  _SuhoIcon->setActive(true);
  _SuhoIcon->show(beasts(), i32SuhoId);
  Text_ItemName = colored(*beast);
}
void UICon_Confirm_SuhoUpGradeResult::ClickConfirm() {
  if (_CurState == State::Ready) {
    _CurState = State::Processing;
    if (check_) check_();
    Text_Confirm = "";
    start(tries());
  } else if (_CurState == State::Processing_After_ServerCallBack) {
    closeBehindFade();
  }
}
Routine UICon_Confirm_SuhoUpGradeResult::tries() {
  const int before = GameMain::dicSinSu_HoldData.get(i32_DataKey)._i32Starts;
  co_await seconds(0.5);
  const bool grown = GameMain::dicSinSu_HoldData.get(i32_DataKey)._i32Starts > before;
  const RoutineHandle seen = start(ends(grown, false));
  co_await seen;
  if (processing_) processing_();
}
void UICon_Confirm_SuhoUpGradeResult::Close() {
  UICon_Confirm_UpgradeResult::Close();
  if (const Call tell = std::exchange(closed_, {})) tell();
}

// --- what stars bring

void Control_SuhoGrow_SuhoOverResult::SetEffect(int SuhoId, int CurStar, int AfterStar) {
  const auto beast = beasts().card(SuhoId);
  if (!beast) return Close();
  Open();
  _SuhoICon->show(beasts(), SuhoId);
  Text_Name = colored(*beast);
  Text_Stars = fmt::format("★{} → ★{}", CurStar, AfterStar);
  const StatFuntion::Stats before = statsAt(SuhoId, CurStar), after = statsAt(SuhoId, AfterStar);
  const auto changes = StatFuntion::MakeStr_Item_Info_Compare_Dic(before, after, false);
  StatFuntion::Stats all = before;
  for (const auto& [key, stat] : after) all.add(key, stat);
  const std::vector<int> keys = all.keys();
  for (size_t i = 0; i < Effects.size(); ++i) {
    Effects[i].setActive(i < keys.size());
    if (i >= keys.size()) continue;
    const auto* had = before.find(keys[i]);
    const auto* change = changes.find(keys[i]);
    Effects[i].Text_Name = all.at(keys[i]).GetKey_Str();
    Effects[i].Text_Before = had ? std::to_string(had->GetValue()) : "-";
    Effects[i].Text_After = CurStar == AfterStar ? "" : change ? *change : "-";
  }
}

void Control_SuhoPreview::OpenSuho(int i32SUhoId, int i32WantLevel) {
  const auto* beast = table().GetTextdata(i32SUhoId, i32WantLevel);
  if (!beast) return Close();
  if (!activeSelf()) Open();
  _i32SuhoId = i32SUhoId;
  _i32CurStar = i32WantLevel;
  Image_SuhoBig.sprite(beast->strSinSu_Icon);
  Text_Name = beast->strSinSu_Name;
  std::string lines;
  for (const std::string& line : StatFuntion::MakeStr_Item_Info_Single(0, statsAt(_i32SuhoId, _i32CurStar)))
    lines += line + "\n";
  Text_Effect = lines;
  showStars(Image_Stars, _i32CurStar);
}
void Control_SuhoPreview::ClickNext(int AddLevel) {
  const int wanted = _i32CurStar + AddLevel;
  const auto* steps = table().m_dicTextData_Each_SinSuInfo.find(_i32SuhoId);
  if (AddLevel != 0 && steps && steps->contains(wanted)) OpenSuho(_i32SuhoId, wanted);
}
