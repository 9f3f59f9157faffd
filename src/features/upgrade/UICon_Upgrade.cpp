#include "features/upgrade/UICon_Upgrade.h"

#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Follow.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Taps.h"
#include "features/itemdetail/OtherRooms.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/FeatureWindows.h"

SCREEN(UICon_Upgrade, UICon_Upgrade, Full, UIMiddle, 0)

namespace {
constexpr UpgradeTab rail[] = {UpgradeTab::Upgrade,   UpgradeTab::MultyUpgrade, UpgradeTab::Ring_Enchant,
                               UpgradeTab::Reforge,   UpgradeTab::Element,      UpgradeTab::FiveGemUpgrade,
                               UpgradeTab::GemCombine};
constexpr const char *skipsEffect = "UICon_Upgrade_EffSkip", *skipsFailure = "UICon_Upgrade_EffFail";

using Type = ItemDetailType;
UpgradeTab tabFor(const _TextData_ItemInfo_New& row) {
  switch (Type(row.iItem_DetailType)) {
    case Type::ReforgeStone: return UpgradeTab::Reforge;
    case Type::FiveGem: return UpgradeTab::FiveGemUpgrade;
    default: return UpgradeTab::Upgrade;
  }
}
int sourceFor(const _TextData_ItemInfo_New& row) {
  const Type type{row.iItem_DetailType};
  if (type == Type::EnchantStorn_Ring) return 1;
  return row.iItem_ItemRank == 0 && type != Type::EnchantStorn_Whepone && type != Type::EquipDegrade;
}
// A charm lies in its own place anyway, the stones of elements have none, and those of options have a window.
bool placedByHand(const _TextData_ItemInfo_New& row) {
  const Type type{row.iItem_DetailType};
  return type != Type::EnchantStorn_Lucky && type != Type::EnchantStorn_Element && type != Type::StatChange;
}

// The item detail's buttons name the tabs that it knows.
const Attach fromDetail(UIManager::upgradeOn.fill, [](UICon& window, UIManager::UpgradeTab tab, uint64_t unique) {
  auto& screen = dynamic_cast<UICon_Upgrade&>(window);
  tab == UIManager::UpgradeTab::First ? screen.OpenBy(unique, 0, true) : screen.OpenWith(UpgradeTab(tab), unique);
});
}  // namespace

void UICon_Upgrade::onBuilt() {
  _InfinitScroll->fPadTop = 8;  // the mark of a chosen one is larger than its cell
  _InfinitScroll.fill([this](ListItem_Upgrade& row, int i) {
    if (!_UpgradeConBase) return;  // closed
    const GameMain::Owned item = GameMain::owned(size_t(i) < _SeletedUnique.size() ? _SeletedUnique[size_t(i)] : 0);
    row.SetItem(item.item);
    row.ActiveCheck(item && tab().chosen(row.unique()));
    row.Blur(item && !tab().fits(item));
    if (item && tab().left(item) != item.item->qtx) row.ItemIcon->SetText_UpCount_Custum(tab().left(item));
  });
  _InfinitScroll.count(size_t(GameMain::inventoryCnt));  // the cells come with the window
  for (size_t i = 0; i < std::size(rail); ++i)
    _Text_MainTap[i].shown(rail[i] != UpgradeTab::Element && upgrades::kindOf(rail[i]));
  follow(*this, GameMain::purseChanged, [this] {
    if (_UpgradeConBase) drawFace();
  });
}

// --- opening and closing

UICon_Upgrade* UICon_Upgrade::now() {
  const std::vector<UICon_Upgrade*> all = Scenes::all<UICon_Upgrade>(false);
  return all.empty() ? nullptr : all.front();
}

void UICon_Upgrade::OpenBy(uint64_t unique, int, bool) {
  if (unique == 0) return Open();
  if (const GameMain::Owned item = GameMain::owned(unique)) OpenWith(tabFor(*item.row), unique);
}
void UICon_Upgrade::OpenWith(UpgradeTab wanted, uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item) return;
  Open();
  const bool options = wanted == UpgradeTab::StatChange;  // has no tab, but a window over the first one
  if (options) wanted = UpgradeTab::Upgrade;
  ClickMainTap(int(wanted));
  ClickTapInventory(wanted == UpgradeTab::Upgrade ? sourceFor(*item.row) : 0);
  if (placedByHand(*item.row)) ClickListItem(*item.item);
  if (options) UIManager::ConfirmWin_OptionTrade(unique);
}
void UICon_Upgrade::Close() {
  if (attempt().activeSelf()) attempt().Close();
  _UpgradeConBase = {};
  _iMainTabIndex = -1;
  UICon::Close();
  for (const auto& [kind, its] : built_) its->Close();  // the others, too: what the next opening begins with
  UIManager::UIClose(enum_UICon::UICon_Confirm_UpgradeProb);
  BadgeManager_New::SetSuJibRegisterable_Item();
  BadgeManager_New::SetDogamRegisterable_Item();
}
void UICon_Upgrade::EscapeClose() { attempt().activeSelf() ? attempt().Close() : Close(); }

