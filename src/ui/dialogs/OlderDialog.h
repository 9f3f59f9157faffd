#pragma once
#include "engine/ui/View.h"

// What the older dialogs share: no screens of the registry, but panels that a scene holds. Who asks shows the
// panel and says what it is to ask. Hidden, it has no question.
class OlderDialog : public View {
 public:
  void ClickBG();  // beside the dialog: declines, or confirms where there is only that
  void Close() { ClickBG(); }
  virtual void ClickConfirm() = 0;
  virtual void ClickCancel() = 0;

 protected:
  // Tells the asker, once, and hides. An answer that asks the next question here keeps the dialog.
  template <class... Answer, class... Values>
  void answer(std::function<void(Answer...)>& asker, Values... values) {
    const int question = question_;
    if (const auto tell = std::exchange(asker, {})) guarded("answering a question", [&] { tell(values...); });
    if (question == question_) leave();
  }
  void newQuestion();
  virtual void leave() { hide(); }
  virtual bool declinable() const = 0;
  int question_ = 0;  // which one it asks now
};

OlderDialog* frontDialog();  // it stands before all windows, and in no list of them; none: null

// The older buttons: a dead one looks so and takes no touches.
void enableOlder(Widget& button, bool on);
// A cost that can't be paid is red.
std::string olderCost(int64_t cost, int64_t held);
std::optional<int64_t> wholeNumber(std::string_view text);  // none when it is anything else
