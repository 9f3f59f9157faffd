#include "features/inventory/older/InvenUIContainer.h"

#include "core/Capacity.h"
#include "core/ItemChecks.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/Counter.h"
#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/inventory/older/OlderItemUse.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "features/mainscreen/older/Gates.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/upgrade/older/ItemUpgradeUIContainer.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/Offers.h"
#include "ui/items/ActionHint.h"
#include "ui/lists/Bring.h"
#include "ui/services/UIClickEffManager.h"
#include "world/control/PlayerControl.h"

using bundles::groupOf, bundles::lastGroup;

namespace {
constexpr const char* groups[lastGroup + 1] = {"기타", "일반 장비", "중급 장비", "상급 장비"};
void closeDetail() {
  if (auto* detail = older::shown<ItemDetailUIContainer>()) detail->Close();
}
bool worksAtSmiths(uint64_t unique) {
  constexpr int most = 8;
  const GameMain::Owned item = GameMain::owned(unique);
  return item && item.item->reinforcement <= most;
}
bool isSmithsStone(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  return item && ItemDetailType(item.row->iItem_DetailType) == ItemDetailType::EnchantStorn_Whepone;
}
}  // namespace

void InvenUIContainer::onBuilt() {
  InvenListItem->fPadTop = InvenListItem->fPadBot = 6;  // marks stick out of their cells
  InvenListItem.fill([this](::InvenListItem& row, int place) {
    const uint64_t unique = older::at(listed_, place);
    row.SetListItem(GameMain::inventoryItems_New.find(unique), ::InvenListItem::Inventory, bBundleDeleteState);
    const bool selected = unique != 0 && unique == SelectUnique;
    row.Image_Selected.shown(selected);
    selected && !atSmiths() ? ui::hintAction(&row.object(), unique) : ui::noHintOn(row.object());
    row.Image_Check.shown(ticked_.contains(unique));
  });
}
void InvenUIContainer::fill() {
  SetUIState(InvenUIState::Normal);
  ResetInvenScrollPos();
}
void InvenUIContainer::ResetInvenScrollPos() {
  const float start = std::exchange(PlayUIManager::InvenStartNormalizedPosition, 1.0f);
  InvenListItem->ScrollView->setNormalizedPosition({0, start});
}
void InvenUIContainer::SetUIState(InvenUIState state, uint64_t target, uint64_t material) {
  state_ = state;
  target_ = target;
  material_ = material;
  for (Widget* name : {&Text_ItemAll, &Text_ItemEtc}) name->shown(!atSmiths());
  Text_ItemMaterial.shown(atSmiths());
  SetBundleDeleteState(false);
  Button_Sort.shown(!atSmiths());
  Button_BundleDelete.shown(!atSmiths());
  tab(atSmiths() ? Equip : All);
}
void InvenUIContainer::leave() {
  if (!atSmiths()) return Close();
  if (auto* smith = older::shown<ItemUpgradeUIContainer>()) smith->Close();
  SetUIState(InvenUIState::Normal);
}
void InvenUIContainer::Close() {
  closeDetail();
  BadgeManager_New::ClearList_InvenBadgeUnique(GameMain::inventoryItems_New.keys(), false);
  DeSelect();
  UICon::Close();
}

void InvenUIContainer::tab(InvenUIListType tab) {
  if (tab != Material) closeDetail();
  ListType = tab;
  lightTab({&Text_ItemAll, &Text_ItemEquip, &Text_ItemEtc, &Text_ItemMaterial}, Image_Tab, tab - All);
  SelectUnique = !atSmiths() ? 0 : tab == Material ? material_ : target_;
  ItemUpdate();
  InvenListItem->ResetLine();
}
::InvenListItem* InvenUIContainer::cellOf(uint64_t unique) {
  if (!holds(listed_, unique)) tab(All);
  return bring(InvenListItem, listed_, unique);
}
void InvenUIContainer::ItemUpdate() {
  const auto& bag = GameMain::inventoryItems_New;
  listed_ = older::onTab(bag, ListType == Material ? Etc - All : ListType - All);
  if (atSmiths())
    std::erase_if(listed_,
                  [this](uint64_t one) { return !(ListType == Material ? isSmithsStone : worksAtSmiths)(one); });
  const auto lost = std::erase_if(ticked_, [this](uint64_t one) {  // nothing goes that he doesn't see
    return !holds(listed_, one) || !ItemLiveData_New::CheckCanDelete(GameMain::inventoryItems_New.find(one), false);
  });
  if (lost > 0)  // no grade is ticked as a whole any more
    for (Widget& mark : Image_GradeCheck) mark.hide();
  older::keepSlots(*InvenListItem, listed_.size(), GameMain::inventoryCnt);
  const float load = GameMain::GetInvenWeight(),
              full = float(bag.size()) / float(std::max<int>(GameMain::inventoryCnt, 1));
  Text_SlotCnt = fmt::format("공간 : {} / {}", bag.size(), int(GameMain::inventoryCnt));
  Text_SlotCnt.textColor(MainUIContainer::GetWeightColor(full));
  Text_Weight = fmt::format("무게 : {:.2f}%", load * 100);
  Text_Weight.textColor(MainUIContainer::GetWeightColor(load));
  Image_Weight.fill(load);
  Button_AddInven.shown(GameMain::inventoryCnt < counter::mostSlots(SlotsOf::Inventory));
  SetCoin();
  countGrades();
}
void InvenUIContainer::SetCoin() { Text_Coin = grouped(GameMain::money); }
void InvenUIContainer::ListItemUpdate(uint64_t unique) {
  if (!holds(listed_, unique)) return Log::error("ListItemUpdate Error : 업데이트할 아이템이 없네?..");
  InvenListItem.refresh();
}
void InvenUIContainer::InvenUIEffect(uint64_t unique) {
  const auto at = std::find(listed_.begin(), listed_.end(), unique);
  const ::InvenListItem* row = at == listed_.end() ? nullptr : InvenListItem.row(int(at - listed_.begin()));
  if (row) UIClickEffManager::UIEffect(row->object());
}

