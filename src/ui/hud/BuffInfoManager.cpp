#include "ui/hud/BuffInfoManager.h"

#include "core/AddedEffects.h"
#include "core/Switches.h"
#include "engine/scene/Tween.h"
#include "ui/hud/HudPanel.h"

HUD_PANEL(BuffInfoManager, "BuffInfoManager", 81)

void BuffInfoSmallIcon::SetBuffIcon(const IBuff_Base* buff) {
  setActive(buff && buff->bHasBuff());
  if (!activeSelf()) return;
  Image_Icon.sprite(buff->GetSprite().name);
  Image_Icon.color(buff->GetColor());
  Image_Cool.shown(!buff->bPassive());
  Image_Cool.fill(buff->fNomarized_RemainTime());
}

void BuffInfoManager::onCreated() {
  listening_ = PlayData::buffsChanged.add([this] { SetBuffIcon(); });
  fold(0);
  SetBuffIcon();
  callEvery("time", 1, 1, [this] {
    BuffInfoSmallIcon_AddEffect.shown(hasAddedEffects());  // a dozen rooms would have to tell
    SetBuffIcon();
  });
}
void BuffInfoManager::onDestroyed() { PlayData::buffsChanged.stop(listening_); }

void BuffInfoManager::SetBuffIcon() {
  BuffInfoSmallIcon_SinSu->SetBuffIcon(&PlayData::SinsuInfo);
  BuffInfoSmallIcon_Transform->SetBuffIcon(&PlayData::TransformInfo);
  BuffInfoSmallIcon_Villain.shown(PlayData::_VillainDebuff.bHasBuff());
  std::vector<SharedBuff> buffs = PlayData::appliedBuffs();
  for (SharedBuff& small : PlayData::smallBuffs()) buffs.push_back(std::move(small));
  while (icons_.size() < buffs.size())
    icons_.push_back(SceneObject::create("BuffInfoSmallIcon", &IconGrid.object()).add<BuffInfoSmallIcon>());
  for (size_t i = 0; i < icons_.size(); ++i) icons_[i]->SetBuffIcon(i < buffs.size() ? buffs[i].get() : nullptr);
  fitButton();
}
// The icons open the list of all effects; beside them a tap means the ground.
void BuffInfoManager::fitButton() {
  constexpr float each = 56;
  int shown = -1;  // their grid is none
  for (const SceneObject* line : {&Icons.object(), &IconGrid.object()})
    for (const auto& icon : line->children()) shown += icon->activeSelf();
  SceneObject& button = Button_Buffs.object();
  button.setActive(shown > 0 && !GameMain::GetPlayerPrefs("BuffHide"));
  button.setSize({std::min(each * float(shown), object().width() - button.offsetMin().x), button.height()});
}

void BuffInfoManager::ClickHide() {
  GameMain::SetPlayerPrefs("BuffHide", !GameMain::GetPlayerPrefs("BuffHide"));
  fold(0.2);
}
// Towards its arrow, as a curtain is drawn.
void BuffInfoManager::fold(double seconds) {
  const bool folded = GameMain::GetPlayerPrefs("BuffHide");
  Image_Hide.object().localRotation = Quat::euler({0, 0, folded ? 180.0f : 0.0f});
  fitButton();
  SceneObject& icons = Icons.object();
  Tween::stopAll(icons);
  icons.show();
  const float whole = object().width() - icons.offsetMin().x;
  tween(icons, folded ? 0 : whole, folded ? whole : 0, seconds, [&icons](float hidden) {
    icons.setOffsets(icons.offsetMin(), {-hidden, icons.offsetMax().y});
  }).then([&icons, folded] { icons.setActive(!folded); });
}
