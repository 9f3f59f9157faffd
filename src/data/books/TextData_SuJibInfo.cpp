#include "data/books/TextData_SuJibInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_SuJibInfo", TextData_SuJibInfo, GetTextData_SuJibInfo)

bool TextData_SuJibInfo::ReadTextData(const Asset& asset) {
  constexpr int eventClass = 7;
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_SuJibInfo x;
    r >> x.iSuJib_Index >> x.iSuJib_Type >> x.iSuJib_Tab >> x.iSuJib_Class >> translated(x.strSuJib_Name) >>
        x.iSujib_RewardType;
    for (int pair = 0; pair < 3; ++pair) {
      int key, amount;
      r >> key >> amount;
      if (pair == 0 || key != 0) x.dicSuJib_Reward.add(key, amount);
    }
    std::array<int, 8> members;
    r >> members >> x.iSujibStartTime >> x.iSujibEndTime >> x.iSujibRewardEndTime;
    std::copy_if(members.begin(), members.end(), std::back_inserter(x.List_SuJibItem), [](int m) { return m != 0; });

    r.add(m_dicTextData_SuJibInfo, x.iSuJib_Index, x);
    ++m_dicTextData_SuJibTabClass[x.iSuJib_Tab][x.iSuJib_Class];
    bHasEventTab |= x.iSuJib_Class == eventClass;
  });
}

bool TextData_SuJibInfo::HasSujibInfo(int tab, int iRank) const {
  const auto* classes = m_dicTextData_SuJibTabClass.find(tab);
  return classes && classes->contains(iRank);
}
