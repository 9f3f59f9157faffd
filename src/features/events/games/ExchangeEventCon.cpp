#include "features/events/games/ExchangeEventCon.h"

#include "data/items/TextData_ItemInfo.h"
#include "ui/dialogs/Questions.h"

EVENT_PANEL(ExchangeEventCon, Exchange)

namespace {
EventData_1* exchange() { return GameMain::dic_Event.find(enum_EventData::Exchange); }

const events::Granted exchanged{204, [](const CP_Event& claim, int goodsLeft) {
                                  EventData_3* const ware = GameMain::dic_Event_Exchange.find(claim.iRewardOrder);
                                  if (!exchange() || !ware) return;
                                  ++ware->iRewardVar1;
                                  exchange()->iVar2 = goodsLeft;
                                  toastGood(tr("UI.EVENT.ExchangeEventCon.SendExchangeMail"));
                                }};
const events::Progress goods{60, [](int value, uint32_t) {
                               if (exchange()) exchange()->iVar2 = value;
                             }};
const events::Progress times{61, [](int value, uint32_t ware) {
                               if (EventData_3* const its = GameMain::dic_Event_Exchange.find(int(ware)))
                                 its->iRewardVar1 = value;
                             }};
}  // namespace

void ListItem_Event_Exchange::show(const EventData_3& ware, const EventData_1& event) {
  ware_ = ware.m_byEventType;
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  object().setActive(items.find(ware.iVar1));
  if (!activeSelf()) return;
  const bool open = ware.iRewardVar1 < ware.iRewardVar2;
  ui::showReward(*Icon, Reward::item(ware.iVar1, ware.iVar2, ware.bVar5));
  Text_Limit = fmt::format("[{} / {}]", ware.iRewardVar1, ware.iRewardVar2);
  Obj_Complete.shown(!open);
  Button_Type1_Buy.shown(open);
  const auto* const goods = items.find(event.iVar1);
  Image_Goods.sprite(goods ? goods->strItem_Sprite : "");
  usable(Button_Type1_Buy, showPrice(Text_Price, ware.iVar3, event.iVar2));
}
void ListItem_Event_Exchange::ClickBuy() { above<ExchangeEventCon>(*this).ClickExchange(ware_); }

void ExchangeEventCon::showEvent(const EventData_1& event) {
  Text_EventPeriod = "이벤트 기간 : " + events::periodDaysText(event.uStartTime, event.uEndTime);
  Item_Goods->SetItemIcon(event.iVar1, event.bVar3, 0);
  Text_GoodsCnt = grouped(event.iVar2);
  auto row = Wares.begin();
  for (const auto& [number, ware] : GameMain::dic_Event_Exchange)
    if (row != Wares.end()) (*row++)->show(ware, event);
  while (row != Wares.end()) (*row++)->object().hide();
}
std::string ExchangeEventCon::GetExplain() { return brokenLines(tr("UI.EVENT.ExchangeEventDetail")); }

void ExchangeEventCon::ClickExchange(int ware) {
  constexpr int anExchange = 22;
  const EventData_1& event = GameMain::dic_Event.at(kind);
  if (event.iVar2 < GameMain::dic_Event_Exchange.at(ware).iVar3) return tell(tr("SYSTEM.ERROR.BuyError_2"));
  NetworkMain::EventReward(anExchange, ware, event.uEUnique);
}
