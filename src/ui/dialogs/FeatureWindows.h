#pragma once
#include "core/Beasts.h"
#include "core/ItemLiveData.h"
#include "core/enum_BtnType.h"
#include "net/Unique.h"
#include "net/packets/Combat.h"
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/Opener.h"

class UpgradeCon_Base;
class ItemIcon_New;
struct _TextData_TranscendenceItemInfo;
namespace ConfirmUpgradeResult {
enum class UpgradeType : int;
}
enum class CastleMsg_EffType : int;
enum class CastleMsg_ImgType : int;
enum class FakeType : int;
enum class GachaType : int;
enum class GoodsType_Shop : int;
enum class PartyUIState : int;
enum class SocialLoginType : int;
enum class SummonType : int;
enum class TalkPosType : int;

// How the windows of the features answer.
using Delegate_ConfirmReceive_QuestAccept = std::function<void(bool accepted)>;
using Dele_UICon_Confirm_ReadyMessage = std::function<void(int result)>;  // 0: ready, 1: not
using Delegate_Confirm_Win_Exchange = std::function<void(bool Confirm, uint32_t ProcessProductID)>;
using Delegate_Confirm_Win_ItemCheck = std::function<void(bool Confirm)>;
using Delegate_Confirm_Win_ItemCheck_IncludeCheck = std::function<void(bool Confirm, bool bCheck)>;
using Delegate_Confirm_Win_TradePassExchange =
    std::function<void(bool Confirm, uint32_t ProcessProductID, const std::string& strTradePass)>;
using Delegate__Confirm_Exchange_Register =
    std::function<void(uint64_t unique, int count, int64_t price, int tradeType, const std::string& code)>;
using Delegate__Confirm_UpgradeResult = std::function<void()>;
using Dele_Confirm_SuhoUpGradeResult_CallBack = std::function<void()>;
using Dele_Confirm_SkillUpgarde = std::function<void(bool bConfirm, int SkillIndex, uint64_t ItemUnique)>;
using Delegate_GachaReceive = std::function<void()>;

