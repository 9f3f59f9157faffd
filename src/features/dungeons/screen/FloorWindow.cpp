#include "features/dungeons/screen/FloorWindow.h"

#include "core/PlayData.h"
#include "core/Player.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "data/dungeons/TextData_BossRaidInfo.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "engine/scene/Follow.h"
#include "features/dungeons/DungeonMessages.h"
#include "features/dungeons/Dungeons.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/Markers.h"

WINDOW(UICon_Confirm_DungeonInfo, Control_DungeonInfo, Small, UIHigh, 0)
WINDOW(UICon_Confirm_BossDungeonInfo, Control_BossDungeonInfo, Small, UIHigh, 0)
WINDOW(UICon_Confirm_BossRaidInfo, Control_BossRaidInfo, Small, UIHigh, 0)
OPENS(openDungeonInfo, Control_DungeonInfo, Open)
OPENS(openBossDungeonInfo, Control_BossDungeonInfo, Open)
OPENS(openBossRaidInfo, Control_BossRaidInfo, show)

// --- what they share

void FloorWindow::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { showChosen(); });
  follow(*this, PlayData::levelChanged, [this] { showChosen(); });
  callEvery("time", 1, 1, [this] {  // doors open and close while he waits
    if (activeSelf() && !floors_.empty()) showChosen();
  });
}
void FloorWindow::show(int dungeon, int difficulty) {
  OpenDID = dungeon;
  floors_ = floorsOf(dungeon);
  if (floors_.empty()) return Close();
  const std::string title = floors_.front().name;
  const bool offered = std::any_of(floors_.begin(), floors_.end(),
                                   [=](const FloorRow& floor) { return floor.difficulty == difficulty; });
  std::erase_if(floors_, [wanted = offered ? difficulty : floors_.front().difficulty](const FloorRow& floor) {
    return floor.difficulty != wanted;
  });
  Open();
  Text_DungeonTitle = title;
  for (size_t i = 0; i < DungeonSubTab.size(); ++i) {
    DungeonSubTab[i].shown(i < floors_.size());
    if (i < floors_.size()) Text_SubTab[i] = dungeons::floorName(floors_[i].floor);
  }
  ClickFloor(0);
}

void FloorWindow::ClickFloor(int tab) {
  if (size_t(tab) < floors_.size() && tabs_.pick(tab)) showChosen();
}
void FloorWindow::showChosen() {
  const FloorRow& floor = chosen();
  Text_DungeonTitle_Floor = floor.name + " " + dungeons::floorName(floor.floor);
  Icon_CostType.sprite(UIManager::GetSprite_Goods(floor.costType).name);
  const bool canPay = showPrice(Text_Cost, floor.cost, UIManager::GetValueOfPriceType(floor.costType));
  usable(Button_Go, showFloor(floor) && canPay);
}
bool FloorWindow::showLevel(Widget& mine, int needed) const {
  const int level = player::level();
  mine = level;
  dungeons::colored(mine, level >= needed);
  return level >= needed;
}

void FloorWindow::ClickGO() {
  Play_Sound("Sound_UI_Confirm");
  if (dungeons::mayEnter()) enter(OpenDID, chosen().floor);
}
void FloorWindow::Close() {
  UICon::Close();
  UIManager::Select_Tab(nullptr);
}

// --- the dungeons of the common table

void Control_DungeonInfo::Open(int id, int iType, int iDifficulty) {
  iDungeonType = iType;
  show(id, iDifficulty);
  if (activeSelf()) Text_DungeonTitle = chosen().name;  // each difficulty may have its own
}
const _TextData_SpecialDungeonInfo* Control_DungeonInfo::row(int floor) const {
  const auto* all = TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfo(iDungeonType);
  const auto* floors = all ? all->find(OpenDID) : nullptr;
  return floors ? (*floors)->find(floor) : nullptr;
}
std::vector<FloorRow> Control_DungeonInfo::floorsOf(int dungeon) const {
  std::vector<FloorRow> floors;
  const auto* all = TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfo(iDungeonType);
  const auto* rows = all ? all->find(dungeon) : nullptr;
  if (!rows || !(*rows)->contains(1)) return floors;
  for (const auto& [floor, row] : **rows)
    if (row.iDungeon_Charging_Item != 0 || !row.listDungeon_dow.empty())
      floors.push_back({floor, row.iDungeon_Difficulty, row.iDungeon_LimitLevel, row.strDungeon_MapName,
                        enum_CostType(row.iDungeon_CostType), row.iDungeon_Cost});
  return floors;
}

