// What happens on the field beside fights: coming and going, growing, what lies about, weather.
#include "world/effects/EffectParts.h"
#include "world/effects/ParticleToTarget.h"
#include "world/effects/Shockwave.h"

using enum StrokeShape;

EFFECT("EFF_LVUP") {
  strokes(effect,
          {{.shape = Seal, .color = inks::gold, .from = 1, .to = 4, .lasts = 1.6f, .flat = true, .turns = 60},
           {.shape = Beam, .color = inks::gold, .from = 2.2f, .to = 1.2f, .lasts = 1.5f},
           {.shape = Ring, .color = colors::white, .from = 0.6f, .to = 3.4f, .begins = 0.15f, .lasts = 0.6f, .high = 1},
           {.shape = Glow, .color = inks::gold.withAlpha(0.6f), .from = 1.5f, .to = 3.5f, .lasts = 1, .high = 1}});
  SceneObject& wave = SceneObject::create("Shockwave", &effect);
  wave.localScale = {14, 14, 14};
  wave.add<Shockwave>();
  sparks(effect, 26, inks::gold, 3.6f).lifetime = 1.1f;
  rising(effect, 16, inks::gold);
  lasts(effect, 2);
}

// Seen at the edge of the eye: who hunts drinks often.
static void drink(SceneObject& effect, Color ink) {
  strokes(effect,
          {{.shape = Ring, .color = ink, .from = 1.4f, .to = 0.6f, .lasts = 0.6f, .flat = true},
           {.shape = Glow, .color = ink.withAlpha(0.35f), .from = 0.8f, .to = 1.6f, .lasts = 0.7f, .high = 0.7f}});
  rising(effect, 14, ink);
  lasts(effect, 1);
}
EFFECT("EFF_Potion_Health") { drink(effect, inks::plum); }
EFFECT("EFF_Potion_Mana") { drink(effect, inks::azure); }

// --- coming and going

static void passage(SceneObject& effect, Color ink, bool comes) {
  const float wide = comes ? 2.8f : 0.8f, narrow = comes ? 0.8f : 2.8f;
  strokes(effect, {{.shape = Whirl,
                    .color = ink,
                    .from = wide,
                    .to = narrow,
                    .lasts = 0.8f,
                    .flat = true,
                    .turns = comes ? 300.0f : -300.0f},
                   {.shape = Beam, .color = ink, .from = comes ? 1.6f : 1.0f, .to = comes ? 0.6f : 1.8f, .lasts = 0.8f},
                   {.shape = Smoke,
                    .color = colors::white.withAlpha(0.6f),
                    .from = 1,
                    .to = 2.4f,
                    .lasts = 0.7f,
                    .high = 0.5f,
                    .rises = 0.8f}});
  sparks(effect, 8, ink);
  lasts(effect, 1.2f);
}
// A cloud hides how one body becomes another.
static void change(SceneObject& effect, bool comes) {
  passage(effect, inks::flame, comes);
  constexpr Color cloud{1, 0.96f, 0.90f, 0.95f};
  strokes(effect,
          {{.shape = Smoke, .color = cloud, .from = 2.2f, .to = 3.8f, .lasts = 0.7f, .high = 0.5f},
           {.shape = Smoke, .color = cloud, .from = 2, .to = 3.4f, .lasts = 0.8f, .high = 1.2f, .turn = 120},
           {.shape = Smoke, .color = cloud, .from = 1.6f, .to = 2.8f, .lasts = 0.9f, .high = 1.9f, .turn = 240}});
}
EFFECT("EFF_Warp_In") { passage(effect, inks::azure, true); }
EFFECT("EFF_Warp_Out") { passage(effect, inks::azure, false); }
EFFECT("EFF_Coin") {
  Particles& coins = sparks(effect, 4, inks::gold, 3);  // and more after them: each is soon there
  coins.rate = 22, coins.duration = 0.9f, coins.lifetime = 1.4f, coins.size = 0.18f;
  effect.add<ParticleToTarget>();
  lasts(effect, 2.3f);
}
EFFECT("EFF_summon") { passage(effect, inks::violet, true); }
EFFECT("EFF_Summon_Cancle") { passage(effect, inks::violet, false); }
EFFECT("EFF_Pet_Superior_Summon") { passage(effect, inks::jade, true); }
EFFECT("EFF_Pet_Rare_Summon") { passage(effect, inks::azure, true); }
EFFECT("EFF_Pet_Hero_Summon") { passage(effect, inks::plum, true); }
EFFECT("EFF_Pet_Legend_Summon") { passage(effect, inks::gold, true); }
EFFECT("EFF_Form_Change") { change(effect, true); }
EFFECT("EFF_Form_Change_Cancle") { change(effect, false); }
EFFECT("ETC_EFF_Respawn") { passage(effect, inks::moon, true); }
EFFECT("ETC_EFF_Die") { passage(effect, inks::night, false); }
EFFECT("ETC_EFF_EightSton_ Activate_B") { passage(effect, inks::violet, true); }
EFFECT("ETC_EFF_EightSton_ Activate_W") { passage(effect, inks::moon, true); }

