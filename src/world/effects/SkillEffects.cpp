// Skills, blows and buffs. Each part of a skill has its family's shape, in the colour of the skill.
#include "world/effects/EffectParts.h"

using enum StrokeShape;

// Plain blows, as tables number them: of blades, bows, charms, staffs, needles, guns and fists.
namespace {
struct Weapon {
  Color ink;
  StrokeShape flies, mark;
};
constexpr Weapon weapons[] = {{inks::azure, Dart, Slash}, {inks::jade, Dart, Burst}, {inks::violet, Charm, Seal},
                              {inks::gold, Dart, Ring},   {inks::moon, Cut, Cut},    {inks::flame, Glow, Splash},
                              {inks::plum, Dart, Ring}};
Weapon weaponOf(const SceneObject& effect) {
  const std::string_view kind = skillOf(effect);
  if (kind.size() == 1 && kind[0] >= '1' && kind[0] <= '7') return weapons[kind[0] - '1'];
  return {inkOf(kind), Dart, Slash};
}
}  // namespace

// A circle with the eight trigrams opens below whoever casts.
EFFECT("Eff_Cast_") {
  const Color ink = inkOf(skillOf(effect));
  strokes(effect, {{.shape = Seal, .color = ink, .from = 0.8f, .to = 2.6f, .lasts = 0.9f, .flat = true, .turns = 70},
                   {.shape = Glow, .color = ink.withAlpha(0.5f), .from = 1, .to = 2.6f, .lasts = 0.7f, .high = 0.9f}});
  rising(effect, 9, ink);
}
EFFECT("Eff_Fly_") {
  const auto& [ink, flies, mark] = weaponOf(effect);
  strokes(effect, {{.shape = flies, .color = ink, .from = 1.5f, .to = 1.7f, .lasts = 9, .ahead = true},
                   {.shape = Glow, .color = colors::white, .from = 0.35f, .to = 0.35f, .lasts = 9}});
  Particles& trail = rising(effect, 18, ink);
  trail.velocity = 0.3f, trail.lifetime = 0.35f;
}
EFFECT("Eff_Shot_") {
  const Color ink = inkOf(skillOf(effect));
  strokes(effect,
          {{.shape = Whirl, .color = ink, .from = 0.9f, .to = 3.0f, .lasts = 0.6f, .flat = true, .turns = 240},
           {.shape = Beam, .color = ink.withAlpha(0.8f), .from = 1.4f, .to = 0.5f, .lasts = 0.45f, .high = -1}});
  sparks(effect, 7, ink, 2.8f);
}

// --- what several skills share

// Force comes in from all around to whoever is about to strike.
static void gathers(SceneObject& effect, Color ink) {
  strokes(effect,
          {{.shape = Ring, .color = ink, .from = 3.0f, .to = 0.9f, .lasts = 0.42f, .flat = true, .turns = -260},
           {.shape = Whirl,
            .color = ink.withAlpha(0.6f),
            .from = 2.4f,
            .to = 0.7f,
            .lasts = 0.42f,
            .flat = true,
            .turns = -420},
           {.shape = Glow, .color = ink.withAlpha(0.75f), .from = 2.0f, .to = 0.5f, .lasts = 0.40f, .high = 0.9f}});
}
// A bowstring springs back.
static void looses(SceneObject& effect, Color ink) {
  strokes(effect, {{.shape = Ring, .color = ink, .from = 0.3f, .to = 1.5f, .lasts = 0.24f},
                   {.shape = Dart,
                    .color = lerp(ink, colors::white, 0.6f),
                    .from = 0.9f,
                    .to = 2.2f,
                    .lasts = 0.16f,
                    .ahead = true}});
}
// The circle with the eight trigrams, and a charm that rises from it.
static void conjures(SceneObject& effect, Color ink) {
  strokes(effect, {{.shape = Seal, .color = ink, .from = 0.8f, .to = 2.6f, .lasts = 0.9f, .flat = true, .turns = 70},
                   {.shape = Charm,
                    .color = lerp(inks::gold, colors::white, 0.5f),
                    .from = 0.4f,
                    .to = 1.0f,
                    .lasts = 0.55f,
                    .high = 1.7f,
                    .rises = 0.9f}});
  rising(effect, 9, ink);
}
static void charmFlies(SceneObject& effect, Color ink) {
  strokes(effect, {{.shape = Glow, .color = ink, .from = 1.2f, .to = 1.4f, .lasts = 9},
                   {.shape = Charm,
                    .color = lerp(inks::gold, colors::white, 0.5f),
                    .from = 0.8f,
                    .to = 0.8f,
                    .lasts = 9,
                    .turns = 620}});
  Particles& trail = rising(effect, 14, ink);
  trail.velocity = 0.3f, trail.lifetime = 0.35f;
}
static void stamps(SceneObject& effect, Color ink) {
  strokes(effect, {{.shape = Smoke, .color = inks::dust, .from = 1.0f, .to = 3.2f, .lasts = 0.55f, .flat = true},
                   {.shape = Crack, .color = ink, .from = 1.2f, .to = 2.4f, .lasts = 0.65f, .flat = true}});
}

