#include "features/training/Control_Training_Manage.h"

#include "core/Countdown.h"
#include "core/Guild.h"
#include "core/TimeTexts.h"
#include "data/settings/TextData_Define.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"

using training::detail;
using training::mayManage;
using training::ofCoins;
using training::rowOf;

namespace {
constexpr uint32_t hour = 3600, day = 24 * hour;

int64_t leastPrice(const training::Row& row) {
  constexpr int64_t perGrade = 10'000;
  return ofCoins(row) ? int64_t(detail().UInt32_Training_Grade) * perGrade : 1;
}
const char* guildFunds(bool coins) {
  return coins ? "UI.Confirm.CostInput.Bangpa.Money" : "UI.Confirm.CostInput.Bangpa.Gold";
}
int64_t fundsOfGuild(bool coins) { return coins ? int64_t(GameMain::munpa_Coin) : int64_t(GameMain::munpa_Dia); }
}  // namespace

void Control_Training_Manage::Open(int ground) {
  UICon::Open();
  Int32_ManageTID = ground;
  ManageCon_Use->InputField_Intro = detail().String_Intro;  // a draft that was never saved goes
  ClickTab(0);
}
void Control_Training_Manage::ClickTab(int tab) {
  if (!tabs_.pick(tab)) return;
  Int32_CurTab = tab;
  ManageCon_Use->object().setActive(tab == 0);
  ManageCon_Level->object().setActive(tab == 1);
  ManageCon_Storage->object().setActive(tab == 2);
  if (tab == 0) ManageCon_Use->SetManage_Use(Int32_ManageTID);
  if (tab == 1) ManageCon_Level->SetManage_Level(Int32_ManageTID);
  if (tab == 2) ManageCon_Storage->SetManage_Storage(Int32_ManageTID);
}
void Control_Training_Manage::ManageInfoUpdate() {
  if (Int32_ManageTID != 0) NetworkMain::Training_Detail(Int32_ManageTID);
}

// --- use

void ManageCon_Use::SetManage_Use(int ground) {
  const training::Row* row = rowOf(ground);
  Int32_ManageTID = ground;
  if (!row) return;
  const training::Detail& its = detail();
  showGround(*row, its);
  showStats(its);
  Text_TrainingCenter_Grade = tr("UI.TRAINING.ENTER.GRADE") + std::to_string(its.UInt32_Training_Grade);
  if (intro_ != its.String_Intro) InputField_Intro = intro_ = its.String_Intro;  // else the master may be writing
  InputField_Intro.interactable(mayManage());
  Button_Intro.shown(mayManage());
  Button_CostChange.hide();
  countdown(
      Text_TrainingCenter_CostChangeRemainTime, its.UInt32_CostChangeTimeStamp,
      [this] {
        Text_TrainingCenter_CostChangeRemainTime = tr("UI.Training.Enter.Hour.Cost.Notice");
        Button_CostChange.shown(mayManage());
      },
      [](uint32_t left) {
        return timeSpanText(tr(left >= day    ? "SYSTEM.TIME.DateTime_Days_Manage"
                               : left >= hour ? "SYSTEM.TIME.DateTime_Hours_Manage"
                                              : "SYSTEM.TIME.DateTime_Minutes_Manage"),
                            left);
      });
}
void ManageCon_Use::ClickCostChange() {
  const training::Row* row = rowOf(Int32_ManageTID);
  if (!row || !mayManage()) return;
  if (training::phaseOf(detail()) != TrainingAuction::None) return toast(tr("UI.MANAGE.CON.MSG.1"));
  UIManager::ConfirmWin_CostInput(Asker(*this).hears([this](int64_t price) { CostChange_ConfirmRecive(price); }),
                                  tr("UI.MANAGE.CON.CHANGE.COST"), tr("UI.MANAGE.CON.MIN.COST"), leastPrice(*row),
                                  tr("UI.MANAGE.CON.MSG.2"), tr("UI.MANAGE.CON.MSG.3"), int64_t(detail().UInt32_Cost),
                                  training::currencyOf(*row));
}
void ManageCon_Use::CostChange_ConfirmRecive(int64_t price) {
  const training::Row* row = rowOf(Int32_ManageTID);
  if (!row) return;
  if (price < leastPrice(*row)) return toast(tr("UI.MANAGE.CON.MSG.4"));
  if (price > std::numeric_limits<int32_t>::max()) return toast(tr("UI.COST.INPUT.ERROR.MSG.1"));
  NetworkMain::Training_Setting(TrainingSetting::Price, price, Int32_ManageTID);
}
void ManageCon_Use::SetIntro() { NetworkMain::Training_Setting_Intro(InputField_Intro.text()); }

// --- grade and stats

int64_t ManageCon_Level::GetMaxExp(int scale) { return int64_t(scale) * 28 * day; }

