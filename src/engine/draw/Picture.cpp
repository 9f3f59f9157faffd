#include "engine/draw/Picture.h"

#include <SDL_image.h>

#include <atomic>
#include <deque>

#include "engine/base/Packing.h"
#include "engine/services/Background.h"

namespace {
constexpr int largestSide = 8192;
std::atomic<uint64_t> numbers = 0;  // pictures are also made beside the frames

uint32_t bigEndian(std::string_view bytes, size_t at, size_t count) {
  uint32_t value = 0;
  for (size_t i = 0; i < count; ++i) value = value << 8 | uint8_t(bytes[at + i]);
  return value;
}

// A few bytes can claim to be a picture that fills all memory.
bool pngClaimsTooMuch(std::string_view png) {
  return png.size() < 24 || bigEndian(png, 16, 4) > largestSide || bigEndian(png, 20, 4) > largestSide;
}
bool jpgClaimsTooMuch(std::string_view jpg) {
  const auto word = [&](size_t at) { return bigEndian(jpg, at, 2); };
  for (size_t at = 2; at + 9 <= jpg.size() && uint8_t(jpg[at]) == 0xFF; at += 2 + word(at + 2)) {
    while (word(at) == 0xFFFF && at + 10 <= jpg.size()) ++at;  // parts may begin with more of these bytes
    const uint32_t part = word(at);
    if (part >= 0xFFC0 && part <= 0xFFCF && part != 0xFFC4 && part != 0xFFC8 && part != 0xFFCC)
      return word(at + 5) > largestSide || word(at + 7) > largestSide;
  }
  return true;
}

constexpr size_t smallestPacked = 4096;  // bytes

size_t bytesOf(const Picture& picture) { return size_t(picture.width) * size_t(picture.height) * 4; }

SDL_Surface* newPixels(int width, int height) {
  SDL_Surface* const pixels = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32);
  if (!pixels) throw Failure("no memory for a picture");
  return pixels;
}

// So many are packed together, and unpacked where the next ones follow them.
int rowsAtOnce(int width) { return std::max(1, (1 << 17) / (width * 4)); }

PixelRows rowsOf(const SDL_Surface& surface, int top) {
  return {static_cast<uint8_t*>(surface.pixels) + top * surface.pitch, surface.w,
          std::min(rowsAtOnce(surface.w), surface.h - top), surface.pitch};
}

// Those that nobody reads any more, until they are packed.
std::deque<std::weak_ptr<Picture>>& tired() {
  static auto* all = new std::deque<std::weak_ptr<Picture>>;
  return *all;
}

// Those that have their pixels before anybody shows them, which may never happen.
std::vector<std::weak_ptr<Picture>>& awake() {
  static auto* all = new std::vector<std::weak_ptr<Picture>>;
  return *all;
}
}  // namespace

Picture::Picture(SDL_Surface* surface) : width(surface->w), height(surface->h), number(++numbers), surface_(surface) {}
Picture::~Picture() { SDL_FreeSurface(surface_); }

SDL_Surface* Picture::pixels() const {
  read_ = true;
  if (!surface_) surface_ = unpacked();
  return surface_;
}

std::string Picture::packed(const SDL_Surface& pixels) {
  const std::string_view bytes(static_cast<char*>(pixels.pixels), size_t(pixels.h * pixels.pitch));
  return packing::packed(bytes, size_t(rowsAtOnce(pixels.w) * pixels.pitch));
}

SDL_Surface* Picture::unpacked() const {
  std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> surface(newPixels(width, height), SDL_FreeSurface);
  std::string_view packed = packed_;
  for (int top = 0; top < height; top += rowsAtOnce(width))
    packed = packing::unpackFirst(packed, rowsOf(*surface, top).first);
  return surface.release();
}

void Picture::eachRows(const std::function<void(int, const PixelRows&)>& copy) const {
  const int atOnce = rowsAtOnce(width);
  static std::vector<uint8_t> unpacked;
  if (!surface_) unpacked.resize(size_t(atOnce * width) * 4);
  std::string_view packed = packed_;
  for (int top = 0; top < height; top += atOnce) {
    if (!surface_) packed = packing::unpackFirst(packed, unpacked.data());
    copy(top, surface_ ? rowsOf(*surface_, top)
                       : PixelRows{unpacked.data(), width, std::min(atOnce, height - top), width * 4});
  }
}

