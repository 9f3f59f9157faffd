#include "world/look/FigureDrawing.h"

namespace {
void drawBody(Puppet& puppet, const FigureLook& look, const Pose& pose) {
  if (pose.fall != 0) puppet.lean(-pose.fall, {0, 0.05f, -0.05f});  // about the heels
  (look.goblin.a > 0 ? drawGoblin : drawPerson)(puppet, look, pose);
}

// Both are one drawing: whatever is nearer covers the other.
void drawRider(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
  const Beast& horse = *look.beast;
  const float size = horse.height / look.height;
  puppet.stand({}, size);
  drawBeast(puppet, horse, isBlow(moment.act) || moment.act == Act::Hit ? Act::Stand : moment.act, moment.at);
  const float hop = runs(moment.act) ? gallop(moment.at) : 0;
  puppet.stand({0, (horse.leg + horse.body * 1.35f + hop) * size - 0.40f, -0.06f * size}, 1);
  drawBody(puppet, look, inTheSaddle(look.job, moment.act, moment.at));
}
}  // namespace

void drawFigure(InkSheet& sheet, Vec2 feet, float unit, const FigureLook& look, const FigureMoment& moment) {
  Puppet puppet(sheet, feet, unit, moment.turn, moment.tilt);
  if (look.rides)
    drawRider(puppet, look, moment);
  else if (look.beast)
    drawBeast(puppet, *look.beast, moment.act, moment.at);
  else
    drawBody(puppet, look, poseOf(look.job, moment.act, moment.at));
  puppet.paint();
}

void figure::lookAhead(Puppet& puppet, const Pose& pose, Vec3 neck) {
  puppet.lean(pose.nods - 0.8f * pose.lean, neck, 0, pose.looks - 0.6f * pose.twist);
}
float figure::bent(Vec3 way, float bone, float least) {
  return std::sqrt(std::max(least, bone * bone - way.length() * way.length() / 4));
}
void figure::fishingRod(Puppet& puppet, Vec3 hand, Vec3 way) {
  const Vec3 tip = hand + way * 0.72f, water{tip.x, 0, tip.z};
  puppet.line({hand - way * 0.14f, hand + way * 0.30f, tip}, 0.022f, wood, 0.3f);
  puppet.line({tip, water}, 0.007f, colors::white, 0.9f);
  puppet.ball(water, 0.018f, {0.80f, 0.20f, 0.15f}, ink);  // its float
}
