#include "ui/dialogs/UICon_ConfirmWin_Reward.h"

#include "core/Costs.h"
#include "core/Numbers.h"
#include "core/Player.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "core/TimeTexts.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/ui/Taps.h"
#include "ui/framework/UIManager.h"
#include "ui/items/Reward.h"

WINDOW(UICon_Confirm_Reward, UICon_ConfirmWin_Reward, Small, UIHigh, 0)

namespace {
constexpr double revealDelay = 0.5;  // of the first item, in seconds
const std::string questCaption = "UI.CONFIRM.REWARD.REWARD_TITLE_QUEST";

std::string wait(int left) {
  std::string text = tr("UI.CONFIRM.REWARD.DOWNTIME") + "(%d)";
  return text.replace(text.find("%d"), 2, std::to_string(left));
}
}  // namespace

// --- opening, waiting, confirming

void UICon_ConfirmWin_Reward::fill() {
  for (Widget& slot : Image_IconBg) slot.hide();
  for (Widget* one : {&ItemIconContainer, &_Button_CastleClose, &RewardCon, &_Text_CastleProcess}) one->hide();
  cancelCalls("reveal");
  CastleTimeOff();
  _ItemIconAtiveCo.stop();
  countdownCoroutine.stop();
  countdownCoroutine = start(countDown());
}

Routine UICon_ConfirmWin_Reward::countDown() {
  for (int left = 5; left > 0; --left) {
    Text_Countdown = _bCastle ? tr("UI.CONFIRM.REWARD.CASTLE_DOWNTIME") : wait(left);
    co_await seconds(1);
  }
  Text_Countdown = _bCastle ? tr("UI.CONFIRM.REWARD.CASTLE_DOWNTIME") : wait(0);
  ClickCastleConfirm();
}

void UICon_ConfirmWin_Reward::Close() {
  _bCastle = false;
  cancelCalls("reveal");
  CastleTimeOff();
  UICon::Close();
}
void UICon_ConfirmWin_Reward::ClickConfirm() {
  if (_bCastle) return;
  bActiveOn = false;
  const auto tell = std::exchange(Receive, {});
  Close();
  if (tell) tell();
}
void UICon_ConfirmWin_Reward::ClickCastleConfirm() {
  _bCastle = false;
  ClickConfirm();
}

// --- what all entries share

void UICon_ConfirmWin_Reward::begin(Delegate_ConfirmReceive_Reward dele, const char* picture,
                                    const std::string& caption, const std::string& title, const std::string& subTitle,
                                    bool castle) {
  _bCastle = castle;  // then only its own button confirms
  Open();
  bActiveOn = true;
  Button_Confirm.shown(!castle);
  Receive = std::move(dele);
  _Image_Content.sprite(picture);
  Text_RewardTitle = caption.empty() ? "" : tr(caption);
  Text_MainTitle = title;
  Text_ConfirmTitle = subTitle;
  if (!activeSelf()) ClickCastleConfirm();  // power is being saved: nobody sees it
}

void UICon_ConfirmWin_Reward::showMoney(const std::string& sprite, int64_t coins, int64_t exp, int64_t contribution) {
  RewardCon.shown(coins || exp || contribution);
  Group_OccupyRewardCoin.hide();
  Image_RewardCoinCon.sprite(sprite);
  const std::tuple<Widget*, Widget*, int64_t> parts[] = {{&Group_RewardCoin, &Text_RewardCoin, coins},
                                                         {&Group_Exp, &Text_Exp, exp},
                                                         {&Group_Contribution, &Text_Contribution, contribution}};
  for (auto& [group, label, amount] : parts) showValue(*group, *label, amount ? grouped(amount) : "");
}

UICon_ConfirmWin_Reward::Pictures UICon_ConfirmWin_Reward::known(const Ints& items, const Bools& bound,
                                                                 const Ints& amounts) const {
  if (items.size() != amounts.size())
    Log::log("UICon_ConfirmWin_Reward _ SetConfirm_Reward _ 세팅 오류 : 아이템 인덱스 개수와 아이템 값길이가 다르다");
  Pictures pictures;
  for (size_t i = 0; i < items.size(); ++i) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().find(items[i]);
    if (!row) continue;
    const int amount = i < amounts.size() ? amounts[i] : row->iItem_EquipType != 0;
    pictures.push_back({items[i], i < bound.size() && bound[i], amount, {}, true});
  }
  return pictures;
}

