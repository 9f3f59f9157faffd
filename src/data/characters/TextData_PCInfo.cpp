#include "data/characters/TextData_PCInfo.h"

#include "data/TableRegistry.h"
#include "engine/base/Random.h"

TABLE("Vovadu_PCInfo", TextData_PCInfo, GetTextData_PCInfo)

namespace {
// Which effect a normal attack shows is left to chance, with other odds in each run.
void drawEffectShares(_TextData_PCInfo& x) {
  std::vector<std::pair<int, int>> draws;
  int sum = 0;
  for (int skill : x.Arr_int_SkillIndex_For_Eff) {
    draws.emplace_back(skill, Random::below(100));
    sum += draws.back().second;
  }
  std::stable_sort(draws.begin(), draws.end(), [](const auto& a, const auto& b) { return a.second > b.second; });
  for (const auto& [skill, weight] : draws)
    x.List_AttackEffectData.push_back({skill, sum ? float(weight) / float(sum) : 0});
}

void readEffectSkills(TableRow& r, _TextData_PCInfo& x) {
  const std::vector<int> skills = readNumbers(r.take());
  if (skills.size() > x.Arr_int_SkillIndex_For_Eff.size()) r.fail("more than ten effects of the normal attack");
  if (skills.size() < x.Arr_int_SkillIndex_For_Eff.size()) Log::error("평타 이펙트 개수 부족  iIndex{}", x.iPC_Index);
  std::copy(skills.begin(), skills.end(), x.Arr_int_SkillIndex_For_Eff.begin());
}
}  // namespace

bool TextData_PCInfo::ReadTextData(const Asset& asset) {
  const auto damaged = [](const TableRow& r, const std::exception&) {
    Log::error("{}", replaced(r.text(), "\t", ""));
    Log::error("_TextData_PCInfo Error - {}", r.number());
  };
  const bool whole = eachRow(
      asset, CrLfRows,
      [&](TableRow& r) {
        _TextData_PCInfo x;
        int sex;
        std::vector<std::string> attackSounds;
        r >> x.iPC_Index >> x.PC_Grade >> sex >> x.PC_Job >> x.strPC_InfoFile >> x.strPC_Spine >> x.strPC_BgImage >>
            x.strPC_BgColorCode >> x.strPC_BgEffPrefab >> attackSounds >> x.strCriticalAttackSound >> x.strSkillSound >>
            x.strHitSound >> x.strDieSound >> x.strFlySound >> x.strRunSound >> x.strWalkSound;
        x.PC_Sex = sex == 1 ? PCSex::Man : PCSex::Woman;
        if (x.strHitSound == "0") x.strHitSound.clear();
        for (std::string& sound : attackSounds) x.dic_AttackSound.add(int(x.dic_AttackSound.size()), std::move(sound));
        readEffectSkills(r.to(20), x);
        drawEffectShares(x);
        r.add(m_dicTextData_PCInfo, x.iPC_Index, x);
        noteSpecialModel(m_dicTextData_PCInfo.at(x.iPC_Index));
      },
      damaged);
  for (auto& [index, row] : m_dicTextData_PCInfo) row.e_SubGrade = GetTransGrade_From_PcGrade(index);
  return whole;
}

void TextData_PCInfo::noteSpecialModel(const _TextData_PCInfo& row) {
  if (row.PC_Grade != PCGrade_4725K::GRADE_TYPE_seonin_3st_low) return;
  const bool woman = row.PC_Sex == PCSex::Woman;
  using enum enum_Specipic_PC;
  const auto grade = GetTransGrade_From_PcGrade(row.iPC_Index);
  bool isNew = true;
  if (grade == enum_TransGrade_Sub::천신장)
    isNew = m_dicTextData_Specipic_PCInfo.add(woman ? _3st_Low_Chenshin_WoMan : _3st_Low_Chenshin_Man, &row);
  if (grade == enum_TransGrade_Sub::귀신장)
    isNew = m_dicTextData_Specipic_PCInfo.add(woman ? _3st_Low_Ghishin_WoMan : _3st_Low_Ghishin_Man, &row);
  if (!isNew) throw TableError("this special model is there already");
}

enum_TransGrade_Sub TextData_PCInfo::GetTransGrade_From_PcGrade(int PcIndex) const {
  using enum enum_TransGrade_Sub;
  if (!m_dicTextData_PCInfo.contains(PcIndex)) {
    Log::error("TextData_PCInfo - GetTransGrade_From_PcGrade - Pc인포에 없는 인덱스 요청{}", PcIndex);
    return Null;
  }
  if (PcIndex >= 61 && PcIndex <= 68) return enum_TransGrade_Sub((PcIndex - 61) / 2 + 1);
  if (PcIndex >= 79 && PcIndex <= 106) return (PcIndex - 79) / 2 % 2 == 0 ? 천신장 : 귀신장;
  return 무기;
}
