#include "world/look/FigureDrawing.h"

namespace {
Pose inTheSaddle(const FigureLook& look, const FigureMoment& moment) {
  Pose pose = poseOf(look.job, moment.act == Act::Run ? Act::Stand : moment.act, moment.at);
  pose.feet[0] = {0.20f, 0.12f, 0.06f}, pose.feet[1] = {-0.20f, 0.12f, 0.06f};
  pose.ahead = pose.down = 0;
  if (moment.act == Act::Attack || moment.act == Act::Cast) return pose;
  pose.hands[0] = {0.07f, 0.50f, 0.18f}, pose.hands[1] = {-0.07f, 0.50f, 0.18f};
  pose.weapon = {0.4f, 0.75f, -0.5f};
  return pose;
}

// Both are one drawing: whatever is nearer covers the other.
void drawRider(Puppet& puppet, const FigureLook& look, const FigureMoment& moment) {
  const Beast& horse = *look.beast;
  const float size = horse.height / look.height;
  const bool runs = moment.act == Act::Run;
  puppet.stand({}, size);
  drawBeast(puppet, horse, runs || moment.act == Act::Die ? moment.act : Act::Stand, moment.at);
  const float hop = runs ? gallop(moment.at) : 0;
  puppet.stand({0, (horse.leg + horse.body * 1.35f + hop) * size - 0.40f, -0.06f * size}, 1);
  (look.goblin.a > 0 ? drawGoblin : drawPerson)(puppet, look, inTheSaddle(look, moment));
}
}  // namespace

void drawFigure(InkSheet& sheet, Vec2 feet, float unit, const FigureLook& look, const FigureMoment& moment) {
  Puppet puppet(sheet, feet, unit, moment.turn, moment.tilt);
  if (look.rides)
    drawRider(puppet, look, moment);
  else if (look.beast)
    drawBeast(puppet, *look.beast, moment.act, moment.at);
  else if (look.goblin.a > 0)
    drawGoblin(puppet, look, poseOf(look.job, moment.act, moment.at));
  else
    drawPerson(puppet, look, poseOf(look.job, moment.act, moment.at));
  puppet.paint();
}
