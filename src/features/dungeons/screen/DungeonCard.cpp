#include "features/dungeons/screen/DungeonCard.h"

#include "core/Costs.h"
#include "core/Items.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "data/dungeons/TextData_BossRaidInfo.h"
#include "data/dungeons/TextData_DPSDungeonInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/dungeons/DungeonMessages.h"
#include "features/dungeons/Dungeons.h"
#include "features/inventory/UseItem.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/UIManager.h"

namespace {
const TextData_SpecialDungeonInfo& table() { return TextDataHolder::GetTextData_SpecialDungeonInfo(); }
const TextData_BossRaidInfo& raids() { return TextDataHolder::GetTextData_BossRaidInfo(); }
constexpr const char* remembered = "DungeonIndex";

const _TextData_SpecialDungeonInfo* firstFloor(Enum_DungeonType type, int dungeon) {
  const auto* dungeons = table().GetDungeonInfo(int(type));
  const auto* floors = dungeons ? dungeons->find(dungeon) : nullptr;
  return floors ? (*floors)->find(1) : nullptr;
}
std::string hoursOf(const _TextData_SpecialDungeonInfo& row, bool broken) {
  return table().GetStr_LocalDungeonTime(row.iDungeon_StartH, row.iDungeon_StartM, row.iDungeon_EndH, row.iDungeon_EndM,
                                         broken);
}
}  // namespace

void DungeonCard::show(int dungeon) {
  const auto* row = firstFloor(kind().type, dungeon);
  if (!row) return object().hide();
  DataKey = dungeon_ = dungeon;
  difficulty_ = dungeons::difficultyOf(remembered, dungeon);
  const bool choice = table().GetDungeonDifficultyChange(dungeon);
  if (kind().type == Enum_DungeonType::Dungeon)
    if (const auto* chosen = table().GetDungeonInfoByDifficulty(kind().type, dungeon, difficulty_)) row = chosen;
  Image_Lock.hide();
  Text_Title = row->strDungeon_MapName;
  Image_UIBg.sprite(row->strDungeon_UIBg);
  const bool open = dungeons::isOpen(*row);
  showTimes(*row, open);
  if (kind().closes && !open) lock(hoursOf(*row, true));
  if (player::level() < row->iDungeon_LimitLevel) lock(fmt::format("입장 허용 레벨 : {}", row->iDungeon_LimitLevel));
  showDifficulty(choice, difficulty_);
}

void DungeonCard::showTimes(const Row& row, bool open) {
  const bool hours = dungeons::hasHours(row);
  const bool charged =
      row.iDungeon_Charging_Item != 0 && TextDataHolder::GetTextData_ItemInfo().find(row.iDungeon_Charging_Item);
  if (charged && !kind().charges) {
    BasicTimeCon.hide();
    return UseTimeCon.hide();
  }
  BasicTimeCon.show();
  const bool special = kind().type == Enum_DungeonType::Dungeon;  // one line for either
  if (special) Text_BasicTimeT = tr(hours ? "UI.SPECIAL_DUNGEON.PLAY_TIME" : "UI.SPECIAL_DUNGEON.BASE_TIME");
  UseTimeCon.shown(hours || kind().type == Enum_DungeonType::Lawnessless);
  Text_UseTime = hoursOf(row, true);
  dungeons::colored(Text_UseTime, open);
  if (special && hours) {
    Text_BasicTime = hoursOf(row, true);
    dungeons::colored(Text_BasicTime, open);
  } else {
    dungeons::showLeft(Text_BasicTime, GameMain::dic_SD_BasicRemainT_Sec.get(dungeon_), kind().charges);
  }
  if (!kind().charges) return;
  Text_ChargeTimeT = charged ? "충전 시간" : special ? "" : tr("UI.SPECIAL_DUNGEON.CHARGE_TIME_NO");
  Button_ChargeTime.shown(charged);
  Text_ChargeTime.shown(charged);
  dungeons::showLeft(Text_ChargeTime, GameMain::dic_SD_ChargeRemainT_Sec.get(dungeon_));
  _EventDate.shown(row.uEventEndTimestamp != 0);
  if (row.uEventEndTimestamp == 0) return;
  const auto end = GameMain::GetDateTime_ByLocal(row.uEventEndTimestamp);
  const auto day = std::chrono::floor<std::chrono::days>(end);
  const std::chrono::year_month_day date(day);
  const std::chrono::hh_mm_ss time(end - day);
  _EventDateText = fmt::format("{}월 {}일\n{}시 {}분까지", unsigned(date.month()), unsigned(date.day()),
                               time.hours().count(), time.minutes().count());
}

void DungeonCard::showDifficulty(bool choice, int difficulty) {
  _Button_Difficult.shown(choice);
  _DifficultText = tr(fmt::format("UI.DUNGEON.DIFFICULTY.{}", difficulty));
  _Eff_Difficult.shown(choice && difficulty != 0);
}
void DungeonCard::lock(const std::string& why) {
  Text_Lock = why;
  Image_Lock.show();
}

