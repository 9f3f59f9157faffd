#include "features/dungeons/party/PartyWindows.h"

#include "core/Items.h"
#include "core/Names.h"
#include "core/Party.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "data/dungeons/TextData_PartyDungeon.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Taps.h"
#include "features/dungeons/Dungeons.h"
#include "features/dungeons/party/PartyMessages.h"
#include "net/Handler.h"
#include "net/packets/Rivals.h"
#include "ui/Helpers.h"
#include "ui/items/Reward.h"
#include "world/characters/NpcKind.h"
#include "world/objects/FieldObjectManage.h"

WINDOW(UICon_Confirm_ReadyMessage, UICon_Confirm_ReadyMessage, Small, UIHighst, 0)  // over talks and guides, too
SCREEN(UICon_Death_PartyDungeon, UIcon_Death_PartyDungeon, Small, UIHigh, 1000)
SCREEN(UICon_Confirm_PartyDungeon_ResultCount, UICon_Confirm_PartyDungeon_ResultCount, Small, UIHigh, 1000)
WINDOW(UICon_Confirm_PartyDungeon, UICon_Confirm_PartyDungeon, Small, UIHigh, 0)
WINDOW(UICon_Confirm_Daily, UICon_Confirm_Daily, Small, UIHigh, 0)
OPENS(ConfirmWin_ReadyMessage, UICon_Confirm_ReadyMessage, Open)
OPENS(Confirm_PartyDungeonResultCount, UICon_Confirm_PartyDungeon_ResultCount, Open)
OPENS(Confirm_PartyDungeonClearCheck, UICon_Confirm_PartyDungeon, Confirm_PartyDungeon)
OPENS(Confirm_DailyClearCheck, UICon_Confirm_Daily, Confirm_Daily)

namespace {
const TextData_Define& define() { return TextDataHolder::GetTextData_Define(); }
std::string difficultyName(int difficulty) {
  constexpr const char* names[] = {"Easy", "Nomal", "Hard"};  // as the texts spell them
  if (difficulty < 1 || difficulty > 3) return "";
  return tr(std::string("UI.PartyDungeon.Level.") + names[difficulty - 1]);
}
std::string times(int count) { return fmt::format("X     {}", count); }

// Whoever struck the player down may be gone when he has fallen.
State<std::string> killer = fresh;
const net::After onDeath(+[](const SP_DeadInfos& dead) {
  const NpcKind* who = FieldObjectManage::as<NpcKind>(dead.uKillUnique);
  killer = who && who->row() ? who->row()->strNPC_Name : "";
});
}  // namespace

const _TextData_PartyDungeon* dungeons::partyRow(int dungeon, int difficulty) {
  const auto* levels = TextDataHolder::GetTextData_PartyDungeon().dic_PartyDungeon.find(dungeon);
  return levels ? levels->find(difficulty) : nullptr;
}
int dungeons::tickets() { return GameMain::GetMainItemInvenCnt_AmountItem(define()._i32Party_Dungeon_TicketID); }

// --- is he ready?

void UICon_Confirm_ReadyMessage::Open(Dele_UICon_Confirm_ReadyMessage answer, const std::string& leader, int dIndex,
                                      int difficulty) {
  constexpr double patience = 10;
  answer_ = {};  // this question takes the place of an open one
  Open();
  answer_ = std::move(answer);
  if (!activeSelf()) return this->answer(1);  // he sleeps: the others needn't wait for him
  Taps::comesUp(object());
  const _TextData_PartyDungeon* row = dungeons::partyRow(dIndex, difficulty);
  text_LeaderName = tr("UI.PartyDungeon.SendConfirm", {{"<USER_NAME>", leader}});
  text_BossName_Difficulty = fmt::format("{} : {}", row ? row->strBoss_Name : "", difficultyName(difficulty));
  usable(Button_Accept, true);
  usable(Button_Reject, true);
  Tween::stopAll(Image_ResponsFill.object());
  tween(Image_ResponsFill.object(), 1, 0, patience, [this](float left) { Image_ResponsFill.fill(left); }).then([this] {
    Reject();
  });
}
void UICon_Confirm_ReadyMessage::answer(int result) {
  usable(Button_Accept, false);
  usable(Button_Reject, false);
  if (const auto tell = std::exchange(answer_, {})) tell(result);
}
void UICon_Confirm_ReadyMessage::Accept() { answer(0); }
void UICon_Confirm_ReadyMessage::Reject() {
  answer(1);
  Close();
}
void UICon_Confirm_ReadyMessage::onFrame() {
  if (!answer_ || NetworkMain::canSend()) return;
  answer_ = {};  // it would go nowhere
  Close();
}
void UICon_Confirm_ReadyMessage::Close() {
  // What begins by itself meanwhile, a talk or his fall, doesn't answer for him.
  if (answer_ && party::PartyState != PartyState::None && !UIManager::SaveModeCheck) return;
  Tween::stopAll(Image_ResponsFill.object());
  if (activeSelf()) answer(1);
  UICon::Close();
}

// --- he has fallen

