#pragma once
#include "features/guild/UICon_Munpa.h"

class ListItem_Munpa_Raid : public ListItem {
 public:
  WIDGETS(Image_Bg, Text_Name, Text_Grade)
  CLICKS(ClickListItem, ClickRewardList)
  void ClickListItem() override;
  void ClickRewardList();
};
class MunpaRaidCon : public GuildPanel {
 public:
  Rows<ListItem_Munpa_Raid> List_Raid{this, "List_Raid", {.perLine = 3, .row = {525, 310}}};
  CLICKS(ClickWorldBattle)
  void ClickWorldBattle();
  void onBuilt() override;
  void onDisabled() override;
  void refresh() override;
};

// The dungeons of the guild's castle.
class ListItem_MunpaDungeon : public ListItem {
 public:
  WIDGETS(Image_UIBg, Text_Title, Text_BasicTime, _Text_EnterCount, Image_Lock, Text_Lock)
  CLICKS(ClickListItem, ClickRewardList)
  void ClickListItem() override;
  void ClickRewardList();
  void show(int dungeon);
};
class MunpaDungeonCon : public GuildPanel {
 public:
  Rows<ListItem_MunpaDungeon> _List_MunpaDungeon{this, "_List_MunpaDungeon", {.perLine = 3, .row = {525, 340}}};
  void onBuilt() override;
  void askServer() override;
  void refresh() override;
};