// The first skills of each job look like what they are called. Where casting lies on the ground, shot and hit are at
// the middle of a body.

// "One flash": he gathers himself, and a single line lies across his foe.
EFFECT("Eff_Cast_Skill_0001") { gathers(effect, inks::azure); }
EFFECT("Eff_Shot_Skill_0001") {
  strokes(effect, {{.shape = Smoke, .color = inks::dust, .from = 0.8f, .to = 2.6f, .lasts = 0.5f, .flat = true}});
}
EFFECT("Eff_Hit_Skill_0001") {
  strokes(
      effect,
      {{.shape = Glow, .color = colors::white, .from = 2.4f, .to = 0.6f, .lasts = 0.14f},
       {.shape = Splash, .color = inks::night, .from = 0.9f, .to = 2.5f, .begins = 0.05f, .lasts = 0.45f, .turn = 20},
       {.shape = Cut, .color = inks::azure, .from = 3.2f, .to = 5.2f, .lasts = 0.42f, .turn = 24},
       {.shape = Cut, .color = colors::white, .from = 2.6f, .to = 4.2f, .lasts = 0.34f, .turn = 24}});
  sparks(effect, 7, inks::moon, 2.8f);
  lasts(effect, 0.7f);
}
// "Chained blades": three cuts, each from another side.
EFFECT("Eff_Cast_Skill_0011") { gathers(effect, inks::moon); }
EFFECT("Eff_Hit_Skill_0011") {
  for (const auto& [begins, turn, ink] :
       {std::tuple{0.0f, 20.0f, inks::moon}, {0.10f, 205.0f, inks::azure}, {0.20f, -70.0f, colors::white}})
    strokes(effect,
            {{.shape = Slash, .color = ink, .from = 1.5f, .to = 2.5f, .begins = begins, .lasts = 0.26f, .turn = turn}});
  strokes(effect, {{.shape = Splash, .color = inks::night, .from = 0.8f, .to = 2.4f, .begins = 0.2f, .lasts = 0.4f}});
  sparks(effect, 7, inks::moon, 2.6f);
  lasts(effect, 0.8f);
}
// "Whirlwind sword"
EFFECT("Eff_Shot_Skill_0021") {
  strokes(effect,
          {{.shape = Whirl, .color = inks::moon, .from = 1.0f, .to = 3.8f, .lasts = 0.55f, .flat = true, .turns = 540},
           {.shape = Slash, .color = inks::azure, .from = 1.6f, .to = 3.0f, .lasts = 0.40f, .turns = 760}});
}

