#include "engine/draw/Fonts.h"

#include <SDL_ttf.h>
#include <fcntl.h>
#include <fontconfig/fontconfig.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#ifdef __SANITIZE_ADDRESS__
#include <sanitizer/lsan_interface.h>
using LeaksOfOthers = __lsan::ScopedDisabler;  // the font library loses some of its own settings while it reads them
#else
struct [[maybe_unused]] LeaksOfOthers {};
#endif

namespace {
constexpr float finest = 32;     // parts of a pixel: a long line is drawn as wide as it was measured
constexpr int measuredAt = 512;  // pixels; advances are whole numbers, so the larger the truer

struct FontCloser {
  void operator()(TTF_Font* font) const { TTF_CloseFont(font); }
};
using FontPointer = std::unique_ptr<TTF_Font, FontCloser>;

struct FontFile {
  std::span<const char> bytes;  // as long as the program runs
  int index = 0;
};

// A letter is read in small pieces from all over the file: without a call of the system for each.
std::span<const char> mapped(const char* path) {
  const int file = ::open(path, O_RDONLY | O_CLOEXEC);
  if (file < 0) return {};
  struct stat known {};
  const size_t size = fstat(file, &known) == 0 ? size_t(known.st_size) : 0;
  void* const bytes = size > 0 ? mmap(nullptr, size, PROT_READ, MAP_PRIVATE, file, 0) : MAP_FAILED;
  close(file);
  return bytes == MAP_FAILED ? std::span<const char>{} : std::span{static_cast<const char*>(bytes), size};
}

struct Family {
  const char *name, *language;
};
Family familyOf(const Fonts::Look& look) {
  if (look.foreign) return {"WenQuanYi Micro Hei", "zh-cn"};
  return {look.face == Typeface::Title ? "NanumMyeongjo" : "NanumGothic", "ko"};
}

FontFile findFile(const Fonts::Look& look) {
  [[maybe_unused]] const LeaksOfOthers ignored;
  FontFile file;
  FcPattern* wanted = FcPatternCreate();
  const auto [name, language] = familyOf(look);
  const auto* family = reinterpret_cast<const FcChar8*>(name);
  FcPatternAddString(wanted, FC_FAMILY, family);
  FcPatternAddString(wanted, FC_LANG, reinterpret_cast<const FcChar8*>(language));
  FcPatternAddInteger(wanted, FC_WEIGHT, look.bold ? FC_WEIGHT_BOLD : FC_WEIGHT_REGULAR);
  FcPatternAddBool(wanted, FC_SCALABLE, FcTrue);
  FcConfigSubstitute(nullptr, wanted, FcMatchPattern);
  FcDefaultSubstitute(wanted);
  FcResult result;
  if (FcPattern* match = FcFontMatch(nullptr, wanted, &result)) {
    FcChar8 *path = nullptr, *found = nullptr;
    if (FcPatternGetString(match, FC_FILE, 0, &path) == FcResultMatch)
      file.bytes = mapped(reinterpret_cast<char*>(path));
    FcPatternGetInteger(match, FC_INDEX, 0, &file.index);
    FcPatternGetString(match, FC_FAMILY, 0, &found);
    if (!found || FcStrCmpIgnoreCase(found, family) != 0)
      Log::warning("font {} is missing, {} takes its place", name, found ? reinterpret_cast<char*>(found) : "none");
    FcPatternDestroy(match);
  }
  FcPatternDestroy(wanted);
  return file;
}

// Sizes are whole points. One point at so many dots per inch is as fine as letters are measured, so long lines don't
// drift.
unsigned dotsFor(float pixels) { return unsigned(std::max(1L, std::lround(pixels * 72))); }

FontPointer open(const FontFile& file, float pixels) {
  SDL_RWops* const source = SDL_RWFromConstMem(file.bytes.data(), int(file.bytes.size()));
  FontPointer font(TTF_OpenFontIndexDPIRW(source, 1, 1, file.index, dotsFor(pixels), dotsFor(pixels)));
  if (!font) return font;
  TTF_SetFontHinting(font.get(), TTF_HINTING_LIGHT_SUBPIXEL);
  TTF_SetFontKerning(font.get(), 0);  // a line is as wide as its letters together
  return font;
}

struct OpenFont {
  Fonts::Look look;
  int parts = 0;
  FontPointer font;
  bool is(const OpenFont& other) const { return look == other.look && parts == other.parts; }
};

// One font file, measured once.
struct MeasuredFont {
  FontFile file;
  std::vector<OpenFont> sizes;  // the one used last is the last
  FontPointer large;
  float ascent = 0.9f, descent = 0.25f;
  struct Letter {
    float advance = 0;
    bool lacking = false;
  };
  std::unordered_map<char32_t, Letter> letters;  // so far

  explicit MeasuredFont(const Fonts::Look& look) : file(findFile(look)), large(open(file, measuredAt)) {
    if (!large) {
      Log::error("no font can be opened: texts stay empty");
      return;
    }
    ascent = float(TTF_FontAscent(large.get())) / measuredAt;
    descent = -float(TTF_FontDescent(large.get())) / measuredAt;
  }

  float measure(char32_t letter) const {
    int advance = 0;
    if (!large || TTF_GlyphMetrics32(large.get(), letter, nullptr, nullptr, nullptr, nullptr, &advance) != 0)
      return letter < 0x2e80 ? 0.5f : 1;
    return float(advance) / measuredAt;
  }
  const Letter& letter(char32_t code) {
    const auto [known, isNew] = letters.try_emplace(code);
    if (isNew) known->second = {measure(code), !large || TTF_GlyphIsProvided32(large.get(), code) == 0};
    return known->second;
  }
};

struct Library {
  std::array<std::unique_ptr<MeasuredFont>, 5> measured;  // the last one for all foreign letters

