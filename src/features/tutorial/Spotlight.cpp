#include "features/tutorial/Spotlight.h"

#include "engine/base/Clock.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"

void Spotlight::pointAt(const StepTarget& target, const TutorialInfo& step) {
  target_ = target;
  points_ = true;
  side_ = step.arrowDirType;
  dark_ = step.UseFade;
  drags_ = step.tutorialType == TutorialType::퀵슬롯무공드래그;
  Image_Selected_Square.shown(step.isSquare);
  Image_Selected_Circle.shown(!step.isSquare);
  coveredFor_ = 0;
  show(true);
}
void Spotlight::closeAll(bool dark) {
  dark_ = dark;
  off();
  TutorialBack.show();
  shadeAround({});
}
void Spotlight::off() {
  target_ = {};
  points_ = false;
  show(false);
}

void Spotlight::show(bool shines) {
  if (shines) since_ = Clock::realTime();
  shines_ = shines;
  const bool holds = shines && target_.control;
  TutorialBack.shown(holds);
  for (Widget& shade : Shade) shade.alpha(dark_ ? 1 : 0);
  _ButtonEffect_Obj.shown(holds);
  _ArrowEffect_Obj.shown(holds && !drags_);
  _DragEffect_Obj.shown(holds && drags_);
  NPCEffcet.shown(shines && target_.person);
  MoveEffect.shown(shines && target_.isOnGround() && !target_.person);
  if (shines) onLateFrame();
}

void Spotlight::onLateFrame() {
  if (!points_) return;
  constexpr float patience = 0.3f;  // something passes by
  const bool free = through([this] { return target_.inReach(); });
  coveredFor_ = free ? 0 : coveredFor_ + Clock::realFrameTime();
  if (const bool now = coveredFor_ < patience; now != shines_) return show(now);
  if (!shines_ || !target_.stands() || target_.speaks) return;
  const float unit = object().scale().x;
  if (!target_.control) {
    SceneObject& mark = (target_.person ? NPCEffcet : MoveEffect).object();
    const Vec2 size = mark.size() * unit, at = target_.place();
    return lay(mark, {at.x - size.x / 2, at.y - size.y / 2, size.x, size.y});
  }
  const Rect its = target_.control->screenRect();
  shadeAround(its);
  placeFrame(its);
  placeArrow(its);
}

void Spotlight::shadeAround(Rect gap) {
  const Vec2 all = Screen::size();
  const float left = std::clamp(gap.x, 0.0f, all.x), right = std::clamp(gap.x + gap.width, left, all.x);
  const float low = std::clamp(gap.y, 0.0f, all.y), top = std::clamp(gap.y + gap.height, low, all.y);
  const Rect parts[]{{0, 0, all.x, low},
                     {0, top, all.x, all.y - top},
                     {0, low, left, top - low},
                     {right, low, all.x - right, top - low}};
  for (size_t i = 0; i < Shade.size(); ++i) lay(Shade[i].object(), parts[i]);
}

// It closes in on what it shows, and breathes there.
void Spotlight::placeFrame(Rect around) {
  constexpr float from = 70, closesIn = 0.4f, breath = 4;
  const float time = float(Clock::realTime() - since_), near = eased(Ease::OutCubic, clamp01(time / closesIn));
  const float wider = (lerp(from, 0, near) + breath * std::sin(time * 4)) * object().scale().x;
  _ButtonEffect_Obj.alpha(near);
  lay(_ButtonEffect_Obj.object(),
      {around.x - wider, around.y - wider, around.width + 2 * wider, around.height + 2 * wider});
}

void Spotlight::placeArrow(Rect around) {
  constexpr int sides = 8;
  constexpr float gap = 46, sway = 10;
  static constexpr Vec2 ways[sides]{{0, 1}, {1, 1}, {1, 0}, {1, -1}, {0, -1}, {-1, -1}, {-1, 0}, {-1, 1}};
  const float unit = object().scale().x, away = gap + sway * std::sin(float(Clock::realTime()) * 6);
  const auto at = [&](int side) {
    const Vec2 way = ways[side];
    return around.center() + Vec2{way.x * (around.width / 2 + away * unit), way.y * (around.height / 2 + away * unit)};
  };
  const auto fits = [&](int side) {
    const Vec2 place = at(side), all = Screen::size();
    const float room = gap * unit;
    return place.x > room && place.y > room && place.x < all.x - room && place.y < all.y - room;
  };
  int side = std::clamp(int(side_), 0, sides - 1);
  if (!fits(side)) side = (side + sides / 2) % sides;  // at the screen's edge
  for (int other = 0; other < sides && !fits(side); other += 2) side = other;
  for (Widget* sign : {&_ArrowEffect_Obj, &_DragEffect_Obj}) {
    constexpr float follows = 0.5f;  // seconds after the frame
    sign->alpha((float(Clock::realTime() - since_) - follows) * 5);
    SceneObject& node = sign->object();
    const Vec2 size = node.size() * unit, middle = around.center();
    const Vec2 below{middle.x, std::max(middle.y, size.y / 2)};  // all of it on the screen
    const Vec2 place = sign == &_DragEffect_Obj ? below : at(side);
    lay(node, {place.x - size.x / 2, place.y - size.y / 2, size.x, size.y});
  }
  _ArrowEffect_Obj.object().localRotation = Quat::euler({0, 0, -360.0f / sides * float(side)});

  constexpr float glides = 1.3f, far = 120;  // a hand shows how to drag, again and again
  const float way = eased(Ease::InOutCubic, std::fmod(float(Clock::realTime() - since_), glides) / glides);
  Image_Hand.object().placement.position.y = -far * way;
  Image_Hand.alpha(4 * (1 - way));
}

void Spotlight::lay(SceneObject& node, Rect pixels) const {
  const Rect own = object().screenRect();
  const float unit = object().scale().x;
  const Vec2 pivot = node.placement.pivot;
  node.placement.anchorMin = node.placement.anchorMax = {0, 0};
  node.placement.size = Vec2{pixels.width, pixels.height} / unit;
  node.placement.position =
      Vec2{pixels.x - own.x + pixels.width * pivot.x, pixels.y - own.y + pixels.height * pivot.y} / unit;
}
