#include "features/exchange/Trades.h"

#include "core/Hub.h"
#include "core/Items.h"
#include "core/Player.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "features/exchange/Detail.h"
#include "features/exchange/UICon_Exchange.h"
#include "features/exchange/older/ExchangeUIContainer.h"
#include "login/TimeStamps.h"
#include "net/Handler.h"
#include "net/session/WorldHooks.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/HudPanel.h"
#include "ui/items/UICon_Confirm_Win_Exchange.h"

namespace {
using T = TradeType;
using exchange::market, exchange::trade;
ExchangeUIContainer* olderMarket() { return older::shown<ExchangeUIContainer>(); }

struct Line {
  std::deque<CP_Trade_Process> trades;  // the first is with the server
  double since = 0;
};
State<Line> line = fresh;
constexpr double patience = 20;  // then its answer is lost
State<bool> unsure = fresh;      // it may still come, and be taken for that to a newer trade

void note(const CP_Trade_Process& what) {  // all but its password
  Log::log("CM_TRADE_PROCESS1 :  / {} / {} / {} / {} / {} / {} / {} / {} / {} / {} / {} / {} / {}", what.m_iType,
           what.strSearch, what.m_wCategorie_1, what.m_wCategorie_2, what.m_bySort, what.m_iRequestPageNum,
           what.m_ProductID, what.m_iItemIndex, what.u64ItemUnique, what.m_itemCount, what.m_Price, what.m_iWorld,
           what._i32TradeType);
  Log::log("CM_TRADE_PROCESS2 :  / {} / {} / {} / {} / {}", what.m_byQuaility, what.m_byRank, what.m_byElementType,
           what.m_byElementEnchantMin, what.m_byElementEnchantMax);
  Log::log("CM_TRADE_PROCESS3 :  / {} / {} / {} / {} / {} / {} / {}", what.m_byEnchantMin, what.m_byEnchantMax,
           what.m_bySoketCountMin, what.m_bySoketCountMax, what.m_byIdentity_1, what.m_byIdentity_2,
           what.m_byIdentity_3);
}
void sendFirst() {
  line.since = Clock::realTime();
  note(line.trades.front());
  request(UILock::ExchangeProcess, line.trades.front());
}

// With a password or without it is the same trade.
T plain(int type) {
  return T(type) == T::ListWithPassword ? T::List : T(type) == T::BuyWithPassword ? T::Buy : T(type);
}
std::optional<CP_Trade_Process> answered(T type) {
  if (line.trades.empty() || plain(line.trades.front().m_iType) != type) return {};
  const CP_Trade_Process asked = line.trades.front();
  line.trades.pop_front();
  UIManager::UILock_Off(UILock::ExchangeProcess);
  if (!line.trades.empty()) sendFirst();
  return asked;
}

// --- refusals

enum class How { Toast, Window, Closes, Refreshes };
struct Refusal {
  T type;
  std::vector<int> results;  // none: all others
  How how;
  const char* text;
};
#define MSG(number) "UI.EXCAHNGE.PROCESS.MSG." #number
const Refusal refusals[] = {{T::List, {259}, How::Toast, MSG(5)},
                            {T::List, {262, 263}, How::Window, "SYSTEM.ERROR.Coin.Use.1"},
                            {T::List, {267}, How::Toast, MSG(6)},
                            {T::List, {269}, How::Window, MSG(8)},
                            {T::List, {270}, How::Window, MSG(9)},
                            {T::List, {274}, How::Window, MSG(7)},
                            {T::List, {}, How::Window, MSG(11)},
                            {T::Withdraw, {272, 281}, How::Window, "SYSTEM.INVENTORY.ERROR.MSG.1"},
                            {T::Withdraw, {277}, How::Window, MSG(12)},
                            {T::Withdraw, {278}, How::Window, MSG(13)},
                            {T::Buy, {1}, How::Refreshes, MSG(15)},
                            {T::Buy, {272, 274}, How::Toast, "SYSTEM.INVENTORY.ERROR.MSG.1"},
                            {T::Buy, {277}, How::Window, MSG(16)},
                            {T::Buy, {280}, How::Toast, MSG(17)},
                            {T::Buy, {281}, How::Toast, "SYSTEM.ERROR.NotEnoughGoods"},
                            {T::Buy, {282}, How::Window, MSG(18)},
                            {T::Collect, {}, How::Window, MSG(20)}};
#undef MSG
void closeMarket() {
  if (auto* screen = market()) screen->Close();
  if (auto* older = olderMarket()) older->Close();
}
void refuse(T type, int result) {
  constexpr int closed = 260;
  if (result == closed && type <= T::Collect) return closeMarket(), tell(tr("UI.EXCAHNGE.PROCESS.MSG.10"));
  for (const Refusal& one : refusals) {
    const bool its = one.results.empty() || std::count(one.results.begin(), one.results.end(), result);
    if (one.type != type || !its) continue;
    if (one.how == How::Toast) return toast(tr(one.text));
    if (one.how == How::Window) return tell(tr(one.text));
    return tell(*GameMain::instance, tr(one.text), [] {
      if (auto* screen = market()) screen->refresh();
    });
  }
  const bool known = TextDataHolder::GetTextData_ErrorMsg().m_dicTextData_ErrorMsg.contains(result);
  if (type == T::Buy && !known) return toast(tr("UI.EXCAHNGE.PROCESS.MSG.19"));
  failed(result);
}
// The account may not trade; until when, and why.
bool barred(const SP_Trade_Process& reply) {
  constexpr int restricted = 284, banned = 285;
  std::string text;
  if (reply.m_iResult == restricted) text = tr("UI.EXCAHNGE.PROCESS.MSG.4") + std::string(reply._strTradeLockMsg);
  if (reply.m_iResult == banned)
    text = fmt::format("거래소 이용이 제한된 계정입니다.\n<color=#FF0000>{}{} {} : {} </color>",
                       tr("SYSTEM.BAN.REASON"), std::string(reply._strTradeLockMsg), tr("SYSTEM.BAN_RELESE_TIME"),
                       dayAndMinute(reply._ui32TradeLockTime));
  if (text.empty()) return false;
  tell(*GameMain::instance, text, closeMarket);
  return true;
}

const net::Handler onTrade(+[](const SP_Trade_Process& reply) {
  const T type = plain(reply.m_iType);
  if (type == T::Sold) {  // news: it ends no request
    BadgeManager_New::Change_Trade_State(true);
    if (auto* screen = market()) screen->askMine();
    if (auto* older = olderMarket()) older->GetExchangeItemMyList();
    return;
  }
  const auto asked = answered(type);
  const bool done = reply.m_iResult == 0;
  if (done && type == T::Withdraw) toast(tr("UI.EXCAHNGE.PROCESS.MSG.2"));
  if (done && type == T::Buy) {
    toastGood(tr("UI.EXCAHNGE.PROCESS.MSG.1"));
    GameMain::Check_inventoty_Storage_UniqueOverLap(
        fmt::format("NetworkMain -ExchangeProcess_NewResult_New  type : {} / {}", reply.m_iType, reply.m_iResult));
  }
  if (done && type == T::Collect) toastGood(tr("UI.EXCAHNGE.PROCESS.MSG.3"));
  if (!done && !barred(reply)) refuse(type, reply.m_iResult);
  auto* const screen = market();
  if (screen && asked) screen->traded(type, asked->m_ProductID, reply.m_iResult);
  auto* const older = olderMarket();
  if (older && asked) older->traded(type, asked->m_ProductID, reply.m_iResult);
  if (screen && unsure) screen->refresh();  // only the lists can tell what has become of which
  if (older && unsure) older->refresh();
  if (!asked) unsure = false;
});

const net::Handler onMine(+[](const SP_Trade_My_ProductList& list) {
  if (auto* screen = market()) screen->_exchangeCon_Register->ExchangeMyListResult(list);
  if (auto* older = older::held<ExchangeUIContainer>().get()) older->ExchangeMyListResult(list);  // it marks the menu
});
State<bool> listWaits = fresh;  // the newest question for one: what comes now answers an earlier one
const net::Handler onPage(+[](const SP_Trade_ProductList& page) {
  if (listWaits) return;
  if (auto* screen = market()) screen->ExchangeListResult(page);
  if (auto* older = olderMarket()) older->ExchangeListResult(page);
});
const net::Handler onHistory(+[](const SP_Trade_Sell_List& page) {
  if (auto* screen = market()) screen->_exchangeCon_History->Get(page);
});
const net::Handler onRecord(+[](const SP_Trade_Index_Log_List& page) {
  if (auto* screen = market()) screen->_exchangeCon_Sale->GetIndexHistory(page);
});
const net::Handler onKind(+[](const SP_TRADE_PRODUCT_ITEMINDEX& one) {
  if (auto* screen = market()) screen->ExchangeListResult(one);
});
const net::Handler onPrice(+[](const SP_TRADE_PRICE_INFO& price) { exchange::showPrice(price); });
const net::Handler onFavorites(+[](const SP_SET_TRADE_FAVORITE& list) {
  GameMain::tradeFavorite.clear();
  for (const int32_t one : list._i32TradeFavoriteList)
    if (one != 0 && items().find(one)) GameMain::tradeFavorite.push_back(one);
  if (auto* screen = market()) screen->ChangeFavorite();
});
const net::Handler onRecommended(+[](const SP_TRADE_Recommandation_ItemIndex& told) {
  if (auto* screen = market()) screen->ReQuest_Recent_RegistItem_Result(told);
});

State<double> nextList = fresh;  // real time

struct Trades : HudPanel {
  void OnWorldEntered() override { line.trades.clear(), unsure = false; }  // nothing asked on a lost line is answered
};
HUD_PANEL(Trades, "", 96)
}  // namespace

