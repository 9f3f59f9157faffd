// Where the server puts each field.
#include "Layout.h"

LAYOUT(_tileInfo, 64, AT(x, 0) AT(y, 4) AT(tileType, 8) AT(unittype, 12) AT(dwCharUnique, 16) AT(name, 20))
LAYOUT(AwakeningData, 16, AT(_ui64BegyengIndex, 0) AT(_i32Group, 8) AT(i32Padding, 12))
LAYOUT(BalanceInfo, 296, AT(_i64PartsArray, 0) AT(_i32PartsArray, 16) AT(_i16PartsArray, 280))
LAYOUT(BalanceInfoEtc, 56,
       AT(iBulmokPer, 0) AT(iBulmokLv, 4) AT(iChaegwangPer, 8) AT(iChaegwangLv, 12) AT(iSuryupPer, 16) AT(iSuryupLv, 20)
           AT(iYakchoPer, 24) AT(iYakchoLv, 28) AT(iNongkyungPer, 32) AT(iNongkyungLv, 36) AT(iFishingPer, 40)
               AT(iFishinLv, 44) AT(iBalgoolPer, 48) AT(iBalgoolLv, 52))
LAYOUT(BangPaBuff_BidList, 16, AT(_ui32Buff_Bidbond, 0) AT(_i32Buff_Index, 8) AT(_i32padding, 12))
LAYOUT(BangPaBuff_BidList_Info, 24,
       AT(_ui32Buff_Bidbond, 0) AT(_i32LockState, 8) AT(_i32BidUserCnt, 12) AT(_i32BidUsable, 16)
           AT(_ui32RemainTime, 20))
LAYOUT(BangpaCastleBossInfo, 60,
       AT(_ui32FiledUnique, 0) AT(_i32BossLife, 4) AT(_i32HP, 8) AT(_i32RegenTime, 12) AT(_strCharName, 16))
LAYOUT(BossAreaInfo, 64,
       AT(i32GroupIndex, 0) AT(i32LocalIndex, 4) AT(i32State_ArrayNum, 8) AT(i32Next_ArrayNum, 12) AT(i32RegenTime, 16)
           AT(charName, 20))
LAYOUT(CashShopInfo, 12, AT(CSIDX, 0) AT(byVar, 4) AT(uSaleEndTimestamp, 8))
LAYOUT(CashShopInfo_Limit, 8, AT(CSIDX, 0) AT(byVar, 4))
LAYOUT(CashShopLocker, 8, AT(uLockerUnique, 0) AT(CSIDX, 4))
LAYOUT(CastleAllianceInfo, 96,
       AT(_ui32GuildUnique, 0) AT(_stGuildName, 4) AT(_stMasterName, 46) AT(_i32SYMBOL, 88) AT(_i32AliianceAleady, 92))
LAYOUT(CastleAllianceMember, 60,
       AT(_ui32CharUnique, 0) AT(_strCharName, 4) AT(_ui32MemberInfo, 48) AT(_i32Myungho, 52) AT(_ui32Contribution, 56))
LAYOUT(CastleChallengeInfo, 116,
       AT(iRank, 0) AT(m_MunpaSimpleInfo, 4) AT(iMunpaMemberCnt, 96) AT(iMunpaExp, 100) AT(iChallengeDeposit_Dia, 104)
           AT(iChallengeDeposit_Coin, 108) AT(iOccupiedTerritoryCnt, 112))
LAYOUT(CastleInfo, 224,
       AT(iCastleID, 0) AT(iDefenseSucCnt, 4) AT(iTaxRate, 8) AT(iTaxRate_Tribute, 12) AT(iDistributableTax_Dia, 16)
           AT(iAccumTax_Dia, 20) AT(iDistributableTax_Coin, 24) AT(iAccumTax_Coin, 28) AT(iMyMercenary, 32)
               AT(m_MunpaSimpleInfo, 36) AT(m_MunpaSimpleInfo_Challenge, 128) AT(uState, 220))
LAYOUT(CastleInfo_4725kD, 228,
       AT(_iCastleIndex, 0) AT(_iCastleType, 4) AT(_iTradeTax, 8) AT(_iRegionTax, 12) AT(_iTrainingCenterTax, 16)
           AT(_iWinRewardGold, 20) AT(_iWinRewardMoney, 24) AT(_iContinueConquer, 32) AT(_ui32GuildUnique, 36)
               AT(_iGuildDisposition, 40) AT(_iGuildSymbolindex, 44) AT(_strGuildName, 108) AT(_strOwnerCharName, 150)
                   AT(_ui32OwnerCharUnique, 192) AT(_ui32RemainBattleSecond, 196) AT(_i32DeclareCount, 200)
                       AT(_ui32DeclareInfo, 204) AT(_i32DefenceTradeTax, 208) AT(_i32DefenceRegionTax, 212)
                           AT(_stServerTime, 216))
