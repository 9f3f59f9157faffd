#pragma once
#include <vector>

#include "core/Settings.h"

class Widget;

// The older screens know an option by its place in one of two words. Today's settings hold it elsewhere.
enum class QuickSetting_Option {
  HP = 0,
  MP = 4,
  BUFF = 8,
  SAVINGMODE = 12,
  MANNERMODE = 16,
  ITEMGAIN = 20,
  USEPAD = 24,
  PKMODE = 28
};
enum class QuickSetting_Option2 {
  QUESTNPCFIRSTTARGET = 0,
  SAVINGMODECANCEL_BYPK = 4,
  EQUIPITEMAUTOGET = 8,
  CONSUMITEMAUTOGET = 12,
  ETCITEMAUTOGET = 16,
  BUFF_USE_TARGET = 20,
  BROADCAST = 24,
  NORMAL_ATTACK = 25,
  RECOVERYAUTOGET = 28,
  RELIC = 29
};

class OlderOption {
 public:
  enum class Kind { Plain, Inverted, PkMode };  // inverted: a set bit means off

  const char* name;
  SettingField field;
  std::vector<const char*> values = onOrOff();  // their text keys
  Kind kind = Kind::Plain;
  const SettingField* percent = nullptr;  // from when on he drinks the potion

  int value() const;
  void set(int value) const;                                                      // says why not
  void turn() const { set(value() + 1 < int(values.size()) ? value() + 1 : 0); }  // to its next value

  static std::vector<const char*> onOrOff() { return {"SYSTEM.BASIC.OFF", "SYSTEM.BASIC.ON"}; }
};

namespace older {
const OlderOption& option(QuickSetting_Option place);
const OlderOption& option(QuickSetting_Option2 place);

void showPercent(Widget& slider, Widget& label, uint32_t percent);
uint32_t percentOf(const Widget& slider);
}  // namespace older
