#include "features/castle/Control_CastleManegement.h"

#include "core/PlayerState.h"
#include "core/TimeTexts.h"
#include "features/castle/SiegeMessages.h"
#include "features/castle/Uicon_Siege.h"
#include "startup/definitions/MapManage.h"
#include "ui/services/GameCallbacks.h"

void ListItem_CastleManagement::StateUI_Update(bool lives, int perCent) {
  Filter.shown(!lives);
  Slider_HpGage.shown(lives);
  Image_HpGage.fill(float(perCent) / 100);
}
void ListItem_CastleManagement::Setting_UI_Server(const BangpaCastleBossInfo& boss) {
  const bool lives = boss._i32BossLife == 1;
  stopCountdown(Text_RegenTime);
  StateUI_Update(lives, boss._i32HP);
  if (lives) return;
  Text_KillUser = tr("UI.SIEGE.MANAGEMENT.1", {{"<KILL_USER>", boss._strCharName}});
  countdown(
      Text_RegenTime, uint32_t(boss._i32RegenTime), [this] { StateUI_Update(true, 100); },
      UIManager::GetTimeStr_Remain_RaidRemain);
}

void Control_CastleManegement::onBuilt() {
  list_CastleManagement.fill([this](ListItem_CastleManagement& row, int i) {
    constexpr const char* pictures[] = {"SiegeBuff_BackHoe", "SiegeBuff_yellowdragonIcon", "SiegeBuff_JuJagIcon",
                                        "SiegeBuff_HyunmooIcon"};
    row.Text_Name = tr(fmt::format("UI.SIEGE.LIVE.SINMUL.{}", i + 1));
    row.Img_Icon.sprite(pictures[i % 4]);
    row.Setting_UI_Server(bosses_.at(size_t(i)));
  });
}
void Control_CastleManegement::Receive_CastleManegement(const Array<BangpaCastleBossInfo, 4>& bosses) {
  constexpr int field = 902;
  if (above<Uicon_Siege>(*this).tab() != 3) return;
  show();
  bosses_.assign(bosses.begin(), bosses.end());
  list_CastleManagement.count(bosses_.size());
  _CastaleManegeMent_WorldMap->SetPointPos_New(field);
}
void Control_CastleManegement::Request_Warp() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  if (map && !GameMain::CurMapType_Checker(map->MapType, -1, -1)) return toast(tr("SYSTEM.CANT.CURRENT.WARP"));
  NetworkMain::Request_Castle_Enter();
}
