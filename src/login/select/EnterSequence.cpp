#include "login/select/EnterSequence.h"

#include "engine/scene/Tween.h"
#include "engine/ui/Control.h"
#include "engine/ui/Layouts.h"
#include "login/LoginSounds.h"
#include "login/scene/LoginPanel.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/LoginCharView.h"
#include "net/session/MapLoad.h"
#include "startup/DataHolder.h"

State<Ref<EffectEndEvent>> GameMain::CharacterEnterEff = freshPerRun, GameMain::CharacterFadeEff = freshPerRun;

void EffectEndEvent::StartEffect(float speed, std::function<void()> end) {
  over = std::move(end);
  Control& whole = object().need<Control>();  // it comes up softly
  tween(object(), 0, 1, WaitTime * 0.8 / std::max(speed, 0.01f), [&whole](float alpha) { whole.groupAlpha = alpha; });
  callLater("over", WaitTime / std::max(speed, 0.01f), [this] {
    if (const auto tell = std::exchange(over, {})) tell();
  });
}

namespace {
EffectEndEvent* makeEffect(const std::string& name, SceneObject& parent) {
  const Ref<SceneObject> made = instantiate(DataHolder::Instance().AssetBundle_Prefab_Effect, name, &parent);
  if (!made) return nullptr;
  made->stretch();
  return &made->add<EffectEndEvent>();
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
  playLoginSound(sound);
  fade->StartEffect(1, [this] { end(); });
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
