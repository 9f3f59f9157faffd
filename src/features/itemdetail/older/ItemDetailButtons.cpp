// What can be done with the item of the older detail, and what each button does.
#include "core/FieldCharacter.h"
#include "core/FieldHooks.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/ui/Taps.h"
#include "features/hunting/AutoManager.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/QuickSlots.h"
#include "features/inventory/older/OlderItemUse.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "features/mainscreen/older/Gates.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "features/minimap/older/MiniMapContainer.h"
#include "features/upgrade/older/ItemMultiUpgradeUIContainer.h"
#include "features/upgrade/older/ItemUpgradeUIContainer.h"
#include "net/Handler.h"
#include "net/packets/Inventory.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"
#include "world/control/PlayerControl.h"

namespace {
using GameMain::Owned;
using Type = ItemDetailType;

bool equips(const Owned& item) { return item.row->iItem_EquipType == int(enum_Item_EquipType::Equip); }
bool isOdd(const Owned& item) { return item.row->iItem_EquipType == int(enum_Item_EquipType::ETC); }
Type typeOf(const Owned& item) { return Type(item.row->iItem_DetailType); }
bool isMaterial(const Owned& item) {
  return isOdd(item) && (typeOf(item) == Type::Product_Item || typeOf(item) == Type::Material_Item);
}
bool isBook(const Owned& item) { return isOdd(item) && typeOf(item) == Type::Skill_Book; }  // that a teacher reads out
bool isStone(const Owned& item) {
  constexpr int alone = 12004;  // it serves one item at a time
  return isOdd(item) && typeOf(item) == Type::EnchantStorn_Whepone && item.item->index != alone;
}

bool canBeBettered(const Owned& item, bool up) {
  const bool paid = item.row->iItem_ItemRank == int(enum_ItemRank_Vovadu::Cash);
  const int level = item.item->reinforcement, most = paid ? GameMain::CashEnchantMax : GameMain::ItemEnchantMax;
  if (!equips(item) || item.row->_i32Durability != 0 || !items().IsCanUpgradeItem(item.item->index)) return false;
  return up ? level < most : !paid && level != 0;
}
// Nothing worn or locked leaves the bag.
bool canGo(const Owned& item) {
  return !GameMain::IsEquiped(item.item->unique, true) && item.item->itemLock != ItemLock::Lock;
}
bool allows(const Owned& item, DealBit what) { return (item.row->iItem_DealType & uint32_t(what)) != 0; }

const char* mainLabel(const Owned& item) {
  if (equips(item)) return GameMain::IsEquiped(item.item->unique, true) ? "해제" : "장착";
  return isBook(item) ? "배우러 가기" : isMaterial(item) ? "제작" : "사용";
}

const net::After onRegistered(+[](const SP_Posion_Regist&) {
  auto* const detail = older::shown<ItemDetailUIContainer>();
  if (const Owned item = detail ? GameMain::owned(detail->unique()) : Owned()) detail->showButtons(item);
});

void goToTeacher(const Component& owner) {
  constexpr int fare = 1000;
  if (!MiniMapContainer::WarpAbleCheck(false)) return toast("이동기능을 이용할 수 없는 지역입니다.");
  const auto answer = Asker(owner).hears([](bool yes) {
    if (!yes) return;
    if (const FieldCharacter* me = field::GetMyPC(); me && me->isDead())
      return toast("죽은상태에서는 워프할수 없습니다.");
    PlayerControl::ClearAllAction();
  });
  olderDialog<ConfirmManager>().SetConfirm_Cost(1, "이동 비용", fare, GameMain::money, answer,
                                                "땅끝마을 훈장님 앞으로 이동하시겠습니까?", "보유 엽전",
                                                CostType::Coin);
}
}  // namespace

void ItemDetailUIContainer::showButtons(const Owned& item) {
  const bool locked = item.item->itemLock == ItemLock::Lock;
  Taps::relabel(Text_Lock, locked ? "잠금" : "열림");  // a second tap would undo what the first has done
  Image_Lock.sprite(locked ? "Icon_Lock1" : "Icon_Lock2");
  Taps::relabel(Text_Equip, mainLabel(item));
  usable(Button_Equip, !isOdd(item) || isBook(item) || isMaterial(item));
  usable(Button_Regist, !holds(GameMain::registeredPotions, item.item->index));
  usable(Button_Upgrade, canBeBettered(item, true));
  usable(Button_Downgrade, canBeBettered(item, false));
  usable(Button_Exchange, canGo(item) && allows(item, DealBit::Trade));
  usable(Button_Delete, canGo(item));
  Button_Delete.shown(allows(item, DealBit::Delete));
  Text_CannotDelete.shown(!allows(item, DealBit::Delete));
  Button_ItemMultiUpgrade.shown(isStone(item));
}

void ItemDetailUIContainer::EquipClick() {
  const Owned item = GameMain::owned(ItemUnique);
  if (!item) return;
  if (isBook(item)) return goToTeacher(*this);
  if (isMaterial(item))
    return ask(*this, "제작 화면으로 이동 하시겠습니까?", [] { PlayUIManager::Click("ItemMakeClick"); });
  if (!isOdd(item)) older::useItem(ItemUnique);
}
void ItemDetailUIContainer::RegistClick() {
  if (const Owned item = GameMain::owned(ItemUnique); item && item.row->CheckCanPotionRegist())
    NetworkMain::MainPotionRegist(item.item->index);
}

void ItemDetailUIContainer::upgrade(bool up) {
  const Owned item = GameMain::owned(ItemUnique);
  if (!item || !equips(item) || GameMain::WorldFuncNotAllowed(false) || !canBeBettered(item, up)) return;
  if (older::TutorialQuestCheck()) older::window<ItemUpgradeUIContainer>().Open(ItemUnique, false, up);
}
void ItemDetailUIContainer::ItemMultiUpgradeClick() {
  if (const Owned item = GameMain::owned(ItemUnique); item && isStone(item))
    older::window<ItemMultiUpgradeUIContainer>().Open(ItemUnique);
}

void ItemDetailUIContainer::ExchangeClick() {
  const Owned item = GameMain::owned(ItemUnique);
  if (item && older::LevelLimitUICheck(older::marketLevel)) PlayUIManager::ExchangeUIOpen(item.row->strItem_Name);
}
void ItemDetailUIContainer::LockClick() { NetworkMain::ItemLock(ItemUnique); }

void ItemDetailUIContainer::DeleteClick() {
  const Owned item = GameMain::owned(ItemUnique);
  if (!item || !canGo(item) || !allows(item, DealBit::Delete) || !older::TutorialQuestCheck()) return;
  ask(*this, "삭제하시겠습니까?", [unique = ItemUnique, count = item.item->qtx](bool yes) {
    Log::log("Delete_ConfirmRecive : {}", yes);
    const Owned item = GameMain::owned(unique);
    if (yes && item && canGo(item)) NetworkProcess::SendItemDelete(unique, count);
  });
}
