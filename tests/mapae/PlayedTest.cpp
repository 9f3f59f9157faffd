// A newcomer with his first tablets, on the local operator's server.
#include "core/AddedEffects.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "features/mapae/UICon_Mapae.h"
#include "login/Played.h"
#include "ui/hud/Menu.h"
#include "ui/hud/Toggles.h"
#include "world/characters/Character.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"

namespace {
class PlayedTablets : public Played {
 protected:
  static int64_t health() { return PlayData::_Stat.GetStat64(BALANCE_POWER_PARTS64::HP); }
  void visit(int tab) {
    if (auto* open = shown<UICon_Mapae>()) open->Close();
    BaseScreenUI::UIOpen(enum_UICon::UICon_Mapae);
    ASSERT_TRUE(until([] { return shown<UICon_Mapae>() && !PlayerControl::IsUILocked(); }));
    click<UICon_Mapae>("ClickMainTab", tab);
    ASSERT_TRUE(until([] { return !PlayerControl::IsUILocked(); }));
  }
};

TEST_F(PlayedTablets, WhatIsWornAndRaisedCountsAtOnce) {
  visit(UICon_Mapae::Info);
  const int64_t before = health();
  const int power = PlayData::power(ContentsPower::Mapae);
  click("ClickAllAutoEquip");
  ASSERT_TRUE(until([] { return tablets::inSlot(1) != 0 && !shown<UICon_Mapae>()->InfoCon->isAutoEquipActivating(); }));
  look("tablets-worn");
  EXPECT_GT(health(), before);
  EXPECT_GT(PlayData::power(ContentsPower::Mapae), power);
  const int worn = tablets::inSlot(0);

  visit(UICon_Mapae::GrowUp);
  constexpr int black = 2;
  shown<UICon_Mapae>()->pick(black);
  live(0.5);
  look("tablets-growth");
  const int64_t money = GameMain::money;
  const int pieces = GameMain::mapaePiece;
  click("ClickAutoUpgrade", in<MapaeGrowUpCon>());
  live(0.5);
  click("ClickAutoUpgrade", in<Control_MapaeAutoGrowUp>());
  ASSERT_TRUE(until([] { return tablets::dataOf(black).iMapae_Level > 1; }));
  click<Control_MapaeAutoGrowUp>("Close");
  live(3);
  EXPECT_LT(GameMain::money, money);
  EXPECT_EQ((money - GameMain::money) / 300 * 15, pieces - GameMain::mapaePiece);  // each step was paid once

  visit(UICon_Mapae::Appearance);
  shown<UICon_Mapae>()->pick(black);
  live(1);
  look("tablets-looks");
  click("ClickEquipSkin");
  ASSERT_TRUE(until([] { return GameMain::imapae_Skin == black; }));
  click<UICon_Mapae>("Close");
  EXPECT_EQ(tablets::inSlot(0), worn);
  NetworkProcess::SendRide(1);
  ASSERT_TRUE(until([] { return player::rides(); }));
  live(3);
  look("tablets-horse");
  EXPECT_EQ(FieldObjectManage::me()->_ModelSocket->_Model->horse, "Horse_02");
  for (const auto& [unique, one] : FieldObjectManage::liveFieldDic)
    if (auto* who = FieldObjectManage::as<Character>(unique); who && who->GetName() == "돌쇠") {
      EXPECT_EQ(who->_ModelSocket->_Model->horse, "Horse_03");
      EXPECT_TRUE(who->_FlagModelSocket->_Model);
      return;
    }
  ADD_FAILURE() << "nobody else rides";
}

TEST_F(PlayedTablets, ALostLineLeavesNoGapBetweenThem) {
  constexpr int level = 12, town = 1001;
  order(level, 30);
  visit(UICon_Mapae::Info);
  click("ClickAllAutoEquip");
  live(0.3);
  losesHisLine(town);
  EXPECT_EQ(tablets::inSlot(2), 0) << "the one before it is still empty";
  visit(UICon_Mapae::Info);
  click("ClickAllAutoEquip");
  EXPECT_TRUE(until([] { return tablets::inSlot(4) != 0; }, 5));
  EXPECT_NE(tablets::inSlot(1), 0);
}

TEST_F(PlayedTablets, TheBackKeyAnswersTheNoticeOfALineLostWhileOneIsRaised) {
  constexpr int black = 2;
  visit(UICon_Mapae::GrowUp);
  shown<UICon_Mapae>()->pick(black);
  live(0.5);
  click("ClickAutoUpgrade", in<MapaeGrowUpCon>());
  live(0.5);
  const int pieces = GameMain::mapaePiece;
  click("ClickAutoUpgrade", in<Control_MapaeAutoGrowUp>());
  ASSERT_TRUE(until([=] { return GameMain::mapaePiece < pieces && !PlayerControl::IsUILocked(); }));
  server.cut();
  ASSERT_TRUE(until([] { return shown<UICon_ConfirmWin_ConnectType>(); }));
  live(3);  // the next attempt would be due
  back();
  live(0.5);
  EXPECT_FALSE(shown<UICon_ConfirmWin_ConnectType>());
}

TEST_F(PlayedTablets, FiveBecomeOne) {
  order(10, 100'000);
  visit(UICon_Mapae::GrowUp);
  click("ClickMapaeListTab", 1);
  GameMain::dicMapae_HoldData[1].iMapae_Level = 5;  // the operator knows better
  for (const int one : {4, 5, 6, 7, 1}) shown<UICon_Mapae>()->pick(one);
  live(0.5);
  look("tablets-evolution");
  click("ClickUpgrade", in<MapaeGrowUpCon>());
  live(0.5);
  click("ClickConfirmEvolution");
  live(5);
  EXPECT_EQ(GameMain::dicMapae_HoldData.get(4).iMapae_Cnt, 2);
  EXPECT_FALSE(PlayerControl::IsUILocked());
}
}  // namespace
