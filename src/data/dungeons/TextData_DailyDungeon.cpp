#include "data/dungeons/TextData_DailyDungeon.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_DailyDungeonInfo", TextData_DailyDungeon, GetTextData_DailyDungeon)

bool TextData_DailyDungeon::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_DailyDungeon x;
    r >> x.iDungeon_Index >> x.iDungeon_Floor >> x.iDungeon_MapIndex >> translated(x.strDungeon_MapName) >>
        x.strDungeon_MapIconName >> x.iDungeon_RecommendedPower >> x.strDungeon_RewardIcons >>
        x.iDungeon_RewardExpain >> x.iDungeon_RewardCnt >> x.iDungeon_ClearReward_Box >>
        x.iDungeon_ClearReward_BoxCnt >> x.iDungeon_GoodsType >> x.iDungeon_GoodsJoin >> x.iDungeon_LimitTime;
    r.to(17) >> x.ClearType >> x.iDungeon_ClearTarget;
    r.to(21) >> x.iDungeon_TalkIndex;
    x.iDungeon_RewardBoundType.resize(x.strDungeon_RewardIcons.size());
    if (!dic_DailyDungeon[x.iDungeon_Index].add(x.iDungeon_Floor, x)) r.fail("오류에용");
  });
}

const _TextData_DailyDungeon* TextData_DailyDungeon::Return_DailyInfo(int _i32DungeonIndex,
                                                                      int _i32DungeonFloor) const {
  const auto* floors = dic_DailyDungeon.find(_i32DungeonIndex);
  return floors ? floors->find(_i32DungeonFloor) : nullptr;
}

void TextData_DailyDungeon::Find_DungeonTalkIndex(int iDungeonIndex, int iDungeonFloor) {
  const auto* floor = Return_DailyInfo(iDungeonIndex, iDungeonFloor);
  iDungeonTalkIndex = floor ? floor->iDungeon_TalkIndex : 0;
}

bool TextData_DailyDungeon::DailyDungeon_Check(int _i32MapIndex) const {
  return std::any_of(dic_DailyDungeon.begin(), dic_DailyDungeon.end(), [&](const auto& dungeon) {
    const auto* first = dungeon.second.find(1);
    return first && first->iDungeon_MapIndex == _i32MapIndex;
  });
}

std::string TextData_DailyDungeon::Return_DailyExpain(DailyDungeon_Type _Type) const {
  return translation("UI.DAILY.DUNGEON.TARGET.EXPAIN." + nameOrNumber(_Type));
}

void TextData_DailyDungeon::forgetPlayer() {
  dic_LimitDailyDungeon.clear();
  iDungeonTalkIndex = iDungeonTimer = 0;
  bDungeonClearCheck = false;
}