// "Shot after shot"
EFFECT("Eff_Cast_Skill_0002") { gathers(effect, inks::jade); }
EFFECT("Eff_Shot_Skill_0002") { looses(effect, inks::jade); }
EFFECT("Eff_Fly_Skill_0002") {
  for (const auto& [begins, high] : {std::pair{0.0f, 0.02f}, {0.05f, 0.24f}, {0.10f, -0.20f}})
    strokes(effect, {{.shape = Dart,
                      .color = inks::jade,
                      .from = 1.2f,
                      .to = 1.5f,
                      .begins = begins,
                      .lasts = 9,
                      .high = high,
                      .ahead = true}});
}
EFFECT("Eff_Hit_Skill_0002") {
  for (const auto& [begins, high] : {std::pair{0.0f, 0.0f}, {0.09f, 0.32f}, {0.18f, -0.26f}})
    strokes(effect, {{.shape = Burst,
                      .color = lerp(inks::jade, colors::white, 0.5f),
                      .from = 0.6f,
                      .to = 1.6f,
                      .begins = begins,
                      .lasts = 0.24f,
                      .high = high,
                      .turn = 400 * begins}});
  sparks(effect, 7, inks::jade);
  lasts(effect, 0.7f);
}
// "Poisoned arrow": what it leaves drifts up from the wound.
EFFECT("Eff_Cast_Skill_0012") { gathers(effect, inks::venom); }
EFFECT("Eff_Fly_Skill_0012") {
  strokes(effect, {{.shape = Dart, .color = inks::venom, .from = 1.6f, .to = 1.8f, .lasts = 9, .ahead = true}});
  Particles& trail = rising(effect, 18, inks::venom);
  trail.velocity = 0.3f, trail.lifetime = 0.35f;
}
EFFECT("Eff_Shot_Skill_0012") { looses(effect, inks::venom); }
EFFECT("Eff_Hit_Skill_0012") {
  strokes(effect,
          {{.shape = Smoke,
            .color = inks::venom.withAlpha(0.85f),
            .from = 0.8f,
            .to = 2.6f,
            .begins = 0.05f,
            .lasts = 0.8f,
            .rises = 0.5f,
            .turns = 50},
           {.shape = Splash, .color = lerp(inks::venom, inks::night, 0.6f), .from = 0.7f, .to = 1.9f, .lasts = 0.5f},
           {.shape = Burst, .color = inks::venom, .from = 0.6f, .to = 1.5f, .lasts = 0.22f}});
  rising(effect, 9, inks::venom);
  lasts(effect, 0.9f);
}

// "Charm of thunder": the paper flies, lightning strikes where it lands.
EFFECT("Eff_Cast_Skill_0003") { conjures(effect, inks::violet); }
EFFECT("Eff_Fly_Skill_0003") { charmFlies(effect, inks::violet); }
EFFECT("Eff_Hit_Skill_0003") {
  strokes(effect, {{.shape = Crack, .color = inks::violet, .from = 1.2f, .to = 2.8f, .lasts = 0.75f, .flat = true},
                   {.shape = Glow, .color = colors::white, .from = 4.0f, .to = 1.2f, .lasts = 0.16f},
                   {.shape = Bolt,
                    .color = lerp(inks::violet, colors::white, 0.6f),
                    .from = 1.5f,
                    .to = 1.8f,
                    .lasts = 0.20f,
                    .high = -0.9f},
                   {.shape = Bolt,
                    .color = lerp(inks::violet, colors::white, 0.3f),
                    .from = -1.9f,
                    .to = -1.6f,
                    .begins = 0.13f,
                    .lasts = 0.28f,
                    .high = -0.9f},
                   {.shape = Burst,
                    .color = inks::violet,
                    .from = 0.8f,
                    .to = 2.0f,
                    .begins = 0.02f,
                    .lasts = 0.30f,
                    .high = -0.3f}});
  sparks(effect, 9, inks::violet, 3);
  lasts(effect, 0.8f);
}
// "Charm of frost": ice stands around him for a moment.
EFFECT("Eff_Cast_Skill_0013") { conjures(effect, inks::azure); }
EFFECT("Eff_Fly_Skill_0013") { charmFlies(effect, inks::azure); }
EFFECT("Eff_Hit_Skill_0013") {
  strokes(
      effect,
      {{.shape = Crack, .color = inks::moon, .from = 1.6f, .to = 3.0f, .lasts = 0.9f, .flat = true},
       {.shape = Glow, .color = inks::azure.withAlpha(0.7f), .from = 1.6f, .to = 2.4f, .lasts = 0.7f},
       {.shape = Burst, .color = inks::azure, .from = 1.4f, .to = 2.1f, .lasts = 0.70f, .turn = 12},
       {.shape = Burst, .color = inks::moon, .from = 0.8f, .to = 1.5f, .begins = 0.06f, .lasts = 0.60f, .turn = 40}});
  sparks(effect, 7, inks::moon, 1.6f);
  lasts(effect, 0.9f);
}

