#pragma once
#include "core/enum_TextColor.h"
#include "engine/Precompiled.h"

// Stats as players read them: "공격력+ 120 (▲20)". The set of an item comes from the tables, the lines from here:
//   for (const std::string& line : StatFuntion::MakeStr_Item_Info_Single(0, stats)) …
namespace StatFuntion {
// One stat to be shown: what the thing gives by itself, and what enhancement adds.
struct Item_GetStr_Diff {
  int _StatKey = 0;  // an Item_Option
  int BasicValue = 0, _AddValue = 0;

  Item_GetStr_Diff() = default;
  Item_GetStr_Diff(int type, int basicValue, int addValue = 0)
      : _StatKey(type), BasicValue(basicValue), _AddValue(addValue) {}
  int GetValue() const { return BasicValue + _AddValue; }
  void AddStat(int basicValue) { BasicValue += basicValue; }

  // How it shows; each returns the record, so that they can be chained.
  using Self = Item_GetStr_Diff;
  Self& SetPositiveSign(bool on) { return _NeedPositiveSign = on, *this; }  // "+5"
  Self& SetArrowSign(bool on) { return _UseArrow = on, *this; }             // "▲5", "▼5"
  Self& SetAddValueTo_Nomal(bool on) { return _MergeAdded = on, *this; }    // one sum, not "10 + 5"
  Self& SetZeroToChar(bool on) { return _ZeroValueToChar = on, *this; }     // "-"
  // The value's and the name's colour, by the value's sign.
  Self& SetColor_ValueUp(enum_TextColor color) { return value_.up = color, *this; }
  Self& SetColor_ValueDown(enum_TextColor color) { return value_.down = color, *this; }
  Self& SetColor_ValueZero(enum_TextColor color) { return value_.zero = color, *this; }
  Self& SetColor_UpKey(enum_TextColor color) { return key_.up = color, *this; }
  Self& SetColor_DownKey(enum_TextColor color) { return key_.down = color, *this; }
  Self& SetColor_ZeroKey(enum_TextColor color) { return key_.zero = color, *this; }

  // The stat's name; some names carry a "#" for the value and a "%".
  std::string GetKey_Str(bool IsNeed_RemoveETC = true, bool IsNeed_RemovePer = true) const;
  bool IsNeedPerkey() const;  // is it a percentage?
  std::string GetValue_Str() const;

 private:
  struct BySign {
    enum_TextColor up = enum_TextColor::Null, down = enum_TextColor::Null, zero = enum_TextColor::Null;
    std::string paint(int value, const std::string& text) const;
  };
  std::string number(int value) const;
  bool _NeedPositiveSign = false, _UseArrow = false, _MergeAdded = false, _ZeroValueToChar = false;
  BySign value_, key_;
};
using Stats = OrderedMap<int, Item_GetStr_Diff>;

enum class enum_GetStr_Diff_Type {
  Basic_Info,
  Basic_Info_Explain,    // "name : 5"
  Basic_Info_FrontPlus,  // "name + 5"
  Diffrent_Stat,         // "(5 %)"
  Minus_Stat,            // never a percentage
  SimpleAlram_Stat
};

// How a line is put together:  StatString{._NeedPer = stat.IsNeedPerkey()}.GetStr_Diff(stat)
struct StatString {
  bool _NeedPer = true;
  enum_TextColor _enum_TextColor = enum_TextColor::Null;  // of the whole line
  enum_GetStr_Diff_Type _FormatType = enum_GetStr_Diff_Type::Basic_Info;

  std::string GetStr_Diff(const Item_GetStr_Diff& stat, bool bUse_Key = true) const;
  std::string GetStr_Diff(const Item_GetStr_Diff& from, const Item_GetStr_Diff& to) const;
  std::string GetStr_Diff(const std::string& Key, const std::string& Value) const;
  std::string GetStr_Diff(const std::string& Key, const std::string& Value, const std::string& SecondValue) const;

 private:
  std::string line(const std::string& key, const std::string& value, const std::string* second) const;
};

// Lines for a whole set. `Type` 0 shows the stats, any other shows them as gained. The forms with `Dic` bring every
// stat, also those that are 0 or unchanged, each under its key.
std::vector<std::string> MakeStr_Item_Info_Single(int Type, const Stats& stats);
OrderedMap<int, std::string> MakeStr_Item_Info_Single_Dic(int Type, const Stats& stats, bool bUseStrKey);
// What `after` gives, each with its difference to `before`: first what both have and what changed.
std::vector<std::string> MakeStr_Item_Info_Compare(const Stats& before, const Stats& after);
OrderedMap<int, std::string> MakeStr_Item_Info_Compare_Dic(const Stats& before, const Stats& after, bool bUseStrKey,
                                                           bool all = true);  // else those of the list, in its order
}  // namespace StatFuntion
