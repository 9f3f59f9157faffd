#include "features/events/attendance/StepRewards.h"

#include "core/Player.h"
#include "core/ServerTime.h"
#include "engine/ui/ScrollView.h"
#include "ui/badges/EventBadges.h"
#include "ui/dialogs/Questions.h"

EVENT_PANEL(AccessTimeCon, AccessTime)
EVENT_PANEL(LevelAttainCon, LevelUp)
EVENT_PANEL(CommonUseListCon, TodaysBuff)

namespace {
enum Holder { Nobody = 0, AnotherCharacter = 2 };  // of the account's rewards for levels

const events::Granted step{202, [](const CP_Event& claim, int) {
                             auto& steps = GameMain::list_Event_AccessTime_Reward;
                             const size_t i = size_t(claim.iRewardOrder - 1);
                             if (i >= steps.size()) return;
                             steps[i].bReward = true;
                             if (auto* const page = shownPage<AccessTimeCon>(); page && i < page->Steps.size()) {
                               ListItem_AccessTime_Step& its = page->Steps[i];
                               events::stamp(its, its.EFF_Stamp, {&its.Obj_Filter, &its.Obj_Completed});
                             }
                           }};
const events::Granted level{212, [](const CP_Event& claim, int) {
                              EventData_1* const event = GameMain::dic_Event.find(enum_EventData::LevelUp);
                              if (event && event->iVar1 == Nobody)
                                event->iVar1 = 1;  // from now on this character has them
                              if (EventData_2* const row = GameMain::dic_Event_Level.find(claim.iRewardOrder))
                                row->bReward = true;
                            }};

struct Boon {
  int type;
  const char *name, *explanation;
};
constexpr Boon boons[] = {{203, "UI.CommonUseListCon.Str", "UI.Event.TODAY_BUFF.Str"},
                          {206, "UI.CommonUseListCon.Agi", "UI.Event.TODAY_BUFF.Agi"},
                          {207, "UI.CommonUseListCon.Con", "UI.Event.TODAY_BUFF.Con"},
                          {208, "UI.CommonUseListCon.Pro", "UI.Event.TODAY_BUFF.Pro"},
                          {213, "UI.CommonUseListCon.Exp", "UI.Event.TODAY_BUFF.Exp"},
                          {214, "UI.CommonUseListCon.Money", "UI.Event.TODAY_BUFF.Money"}};

void boonFetched(const CP_Event& claim, int) {
  for (EventData_1& boon : GameMain::list_Event_Buff)
    if (boon.m_byType == claim.iEventType && boon.uEUnique == claim.uEUnique) boon.iVar2 = 0;
}
const events::Granted fetched[] = {{203, boonFetched}, {206, boonFetched}, {207, boonFetched},
                                   {208, boonFetched}, {213, boonFetched}, {214, boonFetched}};
}  // namespace

void ListItem_AccessTime_Step::show(int step, const EventData_2& row, uint32_t secondsInGame, bool isLast) {
  step_ = step;
  const Reward reward = events::rewardOf(row);
  ui::showReward(*Icon, reward);
  if (reward.kind == Reward::Money) Icon->Text_Up = std::to_string(reward.count);  // to the last coin
  object().setActive(row.iVar3 != 0 && Icon->activeSelf());
  Img_Bg.sprite(isLast ? "choice.on" : "card");
  const bool reached = int64_t(secondsInGame) >= row.iVar3;
  Text_Time = std::to_string(row.iVar3 / 60) + tr("UI.Setting.Minute");
  for (Widget* mark : {&Text_Complete, &Obj_Completed, &Obj_Filter}) mark->shown(row.bReward);
  Button_Type1_Reward.shown(!row.bReward);
  usable(Button_Type1_Reward, reached);
}
void ListItem_AccessTime_Step::ClickReward() {
  constexpr double pause = 0.5;
  if (!due(nextClaim_, pause)) return toast(tr("UI.EVENT.ACCESSTIME.RECEIVECOOL"));
  above<AccessTimeCon>(*this).claim(step_);
}

