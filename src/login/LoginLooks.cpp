#include "login/LoginLooks.h"

#include "engine/Engine.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Sprites.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Control.h"
#include "engine/ui/Looks.h"
#include "engine/ui/Widget.h"
#include "startup/CoversWall.h"
#include "login/art/HeroDrawing.h"
#include "login/art/SceneryDrawing.h"
#include "startup/InkLandscape.h"

namespace {
constexpr const char* atlas = "LoginDrawings";
using Draw = std::function<std::shared_ptr<Picture>()>;

// Beside the frames: the scene opens out of the dark, and until then nobody misses them.
void keep(const std::string& name, const Draw& draw) {
  Sprites::add(atlas, {name, makePicture(1, 1, {0})});
  drawBeside(draw, [name](const auto& picture) { Sprites::add(atlas, {name, picture}); });
}

// Behind each job its own country.
const InkLandscape& landscapeOf(int job) {
  static const InkLandscape countries[] = {{{0.10f, 0.14f, 0.24f},
                                            {0.52f, 0.58f, 0.68f},
                                            {0.05f, 0.08f, 0.15f},
                                            {0.62f, 0.68f, 0.76f},
                                            {0.95f, 0.96f, 0.98f},
                                            {0.30f, 0.24f},
                                            0.09f,
                                            2.2f},
                                           {{0.20f, 0.30f, 0.28f},
                                            {0.80f, 0.80f, 0.62f},
                                            {0.07f, 0.15f, 0.12f},
                                            {0.74f, 0.78f, 0.64f},
                                            {1, 0.95f, 0.78f},
                                            {0.60f, 0.26f},
                                            0.07f,
                                            5.6f},
                                           {{0.09f, 0.05f, 0.17f},
                                            {0.50f, 0.34f, 0.56f},
                                            {0.06f, 0.03f, 0.12f},
                                            {0.58f, 0.44f, 0.64f},
                                            {1, 0.90f, 0.96f},
                                            {0.36f, 0.22f},
                                            0.12f,
                                            8.9f},
                                           {{0.32f, 0.17f, 0.13f},
                                            {0.94f, 0.70f, 0.42f},
                                            {0.18f, 0.08f, 0.06f},
                                            {0.90f, 0.70f, 0.50f},
                                            {1, 0.90f, 0.66f},
                                            {0.62f, 0.34f},
                                            0.10f,
                                            12.4f},
                                           {{0.34f, 0.48f, 0.50f},
                                            {0.86f, 0.90f, 0.84f},
                                            {0.12f, 0.24f, 0.25f},
                                            {0.84f, 0.90f, 0.86f},
                                            {1, 1, 0.96f},
                                            {0.34f, 0.26f},
                                            0.08f,
                                            15.1f}};
  return countries[job >= 1 && job <= 5 ? job - 1 : 0];
}

void paint(Control& place, const std::string& name, Draw draw) {
  if (!Engine::painter()) return;
  if (Sprites::toDraw(name)) {
    place.spriteName = name;
    return;
  }
  drawBeside(draw, [name, place = Ref<Control>(place)](const auto& picture) {
    if (!Sprites::toDraw(name)) Sprites::add(atlas, {name, picture});
    if (place) place->spriteName = name;
  });
}
}  // namespace

