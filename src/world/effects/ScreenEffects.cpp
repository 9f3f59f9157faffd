// Effects on screens and their buttons.
#include "ui/items/ItemTexts.h"
#include "ui/widgets/Display.h"
#include "world/effects/EffectParts.h"

using enum StrokeShape;

// Around an icon or a row, for as long as it is marked.
static void frame(SceneObject& effect, Color ink, float icon = 1) {  // in hundreds of units
  const float ring = 1.1f * icon, glow = 1.2f * icon;
  strokes(
      effect,
      {{.shape = Ring, .color = ink, .from = ring, .to = 1.14f * ring, .lasts = 1.4f, .loops = true, .turns = 60},
       {.shape = Glow, .color = ink.withAlpha(0.35f), .from = glow, .to = 1.25f * glow, .lasts = 1.4f, .loops = true}});
  lasts(effect, 0);
}
// A light that runs along the edge of what is chosen, whatever its shape.
namespace {
struct EdgeLight : Component {
  Color ink;
  void onAnimate(float seconds) override;

 private:
  Vec2 onEdge(float way) const;  // from the upper left corner, clockwise
  std::array<Ref<SceneObject>, 6> tail_;
  float way_ = 0;
};
Vec2 EdgeLight::onEdge(float way) const {
  const Vec2 size = object().parent()->size(), half = size / 2;
  way = std::fmod(way + 2 * (size.x + size.y), 2 * (size.x + size.y));
  if (way < size.x) return {way - half.x, half.y};
  if ((way -= size.x) < size.y) return {half.x, half.y - way};
  if ((way -= size.y) < size.x) return {half.x - way, -half.y};
  return {-half.x, way - size.x - half.y};
}
void EdgeLight::onAnimate(float seconds) {
  constexpr float round = 4, apart = 9, broad = 34;
  const Vec2 size = object().parent()->size();
  way_ = std::fmod(way_ + seconds / round * 2 * (size.x + size.y), 2 * (size.x + size.y));
  for (size_t i = 0; i < tail_.size(); ++i) {
    const float left = 1 - float(i) / float(tail_.size());
    if (!tail_[i]) {
      tail_[i] = SceneObject::create("Light", &object());
      Control& light = tail_[i]->need<Control>();
      light.spriteName = drawnStroke(StrokeShape::Glow).name;
      light.color = ink.withAlpha(left);
      tail_[i]->setSize({broad * left, broad * left});
    }
    tail_[i]->placement.position = onEdge(way_ - float(i) * apart);
  }
}
void chosen(SceneObject& effect, Color ink) {
  effect.add<EdgeLight>().ink = ink;
  lasts(effect, 0);
}

// A frame of light around an icon, a card or a row: it swells and ebbs away.
struct FrameLight : Component {
  void onEnabled() override { age_ = 0, onAnimate(0); }
  void onAnimate(float seconds) override;