// "Diamond fist": the ground breaks below his step, and the blow rings.
EFFECT("Eff_Cast_Skill_0004") { gathers(effect, inks::gold); }
EFFECT("Eff_Shot_Skill_0004") { stamps(effect, inks::gold); }
EFFECT("Eff_Hit_Skill_0004") {
  strokes(
      effect,
      {{.shape = Ring, .color = inks::gold, .from = 0.6f, .to = 3.2f, .lasts = 0.34f},
       {.shape = Ring, .color = colors::white, .from = 0.4f, .to = 2.2f, .begins = 0.08f, .lasts = 0.30f, .turn = 90},
       {.shape = Splash, .color = inks::night, .from = 0.9f, .to = 2.3f, .begins = 0.03f, .lasts = 0.42f},
       {.shape = Burst, .color = inks::gold, .from = 1.3f, .to = 2.5f, .lasts = 0.32f, .turn = 15}});
  sparks(effect, 8, inks::gold, 3);
  lasts(effect, 0.7f);
}
// "The lion's roar"
EFFECT("Eff_Cast_Skill_0014") { gathers(effect, inks::gold); }
EFFECT("Eff_Shot_Skill_0014") {
  stamps(effect, inks::dust);
  for (const float begins : {0.0f, 0.10f, 0.20f})
    strokes(effect, {{.shape = Ring,
                      .color = inks::gold,
                      .from = 0.6f,
                      .to = 4.6f,
                      .begins = begins,
                      .lasts = 0.42f,
                      .high = 0.4f,
                      .turn = 900 * begins}});
}

EFFECT("Eff_Hit_Skill_0014") {
  strokes(effect, {{.shape = Ring, .color = inks::gold, .from = 2.6f, .to = 1.0f, .lasts = 0.4f, .turns = 300},
                   {.shape = Burst, .color = inks::gold, .from = 0.8f, .to = 1.8f, .lasts = 0.26f}});
  sparks(effect, 6, inks::gold);
  lasts(effect, 0.7f);
}

// "Needle of return": needles from above, then life rises from the ground.
EFFECT("Eff_Cast_Skill_0005") { gathers(effect, inks::jade); }
EFFECT("Eff_Skill_0005") {
  for (const float begins : {0.0f, 0.09f, 0.18f})
    strokes(effect, {{.shape = Cut,
                      .color = inks::moon,
                      .from = 1.3f,
                      .to = 0.9f,
                      .begins = begins,
                      .lasts = 0.24f,
                      .high = 2.6f,
                      .rises = -7,
                      .turn = 90 + 40 * (begins - 0.09f)}});
  strokes(
      effect,
      {{.shape = Ring,
        .color = inks::jade,
        .from = 0.8f,
        .to = 2.6f,
        .begins = 0.2f,
        .lasts = 0.6f,
        .flat = true,
        .turns = 90},
       {.shape = Beam, .color = inks::jade.withAlpha(0.8f), .from = 0.9f, .to = 1.5f, .begins = 0.2f, .lasts = 0.8f}});
  rising(effect, 12, inks::jade);
}
// "Numbing needle"
EFFECT("Eff_Fly_Skill_0015") {
  strokes(effect,
          {{.shape = Cut, .color = inks::moon, .from = 0.9f, .to = 1.1f, .lasts = 9, .high = 0.08f, .ahead = true},
           {.shape = Cut, .color = inks::violet, .from = 0.9f, .to = 1.1f, .lasts = 9, .high = -0.10f, .ahead = true}});
}
EFFECT("Eff_Hit_Skill_0015") {
  for (const float turn : {20.0f, 75.0f, 140.0f})
    strokes(effect, {{.shape = Cut,
                      .color = inks::moon,
                      .from = 1.5f,
                      .to = 0.9f,
                      .begins = turn / 1500,
                      .lasts = 0.3f,
                      .turn = turn}});
  strokes(
      effect,
      {{.shape = Ring, .color = inks::violet, .from = 2.2f, .to = 0.8f, .begins = 0.1f, .lasts = 0.5f, .turns = -200}});
  sparks(effect, 6, inks::violet, 1.6f);
  lasts(effect, 0.7f);
}

