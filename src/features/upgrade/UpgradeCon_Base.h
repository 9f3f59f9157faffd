#pragma once
#include "features/upgrade/Upgrades.h"
#include "features/upgrade/rows/ListItem_Upgrade.h"

class UICon_Upgrade;

// The upgrade screen's tabs by their numbers in its layout.
enum class UpgradeTab {
  Upgrade = 0,
  MultyUpgrade = 1,
  StatChange = 2,
  Ring_Enchant = 3,
  Reforge = 4,
  Element = 5,
  FiveGemUpgrade = 10,
  GemCombine = 12
};

// What a tab wants of the widgets that it shares with the others.
struct UpgradeFace {
  std::string action;       // on the main button
  std::string beside = {};  // on the button below the list; empty: there is none
  std::string explain = {};
  std::optional<int64_t> price = 0;                                    // none: what stands there stays
  enum Button { NotYet = 1, Ready = 2, Busy = 3 } button = NotYet;     // NotYet takes taps too: the player hears why
  bool protects = false, skipsEffects = false, skipsFailures = false;  // which boxes he can tick
  std::array<std::string, 2> lists = {"장비", "진귀"};                 // the two sources of the list
};

// A way to better an item, in the room beside the upgrade screen's list. Its own file makes it known, and the screen
// builds it when it is first chosen:
//   class UpgradeCon_Ring : public UpgradeCon_Base { … };
//   UPGRADE_TAB(Ring_Enchant, UpgradeCon_Ring, "UpgradeCon_Ring")     // the tab, the class, its node in UICon_Upgrade
class UpgradeCon_Base : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  bool bIsProtectedItem = false;  // the player has ticked the box; the tab unticks it where it can't be

  virtual void Open() = 0;   // it is chosen: with nothing in it
  virtual void Close() = 0;  // another is, or the screen closes
  virtual bool working() const {
    return false;
  }  // it goes on by itself: the player can't leave it, but for closing all

  // --- the list beside it
  virtual std::vector<uint64_t> offers(int source) const = 0;
  virtual void sourceChanged() {}                                        // by the player
  virtual bool chosen(uint64_t item) const = 0;                          // is marked
  virtual bool fits(const GameMain::Owned& item) const { return true; }  // otherwise it is dimmed and can't be chosen
  virtual int left(const GameMain::Owned& item) const { return item.item->qtx; }  // of a stack that is partly chosen
  virtual void ClickListItem(const ItemLiveData_New& item) = 0;
  virtual int stone() const { return 0; }  // the index of what is used, for the odds

  // --- the screen's buttons
  virtual UpgradeFace face() const = 0;
  virtual void ClickFuntion() = 0;
  virtual void ClickChgButton() {}  // below the list
  virtual void ClickProtectedCheck() {}
  virtual void protectionAnswered(bool can) { bIsProtectedItem = can; }

  virtual void UpdateUi() = 0;  // the bag has changed

 protected:
  UICon_Upgrade& screen() const;
};

namespace upgrades {
struct TabKind {
  const char* node;
  UpgradeCon_Base& (*add)(SceneObject& node);
};
void define(UpgradeTab tab, TabKind kind);
const TabKind* kindOf(UpgradeTab tab);  // none: nobody has made it

UpgradeCon_Base* shownTab();  // none: the screen is closed
template <class Tab>
Tab* shownAs() {
  return dynamic_cast<Tab*>(shownTab());
}
}  // namespace upgrades

struct UpgradeTabDefinition {
  UpgradeTabDefinition(UpgradeTab tab, upgrades::TabKind kind) { upgrades::define(tab, kind); }
};
#define UPGRADE_TAB(Tab, Class, Node)                   \
  static const UpgradeTabDefinition upgradeTab_##Class( \
      UpgradeTab::Tab, {Node, [](SceneObject& node) -> UpgradeCon_Base& { return node.add<Class>(); }});
