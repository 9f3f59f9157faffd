#include "ui/hud/BuffInfoManager.h"

#include "core/AddedEffects.h"
#include "core/Switches.h"
#include "ui/hud/HudPanel.h"

HUD_PANEL(BuffInfoManager, "BuffInfoManager", 81)

void BuffInfoSmallIcon::SetBuffIcon(SharedBuff buff) {
  shown_ = std::move(buff);
  setActive(shown_ && shown_->bHasBuff());
  if (!activeSelf()) return;
  Image_Icon.sprite(shown_->GetSprite().name);
  Image_Cool.shown(!shown_->bPassive());
  showTime();
}

void BuffInfoSmallIcon::showTime() {
  if (!shown_ || !shown_->bHasBuff()) return hide();
  Image_Cool.fill(shown_->fNomarized_RemainTime());
}

void BuffInfoManager::onCreated() {
  listening_ = PlayData::buffsChanged.add([this] { SetBuffIcon(); });
  showFolded();
  SetBuffIcon();
  callEvery("time", 1, 1, [this] {
    BuffInfoSmallIcon_AddEffect.shown(hasAddedEffects());  // a dozen rooms would have to tell
    for (const auto& icon : icons_) icon->showTime();
    BuffInfoSmallIcon_SinSu->showTime();
    BuffInfoSmallIcon_Transform->showTime();
  });
}
void BuffInfoManager::onDestroyed() { PlayData::buffsChanged.stop(listening_); }

void BuffInfoManager::SetBuffIcon() {
  BuffInfoSmallIcon_SinSu->SetBuffIcon(PlayData::shared(PlayData::SinsuInfo));
  BuffInfoSmallIcon_Transform->SetBuffIcon(PlayData::shared(PlayData::TransformInfo));
  BuffInfoSmallIcon_Villain.shown(PlayData::_VillainDebuff.bHasBuff());
  const std::vector<SharedBuff> buffs = PlayData::appliedBuffs();
  while (icons_.size() < buffs.size())
    icons_.push_back(SceneObject::create("BuffInfoSmallIcon", &IconGrid.object()).add<BuffInfoSmallIcon>());
  for (size_t i = 0; i < icons_.size(); ++i) icons_[i]->SetBuffIcon(i < buffs.size() ? buffs[i] : nullptr);
}

void BuffInfoManager::ClickHide() {
  GameMain::SetPlayerPrefs("BuffHide", !GameMain::GetPlayerPrefs("BuffHide"));
  showFolded();
}
void BuffInfoManager::showFolded() {
  const bool folded = GameMain::GetPlayerPrefs("BuffHide");
  Icons.shown(!folded);
  Image_Hide.object().localScale.x = folded ? -1 : 1;  // the arrow turns
}
