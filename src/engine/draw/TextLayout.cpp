#include "engine/draw/TextLayout.h"

#include <bit>

#include "engine/base/TextUnits.h"
#include "engine/draw/RecentCache.h"

namespace {
constexpr float widestPiece = 2000;  // the drawing library limits how wide a picture may be
constexpr float smallestLetters = 1, largestLetters = 400;

struct Letter {
  char32_t code;
  uint32_t style;  // into Parsed::styles
  float advance;
};

struct LetterStyle {
  Fonts::Look look;
  float size;
  bool hasColor = false;
  Color color;
  int link = -1;
};

struct Parsed {
  std::vector<Letter> letters;
  std::vector<LetterStyle> styles;
  std::vector<std::string> links;
};

std::string_view unquoted(std::string_view value) {
  value = trimmed(value);
  if (value.size() >= 2 && (value[0] == '"' || value[0] == '\'') && value.back() == value[0])
    return value.substr(1, value.size() - 2);
  return value;
}

// Reads a text's tags while it is taken letter by letter.
class RichText {
 public:
  RichText(const TextStyle& style, Parsed& out) : out_(out) {
    colors_.push_back({false, colors::white});
    sizes_.push_back(style.size);
    links_.push_back(-1);
    bold_ = style.bold;
    italic_ = style.italic;
    face_ = style.face;
    apply();
  }

  // True when `tag`, without its brackets, is one of ours; the look of what follows has changed then.
  bool take(std::string_view written) {
    std::string name(written);  // "Color" is "color"
    const auto end = std::find(name.begin(), name.end(), '=');
    std::transform(name.begin(), end, name.begin(), [](unsigned char letter) { return char(std::tolower(letter)); });
    const std::string_view tag = name;
    const bool known = startsWith(tag, "/") ? close(tag.substr(1)) : open(tag);
    if (known) apply();
    return known;
  }

 private:
  struct TagColor {
    bool set;
    Color color;
  };

  bool open(std::string_view tag) {
    if (tag == "b") return ++bold_, true;
    if (tag == "i") return ++italic_, true;
    if (startsWith(tag, "color=")) {
      Color color;
      if (!Color::parse(unquoted(tag.substr(6)), color)) return false;
      return colors_.push_back({true, color}), true;
    }
    if (startsWith(tag, "size=")) {
      const std::string number(unquoted(tag.substr(5)));
      char* end = nullptr;
      const float size = std::strtof(number.c_str(), &end);
      if (number.empty() || *end || !std::isfinite(size)) return false;
      return sizes_.push_back(std::clamp(size, smallestLetters, largestLetters)), true;
    }
    if (startsWith(tag, "a href=")) {
      links_.push_back(int(out_.links.size()));
      return out_.links.emplace_back(unquoted(tag.substr(7))), true;
    }
    return false;
  }

  template <class Stack>
  static bool drop(Stack& stack) {
    if (stack.size() > 1) stack.pop_back();
    return true;
  }
  bool close(std::string_view tag) {
    if (tag == "b") return bold_ -= bold_ > 0, true;
    if (tag == "i") return italic_ -= italic_ > 0, true;
    if (tag == "color") return drop(colors_);
    if (tag == "size") return drop(sizes_);
    if (tag == "a") return drop(links_);
    return false;
  }

  void apply() {
    out_.styles.push_back(
        {{face_, bold_ > 0, italic_ > 0}, sizes_.back(), colors_.back().set, colors_.back().color, links_.back()});
  }

