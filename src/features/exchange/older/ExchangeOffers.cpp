#include "features/exchange/older/ExchangeOffers.h"

#include "core/TimeTexts.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/exchange/older/ExchangeUIContainer.h"

void ExchangeOffer::SetListItem(const ExchangeItemData_New& offer) {
  const ItemLiveData_New& item = offer.livedata;
  const auto* const row = items().find(item.index);
  const bool counted = row && row->iItem_EquipType != int(enum_Item_EquipType::Equip);
  DataKey = offer.m_ProductID;
  ItemIcon->SetItemIcon(&item, ::ItemIcon::Nothing, false);
  Text_Name = exchange::nameOf(item);
  Text_Job = items().GetItem_Job(item.index);
  Text_Cnt = counted ? std::to_string(item.qtx) : "";
  Text_TotalDia = grouped(offer.m_Price);
  setOrHide(Text_EachDia, exchange::eachPrice(offer));
}

void ListItem_Exchange_Search::Set(const ExchangeItemData_New& offer) {
  SetListItem(offer);
  countdown(
      Text_Time, offer.m_dwLimitTime,
      [row = Ref<ListItem_Exchange_Search>(this), product = offer.m_ProductID] {
        if (row) above<ExchangeUIContainer>(*row).SearchListItemTimeOut(product);
      },
      timeLeftText);
}
void ListItem_Exchange_Search::ClickListItem() {
  above<ExchangeUIContainer>(*this).Set_Image_Selected(uint32_t(DataKey));
}

void ListItem_Exchange_MyRegist::Set(const ExchangeItemData_New& offer) {
  struct {
    const char *time, *button, *look;
  } constexpr states[] = {{"", "판매취소", "button.quiet"},
                          {"판매완료", "판매대금 회수", "button.plain"},
                          {"판매시간 만료", "아이템 회수", "button.plain"}};
  SetListItem(offer);
  const auto& state = states[std::clamp(offer.m_iState, 0, 2)];
  Text_BtnMyRegist = state.button;
  Button_Type1_MyRegist.look(state.look);
  stopCountdown(Text_Time);
  if (*state.time) return void(Text_Time = state.time);
  countdown(
      Text_Time, offer.m_dwLimitTime,
      [row = Ref<ListItem_Exchange_MyRegist>(this), product = offer.m_ProductID] {
        if (row) above<ExchangeUIContainer>(*row).MyListItemTimeOut(product);
      },
      timeLeftText);
}
void ListItem_Exchange_MyRegist::ClickMyRegist() {
  above<ExchangeUIContainer>(*this).ClickMyListItem(uint32_t(DataKey));
}
