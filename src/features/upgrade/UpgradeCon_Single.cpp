#include "features/upgrade/UpgradeCon_Single.h"

#include "core/HudHooks.h"
#include "core/Party.h"
#include "core/Wallet.h"
#include "engine/scene/Tween.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "net/session/Notices.h"
#include "ui/Helpers.h"
#include "ui/framework/Refresh.h"

void UpgradeCon_Single::Open() {
  target = material = 0;
  object().show();
  UpdateUi();
}
void UpgradeCon_Single::Close() {
  target = material = 0;
  object().hide();
}

void UpgradeCon_Single::ClickListItem(const ItemLiveData_New& item) {
  const Owned its = GameMain::owned(item.unique);
  if (!its || busy()) return;
  const bool equips = its.row->iItem_EquipType == int(enum_Item_EquipType::Equip);
  const bool placed = equips ? ClickEquipItem(item.unique) : ClickMaterialItem(item.unique);
  if (placed) readFromTop(*this);
  if (listsStones && placed && !(equips ? material : target))
    screen().ClickTapInventory(equips);  // what is still missing
}
bool UpgradeCon_Single::ClickEquipItem(uint64_t unique) {
  const Owned item = GameMain::owned(unique);
  const bool out = !item || unique == target;
  if (!out && !takes(item, true)) return false;
  target = out ? 0 : unique;
  if (const Owned stone = GameMain::owned(material); !out && stone && !price(item, stone)) material = 0;
  UpdateUi();
  return !out;
}
bool UpgradeCon_Single::ClickMaterialItem(uint64_t unique) {
  const Owned stone = GameMain::owned(unique), item = GameMain::owned(target);
  const bool out = !stone || unique == material, parts = !out && item && !price(item, stone);
  if (!out && (!isStone(*stone.row) || (parts && !listsStones))) return toast(tr(misfit(item))), false;
  material = out ? 0 : unique;
  if (parts) target = 0;
  UpdateUi();
  return !out && !parts;
}
void UpgradeCon_Single::MiniInvenOpen() {
  if (!busy()) chooseStone();
}

void UpgradeCon_Single::UpdateUi() {
  if (untold_) return;
  const Owned item = GameMain::owned(target);
  if (!item) target = 0;
  if (!GameMain::owned(material)) material = usualStone();
  const Owned stone = GameMain::owned(material);
  ListItem_Upgrade_Equip->SetItem(item.item);
  _Text_EquipName = item ? item.row->GetName(item.item->boundType) : tr(words().choose);
  _Text_EquipName.textColor(
      TextDataHolder::GetTextData_ItemInfo().GetItemColor(item ? item.row->iItem_ItemRank : 1, false));
  _ListItem_EnchantMaterial->SetListItem(material ? this->stone() : 0, material);
  if (stone && listsStones) _ListItem_EnchantMaterial->_Text_ItemStat.hide();  // it does something else here
  preview(item, stone);
}

// --- the list and the button

std::vector<uint64_t> UpgradeCon_Single::offers(int source) const {
  return upgrades::held([&](const Owned& item) { return source == 1 ? isStone(*item.row) : lists(item); });
}
bool UpgradeCon_Single::fits(const Owned& item) const {
  const Owned its = GameMain::owned(target), stone = GameMain::owned(material);
  if (isStone(*item.row)) return !its || price(its, item);
  return takes(item, false) && (!stone || price(item, stone));
}

UpgradeFace::Button UpgradeCon_Single::button() const {
  return busy() ? UpgradeFace::Busy : GameMain::owned(target) && price() ? UpgradeFace::Ready : UpgradeFace::NotYet;
}
UpgradeFace UpgradeCon_Single::face() const {
  const int64_t cost = price().value_or(Price{}).money;
  return {.action = tr(words().action),
          .price = untold_ ? std::nullopt : std::optional(cost),  // the next step's would tell him
          .button = button(),
          .lists = {tr("SYSTEM.BASIC.Equipment"), tr("Data.Item.DetailType.Material_Item")}};
}
void UpgradeCon_Single::ClickFuntion() {
  const Owned item = GameMain::owned(target), stone = GameMain::owned(material);
  const Words says = words();
  const auto cost = item && stone ? price(item, stone) : std::nullopt;
  if (!cost) return toast(tr(item && stone ? misfit(item) : says.choose));
  if (GameMain::money < cost->money) return toast(tr(says.money));
  if (stone.item->qtx < cost->stones) return toast(tr("UI.UpgradeCon.Element.Material.Lack"));
  if (busy()) return toast(tr(says.busy));
  if (ready(item, stone)) send();
}

void UpgradeCon_Single::report(const char* what) const {
  NetworkProcess::SendServerLog(
      what,
      fmt::format(" / UserInfo : {} / ItemUnique : {} / Upgrade :  / Skip : {}", GameMain::GetUserInfo(), target,
                  UICon_Upgrade::ticksSkip() ? "True" : "False"),
      1000);
}

// --- the success

void UpgradeCon_Single::celebrate(SoundType attempt, SoundType result, const char* text) {
  untold_ = text;
  effect_ = start(effect(attempt, result));
}
Routine UpgradeCon_Single::effect(SoundType attempt, SoundType result) {
  const Pace its = pace();
  const auto flash = [](Widget& ring, double time) {
    ring.show();
    tween(ring.object(), 1, 0, time, [&ring](float alpha) { ring.alpha(alpha); }).ease(Ease::InQuad);
  };
  UISoundManager::StartSound(attempt);
  flash(_Rect_UpgradeEffect_From, its.result);
  co_await seconds(its.result);
  UISoundManager::StartSound(result);
  flash(_Rect_UpgradeEffect_To, 0.8);
  co_await seconds(its.told - its.result);
  tellSuccess();
  screen().OnItemsChanged();
  co_await seconds(its.free - its.told);
  effect_.reset();
  screen().draw();
}
void UpgradeCon_Single::tellSuccess() {
  if (const char* text = std::exchange(untold_, nullptr)) toastGood(tr(text));
}
void UpgradeCon_Single::onDisabled() { tellSuccess(); }  // he leaves before the end

void upgrades::tellSuccess(UpgradeCon_Single* tab, SoundType attempt, SoundType result, const char* text) {
  tab ? tab->celebrate(attempt, result, text) : toastGood(tr(text));
  UIManager::UpdateItem();
  hud::SetCoin();
}
