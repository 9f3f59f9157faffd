#include "ui/widgets/TrailHighlighting.h"

#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Looks.h"

void TrailHighlighting::onEnabled() {
  Looks::define("trail", {colors::white, colors::white, 2, 0});
  while (int(ElementArry.size()) < nMaxElement) {
    const int number = int(ElementArry.size());
    SceneObject& square = SceneObject::create("Element" + std::to_string(number), &object());
    square.setSize(elementSize);
    Control& control = square.add<Control>();
    control.spriteName = "trail";
    control.groupAlpha = float(nMaxElement + 1 - number) / float(nMaxElement + 1);
    ElementArry.push_back(control);
  }
  ChangeColor(color);
  if (nGroup == -1) return;
  for (TrailHighlighting* other : Scenes::all<TrailHighlighting>(false))
    if (other != this && other->nGroup == nGroup) head = other->head;
}
void TrailHighlighting::ChangeColor(Color fresh) {
  color = fresh;
  for (const Ref<Control>& square : ElementArry)
    if (square) square->color = color;
}

Vec2 TrailHighlighting::at(float way) const {
  const Vec2 size = area == Vec2{} ? object().size() : area;
  const float around = 2 * (size.x + size.y);
  if (around <= 0) return {};
  way = std::fmod(std::fmod(way, around) + around, around);
  const float w = size.x, h = size.y;
  if (way < w) return {way - w / 2, h / 2};
  if (way < w + h) return {w / 2, h / 2 - (way - w)};
  if (way < 2 * w + h) return {w / 2 - (way - w - h), -h / 2};
  return {-w / 2, -h / 2 + (way - 2 * w - h)};
}
void TrailHighlighting::onFrame() {
  if (Clock::timeScale != 0) head += fSpeed * Clock::realFrameTime();  // slow motion doesn't slow it
  for (size_t i = 0; i < ElementArry.size(); ++i)
    if (ElementArry[i]) ElementArry[i]->object().placement.position = at(head - float(i) * elementSize.x / 2);
}
