#include "features/castle/UICon_Tax.h"

#include "core/Castles.h"
#include "features/castle/SiegeActions.h"
#include "features/guild/GuildMessages.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "ui/framework/InnerWindows.h"

SCREEN(UICon_Tax, UICon_Tax, Small, UIHigh, 0)

namespace {
constexpr int64_t highest = Control_InputDeclareCost::highest;
const net::After onTaxes(+[](const SP_Castle_Tax_UI& taxes) {
  if (auto* screen = shown<UICon_Tax>()) screen->Castle_TaxUI_Update(taxes);
});
}  // namespace

// --- what is taken

void TaxCon::wait() {
  for (Widget* text : {&_Text_TraningTax, &_Text_TradingTax, &_Text_LocalTax, &_Text_BangPaBuffTax, &_Text_UsableGold,
                       &_Text_UsableMoney, &_Text_DefenceRewardGold, &_Text_DefenceRewardMoney})
    *text = "-";
  for (Widget* button : {&_Button_Master, &_Button_Guild, &_Button_GuildMembers}) button->hide();
}
void TaxCon::TaxUpdate(const SP_Castle_Tax_UI& taxes) {
  const auto percent = [](int rate) { return grouped(rate) + "%"; };
  _Text_TraningTax = percent(GameMain::iTax_Tranning);
  _Text_TradingTax = percent(GameMain::iTax_NpcShop);
  _Text_LocalTax = percent(GameMain::iTax_Local);
  _Text_DefenceRewardGold = grouped(taxes._i64DefenceRewardGold);
  _Text_DefenceRewardMoney = grouped(taxes._i64DefenceRewardMoney);
  const uint32_t owner = GameMain::ui32_OwnerGuildUnique;
  const bool secret = owner != 0 && owner != guild::myUnique();
  _Text_UsableGold = secret ? "-" : grouped(taxes._i32UsableGoldTax);
  _Text_UsableMoney = secret ? "-" : grouped(taxes._i32UsableMoneyTax);
  for (Widget* button : {&_Button_Master, &_Button_Guild, &_Button_GuildMembers}) button->shown(taxes._i32Owner != 0);
}

void UICon_Tax::TaxConRequest() {
  taxes_.reset();
  _TaxCon->wait();
  _TaxCon->show();
  closeOpen(UICon_Confirm_Castle);
  NetworkMain::Castle_Tax_UI();
}
void UICon_Tax::Castle_TaxUI_Update(const SP_Castle_Tax_UI& taxes) {
  taxes_ = taxes;
  _TaxCon->TaxUpdate(taxes);
}
void UICon_Tax::OnTaxChanged() {
  if (taxes_) _TaxCon->TaxUpdate(*taxes_);
}
void UICon_Tax::payOut(UICon_Confirm_CastleCost::CostType type) {
  if (taxes_)
    UICon_Confirm_Castle->Open(taxes_->_i32UsableMoneyTax, taxes_->_i32UsableGoldTax, taxes_->_i32GuildMembers, type);
}

// --- how much of it goes to whom

void UICon_Confirm_CastleCost::onBuilt() {
  for (SliderSum* sum : {&gold_, &coin_})
    sum->follow([this] { Button_Share.dimmed(gold_.value() < 1 && coin_.value() < 1); });  // a tap says why
}
void UICon_Confirm_CastleCost::Open(int64_t coins, int64_t diamonds, int members, CostType type) {
  members_ = members;
  type_ = type;
  held_[0] = diamonds, held_[1] = coins;
  UICon::Open();
  Text_Title = tr(type == CostType::Master  ? "UI.CASTLE.BANGPA.CAPTAIN.DIVIDE"
                  : type == CostType::Guild ? "UI.CASTLE.BANGPA.MONEY.DIVIDE"
                                            : "UI.CASTLE.BANGPA.EQUAL.DIVIDE");
  gold_.ask(0, std::min(diamonds, highest));
  coin_.ask(0, std::min(coins, highest));
}
void UICon_Confirm_CastleCost::Close() {
  closeOpen(control_InputDeclareCost, _CastleDistrbution);
  UICon::Close();
}
void UICon_Confirm_CastleCost::step(SliderSum& sum, int steps) {
  if (steps > 0 && sum.value() >= highest) return toast(tr("UI.CASTLE.COST.MSG.1"));
  sum.set(sum.value() + steps);
}
void UICon_Confirm_CastleCost::all(SliderSum& sum) {
  if (held_[&sum == &coin_] > highest) toast(tr("UI.CASTLE.COST.MSG.1"));
  sum.set(sum.most());
}
void UICon_Confirm_CastleCost::ClickInputCost(int iType) {
  SliderSum& sum = iType == 1 ? coin_ : gold_;
  control_InputDeclareCost->Open({.least = sum.most() > 0 ? 10 : 0,
                                  .most = sum.most(),
                                  .tooLittle = "UI.DISTRIBUTION.MIN.GOODS",
                                  .window = &rect_CastleCost.object(),
                                  .entered = [&sum](int64_t amount) { sum.set(amount); }});
}
void UICon_Confirm_CastleCost::OnClickCastleCost() {
  const int64_t coins = coin_.value(), diamonds = gold_.value();
  if (coins < 1 && diamonds < 1) return toast(tr("UI.CASTLE.COST.MSG.2"));
  const bool shared = type_ == CostType::GuildMember;
  _CastleDistrbution->Confirm_Castle_Distribution(
      Text_Title.text(), coins, diamonds, shared ? std::optional(members_) : std::nullopt, [=, this, type = type_] {
        if (shared)
          NetworkMain::CastleProcess_4725kD(SiegeAct::PayMembers, coins, int(diamonds));
        else
          NetworkMain::CastleProcess_4725kD(SiegeAct::PayOut, coins, int(diamonds), uint32_t(type));
        Close();
      });
}

void UICon_Confirm_CastleDistrbution::Confirm_Castle_Distribution(const std::string& title, int64_t coins,
                                                                  int64_t diamonds, std::optional<int> members,
                                                                  std::function<void()> yes) {
  yes_ = std::move(yes);
  Open();
  Text_Title = title;
  const auto tell = [&](int64_t sum, Widget& total, Widget& totalText, Widget& share, Widget& shareText) {
    total.shown(sum > 0);
    share.shown(sum > 0 && members);
    totalText = grouped(sum);
    shareText = grouped(members.value_or(0) > 0 ? sum / *members : 0);
  };
  tell(diamonds, Gold_SingleCon, Text_Gold_Single, Gold_MultiCon, Text_Gold_Multi);
  tell(coins, Coin_SingleCon, Text_Coin_Single, Coin_MultiCon, Text_Coin_Multi);
}
void UICon_Confirm_CastleDistrbution::Click_RightBtn() {
  Close();
  if (const auto yes = std::exchange(yes_, nullptr)) yes();
}
