#include "features/books/MonsterBook.h"

#include "core/Collections.h"
#include "data/characters/TextData_WarpInfo.h"
#include "engine/base/Lists.h"
#include "engine/base/TextUnits.h"
#include "features/books/UICon_Book_NPC.h"
#include "features/warps/Warps.h"
#include "features/worldmap/UICon_WorldMap.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "ui/Helpers.h"
#include "ui/Toasts.h"
#include "ui/badges/Hooks.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/HeldRewards.h"
#include "world/sound/SoundService.h"

State<SeasonInfo> GameMain::_curSeason = fresh;
State<std::vector<stSeasonMonsterCollection>> GameMain::_seasonMonsterCollections = fresh;
State<std::vector<int>> books::_rankupGroups = fresh, books::_badgeGroups = fresh;

namespace {
using books::Monster, books::SeasonMonster;
constexpr int givesItems = 3, givesStats = 4;

OrderedMap<int, Monster>& book() { return TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo; }
const TextData_SeasonMonsterDogam& seasons() { return TextDataHolder::GetTextData_SeasonMonsterDogam(); }

Reward rewardFrom(int kind, int index, int count, bool bound) {
  switch (kind) {
    case 1: return Reward::money(enum_CostType::Gold, count);
    case 2: return Reward::money(enum_CostType::Coin, count);
    case givesItems: return Reward::item(index, count, bound);
    case givesStats: return Reward::stat(index, count);
    case 5: return Reward::money(enum_CostType::Silver, count);
    default: return {};
  }
}
void announce(const Reward& reward) {
  if (reward.kind == Reward::Stat)
    return UIManager::Confirm_Win_StatReward(enum_StatRewardType::ItemDogam, std::vector{reward.index},
                                             std::vector{int(reward.count)});
  ui::announceRewards("사냥 도감 보상", "사냥 도감을 완성했습니다.", {reward});
}
void bookChanged() {
  BadgeManager_New::LoginMonsterBook_BadgeCheck(0);
  if (auto* screen = shown<UICon_Book_NPC>()) screen->refresh();
}

// --- entries and groups

const net::Reply onGiven(+[](const SP_MONSTER_DOGAM_INPUT& reply) {
  Monster* const entry = book().find(reply.i32DogamIndex);
  if (failed(reply.i32Result) || !entry) return;
  entry->iCollectedCount = reply.i32Count;
  GameMain::SoundEffect("Sound_Twelve_Equip", 0.2f, true);
  bookChanged();
  if (auto* screen = shown<UICon_Book_NPC>()) screen->flash();
});
const net::Reply onReward(+[](const SP_MONSTER_DOGAM_REWARD& reply) {
  if (failed(reply.i32Result)) return;
  constexpr int ofEntry = 0;
  if (reply.i32Type != ofEntry) {
    GameMain::monsterDogamGroupInfo[reply.i32DogamIndex] = reply.i32Reward != 0;
    const auto group = TextDataHolder::GetTextData_MonsterDogamInfo().GetEachMonstersFromSubTab(reply.i32DogamIndex);
    if (!group.empty()) announce(books::groupRewardOf(*group.front()));
  } else if (Monster* const entry = book().find(reply.i32DogamIndex)) {
    entry->iCollectedCount = reply.i32Count;
    entry->bReceive = true;
    if (auto* screen = shown<UICon_Book_NPC>()) screen->ClickSubTab();  // what matters now is its group
    announce(books::rewardOf(*entry));
  }
  bookChanged();
});
const net::Handler onHunt(+[](const SP_MONSTER_COLLECTION&) {});  // its kills belong to an older book

// --- the season

void tellOf(int season, int group, int step) {
  ui::announceRewards(tr("UI.SeasonMonsterDogamList.Regist.Success"),
                      tr("UI.SeasonMonsterDogamList.Regist.Success.Content"),
                      books::seasonItems(season, group, step - 1, step));
  const SeasonMonster* const grade = seasons().GetSeasonMonsterDogam(season, group, step);
  if (!grade) return Log::error("{}, {}, {}", season, group, step);  // the table ends before it
  if (grade->iRewardType == givesStats)
    UIManager::Confirm_Win_StatReward(enum_StatRewardType::SeasonMonsterDogam, grade->iIndex, 0);
}
const net::Handler onSeason(+[](const SP_SEASON_MONSTER_COLLECTION& news) {
  // Its groups have the numbers of the last one's.
  if (news._i32Season != GameMain::_curSeason.seasonNum) books::_rankupGroups.clear(), books::_badgeGroups.clear();
  GameMain::_curSeason = {news._i32Season, news._dwStartTime, news._dwEndTime};
  const auto& sent = news._stSeasonMonsterCollection;
  const auto before = std::exchange(GameMain::_seasonMonsterCollections, {sent.begin(), sent.end()});
  std::optional<int> risen;  // the last one whose row doesn't wait to show it already
  for (int group = 0; group < int(before.size()); ++group) {
    const stSeasonMonsterCollection &old = before[size_t(group)], &now = sent[size_t(group)];
    if (old._ui16Season != now._ui16Season || old._ui16Step >= now._ui16Step ||
        !seasons().GetSeasonMonsterDogam(now._ui16Season, group, 1))
      continue;
    if (!holds(books::_rankupGroups, group)) risen = group;
    addOnce(books::_rankupGroups, group);
    addOnce(books::_badgeGroups, group);
  }
  if (risen) tellOf(news._i32Season, *risen, sent[size_t(*risen)]._ui16Step);
  if (auto* screen = shown<UICon_Book_NPC>(); screen && risen) screen->seasonRose();
  bookChanged();
});
}  // namespace

