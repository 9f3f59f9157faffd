#include "engine/draw/Fonts.h"

#include <SDL.h>
#include <fcntl.h>
#include <fontconfig/fontconfig.h>
#include <ft2build.h>
#include <hb.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include "engine/draw/RecentCache.h"
#include FT_ADVANCES_H
#include FT_OUTLINE_H

#ifdef __SANITIZE_ADDRESS__
#include <sanitizer/lsan_interface.h>
using LeaksOfOthers = __lsan::ScopedDisabler;  // the font library loses some of its own settings while it reads them
#else
struct [[maybe_unused]] LeaksOfOthers {};
#endif

namespace {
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

void darken(uint8_t* __restrict to, const uint8_t* __restrict by, uint16_t part, int count) {
  for (int i = 0; i < count; ++i) to[i] = std::max(to[i], uint8_t(uint16_t(by[i] * part) >> 8));
}

uint32_t* rowOf(const SDL_Surface& surface, int y) {
  return reinterpret_cast<uint32_t*>(static_cast<uint8_t*>(surface.pixels) + ptrdiff_t(y) * surface.pitch);
}

constexpr int wholePixels(FT_Pos parts) { return int((parts + 63) >> 6); }  // of 64ths

// A letter as it stands in a line: where depends on the part of a pixel at which it begins.
struct DrawnLetter {
  int left = 0, above = 0, width = 0, height = 0;  // seen from where it begins, on its line
  int reach = 0;                                   // how far to the right a picture has to go on
  std::vector<uint8_t> ink;
};

// One font file, for letters of all sizes.
struct Font {
  FT_Face face = nullptr;
  hb_font_t* order = nullptr;  // tells which letters stand where, in the file's own units
  float ascent = 0.9f, descent = 0.25f;
  struct Letter {
    float advance = 0;
    bool lacking = false;
  };
  std::unordered_map<char32_t, Letter> letters;  // measured so far

  Font(FT_Library library, const FontFile& file) {
    if (FT_New_Memory_Face(library, reinterpret_cast<const FT_Byte*>(file.bytes.data()), FT_Long(file.bytes.size()),
                           file.index, &face) != 0 ||
        !FT_IS_SCALABLE(face)) {
      face = nullptr;
      Log::error("no font can be opened: texts stay empty");
      return;
    }
    ascent = std::ceil(measured(face->ascender)) / measuredAt;
    descent = std::floor(measured(-face->descender)) / measuredAt;
    hb_blob_t* const bytes =
        hb_blob_create(file.bytes.data(), unsigned(file.bytes.size()), HB_MEMORY_MODE_READONLY, nullptr, nullptr);
    hb_face_t* const known = hb_face_create(bytes, unsigned(file.index));
    order = hb_font_create(known);
    hb_face_destroy(known);
    hb_blob_destroy(bytes);
  }

  const Letter& letter(char32_t code) {
    const auto [known, isNew] = letters.try_emplace(code);
    if (isNew) known->second = measure(code);
    return known->second;
  }

  void resize(float pixels) {
    constexpr float finest = 32, largest = 10'000;  // parts of a pixel, pixels
    const FT_F26Dot6 size = 2 * std::lround(std::clamp(finite(pixels), 1.0f, largest) * finest);
    if (size != size_) FT_Set_Char_Size(face, 0, size_ = size, 72, 72);
  }
  FT_F26Dot6 size() const { return size_; }                                                 // 64ths of a pixel
  FT_Pos across(int units) const { return FT_MulFix(units, face->size->metrics.x_scale); }  // in 64ths, too
  int rows(int units) const { return wholePixels(FT_MulFix(units, face->size->metrics.y_scale)); }

 private:
  static constexpr int measuredAt = 512;  // pixels; an advance is a whole number of them
  float measured(FT_Long units) const { return float(units) * measuredAt / float(face->units_per_EM); }
  Letter measure(char32_t code) const {
    const FT_UInt glyph = face ? FT_Get_Char_Index(face, code) : 0;
    FT_Fixed units = 0;
    if (!face || FT_Get_Advance(face, glyph, FT_LOAD_NO_SCALE, &units) != 0) return {code < 0x2e80 ? 0.5f : 1, true};
    return {std::round(measured(units)) / measuredAt, glyph == 0};
  }

