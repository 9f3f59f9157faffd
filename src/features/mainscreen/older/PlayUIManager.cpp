#include "features/mainscreen/older/PlayUIManager.h"

#include "core/Filming.h"
#include "core/Guild.h"
#include "core/Items.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "data/events/TextData_AttendInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/world/Camera.h"
#include "features/cashshop/CashShopMessages.h"
#include "features/castle/older/CastleUIContainer.h"
#include "features/castle/older/CastleWarpUIContainer.h"
#include "features/events/older/AttendUIContainer.h"
#include "features/exchange/older/ExchangeUIContainer.h"
#include "features/mainscreen/older/Gates.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "net/session/LoginScene.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/Toggles.h"
#include "world/map/BasicCameraFollow.h"

bool exchange::castleSystemOpen() { return PlayUIManager::bCastleSystemOpen(); }
bool PlayUIManager::bCastleSystemOpen() { return TextDataHolder::GetTextData_Define().has("bCastleSystemOpen"); }

void PlayUIManager::AllUIOff() { UIManager::AllUIClose(false); }

// Who is allied with both sides can join neither.
void PlayUIManager::CastleWarpOpen() {
  if (GameMain::dic_Castle.empty()) return castle::whenKnown(CastleWarpOpen);
  const class_CastleInfo* const castle = GameMain::dic_Castle.find(castle::mainCastle);
  if (castle && player::guild().MunpaUnique != 0 &&
      castle::phaseOf(castle::mainCastle) >= enum_CastleState::ChallengeWait &&
      castle::isAlly(castle->m_MunpaSimpleInfo.uMUnique) &&
      castle::isAlly(castle->m_MunpaSimpleInfo_Challenge.uMUnique))
    return toast("공격과 방어 모두 동맹상태이므로 전쟁에 참여하실수 없습니다.");
  AllUIOff();
  older::window<CastleWarpUIContainer>().Open();
}
void PlayUIManager::GetCashShopInfo(int tab) {
  if (!older::ServerControl_Under_Maintenance(ServerControl::CashShop) && older::LevelLimitUICheck(older::shopLevel))
    NetworkMain::GetCashShopInfo(tab);
}
void PlayUIManager::ExchangeUIOpen(const std::string& _Search) {
  AllUIOff();
  if (!older::ServerControl_Under_Maintenance(ServerControl::Exchange) && older::TutorialQuestCheck() &&
      older::LevelLimitUICheck(older::marketLevel))
    older::window<ExchangeUIContainer>().Open(_Search);
}
void PlayUIManager::AttendUIOpen() {
  const TextData_AttendInfo& event = TextDataHolder::GetTextData_AttendInfo();
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  if (now < event.uTimestemp_Start || now > event.uTimestemp_End)
    return older::refuse("출석 이벤트 기간이 아닙니다.", "ComingSoon_ConfirmRecive");
  if (older::TutorialQuestCheck()) older::window<AttendUIContainer>().Open();
}
void PlayUIManager::ClickMainUIOn() {
  if (older::shown<MainUIContainer>()) return;
  GameMain::endFilming();
  older::window<MainUIContainer>().Open();
}

void PlayUIManager::Logout() {
  if (BaseScreenUI::IsPKCool()) return toast("PK 쿨타임 동안은 로그아웃을 할 수 없습니다.");
  const auto answer = [](bool yes) {
    Log::log("Logout_ConfirmRecive : {}", yes ? "True" : "False");
    if (yes) GameMain::Logout();
  };
  olderDialog<ConfirmManager>().SetConfirm(1, "로그아웃 하시겠습니까?", answer);
}

// --- what the player sees

void PlayUIManager::Zoom() {
  constexpr float far = 40;  // degrees
  Camera* const camera = Camera::main();
  if (!camera) return;
  if (camera->fieldOfView < far)
    camera->fieldOfView = far;
  else if (GameMain::basicCameraFollow)
    GameMain::basicCameraFollow->ImmediatelyPos();  // as the map wants to be seen
}
void PlayUIManager::SetStartNormalizedPosition(int item, bool bUpgrade) {
  constexpr int levelsShown = 8;
  InvenStartNormalizedPosition = 1;
  int before = 0;
  for (const auto& [unique, one] : GameMain::inventoryItems_New) {
    const GameMain::Owned its = GameMain::owned(unique);
    const bool upgradable =
        its && its.row->iItem_EquipType == int(enum_Item_EquipType::Equip) && one.reinforcement <= levelsShown;
    if (bUpgrade && !upgradable) continue;
    if (one.index == item) {
      const float start = 1 - float(before) / float(std::max(int(GameMain::inventoryCnt), 1));
      if (start <= 0.9f) InvenStartNormalizedPosition = std::max(start, 0.0f);
      return;
    }
    ++before;
  }
}
