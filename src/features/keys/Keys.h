#pragma once
#include "engine/InputState.h"
#include "engine/base/NamedEnum.h"
#include "engine/base/State.h"
#include "engine/Precompiled.h"

// What a key can do. Tables and preferences know the slots by these numbers.
NAMED_ENUM(SHORTCUT_KEY, int, UpArrow = 0, DownArrow = 1, RightArrow = 2, LeftArrow = 3, EMPTY_STAY_KEY1 = 4,
           EMPTY_STAY_KEY2 = 5, EMPTY_STAY_KEY3 = 6, QUICKSLOT_1 = 7, QUICKSLOT_2 = 8, QUICKSLOT_3 = 9,
           QUICKSLOT_4 = 10, QUICKSLOT_5 = 11, QUICKSLOT_6 = 12, QUICKSLOT_7 = 13, QUICKSLOT_8 = 14, INVENTORY = 15,
           WORLDMAP = 16, CHARACTER_INFO = 17, SKILL = 18, QUICKWARP = 19, SOULFIRE = 20, TARGETSEARCH = 21, RIDE = 22,
           AUTO = 23, PK = 24, ATTACK = 25, PRESET_1 = 26, PRESET_2 = 27, PRESET_3 = 28, SETTING = 29, MENU = 30,
           MAIL = 31, NEXT_TARGET = 32, EMPTY_DOWN_KEY1 = 33, EMPTY_DOWN_KEY2 = 34, EMPTY_DOWN_KEY3 = 35,
           KEY_COUNT = 36)

// The keyboard belongs to the device, whoever plays on it.
namespace Shortcuts {
using KeyCodes = std::array<int16_t, size_t(SHORTCUT_KEY::KEY_COUNT)>;  // by slot; 0: no key
extern State<KeyCodes> ShortCutKeys;
void SetKeys(const KeyCodes& shortCutKeys);  // and keeps them
void load();                                 // what was kept, otherwise the table's

int16_t codeOf(Key key);  // as tables and preferences number it
std::string nameOf(int16_t code);
}  // namespace Shortcuts
