#include "features/dungeons/inside/UICon_Boss_Hp.h"

#include "engine/scene/Follow.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/hud/HudPanel.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

WINDOW(UICon_Boss_Hp, UICon_Boss_Hp, Small, UILow, 1000)
OPENS(Confirm_BossHPUICon, UICon_Boss_Hp, Open)

namespace {
constexpr double soon = 5, idle = 30;  // seconds
Ref<SceneObject> targetsBar() {
  return BaseScreenUI::screen ? BaseScreenUI::screen->descendant("Target") : Ref<SceneObject>();
}
void showTarget(bool shown) {
  if (const Ref<SceneObject> bar = targetsBar()) bar->need<Control>().groupAlpha = shown;
}
}  // namespace

void UICon_Boss_Hp::onBuilt() {
  const auto goes = [this](FieldId unique) {
    if (activeSelf() && unique == _uFieldUnique && !std::exchange(goes_, true)) closeIn(soon);
  };
  followAlways(*this, FieldObjectManage::died, [this, goes](const Clickable& one) {
    if (activeSelf() && one.unique == _uFieldUnique) showHealth(0);  // its last wound may not have been shown yet
    goes(one.unique);
  });
  followAlways(*this, FieldObjectManage::left, goes);
  followAlways(*this, PlayerControl::ordersChanged, [this, goes] {
    const Clickable* target = PlayerControl::targetclickable.get();
    if (!target || target->unique != _uFieldUnique) goes(_uFieldUnique);
  });
}
void UICon_Boss_Hp::onDisabled() { showTarget(true); }

void UICon_Boss_Hp::Open(const std::string& strBossName, float fHp, FieldId uFieldUnique) {
  if (!activeSelf()) Banner::OpenSound();  // not with each blow
  Open();
  if (const Ref<SceneObject> bar = targetsBar()) {  // it takes that one's place, so the menu lies over it
    object().setParent(bar->parent(), false);
    object().setSiblingIndex(bar->siblingIndex());
  }
  showTarget(false);
  _uFieldUnique = uFieldUnique;
  _Text_BossName = strBossName;
  showHealth(clamp01(fHp * 0.01f));
  const Clickable* boss = FieldObjectManage::find(uFieldUnique);
  goes_ = fHp <= 0 || !boss || !boss->isAlive();
  closeIn(goes_ ? soon : idle);
}
void UICon_Boss_Hp::showHealth(float part) {
  _Image_Hp.fill(part);
  _Text_Hp = fmt::format("{:.0f}%", part * 100);
  _Rect_Hp_HandleEff.shown(part > 0 && part < 1);  // an end only where something is missing
  Placement& end = _Rect_Hp_HandleEff.object().placement;
  end.position.x = _Image_Hp.object().width() * part;
  end.pivot.x = part;  // within the bar
}
void UICon_Boss_Hp::closeIn(double seconds) {
  cancelCalls("close");
  callLater("close", seconds, [this] { Close(); });
}
