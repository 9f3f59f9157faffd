#include "engine/ui/TextEntry.h"

#include "engine/base/TextUnits.h"
#include "engine/draw/TextLayout.h"
#include "engine/ui/Canvas.h"

// --- the field that is written in

namespace {
struct Writing {
  Ref<Control> field;
  bool justBegun = false;  // with the tap that is still to place the caret
  bool givesWay = false;   // the field's text, to the first letter: the game has proposed it
  // What the keyboard believes to stand in the field differs from what does.
  size_t takenBack = 0;   // letters that it replaces with its next text
  size_t refused = 0;     // the last ones that found no place
  std::string composing;  // letters that the input method still puts together
};
Writing& writing = *new Writing;
// Those that it still put together when he went on elsewhere, or pressed a key that ends them. They stand where he
// wrote them, but some methods send them once more, to whatever is written in by then.
std::string& leftBehind = *new std::string;
void leaveLetters() {
  if (!writing.composing.empty()) leftBehind = std::exchange(writing.composing, "");
}
}  // namespace

Control* TextEntry::current() { return writing.field.get(); }
bool Control::focused() const { return writing.field == this; }

void Control::focus() {
  if (readOnly) return;
  if (focused()) {  // the keyboard begins anew: it may have been put away, or the caret is to stand elsewhere
    writing.justBegun = false;
    leaveLetters();
    Input::stopTyping();
  } else {
    if (writing.field) writing.field->unfocus();
    writing = {.field = this, .justBegun = true};
    behindCaret_ = 0;
  }
  const Rect area = object().screenRect();
  Input::startTyping({area.x, Screen::size().y - area.y - area.height, area.width, area.height});
}
void Control::unfocus() {
  if (!focused()) return;
  leaveLetters();
  writing = {};
  Input::stopTyping();
  for (auto& call : who(&Hearers::editEnded)) guarded("the end of editing", [&] { call(std::string(text)); });
}

// --- what a keyboard sends

bool TextEntry::takesKey(const std::vector<InputEvent>& events, size_t i) {
  const Key key = events[i].key;
  if (events[i].phase != InputPhase::Began || (key != Key::Backspace && key != Key::Return)) return false;
  while (i < events.size() && events[i].kind == InputKind::Key) ++i;
  for (; i < events.size() && events[i].kind == InputKind::Text; ++i)  // a long one comes in pieces
    if (key == Key::Backspace || events[i].text.find('\n') != std::string::npos) {
      writing.takenBack += key == Key::Backspace;
      return true;
    }
  return false;
}

void TextEntry::write(const InputEvent& event) {
  const bool whole = event.kind == InputKind::Text;
  if (whole && !leftBehind.empty() && event.text == leftBehind) return leftBehind.clear();
  if (!whole && !event.text.empty()) leftBehind.clear();
  // No method makes a plain sign of Korean letters: it ends them, and some systems send them behind it.
  if (whole && event.text.size() == 1 && toU32(writing.composing) >= U"ㄱ") leaveLetters();
  size_t back = std::exchange(writing.takenBack, 0);
  Control* const field = current();
  if (!field) return;
  back += toU32(writing.composing).size();  // these stand in the field at once, and are written anew as they grow
  writing.composing = event.kind == InputKind::Composing ? event.text : "";
  const size_t neverThere = std::min(back, writing.refused);
  writing.refused -= neverThere;
  for (back -= neverThere; back > 0; --back) field->backspace();
  const size_t entered = field->type(event.text);
  if (entered > 0) writing.refused = 0;
  writing.refused += toU32(event.text).size() - entered;
}

void Control::press(Key key, bool control) {
  // The input method takes back its own letters.
  if (key == Key::Backspace && focused() && !writing.composing.empty()) return;
  // The player edits it. Keys of letters come before their text, and Control before what is pasted.
  if (key >= Key::Return && key <= Key::End) writing.givesWay = false, leaveLetters();
  switch (key) {
    case Key::Backspace: return backspace();
    case Key::Return:
    case Key::KeypadEnter: {
      const Rect area = object().rect();
      const bool room = measureText(text + "\n|", style, area.width - 2 * inputMargin).height <= area.height;
      return room && type("\n") ? void() : unfocus();
    }
    case Key::Left: behindCaret_ += caret() > 0; return;
    case Key::Right: behindCaret_ -= behindCaret_ > 0; return;
    case Key::Home: behindCaret_ += caret(); return;
    case Key::End: behindCaret_ = 0; return;
    case Key::Delete:
      if (behindCaret_ == 0 || readOnly) return;
      --behindCaret_;
      return backspace();
    default: break;
  }
  if (control && key == Key('V')) leaveLetters(), type(Input::clipboard());
  if (control && key == Key('C') && !password) Input::setClipboard(text);
}

// --- its letters, at the caret