  Library() {
    if (TTF_Init() != 0) Log::error("fonts can't be read: {}", TTF_GetError());
  }
  MeasuredFont& of(const Fonts::Look& look) {
    auto& font = look.foreign ? measured.back() : measured[size_t(look.face) * 2 + look.bold];
    if (!font) font = std::make_unique<MeasuredFont>(look);
    return *font;
  }
};
// Never torn down: labels may be measured until the very end.
Library& library() {
  static auto* one = new Library;
  return *one;
}
}  // namespace

// A line is as high with foreign letters as without.
float Fonts::ascent(const Look& look) { return library().of({look.face, look.bold}).ascent; }
float Fonts::descent(const Look& look) { return library().of({look.face, look.bold}).descent; }
float Fonts::advance(char32_t letter, const Look& look) { return library().of(look).letter(letter).advance; }

bool Fonts::isForeign(char32_t letter, const Look& look) {
  return library().of({look.face, look.bold}).letter(letter).lacking &&
         !library().of({.foreign = true}).letter(letter).lacking;
}

// The library studies a font's letters anew each time that it is opened, which takes longer than to draw a text: a few
// of them are used for all sizes.
TTF_Font* Fonts::font(const Look& look, float pixels) {
  constexpr size_t most = 4;
  MeasuredFont& file = library().of(look);
  std::vector<OpenFont>& sizes = file.sizes;
  OpenFont wanted{look, int(std::lround(pixels * finest)), nullptr};
  auto one = std::find_if(sizes.begin(), sizes.end(), [&](const OpenFont& known) { return known.is(wanted); });
  if (one != sizes.end()) {
    std::rotate(one, one + 1, sizes.end());
    return sizes.back().font.get();
  }
  const float size = float(wanted.parts) / finest;
  if (sizes.size() == most) {
    wanted.font = std::move(sizes.front().font);
    sizes.erase(sizes.begin());
  }
  if (!wanted.font)
    wanted.font = open(file.file, size);
  else if (TTF_SetFontSizeDPI(wanted.font.get(), 1, dotsFor(size), dotsFor(size)) != 0)
    wanted.font = nullptr;
  if (!wanted.font) return nullptr;
  TTF_SetFontStyle(wanted.font.get(),
                   (look.italic ? TTF_STYLE_ITALIC : 0) | (look.foreign && look.bold ? TTF_STYLE_BOLD : 0));
  return sizes.emplace_back(std::move(wanted)).font.get();
}

// Each pixel darkens a disc around it. The font library would reckon the outline of each letter's curves, which takes
// ten times as long.
SDL_Surface* Fonts::outlineOf(const SDL_Surface& letters, int width, Color color) {
  const int wide = letters.w + 2 * width, high = letters.h + 2 * width;
  SDL_Surface* const outline = SDL_CreateRGBSurfaceWithFormat(0, wide, high, 32, SDL_PIXELFORMAT_ARGB8888);
  if (!outline) return nullptr;
  const auto rowOf = [](const SDL_Surface& surface, int y) {
    return reinterpret_cast<uint32_t*>(static_cast<uint8_t*>(surface.pixels) + y * surface.pitch);
  };
  std::vector<uint8_t> ink(size_t(letters.w) * size_t(letters.h)), dark(size_t(wide) * size_t(high));
  for (int y = 0; y < letters.h; ++y)
    for (int x = 0; x < letters.w; ++x) ink[size_t(y * letters.w + x)] = uint8_t(rowOf(letters, y)[x] >> 24);
  for (int down = -width; down <= width; ++down)
    for (int right = -width; right <= width; ++right) {
      const auto part = unsigned(256 * clamp01(float(width) + 1 - std::hypot(float(right), float(down))));
      for (int y = 0; part > 0 && y < letters.h; ++y) {
        const uint8_t* const from = &ink[size_t(y * letters.w)];
        uint8_t* const to = &dark[size_t((y + width + down) * wide + width + right)];
        for (int x = 0; x < letters.w; ++x) to[x] = std::max(to[x], uint8_t(from[x] * part >> 8));
      }
    }
  const auto byte = [](float value) { return uint32_t(std::lround(clamp01(value) * 255)); };
  const uint32_t rgb = byte(color.r) << 16 | byte(color.g) << 8 | byte(color.b), alpha = byte(color.a);
  for (int y = 0; y < high; ++y)
    for (int x = 0; x < wide; ++x) rowOf(*outline, y)[x] = (dark[size_t(y * wide + x)] * alpha / 255) << 24 | rgb;
  return outline;
}

std::shared_ptr<Picture> Fonts::picture(const std::string& letters, const Look& look, float pixels, Color outline) {
  pixels = std::round(pixels * 4) / 4;  // short ones may be a little off, and share their fonts
  const int wide = std::max(1, int(std::lround(pixels * 0.06f)));
  TTF_Font* const font = Fonts::font(look, pixels);
  SDL_Surface* const white = font ? TTF_RenderUTF8_Blended(font, letters.c_str(), {255, 255, 255, 255}) : nullptr;
  SDL_Surface* const ground = white ? outlineOf(*white, wide, outline) : nullptr;
  SDL_Surface* whole = nullptr;
  if (ground) {
    SDL_Rect at{wide, wide, 0, 0};
    SDL_BlitSurface(white, nullptr, ground, &at);
    whole = SDL_ConvertSurfaceFormat(ground, SDL_PIXELFORMAT_RGBA32, 0);
  }
  SDL_FreeSurface(ground);
  SDL_FreeSurface(white);
  return whole ? std::make_shared<Picture>(whole) : nullptr;
}
