#pragma once
#include "features/draws/synthesis/SynthesisFailReward.h"
#include "features/mapae/GrowthWindows.h"
#include "ui/framework/ListItem.h"

class Attempts;
struct stStationInfo_Client;
struct _TextData_StationInfo;

// A station of the guilds, with what it asks for a step of the chosen tablet.
class ListItem_StationInfo : public ListItem {
 public:
  WIDGETS(Img_StationListSelected, Img_StationIcon, Text_Name, Text_OwnMunpaName, Text_UseCost_Title, Text_UseCost,
          Img_UseCostType, Text_GrowSuccessPercent_Title, Text_GrowSuccessPercent, Text_AbilityPercent)
  CLICKS(SelectStation)
  int iStationIndex = 0;
  void SelectStation();
  void SetStationInfo(const stStationInfo_Client& station, int tablet, bool evolves);
  Vec2 ownSize() const override { return {436, 172}; }
};

class MapaeFailReward : public SynthesisFailReward {};  // on less room

// Tablets are raised at the guilds' stations, level by level; five that can't grow any more become a rarer one.
class MapaeGrowUpCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr size_t materials = 4;
  Widgets Text_ListTab{this, "Text_ListTab", 2}, Obj_ListTabSelected{this, "Obj_ListTabSelected", 2};
  Child<MapaeRegistIcon> UpgradeMapae{this, "UpgradeMapae"};
  Children<MapaeRegistIcon> List_MapaeMaterials{this, "List_MapaeMaterials", materials};
  Children<ListItem_StationInfo> List_Stations{this, "List_Stations", 8};
  WIDGETS(Obj_GrowupMapaeName, Text_PrevName, Text_AfterName, Obj_Materials, EffectList, Obj_NoneTablet,
          Text_MapaeEffList, Text_MapaeEffCurrentValue, Text_MapaeEffStationBonus, Text_MapaeEffAfterValue,
          Obj_MapaeUpgradeCost, Text_Coin, Text_Diamond, Text_MapaePart, Obj_BtnReset, Obj_BtnAuto, Obj_BtnGrowUp,
          Text_GrowOrEvolution, Obj_NoneStationList, Obj_YeokCharmBotCon, _MapaeEquipBgEff)
  Child<MapaeFailReward> Obj_SynthesisFailCon{this, "Obj_SynthesisFailCon"};
  Child<Confirm_MapaeGrowUp> confirm_MapaeGrowUp{this, "confirm_MapaeGrowUp"};
  Child<Confirm_MapaeEvolution> confirm_MapaeEvolution{this, "confirm_MapaeEvolution"};
  Child<Control_MapaeAutoGrowUp> confirm_MapaeAutoGrowUp{this, "confirm_MapaeAutoGrowUp"};
  Child<Control_MapaeEvolutionResult> confirm_MapaeEvolutionResult{this, "confirm_MapaeEvolutionResult"};
  CLICKS(ClickUpgrade, ClickResetMapae, ClickAutoUpgrade, OnClickGachaProbButton)
  CLICKS_EACH(2, ClickMapaeListTab)

  void Open();
  void Close();
  void draw();
  std::function<void()> changed;  // the list beside it offers other tablets now

  bool offers(int tablet) const;  // can it be picked now?
  void pick(int tablet);
  int picked() const { return tablet_; }
  bool bIsEvolutionTab() const { return evolves_; }
  void ClickMapaeListTab(int tab);  // raise, evolve
  void SetSelectedStation(int station);
  void ClickMapaeMaterial(int slot);  // 0: the tablet itself
  void OnClickGachaProbButton();

  // --- steps
  void ClickUpgrade();     // asks
  void ClickResetMapae();  // undoes what it has grown
  void ClickAutoUpgrade();
  void ClickConfirmUpgrade();  // the hammer falls, then the request goes out
  void ClickConfirmEvolution();
  void StopUpgrade();  // before it has
  void beginAutoUpgrade();
  void stopAutoUpgrade();
  void askStations();
  bool isUpgrade() const;
  void SetUpgradeResult(int result);
  void SetEvolutionResult(bool evolved, int made);

  void onBuilt() override;
  void onDisabled() override;
  void onFrame() override;

 private:
  const _TextData_StationInfo* station() const;  // none: not chosen
  int firstStation() const;
  bool resets() const;
  bool grown(int tablet) const;                                       // as far as it can
  bool onlyResets(int tablet) const;                                  // of the higher grades, and fully grown
  bool onlyBack() const { return !evolves_ && onlyResets(tablet_); }  // the chosen one finds no other station
  TabletPrice price() const;
  void showList(bool evolves);
  void select(int tablet);
  void drawStations();
  void drawNames();
  void drawStats();
  bool CheckCanUpgrade();
  void askReset(const std::string& title, int station);
  Routine work(bool evolves);
  Routine showResult(int result);
  Routine showEvolution(bool evolved, int made);
  SceneObject& workedOn();  // the picture that the player sees of it now: a window may lie over the tab
  void flash(bool good, bool evolves = false);

  int tablet_ = 0, station_ = 0;
  std::vector<int> materials_;
  bool evolves_ = false, stationsAsked_ = false;
  RoutineHandle work_, result_;
  Ref<Attempts> tries_;
};
