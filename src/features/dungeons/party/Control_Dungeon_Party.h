#pragma once
#include "features/dungeons/Dungeons.h"
#include "net/packets/Dungeons.h"
#include "ui/framework/TabPanel.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

struct _TextData_PartyDungeon;

class ListItem_PartyDungeon : public ListItem {
 public:
  WIDGETS(image_BossBG, image_BossImage, image_BossEdge, text_BossName, text_Need_Ticket, text_Least_MyungHo,
          text_CanDay)
  CLICKS(ClickListItem)
  void ClickListItem() override;
  Vec2 ownSize() const override { return {530, 176}; }
};

// What a dungeon for the party asks and gives, at each difficulty.
class Control_BossInfo : public View {
 public:
  WIDGETS(Text_Need_MyungHo, Text_Stage_Time, Text_ItemInfoTopName, Btn_Start)
  Widgets Text_Difficulty{this, "Text_Difficulty", 3}, list_Stage_Info{this, "list_Stage_Info", 5},
      Text_Stage_Name{this, "Text_Stage_Name", 5}, Text_Stage_Goal{this, "Text_Stage_Goal", 5};
  Children<ItemIcon_New> list_ItemIcon{this, "list_ItemIcon", 5, {124, 124}};
  CLICKS(ClickDifficulty, ClickStart, ItemInfoOpen)

  void BossInfoSet(int dungeon, int difficulty);
  void ClickDifficulty(int difficulty);
  void ClickStart();
  void ItemInfoOpen();

 private:
  int dungeon_ = 0, difficulty_ = 1;
};

class ListItem_PartyPlayer : public View {
 public:
  WIDGETS(text_PlayerMyungHo, text_PlayerName, text_PlayerMunPa, text_PlayerState, image_ResponsFill, image_BanPaIcon)
  void Setting(const PartyDungeonMemberInfo& member);
  void StateSetting(int state);
  CharId player;
  Vec2 ownSize() const override { return {830, 100}; }
};

// The party gets ready: who has said so, and the button to go.
class Control_CreatePartyDungeon : public UICon {
 public:
  WIDGETS(Image_BossBG, Image_BossImage, Image_BossEdge, Text_BossName, Text_Need_Ticket, Text_Least_MyungHo,
          Text_CanDay, Btn_Start)
  Children<ListItem_PartyPlayer> list_PartyPlayer{this, "list_PartyPlayer", 4, {830, 100}};
  CLICKS(StartPartyDungeon)

  using UICon::Open;
  void Open(const _TextData_PartyDungeon& dungeon, const Array<PartyDungeonMemberInfo, 4>& members);
  void PlayerStateSetting(int result, CharId player);
  void StartPartyDungeon();
  void refused() { gathers_ = activeSelf(); }  // they don't go after all
  void calledOff();
  void Close() override;  // calls it off

 private:
  bool gathers_ = false;  // the others are asked, and wait for the start
};

// The tab of the parties' dungeons.
class Control_Dungeon_Party : public TabPanel {
 public:
  WIDGETS(Image_PartyDungeonTicket, Text_Have_Ticket)
  Rows<ListItem_PartyDungeon> ListItem_PartyDungeons{this, "ListItem_PartyDungeons", {.row = {530, 176}}};
  Child<Control_BossInfo> control_BossInfo{this, "control_BossInfo"};
  Child<Control_CreatePartyDungeon> control_CreatePartyDungeon{this, "control_CreatePartyDungeon"};

  void onBuilt() override;
  void fill() override;
  void choose(int dungeon);
  void getReady(const SP_PARTY_DUNGEON_SETTING& reply);

 private:
  std::vector<const _TextData_PartyDungeon*> listed_;
};
