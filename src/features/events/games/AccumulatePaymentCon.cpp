#include "features/events/games/AccumulatePaymentCon.h"

#include "data/events/TextData_AccumulatePayment.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/hud/Menu.h"

EVENT_PANEL(AccumulatePaymentCon, AccumulatePayment)

namespace {
const auto& steps() { return TextDataHolder::GetTextData_AccumulatePayment().dic_AccumulatePayment; }

Reward rewardOf(const StrData& content) {
  switch (content.i32Type) {
    case 1: return Reward::money(enum_CostType::Coin, content.i32Cnt);
    case 2: return Reward::money(enum_CostType::Gold, content.i32Cnt);
    case 3:
      if (!TextDataHolder::GetTextData_ItemInfo().find(content.i32Index))
        Log::log("ItemInfo 데이터에 없는 인덱스{}", content.i32Index);
      return Reward::item(content.i32Index, content.i32Cnt, content.RoundType);
    case 4: return Reward::money(enum_CostType::Mileage, content.i32Cnt);
    case 5: return Reward::money(enum_CostType::Silver, content.i32Cnt);
    default: return {};
  }
}

const events::Progress paid{
    100, [](int value, uint32_t) {
      if (EventData_1* const event = GameMain::dic_Event.find(enum_EventData::AccumulatePayment)) event->iVar1 = value;
    }};
const events::Progress taken{101, [](int stillOpen, uint32_t place) {
                               if (EventData_2* const row = GameMain::dic_Event_AccumulatePayment.find(int(place)))
                                 row->bReward = stillOpen == 0;
                             }};
const events::Progress due{102, [](int value, uint32_t) { GameMain::_i32_accumulatePayment_CheckBadge = value; }};
}  // namespace

void ListItem_AccumulatePayment::show(const _TextData_AccumulatePayment& step, bool taken, int64_t paid) {
  object().show();
  step_ = step._i32_Index;
  const bool reached = paid >= step._i32_AccumulatePayment;
  _Text_Payment = tr("UI.EVENT.AccumulatePaymentEventCon.Accumulate") + grouped(step._i32_AccumulatePayment) +
                  tr("UI.EVENT.AccumulatePaymentEventCon.Reward.Value");
  _Image_Product.sprite(step._str_IconSprite);
  _Text_Complete.shown(taken);
  _Btn_Recieve.shown(!taken);
  usable(_Btn_Recieve, reached);
  _obj_Badge.shown(reached && !taken);
}
void ListItem_AccumulatePayment::ClickRecive() { above<AccumulatePaymentCon>(*this).claim(step_); }
void ListItem_AccumulatePayment::ClickProduct() {
  above<AccumulatePaymentCon>(*this)._DetailsCon->show(steps().at(step_));
}

void AccumulatePayment_DetailsCon::show(const _TextData_AccumulatePayment& step) {
  Open();
  for (size_t i = 0; i < _ListItem_Detail.size(); ++i) {
    Reward reward = i < step._List_strData.size() ? rewardOf(step._List_strData[i]) : Reward{};
    const std::string name = ui::rewardText(reward);
    ListItem_AccumulatePayment_Detail& row = _ListItem_Detail[i];
    row.setActive(!name.empty());
    row._Text_Name = name;
    reward.count = 0;  // its name says how many
    ui::showReward(*row._ItemIcon, reward);
    row._ItemIcon->Text_Up = "";  // money would read "0"
    if (reward.kind == Reward::Money && reward.index == int(enum_CostType::Silver))
      row._ItemIcon->Image_ItemIcon.sprite("Goods_01");  // prices give it the diamonds' picture
  }
}

void AccumulatePaymentCon::showEvent(const EventData_1& event) {
  _Text_Period = "이벤트 기간 : " + events::periodText(event.uStartTime, event.uEndTime, "UI.EVENT.Period.UntilDay");
  _Text_Accumulate_Payment = tr("UI.EVENT.AccumulatePaymentEventCon.Current") + grouped(event.iVar1) + "원";
  size_t place = 0;
  for (const auto& [index, step] : steps()) {
    if (place == Steps.size()) break;
    const EventData_2* const row = GameMain::dic_Event_AccumulatePayment.find(int(place));
    Steps[place++].show(step, row && row->bReward, event.iVar1);
  }
  while (place < Steps.size()) Steps[place++].object().hide();
}
void AccumulatePaymentCon::claim(int step) {
  constexpr int aStep = 8;
  NetworkMain::EventReward(aStep, step, GameMain::dic_Event.at(kind).uEUnique);
}
void AccumulatePaymentCon::ClickShop() { BaseScreenUI::UIOpen(enum_UICon::UICon_CashShop, -1); }
