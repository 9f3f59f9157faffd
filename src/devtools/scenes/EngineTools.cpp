#include "devtools/scenes/EngineTools.h"

#include "devtools/TextTools.h"
#include "engine/Engine.h"
#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/media/Video.h"
#include "engine/services/Cipher.h"
#include "engine/services/Folders.h"
#include "engine/services/Gallery.h"
#include "engine/services/Json.h"
#include "engine/services/Services.h"
#include "login/bridges/ImageUploader.h"
#include "login/bridges/InAppWebViewController.h"
#include "startup/BuildSettings.h"
#include "startup/OwnPictures.h"
#include "startup/cutscenes/CutSceneManager.h"
#include "world/map/Tiles.h"

TOOL("Tool_Engine", "엔진") { devtools::panel<EngineTests>(devtools::stage()); }
TOOL("Tool_Lists", "목록") { devtools::panel<InfinitScrollTest>(devtools::stage(devtools::meadow)); }
TOOL("Tool_Gallery", "사진과 설문") { devtools::panel<Test>(devtools::stage(devtools::meadow)); }
TOOL("Tool_Draw", "뽑기 연출") {
  drawOwnPictures();
  auto& presentation = devtools::panel<CutSceneManager>(devtools::stage());
  presentation.object().stretch();
  presentation.listGachaGrade = {0, 1, 2, 3, 4, 5};
  presentation.callLater("AddEvent", 0, [&presentation] { presentation.AddEvent(); });
}

// --- the engine

void EngineTests::onBuilt() {
  player_ = SceneObject::create("Player", object().parent());
  player_->setSize({60, 60});
  player_->add<Control>().look = "gauge.hp";
}
void EngineTests::onFrame() {
  for (const Touch& touch : InputState::touches()) {
    const Ray ray = Camera::main()->rayThrough(touch.position);
    if (ray.direction.y >= 0) continue;  // it meets no ground
    const Cell cell = GameMain::WorldToCell(ray.at(-ray.from.y / ray.direction.y));
    Text_Tile = fmt::format("{}, {}", cell.x, cell.y);
  }
  constexpr float moveSpeed = 200;  // units in a second
  const auto held = [](Key key) { return float(InputState::heldKeys().contains(key)); };
  const Vec2 way{held(Key::Right) - held(Key::Left), held(Key::Up) - held(Key::Down)};
  Vec2& at = player_->placement.position;
  at = at + way * moveSpeed * Clock::frameTime();
}

void EngineTests::TestCool() {
  Image_Cool.show();
  cooling_.stop();
  cooling_ = start(CoolTime(1.5f, 3));
}
Routine EngineTests::CoolTime(float fRemain, float fCool) {
  while (fRemain > 0) {
    fRemain -= Clock::fixedStep();
    Image_Cool.fill(fRemain / fCool);
    co_await nextFixedStep;
  }
}
void EngineTests::TestCamera() {
  Camera& camera = *Camera::main();
  camera.layers = ~camera.layers;
}
void EngineTests::TileTest() {
  const std::string written = Json().set("FRSN", "1").set("RTSS", "2").set("DateTime", "3").write();
  Log::log("{}", Json::parse(written).write());
}
void EngineTests::LogRectangle() {
  const Placement& at = object().placement;
  const Rect seen = object().screenRect();
  Log::log("{} {} / {} {} {} {}", at.position.x, at.position.y, seen.x, seen.y, seen.width, seen.height);
}
void EngineTests::FindKorean() { FindKoreanStringsBelow(Folders::project() + "/src"); }
void EngineTests::ChangeFont() {
  const bool title = Text_Tile.style().face == Typeface::Title;
  FontChange(object(), title ? Typeface::Plain : Typeface::Title);
}
bool EngineTests::onPointerDown(PointerEvent&) {
  Log::log("{} Was OnPointerDown.", object().name);
  return true;
}
bool EngineTests::onPointerUp(PointerEvent&) {
  Log::log("{} Was OnPointerUp.", object().name);
  return true;
}

// --- lists

void InfinitScrollTest::onBuilt() {
  List_Rank.fill([](ListItem_Test& row, int i) { row.Text_Rank = fmt::format("랭킹 {}", i + 1); });
  List_Grid.fill([](ListItem_Test& row, int i) { row.Text_Rank = i + 1; });
  List_Rank.count(100);
  List_Grid.count(100);
}

// --- pictures

void Test::TakeScreenshotAndSave() {  // into the album out of which the others pick
  if (Gallery::folder().empty()) Gallery::folder() = Folders::data;
  const std::string path = Gallery::folder() + "/GalleryTest.png";
  Log::log("Media save result: {} {}", Engine::snapshot(path), path);
}
Routine Test::pick(std::string type) {
  const Later<Gallery::Picked> picked = Services::get<Gallery>().pick(type, false);
  co_await picked;
  Log::log("Permission result: {}", int(picked.get().access));
  if (picked.get().paths.empty()) co_return;
  const std::string& path = picked.get().paths.front();
  const bool film = path.ends_with(".mp4");
  Log::log("{} path: {}", type == "*/*" ? "Media" : film ? "Video" : "Image", path);
  if (type == "*/*") co_return Log::log("{}", film ? "Picked video" : "Picked image");
  if (film) co_return play(path);
  const auto texture = loadPicture(path);
  if (!texture) co_return Log::error("Couldn't load texture from {}", path);
  const auto tell = [](const std::string& text) { Log::log("{}", text); };
  ImageUploader::Initialize()
      .SetUrl("https://" + BuildSettings::current().developmentHost + "/users/page/cs/inquiry_add.php")
      .SetTexture(texture)
      .SetFieldName("myimage")
      .SetFileName(Cipher::guid())
      .SetType(ImageType::JPG)
      .OnError(tell)
      .OnComplete(tell)
      .Upload();
}
void Test::play(const std::string& film) {
  SceneObject& screen = SceneObject::create("Film", object().parent());
  screen.stretch();
  Widget cover(screen.add<Control>());
  cover.look("cover");
  cover.touchable(true);
  cover.onClick([&screen] { screen.destroy(); });
  Video& video = screen.add<Video>();
  video.clip = "file://" + film;
  video.ended.add([&screen] { screen.destroy(); });
  video.play();
}
void Test::PickImages() { GameMain::InAppWebViewControler.PickImages(GameMain::InAppWebViewControler.uppermost()); }
void Test::ClickSurvey() { GameMain::InAppWebViewControler.OnClickWeb(BuildSettings::current().placeholderPage, ""); }
