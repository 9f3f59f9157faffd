#pragma once
#include "features/castle/older/CastleInfoContainer.h"
#include "features/castle/older/CastleManageContainer.h"
#include "features/castle/older/CastleUpgradeContainer.h"
#include "features/castle/older/MercenaryRecruitContainer.h"
#include "features/castle/older/MercenaryVolunteerContainer.h"
#include "ui/framework/PopUp.h"

class ListItem_CastleTab : public ListItem {
 public:
  WIDGETS(Image_Castle_Tab, Text_CastleName, Image_MunpaMark_Tab, Text_MunpaName_Tab, Text_TaxRate_Tab,
          Text_TaxRate_Tribute_Tab)
  void show(int castle);
  void ClickListItem() override;
};

// How the wars go, on a page for each of their parts. The pages are texts of the content.
class CastleRuleInfo : public PopUp {
 public:
  static constexpr int pages = 3;
  Widgets Text_InfoTab{this, "Text_InfoTab", pages}, Image_InfoTab{this, "Image_InfoTab", pages};
  WIDGETS(Text_Info)
  CLICKS_EACH(pages, InfoTab)
  void fill() override;
  void InfoTab(int tab);

 private:
  Tabs tabs_{Text_InfoTab, Image_InfoTab};
};

// The older screen of the castles: beside a list of them what the chosen page tells of the chosen one.
class CastleUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  enum enum_CastleUIType { CastleInfo, CastleManage, CastleUpgrade, MercenaryRecruit, MercenaryVolunteer, pages };
  Widgets Text_MainTab{this, "Text_MainTab", pages}, Image_MainTab{this, "Image_MainTab", pages};
  Rows<ListItem_CastleTab> Button_Type1_CastleTab{this, "Button_Type1_CastleTab"};
  Child<::CastleInfoContainer> CastleInfoContainer{this, "CastleInfoContainer"};
  Child<::CastleManageContainer> CastleManageContainer{this, "CastleManageContainer"};
  Child<::CastleUpgradeContainer> CastleUpgradeContainer{this, "CastleUpgradeContainer"};
  Child<::MercenaryRecruitContainer> MercenaryRecruitContainer{this, "MercenaryRecruitContainer"};
  Child<::MercenaryVolunteerContainer> MercenaryVolunteerContainer{this, "MercenaryVolunteerContainer"};
  Child<::InfinitScroll_Mercenary> InfinitScroll_Mercenary{this, "InfinitScroll_Mercenary"};
  CLICKS_EACH(pages, ClickMainTab)
  CLICKS(OpenTax, OpenRuleInfo)

  void OpenTax();  // what all castles take, side by side
  void OpenRuleInfo();
  void onBuilt() override;
  void onDisabled() override;
  void onFrame() override;
  void fill() override { ClickMainTab(CastleInfo); }
  void GetData();
  void CastleInfoResult();
  void ClickMainTab(int tab);
  void ClickCastleTab(int castle);
  void PhaseChanged();  // of a war, while he looks
  enum_CastleUIType CastleUIType() const { return enum_CastleUIType(tabs_.picked()); }

 private:
  void MainTabEnableUpdate();
  void listCastles();
  static bool concerns(int castle, int tab);
  std::vector<int> listed_;
  Ref<SceneObject> Image_Badge_MercenaryTab;
  Tabs tabs_{Text_MainTab, Image_MainTab};
};