void NetworkMain::MonsterBookCollect(int index) {
  Log::log("서버에 도감 수집 요청 보냄. {}", index);
  request(UILock::MonsterDogamCollect, CP_MONSTER_DOGAM_INPUT{.iDogamIndex = index});
}
void NetworkMain::MonsterBookReceive(int type, int index) {
  const char* const what =
      type == 0 ? "서버에 도감 수집 보상 요청 보냄." : "서버에 그룹 보상 요청 보냄. |||  1, 그룹 인덱스:";
  Log::log("{} {}", what, index);
  request(UILock::MonsterDogamReceive, CP_MONSTER_DOGAM_REWARD{.i32Type = type, .i32DogamIndex = index});
}

const Monster* books::monster(int entry) { return book().find(entry); }
int books::claimed(const std::vector<Monster*>& group) {
  return int(std::count_if(group.begin(), group.end(), [](const Monster* entry) { return entry->bReceive; }));
}
Reward books::rewardOf(const Monster& x) {
  return rewardFrom(x.iReward_ItemType, x.iReward_ItemIndex, x.iReward_Count, x.bReward_ItemBoundType);
}
Reward books::groupRewardOf(const Monster& x) {
  return rewardFrom(x.iComplete_RewardType, x.iComplete_Reward, x.iComplete_RewardCount, x.bComplete_RewardBoundType);
}

std::string books::monsterName(std::string_view name) {
  constexpr size_t longest = 7;
  std::u32string lines, line;
  const auto endLine = [&] {
    while (!line.empty() && line.back() == U' ') line.pop_back();
    if (!line.empty()) lines += line + U"\n";
    line.clear();
  };
  for (const std::string_view part : split(name, "|")) {
    std::u32string piece = toU32(part);
    if (line.size() + piece.size() > longest) {
      endLine();
      if (piece.size() > longest) {
        lines += piece.substr(0, longest) + U"\n";
        piece.erase(0, longest);
      }
    }
    line += piece + U" ";
  }
  endLine();
  if (!lines.empty()) lines.pop_back();
  return fromU32(lines);
}

bool badges::seasonBookHasBadge() { return !books::_badgeGroups.empty(); }

const stSeasonMonsterCollection& books::reached(int group) {
  static const stSeasonMonsterCollection nothing;
  const auto& all = GameMain::_seasonMonsterCollections;
  return group >= 0 && size_t(group) < all.size() ? all[size_t(group)] : nothing;
}
OrderedMap<int, int> books::statsOf(const SeasonMonster* its) {
  OrderedMap<int, int> stats;
  if (!its || its->iRewardType != givesStats) return stats;
  for (size_t i = 0; i < std::min(its->list_iRewardData.size(), its->list_iRewardValue.size()); ++i)
    if (const int stat = its->list_iRewardData[i]) stats[stat] = its->list_iRewardValue[i];
  return stats;
}
OrderedMap<int, int> books::seasonStats(int season, int group, int step) {
  OrderedMap<int, int> stats;
  for (int grade = 1; grade <= step; ++grade) {
    const SeasonMonster* const its = seasons().GetSeasonMonsterDogam(season, group, grade);
    if (!its) break;
    for (const auto& [stat, value] : statsOf(its)) stats[stat] = std::max(stats[stat], value);
  }
  return stats;
}
std::vector<Reward> books::seasonItems(int season, int group, int from, int step) {
  OrderedMap<int, int> items;
  for (int grade = from + 1; grade <= step; ++grade) {
    const SeasonMonster* const its = seasons().GetSeasonMonsterDogam(season, group, grade);
    if (!its) break;
    if (its->iRewardType != givesItems) continue;
    for (size_t i = 0; i < std::min(its->list_iRewardData.size(), its->list_iRewardValue.size()); ++i)
      if (const int item = its->list_iRewardData[i]) items[item] += its->list_iRewardValue[i];
  }
  std::vector<Reward> rewards;
  for (const auto& [item, count] : items) rewards.push_back(Reward::item(item, count, true));
  return rewards;
}

static bool leadsThere(int warp) {
  if (TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.contains(warp)) return true;
  return toast(tr("SYSTEM.ERROR.Wait.2")), false;
}
void books::goHunting(int warp) {
  if (leadsThere(warp)) offerWarp(warp);
}
void books::showGround(int warp) {
  if (leadsThere(warp)) openWorldMapAt(warp);
}