void hud::closeOldExchange() { closeMarket(); }

// --- what changes hands

bool exchange::trade(const CP_Trade_Process& what) {
  const T type = plain(what.m_iType);
  const bool takesGoods = type == T::List || type == T::Buy;  // what is the player's he gets back in any case
  if (takesGoods &&
      (!certified() || GameMain::Check_inventoty_Storage_UniqueOverLap("NetworkMain -ExchangeProcess_New ")))
    return false;
  if (!line.trades.empty() && !busy()) {
    line.trades.clear();
    unsure = true;
  }
  const auto same = [&](const CP_Trade_Process& one) {
    return one.m_iType == what.m_iType && one.m_ProductID == what.m_ProductID &&
           one.u64ItemUnique == what.u64ItemUnique;
  };
  if (std::any_of(line.trades.begin(), line.trades.end(), same)) return true;  // it is asked for already
  line.trades.push_back(what);
  if (line.trades.size() == 1) sendFirst();
  return true;
}
bool exchange::busy() { return !line.trades.empty() && Clock::realTime() - line.since <= patience; }
void exchange::forgetWaiting() {
  if (line.trades.size() > 1) line.trades.resize(1);
}
CP_Trade_Process exchange::buying(uint32_t product, ZoneTab zone, const std::string& password) {
  CP_Trade_Process what{.m_iWorld = int(zone),
                        .m_iType = int(password.empty() ? T::Buy : T::BuyWithPassword),
                        .m_ProductID = product,
                        ._i32TradeType = !password.empty()};
  what.strSpecialPass = password;
  return what;
}