LAYOUT(ChannelInfo, 92, AT(Index, 0) AT(WorldName, 4) AT(ServerName, 46) AT(uState, 88))
LAYOUT(Character_Info, 8, AT(currentHP, 0) AT(currentMP, 4))
LAYOUT(CharMadeInfo, 4, AT(bCreate, 0))
LAYOUT(CharSelect, 132,
       AT(charunique, 0) AT(charJob, 4) AT(charLv, 8) AT(charGender, 12) AT(name, 16) AT(uDeleteTime, 60) AT(gName, 64)
           AT(pcIndex, 108) AT(uMakeTime, 112) AT(uSaveTime, 116) AT(uMapID, 120) AT(uPos, 124)
               AT(iMainQuestIndex, 128))
LAYOUT(CoinBangPaBuffI0nfo, 72,
       AT(_strBangpaName, 0) AT(_i32BuffIndex, 44) AT(_i32Rank, 48) AT(_ui32BangpaBid, 56) AT(_i32IsActive, 64))
LAYOUT(CP_Item_Del_Bundle::ItemDel, 16, AT(ui64DelUnique, 0) AT(i32DelCount, 8))
LAYOUT(DateTime_4725kD, 12, AT(sYear, 0) AT(sMonth, 2) AT(sDay, 4) AT(sHour, 6) AT(sMinute, 8) AT(sSecond, 10))
LAYOUT(EventInfo_1, 32,
       AT(uEUnique, 0) AT(uStartTime, 4) AT(uEndTime, 8) AT(m_byType, 12) AT(dwProgressInfo, 16) AT(dwRewardInfo, 20)
           AT(iVar1, 24) AT(iVar2, 28))
LAYOUT(EventInfo_2, 24, AT(uEUnique, 0) AT(m_byType, 4) AT(iVar1, 8) AT(iVar2, 12) AT(iVar3, 16) AT(bReward, 20))
LAYOUT(EventInfo_3, 48,
       AT(uEUnique, 0) AT(uStartTime, 4) AT(uEndTime, 8) AT(m_byEventType, 12) AT(iVar1, 16) AT(iVar2, 20) AT(iVar3, 24)
           AT(iVar4, 28) AT(m_byRewardType, 32) AT(iRewardVar1, 36) AT(iRewardVar2, 40) AT(bReward, 44))
LAYOUT(FriendInfo, 52, AT(uCUnique, 0) AT(m_wszName, 4) AT(m_byType, 46) AT(m_byJob, 47) AT(m_dwLogoutTime, 48))
LAYOUT(ItemInfo, 32,
       AT(index, 0) AT(qtx, 4) AT(durability, 8) AT(reinforcement, 12) AT(delTimeStemp, 16) AT(itemLock, 20)
           AT(u64ItemUnique, 24))
LAYOUT(ItemInfo_New, 40,
       AT(iIndex, 0) AT(_ui32Identity, 4) AT(_ui32Count, 8) AT(_i32BoundType, 12) AT(dwDetail, 16) AT(dwDetailTwo, 20)
           AT(_ui32DetailThree, 24) AT(endTimeStamp, 28) AT(i64unique, 32))
LAYOUT(ItemShopBuy, 8, AT(iProductID, 0) AT(iProductCnt, 4))
LAYOUT(ItemShopSell, 16, AT(iItemIndex, 0) AT(iItemCnt, 4) AT(u64ItemUnique, 8))
LAYOUT(ItemStorageSlot, 16, AT(iItemIndex, 0) AT(iItemCnt, 4) AT(u64ItemUnique, 8))
LAYOUT(KillingBookRecord_New, 236,
       AT(_ui32DetailInfo, 0) AT(_ui32TimeStamp, 4) AT(m_TargetName, 8) AT(m_TargetMunpaName, 50) AT(_i32Point, 92)
           AT(_ui32Unique, 96) AT(_i32MunpaIndex, 100) AT(_i32TargetMunpaIndex, 104) AT(_stMunpaSimbolInfo, 108)
               AT(_stTargetMunpaSimbolInfo, 172))
