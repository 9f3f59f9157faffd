#pragma once
#include "world/look/Clothes.h"
#include "world/look/Pose.h"
#include "world/look/Puppet.h"

enum class Head : uint8_t { Own, StrawHat, Grey, Kerchief, Helmet, Horsehair };  // the first: as his job wears it

// The lengths of a body, as parts of its height.
struct Beast {
  enum Form : uint8_t { FourLegged, Dragon, Bird, Tortoise, Flame };
  Form form = FourLegged;
  Color coat, belly;
  float leg = 0.30f, body = 0.15f, neck = 0.12f, skull = 0.10f, muzzle = 0.12f, ear = 0.10f, tail = 0.3f, tailUp = 1;
  int tails = 1;
  bool tusks = false, mane = false, striped = false, spotted = false;
  Color eyes{0.08f, 0.06f, 0.06f}, shaded = colors::clear;  // the coat where no light falls; clear: a darker one
  Color aura = colors::clear;
  float height = 1.65f;  // in the world
};

// One way to look. People carry what their job uses, goblins are people with another body.
struct FigureLook {
  int job = 0;  // 0: carries nothing
  bool woman = false;
  Clothes clothes = inDaylight(clothesOf(job));
  Head head = Head::Own;
  Color goblin = colors::clear;  // his skin
  const Beast* beast = nullptr;  // alone, or below its rider
  bool rides = false;
  float height = beast && !rides ? beast->height : 1.85f;  // in the world
  std::string_view sparks;                                 // an effect about it while it moves or idles
};

// `turn`: 0 looks at the viewer, 90 to the right of the screen; `at`: 0 to 1 through the act.
struct FigureMoment {
  Act act = Act::Stand;
  float at = 0, turn = 0, tilt = 27;
};
void drawFigure(InkSheet& sheet, Vec2 feet, float unit, const FigureLook& look, const FigureMoment& moment);

void drawPerson(Puppet& puppet, const FigureLook& look, const Pose& pose);
void drawGoblin(Puppet& puppet, const FigureLook& look, const Pose& pose);
float gallop(float at);  // how much higher a running beast's back is, which its rider feels
void drawBeast(Puppet& puppet, const Beast& beast, Act act, float at);
void drawGuardian(Puppet& puppet, const Beast& beast, float at, Vec3 move);  // those without a four-legged body

namespace figure {
void lookAhead(Puppet& puppet, const Pose& pose, Vec3 neck);  // what comes from here on, however his body leans
// How far a knee or an elbow stands off the straight way between a limb's ends, when each of its two bones is so long.
float bent(Vec3 way, float bone, float least = 0.0004f);

void fishingRod(Puppet& puppet, Vec3 hand, Vec3 way);

inline constexpr Color ink{0.08f, 0.07f, 0.09f}, steel{0.92f, 0.94f, 0.98f}, wood{0.46f, 0.27f, 0.15f};
}  // namespace figure
