// How keyboards send what he writes.
#include "engine/ui/TextEntry.h"
#include "sandbox/evening/Evening.h"
#include "sandbox/evening/Machine.h"

namespace {
Ref<Control> written;  // the field into which he has written last

void key(Key key, bool control = false) {
  for (const InputPhase phase : {InputPhase::Began, InputPhase::Ended})
    machine::tell({.kind = InputKind::Key, .phase = phase, .key = key, .control = control});
}
void text(std::string letters) { machine::tell({.kind = InputKind::Text, .text = std::move(letters)}); }
void composing(std::string letters) { machine::tell({.kind = InputKind::Composing, .text = std::move(letters)}); }

// "홍길" as each of them sends it, from the first stroke on.
const std::vector<const char*> strokes[] = {{"ㅎ", "호", "홍"}, {"ㄱ", "기", "길"}};
void phone(Evening& his) {  // takes a letter back to write a fuller one
  for (const auto& letter : strokes)
    for (const char* grown : letter) {
      if (grown != letter[0]) key(Key::Backspace);
      text(grown);
      his.finger.frame();
    }
}
void computer(Evening& his) {
  for (const auto& letter : strokes) {
    for (const char* grown : letter) composing(grown), his.finger.frame();
    composing("");
    text(letter.back());
    his.finger.frame();
  }
}
void suggestion(Evening& his) {  // takes its beginning back, and leaves a blank behind it
  text("호");
  his.finger.frame();
  key(Key::Backspace);
  text("홍길 ");
}
void paste(Evening&) {
  Input::setClipboard("홍길\n둘째 줄\r\n셋째 줄");
  key(Key('V'), true);
}
// Over the sum that the game proposes; on a computer the key beside it comes first.
void pasteSum(Evening& his) {
  Control* const field = TextEntry::current();
  const std::string before = field ? field->text : "";
  const bool isProposed =
      field && written.get() != field && !before.empty() && before.find_first_not_of("0123456789") == before.npos;
  Input::setClipboard("50");
  key(Key::Control);
  key(Key('V'), true);
  his.finger.frame();
  if (isProposed && TextEntry::current() == field && (field->text == before + "50" || field->text == "50" + before))
    his.fault(fmt::format("50 over {} is {} in {}", before, field->text, Evening::called(*field)));
}
constexpr void (*keyboards[])(Evening&) = {phone, computer, suggestion, paste, pasteSum};
}  // namespace

void Evening::write(const std::string& words) {
  text(words);
  finger.frame();
  written = TextEntry::current();
}
void Evening::write() {
  static const std::string words[] = {"1", "0", "99999999999", "홍길동", "a b", "가", "-5", "다들 안녕하세요", " "};
  Control* const field = TextEntry::current();
  const bool isEmpty = field && field->text.empty();
  if (happens(50)) {
    const std::string& one = oneOf(words);
    did("writes " + one);
    text(one);
    finger.frame();
  } else {
    const int which = below(int(std::size(keyboards)));
    did(fmt::format("writes with keyboard {}", which));
    keyboards[which](*this);
    finger.frame();
    const std::string& now = field == TextEntry::current() && field ? field->text : "";
    if (isEmpty && !now.empty() && !now.starts_with("홍") && now.find_first_not_of("0123456789") != now.npos)
      fault(fmt::format("keyboard {} wrote {} into {}", which, now, called(*field)));
    if (isEmpty && which < 2 && now.size() > 6) fault(fmt::format("keyboard {} wrote twice: {}", which, now));
  }
  written = TextEntry::current();
  if (happens(50)) key(Key::Return);
  finger.frame();
}

void Evening::putCaret() {
  if (TextEntry::current()) written = TextEntry::current();
}

// Somebody with a computer's keyboard, too.
void Evening::pressKey() {
  static constexpr Key others[] = {Key::Tab, Key::Space, Key::Return, Key::Left, Key::Up, Key::Delete, Key::F1};
  const Key one = happens(70) ? Key(int('A') + below(26)) : happens(50) ? Key(int('0') + below(10)) : oneOf(others);
  did(fmt::format("presses key {}", int(one)));
  putCaret();
  key(one);
  finger.frame();
}
