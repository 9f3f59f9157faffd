#pragma once
#include <cstdint>
#include <set>

#include "engine/base/NamedEnum.h"
#include "engine/base/State.h"

// Why the player has to wait: one reason for each kind of request whose answer is outstanding.
NAMED_ENUM(UILock, int, None = 0, Equip = 1, Dequip = 2, HorseRide = 3, RegistQuickSlot = 4, CharStatUp = 5,
           EquipSetChange = 6, BuJeogSetChange = 7, ItemSort = 8, ItemDelete = 9, ItemUse = 10, GetShopBuyList = 11,
           NpcShopBuy = 12, NpcShopBuy_All = 13, NpcShopSell = 14, WarehouseTrade = 15, WarehouseTradeMany = 16,
           SkillLearn = 17, SkillUpgrade = 18, UIWarp = 19, ItemUpgrade = 20, ItemEngrave = 21, Combine_FiveGem = 22,
           Ring_Upgrade = 23, ItemElementEnchant = 24, BuJeogUse = 25, EightStoneCombine = 26, EightStoneRegist = 27,
           QuickSlotAuto = 28, SaveSetting = 29, ItemMake = 30, Party = 31, PartyTarget = 32, GetMunpaList = 33,
           GetMunpaMemberList = 34, GetMunpaRequestList = 35, MunpaIntroView = 36, MunpaProcess = 37,
           MunpaFoundation = 38, GetMunpaInfo = 39, MunpaIntroNotice = 40, QuestProcess = 41, Resurrection = 42,
           GetRestoreData = 43, Restore = 44, BuyCashShop = 45, GetCashShopLockerList = 46, CashShopLockerOut = 47,
           GetMailList = 48, GetNoteList = 49, GetMail = 50, ExchangeProcess = 51, NoteDel = 52, NoteRead = 53,
           UserBlock = 54, NoteSend = 55, GetUserBlockList = 56, GetFriendList = 57, Friend = 58, GetWhisperUnique = 59,
           Attend = 60, GetEventList = 61, EventReward = 62, BujeouAutoUse = 63, GetDogamList = 64, DogamRegist = 65,
           ItemLock = 69, GetKillingBookList = 70, SetPKMsg = 71, KillingRevenge = 72, GetDungeonInfo = 73,
           DungeonStart = 74, DungeonOut = 75, ItemDelete_Bundle = 76, ItemScrap_Bundle = 77, MunpaBuffUpgrade = 78,
           GetMunpaHistory = 79, MainPotionRegist = 80, Web_Rank_Lv = 81, Web_Rank_Pk = 82, Web_Rank_LTPk = 83,
           CP_CastleInfo = 84, CP_CastleChallengeInfo = 85, CP_CastleProcess = 86, CP_CastleUpgradeInfo = 87,
           CP_MercenaryList = 88, CP_MercenaryRecruitList = 89, CP_MercenaryRewardList = 90, Coupon = 91,
           TradeSearch = 92, GetServerList = 93, CashConfirm = 94, StorageSort = 95, GetSuJibList = 96,
           SuJibRegist = 97, SinSu_Combine = 98, SinSung_Buyeo = 99, Apply_SinSung_Buyeo = 100, SinSu_QuickSlot = 101,
           SinSu_Summon = 102, CP_MercenaryRequestList = 103, CP_Tax = 104, Relic_List = 105, Relic_Hunnap = 106,
           Relic_Open = 107, NpcBuff = 108, RestoreEventProcess = 109, Quiz_InOut = 110, TrainingInfo = 111,
           TrainingTry = 112, AuctionEvent = 113, ItemMultiUpgrade = 114, Redraw = 115, CP_CHAT_WARP = 116,
           Camp_RankList = 117, Camp_Info = 118, Training = 119, Training_List = 120, Training_Detail = 121,
           Training_Auction = 122, Training_Setting = 123, Training_Setting_Intro = 124, AutoClient = 125,
           Connect = 126, Disconnect = 127, UI_CashItem_Warp_Warp = 128, DISPOSITION_CHANGE = 129, SinSuExpUp = 130,
           SinSuScrap = 131, SinSuSelect = 132, SinsuStarUp = 133, BossArea_Request_PlayerInfo = 134,
           BossArea_Request_BossInfo = 135, BossArea_Request_BuyTicket = 136, BossArea_Request_Enter = 137,
           BossArea_Request_Out = 138, Aatar_Engrave = 139, MonsterDogamCollect = 140, MonsterDogamReceive = 141,
           Awakening = 142, SoulFire = 143, SoulFireOnOff = 144, RelicOpen = 145, EquipZodiacStone = 146,
           AutoEquipZodiacStone = 147, SkillExpUp = 148, SkillProficiencyReset = 149, Alchemy = 150, PreSetChange = 151,
           PreSetOpen = 152, Fortune = 153, Clone = 154, Mapae = 155, SkinChange = 156, Station = 157, UIOpen = 158,
           SeasonPass = 159, MunpaSymbolChange = 160, ItemElementEnchantProtect = 161, VillainList = 162,
           VillainWarp = 163, CharacterCreateCheck = 164, SoulFireDetail = 165, TranscendenceItem = 166,
           CastleProcess = 167)

namespace UIManager {
// While a reason is held, a cover takes all taps, and the back key does nothing. A sender adds its reason; whoever calls
// a reply's handler clears them all afterwards, whether it failed or not, unless it was asked for without the cover.
void UILock_On(UILock reason);      // of the request that has just gone out
void UILock_Hold(UILock reason);    // without the cover: the player goes on while what the client sent by itself waits
void UILock_Off(UILock reason);     // this one; the cover stays while others are held
void UILock_Off();                  // all
void UILock_AllOff();               // takes the cover away, the reasons stay
void UILock_Lock(uint16_t holder);  // holders of the cover without a reason
void UILock_Unlock(uint16_t holder);
bool busyOverlayShown();
void LockDebug();  // writes the held reasons to the log
}  // namespace UIManager

namespace PlayerControl {
extern State<std::set<UILock>> UILockSet;  // the held reasons
bool IsUILocked();
bool IsUILockedWithoutNone();
}  // namespace PlayerControl
