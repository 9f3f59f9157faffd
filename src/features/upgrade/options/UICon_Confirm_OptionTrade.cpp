#include "features/upgrade/options/UICon_Confirm_OptionTrade.h"

#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/scene/Follow.h"
#include "features/upgrade/Upgrades.h"
#include "features/upgrade/options/OptionChange.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/UICon_MiniInven.h"
#include "ui/services/SmallServices.h"

WINDOW(UICon_Confirm_OptionTrade, UICon_Confirm_OptionTrade, Small, UIMiddle, 0)
OPENS(ConfirmWin_OptionTrade, UICon_Confirm_OptionTrade, Open)

namespace {
constexpr const char* neverAsk = "ConfirmOptionTradeAlarm";
constexpr size_t mostLocks = 2;

// Kinds of materials: 1 and 2 for lower grades, 3 and 4 for higher ones, 5 and 6 for grade 5, 7 for all. Odd ones but
// the last lock nothing.
bool locks(int kind) { return kind != 1 && kind != 3 && kind != 5; }
bool suits(int kind, int grade) {
  if (grade <= 4) return kind < 3 || kind > 6;
  if (grade == 5) return kind != 1 && kind != 2;
  return kind != 1 && kind != 2 && kind != 5 && kind != 6;
}
uint64_t firstFor(int grade) {
  GameMain::Owned first;
  for (const uint64_t unique : GameMain::inventoryItems_New.keys()) {
    const GameMain::Owned one = GameMain::owned(unique);
    if (!one || !items().m_dicTextData_ItemInfoCreation.contains(one.item->index)) continue;
    if (one.item->itemLock == ItemLock::Lock || !suits(one.row->iSpecialIndex, grade)) continue;
    if (!first || one.item->index < first.item->index) first = one;
  }
  return first ? first.item->unique : 0;
}
bool isPrecious(const ui::UniqueOption& option) {
  return option.effect == "UI_Sinsung_Hero" || option.effect == "UI_Sinsung_Legend";
}
}  // namespace

void UICon_Confirm_OptionTrade::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { draw(); });
}
void UICon_Confirm_OptionTrade::Open(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item) return;
  item_ = unique;
  _List_SaveIndex.clear();
  before_.clear();
  saves_ = false;
  Open();
  SetMaterialItem(firstFor(item.row->iItem_ItemRank));
  upgrades::openOptionOffer();  // he hasn't chosen yet
}

void UICon_Confirm_OptionTrade::SetMaterialItem(uint64_t unique) {
  material_ = unique;
  if (const GameMain::Owned material = GameMain::owned(unique)) {
    const int kind = material.row->iSpecialIndex;
    if (kind <= 6) saves_ = locks(kind);
    if (!locks(kind)) _List_SaveIndex.clear();
  }
  draw();
}
void UICon_Confirm_OptionTrade::MiniInvenOpen() {
  const GameMain::Owned item = GameMain::owned(item_);
  if (!item || upgrades::waits()) return;
  withScreen<UICon_MiniInven>([=, grade = item.row->iItem_ItemRank, self = Ref(this)](UICon_MiniInven& picker) {
    picker.Open_For_OptionMaterial(grade, self->material_, [self](const ItemLiveData_New& chosen) {
      if (self && self->activeSelf()) self->SetMaterialItem(chosen.unique);
    });
  });
}

// How often the stack of the material can change them in one go.
int UICon_Confirm_OptionTrade::times() const {
  const GameMain::Owned material = GameMain::owned(material_);
  return material ? std::min(material.item->qtx, upgrades::mostAtOnce) : 0;
}
int UICon_Confirm_OptionTrade::price() const {
  const GameMain::Owned material = GameMain::owned(material_);
  const std::vector<int>* prices =
      material ? material.row->dicItem_Stats.find(int(Item_Option::ITO_OptionTrade)) : nullptr;
  return prices && !prices->empty() ? (*prices)[std::min(_List_SaveIndex.size(), prices->size() - 1)] : 0;
}

