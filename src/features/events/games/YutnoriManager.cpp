#include "features/events/games/YutnoriManager.h"

#include "data/events/TextData_YutnoriEventInfo.h"
#include "engine/scene/Tween.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/InnerWindows.h"
#include "ui/framework/UILock.h"
#include "world/sound/SoundService.h"

EVENT_PANEL(YutnoriManager, Yutnori)

State<bool> YutnoriManager::bYutPlaying = starts(true, ::Life::Run);

namespace {
enum Claim { Choose = 216, Throw = 217, Thrown = 215 };
constexpr int backwards = 5;  // of the throws
constexpr const char* throws[] = {"도", "개", "걸", "윷", "모", "뒷도"};

const TextData_YutnoriEventInfo& table() { return TextDataHolder::GetTextData_YutnoriEventInfo(); }
auto& game() { return GameMain::YutnoriEventData; }
using LapRewards = std::vector<const _TextData_YutnoriEventInfo*>;
const LapRewards& lapRewards() {  // further laps give what the last one gives
  static const LapRewards none;
  const auto* const list =
      table().m_dicTextData_CompletedReward.find(table().GetCheckLastClearCount(game()._i32Completed + 1));
  return list ? *list : none;
}
const _TextData_YutnoriEventInfo* chosenReward() {
  const LapRewards& list = lapRewards();
  return game()._i32SelectReward >= 0 && size_t(game()._i32SelectReward) < list.size()
             ? list[size_t(game()._i32SelectReward)]
             : nullptr;
}
Reward rewardOf(const _TextData_YutnoriEventInfo& row, bool bound) {
  return events::rewardOf(row.iReward_Type, row.iReward_itemIndex, row.iReward_Value, bound);
}

const events::Granted chosen{Choose, [](const CP_Event&, int place) {
                               game()._i32SelectReward = place;
                               if (auto* const page = shownPage<YutnoriManager>()) closeOpen(page->_YutnoriRewardCoun);
                             }};
const events::Granted thrown{Thrown, [](const CP_Event&, int result) {
                               if (auto* const page = shownPage<YutnoriManager>()) page->thrown(result);
                             }};
const events::Progress lap{218, [](int value, uint32_t) {
                             game()._i32Completed = value;
                             game()._i32SelectReward = -1;
                           }};
const events::Progress throwsLeft{219, [](int value, uint32_t) { game()._i32BasicChallenge = value; }};
const events::Progress moreThrows{220, [](int value, uint32_t) { game()._i32AddChallenge = value; }};
const events::Progress cell{222, [](int value, uint32_t) { game()._i32Progress = value; }};
}  // namespace

std::vector<int> yutnori::walk(int from, int goal, bool back) {
  if (back) return {goal};
  constexpr size_t longest = 7;
  std::vector<int> cells{from == 6 ? 21 : from == 11 ? 26 : from == 23 ? 28 : from};
  while (cells.back() != goal && cells.size() < longest) {
    const int cell = cells.back();
    cells.push_back(cell == 20 || cell == 29 ? 1 : cell == 25 ? 16 : cell == 27 && goal == 23 ? 23 : cell + 1);
  }
  return cells.back() == goal ? cells : std::vector<int>{goal};  // no road: it is put there
}

void ListItem_YutnoriReward::show(int place, const _TextData_YutnoriEventInfo& reward) {
  place_ = place;
  object().show();
  ui::showReward(*ItemIcon, rewardOf(reward, reward.bReward_boundType));
  Text_Name = events::nameOf(rewardOf(reward, reward.bReward_boundType));
}
void ListItem_YutnoriReward::ClickSelect() { above<YutnoriRewardCon>(*this).choose(place_); }

void YutnoriRewardCon::fill() {
  const LapRewards& list = lapRewards();
  if (list.empty()) Log::error("The board game has no reward for lap {}", game()._i32Completed + 1);
  for (size_t i = 0; i < list_EventReward.size(); ++i)
    i < list.size() ? list_EventReward[i].show(int(i), *list[i]) : list_EventReward[i].object().hide();
}
void YutnoriRewardCon::choose(int place) {
  ask(*this, tr("UI.YUTNORI_REWARD_SELECT_WANNING"), [place, unique = lapRewards().at(size_t(place))->iEvent_Key] {
    NetworkMain::EventReward(Choose, place, uint32_t(unique));
  });
}

void YutnoriManager::onEnabled() {  // a walk ends with the page: the piece stands where it belongs
  step_.stop();
  moves_ = false;
  stands_ = game()._i32Progress;
  laps_ = game()._i32Completed;
  Yutnori_Completed.hide();
  Text_Throw = "";
}
void YutnoriManager::showEvent(const EventData_1& event) {
  _YutnoriNotUsable.shown(!bYutPlaying);
  Text_BasicChallenge = tr("UI.EVENT.YUTNORI.PLAY_COUNT",
                           {{"<COUNT>", std::to_string(game()._i32BasicChallenge + game()._i32AddChallenge)}});
  const bool falls = NetworkMain::lastClaim.iEventType == Throw &&
                     PlayerControl::UILockSet.contains(UILock::EventReward);  // not when its answer was lost
  if (moves_ || falls || Yutnori_Completed.shown()) return;  // the rest follows when the piece has arrived
  _Text_EventPeriod = "이벤트 기간 : " + events::periodDaysText(event.uStartTime, event.uEndTime);
  Text_ClearCount = tr("UI.EVENT.YUTNORI.COMPLETED", {{"<COUNT>", std::to_string(game()._i32Completed + 1)}});
  auto cell = listItem_Yutnoris.begin();
  for (const auto& [index, row] : table().m_dicTextData_YutnoriEventInfo) {
    if (cell == listItem_Yutnoris.end()) break;
    ItemIcon_New& icon = *(*cell++)->itemIcon_New;
    ui::showReward(icon, rewardOf(row, row.bReward_itemBoundType));
    icon.Image_GradeBg.hide();  // the board's own places frame them
  }

  const _TextData_YutnoriEventInfo* const reward = chosenReward();
  Image_None.shown(!reward);
  _RewardChangeBtn.shown(!reward);
  RewardIcon->setActive(reward);
  if (reward) ui::showReward(*RewardIcon, rewardOf(*reward, reward->bReward_boundType));
  for (Widget* its : {&_Player, &Horses}) its->shown(reward);
  stands_ = game()._i32Progress;
  place(stands_);
}

