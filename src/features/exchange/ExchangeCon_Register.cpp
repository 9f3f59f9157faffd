#include "features/exchange/ExchangeCon_Register.h"

#include "core/Capacity.h"
#include "core/Items.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "features/exchange/Detail.h"
#include "features/exchange/ExchangeCon_Control_Enrollment.h"
#include "features/exchange/UICon_Exchange.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/Counter.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/Load.h"
#include "ui/items/UICon_Confirm_Win_Exchange.h"

// --- an offer of his

void ListItem_Exchange_Register::Set(const ExchangeItemData_New& offer) {
  using R = ExchangeCon_Register;
  DataKey = offer.m_ProductID;
  itemicon->SetItemIcon(offer.livedata);
  _TextName = exchange::nameOf(offer.livedata);
  _TextPrice = grouped(offer.m_Price);
  setOrHide(_Text_EachPrice, exchange::eachPrice(offer));
  _Obj_SpecialExchangeFlag.shown(offer._i32TradeType == 1);
  const bool sold = offer.m_iState == R::IsSold, over = offer.m_iState == R::TimeIsOver;
  _obj_Badge_Parent_RegistListITem.shown(sold);
  Obj_CoinImage_In_Button.shown(sold);
  _Btn_Confirm.look(sold || over ? "button.plain" : "button.quiet");  // quiet: takes it off the market
  _TextButton = sold ? grouped(offer.m_ReceiveDia) : tr(over ? "UI.Exchange.Item.Withdraw" : "UI.EXCHANGE.SELL.CANCLE");
  stopCountdown(_TextRemainTime);
  if (sold || over)
    _TextRemainTime = tr(sold ? "UI.EXCHANGE.SELL.SUCCESS" : "UI.EXCHANGE.SELL.TIMEOVER");
  else if (offer.m_dwLimitTime < GameMain::GetTImestampNowRealTime())
    _TextRemainTime = tr("UI.EXCHANGE.BASIC.TIME");  // what becomes of it, the server says
  else
    countdown(_TextRemainTime, offer.m_dwLimitTime, {}, timeLeftText);
}
void ListItem_Exchange_Register::ClickListItem() {
  auto& all = above<ExchangeCon_Register>(*this);
  const auto* offer = all.find(uint32_t(DataKey));
  if (!offer) return;
  all._infinitScroll.choose(DataKey);
  exchange::openDetail(*offer, enum_UICon_Item_DetailOpenType::Exchange_MySale);
}
void ListItem_Exchange_Register::ClickButton() { above<ExchangeCon_Register>(*this).act(uint32_t(DataKey)); }

// --- the bag

void ExchangeCon_Register::onBuilt() {
  _infinitScroll.fill([this](ListItem_Exchange_Register& row, int i) { row.Set(offers_.at(size_t(i))); });
  InfinitScroll->fSpacing = 14;
  InfinitScroll.fill([this](ListItem_Item_S& cell, int i) {
    const ItemLiveData_New* item =
        size_t(i) < listed_.size() ? GameMain::inventoryItems_New.find(listed_[size_t(i)]) : nullptr;
    cell.SetItem(item);
    cell.On_Off_BlurObj(item && refusal(*item));
  });
}
void ExchangeCon_Register::Open() {
  offers_.clear();  // they may be the other market's
  listKnown_ = false;
  _infinitScroll.choose({});
  draw();
  ClickMainTab(0);
  above<UICon_Exchange>(*this).askMine();
}
void ExchangeCon_Register::ClickMainTab(int kind) {
  if (!Tabs(Text_MainTab, MainTabSelected).pick(kind)) return;
  kind_ = kind;
  UpdateItem();
  InfinitScroll->ResetLine();
}
void ExchangeCon_Register::UpdateItem() {
  listed_ = counter::onTab(GameMain::inventoryItems_New, kind_);
  InfinitScroll.keep(std::max(listed_.size(), size_t(GameMain::inventoryCnt)));
  InfinitScroll.refresh();
  showLoad(Text_Weight, Image_InvenWeight, GameMain::GetInvenWeight());
  Text_SlotNum = fmt::format("{} / {}", GameMain::inventoryItems_New.size(), int(GameMain::inventoryCnt));
  _Obj_ButtonSlotAdd.shown(GameMain::inventoryCnt < counter::mostSlots(SlotsOf::Inventory));
}
void ExchangeCon_Register::ClickInvenPlus() { counter::askForSlots(SlotsOf::Inventory); }
const char* ExchangeCon_Register::refusal(const ItemLiveData_New& item) const {
  const bool inWorld = above<UICon_Exchange>(*this).zone() == ZoneTab::World;
  if (item.itemLock == ItemLock::Lock) return "UI.EXCHANGE.ERROR.MSG.4";
  if (!(inWorld ? items().IsCanWorldTradeItem(item.index, item.boundType)
                : items().IsCanTradeItem(item.index, item.boundType)))
    return "UI.EXCHANGE.ERROR.MSG.5";
  return GameMain::IsEquiped(item.unique, true) ? "UI.EXCHANGE.ERROR.MSG.6" : nullptr;
}
void ExchangeCon_Register::ClickListItem(SceneObject& cell) { offer(cell.need<ListItem_Item_S>().UlDataKey); }