LAYOUT(Mail, 208,
       AT(m_MailUnique, 0) AT(m_wszSendName, 4) AT(m_wszComment, 46) AT(m_dwLimitTime, 88) AT(m_byType, 92)
           AT(m_dwVar1, 96) AT(m_dwVar2, 128) AT(_ui32Identify, 144) AT(_ui32Identify2, 160) AT(_ui32Identify3, 176)
               AT(_ui32Identify4, 192))
LAYOUT(MapaeInfo, 68,
       AT(_i32Index, 0) AT(_i32Count, 4) AT(_i32Level, 8) AT(_bDecompositionLock, 12) AT(_i32BonusPercent, 16)
           AT(_i32option, 20) AT(_i32optionValue, 44))
LAYOUT(MercenaryList, 68,
       AT(uUnique, 0) AT(iLevel, 4) AT(Job, 8) AT(strName, 12) AT(iContribution, 56) AT(iRewardDia, 60)
           AT(iRewardCoin, 64))
LAYOUT(MercenaryRecruitList, 24,
       AT(iCastleID, 0) AT(uMunpaUnique, 4) AT(iMercenaryCnt, 8) AT(iBounty_Dia, 12) AT(iBounty_Coin, 16)
           AT(iRequestMercenary, 20))
LAYOUT(MercenaryRequest, 172, AT(name, 0) AT(charUnique, 44) AT(job, 48) AT(level, 52) AT(_Munpa_Info, 56))
LAYOUT(Munpa_Info, 116, AT(munpaUnique, 0) AT(munpaName, 4) AT(padding, 46) AT(iclass, 48) AT(_stMunpaSYMBOLInfo, 52))
LAYOUT(MunpaBuffInfo, 16, AT(iIndex, 0) AT(i32BuffLevel, 4) AT(i32BuffType, 8) AT(ui32_BuffTime, 12))
LAYOUT(MunpaList, 200,
       AT(uMUnique, 0) AT(name, 4) AT(masterName, 46) AT(intro, 88) AT(markIDX, 120) AT(exp, 184)
           AT(iMunpaCastleExp, 188) AT(uMunpaInfo, 192) AT(_i32StationNumber, 196))
LAYOUT(MunpaList_Simple, 156, AT(uMUnique, 0) AT(name, 4) AT(masterName, 46) AT(markIDX, 88) AT(i32Type, 152))
LAYOUT(MunpaLog, 56, AT(type, 0) AT(time, 4) AT(var, 8) AT(name, 12))
LAYOUT(MunpaMemberList, 104,
       AT(uCUnique, 0) AT(name, 4) AT(uMemberInfo, 48) AT(uLastLogOutTimeStamp, 52) AT(uContribution, 56)
           AT(uWeeklyContribution, 60) AT(RemainAwardCnt, 64) AT(msg, 68) AT(_uint32_MyeonghoIndex, 100))
LAYOUT(MunpaMissionInfo, 36, AT(_i32Index, 0) AT(_i32Value, 4) AT(_bClear, 24) AT(_bReward, 28) AT(_bAccept, 32))
LAYOUT(MunpaRequestList, 96, AT(uCUnique, 0) AT(job, 4) AT(sex, 8) AT(lv, 12) AT(name, 16) AT(msg, 58) AT(pcindex, 92))
LAYOUT(MunpaSimpleInfo, 92, AT(uMUnique, 0) AT(strName, 4) AT(strMasterName, 46) AT(iMarkIDX, 88))
LAYOUT(NoteList, 296,
       AT(m_NoteUnique, 0) AT(m_wszSendName, 4) AT(m_wszTitle, 46) AT(m_dwLimitTime, 88) AT(m_wszComment, 92)
           AT(m_byRead, 294) AT(m_byType, 295))
LAYOUT(NpcShopInfo_Limit, 8, AT(NSIDX, 0) AT(iBuyCount, 4))
LAYOUT(PartyDungeonMemberInfo, 92, AT(dwCharunique, 0) AT(charName, 4) AT(munpaName, 46) AT(imunpaIconIDX, 88))
LAYOUT(PartyMemberInfo, 172,
       AT(charunique, 0) AT(fieldunique, 4) AT(charJob, 8) AT(name, 12) AT(fHp, 56) AT(fMp, 60) AT(sidx_buff, 64)
           AT(iMunpaIdx, 104) AT(stMunpaSimbolInfo, 108))
