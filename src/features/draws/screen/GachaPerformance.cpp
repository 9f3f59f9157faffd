#include "features/draws/screen/GachaPerformance.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Random.h"

void GachaPerformance::onBuilt() {
  _Animation = object().add<AnimationPlayer>();
  SceneObject& card = _GachaIconImgae.object();
  const auto size = [](Widget& part) { return [&part](float scale) { part.object().localScale = {scale, scale, 1}; }; };
  const auto light = [](Widget& part) { return [&part](float alpha) { part.alpha(alpha); }; };

  _Animation->clip("Comes", 0.9f)
      .curve("Comes", Curve::smooth(0, 1, 0.8f, 0),
             [this, &card](float rest) {
               card.setLocalPosition({from_.x * rest, from_.y * rest, 0});
             })
      .curve("Comes", Curve::smooth(0, 0.3f, 0.8f, 1), size(_GachaIconImgae))
      .curve("Comes", Curve::linear(0, 0, 0.5f, 1), light(_GachaIconImgae))
      .curve("Comes", Curve::smooth(0.3f, 0, 0.9f, 1), light(Halo))
      .curve("Comes", Curve::smooth(0.3f, 1.2f, 0.9f, 1.8f), size(Halo));
  // The rarer, the longer it holds the breath.
  _Animation->clip("Trembles", 0.8f)
      .curve("Trembles", Curve::linear(0, 0, 0.8f, 0.8f),
             [&card](float time) {
               card.localRotation = Quat::euler({0, 0, 4 * time * std::sin(time * 50)});
             })
      .curve("Trembles", Curve::smooth(0, 1.8f, 0.8f, 2), size(Halo));
  _Animation->clip("Shines", 1)
      .curve("Shines", Curve::smooth(0, 0, 0.4f, 1), light(Rays))
      .curve("Shines", Curve::linear(0, 0, 1, 60),
             [this](float angle) {
               Rays.object().localRotation = Quat::euler({0, 0, angle});
             })
      .curve("Shines", Curve::smooth(0, 1, 1, 1.15f), size(_GachaIconImgae));
  _Animation->clip("Opens", 0.5f)
      .curve("Opens", Curve::smooth(0, 1, 0.4f, 2.2f), size(_GachaIconImgae))
      .curve("Opens", Curve::linear(0.1f, 1, 0.4f, 0), light(_GachaIconImgae))
      .curve("Opens", Curve::smooth(0, 0, 0.35f, 1), light(Flash));
  _Animation->ended.add([this](const std::string&) { ClickNextStap(); });
}

void GachaPerformance::Open(const CardKind& kind, int bestGrade, bool anyWay, std::function<void()> ResultCallback) {
  then_ = std::move(ResultCallback);
  for (size_t i = 0; i < Sign.size(); ++i) Sign[i].shown(int(i) == kind.sign);
  steps_ = {"Comes"};
  if (bestGrade > 3) steps_.push_back("Trembles");
  if (bestGrade > 4) steps_.push_back("Shines");
  steps_.push_back("Opens");
  const Vec2 ways[] = {{0, -420}, {0, 420}, {-700, 0}};
  from_ = ways[anyWay ? Random::below(int(std::size(ways))) : 0];
  const Color color = TextDataHolder::GetTextData_ItemInfo().GetItemColor(bestGrade, true);
  for (Widget* part : {&Halo, &Rays}) part->color(bestGrade > 3 ? color : colors::white);
  for (Widget* part : {&Halo, &Rays, &Flash, &_GachaIconImgae}) {
    part->alpha(0);
    part->object().localRotation = {};
    part->object().localScale = {1, 1, 1};
  }
  show();
  NextStap(0);
}
void GachaPerformance::NextStap(size_t step) {
  _CurrentStap = step;
  if (step > 0) {  // also when a tap has cut the last one short
    SceneObject& card = _GachaIconImgae.object();
    card.setLocalPosition({});
    card.localScale = {1, 1, 1};
    card.localRotation = {};
    for (Widget* part : {&Halo, &_GachaIconImgae}) part->alpha(1);
  }
  if (step < steps_.size()) return _Animation->play(steps_[step]);
  hide();
  if (const auto then = std::exchange(then_, {})) then();
}
