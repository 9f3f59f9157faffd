#include "features/quests/tracker/Tasks.h"

#include "core/Dungeons.h"
#include "core/PlayerState.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "data/dungeons/TextData_DailyDungeon.h"
#include "data/dungeons/TextData_PartyDungeon.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "data/guild/TextData_BangpaRaid.h"
#include "data/guild/TextData_MunpaMission.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/quests/TextData_Request.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestRules.h"
#include "features/quests/Requests.h"
#include "features/training/cave/Cave.h"
#include "startup/definitions/MapManage.h"

namespace {
using Row = _TextData_QuestInfo_New;
using Tasks = std::vector<TrackedTask>;
constexpr const char* instanceColor = "#FF0000";

const TextData_QuestInfo& table() { return TextDataHolder::GetTextData_QuestInfo(); }

std::string counted(const std::string& what, int done, int needed) {
  return fmt::format("{} ( {} / {} )", what, done, needed);
}
std::string npcName(int npc) {
  const auto* row = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(npc);
  return row ? row->strNPC_Name : std::string();
}
void reward(TrackedTask& task) {
  task.mark = "Icon_Mark1";
  task.done = true;
  task.lines = {tr("UI.UIConQuest.Reward")};
}

// --- quests

void add(Tasks& tasks, const QuestData_Main& quest, QuestType_New as) {
  const Row* row = quests::row(quest.iQuestIndex);
  if (!row) return;
  if (row->iQuest_Type != int(as) && as == QuestType_New::Special)
    return Log::warning("특수퀘스트 인덱스 설정 오류 : {}", quest.iQuestIndex);
  if (row->iQuest_Type != int(as) && as == QuestType_New::Sub)
    return Log::warning("서브퀘스트 인덱스 설정 오류 : {}", quest.iQuestIndex);
  const bool main = as == QuestType_New::Main;
  const enum_TextColor color = main                       ? enum_TextColor::MainQuest
                               : as == QuestType_New::Sub ? enum_TextColor::SubQuest
                                                          : enum_TextColor::SpecialQuest;
  TrackedTask task{.index = quest.iQuestIndex, .color = UIManager::Get_enum_TextColor(color)};
  task.title = main ? row->strQuest_Name : fmt::format("[{}]{}", table().GetQuestTypeName(as), row->strQuest_Name);
  if (!quest.bProgress) {
    if (main) task.mark = "Icon_Mark1";
    task.lines = {tr("UI.UIConQuest.Accept")};
  } else if (table().IsClear(quest)) {
    reward(task);
  } else {
    if (main && row->HasType(int(GoalType::Talk), true)) task.mark = "Icon_Mark1";
    task.runs = true;
    task.lines = quests::goalsOf(quest.iQuestIndex);
  }
  tasks.push_back(std::move(task));
}

void addRequests(Tasks& tasks) {
  using Stand = TextData_Request::State;
  for (const auto& [index, request] : GameMain::dic_RegistRequestData) {
    const Stand stand = TextData_Request::GetQuestState(request);
    const _TextData_Request* row = quests::requestRow(index);
    if (!row || (stand != Stand::NeedReward && stand != Stand::Process)) continue;
    TrackedTask task{.kind = TrackedTask::Request, .index = index, .title = row->_StrTitle, .color = "#28FF29"};
    const std::string prey = npcName(row->_i32Targetindex);
    const std::string goal = row->_i32DropItem != 0 || prey.empty() ? row->GetGoal() : prey;
    task.lines = {counted(goal, request._i32ProcessValue, row->_i32TargetValue)};
    task.runs = stand == Stand::Process;
    if (!task.runs) reward(task);
    tasks.push_back(std::move(task));
  }
}

void addGuildMissions(Tasks& tasks) {
  constexpr size_t longLine = 27;
  for (const auto& [index, mission] : TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData) {
    const Row* row = quests::row(index);
    if (!row || (!mission._bAccepted && (!mission._bClear || mission._bReward))) continue;
    const int needed = row->List_QuestTarget.at(0).iQuest_Goal_Var;
    TrackedTask task{
        .index = index, .title = fmt::format("[{}]{}", tr("UI.MUNPA.QUEST"), row->strQuest_Name), .color = "#f47e83"};
    std::string line = counted(row->strQuest_Explain, mission._i32CurValue, needed);
    if (u16len(line) > longLine) line.replace(row->strQuest_Explain.size(), 1, "\n");
    task.lines = {line};
    task.runs = !mission._bClear;
    if (!task.runs) reward(task);
    tasks.push_back(std::move(task));
  }
}

// --- the dungeon that he is in

using Kind = Enum_DungeonType;
std::string counted(int done, int needed) {
  return tr("UI.QUEST.PARTY.DUNGEON.TAB",
            {{"<CurCount>", std::to_string(done)}, {"<MaxCount>", std::to_string(needed)}});
}
void add(Tasks& tasks, std::string title, std::string line, const char* color = instanceColor) {
  tasks.push_back({.kind = TrackedTask::Instance, .title = std::move(title), .color = color, .lines = {line}});
}

State<std::string> stage = fresh;  // the last one that has a name
void addPartyDungeon(Tasks& tasks) {
  constexpr int nameless = 6, anybody = 1;
  const EnteredDungeon& here = GameMain::enteredDungeon;
  const auto* levels = TextDataHolder::GetTextData_PartyDungeon().dic_PartyDungeon.find(here.of(Kind::Party));
  const auto* dungeon = levels ? levels->find(here.level) : nullptr;
  const int type = GameMain::icur_Stage_Claer_Type, target = GameMain::curTarget_ID;
  if (!dungeon || target == 0) return;
  if (type != nameless && type > 0 && size_t(type) <= dungeon->strStage_Name.size())
    stage = dungeon->strStage_Name[size_t(type - 1)];
  const int done = GameMain::curGoal_Count, needed = GameMain::maxGoal_Count;
  add(tasks, fmt::format("[{}] {}", tr("UI.DUNGEON.PARTYDUNGEON"), std::string(stage)),
      target == anybody ? counted(done, needed) : counted(npcName(target), done, needed));
}
void addDailyDungeon(Tasks& tasks) {
  const auto& dungeons = TextDataHolder::GetTextData_DailyDungeon();
  const EnteredDungeon& here = GameMain::enteredDungeon;
  const auto* dungeon = dungeons.Return_DailyInfo(here.of(Kind::Daily), here.level);
  if (!dungeon || GameMain::bCurDungeon || !dungeons.DailyDungeon_Check(GameMain::MyMapIndex)) return;
  add(tasks, fmt::format("[{}] {}", tr("UI.DUNGEON.PARTYDUNGEON"), dungeon->strDungeon_MapName),
      dungeon->ClearType == DailyDungeon_Type::All_Kill ? counted(GameMain::curGoal_Count, GameMain::maxGoal_Count)
                                                        : dungeons.Return_DailyExpain(dungeon->ClearType));
}
void addGuildRaid(Tasks& tasks) {
  const auto& raids = TextDataHolder::GetTextData_BangpaRaid();
  const auto* raid = raids.Return_RaidInfo(GameMain::enteredDungeon.of(Kind::MunpaRaid));
  if (raid && raids.RaidMapCheck(GameMain::MyMapIndex))
    add(tasks, fmt::format("[{}]", raid->strTitle),
        counted(raid->strTarget, GameMain::bangpaBossValue, raid->i32TargetVal));
}
void addInstance(Tasks& tasks) {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  switch (map ? map->MapType : enum_MapType::Normal) {
    case enum_MapType::PartyDungeon: return addPartyDungeon(tasks);
    case enum_MapType::SpecialDungeon: return addDailyDungeon(tasks);
    case enum_MapType::BangpaBossRaidField: return addGuildRaid(tasks);
    case enum_MapType::TrainingCave:
      if (cave::here()) return;  // its own panel counts
      return add(tasks, fmt::format("[{}]", tr("UICon_InfinityTower")),
                 counted(GameMain::icur_TargetCount, GameMain::imax_TargetCount), "#b077f2");
    default: return;
  }
}
}  // namespace

std::vector<TrackedTask> quests::tracked() {
  Tasks tasks;
  addInstance(tasks);
  add(tasks, GameMain::mainQuest, QuestType_New::Main);
  for (const auto& [index, quest] : GameMain::dic_RegistSubQuestData) add(tasks, quest, QuestType_New::Sub);
  add(tasks, GameMain::specialQuest, QuestType_New::Special);
  addRequests(tasks);
  addGuildMissions(tasks);
  return tasks;
}
