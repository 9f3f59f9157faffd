#include "features/quests/talk/TypedText.h"

#include "core/TextColors.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"

namespace {
// Takes its room already, so that no word jumps to the next line while it is typed.
std::string unseen(const std::string& rest) {
  std::string text = "<color=#00000000>";
  bool tag = false;
  for (const char letter : rest) {
    if (letter == '<') tag = true;
    if (!tag) text += letter;
    if (letter == '>') tag = false;
  }
  return text;
}

Routine typeOut(Widget label, std::string text, int marks) {
  constexpr double perSecond = 60;  // also where the frames are fewer
  const size_t length = u16len(text);
  const double began = Clock::gameTime();
  for (size_t typed = 1; typed < length; typed = std::max(typed + 1, size_t((Clock::gameTime() - began) * perSecond))) {
    label = UIManager::StringFormat(u16cut(text, 0, typed), marks) +
            unseen(UIManager::StringFormat(u16cut(text, typed), marks));
    co_await seconds(0.01);
  }
  label = UIManager::StringFormat(text, marks);
}
}  // namespace

void TypedText::type(const std::string& text) {
  run_.stop();
  text_ = text;
  label_ = "";
  run_ = Routines::start(label_.object(), typeOut(label_, text, marks_));
  if (!run_) label_ = UIManager::StringFormat(text, marks_);
}

bool TypedText::complete() {
  if (!typing()) return false;
  run_.stop();
  label_ = UIManager::StringFormat(text_, marks_);
  return true;
}

void TypedText::clear() {
  run_.stop();
  label_ = "";
}
