#include "features/castle/Tariffs.h"

#include "core/Costs.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "data/settings/TextData_Define.h"
#include "net/Handler.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/Helpers.h"
#include "ui/framework/Refresh.h"

WINDOW(UICon_Confirm_Tariff, UICon_Confirm_Tariff, Small, UIMiddle, 0)
WINDOW(UICon_Confirm_Distribution, UICon_Confirm_Distribution, Small, UIMiddle, 0)
OPENS(Confirm_CastleTariff, UICon_Confirm_Tariff, Open)
OPENS(Confirm_CastleDistribution, UICon_Confirm_Distribution, Open)

namespace {
struct Tariff {
  int castle = 0, type = 0, percent = 0;
};
State<Tariff> asked = fresh;  // the answer names none of it

const net::Reply onTariff(+[](const SP_MUNPA_SETTING_CASTLE_TARIFF& reply) {
  if (failed(reply.i32Reuslt)) return;
  const auto* row = TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New.find(asked.castle);
  tell({.text = tr("UI.CASTLE_TARIFF.SUCCESS_CONTENT",
                   {{"<CASTLENAME>", row ? row->strCastle_Name : ""},
                    {"<COSTTYPE>", tr(asked.type == 0 ? "SYSTEM.Money_Gold" : "SYSTEM.Money_Coin")},
                    {"<COST>", std::to_string(asked.percent)}}),
        .title = tr("UI.CASTLE_TARIFF.SUCCESS_TITLE")});
  NetworkMain::SendMunpaCastleInfo();
});
const net::Reply onDistribution(+[](const SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION& reply) {
  if (!failed(reply.i32Reuslt)) NetworkMain::SendMunpaCastleInfo();
});

const net::Before taxesWords(+[](const SP_Castle_Tax_UI& p) {
  Log::log("SM_CASTLE_TAX_UI  : {} / {} / {} / {} / {} / {} / {}", p._i32Owner, p._i32TradingTax, p._i32RegionTax,
           p._i32UsableGoldTax, p._i32UsableMoneyTax, p._i64DefenceRewardGold, p._i64DefenceRewardMoney);
});
// While there are no sieges, their button tells when they begin and what a castle will bring.
const net::Reply onTaxes(+[](const SP_Castle_Tax_UI& taxes) {
  GameMain::iTax_Local = GameMain::iTax_Tranning = taxes._i32TradingTax;
  GameMain::iTax_NpcShop = taxes._i32RegionTax;
  UIManager::Update_Tax();
  const TextData_Define& settings = TextDataHolder::GetTextData_Define();
  if (settings.text("CastleOnOff") != "0") return;
  const int64_t opens = std::atoll(settings.text("CastleDday").c_str());
  const int64_t left = std::max<int64_t>(opens - int64_t(GameMain::GetTImestampNowRealTime()), 0);
  UIManager::ConfirmWinOccupy_Reward(
      tr("UI.MAIN.ICON.BANGPA.CASTLE"),
      opens == 0 ? tr("UI.CONFIRM.OCCUPY.COMMING") : "D-" + std::to_string(left / 86400), [](auto...) {},
      enum_CostType::Gold, int(std::clamp<int64_t>(taxes._i32UsableGoldTax, 0, INT32_MAX)));
});
}  // namespace

void NetworkMain::Castle_Tax_UI() {
  Log::log("CP_Castle_Tax_UI : ");
  request(UILock::CP_Tax, CP_Castle_Tax_UI{});
}
void NetworkMain::SendMunpaSettingCastleTariff(int castle, int type, int percent) {
  asked = {castle, type, percent};
  Log::log("CP_MUNPA_SETTING_CASTLE_TARIFF");
  request(UILock::CastleProcess,
          CP_MUNPA_SETTING_CASTLE_TARIFF{.i32CastleIndex = castle, .i32Type = type, .i32Value = percent});
}
void NetworkMain::SendMunpaCastleTariffDistribution(int castle, int rule) {
  Log::log("CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION");
  request(UILock::CastleProcess, CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION{.i32CastleIndex = castle, .i32Type = rule});
}

void UICon_Confirm_Tariff::Open(int castle) {
  castle_ = castle;
  UICon::Open();
  _Text_Title = tr("UI.MUNPA_CASTLE.TARIFF_TITLE");
  _Text_Type[0] = tr("SYSTEM.Money_Gold");
  _Text_Type[1] = tr("SYSTEM.Money_Coin");
  ChangeType(int(enum_CostType::Gold));
}
void UICon_Confirm_Tariff::ChangeType(int costType) {
  type_ = enum_CostType(costType);
  const bool coins = type_ == enum_CostType::Coin;
  for (size_t i = 0; i < 2; ++i)
    UIManager::SetTextColor(coins == (i == 1) ? enum_TextColor::Yellow : enum_TextColor::Gray, _Text_Type[i]);
  _Image_TariffType.sprite(UIManager::GetSprite_Goods(type_).name);
  const SP_MUNPA_CASTLE_INFO& castle = NetworkProcess::MunpaCastleData;
  const int least = coins ? 0 : 3, most = coins ? 30 : 10;
  const int percent =
      std::clamp(coins ? castle.i32TempCastleYepjeonTariff : castle.i32TempCastleDiaTariff, least, most);
  _slider.range(float(least), float(most), true);
  _slider.setQuietly(float(percent));
  changed(percent);
}
void UICon_Confirm_Tariff::changed(int percent) {
  Text_CurValue = percent;
  _Text_TariffValue = std::to_string(percent) + "%";
}
void UICon_Confirm_Tariff::Buff_Buy_Try() {
  NetworkMain::SendMunpaSettingCastleTariff(castle_, type_ == enum_CostType::Coin ? 1 : 0, steps());
}

void UICon_Confirm_Distribution::Open(int castle) {
  castle_ = castle;
  UICon::Open();
  _Text_Title = tr("UI.MUNPA_DISTRIBUTION.TITLE");
  _Text_Content = tr("UI.MUNPA_DISTRIBUTION.CONTENT");
  _Text_Warnning = tr("UI.MUNPA_DISTRIBUTION.WARNNING");
  _Text_MasterOnly = tr("UI.MUNPA_DISTRIBUTION.MASTER_ONLY");
  _Text_Equality = tr("UI.MUNPA_DISTRIBUTION.EQUALITY");
  mark();
}
void UICon_Confirm_Distribution::mark() {
  for (int i = 0; i < 2; ++i) Obj_checkMark[size_t(i)].shown(rule_ == i);
}
void UICon_Confirm_Distribution::ClickCheckBox(int rule) {
  rule_ = rule_ == rule ? std::nullopt : std::optional(rule);
  mark();
}
void UICon_Confirm_Distribution::ClickConfirm() {
  if (!rule_) return toast("분배 방식을 설정해주세요.");
  ask(*this, "해당 방식으로 분배하시겠습니까?\n 분배 이후에는 회수할 수 없습니다.",
      [castle = castle_, rule = *rule_] { NetworkMain::SendMunpaCastleTariffDistribution(castle, rule); });
}