void drawLoginPictures() {
  Looks::define("login.panel", {{0.05f, 0.06f, 0.09f, 0.80f}, {0.72f, 0.58f, 0.33f, 0.65f}, 16, 2});
  Looks::define("login.slot", {{0.06f, 0.07f, 0.10f, 0.72f}, {0.45f, 0.42f, 0.38f, 0.7f}, 12, 1.5f});
  Looks::define("login.slot.chosen", {{0.30f, 0.22f, 0.10f, 0.90f}, {0.95f, 0.80f, 0.48f, 1}, 12, 3});
  Looks::define("login.picked", {{0.90f, 0.70f, 0.34f, 0.20f}, {0.95f, 0.80f, 0.48f, 1}, 10, 3});
  Looks::define("login.paper", {{0.95f, 0.91f, 0.82f, 0.97f}, {0.55f, 0.42f, 0.24f, 1}, 10, 3, {0.16f, 0.12f, 0.09f}});
  Looks::define("login.white", {{0.96f, 0.96f, 0.97f, 1}, {0.72f, 0.74f, 0.78f, 1}, 14, 2, {0.16f, 0.17f, 0.20f}});
  Looks::define("login.black", {{0.05f, 0.05f, 0.06f, 1}, {0.42f, 0.43f, 0.46f, 1}, 14, 2});
  Looks::define("login.tag", {{0.45f, 0.13f, 0.10f, 0.95f}, {0.80f, 0.45f, 0.34f, 1}, 6, 1});
  Looks::define("login.dot", {{1, 1, 1, 1}, {1, 1, 1, 0.35f}, 100, 2});
  Looks::define("ConnectBtnBg", {{0.62f, 0.20f, 0.13f, 1}, {0.96f, 0.80f, 0.48f, 1}, 16, 3, {1, 0.96f, 0.86f}});
  if (!Engine::painter() || Sprites::hasAtlas(atlas)) return;
  constexpr InkLandscape evening{{0.13f, 0.15f, 0.26f},
                                 {0.93f, 0.62f, 0.40f},
                                 {0.07f, 0.08f, 0.14f},
                                 {0.84f, 0.62f, 0.50f},
                                 {1, 0.86f, 0.66f},
                                 {0.53f, 0.47f},
                                 0.105f,
                                 21.4f};
  keep("Login_Landscape", [evening] { return evening.draw(1280, 720); });
  InkLandscape hills = evening;  // behind the game's screens, which stretch it: a sun would be an egg there
  hills.lightSize = 0.0001f;
  hills.drawAhead(atlas, "Hills", 640, 360);
  keep("Login_Pavilion", [] { return drawPavilion(900, 720).picture(); });
  keep("Login_Mist", [] { return drawMist(1024, 256).picture(); });
  keep("Login_Check", [] { return drawCheck(64).picture(); });
  keep("Login_Lock", [] { return drawLock(64).picture(); });
  keep("Login_Seal", [] { return drawSeal(160).picture(); });
  keep("Login_Brush", [] { return drawBrushStroke(720, 160).picture(); });
  static const char* const icons[] = {"Job_Sword", "Job_Archer", "Job_Sorcerer", "Job_Monk", "Job_Doctor"};
  for (int job = 1; job <= 5; ++job)
    if (!Sprites::toDraw(icons[job - 1])) keep(icons[job - 1], [job] { return drawJobIcon(job, 128).picture(); });
  for (const char* name : {"Male_Unactivated_0", "Male_Unactivated_1"})
    keep(name, [] { return drawSex(false, 96).picture(); });
  for (const char* name : {"Female_unactivated_0", "Female_unactivated_1"})
    keep(name, [] { return drawSex(true, 96).picture(); });
}

void showHero(Control& body, int job, bool woman) {
  paint(body, fmt::format("Hero_{}_{}", job, woman ? "Woman" : "Man"),
        [=] { return drawHero(job, woman, 760, 1000).picture(); });
}

void hangLandscape(SceneObject& wall, int job) {
  SceneObject& picture = SceneObject::create("Landscape", &wall);
  picture.add<CoversWall>();
  const std::string name = fmt::format("Login_Country_{}", job);
  if (Engine::painter() && !Sprites::toDraw(name)) landscapeOf(job).drawAhead(atlas, name, 960, 540);
  picture.need<Control>().spriteName = name;
}

void showPromoted(Widget& portrait, const std::string& name, int way, bool woman) {
  portrait.sprite(name);
  paint(portrait.control(), name, [=] { return drawPromoted(way, woman, 380, 500).picture(); });
}

void showWay(Widget& background, const std::string& name, int way) {
  constexpr int clearMorning = 5, violetNight = 3;
  background.sprite(name);
  paint(background.control(), name, [=] { return landscapeOf(way == 0 ? clearMorning : violetNight).draw(668, 344); });
}
