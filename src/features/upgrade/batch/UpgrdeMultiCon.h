#pragma once
#include "engine/base/Lists.h"
#include "features/upgrade/UpgradeCon_Base.h"
#include "features/upgrade/rows/ListItem_EnchantMaterial.h"

// How one item has come out of a pass.
struct BatchOutcome {
  uint64_t item = 0;
  int result = 0;  // as of a single enchantment
  int before = 0, level = 0;
};

std::optional<State_Type> stateOf(const BatchOutcome& outcome);  // none: it wasn't tried

// Brings several items to a level, pass by pass: each one sends those that are still below it. The player can stop
// between two passes.
class UpgrdeMultiCon : public UpgradeCon_Base {
 public:
  Children<ListItem_Upgrade> List_ListItemUpgrades{this, "List_ListItemUpgrades", 18};
  Child<ListItem_EnchantMaterial> _ListItem_EnchantMaterial{this, "_ListItem_EnchantMaterial"},
      _ListItem_EnchantLucky{this, "_ListItem_EnchantLucky"};
  Widgets PhaseSelect{this, "PhaseSelect", upgrades::highest};  // a button for each level
  CLICKS(ClickPhase, MiniInvenOpen)

  void Open() override;
  void Close() override;
  bool working() const override { return run_ != Run::None; }
  std::vector<uint64_t> offers(int source) const override;
  void sourceChanged() override;
  bool chosen(uint64_t item) const override { return item == material_ || isIn(item); }
  void ClickListItem(const ItemLiveData_New& item) override;
  int stone() const override { return _ListItem_EnchantMaterial->_ItemIcon->index; }
  UpgradeFace face() const override;
  void ClickFuntion() override;  // starts, and stops
  void ClickChgButton() override;
  void ClickProtectedCheck() override;
  void UpdateUi() override;
  void onBuilt() override;

  void ClickPhase(int level);
  void MiniInvenOpen();
  void took(const std::vector<BatchOutcome>& outcomes);  // a pass; the bag has its results
  void refused(int result);                              // nothing has changed

 private:
  using Owned = GameMain::Owned;
  bool isIn(uint64_t item) const { return holds(items_, item); }
  void ClickEquipItem(const Owned& item);
  void ClickMaterialItem(uint64_t unique);
  int highest() const;  // level of those that are in; -1: none
  int64_t cost() const;
  bool canProtect() const;
  bool mayGoOn(bool tell);
  void askToBegin(const std::string& question);
  void end();
  void drawLevels();

  std::vector<uint64_t> items_;  // in the order in which they came; each in its seat
  std::vector<uint64_t> left_;   // of them, for the next pass
  uint64_t material_ = 0;
  int goal_ = 0, from_ = -1;
  enum class Run { None, Goes, Stops } run_ = Run::None;
  bool protected_ = false;  // so it was when it began
  void leave(uint64_t item);
  uint64_t usualStone() const;
  bool isRisky() const;
  void begin();
  Routine run();
  void draw();
  bool answered_ = false, shows_ = false;
};