// --- questions

void exchange::ask(const CP_Trade_Process& what) {
  note(what);
  NetworkMain::SendPacket(what);
}
constexpr const char* listCall = "exchange list";
void exchange::forgetList() {
  GameMain::instance->cancelCalls(listCall);
  listWaits = false;
}
void exchange::askList(const CP_Trade_Process& what) {
  forgetList();
  const bool isPaced = T(what.m_iType) == T::Listings || T(what.m_iType) == T::Kinds;
  const auto send = [what, isPaced] {
    if (isPaced)  // counted from what was sent: who taps on while a list waits gets it no later
      nextList = Clock::realTime() + TextDataHolder::GetTextData_Define().number<float>("ExchangeListTimeInterval");
    listWaits = false;
    ask(what);
  };
  const double wait = T(what.m_iType) == T::Listings ? nextList - Clock::realTime() : 0;
  listWaits = wait > 0;
  listWaits ? GameMain::instance->callLater(listCall, float(wait), send) : send();
}
void NetworkMain::Set_Trade_Favorite(int type, int item) {
  Log::log("CP_SET_TRADE_FAVORITE : {} / {}", type, item);
  SendPacket(CP_SET_TRADE_FAVORITE{._i32Type = type, ._i32IntemIndex = item});
}
void NetworkMain::Exchange_Trade_Favorite_Info(ZoneTab zone, int item) {
  if (!items().find(item)) return;
  Log::log("CP_TRADE_FAVORITE_INFO : {} / {}", int(zone), item);
  SendPacket(CP_TRADE_FAVORITE_INFO{._i32World = int(zone), ._i32FavoriteItemIndex = item});
}
bool exchange::isFavorite(int item) { return holds(GameMain::tradeFavorite, item); }
void exchange::markFavorite(int item) {
  constexpr size_t most = 20;
  constexpr int add = 1, remove = 2;
  if (!items().find(item)) return;
  const bool marked = isFavorite(item);
  if (!marked && GameMain::tradeFavorite.size() >= most) return toast(tr("UI.EXCHANGE.BOOKMARK.MAX"));
  NetworkMain::Set_Trade_Favorite(marked ? remove : add, item);
}

