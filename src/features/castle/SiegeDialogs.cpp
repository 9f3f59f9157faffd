#include "features/castle/SiegeDialogs.h"

#include "core/Guild.h"
#include "data/TableRow.h"
#include "features/castle/SiegeActions.h"
#include "ui/Helpers.h"
#include "ui/framework/InnerWindows.h"
#include "world/sound/UISoundManager.h"

void Confirm_Declare::onBuilt() {
  bid_.follow([this] {
    Text_CurValue = std::to_string(bid_.value());  // its digits stand apart only until he changes it
    const bool enough = bid_.value() >= lowestBid;
    usable(Button_Declare, enough);
    UIManager::SetTextColor(enough ? enum_TextColor::White : enum_TextColor::Red, Text_CurBangPaCost);
  });
}
void Confirm_Declare::fill() {
  Text_CurBangPaCost = grouped(GameMain::munpa_Coin);
  bid_.ask(lowestBid, std::min<int64_t>(GameMain::munpa_Coin, Control_InputDeclareCost::highest));
  Text_CurValue = grouped(bid_.value());
}
void Confirm_Declare::Close() {
  closeOpen(control_InputDeclare);
  UICon::Close();
}
void Confirm_Declare::ClickInputCost() {
  control_InputDeclare->Open({.least = lowestBid,
                              .most = bid_.most(),
                              .tooLittle = "UI.PROCLAMATION.MIN.GOODS",
                              .window = &Window.object(),
                              .entered = [this](int64_t sum) { bid_.set(sum); }});
}
void Confirm_Declare::SiegeDeclare_Start() {
  NetworkMain::CastleProcess_4725kD(SiegeAct::Declare, bid_.value());
  UISoundManager::Start_ArraySound(SoundType::공성_선포_1, SoundType::공성_선포_2, 0.15f);
}

void Confirm_DeclareCancel::SiegeDeclare_Cancel() {
  NetworkMain::CastleProcess_4725kD(SiegeAct::CancelDeclaration);
  UISoundManager::StartSound(SoundType::공성_선포취소);
}

void Confirm_Defence::onBuilt() {
  for (Widget* input : {&input_TradeTax, &input_RegionTax, &input_TraningTax})
    input->onEndEdit([this](const std::string&) { UpdateUI(); });
}
void Confirm_Defence::Setting(const Rates& now) {
  Open();
  input_TradeTax.setQuietly(std::to_string(now.trade));
  input_RegionTax.setQuietly(std::to_string(now.region));
  input_TraningTax.setQuietly(std::to_string(now.training));
  const auto most = [](const char* key) { return tr(key, {{"<NUM>", std::to_string(highest)}}); };
  Text_MaxTradeTax = most("UI.SIEGE.DECLARE.MAXTRADE.TAX");
  Text_MaxRegionTax = most("UI.SIEGE.DECLARE.MAXREGION.TAX");
  Text_MaxTraningTax = most("UI.SIEGE.DECLARE.MAXTRANING.TAX");
  UpdateUI();
}
int Confirm_Defence::rateOf(const Widget& input) const {
  return std::clamp(numberOr<int>(input.text(), 1), 1, highest);
}
void Confirm_Defence::UpdateUI() {
  for (Widget* input : {&input_TradeTax, &input_RegionTax, &input_TraningTax})
    input->setQuietly(std::to_string(rateOf(*input)));
}
void Confirm_Defence::OnClick_DefenceCastleTariff() {
  const auto packed = uint32_t(rateOf(input_TradeTax) | rateOf(input_RegionTax) << 4 | rateOf(input_TraningTax) << 8);
  NetworkMain::CastleProcess_4725kD(SiegeAct::SetRates, 0, 0, packed);
}