  Parsed& out_;
  std::vector<TagColor> colors_;
  std::vector<float> sizes_;
  std::vector<int> links_;
  int bold_, italic_;
  Typeface face_;
};

bool isInvisible(char32_t code) {
  return (code < 32 && code != '\n' && code != '\t') || (code >= 0x200b && code <= 0x200f) || code == 0xfeff ||
         (code >= 0xfe00 && code <= 0xfe0f);
}

Parsed parse(std::string_view text, const TextStyle& style) {
  constexpr size_t longestTag = 300;
  Parsed parsed;
  RichText tags(style, parsed);
  auto take = [&](std::string_view plain) {
    for (char32_t code : toU32(plain)) {
      if (isInvisible(code)) continue;
      const bool foreign = code > ' ' && Fonts::isForeign(code, parsed.styles.back().look);
      if (foreign != parsed.styles.back().look.foreign) {
        parsed.styles.push_back(LetterStyle(parsed.styles.back()));
        parsed.styles.back().look.foreign = foreign;
      }
      const LetterStyle& look = parsed.styles.back();
      const float advance = code == '\n'   ? 0
                            : code == '\t' ? Fonts::advance(' ', look.look) * 4
                                           : Fonts::advance(code, look.look);
      parsed.letters.push_back({code == '\t' ? U' ' : code, uint32_t(parsed.styles.size() - 1), advance * look.size});
    }
  };
  size_t plainFrom = 0;
  for (size_t at = style.rich ? text.find('<') : text.npos; at != text.npos; at = text.find('<', at + 1)) {
    const size_t end = text.substr(at, longestTag).find('>');
    if (end == text.npos) continue;
    take(text.substr(plainFrom, at - plainFrom));
    plainFrom = at;  // what turns out to be no tag is text
    if (!tags.take(text.substr(at + 1, end - 1))) continue;
    at += end;
    plainFrom = at + 1;
  }
  take(text.substr(plainFrom));
  return parsed;
}

struct LetterRange {
  size_t first, end;
  bool cut = false;  // "…" follows
};

// Lines break behind spaces, as Korean is written; only what is longer than a whole line breaks within: at a no-break
// space, else between letters.
std::vector<LetterRange> breakLines(const std::vector<Letter>& letters, float width) {
  std::vector<LetterRange> lines;
  constexpr char32_t noBreak = 0xA0;
  size_t first = 0, wordStart = 0, partStart = 0;
  float lineWidth = 0, wordWidth = 0, partWidth = 0;
  for (size_t i = 0; i < letters.size(); ++i) {
    const Letter& letter = letters[i];
    if (letter.code == '\n') {
      lines.push_back({first, i});
      first = wordStart = partStart = i + 1;
      lineWidth = wordWidth = partWidth = 0;
      continue;
    }
    const bool space = letter.code == ' ';
    // A space at the end of a line may hang over. Half a thousandth forgives what adding up letters lost.
    if (width > 0 && !space && lineWidth + letter.advance > width * 1.0005f && i > first) {
      const bool wholeWord = wordStart > first, wholePart = partStart > first;
      const size_t next = wholeWord ? wordStart : wholePart ? partStart : i;
      size_t end = next;
      while (end > first && (letters[end - 1].code == ' ' || letters[end - 1].code == noBreak)) --end;
      lines.push_back({first, end});
      first = wordStart = next;
      lineWidth = wordWidth = wholeWord ? wordWidth : wholePart ? partWidth : 0;
    }
    lineWidth += letter.advance;
    wordWidth += letter.advance;
    partWidth += letter.advance;
    if (space) {
      wordStart = i + 1;
      wordWidth = 0;
    }
    if (space || letter.code == noBreak) {
      partStart = i + 1;
      partWidth = 0;
    }
  }
  lines.push_back({first, letters.size()});
  return lines;
}

class Builder {
 public:
  Builder(Parsed parsed, const TextStyle& style) : parsed_(std::move(parsed)), style_(style) {}

  TextLayout build(float width, float height) {
    std::vector<LetterRange> lines = breakLines(parsed_.letters, style_.wrap ? width : 0);
    if (style_.ellipsis && width > 0) shorten(lines, width, height);
    TextLayout layout;
    layout.links = parsed_.links;
    for (const LetterRange& range : lines) add(layout, range);
    return layout;
  }

 private:
  float lineHeight(const LetterRange& range) const {
    float height = 0;
    for (const LetterStyle* look : looks(range))
      height = std::max(height, look->size * (Fonts::ascent(look->look) + Fonts::descent(look->look)));
    return height;
  }

  // The looks in a line; an empty line has that of the letter that ended it.
  std::vector<const LetterStyle*> looks(const LetterRange& range) const {
    std::vector<const LetterStyle*> all;
    for (size_t i = range.first; i < range.end; ++i) {
      const LetterStyle* look = &parsed_.styles[parsed_.letters[i].style];
      if (all.empty() || all.back() != look) all.push_back(look);
    }
    if (all.empty())
      all.push_back(range.first < parsed_.letters.size() ? &parsed_.styles[parsed_.letters[range.first].style]
                                                         : &parsed_.styles.back());
    return all;
  }

