#pragma once

namespace StatFuntion {
struct StatInfo {
  int _StatKey = 0;  // an Item_Option
  int BasicValue = 0;
};

// One stat to be shown: what the thing gives by itself, and what enhancement adds.
struct Item_GetStr_Diff : StatInfo {
  int _AddValue = 0;

  Item_GetStr_Diff() = default;
  Item_GetStr_Diff(int type, int basicValue, int addValue) : StatInfo{type, basicValue}, _AddValue(addValue) {}
  int GetValue() const { return BasicValue + _AddValue; }
  void AddStat(int basicValue) { BasicValue += basicValue; }
};
}  // namespace StatFuntion
