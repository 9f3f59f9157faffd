#pragma once
#include "features/quests/missions/MissionCon.h"

class MissionPage : public MissionCon {
 public:
  MissionPage() : MissionCon("_infinitScroll_Mission") {}
};

// Missions of the day, the week and the month, and achievements.
class UICon_Mission : public UICon {
 public:
  static constexpr size_t tabs = 4;
  WIDGETS(_Image_Get_All_Reward)
  Widgets _Text_MainTab{this, "_Text_MainTab", tabs}, _Img_MainTabSelected{this, "_Img_MainTabSelected", tabs},
      _ObjArr_Badge_MainTab{this, "_ObjArr_Badge_MainTab", tabs};
  Child<MissionPage> _MissionCon_Mission{this, "_MissionCon_Mission"};
  Child<MissionCon_Achievement> _MissionCon_Achievement{this, "_MissionCon_Achievement"};
  CLICKS(OnClick_All_Reward)
  CLICKS_EACH(int(tabs), ClickMainTab)

  void fill() override;
  void refresh();
  void ClickMainTab(int tab);
  void OnClick_All_Reward() { missions::claimAll(); }

 private:
  Tabs tabs_{_Text_MainTab, _Img_MainTabSelected};
};
