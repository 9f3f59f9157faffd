#include "features/books/MonsterPanels.h"

#include "core/Collections.h"
#include "core/Items.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "engine/base/TextUnits.h"
#include "features/books/UICon_Book_NPC.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "features/events/Claims.h"
#include "ui/Helpers.h"
#include "world/sound/SoundService.h"

namespace {
using books::Monster, books::SeasonMonster;
constexpr int ofDungeons = 2;  // the main tab of those that no warp leads to

// Its name; the icon has the amount.
std::string nameOf(const Reward& reward) {
  const auto* const item = items().find(reward.index);
  switch (reward.kind) {
    case Reward::Money: return UIManager::GetName_Goods(reward.index);
    case Reward::Item: return item ? item->GetName(false) : "";
    case Reward::Stat: return items().statAndValue(reward.index, 0).first;
    case Reward::Nothing: break;
  }
  return "";
}
std::string textOf(const OrderedMap<int, int>& stats) {
  std::string text;
  for (const auto& [stat, value] : items().GetSortCritical(stats))
    text += (text.empty() ? "" : "\n") + items().GetStatData(stat, value);
  return text;
}
void showAll(Widget& part, Widget& text, Widget& row, Children<ItemIcon_New>& icons, const std::vector<Reward>& things,
             const OrderedMap<int, int>& stats) {
  if (things.size() > icons.size()) Log::error("아이템 인덱스가 너무 많습니다");
  part.shown(!things.empty() || !stats.empty());
  setOrHide(text, textOf(stats));
  row.shown(!things.empty());
  for (size_t i = 0; i < icons.size(); ++i) ui::showReward(icons[i], i < things.size() ? things[i] : Reward{});
}
}  // namespace

void MonsterGroupInfoCon::show(int number) {
  object().show();
  group_ = number;
  const auto group = TextDataHolder::GetTextData_MonsterDogamInfo().GetEachMonstersFromSubTab(group_);
  if (group.empty()) return;
  const Reward reward = books::groupRewardOf(*group.front());
  ui::showReward(*GroupRewardItem, reward);
  Text_RewardName = nameOf(reward);
  const bool* const taken = GameMain::monsterDogamGroupInfo.find(group_);
  const int claimed = books::claimed(group), total = int(group.size());
  const bool waits = taken && !*taken && claimed == total;
  Text_Process = fmt::format("{} / {}", claimed, total);
  Text_Btn = taken && *taken ? "보상 지급 완료" : "보상 받기";
  usable(Btn_Completed, waits);
  _GroupReward_Badge.shown(waits);
  _BgEffect.shown(waits);
}
void MonsterGroupInfoCon::ClickExceptCompletedItems() {
  Img_CheckMark.shown(!hidesClaimed());
  if (hidesClaimed()) GameMain::SoundEffect("Sound_UI_Check", false, true);
  above<UICon_Book_NPC>(*this).ClickSubTab();
}
void MonsterGroupInfoCon::ClickReceiveGroupReward() { NetworkMain::MonsterBookReceive(1, group_); }

