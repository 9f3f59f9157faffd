#include "data/dungeons/TextData_InfinityTower.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_TrainigCaveInfo", TextData_InfinityTower, GetTextData_InfinityTower)

bool TextData_InfinityTower::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_InfinityTower x;
    r >> x.i32Floor >> x.i32MapID >> x.i32RecommnedMyungHo >> x.strFirstRewardID >> x.strFirstRewardCount >>
        x.strAgainRewardID >> x.strAgainRewardCount >> x.strNPCID;
    r.to(10) >> x.i64FirstClearEXP >> x.i64AgainClearEXP;
    r.to(13) >> x.i32BossFloor;
    if (!dic_InfinityTower.add(x.i32Floor, x)) r.fail(fmt::format("dic_InfinityTower Error {}", x.i32Floor));
  });
}