  void shorten(std::vector<LetterRange>& lines, float width, float height) const {
    float used = 0;
    for (size_t i = 0; i < lines.size(); ++i) {
      const float own = lineHeight(lines[i]);
      if (i > 0 && height > 0 && used + own > height * 1.0005f) {
        lines.resize(i);
        while (lines.back().end < parsed_.letters.size() && parsed_.letters[lines.back().end].code != '\n')
          ++lines.back().end;
        cut(lines.back(), width);
        return;
      }
      used += own * style_.lineSpacing;
      if (widthOf(lines[i]) > width * 1.0005f) cut(lines[i], width);
    }
  }

  float widthOf(const LetterRange& range) const {
    float width = 0;
    for (size_t i = range.first; i < range.end; ++i) width += parsed_.letters[i].advance;
    return width;
  }
  float dotsWidth(const LetterRange& range) const {  // they look as the letter before them
    const size_t last = range.end > range.first ? range.end - 1 : range.first;
    const LetterStyle& look =
        last < parsed_.letters.size() ? parsed_.styles[parsed_.letters[last].style] : parsed_.styles.back();
    return Fonts::advance(U'…', look.look) * look.size;
  }
  void cut(LetterRange& range, float width) const {
    float used = 0;
    LetterRange fits{range.first, range.first};
    for (; fits.end < range.end; ++fits.end) {
      used += parsed_.letters[fits.end].advance;
      if (used + dotsWidth({fits.first, fits.end + 1}) > width) break;
    }
    range.end = fits.end;
    while (range.end > range.first && parsed_.letters[range.end - 1].code == ' ') --range.end;
    range.cut = true;
  }

  void add(TextLayout& layout, const LetterRange& range) const {
    TextLine line;
    line.firstPiece = layout.pieces.size();
    float above = 0, below = 0;
    for (const LetterStyle* look : looks(range)) {
      above = std::max(above, look->size * Fonts::ascent(look->look));
      below = std::max(below, look->size * Fonts::descent(look->look));
    }
    uint32_t style = UINT32_MAX;
    for (size_t i = range.first; i < range.end; ++i) {
      const Letter& letter = parsed_.letters[i];
      if (letter.style != style || layout.pieces.back().width > widestPiece)
        begin(layout, style = letter.style, line.width);
      put(layout.pieces.back(), line, letter.code, letter.advance);
    }
    if (range.cut) {
      if (style == UINT32_MAX)
        begin(layout, range.first < parsed_.letters.size() ? parsed_.letters[range.first].style : 0, 0);
      put(layout.pieces.back(), line, U'…', dotsWidth(range));
    }
    line.pieces = layout.pieces.size() - line.firstPiece;
    line.height = above + below;
    line.top = layout.lines.empty() ? 0 : layout.lines.back().top + layout.lines.back().height * style_.lineSpacing;
    line.baseline = line.top + above;
    layout.width = std::max(layout.width, line.width);
    layout.height = line.top + line.height;
    layout.lines.push_back(line);
  }

  void begin(TextLayout& layout, uint32_t style, float x) const {
    const LetterStyle& look = parsed_.styles[style];
    layout.pieces.push_back({.look = look.look,
                             .size = look.size,
                             .x = x,
                             .hasColor = look.hasColor,
                             .color = look.color,
                             .link = look.link});
  }
  static void put(TextPiece& piece, TextLine& line, char32_t code, float advance) {
    piece.text += fromU32({&code, 1});
    piece.width += advance;
    line.width += advance;
  }

