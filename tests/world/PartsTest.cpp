// What content puts together by itself: components on its objects, and what they do to the picture.
#include "core/PlayerState.h"
#include "engine/draw/Redraw.h"
#include "engine/media/Particles.h"
#include "engine/ui/Layouts.h"
#include "support/Client.h"
#include "world/effects/ParticleControls.h"
#include "world/effects/SceneParts.h"
#include "world/effects/Shockwave.h"
#include "world/effects/Strokes.h"
#include "world/look/MapPlan.h"
#include "world/look/SceneryDrawing.h"
#include "world/models/PartSockets.h"

namespace {
struct Parts : Client {
  SceneObject& made(const char* layout) {
    SceneObject& object = SceneObject::create("Content");
    Layouts::buildFrom(layout, object);
    return object;
  }
};

TEST_F(Parts, ContentGivesItsObjectsComponents) {
  SceneObject& wheel = made(R"({"components": {"Autorotate": {"rotationSpeed": [0, 90, 0]}, "Particles": {"burst": 5,
      "rate": 0, "color": "#FF0000"}, "Nonsense": {}, "Rotation": {"RotX": "fast"}}})");
  EXPECT_TRUE(Log::has("Content: no component is called Nonsense"));
  advance(1);
  EXPECT_NEAR(wheel.localRotation.euler().y, 90, 3);
  EXPECT_EQ(wheel.get<Particles>()->burst, 5);
  EXPECT_EQ(wheel.get<Particles>()->color, colors::red);
}

TEST_F(Parts, AFlatArrowTurnsToItsTarget) {
  SceneObject &arrow = made(R"({"components": {"DirectionArrow": {"speed": 100}}})"),
              &here = SceneObject::create("here"), &there = SceneObject::create("there");
  there.setPosition({5, 0, 3});
  const auto turned = [&](double seconds) {
    advance(seconds);
    return std::remainder(arrow.localRotation.euler().z, 360.0f);
  };
  EXPECT_EQ(turned(0.3), 0) << "it has none yet";
  arrow.get<DirectionArrow>()->SetTarget(&there, &here);
  EXPECT_NEAR(turned(0.3), -30, 4);
  EXPECT_NEAR(turned(1), -60, 0.1f) << "its upper side shows 30 degrees past the way";
}

TEST_F(Parts, ParticlesBeginAndEndSoftly) {
  SceneObject& smoke = made(R"({"components": {"Particles": {"rate": 0},
      "ParticleRateController": {"rateoverTime": 20, "rateValuechageSpeed": 2}}})");
  const Particles& particles = *smoke.get<Particles>();
  advance(0.3);
  EXPECT_GT(particles.rate, 2);
  EXPECT_LT(particles.rate, 15);
  advance(5);
  EXPECT_NEAR(particles.rate, 20, 0.1f);
  smoke.get<ParticleRateController>()->ReduceRateOverTime();
  advance(1);
  EXPECT_TRUE(particles.emitting());
  advance(5);
  EXPECT_FALSE(particles.emitting());
}

TEST_F(Parts, ADriverReachesWhatItsObjectShows) {
  SceneObject& glow = made(
      R"({"components": {"Strokes": {"strokes": [{"shape": "Glow", "to": 3}]}, "DissolveController": {"isDissolving": true,
      "dissolveSpeed": 2}}})");
  advance(0.25);
  EXPECT_NEAR(glow.get<Strokes>()->tint.a, 0.5f, 0.1f);
  EXPECT_EQ(glow.get<Strokes>()->strokes.at(0).shape, StrokeShape::Glow);
  SceneObject& gauge = made(R"({"sprite": "white", "components": {"ImageMaterialControl": {"_ParamType1": 1,
      "_ParamName1": "_FillAmount", "_ParamValue1": 0.3, "_ParamType2": 2, "_ParamName2": "_Color",
      "_ParamValue2": 0.5, "_ParamColor2": "#FF000080"}}})");
  advance(0.1);
  EXPECT_FLOAT_EQ(gauge.control->fill, 0.3f);
  EXPECT_EQ(gauge.control->color, (Color{0.5f, 0, 0, 1}));
  SceneObject& both =
      made(R"({"sprite": "white", "components": {"ShaderParamChg_Float": {"_str_ParamsName3": "_FillAmount",
      "_fValue_Params3": 0.7, "_str_ParamsName4_Color": "_Color", "_fValue_Params4_Color": "#00FF00"},
      "changethetint": {"_u_Name": "_Alpha", "_u_Texture": 0.4}}})");
  advance(0.1);
  EXPECT_FLOAT_EQ(both.control->fill, 0.7f);
  EXPECT_EQ(both.control->color, (Color{0, 1, 0, 0.4f}));
}

TEST_F(Parts, TheMarkOfAChosenTabComesSoftly) {
  SceneObject& mark = made(R"({"sprite": "white", "components": {"TabSelectEffect": {}}})");
  for (int i = 0; i < 2; ++i) {
    advance(0.1);
    EXPECT_LT(mark.control->groupAlpha, 0.6f);
    advance(0.4);
    mark.hide();
    mark.show();
    EXPECT_EQ(mark.control->groupAlpha, 1) << "its list was filled anew";
    mark.hide();
    frames(1);
    mark.show();
  }
}