// The openers of the features' own windows: call them as operations. Each feature says how its window is filled (see
// Opener.h).
namespace UIManager {
#define OPENER(name, key, ...) inline Opener<void(__VA_ARGS__)> name{enum_UICon::key, #name};
#define PLAIN(name, key) inline Opener<void()> name{enum_UICon::key, #name, [](UICon& window) { window.Open(); }};

// --- the account and the time away
// Its labels as the window shows them: no, yes. See ConfirmWin_OfflineMode_Alarm.
OPENER(askOfflineModeAlarm, UiCon_Confirm_OfflineMode_Alarm, enum_BtnType confirmType,
       Delegate_Confirm_OfflineMode_Alarm dele, std::string content1, std::string content2, std::string var,
       std::string title, std::string leftBtn, std::string rightBtn)
OPENER(Confirm_Offline, UICon_Confirm_OfflineMode, Delegate_ConfirmReceive_Offline del)
OPENER(ConfirmWin_OfflineResult, UICon_Confirm_OfflineMode_Result, Delegate_ConfirmReceive_Reward dele,
       std::vector<stOfflinePickUpItem> _Info, int playTime, uint64_t expValue, uint32_t moneyValue)
OPENER(askSecurity, UICon_Confirm_Security, std::string DeviceID, std::string Token, SocialLoginType loginType,
       int askedWhere)  // see Confirm_Security

// --- quests, parties
OPENER(ConfirmWin_QuestAccept, UICon_Confirm_QuestAccept, int qidx, Delegate_ConfirmReceive_QuestAccept dele)
OPENER(ConfirmWin_ReadyMessage, UICon_Confirm_ReadyMessage, Dele_UICon_Confirm_ReadyMessage dele, std::string charName,
       int dIndex, int difficulty)
OPENER(Confirm_MiniChat, UICon_Confirm_MiniChat, std::string spriteName, std::string Info, TalkPosType talkPos,
       float lifeTime, float delay, std::string audioClip)
OPENER(openParty, UICon_ConfirmWin_Party, PartyUIState state, std::string name,
       FieldId unique)  // see ConfirmWin_Party

// --- items and their improvement
OPENER(Confirm_ItemUse_Qtx, UICon_Confirm_ItemQtx_Use, uint64_t unique, ItemLiveData_New liveData_New)
OPENER(ConfirmWin_CollectionList, UICon_ConfirmWin_CollectionList, ItemLiveData_New itemData)
OPENER(ConfirmWin_UpgradeResult, UICon_Confirm_UpgradeResult, int BeforeUp, int result, int detail, int itemIndex,
       bool boundType, Delegate__Confirm_UpgradeResult dele)
OPENER(ConfirmWin_UpgradeTry, UICon_Confirm_UpgradeResult, ConfirmUpgradeResult::UpgradeType upgradeType,
       uint64_t item)  // that the smith's tab holds
OPENER(ConfirmWin_TranscendenceResult, UICon_ConfirmWin_TranscendenceResult, std::optional<ItemLiveData_New> ItemData,
       const _TextData_TranscendenceItemInfo* TranscendenceItemInfo, int iResult)
PLAIN(Confirm_OptionTrade, UICon_Confirm_MultiOption)  // what several changes have brought
OPENER(Confirm_OptionTrade_Off, UICon_Confirm_MultiOption)
OPENER(ConfirmWin_OptionTrade, UICon_Confirm_OptionTrade, uint64_t unique)  // of the item
OPENER(Confirm_SkillUpgrade, UICon_Confirm_SkillUpgarde_New, Dele_Confirm_SkillUpgarde dele, int iSkillIndex,
       uint64_t itemUnique, std::string Title, std::string Content1, std::string Content2,
       std::string str_Button_Cancle, std::string str_Button_Confirm, std::string str_Sprite_Button_Cancle,
       std::string str_Sprite_Button_Confirm)
OPENER(Confirm_MakeResult, UICon_Confirm_MakeResult, int makeindex, int successcnt, int failcnt, int perpectCount,
       int makecnt)
OPENER(Confirm_GetheringGage, UICon_Confirm_GetheringGage, std::string _title, float _fTimer)

// --- companions, draws and their odds
OPENER(ConfirmWin_SuhoUpgradeTry, UICon_Confirm_SuhoUpGradeResult, ConfirmUpgradeResult::UpgradeType upgradeType,
       int i32SuhoId, Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck,
       Dele_Confirm_SuhoUpGradeResult_CallBack Dele_Processing,
       Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm)
OPENER(openSinsung, UICon_Confirm_Sinsung, enum_SinsungType SinsungType, int iIndex,
       uint64_t itemUnique)  // see ConfirmWin_Sinsung
OPENER(openGacha, UICon_Gacha, Delegate_GachaReceive dele, GachaType type, SummonType type_2, FakeType type_3,
       GoodsType_Shop type_4, std::vector<int> iIndex, int Goobs, int iCashIndex, int iBroadCast, int reversal,
       int itemCount)  // see Confirm_Gacha
OPENER(ConfirmWin_SinsungProb, UICon_ConfirmWin_SinsungProb, enum_SinsungType type)
OPENER(ConfirmWin_GaChaProb, UICon_Confirm_GachaProb, int index)
OPENER(ConfirmWin_OptionTradeProb, UICon_ConfirmWin_OptionTradeProb, int itemIndex)
OPENER(ConfirmWin_SynthesisProb, UICon_ConfirmWin_SynthesisProb, enum_UICon openUI)
OPENER(ConfirmWin_AlchemyProb, UICon_ConfirmWin_AlchemyProb, int iAlchemyDrawIndex)
OPENER(ConfirmWin_MapaeProb, UICon_ConfirmWin_MapaeProb, int curLevel, int curGrade)
OPENER(Confirm_UpgradeProb, UICon_Confirm_UpgradeProb, ItemLiveData_New itemData, int enchantStone)  // an item's index
OPENER(ConfirmWin_FortuneProb, UICon_ConfirmWin_FortuneProb, int iFortuneIndex)
OPENER(ConfirmWin_FortuneAllSet, UICon_ConfirmWin_FortuneAllSet, int iFortuneIndex)
PLAIN(Confirm_EquipAndFortunePreset, UICon_Confirm_FortunePreset)

// --- the exchange
OPENER(Confirm_Win_Exchange, UICon_Confirm_Win_Exchange, Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID,
       ItemLiveData_New livedata, std::string var, std::string title, std::string leftBtn, std::string rightBtn,
       bool bIsOnMoneyIcon, std::string strAfterMoneyIcon)
OPENER(Confirm_Win_ItemCheck, UICon_Confirm_Win_Exchange, Delegate_Confirm_Win_ItemCheck dele,
       ItemLiveData_New livedata, int64_t Qtx, std::string var, std::string title, std::string leftBtn,
       std::string rightBtn)
OPENER(Confirm_Win_ItemCheck_IncludeCheckBox, UICon_Confirm_Win_Exchange,
       Delegate_Confirm_Win_ItemCheck_IncludeCheck dele, ItemLiveData_New livedata, int Qtx, std::string var,
       std::string title, std::string leftBtn, std::string rightBtn, std::string checkText, bool bCheck)
OPENER(Confirm_Win_TradePass, UICon_Confirm_TradePass, Delegate_Confirm_Win_TradePassExchange _delegate,
       std::string var, std::string title, uint32_t uiProductID)
OPENER(ConfirmWin_Enrollment, UICon_Confirm_Enrollment, Delegate__Confirm_Exchange_Register dele, uint64_t itemUnique)

// --- dungeons and bosses
OPENER(Confirm_DailyClearCheck, UICon_Confirm_Daily, int iResult, std::vector<int> ItemIndexs,
       std::vector<bool> ItemBoundType, std::vector<int> ItemCounts)
OPENER(Confirm_PartyDungeonClearCheck, UICon_Confirm_PartyDungeon, int iResult, std::vector<int> ItemIndexs,
       std::vector<bool> ItemBoundType, std::vector<int> ItemCounts)
OPENER(Confirm_PartyDungeonResultCount, UICon_Confirm_PartyDungeon_ResultCount)
OPENER(Confirm_InfityTower_Result, UICon_Confirm_InfinityTower, int iResult, std::vector<int> itemID,
       std::vector<int> itemCount, std::vector<bool> itemBoundType, int64_t iEXP)
OPENER(Confirm_DropItem, UICon_Confirm_DropItem, int iDungeonID)
OPENER(Confirm_DropItemMunpaRaid, UICon_Confirm_DropItem, int iDungeonID)
OPENER(Confirm_DropItemMunpaDungeon, UICon_Confirm_DropItem, int iDungeonID)
OPENER(Confirm_DropItemCooperate, UICon_Confirm_DropItem, int iDungeonID)
OPENER(openDungeonInfo, UICon_Confirm_DungeonInfo, int iDungeonID, int iDungeon_Type,
       int iDungeonDifficulty)  // see Confirm_DungeonInfo
OPENER(openBossDungeonInfo, UICon_Confirm_BossDungeonInfo, int iDungeonID, int iDungeonDifficulty)
OPENER(Confirm_CastleDungeonInfo, UICon_Confirm_CastleDungeonInfo, int iDungeonID)
OPENER(openBossRaidInfo, UICon_Confirm_BossRaidInfo, int iDungeonIndex, int iDifficulty)  // see Confirm_BossRaidInfo
OPENER(Confirm_MunpaRaidInfo, UICon_Confirm_MunpaRaid, int iRaidID, int remainCnt)
OPENER(Confirm_BossHPUICon, UICon_Boss_Hp, std::string strBossName, float fHp, FieldId uFieldUnique)
PLAIN(Confirm_DPSDungeonRankList, UICon_Confirm_DPSDungeonRankList)

// --- castles
OPENER(Confirm_CastleMsg, UICon_Confirm_CastleMsg, std::string strMsg, bool bError, CastleMsg_EffType _Type,
       CastleMsg_ImgType _MsgType)
OPENER(Confirm_BossAppearMsg, UICon_Confirm_BossAppearMsg, std::string strMsg, bool bError, CastleMsg_EffType _Type,
       CastleMsg_ImgType _MsgType)
OPENER(Confirm_CastleEndMsg, UICon_Confirm_CastleEnd, int iType, std::string strMsg)
OPENER(Confirm_CastleProclamation, UICon_Confirm_Proclamation, int iCastleIndex, int iCurrentCount, int iMaxCount)
OPENER(Confirm_CastleTariff, UICon_Confirm_Tariff, int iCastleIndex)
OPENER(Confirm_CastleDistribution, UICon_Confirm_Distribution, int iCastleIndex)
PLAIN(Confirm_CastleRankingInfo, UICon_CastleRanking)
#undef OPENER
#undef PLAIN

// --- openers that decide
void ConfirmWin_OfflineMode_Alarm(enum_BtnType confirmType, Delegate_Confirm_OfflineMode_Alarm dele,
                                  const std::string& content1, const std::string& content2, const std::string& var,
                                  const std::string& title, const std::string& leftBtn,
                                  const std::string& rightBtn);  // yes, no
void Confirm_Security(const std::string& DeviceID, const std::string& Token,
                      SocialLoginType loginType);  // asked in the game
void ConfirmWin_Sinsung(enum_SinsungType SinsungType, int iIndex);
// While its screen is open, other rewards wait (see HeldRewards.h).
void Confirm_Gacha(Delegate_GachaReceive dele, GachaType type, SummonType type_2, FakeType type_3,
                   GoodsType_Shop type_4, std::vector<int> iIndex, int Goobs, int iCashIndex, int iBroadCast,
                   int reversal, int itemCount);

void Confirm_DungeonInfo(int iDungeonID, int iDungeonDifficulty);  // the panel depends on the dungeon's kind
void Confirm_BossRaidInfo(int iDungeonIndex, int iDifficulty);
// Requests of others are refused for the player when the settings say so.
void ConfirmWin_Party(PartyUIState state, const std::string& name, FieldId unique);
void Stop_ConfirmWin_Party();  // those that still wait for their window
extern State<int> remainSecond;
void StageClearAlarmRepeat();  // counts five seconds down to the warp out of a cleared dungeon
}  // namespace UIManager

namespace NetworkMain {
void AutoClient(int type);  // 0: go on without me, 1: I have seen what came of it, 2: how much time is left?
}
