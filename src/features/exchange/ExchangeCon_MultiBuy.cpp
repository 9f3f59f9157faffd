#include "features/exchange/ExchangeCon_MultiBuy.h"

#include "core/Numbers.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Follow.h"
#include "features/exchange/UICon_Exchange.h"

void ListItem_Exchange_MultiBuy::Set(const ExchangeItemData_New& offer, std::optional<int> result) {
  DataKey = offer.m_ProductID;
  itemIcon->SetItemIcon(offer.livedata);
  Text_Name = exchange::nameOf(offer.livedata);
  Text_Price = grouped(offer.m_Price);
  const bool stacks = itemIcon->itemInfo && itemIcon->itemInfo->iItem_OverlapMaxCnt > 1 && offer.livedata.qtx > 0;
  setOrHide(Text_Each_Price, stacks ? fmt::format("{} : {}", tr("SYSTEM.BASIC.TYPE.CNT.3"),
                                                  formatNumber(double(offer.m_Price) / offer.livedata.qtx))
                                    : "");
  Image_Button.sprite(result == 0 ? "glyph.check" : "glyph.close");
  Image_Button.color(result.value_or(0) == 0 ? colors::white : Color{1, 0, 0, 1});
}
void ListItem_Exchange_MultiBuy::ClickException() { above<ExchangeCon_MultiBuy>(*this).leaveOut(uint32_t(DataKey)); }

void ExchangeCon_MultiBuy::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { draw(); });
  _infinitScroll.fill([this](ListItem_Exchange_MultiBuy& row, int i) {
    const ExchangeItemData_New& offer = offers_.at(size_t(i));
    const auto result = results_.find(offer.m_ProductID);
    row.Set(offer, result == results_.end() ? std::nullopt : std::optional(result->second));
    row.Button_Exception.touchable(state_ == enumBuy_State::Ready);  // else it is but a mark
  });
}
void ExchangeCon_MultiBuy::Open(std::vector<ExchangeItemData_New> offers) {
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // it would lie over these, its button to buy over theirs
  UICon::Open();
  offers_ = std::move(offers);
  results_.clear();
  state_ = enumBuy_State::Ready;
  _infinitScroll.count(offers_.size());
  draw();
}
void ExchangeCon_MultiBuy::Close() {
  if (state_ == enumBuy_State::Processing) exchange::forgetWaiting();
  state_ = enumBuy_State::End;
  UICon::Close();
}
void ExchangeCon_MultiBuy::leaveOut(uint32_t product) {
  if (state_ != enumBuy_State::Ready) return;
  std::erase_if(offers_, [product](const auto& one) { return one.m_ProductID == product; });
  above<UICon_Exchange>(*this)._exchangeCon_Sale->mark(product);
  _infinitScroll.count(offers_.size());
  draw();
}

void ExchangeCon_MultiBuy::ClickBuy() {
  if (state_ == enumBuy_State::End) return Close();
  if (state_ == enumBuy_State::Processing || offers_.empty()) return;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // of one in the list
  const ZoneTab zone = above<UICon_Exchange>(*this).zone();
  for (const ExchangeItemData_New& one : offers_)
    if (!exchange::trade(exchange::buying(one.m_ProductID, zone))) return;
  state_ = enumBuy_State::Processing;
  draw();
}
void ExchangeCon_MultiBuy::ExchangePurchaseResult(uint32_t product, int result) {
  const auto its = [product](const ExchangeItemData_New& one) { return one.m_ProductID == product; };
  if (state_ != enumBuy_State::Processing || std::none_of(offers_.begin(), offers_.end(), its)) return;
  results_[product] = result;
  _infinitScroll.refresh();
  if (results_.size() >= offers_.size()) finish();
}
void ExchangeCon_MultiBuy::onFrame() {  // an answer may get lost
  if (state_ == enumBuy_State::Processing && !exchange::busy()) finish();
}
void ExchangeCon_MultiBuy::finish() {
  exchange::forgetWaiting();  // a late answer must not send the rest
  state_ = enumBuy_State::End;
  draw();
  above<UICon_Exchange>(*this).refresh();  // what was refused may be gone
}

void ExchangeCon_MultiBuy::draw() {
  const bool ready = state_ == enumBuy_State::Ready, buys = state_ == enumBuy_State::Processing;
  int64_t sum = 0;
  for (const ExchangeItemData_New& one : offers_) sum += one.m_Price;
  const bool bought = std::any_of(results_.begin(), results_.end(), [](const auto& one) { return one.second == 0; });
  _Obj_LeftButton.shown(ready);
  _Obj_OnRightButton_Image_Gold.shown(ready);
  showPrice(Text_NeedMoney, sum, GameMain::rubies);
  Text_Help = tr("UI.EXCHANGE_MULTI_BUY.HELP", {{"<COUNT>", std::to_string(offers_.size())}});
  Text_RightButton = tr(ready    ? "UI.STORE.Buy"
                        : buys   ? "SYSTEM.BASIC.BUYING"
                        : bought ? "SYSTEM.BASIC.BUY.SUCCESS"
                                 : "SYSTEM.BASIC.BUY.FAIL");
  Image_Button.look(ready || buys || bought ? "button" : "button.plain");
  usable(Image_Button, !buys && !offers_.empty());
  _infinitScroll.refresh();
}