 private:
  float age_ = 0;
};
void FrameLight::onAnimate(float seconds) {
  constexpr float breath = 1.4f;
  age_ = std::fmod(age_ + seconds, breath);
  const float wider = 4 + 14 * age_ / breath;
  object().setSize(object().parent()->size() + Vec2{wider, wider});
  object().control->groupAlpha = std::sin(age_ / breath * 3.14159f);
}
void framed(SceneObject& effect, Color ink) {
  Control& light = effect.need<Control>();
  light.spriteName = "frame.light";
  light.color = ink;
  effect.add<FrameLight>();
  lasts(effect, 0);
}
}  // namespace
// Once, for something that has succeeded.
static void success(SceneObject& effect, Color ink) {
  strokes(effect, {{.shape = Burst, .color = ink, .from = 0.6f, .to = 2.6f, .lasts = 0.5f},
                   {.shape = Ring, .color = colors::white, .from = 0.5f, .to = 2.8f, .lasts = 0.6f},
                   {.shape = Glow, .color = ink.withAlpha(0.6f), .from = 1, .to = 2.6f, .lasts = 0.8f}});
  sparks(effect, 14, ink, 2.6f);
  lasts(effect, 1.2f);
}
EFFECT("UI_EFF_") { success(effect, inkOf(effect.name)); }
// Once, for something that has come to nothing.
static void failure(SceneObject& effect) {
  strokes(effect, {{.shape = Ring, .color = inks::blood, .from = 2, .to = 1, .lasts = 0.5f},
                   {.shape = Glow, .color = inks::blood.withAlpha(0.7f), .from = 2, .to = 1.2f, .lasts = 0.7f}});
  sparks(effect, 12, inks::blood, 1.4f).gravity = 4;
  lasts(effect, 1);
}
EFFECT("UI_EFF_Icon_On_") {  // something has been placed there
  frame(effect, inks::gold);
  lasts(effect, 1.4f);
}
EFFECT("UI_EFF_BMEquip_") {  // something has been put in there
  frame(effect, inks::jade);
  lasts(effect, 1.4f);
}
EFFECT("UI_EFF_BMEquip_Square") {
  framed(effect, inks::jade);
  lasts(effect, 1.4f);
}
EFFECT("UI_EFF_Reward_Box") {  // it is promised there
  framed(effect, inks::gold);
  lasts(effect, 1.4f);
}
// On a line of text, like the combat power when it changes: nothing may cover it for long.
static void change(SceneObject& effect, Color ink, float gravity) {
  strokes(effect, {{.shape = Glow, .color = ink.withAlpha(0.5f), .from = 0.6f, .to = 1.6f, .lasts = 0.6f}});
  sparks(effect, 10, ink, 0.8f).gravity = gravity;
  lasts(effect, 1);
}
EFFECT("UI_EFF_CurrentPower") { change(effect, inks::gold, 0); }
EFFECT("UI_EFF_CurrentPower_Up") { change(effect, inks::jade, -1.5f); }
EFFECT("UI_EFF_CurrentPower_Down") { change(effect, inks::blood, 2.5f); }
EFFECT("UI_EFF_GachaResultText") { change(effect, inks::gold, 0); }
EFFECT("UI_EFF_SoulFire_Blue") { success(effect, inks::azure); }
EFFECT("UI_EFF_SoulFire_Red") { success(effect, inks::flame); }
EFFECT("UI_EFF_SoulFire_White") { success(effect, inks::moon); }
EFFECT("UI_EFF_SoulFire_Fail") { failure(effect); }
EFFECT("UI_EFF_Relic_Success") { success(effect, inks::gold); }
EFFECT("UI_EFF_Relic_Fail") { failure(effect); }
// On the older screen its restoring is seen to begin, and ends in the colour of the part's grade.
EFFECT("UI_EFF_Relic_Begin") {
  strokes(effect, {{.shape = Whirl, .color = inks::moon, .from = 2.4f, .to = 1, .lasts = 0.5f, .turns = 360},
                   {.shape = Glow, .color = inks::gold.withAlpha(0.7f), .from = 0.6f, .to = 1.6f, .lasts = 0.7f}});
  lasts(effect, 0.5f);
}
EFFECT("UI_EFF_Relic_Low") { success(effect, inks::jade); }
EFFECT("UI_EFF_Relic_Middle") { success(effect, inks::azure); }
EFFECT("UI_EFF_Relic_High") { success(effect, inks::flame); }
EFFECT("UI_EFF_Mapae_Gold") { success(effect, inks::gold); }
EFFECT("UI_EFF_Mapae_Fail") { failure(effect); }
EFFECT("UI_EFF_Mapae_Energy") {  // for the last two blows
  strokes(effect,
          {{.shape = Whirl, .color = inks::flame, .from = 2.6f, .to = 1, .lasts = 0.6f, .loops = true, .turns = 240}});
  lasts(effect, 1.2f);
}
EFFECT("UI_EFF_ItemFlash") {  // again with every tap
  strokes(effect, {{.shape = Glow, .color = inks::gold.withAlpha(0.7f), .from = 1.2f, .to = 2, .lasts = 0.35f}});
  lasts(effect, 0.35f);
}
EFFECT("UI_EFF_Fortune_Set") { success(effect, inks::gold); }
EFFECT("UI_EFF_Fortune_Wave") {
  for (const float begins : {0.0f, 0.2f, 0.4f})
    strokes(effect, {{.shape = Ring, .color = inks::gold, .from = 0.6f, .to = 3.9f, .begins = begins, .lasts = 0.9f}});
  lasts(effect, 1.3f);
}

EFFECT("UI_EFF_Engrave") {  // a seal is pressed on a body's or a beast's picture
  strokes(effect, {{.shape = Seal, .color = inks::gold, .from = 3.6f, .to = 2, .lasts = 0.5f, .turns = 240},
                   {.shape = Burst, .color = inks::gold, .from = 1, .to = 3.6f, .begins = 0.3f, .lasts = 0.4f}});
  sparks(effect, 20, inks::gold, 3);
  lasts(effect, 0.8f);
}

// A whole page of the meridians, a whole relic, each hundredth level.
static void complete(SceneObject& effect) {
  strokes(effect, {{.shape = Burst, .color = inks::gold.withAlpha(0.35f), .from = 2, .to = 7, .lasts = 0.6f},
                   {.shape = Ring, .color = inks::gold, .from = 1, .to = 7, .lasts = 0.9f}});
  sparks(effect, 30, inks::gold, 5);
  lasts(effect, 1.2f);
}
EFFECT("UI_EFF_GyeongMaek_Master") { complete(effect); }
EFFECT("UI_EFF_Relic_Whole") { complete(effect); }
EFFECT("UI_EFF_LevelUp_Special") { complete(effect); }