void UICon_ConfirmWin_Reward::showItems(Pictures pictures) {
  if (pictures.size() > ItemIcon.size()) pictures.resize(ItemIcon.size());
  for (size_t i = 0; i < pictures.size(); ++i) ui::showItem(ItemIcon[i].object(), pictures[i]);
  ItemIconContainer.shown(!pictures.empty());  // from the start: what lies below keeps its place under the thumb
  if (const int count = int(pictures.size()); count && activeSelf())
    callLater("reveal", revealDelay, [this, count] { _ItemIconAtiveCo = start(reveal(count)); });
}
Routine UICon_ConfirmWin_Reward::reveal(int count) {
  for (int i = 0; i < count; ++i) {
    Image_IconBg[size_t(i)].show();
    co_await seconds(0.2);
    Play_Sound("EFF_Sound_Quest_Reward_item_1");
  }
}

// --- the entries

void UICon_ConfirmWin_Reward::SetConfirm_Reward(int qidx, Delegate_ConfirmReceive_Reward dele, bool) {
  const _TextData_QuestInfo_New* quest = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(qidx);
  if (!quest) return Close();
  Ints items, amounts;
  Bools bound;
  for (const QuestReward& reward : TextDataHolder::GetTextData_QuestInfo().GetRewardItem(player::job(), qidx)) {
    items.push_back(reward.ItemIndex);
    amounts.push_back(ui::numberOn(Reward::item(reward.ItemIndex, reward.ItemValue)));
    bound.push_back(reward.BoundType);
  }
  SetConfirm_Reward(tr("UI.REWARD.QUEST_TITLE"), "◈ " + quest->strQuest_Name, std::move(dele), items, bound, amounts,
                    enum_CostType::Coin, quest->iQuest_RewardCoin, quest->iQuest_RewardExp);
  Play_Sound("EFF_compensation");
  Taps::comesUp(object());  // he may still be tapping through the talk before it
}

void UICon_ConfirmWin_Reward::SetConfirm_Reward(const std::string& MainTitle, const std::string& SubTitle,
                                                Delegate_ConfirmReceive_Reward dele, const Ints& iArr_ItemIndex,
                                                const Bools& iArr_BounType, const Ints& iArr_UpOrQtx,
                                                enum_CostType eCostType, int iRewardCoinValue, int64_t iExp) {
  begin(std::move(dele), "Icon_Quest_1", questCaption, MainTitle, SubTitle);
  Pictures pictures = known(iArr_ItemIndex, iArr_BounType, iArr_UpOrQtx);
  if (!iRewardCoinValue && !iExp && pictures.empty()) {
    ClickConfirm();
    Log::error("UICon_ConfirmWin_Reward _ SetConfirm_Reward _ 오류 : 보상이 하나도 없이 호출됬음 _ 그냥 종료됨");
    return;
  }
  showMoney(UIManager::GetSprite_Goods(eCostType).name, iRewardCoinValue, iExp, 0);
  showItems(std::move(pictures));
}

// A single currency has its own line; several stand among the items, in front.
void UICon_ConfirmWin_Reward::SetConfirm_Reward(const std::string& Title, const std::string& subTitle,
                                                Delegate_ConfirmReceive_Reward dele, const Ints& iArr_ItemIndex,
                                                const Bools& iArr_BoundType, const Ints& iArr_UpOrQtx,
                                                const Costs& Dic_Cost_value, int64_t iExp, bool bCoinOnItemIcon) {
  begin(std::move(dele), "Icon_Quest_1", questCaption, Title, subTitle);
  Pictures pictures;
  for (const auto& [type, amount] : Dic_Cost_value)
    if (amount) pictures.push_back({0, false, amount, UIManager::GetSprite_Goods(type).name});
  const bool line = pictures.size() == 1 && !bCoinOnItemIcon;
  showMoney(line ? pictures[0].sprite : "", line ? pictures[0].amount : 0, iExp, 0);
  if (line) pictures.clear();
  const Pictures items = known(iArr_ItemIndex, iArr_BoundType, iArr_UpOrQtx);
  pictures.insert(pictures.end(), items.begin(), items.end());
  showItems(std::move(pictures));
}

