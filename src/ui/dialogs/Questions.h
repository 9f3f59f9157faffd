#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "data/CostType.h"

// Plain questions to the player, from any room:
//   ask(tr("UI.FRIEND.DELETE"), [=] { NetworkMain::SendFriend(…); });
//   askCost(tr("UI.SKILL.RESET"), 500, enum_CostType::Gold, [=] { … });
//   tell(tr("SYSTEM.NOT.NOW"));
// The window opens in a later frame. The answer comes once; a new question takes the place of one that is still open,
// and the old one then stays without an answer.
struct Question {
  std::string text;
  std::string more = {}, value = {};  // a second line; a figure set off from the text
  std::string title = "알림", yes = "확인", no = "취소";
};
void ask(const Question& question, std::function<void()> yes);
void ask(const Question& question, std::function<void(bool confirmed)> answer);  // closing the window says no
void ask(std::string_view text, std::function<void()> yes);
void ask(std::string_view text, std::function<void(bool confirmed)> answer);

// One button.
void tell(const Question& question, std::function<void()> read = {});
void tell(std::string_view text, std::function<void()> read = {});

// The connection is lost, or the server sends the player away: over everything, and heard however it is closed.
void tellOfConnection(std::string_view text, std::function<void()> read);

// What it costs beside what the player has; the button is dead when that is too little.
void askCost(std::string_view text, int64_t cost, enum_CostType type, std::function<void()> yes);

// A text, as it was typed.
void askText(std::string_view title, std::string_view hint, std::function<void(const std::string& text)> entered);
