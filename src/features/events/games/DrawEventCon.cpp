#include "features/events/games/DrawEventCon.h"

#include "data/events/TextData_DrawEventInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/ui/Taps.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/InnerWindows.h"
#include "world/effects/Effects.h"

EVENT_PANEL(DrawEventCon, Draw)

namespace {
enum Claim { Choose = 23, Turn = 24, TakeReward = 25, Climb = 26 };
enum Floor : uint8_t { Drawing = 0, Unlocked = 1, Rewarded = 2 };  // m_byType
enum Tab { ACard = 0, AReward = 1 };

const TextData_DrawEventInfo& table() { return TextDataHolder::GetTextData_DrawEventInfo(); }
const _TextData_DrawEventInfo* prizeAt(int index) { return table().m_dicTextData_DrawEventInfo.find(index); }
Reward rewardOf(const _TextData_DrawEventInfo& prize) {
  return Reward::item(prize.iDrawEvent_ItemIndex, prize.iDrawEvent_ItemQuantity, prize.iDrawEvent_ItemBoundType);
}

EventData_1* draw() { return GameMain::dic_Event.find(enum_EventData::Draw); }

const events::Granted chosen{Choose, [](const CP_Event& claim, int) {
                               if (!draw() || !prizeAt(claim.iRewardOrder)) return;
                               draw()->dwRewardInfo = uint32_t(claim.iRewardOrder);
                               auto* const page = shownPage<DrawEventCon>();
                               if (!page) return;
                               closeOpen(page->DrawRewardCon);
                               Taps::changes(page->object());  // one more tap on "choose" would turn a card
                             }};
const events::Granted turned{Turn, [](const CP_Event& claim, int prize) {
                               int* const card = GameMain::dic_Event_Draw.find(claim.iRewardOrder);
                               const _TextData_DrawEventInfo* const its = prizeAt(prize);
                               if (!draw() || !card || !its) return;
                               *card = prize;
                               --draw()->iVar2;
                               const bool unlocks = its->iDrawEvent_Prize == 1;
                               if (unlocks) draw()->m_byType = Unlocked;
                               toastGood(tr(unlocks ? "UI.DrawEventCon.DrawPrize" : "SYSTEM.MESSAGE.SendPrizeMail"));
                               if (auto* const page = shownPage<DrawEventCon>())
                                 page->opened(claim.iRewardOrder, unlocks);
                             }};
const events::Granted rewarded{TakeReward, [](const CP_Event&, int) {
                                 if (draw()) draw()->m_byType = Rewarded;
                                 toastGood(tr("UI.EVENT.DrawEvent.SendPrizeMail"));
                               }};
const events::Granted nextFloor{Climb, [](const CP_Event&, int) {
                                  if (!draw()) return;
                                  ++draw()->dwProgressInfo;
                                  draw()->m_byType = Drawing;
                                  draw()->dwRewardInfo = 0;
                                  for (auto& [place, card] : GameMain::dic_Event_Draw) card = 0;
                                  if (auto* const page = shownPage<DrawEventCon>()) page->climbed();
                                }};
const events::Progress tickets{62, [](int value, uint32_t) {
                                 if (draw()) draw()->iVar2 = value;
                               }};

std::string operatorsWords() {
  const std::string& words = TextDataHolder::GetTextData_Define().text("DrawEvent_Explain");
  return words == "0" ? "" : words;
}
bool isLastFloor(const EventData_1& event) { return int(event.dwProgressInfo) >= table().iLastFloor; }
}  // namespace

void ListItem_Event_Draw::show(int place, int prize) {
  place_ = place;
  const _TextData_DrawEventInfo* const its = prizeAt(prize);
  if (its) ui::showReward(*ItemIcon, rewardOf(*its));
  ItemIcon->setActive(its);
  Image_InActive.shown(!its);
}
void ListItem_Event_Draw::ClickListItem() {
  if (Image_InActive.shown()) above<DrawEventCon>(*this).ClickDraw(place_);
}

void ListItem_Event_DrawReward::show(const _TextData_DrawEventInfo* prize, bool toChoose) {
  object().setActive(prize);
  if (!prize) return;
  prize_ = prize->iDrawEvent_Index;
  ui::showReward(*ItemIcon, rewardOf(*prize));
  Text_Name = events::nameOf(rewardOf(*prize));
  Button_Select.shown(toChoose);
}
void ListItem_Event_DrawReward::ClickSelect() { above<DrawEventCon>(*this).DrawRewardSelect(prize_); }

void DrawRewardCon::show(int floor, bool toChoose) {
  Open();
  Window_Title = toChoose ? "층 보상 고르기" : "이 층의 상품";
  auto row = Rewards.begin();
  for (const auto& [index, prize] : table().m_dicTextData_DrawEventInfo) {
    const bool fits = prize.iDrawEvent_Level == floor && prize.iDrawEvent_Tab == (toChoose ? AReward : ACard);
    if (fits && row != Rewards.end()) (*row++)->show(&prize, toChoose);
  }
  while (row != Rewards.end()) (*row++)->show(nullptr, false);
}

