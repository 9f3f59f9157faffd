// All that the player has begun and done, as the server tells it on the way into the world, and what begins anew each
// day, week and month.
#include "core/HudHooks.h"
#include "core/Quests.h"
#include "core/ScreenHooks.h"
#include "data/quests/TextData_Mission.h"
#include "engine/base/Lists.h"
#include "features/guild/GuildMessages.h"
#include "features/quests/OtherRooms.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"
#include "login/character/Episode.h"
#include "net/Handler.h"
#include "net/packets/Quests.h"
#include "ui/badges/QuestBadges.h"
#include "ui/badges/SocialBadges.h"

namespace {
using Period = enum_Mission::enum_Achievement_Type;

void take(QuestData_Main& quest, const QuestInfo_Main& told, int index, bool progress) {
  quest.iQuestIndex = index;
  quest.bProgress = progress;
  const int counts[] = {told.iCur1, told.iCur2, told.iCur3, told.iCur4, told.iCur5};
  for (int goal = 1; goal <= 5; ++goal) quest.setCount(goal, counts[goal - 1]);
}

bool isDone(const _TextData_QuestInfo_New& quest, std::span<const uint32_t> words) {
  const size_t word = size_t(quest.iQuest_SaveArr);
  return word < words.size() && words[word] >> (quest.iQuest_SaveShift & 31) & 1;
}
std::vector<int> done(QuestType_New type, std::span<const uint32_t> words, bool evenIfOpenAgain) {
  std::vector<int> all;
  for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New)
    if (quest.iQuest_Type == int(type) && isDone(quest, words) && (evenIfOpenAgain || !quest.IsCanReAcceptAble()))
      all.push_back(index);
  return all;
}

void takeSubQuests(std::span<const QuestInfo_Main> told) {
  GameMain::dic_RegistSubQuestData.clear();
  for (const QuestInfo_Main& one : told) {
    QuestData_Main quest;
    take(quest, one, one.iQIDX, true);
    if (one.iQIDX != 0) GameMain::dic_RegistSubQuestData.add(one.iQIDX, quest);
  }
}

void takeGuildOffers(std::span<const uint32_t> offers) {
  auto& all = GameMain::listReceivedMunpaQIDX;
  all.clear();
  for (const uint32_t offer : offers)
    if (quests::row(int(offer)) && !holds(all, int(offer))) all.push_back(int(offer));
}
void takeGuildQuests(std::span<const QuestInfo> told) {
  constexpr int mission = 4;
  GameMain::dicQuest_Munpa_New.clear();
  for (const QuestInfo& one : told) {
    const _TextData_QuestInfo_New* row = quests::row(one.iQIDX);
    if (!row || !GameMain::dicQuest_Munpa_New.add(one.iQIDX, {one.iQIDX, true, one.iCur, one.bReward, true})) continue;
    if (!one.bReward && one.iCur >= row->List_QuestTarget.at(0).iQuest_Goal_Var)
      BadgeManager_New::Update_Munpa(mission, true);
  }
}

void takeMissions(std::span<const QuestInfo> told) {
  for (const QuestInfo& one : told) {
    if (one.iQIDX == 0) continue;
    const auto* row = TextDataHolder::GetTextData_Mission().m_dicTextData_Mission.find(one.iQIDX);
    QuestData mission;
    mission.QuestStart(one.iQIDX, one.iCur);
    mission.bReward = one.bReward;
    mission.IsClear = one.bReward || (row && one.iCur >= row->_iTargetValue);
    GameMain::dicQuest_Achieve.add(one.iQIDX, mission);
  }
}

void receive(const SP_MyQuestInfo& info) {
  take(GameMain::mainQuest, info.quest_Main, info.quest_Main.iQIDX, info.quest_Main.bProgress);
  if (const auto* row = quests::row(GameMain::mainQuest.iQuestIndex)) GameMain::_CurrentEpisode = row->iEpisodeIndex;
  takeSubQuests(info.quest_Sub);
  GameMain::listCompleteSubQIDX = done(QuestType_New::Sub, info.CompleteSubQuest, false);
  const int special = info.special_Quest.iQIDX;
  take(GameMain::specialQuest, info.special_Quest, special == 1 ? 0 : special, info.special_Quest.bProgress);
  GameMain::listCompleteSpecialQIDX = done(QuestType_New::Special, info._ui32CompleteSpecialQuest, true);
  takeGuildOffers(info.iMunpaQidx);
  takeGuildQuests(info.quest_ProgressMunpa);

  GameMain::dicQuest_Achieve.clear();
  takeMissions(info.quest_Achieve);
  takeMissions(info.quest_Mission_Day);
  takeMissions(info.quest_Mission_Week);
  takeMissions(info.quest_Mission_Monthly);
  quests::missionsChanged();
  BadgeManager_New::On_Mission_Value_Change();

  QuestTapCon::CheckSpecialQuest();
  QuestTapCon::Update_QuestCon();
  screen::updateQuests();
}

void beginAnew(Period period) {
  for (auto& [index, mission] : GameMain::dicQuest_Achieve) {
    const auto* row = TextDataHolder::GetTextData_Mission().m_dicTextData_Mission.find(index);
    if (row && row->_e_Type == period) mission.QuestStart(index, 0);
  }
}
void receiveNewDay(const SP_Quest_Init& news) {
  const int begun = news.m_byInterval;  // 1 a day, 2 a week too, 3 a month too
  if (begun >= 1 && begun <= 3) {
    beginAnew(Period::Day);
    takeGuildOffers(news.iMunpaQidx);
    if (begun >= 2) beginAnew(Period::Week);
    if (begun == 3) beginAnew(Period::Month);
    quests::missionsChanged();
    BadgeManager_New::On_Mission_Value_Change();
    guild::aNewDay();
  }
  QuestTapCon::Update_QuestCon();
}

const net::Handler onSnapshot(receive), onNewDay(receiveNewDay);
}  // namespace
