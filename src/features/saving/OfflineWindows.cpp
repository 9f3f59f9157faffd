#include "features/saving/OfflineWindows.h"

#include "core/Hub.h"
#include "core/Numbers.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "engine/base/Log.h"
#include "engine/ui/Taps.h"
#include "net/Handler.h"
#include "net/session/Connection.h"
#include "ui/Helpers.h"
#include "ui/hud/MayAct.h"
#include "ui/hud/OfflineMode.h"
#include "world/control/PlayerControl.h"
#include "world/sound/SoundService.h"

WINDOW(UICon_Confirm_OfflineMode, UICon_ConfirmWin_OfflineMode, Small, UIHighst, 0)  // over the sleeping screen
WINDOW(UiCon_Confirm_OfflineMode_Alarm, UiCon_Confirm_OfflineMode_Alarm, Small, UIHighst, 0)
WINDOW(UICon_Confirm_OfflineMode_Result, UICon_ConfirmWin_OfflineResult, Small, UIHigh, 0)
OPENS(Confirm_Offline, UICon_ConfirmWin_OfflineMode, SetConfirmCon)
OPENS(askOfflineModeAlarm, UiCon_Confirm_OfflineMode_Alarm, ConfirmWin)
OPENS(ConfirmWin_OfflineResult, UICon_ConfirmWin_OfflineResult, ConfirmWin_OfflineResult)

namespace {
void heard(bool yes) { GameMain::SoundEffect(yes ? "Sound_UI_Confirm" : "Sound_UI_Cancle", false, true); }
std::string withBreaks(std::string text) {
  std::replace(text.begin(), text.end(), '|', '\n');
  return text;
}

// Who is spoken to as he comes back reads it afterwards: it would lie under the talk, and the next one would close it.
Routine showResult(SP_Auto_Info hunt, CharId who) {
  const auto isOver = [] { return (hud::elsewhere() & hud::Watches) == 0; };
  if (!isOver()) co_await until(isOver);
  if (who == PlayData::_CharUnique)
    UIManager::ConfirmWin_OfflineResult(NetworkProcess::ConfirmReceive_OfflineResult,
                                        {hunt.m_stItemList.begin(), hunt.m_stItemList.end()}, hunt._i32PlaySec,
                                        hunt._ui64Exp, hunt._ui32Money);
}

const net::Reply onClient(+[](const SP_Auto_Client& reply) {
  constexpr int timeLeft = 2;
  if (reply.Int32Result != 0) {
    if (UIManager::TransparentScreen) UIManager::TransparentScreen->hide();
    TextDataHolder::GetTextData_ErrorMsg().UseMsg(reply.Int32Result);
  } else if (reply.Int32Type == timeLeft) {
    GameMain::uint23_OfflinemodeRemainSec = reply.UInt32Var;
    BaseScreenUI::GetOfflinemodeRemainSecResult();
  }
});
const net::Reply onResult(+[](const SP_Auto_Info& hunt) {
  if (!TextDataHolder::GetTextData_Define().has("OFFLINE_MODE")) return;
  if (hunt._i32Notice == 1) GameMain::instance->start(showResult(hunt, PlayData::_CharUnique));
  GameMain::uint23_OfflinemodeRemainSec = uint32_t(std::max(hunt._i32RemainSecond, 0));
  if (player::isHere() && !player::rides() && GameMain::instance)  // he goes on where he was
    GameMain::instance->callLater("InvokeClickAttackButton", 0.5, [] {
      if (PlayerControl::targetclickable) PlayerControl::AttackToggle_New(true);
    });
});
}  // namespace

void NetworkMain::AutoClient(int type) {
  Log::log("CP_AUTO_CLIENT : ");
  request(UILock::AutoClient, CP_Auto_Client{.Int32Type = type});
}

// --- the question

void UICon_ConfirmWin_OfflineMode::SetConfirmCon(Delegate_ConfirmReceive_Offline del) {
  Open();
  const uint32_t minutes = GameMain::uint23_OfflinemodeRemainSec / 60;
  _Text_RemainTime = fmt::format("{}시간 {}분", minutes / 60, minutes % 60);
  Receive = std::move(del);
}
void UICon_ConfirmWin_OfflineMode::answer(bool yes) {
  const auto tell = std::exchange(Receive, nullptr);
  if (!tell) return;
  tell(yes);
  heard(yes);
  Close();
}

// --- it has begun

void UiCon_Confirm_OfflineMode_Alarm::ConfirmWin(enum_BtnType btnType, Delegate_Confirm_OfflineMode_Alarm dele,
                                                 const std::string& content1, const std::string& content2,
                                                 const std::string& var, const std::string& title,
                                                 const std::string& leftBtn, const std::string& rightBtn) {
  Open();
  Text_Title = title;
  setOrHide(Text_Content1, withBreaks(content1));
  setOrHide(Text_Content2, withBreaks(content2));
  VarCon.shown(!var.empty());
  Text_Var = var;
  LeftBtn.shown(btnType == enum_BtnType::TwoBtn);
  RightBtn.shown(btnType != enum_BtnType::NoBtn);
  Text_LeftBtn = leftBtn;
  Text_RightBtn = rightBtn;
  Receive = std::move(dele);
}
void UiCon_Confirm_OfflineMode_Alarm::answer(bool yes) {
  const auto tell = std::exchange(Receive, nullptr);
  if (!tell) return;
  tell(yes, false, 0, 0, 0, "");
  heard(yes);
  Close();
}

// --- what came of it

void UICon_ConfirmWin_OfflineResult::onBuilt() {
  infinitScroll.fill([this](ListItem_OfflineModeResult& row, int i) {
    const auto& [item, count] = found_.at(size_t(i));
    row.itemIcon->SetItemIcon(item, false, count);
  });
}
void UICon_ConfirmWin_OfflineResult::ConfirmWin_OfflineResult(Delegate_ConfirmReceive_Reward dele,
                                                              const std::vector<stOfflinePickUpItem>& _Info,
                                                              int playTime, uint64_t expValue, uint32_t moneyValue) {
  Open();
  Taps::comesUp(object());
  Text_OfflinePlayTime =
      fmt::format("오프라인 모드 {:02}시간 {:02}분 {:02}초 플레이", playTime / 3600, playTime / 60 % 60, playTime % 60);
  Text_ExpResult = fmt::format("{:.3f}%", double(expValue) / 1000);
  Text_MoneyResult = grouped(moneyValue);

  OrderedMap<int, int> piles;
  std::vector<std::pair<int, int>> pieces;
  const auto& rows = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
  for (const stOfflinePickUpItem& one : _Info) {
    if (one._i32ItemIndex == 0) break;
    const auto* row = rows.find(one._i32ItemIndex);
    if (row && row->iItem_EquipType != 0)
      piles[one._i32ItemIndex] += one._i32ItemCount;
    else if (row)
      pieces.emplace_back(one._i32ItemIndex, 0);
  }
  found_.assign(piles.begin(), piles.end());
  found_.insert(found_.end(), pieces.begin(), pieces.end());
  infinitScroll.count(found_.size());
  Receive = std::move(dele);
}
void UICon_ConfirmWin_OfflineResult::ClickBg() {
  constexpr int seen = 1;
  if (const auto tell = std::exchange(Receive, nullptr)) tell();
  NetworkMain::AutoClient(seen);
  heard(true);
  Close();
}
