#include "features/settings/OptionRows.h"

#include "engine/scene/Follow.h"
#include "ui/widgets/Sliders.h"

SettingPanel::SettingPanel(std::vector<Option> options, std::vector<Ticks> ticks, std::vector<Percent> percents) {
  for (const Option& one : options) {
    rows_.emplace_back(this, one);
    View::Operations(this, one.values, {{one.click, [one](ClickArg value) {
                                           if (!one.allowed || one.allowed()) one.field.set(uint32_t(value.number));
                                         }}});
  }
  for (const Ticks& one : ticks) {
    marks_.emplace_back(this, one);
    View::Operations(
        this, one.count,
        {{one.click, [one](ClickArg place) { one.field.set(uint32_t(one.field) ^ 1u << (place.number & 31)); }}});
  }
  for (const Percent& one : percents) slides_.emplace_back(this, one);
}

void SettingPanel::onBuilt() {
  follow(*this, GameMain::settingsChanged, [this] { show(); });
  for (Slide& one : slides_) {
    one.slider.onChange([&one](float part) { one.label = fmt::format("{}%", std::lround(part * 100)); });
    one.slider.object().need<SliderDragEnd>().EndDrag.add(
        [field = one.field](float part) { field.set(uint32_t(std::lround(clamp01(part) * 100))); });
  }
}

void SettingPanel::choose(Widgets& buttons, size_t value) {
  for (size_t i = 0; i < buttons.size(); ++i) buttons[i].look(i == value ? "choice.on" : "choice");
}

void SettingPanel::show() {
  for (Row& row : rows_) {
    const uint32_t value = row.its.field;
    choose(row.buttons, row.its.values == 2 ? value != 0 : value);  // a switch may have more bits than one
  }
  for (Marks& row : marks_)
    for (size_t i = 0; i < row.marks.size(); ++i) row.marks[i].shown((uint32_t(row.its.field) >> i & 1) != 0);
  for (Slide& one : slides_) {
    const uint32_t percent = std::min(uint32_t(one.field), 100u);
    one.slider.setQuietly(float(percent) / 100);
    one.label = fmt::format("{}%", percent);
    if (one.needs) usable(one.slider, *one.needs != 0);
  }
}