void UIcon_Death_PartyDungeon::fill() {
  constexpr uint32_t first = 30;  // seconds
  if (killer.empty()) Log::log("피살자가 필드에 존재하지 않습니다.");
  Text_Name = killer.empty() ? "" : tr("UI.PartyDungeon.Death.WhoKill", {{"<MONSTER>", killer}});
  wait(first);
}
void UIcon_Death_PartyDungeon::onFrame() {
  if (!player::isDead()) Close();
}
void UIcon_Death_PartyDungeon::Close() {
  if (!player::isDead()) UICon::Close();
}
void UIcon_Death_PartyDungeon::wait(uint32_t seconds) {
  usable(Image_Btn_Resurrection, seconds == 0);
  countdown(
      Text_RemainSecond, GameMain::GetTImestampNowRealTime() + seconds,
      [this] { usable(Image_Btn_Resurrection, true); },
      [](uint32_t left) {
        return left > 0 ? tr("UI.PartyDungeon.Death.ResurrectionRemainTime", {{"<SECOND>", std::to_string(left)}})
                        : tr("UI.PartyDungeon.Death.CanResurrection");
      });
}
void UIcon_Death_PartyDungeon::ClickResurrection() { NetworkMain::PartyDungeonResurrcetion(); }

// --- rewards for tickets

void UICon_Confirm_PartyDungeon_ResultCount::fill() {
  row_ = dungeons::partyRow(dungeons::rewarded.index, dungeons::rewarded.difficulty);
  const int needed = row_ ? std::max(1, row_->iNeed_TicketCount) : 1;
  most_ = std::max(1, std::min(dungeons::tickets(), define()._i32Party_Dungeon_ResultCount) / needed);
  _SliderCon.range(1, float(most_), true);
  _Icon_Ticket->SetItemIcon(define()._i32Party_Dungeon_TicketID, false, needed);
  _SliderCon.setQuietly(1.0f);
  SliderChange();
  if (!hasTickets()) TextDataHolder::GetTextData_PartyDungeon().bPartyDungeonEndCheck = false;  // not on every map
}
bool UICon_Confirm_PartyDungeon_ResultCount::hasTickets() const {
  const int held = GameMain::GetItemInvenCnt(define()._i32Party_Dungeon_TicketID, false);  // in all stacks
  return held >= (row_ ? row_->iNeed_TicketCount : 1) * count();
}
void UICon_Confirm_PartyDungeon_ResultCount::SliderChange() {
  _Text_TicketCount = times(count());
  dungeons::colored(_Text_TicketCount, hasTickets());
  for (size_t i = 0; i < _Arr_ItemIcon_Back.size(); ++i) {
    const bool any = row_ && i < row_->iClear_Reward_ID.size() && i < row_->iClear_Reward_Count.size() &&
                     std::atoi(row_->iClear_Reward_ID[i].c_str()) != 0;
    _Arr_ItemIcon_Back[i].shown(any);
    if (!any) continue;
    const int item = std::atoi(row_->iClear_Reward_ID[i].c_str());
    const bool bound = i < row_->iClear_Reward_BoundType.size() && row_->iClear_Reward_BoundType[i];
    if (TextDataHolder::GetTextData_ItemInfo().find(item)) _Arr_ItemIcon[i].SetItemIcon(item, bound, 0);
    _Text_Count[i] = times(std::atoi(row_->iClear_Reward_Count[i].c_str()) * count());
  }
}
void UICon_Confirm_PartyDungeon_ResultCount::step(int by) {
  _SliderCon.value(float(std::clamp(count() + by, 1, most_)));
}
void UICon_Confirm_PartyDungeon_ResultCount::ClickApply() {
  if (hasTickets()) return NetworkMain::PartyDungeon_Reward(count());
  const std::string ticket = UIManager::TypeSetting(define()._i32Party_Dungeon_TicketID);
  toast(tr("SYSTEM.ERROR.NOTENOUGHT", {{"<COST>", ticket}}));  // refused by the server, he would read that he has lost
}

// --- results

void DungeonResult::show(int result, const Words& words, Widgets& slots, Children<ItemIcon_New>& icons,
                         Widgets& amounts, const std::vector<int>& items, const std::vector<bool>& bound,
                         const std::vector<int>& counts) {
  Open();
  const bool won = result == 0;
  Text_Title = tr(won ? words.won : words.lost);
  UIManager::SetTextColor(won ? enum_TextColor::Green : enum_TextColor::Red, Text_Title);
  Text_Expain = tr(won ? words.wonMore : words.lostMore);
  for (size_t i = 0; i < slots.size(); ++i) {
    const bool any = won && i < items.size() && items[i] != 0;
    slots[i].shown(any);
    if (!any) continue;
    const int count = i < counts.size() ? counts[i] : 0;
    icons[i].SetItemIcon(items[i], i < bound.size() && bound[i],
                         words.onIcons ? ui::numberOn(Reward::item(items[i], count)) : 0);
    amounts[i] = times(count);
  }
}
void UICon_Confirm_PartyDungeon::Confirm_PartyDungeon(int iResult, const std::vector<int>& ItemIndexs,
                                                      const std::vector<bool>& ItemRoundType,
                                                      const std::vector<int>& ItemCounts) {
  show(iResult,
       {"UI.PartyDungeon.JeongBeolSuccess", "UI.Dungeon.Success.Expalin", "UI.PartyDungeon.JeongBeolFail",
        "UI.PartyDungeon.JeongBeolFail.Explain"},
       ItemIcon_Parant, ItemIcon_News, Text_Cnts, ItemIndexs, ItemRoundType, ItemCounts);
}
void UICon_Confirm_Daily::Confirm_Daily(int iResult, const std::vector<int>& ItemIndexs,
                                        const std::vector<bool>& ItemRoundType, const std::vector<int>& ItemCounts) {
  show(iResult,
       {"UI.DAILY.DUNGEON.MSG.1", "UI.DAILY.DUNGEON.MSG.2", "UI.DAILY.DUNGEON.MSG.3", "UI.DAILY.DUNGEON.MSG.4", true},
       ItemIcon_Parant, ItemIcon_News, Text_Cnts, ItemIndexs, ItemRoundType, ItemCounts);
}
