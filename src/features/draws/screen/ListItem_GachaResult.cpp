#include "features/draws/screen/ListItem_GachaResult.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "features/draws/Shine.h"
#include "features/draws/screen/GachaResultCon.h"
#include "ui/Helpers.h"
#include "world/effects/Effects.h"
#include "world/effects/Shake_Object.h"
#include "world/sound/SoundService.h"

void ListItem_GachaResult::onBuilt() {
  _Animation = object().add<AnimationPlayer>();
  const auto wide = [this](float width) { _Card.object().localScale = {width, 1, 1}; };
  const auto large = [this](float size) { _Card.object().localScale = {size, size, 1}; };
  constexpr const char *comes = "GachaListItemResult_Close", *rareComes = "GachaListItemResult_Close_Up";
  _Animation->clip(comes, 0.25f).curve(comes, Curve::smooth(0, 0.6f, 0.25f, 1), large);
  _Animation->clip(rareComes, 0.8f)
      .curve(rareComes, Curve({{0, 0.6f}, {0.4f, 1.08f}, {0.8f, 1}}), large)
      .curve(rareComes, Curve({{0, 0}, {0.4f, 1}, {0.8f, 0}}), [this](float light) { _CloseLight.alpha(light); });
  // Half way it stands on edge and shows its other side.
  const std::pair<const char*, float> turns[] = {{"GachaListItemResultOpen_Normal", 0.3f},
                                                 {"GachaListItemResultOpen_Middle", 0.5f},
                                                 {"GachaListItemResultOpen_High", 0.9f}};
  for (const auto& [name, length] : turns)
    _Animation->clip(name, length, {{length / 2, 0}}).curve(name, Curve({{0, 1}, {length / 2, 0}, {length, 1}}), wide);
  _Animation->happened.add([this](const TimelineEvent&) { SetGrade(); });
  _Animation->ended.add([this](const std::string&) {
    if (_State == STATE::OPENING) _State = STATE::OPEN;
  });
  Shake_Object& shake = object().add<Shake_Object>();
  shake._ShakeTarget = _Card.object();
  shake._Prams_Shake = {.duration = 0.5f, .strength = 14, .vibrato = 12};
}

void ListItem_GachaResult::SetInfo(const CardKind& kind, int piece) {
  const Card card = kind.card(piece).value_or(Card{});
  grade_ = card.grade;
  _State = STATE::CLOSE;
  _IconImage.sprite(card.picture);
  placePicture(kind.sign != 0);
  _NameText = card.name;
  const Color color = TextDataHolder::GetTextData_ItemInfo().GetItemColor(grade_, true);
  _NameText.textColor(color);
  shine(_GradeEffect, color, grade_);
  for (size_t i = 0; i < _GradeObjects.size(); ++i) _GradeObjects[i].shown(int(i) + 1 == grade_);
  for (Widget* later : {&_GradeEffect, &_ContentsObject}) later->hide();  // a pressed card is transparent
  _CloseImage.show();
  _CloseLight.alpha(0);
  stirsAt_ = Clock::gameTime() + Random::between(3.5f, 8.0f);
  _Animation->play(grade_ > keptAtOnce ? "GachaListItemResult_Close_Up" : "GachaListItemResult_Close");
}

// A portrait reaches from side to side; what is too long of it is cut off behind the name. A thing stands above it.
void ListItem_GachaResult::placePicture(bool portrait) {
  constexpr float shape = 140 / 200.0f;
  const Vec2 frame = _IconImage.object().parent()->size();
  const float more = portrait ? std::max(frame.x / shape - frame.y, 0.0f) : -_NameImageBasic.object().size().y;
  _IconImage.object().placement.size.y = more;
  _IconImage.object().placement.position.y = -more / 2;
}

void ListItem_GachaResult::onFrame() {
  if (!IsClose() || grade_ <= keptAtOnce || Clock::gameTime() < stirsAt_) return;
  stirsAt_ = Clock::gameTime() + Random::between(3.5f, 8.0f);
  object().get<Shake_Object>()->ShakeAsSettingTime();
}

void ListItem_GachaResult::Click() {
  if (IsClose()) above<GachaResultCon>(*this).Open(*this);
}
void ListItem_GachaResult::Open(bool AllOpen) {
  _State = STATE::OPENING;
  object().get<Shake_Object>()->StopShake();
  if (AllOpen)
    GameMain::SoundEffect("Sound_Gacha_Reward_Final", 0.5f, true);
  else
    GameMain::SoundEffect("Sound_Gacha_Reward", false, true);
  _Animation->play(grade_ > 4   ? "GachaListItemResultOpen_High"
                   : grade_ < 3 ? "GachaListItemResultOpen_Normal"
                                : "GachaListItemResultOpen_Middle");
}
void ListItem_GachaResult::SetGrade() {
  _CloseImage.hide();
  _GradeEffect.shown(grade_ > 1);
  _ContentsObject.show();
  if (grade_ > keptAtOnce)
    callLater("EffectActive", 0.4,
              [this] { GameMain::OutPoolEffect_UI("UI_EFF_GachaResultText", _NameText.object()); });
}
