#include "features/death/older/DeathUIContainer.h"

#include "core/Icons.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "engine/scene/Tween.h"
#include "features/death/Losses.h"
#include "features/mainscreen/older/Gates.h"
#include "login/TimeStamps.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"

namespace {
constexpr int outlaw = -15000;

enum_MapType here() {
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  return map ? map->MapType : enum_MapType::Normal;
}
}  // namespace

void DeathFacts::show(const DeathReport& report) {
  Image_MunpaIcon.shown(!report.guild.empty());
  Image_MunpaIcon.sprite(UIManager::GetMunpaIcon(report.guildMark).name);
  setOrHide(Text_MunpaName, report.guild);
  Text_DeadTime = dateText("yyyy'년' M'월' d'일' H'시' m'분' s'초'", GameMain::GetDateTime_ByLocal(report.uDeadTime));
  Text_PKPoint = grouped(report.iPkPoint);
  if (report.iLossPkPoint < 0)
    Text_PKPoint = fmt::format("{}(<color=#ff0000>{}</color>)", grouped(report.iPkPoint), report.iLossPkPoint);
}

void DeathUIContainer::onBuilt() {
  UICon_Death::onBuilt();
  constexpr float high = 100;
  SceneObject& contents = *object().descendant("Contents");  // which shrinks on a low display, with them
  contents.setSize({contents.width(), contents.height() + high});
  DeathFacts->object().setParent(&contents, false);
  older::stand(*DeathFacts, {0.5f, 0}, {0, 136});
  DeathFacts->object().show();
}
void DeathUIContainer::fill() {
  constexpr double waits = 1, comes = 2;
  const DeathReport& report = NetworkProcess::Temp_DeadInfo;
  if (report.killer.empty()) return ClickResurrection();  // there is nobody to name
  UICon_Death::fill();
  DeathFacts->show(report);
  Text_Name = report.killer;
  Text_LevelDown = fmt::format("{}({:.2f}%)", grouped(report.iLossExp), partOfLevel(report.iLossExp) * 100);
  const bool ofBattle = here() == enum_MapType::CastleMap || here() == enum_MapType::TrainingCave;
  Text_Resurrection = ofBattle ? "부활하기" : older::exiled() ? "유배지에서 부활" : "무덤에서 부활";
  _image_Resurrection_On_Currunt_Tile.shown(!ofBattle && PlayData::Tendency > outlaw);
  Control& whole = object().need<Control>();
  whole.groupAlpha = 0;
  Tween::stopAll(object());
  tween(object(), 0, 1, comes, [&whole](float alpha) { whole.groupAlpha = alpha; }).delay(waits);
}

void DeathUIContainer::rise(int type) {
  NetworkMain::Resurrection(type);
  Close();
}
void DeathUIContainer::ClickResurrection() {
  rise(here() == enum_MapType::CastleMap ? NetworkMain::AtCastle : NetworkMain::AtHome);
}
void DeathUIContainer::ClickResurrection_On_Currunt_Tile() {
  if (PlayData::Tendency <= outlaw) return _image_Resurrection_On_Currunt_Tile.hide();
  olderDialog<ConfirmManager>().SetConfirm_Cost(1, "제자리 부활 비용", priceHere, GameMain::rubies,
                                                Asker(*this).hears([this](bool yes) {
                                                  if (yes) rise(NetworkMain::Here);
                                                }),
                                                "제자리 부활", "보유 다이아", CostType::Dia);
}
