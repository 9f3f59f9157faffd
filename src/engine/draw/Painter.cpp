#include "engine/draw/Painter.h"

#include <atomic>
#include <cstring>
#include <filesystem>
#include <fstream>

#include "engine/base/TextUnits.h"
#include "engine/draw/SdlPainter.h"
#include "engine/draw/Stretched.h"

namespace {
std::shared_ptr<Picture> copyOf(SDL_Surface* surface) {
  SDL_Surface* copy = SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_RGBA32, 0);
  return copy ? std::make_shared<Picture>(copy) : nullptr;
}

class MemoryPainter : public SdlPainter {
 public:
  MemoryPainter(int width, int height) { make(width, height); }
  ~MemoryPainter() override { release(); }

  Vec2 size() const override { return {float(surface_->w), float(surface_->h)}; }
  void resize(int width, int height) override {
    release();
    make(width, height);
  }
  void begin(Color background) override { clear(background); }
  void end() override {
    SDL_RenderFlush(renderer_);
    textures_->endFrame();
  }
  std::shared_ptr<Picture> frame() override { return copyOf(surface_); }

 protected:
  SDL_Surface* screen() override { return surface_; }

 private:
  void make(int width, int height) {
    surface_ = SDL_CreateRGBSurfaceWithFormat(0, std::max(1, width), std::max(1, height), 32, SDL_PIXELFORMAT_XRGB8888);
    SDL_Renderer* renderer = surface_ ? SDL_CreateSoftwareRenderer(surface_) : nullptr;
    if (!renderer) throw Failure(fmt::format("no picture of {} x {} to draw into: {}", width, height, SDL_GetError()));
    useRenderer(renderer);
  }
  void release() {
    closeRenderer();
    SDL_FreeSurface(surface_);
    surface_ = nullptr;
  }
  SDL_Surface* surface_ = nullptr;
};

SDL_Renderer* rendererFor(SDL_Window* window);

class WindowPainter : public SdlPainter {
 public:
  WindowPainter(SDL_Window* window, SDL_Renderer* renderer) : window_(window) {
    useRenderer(renderer, true);
    SDL_AddEventWatch(noticeLoss, this);
  }
  ~WindowPainter() override {
    SDL_DelEventWatch(noticeLoss, this);
    canvas_.reset();
    closeRenderer();
    SDL_DestroyWindow(window_);
  }

  Vec2 size() const override {
    if (stretchedPicture != Vec2{}) return stretchedPicture;
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(renderer_, &width, &height);
    return {float(width), float(height)};
  }
  // A phone's window is as large as its screen: the picture is stretched.
  void resize(int width, int height) override { stretchedPicture = {float(width), float(height)}; }

  Vec2 display() const override {
    SDL_DisplayMode mode;
    const bool known = SDL_GetDesktopDisplayMode(std::max(0, SDL_GetWindowDisplayIndex(window_)), &mode) == 0;
    return known ? Vec2{float(mode.w), float(mode.h)} : Vec2{};
  }
  Window window() const override {
    const Uint32 full = SDL_GetWindowFlags(window_) & SDL_WINDOW_FULLSCREEN_DESKTOP;
    return full == SDL_WINDOW_FULLSCREEN_DESKTOP ? Window::Borderless : full ? Window::Exclusive : Window::Framed;
  }
  void put(Window how, int width, int height) override {
    SDL_SetWindowFullscreen(window_, 0);  // from one full screen to the other it goes through a window
    if (how == Window::Borderless) return void(SDL_SetWindowFullscreen(window_, SDL_WINDOW_FULLSCREEN_DESKTOP));
    SDL_RestoreWindow(window_);  // a maximised one would keep its size, and the picture lie in its corner
    SDL_SetWindowSize(window_, width, height);
    SDL_SetWindowPosition(window_, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED);
    if (how == Window::Exclusive) SDL_SetWindowFullscreen(window_, SDL_WINDOW_FULLSCREEN);
  }
  bool watched() const override { return !(SDL_GetWindowFlags(window_) & SDL_WINDOW_MINIMIZED); }
  void keepPace(bool keeps) override { SDL_RenderSetVSync(renderer_, keeps); }

