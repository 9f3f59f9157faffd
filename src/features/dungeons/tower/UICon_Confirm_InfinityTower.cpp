#include "features/dungeons/tower/UICon_Confirm_InfinityTower.h"

#include "core/Dungeons.h"
#include "core/Numbers.h"
#include "features/dungeons/tower/TowerMessages.h"
#include "ui/Toasts.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/items/Reward.h"

WINDOW(UICon_Confirm_InfinityTower, UICon_Confirm_InfinityTower, Small, UIHigh, 0)
OPENS(Confirm_InfityTower_Result, UICon_Confirm_InfinityTower, Confirm_InfinityTower)

void UICon_Confirm_InfinityTower::Confirm_InfinityTower(int iResult, const std::vector<int>& itemID,
                                                        const std::vector<int>& itemCount,
                                                        const std::vector<bool>& ItemRoundType, int64_t iEXP) {
  Open();
  const bool over = isOver(iResult);
  _Btn_Accept.shown(over);
  _Btn_Quit.shown(!over);
  _Btn_Next.shown(!over && iResult == Won);
  _Btn_Retry.shown(!over && iResult == Lost);
  _Text_Confirm.shown(over && dungeons::keepsGoing());
  _Text_EXP = grouped(iEXP);
  for (size_t i = 0; i < _Arr_Reward_Item_Parents.size(); ++i) {
    const bool any = i < itemID.size() && itemID[i] != 0;
    _Arr_Reward_Item_Parents[i].shown(any);
    if (any) ui::showReward(_Arr_Reward_Item[i], Reward::item(itemID[i], itemCount.at(i), ItemRoundType.at(i)));
  }
  if (dungeons::keepsGoing()) countDown(iResult);
}
bool UICon_Confirm_InfinityTower::isOver(int result) {
  return GameMain::icurrent_Count < 1 || (result == Won && !dungeons::mayClimbOn());
}

void UICon_Confirm_InfinityTower::countDown(int result) {
  left_ = 9;
  cancelCalls("countDown");  // a late result shows over a window that counts already
  callEvery("countDown", 1, 1, [this, result] {
    if (left_ > 0) return toast(fmt::format("{}초 뒤 이동합니다.", left_--));
    if (isOver(result)) return ClickQuit();
    result == Lost ? ClickRetry() : ClickNext();
  });
}

void UICon_Confirm_InfinityTower::onDisabled() {
  if (!UIManager::SaveModeCheck) cancelCalls("countDown");
}

void UICon_Confirm_InfinityTower::go(int entry) {
  cancelCalls("countDown");
  Close();
  NetworkMain::TowerEnter(GameMain::icur_Floor, entry);
}
void UICon_Confirm_InfinityTower::ClickNext() { go(NetworkMain::NextByResult); }
void UICon_Confirm_InfinityTower::ClickQuit() { go(NetworkMain::Leave); }
void UICon_Confirm_InfinityTower::ClickAccept() { go(NetworkMain::Leave); }
void UICon_Confirm_InfinityTower::ClickRetry() { go(NetworkMain::GoOn); }
