#include "core/TextColors.h"

#include "engine/base/TextUnits.h"

namespace {
// By colour, from Red on.
constexpr const char* codes[] = {
    "#FF0000", "#F1C77E", "#5AFF32", "#989898", "#85e2ff", "#FF46B4", "#8C8C8C", "#00FBFF", "#FF0000", "#BE3CFF",
    "#FCCB48", "#5EB4E5", "#7641FF", "#000080", "#1e90ff", "#00bfff", "#FFFFFF", "#ff1493", "#dc143c", "#8b0000",
    "#8b0000", "#FF9425", "#F7F120", "#79DEFF", "#3951D4", "#FFF019", "#FF3C37", "#1E73FF", "#DC6400", "#7A55FF",
    "#7A55FF", "#7A55FF", "#7A55FF", "#FFC000", "#FFFFFF", "#00B050", "#0070C0", "#AC75D3", "#FF3B3B", "#D08E0F"};

std::string tag(std::string_view code) { return fmt::format("<color={}>", code); }
std::string tag(enum_TextColor color) { return tag(UIManager::Get_enum_TextColor(color)); }
}  // namespace

std::string UIManager::Get_enum_TextColor(enum_TextColor color) {
  const int place = int(color) - 1;
  return place >= 0 && size_t(place) < std::size(codes) ? codes[place] : "#FFFFFF";
}

enum_TextColor UIManager::Get_enum_TextColor_Rank(int Rank) {
  return Rank >= 0 && Rank <= 6 ? enum_TextColor(int(enum_TextColor::Rank_0) + Rank) : enum_TextColor::Null;
}

enum_TextColor UIManager::Get_enum_TextColor_PkGrade(PK_GRADE e_PkGrade) {
  if (nameOf(e_PkGrade).empty()) return enum_TextColor::White;
  return enum_TextColor(int(enum_TextColor::PK_GRADE_SPECIAL_UHYUP) + int(e_PkGrade));
}

Color UIManager::GetColorByHexadecimal(std::string_view hexadecimalColor) {
  Color color = colors::white;
  Color::parse(hexadecimalColor, color);
  return color;
}

void UIManager::SetTextColor(enum_TextColor textColor, Widget& text) {
  text.textColor(GetColorByHexadecimal(Get_enum_TextColor(textColor)));
}

std::string UIManager::RichTextColor(std::string_view ColorHexCode, std::string_view text) {
  return fmt::format("{}{}</color>", tag(ColorHexCode), text);
}
std::string UIManager::RichTextColor(enum_TextColor color, std::string_view text) {
  return RichTextColor(Get_enum_TextColor(color), text);
}

std::string UIManager::StringFormat(std::string_view Origin, int Type) {
  if (Type != 0 && Type != 1) return std::string(Origin);
  // The order matters: what later marks put in holds signs of the earlier ones.
  using Marks = std::vector<std::pair<std::string, std::string>>;
  Marks marks{{"#", tag("#ffff00")}};
  if (Type == 1) {
    marks.insert(marks.end(), {{"@힘@", tag("#FF5537")},
                               {"@민@", tag("#1E8CFF")},
                               {"@맷@", tag("#FF6400")},
                               {"@명@", tag(enum_TextColor::Level)},
                               {"@숙@", tag("#8C5AFF")}});
  } else {
    marks.insert(marks.end(), {{"/힘/", tag(enum_TextColor::Him)},
                               {"/민/", tag(enum_TextColor::Min)},
                               {"/맷/", tag(enum_TextColor::Con)},
                               {"/명/", tag(enum_TextColor::Level)},
                               {"/숙/", tag(enum_TextColor::Sword)}});
  }
  marks.insert(marks.end(), {{"|", "\n"},
                             {"$", tag("#00a7c2")},
                             {"&", tag("#da4133")},
                             {"*", tag("#ffff00")},
                             {Type == 1 ? "@" : "/", tag("#ffffff")},
                             {"^", "</color>"}});
  std::string text(Origin);
  for (const auto& [mark, stands] : marks) text = replaced(text, mark, stands);
  return text;
}

std::string UIManager::Get_EnumColor_From_CSVText(std::string_view Key) {
  if (Key == "|") return "\n";
  if (Key == "^") return "</color>";
  if (Key == "#") return tag("#ff0000");
  if (Key == "$") return tag("#0080FF");
  if (Key == "&") return tag("#5AFF32");
  if (Key == "*") return tag("#ffff00");
  return tag(Key == "##" ? enum_TextColor::Him : enum_TextColor::White);
}