// --- eight stones, by their page: one comes to its place, or leaves it; the page is turned
constexpr Color black = inks::violet, white = inks::moon;
static void comes(SceneObject& effect, Color ink) {
  frame(effect, ink);
  lasts(effect, 1.4f);
}
static void turns(SceneObject& effect, Color ink) {
  strokes(effect, {{.shape = Seal, .color = ink.withAlpha(0.6f), .from = 3, .to = 4, .lasts = 0.8f, .turns = 120}});
  lasts(effect, 0.8f);
}
EFFECT("UI_EFF_EightStoneOn_Black") { comes(effect, black); }
EFFECT("UI_EFF_EightStoneOn_White") { comes(effect, white); }
EFFECT("UI_EFF_EightStoneOff_Black") { change(effect, black, 2.5f); }
EFFECT("UI_EFF_EightStoneOff_White") { change(effect, white, 2.5f); }
EFFECT("UI_EFF_EightStonePage_Black") { turns(effect, black); }
EFFECT("UI_EFF_EightStonePage_White") { turns(effect, white); }

// --- the awakening tree, by its weapon: a node opens, or a flower
EFFECT("UI_EFF_AwakeNode_Sword") { success(effect, inks::plum); }
EFFECT("UI_EFF_AwakeNode_Knife") { success(effect, inks::jade); }
EFFECT("UI_EFF_AwakeNode_Spear") { success(effect, inks::gold); }
EFFECT("UI_EFF_AwakeNode_Claw") { success(effect, inks::moon); }
EFFECT("UI_EFF_AwakeNode_Fail") { failure(effect); }

// --- the weapon with which somebody awakens, before its panel closes
static void awakes(SceneObject& effect, Color ink, std::initializer_list<Stroke> blows) {
  strokes(effect, {{.shape = Glow, .color = ink.withAlpha(0.6f), .from = 1, .to = 2.2f, .lasts = 0.5f}});
  strokes(effect, blows);
  sparks(effect, 10, ink, 2.4f);
  lasts(effect, 0.5f);
}
EFFECT("BA_Awake_Sword") {
  awakes(effect, inks::plum, {{.shape = Cut, .color = inks::moon, .from = 0.6f, .to = 2.4f, .turn = -50}});
}
EFFECT("BA_Awake_Knife") {
  awakes(effect, inks::jade, {{.shape = Slash, .color = inks::moon, .from = 1.2f, .to = 2, .turn = 20, .turns = -160}});
}
EFFECT("BA_Awake_Spear") {
  awakes(effect, inks::gold, {{.shape = Dart, .color = inks::moon, .from = 0.6f, .to = 2.6f, .rises = 2, .turn = 90}});
}
EFFECT("BA_Awake_Claw") {
  for (const float high : {-0.3f, 0.0f, 0.3f})
    strokes(effect, {{.shape = Cut, .color = inks::moon, .from = 0.6f, .to = 1.8f, .high = high, .turn = 60}});
  awakes(effect, inks::violet, {});
}

// --- before the country of a job, while its character is looked at: leaves and blossoms fall, wisps and embers rise
static void falling(SceneObject& effect, Color ink) {
  for (int i = 0; i < 9; ++i) {
    SceneObject& column = SceneObject::create("Leaf", &effect);
    column.setLocalPosition({float(i * 4 % 9 - 4) * 215, 0, 0});
    strokes(column, {{.shape = Petal,
                      .color = ink,
                      .from = 0.36f,
                      .to = 0.28f,
                      .begins = 0.7f * float(i),
                      .lasts = 6.5f,
                      .loops = true,
                      .high = 5.6f,
                      .rises = -1.8f,
                      .turns = i % 2 == 0 ? 70.0f : -95.0f}});
  }
  lasts(effect, 0);
}
static void floating(SceneObject& effect, Color ink) {
  for (int i = -3; i <= 3; ++i) {
    Particles& column = rising(effect, 2, ink);
    column.object().setLocalPosition({float(i) * 290, -560, 0});
    column.velocity = 1.8f, column.gravity = 0, column.lifetime = 7, column.size = 0.11f;
  }
  lasts(effect, 0);
}
EFFECT("BG_Swordsman") { falling(effect, inks::moon); }
EFFECT("BG_Archer") { falling(effect, inks::gold); }
EFFECT("BG_Magician") { floating(effect, inks::violet); }
EFFECT("BG_Monk") { floating(effect, inks::flame); }
EFFECT("BG_Doctor") { falling(effect, inks::plum); }

