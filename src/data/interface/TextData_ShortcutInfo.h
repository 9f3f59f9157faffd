#pragma once
#include "data/TableRow.h"

// The keyboard: what each key does at first, and the names of the keys that can be bound.
struct TextData_ShortcutInfo {
  struct ShortcutKeyInfo {
    int shortcutIndex = 0;
    int16_t keyCode = 0;  // 0: no key
    std::string translateKey;
    int sortIndex = 0;
  };
  OrderedMap<int, ShortcutKeyInfo> dicShortcutDefault;
  OrderedMap<int16_t, std::string> dicKeyCodeMapping;
  OrderedMap<int, std::string> dicKeyHeaderMapping;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_ShortcutInfo& GetTextData_ShortcutInfo();
}
