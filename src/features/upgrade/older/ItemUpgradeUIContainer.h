#pragma once
#include "core/Wallet.h"
#include "engine/scene/Follow.h"
#include "features/upgrade/older/ItemUpgradeTry.h"
#include "features/upgrade/older/Materials.h"
#include "ui/framework/BackKey.h"
#include "ui/framework/UICon.h"

// The older smith takes one item from its detail: a level up, or down.
class ItemUpgradeUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(Text_Title, Text_Coin_My, Text_Coin_Need, Button_UpgradeStart, EffSkip_CheckMark, Text_Info1Title,
          Info2Container, ScrollRect_Info2, Text_Max, Text_Explain)
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  Children<MaterialSlot> MaterialContainer{this, "MaterialContainer", 3};  // two stones and the charm
  Child<MaterialSlot> MaterialContainer_Cash{this, "MaterialContainer_Cash"},
      MaterialContainer_Down{this, "MaterialContainer_Down"};
  StatInfoList StatInfoListItem{this, "StatInfoListItem", 9}, StatInfoListItem2{this, "StatInfoListItem2", 9};
  Child<::ItemUpgradeTry> ItemUpgradeTry{this, "ItemUpgradeTry"};
  CLICKS(UpgradeClick, UpgradeClick_Test, ClickEffSkip)
  CLICKS_EACH(3, ClickMaterialObj)
  BACK_KEY(leave())

  using UICon::Open;
  // bHold: with the stone and the charm of the last time, and up or down as then.
  void Open(uint64_t keyUnique, bool bHold, bool bUpgrade);
  void onBuilt() override {
    follow(*this, GameMain::purseChanged, [this] { draw(); });
  }
  void fill() override { draw(); }
  void Close() override;
  void OnItemsChanged() override;

  void ClickMaterialObj(int type);
  void ClickEffSkip();
  void UpgradeClick();
  void UpgradeClick_Test();
  bool ask();                                      // the server; false: refused, and the player knows why
  void ItemNetworkResult(int result, int detail);  // the bag has it already
  void goOn();                                     // with the same item, if there is a further step

  uint64_t UpgradeItemUnique = 0;
  bool hasMaterial() const { return bool(older::held(material_)); }

 private:
  enum STATE { UPGRADE, DOWNGRADE };
  GameMain::Owned item() const { return GameMain::owned(UpgradeItemUnique); }
  bool takes(const GameMain::Owned& item) const;
  bool charmFits() const;
  void chooseUsual();
  void draw();
  void drawMaterials();
  void drawSteps();
  std::string explanation() const;
  void leave();  // ends an attempt first
  void EffSkipUpgrade();

  STATE State = UPGRADE;
  MainItemIndex material_ = MainItemIndex::None;
  bool charm_ = false, skips_ = false;
};

namespace older {
std::string resultText(int result, int before, int level);
}
