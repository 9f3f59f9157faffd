#include "engine/draw/Fonts.h"

#include <SDL_ttf.h>
#include <fontconfig/fontconfig.h>

#include "engine/draw/RecentCache.h"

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
  std::string path;
  int index = 0;
};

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
    if (FcPatternGetString(match, FC_FILE, 0, &path) == FcResultMatch) file.path = reinterpret_cast<char*>(path);
    FcPatternGetInteger(match, FC_INDEX, 0, &file.index);
    FcPatternGetString(match, FC_FAMILY, 0, &found);
    if (!found || FcStrCmpIgnoreCase(found, family) != 0)
      Log::warning("font {} is missing, {} takes its place", name, found ? reinterpret_cast<char*>(found) : "none");
    FcPatternDestroy(match);
  }
  FcPatternDestroy(wanted);
  return file;
}

FontPointer open(const FontFile& file, float pixels) {
  // Sizes are whole points. One point at `dots` per inch is as fine as letters are measured, so long lines don't drift.
  const auto dots = unsigned(std::max(1L, std::lround(pixels * 72)));
  FontPointer font(TTF_OpenFontIndexDPI(file.path.c_str(), 1, file.index, dots, dots));
  if (!font) return font;
  TTF_SetFontHinting(font.get(), TTF_HINTING_LIGHT_SUBPIXEL);
  TTF_SetFontKerning(font.get(), 0);  // a line is as wide as its letters together
  return font;
}

// One font file, measured once.
struct MeasuredFont {
  FontFile file;
  FontPointer large;
  float ascent = 0.9f, descent = 0.25f;
  std::vector<float> advances = std::vector<float>(0x10000, -1);
  std::vector<bool> lacking = std::vector<bool>(0x10000);  // of those that were measured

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
  float advance(char32_t letter) {
    if (letter >= advances.size()) return measure(letter);
    float& known = advances[letter];
    if (known >= 0) return known;
    lacking[letter] = !provides(letter);
    return known = measure(letter);
  }
  bool provides(char32_t letter) const { return large && TTF_GlyphIsProvided32(large.get(), letter) != 0; }
  bool has(char32_t letter) {
    if (letter >= lacking.size()) return provides(letter);
    advance(letter);
    return !lacking[letter];
  }
};

struct OpenFont {
  Fonts::Look look;
  int parts = 0, outline = 0;
  bool operator==(const OpenFont&) const = default;
};
struct OpenFontHash {
  size_t operator()(const OpenFont& f) const {
    return size_t(f.parts) << 16 | size_t(f.outline) << 8 | size_t(f.look.face) << 2 | size_t(f.look.foreign) << 7 |
           size_t(f.look.bold) << 1 | size_t(f.look.italic);
  }
};

struct Library {
  std::array<std::unique_ptr<MeasuredFont>, 5> measured;      // the last one for all foreign letters
  RecentCache<OpenFont, FontPointer, OpenFontHash> open{24};  // texts that are drawn need none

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
float Fonts::advance(char32_t letter, const Look& look) { return library().of(look).advance(letter); }

bool Fonts::isForeign(char32_t letter, const Look& look) {
  return !library().of({look.face, look.bold}).has(letter) && library().of({.foreign = true}).has(letter);
}

TTF_Font* Fonts::font(const Look& look, float pixels, int outline) {
  const OpenFont key{look, int(std::lround(pixels * finest)), outline};
  if (FontPointer* known = library().open.find(key)) return known->get();
  FontPointer font = open(library().of(look).file, float(key.parts) / finest);
  if (font && outline > 0) TTF_SetFontOutline(font.get(), outline);
  const int style = (look.italic ? TTF_STYLE_ITALIC : 0) | (look.foreign && look.bold ? TTF_STYLE_BOLD : 0);
  if (font && style) TTF_SetFontStyle(font.get(), style);
  return library().open.add(key, std::move(font)).get();
}

std::shared_ptr<Picture> Fonts::picture(const std::string& letters, const Look& look, float pixels, Color outline) {
  pixels = std::round(pixels * 4) / 4;  // short ones may be a little off, and share their fonts
  const int wide = std::max(1, int(std::lround(pixels * 0.06f)));
  TTF_Font *around = font(look, pixels, wide), *inner = font(look, pixels);
  if (!around || !inner) return nullptr;
  const auto part = [](float value) { return uint8_t(std::lround(clamp01(value) * 255)); };
  SDL_Surface* ground = TTF_RenderUTF8_Blended(around, letters.c_str(),
                                               {part(outline.r), part(outline.g), part(outline.b), part(outline.a)});
  SDL_Surface* white = TTF_RenderUTF8_Blended(inner, letters.c_str(), {255, 255, 255, 255});
  SDL_Surface* whole = nullptr;
  if (ground && white) {
    SDL_Rect at{wide, wide, 0, 0};
    SDL_BlitSurface(white, nullptr, ground, &at);
    whole = SDL_ConvertSurfaceFormat(ground, SDL_PIXELFORMAT_RGBA32, 0);
  }
  SDL_FreeSurface(ground);
  SDL_FreeSurface(white);
  return whole ? std::make_shared<Picture>(whole) : nullptr;
}