  // Frames are drawn into a picture first: what a graphics card has shown can't be read back reliably.
  void begin(Color background) override {
    if (deviceLost_.exchange(false)) {
      canvas_.reset();
      closeRenderer();
      useRenderer(rendererFor(window_), true);
    }
    const Vec2 now = size();
    const bool needsCanvas = batches_ || canvas_ || stretchedPicture != Vec2{};
    if (needsCanvas && !(canvas_ && now == canvasSize_)) {
      copies_.clear();
      canvas_.reset(
          SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET, int(now.x), int(now.y)));
      SDL_SetTextureScaleMode(canvas_.get(), SDL_ScaleModeLinear);
      canvasSize_ = now;
    }
    if (canvas_) SDL_SetRenderTarget(renderer_, canvas_.get());
    clear(background);
  }
  void end() override {
    if (canvas_) {
      SDL_RenderSetClipRect(renderer_, nullptr);
      SDL_SetRenderTarget(renderer_, nullptr);
      SDL_RenderCopy(renderer_, canvas_.get(), nullptr, nullptr);
    }
    SDL_RenderPresent(renderer_);
    textures_->endFrame();
    if (++frames_ % 20 == 0) textures_->restPictures();
  }
  std::shared_ptr<Picture> frame() override {
    const Vec2 now = canvas_ ? canvasSize_ : size();
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, int(now.x), int(now.y), 32, SDL_PIXELFORMAT_RGBA32);
    if (!surface) return nullptr;
    auto picture = std::make_shared<Picture>(surface);
    if (canvas_) SDL_SetRenderTarget(renderer_, canvas_.get());
    const bool read =
        SDL_RenderReadPixels(renderer_, nullptr, SDL_PIXELFORMAT_RGBA32, surface->pixels, surface->pitch) == 0;
    SDL_SetRenderTarget(renderer_, nullptr);
    return read ? picture : nullptr;
  }

 protected:
  // Each copy is half as large as the one before: the card mixes neighbours while it shrinks them. It can't mix the
  // colours of a pixel, and to take them all back would hold it up: grey is made of a small copy, each second frame.
  SDL_Texture* soFar(int soft, bool grey) override {
    if (!canvas_) return SdlPainter::soFar(soft, grey);
    if (grey && changed_ && frames_ % 2) return changed_.get();
    if (grey) soft = std::max(soft, 2);
    SDL_Texture* last = canvas_.get();
    for (size_t step = 0; 1 << step <= soft; ++step) {
      if (step == copies_.size()) {
        copies_.emplace_back(SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_TARGET,
                                               std::max(1, int(canvasSize_.x) >> step),
                                               std::max(1, int(canvasSize_.y) >> step)));
        if (copies_.back()) SDL_SetTextureScaleMode(copies_.back().get(), SDL_ScaleModeLinear);
      }
      SDL_Texture* const next = copies_[step].get();
      if (!next) break;
      SDL_SetTextureBlendMode(last, SDL_BLENDMODE_NONE);
      SDL_SetRenderTarget(renderer_, next);
      SDL_RenderCopy(renderer_, last, nullptr, nullptr);
      last = next;
    }
    if (grey && last != canvas_.get()) SDL_SetTextureScaleMode(last = SdlPainter::soFar(1, true), SDL_ScaleModeLinear);
    SDL_SetRenderTarget(renderer_, canvas_.get());
    useClip();
    return last == canvas_.get() ? nullptr : last;
  }
  SDL_Surface* screen() override {
    SDL_Surface* const pixels = batches_ || canvas_ ? nullptr : SDL_GetWindowSurface(window_);
    return pixels && pixels->format->format == SDL_PIXELFORMAT_RGB888 ? pixels : nullptr;
  }

 private:
  // A phone may take the graphics device away while another app is in front, and with it all that drew on it.
  static int noticeLoss(void* painter, SDL_Event* event) {
    if (event->type == SDL_RENDER_DEVICE_RESET) static_cast<WindowPainter*>(painter)->deviceLost_ = true;
    return 0;
  }

  std::atomic<bool> deviceLost_ = false;
  SDL_Window* window_;
  Texture canvas_;
  Vec2 canvasSize_;
  int frames_ = 0;
};

// Drawing by a graphics card that is only reckoned by the processor takes several cores and much memory.
bool hasGraphicsCard() {
#if defined(__linux__) && !defined(__ANDROID__)
  for (const char* device : {"/dev/dri", "/dev/nvidiactl", "/dev/dxg"})
    if (std::filesystem::exists(device)) return true;
  return false;
#else
  return true;
#endif
}
bool isEmulated(SDL_Renderer* renderer) {
  SDL_RendererInfo info;
  if (SDL_GetRendererInfo(renderer, &info) != 0 || !startsWith(info.name, "opengl")) return false;
  using GetString = const char* (*)(unsigned name);
  constexpr unsigned rendererName = 0x1F01;
  const auto getString = reinterpret_cast<GetString>(SDL_GL_GetProcAddress("glGetString"));
  const char* name = getString ? getString(rendererName) : nullptr;
  for (const char* one : {"llvmpipe", "softpipe", "swrast", "SwiftShader"})
    if (name && std::strstr(name, one)) return true;
  return false;
}

SDL_Renderer* rendererFor(SDL_Window* window) {
  const bool asked = SDL_GetHint(SDL_HINT_RENDER_DRIVER) != nullptr;
  if (asked || hasGraphicsCard()) {
    SDL_Renderer* renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC);
    if (renderer && (asked || !isEmulated(renderer))) return renderer;
    if (renderer) SDL_DestroyRenderer(renderer);
  }
  SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
  return SDL_CreateRenderer(window, -1, asked ? 0 : SDL_RENDERER_SOFTWARE);
}
}  // namespace

std::unique_ptr<Painter> Painter::memory(int width, int height) {
  return std::make_unique<MemoryPainter>(width, height);
}

std::unique_ptr<Painter> Painter::window(const std::string& title, int width, int height) {
  // A touch is a touch and a click a click: neither is told twice.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  auto failed = [] {
    Log::error("no window can be opened: {}", SDL_GetError());
    return nullptr;
  };
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return failed();
  // Without a display the library falls back to a window that nobody sees.
  if (SDL_GetCurrentVideoDriver() == std::string_view("offscreen") && !SDL_getenv("SDL_VIDEODRIVER")) {
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    SDL_SetError("there is no display");
    return failed();
  }
  SDL_Window* window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                                        SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (!window) return failed();
  SDL_Renderer* renderer = rendererFor(window);
  if (!renderer) {
    SDL_DestroyWindow(window);
    return failed();
  }
  SDL_StopTextInput();  // until a text field asks for it
  return std::make_unique<WindowPainter>(window, renderer);
}

bool Painter::savePng(const std::string& path) {
  const auto picture = frame();
  const std::string png = picture ? encodePng(*picture) : "";
  std::ofstream file(path, std::ios::binary);
  file << png;
  return !png.empty() && file.flush().good();
}
