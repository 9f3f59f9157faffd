#pragma once
#include "features/upgrade/ItemUpgradeTry_New.h"
#include "features/upgrade/UpgradeCon_Base.h"

// Where all that the player owns is made better. The screen has the list of his things and the buttons; how an item is
// bettered is said by its tabs (UpgradeCon_Base.h).
class UICon_Upgrade : public UICon {
 public:
  WIDGETS(_Text_Explain, Text_Coin_Need, _Image_UpgradeBtn, _Text_FuntionButton, BlockPanel, _Text_InventoryButton,
          _ItemProtectCon, ItemProtect_CheckMark, Toggle_EffSkip, EffSkip_CheckMark, Toggle_EffFail,
          _UpgradeFailExcept_CheckMark)
  Widgets _Text_MainTap{this, "_Text_MainTap", 7}, Img_SelectedMain{this, "Img_SelectedMain", 7},
      _Inven_MainTab{this, "_Inven_MainTab", 2}, _Text_Inven_MainTab{this, "_Text_Inven_MainTab", 2},
      Img_SelectedInven{this, "Img_SelectedInven", 2};
  Rows<ListItem_Upgrade> _InfinitScroll{this, "_InfinitScroll", {.perLine = 4, .row = {124, 124}}};
  Child<ItemUpgradeTry_New> ItemUpgradeTry{this, "ItemUpgradeTry"};
  CLICKS(ClickMainTap, ClickTapInventory, ClickFuntionButton, ClickButtonInInven, ClickProtectedCheck, ClickEffSkip,
         ClickEffFail, EscapeClose)

  void fill() override { ClickMainTap(int(UpgradeTab::Upgrade)); }
  void OpenBy(uint64_t unique, int, bool) override;  // where this item, or stone, belongs
  void OpenWith(UpgradeTab tab, uint64_t unique);    // on this tab, with the item in it
  void Close() override;
  void EscapeClose();  // the back key ends an attempt first
  void onBuilt() override;
  void OnItemsChanged() override;
  void onFrame() override;

  void protectionAnswered(bool can);  // the server says whether a charm works

  void ClickMainTap(int tab);
  void ClickTapInventory(int source);
  using UICon::ClickListItem;
  void ClickListItem(SceneObject& row) override;
  void ClickListItem(const ItemLiveData_New& item);
  void ClickFuntionButton();
  void ClickButtonInInven() { tab().ClickChgButton(); }
  void ClickProtectedCheck() { tab().ClickProtectedCheck(); }
  void ClickEffSkip();
  void ClickEffFail();

  static UICon_Upgrade* now();  // none: it is closed
  ItemUpgradeTry_New& attempt() const { return *ItemUpgradeTry; }
  UpgradeCon_Base& tab() const { return *_UpgradeConBase; }
  template <class Tab>
  Tab* tabAs() const {  // none: another is chosen
    return dynamic_cast<Tab*>(_UpgradeConBase.get());
  }
  UpgradeTab maintap() const { return UpgradeTab(_iMainTabIndex); }
  int source() const { return inventap; }
  bool skipsEffects() const;  // the player wants it, and the tab offers it
  static bool ticksSkip();    // he wants it
  bool skipsFailures() const;
  void draw();  // what the tab says of the shared widgets, and the list's marks

 private:
  UpgradeCon_Base& built(UpgradeTab tab);
  void list(bool fromTop);
  void drawFace();
  Tabs tabs{_Text_MainTap, Img_SelectedMain}, sources{_Text_Inven_MainTab, Img_SelectedInven};
  std::map<UpgradeTab, Ref<UpgradeCon_Base>> built_;
  Ref<UpgradeCon_Base> _UpgradeConBase;
  int _iMainTabIndex = -1, inventap = 0;
  std::vector<uint64_t> _SeletedUnique;  // what the list shows
  bool waited_ = false;                  // for a reply, in the last frame
};