// --- tabs

UpgradeCon_Base& UICon_Upgrade::built(UpgradeTab tab) {
  Ref<UpgradeCon_Base>& its = built_[tab];
  if (!its) {
    const upgrades::TabKind& kind = *upgrades::kindOf(tab);
    its = kind.add(*object().descendant(kind.node));
  }
  return *its;
}
void UICon_Upgrade::ClickMainTap(int tab) {
  const UpgradeTab wanted{tab};
  if (tab == _iMainTabIndex || !upgrades::kindOf(wanted)) return;
  if (_UpgradeConBase && _UpgradeConBase->working()) return;
  if (_UpgradeConBase) _UpgradeConBase->Close();
  UIManager::UIClose(enum_UICon::UICon_Confirm_UpgradeProb);
  UIManager::closeAsides();
  _iMainTabIndex = tab;
  tabs.pick(int(std::find(std::begin(rail), std::end(rail), wanted) - rail));
  _UpgradeConBase = built(wanted);
  inventap = 0;
  _UpgradeConBase->Open();
  ClickTapInventory(0);
}
void UICon_Upgrade::ClickTapInventory(int source) {
  const bool changed = source != inventap;
  if (changed && tab().working()) return;
  UIManager::UIClose(enum_UICon::UICon_MiniInven);  // it offers what suits the last one
  sources.pick(inventap = source);
  if (changed) {
    tab().sourceChanged();
    UIManager::UIClose(enum_UICon::UICon_Confirm_UpgradeProb);  // its item is out
  }
  drawFace();
  list(true);
}

// --- the list

void UICon_Upgrade::list(bool fromTop) {
  _SeletedUnique = tab().offers(inventap);
  const size_t cells = std::max(_SeletedUnique.size(), size_t(GameMain::inventoryCnt));
  fromTop ? _InfinitScroll.count(cells) : _InfinitScroll.keep(cells);
}
void UICon_Upgrade::ClickListItem(SceneObject& row) {
  const auto& cell = *row.get<ListItem_Upgrade>();
  if (cell.BlurObject.shown() || tab().face().button == UpgradeFace::Busy) return;
  if (const ItemLiveData_New* item = GameMain::inventoryItems_New.find(cell.unique())) ClickListItem(*item);
}
void UICon_Upgrade::ClickListItem(const ItemLiveData_New& item) {
  tab().ClickListItem(item);
  draw();
}

// --- what the tabs share

void UICon_Upgrade::ClickFuntionButton() {
  tab().ClickFuntion();
  draw();
}
void UICon_Upgrade::ClickEffSkip() {
  Preferences::set(skipsEffect, !skipsEffects());
  draw();
}
void UICon_Upgrade::ClickEffFail() {
  Preferences::set(skipsFailure, !skipsFailures());
  draw();
}
bool UICon_Upgrade::ticksSkip() { return Preferences::number(skipsEffect) != 0; }
bool UICon_Upgrade::skipsEffects() const { return tab().face().skipsEffects && ticksSkip(); }
bool UICon_Upgrade::skipsFailures() const {
  return tab().face().skipsFailures && Preferences::number(skipsFailure) != 0;
}

void UICon_Upgrade::protectionAnswered(bool can) {
  if (!_UpgradeConBase) return;
  tab().protectionAnswered(can);
  draw();
}

void UICon_Upgrade::draw() {
  if (!_UpgradeConBase) return;
  drawFace();
  _InfinitScroll.refresh();
}
void UICon_Upgrade::drawFace() {
  const UpgradeFace face = tab().face();
  for (size_t i = 0; i < face.lists.size(); ++i) {
    _Text_Inven_MainTab[i] = face.lists[i];
    _Inven_MainTab[i].shown(!face.lists[i].empty());
  }
  setOrHide(_Text_InventoryButton, face.beside);
  usable(_Text_InventoryButton, !tab().working());
  setOrHide(_Text_Explain, replaced(replaced(face.explain, "|", " "), "\n", " "));
  Taps::relabel(_Text_FuntionButton, face.action);
  if (face.price) showPrice(Text_Coin_Need, *face.price, GameMain::money);
  _Image_UpgradeBtn.dimmed(face.button != UpgradeFace::Ready);
  BlockPanel.shown(face.button == UpgradeFace::Busy);

  _ItemProtectCon.shown(face.protects);
  ItemProtect_CheckMark.shown(tab().bIsProtectedItem);
  Toggle_EffSkip.shown(face.skipsEffects);
  EffSkip_CheckMark.shown(skipsEffects());
  Toggle_EffFail.shown(face.skipsFailures);
  _UpgradeFailExcept_CheckMark.shown(skipsFailures());
}

void UICon_Upgrade::OnItemsChanged() {
  if (!_UpgradeConBase) return;
  tab().UpdateUi();
  drawFace();
  list(false);
}
// A reply, a refusal or none at all: the player has his buttons back.
void UICon_Upgrade::onFrame() {
  const bool waits = upgrades::waits();
  if (std::exchange(waited_, waits) != waits) OnItemsChanged();
}
