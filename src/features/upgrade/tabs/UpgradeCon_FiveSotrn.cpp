// Gems: each goes into a socket of an item, in the place of the one that was there.
#include "core/HudHooks.h"
#include "core/PlayerState.h"
#include "data/items/TextData_FiveElement.h"
#include "engine/ui/Taps.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/UpgradeCon_Single.h"
#include "features/upgrade/UpgradeMessages.h"
#include "net/Handler.h"
#include "net/packets/ItemUpgrade.h"
#include "ui/framework/Refresh.h"

class UpgradeCon_FiveSotrn : public UpgradeCon_Single {
 public:
  static constexpr int sockets = 3;
  Widgets fiveGemSlot{this, "fiveGemSlot", sockets}, _Text_Name{this, "_Text_Name", sockets},
      Chosen{this, "Chosen", sockets};
  Children<ItemIcon_New> _itemIcon_New{this, "_itemIcon_New", sockets};
  Child<ItemIcon_New> SeletedSoketIcon{this, "SeletedSoketIcon"};
  WIDGETS(_Text_CurSeletedStornName, _Text_MaterialName)
  CLICKS_EACH(sockets, ClickCurSlot)

  void ClickCurSlot(int i) {
    if (busy() || !fiveGemSlot[size_t(i)].shown()) return;
    _iSelecedSlot = i;
    UpdateUi();
    screen().draw();
  }

  bool takes(const Owned& item, bool tell) const override {
    const bool can = item.item->_isoketValue > 0;  // only the server refuses a locked one
    if (!can && tell) toast(tr("UI.UpgradeCon.FiveSotrn.None.Spare"));
    return can;
  }
  bool lists(const Owned& item) const override { return item.row->iItem_EquipType == int(enum_Item_EquipType::Equip); }
  bool isStone(const _TextData_ItemInfo_New& row) const override {
    return row.iItem_DetailType == int(ItemDetailType::FiveGem) && gemOf(uint32_t(row.iSpecialIndex));
  }
  std::optional<Price> price(const Owned&, const Owned& stone) const override {
    const auto* gem = gemOf(uint32_t(stone.row->iSpecialIndex));
    return gem ? std::optional(Price{gem->_iPayment}) : std::nullopt;
  }
  void preview(const Owned& item, const Owned& stone) override {
    if (std::exchange(slotOf_, target) != target) _iSelecedSlot = 0;
    const int open = item ? std::min(item.item->_isoketValue, sockets) : 0;
    _iSelecedSlot = std::min(std::max(_iSelecedSlot, 0), open - 1);
    for (int i = 0; i < sockets; ++i) {
      const size_t at = size_t(i);
      const auto* gem = i < open && at < item.item->GemElement.size() ? gemOf(item.item->GemElement[at]) : nullptr;
      fiveGemSlot[at].shown(i < open);
      Chosen[at].shown(i == _iSelecedSlot);
      _itemIcon_New[at].SetItemIcon(gem ? gem->_iItemIndex : 0, false, 0);
      _itemIcon_New[at].Image_GradeBg.hide();
      const auto* row = _itemIcon_New[at].itemInfo;
      _Text_Name[at] = row ? items().GetItemHexColorCodes(row->iItem_ItemRank) + row->GetName(false) + "</color>" : "";
      if (i != _iSelecedSlot) continue;
      SeletedSoketIcon->SetItemIcon(gem ? gem->_iItemIndex : 0, false, 0);
      _Text_CurSeletedStornName =
          gem ? _Text_Name[at].text() + "\n\n" + line(*gem, item.item->GemElement_Force.at(at)) : "";
    }
    if (_iSelecedSlot < 0) {
      SeletedSoketIcon->SetItemIcon(nullptr);
      _Text_CurSeletedStornName = "";
    }
    SeletedSoketIcon->object().setActive(SeletedSoketIcon->index != 0);
    const auto* its = stone ? gemOf(uint32_t(stone.row->iSpecialIndex)) : nullptr;
    _ListItem_EnchantMaterial->_Text_ItemName.textColor(
        items().GetItemColor(stone ? stone.row->iItem_ItemRank : 1, false));
    _Text_MaterialName = its ? line(*its, its->_LstValue.front()) + " ~ " +
                                   items().statAndValue(its->_iOption, its->_LstValue.back()).second.substr(2)
                             : "";
  }
  Words words() const override {
    return {"UI.UpgradeCon.FiveSotrn.Imprint", "UI.UpgradeCon.FiveSotrn.Confirm", "UI.UpgradeCon.FiveSotrn.Money.Lack",
            "UI.UpgradeCon.FiveSotrn.Reinforcing"};
  }
  bool ready(const Owned&, const Owned&) const override {
    if (_iSelecedSlot < 0) toast(tr("UI.UpgradeCon.FiveSotrn.Imprint.Select"));
    return _iSelecedSlot >= 0;
  }
  UpgradeFace face() const override {
    UpgradeFace face = UpgradeCon_Single::face();
    face.beside = tr("UI.UpgradeCon.FiveSotrn.Compose");
    if (!target) face.price = 0;
    return face;
  }
  void ClickChgButton() override { screen().ClickMainTap(int(UpgradeTab::GemCombine)); }
  void send() override { NetworkMain::ItemFIVE_ELEMENT_ENCHANT(target, material, _iSelecedSlot + 1); }

 private:
  static const _TextData_FiveElement* gemOf(uint32_t kind) {
    const auto* gem = TextDataHolder::GetTextData_FiveElement().m_dicTextData_FiveElement.find(kind);
    return gem && !gem->_LstValue.empty() ? gem : nullptr;
  }
  static std::string line(const _TextData_FiveElement& gem, int value) {
    const auto [name, amount] = TextDataHolder::GetTextData_ItemInfo().statAndValue(gem._iOption, value);
    return name + " " + amount;
  }
  int _iSelecedSlot = -1;
  uint64_t slotOf_ = 0;  // the item whose socket is chosen
};
UPGRADE_TAB(FiveGemUpgrade, UpgradeCon_FiveSotrn, "UpgradeCon_FiveSotrn")

void NetworkMain::ItemFIVE_ELEMENT_ENCHANT(uint64_t target, uint64_t material, int slot) {
  Log::log("CP_FIVE_ELEMENT_ENCHANT : {} / {} / {}", target, material, slot);
  upgrades::ask(
      {.target = target, .material = material}, UILock::ItemEngrave,
      CP_FIVE_ELEMENT_ENCHANT{
          ._i32TargetPlace = slot, ._i64Materialunique = int64_t(material), ._i64Equipunique = int64_t(target)});
}

static const net::Reply onGem(&NetworkProcess::ReceiveFiveElementEnchant);
void NetworkProcess::ReceiveFiveElementEnchant(const SP_FIVE_ELEMENT_ENCHANT& reply) {
  constexpr int firstRefusal = 794;
  const AskedUpgrade asked = upgrades::answered();
  if (reply._i32Result != 0)
    return upgrades::tellRefusal(reply._i32Result, firstRefusal, "UI.UpgradeCon.FiveSotrn.Money.Lack");
  if (!upgrades::replace(asked.target, reply._stSaveInfo)) return toast(tr("UI.UpgradeCon.Unable"));
  upgrades::useUp(asked.material);
  if (auto* screen = UICon_Upgrade::now())  // a second tap would put the next gem in the place of this one
    Taps::changes(screen->_Image_UpgradeBtn.object());
  toastGood(tr("UI.UpgradeCon.Success"));
  UIManager::UpdateItem();
  hud::SetCoin();
}
