#include "ui/dialogs/QuestionWindow.h"

void QuestionWindow::Open() {
  stands_ = {};
  UICon::Open();
}
void QuestionWindow::onFrame() {
  if (stands_ && !stands_()) UICon::Close();
}
void QuestionWindow::tick(Widget& mark) {
  mark.shown(!mark.shown());
  if (mark.shown()) Play_Sound("Sound_UI_Check");
}

void showValue(Widget& box, Widget& label, const std::string& text) {
  box.shown(!text.empty());
  if (!text.empty()) label = text;
}
