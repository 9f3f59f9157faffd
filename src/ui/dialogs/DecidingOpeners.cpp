#include "core/Party.h"
#include "core/Settings.h"
#include "core/Texts.h"
#include "data/dungeons/TextData_BossRaidInfo.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "net/NetworkMain.h"
#include "net/packets/Social.h"
#include "ui/Toasts.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/HeldRewards.h"

using Text = const std::string&;

void UIManager::ConfirmWin_OfflineMode_Alarm(enum_BtnType confirmType, Delegate_Confirm_OfflineMode_Alarm dele,
                                             Text content1, Text content2, Text var, Text title, Text leftBtn,
                                             Text rightBtn) {
  askOfflineModeAlarm(confirmType, std::move(dele), content1, content2, var, title, rightBtn, leftBtn);
}
void UIManager::Confirm_Security(Text DeviceID, Text Token, SocialLoginType loginType) {
  constexpr int inTheGame = 2;
  askSecurity(DeviceID, Token, loginType, inTheGame);
}
void UIManager::ConfirmWin_Sinsung(enum_SinsungType SinsungType, int iIndex) { openSinsung(SinsungType, iIndex, 0); }

// --- draws

namespace {
// Without its screen the draw never ends: what came meanwhile must not wait for it.
Routine endFailedDraw(RoutineHandle opening) {
  co_await opening;
  if (!UIManager::CheckUIActive(enum_UICon::UICon_Gacha)) UIManager::drawScreenClosed();
}
}  // namespace

void UIManager::Confirm_Gacha(Delegate_GachaReceive dele, GachaType type, SummonType type_2, FakeType type_3,
                              GoodsType_Shop type_4, std::vector<int> iIndex, int Goobs, int iCashIndex, int iBroadCast,
                              int reversal, int itemCount) {
  _bGachaUIOpen = true;
  instance->start(endFailedDraw(openGacha(std::move(dele), type, type_2, type_3, type_4, std::move(iIndex), Goobs,
                                          iCashIndex, iBroadCast, reversal, itemCount)));
}

// --- dungeons

void UIManager::Confirm_DungeonInfo(int iDungeonID, int iDungeonDifficulty) {
  const auto* found = TextDataHolder::GetTextData_SpecialDungeonInfo().m_dic_SpecialDungeon_LastFloor.find(iDungeonID);
  if (!found) return;
  const int type = (*found)->iDungeon_Type;
  switch (Enum_DungeonType(type)) {
    case Enum_DungeonType::Dungeon:
    case Enum_DungeonType::Cooper:
    case Enum_DungeonType::Lawnessless:
    case Enum_DungeonType::Event:
    case Enum_DungeonType::BossRaid: openDungeonInfo(iDungeonID, type, iDungeonDifficulty); break;
    case Enum_DungeonType::Daily: openBossDungeonInfo(iDungeonID, iDungeonDifficulty); break;
    case Enum_DungeonType::MunpaDungeon: Confirm_CastleDungeonInfo(iDungeonID); break;
    default: break;
  }
}
void UIManager::Confirm_BossRaidInfo(int iDungeonIndex, int iDifficulty) {
  if (TextDataHolder::GetTextData_BossRaidInfo().m_dic_BossRaidDungeon_LastFloor.contains(iDungeonIndex))
    openBossRaidInfo(iDungeonIndex, iDifficulty);
}

// --- parties

namespace {
State<std::vector<RoutineHandle>> waitingParties = freshPerRun;

constexpr int invited = 2, asked = 4;  // the states in which another player asks
// Does the player want to hear of requests from this one?
bool refuses(int state, Text name) {
  if (state != invited && state != asked) return false;
  const uint32_t wish = Setting::PartyInvite_Reject;
  return wish > 1 || (wish == 1 && !GameMain::CheckFriendName(name) && !GameMain::CheckMunpaName(name));
}
}  // namespace

void UIManager::ConfirmWin_Party(PartyUIState state, Text name, FieldId unique) {
  std::erase_if(waitingParties, [](const RoutineHandle& one) { return !one.running(); });
  waitingParties.push_back(withScreen(enum_UICon::UICon_ConfirmWin_Party, [=](UICon& window) {
    if (!refuses(int(state), name)) return openParty.fill(window, state, name, unique);
    constexpr int refused = 13;  // by the player's wish, whatever was asked
    NetworkMain::SendPacket(CP_Party{.strName = name, .iType = refused});
    UILock_Hold(UILock::Party);  // or others could keep him from playing
  }));
}
void UIManager::Stop_ConfirmWin_Party() {
  for (RoutineHandle& one : waitingParties) one.stop();
  waitingParties.clear();
}

// --- the end of a party dungeon

State<int> UIManager::remainSecond = fresh;

void UIManager::StageClearAlarmRepeat() {
  instance->cancelCalls("StageClearAlarm");
  remainSecond = 0;
  instance->callEvery("StageClearAlarm", 0, 1, [] {
    remainSecond = remainSecond == 0 ? 5 : remainSecond - 1;
    toast(tr("UI.DUNGEON.PARTYDUNGEON.WARP.SECOND", {{"{0}", std::to_string(remainSecond)}}));
    if (remainSecond > 1) return;
    instance->cancelCalls("StageClearAlarm");
    remainSecond = 0;
  });
}
