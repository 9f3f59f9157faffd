#pragma once
// What most features need, in one line each. Questions to the player stand in ui/dialogs/Questions.h.
#include "core/Costs.h"
#include "core/Numbers.h"
#include "core/TextColors.h"
#include "core/Texts.h"
#include "net/NetworkMain.h"
#include "ui/Toasts.h"
#include "ui/framework/UIManager.h"
#include "ui/lists/Rows.h"

// --- the server
// Sends, and lets the player wait for the answer:  request(UILock::Fortune, CP_FORTUNE{.i32Type = type});
template <class P>
void request(UILock reason, const P& packet) {
  NetworkMain::SendPacket(packet);
  UIManager::UILock_On(reason);
}
// A reply's result code; shows its message unless it is 0:  if (failed(p._i32Result)) return;
bool failed(int result);

// --- texts
std::string brokenLines(std::string_view text);        // tables and the server part lines with "|"
void setOrHide(Widget& label, std::string_view text);  // what is empty doesn't show
void showStep(Widget& label, int64_t step, std::string_view none = {});  // up in green, down in red
void readFromTop(const View& view);                    // what it scrolls is new
void readFromTop(const Widget& part);                  // beside a list that stays

// --- buttons and prices
void usable(Widget& button, bool can);  // it keeps its look; otherwise it is dimmed, and taps go past it
// The price, red when the player has too little; the button follows. Gives whether he can pay.
bool showPrice(Widget& label, int64_t price, int64_t held);
bool showPrice(Widget& label, Widget& button, int64_t price, enum_CostType type);

// --- tabs: the chosen one's name is yellow, its mark and its panel show
//   Tabs tabs{Text_MainTab, Image_Selected, {&Panel_Members, &Panel_Requests}};
//   void ClickMainTab(int i) { if (tabs.pick(i)) refresh(); }
class Tabs {
 public:
  explicit Tabs(Widgets& names, std::vector<Widget*> panels = {}) : names_(names), panels_(std::move(panels)) {}
  Tabs(Widgets& names, Widgets& marks, std::vector<Widget*> panels = {})
      : names_(names), marks_(&marks), panels_(std::move(panels)) {}
  bool pick(int tab);   // false when there is no such tab
  void whitenOthers();  // where those that aren't picked are white, not grey
  int picked() const { return picked_; }

 private:
  Widgets& names_;
  Widgets* marks_ = nullptr;
  std::vector<Widget*> panels_;
  int picked_ = -1;
};

// --- time
// Writes what is left until the server's time reaches `end`, at once and then each second, also while hidden. It ends
// when something else is written on the label, or a new one started there.
using TimeText = std::function<std::string(uint32_t secondsLeft)>;
void countdown(Widget& label, uint32_t end, std::function<void()> over = {}, TimeText text = {});
void stopCountdown(Widget& label);
std::string clockText(uint32_t seconds);  // "02:05", "1:02:05"
// What the server isn't asked more often:  if (due(nextRanking, 300)) SendRequestRanking();
bool due(double& next, double pause);  // true: the pause begins anew

// --- the screen that a row or a panel stands on:  above<UICon_Friend>(*this).Select(ListArr);
template <class Screen>
Screen& above(const Component& part) {
  return *part.object().getAbove<Screen>();
}