void InvenUIContainer::ClickListItem(SceneObject& object) {
  const uint64_t unique = object.get<::InvenListItem>()->KeyUnique;
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item || PlayerControl::IsLock() || PlayerControl::IsStun()) return;
  if (bBundleDeleteState) {
    if (!ticked_.erase(unique)) ticked_.insert(unique);
    InvenListItem.refresh();
    return countGrades();
  }
  if (unique != SelectUnique) return select(unique);
  if (atSmiths() || item.row->iItem_EquipType == int(enum_Item_EquipType::ETC)) return;
  const bool uses = item.row->iItem_EquipType == int(enum_Item_EquipType::Consumable);
  if (uses && GameMain::ItemCoolCheck(item.item->index)) InvenUIEffect(unique);
  older::useItem(unique);
}
void InvenUIContainer::select(uint64_t unique) {
  if (auto* worn = older::shown<EquipStatUIContainer>()) worn->EquipContainer->DeSelect();
  SelectUnique = unique;
  InvenListItem.refresh();
  if (older::shown<ItemUpgradeUIContainer>()) return;
  BaseScreenUI::SetSlotStatus(unique);
  older::window<ItemDetailUIContainer>().ItemDetailOpen(unique, false);
}
void InvenUIContainer::DeSelect() {
  SelectUnique = 0;
  BaseScreenUI::SetSlotStatus(0);
  InvenListItem.refresh();
}
void InvenUIContainer::SortClick() { NetworkProcess::SendItemSort(); }
void InvenUIContainer::ClickInvenIncreace() { older::askForSlots(SlotsOf::Inventory); }

// --- many at once

void InvenUIContainer::SetBundleDeleteState(bool on) {
  bBundleDeleteState = on;
  ticked_.clear();
  for (Widget& mark : Image_GradeCheck) mark.hide();
  BundleGrades.shown(on);
  Button_Cancel.shown(on);
  Button_Sort.shown(!on);
  closeDetail();
  DeSelect();
  ItemUpdate();
}
void InvenUIContainer::countGrades() {
  Button_BundleDelete.dimmed(bBundleDeleteState && ticked_.empty());  // a tap says what is missing
  for (int group = 0; group <= lastGroup; ++group) {
    const auto count = std::count_if(ticked_.begin(), ticked_.end(), [=](uint64_t one) {
      const GameMain::Owned item = GameMain::owned(one);
      return item && groupOf(*item.row) == group;
    });
    Text_Grade[size_t(group)] = count > 0 ? fmt::format("{}({})", groups[group], count) : groups[group];
  }
}
void InvenUIContainer::ClickBundleDeleteGrade(int group) {
  Widget& mark = Image_GradeCheck[size_t(group)];
  if (!bBundleDeleteState) return;
  mark.shown(!mark.shown());
  for (const uint64_t unique : listed_) {
    const GameMain::Owned item = GameMain::owned(unique);
    if (!item || groupOf(*item.row) != group || !ItemLiveData_New::CheckCanDelete(item.item, false)) continue;
    mark.shown() ? void(ticked_.insert(unique)) : void(ticked_.erase(unique));
  }
  ItemUpdate();
}
void InvenUIContainer::ClickBundleDelete() {
  if (!older::TutorialQuestCheck()) return;
  if (!bBundleDeleteState) return SetBundleDeleteState(true);
  if (ticked_.empty()) return tell("삭제할 아이템이 없습니다.");
  ask(*this, "선택한 아이템을 삭제 하시겠습니까?", [this] {
    if (std::none_of(ticked_.begin(), ticked_.end(), bundles::isPrecious)) return deleteTicked();
    ask(*this,
        "삭제할 아이템 중 <color=#d24ffd>희귀</color> 이상 및 <color=#00ff00>강화</color> 된 아이템이 존재합니다.\n"
        "경고문을 무시하고 일괄 삭제를 진행하시겠습니까?\n\n<color=#ff0000>※ 확인 시 희귀 이상 및 강화 된 아이템이 "
        "삭제되며,\n복구가 불가능합니다.</color>",
        [this] { deleteTicked(); });
  });
}
void InvenUIContainer::deleteTicked() {
  std::vector<NetworkProcess::ItemLeft> items;
  for (const uint64_t unique : ticked_)
    if (GameMain::inventoryItems_New.contains(unique)) items.push_back({unique, 1});  // of a pile one
  if (!items.empty()) NetworkProcess::SendItemDeleteBundle(items);
  SetBundleDeleteState(false);
}
