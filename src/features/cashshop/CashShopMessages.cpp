#include "features/cashshop/CashShopMessages.h"

#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "features/cashshop/UICon_CashShop.h"
#include "features/cashshop/older/CashShopUIContainer.h"
#include "features/events/pass/Passes.h"
#include "net/Handler.h"
#include "net/packets/Quests.h"
#include "ui/Helpers.h"
#include "ui/framework/Gates.h"
#include "ui/framework/OlderWindows.h"

namespace {
const net::Reply onInfo(&NetworkProcess::ReceiveCashShopInfo), onConfirm(&NetworkProcess::ReceiveCashConfirm),
    onBuy(&NetworkProcess::ReceiveBuyCashShop), onLocker(&NetworkProcess::ReceiveCashShopLockerList),
    onLockerOut(&NetworkProcess::ReceiveCashShopLockerOut);

const net::After onMileage(+[](const SP_MILEAGE&) {
  if (auto* shop = shown<UICon_CashShop>()) shop->showMileage();
  if (auto* shop = older::shown<CashShopUIContainer>()) shop->showStorage();
});
const net::After onNewDay(+[](const SP_Quest_Init&) {  // what he had enough of is for sale again
  if (shown<UICon_CashShop>()) NetworkMain::GetCashShopInfo(NetworkMain::sameTab);
});
const net::After onServers(+[](const SP_ServerMoveInfo& servers) {
  if (auto* shop = shown<UICon_CashShop>()) shop->showServers(servers);
  if (auto* shop = older::shown<CashShopUIContainer>()) shop->SetServerList(servers);
});

TextData_CashShop& catalogue() { return TextDataHolder::GetTextData_CashShop(); }
// What was asked to come out of the storage: its answer doesn't say.
State<std::pair<ItemGainType, uint32_t>> asked = fresh;
}  // namespace

State<int> NetworkMain::iCashShopTab = fresh;

void NetworkMain::GetCashShopInfo(int tab) {
  iCashShopTab = tab;
  GameMain::bOpenCashShopFromContents = false;  // a wish whose answer never came
  Log::log("CM_CASHSHOPINFO : ");
  request(UILock::GetCashShopLockerList, CP_CashShopInfo{});
}
void NetworkMain::CashConfirm(int cashID) {
  Log::log("CM_CASH_CONFIRM : ");
  request(UILock::CashConfirm, CP_Cash_Confirm{.CashShopID = cashID});
}
void NetworkMain::BuyCashShop(int csidx, int cnt) {
  catalogue()._SaveLimit_CashShop = cashshop::productOf(csidx);
  catalogue().iCnt = cnt;
  Log::log("CM_BUYCASHSHOP :  / {}", csidx);
  request(UILock::BuyCashShop, CP_BuyCashShop{.iCSIDX = csidx, .iBuyCnt = cnt});
}
void NetworkMain::GetCashShopLockerList() {
  Log::log("CM_CASHSHOPLOCKER_LIST : ");
  request(UILock::GetCashShopLockerList, CP_CashShopLockerList{});
}
void NetworkMain::CashShopLockerOut(uint32_t uLUnique, ItemGainType type) {
  asked = {type, uLUnique};
  Log::log("CM_CASHSHOPLOCKER_OUT :  / {} / {}", int(type), uLUnique);
  request(UILock::CashShopLockerOut, CP_CashShopLockerOut{.iType = int(type), .uLockerUnique = uLUnique});
}
void NetworkMain::SendServerMoveInfo() {
  Log::log("CM_SERVER_MOVE_INFO : ");
  request(UILock::CashConfirm, CP_ServerMoveInfo{});
}

void NetworkProcess::ReceiveCashShopInfo(const SP_CashShopInfo& info) {
  catalogue().Textdata_LimitSetting();
  catalogue().Textdata_StepUpSetting();
  for (const CashShopInfo_Limit& one : info.CashShopInfo_Limit) {
    if (one.CSIDX == 0) continue;
    if (!catalogue().dic_LimitItem.contains(one.CSIDX)) Log::log("캐시샵 상품 추가 : {}", one.CSIDX);
    catalogue().dic_LimitItem.set(one.CSIDX, one.byVar);
    catalogue().dic_BuyList.set(one.CSIDX, one.byVar);
  }
  std::erase_if(cashshop::inStore, [](const auto& one) {
    const auto& [product, paid] = one;  // it has come while the line was down, maybe in a month that is over
    const cashshop::Product* const its = cashshop::productOf(product);
    const bool countsAnew = !its || its->iCashShop_LimitTime_Type != 0;
    return paid.number <= catalogue().dic_LimitItem.get(product) || (countsAnew && paid.on != cashshop::today());
  });
  cashshop::takeDiscounts(info.CashShopInfo_Sale);
  GameMain::mileage = info.iMileage;
  if (NetworkMain::iCashShopTab == NetworkMain::sameTab) {
    if (auto* shop = shown<UICon_CashShop>()) shop->limitsChanged();
    return;
  }
  NetworkMain::GetCashShopLockerList();
  if (UIManager::refusesHidden(enum_UICon::UICon_CashShop)) return;
  withScreen<UICon_CashShop>([](UICon_CashShop& shop) { shop.Open(); });
}
void NetworkProcess::ReceiveCashConfirm(const SP_Cash_Confirm& reply) {
  if (auto* shop = shown<UICon_CashShop>()) shop->CashConfirm(reply.Result);
}

void NetworkProcess::ReceiveBuyCashShop(const SP_BuyCashShop& bought) {
  cashshop::inStore.extract(bought.iCSIDX);  // one of them
  auto* shop = shown<UICon_CashShop>();
  if (shop) shop->Control_GoodsDetail->Close();
  if (failed(bought.iResult)) return;
  const cashshop::Product* product = cashshop::productOf(bought.iCSIDX);
  if (!product) product = catalogue()._SaveLimit_CashShop;
  if (!product) return Log::log("에러 발생 : {}", bought.iCSIDX);
  const int count = product == catalogue()._SaveLimit_CashShop ? catalogue().iCnt : 1;
  catalogue().dic_BuyList[product->iCashShop_Index] += count;
  if (int* counted = catalogue().dic_LimitItem.find(product->iCashShop_Index)) *counted += count;
  passes::bought(product->iCashShop_Index);
  NetworkMain::GetCashShopLockerList();
  if (auto* older = older::shown<CashShopUIContainer>()) return older->BuyCashShopResult(*product);
  if (cashshop::isTransfer(*product)) return Control_ServerChange::BuyServerChange();
  if (shop) return shop->bought(*product);
  if (!cashshop::isDraw(*product)) toastGood(tr("UI.CASHSHOP.SUCCESS.MSG.1"));  // he went on while he paid
}

void NetworkProcess::ReceiveCashShopLockerList(const SP_CashShopLockerList& list) {
  if (failed(list.iResult)) return;
  catalogue().SetStorageData(list.cashShopLocker);
  if (auto* shop = shown<UICon_CashShop>()) shop->Storage_BadgeUpdate();
}
void NetworkProcess::ReceiveCashShopLockerOut(const SP_CashShopLockerOut& reply) {
  if (failed(reply.iResult)) return;
  catalogue().StorageData_Delete(asked.first, asked.second);
  toastGood(tr("UI.GET.LOCKER.ITEM.ERROR.MSG.1"));
  if (auto* shop = shown<UICon_CashShop>()) shop->Storage_BadgeUpdate();
  // The list has 100 places, and what the bag has no room for stays.
  if (asked.first == ItemGainType::All) NetworkMain::GetCashShopLockerList();
}
