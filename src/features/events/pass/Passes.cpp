#include "features/events/pass/Passes.h"

#include "core/ServerTime.h"
#include "features/events/pass/UICon_SeasonPass.h"
#include "net/Handler.h"
#include "ui/badges/EventBadges.h"

State<OrderedMap<int, stSeasonPassSendInfo>> passes::states = fresh;
State<std::vector<stSeasonPassQuestSendInfo>> passes::missions = fresh;

namespace {
State<int> asked = fresh;  // the pass whose answer is awaited

template <class P>
void ask(const char* name, int pass, const P& packet) {
  Log::log("{} : {}", name, pass);
  asked = pass;
  request(UILock::SeasonPass, packet);
}
void redraw(int pass) {
  auto* const screen = shown<UICon_SeasonPass>();
  if (screen && screen->pass() == pass) screen->refresh();
}

const net::Reply onState(+[](const SP_SEASONPASS_INFO& reply) {
  if (failed(reply._i32Result)) return;
  passes::states[asked] = reply._passInfo;
  redraw(asked);
});
const net::Reply onReward(+[](const SP_SEASONPASS_REWARD& reply) {
  if (failed(reply._i32Result)) return;
  stSeasonPassSendInfo* const state = passes::states.find(reply._i32SeasonPassIndex);
  if (!state || reply._i32Grade < 0 || size_t(reply._i32Grade) >= state->_bReward.size() || reply._i32Level < 1) return;
  state->_bReward[size_t(reply._i32Grade)] |= 1u << (reply._i32Level - 1) % 32;
  redraw(reply._i32SeasonPassIndex);
});
const net::Reply onAllRewards(+[](const SP_SEASONPASS_ALL_REWARD& reply) {
  if (failed(reply._i32Result)) return;
  stSeasonPassSendInfo* const state = passes::states.find(reply._i32SeasonPassIndex);
  if (!state) return;
  state->_bReward = reply._bReward;
  redraw(reply._i32SeasonPassIndex);
});
const net::Reply onMissions(+[](const SP_SEASONPASS_QUEST_INFO& reply) {
  if (failed(reply._i32Result)) return;
  passes::missions.assign(reply._questInfo.begin(), reply._questInfo.end());
  if (auto* const screen = shown<UICon_SeasonPass>()) screen->_control_Missions->Open();
});
const net::Handler onNews(+[](const SP_SEASONPASS_NOTICE& news) {
  if (_TextData_SeasonPass* const pass = passes::passOf(news._i32SeasonPassIndex)) pass->bNeedBadge = true;
  BadgeManager_New::CheckEvent_SeasonPassBadge(true);
  if (auto* const screen = shown<UICon_SeasonPass>()) screen->OnBadges();
  redraw(news._i32SeasonPassIndex);
});
}  // namespace

void NetworkMain::GetSeasonPassInfo(int index) {
  ask("CM_SEASONPASS_INFO", index, CP_SEASONPASS_INFO{.i32SeasonPassIndex = index});
}
void NetworkMain::GetSeasonPassReward(int passIdx, int step, int grade) {
  ask("CM_SEASONPASS_REWARD", passIdx,
      CP_SEASONPASS_REWARD{._i32SeasonPassIndex = passIdx, ._i32Grade = grade, ._i32Level = step});
}
void NetworkMain::GetSeasonPassQuestInfo(int index) {
  ask("CM_SEASONPASS_QUEST_INFO", index, CP_SEASONPASS_QUEST_INFO{._i32SeasonPassIndex = index});
}
void NetworkMain::GetSeasonPassReceiveAllReward(int index) {
  ask("CM_SEASONPASS_ALL_REWARD", index, CP_SEASONPASS_ALL_REWARD{._i32SeasonPassIndex = index});
}

_TextData_SeasonPass* passes::passOf(int index) {
  for (auto& [category, pass] : TextDataHolder::GetTextData_SeasonPassInfo().dic_SeasonPass)
    if (pass._i32PassIdx == index) return &pass;
  return nullptr;
}
std::vector<int> passes::running() {
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  std::vector<int> open;
  for (const auto& [category, pass] : TextDataHolder::GetTextData_SeasonPassInfo().dic_SeasonPass)
    if (pass._ui32StartTimeStamp < now && (pass._ui32EndTimeStamp == 0 || now < pass._ui32EndTimeStamp))
      open.push_back(pass._i32PassIdx);
  return open;
}
void passes::bought(int product) {
  for (auto& [index, state] : states)
    if (const _TextData_SeasonPass* const pass = passOf(index))
      for (size_t grade = 0; grade < size_t(grades); ++grade)
        if (pass->_iCashShopId[grade] == product) state._bGradeActive[grade] = true;
}
const passes::Steps& passes::stepsOf(int index) {
  static const Steps none;
  const _TextData_SeasonPass* const pass = passOf(index);
  const Steps* const steps =
      pass ? TextDataHolder::GetTextData_SeasonPass_RewardInfo().dic_SeasonPassRewardInfo.find(pass->_i32PassCategory)
           : nullptr;
  return steps ? *steps : none;
}
passes::Slot passes::slotOf(int pass, int step, int grade) {
  const stSeasonPassSendInfo* const state = states.find(pass);
  if (!state) return Slot::Locked;
  if (state->_bReward[size_t(grade)] >> (step - 1) % 32 & 1) return Slot::Claimed;
  return state->_bGradeActive[size_t(grade)] && step <= state->_i32Level ? Slot::Claimable : Slot::Locked;
}
