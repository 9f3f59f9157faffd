#include "features/inventory/older/InvenUIContainer.h"

#include "core/Capacity.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/Counter.h"
#include "features/inventory/older/OlderItemUse.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "features/mainscreen/older/Gates.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"
#include "ui/items/ActionHint.h"
#include "world/control/PlayerControl.h"

using bundles::groupOf, bundles::lastGroup;

namespace {
constexpr const char* groups[lastGroup + 1] = {"기타", "일반 장비", "중급 장비", "상급 장비"};
void closeDetail() {
  if (auto* detail = older::shown<ItemDetailUIContainer>()) detail->Close();
}
}  // namespace

void InvenUIContainer::onBuilt() {
  InvenListItem.fill([this](::InvenListItem& row, int place) {
    const uint64_t unique = size_t(place) < listed_.size() ? listed_[size_t(place)] : 0;
    row.SetListItem(GameMain::inventoryItems_New.find(unique), ::InvenListItem::Inventory, bBundleDeleteState);
    const bool selected = unique != 0 && unique == SelectUnique;
    row.Image_Selected.shown(selected);
    selected ? ui::hintAction(&row.object(), unique) : ui::noHintOn(row.object());
    row.Image_Check.shown(ticked_.contains(unique));
  });
}
void InvenUIContainer::fill() {
  SetBundleDeleteState(false);
  tab(0);
}
void InvenUIContainer::Close() {
  BadgeManager_New::ClearList_InvenBadgeUnique(GameMain::inventoryItems_New.keys(), false);
  closeDetail();
  DeSelect();
  UICon::Close();
}

void InvenUIContainer::tab(int tab) {
  closeDetail();
  lightTab({&Text_ItemAll, &Text_ItemEquip, &Text_ItemEtc}, tab_ = tab);
  SelectUnique = 0;
  ItemUpdate();
  InvenListItem->ResetLine();
}
void InvenUIContainer::ItemUpdate() {
  const auto& bag = GameMain::inventoryItems_New;
  listed_ = counter::onTab(bag, std::min(tab_, 1));
  if (tab_ == 2) {
    const std::vector<uint64_t> equipment = counter::onTab(bag, 1);
    listed_ = bag.keys();
    std::erase_if(listed_, [&](uint64_t one) { return holds(equipment, one); });
  }
  std::erase_if(ticked_, [](uint64_t one) {
    return !ItemLiveData_New::CheckCanDelete(GameMain::inventoryItems_New.find(one), false);
  });
  InvenListItem.keep(std::max(listed_.size(), size_t(GameMain::inventoryCnt)));
  const float load = GameMain::GetInvenWeight(),
              full = float(bag.size()) / float(std::max<int>(GameMain::inventoryCnt, 1));
  Text_SlotCnt = fmt::format("공간 : {} / {}", bag.size(), int(GameMain::inventoryCnt));
  Text_SlotCnt.textColor(MainUIContainer::GetWeightColor(full));
  Text_Weight = fmt::format("무게 : {:.2f}%", load * 100);
  Text_Weight.textColor(MainUIContainer::GetWeightColor(load));
  Image_Weight.fill(load);
  Text_Coin = grouped(GameMain::money);
  for (int group = 0; group <= lastGroup; ++group) {
    const auto count = std::count_if(ticked_.begin(), ticked_.end(), [=](uint64_t one) {
      const GameMain::Owned item = GameMain::owned(one);
      return item && groupOf(*item.row) == group;
    });
    Text_Grade[size_t(group)] = count > 0 ? fmt::format("{}({})", groups[group], count) : groups[group];
  }
}

void InvenUIContainer::ClickListItem(SceneObject& object) {
  const uint64_t unique = object.get<::InvenListItem>()->UlDataKey;
  if (PlayerControl::IsStun() || !GameMain::owned(unique)) return;
  if (bBundleDeleteState) {
    if (!ticked_.erase(unique)) ticked_.insert(unique);
    return ItemUpdate();
  }
  if (unique == SelectUnique) return older::useItem(unique);
  SelectUnique = unique;
  InvenListItem.refresh();
  older::window<ItemDetailUIContainer>().ItemDetailOpen(unique, false);
}
void InvenUIContainer::DeSelect() {
  SelectUnique = 0;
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
