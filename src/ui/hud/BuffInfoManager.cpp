#include "ui/hud/BuffInfoManager.h"

#include "core/AddedEffects.h"
#include "engine/scene/Follow.h"
#include "engine/scene/Tween.h"
#include "engine/services/Preferences.h"
#include "engine/ui/LayoutGroup.h"
#include "ui/hud/HudPanel.h"

HUD_PANEL(BuffInfoManager, "BuffInfoManager", 81)

static constexpr const char* preference = "BuffHide";  // belongs to the device

void BuffInfoSmallIcon::SetBuffIcon(const IBuff_Base* buff) {
  setActive(buff && buff->bHasBuff());
  if (!activeSelf()) return;
  Type = buff->BuffType(), ID = buff->i32Index();
  Image_Icon.sprite(buff->GetSprite().name);
  Image_Icon.color(buff->GetColor());
  Image_Cool.shown(!buff->bPassive());
  Image_Cool.fill(buff->fNomarized_RemainTime());
}

void BuffInfoManager::onCreated() {
  followAlways(*this, PlayData::buffsChanged, [this] { SetBuffIcon(); });
  fold(0);
  SetBuffIcon();
  callEvery("time", 1, 1, [this] {
    BuffInfoSmallIcon_AddEffect.shown(hasAddedEffects());  // a dozen rooms would have to tell
    SetBuffIcon();
  });
}

void BuffInfoManager::SetBuffIcon() {
  BuffInfoSmallIcon_SinSu->SetBuffIcon(&PlayData::SinsuInfo);
  BuffInfoSmallIcon_Transform->SetBuffIcon(&PlayData::TransformInfo);
  BuffInfoSmallIcon_Villain.shown(PlayData::_VillainDebuff.bHasBuff());
  std::vector<SharedBuff> buffs = PlayData::appliedBuffs();
  for (SharedBuff& small : PlayData::smallBuffs()) buffs.push_back(std::move(small));
  for (const Ref<BuffInfoSmallIcon>& icon : icons_)
    if (std::ranges::none_of(buffs, [&](const SharedBuff& buff) { return icon->isFor(*buff); }))
      icon->SetBuffIcon(nullptr);
  for (const SharedBuff& buff : buffs) iconFor(*buff).SetBuffIcon(buff.get());
  arrange();
}
// Each has its place and comes back to it; a new one takes the first that is free.
BuffInfoSmallIcon& BuffInfoManager::iconFor(const IBuff_Base& buff) {
  for (const Ref<BuffInfoSmallIcon>& icon : icons_)
    if (icon->isFor(buff)) return *icon;
  for (const Ref<BuffInfoSmallIcon>& icon : icons_)
    if (!icon->activeSelf()) return *icon;
  return *icons_.emplace_back(SceneObject::create("BuffInfoSmallIcon", &IconGrid.object()).add<BuffInfoSmallIcon>());
}
// The more there are, the more lines they stand in, and the smaller they are.
void BuffInfoManager::arrange() {
  constexpr float biggest = 46, gap = 4;
  const SceneObject& icons = IconGrid.object();
  const int shown = int(std::count_if(icons.children().begin(), icons.children().end(),
                                      [](const auto& icon) { return icon->activeSelf(); }));
  const Vec2 room{object().width() - icons.offsetMin().x, object().height()};
  LayoutGroup& grid = IconGrid.object().need<LayoutGroup>();
  float each;
  int lines = 0;
  do {
    each = std::min((room.y + gap) / float(++lines), biggest + gap);
    grid.columns = std::max(int((room.x + gap) / each), 1);
  } while (lines * grid.columns < shown);
  grid.cell = Vec2{1, 1} * (each - gap);

  // They open the list of all effects; beside them a tap means the ground.
  SceneObject& button = Button_Buffs.object();
  button.setActive(shown > 0 && !folded());
  button.setSize({each * float(std::min(shown, grid.columns)), button.height()});
}

bool BuffInfoManager::folded() { return Preferences::number(preference) != 0; }
void BuffInfoManager::ClickHide() {
  Preferences::set(preference, !folded());
  fold(0.2);
}
// Towards its arrow, as a curtain is drawn.
void BuffInfoManager::fold(double seconds) {
  const bool hides = folded();
  Image_Hide.object().localRotation = Quat::euler({0, 0, hides ? 180.0f : 0.0f});
  arrange();
  SceneObject& icons = IconGrid.object();
  Tween::stopAll(icons);
  icons.show();
  const float whole = object().width() - icons.offsetMin().x;
  tween(icons, hides ? 0 : whole, hides ? whole : 0, seconds, [&icons](float hidden) {
    icons.setOffsets(icons.offsetMin(), {-hidden, icons.offsetMax().y});
  }).then([&icons, hides] { icons.setActive(!hides); });
}
