#include "login/select/EnterSequence.h"

#include "engine/scene/Tween.h"
#include "engine/ui/Control.h"
#include "login/scene/LoginPanel.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/LoginCharView.h"
#include "net/session/MapLoad.h"
#include "world/sound/SoundService.h"

State<Ref<EffectEndEvent>> GameMain::CharacterEnterEff = freshPerRun, GameMain::CharacterFadeEff = freshPerRun;

namespace {
EffectEndEvent* makeEffect(const std::string& name, SceneObject& parent) {
  EffectEndEvent* const effect = GameMain::OutPoolEffect_UI(name, parent);
  if (effect) effect->object().stretch();
  return effect;
}
}  // namespace

void EnterSequence::begin(const SP_MapLoad& map, Parts parts) {
  map_ = map;
  parts_ = std::move(parts);
  left_ = false;
  LoginUIMnanger& login = *GameMain::LoginUIMnanger;
  login.LoginPanel->clear();
  parts_.play("idle2", false);
  graphic_ = login.LoginCharView->graphic();
  if (!graphic_) return leave();  // nobody stands there whose leaving could be awaited
  happened_ = graphic_->happened.add([this](const Skeleton2D::News& news) { happened(news); });
  completed_ = graphic_->completed.add([this](const Skeleton2D::News&) { leave(); });
}

void EnterSequence::happened(const Skeleton2D::News& news) {
  if (news.event.text == "GameStart") return leave();
  if (news.event.text == "LoopAnimation") parts_.play("idle", true);
}

void EnterSequence::leave() {
  if (graphic_) {
    graphic_->happened.stop(happened_);
    graphic_->completed.stop(completed_);
  }
  if (!std::exchange(left_, true)) parts_.leave();
}

void EnterSequence::playEffects(const std::string& character, const std::string& screen, const char* sound,
                                Vec2 childAt) {
  LoginUIMnanger& login = *GameMain::LoginUIMnanger;
  login.LoginPanel->clear();
  EffectEndEvent* enter = makeEffect(character, login.LoginPanel->object());
  EffectEndEvent* fade = enter ? makeEffect(screen, login.LoginPanel->object()) : nullptr;
  GameMain::CharacterEnterEff = enter;
  GameMain::CharacterFadeEff = fade;
  if (!enter || !fade) return end();
  enter->object().setParent(&login.LoginCharView->CharCon.object());
  enter->object().placement.position = {};
  enter->object().localScale = {1, 1, 1};
  if (!enter->object().children().empty()) enter->object().children().front()->placement.position = childAt;
  login.LoginPanel->Image_Panel->groupAlpha = 1;  // the sheet itself is clear; the effect on it is seen
  login.LoginPanel->Image_Panel->look.clear();
  GameMain::SoundEffect(sound, false, false);
  Control& whole = fade->object().need<Control>();  // it comes up softly
  tween(fade->object(), 0, 1, fade->WaitTime * 0.8, [&whole](float alpha) { whole.groupAlpha = alpha; });
  fade->_EndEvent = [this] { end(); };
}

void EnterSequence::end() {
  if (!map_) return;
  const SP_MapLoad map = *map_;
  map_.reset();
  LoginUIMnanger& login = *GameMain::LoginUIMnanger;
  login.LoginPanel->hide();
  login.object().destroy();
  GameMain::LoginUIMnanger = nullptr;
  NetworkProcess::ReceiveMapLoad(map);
}