TEST_F(Parts, EffectsFlyAndStop) {
  SceneObject& object = SceneObject::create("effect");
  Particles& sparks = object.add<Particles>();
  EffectStopTest& tries = object.add<EffectStopTest>();
  tries.Move();
  advance(0.5);
  EXPECT_NEAR(object.position().x, 1.5f, 0.2f);
  EXPECT_TRUE(sparks.emitting());
  advance(0.7);
  EXPECT_EQ(object.position().x, 3);
  EXPECT_FALSE(sparks.emitting());
  tries.Play();
  tries.Stop();
  EXPECT_EQ(object.position().x, 0);

  Projectile& arrow = SceneObject::create("arrow").add<Projectile>();
  arrow.MoveTo({0, 4, 0}, 0.5f);
  advance(0.6);
  EXPECT_EQ(arrow.object().position().y, 4);

  Texture_Switch& pictures = SceneObject::create("pictures").add<Texture_Switch>();
  Control& wall = SceneObject::create("wall").add<Control>();
  pictures.targetRenderers = {&wall};
  pictures.textures = {"a", "b"};
  for (const char* expected : {"a", "b", "a"}) {
    pictures.Switch_Texture();
    EXPECT_EQ(wall.spriteName, expected);
  }
}

TEST(Shockwaves, ThinOutAtTheirEnd) {
  const Shockwave wave;
  EXPECT_FLOAT_EQ(wave.at(-1).distance, -0.1f);
  EXPECT_FLOAT_EQ(wave.at(0.8f).width, wave._Size);
  EXPECT_NEAR(wave.at(0.9166f).width, wave._Size / 2, 0.001f);
  EXPECT_FLOAT_EQ(wave.at(1).width, 0);
}

TEST(Pictures, AreShownOnceMoreMovedSoftenedAndGrey) {
  const auto painter = Painter::memory(64, 32);
  const auto pixel = [&](int x, int y) { return picturePixels(*painter->frame())[size_t(y * 64 + x)]; };
  painter->begin(colors::black);
  painter->setScale({}, 1);
  painter->fill({0, 0, 32, 32}, colors::red);
  redraw(*painter, {{{40, 0}, {0, 0}}, {{60, 0}, {20, 0}}, {{60, 16}, {20, 16}}, {{40, 16}, {0, 16}}},
         {0, 1, 2, 0, 2, 3});
  painter->end();
  EXPECT_EQ(pixel(50, 8), 0xFF0000FF);
  EXPECT_EQ(pixel(50, 24), 0x000000FF);
  painter->begin(colors::black);
  painter->fill({0, 0, 32, 32}, colors::red);
  const std::vector<Painter::Corner> whole{
      {{0, 0}, {0, 0}}, {{64, 0}, {64, 0}}, {{64, 32}, {64, 32}}, {{0, 32}, {0, 32}}};
  redraw(*painter, whole, {0, 1, 2, 0, 2, 3}, 8);
  painter->end();
  const uint32_t edge = pixel(32, 16) >> 24;
  EXPECT_GT(edge, 40u);
  EXPECT_LT(edge, 215u);
  painter->begin(colors::red);
  redraw(*painter, whole, {0, 1, 2, 0, 2, 3}, 1, true);
  painter->end();
  EXPECT_EQ(pixel(32, 16), 0x4C4C4CFF);
}

TEST(Snow, LiesOnWhatLooksUp) {
  const auto plan = MapPlan::read(R"({"ground": ["L...L...", "........"], "snow": [[3, 0, 5, 2]]})");
  ASSERT_EQ(plan->things.size(), 2u);
  const auto white = [&](size_t thing) {
    const auto drawing = drawThing(plan->things[thing], 1, {}, 20);
    const auto pixels = picturePixels(*drawing.picture);
    return std::count_if(pixels.begin(), pixels.end(),
                         [](uint32_t p) { return (p >> 8 & 0xFF) > 0xD8 && (p & 0xFF) > 200; });
  };
  EXPECT_GT(white(1), 10 * white(0) + 50);
}

TEST_F(Parts, ABodyOfFlatPicturesWearsWhatItIsGiven) {
  SceneObject& man = made(R"({"components": {"PCPartSocket": {"order": 20}}})");
  SceneObject& hand = made(R"({"components": {"PCWeaponSocket": {"_weaponType": 4, "bisMe": true}}})");
  PCWeaponSocket& bow = *hand.get<PCWeaponSocket>();
  bow.parentRenderer = man.get<PCPartSocket>();
  bow.ActivateLayer("WalkLayer", false);
  EXPECT_FALSE(bow.isDrawn()) << "he has none";

  PCPart clips;
  for (int i = 0; i < 56; ++i) clips.AnimationClips.push_back("clip" + std::to_string(i));
  clips.AnimationClips[48] += " stride";
  bow.EquipController(clips);
  EXPECT_TRUE(bow.isDrawn());
  bow.SetDirection(1, 0);
  EXPECT_EQ(bow.order, 25);
  EXPECT_EQ(bow.clip(), "clip40") << "he stands, and looks to the east";
  bow.ActivateLayer("WalkLayer", false);
  EXPECT_EQ(bow.clip(), "clip48");
  advance(0.6);
  EXPECT_EQ(bow.clip(), "stride");
  bow.SetDirection(0, 1);
  EXPECT_EQ(bow.order, 15) << "behind his back";
  bow.SetAttack(true, "arAtkAction");
  EXPECT_EQ(bow.clip(), "clip1");
  advance(1.2);
  EXPECT_EQ(bow.clip(), "clip49") << "he goes on";

  bow.ActivateLayer("HorseWalkLayer", false);
  EXPECT_FALSE(bow.isDrawn());
  bow.ActivateLayer("StandLayer", false);
  EXPECT_TRUE(bow.isDrawn());
  GameMain::bOperator[3] = true;
  bow.ChangeColor(colors::white, false);
  EXPECT_FALSE(bow.isDrawn()) << "a film is made";
  bow.EquipController_New("nothing");
  EXPECT_TRUE(bow.isEquipped());
}
}  // namespace
