#include "data/items/TextData_ItemInfo.h"

#include "core/Names.h"

namespace {
// The worse the quality, the less an item gives by itself. In 32-bit floats, as the server reckons.
float qualityFactor(int quality) {
  constexpr float factors[] = {1.0f, 1.0f, 0.95f, 0.9f, 0.85f, 0.8f};
  return quality >= 0 && quality < int(std::size(factors)) ? factors[quality] : 0.8f;
}

// A list may end before the level that an item has reached: then its last value holds on.
int valueAt(const std::vector<int>& values, int level) {
  if (values.empty()) return 0;
  return values[std::min(size_t(std::max(level, 0)), values.size() - 1)];
}

std::string optionKey(int stat) {
  const std::string name = nameOf(Item_Option(stat));
  return name.empty() ? std::to_string(stat) : replaced(name, "ITO_", "Data.Item.ItemOption.");
}
}  // namespace

TextData_ItemInfo::Effect TextData_ItemInfo::GetItem_EffectValue_int32(int itemindex, int EffectIndex, int _Reinforce,
                                                                       int Quality) const {
  const auto* item = find(itemindex);
  const std::vector<int>* values = item ? item->dicItem_Stats.find(EffectIndex) : nullptr;
  if (!values) return {};
  const float scaled = qualityFactor(Quality) * float(values->at(0));
  Effect effect{int(std::nearbyint(scaled)), 0};  // halves go to the even number
  if (_Reinforce >= 1 && EffectIndex == item->iFirstStat && int(values->size()) > _Reinforce)
    effect.y = values->at(size_t(_Reinforce)) - effect.x;
  return effect;
}

TextData_ItemInfo::StatMap TextData_ItemInfo::GetItem_StatDiff_New(int itemindex, int Quality, int UpgradeValue) const {
  if (Quality < 0 || Quality > 5)
    Log::error(
        "아이템 효과 구하기 에러 - TextData_ItemInfo_ GetItem_StatDiff_New : Quility Not ValidValue : 아이템의 "
        "품질값은 1~5까지만이 설정값입니다 {}",
        Quality);
  StatMap stats;
  const auto* item = find(itemindex);
  if (!item) return stats;
  const bool special = item->CheckUniqueIndexUseSpecialTextData() == 1;
  for (const auto& [stat, values] : item->dicItem_Stats) {
    const int first = valueAt(values, 0), now = valueAt(values, UpgradeValue);
    const int basic = int(std::ceil(qualityFactor(Quality) * float(first)));
    if (special)
      stats.add(stat, {stat, now + basic - first, 0});
    else
      stats.add(stat, {stat, basic, now - first});
  }
  if (UpgradeValue <= 0 || !item->CheckUseAddInfo(true)) return stats;
  for (const auto& [stat, value] : item->addedEffects(UpgradeValue)) {
    if (auto* known = stats.find(stat))
      known->AddStat(value);
    else
      stats.add(stat, {stat, value, 0});
  }
  return stats;
}

std::string TextData_ItemInfo::GetItem_BaseEffectExplain(int i32ItemIndex, int i32Reinforce, int i32Quality,
                                                         int i32TypeWhen_NoEffect) const {
  const auto* item = find(i32ItemIndex);
  if (!item) return {};
  using enum ItemDetailType;
  const ItemDetailType type{item->iItem_DetailType};
  if (type == Transform_Confirmation || type == Suho_Confirmation || type == Eightstone_Confirmation ||
      type == SummonBox)
    return {};
  if (item->iFirstStat > 0 && item->iFirstStat != int(Item_Option::ITO_OptionTrade)) {
    const Effect effect = GetItem_EffectValue_int32(i32ItemIndex, item->iFirstStat, i32Reinforce, i32Quality);
    const StatFuntion::Item_GetStr_Diff stat(item->iFirstStat, effect.x + effect.y);
    return fmt::format("{} {}{}", stat.GetKey_Str(), stat.GetValue_Str(), stat.IsNeedPerkey() ? "%" : "");
  }
  return i32TypeWhen_NoEffect == 1 ? item->GetExplain() : GetString_DetailType(item->iItem_DetailType);
}

std::string TextData_ItemInfo::GetItem_Stat(int statIndex, const std::string& Value, bool NeedPer, bool NeedPerChange,
                                            bool bTextCt) const {
  if (statIndex == 0) return {};
  const std::string text = UIManager::optionText(statIndex);
  return GetItem_Stat(&text, Value, NeedPer, NeedPerChange, bTextCt);
}

std::string TextData_ItemInfo::GetItem_Stat(const std::string* statText, const std::string& Value, bool NeedPer,
                                            bool NeedPerChange, bool bTextCnt) const {
  std::string line, percent;
  if (statText) {
    const std::string value = bTextCnt ? ":" + Value : Value.empty() ? Value : " + " + Value;
    percent = "(%)";
    line = replaced(replaced(*statText, " #", "#"), "#", value);  // it brings its own blank
  } else {
    percent = "%";
    line = replaced("UnKnownStr_# %", "#", bTextCnt ? ":" + Value : Value);
  }
  if (!NeedPer) line = replaced(line, percent, "");
  return NeedPerChange ? replaced(line, Value + percent, Value + "%") : line;
}

std::string TextData_ItemInfo::GetStatData(int iStatIndex, int iStatValue) const {
  const std::string name = translation(optionKey(iStatIndex));
  std::string text = replaced(fmt::format("{}+ {}", name, iStatValue), "#", "");
  return name.find('%') == name.npos ? text : replaced(text, "%", "") + "%";
}

