#pragma once
#include "engine/base/NamedEnum.h"

// The screens. The server knows them by these numbers, layouts and packages by these names.
NAMED_ENUM(enum_UICon, int, UICon_Confirm_Type1 = 0, UICon_Confirm_Type2 = 1, UICon_Confirm_Type3 = 2, UICon_Quest =
           3, UICon_Inven = 4, UICon_Chat = 5, UICon_CashShop = 6, UICon_Charinfo = 7, UICon_Mail = 8, UICon_Skill =
           9, UICon_Storage = 10, UICon_Store = 11, UICon_Upgrade = 12, UICon_Guild = 13, UICon_Friend = 14,
           UICon_Part_Search = 15, UICon_Setting = 16, UICon_PVPBook = 17, UICon_Exchange = 18, UICon_Book_NPC = 19,
           UICon_Item_Detail = 20, UICon_Death = 21, UICon_Confirm_QuestAccept = 22, UICon_Confirm_Cost = 23,
           UICon_Confirm_Reward = 24, UICon_ConfirmWin_Party = 25, UICon_Confirm_Result = 26,
           UICon_Confirm_UpgradeResult = 27, UICon_Ranking = 28, UICon_Restore = 29, UICon_WorldMap = 30, UICon_Event
           = 31, UICon_Confirm_Win_Exchange = 32, UICon_Book_Item = 33, UICon_Gacha = 34, UICon_ConfirmWin_Allability
           = 35, UICon_Make = 36, UICon_Buff = 37, UICon_MiniInven = 38, UICon_Confirm_MakeGauge = 39,
           UICon_Confirm_MakeResult = 40, UICon_Munpa = 41, UICon_Confirm_Input = 42, UICon_Transform = 43, UICon_Suho
           = 44, UICon_Confirm_CharSelect = 45, UICon_Confirm_GetheringGage = 46, UICon_SlotAdd = 47,
           UICon_Confirm_TradeList = 48, UICon_Confirm_ItemQtx = 49, UICon_GyeongMaek = 50, UICon_EightStone = 51,
           UICon_Dungeon = 52, UICon_UserCommunication = 53, Tutorial = 54, UICon_Confirm_MiniChat = 55, UICon_Mugong
           = 56, UICon_Confirm_SkillUpgarde = 57, UICon_Confirm_SkillUpgarde_New = 58, UICon_Camp = 59,
           UICon_Mugong_New = 60, UICon_Confirm_ItemQtx_Use = 61, UICon_Training_List = 62, UICon_Confirm_CostInput =
           63, UICon_New_ItemBook = 64, UICon_Training_Enter = 65, UICon_ConfirmWin_Explain = 66, UICon_EquipMent =
           67, UICon_Confirm_Security = 68, UICon_Confirm_OfflineMode_Result = 69, UICon_Castle = 70,
           UICon_ConfirmWin_SelectJob = 71, UICon_Mission = 72, UICon_MapSave = 73, UICon_Confirm_MapNameEdit = 74,
           UICon_ConfirmWin_SelectPartisan = 75, UICon_Confirm_MultiOption = 76, UICon_NPCTalk_Container = 77,
           UICon_Dungeon_Info = 78, UICon_Ranking_Benefit = 79, UICon_NPC_DropItem = 80, UICon_Exchane_Enrollment =
           81, UICon_MadChase = 82, UICon_ConfirmWin_CheckTyping = 83, UICon_ConfirmWin_SelectItemBox = 84, UICon_Tax
           = 85, UICon_Request = 86, UICon_Confirm_Daily = 87, UICon_Confirm_PartyDungeon = 88,
           UICon_Death_PartyDungeon = 89, UICon_Confirm_ReadyMessage = 90, UICon_Siege = 91,
           UICon_Confirm_SuhoUpGradeResult = 92, UICon_Confirm_CastleMsg = 93, UICon_Confirm_CastleEnd = 94,
           UICon_Confirm_ConnectType = 95, UICon_ConfirmWin_Low_3st_JobSelect = 96, UICon_Confirm_InfinityTower = 97,
           UICon_Confirm_Check = 98, UICon_BossArea_Develop = 99, UICon_Confirm_PartyDungeon_ResultCount = 100,
           UICon_NameChange = 101, UICon_Awakening = 102, UICon_CS = 103, UICon_CS_GyeongMaek = 104, UICon_SoulFire =
           105, UICon_Relics = 106, UICon_ZodiacStone = 107, UICon_SkillUpgrade = 108, UICon_Alchemy = 109,
           UICon_Clone = 110, UICon_Fortune = 111, UICon_Mapae = 112, UICon_QuickClone = 113, UICon_Confirm_Calculator
           = 114, UICon_Confirm_Sinsung = 115, UICon_Confirm_TradePass = 116, UICon_Confirm_StatReward = 117,
           UICon_Confirm_UpgradeReward = 118, UICon_Confirm_Enrollment = 119, UICon_Confirm_Cost_Ex = 120,
           UICon_SeasonPass = 121, UICon_Confirm_OptionTrade = 122, UICon_Confirm_BossAppearMsg = 123,
           UICon_ConfirmWin_ToolTip = 124, UICon_Confirm_OfflineMode = 125, UiCon_Confirm_OfflineMode_Alarm = 126,
           UICon_Confirm_DropItem = 127, UICon_Confirm_DungeonInfo = 128, UICon_Confirm_BossDungeonInfo = 129,
           UICon_ConfirmWin_SinsungProb = 130, UICon_ConfirmWin_OptionTradeProb = 131, UICon_ConfirmWin_AlchemyProb =
           132, UICon_ConfirmWin_FortuneProb = 133, UICon_ConfirmWin_FortuneAllSet = 134, UICon_Confirm_Push = 135,
           UICon_Confirm_GachaProb = 136, UICon_ConfirmWin_SynthesisProb = 137, UICon_KeySetting = 138,
           UICon_ConfirmWin_CollectionList = 139, UICon_Confirm_UpgradeProb = 140, UICon_AnarchyRanking = 141,
           UICon_Confirm_MunpaRaid = 142, UICon_Confirm_BossRaidInfo = 143, UICon_Confirm_DPSDungeonRankList = 144,
           UICon_ConfirmWin_MapaeProb = 145, UICon_TranscendenceItem = 146, UICon_Confirm_Proclamation = 147,
           UICon_QuickCastle = 148, UICon_Confirm_Distribution = 149, UICon_None = 150, UICon_Confirm_Tariff = 151,
           UICon_Confirm_CastleDungeonInfo = 152, UICon_ConfirmWin_TranscendenceResult = 153,
           UICon_Confirm_FortunePreset = 154, UICon_CastleRanking = 155, UICon_Boss_Hp = 156, UICon_Max = 200)
