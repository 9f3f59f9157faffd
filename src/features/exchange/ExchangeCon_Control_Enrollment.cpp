#include "features/exchange/ExchangeCon_Control_Enrollment.h"

#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/InputState.h"
#include "engine/base/TextUnits.h"
#include "features/exchange/UICon_Exchange.h"
#include "features/shop/ShopMessages.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

WINDOW(UICon_Confirm_Enrollment, ExcgangeCon_Control_Enrollment, Small, UIHigh, 0)
OPENS(ConfirmWin_Enrollment, ExcgangeCon_Control_Enrollment, Register)

namespace {
constexpr int64_t highestPrice = 2'000'000'000;
constexpr int leastAtHome = 10, leastInWorld = 100, secretRank = 5;
constexpr size_t codeLength = 6;
}  // namespace

void ExcgangeCon_Control_Enrollment::onBuilt() {
  _Special_Code.onEdit([this](const std::string&) { draw(); });
  for (Widget* input : {&Input_CurCount, &Input_CurPrice}) input->onEndEdit([this](const std::string&) { InputNum(); });
}
bool ExcgangeCon_Control_Enrollment::inWorld() const {
  const auto* market = exchange::market();
  return market && market->zone() == ZoneTab::World;
}

void ExcgangeCon_Control_Enrollment::Register(Delegate__Confirm_Exchange_Register registered, uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item) return;
  Open();
  registered_ = std::move(registered);
  ItemIcon_New->SetItemIcon(*item.item);
  Text_ItemName = exchange::nameOf(*item.item);
  count_ = {1, std::max(1, item.item->qtx)};
  price_ = {inWorld() ? leastInWorld : leastAtHome, highestPrice};
  _control_Confirm.hide();
  _Special_Check.setQuietly(0.f);
  _Special_Code.setQuietly("");
  const int special = TextDataHolder::GetTextData_ItemInfo().GetSpecialExchangeItemIndex();
  _Special_ItemIcon->object().setActive(special > 0);
  if (special > 0) _Special_ItemIcon->SetItemIcon(special, false, 0);
  const int held = special > 0 ? GameMain::GetItemInvenCnt(special, false) : 0;
  _Text_SpecialItemCnt = fmt::format("{}/1", held > 0 ? std::to_string(held) : "<color=#ff0000>0</color>");
  for (Widget* price : {&Text_CurMinumimPrice, &Text_LastTradePrice, &Text_MonthPrice}) *price = "...";
  exchange::ask({.m_iWorld = inWorld(), .m_iType = int(TradeType::PriceToList), .m_iItemIndex = item.item->index});
  _Text_Explain = tr("UI.EXCHANGE.ERROR.MSG.11");
  NetworkMain::Tax();  // it may have changed since the market opened
  ClickType(ClickMode::Price);
}
void ExcgangeCon_Control_Enrollment::Close() {
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  UICon::Close();
}
void ExcgangeCon_Control_Enrollment::SetMarketPrice(const SP_TRADE_PRICE_INFO& price) {
  if (price._i32ItemIndex != ItemIcon_New->index) return;
  Text_CurMinumimPrice = formatNumber(price._fLowPrice);
  Text_LastTradePrice = formatNumber(price._fLastPrice);
  Text_MonthPrice = formatNumber(price._fAverageMonth);
}
void ExcgangeCon_Control_Enrollment::SetTax() {
  if (const auto* market = exchange::market())
    _Text_Explain = tr("UI.EXCHANGE.ERROR.MSG.12", {{"{val}", std::to_string(market->tax())}});
}
// The hunt that goes on behind it takes some of them, too.
void ExcgangeCon_Control_Enrollment::OnItemsChanged() {
  const ItemLiveData_New* held = GameMain::inventoryItems_New.find(ItemIcon_New->unique());
  if (!held) return Close();
  ItemIcon_New->SetItemIcon(*held);
  count_.most = std::max(1, held->qtx);
  if (count_.value <= count_.most) return;
  _control_Confirm.hide();  // he looks at it once more
  InputNum();               // with what he is typing
}

// --- amounts