// --- all other hits

// The weapon's mark lies on the side from which the blow came. The effect looks there, that of a skill away from there.
static void hit(SceneObject& effect, Color ink, float size, StrokeShape mark = Slash, bool ofSkill = false) {
  const float turn = float(effect.name.size() * 47 % 180);
  strokes(effect, {{.shape = mark,
                    .color = ink,
                    .from = 1.3f * size,
                    .to = 2.2f * size,
                    .lasts = 0.30f,
                    .turn = ofSkill ? 90.0f : -90.0f,
                    .ahead = true},
                   {.shape = Burst,
                    .color = lerp(ink, colors::white, 0.6f),
                    .from = 0.8f * size,
                    .to = 1.9f * size,
                    .lasts = 0.26f,
                    .turn = turn}});
  sparks(effect, 6, ink, 2.4f * size);
  lasts(effect, 0.7f);
}
EFFECT("Eff_Hit_") {
  const bool ofSkill = skillOf(effect).size() > 1;  // a blow's bears its weapon's number
  hit(effect, weaponOf(effect).ink, 1, weaponOf(effect).mark, ofSkill);
}
EFFECT("Eff_HitCri_") {
  hit(effect, inks::flame, 1.5f, weaponOf(effect).mark);
  strokes(effect, {{.shape = Ring, .color = inks::gold, .from = 0.6f, .to = 2.4f, .lasts = 0.35f}});
}
EFFECT("ETC_EFF_NPC_Hit") { hit(effect, inks::moon, 0.9f); }

// The blade's own way, ahead of whoever strikes.
EFFECT("Eff_Attack_") {
  strokes(effect, {{.shape = Slash,
                    .color = lerp(weaponOf(effect).ink, colors::white, 0.5f),
                    .from = 1.3f,
                    .to = 1.9f,
                    .lasts = 0.22f,
                    .high = 0.8f,
                    .turn = -90,
                    .ahead = true}});
  lasts(effect, 0.3f);
}

// Buffs, and all else that a character receives.
static void blessing(SceneObject& effect, Color ink) {
  strokes(effect, {{.shape = Ring, .color = ink, .from = 2.0f, .to = 1.1f, .lasts = 0.8f, .flat = true, .turns = -120},
                   {.shape = Beam, .color = ink.withAlpha(0.7f), .from = 0.9f, .to = 1.4f, .lasts = 0.9f}});
  rising(effect, 10, ink);
}
EFFECT("Eff_") { blessing(effect, inkOf(std::string_view(effect.name).substr(4))); }
// Below whom a shield protects, for as long as it does: small and flat, so that a crowd is still seen and soon drawn.
EFFECT("Eff_Aura_") {
  strokes(effect, {{.shape = Whirl,
                    .color = inkOf(skillOf(effect)),
                    .from = 1.2f,
                    .to = 1.5f,
                    .lasts = 1.8f,
                    .loops = true,
                    .flat = true}});
}