  FT_F26Dot6 size_ = 0;
};

DrawnLetter drawLetter(const Font& font, const Fonts::Look& look, FT_UInt glyph, FT_Pos begin) {
  DrawnLetter letter;
  if (FT_Load_Glyph(font.face, glyph, FT_LOAD_TARGET_LIGHT | FT_LOAD_NO_BITMAP) != 0) return letter;
  FT_GlyphSlot const slot = font.face->glyph;
  letter.reach = wholePixels(slot->metrics.horiBearingX + slot->metrics.width) + 1;
  constexpr FT_Matrix slanted{0x10000, 0x3666, 0, 0x10000};
  if (look.italic) FT_Outline_Transform(&slot->outline, &slanted);
  FT_Outline_Translate(&slot->outline, begin, 0);
  if (FT_Render_Glyph(slot, FT_RENDER_MODE_NORMAL) != 0) return letter;
  const FT_Bitmap& drawn = slot->bitmap;
  // The foreign letters' font has no bold ones.
  const int thicker = look.foreign && look.bold ? font.face->size->metrics.y_ppem / 10 : 0;
  letter.left = slot->bitmap_left, letter.above = slot->bitmap_top;
  letter.width = int(drawn.width) + thicker, letter.height = int(drawn.rows);
  letter.reach = std::max(letter.reach, letter.left + letter.width);
  letter.ink.resize(size_t(letter.width) * size_t(letter.height));
  for (int y = 0; y < letter.height; ++y) {
    uint8_t* const row = &letter.ink[size_t(y) * size_t(letter.width)];
    std::copy_n(drawn.buffer + y * drawn.pitch, drawn.width, row);
    for (int i = 0; i < thicker; ++i)
      for (int x = letter.width - 1; x > 0; --x) row[x] = uint8_t(std::min(255, row[x] + row[x - 1]));
  }
  return letter;
}

struct Library {
  FT_Library files = nullptr;
  std::array<std::unique_ptr<Font>, 5> fonts;  // the last one for all foreign letters
  // A window's texts are new, their letters aren't: fitting one to its size takes longer than all else about it.
  RecentCache<uint64_t, std::shared_ptr<const DrawnLetter>> drawn{6u << 20};
  hb_buffer_t* const line = hb_buffer_create();