LAYOUT(PC_Info, 440,
       AT(name, 0) AT(sex, 44) AT(job, 48) AT(ItemLiveData, 52) AT(MoveType, 308) AT(_Character_Info, 316)
           AT(_Munpa_Info, 324))
LAYOUT(PC_Info_New, 204,
       AT(name, 0) AT(_bVillain, 44) AT(_uCastleWarpDelayTime, 48) AT(_dwPadding2, 52) AT(dwDetail, 56)
           AT(dwDetail2, 60) AT(dwDetail3, 64) AT(_Character_Info, 68) AT(_Munpa_Info, 76) AT(dwDetail4, 192)
               AT(_iDetail5, 196) AT(_iDetail6, 200))
LAYOUT(QuestInfo, 12, AT(iQIDX, 0) AT(bReward, 4) AT(iCur, 8))
LAYOUT(QuestInfo_Main, 28,
       AT(iQIDX, 0) AT(bProgress, 4) AT(iCur1, 8) AT(iCur2, 12) AT(iCur3, 16) AT(iCur4, 20) AT(iCur5, 24))
LAYOUT(QuestInfo_Reqeust, 8, AT(iQIDX, 0) AT(iCur, 4))
LAYOUT(QuickSlotServerInfo, 24,
       AT(u64ItemUnique, 0) AT(iAutoUse, 8) AT(iSkill_Index, 12) AT(iType, 16) AT(ipadding, 20))
LAYOUT(RestoreExp, 32,
       AT(iLossExp, 0) AT(iLossExpType, 8) AT(iLimitTime, 12) AT(iCashCost, 16) AT(iCoinCost, 20) AT(uUid, 24))
LAYOUT(RestoreItem, 56, AT(ItemInfo, 0) AT(limitTime, 40) AT(CashCost, 44) AT(CoinCost, 48) AT(dwItemLimitSecond, 52))
LAYOUT(SinmulBuffInfo, 52, AT(charunique, 0) AT(name, 4) AT(SinmulBuffNumber, 48))
LAYOUT(SinsuInfo, 44, AT(iIndex, 0) AT(iCount, 4) AT(iSinsungStat, 8) AT(iSinsungVar, 24) AT(iItemIndex, 40))
LAYOUT(SkillServerInfo_New, 12, AT(iSkillDetail, 0) AT(i32Proficiency, 4) AT(iSkillExp, 8))
LAYOUT(stAnarchyDungeonRankInfo, 52, AT(i32Rank, 0) AT(i32Score, 4) AT(wcName, 8))
LAYOUT(stBossRaidRankInfo, 56, AT(strName, 0) AT(_i32Padding, 42) AT(_i32Rank, 44) AT(i64Damage, 48))
LAYOUT(stCampRankerBangpaInfo, 92, AT(strName, 0) AT(strMasterName, 42) AT(iContribution, 84) AT(ui32_GuildUnique, 88))
LAYOUT(stCampRankerInfo, 60, AT(iPcIndex, 0) AT(iGrade, 4) AT(iTitleIndex, 8) AT(strName, 12) AT(iContribution, 56))
LAYOUT(stCampRankInfoRealTime, 112,
       AT(iRank, 0) AT(iChangeValue, 4) AT(iJob, 8) AT(strName, 12) AT(iDisPosition, 56) AT(strBangpaName, 60)
           AT(iCampGrade, 104) AT(iContribution, 108))
LAYOUT(stCastleRankInfo, 52, AT(_i32CastleBattlePoiont, 0) AT(_i32MunpaUnique, 4) AT(_wcClanName, 8))
LAYOUT(stCastleSaveInfo, 176,
       AT(_i32CastleIndex, 0) AT(_ui32OwnerClanunique, 4) AT(stClanSimbol, 8) AT(_wcOwnerClanName, 72)
           AT(_wcOwnerCharName, 114) AT(_i32RelayCount, 156) AT(_i32ServerGroup, 160) AT(_dateLastBattleTimeStamp, 164)
               AT(_eState, 168) AT(i32BeforeClanUnique, 172))
LAYOUT(stCloneInfo, 80,
       AT(i32CurrentHp, 0) AT(i32MaxHp, 4) AT(i32CurrentMp, 8) AT(i32MaxMp, 12) AT(i32CloneArrayToUser, 16)
           AT(i32SummonStartTimestamp, 20) AT(i32SummonEndTimestamp, 24) AT(i32SummonCoolTimestamp, 28)
               AT(eCloneSummonState, 32) AT(strCloneName, 36) AT(i16Padding, 78))
