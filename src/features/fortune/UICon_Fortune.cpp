#include "features/fortune/UICon_Fortune.h"

#include "core/Items.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/scene/Follow.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Taps.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/ItemPictures.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/UICon_ConfirmWin_Cost.h"
#include "ui/services/Attempts.h"
#include "ui/services/SmallServices.h"
#include "ui/widgets/PowerText.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

SCREEN(UICon_Fortune, UICon_Fortune, Full, UIMiddle, 0)

namespace {
constexpr int drawItem = 30058;
constexpr const char* askNoMore = "ConfirmFortuneInsert";

std::string currencyIcon(int type) { return type == 2 ? "Goods_00" : type == 1 ? "Goods_02" : ""; }
std::string currencyName(int type) { return tr(type == 2 ? "SYSTEM.Money_Coin" : "SYSTEM.Money_Gold"); }

void askPrice(const Component& owner, const char* text, const CostDataInfo& cost, std::function<void()> yes) {
  const auto answer = [yes = std::move(yes)](bool confirmed) {
    if (confirmed) yes();
  };
  UIManager::ConfirmWin_CostUserType(
      UserCost::CostType, tr(text),
      tr("UI.CONFIRM_COST_USER_TYPE.COST", {{"<ITEM_NAME>", currencyName(cost.iCost_Type)}}),
      Asker(owner).hears(std::function<void(bool)>(answer)), currencyIcon(cost.iCost_Type), cost.iCost_Value, 0,
      "알림");
}
}  // namespace

// --- its parts
void ListItem_FortuneOption::SetListItem(const FortuneInfo& option, int slot) {
  ListArr = slot;
  const _TextData_FortuneInfo& its = option.DataInfo;
  const bool there = its.iIndex != 0;
  _Text_Lock.shown(!there);
  for (Widget* part : {&_Text_Title, &_Text_Stat}) part->shown(there);
  _Button_Lock.shown(there && !option.bConfirmed);
  if (!there) return;
  const auto [name, amount] = TextDataHolder::GetTextData_ItemInfo().statAndValue(its.iStat_index, its.iStat_Value);
  _Text_Title = fortune::inColor(option.iType, its.str_StatName);
  _Text_Stat = name + " " + amount;
  _Image_Lock.sprite(option.bLock ? "Icon_Lock_Bundle" : "Icon_Unlock_Bundle");
}
void ListItem_FortuneOption::LockOption() { above<UICon_Fortune>(*this).lockOption(ListArr); }

void ListItem_FortuneSetEff::SetListItem(const _TextData_FortuneDestinyInfo& set) {
  _Text_Title = set.str_SetName;
  _Text_Stat = fortune::textOf(set);
}
void ListItem_FortuneSetEff::SetEffectActive(int color) {
  constexpr int white = 6, colors = 4;  // then come red, green and blue
  if (auto* glow = GameMain::OutPoolEffect_UI_ListItem(white + color % colors, object())) glow->WaitTime = 1.4f;
}

void ListItem_FortunePreset::show(bool open, bool chosen) {
  _PresetIndexText = page + 1;
  _PresetIndexText.shown(open);
  _LockImage.shown(!open);
  _SelectObject.shown(open && chosen);
  UIManager::SetTextColor(chosen ? enum_TextColor::White : enum_TextColor::Gray, _PresetIndexText);
}
void ListItem_FortunePreset::ClickPresetButton() { above<UICon_Fortune>(*this).choosePage(page); }

void FortuneEffectData::arrange(int tab) {
  constexpr float widths[fortune::tabs][fortune::options] = {{330, 330, 330}, {130, 230, 330}};
  for (size_t line = 0; line < Lines.size(); ++line) Lines[line].object().placement.size.x = widths[tab][line];
}
void FortuneEffectData::SetLineColor(size_t line, int color) {
  Widgets& its = line == 0 ? _TopLineColorEff : line == 1 ? _LeftLineColorEff : _RightLineColorEff;
  for (size_t i = 0; i < colors; ++i) its[i].shown(int(i) + 1 == color);
}

// --- opening, closing, tabs
void UICon_Fortune::onBuilt() {
  for (size_t page = 0; page < _ListItem_FortunePreset.size(); ++page) _ListItem_FortunePreset[page].page = int(page);
  if (Button_Guides) Button_Guides.onClick([this] { OpenGuide("guides", 22); });
  tries_ = object().need<Attempts>();
  tries_->send = [this] { return send(); };
  tries_->heard = [this](int result) { return drawn(result); };
  tries_->over = [this] { OptionReload(); };
  follow(*this, PlayData::levelChanged, [this] { showLock(); });
  showPower(*this, _ContentsPowerText, ContentsPower::Fortune);
}