  Library() {
    if (FT_Init_FreeType(&files) != 0) Log::error("fonts can't be read");
  }
  static size_t place(const Fonts::Look& look) { return look.foreign ? 4 : size_t(look.face) * 2 + look.bold; }
  Font& of(const Fonts::Look& look) {
    auto& font = fonts[place(look)];
    if (!font) font = std::make_unique<Font>(files, findFile(look));
    return *font;
  }
  // In the font's present size; `begin` in 64ths of a pixel.
  std::shared_ptr<const DrawnLetter> letter(const Font& font, const Fonts::Look& look, FT_UInt glyph, FT_Pos begin) {
    const uint64_t key = uint64_t(font.size()) << 32 | uint64_t(glyph) << 16 | place(look) << 8 |
                         uint64_t(look.bold) << 7 | uint64_t(look.italic) << 6 | uint64_t(begin);
    if (const auto* const known = drawn.find(key)) return *known;
    auto letter = std::make_shared<const DrawnLetter>(drawLetter(font, look, glyph, begin));
    return drawn.add(key, letter, 200 + letter->ink.size());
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

SDL_Surface* Fonts::draw(const std::string& text, const Look& look, float pixels, int* above) {
  Font& font = library().of(look);
  if (!font.face) return nullptr;
  font.resize(pixels);
  hb_buffer_t* const line = library().line;
  hb_buffer_reset(line);
  hb_buffer_add_utf8(line, text.data(), int(text.size()), 0, int(text.size()));
  hb_buffer_set_direction(line, HB_DIRECTION_LTR);  // as it was measured, letter by letter
  hb_buffer_set_script(line, HB_SCRIPT_UNKNOWN);
  hb_shape(font.order, line, nullptr, 0);
  unsigned count = 0;
  const hb_glyph_info_t* const glyphs = hb_buffer_get_glyph_infos(line, &count);
  const hb_glyph_position_t* const places = hb_buffer_get_glyph_positions(line, &count);

  struct Placed {
    int x, y;
    std::shared_ptr<const DrawnLetter> letter;
  };
  std::vector<Placed> letters;
  letters.reserve(count);
  const int ascent = font.rows(font.face->ascender);
  int left = 0, right = 1, top = 0, bottom = font.rows(font.face->ascender - font.face->descender);
  FT_Pos at = 0;
  for (unsigned i = 0; i < count; ++i) {
    constexpr FT_Pos quarter = 16;  // of a pixel: nobody sees less, and a letter is drawn four times at most
    const FT_Pos begin = (at + font.across(places[i].x_offset) + quarter / 2) & -quarter;
    auto letter = library().letter(font, look, glyphs[i].codepoint, begin & 63);
    const int x = int(begin >> 6), y = ascent - letter->above - int(font.across(places[i].y_offset) >> 6);
    at += font.across(places[i].x_advance);
    left = std::min(left, x + letter->left);
    right = std::max({right, x + letter->reach, int(at >> 6)});
    top = std::min(top, y);  // some marks stand out of the line
    bottom = std::max(bottom, y + letter->height);
    letters.push_back({x + letter->left, y, std::move(letter)});
  }
  SDL_Surface* const drawn =
      SDL_CreateRGBSurfaceWithFormat(0, right - left, bottom - top, 32, SDL_PIXELFORMAT_ARGB8888);
  if (!drawn) return nullptr;
  if (above) *above = ascent - top;
  SDL_FillRect(drawn, nullptr, 0xFFFFFF);
  for (const auto& [x, y, letter] : letters)
    for (int row = 0; row < letter->height; ++row) {
      const uint8_t* const ink = &letter->ink[size_t(row) * size_t(letter->width)];
      uint32_t* const to = rowOf(*drawn, y - top + row) + x - left;
      for (int i = 0; i < letter->width; ++i) to[i] |= uint32_t(ink[i]) << 24;
    }
  return drawn;
}

// Each pixel darkens a disc around it. The font library would reckon the outline of each letter's curves, which takes
// ten times as long.
SDL_Surface* Fonts::outlineOf(const SDL_Surface& letters, int width, Color color) {
  const int wide = letters.w + 2 * width, high = letters.h + 2 * width;
  SDL_Surface* const outline = SDL_CreateRGBSurfaceWithFormat(0, wide, high, 32, SDL_PIXELFORMAT_ARGB8888);
  if (!outline) return nullptr;
  // How dark it is so far from a letter's pixel, to the right and down.
  std::vector<uint16_t> parts;
  for (int right = 0; right <= width; ++right)
    for (int down = 0; down <= width; ++down)
      parts.push_back(uint16_t(256 * clamp01(float(width) + 1 - std::hypot(float(right), float(down)))));
  std::vector<uint8_t> dark(size_t(wide) * size_t(high)), ink(size_t(letters.w)), spread;
  for (int y = 0; y < letters.h; ++y) {
    std::transform(rowOf(letters, y), rowOf(letters, y) + letters.w, ink.begin(), [](uint32_t p) { return p >> 24; });
    spread.assign(size_t(wide), 0);
    for (int right = 0; right <= width; ++right) {  // ever wider: what lies further in is darker anyway
      darken(&spread[size_t(width - right)], ink.data(), 256, letters.w);
      darken(&spread[size_t(width + right)], ink.data(), 256, letters.w);
      for (int down = -width; down <= width; ++down) {
        const uint16_t* const part = &parts[size_t(right * (width + 1) + std::abs(down))];
        if (*part == 0 || (right < width && part[width + 1] == *part)) continue;
        darken(&dark[size_t((y + width + down) * wide)], spread.data(), *part, wide);
      }
    }
  }
  const auto byte = [](float value) { return uint32_t(std::lround(clamp01(value) * 255)); };
  const uint32_t rgb = byte(color.r) << 16 | byte(color.g) << 8 | byte(color.b), alpha = byte(color.a);
  for (int y = 0; y < high; ++y)
    for (int x = 0; x < wide; ++x) rowOf(*outline, y)[x] = (dark[size_t(y * wide + x)] * alpha / 255) << 24 | rgb;
  return outline;
}

std::shared_ptr<Picture> Fonts::picture(const std::string& letters, const Look& look, float pixels, Color outline) {
  pixels = std::round(pixels * 4) / 4;  // they may be a little off, and share their letters
  const int wide = std::max(1, int(std::lround(pixels * 0.06f)));
  SDL_Surface* const white = draw(letters, look, pixels);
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
