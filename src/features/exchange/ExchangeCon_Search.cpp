#include "features/exchange/ExchangeCon_Search.h"

#include "features/exchange/UICon_Exchange.h"
#include "ui/items/ItemTexts.h"

void ListItem_Exchange_SearchName::Set(int item) {
  DataKey = item;
  itemicon->SetItemIcon(item, false, 0);
  ui::nameItem(*itemicon, Text_Name);
}
void ListItem_Exchange_SearchName::ClickListItem() {
  auto& market = above<UICon_Exchange>(*this);
  market._exchangeCon_Search->Close();
  market.Serch_Item_Index(int(DataKey));
}

void ExchangeCon_Search::onBuilt() {
  _inputField.onEdit([this](const std::string&) { FindItem(); });
  _infinitScroll.fill([this](ListItem_Exchange_SearchName& row, int i) { row.Set(found_.at(size_t(i))); });
}
void ExchangeCon_Search::Open() {
  show();
  object().setLastSibling();
  _inputField.setQuietly("");
  _inputField.control().focus();
  FindItem();
}
void ExchangeCon_Search::FindItem() {
  const std::string part = _inputField.text();
  found_ = above<UICon_Exchange>(*this).kinds().named(part);
  _infinitScroll.count(found_.size());
  Obj_Conter_Text.shown(found_.empty());
  Text_Conter_Text = tr(part.empty() ? "UI.EXCHANGE.ERROR.MSG.10" : "UI.EXCHANGE.ERROR.MSG.9");
}
