#pragma once
#include "data/TableRow.h"
#include "engine/base/NamedEnum.h"

// States that skills put on characters.
NAMED_ENUM(e_StateModifiers, int, None = 0, Stun = 1, Blind = 9999, Freeze = 10000, Stone = 10001, Sleep = 10002,
           Curse = 10003, Slow = 10004, Binding = 10005, Poison = 10006, End = 10007)
enum class enum_SpecialSkill_Kind { None = 0, State = 1, Controll = 2, Buff = 3 };
enum class enum_SpecialSkill_Target { All = 0, Npc = 1, Character = 2, None = 3 };

struct _TextData_SpecialSkill {
  static constexpr int s_i32SLOW_VALUE_INDEX = 0;  // the value that tells the speed left

  int _i32Index = 0;
  enum_SpecialSkill_Kind _eSpecialSkill_Kind{};
  e_StateModifiers _eSpecialSkill_Effect{};
  enum_SpecialSkill_Target _eSpecialSkill_Target{};
  std::string _strName, _strExplain, _strSkillInfo_Name, _strIcon_Name;
  int _i32Duration = 0, _i32Interval = 0;  // milliseconds
  std::array<int, 4> _i32ArrValue{};
  std::vector<int> List_i32_CureItem;  // nothing fills it

  static bool IsUiUpdateType(e_StateModifiers state);  // characters keep a bit for these: bit state % 32
  std::string GetEffectExplain_At_OnePoint() const;
  float GetDurateTime_For_Second() const { return float(_i32Duration / 1000); }
};

struct TextData_SpecialSkill {
  OrderedMap<int, _TextData_SpecialSkill> m_dicTextData_SpecialSkill;
  bool ReadTextData(const Asset& asset);

  // The speed that slowness leaves to a character; `fBaseReturnValue` when nothing slows it.
  template <class Character>
  static float GetSlowSpeed(const Character& character, float fBaseReturnValue, bool NeedPer) {
    if (!character.HasDebuff(int(e_StateModifiers::Slow))) return fBaseReturnValue;
    for (const auto& [index, applied] : character.dicApplySpecialSkill)
      if (const auto value = slowValue(index)) fBaseReturnValue = float(*value) / (NeedPer ? 100 : 1);
    return fBaseReturnValue;
  }
  static std::optional<int> slowValue(int specialSkill);

  // Not 0: a character with these states can't do this.
  static int IsMakeCannotUseSkill(uint32_t Debuff_Bit);
  static int IsMakeCannotUseAttack(uint32_t Debuff_Bit);
  static int IsMakeCannotMove(uint32_t Debuff_Bit);
  static int IsMakeCannotUsePotion(uint32_t Debuff_Bit);
};

// A special skill that a character is under.
struct ApplySpecialSkill {
  int _i32SpcialSkillIndex = 0;
  float _fEndTime = 0;
};

namespace TextDataHolder {
TextData_SpecialSkill& GetTextData_SpecialSkill();
}
