// Everything that the player is and owns, as it comes on entering the world.
#include "core/Beasts.h"
#include "core/Buffs.h"
#include "core/Castles.h"
#include "core/CharacterMessages.h"
#include "core/Clones.h"
#include "core/Collections.h"
#include "core/Counts.h"
#include "core/Dungeons.h"
#include "core/FieldHooks.h"
#include "core/Growth.h"
#include "core/Hub.h"
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/MainProcess.h"
#include "core/Party.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Settings.h"
#include "core/Shops.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "data/books/TextData_MonsterDogamInfo.h"
#include "data/companions/TextData_ZodiacStoneInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/base/Log.h"
#include "net/DetailWords.h"
#include "net/packets/Player.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/badges/ItemBadges.h"
#include "ui/framework/UIManager.h"
#include "ui/services/CanvasManager.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using Info = SP_MyCharacterInfo_New;

void takeSkills(const Info& info) {
  GameMain::holdSkill.clear();
  const auto& rows = TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New;
  for (const SkillServerInfo_New& one : info.Skills) {
    const int index = int(one.iSkillDetail & 0xFFFF), level = int(one.iSkillDetail >> 16);
    if (rows.contains(index) && !GameMain::holdSkill.contains(index))
      GameMain::holdSkill.add(index, {.iSkillIndex = index,
                                      .iSkillLevel = level,
                                      .iSkillProficiencyLevel = one.i32Proficiency,
                                      .iSkillExp = one.iSkillExp});
  }
  GameMain::quickSlotSkill.clear();
  GameMain::quickSlotPassiveSkill.clear();
  for (int i = 0; i < 6; ++i) GameMain::quickSlotPassiveSkill[i] = 0;
}

void takeStones(const Info& info) {
  const auto& rows = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo;
  GameMain::_dic_Zodiac_HoldData.clear();
  for (const ZodiacStone_Info& one : info.ZodiacStone) {
    if (!rows.contains(one.iZodiacIndex)) continue;
    if (GameMain::_dic_Zodiac_HoldData.contains(one.iZodiacIndex))
      Log::error("십이지패 중복 데이터. 인덱스: {}", one.iZodiacIndex);
    else
      GameMain::_dic_Zodiac_HoldData.add(one.iZodiacIndex, {one.iZodiacIndex, countOf(one.iZodiacCount)});
  }
  GameMain::_list_Zodiac_RegistData.clear();
  for (const int32_t stone : info.EquipZodiacStone)
    GameMain::_list_Zodiac_RegistData.push_back(rows.contains(stone) ? stone : 0);
  GameMain::_list_Zodiac_RegistData.push_back(info.BonusZodiacStone);
}

void takeMonsterBook(const Info& info) {
  for (const int32_t group : info._i32MonsterCollectionGroupReward)
    GameMain::monsterDogamGroupInfo.add(int(uint32_t(group) >> 16), (group & 0xFFFF) != 0);
  TextData_MonsterDogamInfo& book = TextDataHolder::GetTextData_MonsterDogamInfo();
  book.forgetPlayer();
  for (const uint32_t one : info._ui32MonsterCollection)
    if (auto* monster = book.m_dicTextData_MonsterInfo.find(int(one >> 16))) {
      monster->iCollectedCount = int(one & 0xFF);
      monster->bReceive = (one >> 8 & 0xFF) != 0;
    }
}

void takeState(const Info& info) {
  GameMain::accessTime = info.dwEventAccessSumTime;
  GameMain::_List_CloneUnique.clear();  // others get these numbers now
  GameMain::accessTimeGetTimeStamp = GameMain::GetTImestampNowRealTime();
  PlayData::_CharUnique = info.dwCharacterUnique;
  PlayData::_LastSuho = info.i32LastSuho;
  PlayData::_LastTransform = info.i32LastTransform;
  PlayData::_iPresetCount = info.i32PresetCount;
  PlayData::_iPresetNumber = countOf(info.applyingItemSet);
  PlayData::KillCnt = info.killCnt;
  PlayData::Tendency = info.tendency;
  PlayData::ExConvictCnt = info.exConvictCnt;
  GameMain::expPoint = info.expPoint;
  hud::saveModeMoney(int64_t(uint64_t(info.money) - uint64_t(GameMain::money)));
  GameMain::money = info.money;
  GameMain::mileage = info.mileage;
  GameMain::dangun = info.dangun;
  GameMain::igroupServerID = info.iGroupServerID;
  GameMain::iWorldCastleBuff = info.iWorldCastleBuff;
  GameMain::restore = (info.dwBitOnOff & 1) != 0;
  GameMain::review = (info.dwBitOnOff & 4) != 0;
  GameMain::bujeogAuto = 1;
  GameMain::tutorial = true;
  GameMain::dungeonEndTimeStamp = GameMain::dungeonEndTimeStamp_Charge = 0;
  PlayData::_SoulFireOn = false;  // the server tells it when it burns
  GameMain::tradeFavorite.clear();
  for (const int32_t one : info._i32TradeFavorite)
    if (one != 0) GameMain::tradeFavorite.push_back(one);
  GameMain::SetServerTime(info.dwServerTimeStamp);
}