void ManageCon_Level::SetManage_Level(int ground) {
  const training::Row* row = rowOf(ground);
  Int32_ManageTID = ground;
  if (!row) return;
  const training::Detail& its = detail();
  const double most = double(std::max<int64_t>(GetMaxExp(row->Int32_Training_Scale), 1));
  const auto percent = [](double part) { return "EXP " + withDecimals(part * 100, 2) + "%"; };

  Text_Training_Grade = fmt::format("Lv.{:02}", its.UInt32_Training_Grade);
  const double grown = its.UInt32_Exp / most;
  Image_Training_Exp.fill(float(grown));
  Text_Training_Exp = percent(grown);
  Image_Training_GradeUpCostType.sprite(training::currencySprite(*row));
  Text_Training_GradeUpCost = grouped(its.UInt32_UpgradeCost);
  usable(Button_GradeUp, its.UInt32_Exp >= most && mayManage());

  const uint32_t left = secondsUntil(its.UInt32_AuctionDate);
  const double kept = left ? its.UInt32_LvDownExp / most : 0;
  Image_GradeMaintainExp.fill(float(kept));
  Text_GradeMaintainExp = left ? percent(kept) : "EXP 00.00%";
  Text_GradeMaintainTime =
      left ? tr("UI.Training.Enter.Left.Period") + " : " +
                 timeSpanText(tr(left >= day ? "SYSTEM.TIME.Day.Hour" : "SYSTEM.TIME.Hour.Minute"), left)
           : "-";

  Button_Reset.shown(mayManage());
  Text_Training_RemainStat =
      fmt::format("{}<color=#FFE872> {}</color>", tr("UI.Training.Enter.Stats.Distribution"), its.UInt32_Stat_Remain);
  for (Widget* plus : {&Button_pluse_Pow, &Button_plus_Con, &Button_plus_Agility, &Button_plus_Technic})
    usable(*plus, its.UInt32_Stat_Remain != 0 && mayManage());
  showStats(its);
  _Text_BottomExplain = brokenLines(TextDataHolder::GetTextData_Define().text("ManageCon_Level_Explain"));
}

void ManageCon_Level::ClickGradeUp() {
  const training::Row* row = rowOf(Int32_ManageTID);
  if (!row || !mayManage()) return;
  const bool coins = ofCoins(*row), ofGuild = training::renewed();
  const auto answer = [ground = Int32_ManageTID](bool yes) {
    if (yes) NetworkMain::Training_Setting(TrainingSetting::Grade, 0, ground);
  };
  UIManager::ConfirmWin_Cost(tr("UI.Training.Enter.Upgrade.Cost"), detail().UInt32_UpgradeCost,
                             tr(ofGuild ? guildFunds(coins)
                                : coins ? "UI.Training.Enter.TraningAccount_Money"
                                        : "UI.Training.Enter.TraningAccount_Gold"),
                             ofGuild ? fundsOfGuild(coins) : detail().Int64_Money, Asker(*this).hears(answer),
                             tr("UI.Training.Enter.Traning_GradeUpgrade"), training::currencyOf(*row),
                             enum_CostType::Coin);
}
void ManageCon_Level::ClickStatInit() {
  if (!mayManage()) return;
  const TranningDetailBit& rules = TextDataHolder::GetTextData_Define()._STranningDetailBit;
  constexpr int formerCost = 500;
  const enum_CostType paid = training::renewed() ? rules._CostType_Reset : enum_CostType::Gold;
  const int cost = training::renewed() ? rules._i32_ResetCost : formerCost;
  if (paid != enum_CostType::Coin && paid != enum_CostType::Gold) return;
  const bool coins = paid == enum_CostType::Coin;
  const auto answer = [=, ground = Int32_ManageTID](bool yes) {
    if (!yes) return;
    if (fundsOfGuild(coins) < cost) return toast(tr("SYSTEM.ERROR.BuyError_2"));
    NetworkMain::Training_Setting(TrainingSetting::ResetStats, 0, ground);
  };
  UIManager::ConfirmWin_Cost(tr("UI.TRANING.STAT.RESET.COST"), cost, tr(guildFunds(coins)), fundsOfGuild(coins),
                             Asker(*this).hears(answer), tr("UI.TRANING.STAT.RESET"), paid, enum_CostType::Coin);
}
void ManageCon_Level::ClickStatUp(int stat) {
  static constexpr const char* questions[] = {"UI.TRANING.UPGRADE.STR", "UI.TRANING.UPGRADE.CON",
                                              "UI.TRANING.UPGRADE.MIN", "UI.TRANING.UPGRADE.PRO"};
  if (stat < 1 || stat > int(std::size(questions))) return;
  ask(*this, tr(questions[stat - 1]),
      [stat, ground = Int32_ManageTID] { NetworkMain::Training_Setting(TrainingSetting::Stat, stat, ground); });
}

// --- storage