void ExcgangeCon_Control_Enrollment::ClickType(ClickMode mode) {
  mode_ = mode;
  fresh_ = true;
  draw();
  Text_Count = std::to_string(edited().value);  // as it will be typed; grouped once it changes
}
void ExcgangeCon_Control_Enrollment::set(Amount& amount, int64_t value) {
  amount.value = std::clamp<int64_t>(value, 0, amount.most);
  draw();
}
void ExcgangeCon_Control_Enrollment::SetPassword(const std::string& code) {
  _Special_Code.setQuietly(code.substr(0, codeLength));
  draw();
}
void ExcgangeCon_Control_Enrollment::ClickNum(int digit) {
  const bool anew = std::exchange(fresh_, false);
  if (mode_ == ClickMode::Password) return SetPassword((anew ? "" : _Special_Code.text()) + std::to_string(digit));
  set(edited(), (anew ? 0 : edited().value * 10) + digit);
}
void ExcgangeCon_Control_Enrollment::ClickZero() { mode_ == ClickMode::Password ? SetPassword("") : set(edited(), 0); }
void ExcgangeCon_Control_Enrollment::ClickPlus(int step) {
  if (mode_ != ClickMode::Password && count_.value > 0 && price_.value > 0) set(edited(), edited().value + step);
}
void ExcgangeCon_Control_Enrollment::ClickMax() {
  if (mode_ == ClickMode::Count) set(count_, count_.most);
}
void ExcgangeCon_Control_Enrollment::InputNum() {
  const auto typed = [](Widget& input) { return numberOr<int64_t>(input.text(), 0); };
  count_.value = std::clamp<int64_t>(typed(Input_CurCount), 0, count_.most);
  price_.value = std::clamp<int64_t>(typed(Input_CurPrice), 0, price_.most);
  draw();
}
void ExcgangeCon_Control_Enrollment::onFrame() {
  if (_control_Confirm.shown()) return;  // what he is shown there is what he offers
  for (Widget* input : {&Input_CurCount, &Input_CurPrice, &_Special_Code})
    if (input->control().focused()) return;  // it takes them itself
  for (int digit = 0; digit <= 9; ++digit)
    if (InputState::wentDown(Key('0' + digit))) ClickNum(digit);
}

void ExcgangeCon_Control_Enrollment::draw() {
  const auto* row = ItemIcon_New->itemInfo;
  if (!row) return;
  const bool equips = row->iItem_EquipType == int(enum_Item_EquipType::Equip);
  for (size_t i = 0; i < Image_Mode.size(); ++i) Image_Mode[i].shown(i == size_t(mode_));
  Input_CurCount.setQuietly(std::to_string(count_.value));
  Input_CurPrice.setQuietly(std::to_string(price_.value));
  Text_Count.shown(mode_ != ClickMode::Password);
  Text_Count = grouped(edited().value);
  Text_CurPrice_PerUnit = equips ? grouped(price_.value) : formatNumber(each());
  usable(_MaxButton, mode_ == ClickMode::Count);
  const bool plain = row->iItem_ItemRank < secretRank;
  if (plain) _Special_Code.setQuietly("");
  const bool coded = !_Special_Check.on() || u16len(_Special_Code.text()) == codeLength;
  usable(Image_Button, plain || (coded && count_.value > 0 && price_.value > 0));
}

// --- to somebody who knows the password

void ExcgangeCon_Control_Enrollment::ClickSpecialRegist() {
  if (ItemIcon_New->itemInfo->iItem_ItemRank < secretRank) {
    _Special_Check.setQuietly(0.f);
    return toast(tr("UI.EXCHANGE.SPECIAL_RANK_ERROR"));
  }
  if (!_Special_Check.on()) return SetPassword("");
  Play_Sound("Sound_UI_Check");
  draw();
}
void ExcgangeCon_Control_Enrollment::ClickItem() {
  if (ItemIcon_New->LiveData)
    UIManager::UIOpen_DetailItem(*ItemIcon_New->LiveData, enum_UICon_Item_DetailOpenType::BaseInfo);
}

// --- offered, after one more look

void ExcgangeCon_Control_Enrollment::ClickReadyRegist(bool bIsTryRegist) {
  Play_Sound(bIsTryRegist ? "Sound_UI_Confirm" : "Sound_UI_Cancle");
  if (!bIsTryRegist) return Close();
  if (price_.value < 1 || count_.value < 1) return toast(tr("UI.EXCHANGE.ERROR.MSG.13"));
  if (inWorld() && price_.value < leastInWorld) return toast(tr("UI.EXCHANGE.ERROR.MSG.18"));
  if (price_.value < leastAtHome) return toast(tr("UI.EXCHANGE.ERROR.MSG.14"));
  if (_Special_Check.on() && u16len(_Special_Code.text()) != codeLength) return;
  const ItemLiveData_New& item = *ItemIcon_New->LiveData;
  _itemicon->SetItemIcon(item);
  if (ItemIcon_New->itemInfo->iItem_EquipType != int(enum_Item_EquipType::Equip))
    _itemicon->SetText_UpCount_Custum(count_.value);
  _Text_Name = exchange::nameOf(item);
  _Text_EachPrice = formatNumber(each());
  _Text_Sumprice = grouped(price_.value);
  _Text_Tax = tr(inWorld() ? "UI.EXCHANGECON.TAX_WORLD" : "UI.EXCHANGECON.TAX");
  _control_Confirm.show();
}
void ExcgangeCon_Control_Enrollment::ClickRegistConfirm(bool bIsOk) {
  Play_Sound(bIsOk ? "Sound_UI_Confirm" : "Sound_UI_Cancle");
  _control_Confirm.hide();
  if (bIsOk && registered_)
    registered_(ItemIcon_New->unique(), int(count_.value), price_.value, _Special_Check.on(), _Special_Code.text());
}
