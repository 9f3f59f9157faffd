#include <SDL.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <future>
#include <set>

#include "engine/NoMemory.h"
#include "engine/Waiting.h"
#include "engine/base/Clock.h"
#include "engine/base/MainThread.h"
#include "engine/draw/InTurn.h"
#include "engine/draw/Input.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/RecentCache.h"
#include "engine/draw/Sprites.h"
#include "engine/services/Background.h"

namespace {
constexpr uint32_t black = 0x000000ff, red = 0xff0000ff, green = 0x00ff00ff, blue = 0x0000ffff;

class PainterTest : public testing::Test {
 protected:
  std::unique_ptr<Painter> painter = Painter::memory(100, 60);
  std::vector<uint32_t> pixels;

  template <class Draw>
  void draw(Draw draw) {
    painter->begin(colors::black);
    painter->setScale({0, 0}, 1);
    draw(*painter);
    painter->end();
    pixels = picturePixels(*painter->frame());
  }
  uint32_t at(int x, int y) const { return pixels[size_t(y) * 100 + size_t(x)]; }
  int touched(Rect area) const {
    int count = 0;
    for (int y = int(area.y); y < int(area.y + area.height); ++y)
      for (int x = int(area.x); x < int(area.x + area.width); ++x) count += at(x, y) != black;
    return count;
  }
};

TEST_F(PainterTest, PlacesByScaleAndCutsWithAllClips) {
  draw([](Painter& p) {
    p.setScale({10, 0}, 2);
    p.pushClip({0, 0, 20, 20});    // pixels 10 to 50, 0 to 40
    p.pushClip({10, 10, 20, 20});  // 30 to 70, 20 to 60
    p.fill({0, 0, 100, 100}, colors::red);
    p.pushClip({30, 30, 5, 5});  // nothing is left
    p.fill({0, 0, 100, 100}, colors::blue);
    p.popClip();
    p.popClip();
    p.popClip();
    p.fill({0, 0, 1, 1}, colors::green);
  });
  EXPECT_EQ(at(30, 20), red);
  EXPECT_EQ(at(49, 39), red);
  EXPECT_EQ(at(10, 0), green);
  EXPECT_EQ(touched({0, 0, 100, 60}), 20 * 20 + 4);
}

TEST_F(PainterTest, NeighboursLeaveNoGapAtAnyScale) {
  draw([](Painter& p) {
    p.setScale({0.3f, 0}, 0.37f);
    for (int i = 0; i < 20; ++i) p.fill({float(i) * 11, 0, 11, 100}, colors::red);
  });
  for (int x = 0; x < 80; ++x) ASSERT_EQ(at(x, 5), red) << x;
}

TEST_F(PainterTest, PanelsAreRoundInsideTheirEdge) {
  draw([](Painter& p) { p.panel({10, 10, 60, 40}, 12, colors::blue, colors::red, 2); });
  EXPECT_EQ(at(10, 10), black);
  EXPECT_EQ(at(40, 10), red);
  EXPECT_EQ(at(10, 30), red);
  EXPECT_EQ(at(69, 30), red);
  EXPECT_EQ(at(40, 30), blue);
  EXPECT_EQ(at(18, 18), blue);  // in its corner
  EXPECT_EQ(at(13, 13) & 0xff00, 0u);
  EXPECT_EQ(touched({0, 0, 100, 10}) + touched({0, 50, 100, 10}) + touched({70, 0, 30, 60}), 0);
}

TEST_F(PainterTest, AVeilDarkensRowByRow) {
  draw([](Painter& p) {
    p.fill({10, 0, 50, 60}, colors::white);
    p.gradient({10, 0, 50, 60}, colors::clear, colors::black);
  });
  const auto light = [&](int y) { return int(at(59, y) >> 8 & 0xFF); };
  EXPECT_GT(light(0), 245);
  EXPECT_LT(light(59), 10);
  for (int y = 1; y < 60; ++y) EXPECT_NEAR(light(y - 1) - light(y), 4, 4) << y;
  EXPECT_EQ(touched({0, 0, 10, 60}) + touched({60, 0, 40, 60}), 0);
}

TEST_F(PainterTest, AMeshStretchesPartsOfAPicture) {
  const auto picture = makePicture(2, 1, {red, blue});
  draw([&](Painter& p) {  // the blue half, as a triangle
    p.mesh(picture, {{{20, 10}, {1.5f, 0.5f}}, {{60, 10}, {1.5f, 0.5f}}, {{20, 50}, {1.5f, 0.5f}}}, {0, 1, 2});
  });
  EXPECT_EQ(at(25, 15), blue);
  EXPECT_EQ(at(55, 45), black);
}

TEST_F(PainterTest, ATranslucentCircleHasNoSeam) {
  const Color faint = colors::white.withAlpha(0.5f);
  for (const float wide : {40, 41, 42})
    for (const float high : {40, 41, 42}) {
      draw([&](Painter& p) { p.panel({10, 10, wide, high}, 21, faint, colors::clear, 0); });
      const uint32_t inside = at(22, 25);
      for (int i = 15; i < 45; ++i) {
        ASSERT_EQ(at(i, 30), inside) << wide << " x " << high << ": " << i;
        ASSERT_EQ(at(30, i), inside) << wide << " x " << high << ": " << i;
      }
      draw([&](Painter& p) { p.panel({10, 10, wide, high}, 21, colors::clear, faint, 3); });
      for (int i = 28; i < 33; ++i) {  // where the quarters of its ring meet
        ASSERT_EQ(at(11, i), inside) << wide << " x " << high << ": " << i;
        ASSERT_EQ(at(i, 11), inside) << wide << " x " << high << ": " << i;
      }
    }
}

TEST_F(PainterTest, SpritesStretchButKeepTheirBorder) {
  std::vector<uint32_t> framed(8 * 8, red);
  for (int y = 2; y < 6; ++y)
    for (int x = 2; x < 6; ++x) framed[size_t(y * 8 + x)] = blue;
  const Sprite sprite{"frame", makePicture(8, 8, framed), {}, 2};
  draw([&](Painter& p) { p.sprite(sprite, {10, 10, 80, 40}); });
  EXPECT_EQ(at(11, 30), red);
  EXPECT_EQ(at(13, 30), blue);
  EXPECT_EQ(at(87, 13), blue);
  EXPECT_EQ(at(88, 13), red);
  draw([&](Painter& p) { p.sprite({"nothing"}, {0, 0, 100, 60}); });
  EXPECT_EQ(touched({0, 0, 100, 60}), 0);
}

TEST_F(PainterTest, SpritesTurnAndAreMirrored) {
  std::vector<uint32_t> quarters;
  for (int i = 0; i < 64; ++i) quarters.push_back(i < 32 ? i % 8 < 4 ? red : green : i % 8 < 4 ? blue : 0xffffff00);
  const Sprite sprite{"quarters", makePicture(8, 8, quarters), {}};
  const auto shown = [&] { return std::vector{at(25, 15), at(45, 15), at(25, 35), at(45, 35)}; };
  for (const auto& [turned, wide, expected] : {std::tuple{0.0f, 40.0f, std::vector{red, green, blue, black}},
                                               {0, -40, {green, red, black, blue}},
                                               {90, 40, {green, black, red, blue}},
                                               {-90, 40, {blue, red, black, green}}}) {
    draw([&](Painter& p) { p.sprite(sprite, {wide > 0 ? 15.0f : 55.0f, 5, wide, 40}, colors::white, turned); });
    EXPECT_EQ(shown(), expected) << turned << ", " << wide;
  }
  draw([&](Painter& p) { p.sprite(sprite, {15, 5, 40, 40}, {0.5f, 1, 1, 0.5f}); });
  EXPECT_NEAR(at(25, 15) >> 24, 64, 2);
  EXPECT_NEAR(at(45, 15) >> 16 & 255, 128, 2);
  const Sprite plain{"red", makePicture(2, 2, std::vector<uint32_t>(4, red)), {}};
  draw([&](Painter& p) { p.sprite(plain, {20, 20, 41, 20}, colors::white, 90); });
  EXPECT_EQ(touched({30, 9, 20, 41}), 41 * 20) << "torn where its edge runs along the pixels' middles";
  draw([&](Painter& p) { p.sprite(plain, {-5000, -5000, 10000, 10000}, colors::white, 45); });
  EXPECT_EQ(touched({0, 0, 100, 60}), 100 * 60) << "much larger than the screen";
}

TEST_F(PainterTest, TextStandsWhereItIsAligned) {
  TextStyle style{.size = 20, .align = Align::Right, .valign = VAlign::Bottom};
  draw([&](Painter& p) { p.text("가", {0, 0, 100, 60}, style); });
  EXPECT_GT(touched({78, 36, 22, 24}), 20);
  EXPECT_EQ(touched({0, 0, 76, 60}) + touched({0, 0, 100, 35}), 0);
  style.outline = colors::red;
  const int before = touched({0, 0, 100, 60});
  draw([&](Painter& p) { p.text("가", {0, 0, 100, 60}, style); });
  EXPECT_GT(touched({0, 0, 100, 60}), before + 20);
  style = {.size = 60, .color = colors::red, .align = Align::Center, .bottom = colors::blue};
  draw([&](Painter& p) { p.text("l", {0, 0, 100, 60}, style); });
  const auto column = [&](int y) {
    return *std::max_element(&pixels[size_t(y) * 100 + 40], &pixels[size_t(y) * 100 + 60]);
  };
  EXPECT_GT(column(12) >> 24, 2 * (column(12) >> 8 & 0xff));  // red above, blue below
  EXPECT_LT(2 * (column(48) >> 24), column(48) >> 8 & 0xff);
  draw([&](Painter& p) { p.text("가", {0, 0, 100, 60}, style, 0); });
  EXPECT_EQ(touched({0, 0, 100, 60}), 0);
}

TEST_F(PainterTest, LettersThatTheFontLacksComeFromAnother) {
  std::set<std::vector<uint32_t>> pictures;
  for (const char* letter : {"寶", "门", "灵"}) {
    draw([&](Painter& p) { p.text(letter, {0, 0, 100, 60}, {.size = 40}); });
    pictures.insert(pixels);  // boxes would look alike
  }
  EXPECT_EQ(pictures.size(), 3u);
  const TextStyle style{.size = 40};
  EXPECT_EQ(measureText("문门문", style).height, measureText("문", style).height);
}

TEST_F(PainterTest, SurvivesPlacesThatAreNoNumbers) {
  const Sprite sprite{"x", makePicture(2, 2, {red, red, red, red}), {}, 1};
  const Color faint = colors::red.withAlpha(0.02f);
  draw([&](Painter& p) {
    for (float odd : {NAN, INFINITY, -INFINITY, 1e30f, -5.0f, 0.0f}) {
      p.fill({odd, odd, odd, odd}, faint);
      p.panel({0, 0, odd, 5}, odd, faint, faint, odd);
      p.gradient({0, 0, 5, odd}, faint, faint);
      p.shadow({0, 0, odd, odd}, odd, odd, faint);
      p.line({0, 0}, {odd, 1}, odd, faint);
      p.circle({odd, 0}, odd, faint);
      p.sprite(sprite, {0, 0, odd, odd}, faint, odd);
      p.sprite({"x", sprite.picture, {1, 1, 90, 90}}, {0, 0, 50, 50}, faint, odd);
      p.mesh(sprite.picture, {{{0, 0}, {0, 0}}, {{50, odd}, {odd, 9}}, {{odd, 50}, {1, odd}}}, {0, 1, 2});
      p.polygon({{0, 0}, {odd, 0}, {0, odd}, {odd, odd}}, faint);
      p.text("가", {0, 0, odd, odd}, {.size = odd}, 0.01f);
    }
  });
}

TEST_F(PainterTest, FramesAreSavedAsPngAndReadBack) {
  draw([](Painter& p) { p.fill({5, 5, 10, 10}, colors::green); });
  const auto path = std::filesystem::temp_directory_path() / fmt::format("frame{}.png", uintptr_t(this));
  ASSERT_TRUE(painter->savePng(path));
  std::ifstream file(path, std::ios::binary);
  const std::string png(std::istreambuf_iterator<char>(file), {});
  std::filesystem::remove(path);
  const auto back = decodePicture(png);
  ASSERT_TRUE(back);
  EXPECT_EQ(picturePixels(*back), pixels);
  EXPECT_FALSE(painter->savePng("/nowhere/at/all.png"));
  painter->resize(30, 20);
  EXPECT_EQ(painter->size(), (Vec2{30, 20}));
}

TEST_F(PainterTest, ShowsLaterWhatThereWasNoMemoryFor) {
  const Sprite sprite{"red", makePicture(40, 40, std::vector<uint32_t>(40 * 40, red)), {}, 0};
  const auto all = [&](Painter& p) {
    p.sprite(sprite, {0, 0, 40, 40});
    p.panel({50, 0, 50, 40}, 20, colors::blue, colors::clear, 0);
    p.text("무협", {0, 0, 100, 60}, {.size = 40, .outline = colors::green});
  };
  draw(all);
  const auto whole = pixels;
  painter = Painter::memory(100, 60);
  {
    const NoMemory now;
    painter->begin(colors::black);
    all(*painter);
    painter->end();
  }
  draw(all);
  EXPECT_EQ(at(5, 5), black) << "not with each frame";
  for (int frame = 0; frame < 100; ++frame) draw(all);
  EXPECT_EQ(pixels, whole);
}

SDL_Window* onlyWindow() {
  Uint32 id = 1;
  while (!SDL_GetWindowFromID(id)) ++id;
  return SDL_GetWindowFromID(id);
}

TEST(WindowPainter, DrawsOnAfterThePhoneTookItsGraphicsDevice) {
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  auto window = Painter::window("window", 100, 60);
  ASSERT_TRUE(window);
  const Sprite sprite{"red", makePicture(1, 1, {red}), {}, 0};
  for (int frame = 0; frame < 2; ++frame) {
    window->begin(colors::black);
    window->setScale({0, 0}, 1);
    window->sprite(sprite, {10, 10, 20, 20});
    window->end();
    EXPECT_EQ(picturePixels(*window->frame())[15 * 100 + 15], red);
    SDL_RenderSetScale(SDL_GetRenderer(onlyWindow()), 0.001f, 0.001f);  // what belonged to it draws nothing any more
    SDL_Event lost{.type = SDL_RENDER_DEVICE_RESET};
    SDL_PushEvent(&lost);
  }
  window.reset();
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
  unsetenv("SDL_VIDEODRIVER");
}

TEST(WindowPainter, StretchesAPhonesPictureOverItsScreen) {
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  auto window = Painter::window("window", 100, 60);
  ASSERT_TRUE(window);
  const Uint32 id = SDL_GetWindowID(onlyWindow());
  window->resize(50, 30);
  EXPECT_EQ(window->size(), (Vec2{50, 30}));
  Input::poll();
  SDL_Event finger{.tfinger = {.type = SDL_FINGERDOWN, .x = 0.5f, .y = 0.5f, .windowID = id}};
  SDL_PushEvent(&finger);
  EXPECT_EQ(Input::poll().at(0).position, (Vec2{25, 15}));

  SDL_Event unfolded{.window = {.type = SDL_WINDOWEVENT, .windowID = id, .event = SDL_WINDOWEVENT_SIZE_CHANGED}};
  SDL_PushEvent(&unfolded);
  EXPECT_EQ(Input::poll().at(0).position, (Vec2{100, 60}));
  EXPECT_EQ(window->size(), (Vec2{100, 60}));
  window.reset();
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
  unsetenv("SDL_VIDEODRIVER");
}

TEST(WindowPainter, ShowsAgainWhatItHadForgotten) {
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  auto window = Painter::window("window", 20, 20);
  ASSERT_TRUE(window);
  const Sprite seldom{"red", makePicture(600, 400, std::vector<uint32_t>(600 * 400, red)), {}, 0};
  const auto frame = [&](bool shows, size_t mayCopy = SIZE_MAX) {
    window->begin(colors::black);
    inTurn(*window, mayCopy);
    window->setScale({0, 0}, 1);
    if (shows) window->sprite(seldom, {0, 0, 20, 20});
    window->end();
    return picturePixels(*window->frame())[10 * 20 + 10];
  };
  EXPECT_EQ(frame(true), red);
  runUntil([&] { return frame(false), seldom.picture->resting(); });
  EXPECT_EQ(frame(true, 1), red) << "the window has its own copy";
  window->forgetUnseen();
  frame(false);
  EXPECT_EQ(frame(true, 1), black);
  EXPECT_EQ(frame(true), red);
  for (int unseen = 0; unseen < 1000; ++unseen) frame(false);
  EXPECT_EQ(frame(true, 1), black) << "its copy went, as nobody saw it for long";
  makeReady(*window, {});
  EXPECT_EQ(frame(true), red);
  for (int covered = 0; covered < 1000; ++covered) frame(false);
  EXPECT_EQ(frame(true, 1), red) << "the world comes back whole when a window closes";
  window.reset();
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
  unsetenv("SDL_VIDEODRIVER");
}

// A frame unpacks only what is small; the rest comes by itself, also past work that takes long.
TEST(WindowPainter, ShowsALargePictureThatRestsWithTheNextFrame) {
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  auto window = Painter::window("window", 20, 20);
  ASSERT_TRUE(window);
  const Sprite large{"red", makePicture(600, 400, std::vector<uint32_t>(600 * 400, red)), {}, 0},
      small{"blue", makePicture(64, 64, std::vector<uint32_t>(64 * 64, blue)), {}, 0};
  for (const Sprite& one : {large, small}) one.picture->waitPacked();
  const auto frame = [&] {
    window->begin(colors::black);
    inTurn(*window, 100'000);
    window->setScale({0, 0}, 1);
    window->sprite(large, {0, 0, 10, 20});
    window->sprite(small, {10, 0, 10, 20});
    window->end();
    const auto pixels = picturePixels(*window->frame());
    return std::pair(pixels[5], pixels[15]);
  };
  std::promise<void> drawn;
  Background::run([&] { drawn.get_future().wait(); });
  EXPECT_EQ(frame(), std::pair(black, blue));
  EXPECT_TRUE(large.picture->resting());
  runUntil([&] { return !large.picture->resting(); });
  EXPECT_EQ(frame(), std::pair(red, blue));
  drawn.set_value();
  Background::finish();
  window.reset();
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
  unsetenv("SDL_VIDEODRIVER");
}

TEST(Picture, AClearPixelTakesTheColoursNextToIt) {
  constexpr uint32_t clearRed = red & ~0xffu, clearBlue = blue & ~0xffu, both = 0x7f007f00;
  const auto picture = makePicture(5, 3,
                                   {red, 0, 0, 0, 0,  //
                                    0, 0, 0, 0, 0,    //
                                    0, 0, blue, 0, 0});
  picture->mendRims();
  EXPECT_EQ(picturePixels(*picture),
            (std::vector<uint32_t>{red, clearRed, 0, 0, 0,  //
                                   clearRed, both, clearBlue, clearBlue, 0, 0, clearBlue, blue, clearBlue, 0}));
}

TEST(Picture, PixelsThatRestComeBackAsTheyWere) {
  std::vector<uint32_t> noise, drawn;
  for (uint32_t i = 0; i < 100 * 70; ++i) {
    noise.push_back(i * 2654435761u);
    const uint32_t x = i % 100, y = i / 100,
                   step = y % 3 == 0   ? 1
                          : y % 3 == 1 ? 9
                                       : 77;  // colours run softly or wildly
    const uint32_t color = x * step & 255, alpha = x % 40 < 30 ? 255 : 90;
    drawn.push_back(x < 20 || y < 3 ? 0 : color << 24 | color << 16 | color / 2 << 8 | alpha);
  }
  for (const auto& pixels : {noise, drawn}) {
    const auto picture = makePicture(100, 70, pixels);
    Picture::rest({picture});  // read just now
    EXPECT_FALSE(picture->resting());
    for (int round = 0; round < 2; ++round) {
      Picture::rest({picture});
      Picture::rest({picture});
      runUntil([&] { return picture->resting(); });
      EXPECT_EQ(pictureSize(*picture), (Vec2{100, 70}));
      EXPECT_EQ(picturePixels(*picture), pixels);
      Picture::rest({picture});
    }
  }
}

TEST(Picture, DamagedBytesAreNoPicture) {
  const std::string png = encodePng(*makePicture(2, 1, {red, 0x01020304}));
  EXPECT_EQ(picturePixels(*decodePicture(png)), (std::vector<uint32_t>{red, 0x01020304}));
  std::string huge = png;
  huge[17] = huge[21] = 0x7f;
  for (const std::string& bytes : {std::string(), std::string("text"), png.substr(0, 20), png.substr(0, 45), huge})
    EXPECT_FALSE(decodePicture(bytes));
  EXPECT_FALSE(makePicture(0, 5, {}));

  std::string jpg = encodeJpg(*makePicture(2, 1, {red, red}));
  EXPECT_EQ(pictureSize(*decodePicture(jpg)), (Vec2{2, 1}));
  jpg[jpg.find("\xff\xc0") + 7] = 0x7f;  // its width
  EXPECT_FALSE(decodePicture(jpg));
  EXPECT_FALSE(decodePicture(jpg.substr(0, 20)));
}

class SpritesTest : public testing::Test {
 protected:
  ~SpritesTest() override {
    for (const char* atlas : {"ui", "icons"}) Sprites::removeAtlas(atlas);
  }
  static uint32_t pixelAt(uint32_t x, uint32_t y) { return x << 24 | y << 16 | 0xFF; }
  static Package package(const std::string& atlas) {
    std::vector<uint32_t> pixels;
    for (uint32_t i = 0; i < 16; ++i) pixels.push_back(pixelAt(i % 4, i / 4));
    const std::string png = encodePng(*makePicture(4, 4, pixels));
    std::string error;
    return ContentPackage::open(ContentPackage::pack({{"ui", "atlas", atlas}, {"pixels", "sprite", png}}), &error);
  }
};

TEST_F(SpritesTest, AreFoundByNameTheAtlasLoadedFirstWins) {
  ASSERT_TRUE(Sprites::addAtlas("ui", package(R"({"picture": "pixels", "sprites": {
      "UI_Btn1": [0, 0, 2, 2, 1], "UI_Btn2": [2, 1, 2, 2], "Outside": [3, 0, 2, 2], "Odd": "text"}})")));
  Sprites::add("icons", {"UI_Btn1"});
  EXPECT_EQ(Sprites::find("UI_Btn1")->border, 1);
  EXPECT_EQ(picturePixels(*Sprites::find("UI_Btn2")->picture),
            (std::vector<uint32_t>{pixelAt(2, 1), pixelAt(3, 1), pixelAt(2, 2), pixelAt(3, 2)}));
  EXPECT_FALSE(Sprites::find("UI_Btn1", "icons")->picture);
  EXPECT_FALSE(Sprites::find("Outside"));
  EXPECT_FALSE(Sprites::find("UI_Btn2", "icons"));
  EXPECT_FALSE(Sprites::find("UI_Btn1", "none"));
  Sprites::removeAtlas("ui");
  EXPECT_EQ(Sprites::find("UI_Btn1"), Sprites::find("UI_Btn1", "icons"));
}

TEST_F(SpritesTest, AreOpenedLaterWhenThereWasNoMemoryForTheirPicture) {
  Clock::useVirtual({});
  const std::string png = encodePng(*makePicture(64, 64, std::vector<uint32_t>(64 * 64, red)));
  Sprites::add("ui", "Coin", ContentPackage::open(ContentPackage::pack({{"Coin", "sprite", png}})));
  const auto shown = [] {
    Sprites::toDraw("Coin");
    Background::finish();
    MainThread::run();
    return Sprites::toDraw("Coin")->picture->width == 64;
  };
  {
    const NoMemory now;
    EXPECT_FALSE(shown());
  }
  EXPECT_FALSE(shown()) << "not with each frame";
  Clock::beginFrame(10);
  EXPECT_TRUE(shown());
}

TEST_F(SpritesTest, ADamagedAtlasCostsALineInTheLogAndNothingElse) {
  for (const char* json : {"", "[]", "{\"picture\": 3}", R"({"picture": "none", "sprites": {"A": [0, 0, 1, 1]}})"}) {
    Log::forget();
    EXPECT_FALSE(Sprites::addAtlas("ui", package(json))) << json;
    EXPECT_EQ(Log::recent().size(), 1u) << json;
  }
  EXPECT_FALSE(Sprites::addAtlas("ui", nullptr));
  EXPECT_FALSE(Sprites::hasAtlas("ui"));
}

TEST(RecentCache, KeepsWhatAFrameHasFoundWhileItAsksForMore) {
  RecentCache<int, int> cache(2);
  cache.add(1, 10, 2);
  cache.add(2, 20, 2);
  const int* const first = cache.find(1);
  for (int more = 3; more < 9; ++more) cache.add(more, 0, 0), cache.find(2);
  EXPECT_EQ(cache.find(1), first);
  cache.add(9, 90, 2), cache.add(10, 100, 2);
  EXPECT_FALSE(cache.find(1));
}

TEST(Input, ComesOutOnceInTheOrderItWasFed) {
  Input::poll();
  Input::feed({.kind = InputKind::Touch, .id = 1, .position = {3, 4}});
  Input::feed({.kind = InputKind::Key, .key = Key::Back});
  const auto events = Input::poll();
  ASSERT_EQ(events.size(), 2u);
  EXPECT_EQ(events[0].position, (Vec2{3, 4}));
  EXPECT_EQ(events[1].key, Key::Back);
  EXPECT_TRUE(Input::poll().empty());
}
}  // namespace