static void puff(SceneObject& effect, Color color, float size) {
  strokes(effect, {{.shape = Smoke,
                    .color = color.withAlpha(0.7f),
                    .from = 0.5f * size,
                    .to = 1.4f * size,
                    .lasts = 0.6f,
                    .high = 0.25f,
                    .rises = 0.5f},
                   {.shape = Smoke,
                    .color = color.withAlpha(0.5f),
                    .from = 0.4f * size,
                    .to = 1.7f * size,
                    .begins = 0.08f,
                    .lasts = 0.7f,
                    .high = 0.2f,
                    .turn = 90}});
  lasts(effect, 0.9f);
}
EFFECT("EFF_Horse_Ride_") { puff(effect, inks::dust, 1.6f); }

// Horses of another kind come and go in their own light.
static void saddle(SceneObject& effect) {
  puff(effect, inks::dust, 1.6f);
  constexpr std::pair<std::string_view, Color> kinds[] = {{"_Night", inks::night}, {"_Moon", inks::moon},
                                                          {"_Azure", inks::azure}, {"_Blood", inks::blood},
                                                          {"_Flame", inks::flame}, {"_Gold", inks::gold}};
  for (const auto& [kind, ink] : kinds) {
    if (!effect.name.ends_with(kind)) continue;
    strokes(effect, {{.shape = Ring, .color = ink, .from = 0.8f, .to = 2.4f, .lasts = 0.7f, .flat = true},
                     {.shape = Beam, .color = ink.withAlpha(0.7f), .from = 1.8f, .to = 1, .lasts = 0.7f}});
    sparks(effect, 16, ink);
  }
}
EFFECT("Eff_Ride") { saddle(effect); }
EFFECT("Eff_GetOff") { saddle(effect); }

// Below feet that run, for as long as they do. Each step begins anew: there is dust at once, and it settles slowly.
static void steps(SceneObject& effect, Color color, float size) {
  strokes(effect, {{.shape = Smoke,
                    .color = color.withAlpha(0.9f * color.a),
                    .from = 0.5f * size,
                    .to = 1.3f * size,
                    .begins = -0.12f,
                    .lasts = 0.45f,
                    .loops = true,
                    .high = 0.1f,
                    .rises = 0.4f},
                   {.shape = Smoke,
                    .color = color.withAlpha(0.75f * color.a),
                    .from = 0.4f * size,
                    .to = 1.1f * size,
                    .begins = 0.1f,
                    .lasts = 0.45f,
                    .loops = true,
                    .high = 0.1f,
                    .rises = 0.3f}})
      .fades = 0.4f;
  lasts(effect, 0);
}
EFFECT("EFF_PC_Move_") { steps(effect, inks::dust, 1.25f); }
EFFECT("EFF_Horse_Move_") { steps(effect, inks::dust, 1.2f); }
EFFECT("EFF_PC_Move_PvP") { steps(effect, inks::blood.withAlpha(0.6f), 1.25f); }
EFFECT("EFF_PC_Move_Water") {
  strokes(effect, {{.shape = Ring,
                    .color = inks::moon.withAlpha(0.7f),
                    .from = 0.4f,
                    .to = 2.3f,
                    .lasts = 0.7f,
                    .loops = true,
                    .flat = true},
                   {.shape = Ring,
                    .color = inks::moon.withAlpha(0.5f),
                    .from = 0.3f,
                    .to = 1.9f,
                    .begins = 0.35f,
                    .lasts = 0.7f,
                    .loops = true,
                    .flat = true}});
  lasts(effect, 0);
}