void UICon_Fortune::OpenBy(uint64_t, int, bool) {
  NetworkMain::SendFortune(fortune::UIOpen, fortune::pageOf(0), 0, 0, 0);
}
void UICon_Fortune::fill() {
  const auto& names = TextDataHolder::GetTextData_FortuneInfo().m_dicTextData_FortuneInfoTab;
  for (int tab = 0; tab < fortune::tabs; ++tab) {
    _Text_MainTab[size_t(tab)] = names.get(tab);
    _Text_MainTab[size_t(tab)].shown(names.contains(tab));
  }
  ClickMainTab(0);
}
void UICon_Fortune::Close() {
  tries_->stop();
  UICon::Close();
}

void UICon_Fortune::ClickMainTab(int tab) {
  if (tries_->running() || !mainTabs_.pick(tab)) return;
  tab_ = tab;
  _FortuneEffectData->arrange(tab);
  for (int step = 0; step < fortune::steps; ++step) {
    const auto* cost = fortune::costOf(tab, step);
    _Text_SubTab[size_t(step)].shown(cost != nullptr);
    if (cost) _Text_SubTab[size_t(step)] = tr(cost->str_TabName);
  }
  CilckSubTab(0);
  drawSets();
}
void UICon_Fortune::CilckSubTab(int step) {
  if (tries_->running() || !subTabs_.pick(step)) return;
  step_ = step;
  showLock();
  unmark();
  OptionReload();
}
void UICon_Fortune::showLock() {
  const auto* cost = fortune::costOf(tab_, step_);
  _LevelLockCon.shown(cost && player::level() < cost->iLimit_Level);
  if (cost) _Text_LevelLock = tr("UI.FORTUNE.LIMIT_LEVEL") + std::to_string(cost->iLimit_Level);
}
void UICon_Fortune::unmark() {
  for (const Ref<ListItem_FortuneOption>& row : _ListItem_FortuneOption) row->_TextEffect.hide();
  for (Widget& mark : _FortuneEffectData->_LineActiveEffect) mark.hide();
  cancelCalls("seen"), Eff_SetSuccess.hide();
}

// --- the step
int UICon_Fortune::locked() const {
  return int(std::count_if(options().begin(), options().end(), [](const FortuneInfo& one) { return one.bLock; }));
}
bool UICon_Fortune::oneColor() const {
  const auto& all = options();
  return !all.empty() && all[0].iType != 0 &&
         std::all_of(all.begin(), all.end(), [&](const FortuneInfo& one) { return one.iType == all[0].iType; });
}
int UICon_Fortune::price() const {
  const auto* cost = fortune::costOf(tab_, step_);
  if (!cost || cost->List_iCostItem_Value.empty()) return 0;
  return cost->List_iCostItem_Value[std::min(size_t(locked()), cost->List_iCostItem_Value.size() - 1)];
}

