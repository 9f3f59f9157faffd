#include "ui/hud/OfflineMode.h"

#include "core/PlayerState.h"
#include "core/Texts.h"
#include "engine/world/CellDistance.h"
#include "features/saving/OfflineWindows.h"
#include "ui/Toasts.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/UIManager.h"
#include "world/characters/NpcKind.h"
#include "world/control/PlayerControl.h"
#include "world/map/MyPlace.h"
#include "world/map/Tiles.h"
#include "world/objects/Clickable.h"

HUD_PANEL(OfflineMode, "", 45)

namespace {
bool trainsWithTarget() {
  constexpr int trainer = 8, noTrainer = 1;
  const Clickable* const target = PlayerControl::targetclickable.get();
  const auto* npc = dynamic_cast<const NpcKind*>(target);
  if (!npc || !npc->row() || npc->row()->iNPC_Type != trainer || npc->Index() == noTrainer) return false;
  return distance(target->finaltilexy, GameMain::myTile()) <= 1 && GameMain::CheckOnTraningTile();
}
std::string spanText(uint32_t seconds) {
  return tr(seconds >= 3600 ? "SYSTEM.TIME.Hour.Minute" : "SYSTEM.TIME.Minute.Second",
            {{"{0:%h}", std::to_string(seconds / 3600)},
             {"{0:%m}", std::to_string(seconds / 60 % 60)},
             {"{0:%s}", std::to_string(seconds % 60)}});
}
}  // namespace

void BaseScreenUI::GetOfflinemodeRemainSecResult() {
  if (auto* mode = panel<OfflineMode>()) mode->timeIsKnown();
}

void OfflineMode::onFrame() { Button_Offlinemode.shown(trainsWithTarget()); }
void OfflineMode::ClickOfflinemode() {
  if (trainsWithTarget()) NetworkMain::AutoClient(2);
}

void OfflineMode::timeIsKnown() {
  if (!PlayerControl::targetclickable) return;
  const uint32_t left = GameMain::uint23_OfflinemodeRemainSec;
  if (left == 0) return tell(tr("UI.OFFLINE.MODE.TIME.ALL.USE"));
  ask(*this, tr("SYSTEM.CHANGE.OFFLINEMODE.CONFIRM") + tr("UI.OFFILINE.MODE.REMAIN.TIME") + spanText(left) + "</color>",
      [this] {
        UIManager::TransparentScreen->show();
        countDown(5);
      });
}
void OfflineMode::countDown(int seconds) {
  if (seconds == 0) {
    if (!trainsWithTarget()) return UIManager::TransparentScreen->hide();
    // The server ends the session. If it doesn't, the player goes on.
    callLater("offline", 10, [] { UIManager::TransparentScreen->hide(); });
    return NetworkMain::AutoClient(0);
  }
  toastGood(fmt::format("{}초후 오프라인 모드가 시작됩니다.", seconds));
  callLater("countDown", 1, [this, seconds] { countDown(seconds - 1); });
}
