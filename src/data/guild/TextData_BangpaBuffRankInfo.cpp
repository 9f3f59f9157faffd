#include "data/guild/TextData_BangpaBuffRankInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_BangpaBuffRankInfo", TextData_BangpaBuffRankInfo, GetTextData_BangpaBuffRankInfo)

bool TextData_BangpaBuffRankInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_BangpaBuffRankInfo x;
    int buff = 0, rank = 0;
    r.skip() >> buff >> rank >> x._i32StatKey >> x._i32StatValue;
    if (!dic_RankBangpaBuff[buff].add(rank, x)) r.fail("같은 인덱스 및 같은 랭크가 들어있는 오류입니다 ㅇㅇ...");
  });
}
