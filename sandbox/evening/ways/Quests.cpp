// What people ask of him, and what he gets for it.
#include "core/Quests.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/ui/Control.h"
#include "features/guild/GuildMessages.h"
#include "net/packets/Quests.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/Rows.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::open, ways::tap, ways::Way;

void workAllDay(Evening& his) {
  his.did("--- he works all day");
  ways::arrange(his, [](sandbox::Player& him) {
    constexpr int enough = 100;
    if (!him.body()) return;
    for (const auto& [who, row] : sandbox::rows("NPCInfo"))
      for (const GoalType deed : {GoalType::Kill, GoalType::Talk}) did(him, deed, who, enough);
    for (const auto& [item, row] : sandbox::rows("ItemInfo"))
      for (const GoalType deed : {GoalType::Get, GoalType::Use, GoalType::Buy}) did(him, deed, item, enough);
  });
}
void deeds(Evening& his) {
  his.order("레벨 100");
  const bool ofRegions = his.happens(50);
  open(his, enum_UICon::UICon_Quest,
       {ofRegions ? "ClickMainTab:2" : "ClickMainTab", "ClickListItem", "ClickFuntionButton ClickConfirm",
        "RightBtn Click_Confirm Click_RightBtn"});
  his.rest(1);
  workAllDay(his);
  his.order("퀘스트완료");
  his.rest(3);
  his.goHome();
  if (ofRegions)
    open(his, enum_UICon::UICon_Quest, {"ClickMainTab:2", "Click_RewardAll"});
  else if (his.happens(50))
    open(his, enum_UICon::UICon_Mission, {"ClickMainTab", "Click_Reward", "OnClick_All_Reward"});
  else
    open(his, enum_UICon::UICon_Quest,
         {"ClickMainTab", "ClickListItem", "ClickFuntionButton ClickConfirm Click_RewardAll"});
}
// The server gives several rewards at once; then the day is over, or the week or month with it.
void newDay(Evening& his) {
  if (his.happens(50)) open(his, enum_UICon::UICon_Mission, {"ClickMainTab"});
  workAllDay(his);
  his.rest(2);
  SP_ACHIEVE_REWARD rewards;
  size_t place = 0;
  for (const auto& [mission, its] : GameMain::dicQuest_Achieve)
    if (its.IsClear && !its.bReward && place < rewards.iIdx.size()) rewards.iIdx[place++] = mission;
  ways::arrange(his, [&](sandbox::Player& him) { him.send(rewards); });
  his.rest(2);
  ways::arrange(his, [&](sandbox::Player& him) { him.send(SP_Quest_Init{.m_byInterval = uint8_t(1 + his.below(3))}); });
  his.rest(2);
}

void goTo(Evening& his, const SampleRow& person) {
  his.order(fmt::format("이동 {} {} {}", person.number("map"), person.number("x"), person.number("y") - 1));
  his.rest(5);
  ways::turnTo(his, person.number("npc"));
}
// Who has something to ask of him, says so at length.
void listen(Evening& his) {
  for (int words = 8; words > 0; --words, his.rest(1))
    for (const char* const answer :
         {"SelectFuntion:0 SelectFuntion:1 SelectFuntion:2 SelectFuntion:3", "ClickSkip", "Click_Confirm"})
      if (!ways::called(answer).empty()) {
        tap(his, {answer});
        break;
      }
}
std::vector<SampleRow> people() {
  constexpr int last = 900;
  std::vector<SampleRow> all = sandbox::rowsOf("NPCPosInfo");
  std::erase_if(all, [](const SampleRow& one) { return one.number("npc") > last; });
  return all;
}
void visit(Evening& his) {
  std::vector<SampleRow> all = people();
  for (int visits = 4; visits > 0; --visits) {
    goTo(his, his.oneOf(all));
    his.rest(1);
    if (!ways::called("SelectFuntion").empty()) tap(his, {"SelectFuntion"});
    his.rest(1);
    his.goHome();
  }
}
// What he can't do for them he gives up.
void help(Evening& his) {
  for (const char* const words : {"레벨 100", "메인퀘스트 15"}) his.order(words);
  for (const SampleRow& one : people())
    if (const int who = one.number("npc"); who == 2 || who == 32 || who == 66) {
      goTo(his, one);
      listen(his);
      his.goHome();
    }
  if (his.happens(70)) workAllDay(his);
  open(his, enum_UICon::UICon_Quest, {"ClickMainTab:1", "ListItem_Quest0", "ClickFuntionButton"});
  his.rest(5);
  his.goHome();
  open(his, enum_UICon::UICon_Quest, {"ClickMainTab:1", "ListItem_Quest0", "ClickCancleButton"});
}
void guildMissions(Evening& his) {
  if (!guild::mine()) ways::foundGuild(his);
  open(his, enum_UICon::UICon_Munpa, {"ClickMainTab:3"});
  for (int missions = 3; missions > 0; --missions) tap(his, {"ClickQuestAccept", "ClickAccept"});
  workAllDay(his);
  his.rest(4);  // others thank him, too
  his.goHome();
  open(his, enum_UICon::UICon_Munpa, {"ClickMainTab:3"});
  for (int missions = 2; missions > 0; --missions) tap(his, {"ClickQuestAccept"}), his.rest(1), his.goHome();
}
void trophies(Evening& his) {
  his.order("가방초기화");
  for (const SampleRow& entry : sandbox::rowsOf("MonsterDogamList"))
    his.order(fmt::format("아이템 {} {}", entry.number("countItem"), entry.number("needed")));
  open(his, enum_UICon::UICon_Book_NPC, {"ButtonClickSubTab"});
  for (int entries = 5; entries > 0; --entries)
    tap(his, {"ClickMonster", "ClickCollectOrReceiveBtn", "ClickCollectOrReceiveBtn", "RightBtn OnClickBackGround"});
  tap(his, {"ClickReceiveGroupReward"});
}

const Way whereTo[] = {
    {"deeds", deeds, 2},      {"people who need help", help}, {"missions of his guild", guildMissions},
    {"the villagers", visit}, {"a new day", newDay},          {"trophies", trophies}};
}  // namespace
