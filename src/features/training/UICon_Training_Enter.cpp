#include "features/training/UICon_Training_Enter.h"

#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "features/guild/GuildMessages.h"
#include "features/warps/Warps.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"

SCREEN(UICon_Training_Enter, UICon_Training_Enter, Small, UIMiddle, 0)

using training::detail;
using training::rowOf;

namespace {
constexpr uint32_t hour = 3600, minute = 60;
constexpr int mostHours = 72;

int heldHours() {  // a begun one counts
  const uint32_t left = detail().UInt32_UseRemainSec;
  return left == 0 ? 0 : int(left / hour) + 1;
}
std::string leftText(uint32_t left) {
  if (left == 0) return tr("UI.TRAINING.ENTER.CURTIME_TYPE3");
  if (left < hour)
    return tr("UI.TRAINING.ENTER.CURTIME_TYPE2") + timeSpanText(tr("UI.TRAINING.ENTER.CURTIME_TYPE4"), left) +
           "</color>";
  return tr("UI.TRAINING.ENTER.CURTIME_TYPE1",
            {{"{0}", std::to_string(left / hour)}, {"{1}", std::to_string(left / minute % 60)}});
}
}  // namespace

void UICon_Training_Enter::Open(int ground) {
  if (!rowOf(ground)) return;
  Int32_DetailTID = ground;
  UICon::Open();
  CenterCon.hide();
  Control_Training_Manage->object().hide();
  NetworkMain::Training_Detail(ground);
}
void UICon_Training_Enter::Close() {
  Control_Training_Manage->Close();
  UICon::Close();
}

void UICon_Training_Enter::GetDataResult(int ground) {
  const training::Row* row = rowOf(ground);
  if (!row) return;
  const training::Detail& its = detail();
  CenterCon.show();
  if (Control_Training_Manage->activeSelf()) Control_Training_Manage->UpdateManage();
  Int32_DetailTID = ground;
  UInt32_AddTime = 0;
  showGround(*row, its);
  showStats(its);
  Image_TrainingCenter_Inuse.shown(its.Boolean_Training_Inuse);
  Text_TrainingCenter_Intro = its.String_Intro;
  Image_TrainingCenter_UseCostType.sprite(training::currencySprite(*row));
  const bool held = training::isHeld(its);
  AddTimeCon.shown(held);
  Text_TrainingCenter_FreeTimeExplain.shown(held);
  Bot_Btn.shown(held || its.UInt32_UseRemainSec != 0);
  showRemainTime();
  drawChoice();
}
// It stands still while he isn't training.
void UICon_Training_Enter::showRemainTime() {
  Widget& label = Text_TrainingCenter_RemainInuseTime;
  stopCountdown(label);
  const uint32_t left = detail().UInt32_UseRemainSec;
  if (left == 0 || !detail().Boolean_UseTraining) return void(label = leftText(left));
  const auto over = [this] {
    if (!training::isHeld(detail())) Bot_Btn.hide();
  };
  countdown(label, GameMain::GetTImestampNowRealTime() + left, over, leftText);
}

void UICon_Training_Enter::ClickTimeControl(int control) {
  enum { None, Less, More, Most };
  const int most = std::max(0, mostHours - heldHours());
  if (control == None) UInt32_AddTime = 0;
  if (control == Less) UInt32_AddTime = std::max(0, UInt32_AddTime - 1);
  if (control == More) UInt32_AddTime = std::min(most, UInt32_AddTime + 1);
  if (control == Most) UInt32_AddTime = most;
  drawChoice();
}
int64_t UICon_Training_Enter::price() const {
  return int64_t(detail().UInt32_Cost) * std::max(0, UInt32_AddTime - int(detail().UInt32_FreeTime));
}
void UICon_Training_Enter::drawChoice() {
  const training::Detail& its = detail();
  const int free = int(its.UInt32_FreeTime) - UInt32_AddTime;
  Text_TrainingCenter_AddTime = fmt::format("{:02}:00", UInt32_AddTime);
  Text_TrainingCenter_FreeTimeExplain =
      free < 0 ? tr("UI.TRAINING.ENTER.FREETIME_0/6") : fmt::format("{}{}/6", tr("UI.TRAINING.ENTER.FREETIME"), free);
  const bool poor = price() > UIManager::GetValueOfPriceType(training::currencyOf(*rowOf(Int32_DetailTID)));
  const std::string amount = price() == 0 ? "-" : grouped(price());
  Text_TrainingCenter_UseCost = poor ? UIManager::RichTextColor("#FF0000", amount) : amount;
  Text_Btn_Enter = tr(!its.Boolean_UseTraining ? "UI.TRAINING.ENTER.JOIN"
                      : UInt32_AddTime > 0     ? "UI.TRAINING.ENTER.ADDTIME"
                                               : "UI.TRAINING.ENTER.EXIT");
}

