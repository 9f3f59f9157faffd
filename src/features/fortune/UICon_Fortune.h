#pragma once
#include "features/fortune/Fortune.h"
#include "ui/Helpers.h"

class Attempts;

// An option of the step.
class ListItem_FortuneOption : public ListItem {
 public:
  WIDGETS(_Text_Title, _Text_Stat, _Text_Lock, _Button_Lock, _Image_Lock, _TextEffect)
  CLICKS(LockOption)
  void SetListItem(const FortuneInfo& option, int slot);
  void LockOption();
  Vec2 ownSize() const override { return {608, 114}; }
};

// Cards that belong together and are all confirmed.
class ListItem_FortuneSetEff : public View {
 public:
  WIDGETS(_Text_Title, _Text_Stat)
  void SetListItem(const _TextData_FortuneDestinyInfo& set);
  void SetEffectActive(int color);
  Vec2 ownSize() const override { return {524, 100}; }
};

// A page.
class ListItem_FortunePreset : public View {
 public:
  WIDGETS(_PresetIndexText, _LockImage, _SelectObject)
  CLICKS(ClickPresetButton)
  int page = 0;
  void show(bool open, bool chosen);
  void ClickPresetButton();
  Vec2 ownSize() const override { return {67, 84}; }
};

// The step's three lines in the colours of its options.
class FortuneEffectData : public View {
 public:
  static constexpr size_t colors = 4;
  Widgets _TopLineColorEff{this, "_TopLineColorEff", colors}, _LeftLineColorEff{this, "_LeftLineColorEff", colors},
      _RightLineColorEff{this, "_RightLineColorEff", colors};
  Widgets _LineActiveEffect{this, "_LineActiveEffect", fortune::options}, Lines{this, "Lines", fortune::options};
  void arrange(int tab);                      // each has a figure of its own
  void SetLineColor(size_t line, int color);  // 0: none
  Vec2 ownSize() const override { return {330, 380}; }
};

// The player draws options until those of a step share a colour, and confirms them.
class UICon_Fortune : public UICon {
 public:
  Widgets _Text_MainTab{this, "_Text_MainTab", fortune::tabs}, _Image_MainTab{this, "_Image_MainTab", fortune::tabs},
      _Text_SubTab{this, "_Text_SubTab", fortune::steps}, _Image_SubTab{this, "_Image_SubTab", fortune::steps};
  Children<ListItem_FortuneOption> _ListItem_FortuneOption{this, "_ListItem_FortuneOption", fortune::options};
  Children<ListItem_FortuneSetEff> _ListItem_FortuneSetEff{this, "_ListItem_FortuneSetEff", 8};
  Children<ListItem_FortunePreset> _ListItem_FortunePreset{this, "_ListItem_FortunePreset", fortune::pages};
  Child<FortuneEffectData> _FortuneEffectData{this, "_CenterConTr"};
  WIDGETS(_ContentsPowerText, Eff_SetSuccess, _UserCostItem, _Text_CostItemName, _Text_UserCostCnt, _Button_Reset,
          _Button_OK, _Button_Auto, _Text_Auto, _Button_Insert, _CostItem, _Text_InsertCnt, _LevelLockCon,
          _Text_LevelLock, _Obj_SetNone)
  CLICKS_EACH(2, ClickMainTab)
  CLICKS_EACH(4, CilckSubTab)
  CLICKS(FortuneInsert, FortuneConfirmed, FortuneReset, FortuneAutoInsert, ClickProb, ClickAllSet,
         Click_PresetApplyButton)

  void OpenBy(uint64_t, int, bool) override;  // asks the server, whose answer opens it
  void fill() override;
  void Close() override;
  void OnItemsChanged() override;
  void ClickMainTab(int tab);
  void CilckSubTab(int step);
  void OptionReload();  // with what the player has now
  void heard(int request, int result);

  void FortuneInsert();
  void FortuneAutoInsert();  // until a new option has the colour of a locked one
  void FortuneConfirmed();
  void FortuneReset();
  void lockOption(int slot);
  void choosePage(int page);  // or buys it
  void ClickProb();
  void ClickAllSet();
  void Click_PresetApplyButton();
  void onBuilt() override;

 private:
  const std::vector<FortuneInfo>& options() const { return fortune::optionsOf(tab_, step_); }
  int locked() const;
  bool oneColor() const;
  int price() const;
  bool canPay();
  bool busy() const;
  void unlessComplete(std::function<void()> next);  // asks before three of a colour are drawn anew
  void draw(bool onAndOn);
  bool send();
  bool drawn(int result);  // false: no further one
  void unmark();           // what was drawn is new no longer
  void showLock();         // a level opens the step
  void request(int type, int page, uint64_t item = 0);
  void drawButtons();
  void drawSets(bool shine = false);
  void drawPages();
  void celebrate();
  Ref<Attempts> tries_;
  Tabs mainTabs_{_Text_MainTab, _Image_MainTab}, subTabs_{_Text_SubTab, _Image_SubTab};
  int tab_ = 0, step_ = 0;
};