std::shared_ptr<Picture> Picture::part(const Rect& area) const {
  const auto whole = [](float at) { return int(std::lround(at)); };
  const SDL_Rect from{whole(area.x), whole(area.y), whole(area.width), whole(area.height)};
  if (std::min({from.x, from.y, from.w - 1, from.h - 1, width - from.x - from.w, height - from.y - from.h}) < 0)
    return nullptr;
  const SDL_Surface& all = *pixels();
  SDL_Surface* const surface = newPixels(from.w, from.h);
  for (int y = 0; y < from.h; ++y)
    std::copy_n(static_cast<const uint8_t*>(all.pixels) + (from.y + y) * all.pitch + from.x * 4, from.w * 4,
                static_cast<uint8_t*>(surface->pixels) + y * surface->pitch);
  auto part = std::make_shared<Picture>(surface);
  part->mended_ = mended_;
  part->read_ = false;
  return part;
}

void Picture::mendRims() {
  if (mended_) return;
  SDL_Surface& surface = *pixels();
  mended_ = true;
  const auto at = [&](int x, int y) { return static_cast<uint8_t*>(surface.pixels) + y * surface.pitch + x * 4; };
  const auto mend = [&](int x, int y) {
    int sum[3] = {}, count = 0;
    for (int ny = std::max(0, y - 1); ny <= std::min(height - 1, y + 1); ++ny)
      for (int nx = std::max(0, x - 1); nx <= std::min(width - 1, x + 1); ++nx) {
        const uint8_t* near = at(nx, ny);
        if (near[3] == 0) continue;
        for (int part = 0; part < 3; ++part) sum[part] += near[part];
        ++count;
      }
    for (int part = 0; part < 3; ++part) at(x, y)[part] = uint8_t(sum[part] / count);
  };
  for (int y = 0; y < height; ++y) {
    const int above = std::max(0, y - 1), below = std::min(height - 1, y + 1);
    const auto isSeen = [&](int x) { return (at(x, above)[3] | at(x, y)[3] | at(x, below)[3]) != 0; };
    bool before = false, here = isSeen(0);  // most clear pixels have only clear ones around them
    for (int x = 0; x < width; ++x) {
      const bool next = isSeen(std::min(x + 1, width - 1));
      if (at(x, y)[3] == 0 && (before || here || next)) mend(x, y);
      before = std::exchange(here, next);
    }
  }
}

void Picture::letGo() {
  SDL_FreeSurface(surface_);
  surface_ = nullptr;
}

void Picture::rest(std::vector<std::shared_ptr<Picture>> pictures) {
  for (const auto& one : std::exchange(awake(), {}))
    if (auto picture = one.lock()) pictures.push_back(std::move(picture));
  for (const auto& picture : pictures) {
    if (!picture->surface_ || picture->packing_ || bytesOf(*picture) < smallestPacked) continue;
    if (std::exchange(picture->read_, false)) continue;
    if (!picture->packed_.empty()) {
      picture->letGo();
    } else {
      picture->packing_ = true;
      tired().push_back(picture);
    }
  }
  packSome();
}

void Picture::pack() {
  mendRims();
  packed_ = packed(*surface_);
  read_ = false;
}
void Picture::waitPacked() {
  pack();
  letGo();
}

void Picture::restSoon(const std::shared_ptr<Picture>& picture) { awake().push_back(picture); }
void Picture::wake(const std::shared_ptr<Picture>& picture) {
  if (picture->surface_ || std::exchange(picture->waking_, true)) return;
  const auto unpacked =
      std::make_shared<std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)>>(nullptr, SDL_FreeSurface);
  Background::runSoon([=] { unpacked->reset(picture->unpacked()); },
                      [=] {
                        picture->waking_ = false;
                        if (!picture->surface_) picture->surface_ = unpacked->release();
                        restSoon(picture);
                      });
}

// A few at a time, one lot after another: what is to be drawn next waits behind them.
void Picture::packSome() {
  constexpr size_t mostAtOnce = 1 << 20;  // bytes
  static bool packs = false;
  if (packs) return;
  using Work = std::vector<std::pair<std::shared_ptr<Picture>, std::string>>;
  const auto work = std::make_shared<Work>();
  for (size_t bytes = 0; !tired().empty() && bytes < mostAtOnce; tired().pop_front())
    if (auto picture = tired().front().lock())
      bytes += bytesOf(*picture), work->emplace_back(std::move(picture), std::string());
  if (work->empty()) return;
  packs = true;
  Background::run(
      [work] {
        for (auto& [picture, packed] : *work) packed = Picture::packed(*picture->surface_);
      },
      [work] {
        packs = false;
        for (auto& [picture, packed] : *work) {
          picture->packing_ = false;
          picture->packed_ = std::move(packed);
          if (!picture->read_ && !picture->packed_.empty()) picture->letGo();
        }
        packSome();
      });
}

void drawBeside(std::function<std::shared_ptr<Picture>()> draw,
                std::function<void(const std::shared_ptr<Picture>&)> then) {
  const auto picture = std::make_shared<std::shared_ptr<Picture>>();
  const auto work = [picture, draw = std::move(draw)] {
    *picture = draw();
    if (*picture) (*picture)->mendRims();
  };
  Background::run(work, [picture, then = std::move(then)] {
    if (*picture) then(*picture);
  });
}