  Parsed parsed_;
  const TextStyle& style_;
};

// All that changes where letters stand. The text's bytes belong to the layout that is kept under the key.
struct LayoutKey {
  std::string_view text;
  float size, lineSpacing, width, height;
  uint32_t flags;
  bool operator==(const LayoutKey&) const = default;
};
struct LayoutKeyHash {
  size_t operator()(const LayoutKey& key) const {
    size_t hash = std::hash<std::string_view>()(key.text) ^ key.flags;
    for (float part : {key.size, key.lineSpacing, key.width, key.height})
      hash = (hash ^ std::bit_cast<uint32_t>(part)) * 0x9e3779b97f4a7c15u;
    return hash ^ hash >> 32;
  }
};

using Layouts = RecentCache<LayoutKey, std::shared_ptr<const TextLayout>, LayoutKeyHash>;
Layouts& layouts() {
  static auto* one = new Layouts(8000);
  return *one;
}

LayoutKey keyOf(std::string_view text, const TextStyle& style, float width, float height) {
  return {text,
          style.size,
          style.lineSpacing,
          width,
          height,
          uint32_t(style.bold | style.italic << 1 | style.rich << 2 | style.wrap << 3 | style.ellipsis << 4 |
                   int(style.face) << 5)};
}

std::shared_ptr<const TextLayout> laidOut(std::string_view text, const TextStyle& style, float width, float height) {
  LayoutKey key = keyOf(text, style, width, height);
  if (auto* known = layouts().find(key)) return *known;
  static uint64_t numbers = 0;
  auto layout = std::make_shared<TextLayout>(Builder(parse(text, style), style).build(width, height));
  layout->source = text;
  layout->number = ++numbers;
  key.text = layout->source;
  return layouts().add(key, layout, 1 + text.size() / 64);
}

std::shared_ptr<const TextLayout> fitted(std::string_view text, const TextStyle& style, float width, float height) {
  TextStyle sound = style;
  sound.size = std::clamp(finite(style.size), smallestLetters, largestLetters);
  sound.lineSpacing = std::clamp(finite(style.lineSpacing), 0.0f, 10.0f);
  // Most texts fit their box: all boxes share those.
  sound.wrap = sound.ellipsis = false;
  auto single = laidOut(text, sound, 0, 0);
  width = finite(width);
  height = style.ellipsis ? finite(height) : 0;
  if (width <= 0 || (!style.wrap && !style.ellipsis)) return single;
  if (single->width <= width && (height <= 0 || single->height <= height || single->lines.size() == 1)) return single;
  sound.wrap = style.wrap;
  sound.ellipsis = style.ellipsis;
  return laidOut(text, sound, width, height);
}
}  // namespace

const std::shared_ptr<const TextLayout>& layoutText(std::string_view text, const TextStyle& style, float width,
                                                    float height) {
  // Frames ask for the same texts again and again, at the same place in memory: each is found by that. Another one may
  // stand there by now.
  struct alignas(64) Answer {
    LayoutKey key;
    std::shared_ptr<const TextLayout> layout;
  };
  static auto* const last = new std::array<Answer, 1 << 11>;
  const LayoutKey key = keyOf(text, style, style.wrap || style.ellipsis ? width : 0, style.ellipsis ? height : 0);
  const uint64_t place = reinterpret_cast<uintptr_t>(text.data()) ^ std::bit_cast<uint32_t>(style.size);
  Answer& its = (*last)[place * 0x9e3779b97f4a7c15u >> 53];
  if (!its.layout || !(its.key == key)) {
    its.layout = fitted(text, style, width, height);
    its.key = key;
    its.key.text = its.layout->source;
  }
  return its.layout;
}

float TextLayout::left(const TextLine& line, Align align, float boxWidth) const {
  return align == Align::Left ? 0 : (boxWidth - line.width) * (align == Align::Center ? 0.5f : 1);
}
float TextLayout::top(VAlign align, float boxHeight) const {
  return align == VAlign::Top ? 0 : (boxHeight - height) * (align == VAlign::Middle ? 0.5f : 1);
}

TextSize measureText(std::string_view text, const TextStyle& style, float maxWidth) {
  const auto& layout = layoutText(text, style, maxWidth);
  return {layout->width, layout->height, int(layout->lines.size())};
}

std::vector<TextAnchor> textAnchors(std::string_view text, const TextStyle& style, float width, float height) {
  const auto layout = layoutText(text, style, width, height);
  const float top = height > 0 ? layout->top(style.valign, height) : 0;
  std::vector<TextAnchor> anchors;
  for (const TextLine& line : layout->lines) {
    const float left = layout->left(line, style.align, width > 0 ? width : layout->width);
    int link = -1;
    for (size_t i = line.firstPiece; i < line.firstPiece + line.pieces; ++i) {
      const TextPiece& piece = layout->pieces[i];
      if (piece.link >= 0 && piece.link == link)
        anchors.back().area.width += piece.width;
      else if (piece.link >= 0)
        anchors.push_back(
            {layout->links[size_t(piece.link)], {left + piece.x, top + line.top, piece.width, line.height}});
      link = piece.link;
    }
  }
  return anchors;
}
