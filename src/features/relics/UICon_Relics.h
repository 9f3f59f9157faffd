#pragma once
#include "features/relics/RelicDetailCon.h"
#include "features/relics/RelicOblationCon.h"
#include "features/relics/RelicPartsInfoCon.h"
#include "net/packets/Relics.h"
#include "ui/services/Attempts.h"

// A relic in the list, and how many of its parts are restored.
class RelicInnerTabButton : public View {
 public:
  WIDGETS(ButtonText, Text_Progress, Img_Selected)
  CLICKS(ClickTab)
  int relic = 0;
  void SetRelicInfo(const relics::Relic& row, bool selected);
  void ClickTab();
  Vec2 ownSize() const override { return {380, 84}; }
};

// The relics by places. The player restores their parts, one by one or on and on.
class UICon_Relics : public UICon {
 public:
  static constexpr size_t mainTabs = 3, subTabs = 6;
  Widgets Text_MainTab{this, "Text_MainTab", mainTabs}, Image_MainTabSelected{this, "Image_MainTabSelected", mainTabs};
  Widgets List_SubTab{this, "List_SubTab", subTabs}, Text_SubTab{this, "Text_SubTab", subTabs},
      Image_SubTabSelected{this, "Image_SubTabSelected", subTabs},
      Image_MainTabDropDown{this, "Image_MainTabDropDown", subTabs}, Relics{this, "Relics", subTabs};
  WIDGETS(Btn_Close, text_power, Eff_Success, LockObjectRectTr, Text_NeedLevel, _Text_TimeLimit, Obj_Block, Stage,
          Button_Oblation, MainTabBadge)
  Child<RelicDetailCon> Detail{this, "RelicContentsRectTr"};
  Child<RelicPartsInfoCon> PartsInfoCon{this, "PartsInfoCon"};
  Child<RelicCollectionCon> CollectionCon{this, "CollectionCon"};
  Child<RelicOblationCon> OblationCon{this, "OblationCon"};
  CLICKS_EACH(3, ClickMainTab)
  CLICKS_EACH(6, ClickSubTab)
  CLICKS(ClickRestoreBtn, ClickAutoBtn, ClickSkipBtn, ClickCollectionEffCon, ClickExitCollectionEffCon, ClickOblation)

  void ClickMainTab(int maintab);
  void ClickSubTab(int Subtab);  // again: folds it
  void ClickInnerTab(int relic);
  void SelectRelic(int part);  // 0: none, its collection's effects show
  void ClickRestoreBtn();
  void ClickAutoBtn();  // again: stops
  void ClickSkipBtn();  // asks no more, and shows no window of gains
  void ClickCollectionEffCon();
  void ClickExitCollectionEffCon();
  void ClickOblation();  // offers tributes; again, or a relic: back
  void ReceiveEnchantResult(const SP_RELICS_OPEN& result);

  void onBuilt() override;
  void fill() override;
  void Close() override;
  void OnItemsChanged() override { draw(); }

 private:
  bool refuses() const;
  void begin(bool onAndOn, const char* what);
  bool send();
  bool heard(int result);
  int goesOnWith() const;  // 0: with none
  void over();
  void tellGains(int part) const;
  void draw();
  void showTabs();

  Tabs tabs_{Text_MainTab, Image_MainTabSelected};
  std::vector<Ref<RelicInnerTabButton>> entries_[subTabs];
  int open_ = -1;             // the sub tab whose relics show
  int relic_ = 0, part_ = 0;  // that are chosen
  Ref<Attempts> tries_;
  std::optional<SP_RELICS_OPEN> answer_;  // to the last attempt
  bool improves_ = false;                 // a part that was restored before
  int earlier_ = 0;                       // the part that this run tried before the present one; 0: none yet
  bool bIsSkipConfirm = false;
};
