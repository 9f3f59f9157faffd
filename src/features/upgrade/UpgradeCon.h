#pragma once
#include "features/upgrade/UpgradeCon_Single.h"
#include "features/upgrade/rows/OptionRows.h"
#include "ui/items/ListItem_UpgradeStat.h"

// Enchanting: one item, one level up, or down with a stone that lowers. A charm protects it from being lost.
class UpgradeCon : public UpgradeCon_Single {
 public:
  UpgradeCon();
  WIDGETS(_UpgradeBgEFF, _ItemEquipEff, _ItemStepInfoCon, _Text_ItemOldStep, _Text_ItemNewStep, _Obj_Arrow,
          _Text_NewStat, _Obj_OptionStat, _Image_Fade, _Image_To_OptionTradeTapBtn, Button_Prob, Hint, NoOptions)
  Children<ListItem_UpgradeStat> _ListItem_UpgradeStat{this, "_ListItem_UpgradeStat", 8};
  Children<ListItem_OptionSave> _ListItem_OptionStats{this, "_ListItem_OptionStats", 3};
  Child<ListItem_EnchantMaterial> _ListItem_EnchantLucky{this, "_ListItem_EnchantLucky"};
  CLICKS(ClickUpgradeProbButton, ClickOptionTradeButton)

  void Open() override;
  void Close() override;
  std::vector<uint64_t> offers(int source) const override;
  void sourceChanged() override;
  bool fits(const Owned&) const override { return true; }  // the stone follows the item
  bool takes(const Owned& item, bool tell) const override;
  bool isStone(const _TextData_ItemInfo_New& row) const override;
  std::optional<Price> price(const Owned& item, const Owned& stone) const override;
  void preview(const Owned& item, const Owned& stone) override;
  uint64_t usualStone() const override;
  void ClickListItem(const ItemLiveData_New& item) override;
  void UpdateUi() override;

  UpgradeFace face() const override;
  Words words() const override {
    return {"UI.UpgradeCon.Reinforcement", "UI.UpgradeCon.Confirm", "UI.UpgradeCon.Money.Lack",
            "UI.UpgradeCon.Reinforcing"};
  }
  void ClickFuntion() override;
  void send() override { SetUpgradeTry(); }
  void ClickChgButton() override;  // to the batch
  void ClickProtectedCheck() override;
  void ClickUpgradeProbButton();
  void ClickOptionTradeButton();  // to change its options
  void onBuilt() override { _ListItem_EnchantLucky->bOnlyShows = true; }

  void showResult(int result, int before);  // the bag has it already; before: the item's level then

 protected:
  bool busy() const override;
  void chooseStone() override;
  const char* misfit(const Owned& item) const override;
  bool lowersIt() const;  // the chosen stone takes a level away

 private:
  bool canProtect(bool tell) const;
  void SetUpgradeTry();
  Routine attempt();
  Routine shine();
  bool quiet_ = true;  // the first precious item after the screen has opened makes no show
  RoutineHandle attempt_, shine_;
};
