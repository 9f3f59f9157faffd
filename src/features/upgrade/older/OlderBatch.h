#pragma once
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/batch/UpgrdeMultiCon.h"

// Items of one grade, each a step further; or, with a level to reach, pass after pass.
class OlderBatch : public UpgrdeMultiCon {
 public:
  OlderBatch() { betweenPasses_ = 1.3; }
  void Close() override;
  bool working() const override { return UpgrdeMultiCon::working() || done_; }
  std::vector<uint64_t> offers(int source) const override;
  bool fits(const Owned& item) const override;  // the first one's grade binds the others
  void ClickListItem(const ItemLiveData_New& item) override;
  void ClickPhase(int level) override;  // a second tap takes it back
  void ClickProtectedCheck() override;
  UpgradeFace face() const override;
  void ClickFuntion() override;
  void UpdateUi() override;
  void took(const std::vector<BatchOutcome>& outcomes) override;
  void refused(int result) override;
  std::string layoutName() const override { return "UpgrdeMultiCon"; }

 private:
  void ClickEquipItem(const Owned& item) override;
  void ClickMaterialItem(uint64_t unique) override;
  bool canProtect() const override;
  bool hasCharms() const;
  bool mayGoOn(bool tell) override;
  void end() override;
  void drawLevels() override;
  int safeLevel() const;                 // none of them can fail up to it
  int lastLevel() const;                 // that they may reach
  int target_ = 0;                       // 0: none, a step is enough
  bool reached_ = false, done_ = false;  // done: the player is yet to see how it ended
};

// The older batch; it opens from a stone's detail, with that stone.
class ItemMultiUpgradeUIContainer : public UICon_Upgrade {
 public:
  static constexpr bool coversAll = true;
  CLICKS(ButtonUpgradeClick, ButtonExceptionClick, ButtonInfoClick)
  CLICKS_EACH(upgrades::highest, TargetLevelSelected)

  using UICon_Upgrade::Open;
  void Open(uint64_t _materialUnique);
  void fill() override { ClickMainTap(int(UpgradeTab::MultyUpgrade)); }
  using UICon_Upgrade::ClickListItem;
  void ClickListItem(SceneObject& row) override;
  void TargetLevelSelected(int level);
  void ButtonUpgradeClick() { ClickFuntionButton(); }  // starts, and stops
  void ButtonExceptionClick();                         // what has failed leaves the batch
  void ButtonInfoClick();
  const upgrades::TabKind* kindOf(UpgradeTab tab) const override;
  std::string layoutName() const override { return "UICon_Upgrade"; }
};
