#include "ui/dialogs/UICon_ConfirmWin_UpgradeReward.h"

#include "core/Names.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/services/SimpleAlarmManager.h"
#include "world/sound/SoundService.h"

WINDOW(UICon_Confirm_UpgradeReward, UICon_ConfirmWin_UpgradeReward, Small, UIHigh, 0)

namespace {
constexpr Color red{1, 0, 0, 1};
enum Result { Success = 0, Failed = 107, Down = 108, Reset = 109, Destroyed = 110, Protected = 116 };

std::string named(const _TextData_ItemInfo_New& info, bool bound, int step) {
  const std::string colour =
      TextDataHolder::GetTextData_ItemInfo().GetItemHexColorCodes(info.iItem_ItemRank);  // as a tag
  return colour + "+" + std::to_string(step) + " " + info.GetName(bound) + "</color>";
}
std::string titleOf(int result) {
  switch (result) {
    case Success: return tr("UI.UPGRADE.RESULT_SUCCESS");
    case Down: return tr("UI.UPGRADE.RESULT_DOWN");
    case Reset: return tr("UI.UPGRADE.RESULT_RESET");
    case Protected: return tr("UI.UPGRADE.RESULT_PROTECT");
    default: return tr("UI.UPGRADE.RESULT_FAIL");
  }
}
std::string newStep(int result, int step) {
  switch (result) {
    case Success: return "<color=#4CFC4E>" + std::to_string(step) + "</color>";
    case Down: return "<color=#FF0000>" + std::to_string(step) + "</color>";
    case Reset:
    case Protected: return "0";
    default: return std::to_string(step);
  }
}
}  // namespace

void UICon_ConfirmWin_UpgradeReward::SetConfirm(Delegate_ConfirmReceive_UpgradeReward _receive,
                                                const ItemLiveData_New* ItemData,
                                                const _TextData_ItemInfo_New& ItemInfo, int iOldStep, int iResult) {
  Open();
  Receive = std::move(_receive);
  for (const auto& row : _ListItem_ItemStat) row->object().hide();
  _ItemIcon.shown(ItemData);
  if (ItemData) ui::showOwnedItem(_ItemIcon.object(), *ItemData);

  const bool destroyed = !ItemData || iResult == Destroyed;
  _UpgradeStepCon.shown(!destroyed);
  _UpgradeStatCon.shown(!destroyed);
  _DistroyTextCon.shown(destroyed);
  outcome(iResult == Success && !destroyed);
  const int step = destroyed ? iOldStep : ItemData->reinforcement;
  _Text_ItemName = named(ItemInfo, ItemData && ItemData->boundType, step);
  if (destroyed) {
    _Text_Title = tr("UI.UPGRADE.RESULT_DESTROY");
    return;
  }
  _Text_Title = titleOf(iResult);
  _Text_OldStep = iOldStep;
  _Text_NewStep = newStep(iResult, step);
  size_t row = 0;
  for (const auto& [stat, values] : ItemInfo.dicItem_Stats)
    if (row < _ListItem_ItemStat.size())
      _ListItem_ItemStat[row++].SetListItem(ItemInfo.iItem_Index, ItemData->_iQuelity, stat, iOldStep, step - iOldStep);
}

void UICon_ConfirmWin_UpgradeReward::tint(Color lines, Color background) {
  for (Widget& line : _List_LineImage) line.color(lines);
  _BgImage.color(background);
}
void UICon_ConfirmWin_UpgradeReward::outcome(bool success) {
  success ? tint({0.5058824f, 0.9647059f, 1, 1}, {0.23529412f, 0, 0.6431373f, 1}) : tint(red, red);
  _SuccessEffs.shown(success);
  _FailEffs.shown(!success);
  callLater("sound", 0.2, [this, success] { Play_Sound(success ? "Sound_Rein_Success" : "Sound_Rein_Fail"); });
}

void UICon_ConfirmWin_UpgradeReward::Close() {
  const auto tell = std::exchange(Receive, {});
  const bool seen = activeSelf();
  QuestionWindow::Close();
  if (SimpleAlarmManager* const alarms = SimpleAlarmManager::get()) alarms->BigAlarmOff();
  if (seen) GameMain::UIOpenSoundControl(true);  // the screen behind is still open
  if (tell) tell();
}