void UICon_ConfirmWin_Reward::SetConfirmReward_BossRaid(const std::string& mainTitle, const std::string& subTitle,
                                                        Delegate_ConfirmReceive_Reward dele, const Ints& iArr_ItemIndex,
                                                        const Bools& iArr_BoundType, const Ints& iArr_UpOrQtx,
                                                        const Costs&, int) {
  begin(std::move(dele), "Icon-BossSubjugation_Reward", "UI.CONFIRM.REWARD.REWARD_TITLE_BOSSRAID", mainTitle, subTitle);
  showItems(known(iArr_ItemIndex, iArr_BoundType, iArr_UpOrQtx));
}
void UICon_ConfirmWin_Reward::SetConfirmReward_DPSDungeon(const std::string& mainTitle, const std::string& subTitle,
                                                          Delegate_ConfirmReceive_Reward dele,
                                                          const Ints& iArr_ItemIndex, const Bools& iArr_BoundType,
                                                          const Ints& iArr_UpOrQtx, const Costs&, int) {
  begin(std::move(dele), "02-15_Icon-Dungeon", questCaption, mainTitle, subTitle);
  showItems(known(iArr_ItemIndex, iArr_BoundType, iArr_UpOrQtx));
}

// The tokens are counted on the pictures; without any they are money.
void UICon_ConfirmWin_Reward::SetConfirm_Reward_Munpa(const std::string& mainTitle, const std::string& subTitle,
                                                      Delegate_ConfirmReceive_Reward dele, const Ints& iArr_ItemIndex,
                                                      const Bools& iArr_BoundType, const Ints& iArr_UpOrQtx, int iExp,
                                                      int iContribution, int itokenCount, enum_CostType eCostType) {
  begin(std::move(dele), "Icon-Guild", questCaption, mainTitle, subTitle);
  showMoney(UIManager::GetSprite_Goods(eCostType).name, iArr_ItemIndex.empty() ? itokenCount : 0, iExp, iContribution);
  Pictures pictures = known(iArr_ItemIndex, iArr_BoundType, iArr_UpOrQtx);
  for (ItemPicture& one : pictures) one.amount = itokenCount;
  showItems(std::move(pictures));
}

void UICon_ConfirmWin_Reward::SetConfirmOccupy_Reward(const std::string& MainTitle, const std::string& SubTitle,
                                                      Delegate_ConfirmReceive_Reward dele, enum_CostType eCostType,
                                                      int iRewardCoinValue) {
  begin(std::move(dele), "Icon-Occupy", "UI.CONFIRM.REWARD.REWARD_TITLE_OCCUPY", MainTitle, SubTitle);
  countdownCoroutine.stop();
  Text_Countdown = tr("UI.CONFIRM.REWARD.DOWNTIME");
  showMoney("", 0, 0, 0);
  RewardCon.show();
  Group_OccupyRewardCoin.show();
  Text_OccupyRewardCoin = grouped(iRewardCoinValue);
  Image_OccupyRewardCoin.sprite(UIManager::GetSprite_Goods(eCostType).name);
}

// --- notices of the siege

void UICon_ConfirmWin_Reward::SetConfirmCastleProcess(const std::string& MainTitle, const std::string& SubTitle,
                                                      int iType, Delegate_ConfirmReceive_Reward dele,
                                                      const std::string& strContent, uint32_t uTime) {
  begin(std::move(dele), "Icon-Occupy", "", MainTitle, SubTitle, true);
  Taps::comesUp(object());
  _Button_CastleClose.show();
  _Text_CastleProcess.show();
  _Text_CastleProcess = iType == 0 ? strContent : "";
  _strTime = strContent;
  _uTime = GameMain::GetTImestampNowRealTime() + uTime;
  if (iType == 1 && uTime > 0 && activeSelf()) {
    CastleTimeProcess();
    callEvery("CastleTimeProcess", 1, 1, [this] { CastleTimeProcess(); });
  }
}
void UICon_ConfirmWin_Reward::CastleTimeProcess() {
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  if (now >= _uTime) return CastleTimeOff();
  constexpr uint32_t hour = 3600;
  const uint32_t left = _uTime - now;
  std::string time = UIManager::GetTimeStr_Remain(left, false);
  if (left > hour && left % hour != 0) time += " " + UIManager::GetTimeStr_Remain(left % hour, false);
  _Text_CastleProcess = _strTime + "<color=#ffff00>" + time + "</color>";
}
void UICon_ConfirmWin_Reward::CastleTimeOff() {
  cancelCalls("CastleTimeProcess");
  _Text_CastleProcess = "";
}
