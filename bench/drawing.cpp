#include <SDL.h>
#include <benchmark/benchmark.h>

#include "engine/draw/Fonts.h"
#include "engine/draw/Painter.h"

// What the painter costs beyond the drawing library: 200 labelled buttons through it, and the same fills and copies
// given to the library directly, in turns. `ratio` should stay below 1.5.
namespace {
constexpr int width = 1920, height = 1080, widgets = 200, radius = 12, edge = 2;
constexpr Color inside{0.2f, 0.3f, 0.5f, 1}, rim{0.6f, 0.7f, 0.9f, 1};

SDL_Rect place(int i) { return {20 + i % 10 * 188, 20 + i / 10 * 52, 180, 46}; }
std::string label(int i) { return fmt::format("단추 {}", i); }

void throughPainter(Painter& painter, const std::vector<std::string>& labels) {
  const TextStyle style{.size = 24, .align = Align::Center};
  painter.begin(colors::black);
  for (int i = 0; i < widgets; ++i) {
    const SDL_Rect r = place(i);
    const Rect area{float(r.x), float(r.y), float(r.w), float(r.h)};
    painter.panel(area, radius, inside, rim, edge);
    painter.text(labels[size_t(i)], area, style);
  }
  painter.end();
}

class Direct {
 public:
  Direct() {
    surface_ = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_XRGB8888);
    renderer_ = SDL_CreateSoftwareRenderer(surface_);
    corner_ = texture(SDL_CreateRGBSurfaceWithFormat(0, radius, radius, 32, SDL_PIXELFORMAT_RGBA32));
    for (int i = 0; i < widgets; ++i) labels_.push_back(texture(Fonts::draw(label(i), {}, 24)));
  }
  ~Direct() {
    SDL_DestroyRenderer(renderer_);
    SDL_FreeSurface(surface_);
  }

  void draw() {
    SDL_SetRenderDrawColor(renderer_, 0, 0, 0, 255);
    SDL_RenderClear(renderer_);
    for (int i = 0; i < widgets; ++i) {
      const SDL_Rect r = place(i), inner{r.x + 1, r.y + 1, r.w - 2, r.h - 2};
      corners(inner, radius - 1, inside);
      const int c = radius - 1;
      fill({{inner.x + c, inner.y, inner.w - 2 * c, c},
            {inner.x, inner.y + c, inner.w, inner.h - 2 * c},
            {inner.x + c, inner.y + inner.h - c, inner.w - 2 * c, c}},
           inside);
      corners(r, radius, rim);
      fill({{r.x + radius, r.y, r.w - 2 * radius, edge},
            {r.x + radius, r.y + r.h - edge, r.w - 2 * radius, edge},
            {r.x, r.y + radius, edge, r.h - 2 * radius},
            {r.x + r.w - edge, r.y + radius, edge, r.h - 2 * radius}},
           rim);
      SDL_Rect text{};
      SDL_QueryTexture(labels_[size_t(i)], nullptr, nullptr, &text.w, &text.h);
      text.x = r.x + (r.w - text.w) / 2;
      text.y = r.y + (r.h - text.h) / 2;
      SDL_RenderCopy(renderer_, labels_[size_t(i)], nullptr, &text);
    }
    SDL_RenderFlush(renderer_);
  }

 private:
  SDL_Texture* texture(SDL_Surface* surface) {
    SDL_Texture* made = SDL_CreateTextureFromSurface(renderer_, surface);
    SDL_FreeSurface(surface);
    SDL_SetTextureBlendMode(made, SDL_BLENDMODE_BLEND);
    return made;
  }
  void corners(const SDL_Rect& r, int side, Color color) {
    SDL_SetTextureColorMod(corner_, Uint8(color.r * 255), Uint8(color.g * 255), Uint8(color.b * 255));
    const SDL_Rect from{0, 0, side, side};
    for (const SDL_Rect& to : {SDL_Rect{r.x, r.y, side, side},
                               {r.x + r.w - side, r.y, side, side},
                               {r.x, r.y + r.h - side, side, side},
                               {r.x + r.w - side, r.y + r.h - side, side, side}})
      SDL_RenderCopy(renderer_, corner_, &from, &to);
  }
  void fill(std::initializer_list<SDL_Rect> areas, Color color) {
    SDL_SetRenderDrawColor(renderer_, Uint8(color.r * 255), Uint8(color.g * 255), Uint8(color.b * 255), 255);
    SDL_RenderFillRects(renderer_, areas.begin(), int(areas.size()));
  }

  SDL_Surface* surface_;
  SDL_Renderer* renderer_;
  SDL_Texture* corner_;
  std::vector<SDL_Texture*> labels_;
};

void drawing200Widgets(benchmark::State& state) {
  using Steady = std::chrono::steady_clock;
  std::vector<std::string> labels;
  for (int i = 0; i < widgets; ++i) labels.push_back(label(i));
  auto painter = Painter::memory(width, height);
  Direct direct;
  throughPainter(*painter, labels);
  direct.draw();
  std::chrono::duration<double> ours{}, theirs{};
  for (auto _ : state) {
    const auto start = Steady::now();
    throughPainter(*painter, labels);
    const auto between = Steady::now();
    direct.draw();
    ours += between - start;
    theirs += Steady::now() - between;
  }
  state.counters["painter_us"] = benchmark::Counter(ours.count() * 1e6, benchmark::Counter::kAvgIterations);
  state.counters["direct_us"] = benchmark::Counter(theirs.count() * 1e6, benchmark::Counter::kAvgIterations);
  state.counters["ratio"] = ours / theirs;
}
BENCHMARK(drawing200Widgets)->Unit(benchmark::kMicrosecond);

void measuringATextAgain(benchmark::State& state) {
  const std::string line =
      "<color=#F1C77E>비무대회</color>가 곧 시작됩니다. 참가하려면 <b>레벨 50</b> 이상이어야 합니다.";
  for (auto _ : state) benchmark::DoNotOptimize(measureText(line, {.size = 24}, 400));
}
BENCHMARK(measuringATextAgain);

void layingOutANewText(benchmark::State& state) {
  int number = 0;
  for (auto _ : state)
    benchmark::DoNotOptimize(
        measureText(fmt::format("비무대회가 곧 시작됩니다. 참가자 {}명", ++number), {.size = 24}, 200));
}
BENCHMARK(layingOutANewText);
}  // namespace

BENCHMARK_MAIN();
