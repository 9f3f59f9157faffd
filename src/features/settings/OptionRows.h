#pragma once
#include <deque>

#include "core/Settings.h"
#include "ui/Helpers.h"

// A line of the settings: one button for each value of its field.
struct Option {
  const char *buttons, *click;
  int values;
  SettingField field;
  bool (*allowed)() = nullptr;  // says itself why not
};
// Marks that are set one by one, each a bit of the field.
struct Ticks {
  const char *marks, *click;
  int count;
  SettingField field;
};
// A slider from 0 to 100 percent.
struct Percent {
  const char *slider, *label;
  SettingField field;
  const SettingField* needs = nullptr;  // without this it says nothing
};

// A page of the settings. It shows what holds now, whoever changes it: the player here, or the server's copy.
class SettingPanel : public View {
 public:
  SettingPanel(std::vector<Option> options, std::vector<Ticks> ticks, std::vector<Percent> percents);
  void onBuilt() override;
  void onEnabled() override { show(); }
  Vec2 ownSize() const override { return {}; }
  virtual void show();

 protected:
  static void choose(Widgets& buttons, size_t value);

 private:
  struct Row {  // a view knows its widgets by address: never move them
    Row(View* owner, const Option& option) : its(option), buttons(owner, its.buttons, its.values) {}
    Option its;
    Widgets buttons;
  };
  struct Marks {
    Marks(View* owner, const Ticks& ticks) : its(ticks), marks(owner, its.marks, its.count) {}
    Ticks its;
    Widgets marks;
  };
  struct Slide {
    Slide(View* owner, const Percent& its)
        : field(its.field), needs(its.needs), slider(owner, its.slider), label(owner, its.label) {}
    SettingField field;
    const SettingField* needs;
    Widget slider, label;
  };
  std::deque<Row> rows_;
  std::deque<Marks> marks_;
  std::deque<Slide> slides_;
};
