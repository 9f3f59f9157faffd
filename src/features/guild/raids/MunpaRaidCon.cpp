#include "features/guild/raids/MunpaRaidCon.h"

#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "data/castle/TextData_CastleDungeonInfo.h"
#include "data/guild/TextData_MunpaRaid.h"
#include "engine/scene/Follow.h"
#include "features/dungeons/Dungeons.h"
#include "features/dungeons/castle/CastleDungeonMessages.h"
#include "features/guild/worldbattle/UICon_WorldBangPa.h"
#include "ui/dialogs/FeatureWindows.h"

GUILD_PANEL(MunpaRaidCon, "MunpaRaidCon")
GUILD_PANEL(MunpaDungeonCon, "MunpaDungeonCon")

namespace {
const auto& raids() { return TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo_Each; }
const auto& castleDungeons() { return TextDataHolder::GetTextData_CastleDungeonInfo().m_dicTextData_CastleDungeonInfo; }
}  // namespace

void ListItem_Munpa_Raid::ClickListItem() { UIManager::Confirm_MunpaRaidInfo(int(DataKey), 0); }
void ListItem_Munpa_Raid::ClickRewardList() { UIManager::Confirm_DropItemMunpaRaid(int(DataKey)); }

void MunpaRaidCon::onBuilt() {
  List_Raid.fill([](ListItem_Munpa_Raid& line, int i) {
    const auto& [raid, row] = *std::next(raids().begin(), i);
    line.DataKey = raid;
    line.Image_Bg.sprite(row->strDungeon_ImageName);
    line.Text_Name = row->strDungeon_BossName;
    line.Text_Grade = fmt::format("{}등급", row->iSpawnRank);
  });
}
void MunpaRaidCon::onDisabled() { UIManager::UIClose(enum_UICon::UICon_Confirm_MunpaRaid); }  // he may be exiled
void MunpaRaidCon::ClickWorldBattle() { openScreen<UICon_WorldBangPa>(); }
void MunpaRaidCon::refresh() { List_Raid.keep(raids().size()); }

// --- the castle's dungeons

void ListItem_MunpaDungeon::show(int dungeon) {
  const auto& first = castleDungeons().at(dungeon).begin()->second;
  const CastleDungeonData* its = GameMain::Dic_CastleDungeonTime.find(dungeon);
  DataKey = dungeon;
  Text_Title = first.strCastleDungeon_MapName;
  Image_UIBg.sprite(first.strCastleDungeon_MapImage);
  _Text_EnterCount = its ? std::to_string(its->iDungeon_OpenCount) : "-";
  dungeons::colored(_Text_EnterCount, its);
  Image_Lock.shown(its && its->iDungeon_Lock == 0);
  Text_Lock = tr("UI.MUNPA_DUNGEON.RANK_ERROR");
  const uint32_t end = its ? its->uDungeonTime : 0;
  dungeons::colored(Text_BasicTime, end > GameMain::GetTImestampNowRealTime());
  countdown(
      Text_BasicTime, end, [this] { dungeons::showLeft(Text_BasicTime, 0); },
      [](uint32_t left) { return left > 0 ? UIManager::GetTimeStr_Remain(left, false) : "-"; });
}
void ListItem_MunpaDungeon::ClickListItem() {
  if (!Image_Lock.shown()) UIManager::Confirm_CastleDungeonInfo(int(DataKey));
}
void ListItem_MunpaDungeon::ClickRewardList() {
  UIManager::Confirm_DropItem(TextDataHolder::GetTextData_CastleDungeonInfo().GetDropListIndex(int(DataKey)));
}

void MunpaDungeonCon::onBuilt() {
  _List_MunpaDungeon.fill(
      [](ListItem_MunpaDungeon& line, int i) { line.show(std::next(castleDungeons().begin(), i)->first); });
  follow(*this, dungeons::castleDungeonsChanged, [this] { refresh(); });
}
void MunpaDungeonCon::askServer() {
  if (!castleDungeons().empty()) NetworkMain::SendCastleDungeonInfo(castleDungeons().begin()->first);
}
void MunpaDungeonCon::refresh() { _List_MunpaDungeon.keep(castleDungeons().size()); }