bool Control_DungeonInfo::showFloor(const FloorRow& floor) {
  const _TextData_SpecialDungeonInfo& row = *this->row(floor.floor);
  const bool lawless = Enum_DungeonType(row.iDungeon_Type) == Enum_DungeonType::Lawnessless;
  Text_NeedMyongHoTitle = lawless ? "입장 레벨" : "요구 레벨";
  Text_NeedMyongHo =
      lawless ? fmt::format("{} ~ {}", floor.level, row.iDungeon_LimitLevelMax) : std::to_string(floor.level);
  showTimes(row);  // the server looks at the hours
  return showLevel(Text_NowMyongHo, floor.level);
}
bool Control_DungeonInfo::showTimes(const _TextData_SpecialDungeonInfo& row) {
  const uint32_t basic = GameMain::dic_SD_BasicRemainT_Sec.get(OpenDID);
  const bool hours = dungeons::hasHours(row), open = dungeons::isOpen(row);
  Text_BaseTimeT = tr(hours ? "UI.SPECIAL_DUNGEON.PLAY_TIME" : "UI.SPECIAL_DUNGEON.BASE_TIME");
  if (hours) {
    Text_BaseTime = OpeningHours::GetStr_LocalDungeonTime(row.iDungeon_StartH, row.iDungeon_StartM, row.iDungeon_EndH,
                                                          row.iDungeon_EndM, false);
    dungeons::colored(Text_BaseTime, open);
  } else {
    dungeons::showLeft(Text_BaseTime, basic);
  }
  if (row.iDungeon_Charging_Item == 0) {
    Text_ChargeTime = tr("UI.SPECIAL_DUNGEON.CHARGE_TIME_NO");
    dungeons::colored(Text_ChargeTime, true);
    return hours ? open : basic > 0;
  }
  const uint32_t paid = GameMain::dic_SD_ChargeRemainT_Sec.get(OpenDID);
  dungeons::showLeft(Text_ChargeTime, paid);
  return hours || basic > 0 || paid > 0;
}
void Control_DungeonInfo::enter(int dungeon, int floor) { NetworkMain::DungeonStart(dungeon, floor); }

void Control_BossDungeonInfo::Open(int id, int iDifficulty) {
  iDungeonType = int(Enum_DungeonType::Daily);
  show(id, iDifficulty);
}
bool Control_BossDungeonInfo::showFloor(const FloorRow& floor) {
  Text_NeedMyongHo = floor.level;
  const bool inTime = showTimes(*row(floor.floor)), grown = showLevel(Text_NowMyongHo, floor.level);
  return inTime && grown;
}

// --- boss raids

std::vector<FloorRow> Control_BossRaidInfo::floorsOf(int raid) const {
  std::vector<FloorRow> floors;
  if (const auto* rows = TextDataHolder::GetTextData_BossRaidInfo().GetDungeonInfo(raid))
    for (const auto& [floor, row] : *rows)
      floors.push_back({floor, row.iDungeon_Difficulty, row.iDungeon_LimitLevel, row.strBoss_Name,
                        enum_CostType(row.iEntrance_CostType), row.iEntrance_Cost});
  return floors;
}
bool Control_BossRaidInfo::showFloor(const FloorRow& floor) {
  const _TextData_BossRaidInfo& row =
      TextDataHolder::GetTextData_BossRaidInfo().GetDungeonInfo(OpenDID)->at(floor.floor);
  Text_NeedMyongHoTitle = "입장 레벨";
  Text_NeedMyongHo = floor.level;
  for (Widget* text : {&Text_BaseTimeT, &Text_BaseTime, &Text_ChargeTimeT, &Text_ChargeTime}) *text = "";
  if (dungeons::hasHours(row)) {
    Text_BaseTimeT = tr("UI.BOSSRAID_DUNGEON.PLAY_TIME");
    Text_BaseTime = OpeningHours::GetStr_LocalDungeonTime(row.iDungeon_StartH, row.iDungeon_StartM, row.iDungeon_EndH,
                                                          row.iDungeon_EndM, false);
    Text_ChargeTimeT = tr("UI.BOSSRAID_DUNGEON.SPWAN_TIME");
    Text_ChargeTime = OpeningHours::GetStr_LocalDungeonStartTime(row.iBoss_SpwanTimeH, row.iBoss_SpwanTimeM);
  }
  return showLevel(Text_NowMyongHo, floor.level);
}
void Control_BossRaidInfo::enter(int raid, int floor) { NetworkMain::BossRaid_Enter(raid, floor); }