std::shared_ptr<Picture> decodePicture(std::string_view bytes) {
  SDL_ClearError();  // what it says afterwards is why this one failed
  SDL_RWops* source = SDL_RWFromConstMem(bytes.data(), int(bytes.size()));
  if (!source) return nullptr;
  const bool png = IMG_isPNG(source) != 0;
  SDL_Surface* read = nullptr;
  if (png ? !pngClaimsTooMuch(bytes) : IMG_isJPG(source) && !jpgClaimsTooMuch(bytes))
    read = png ? IMG_LoadPNG_RW(source) : IMG_LoadJPG_RW(source);
  SDL_RWclose(source);
  if (!read) return nullptr;
  SDL_Surface* plain = SDL_ConvertSurfaceFormat(read, SDL_PIXELFORMAT_RGBA32, 0);
  SDL_FreeSurface(read);
  return plain ? std::make_shared<Picture>(plain) : nullptr;
}

std::shared_ptr<Picture> makePicture(int width, int height, const std::vector<uint32_t>& rgba) {
  if (width <= 0 || height <= 0 || width > largestSide || height > largestSide) return nullptr;
  SDL_Surface* const surface = newPixels(width, height);
  for (size_t i = 0; i < std::min(rgba.size(), size_t(width) * size_t(height)); ++i) {
    auto* pixel =
        static_cast<uint8_t*>(surface->pixels) + i / size_t(width) * size_t(surface->pitch) + i % size_t(width) * 4;
    for (int part = 0; part < 4; ++part) pixel[part] = uint8_t(rgba[i] >> (24 - 8 * part));
  }
  return std::make_shared<Picture>(surface);
}

Vec2 pictureSize(const Picture& picture) { return {float(picture.width), float(picture.height)}; }

std::vector<uint32_t> picturePixels(const Picture& picture) {
  const SDL_Surface& surface = *picture.pixels();
  std::vector<uint32_t> pixels;
  pixels.reserve(size_t(surface.w) * size_t(surface.h));
  for (int y = 0; y < surface.h; ++y) {
    const auto* row = static_cast<const uint8_t*>(surface.pixels) + y * surface.pitch;
    for (int x = 0; x < surface.w; ++x, row += 4)
      pixels.push_back(uint32_t(row[0]) << 24 | uint32_t(row[1]) << 16 | uint32_t(row[2]) << 8 | row[3]);
  }
  return pixels;
}

float alphaAt(const Sprite& sprite, Vec2 part) {
  if (!sprite.picture) return 1;
  const SDL_Surface& surface = *sprite.picture->pixels();
  Rect own = sprite.part;
  if (own.width <= 0 || own.height <= 0) own = {0, 0, float(surface.w), float(surface.h)};
  const int x = std::clamp(int(own.x + clamp01(part.x) * own.width), 0, surface.w - 1);
  const int y = std::clamp(int(own.y + clamp01(part.y) * own.height), 0, surface.h - 1);
  return float(static_cast<const uint8_t*>(surface.pixels)[y * surface.pitch + x * 4 + 3]) / 255;
}

namespace {
std::string encode(const Picture& picture, int (*save)(SDL_Surface* pixels, SDL_RWops* target)) {
  std::string file;
  SDL_RWops* target = SDL_AllocRW();
  if (!target) return file;
  target->type = SDL_RWOPS_UNKNOWN;
  target->hidden.unknown.data1 = &file;
  target->size = [](SDL_RWops* rw) { return Sint64(static_cast<std::string*>(rw->hidden.unknown.data1)->size()); };
  target->seek = [](SDL_RWops* rw, Sint64, int) { return rw->size(rw); };
  target->read = [](SDL_RWops*, void*, size_t, size_t) { return size_t(0); };
  target->write = [](SDL_RWops* rw, const void* bytes, size_t size, size_t count) {
    static_cast<std::string*>(rw->hidden.unknown.data1)->append(static_cast<const char*>(bytes), size * count);
    return count;
  };
  target->close = [](SDL_RWops* rw) { return SDL_FreeRW(rw), 0; };
  if (save(picture.pixels(), target) != 0) file.clear();
  return file;
}
}  // namespace

std::string encodePng(const Picture& picture) {
  return encode(picture, [](SDL_Surface* pixels, SDL_RWops* target) { return IMG_SavePNG_RW(pixels, target, 1); });
}
std::string encodeJpg(const Picture& picture) {
  constexpr int quality = 80;
  return encode(picture,
                [](SDL_Surface* pixels, SDL_RWops* target) { return IMG_SaveJPG_RW(pixels, target, 1, quality); });
}
