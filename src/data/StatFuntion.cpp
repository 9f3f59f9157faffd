#include "data/StatFuntion.h"

#include "core/Names.h"
#include "core/TextColors.h"
#include "engine/base/TextUnits.h"

namespace {
using enum enum_TextColor;
using StatFuntion::Item_GetStr_Diff, StatFuntion::Stats, StatFuntion::StatString;

std::string painted(enum_TextColor color, const std::string& text) {
  return color == Null ? text : UIManager::RichTextColor(color, text);
}
std::string small(const std::string& text) { return "<size=20>" + text + "</size>"; }
enum_TextColor gainColor(int value) { return value < 0 ? Red : value > 0 ? Green : Gray; }

// A stat as a gain or a loss: arrow, sign and colours.
Item_GetStr_Diff asChange(Item_GetStr_Diff stat) {
  return stat.SetArrowSign(true)
      .SetPositiveSign(true)
      .SetAddValueTo_Nomal(true)
      .SetZeroToChar(true)
      .SetColor_ValueZero(Gray)
      .SetColor_UpKey(Green)
      .SetColor_DownKey(Red);
}
std::string changePart(const Item_GetStr_Diff& change) {
  const StatString format{._NeedPer = change.IsNeedPerkey() && change.GetValue() != 0,  // else it reads "-"
                          ._enum_TextColor = gainColor(change.GetValue()),
                          ._FormatType = StatFuntion::enum_GetStr_Diff_Type::Diffrent_Stat};
  return small(format.GetStr_Diff(change, false));
}

std::string singleLine(int type, const Item_GetStr_Diff& stat, bool useKey) {
  const std::string plain = StatString{._NeedPer = stat.IsNeedPerkey()}.GetStr_Diff(stat, useKey);
  if (type == 0) return plain;
  return plain + " " + changePart(asChange(stat).SetColor_ValueDown(Red).SetColor_ValueUp(Green));
}

std::string compareLine(const Item_GetStr_Diff& shown, int difference, bool useKey) {
  const StatString format{._NeedPer = shown.IsNeedPerkey(), ._enum_TextColor = White};
  return format.GetStr_Diff(shown, useKey) + " " + changePart(asChange({shown._StatKey, difference}));
}

int valueOf(const Stats& stats, int key) {
  const Item_GetStr_Diff* stat = stats.find(key);
  return stat ? stat->GetValue() : 0;
}

// `all`: what didn't change stands in its place, and what neither side has comes too.
OrderedMap<int, std::string> compared(const Stats& before, const Stats& after, bool all, bool useKey) {
  std::vector<int> keys = before.keys();
  for (const auto& [key, stat] : after)
    if (!before.contains(key)) keys.push_back(key);

  OrderedMap<int, std::string> lines;
  for (int key : keys) {
    const int difference = valueOf(after, key) - valueOf(before, key);
    if (!before.contains(key) || !after.contains(key) || (difference == 0 && !all)) continue;
    const Item_GetStr_Diff& now = after.at(key);
    lines.add(key, compareLine({key, now.BasicValue, now._AddValue}, difference, useKey));
  }
  for (int key : keys) {
    const int was = valueOf(before, key), is = valueOf(after, key);
    if (lines.contains(key) || (was == 0 && is == 0 && !all)) continue;
    const Item_GetStr_Diff now = after.get(key, {key, 0});
    Item_GetStr_Diff shown{key, now.BasicValue, now._AddValue};
    lines.add(key, compareLine(shown.SetColor_ValueZero(Gray).SetColor_ZeroKey(Gray), is - was, useKey));
  }
  return lines;
}
std::vector<std::string> linesOf(const OrderedMap<int, std::string>& byKey) {
  std::vector<std::string> lines;
  for (const auto& [key, line] : byKey) lines.push_back(line);
  return lines;
}
}  // namespace

