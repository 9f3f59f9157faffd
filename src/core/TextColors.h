#pragma once
#include "core/enum_TextColor.h"
#include "data/PlayerEnums.h"
#include "engine/Precompiled.h"
#include "engine/ui/Widget.h"

// The colours of texts, and the mark-up that brings them into one.
namespace UIManager {
std::string Get_enum_TextColor(enum_TextColor color);  // "#RRGGBB"
enum_TextColor Get_enum_TextColor_Rank(int Rank);      // of an item's grade
enum_TextColor Get_enum_TextColor_PkGrade(PK_GRADE e_PkGrade);
Color GetColorByHexadecimal(std::string_view hexadecimalColor);  // white when it is none
void SetTextColor(enum_TextColor textColor, Widget& text);

std::string RichTextColor(std::string_view ColorHexCode, std::string_view text);
std::string RichTextColor(enum_TextColor color, std::string_view text);
// Authors of quests, talks and chat lines mark colours with single signs. Type 0 and 1 differ in the marks of the
// stats.
std::string StringFormat(std::string_view Origin, int Type);
std::string Get_EnumColor_From_CSVText(std::string_view Key);  // what one such sign stands for
}  // namespace UIManager
