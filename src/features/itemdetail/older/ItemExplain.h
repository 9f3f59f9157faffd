#pragma once
#include "core/Items.h"

class Widget;

// What the older windows tell about an item, in words.
namespace older {
void nameItem(Widget& label, const GameMain::Owned& item);   // "+3 …", in its grade's colour
std::string explainItem(const GameMain::Owned& item);        // the item may be missing: one that nobody has
std::string explainItem(int item, int level);                // any, at this level
std::string explainKind(const _TextData_ItemInfo_New& row);  // grade, jobs, kind
std::string explainWorth(const GameMain::Owned& item);       // what it weighs, and where it can go
std::string explainSet(const _TextData_ItemInfo_New& row);   // its pieces and what they do together; empty without one
}  // namespace older