void UICon_Fortune::OptionReload() {
  drawPages();
  const auto& all = options();
  for (size_t slot = 0; slot < fortune::options; ++slot) {
    const FortuneInfo option = slot < all.size() ? all[slot] : FortuneInfo{};
    _ListItem_FortuneOption[slot].SetListItem(option, int(slot));
    _FortuneEffectData->SetLineColor(slot, option.DataInfo.iIndex != 0 ? option.iType : 0);
  }
  drawButtons();
  OnItemsChanged();
}
void UICon_Fortune::OnItemsChanged() {
  const auto* cost = fortune::costOf(tab_, step_);
  if (!cost) return;
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(cost->iCostItem_Index);
  ui::showItem(_UserCostItem.object(), {.index = cost->iCostItem_Index});
  _CostItem.sprite(item ? item->strItem_Sprite : "");
  _Text_CostItemName = item ? item->GetName(false) : "";
  const int held = GameMain::GetItemInvenCnt(cost->iCostItem_Index, false);
  _Text_UserCostCnt = fmt::format("{}/{}", held, price());
  UIManager::SetTextColor(held < price() ? enum_TextColor::Red : enum_TextColor::White, _Text_UserCostCnt);
  _Text_InsertCnt = price();
}
void UICon_Fortune::drawButtons() {
  const bool confirmed = !options().empty() && options()[0].bConfirmed, runs = tries_->goesOn();
  _Button_Reset.shown(confirmed);
  for (Widget* button : {&_Button_OK, &_Button_Insert}) button->shown(!confirmed);
  usable(_Button_OK, oneColor() && !runs);
  const bool canDraw = !runs && !Eff_SetSuccess.shown();
  _Button_Auto.object().need<OnlyStops>().setEnabled(runs);
  usable(_Button_Auto, runs || (canDraw && !confirmed && locked() > 0));
  usable(_Button_Insert, canDraw);
  Taps::relabel(_Text_Auto, tr(runs ? "UI.ConFirm.Cancel" : "UI.FORTUNE.AUTO_TRANSLATE"));
}
void UICon_Fortune::drawSets(bool shine) {
  const auto sets = GameMain::reachedFortuneSets(tab_);
  _Obj_SetNone.shown(sets.empty());
  for (size_t i = 0; i < _ListItem_FortuneSetEff.size(); ++i) {
    _ListItem_FortuneSetEff[i].setActive(i < sets.size());
    if (i >= sets.size()) continue;
    _ListItem_FortuneSetEff[i].SetListItem(*sets[i]);
    if (shine) _ListItem_FortuneSetEff[i].SetEffectActive(sets[i]->iSet_Type);
  }
}
void UICon_Fortune::drawPages() {
  const auto& open = GameMain::List_FortunePreset;
  for (const Ref<ListItem_FortunePreset>& row : _ListItem_FortunePreset)
    row->show(holds(open, row->page), row->page == fortune::pageOf(tab_));
}

// --- actions
bool UICon_Fortune::busy() const { return tries_->running() || Eff_SetSuccess.shown(); }
void UICon_Fortune::request(int type, int page, uint64_t item) {
  NetworkMain::SendFortune(type, page, tab_, step_, item);
}
bool UICon_Fortune::canPay() {
  const auto* cost = fortune::costOf(tab_, step_);
  const bool can = cost && GameMain::GetItemInvenCnt(cost->iCostItem_Index, false) >= price();
  if (!can) toast(tr("UI.FORTUNE_INSERT.COST_CNT_ERROR"));
  return can;
}

void UICon_Fortune::FortuneInsert() {
  if (busy() || !canPay()) return;
  const auto next = [this] {
    if (UIManager::GetConfirmCheck(askNoMore)) return draw(false);
    UIManager::ConfirmWin_Check(Asker(*this).hears([this](bool confirmed, bool noMore) {
      if (!confirmed) return;
      UIManager::SetConfirmCheck(askNoMore, noMore);
      draw(false);
    }),
                                tr("UI.Confirm.Cost.Notice"), tr("UI.FORTUNE.CONFIRM.TRANSLATE.CONTENT"),
                                tr("UI.FORTUNE.CONFIRM.TRANSLATE.SKIP"), tr("UI.ConFirm.Check"), false);
  };
  unlessComplete(next);
}
void UICon_Fortune::unlessComplete(std::function<void()> next) {
  if (!oneColor()) return next();
  ask(*this,
      {.text = tr("UI.FORTUNE.TYPE_CHECK_INSERT"),
       .title = tr("UI.FORTUNE.INSERT_CHECK"),
       .yes = tr("UI.FORTUNE.INSERT_CHECK_BUTTON")},
      std::move(next));
}
void UICon_Fortune::FortuneAutoInsert() {
  if (tries_->goesOn()) {
    tries_->stop();
    return OptionReload();
  }
  if (busy() || !canPay()) return;
  const int cost = fortune::costOf(tab_, step_)->iCostItem_Index;
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(cost);
  const std::string name = item ? item->GetName(false) : "";
  UIManager::ConfirmWin_CostUserType(UserCost::UserType, tr("UI.FORTUNE.CONFIRM.AUTO.CONTENT"),
                                     tr("UI.CONFIRM_COST_USER_TYPE.USER", {{"<ITEM_NAME>", name}}),
                                     Asker(*this).hears([this](bool confirmed) {
                                       if (confirmed) unlessComplete([this] { draw(true); });
                                     }),
                                     item ? item->strItem_Sprite : "", 0, cost, "알림");
}

