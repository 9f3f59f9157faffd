#include "data/growth/TextData_Alchemy.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_AlchemyDraw", TextData_Alchemy, GetTextData_Alchemy)

bool TextData_Alchemy::ReadTextData(const Asset& asset) {
  constexpr int lowest = 2, highest = 6;
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_Alchemy x;
    r >> x.iIndex >> x.iBelonging >> x.iPointMin >> x.iPointMax >> x.iResetCost;
    for (auto* ranks : {&x.dic_EssentialRank, &x.dic_OutltemRank, &x.dic_ProbRank})
      for (int rank = lowest; rank <= highest; ++rank) r >> (*ranks)[rank];
    for (int rank = lowest; rank <= highest; ++rank) {
      int rate = 0;
      r >> rate;
      if (x.dic_ProbRank.at(rank) != 0) x.List_GachaRate.push_back(rate);
      if (__builtin_add_overflow(x.iProbMax, x.dic_ProbRank.at(rank), &x.iProbMax)) r.fail("the chances are too large");
      const int count = x.dic_EssentialRank.at(rank);
      if (count > 1000) r.fail("more items than anybody can carry");
      x.List_EssentialRank.insert(x.List_EssentialRank.end(), size_t(std::max(count, 0)), rank);
    }
    r.add(m_dicTextData_AlchemyDraw, x.iIndex, std::move(x));
  });
}