// His body is made once, and kept. When another character is chosen, it forgets the last one: the next one's quests
// come before he does.
const bool another = (onReset(Life::Character,
                              [] {
                                PC* const kept = FieldObjectManage::myPC.get();
                                if (kept)
                                  kept->Level = 0, kept->grade_4725K = {}, kept->munpaInfo = {}, kept->IsPkOn = false;
                              }),
                      true);
// On each entry he gets the number that the server gives him there.
PC& takeBody(FieldId unique) {
  if (PC* known = FieldObjectManage::myPC.get()) {
    CanvasManager::CanvasOut(known->unique);
    FieldObjectManage::liveFieldDic.erase(known->unique);
    FieldObjectManage::RemoveAllFieldObject();
    known->unique = unique;
    FieldObjectManage::add(*known);
    known->ClearApplyBuff();
    known->ClearApplyBujeog();
    known->ClearApplyShort();
    known->ClearSetSummonSinSu();
    PlayData::SinsuInfo = {}, PlayData::TransformInfo = {};  // their time may have ended while his line was lost
    PlayData::buffsChanged.tell();
    if (!GameMain::dicPartyMember.empty()) party::PartyNone();  // the server tells him anew
    return *known;
  }
  PC& made = FieldObjectManage::makePC();
  made.object().setParent(&GameMain::instance->object());  // no change of scene takes him along
  made.InitLiveData();
  made.object().hide();  // until the map has him
  made.unique = unique;
  FieldObjectManage::myPC = made;
  FieldObjectManage::add(made);
  return made;
}
}  // namespace

void FieldObjectManage::CreateMyCharacter_New(const SP_MyCharacterInfo_New& info) {
  PC& me = takeBody(info.dwFieldUnique);
  me.myType = CharacterType::YOU;
  me.isFlagOn = info._bHorseFlag;
  PlayerControl::Init();
  GameMain::bInit = false;  // the main screen asks for the rest, as it may have changed since he was last here
  takeState(info);
  GameMain::takeOver(info);
  shop::takeLimits(info.NpcShopInfo_LimitData);
  takeSkills(info);
  takeStones(info);
  takeMonsterBook(info);
  GameMain::dic_GyeongMaek.clear();  // it is asked for anew
  GameMain::listGyeongMaekAttain.clear();
  me.Level = countOf(info.level);
  me.SetPCInfo(info._PC_Info, info.dwFieldUnique);
  me.SetKWANGSALIcon(info._PC_Info._bVillain);
  me.SetCharacteInfo(JOB_TYPE(GameMain::BitSplitter_Right(info._PC_Info.dwDetail, 5, 4)),
                     GENDER_TYPE(info._PC_Info.dwDetail & 1));
  NetworkProcess::StatAtEntry(info.balanceInfo);
  me.setAtkSpeed(GameMain::GetAdjustedAtkSpeed(float(PlayData::_Stat.AtkSpeed)));
  me.currentHP = std::min<int64_t>(me.currentHP, PlayData::_Stat.MaxHp);
  me.currentMP = std::min<int64_t>(me.currentMP, PlayData::_Stat.MaxMp);
  me.SetPlayerController();
  me.SetHp(), me.SetMp();
  BadgeManager_New::StartServerSet(info.dwBadgeInfo);
  BadgeManager_New::ClearList_InvenBadgeUnique(true, false);
  if (me.showTrans) me.RevertCharTransform(me.unique, me.pcOriginIndex);
  if (me.showSinsu) me.ClearSetSummonSinSu();
  CanvasManager::CanvasIn(me.unique);
  FieldObjectManage::changed.tell(me);
}