LAYOUT(stCloneSetting, 16, AT(i32PresetNumber, 0) AT(i32CloneType, 4) AT(i32Setting1, 8) AT(i32Setting2, 12))
LAYOUT(stDeclareInfo, 176,
       AT(_ui32Clanunique, 0) AT(_i32Padding, 4) AT(_stSimbolIndex, 8) AT(_i64DeclareCost, 72) AT(_wcMasterName, 80)
           AT(_wcPaddingMaster, 122) AT(_wcClanName, 128) AT(_wcPaddingClan, 170))
LAYOUT(stDungeonMemberInfo, 20, AT(dwCharunique, 0) AT(dwFieldunique, 4) AT(iReady, 8) AT(iState, 12) AT(iLevel, 16))
LAYOUT(stDungeonTimeInfo, 12, AT(i32DungeonIndex, 0) AT(ui32RemainTime, 4) AT(ui32RemainTime_plus, 8))
LAYOUT(stFortunePage, 520, AT(_bIsActive, 0) AT(_bLock, 4) AT(stTab, 8))
LAYOUT(stFortuneStep, 64,
       AT(_bIsActive, 0) AT(_i32OptionLock, 4) AT(_i32DataIndex, 16) AT(_i32OptionIndex, 28) AT(_i32OptionValue, 40)
           AT(_i32TypeIndex, 52))
LAYOUT(stFortuneTab, 256, AT(stStep, 0))
LAYOUT(stHaksalPlayerInfo, 52, AT(_ui32Unique, 0) AT(_ui32Position, 4) AT(_wcName, 8))
LAYOUT(stMunpaKillList, 208,
       AT(strMemberName, 0) AT(i32MemberJob, 44) AT(strEnemyName, 48) AT(strEnemyMunpaName, 90)
           AT(i32EnemyMunpaSYMBOL, 132) AT(i32EnemyJob, 196) AT(i32Type, 200) AT(ui32TimeStamp, 204))
LAYOUT(stMunpaRaidRankInfo_Client, 48, AT(_wcName, 0) AT(_padding, 42) AT(_i32Point, 44))
LAYOUT(stMunpaSymbolInfo, 64,
       AT(_wMunpaCustum, 0) AT(_sPadding, 42) AT(_i32Padding, 44) AT(_i32SymbolIndex, 48) AT(_i32borderIndex, 52)
           AT(_i32Color, 56) AT(_i32borderColor, 60))
LAYOUT(stMyBossRaidRankInfo, 16, AT(_i32Rank, 0) AT(_i32Padding, 4) AT(i64Damage, 8))
LAYOUT(stMyCampInfo, 60,
       AT(strLordName, 0) AT(iMyGrade, 44) AT(iMyRank, 48) AT(iMyContribution, 52) AT(iDisPosition, 56))
LAYOUT(stOfflinePickUpItem, 8, AT(_i32ItemIndex, 0) AT(_i32ItemCount, 4))
LAYOUT(stPlayYutEventInfo, 32,
       AT(_i32Eventunique, 0) AT(_ui32StartTime, 4) AT(_ui32EndTime, 8) AT(_i32CompletedCount, 12) AT(_i32Progress, 16)
           AT(_i32SelectReward, 20) AT(_i32BasicChallenge, 24) AT(_i32AddChallenge, 28))
LAYOUT(stRankingInfo, 112,
       AT(i32rank, 0) AT(_i32lastrank, 4) AT(dwcharunique, 8) AT(_wUserName, 12) AT(m_byJob, 54) AT(dwGuildunique, 56)
           AT(_wGuildName, 60) AT(_i32score, 104) AT(_i32lastscore, 108))
LAYOUT(struct_PersonalWarpInfo, 36, AT(_i32MapIndex, 0) AT(_ui32Position, 4) AT(m_wszName, 8))
LAYOUT(STRUCT_REDRAWINFO, 24,
       AT(iIndex, 0) AT(iGrade, 4) AT(iItemIndex, 8) AT(iDrawCount, 12) AT(iTimestamp, 16) AT(iNew, 20))
LAYOUT(stSeasonMonsterCollection, 8, AT(_ui16Season, 0) AT(_ui16Step, 2) AT(_ui32Count, 4))
LAYOUT(stSeasonPassQuestSendInfo, 12, AT(_i32QuestIndex, 0) AT(_i32Value, 4) AT(_bClear, 8))
LAYOUT(stSeasonPassSendInfo, 36,
       AT(_i32SeasonPassActive, 0) AT(_i32Level, 4) AT(_i32Exp, 8) AT(_bGradeActive, 12) AT(_bReward, 24))
