#pragma once
#include "ui/Helpers.h"
#include "ui/framework/PopUp.h"

// A window in which a feature asks the player, or tells something. One window serves all questions of its kind: a new
// one takes the place of the old, whose asker hears nothing any more.
class QuestionWindow : public PopUp {
 public:
  void Open() override;

  // The present question: it closes without an answer once this says no.
  void standsWhile(std::function<bool()> condition) { stands_ = std::move(condition); }
  void onFrame() override;

 protected:
  // Tells the asker, once, and closes. An answer that asks the next question in this very window keeps it open.
  template <class... Answer, class... Values>
  void answer(std::function<void(Answer...)>& asker, const char* sound, Values... values) {
    if (const auto tell = std::exchange(asker, {})) {
      guarded("answering a question", [&] { tell(values...); });
      if (sound) Play_Sound(sound);
    }
    if (!asker) UICon::Close();
  }
  void tick(Widget& mark);  // the player's tap on a box

 private:
  std::function<bool()> stands_;
};

void showValue(Widget& box, Widget& label, const std::string& text);  // without one the box is hidden