void UICon_Confirm_OptionTrade::draw() {
  const GameMain::Owned item = GameMain::owned(item_);
  if (!item) return Close();
  if (material_ && !GameMain::owned(material_))  // another stack of the same, if there is one
    material_ = GameMain::GetItemUnique(_ListItem_EnchantMaterial->_ItemIcon->index);
  _itemIcon_Equip->SetItemIcon(item.item);
  _ListItem_EnchantMaterial->SetListItem(items().GetOptionTradeMatterIndex(item.row->iItem_ItemRank), material_);

  const std::vector<ui::UniqueOption> options = ui::uniqueOptions(*item.item);
  const bool any = std::any_of(options.begin(), options.end(), [](const auto& one) { return bool(one); });
  for (size_t place = 0; place < Listitem_Normal.size(); ++place) {
    const ui::UniqueOption option = place < options.size() ? options[place] : ui::UniqueOption{};
    ListItem_Trade& row = Listitem_Normal[place];
    row.ListArr = int(place);
    row.Setting(option, place < before_.size() && before_[place] != option.number);
    row.Check_On_Off(holds(_List_SaveIndex, int(place)));
    row.object().control->touchable = bool(option);
    if (any && !option) row.showEmpty();
  }
  _Obj_NonOption.shown(!any);
  const bool canPay = showPrice(_Text_Cost, price(), GameMain::money);
  for (Widget* button : {&_Btn_OptionTrade, &_Btn_OptionTrade_Array})
    button->dimmed(!canPay || material_ == 0);  // a tap says why
  _Text_Times = fmt::format("x{}", std::max(times(), 1));
}

void UICon_Confirm_OptionTrade::OptionSave(int place) {
  const GameMain::Owned material = GameMain::owned(material_);
  if (!material || !locks(material.row->iSpecialIndex)) return toast(tr("UI.UpgradeCon.OptionTrade.Confirm"));
  if (std::erase(_List_SaveIndex, place) == 0) {
    if (_List_SaveIndex.size() >= mostLocks) return toast(tr("UI.SINSUNG.LOCK_MAX_ERROR"));
    _List_SaveIndex.push_back(place);
  }
  draw();
}

// Tells the player why not.
bool UICon_Confirm_OptionTrade::canChange() const {
  const GameMain::Owned material = GameMain::owned(material_);
  const char* const refusal = !GameMain::owned(item_) || !material        ? "UI.UpgradeCon.OptionTrade.Confirm"
                              : upgrades::waits()                         ? "UI.UpgradeCon.OptionTrade.Change.Progress"
                              : material.item->itemLock == ItemLock::Lock ? "UI.UpgradeCon.EnchantMaterial.Lock"
                              : GameMain::money < price()                 ? "UI.Mail.System.NoMoney"
                                                                          : nullptr;
  if (refusal) toast(tr(refusal));
  return !refusal;
}
void UICon_Confirm_OptionTrade::ClickFuntion() {
  if (upgrades::openOptionOffer() || !canChange()) return;
  const std::vector<ui::UniqueOption> options = ui::uniqueOptions(*GameMain::owned(item_).item);
  bool atRisk = false;
  for (size_t place = 0; place < options.size() && place < Listitem_Normal.size(); ++place)
    atRisk |= isPrecious(options[place]) && !Listitem_Normal[place].isLock;
  if (!atRisk || UIManager::GetConfirmCheck(neverAsk)) return ChangeRequest();
  UIManager::ConfirmWin_Check(Asker(*this).hears([this, asked = item_](bool yes, bool never) {
    if (!yes || item_ != asked) return;
    UIManager::SetConfirmCheck(neverAsk, never);
    ChangeRequest();
  }),
                              tr("UI.CONFIRM_WARNNING"), tr("UI.OPTIONTRADE.CONFIRM_WARNNING"),
                              tr("UI.OPTIONTRADE.CONFIRM_WARNNING_SKIP"), tr("UI.ConFirm.Check"), false);
}
void UICon_Confirm_OptionTrade::ChangeRequest() {
  constexpr int plain = 0, saving = 1, forAll = 4;
  const GameMain::Owned material = GameMain::owned(material_);
  if (material) ask(saves_ ? saving : material.row->iSpecialIndex == 7 ? forAll : plain);
}
// Without a warning, as he can keep what he has.
void UICon_Confirm_OptionTrade::ChangeRequest_Array() {
  if (!upgrades::openOptionOffer() && canChange()) ask(upgrades::several + times());
}
void UICon_Confirm_OptionTrade::ask(int type) {
  std::array<int, mostLocks> locked{-1, -1};
  std::copy(_List_SaveIndex.begin(), _List_SaveIndex.end(), locked.begin());
  UIManager::closeAsides();
  NetworkProcess::SendStatChange_Result(type, item_, material_, locked);
}
void UICon_Confirm_OptionTrade::changed(uint64_t item, std::vector<int> before) {
  if (item != item_) return;
  before_ = std::move(before);
  const auto* used = _ListItem_EnchantMaterial->_ItemIcon->itemInfo;
  saves_ = used && locks(used->iSpecialIndex);
  for (const auto& row : Listitem_Normal) row->_NewStatCon.hide();  // what is new again shines again
}

void UICon_Confirm_OptionTrade::ClickProbabilityInfo() {
  if (_itemIcon_Equip->index) UIManager::ConfirmWin_OptionTradeProb(_itemIcon_Equip->index);
}
