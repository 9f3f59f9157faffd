#include "ui/items/ActionHint.h"

#include "core/Items.h"
#include "core/Jobs.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/framework/Markers.h"

namespace {
State<uint64_t> selected = fresh;

// Empty: nothing that this player could do.
std::string actionOf(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item || !GameMain::CheckJobBit_New(item.row->iItem_Job)) return {};
  switch (enum_Item_EquipType(item.row->iItem_EquipType)) {
    case enum_Item_EquipType::Consumable: return tr("UI.INVEN.ItemUse");
    case enum_Item_EquipType::Equip:
      return tr(GameMain::IsEquiped(unique, false) ? "UI.INVEN.ItemUnequip" : "UI.INVEN.ItemEquip");
    default: return {};
  }
}
}  // namespace

void ui::hintAction(SceneObject* cell, uint64_t unique) {
  selected = cell ? unique : 0;
  UIManager::Select_ShowFuntion(cell);
  if (cell && UIManager::Image_ShowFuntion) {
    const GameMain::Owned item = GameMain::owned(unique);
    const bool counted = item && item.row->iItem_EquipType != int(enum_Item_EquipType::Equip);
    Placement& place = UIManager::Image_ShowFuntion->object().placement;
    place.anchorMin.y = counted ? 0.66f : 0;  // its number and marks stay in sight below
    place.anchorMax.y = place.anchorMin.y + 0.34f;
  }
  ShowFuntion();
}
void ui::noHintOn(const SceneObject& cell) {
  const Ref<Control>& cover = UIManager::Image_ShowFuntion;
  if (cover && cover->object().parent() == &cell) hintAction(nullptr, 0);
}
void ui::ShowFuntion() {
  const Ref<Control>&label = UIManager::Text_ShowFuntion, &cover = UIManager::Image_ShowFuntion;
  if (!label || !cover) return;
  const std::string action = actionOf(selected);
  label->setText(action, false);
  cover->object().setActive(!action.empty());
}