namespace StatFuntion {
std::string Item_GetStr_Diff::BySign::paint(int value, const std::string& text) const {
  return painted(value > 0 ? up : value < 0 ? down : zero, text);
}

std::string Item_GetStr_Diff::GetKey_Str(bool IsNeed_RemoveETC, bool IsNeed_RemovePer) const {
  std::string name = UIManager::GetItem_Option_Translate(_StatKey);
  if (IsNeed_RemoveETC && IsNeed_RemovePer) name = replaced(name, "#%", "");  // and leaves the blank before it
  if (IsNeed_RemoveETC) name = replaced(name, "#", "");
  if (IsNeed_RemoveETC && IsNeed_RemovePer) name = replaced(name, " %", "");
  if (IsNeed_RemovePer) name = replaced(name, "%", "");
  return key_.paint(GetValue(), name);
}
bool Item_GetStr_Diff::IsNeedPerkey() const {
  return UIManager::GetItem_Option_Translate(_StatKey).find('%') != std::string::npos;
}

std::string Item_GetStr_Diff::number(int value) const {
  const std::string digits = std::to_string(std::abs(int64_t(value)));
  std::string text = digits;
  if (value < 0)
    text = (_UseArrow ? "▼" : "-") + digits;
  else if (value > 0 && _NeedPositiveSign)
    text = (_UseArrow ? "▲" : "+") + digits;
  else if (value == 0 && _ZeroValueToChar)
    text = "-";
  return value_.paint(value, text);
}
std::string Item_GetStr_Diff::GetValue_Str() const {
  if (_AddValue == 0 || _MergeAdded) return number(GetValue());
  return number(BasicValue) + small(painted(Item_Reinforcement, " + " + std::to_string(_AddValue)));
}

std::string StatString::line(const std::string& key, const std::string& value, const std::string* second) const {
  using enum enum_GetStr_Diff_Type;
  const std::string percent = _NeedPer && _FormatType != Minus_Stat ? " %" : "";
  const std::string values = second ? value + percent + " ~ " + *second + percent : value + percent;
  switch (_FormatType) {
    case Diffrent_Stat: return painted(_enum_TextColor, (second ? "( " : "(") + values + ")");
    case Basic_Info_Explain: return painted(_enum_TextColor, key + " : " + values);
    case Basic_Info_FrontPlus: return painted(_enum_TextColor, key + " + " + values);
    default: return painted(_enum_TextColor, key + " " + values);
  }
}
std::string StatString::GetStr_Diff(const Item_GetStr_Diff& stat, bool bUse_Key) const {
  return line(bUse_Key ? stat.GetKey_Str() : "", stat.GetValue_Str(), nullptr);
}
std::string StatString::GetStr_Diff(const Item_GetStr_Diff& from, const Item_GetStr_Diff& to) const {
  const std::string key = from.GetKey_Str(), last = to.GetValue_Str();
  return key.empty() ? "" : line(key, from.GetValue_Str(), &last);
}
std::string StatString::GetStr_Diff(const std::string& Key, const std::string& Value) const {
  return line(replaced(Key, Key.find(" #") != Key.npos ? " #" : "#", "+"), Value, nullptr);
}
std::string StatString::GetStr_Diff(const std::string& Key, const std::string& Value,
                                    const std::string& SecondValue) const {
  if (Key.empty() || Value.empty()) return {};
  return line(replaced(Key, Key.find(" #") != Key.npos ? " #" : "#", ""), Value, &SecondValue);
}

std::vector<std::string> MakeStr_Item_Info_Single(int Type, const Stats& stats) {
  std::vector<std::string> lines;
  for (const auto& [key, stat] : stats)
    if (stat.GetValue() != 0) lines.push_back(singleLine(Type, stat, true));
  return lines;
}
OrderedMap<int, std::string> MakeStr_Item_Info_Single_Dic(int Type, const Stats& stats, bool bUseStrKey) {
  OrderedMap<int, std::string> lines;
  for (const auto& [key, stat] : stats) lines.add(key, singleLine(Type, stat, bUseStrKey));
  return lines;
}
std::vector<std::string> MakeStr_Item_Info_Compare(const Stats& before, const Stats& after) {
  return linesOf(compared(before, after, false, true));
}
OrderedMap<int, std::string> MakeStr_Item_Info_Compare_Dic(const Stats& before, const Stats& after, bool bUseStrKey,
                                                           bool all) {
  return compared(before, after, all, bUseStrKey);
}
}  // namespace StatFuntion
