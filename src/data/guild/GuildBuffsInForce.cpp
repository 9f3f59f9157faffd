// What the guild gives its members now, and what they may do for it.
#include "core/Guild.h"
#include "core/TableHooks.h"
#include "data/guild/TextData_BangpaBuffCoin_Info.h"
#include "data/guild/TextData_BangpaBuffInfo.h"
#include "data/guild/TextData_BangpaBuffRankInfo.h"
#include "data/guild/TextData_BangpaRaid.h"

void TextData_BangpaBuffInfo::BangpaBuff_StatSet(bool) {
  m_dicApplyBuff.clear();
  for (const auto& [key, buff] : GameMain::dic_bangpaBuff) {
    const _TextData_BangpaBuffInfo* row = m_dicBangpaBuffInfo.find(buff.iIndex);
    if (row && buff.iIndex >= 1 && buff.ui32_BuffTime != 0)
      m_dicApplyBuff.set(buff.iIndex, {row->iBuffAbility, row->iBuffStat});
  }
}

void TextData_BangpaBuffInfo::BangpaBuff_StatSet_Coin(bool) {
  m_dicApplyBuff_Auction.clear();
  const auto& known = TextDataHolder::GetTextData_BangpaBuffCoin_Info().m_dicBangpaBuffInfo;
  for (const auto& [key, buff] : GameMain::dic_bangpaBuff_Coin) {
    if (buff.iBuffUse < 1 || buff.iIndex < 1 || !known.contains(buff.iIndex)) continue;
    const auto* rank = TextDataHolder::GetTextData_BangpaBuffRankInfo().Return_RankInfo(buff.iIndex, buff.iRank);
    if (rank) m_dicApplyBuff_Auction.set(buff.iIndex, {rank->_i32StatKey, rank->_i32StatValue});
  }
}

bool TextData_BangpaRaid::ClassCheck(int _i32BossIndex) const {
  const auto me = field::MyCharacterNow();
  return me && mayClassSummon(_i32BossIndex, me->guildClass);
}
