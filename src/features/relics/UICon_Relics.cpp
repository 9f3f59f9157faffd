#include "features/relics/UICon_Relics.h"

#include "core/PlayData.h"
#include "core/Player.h"
#include "data/ENUM_ALL_ERROR.h"
#include "engine/scene/Follow.h"
#include "engine/scene/Tween.h"
#include "login/TimeStamps.h"
#include "net/packets/Relics.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/dialogs/Questions.h"
#include "ui/hud/Currencies.h"
#include "ui/widgets/PowerText.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

SCREEN(UICon_Relics, UICon_Relics, Full, UIMiddle, 0)

namespace {
constexpr int tooFewItems = int(ENUM_ALL_ERROR::ENUM_ALL_ERROR_RELICS_ITEM_COUNT),
              failedAttempt = int(ENUM_ALL_ERROR::ENUM_ALL_ERROR_RELICS_FAIL);  // nothing is wrong but his luck

// As the table numbers them: the main tab, and the place within it.
std::vector<const relics::Relic*> relicsOf(int mainTab, int subTab) {
  return TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping.get(mainTab * 10 + subTab);
}
int tabsIn(int mainTab) {
  return int(TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicTabInfo.get(mainTab).size());
}
// What can still be improved beside a part: the following one, or the first; none: nothing can.
const relics::Part* after(const relics::Part& part) {
  const auto all = relics::parts(part.iRelic_Index);
  const size_t following = relics::placeOf(part) + 1;
  if (following < all.size() && !relics::isBest(*all[following])) return all[following];
  const auto first = std::find_if(all.begin(), all.end(), [](const auto* one) { return !relics::isBest(*one); });
  return first == all.end() ? nullptr : *first;
}
}  // namespace

void RelicInnerTabButton::SetRelicInfo(const relics::Relic& row, bool selected) {
  relic = row.iRelic_Index;
  ButtonText = row.strRelic_Name;
  Text_Progress = fmt::format("({}/{})", relics::restored(relic), relics::parts(relic).size());
  Img_Selected.shown(selected);
}
void RelicInnerTabButton::ClickTab() { above<UICon_Relics>(*this).ClickInnerTab(relic); }

// --- opening, and what changes

void UICon_Relics::onBuilt() {
  Detail->picked = [this](int part) { SelectRelic(part); };
  tries_ = object().need<Attempts>();
  tries_->pause = 0.9;
  tries_->send = [this] { return send(); };
  tries_->heard = [this](int result) { return heard(result); };
  tries_->over = [this] { over(); };
  follow(*this, PlayData::levelChanged, [this] {
    if (LockObjectRectTr.shown() && !OblationCon->activeSelf()) ClickInnerTab(std::exchange(relic_, 0));
  });
  follow(*this, relics::changed, [this] { draw(); });
  showPower(*this, text_power, ContentsPower::Relics);
}
void UICon_Relics::fill() {
  Eff_Success.hide();
  Detail->hideResult();
  PartsInfoCon->Obj_SkipCheckMark.shown(bIsSkipConfirm);
  BaseScreenUI::SetShowCoin(enum_CostType::RelicEnergy, enum_CostType::Gold);
  const int tabs = int(TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicTabInfo.size());
  for (int i = 0; i < int(mainTabs); ++i) {
    Text_MainTab[size_t(i)].shown(i < tabs);
    Text_MainTab[size_t(i)] = tr(fmt::format("UI.Relics.MainTab.{}", i));
  }
  Button_Oblation.shown(!TextDataHolder::GetTextData_RelicTributeInfo().m_dicTextData_RelicTributeInfo.empty());
  ClickMainTab(0);
  Button_Guides.onClick([this] { OpenGuide("guides", 2); });
}
void UICon_Relics::Close() {
  const int told = tries_->goesOn() ? std::exchange(earlier_, 0) : 0;  // what the run has brought so far
  UICon::Close();
  tellGains(told);
}

void UICon_Relics::draw() {
  Obj_Block.shown(tries_->running());
  usable(Btn_Close, bIsSkipConfirm || !tries_->goesOn());  // a run that was asked for is stopped first
  usable(PartsInfoCon->Btn_CollectionEff, !tries_->running());
  showTabs();
  MainTabBadge.shown(!relics::newTributes.empty());
  if (OblationCon->activeSelf()) return OblationCon->draw();
  if (relic_ == 0) return;
  Detail->UpdateRelic(LockObjectRectTr.shown() ? 0 : relic_, part_);
  if (CollectionCon->activeSelf()) {
    CollectionCon->SetEachRelicEff(relic_);
    CollectionCon->ExitButton.shown(part_ != 0);  // back to this part
  }
  if (part_ != 0 && PartsInfoCon->activeSelf()) PartsInfoCon->SelectRelicInfo(part_, tries_->goesOn());
}

