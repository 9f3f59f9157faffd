// Reforging: an item gains more of its three reforge stats, as often as it has been enchanted.
#include "core/HudHooks.h"
#include "data/items/TextData_ItemReforge.h"
#include "data/items/TextData_ItemReforgeRate.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/UpgradeCon_Single.h"
#include "features/upgrade/UpgradeMessages.h"
#include "features/upgrade/rows/OptionRows.h"
#include "net/Handler.h"
#include "net/packets/ItemUpgrade.h"
#include "ui/framework/Refresh.h"

class UpgradeCon_Reforge : public UpgradeCon_Single {
 public:
  WIDGETS(Steps, _Text_CurReinfore, _Obj_Arrow, Text_NextReinfore, _Text_MaterialName)
  Children<UpgradeEffectText> list_UpgradeEffectText{this, "list_UpgradeEffectText", 3};

  bool takes(const Owned& item, bool tell) const override {
    const bool can = !full(item) && lists(item);
    if (!can && tell) toast(tr(misfit(item)));
    return can;
  }
  bool lists(const Owned& item) const override {
    const TextData_ItemReforge& table = TextDataHolder::GetTextData_ItemReforge();
    return item.row->iItem_ItemRank != 0 && table.ItemTypeCheck(item.row->iItem_DetailType) &&
           table.ItemIndexCheck(item.item->index);
  }
  const char* misfit(const Owned& item) const override {
    return item && full(item) ? "UI.UICon.Item.Detail.Reforge.Max" : "UI.UICon.Item.Detail.Reforge.Error.1";
  }
  bool isStone(const _TextData_ItemInfo_New& row) const override {
    return row.iItem_DetailType == int(ItemDetailType::ReforgeStone);
  }
  std::optional<Price> price(const Owned& item, const Owned& stone) const override {
    const ReforgeRateData* rate = item ? rateOf(item) : nullptr;
    if (!rate || rate->_i32ConsumeItem != stone.item->index) return {};
    return Price{int64_t(rate->_ui32ConsumeCost), rate->_i32ConsumeItemCount};
  }
  void preview(const Owned& item, const Owned& stone) override {
    const int count = item ? item.item->_ForgeValue : 0;
    const bool goesOn = item && rateOf(item) != nullptr;
    Steps.shown(bool(item));
    _Text_CurReinfore = item ? fmt::format("+{}", count) : "";
    _Obj_Arrow.shown(goesOn);
    Text_NextReinfore = goesOn ? fmt::format("+{}", count + 1) : "";
    for (size_t i = 0; i < list_UpgradeEffectText.size(); ++i) {
      UpgradeEffectText& line = list_UpgradeEffectText[i];
      line.object().setActive(bool(item));
      if (!item) continue;
      const DictionaryType stat{int(i)};
      ItemLiveData_New::SetForgeEffet2(line.Text_Name, line.Text_Before, count, *item.item, stat);
      line.Text_After = "";
      if (goesOn) ItemLiveData_New::SetForgeEffet2(line.Text_Name, line.Text_After, count + 1, *item.item, stat);
    }
    _ListItem_EnchantMaterial->_Text_ItemName.textColor(
        TextDataHolder::GetTextData_ItemInfo().GetItemColor(stone ? stone.row->iItem_ItemRank : 1, false));
    // Beside the stone's own name: how many he has, and how many it takes.
    const auto cost = item && stone ? price(item, stone) : std::nullopt;
    _Text_MaterialName = cost ? fmt::format("{} / {}", stone.item->qtx, cost->stones) : "";
    UIManager::SetTextColor(cost && stone.item->qtx < cost->stones ? enum_TextColor::Red : enum_TextColor::White,
                            _Text_MaterialName);
  }
  Words words() const override {
    return {"UI.UICon.Item.Detail.Reforge.Use", "UI.UpgradeCon.Confirm", "UI.UpgradeCon.Money.Lack",
            "UI.UICon.Item.Detail.Reforge.Ing"};
  }
  void send() override {
    report("Item element_ReforgeClick");
    NetworkMain::ItemReforgeTry(target, material);
  }

 private:
  static bool full(const Owned& item) { return item.item->_ForgeValue >= item.item->reinforcement; }
  static const ReforgeRateData* rateOf(const Owned& item) {  // none: it goes no further
    if (full(item)) return nullptr;
    return TextDataHolder::GetTextData_ItemReforgeRate().GetReforgeRateData(item.row->iItem_ItemRank,
                                                                            item.item->_ForgeValue + 1);
  }
};
UPGRADE_TAB(Reforge, UpgradeCon_Reforge, "UpgradeCon_Reforge")

void NetworkMain::ItemReforgeTry(uint64_t target, uint64_t material) {
  Log::log("CP_ITEM_REFORGE : {} / {}", target, material);
  upgrades::ask({.target = target, .material = material}, UILock::ItemElementEnchant,
                CP_ITEM_REFORGE{.i64EquipmentUnique = int64_t(target), .i64ConsumptionUnique = int64_t(material)});
}

static const net::Reply onReforge(&NetworkProcess::ReceiveItemReforge);
void NetworkProcess::ReceiveItemReforge(const SP_ITEM_REFORGE& reply) {
  constexpr int lastKnown = 574;
  const AskedUpgrade asked = upgrades::answered();
  if (reply.i32Result > lastKnown) {
    toast(tr("UI.UICon.Item.Detail.Reforge.Error.1"));
    return UIManager::UIClose(enum_UICon::UICon_Upgrade);
  }
  if (failed(reply.i32Result)) return;
  if (ItemLiveData_New* item = GameMain::inventoryItems_New.find(asked.target)) item->_ForgeValue = reply.i32Detail;
  upgrades::tellSuccess(upgrades::shownAs<UpgradeCon_Reforge>(), SoundType::속성_시도, SoundType::속성_성공,
                        "UI.UICon.Item.Detail.Reforge.Success");
}