void ExchangeCon_Register::offer(uint64_t unique) {
  constexpr int worldRank = 4;
  const GameMain::Owned owned = GameMain::owned(unique);
  if (!owned) return;
  const auto refuse = [](const char* message) { toast(tr(message)); };
  if (const char* const why = refusal(*owned.item)) return refuse(why);
  const auto isFull = [this] { return listKnown_ && int(offers_.size()) >= _iMaxTradeCount; };
  if (isFull()) {
    const int level = TextDataHolder::GetTextData_Define().number("ExchangeLimitLevel");
    return refuse(_iMaxTradeCount == 0 && player::level() < level ? "UI.EXCHANGE.ERROR.MSG.16"
                                                                  : "UI.EXCHANGE.ERROR.MSG.7");
  }
  const ZoneTab zone = above<UICon_Exchange>(*this).zone();
  if (zone == ZoneTab::World && owned.row->iItem_ItemRank < worldRank) return refuse("UI.EXCHANGE.ERROR.MSG.17");
  if (!certified()) return;
  const auto offers = [=](uint64_t item, int count, int64_t price, int tradeType, const std::string& code) {
    const ItemLiveData_New* held = GameMain::inventoryItems_New.find(item);
    if (!held) return;
    if (isFull()) return refuse("UI.EXCHANGE.ERROR.MSG.7");  // the one before has just come into the list
    CP_Trade_Process what{.m_iWorld = int(zone),
                          .m_iType = int(tradeType ? TradeType::ListWithPassword : TradeType::List),
                          .m_iItemIndex = held->index,
                          .u64ItemUnique = item,
                          .m_itemCount = count,
                          .m_Price = uint32_t(price),
                          ._i32TradeType = tradeType};
    if (tradeType) what.strSpecialPass = code;
    if (exchange::trade(what)) UIManager::UIClose(enum_UICon::UICon_Confirm_Enrollment);
  };
  UIManager::ConfirmWin_Enrollment(Asker(*this).hears(offers), unique);
}

// --- his offers

const ExchangeItemData_New* ExchangeCon_Register::find(uint32_t product) const {
  for (const ExchangeItemData_New& one : offers_)
    if (one.m_ProductID == product) return &one;
  return nullptr;
}
void ExchangeCon_Register::ExchangeMyListResult(const SP_Trade_My_ProductList& list) {
  if (list.m_iWorld != int(above<UICon_Exchange>(*this).zone())) return;
  offers_.clear();
  for (const Trade_MyItem_New& one : list.m_MyItemList)
    if (one.m_ProductID != 0 && !find(one.m_ProductID)) offers_.push_back(ExchangeItemData_New::from(one));
  for (const ExchangeItemData_New& one : offers_)
    exchange::reportDouble(one.livedata, SP_Trade_My_ProductList::protocolId, "ExchangeMyList");
  _iMaxTradeCount = list._i32MaxTradeCount;
  listKnown_ = true;
  settle();
}
void ExchangeCon_Register::draw() {
  _infinitScroll.keep(offers_.size());
  _infinitScroll.refresh();
  _Obj_ListNone.shown(listKnown_ && offers_.empty());
  Text_RegisterCount =
      tr("UI.EXCHANGE.SELL.CNT") + (listKnown_ ? fmt::format("({} / {})", offers_.size(), _iMaxTradeCount) : "");
  int64_t sum = 0;
  for (const ExchangeItemData_New& one : offers_) sum += one.m_ReceiveDia;
  Text_RewardValue = grouped(sum);
  usable(Image_RewardValue, sum != 0);
  _obj_Badge_Parent_ReciveButton.shown(sum != 0);
}
void ExchangeCon_Register::settle() {
  draw();
  auto& market = above<UICon_Exchange>(*this);
  const auto sold = [](const ExchangeItemData_New& one) { return one.m_iState == IsSold; };
  if (std::none_of(offers_.begin(), offers_.end(), sold)) BadgeManager_New::Update_Exchange_Off(market.zone());
  market.showSold();
}

CP_Trade_Process ExchangeCon_Register::about(TradeType type, uint32_t product) const {
  return {.m_iWorld = int(above<UICon_Exchange>(*this).zone()), .m_iType = int(type), .m_ProductID = product};
}
void ExchangeCon_Register::act(uint32_t product) {
  const ExchangeItemData_New* const offer = find(product);
  if (!offer) return;
  if (offer->m_iState == IsSold) return void(exchange::trade(about(TradeType::Collect, product)));
  const CP_Trade_Process back = about(TradeType::Withdraw, product);
  if (offer->m_iState == TimeIsOver) return void(exchange::trade(back));
  UIManager::Confirm_Win_Exchange(Asker(*this).hears([back](bool confirmed, uint32_t) {
    if (confirmed) exchange::trade(back);
  }),
                                  product, offer->livedata, tr("UI.EXCHANGE.USE.CANCEL.MSG.1"),
                                  tr("UI.EXCHANGE.UISE.CANCEL"), tr("UI.ConFirm.Cancel"), tr("UI.ConFirm.Check"), false,
                                  "");
}
void ExchangeCon_Register::ClickGetReward() {
  collectsAll_ = true;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  for (const ExchangeItemData_New& one : offers_)
    if (one.m_iState == IsSold) exchange::trade(about(TradeType::Collect, one.m_ProductID));
}
void ExchangeCon_Register::MyListItemProcessResult(TradeType type, uint32_t product, int result) {
  constexpr int soldMeanwhile = 278, noMoney = 262, noMoneyEither = 263;
  const bool allCollected = type == TradeType::Collect && !exchange::busy() && std::exchange(collectsAll_, false);
  const bool stale = allCollected || (type == TradeType::Withdraw && result == soldMeanwhile) ||
                     (type == TradeType::List && (result == 0 || result == noMoney || result == noMoneyEither));
  if (stale) above<UICon_Exchange>(*this).askMine();
  if (result == 0 && type == TradeType::List) _Obj_ListNone.hide();  // his offer is on its way into the list
  if (result != 0 || type == TradeType::List) return;
  std::erase_if(offers_, [product](const auto& one) { return one.m_ProductID == product; });
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  settle();
}
