#pragma once
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/UpgradeCon.h"

namespace older {
int highestStep(const GameMain::Owned& item);  // as the operator wants it
}

// Tells in words how the attempt ended.
class ItemUpgradeTry : public ItemUpgradeTry_New {
 public:
  void EnchantResult() override;
  bool tellsAll() const override { return activeSelf(); }
  std::string layoutName() const override { return "ItemUpgradeTry_New"; }
};

// Shows both levels where the stone can bring two, and tells how likely one is taken away.
class OlderEnchant : public UpgradeCon {
 public:
  void preview(const Owned& item, const Owned& stone) override;
  UpgradeFace face() const override;
  void ClickFuntion() override;
  int highest(const Owned& item) const override { return older::highestStep(item); }
  int lastCharmed() const override;
  bool isDone(const Owned& item) const { return !item || (item.item->reinforcement >= highest(item) && !lowersIt()); }
  std::string layoutName() const override { return "UpgradeCon"; }
};

// The older smith takes one item from its detail, up or down a level.
class ItemUpgradeUIContainer : public UICon_Upgrade {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(Window_Title)
  CLICKS(UpgradeClick, EffSkipUpgrade)
  CLICKS_EACH(3, ClickMaterial)

  void onBuilt() override;
  using UICon_Upgrade::Open;
  void Open(uint64_t keyUnique, bool bHold, bool bUpgrade);  // bHold: with the same stone as before
  void ClickMaterial(int type);  // 0 the stone for a level, 1 the one for up to two, 2 the charm
  void UpgradeClick() { ClickFuntionButton(); }
  void EffSkipUpgrade();  // without the show
  void OnItemsChanged() override;
  ItemUpgradeTry_New& attempt() const override { return *try_; }
  const upgrades::TabKind* kindOf(UpgradeTab tab) const override;
  std::string layoutName() const override { return "UICon_Upgrade"; }

 private:
  void choose(int group);
  Ref<ItemUpgradeTry_New> try_;
  uint64_t UpgradeItemUnique = 0;
};