size_t Control::caret() const {
  const size_t letters = toU32(text).size();
  return letters - std::min(behindCaret_, letters);
}
size_t Control::type(std::string_view more) {
  if (readOnly) return 0;
  std::u32string letters = toU32(text), fresh = toU32(more);
  std::erase_if(
      fresh, [&](char32_t c) { return (c < ' ' && (c != '\n' || oneLine())) || (digitsOnly && (c < '0' || c > '9')); });
  if (!fresh.empty() && focused() && std::exchange(writing.givesWay, false)) letters.clear();
  if (characterLimit > 0) {  // a full field takes no more: what stands behind the caret isn't pushed out
    const size_t limit = size_t(characterLimit), used = u16len(fromU32(letters));
    fresh = toU32(u16cut(fromU32(fresh), 0, limit - std::min(used, limit)));
  }
  const size_t before = letters.size();
  letters.insert(before - std::min(behindCaret_, before), fresh);
  setText(fromU32(letters), true);
  typed_ = true;
  const size_t after = toU32(text).size();  // who hears of it may shorten it
  return after > before ? std::min(after - before, fresh.size()) : 0;
}
void Control::backspace() {
  const size_t at = caret();
  if (readOnly || at == 0) return;
  std::u32string letters = toU32(text);
  letters.erase(at - 1, 1);
  setText(fromU32(letters), true);
  typed_ = true;
}

// --- what a field shows, and where a finger touches it

namespace {
// Where a field has room for letters, and how they look there. Areas begin at the upper left corner.
Rect roomOf(const Control& field, Rect area, TextStyle& style, float scale) {
  style.rich = false;
  style.wrap = !field.oneLine();
  const float beside = Control::inputMargin * scale, above = style.wrap ? beside / 2 : 0;
  return {area.x + beside, area.y + above, std::max(area.width - 2 * beside, 0.0f),
          std::max(area.height - 2 * above, 0.0f)};
}

// Its text with the caret, which is a letter of it. What is too long is moved within its room, so that the caret is
// seen: `area` and `style` say where the text stands then.
std::string shown(const Control& field, TextStyle& style, Rect& area) {
  std::u32string letters = toU32(field.text);
  if (field.password) letters.assign(letters.size(), '*');
  std::string front;
  if (field.focused()) {
    letters.insert(field.caret(), 1, '|');
    front = fromU32(letters.substr(0, field.caret() + 1));
  }
  const std::string all = fromU32(letters);
  const auto lines = layoutText(all, style, area.width), tillCaret = layoutText(front, style, area.width);
  if (style.wrap) {
    area.y += lines->height > area.height ? std::min(area.height - tillCaret->height, 0.0f)
                                          : lines->top(style.valign, area.height);
    style.valign = VAlign::Top;
  } else if (field.focused() && lines->width > area.width) {
    area.x += std::min(area.width - tillCaret->width, 0.0f);
    style.align = Align::Left;
  }
  return all;
}

// How many letters stand before the place between two of them that is the nearest.
size_t lettersBefore(Vec2 at, const std::u32string& letters, const TextStyle& style, Rect area) {
  const auto lines = layoutText(fromU32(letters), style, area.width);
  const char* const end = style.wrap ? "|" : "";  // so that a break or a space in front of it counts
  size_t found = 0;
  float nearest = std::numeric_limits<float>::max();
  for (size_t front = 0; front <= letters.size(); ++front) {
    const auto till = layoutText(fromU32(letters.substr(0, front)) + end, style, area.width);
    const TextLine &line = till->lines.back(),
                   &whole = lines->lines[std::min(till->lines.size(), lines->lines.size()) - 1];
    const float below = std::abs(area.y + line.top + line.height / 2 - at.y),
                beside = std::abs(area.x + lines->left(whole, style.align, area.width) + line.width - at.x);
    const float away = below * area.width + beside;  // the line first
    if (away < nearest) nearest = away, found = front;
  }
  return found;
}
}  // namespace

void TextEntry::draw(Painter& painter, const Control& field, Rect area, TextStyle style, float alpha, float scale) {
  const Rect room = roomOf(field, area, style, scale);
  const bool caret = field.focused();
  style.size *= scale;
  if (field.text.empty() && (!caret || style.align == Align::Left)) {  // elsewhere the caret would stand in it
    TextStyle hint = style;
    hint.ellipsis = true;  // whom he whispers to may have a long name
    painter.text((caret ? "  " : "") + field.placeholder, room, hint, alpha * 0.45f);
  }
  if (field.text.empty() && !caret) return;
  area = room;
  const std::string text = shown(field, style, area);
  painter.pushClip(room);
  painter.text(text, area, style, alpha);
  painter.popClip();
}

// After the tap that gives the field its focus, and after each later one.
void Control::placeCaret(Vec2 pointer) {
  const bool justBegun = std::exchange(writing.justBegun, false);
  writing.givesWay = justBegun && (digitsOnly || proposed) && !typed_;
  if (writing.givesWay) return;
  if (justBegun) press(Key::Home, false);  // the finger touched what was shown before: the text's beginning
  const Rect all = object().rect();
  const Vec2 local = object().toLocal(pointer).xy(), at{local.x - all.x, all.y + all.height - local.y};
  TextStyle look = style;
  Rect area = roomOf(*this, {0, 0, all.width, all.height}, look, 1);
  std::u32string letters = toU32(shown(*this, look, area));
  letters.erase(caret(), 1);
  behindCaret_ = letters.size() - lettersBefore(at, letters, look, area);
}