// --- the list

void UICon_Relics::ClickMainTab(int maintab) {
  if (tries_->running() || !tabs_.pick(maintab)) return;
  open_ = -1;
  relic_ = part_ = 0;
  OblationCon->hide();
  Stage.show();
  PartsInfoCon->hide();
  CollectionCon->show();
  CollectionCon->SetAllEff();
  LockObjectRectTr.hide();
  _Text_TimeLimit.hide();
  Detail->UpdateRelic(relic_, part_);  // nothing of the other tab stays, though this one may be empty
  ClickSubTab(0);
}
void UICon_Relics::ClickSubTab(int Subtab) {
  if (tries_->running()) return;
  open_ = open_ == Subtab ? -1 : Subtab;
  const auto all = relicsOf(tabs_.picked(), Subtab);
  if (open_ >= 0 && !all.empty()) return ClickInnerTab(all[0]->iRelic_Index);
  showTabs();
}
void UICon_Relics::showTabs() {
  const int tab = tabs_.picked(), chosen = LockObjectRectTr.shown() ? 0 : relic_;  // a locked one isn't
  for (int i = 0; i < int(subTabs); ++i) {
    const size_t at = size_t(i);
    List_SubTab[at].shown(i < tabsIn(tab));
    Text_SubTab[at] = tr(fmt::format("UI.Relics.MainTab.{}.SubTab.{}", tab, i));
    UIManager::SetTextColor(i == open_ ? enum_TextColor::Yellow : enum_TextColor::Gray, Text_SubTab[at]);
    Image_SubTabSelected[at].shown(i == open_);
    Image_MainTabDropDown[at].sprite(i == open_ ? "glyph.down" : "glyph.up");
    const auto all = i == open_ ? relicsOf(tab, i) : std::vector<const relics::Relic*>();
    auto& entries = entries_[at];
    while (entries.size() < all.size())
      entries.push_back(SceneObject::create("RelicInnerTabButton", &Relics[at].object()).add<RelicInnerTabButton>());
    for (size_t entry = 0; entry < entries.size(); ++entry) {
      entries[entry]->setActive(entry < all.size());
      if (entry < all.size()) entries[entry]->SetRelicInfo(*all[entry], all[entry]->iRelic_Index == chosen);
    }
  }
}

void UICon_Relics::ClickInnerTab(int relic) {
  const relics::Relic* its = relics::relic(relic);
  if (tries_->running()) return;
  if (!its) return toast(tr("UI.RELIC.NULL_ERROR"));
  if (relic == relic_ && !OblationCon->activeSelf()) return draw();  // it shows already
  relic_ = relic;
  Eff_Success.hide();  // of the last one
  OblationCon->hide();
  Stage.show();
  const bool locked = player::level() < its->iNeedLevel;
  LockObjectRectTr.shown(locked);
  Text_NeedLevel = fmt::format("레벨 제한 {}", its->iNeedLevel);
  _Text_TimeLimit.shown(its->iTimeOnOff != 0 && !locked);
  _Text_TimeLimit = withDate(tr("UI.Relics.TimeLimit"), its->iTimeValue);
  if (locked) {
    part_ = 0;
    PartsInfoCon->hide();
    CollectionCon->hide();
    return draw();
  }
  const relics::Part* next = relics::next(relic);
  SelectRelic(next ? next->iRelicParts_Index : 0);
}
void UICon_Relics::SelectRelic(int part) {
  if (tries_->running()) return;
  part_ = part;
  if (part == 0) return ClickCollectionEffCon();
  CollectionCon->hide();
  PartsInfoCon->show();
  PartsInfoCon->CloseButtonClick();
  draw();
}
void UICon_Relics::ClickCollectionEffCon() {
  if (tries_->running()) return;  // the button that stops it would go
  PartsInfoCon->hide();
  CollectionCon->show();
  draw();
}
void UICon_Relics::ClickExitCollectionEffCon() {
  if (part_ != 0) SelectRelic(part_);
}

void UICon_Relics::ClickOblation() {
  if (tries_->running()) return;
  if (OblationCon->activeSelf()) return relic_ != 0 ? ClickInnerTab(relic_) : ClickMainTab(tabs_.picked());
  Stage.hide();
  PartsInfoCon->hide();
  CollectionCon->hide();
  OblationCon->Open();
}

// --- restoring

using Condition = RelicPartsInfoCon::Enum_RelicCondition;

