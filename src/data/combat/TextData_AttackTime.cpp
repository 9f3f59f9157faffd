#include "data/combat/TextData_AttackTime.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_AttackTimingInfo", TextData_AttackTime, GetTextData_AttackTime)

namespace {
constexpr int animations = 10, directions = 8;
enum Kind { PcRow = 1, NpcRow = 2 };

// False, and logged, when the cell doesn't hold a fraction for each direction.
bool readAnimation(const TableRow& r, int kind, int index, int animation, SmallMap<AttackDir, float>& timings) {
  const auto complain = [&](std::string_view what) {
    Log::log("TextData_AttackTime -error 타입 {} / {}인덱스의 {}{}{} 번 째 줄", kind, index, animation + 1, what,
             r.number());
    return false;
  };
  const auto entries = split(r.cell(size_t(2 + animation)), ",");
  if (entries.size() != directions) return complain("공격 모션의 방향이 8개가 아닙니다");
  bool good = true;
  for (int dir = 0; dir < directions; ++dir) {
    const auto parts = split(entries[size_t(dir)], "/");
    const auto over = parts.size() == 2 ? readNumber<int>(parts[0]) : std::nullopt;
    const auto under = parts.size() == 2 ? readNumber<int>(parts[1]) : std::nullopt;
    if (over && under && *under != 0)
      timings.set(AttackDir(dir), float(*over) / float(*under));
    else
      good = complain("공격 모션을 확인해 주세요");
  }
  return good;
}
}  // namespace

bool TextData_AttackTime::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    const auto kind = readNumber<int>(r.cell(0)), index = readNumber<int>(r.cellOr(1));
    if (!kind || !index) {
      Log::log("공격 타이밍 의 캐릭터 타입이나 인덱스가 이상합니다.{} 번 째 줄{}", r.number(), r.text());
      return;
    }
    _TextData_AttackTime_PC x;
    bool good = true;
    for (int animation = 0; animation < animations; ++animation)
      good &= readAnimation(r, *kind, *index, animation, x.Dic_AnimNum_Dir_Timing[animation]);
    if (!good || (*kind != PcRow && *kind != NpcRow)) return;
    auto& rows = *kind == PcRow ? m_dicTextData_AttackTime_PC : m_dicTextData_AttackTime_NPC;
    if (!rows.add(*index, std::move(x)))
      Log::log("{} 번 째 줄TextData_AttackTimeError _  {} Index 중복 에러  {}", r.number(),
               *kind == PcRow ? "PC" : "NPC", *index);
  });
}

float TextData_AttackTime::GetAttackTiming(int index, int characterType, int animNum, int nDir) const {
  using enum AttackDir;
  constexpr AttackDir againstTheClock[] = {_12, _10, _9, _7, _6, _5, _3, _1};
  const bool known = nDir >= 0 && nDir < directions;
  return GetAttackTiming(index, characterType, animNum, known ? againstTheClock[nDir] : _6);
}
