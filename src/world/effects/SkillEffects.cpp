// Skills, blows and buffs. Each part of a skill has its family's shape, in the colour of the skill.
#include "world/effects/EffectParts.h"

using enum StrokeShape;

// A circle with the eight trigrams opens below whoever casts.
EFFECT("Eff_Cast_") {
  const Color ink = inkOf(skillOf(effect));
  strokes(effect, {{.shape = Seal, .color = ink, .from = 0.8f, .to = 2.6f, .lasts = 0.9f, .flat = true, .turns = 70},
                   {.shape = Glow, .color = ink.withAlpha(0.5f), .from = 1, .to = 2.6f, .lasts = 0.7f, .high = 0.9f}});
  rising(effect, 9, ink);
}
EFFECT("Eff_Fly_") {
  const Color ink = inkOf(skillOf(effect));
  strokes(effect, {{.shape = Dart, .color = ink, .from = 1.5f, .to = 1.7f, .lasts = 9, .ahead = true},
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

static void hit(SceneObject& effect, Color ink, float size) {
  const float turn = float(effect.name.size() * 47 % 180);
  strokes(effect, {{.shape = Slash, .color = ink, .from = 1.3f * size, .to = 2.2f * size, .lasts = 0.30f, .turn = turn},
                   {.shape = Burst,
                    .color = lerp(ink, colors::white, 0.6f),
                    .from = 0.8f * size,
                    .to = 1.9f * size,
                    .lasts = 0.26f,
                    .turn = turn}});
  sparks(effect, 6, ink, 2.4f * size);
  lasts(effect, 0.7f);
}
EFFECT("Eff_Hit_") { hit(effect, inkOf(skillOf(effect)), 1); }
EFFECT("Eff_HitCri_") {
  hit(effect, inks::flame, 1.5f);
  strokes(effect, {{.shape = Ring, .color = inks::gold, .from = 0.6f, .to = 2.4f, .lasts = 0.35f}});
}
EFFECT("ETC_EFF_NPC_Hit") { hit(effect, inks::moon, 0.9f); }

// The blade's own way, ahead of whoever strikes.
EFFECT("Eff_Attack_") {
  strokes(effect, {{.shape = Slash,
                    .color = inks::moon,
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
EFFECT("Eff_") { blessing(effect, inkOf(effect.name)); }
EFFECT("EFF_Skill_") { blessing(effect, inkOf(effect.name)); }

EFFECT("EFF_Skill_Dosim_Defence") {
  strokes(effect, {{.shape = Ring, .color = inks::azure, .from = 1.5f, .to = 2.1f, .lasts = 0.4f},
                   {.shape = Glow, .color = inks::azure.withAlpha(0.45f), .from = 2.2f, .to = 2.4f, .lasts = 0.4f}});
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