// What harms somebody: blood drips, poison seethes, flames lick up, and a weight bears down on who is slowed.
static void gnaws(SceneObject& effect, Color ink, float falls) {
  strokes(effect, {{.shape = Smoke,
                    .color = ink.withAlpha(0.85f),
                    .from = 0.8f,
                    .to = 2.0f,
                    .lasts = 0.9f,
                    .rises = -0.15f * falls,
                    .turns = 40},
                   {.shape = Splash, .color = ink, .from = 0.6f, .to = 1.7f, .lasts = 0.5f}});
  Particles& drops = sparks(effect, 12, ink, 1.4f);
  drops.gravity = falls, drops.size = 0.12f;
}
EFFECT("Eff_Buff_0003") { gnaws(effect, inks::blood, 6); }
EFFECT("Eff_Buff_0004") { gnaws(effect, inks::venom, -2); }
EFFECT("Eff_Buff_0009") { gnaws(effect, inks::flame, -5); }
static void bearsDown(SceneObject& effect) {
  for (const float begins : {0.0f, 0.18f, 0.36f})
    strokes(effect, {{.shape = Chevron,
                      .color = inks::azure,
                      .from = 0.8f,
                      .to = 0.6f,
                      .begins = begins,
                      .lasts = 0.5f,
                      .loops = true,
                      .high = 0.7f,
                      .rises = -2.4f}});
}
EFFECT("Eff_Buff_0005") { bearsDown(effect); }

// States, about his body for as long as they last: his head swims, the air weighs on him, poison seethes. Small and
// never turned, as many may bear them at a time.
EFFECT("Eff_State_1") {
  for (const auto& [ink, begins] : {std::pair{inks::gold, 0.0f}, {colors::white, 0.35f}})
    strokes(effect, {{.shape = Burst,
                      .color = ink,
                      .from = 0.5f,
                      .to = 0.9f,
                      .begins = begins,
                      .lasts = 0.7f,
                      .loops = true,
                      .high = 0.8f}});
}
EFFECT("Eff_State_2") { bearsDown(effect); }
EFFECT("Eff_State_3") {
  strokes(effect, {{.shape = Smoke,
                    .color = inks::venom.withAlpha(0.8f),
                    .from = 0.9f,
                    .to = 1.6f,
                    .lasts = 1.2f,
                    .loops = true,
                    .rises = 0.3f}});
  rising(effect, 8, inks::venom).size = 0.1f;
}
EFFECT("EFF_Skill_") { blessing(effect, inkOf(effect.name)); }

// A bell of force around him, strongest towards whoever strikes.
EFFECT("EFF_Skill_Dosim_Defence") {
  strokes(effect, {{.shape = Slash,
                    .color = lerp(inks::azure, colors::white, 0.5f),
                    .from = 2.2f,
                    .to = 2.8f,
                    .lasts = 0.45f,
                    .turn = -90,
                    .ahead = true}});
  lasts(effect, 0.5f);
}
EFFECT("EFF_Skill_Dosim_Defence_Top") {
  strokes(effect, {{.shape = Ring, .color = inks::azure, .from = 1.5f, .to = 2.1f, .lasts = 0.4f},
                   {.shape = Glow, .color = inks::azure.withAlpha(0.7f), .from = 2.2f, .to = 2.4f, .lasts = 0.4f}});
  lasts(effect, 0.5f);
}
EFFECT("Eff_Awake_") {
  strokes(effect, {{.shape = Seal,
                    .color = inks::gold,
                    .from = 2.2f,
                    .to = 2.4f,
                    .lasts = 2.4f,
                    .loops = true,
                    .flat = true,
                    .turns = 30},
                   {.shape = Glow,
                    .color = inks::gold.withAlpha(0.4f),
                    .from = 1.8f,
                    .to = 2.2f,
                    .lasts = 1.6f,
                    .loops = true,
                    .high = 1}});
  rising(effect, 8, inks::gold);
}
