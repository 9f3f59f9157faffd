#include "data/dungeons/TextData_RankRewardInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_RankRewardInfo", TextData_RankRewardInfo, GetTextData_RankRewardInfo)

bool TextData_RankRewardInfo::ReadTextData(const Asset& asset) {
  const auto damaged = [](const TableRow& r, const std::exception&) {
    Log::error("{}", replaced(r.text(), "\t", ""));
    Log::error("_TextData_RankRewardInfo Error - {}", r.number());
  };
  return eachRow(
      asset, CrLfRows,
      [&](TableRow& r) {
        _TextData_RankRewardInfo x;
        r >> x._iIndex >> x._iType >> x._iRankStart >> x._iRankEnd;
        for (stRankReward& reward : x._Rewards) r >> reward._iType >> reward._iReward >> reward._iAmount;
        r.add(m_dicTextData_RankRewardInfo, x._iIndex, x);
        m_dicMapping_RankRewardInfo[x._iType].push_back(m_dicTextData_RankRewardInfo.find(x._iIndex));
      },
      damaged);
}
