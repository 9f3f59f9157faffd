#include "features/events/games/BingoEventCon.h"

#include "core/Items.h"
#include "data/settings/TextData_Define.h"
#include "ui/dialogs/Questions.h"

EVENT_PANEL(BingoEventCon, NewYearBingo)

namespace {
enum Claim { Stamp = 50, StampChosen = 51, Reset = 52, TakeGift = 53, Line = 54 };

EventData_3& bingo() { return GameMain::event_NewYearBingo; }

void stamp(const CP_Event&, int cell) {
  EventData_2* const row = GameMain::dic_Event_NewYearBingoCell.find(cell);
  if (!row) return;
  row->bReward = true;
  if (auto* const page = shownPage<BingoEventCon>()) page->list_Bingo_Cell[size_t(cell)].StampEffect();
}
const events::Granted stamped{Stamp, stamp}, stampedChosen{StampChosen, stamp};
const events::Granted line{Line, [](const CP_Event&, int line) {
                             EventData_2* const row = GameMain::dic_Event_NewYearBingoLine.find(line);
                             if (!row) return;
                             row->bReward = true;
                             if (auto* const page = shownPage<BingoEventCon>())
                               page->list_Bingo_Reward_Line[size_t(line)].StampEffect();
                           }};
const events::Granted reset{
    Reset, [](const CP_Event&, int) {
      for (auto* const rows : {&GameMain::dic_Event_NewYearBingoCell, &GameMain::dic_Event_NewYearBingoLine})
        for (auto& [place, row] : *rows) row.bReward = false;
      bingo().iVar2 = 0;
      if (auto* const page = shownPage<BingoEventCon>()) page->cleared();
    }};
const events::Granted gift{TakeGift, [](const CP_Event&, int place) {
                             if (EventData_2* const row = GameMain::dic_Event_NewYearBingoCum.find(place))
                               row->bReward = true;
                           }};
const events::Progress lines{55, [](int value, uint32_t) { bingo().iVar2 = value; }};
const events::Progress linesToo{59, [](int value, uint32_t) { bingo().iVar2 = value; }};
const events::Progress linesInAll{56, [](int value, uint32_t) { bingo().iVar4 = value; }};
const events::Progress resets{57, [](int value, uint32_t) { bingo().iVar3 = value; }};
const events::Progress earned{58, [](int value, uint32_t) { bingo().iVar1 = value; }};

void showTickets(Widget& count, Widget& button, const char* ticket) {
  const int64_t held = GameMain::GetMainItemInvenCnt_AmountItem(TextDataHolder::GetTextData_Define().number(ticket));
  count = held;
  usable(button, held > 0);
}
std::string filled(std::string_view key, int first, int second = 0) {
  return tr(key, {{"{0}", std::to_string(first)}, {"{1}", std::to_string(second)}});
}
}  // namespace

void ListItem_Event_BingoCell::show(const EventData_2* row) {
  ui::showReward(*itemIcon_New, row ? Reward::item(row->iVar1, row->iVar2, row->bVar4) : Reward{});
  object().setActive(itemIcon_New->activeSelf());
  Go_AttainCheck.shown(row && row->bReward);
}

void ListItem_Bingo_Reward::show(int place, int bingos) {
  place_ = place;
  const EventData_2* const row = GameMain::dic_Event_NewYearBingoCum.find(place);
  ui::showReward(*itemIcon_New, row ? Reward::item(row->iVar1, row->iVar2, row->bVar4) : Reward{});
  object().setActive(itemIcon_New->activeSelf() && row->iVar3 > 0);
  if (!activeSelf()) return;
  text_Bingo_Count = filled("UI.EVENT.BingoEvent.Accumulate.Count", row->iVar3);
  image_Block.shown(row->bReward);
  usable(btn_Receive, bingos >= row->iVar3 && !row->bReward);
}
void ListItem_Bingo_Reward::ClickReceive() { above<BingoEventCon>(*this).claim(TakeGift, place_); }

void BingoEventCon::showEvent(const EventData_1&) {
  for (size_t i = 0; i < list_Bingo_Cell.size(); ++i)
    list_Bingo_Cell[i].show(GameMain::dic_Event_NewYearBingoCell.find(int(i)));
  for (size_t i = 0; i < list_Bingo_Reward_Line.size(); ++i)
    list_Bingo_Reward_Line[i].show(GameMain::dic_Event_NewYearBingoLine.find(int(i)));
  for (size_t i = 0; i < list_Bingo_Accumulate_Reward.size(); ++i)
    list_Bingo_Accumulate_Reward[i].show(int(i), bingo().iVar4);

  const EventData_3& its = bingo();
  text_Earn_Ticket_Count = filled("UI.EVENT.BingoEvent.Today.Earn.Count", its.iVar1, its.iRewardVar1);
  text_Bingo_Accumulate_Count = filled("UI.EVENT.BingoEvent.Accumulate.Count2", its.iVar4);
  text_Bingo_Reset_Count = filled("UI.EVENT.BingoEvent.Reset.Count", its.iVar3, its.iRewardVar2);
  showTickets(text_Random_Ticket_Count, btn_Random, "BingoRandomID");
  showTickets(text_Choice_Ticket_Count, btn_Choice, "BingoChoiceID");
  const int needed = TextDataHolder::GetTextData_Define().number("BingoChangeCount");
  usable(btn_Reset, its.iVar2 >= needed && its.iVar3 != its.iRewardVar2);
}
void BingoEventCon::claim(int type, int order) { NetworkMain::EventReward(type, order, bingo().uEUnique); }
void BingoEventCon::ClickRandom() { claim(Stamp, 0); }
void BingoEventCon::ClickChoice() {
  UIManager::closeAsides();
  image_Block.show();
}
void BingoEventCon::ClickBingo(int cell) {
  const bool chooses = image_Block.shown();
  CancelChoice();
  chooses ? claim(StampChosen, cell) : list_Bingo_Cell[size_t(cell)].itemIcon_New->ClickItemIcon();
}
void BingoEventCon::ClickReset() {
  ask(*this, tr("UI.EVENT.BingoEvent.Reset"),
      [unique = bingo().uEUnique] { NetworkMain::EventReward(Reset, 0, unique); });
}
void BingoEventCon::reset() { NetworkMain::EventReward(Reset, 0, bingo().uEUnique); }