LAYOUT(stServerHaksalPlayerInfo, 104,
       AT(_ui32CharUnique, 0) AT(_ui32Detail, 4) AT(_ui32KillDeath, 8) AT(_wcName, 12) AT(_wcGuildName, 54)
           AT(_ui32LastLoginTime, 96) AT(_ui32ExpectReward, 100))
LAYOUT(stSkill_Info, 12, AT(i32SKillIndex, 0) AT(i32SkillLevel, 4) AT(i32AddLevel, 8))
LAYOUT(stStationBidRank, 52, AT(_dwMunpaUnique, 0) AT(_dwPoint, 4) AT(_wMunpaName, 8) AT(_bPadding, 50))
LAYOUT(stStationDetailInfo, 24,
       AT(_i32Level, 0) AT(_i32Exp, 4) AT(_i32Diamond, 8) AT(_i32Padding, 12) AT(_i64Money, 16))
LAYOUT(stStationHistory, 28,
       AT(_dwSaveTimeStamp, 0) AT(_i32StationIndex, 4) AT(_i32BidCost, 8) AT(_i32Diamond, 12) AT(_i32Padding, 16)
           AT(_i64Coin, 20))
LAYOUT(stStationInfo_Client, 176,
       AT(_i32StationIndex, 0) AT(_wMunpaName, 4) AT(_wTopMunpaName, 46) AT(_dwMunpaUnique, 88) AT(_i32StationGrade, 92)
           AT(_i32StationIcon, 96) AT(_i32StationExp, 160) AT(_i32StationDiamond, 164) AT(_i64StationYepjeon, 168))
LAYOUT(stTrainingCenterInfo, 124,
       AT(Int32TID, 0) AT(StringOwnerBangpaName, 4) AT(Int32BangpaMarkID, 48) AT(UInt32Detail, 112) AT(UInt32Cost, 116)
           AT(UInt32AuctionDate, 120))
LAYOUT(stVillainInfo_Client, 168,
       AT(_dwCharunique, 0) AT(_ui32MunpaUnique, 4) AT(_i32JobCode, 8) AT(_stMunpaSimbolinfo, 12) AT(_wUserNickName, 76)
           AT(_wMunpaName, 118) AT(_dwLastLoginTimeStamp, 160) AT(_bIsPlay, 164))
LAYOUT(Trade_Item_New, 56,
       AT(m_ProductID, 0) AT(m_dwLimitTime, 4) AT(m_Price, 8) AT(_i32TradeType, 12) AT(m_ItemInfo, 16))
LAYOUT(Trade_MyItem_New, 72,
       AT(m_ProductID, 0) AT(m_iState, 4) AT(m_dwLimitTime, 8) AT(m_Price, 12) AT(m_ReceiveDia, 16) AT(m_Tax, 20)
           AT(_i32TradeType, 24) AT(_i32Padding, 28) AT(m_ItemInfo, 32))
LAYOUT(Trade_Sell_Item, 64,
       AT(m_ProductID, 0) AT(m_ui32LogTime, 4) AT(m_Price, 8) AT(m_ui32SellReward, 12) AT(_i32_Type, 16)
           AT(_i32TradeType, 20) AT(m_ItemInfo, 24))
LAYOUT(TransEngraveInfo, 4, AT(iIndex, 0) AT(_i32EngraveIndex, 2))
LAYOUT(TransInfo, 44, AT(iIndex, 0) AT(iCount, 4) AT(iSinsungStat, 8) AT(iSinsungVar, 24) AT(iSinsungItemIndex, 40))
LAYOUT(UserBlockList, 48, AT(uCUnique, 0) AT(m_wszName, 4) AT(m_byJob, 46))
LAYOUT(WorldBangPa_CurStatus, 216,
       AT(_strBossKill_ServerName, 0) AT(_strBossKill_BangpaName, 42) AT(_strBossKill_MasterName, 84)
           AT(_i32BossKill_BangpaIcon_ID, 128) AT(_strRankPlayer_ServerName, 132) AT(_strRankPlayer_Name, 174))
LAYOUT(WorldBangPa_Ranking, 136,
       AT(_i32Rank, 0) AT(_strPlayerName, 4) AT(_strServerName, 46) AT(_strBangPaName, 88) AT(_i32Score, 132))
LAYOUT(ZodiacStone_Info, 8, AT(iZodiacIndex, 0) AT(iZodiacCount, 4))