void MonsterCollectInfoCon::show(int index) {
  object().show();
  const Monster* const entry = books::monster(entry_ = index);
  const auto* const item = entry ? items().find(entry->iCollection_ItemIndex) : nullptr;
  if (!entry) return;
  const int left = entry->iCollection_NeedCount - entry->iCollectedCount;
  const int held = GameMain::GetItemInvenCnt(entry->iCollection_ItemIndex, false);
  const bool full = books::isFull(*entry), reward = full && !entry->bReceive, collect = !full && held > 0;
  Text_MonsterName = replaced(entry->strMonster_Name, "|", " ");
  CollectionItemInfo->SetItemIcon(entry->iCollection_ItemIndex, false, 1);
  Text_CollectItem = item ? item->GetName(false) : "";
  Text_CollectCount = fmt::format("({} / {})", entry->iCollectedCount, entry->iCollection_NeedCount);
  ui::showReward(*RewardItemInfo, books::rewardOf(*entry));
  Text_RewardItem = nameOf(books::rewardOf(*entry));
  Text_CollectionData = full ? entry->strMonster_Explain : "-";
  UIManager::SetTextColor(full ? enum_TextColor::White : enum_TextColor::Gray, Text_CollectionData);
  Text_BtnText = reward ? "보상 받기" : full ? "보상 완료" : fmt::format("수집하기 ({}/{})", held, left);
  usable(Btn_RewardReceive, reward || collect);
  Obj_CollectBadge.shown(reward || collect);
  Btn_Map.shown(entry->iMainTab != ofDungeons);
}
void MonsterCollectInfoCon::ClickCollectOrReceiveBtn() {
  const Monster* const entry = books::monster(entry_);
  if (!entry) return;
  constexpr int anEntry = 0;
  books::isFull(*entry) ? NetworkMain::MonsterBookReceive(anEntry, entry_) : NetworkMain::MonsterBookCollect(entry_);
}
void MonsterCollectInfoCon::ClickMap() {
  if (const Monster* const entry = books::monster(entry_)) books::showGround(entry->iWarp);
}
void MonsterCollectInfoCon::ClickWarp() {
  const Monster* const entry = books::monster(entry_);
  if (!entry) return;
  if (entry->iMainTab != ofDungeons) return books::goHunting(entry->iWarp);
  if (TextDataHolder::GetTextData_SpecialDungeonInfo().m_dic_SpecialDungeon_LastFloor.contains(entry->iDungeonIdx))
    openScreen<UICon_Dungeon>([dungeon = entry->iDungeonIdx](UICon_Dungeon& screen) { screen.showDungeon(dungeon); });
}

void SeasonMonsterInfoCon::show(int season, int group) {
  const bool isNew = std::exchange(group_, group) != group || !activeSelf();  // each kill draws it anew
  object().show();
  const auto& table = TextDataHolder::GetTextData_SeasonMonsterDogam();
  const stSeasonMonsterCollection& reached = books::reached(group);
  const int step = reached._ui16Step;
  const SeasonMonster* const now = table.GetSeasonMonsterDogam(season, group, step);
  const SeasonMonster* const next = table.GetSeasonMonsterDogam(season, group, step + 1);
  const SeasonMonster* const its = now ? now : next;
  if (!its) return;
  warp_ = its->iWarp;
  const auto* const beast = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(its->iNpcIndex);
  std::string text = fmt::format("[이름]: {}\n[레벨]: {}\n[도감 단계]: {}", replaced(its->strMonsterName, "|", " "),
                                 beast ? beast->iNPC_Level : 0, step);
  if (next) text += fmt::format("\n[다음 단계까지]: {} / {}", reached._ui32Count, next->iMonsterCount);
  _MonsterInfoText = text;
  showAll(_CurRewardCon, _CurRewardText, _CurRewardItemCon, _CurRewardItems, books::seasonItems(season, group, 0, step),
          books::seasonStats(season, group, step));
  showAll(_NextRewardCon, _NextRewardText, _NextRewardItemCon, _NextRewardItems,
          books::seasonItems(season, group, step, step + 1), books::statsOf(next));
  if (isNew) readFromTop(*this);
}

void Control_SeasonMonsterDogam::show(int season, std::optional<int> group) {
  object().show();
  SeasonInfo period;
  for (const SeasonInfo& one : TextDataHolder::GetTextData_SeasonMonsterDogam().m_List_seasonInfo)
    if (one.seasonNum == season) period = one;
  _SeasonInfoText = fmt::format("{} {} : {}", tr("UI.MonsterDogamList.Season"), season,
                                events::periodText(period.startStamp, period.endStamp));
  const bool runs = season == GameMain::_curSeason.seasonNum;
  _EndSeasonBlocker.shown(!runs);
  _AllStatCon.shown(!group);
  group ? _MonsterInfoCon->show(season, *group) : _MonsterInfoCon->object().hide();
  OrderedMap<int, int> stats;
  for (int one = 0; runs && one < int(GameMain::_seasonMonsterCollections.size()); ++one)
    for (const auto& [stat, value] : books::seasonStats(season, one, books::reached(one)._ui16Step))
      stats[stat] += value;
  _AllStatText = textOf(stats);
  _Obj_StatListNone.shown(runs && stats.empty());
}