// --- in and out

void UICon_Training_Enter::ClickEnter() {
  const training::Detail& its = detail();
  const int ground = Int32_DetailTID;
  if (its.Int32_Training_Index != ground) return;
  if (its.Boolean_UseTraining && UInt32_AddTime == 0)
    return ask(*this, tr("UI.TRAINING.ENTER.MSG5"), [ground] { NetworkMain::Training(TrainingAct::Leave, ground); });
  if (!its.Boolean_UseTraining && UInt32_AddTime == 0 && its.UInt32_UseRemainSec == 0)
    return tell(tr("UI.TRAINING.ENTER.MSG1"));
  if (training::isHeld(its) && its.UInt32_Cost == 0) return tell(tr("UI.TRAINING.ENTER.MSG2"));
  if (its.Int32_UseTrainingID == 0 || its.Int32_UseTrainingID == ground)
    return askToPay(its.Int32_UseTrainingID == ground);
  askToGiveUp(its.Int32_UseTrainingID);
}
void UICon_Training_Enter::askToGiveUp(int other) {
  const training::Row* row = rowOf(other);
  if (!row) return toast(tr("UI.TRAINING.ENTER.MSG3"));
  const std::string question = row->String_Training_Name + tr("UI.TRAINING.ENTER.REMAINTIME.1") +
                               std::to_string(detail().UInt32_UseTrainingRemainT / minute) +
                               tr("UI.TRAINING.ENTER.REMAINTIME.2");
  if (training::ofCoins(*row)) return ask(*this, question, [this] { askToPay(false); });
  UIManager::ConfirmWin_CheckTyping(tr("UI.TRAINING.ENTER.GIVEUP.2"), Asker(*this).hears([this](bool yes) {
    if (yes) askToPay(false);
  }),
                                    tr("UI.TRAINING.ENTER.ANOTHER.GIVEUP"),
                                    question + "\n(" + row->String_Training_Name + tr("UI.TRAINING.ENTER.PAY.GOLD"),
                                    tr("UI.ConFirm.Cancel"), tr("UI.TRAINING.ENTER.GIVEUP.1"), "None");
}
void UICon_Training_Enter::askToPay(bool mayStandThere) {
  const training::Row* row = rowOf(Int32_DetailTID);
  if (!row) return;
  const auto answer = [=, ground = Int32_DetailTID, cost = detail().UInt32_Cost, hours = UInt32_AddTime](bool yes) {
    if (!yes) return;
    std::vector<enum_TryWarpBit> excepted;
    if (mayStandThere) excepted.push_back(enum_TryWarpBit::OnTraning);
    if (const int refusal = GameMain::TryWarp(0, excepted)) return GameMain::TryWarpErrorMsg(refusal);
    NetworkMain::Training(TrainingAct::Enter, ground, cost, hours);
  };
  const bool coins = training::ofCoins(*row);
  const enum_CostType paid = training::currencyOf(*row);
  UIManager::ConfirmWin_Cost(tr("UI.BASIC.JOINCOST"), price(), tr(coins ? "UI.BASIC.CURCOIN" : "UI.BASIC.CURGOLD"),
                             UIManager::GetValueOfPriceType(paid), Asker(*this).hears(answer),
                             tr("UI.BASIC.TRAINING.JOIN"), paid, enum_CostType::Coin);
}

void UICon_Training_Enter::ClickManage() {
  if (!guild::mine()) return toast(tr("UI.TRAINING.ENTER.ERROR.MSG1"));
  if (!detail().Boolean_Training_Owners) return toast(tr("UI.TRAINING.ENTER.ERROR.MSG2"));
  Control_Training_Manage->Open(Int32_DetailTID);
}
