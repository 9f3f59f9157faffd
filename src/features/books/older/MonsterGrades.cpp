#include "features/books/older/MonsterGrades.h"

#include "data/books/TextData_NPCBookInfo.h"
#include "features/books/MonsterBook.h"

std::vector<books::Gift> books::giftsOf(const _TextData_NPCBookInfo& entry, int grade) {
  const NpcBookInfo* const info = entry.dic_NpcBookInfo.find(grade);
  std::vector<Gift> all;
  if (!info) return all;
  const auto stats = split(info->iAbllity, "/"), values = split(info->iStat, "/");
  for (size_t i = 0; i < stats.size() && i < values.size(); ++i)
    all.emplace_back(numberOr<int>(stats[i], 0), numberOr<int>(values[i], 0));
  return all;
}

int books::killsOf(const _TextData_NPCBookInfo& entry) {
  for (const auto& [index, row] : TextDataHolder::GetTextData_SeasonMonsterDogam().m_dicTextData_SeasonMonsterDogam)
    if (row.iSeasonNum == GameMain::_curSeason.seasonNum && row.iNpcIndex == entry.iNpcBook_NpcIndex)
      return int(reached(row.iGroupIndex)._ui32Count);
  return 0;
}
int books::gradeOf(const _TextData_NPCBookInfo& entry) {
  const int kills = killsOf(entry);
  int reached = 0;
  for (const auto& [grade, info] : entry.dic_NpcBookInfo)
    if (grade != 0 && kills >= info.iKillCount) reached = grade;
  return reached;
}

// A monster's grade takes the place of the one before.
const OrderedMap<int, int>& books::sumOfGrades() {
  TextData_NPCBookInfo& book = TextDataHolder::GetTextData_NPCBookInfo();
  book.dic_Abilitys.clear();
  for (const auto& [index, entry] : book.m_dicTextData_NPCBookInfo)
    for (const auto& [stat, value] : giftsOf(entry, gradeOf(entry)))
      if (stat != 0 && value != 0) book.dic_Abilitys[stat] += value;
  return book.dic_Abilitys;
}
