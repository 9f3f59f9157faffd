#include "core/ItemChecks.h"
#include "core/Items.h"
#include "core/Jobs.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/castle/CastleNotices.h"
#include "features/inventory/Equipment.h"
#include "features/inventory/Recovery.h"
#include "features/inventory/UICon_ConfirmWin_SelectItemBox.h"
#include "features/inventory/UseItem.h"
#include "ui/Toasts.h"
#include "ui/dialogs/Openers.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/Menu.h"
#include "ui/items/HowMany.h"

namespace {
using Type = ItemDetailType;
using GameMain::Owned;

// Where an item of this place is worn already: the one that would have to go.
uint64_t inItsPlace(const Owned& item) {
  for (const auto& [unique, place] : GameMain::equipedItem)
    if (const Owned worn = GameMain::owned(unique); worn && worn.row->iItem_EquipLoc == item.row->iItem_EquipLoc)
      return unique;
  return 0;
}
void putOn(const Owned& item) {
  if (!GameMain::CheckItemUseLevel(item.item->index)) return;  // or he would take the other one off for nothing
  if (const uint64_t worn = inItsPlace(item)) {
    PlayData::isChangeEquipment = true;
    NetworkProcess::SendDequip_New(worn);
  }
  NetworkProcess::SendEquip(item.item->unique);
}

// With several of them the player says how many.
void howMany(const Owned& item, std::function<void(int count)> use) {
  if (item.item->qtx < 2) return use(1);
  askHowMany(*UIManager::instance, *item.item, {.title = "사용"}, HowMany::ofBag(item.item->unique, std::move(use)));
}

void consume(const Owned& item) {
  const uint64_t unique = item.item->unique;
  const Type type{item.row->iItem_DetailType};
  if (type == Type::Special_Charm) return toast("축지 이동 기능에서 사용해주세요.");
  if (type == Type::SelectBox)
    return howMany(item, [unique](int count) {
      withScreen<UICon_ConfirmWin_SelectItemBox>([=](auto& window) { window.Set(unique, count); });
    });
  if (usedInBulk(*item.row) || type == Type::SummonBox)
    return howMany(item, [unique](int count) { NetworkProcess::SendItemUse_New({.unique = unique, .count = count}); });
  if (type >= Type::CSCoupon_Equipment && type <= Type::CSCoupon_Suho)
    return NetworkMain::UseItem_CSCoupon(int(type) - int(Type::CSCoupon_Equipment));
  if (type == Type::CSCoupon_GyeongMaek) {
    UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // the coupon's, which would lie over it
    return UIManager::UIOpen(enum_UICon::UICon_CS_GyeongMaek);
  }
  if (type == Type::NameChanger) {
    if (castle::onCastleMap()) return toast("현재 아이템을 사용할 수 없습니다.");
    withScreen(enum_UICon::UICon_NameChange, [unique](UICon& screen) { screen.OpenBy(unique, 0, true); });
    return;
  }
  NetworkProcess::SendItemUse_New({.unique = unique});
}
}  // namespace

bool usedInBulk(const _TextData_ItemInfo_New& row) {
  constexpr int piles = 3;
  const Type type{row.iItem_DetailType};
  if (row.iItem_BaseType != piles || type == Type::SelectBox) return false;
  if (row.Get_ETCOption_Value(enum_Item_ETC_Option::Multy_Use)) return true;
  constexpr Type kinds[] = {Type::Random_Box,  Type::Package_Item,  Type::Coupon_Copper,   Type::Coupon_Silver,
                            Type::Coupon_Gold, Type::DungeonCharge, Type::Suho_EXPGetItem, Type::MonsterBook_Counter};
  return std::find(std::begin(kinds), std::end(kinds), type) != std::end(kinds);
}

void GameMain::EquipAndUse(uint64_t unique) {
  const Owned item = owned(unique);
  if (!item) return;
  switch (Type(item.row->iItem_DetailType)) {
    case Type::EnchantStorn_Whepone:
    case Type::ReforgeStone:
    case Type::EnchantStorn_Lucky:
    case Type::EnchantStorn_Element:
    case Type::EnchantStorn_Ring: return UIManager::UIOpen_Upgrade(unique);
    case Type::TransForm_Charm: return BaseScreenUI::UIOpen(enum_UICon::UICon_Transform);
    case Type::Sinsu_Charm: return BaseScreenUI::UIOpen(enum_UICon::UICon_Suho);
    default: break;
  }
  if (!CheckJobBit_New(item.row->iItem_Job)) return toast("직업이 달라 사용이 불가능 합니다.");
  switch (enum_Item_EquipType(item.row->iItem_EquipType)) {
    case enum_Item_EquipType::Consumable: return consume(item);
    case enum_Item_EquipType::Equip:
      return IsEquiped(unique, false) ? NetworkProcess::SendDequip_New(unique) : putOn(item);
    default: return;
  }
}
