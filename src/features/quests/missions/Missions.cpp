#include "features/quests/missions/Missions.h"

#include "core/Costs.h"
#include "core/Player.h"
#include "core/Quests.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/scene/Scenes.h"
#include "features/quests/OtherRooms.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/missions/MissionCon.h"
#include "features/quests/missions/UICon_Mission.h"
#include "net/packets/Quests.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/GivingWay.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/UILock.h"
#include "ui/framework/UIManager.h"

namespace {
using missions::Inner, missions::Type;
const TextData_Mission& table() { return TextDataHolder::GetTextData_Mission(); }

State<std::optional<std::vector<int>>> asked = fresh;  // while the player takes all: each once, whatever comes of it
void askFor(int mission) {
  Log::log("{}보상 요청하기", mission);
  NetworkMain::QuestProcess(Mission_Reward, mission, 0, 0, true);
}
void claimNext() {
  if (!asked) return;
  for (const int mission : GameMain::dicQuest_Achieve.keys())
    if (missions::canClaim(mission) && !holds(*asked, mission)) return asked->push_back(mission), askFor(mission);
  asked.reset();
}

// The page doesn't light up between the reward that he has read and the next one, however slow the line is.
struct Dark {
  const Ref<SceneObject> veil =
      SceneObject::create("_Image_Block", UIManager::UIParent[size_t(enum_SortingLayer::UIHigh)].get());
  Dark() {
    veil->onCanvas = true;
    veil->stretch(-2000);
    veil->need<Control>().look = "veil";
  }
  Dark(const Dark&) = delete;
  ~Dark() {  // also when whoever waits signs out
    if (!veil) return;
    veil->hide();  // the reward that has come darkens the page itself
    veil->destroy();
  }
};
Routine awaitNext() {
  const Dark dark;
  const auto isAnswered = [] { return !UIManager::busyOverlayShown(); };
  co_await until(isAnswered);
  GivingWay::closed();
}
void goOn() {
  claimNext();
  if (asked) UIManager::instance->start(awaitNext());
}

// What one batch has brought so far, until its last message.
struct Claimed {
  int mission = 0, next = 0;
  bool done = false;
};
State<std::vector<Claimed>> batch = fresh;

// The mission has gone, and the next of its chain has taken its place.
bool replace(const Claimed& one) {
  auto& all = GameMain::dicQuest_Achieve;
  if (!one.done || !all.contains(one.mission) || !missions::row(one.mission)) return false;
  if (one.next != 0 && !missions::row(one.next)) {
    Log::error("The achievement {} is followed by an unknown one, {}", one.mission, one.next);
    return false;
  }
  all.erase(one.mission);
  if (one.next != 0) all[one.next].QuestStart(one.next, 0);
  return true;
}
bool stacks(int item) {
  const auto* const its = TextDataHolder::GetTextData_ItemInfo().find(item);
  return its && its->iItem_EquipType != int(enum_Item_EquipType::Equip);
}
void takeBatch() {
  std::vector<int> items, counts;
  UIManager::Costs money;
  const auto gain = [&](const Reward& reward) {
    if (reward.kind == Reward::Money) return void(money[enum_CostType(reward.index)] += uint32_t(reward.count));
    const auto same = std::find(items.begin(), items.end(), reward.index);
    if (same != items.end() && stacks(reward.index))
      return void(counts[size_t(same - items.begin())] += int(reward.count));
    items.push_back(reward.index);
    counts.push_back(int(reward.count));
  };
  for (const Claimed& one : std::exchange(batch, {}))
    if (replace(one))
      for (const Reward& reward : missions::rewardsOf(*missions::row(one.mission))) gain(reward);
  if (!items.empty() || !money.empty())
    UIManager::UIOpen_UICon_Confirm_Result(items, std::vector<bool>(items.size()), counts, "업적 완료 보상", money);
  quests::missionsChanged();
}
}  // namespace

const _TextData_Mission* missions::row(int mission) { return table().m_dicTextData_Mission.find(mission); }
bool missions::canClaim(int mission) {
  const QuestData* const its = GameMain::dicQuest_Achieve.find(mission);
  return its && its->IsClear && !its->bReward && row(mission);
}
bool missions::anyToClaim() {
  const auto& all = GameMain::dicQuest_Achieve;
  return std::any_of(all.begin(), all.end(), [](const auto& one) { return canClaim(one.first); });
}
std::vector<int> missions::listed(Type type, std::optional<Inner> of) {
  std::vector<std::pair<int, int>> found;
  for (const auto& [mission, state] : GameMain::dicQuest_Achieve)
    if (const auto* const its = row(mission); its && its->_e_Type == type && (!of || its->_e_InnerType == *of))
      found.emplace_back(canClaim(mission) ? 0 : state.bReward ? 2 : 1, mission);
  std::sort(found.begin(), found.end());
  std::vector<int> list;
  for (const auto& [place, mission] : found) list.push_back(mission);
  return list;
}
bool missions::rewardWaits(Type type, std::optional<Inner> of) {
  const auto ready = table().Get_BadgeData(table().Get_Ready_RewardMission());
  const auto* const inners = ready.find(type);
  return inners && (!of || inners->contains(*of));
}
std::vector<Reward> missions::rewardsOf(const _TextData_Mission& mission) {
  std::vector<Reward> rewards;
  if (const auto* const item = mission.Dic_Reward_Item.find(player::job()))
    rewards.push_back(Reward::item(item->x, item->y, mission.Dic_Reward_ItemBoundType.get(player::job())));
  for (const auto& [coin, amount] : mission._Dic_Reward_Coin)
    if (amount > 0) rewards.push_back(Reward::money(coin, amount));
  return rewards;
}

void missions::claim(int mission) {
  asked.reset();
  if (canClaim(mission)) askFor(mission);
}
void missions::claimAll() {
  asked.emplace();
  claimNext();
}

// --- what the quest messages tell

void quests::missionsChanged(bool inOrder) {
  for (MissionCon* list : Scenes::all<MissionCon>(false)) inOrder ? list->sort() : list->refresh();
  if (auto* const screen = shown<UICon_Mission>()) screen->refresh();
  older::tellBadgesChanged();
}
void quests::missionRewarded(bool done, int mission) {
  missionsChanged();
  const auto* const its = missions::row(mission);
  if (!its)
    Log::error("UICon_Mission _  RewardAll_Result_Process  - Error : 텍스트 데이터에 없는 인덱스 값 받음 {}", mission);
  if (!done || !its) return claimNext();
  const std::string mark = shown<UICon_Mission>() ? "" : "◈ ";
  ui::announceRewards(tr("UI.REWARD.MISSION_TITLE"), mark + its->_Str_Name, missions::rewardsOf(*its), goOn);
}
void quests::missionsRewarded(const SP_ACHIEVE_REWARD& rewards) {
  for (size_t i = 0; i < rewards.iIdx.size(); ++i) {
    const int mission = rewards.iIdx[i];
    const bool known =
        std::any_of(batch.begin(), batch.end(), [&](const Claimed& one) { return one.mission == mission; });
    if (mission != 0 && !known) batch.push_back({mission, rewards.iNextIdx[i], rewards.iResult[i] == 0});
  }
  if (!rewards.bNext) takeBatch();
}
