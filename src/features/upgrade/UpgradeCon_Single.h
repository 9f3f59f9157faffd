#pragma once
#include "data/items/TextData_ItemInfo.h"
#include "features/upgrade/UpgradeCon_Base.h"
#include "features/upgrade/rows/ListItem_EnchantMaterial.h"
#include "world/sound/UISoundManager.h"

// One item and one stone. What is chosen are two numbers; pictures, price and button follow them in UpdateUi().
class UpgradeCon_Single : public UpgradeCon_Base {
 public:
  using Owned = GameMain::Owned;
  WIDGETS(_Text_EquipName, _Rect_UpgradeEffect_From, _Rect_UpgradeEffect_To)
  Child<ListItem_Upgrade> ListItem_Upgrade_Equip{this, "ListItem_Upgrade_Equip"};
  Child<ListItem_EnchantMaterial> _ListItem_EnchantMaterial{this, "_ListItem_EnchantMaterial"};
  CLICKS(MiniInvenOpen)
  uint64_t target = 0, material = 0;  // 0: none
  bool listsStones = true;            // as the list's second source

  // --- what differs
  virtual bool takes(const Owned& item, bool tell) const = 0;                 // can it be bettered here?
  virtual bool lists(const Owned& item) const { return takes(item, false); }  // dimmed where it can't yet
  virtual bool isStone(const _TextData_ItemInfo_New& row) const = 0;
  struct Price {
    int64_t money = 0;
    int stones = 1;
  };
  // None: the stone isn't for this item. Without an item: what the stone costs with any.
  virtual std::optional<Price> price(const Owned& item, const Owned& stone) const = 0;
  virtual void preview(const Owned& item, const Owned& stone) = 0;  // before and after; either may be missing
  virtual uint64_t usualStone() const { return 0; }                 // lies in its place without being chosen
  struct Words {                                                    // the keys of its texts
    const char *action, *choose, *money, *busy;
  };
  virtual Words words() const = 0;
  virtual bool ready(const Owned&, const Owned&) const { return true; }  // nothing else is missing; tells what
  virtual void send() = 0;                                               // the request; all has been checked

  // --- the same for all
  void Open() override;
  void Close() override;
  bool chosen(uint64_t item) const override { return item == target || item == material; }
  bool fits(const Owned& item) const override;
  std::vector<uint64_t> offers(int source) const override;  // the items, and the stones
  UpgradeFace face() const override;
  void ClickFuntion() override;
  void ClickListItem(const ItemLiveData_New& item) override;
  bool ClickEquipItem(uint64_t unique);  // false: refused, and the former one stays
  // The same; 0 or the present one: takes it out. Where the list offers stones, one for other items puts the item out.
  bool ClickMaterialItem(uint64_t unique);
  void MiniInvenOpen();
  int stone() const override { return _ListItem_EnchantMaterial->_ItemIcon->index; }
  void UpdateUi() override;
  void onDisabled() override;
  // After a success: sparks fly, then the player is told. The bag has it already; the pictures follow.
  void celebrate(SoundType attempt, SoundType result, const char* text);

 protected:
  virtual bool busy() const { return upgrades::waits() || effect_.running(); }
  struct Pace {
    double result, told, free;  // seconds after a success: the result sounds, the player is told, he can go on
  };
  virtual Pace pace() const { return {1.1, 1.3, 2.6}; }
  void report(const char* what) const;                                               // an attempt, to the operator
  virtual void chooseStone() {}                                                      // the player taps its place
  virtual const char* misfit(const Owned&) const { return "UI.UpgradeCon.Unable"; }  // why the item takes no such stone
  std::optional<Price> price() const {                                               // of what is chosen
    const Owned stone = GameMain::owned(material);
    return stone ? price(GameMain::owned(target), stone) : std::nullopt;
  }
  UpgradeFace::Button button() const;

 private:
  Routine effect(SoundType attempt, SoundType result);
  void tellSuccess();
  RoutineHandle effect_;
  const char* untold_ = nullptr;  // the key of what he is told at the effect's end
};

namespace upgrades {
// The bag has a success: the screens follow, and its tab, where that shows, lets sparks fly before it tells.
void tellSuccess(UpgradeCon_Single* tab, SoundType attempt, SoundType result, const char* text);
}  // namespace upgrades
