#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "data/CostType.h"
#include "engine/scene/Component.h"

// Plain questions to the player, from any room:
//   ask(*this, tr("UI.FRIEND.DELETE"), [=] { NetworkMain::SendFriend(…); });
//   askCost(*this, tr("UI.SKILL.RESET"), 500, enum_CostType::Gold, [=] { … });
//   tell(tr("SYSTEM.NOT.NOW"));
// The window opens in a later frame. The answer comes once; a new question takes the place of one that is still open,
// and the old one then stays without an answer. So does one whose owner is destroyed, or that the player has left
// behind on another map or with another character: its window closes. A hidden owner still gets his answer. Who is no
// component asks for his hub: ask(*GameMain::instance, …).
struct Question {
  std::string text;
  std::string more = {}, value = {};  // a second line; a figure set off from the text
  std::string title = "알림", yes = "확인", no = "취소";
};
void ask(const Component& owner, const Question& question, std::function<void()> yes);
// Closing the window says no.
void ask(const Component& owner, const Question& question, std::function<void(bool confirmed)> answer);
void ask(const Component& owner, std::string_view text, std::function<void()> yes);
void ask(const Component& owner, std::string_view text, std::function<void(bool confirmed)> answer);

// One button.
void tell(const Question& question);
void tell(std::string_view text);
void tell(const Component& owner, const Question& question, std::function<void()> read);
void tell(const Component& owner, std::string_view text, std::function<void()> read);

// The connection is lost, or the server sends the player away: over everything, and heard however it is closed.
void tellOfConnection(std::string_view text, std::function<void()> read);

// What it costs beside what the player has; the button is dead when that is too little.
void askCost(const Component& owner, std::string_view text, int64_t cost, enum_CostType type,
             std::function<void()> yes);

// A text, as it was typed.
void askText(const Component& owner, std::string_view title, std::string_view hint,
             std::function<void(const std::string& text)> entered);

// Who asked, and where the player was then. For the windows of Openers.h, whose answers are handed on as they are:
//   UIManager::ConfirmWin_Calculator(Asker(*this).hears([=](int row, int count) { … }), row, most);
class Asker {
 public:
  explicit Asker(const Component& owner);
  bool waits() const;  // owner, character and map are still the same
  template <class Answer>
  auto hears(Answer answer) const {
    return [asker = *this, answer](auto... values) {
      if (asker.waits()) answer(values...);
    };
  }

 private:
  Ref<const Component> owner_;
  int character_, map_;
};
