// Working on a piece of jewellery: a stone engraves one of the options of its group.
#include "data/StatFuntion.h"
#include "data/items/TextData_RingWork.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/UpgradeCon_Single.h"
#include "features/upgrade/UpgradeMessages.h"
#include "net/Handler.h"
#include "net/packets/ItemUpgrade.h"

class UpgradeCon_Ring : public UpgradeCon_Single {
 public:
  WIDGETS(_Text_CurSeletedStornName, _Text_CurSeletedStornStat, _Text_MaterialExplain_Name, Hint)
  Widgets MaterialParant{this, "MaterialParant", 12}, Text_MaterialStats{this, "Text_MaterialStats", 12},
      Text_Materialvalues{this, "Text_Materialvalues", 12};

  bool takes(const Owned& item, bool tell) const override {
    const bool can = item.row->iItem_ItemRank != 0 && ItemLiveData_New::CheckCanRingEnchant(item.item, false);
    if (!can && tell) toast(tr("UI.UpgradeCon.Ring.Impossible"));
    return can;
  }
  bool lists(const Owned& item) const override {  // locked ones, too
    return item.row->iItem_ItemRank != 0 && item.row->iItem_DetailType == int(ItemDetailType::TOSHI);
  }
  bool isStone(const _TextData_ItemInfo_New& row) const override {
    return row.iItem_DetailType == int(ItemDetailType::EnchantStorn_Ring);
  }
  std::optional<Price> price(const Owned&, const Owned& stone) const override {
    const auto options = optionsOf(stone);
    return options.empty() ? std::nullopt : std::optional(Price{options[0]->_iCost});
  }
  void preview(const Owned& item, const Owned& stone) override {
    const uint32_t engraved = item && !item.item->GemElement.empty() ? item.item->GemElement[0] : 0;
    const _TextData_RingWork* work = table().m_dicTextData_RingWork.find(engraved);
    const auto [name, value] = work ? items().statAndValue(work->_iOption, item.item->GemElement_Force.at(0))
                                    : std::pair<std::string, std::string>{};
    _Text_CurSeletedStornName = name;
    _Text_CurSeletedStornStat = value;

    const auto options = stone ? optionsOf(stone) : std::vector<const _TextData_RingWork*>{};
    Hint.shown(options.empty());
    _Text_MaterialExplain_Name = options.empty() ? "" : stone.row->GetName(false);
    if (stone) _Text_MaterialExplain_Name.textColor(items().GetItemColor(stone.row->iItem_ItemRank, false));
    for (size_t i = 0; i < MaterialParant.size(); ++i) {
      MaterialParant[i].shown(i < options.size());
      if (i >= options.size()) continue;
      const auto least = items().statAndValue(options[i]->_iOption, options[i]->_Lst_Value.front());
      Text_MaterialStats[i] = least.first;
      Text_Materialvalues[i] =
          least.second + " ~ " +
          items().statAndValue(options[i]->_iOption, options[i]->_Lst_Value.back()).second.substr(2);
      const enum_TextColor color = options[i]->_Lst_Value.front() < 1 ? enum_TextColor::Red : enum_TextColor::Green;
      for (Widget* label : {&Text_MaterialStats[i], &Text_Materialvalues[i]}) UIManager::SetTextColor(color, *label);
    }
  }
  Words words() const override {
    return {"UI.UpgradeCon.Ring.Craft", "UI.UpgradeCon.Ring.Confirm", "UI.UpgradeCon.Ring.Money.Lack",
            "UI.UpgradeCon.Ring.Reinforcing"};
  }
  void send() override { NetworkMain::Item_RingUpgrade(target, material); }
  Pace pace() const override { return {0.9, 1.5, 3}; }

 private:
  static const TextData_RingWork& table() { return TextDataHolder::GetTextData_RingWork(); }
  static std::vector<const _TextData_RingWork*> optionsOf(const Owned& stone) {
    std::vector<const _TextData_RingWork*> options;
    for (const uint32_t key : table().GetTextData_Index_by_OptionGrop(stone.row->iSpecialIndex))
      if (const auto* option = table().m_dicTextData_RingWork.find(key); option && !option->_Lst_Value.empty())
        options.push_back(option);
    return options;
  }
};
UPGRADE_TAB(Ring_Enchant, UpgradeCon_Ring, "UpgradeCon_Ring")

void NetworkMain::Item_RingUpgrade(uint64_t target, uint64_t material) {
  Log::log("CP_RING_ENCHANT : {} / {}", target, material);
  upgrades::ask({.target = target, .material = material}, UILock::Ring_Upgrade,
                CP_RING_ENCHANT{.i64EquipmentUnique = int64_t(target), .i64ConsumptionUnique = int64_t(material)});
}

static const net::Reply onRing(&NetworkProcess::ReceiveRingEnchant);
void NetworkProcess::ReceiveRingEnchant(const SP_RING_ENCHANT& reply) {
  constexpr int firstRefusal = 805;
  const AskedUpgrade asked = upgrades::answered();
  if (reply._i32Result != 0)
    return upgrades::tellRefusal(reply._i32Result, firstRefusal, "UI.UpgradeCon.Ring.Money.Lack");
  if (!upgrades::replace(asked.target, reply._stSaveInfo)) return toast(tr("UI.UpgradeCon.Ring.Unable"));
  upgrades::useUp(asked.material);
  upgrades::tellSuccess(upgrades::shownAs<UpgradeCon_Ring>(), SoundType::세공_시도, SoundType::세공_결과,
                        "UI.UpgradeCon.Ring.Success");
}