bool UICon_Relics::refuses() const {
  switch (PartsInfoCon->currentBtnCondition) {
    case Condition::NeedMoreCash: return toast(tr("UI.RELIC.RESTORE.COST_ERROR")), true;
    case Condition::Completed: return toast(tr("UI.RELIC.RESTORE.COMPLETED_ERROR")), true;
    case Condition::Unopened: return toast(tr("UI.RELIC.RESTORE.UNLOCK_ERROR")), true;
    default: return part_ == 0;
  }
}
void UICon_Relics::ClickRestoreBtn() {
  if (!tries_->running() && !refuses()) begin(false, "RESTORE");
}
void UICon_Relics::ClickAutoBtn() {
  if (tries_->goesOn()) {
    if (!answer_ && earlier_ == 0) return;  // the first attempt is still out
    tries_->stop();
    tellGains(std::exchange(earlier_, 0));
    return draw();
  }
  if (!tries_->running() && !refuses()) begin(true, relics::grade(part_) != 0 ? "AUTO_RESTORE_RETRY" : "AUTO_RESTORE");
}
void UICon_Relics::ClickSkipBtn() {
  bIsSkipConfirm = !bIsSkipConfirm;
  PartsInfoCon->Obj_SkipCheckMark.shown(bIsSkipConfirm);
  if (bIsSkipConfirm) GameMain::SoundEffect("Sound_UI_Check", false, true);
}

void UICon_Relics::begin(bool onAndOn, const char* what) {
  const auto go = [this, onAndOn, part = part_] {
    if (tries_->running() || part != part_) return;
    improves_ = relics::grade(part) != 0;
    earlier_ = 0;
    answer_.reset();
    tries_->begin(onAndOn);
    draw();
  };
  if (bIsSkipConfirm) {
    if (!onAndOn) GameMain::SoundEffect("Sound_UI_Upgrading", false, true);
    return go();
  }
  ask(*this,
      {.text = tr(fmt::format("UI.RELIC.{}.CONFIRM_CONTENT", what)),
       .title = tr(fmt::format("UI.RELIC.{}.CONFIRM_TITLE", what))},
      go);
}
bool UICon_Relics::send() {
  if (answer_) {
    const int next = goesOnWith();
    if (next == 0) return false;
    part_ = next;
    earlier_ = answer_->i32RelicsIndex;
    answer_.reset();
    Detail->hideResult();
    draw();
  }
  NetworkMain::RestoreRelic(part_, PartsInfoCon->material());
  return true;
}
void UICon_Relics::ReceiveEnchantResult(const SP_RELICS_OPEN& result) {
  if (!tries_->running() || answer_) return;
  answer_ = result;
  tries_->answer(result.i32Result);
}
bool UICon_Relics::heard(int result) {
  Detail->showResult(answer_->i32RelicsIndex, result == 0);
  PartsInfoCon->CloseButtonClick();  // the grade that was reached stands among the effects
  GameMain::SoundEffect(result == 0 ? "Sound_UI_Success" : "Sound_UI_Fail", false, true);
  return result == 0 || (result == failedAttempt && !improves_);
}

// Part after part, or one part until it is at its best.
int UICon_Relics::goesOnWith() const {
  const relics::Part* its = relics::part(answer_->i32RelicsIndex);
  if (!its || !player::isAlive()) return 0;
  if (improves_ && relics::isBest(*its)) return 0;
  if (!improves_ && answer_->i32Result == 0) {
    its = relics::next(its->iRelic_Index);
    if (!its || relics::grade(its->iRelicParts_Index) != 0) return 0;  // all are restored
  }
  return PartsInfoCon->isSupplied(*its) ? its->iRelicParts_Index : 0;
}
void UICon_Relics::tellGains(int part) const {
  if (const int grade = relics::grade(part); grade != 0 && !bIsSkipConfirm)
    UIManager::Confirm_Win_StatReward(enum_StatRewardType::Relic, part, grade);
}
void UICon_Relics::over() {
  Detail->hideResult();
  if (!answer_) return draw();  // and none will come any more
  if (const int why = answer_->i32Result; why != 0) {
    toast(tr(why == tooFewItems ? "UI.RELIC.RESTORE.COST_ERROR" : "UI.RELIC.RESTORE.FAIL"));
    return draw();
  }
  const int part = answer_->i32RelicsIndex;
  const relics::Part* its = relics::part(part);
  if (!its) return draw();
  const bool last = relics::parts(its->iRelic_Index).back() == its;
  if (last) {
    Eff_Success.show();
    tween(Eff_Success.object(), 0, 1, 0.3, [this](float t) { Eff_Success.alpha(t); });
    UIManager::afterRewards(*this, [this] {
      GameMain::OutPoolEffect_UI("UI_EFF_Relic_Whole", Detail->RelicImage.object());
      callLater("success", 2.5, [this] { Eff_Success.hide(); });
    });
  }
  if (last || relics::isBest(*its)) its = after(*its);  // before that the player may want to improve it
  its ? SelectRelic(its->iRelicParts_Index) : ClickCollectionEffCon();
  tellGains(part);
}