void AccessTimeCon::showEvent(const EventData_1& event) {
  Text_SumTimeExplain = fmt::format("{}{}{}", tr("UI.EVENT.AccessTimeCon.TodayAccessTime"), event.dwProgressInfo / 60,
                                    tr("UI.EVENT.Minute5Reset"));
  const auto& steps = GameMain::list_Event_AccessTime_Reward;
  const auto step = [&](size_t i) { return i < steps.size() ? steps[i] : EventData_2{}; };
  for (size_t i = 0; i < Steps.size(); ++i)
    Steps[i].show(int(i) + 1, step(i), event.dwProgressInfo, step(i + 1).iVar3 == 0);
}
void AccessTimeCon::claim(int step) {
  constexpr int aStep = 10;
  NetworkMain::EventReward(aStep, step, GameMain::dic_Event.at(kind).uEUnique);
}

void ListItem_LevelAttain::show(int step, const EventData_2& row) {
  step_ = step;
  ui::showReward(*_ItemReward, events::rewardOf(row));
  object().setActive(row.iVar3 > 0 && _ItemReward->activeSelf());
  _Text_Level = fmt::format("{} {}", row.iVar3, tr("UI.EVENT.LevelAttainCon.LevelAttain"));
  _Obj_Complete.shown(row.bReward);
  _Button_Confirm.dimmed(row.bReward || player::level() < row.iVar3);  // a tap too early says why not
  _Button_Confirm.touchable(!row.bReward);
}
void ListItem_LevelAttain::ClickReward() { above<LevelAttainCon>(*this).claim(step_); }

void LevelAttainCon::showEvent(const EventData_1& event) {
  _Image_Lock.shown(event.iVar1 == AnotherCharacter);
  for (size_t i = 0; i < _List_LevelAttain.size(); ++i) {
    const EventData_2* const row = GameMain::dic_Event_Level.find(int(i));
    _List_LevelAttain[i].show(int(i), row ? *row : EventData_2{});
  }
}
void LevelAttainCon::scrollToLevel() {
  constexpr float highest = 400;
  Steps.object().need<ScrollView>().setNormalizedPosition({0, 1 - float(player::level()) / highest});
}
void LevelAttainCon::claim(int step) {
  constexpr int aLevel = 212;
  const EventData_1& event = GameMain::dic_Event.at(kind);
  if (player::level() < GameMain::dic_Event_Level.at(step).iVar3) return toast(tr("UI.LEVELUP_EVENT.ERROR.LACK_LEVEL"));
  if (event.iVar1 == AnotherCharacter) return tell(tr("UI.LEVELUP_EVENT.CHARSELECT_ERROR"));
  const auto send = [step, unique = event.uEUnique] { NetworkMain::EventReward(aLevel, step, unique); };
  event.iVar1 == Nobody ? ask(*this, tr("UI.LEVELUP_EVENT.CHARSELECT_WANNING"), send) : send();
}

void ListItem_Event_Common::show(const EventData_1& buff) {
  its_ = buff;
  Button_Type1_Reward.shown(buff.iVar2 != 0);  // it is still to be fetched
  object().setActive(buff.uEndTime >= GameMain::GetTImestampNowRealTime());
  const Boon* const boon =
      std::find_if(std::begin(boons), std::end(boons), [&](const Boon& one) { return one.type == buff.m_byType; });
  const bool known = boon != std::end(boons);
  Text_EventName = known ? tr(boon->name) : "";
  Text_EventExplain = known ? tr(boon->explanation, {{"<START_TIME>", std::to_string(buff.dwProgressInfo)},
                                                     {"<END_TIME>", std::to_string(buff.dwRewardInfo)},
                                                     {"<VALUE>", std::to_string(buff.iVar1)}})
                            : "";
  Text_EventPeriod = "(" + events::periodText(buff.uStartTime, buff.uEndTime) + ")";
}
void ListItem_Event_Common::ClickReward() {
  if (its_.uEndTime >= GameMain::GetTImestampNowRealTime())
    return NetworkMain::EventReward(its_.m_byType, 0, its_.uEUnique);
  object().hide();
  toast(tr("SYSTEM.ERROR.NotEventPeriod"));
}
void CommonUseListCon::showEvent(const EventData_1&) {
  const auto& buffs = GameMain::list_Event_Buff;
  for (size_t i = 0; i < Buffs.size(); ++i) Buffs[i].show(i < buffs.size() ? buffs[i] : EventData_1{});
  bool& isNew = BadgeManager_New::Button_Tab[kind];
  if (std::exchange(isNew, false)) BadgeManager_New::Update_EventMenuBadge();
}
