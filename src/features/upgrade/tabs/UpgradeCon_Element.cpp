// Elements: a stone gives one to an item of its kind. At present the game has none, so the rail doesn't offer the tab.
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/UpgradeCon_Single.h"
#include "features/upgrade/UpgradeMessages.h"
#include "features/upgrade/rows/OptionRows.h"
#include "net/Handler.h"
#include "net/packets/ItemUpgrade.h"

class UpgradeCon_Element : public UpgradeCon_Single {
 public:
  bool takes(const Owned& item, bool) const override {
    return item.row->iItem_EquipType == int(enum_Item_EquipType::Equip) && item.item->itemLock == ItemLock::UnLock;
  }
  bool isStone(const _TextData_ItemInfo_New& row) const override {
    using enum ItemDetailType;
    const ItemDetailType type{row.iItem_DetailType};
    return type == FiveGem || type == EnchantStorn_Whepone || type == ReforgeStone || type == Sinsu_Charm;
  }
  std::optional<Price> price(const Owned& item, const Owned& stone) const override {
    using enum ItemDetailType;
    const ItemDetailType kind{item ? item.row->iItem_DetailType : -1};
    const auto among = [kind](ItemDetailType first, ItemDetailType last) { return kind >= first && kind <= last; };
    switch (ItemDetailType(stone.row->iItem_DetailType)) {
      case EnchantStorn_Whepone: return among(NECKLACE, BELT) ? std::optional(Price{}) : std::nullopt;
      case ReforgeStone: return among(CAP, FIST) ? std::optional(Price{}) : std::nullopt;
      case Sinsu_Charm: return among(PAULDRONS, MISFORTUNE_GUARD) ? std::optional(Price{}) : std::nullopt;
      default: return Price{};
    }
  }
  void preview(const Owned&, const Owned&) override {}
  Words words() const override {
    return {"UI.Upgrade.Reinforcement.Element", "UI.UpgradeCon.Confirm", "UI.UpgradeCon.Money.Lack",
            "UI.UpgradeCon.Element.Reinforcing"};
  }
  void send() override {
    report("Item element_UpgradeClick");
    NetworkMain::ItemElementEnchant(target, material);
  }
};
UPGRADE_TAB(Element, UpgradeCon_Element, "UpgradeCon_Element")

void NetworkMain::ItemElementEnchant(uint64_t target, uint64_t material) {
  Log::log("CP_ELEMENT_ENCHANT : {} / {}", target, material);
  upgrades::ask({.target = target, .material = material}, UILock::ItemElementEnchant,
                CP_ELEMENT_ENCHANT{.i64EquipmentUnique = int64_t(target), .i64ConsumptionUnique = int64_t(material)});
}

static const net::Reply onElement(&NetworkProcess::ReceiveElementEnchant);
void NetworkProcess::ReceiveElementEnchant(const SP_ELEMENT_ENCHANT& reply) {
  const AskedUpgrade asked = upgrades::answered();
  if (failed(reply._i32Result)) return;
  if (upgrades::replace(asked.target, reply._stSaveInfo))
    upgrades::tellSuccess(upgrades::shownAs<UpgradeCon_Element>(), SoundType::속성_시도, SoundType::속성_성공,
                          "UI.UpgradeCon.Success");
}