void DungeonCard::ClickListItem() {
  if (!Image_Lock.shown()) UIManager::Confirm_DungeonInfo(dungeon_, difficulty_);
}
void DungeonCard::ClickDifficultyChange() {
  if (!table().GetDungeonDifficultyChange(dungeon_)) return;
  UIManager::closeAsides();  // the list of what the other difficulty brings
  dungeons::setDifficulty(remembered, dungeon_, difficulty_ == 0 ? 1 : 0);
  show(dungeon_);
}
void DungeonCard::ClickRewardList() {
  const auto* last = table().m_dic_SpecialDungeon_LastFloor.find(dungeon_);
  if (!last) return;
  const Enum_DungeonType type = kind().type;
  if (type == Enum_DungeonType::Cooper || type == Enum_DungeonType::Lawnessless) {
    UIManager::Confirm_DropItemCooperate(dungeon_);
    return;
  }
  const auto* row = table().GetDungeonInfoByDifficulty(type, dungeon_, difficulty_);
  UIManager::Confirm_DropItem(row ? row->iDungeon_DropListID : (*last)->iDungeon_DropListID);
}

// An item brings more time. Of several the player says how many.
void DungeonCard::ClickCharge() {
  const auto* row = firstFloor(kind().type, dungeon_);
  if (!row || row->iDungeon_Charging_Item == 0) return;
  if (GameMain::IsWorldServer) return UIManager::WorldBlockedAlarm();
  const auto item = GameMain::owned(GameMain::GetItemUnique(row->iDungeon_Charging_Item));
  if (!item || item.item->qtx < 1) return tell(tr("UI.DUNGEON.RECHARGEITEM.SHORTAGE.WARNING"));
  constexpr int several = 3;  // of this type as many as he likes are used at once
  if (item.item->qtx > 1 && item.row->iItem_BaseType == several) {
    UIManager::Confirm_ItemUse_Qtx(item.item->unique, *item.item);
    return;
  }
  ask(*this, tr("UI.ConFirm.ItemUse"),
      [unique = item.item->unique] { NetworkProcess::SendItemUse_New({.unique = unique}); });
}

// --- the dungeon that counts damage

void ListItem_DPSDungeon::showTimes(const Row&, bool) {
  const auto* dungeon = TextDataHolder::GetTextData_DPSDungeonInfo().m_dicTextData_DPSDungeonInfo.find(dungeon_);
  Text_UseTimeT = tr("UI.Dungeon.RemainCount");
  Text_UseTime = fmt::format("{} / {}", int(GameMain::DPSDungeonEnterCnt), dungeon ? dungeon->iEntrance_Count : 0);
}
void ListItem_DPSDungeon::ClickListItem() {
  const auto* row = firstFloor(kind().type, dungeon_);
  if (!row || Image_Lock.shown()) return;
  UIManager::ConfirmWin_Cost_Ex("입장 비용", row->iDungeon_Cost, tr("UI.Confirm.Cost.Money"), GameMain::money,
                                Asker(*this).hears([dungeon = dungeon_](bool yes) {
                                  if (yes) NetworkMain::DungeonStart(dungeon, 1);
                                }),
                                tr("UI.Confirm.Cost.Notice"), tr("UI.Dungeon.Confirm_Enter"), "", enum_CostType::Coin,
                                enum_CostType::Coin);
}
void ListItem_DPSDungeon::ClickRewardList() { UIManager::Confirm_DPSDungeonRankList(); }

// --- boss raids

namespace {
constexpr const char* rememberedRaid = "BossRaid";
}
void ListItem_BossRaid::show(int raid) {
  const auto* floors = raids().GetDungeonInfo(raid);
  const auto* row = floors ? floors->find(1) : nullptr;
  if (!row) return object().hide();
  DataKey = dungeon_ = raid;
  difficulty_ = dungeons::difficultyOf(rememberedRaid, raid);
  Image_Lock.hide();
  Text_Title = row->strBoss_Name;
  Image_UIBg.sprite(row->strBoss_Image);
  const int highest = GameMain::bossRaidEnterableFloor;
  _Text_EnterFloor = highest < 1 ? "-" : fmt::format("{}층", highest);
  if (player::level() < row->iDungeon_LimitLevel) lock(fmt::format("입장 허용 레벨 : {}", row->iDungeon_LimitLevel));
  showDifficulty(raids().GetDungeonDifficultyChange(raid), difficulty_);
}
void ListItem_BossRaid::ClickListItem() {
  if (!Image_Lock.shown()) UIManager::Confirm_BossRaidInfo(dungeon_, difficulty_);
}
void ListItem_BossRaid::ClickRewardList() {
  const auto* row = raids().GetDungeonInfoByDifficulty(dungeon_, difficulty_);
  if (!row) row = raids().m_dic_BossRaidDungeon_LastFloor.find(dungeon_);
  if (row) UIManager::Confirm_DropItem(row->iDungeon_DropListID);
}
void ListItem_BossRaid::ClickDifficultyChange() {
  if (!raids().GetDungeonDifficultyChange(dungeon_)) return;
  UIManager::closeAsides();
  dungeons::setDifficulty(rememberedRaid, dungeon_, difficulty_ == 0 ? 1 : 0);
  show(dungeon_);
}