void ManageCon_Storage::SetManage_Storage(int ground) {
  const training::Row* row = rowOf(ground);
  Int32_ManageTID = ground;
  if (!row) return;
  const training::Detail& its = detail();
  for (Widget* icon :
       {&Image_HoldMoney_CostType, &Image_PreviousAuctionWinningBid_CostType, &Image_MaximumBidAmount_CostType})
    icon->sprite(training::currencySprite(*row));
  Text_HoldMoney = grouped(its.Int64_Money);
  Text_PreviousAuctionWinningBid = grouped(its.Int64_PreviousAuctionWinningBid);
  Text_MaximumBidAmount = grouped(training::twice(its.Int64_PreviousAuctionWinningBid, 9'000'000'000'000'000'000));
  for (Widget* button : {&Button_Keep, &Button_TakeOut, &Button_AutoDefence, &_Obj_Button_To_BangPaMaseter,
                         &_Obj_Button_To_BangPaStorage, &_Obj_Button_To_AllBangPaMembers})
    usable(*button, mayManage());
  Image_AutoDefenceCheck.shown(its.Boolean_AutoDefence);
  ButtonSet();
}
void ManageCon_Storage::ButtonSet() {
  const bool coins = ofCoins(*rowOf(Int32_ManageTID)), renewed = training::renewed();
  const TranningDetailBit& may = TextDataHolder::GetTextData_Define()._STranningDetailBit;
  const auto allowed = [&](bool withCoins, bool withGold) { return !renewed || (coins ? withCoins : withGold); };
  _Obj_Button_To_BangPaMaseter.shown(
      allowed(may._bAccept_Tranning_To_BangPaMaster_Money, may._bAccept_Tranning_To_BangPaMaster_Gold));
  _Obj_Button_To_AllBangPaMembers.shown(allowed(may._bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Money,
                                                may._bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Gold));
  _Obj_Button_To_BangPaStorage.shown(
      renewed && allowed(may._bAccept_Tranning_To_BangPa_Money, may._bAccept_Tranning_To_BangPa_Gold));
  _Obj_Button_To_BangPaStorage_Old.shown(!renewed);
  _Obj_Button_To_Tranning.shown(!renewed || may._bAccept_BangPa_To_Tranning);
  _Text_Bottom_Explain =
      tr(renewed ? "UI.TRANING.MANAGE_STORAGE_BOTTOMEXPLAIN" : "UI.TRANING.MANAGE_STORAGE_BOTTOMEXPLAIN_Before");
}

void ManageCon_Storage::ClickAutoDefence() {
  if (mayManage())
    NetworkMain::Training_Setting(TrainingSetting::AutoDefence, !detail().Boolean_AutoDefence, Int32_ManageTID);
}
void ManageCon_Storage::ClickKeep() {
  const training::Row* row = rowOf(Int32_ManageTID);
  if (!row || !mayManage()) return;
  const bool coins = ofCoins(*row);
  const auto answer = [ground = Int32_ManageTID](int64_t amount) {
    if (amount < 1) return toast(tr("UI.Training.Manage.Storage.Msg_OnTry_MinusValue"));
    NetworkMain::Training_Setting(TrainingSetting::Keep, amount, ground);
  };
  UIManager::ConfirmWin_CostInput(Asker(*this).hears(answer), tr("UI.Confirm.CostInput.Bangpa.MoneyToTraningStorage"),
                                  tr(guildFunds(coins)), fundsOfGuild(coins), tr("SYSTEM.ETC.REQUEST_TYPYING_COST"), "",
                                  int64_t(0), training::currencyOf(*row));
}
void ManageCon_Storage::takeOut(TrainingSetting where) {
  const training::Row* row = rowOf(Int32_ManageTID);
  if (!row || !mayManage()) return;
  const bool toGuild = where == TrainingSetting::ToGuild;
  const char* const explain = toGuild ? "UI.Training.Manage.Storage.Explain_Output_To_BangPaStorage"
                              : where == TrainingSetting::ToMaster
                                  ? "UI.Training.Manage.Storage.Explain_Output_To_BangPaMaster"
                                  : "UI.Training.Manage.Storage.Explain_WithDraw_Evenly";
  const auto answer = [where, ground = Int32_ManageTID](int64_t amount) {
    if (amount < 1) return toast(tr("UI.Training.Manage.Storage.Msg_OnTry_MinusValue"));
    if (amount > detail().Int64_Money) return toast(tr("UI.Training.Manage.Storage.OverWithDraw"));
    NetworkMain::Training_Setting(where, amount, ground);
  };
  UIManager::ConfirmWin_CostInput(Asker(*this).hears(answer), tr("UI.Training.Manage.Storage.Output"),
                                  tr(ofCoins(*row) ? "UI.TRANING.COSTINPUT.COIN" : "UI.TRANING.COSTINPUT.GOLD"),
                                  detail().Int64_Money, tr("UI.Training.Manage.Storage.Msg_Please_Input_CreditValue"),
                                  tr(explain), int64_t(0), training::currencyOf(*row));
}