// --- a character enters the world: the sign of its job stands before it, then goes over the darkening screen
namespace {
struct Entry {
  std::string_view job;
  StrokeShape sign;
  Color man, woman;
  float turn, turns;  // degrees, and each second
};
constexpr Entry entries[] = {{"Swordman", Slash, inks::azure, inks::plum, 30, -150},
                             {"Archer", Dart, inks::jade, inks::gold, 25, 0},
                             {"Sorcerer", Seal, inks::violet, inks::azure, 0, 160},
                             {"Monk", Burst, inks::gold, inks::flame, 0, 40},
                             {"Doctor", Whirl, inks::jade, inks::moon, 0, -200}};
const Entry& entryOf(std::string_view effect) {
  for (const Entry& one : entries)
    if (effect.find(one.job) != effect.npos) return one;
  return entries[0];
}
}  // namespace
EFFECT("UI_EFF_Screen_") {
  const Entry& its = entryOf(effect.name);
  const Color ink = effect.name.ends_with("_W") ? its.woman : its.man;
  SceneObject& mark = SceneObject::create("Mark", &SceneObject::create("Sign", &effect));
  mark.setLocalPosition({-90, 580, 0});  // the middle of its body
  strokes(mark,
          {{.shape = Beam, .color = ink.withAlpha(0.8f), .from = 3, .to = 5, .lasts = 0.9f},
           {.shape = Ring, .color = colors::white, .from = 2, .to = 9, .lasts = 0.6f},
           {.shape = its.sign, .color = ink, .from = 3, .to = 8, .lasts = 0.9f, .turn = its.turn, .turns = its.turns}});
  if (effect.name.find("_Create_") != effect.name.npos)  // for the first time
    strokes(mark, {{.shape = Seal, .color = inks::gold, .from = 4, .to = 7, .lasts = 1, .turns = 60}});
  sparks(mark, 40, ink, 6).lifetime = 0.9f;
}
EFFECT("UI_EFF_Screen_Fade_") {
  const Entry& its = entryOf(effect.name);
  const Color ink = effect.name.ends_with("_W") ? its.woman : its.man;
  SceneObject& dark = SceneObject::create("Dark", &effect);
  dark.stretch();
  dark.need<Control>().look = "cover";
  strokes(effect,
          {{.shape = Glow, .color = ink.withAlpha(0.5f), .from = 10, .to = 26, .lasts = 1},
           {.shape = its.sign, .color = ink, .from = 5, .to = 24, .lasts = 1, .turn = its.turn, .turns = its.turns}});
}

// Under a finger: gone before the next tap.
EFFECT("UI_EFF_Click") {
  strokes(effect, {{.shape = Ring, .color = inks::moon, .from = 0.2f, .to = 0.9f, .lasts = 0.25f},
                   {.shape = Glow, .color = inks::gold.withAlpha(0.5f), .from = 0.5f, .to = 0.9f, .lasts = 0.25f}});
  sparks(effect, 5, inks::gold, 1.2f).lifetime = 0.3f;
  lasts(effect, 0.35f);
}

EFFECT("UI_EFF_InvenSelect") { chosen(effect, inks::gold); }
EFFECT("UI_EFF_DogamSelect") { chosen(effect, inks::gold); }
EFFECT("UI_EFF_DogamComplete") { chosen(effect, inks::jade); }
EFFECT("EFF_Image_Select_Tab") { chosen(effect, inks::gold); }
EFFECT("UI_Sinsung_") {  // behind an option's words: how rare it is
  effect.stretch();
  Control& light = effect.need<Control>();
  light.spriteName = "option.light";
  light.color = ui::colorOfOption(effect.name).value_or(colors::white);
  if (effect.name == "UI_Sinsung_Normal") light.color.a = 0.3f;
  effect.add<PassingLight>().least = 0.35f;
  lasts(effect, 0);
}
EFFECT("EFF_Image_Select_") { frame(effect, inks::gold); }
EFFECT("UI_EFF_FortuneBox_White") { framed(effect, inks::moon); }
EFFECT("UI_EFF_FortuneBox_Red") { framed(effect, inks::blood); }
EFFECT("UI_EFF_FortuneBox_Green") { framed(effect, inks::jade); }
EFFECT("UI_EFF_FortuneBox_Blue") { framed(effect, inks::azure); }
EFFECT("UI_EFF_Item_Class_Hero") { frame(effect, inks::flame); }
EFFECT("UI_EFF_Item_Class_Legendary") { frame(effect, inks::gold); }
constexpr float besideName = 0.17f;
EFFECT("ETC_EFF_Seige_SinsuBuff_Yellowdragon") { frame(effect, inks::gold, besideName); }
EFFECT("ETC_EFF_Seige_SinsuBuff_JuJag") { frame(effect, inks::blood, besideName); }
EFFECT("ETC_EFF_Seige_SinsuBuff_HyunMoo") { frame(effect, inks::night, besideName); }
EFFECT("ETC_EFF_Seige_SinsuBuff_BackHoe") { frame(effect, inks::moon, besideName); }
