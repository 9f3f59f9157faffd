#include "data/interface/TextData_ProhibitedWordsList.h"

#include <unordered_set>

#include "data/TableRegistry.h"

TABLE("Vovadu_ProhibitedWordsList", TextData_ProhibitedWordsList, GetTextData_ProhibitedWordsList)

bool TextData_ProhibitedWordsList::ReadTextData(const Asset& asset) {
  std::unordered_set<std::string> known;
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    std::string word(r.cell(0));
    // The empty word stands in every text: it would forbid them all.
    if (word.empty()) r.fail("an empty word");
    if (known.insert(word).second) m_listTextData_ProhibitedWords.push_back(std::move(word));
  });
}