void YutnoriManager::OnClickSelectRewarad() {
  if (!moves_ && !chosenReward()) _YutnoriRewardCoun->Open();
}
void YutnoriManager::OnClickPlay() {
  if (moves_) return;
  const _TextData_YutnoriEventInfo* const reward = chosenReward();
  if (!reward) return toast(tr("UI.YUTNORI.NONE_SELECT_REWARD_ERROR"));
  NetworkMain::EventReward(Throw, 0, uint32_t(reward->iEvent_Key));
}
void YutnoriManager::ClickChallengeCount() {
  UIManager::ConfirmWin_Explain(tr("UI.YUTNORI.GET_CHALLENGE_COUNT_CONTENT"),
                                tr("UI.YUTNORI.GET_CHALLENGE_COUNT_TITLE"), {});
}
void YutnoriManager::SelectYutnoriHorse(int one) {
  for (int i = 0; i < horses; ++i) Image_YutnoriHorse[size_t(i)].shown(i == one);
}

void YutnoriManager::YutnotiTestAuto() {
  if (test_.running()) return test_.stop();
  test_ = start(_YutnotiTest());
}
Routine YutnoriManager::_YutnotiTest() {
  constexpr double choice = 0.5, pause = 1.5;
  for (;;) {
    if (!moves_ && !chosenReward() && !lapRewards().empty()) {
      NetworkMain::EventReward(Choose, 0, uint32_t(lapRewards().front()->iEvent_Key));
      co_await seconds(choice);
    }
    co_await seconds(pause);
    if (chosenReward()) OnClickPlay();
  }
}

void YutnoriManager::thrown(int result) {
  moves_ = true;
  start(play(result));
}
// The sticks fall, the piece walks, and perhaps a lap is done.
Routine YutnoriManager::play(int result) {
  constexpr double theyLie = 1.4, aStep = 0.5, banner = 2;
  showSticks(result);
  co_await seconds(theyLie);
  constexpr double aMoment = 0.1;
  for (int i = 0; i < 20 && game()._i32Progress == stands_; ++i)
    co_await seconds(aMoment);  // its cell is still to come
  for (const int cell : yutnori::walk(stands_, game()._i32Progress, result == backwards)) {
    const Vec2 from = _Player.object().placement.position,
               to = _PathList[size_t(std::clamp(cell, 1, cells) - 1)].object().placement.position;
    if (from != to) {  // most walks begin where it stands
      const auto hop = [this, from, to](float t) {
        constexpr float high = 24;
        _Player.object().placement.position = from + (to - from) * t + Vec2{0, high * std::sin(fullTurn / 2 * t)};
      };
      step_ = tween(_Player.object(), 0, 1, aStep, hop);
      co_await seconds(aStep);
    }
    GameMain::SoundEffect(cell == game()._i32Progress ? "Sound_UI_Fullwindow" : "Sound_UI_Window", false, true);
  }
  moves_ = false;
  const int laps = game()._i32Completed;
  if (std::exchange(laps_, laps) != laps) {
    Yutnori_Completed.show();
    Text_Throw = "";
    co_await seconds(banner);
    Yutnori_Completed.hide();
  }
  fill();
}
void YutnoriManager::place(int cell) {
  if (cell < 1 || cell > cells) return Log::error("오류가 발생했어용 1 : {}", cell);
  _Player.object().placement.position = _PathList[size_t(cell - 1)].object().placement.position;
}
// They fly up, turning, and lie as the server says. 모 shows no flat side, 도 one; alone, the marked one leads back.
void YutnoriManager::showSticks(int result) {
  constexpr float flight = 0.6f, high = 110, turns = 2, round = 0.45f;
  if (result < 0 || size_t(result) >= std::size(throws)) return;
  for (int i = 0; i < 4; ++i) {
    const bool isFlat = result == backwards ? i == 0 : i > 3 - (result + 1) % 5;
    const auto fly = [this, i, isFlat](float t) {
      Widget& stick = Image_Stick[size_t(i)];
      const float left = (1 - t) * (turns + 0.5f * float(i % 3));
      stick.object().placement.position.y = 4 * high * t * (1 - t);
      stick.object().localRotation = Quat::euler({0, 0, (i < 2 ? 360 : -360) * left});
      const bool flatIsUp = (int(left * 4) % 2 == 0) == isFlat;
      stick.alpha(flatIsUp ? 1 : round);
      if (i == 0) Image_Back.shown(flatIsUp && t == 1);
    };
    SceneObject& its = Image_Stick[size_t(i)].object();
    Tween::stopAll(its);
    tween(its, 0, 1, flight, fly).ease(Ease::Linear);
  }
  Text_Throw = throws[result];
  const auto say = [this](float t) {
    Text_Throw.alpha(t);
    Text_Throw.object().localScale = {1.4f - 0.4f * t, 1.4f - 0.4f * t, 1};
  };
  Tween::stopAll(Text_Throw.object());
  tween(Text_Throw.object(), 0, 1, 0.2, say).delay(flight);
}