void UICon_Fortune::draw(bool onAndOn) {
  if (busy() || !activeSelf()) return;
  tries_->pause = onAndOn ? 0.5 : 0;  // by hand he is as fast as he likes
  tries_->begin(onAndOn);
  drawButtons();
}
bool UICon_Fortune::send() {
  const bool onAndOn = tries_->goesOn();
  const ItemLiveData_New* stack = GameMain::FindInvenItemIndex(drawItem);
  const bool can = stack && canPay();
  if (can) request(fortune::Insert, fortune::pageOf(tab_), stack->unique);
  if (!can && onAndOn) toast(tr("UI.FORTUNE.AUTO_STOP_ITEM_ERROR"));
  return can;
}
bool UICon_Fortune::drawn(int result) {
  if (result != 0) return false;
  GameMain::SoundEffect("Sound_Twelve_Equip", false, true);
  unmark();
  int wanted = 0, same = 0;  // the last locked one's colour counts
  for (const FortuneInfo& option : options())
    if (option.bLock) wanted = option.iType;
  for (size_t slot = 0; slot < options().size(); ++slot) {
    const FortuneInfo& option = options()[slot];
    same += wanted != 0 && option.iType == wanted && !option.bLock;
    _ListItem_FortuneOption[slot]._TextEffect.shown(!option.bLock);
    _FortuneEffectData->_LineActiveEffect[slot].shown(!option.bLock);
  }
  if (oneColor()) celebrate();
  if (!tries_->goesOn()) return false;
  if (same == 0 && !oneColor()) return true;
  tries_->pause = 0;  // his buttons come back with the words
  toastGood(tr("UI.FORTUNE.AUTO_STOP_SUCCESS"));
  return false;
}
void UICon_Fortune::celebrate() {
  GameMain::SoundEffect("Sound_Fortune_Set", false, true);
  GameMain::OutPoolEffect_UI("UI_EFF_Fortune_Set", _FortuneEffectData->object());
  Eff_SetSuccess.show();
  tween(Eff_SetSuccess.object(), 0, 1, 0.3, [this](float t) { Eff_SetSuccess.alpha(t); });
  callLater("seen", 1.5, [this] {
    Eff_SetSuccess.hide();
    drawButtons();
  });
}

void UICon_Fortune::lockOption(int slot) {
  if (!busy() && size_t(slot) < options().size())
    NetworkMain::SendFortuneLock(tab_, fortune::pageOf(tab_), step_, slot);
}
void UICon_Fortune::FortuneConfirmed() {
  if (tries_->running() || !oneColor()) return;
  ask(*this, tr("UI.FORTUNE.CONFIRM.CONFIRMED"), [this] { request(fortune::Confirmed, fortune::pageOf(tab_)); });
}
void UICon_Fortune::FortuneReset() {
  const auto* cost = fortune::costOf(tab_, step_);
  if (tries_->running() || !cost) return;
  askPrice(*this, "UI.FORTUNE.CONFIRM.RESET", {cost->iResetCost_Type, cost->iResetCost_Value},
           [this] { request(fortune::Reset, fortune::pageOf(tab_)); });
}
void UICon_Fortune::choosePage(int page) {
  const auto& open = GameMain::List_FortunePreset;
  const auto& costs = TextDataHolder::GetTextData_FortuneCostInfo().m_List_FortunePresetCost;
  if (tries_->running()) return;
  if (holds(open, page)) {
    if (page != fortune::pageOf(tab_)) request(fortune::PresetChange, page);
    return;
  }
  if (GameMain::IsWorldServer) return UIManager::WorldBlockedAlarm();
  if (size_t(page) < costs.size())
    askPrice(*this, "UI.FORTUNE.CONFIRM.PRESET_ADD", costs[size_t(page)],
             [this, page] { request(fortune::PresetAdd, page); });
}

// What an action has brought; the state has changed already.
void UICon_Fortune::heard(int request, int result) {
  if (request == fortune::Insert) tries_->answer(result);
  if (result != 0) return;
  OptionReload();
  drawSets(request == fortune::Confirmed || request == fortune::PresetAdd || request == fortune::PresetChange);
  if (request != fortune::Confirmed) return;
  GameMain::SoundEffect("Sound_Fortune_Fix", false, true);
  GameMain::OutPoolEffect_UI("UI_EFF_Fortune_Wave", _FortuneEffectData->object());
}

void UICon_Fortune::ClickProb() { UIManager::ConfirmWin_FortuneProb(tab_); }
void UICon_Fortune::ClickAllSet() { UIManager::ConfirmWin_FortuneAllSet(tab_); }
void UICon_Fortune::Click_PresetApplyButton() { UIManager::Confirm_EquipAndFortunePreset(); }