// About beasts and horses of another world, for as long as they move.
static void glitter(SceneObject& effect, Color ink) {
  strokes(effect, {{.shape = Glow,
                    .color = ink.withAlpha(0.5f),
                    .from = 1.6f,
                    .to = 2.0f,
                    .lasts = 0.9f,
                    .loops = true,
                    .flat = true}});
  Particles& motes = rising(effect, 18, ink);
  motes.velocity = 2.6f, motes.size = 0.09f;
  lasts(effect, 0);
}
EFFECT("EFF_Model_Fire") { glitter(effect, inks::flame); }
EFFECT("EFF_Model_Water") { glitter(effect, inks::azure); }
EFFECT("EFF_Model_Gold") { glitter(effect, inks::gold); }

// --- marks above heads, and on what lies about

static void light(SceneObject& effect, Color ink, bool calls, float high = 0) {
  strokes(effect, {{.shape = Glow,
                    .color = ink.withAlpha(0.55f),
                    .from = 0.9f,
                    .to = 1.2f,
                    .lasts = 1.6f,
                    .loops = true,
                    .high = high}});
  if (calls)
    strokes(effect,
            {{.shape = Ring, .color = ink, .from = 0.5f, .to = 1.6f, .lasts = 0.9f, .loops = true, .high = high}});
  lasts(effect, 0);
}
// Behind the sign, which stands on the name plate.
EFFECT("EFF_Quest_icon_01") { light(effect, inks::gold, false); }
EFFECT("EFF_Quest_icon_02") { light(effect, inks::gold, true); }
EFFECT("EFF_Quest_icon_03") { light(effect, inks::azure, false); }
EFFECT("EFF_Quest_icon_04") { light(effect, inks::azure, true); }
EFFECT("EFF_Quest_icon_Q01") { light(effect, inks::gold, false); }
EFFECT("EFF_Quest_icon_Q02") { light(effect, inks::gold, true); }
EFFECT("EFF_Quest_icon_Q03") { light(effect, inks::azure, false); }
EFFECT("EFF_Quest_icon_Q04") { light(effect, inks::azure, true); }
EFFECT("UI_arrow") {  // who attacks the player
  strokes(effect, {{.shape = Chevron,
                    .color = inks::blood,
                    .from = 0.55f,
                    .to = 0.55f,
                    .lasts = 0.8f,
                    .loops = true,
                    .high = 3.2f,
                    .rises = -0.4f}});
  lasts(effect, 0);
}
EFFECT("EFF_Signboard") {
  constexpr float high = 0.45f;
  strokes(effect, {{.shape = Chevron, .color = inks::gold, .from = 0.62f, .to = 0.62f, .lasts = 1e6f, .high = high}});
  light(effect, inks::gold, true, high);
}

static void shine(SceneObject& effect, Color ink, float rate) {
  strokes(effect,
          {{.shape = Beam, .color = ink.withAlpha(0.55f), .from = 0.45f, .to = 0.60f, .lasts = 1.8f, .loops = true},
           {.shape = Ring,
            .color = ink.withAlpha(0.8f),
            .from = 0.9f,
            .to = 1.2f,
            .lasts = 1.8f,
            .loops = true,
            .flat = true,
            .turns = 40}});
  rising(effect, rate, ink);
  lasts(effect, 0);
}
EFFECT("UI_DropItem_Middle") { shine(effect, inks::jade, 1); }
EFFECT("UI_DropItem_Superior") { shine(effect, inks::azure, 2); }
EFFECT("UI_DropItem_Rare") { shine(effect, inks::violet, 3); }
EFFECT("UI_DropItem_Hero") { shine(effect, inks::flame, 4); }
EFFECT("UI_DropItem_Legend") { shine(effect, inks::gold, 6); }

