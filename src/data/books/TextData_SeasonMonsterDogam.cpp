#include "data/books/TextData_SeasonMonsterDogam.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_SeasonMonsterDogam", TextData_SeasonMonsterDogam, GetTextData_SeasonMonsterDogam)

namespace {
int64_t groupKey(int season, int group) { return int64_t(season) << 32 | uint32_t(group); }
}  // namespace

bool TextData_SeasonMonsterDogam::ReadTextData(const Asset& asset) {
  if (!m_dicTextData_SeasonMonsterDogam.empty()) {
    Log::log("이미 파싱된 시즌 몬스터 도감입니다!!");
    return false;
  }
  constexpr TableForm form{.breakAtCr = true, .endBelow = TableForm::NoEnd, .commentMarkLeads = true};
  int stampsToCome = 0;  // a season's heading is followed by its start and its end, each in a row of its own
  return eachRow(asset, form, [&](TableRow& r) {
    if (stampsToCome > 0) {
      SeasonInfo& season = m_List_seasonInfo.back();
      uint32_t& stamp = stampsToCome-- == 2 ? season.startStamp : season.endStamp;
      stamp = r.num<uint32_t>(0);
      return;
    }
    if (r.size() > 2 && r.cell(1) == ";SeasonNum") {
      m_List_seasonInfo.push_back({r.num(0)});
      stampsToCome = 2;
      return;
    }
    _TextData_SeasonMonsterDogam x;
    r >> x.iIndex >> x.iSeasonNum >> x.iSubTab >> x.iGroupIndex >> x.iNpcIndex >> x.strMonsterName >> x.iGrade >>
        x.iMonsterCount >> x.iRewardType >> x.list_iRewardData >> x.list_iRewardValue >> x.iWarp;
    m_dicTextData_SeasonMonsterDogam.set(x.iIndex, x);
    m_dic_SeasonGroup_Grade[groupKey(x.iSeasonNum, x.iGroupIndex)].push_back(x);
  });
}

const _TextData_SeasonMonsterDogam* TextData_SeasonMonsterDogam::GetSeasonMonsterDogam(int season, int groupIndex,
                                                                                       int grade) const {
  const auto* grades = m_dic_SeasonGroup_Grade.find(groupKey(season, groupIndex));
  if (!grades || grade < 1 || size_t(grade) > grades->size()) return nullptr;
  return &(*grades)[size_t(grade) - 1];
}

int TextData_SeasonMonsterDogam::GetMaxGrade(int season, int groupIndex) const {
  const auto* grades = m_dic_SeasonGroup_Grade.find(groupKey(season, groupIndex));
  return grades ? int(grades->size()) + 1 : -1;
}
