#include "ui/dialogs/QuestionWindow.h"

#include "engine/ui/LayoutGroup.h"

void QuestionWindow::tick(Widget& mark) {
  mark.shown(!mark.shown());
  if (mark.shown()) Play_Sound("Sound_UI_Check");
}

std::string withBreaks(std::string text) {
  std::replace(text.begin(), text.end(), '|', '\n');
  return text;
}
void showText(Widget& label, const std::string& text) { showText(label, label, withBreaks(text)); }
void showText(Widget& box, Widget& label, const std::string& text) {
  box.shown(!text.empty());
  if (!text.empty()) label = text;
}
void enable(Widget& button, bool on) {
  button.sprite(on ? "UI_Btn2" : "UI_Btn1");
  button.touchable(on);
}
void settle(Widget& label) { rebuildLayout(label.object()); }