void DrawEventCon::showEvent(const EventData_1& event) {
  const bool hasFloor = event.dwProgressInfo > 0 && (event.m_byType == Drawing || event.dwRewardInfo != 0);
  if (!hasFloor) return hide();
  Text_EventPeriod =
      "이벤트 기간 : " + events::periodText(event.uStartTime, event.uEndTime, "UI.EVENT.Period.UntilDay");
  Item_Goods->SetItemIcon(event.iVar1, event.bVar3, 0);
  const auto* const ticket = TextDataHolder::GetTextData_ItemInfo().find(event.iVar1);
  Text_GoodsName = ticket ? ticket->GetName(event.bVar3) : "";
  Text_GoodsCnt = grouped(event.iVar2);
  Button_Explain.shown(!operatorsWords().empty());
  Image_Filter.shown(event.m_byType == Rewarded);
  for (size_t i = 0; i < list_ListItem_Event_Draw.size(); ++i)
    list_ListItem_Event_Draw[i].show(int(i), GameMain::dic_Event_Draw.get(int(i)));
  showReward(event);
}
void DrawEventCon::showReward(const EventData_1& event) {
  Text_Floor = std::to_string(event.dwProgressInfo) + tr("UI.EVENT.DrawEvent.FloorReward");
  const _TextData_DrawEventInfo* const reward = prizeAt(int(event.dwRewardInfo));
  const bool done = event.m_byType == Rewarded && isLastFloor(event);
  Image_NotSet.shown(!reward);
  _ItemIcon->setActive(reward);
  if (reward) _ItemIcon->SetItemIcon(reward->iDrawEvent_ItemIndex, reward->iDrawEvent_ItemBoundType, 0);
  Text_RewardItemExplain = reward ? ui::rewardText(rewardOf(*reward)) : tr("UI.EVENT.DrawEvent.CanChoiceReward");
  Image_Change.shown(event.m_byType == Drawing);
  Obj_CompleteAllReward.shown(done);
  Obj_Badge.shown(event.m_byType == Unlocked);
  Button_Type1_Reward.shown(!done);
  usable(Button_Type1_Reward, reward && event.m_byType != Drawing);
  Text_Reward = tr(event.m_byType == Rewarded ? "UI.EVENT.DrawEvent.GoNextFloor" : "UI.EVENT.DrawEvent.ReceiveReward");
}
std::string DrawEventCon::GetExplain() { return brokenLines(tr("UI.EVENT.DrawEventDetail")); }
void DrawEventCon::ClickExplain() { UIManager::ConfirmWin_Explain(brokenLines(operatorsWords()), "이벤트 설명"); }

void DrawEventCon::ClickDraw(int place) {
  const EventData_1& event = GameMain::dic_Event.at(kind);
  if (event.dwRewardInfo == 0) return toast(tr("SYSTEM.ERROR.DrawEvent.ChoiceRewardFirst"));
  if (event.iVar2 <= 0) return toast(tr("UI.EVENT.DrawEvent.Error.NotEnough"));
  const bool isTurned = GameMain::dic_Event_Draw.get(place) != 0;  // what it hid isn't known here
  if (!isTurned) NetworkMain::EventReward(Turn, place, event.uEUnique);
}
void DrawEventCon::opened(int place, bool unlocks) {
  ListItem_Event_Draw& card = list_ListItem_Event_Draw[size_t(place)];
  card.pick_Effect.show();
  card.callLater("pick_Effect", 1, [&card] { card.pick_Effect.hide(); });
  auto* const light =
      GameMain::OutPoolEffect_UI(unlocks ? "UI_EFF_ListItem_DrawEvent" : "UI_EFF_BMEquip_Daily", card.object());
  if (light) light->object().setParent(&object());  // before the cards beside it
}

void DrawEventCon::ClickDrawList() { DrawRewardCon->show(int(GameMain::dic_Event.at(kind).dwProgressInfo), false); }
void DrawEventCon::ClickSelectReward() {
  const EventData_1& event = GameMain::dic_Event.at(kind);
  if (event.m_byType == Drawing) DrawRewardCon->show(int(event.dwProgressInfo), true);
}
void DrawEventCon::DrawRewardSelect(int prize) {
  const EventData_1& event = GameMain::dic_Event.at(kind);
  if (event.m_byType == Drawing) NetworkMain::EventReward(Choose, prize, event.uEUnique);
}
void DrawEventCon::ClickReward() {
  const EventData_1& event = GameMain::dic_Event.at(kind);
  if (event.dwRewardInfo == 0 || event.m_byType == Drawing || (event.m_byType == Rewarded && isLastFloor(event)))
    return;
  const bool climbs = event.m_byType == Rewarded;
  ask(*this, tr(climbs ? "UI.EVENT.DrawEvent.WantNextFloor" : "SYSTEM.MESSAGE.WantReceiveReward"),
      [climbs, unique = event.uEUnique] { NetworkMain::EventReward(climbs ? Climb : TakeReward, 0, unique); });
}
void DrawEventCon::climbed() { flash(Image_Eff); }
