#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/shop/older/NpcShopUIContainer.h"
#include "features/tutorial/older/TutorialUIContainer.h"
#include "features/upgrade/older/ItemUpgradeUIContainer.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"

void older::closeWindowOfStep() {
  const TutorialUIContainer* const guide = held<TutorialUIContainer>().get();
  if (!guide) return;
  const auto close = [](UICon* window) {
    if (window) window->Close();
  };
  using enum enum_TutorialProcess;
  switch (guide->process()) {
    case Equip3:
    case ArmorEquip9:
    case GetEightStoneItemUse3:
    case ItemUse3: close(shown<InvenUIContainer>()); [[fallthrough]];
    case BuJeogCombine8:
      if (auto* const main = shown<MainUIContainer>(); main && main->menuOpen()) main->MenuClick();
      return;
    case StatUp4:
    case HorseEquip7: return close(shown<EquipStatUIContainer>());
    case Upgrade5: close(shown<ItemUpgradeUIContainer>()); return close(shown<InvenUIContainer>());
    case ItemSell3:
    case ItemBuy3: return close(shown<NpcShopUIContainer>());
    default: return;
  }
}