void exchange::reportDouble(const ItemLiveData_New& item, int packet, const char* position) {
  const auto* row = items().find(item.index);
  if (!row || row->iItem_EquipType != int(enum_Item_EquipType::Equip) || !GameMain::ownedAnywhere(item.unique)) return;
  NetworkMain::ServerLog("Item Unique duplicates",
                         fmt::format("Item Index - {}, Item Unique - {}, Packet - {}, Position - {}", item.index,
                                     item.unique, packet, position),
                         LogType::Error);
}

// --- offers

ExchangeItemData_New ExchangeItemData_New::from(const Trade_Item_New& one) {
  return {
      one.m_ProductID, 0, one.m_dwLimitTime, one.m_Price, 0, one._i32TradeType, ItemLiveData_New::from(one.m_ItemInfo)};
}
ExchangeItemData_New ExchangeItemData_New::from(const Trade_MyItem_New& one) {
  return {one.m_ProductID,
          one.m_iState,
          one.m_dwLimitTime,
          one.m_Price,
          one.m_ReceiveDia,
          one._i32TradeType,
          ItemLiveData_New::from(one.m_ItemInfo),
          one.m_Tax};
}
ExchangeItemData_New ExchangeItemData_New::from(const Trade_Sell_Item& one) {
  return {one.m_ProductID,
          one._i32_Type,
          one.m_ui32LogTime,
          one.m_Price,
          one.m_ui32SellReward,
          one._i32TradeType,
          ItemLiveData_New::from(one.m_ItemInfo)};
}

std::string exchange::nameOf(const ItemLiveData_New& item) {
  const auto* row = items().find(item.index);
  if (!row) return {};
  return UIManager::RichTextColor(UIManager::Get_enum_TextColor_Rank(row->iItem_ItemRank),
                                  items().GetItemName(item.index, item.boundType, item.reinforcement, false));
}
std::string exchange::eachPrice(const ExchangeItemData_New& offer) {
  const auto* row = items().find(offer.livedata.index);
  if (!row || row->iItem_EquipType == int(enum_Item_EquipType::Equip) || offer.livedata.qtx < 1) return {};
  const double each = double(offer.m_Price) / offer.livedata.qtx;
  return fmt::format("({} : {})", tr("SYSTEM.BASIC.TYPE.CNT.3"),
                     each < 1 ? fmt::format("{:.3f}", each) : formatNumber(each));
}

std::string exchange::effectOf(int item, int reinforcement, int quality) {
  constexpr int itsKind = 2;  // where it has no effect
  const auto* row = items().find(item);
  if (!row) return {};
  std::string text = items().GetItem_BaseEffectExplain(item, reinforcement, quality, itsKind);
  if (row->iItem_EquipType != int(enum_Item_EquipType::Equip)) return text;
  const auto value = [&](int index, int upgrade, int quality) {  // as its details say
    return items().GetItem_StatDiff_New(index, quality, upgrade).get(row->iFirstStat).GetValue();
  };
  const int its = value(item, reinforcement, quality);
  if (its != 0) text = items().GetStatData(row->iFirstStat, its);
  const GameMain::Owned worn = GameMain::owned(GameMain::CheckEquipItem(ItemEquipPos_New(row->iItem_EquipLoc)));
  const bool compares = worn && worn.row->iItem_Job == row->iItem_Job;
  if (!compares && row->iItem_Job != player::jobBit()) return text;
  const int gain =
      its - (compares ? value(worn.item->index, worn.item->reinforcement, std::max(1, worn.item->_iQuelity)) : 0);
  return text + (gain > 0   ? fmt::format("<color=#5AFF32> (▲{})</color>", gain)
                 : gain < 0 ? fmt::format("<color=#FF0000> (▼{})</color>", -gain)
                            : "<color=#989898> (-)</color>");
}