std::pair<std::string, std::string> TextData_ItemInfo::statAndValue(int iStatIndex, int iStatValue) const {
  const std::string text = replaced(translation(optionKey(iStatIndex)), "#", "");
  const bool percent = text.find('%') != text.npos;
  return {std::string(trimmed(replaced(text, "%", ""))), fmt::format("+ {}{}", iStatValue, percent ? "%" : "")};
}

OrderedMap<int, int> TextData_ItemInfo::GetSortCritical(const OrderedMap<int, int>& dic_Target) const {
  // The critical stats stand behind the other fighting stats, whose ids end at 60.
  const auto place = [](int stat) {
    const Item_Option option{stat};
    const bool critical = option == Item_Option::ITO_CRITICAL_PERSENT || option == Item_Option::ITO_CRITICAL_DAMAGE ||
                          option == Item_Option::ITO_CRITICAL_DAMAGE_IGNORE;
    return std::pair(critical ? 1 : stat > 60 ? 2 : 0, stat);
  };
  std::vector<int> keys = dic_Target.keys();
  std::sort(keys.begin(), keys.end(), [&](int a, int b) { return place(a) < place(b); });
  OrderedMap<int, int> sorted;
  for (int key : keys) sorted.add(key, dic_Target.at(key));
  return sorted;
}

// The captions of the older screens.
std::string TextData_ItemInfo::GetStatName(int iStat, int var, int index) const {
  static const std::map<int, const char*> captions = {{1, "힘 "},
                                                      {2, "민 "},
                                                      {3, "기 "},
                                                      {4, "지 "},
                                                      {5, "근거리공격력 "},
                                                      {6, "원거리공격력 "},
                                                      {7, "도술공격력 "},
                                                      {8, "근거리방어력  "},
                                                      {9, "도술방어력 "},
                                                      {10, "체력 "},
                                                      {11, "도력 "},
                                                      {14, "지혜 "},
                                                      {15, "대미지감소 "},
                                                      {16, "대미지증가 "},
                                                      {17, "가방 무게 증가 "},
                                                      {18, "소모 도력 감소 "},
                                                      {19, "스킬대미지 증가 "},
                                                      {20, "근거리방어력 무시 "},
                                                      {21, "도술방어력 무시 "},
                                                      {22, "용맹 "},
                                                      {23, "신속 "},
                                                      {24, "심력 "},
                                                      {25, "총명 "},
                                                      {26, "매력 "},
                                                      {27, "원거리방어력 "},
                                                      {28, "원거리방어력 무시 "},
                                                      {29, "경험치 획득 "},
                                                      {51, "근거리공격력 "},
                                                      {52, "원거리공격력 "},
                                                      {53, "도술공격력 "},
                                                      {54, "근거리방어력 "},
                                                      {55, "도술방어력 "},
                                                      {56, "체력 "},
                                                      {57, "도력 "},
                                                      {60, "대미지증가 "},
                                                      {61, "대미지감소 "},
                                                      {62, "공격속도 "},
                                                      {63, "회피율 "},
                                                      {64, "경험치획득량 "},
                                                      {65, "지혜 "},
                                                      {66, "엽전획득량 증가 "},
                                                      {67, "소모도력 감소 "},
                                                      {68, "태조의 가호 소모 감소 "},
                                                      {69, "워프비용 감소 "},
                                                      {70, "일격필살 확률증가 "},
                                                      {71, "힘 "},
                                                      {72, "민 "},
                                                      {73, "지 "},
                                                      {74, "기 "},
                                                      {75, "스킬대미지 증가 "},
                                                      {76, "근거리방어력 무시 "},
                                                      {77, "도술방어력 무시 "},
                                                      {78, "이동속도 "},
                                                      {79, "용맹 "},
                                                      {80, "신속 "},
                                                      {81, "심력 "},
                                                      {82, "총명 "},
                                                      {83, "매력 "},
                                                      {84, "원거리방어력 "},
                                                      {85, "원거리방어력 무시 "},
                                                      {86, "경험치 획득 "},
                                                      {101, "강화 수치 +1 "},
                                                      {102, "강화 수치 +1~+2 "},
                                                      {103, "공격 스킬레벨 증가 "},
                                                      {104, "버프 스킬레벨 증가 "},
                                                      {105, "스킬 딜레이 감소 "},
                                                      {106, "디버프 스킬레벨 증가 "},
                                                      {107, "패시브 스킬레벨 증가 "},
                                                      {108, "엑티브 스킬레벨 증가 "},
                                                      {151, "태조의 가호 획득 "},
                                                      {201, "팔괘석 획득 "},
                                                      {202, "패키지아이템 획득 "},
                                                      {203, "캐릭터 슬롯 확장 "},
                                                      {204, "스탯 초기화 "},
                                                      {205, "스킬 초기화 "},
                                                      {206, "엽전 교환권 "},
                                                      {207, "다이아 교환권 "},
                                                      {208, "전과 감소 "},
                                                      {209, "지명도 회복 "}};
  if (iStat == 210) return questCaption(var);
  const bool health = iStat == 12 || iStat == 58, power = iStat == 13 || iStat == 59;
  std::string caption;
  if (health)
    caption = index >= 10001 && index <= 10005 ? "체력회복 " : "체력 회복제 효율 증가 ";
  else if (power)
    caption = index >= 11001 && index <= 11005 ? "도력회복 " : "도력 회복제 효율 증가 ";
  else if (const auto known = captions.find(iStat); known != captions.end())
    caption = known->second;
  const bool tellsItsValue = iStat == 101 || iStat == 102;
  return var < 0 || tellsItsValue ? caption : fmt::format("{}: {}", caption, var);
}
