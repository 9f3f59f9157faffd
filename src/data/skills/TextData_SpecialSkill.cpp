#include "data/skills/TextData_SpecialSkill.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_SpecialSkillInfo", TextData_SpecialSkill, GetTextData_SpecialSkill)

bool TextData_SpecialSkill::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_SpecialSkill x;
    if (const auto index = readNumber<int>(r.take()))
      x._i32Index = *index;
    else
      Log::error("_TextData_SpecialSkill Error _ 인덱스 에러 : 줄번호 : {}", r.number() - 1);
    r >> x._eSpecialSkill_Kind >> x._eSpecialSkill_Effect >> x._eSpecialSkill_Target >> translated(x._strName) >>
        translated(x._strExplain) >> x._strSkillInfo_Name >> x._strIcon_Name >> x._i32Duration >> x._i32Interval >>
        x._i32ArrValue;
    r.add(m_dicTextData_SpecialSkill, x._i32Index, std::move(x));
  });
}

bool _TextData_SpecialSkill::IsUiUpdateType(e_StateModifiers state) {
  using enum e_StateModifiers;
  return state == Stun || (state >= Blind && state <= Slow) || state == Poison;
}

std::string _TextData_SpecialSkill::GetEffectExplain_At_OnePoint() const {
  std::string text = replaced(_strExplain, "[Tic]", fmt::format("{}", float(_i32Interval) / 1000));
  for (size_t i = 0; i < _i32ArrValue.size(); ++i)
    text = replaced(text, fmt::format("[Val_{}]", i + 1), std::to_string(_i32ArrValue[i]));
  return replaced(text, "|", "\n");
}

std::optional<int> TextData_SpecialSkill::slowValue(int specialSkill) {
  const auto* skill = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.find(specialSkill);
  if (!skill || skill->_eSpecialSkill_Effect != e_StateModifiers::Slow) return {};
  return skill->_i32ArrValue[_TextData_SpecialSkill::s_i32SLOW_VALUE_INDEX];
}

namespace {
template <class... Bit>
constexpr uint32_t mask(Bit... bit) {
  return (0u | ... | (1u << bit));
}
}  // namespace

int TextData_SpecialSkill::IsMakeCannotUseSkill(uint32_t Debuff_Bit) {
  return int(Debuff_Bit & mask(1, 4, 6, 7, 8, 9));
}
int TextData_SpecialSkill::IsMakeCannotUseAttack(uint32_t Debuff_Bit) { return int(Debuff_Bit & mask(6, 7, 8, 9)); }
int TextData_SpecialSkill::IsMakeCannotMove(uint32_t Debuff_Bit) { return int(Debuff_Bit & mask(6, 7, 8, 9, 20)); }
int TextData_SpecialSkill::IsMakeCannotUsePotion(uint32_t Debuff_Bit) { return int(Debuff_Bit & mask(6, 7)); }
