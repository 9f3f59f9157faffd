#pragma once
#include "engine/ui/View.h"
#include "startup/definitions/ModelManage.h"

namespace devtools {
struct Figure {
  MODEL_TYPE type{};
  std::string name;   // of the model
  std::string title;  // who it is
  int NPC = 0;        // of the table of people
};
std::vector<Figure> figures();  // players' characters, people and monsters, beasts
std::vector<Figure> figures(MODEL_TYPE type);
}  // namespace devtools

// Which figure a tool shows, how fast its steps are, and how fast time passes for it. A and D choose too.
class ModelSetter : public View {
 public:
  WIDGETS(Dropdown_Model, Text_TimeScale, Slider_TimeScale, Text_MoveSpeed, Slider_MoveSpeed)
  CLICKS_EACH(2, ChangeCurrent)  // back, on
  std::function<void()> changed;
  bool takesKeys = true;
  const devtools::Figure& figure() const { return figures_.at(size_t(Dropdown_Model.value())); }
  float moveSpeed() const { return figure().type == MODEL_TYPE::NPC ? 1 : Slider_MoveSpeed.value(); }

  bool hasFigures() const { return !figures_.empty(); }  // people and beasts come with the content
  void only(MODEL_TYPE type);
  void ChangeCurrent(int on);
  void onBuilt() override;
  void onFrame() override;
  void onDestroyed() override;

 private:
  void list();
  std::vector<devtools::Figure> figures_ = devtools::figures();
};
