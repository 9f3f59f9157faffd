#include "ui/widgets/TrailHighlighting.h"

#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Looks.h"

namespace {
SceneObject& drawnSquare(SceneObject& trail) {
  Looks::define("trail", {colors::white, colors::white, 2, 0});
  SceneObject& square = SceneObject::create("Element", &trail);
  Control& picture = square.add<Control>();
  picture.spriteName = "trail";
  picture.color = {1, 0.87f, 0.45f, 1};
  return square;
}
}  // namespace

TrailHighlighting& TrailHighlighting::around(SceneObject& place, float side) {
  TrailHighlighting& trail = place.add<TrailHighlighting>();
  trail.nMaxElement = 10;
  trail.fSqureSizeX = trail.fSqureSizeY = side;
  trail.fSpeed = 150;
  trail.nGroup = 1;
  return trail;
}

void TrailHighlighting::Init() {
  if (!ElementArry.empty()) return;
  if (!Element) Element = object().child("Element");
  if (!Element) Element = drawnSquare(object());
  for (int i = 0; i < nMaxElement; ++i) {
    SceneObject& square = i == 0 ? *Element : Element->copy(&object());
    square.setSize({float(nEleSizeX), float(nEleSizeY)});
    square.placement.position = {float((nEleSizeX - 5) * (nMaxElement - i)) - fSqureSizeX / 2, fSqureSizeY / 2};
    Color& color = square.need<Control>().color;
    color = color.withAlpha(float(nMaxElement + 1 - i) / float(nMaxElement + 1));
    ElementArry.push_back(square);
    MoveDir.push_back(Top);
  }
}
void TrailHighlighting::onStarted() {
  Init();
  followGroup();
}

void TrailHighlighting::OnHighLight() {
  show();
  bHighlighted = true;
}
void TrailHighlighting::OffHighLight() {
  bHighlighted = false;
  hide();
}
void TrailHighlighting::ChangeColor(Color color) {
  Init();
  for (const auto& square : ElementArry) square->control->color = color.withAlpha(square->control->color.a);
}

void TrailHighlighting::followGroup() {
  if (nGroup == -1) return;
  for (const TrailHighlighting* other : Scenes::all<TrailHighlighting>(false)) {
    if (other == this || other->nGroup != nGroup) continue;
    for (size_t i = 0; i < std::min(ElementArry.size(), other->ElementArry.size()); ++i) {
      ElementArry[i]->placement.position = other->ElementArry[i]->placement.position;
      MoveDir[i] = other->MoveDir[i];
    }
  }
}

void TrailHighlighting::onFrame() {
  if (Clock::timeScale != 0) fElapsedSec += Clock::realFrameTime();  // slow motion doesn't slow it, a pause stops it
  if (!bHighlighted || fElapsedSec <= fSecPerFrm) return;
  const float step = fSpeed * std::exchange(fElapsedSec, 0);
  for (size_t i = 0; i < ElementArry.size(); ++i) move(ElementArry[i]->placement.position, MoveDir[i], step);
}
// What goes past a corner goes on along the next side.
void TrailHighlighting::move(Vec2& place, Side& side, float step) const {
  const float right = fSqureSizeX / 2, top = fSqureSizeY / 2;
  auto& [x, y] = place;
  switch (side) {
    case Top:
      if ((x += step) >= right) side = Right, y -= x - right, x = right;
      break;
    case Right:
      if ((y -= step) <= -top) side = Bottom, x += y + top, y = -top;
      break;
    case Bottom:
      if ((x -= step) <= -right) side = Left, y -= x + right, x = -right;
      break;
    case Left:
      if ((y += step) >= top) side = Top, x += y - top, y = top;
      break;
  }
}
