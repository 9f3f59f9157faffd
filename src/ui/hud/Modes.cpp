#include "ui/hud/Modes.h"

#include "core/Numbers.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "engine/ui/Taps.h"
#include "features/eightstones/EightStones.h"
#include "features/soulfire/SoulFire.h"
#include "net/Handler.h"
#include "net/packets/Guild.h"
#include "ui/Toasts.h"

HUD_PANEL(ModeButtons, "Modes", 76)
HUD_PANEL(WorldBossPanel, "_Obj_WorldBangPaBoss_HP", 77)

namespace {
// Long amounts in their largest unit.
std::string energyText(int energy) {
  if (energy > 99'999'999) return grouped(energy / 100'000'000) + "억";
  if (energy > 9'999'999) return grouped(energy / 10'000'000) + "천만";
  return energy > 9'999 ? grouped(energy / 10'000) + "만" : grouped(energy);
}
bool any(const auto& all) {
  return std::any_of(all.begin(), all.end(), [](int one) { return one > 0; });
}
const net::Handler boss(+[](const SP_WORLDBANGPA_BOSS_INFO& news) {
  if (auto* panel = BaseScreenUI::panel<WorldBossPanel>())
    panel->OnWorldBossUI(news._i32_BossIndex, float(news._i32_MaxHP), float(news._i32_CurHP));
});
}  // namespace

void ModeButtons::draw() {
  Button_QuickEightStone.shown(any(eightstones::worn()));
  Image_EightStone.sprite(GameMain::eightStone_SetType != 0 ? "eightstone_White" : "eightstone_Black");
  Button_SoulFire.shown(any(PlayData::_SoulFireList));
  _SoulFireButtonImage.sprite(PlayData::_SoulFireOn ? "SoulFireOn_0" : "SoulFireOff_0");
  if (_SoulFire_UIEff.shown() != PlayData::_SoulFireOn)
    Taps::changes(Button_SoulFire.object());  // a second tap would undo it
  _SoulFire_UIEff.shown(PlayData::_SoulFireOn);
  _SoulFireText = energyText(PlayData::_SoulFireCount);
}

void ModeButtons::ChangeEightStone() {
  Taps::changes(object());  // a second tap would change back
  GameMain::eightStone_SetType = GameMain::eightStone_SetType == 1 ? 0 : 1;
  NetworkMain::EightStoneSet(GameMain::eightStone_SetType);
  GameMain::SetStatSave(GameMain::eightStone_SetType);
  draw();
}

void ModeButtons::ClickSoulFireButton() {
  if (PlayData::_SoulFireOn) return NetworkProcess::SendSoulFireOnOff(false);
  if (PlayData::CheckSoulFire()) return toast("혼불의 기운이 부족합니다.");
  if (PlayData::_NeedSoulFire == 0 || PlayData::_SoulFireDetail == 0) return toast("적용중인 혼불이 없습니다.");
  NetworkProcess::SendSoulFireOnOff(true);
}

void WorldBossPanel::OnWorldBossUI(int bossID, float maxVal, float curVal) {
  show();
  const float part = maxVal > 0 ? curVal / maxVal : 0;
  if (const auto* row = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(bossID))
    _Text_BossName = row->strNPC_Name;
  _Image_WorldBoss_HP.fill(part);
  _Text_HP_Per = formatNumber(part * 100);
  cancelCalls("forget");
  callLater("forget", 5, [this] { hide(); });
}
