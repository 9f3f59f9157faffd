#include "data/guild/TextData_MunpaDungeon.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_MunpaDungeonInfo", TextData_MunpaDungeon, GetTextData_MunpaDungeonInfo)

bool TextData_MunpaDungeon::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    const auto x = std::make_shared<_TextData_MunpaDungeon>();
    r >> x->iIndex >> x->iDungeonMapIdx >> x->strDungeonName >> x->iTimeLimit >> x->iSpawnType >> x->iMinContribution;
    r.skip() >> x->iRewardIdx;
    // A row may count for its map alone, when its number is taken, and the other way round.
    m_dicTextData_MunpaDungeon.add(x->iIndex, x);
    m_dicTextData_DungeonMap.add(x->iDungeonMapIdx, x);
  });
}

void TextData_MunpaDungeon::forgetPlayer() {
  for (auto& [index, dungeon] : m_dicTextData_MunpaDungeon) dungeon->iState = 0;
}