EFFECT("SearchEff") {  // he looks around
  strokes(effect,
          {{.shape = Ring, .color = inks::azure.withAlpha(0.45f), .from = 3, .to = 45, .lasts = 1.8f, .flat = true},
           {.shape = Ring,
            .color = inks::moon.withAlpha(0.35f),
            .from = 3,
            .to = 40,
            .begins = 0.2f,
            .lasts = 1.6f,
            .flat = true}});
  lasts(effect, 2);
}
EFFECT("UI_EFF_Touch_d") {  // where the player wants to go
  strokes(
      effect,
      {{.shape = Ring, .color = inks::jade, .from = 1.3f, .to = 0.5f, .lasts = 0.45f, .flat = true, .turns = 200},
       {.shape = Glow, .color = inks::jade.withAlpha(0.6f), .from = 0.9f, .to = 0.3f, .lasts = 0.4f, .flat = true}});
  lasts(effect, 0.5f);
}

// --- weather: mist on the ground around the player, who stands clear of it

EFFECT("EFF_Map_Weather_Fog") {
  for (int i = 0; i < 9; ++i)
    strokes(effect, {{.shape = Glow,
                      .color = {0.92f, 0.95f, 0.98f, 0.6f},
                      .from = 10,
                      .to = 13,
                      .begins = float(i) * 0.9f,
                      .lasts = 12,
                      .loops = true,
                      .flat = true,
                      .turn = float(i) * 80,
                      .turns = 2.5f,
                      .aside = 3 + 2.5f * float(i % 3)}})
        .fades = 3;
  lasts(effect, 0);
}

// --- what maps lay over themselves

EFFECT("Sprite_Fog") {
  for (int i = 0; i < 3; ++i)
    strokes(effect, {{.shape = Glow,
                      .color = {0.93f, 0.95f, 0.96f, 0.28f},
                      .from = 5 + float(i),
                      .to = 8 + float(i),
                      .begins = -float(i) * 4,
                      .lasts = 12,
                      .loops = true,
                      .high = 0.4f}});
  lasts(effect, 0);
}
EFFECT("GodRay_") {
  for (const float turn : {-14.0f, -20.0f})
    strokes(effect, {{.shape = Beam,
                      .color = {1, 0.93f, 0.72f, 0.45f},
                      .from = 3,
                      .to = 3.6f,
                      .begins = turn / 5,
                      .lasts = 7,
                      .loops = true,
                      .high = 1.5f,
                      .turn = turn}});
  lasts(effect, 0);
}
EFFECT("Water_Reflected_Light_") {
  for (int i = 0; i < 2; ++i)
    strokes(effect, {{.shape = Glow,
                      .color = {1, 1, 0.92f, 0.8f},
                      .from = 0.15f,
                      .to = 0.45f,
                      .lasts = 2.4f + 0.9f * float(i),
                      .loops = true,
                      .flat = true}});
  lasts(effect, 0);
}
EFFECT("Cherry_Blossom_BG_EFF") {
  Particles& petals = rising(effect, 1.5f, {1, 0.80f, 0.86f, 0.9f});
  petals.object().setLocalPosition({0, 2.4f, 0});
  petals.velocity = 0.3f, petals.gravity = 0.35f, petals.lifetime = 5, petals.size = 0.08f;
  lasts(effect, 0);
}

EFFECT("EFF_") { passage(effect, inkOf(effect.name), true); }
EFFECT("ETC_EFF_") { passage(effect, inkOf(effect.name), true); }
EFFECT("npc_") { puff(effect, inks::dust, 7); }  // a gate falls
