// What a guild's master does for it, with the local operator.
#include "core/AddedEffects.h"
#include "core/Countdown.h"
#include "core/Dungeons.h"
#include "core/Guild.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/Quests.h"
#include "engine/draw/Picture.h"
#include "engine/services/Files.h"
#include "features/dungeons/inside/BSUI_DugeonInfo.h"
#include "features/guild/UICon_Munpa.h"
#include "features/guild/buffs/MunpaBuffInfoCon.h"
#include "features/guild/marks/Control_MunpaMarkChange.h"
#include "features/guild/raids/Control_MunpaRaid_Info.h"
#include "features/guild/raids/MunpaRaidCon.h"
#include "features/guild/raids/Raids.h"
#include "features/guild/worldbattle/UICon_WorldBangPa.h"
#include "features/saving/OfflineWindows.h"
#include "login/Played.h"
#include "net/session/Connection.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/web/GuildMarks.h"
#include "support/Toasts.h"
#include "ui/hud/Toggles.h"

namespace {
class Master : public Played {
 protected:
  enum Tab { Missions = 3, Buffs, Raids, Management };
  Master() { shareGuildMarks(web, server); }
  template <class Use>
  auto itsGuild(Use use) {
    return server.with([use](GameServer::World& world) {
      return use(*sandbox::guildOf(*world.playerOf(world.named("홍길동")->unique)));
    });
  }
  void SetUp() override {
    Played::SetUp();
    enum { Money = 10, Level = 12 };
    order(Money, 200'000);
    order(Level, 100);
    NetworkMain::SendPacket(CP_Munpa_Make{.strName = "새벽문"});
    live(1);
    itsGuild([](sandbox::Guild& its) {
      its.level = 5;
      its.coins = 100'000;
      its.diamonds = 10'000;
      return 0;
    });
    UIManager::UIOpen(enum_UICon::UICon_Munpa);
    live(1);
  }
};

TEST_F(Master, BuysABuffByTheDay) {
  constexpr int buff = 101, price = 1000, strength = 10;
  const auto blow = [] { return PlayData::_Stat.GetStat32(BALANCE_POWER_PARTS32::MELEE_ATTACK_POWER); };
  const int before = blow();
  click<UICon_Munpa>("ClickMainTab", Buffs);
  click<MunpaBuffInfoCon>("ClickTab", MunpaBuffInfoCon::Days);
  live(1);
  look("guild-days");
  tap("Button_Buy", row(0, in<MunpaDayBuffList>()));
  live(0.5);
  click<Control_BangpaBuff_Use>("ClickPlus", 1);
  live(0.5);
  look("guild-days-how-many");
  tap("Button_BuyTry");
  live(0.5);
  look("guild-days-sure");
  tap("Button_Confirm");
  live(1);
  look("guild-days-bought");
  EXPECT_EQ(itsGuild([](sandbox::Guild& its) { return its.coins; }), 100'000 - 2 * price);
  EXPECT_EQ(GameMain::munpa_Coin, 100'000 - 2 * price);
  EXPECT_GT(GameMain::dic_bangpaBuff.get(buff).ui32_BuffTime, 86'400u);
  EXPECT_EQ(blow(), before + strength);
  EXPECT_NE(growthText(enum_AddEffectType::MunpaBuff), "") << "it stands among his effects";
  click<Control_BangpaBuff_Use>("ClickMax");
  EXPECT_LE(std::stoi(text("Text_CurValue")), 29) << "a month in all";
}

TEST_F(Master, RentsARaidBuffAgainForWhatItsButtonSays) {
  constexpr int buff = 3, days = 30 * 86'400;
  itsGuild([](sandbox::Guild& its) { return its.level = 8; });
  NetworkMain::GetMunpaInfo(0);
  live(1);
  click<UICon_Munpa>("ClickMainTab", Buffs);
  click<MunpaBuffInfoCon>("ClickTab", MunpaBuffInfoCon::Raids);
  live(1);
  for (int level = 1; level <= 2; ++level) {  // bought, then raised
    tap("Button_Type1_Munpa", row(0, in<MunpaRaidBuffList>()));
    live(0.5);
    tap("RightBtn");
    live(1);
    EXPECT_EQ(GameMain::dicMunpaBuff.get(buff).i32BuffLevel, level);
  }
  click("ClickBuffList", row(0, in<MunpaRaidBuffList>()));
  live(0.5);
  EXPECT_EQ(text("Text_Btn_Buy"), "200");
  const int64_t before = GameMain::munpa_Coin;
  click<MunpaBuffInfoCon>("ClickRentBuff");
  live(1);
  EXPECT_EQ(GameMain::munpa_Coin, before - 200);
  EXPECT_GT(GameMain::dicMunpaBuff.get(buff).ui32_BuffTime, uint32_t(2 * days - 60));
}

TEST_F(Master, OpensTheDungeonBehindARaid) {
  constexpr int town = 1001, ofGuild = 1024;
  itsGuild([](sandbox::Guild& its) { return its.members.begin()->second.given = 100; });
  click<UICon_Munpa>("ClickMainTab", Raids);
  live(1);
  click("ClickListItem", row(0));
  live(1);
  for (const char* step : {"ClickMunpaDungeon", "ClickEnterOrSummon", "ClickEnterOrSummon"}) {
    click<Control_MunpaRaid_Info>(step);
    live(1);
  }
  ASSERT_TRUE(comesTo(ofGuild));
  live(1);
  look("guild-dungeon");
  click<BSUI_DugeonInfo>("ClickTimeDungeonOut");
  live(0.5);
  tap("RightBtn");
  ASSERT_TRUE(comesTo(town));
  EXPECT_TRUE(until([] { return !PlayerControl::IsUILocked(); }, 3));
}

TEST_F(Master, FightsOnAfterALostLine) {
  constexpr int town = 1001, ofRaid = 1022, promised = 501;
  const auto bosses = [this] {  // how whole each of them is
    return server.with([](GameServer::World& world) {
      std::vector<int> all;
      for (const auto* one : world.playerOf(world.named("홍길동")->unique)->field->all<sandbox::Beast>())
        all.push_back(one->percent());
      return all;
    });
  };
  itsGuild([](sandbox::Guild& its) { return its.members.begin()->second.given = 50; });
  click<UICon_Munpa>("ClickMainTab", Raids);
  live(1);
  click("ClickListItem", row(0));
  live(1);
  click<Control_MunpaRaid_Info>("ClickEnterOrSummon");
  live(0.5);
  tap("RightBtn");
  live(1);
  click<Control_MunpaRaid_Info>("ClickEnterOrSummon");
  ASSERT_TRUE(comesTo(ofRaid));
  live(2);
  hud::ClickAuto(true);
  EXPECT_TRUE(until([&] { return bosses().front() < 80; }));
  losesHisLine(ofRaid);
  ASSERT_EQ(bosses().size(), 1u);
  EXPECT_LT(bosses().front(), 80) << "it is as wounded as it was";
  hud::ClickAuto(true);
  const int before = GameMain::GetItemInvenCnt(promised, false);
  EXPECT_TRUE(until([] { return GameMain::bangpaBossValue == 1; }, 300));
  EXPECT_LE(secondsUntil(GameMain::bangpaRaidEndTimeStamp), 60u) << "he knows that it is over";
  live(1);
  EXPECT_EQ(GameMain::GetItemInvenCnt(promised, false), before + 1);
  EXPECT_TRUE(comesTo(town, 90));
}

TEST_F(Master, FindsHisMissionBesideHisQuestsWhenHeIsBack) {
  constexpr int town = 1001;
  click<UICon_Munpa>("ClickMainTab", Missions);
  live(1);
  click("ClickQuestAccept", row(0));
  click("ClickAccept");
  live(1);
  ASSERT_EQ(GameMain::dicQuest_Munpa_New.size(), 1u);
  NetworkProcess::SendLogout(0);
  ASSERT_TRUE(until([this] { return seesCharacters(); }));
  click("GameStart", in<SelectCharManager>());
  ASSERT_TRUE(comesTo(town));
  live(2);
  look("guild-mission");
  EXPECT_EQ(GameMain::dicQuest_Munpa_New.size(), 1u);
}

TEST_F(Master, AddsTimeForTheContestOfAllServers) {
  constexpr int ticket = 416;
  give(ticket);
  GameMain::inventoryItems_New.set(9, {.index = ticket, .unique = 9, .qtx = 5});  // a stack of another kind
  click<UICon_Munpa>("ClickMainTab", Raids);
  live(1);
  click<MunpaRaidCon>("ClickWorldBattle");
  live(1);
  EXPECT_EQ(text("Text_ChargeTime"), "0초");
  EXPECT_NE(text("Text_ChargeCnt").find("6"), std::string::npos);
  click<UICon_WorldBangPa>("ClickCharge");
  live(1);
  EXPECT_EQ(text("Text_ChargeTime"), "10분 0초");
}

TEST_F(Master, FightsThoseOfOtherServersAlsoAfterALostLine) {
  constexpr int town = 1001, contest = 1023;
  const auto fights = [this] {
    return server.with([](GameServer::World& world) { return world.named("홍길동")->fightsPlayers; });
  };
  click<UICon_Munpa>("ClickMainTab", Raids);
  live(1);
  click<MunpaRaidCon>("ClickWorldBattle");
  live(1);
  click<UICon_WorldBangPa>("ClickEnter");
  ASSERT_TRUE(comesTo(contest));
  live(1);
  look("contest");
  EXPECT_TRUE(GameMain::IsWorldServer);
  open<UICon_WorldBangPa>();
  click<UICon_WorldBangPa>("ClickEnter");
  live(1);
  EXPECT_EQ(lastToast(), "지금은 할 수 없습니다.") << "he is there already";
  shown<UICon_WorldBangPa>()->Close();
  losesHisLine(contest);
  EXPECT_TRUE(fights());
  NetworkProcess::SendLogout(0);
  ASSERT_TRUE(until([this] { return seesCharacters(); }));
  click("GameStart", in<SelectCharManager>());
  ASSERT_TRUE(comesTo(contest));
  live(1);
  EXPECT_TRUE(fights());
  click<BSUI_DugeonInfo>("ClickTimeDungeonOut");
  live(0.5);
  tap("RightBtn");
  ASSERT_TRUE(comesTo(town));
  live(1);
  EXPECT_FALSE(GameMain::IsWorldServer);
  EXPECT_FALSE(fights()) << "he never chose to";
}

TEST_F(Master, IsOutOfTheContestAlsoWhenHisLineBreaksOnTheWay) {
  constexpr int town = 1001, contest = 1023;
  NetworkMain::SendPacket(CP_WORLDBANGPA_ENTER{});
  ASSERT_TRUE(comesTo(contest));
  live(1);
  NetworkMain::SendPacket(CP_WORLDBANGPA_OUT{});
  live(0.1);
  losesHisLine(town);
  EXPECT_FALSE(GameMain::IsWorldServer);
}

TEST_F(Master, HearsWhatHisHuntBroughtAlsoWhenTheContestIsOverMeanwhile) {
  constexpr int town = 1001, contest = 1023, home = 11;
  NetworkMain::SendPacket(CP_WORLDBANGPA_ENTER{});
  ASSERT_TRUE(comesTo(contest));
  NetworkMain::AutoClient(0);
  ASSERT_TRUE(until([] { return NetworkMain::loss == Loss::OfflinePlay; }));
  live(2);
  server.with([](GameServer::World& world) { world.time.sleep(3 * 3600); });
  GameMain::Logout();
  ASSERT_TRUE(until([this] { return control("Button_Social0") != nullptr; }));
  tap("Button_Social0");
  ASSERT_TRUE(until([this] { return GameMain::LoginUIMnanger && scene().SelectServerManager->SInfo; }));
  connectTo(home);
  ASSERT_TRUE(until([this] { return seesCharacters(); }));
  click("GameStart", in<SelectCharManager>());
  ASSERT_TRUE(comesTo(town));
  EXPECT_TRUE(until([] { return shown<UICon_ConfirmWin_OfflineResult>(); }, 5));
}

TEST_F(Master, GivesItAPictureOfHisOwn) {
  constexpr int side = 256;
  const std::string path = folder / "mark.png";
  Files::replace(path, encodePng(*makePicture(side, side, std::vector<uint32_t>(side * side, 0xFF2050C0))));
  auto* gallery = new ScriptedGallery;
  gallery->picked.paths = {path};
  Services::use<Gallery>(std::unique_ptr<Gallery>(gallery));
  click<UICon_Munpa>("ClickMainTab", Management);
  live(1);
  look("guild-management");
  click("ClickChangeMark");
  live(0.5);
  click<Control_MunpaMarkChange>("ClickCustomImage");
  live(1);
  gallery->picked.access = Gallery::Access::Denied;  // then no picker opens
  click<Control_MunpaMarkChange>("ClickSelectGalleryImage");
  EXPECT_EQ(device->settingsOpened, 1);
  gallery->picked.access = Gallery::Access::Granted;
  for (const char* step : {"ClickSelectGalleryImage", "ClickConfirm", "ClickConfirm"}) {
    click<Control_MunpaMarkChange>(step);
    live(1);
    look(fmt::format("guild-mark-{}", step));
  }
  EXPECT_TRUE(until([] { return GameMain::dic_CustomMark.contains("mark1"); }));
  click<UICon_Munpa>("ClickMainTab", 0);
  live(1);
  look("guild-own-mark");
  EXPECT_EQ(std::string(GameMain::MyMunpa.markIDX._wMunpaCustum), "mark1");
  Services::use<Gallery>(nullptr);
}

class Member : public Played {
 protected:
  uint32_t foundBy(Visitor& master) {
    server.with([](GameServer::World& world) {
      sandbox::Character& who = *world.named("갑돌이");
      who.level = 100;
      who.money = 100'000;
      return 0;
    });
    master.ask(CP_Munpa_Make{.strName = "노을문"});
    return master.heard<SP_Munpa_Make>()._Munpa_Info.munpaUnique;
  }
};
TEST_F(Member, MayDoAtOnceWhatHisNewRankAllows) {
  Visitor master(server, "갑돌이");
  NetworkMain::MunpaProcess(foundBy(master), GuildAct::Join);
  live(1);
  EXPECT_TRUE(GameMain::dicMunpaMemberData.contains(master.unique)) << "no stranger invites him from now on";
  UIManager::UIOpen(enum_UICon::UICon_Munpa);
  live(1);
  EXPECT_EQ(text("Text_Info_BreakUp"), "탈퇴");
  EXPECT_FALSE(shows("Button_Notice_Modify"));
  master.ask(CP_Munpa{.uUnique = PlayData::_CharUnique.value,
                      .iType = int(GuildAct::ChangeClass),
                      .iVar1 = int(MunpaMemberClass::Master)});
  live(1);
  EXPECT_EQ(text("Text_Info_BreakUp"), "해산") << "that is what the button does now";
  EXPECT_EQ(text("Text_Info_Master"), "홍길동");
  EXPECT_TRUE(shows("Button_Notice_Modify"));
}
TEST_F(Member, SeesTheGuildsNewMarkAtOnceAndItsWarNoMoreOnceHeIsExiled) {
  Visitor master(server, "갑돌이");
  NetworkMain::MunpaProcess(foundBy(master), GuildAct::Join);
  NetworkMain::GetMunpaInfo(0);
  live(1);
  EXPECT_TRUE(shows("Btn_Siege") && shows("Button_Castle"));
  master.ask(CP_MUNPA_SYMBOL_CHANGE{._i32SymbolIndex = 5, ._i32borderIndex = 2, ._i32Color = 4, ._i32borderColor = 3});
  live(0.5);
  EXPECT_EQ(GameMain::MyMunpa.markIDX._i32SymbolIndex, 5);
  master.ask(CP_Munpa{.uUnique = PlayData::_CharUnique.value, .iType = int(GuildAct::Exile)});
  live(1);
  EXPECT_FALSE(shows("Btn_Siege") || shows("Button_Castle"));
}
TEST_F(Member, IsExiledWhileHisLineIsDown) {
  constexpr int town = 1001;
  uint32_t guild = 0;
  {
    Visitor master(server, "갑돌이");
    guild = foundBy(master);
  }
  NetworkMain::MunpaProcess(guild, GuildAct::Join);
  live(1);
  NetworkMain::GetMunpaInfo(0);
  NetworkMain::GetMunpaMemberList();
  live(1);
  ASSERT_EQ(GameMain::dicMunpaMemberData.size(), 2u);
  losesHisLine(town, [this] {
    Visitor(server, "갑돌이").ask(CP_Munpa{.uUnique = PlayData::_CharUnique.value, .iType = int(GuildAct::Exile)});
  });
  EXPECT_TRUE(GameMain::dicMunpaMemberData.empty());
}
TEST_F(Member, LeavesItsRaidWhenHeIsExiled) {
  constexpr int town = 1001, ofRaid = 1022, boss = 1, easy = 1, summon = 1, join = 2;
  Visitor master(server, "갑돌이");
  NetworkMain::MunpaProcess(foundBy(master), GuildAct::Join);
  live(1);
  server.with([](GameServer::World& world) {
    sandbox::Guild& its = *sandbox::guildOf(world, *world.named("갑돌이"));
    return its.coins = its.diamonds = 100'000;
  });
  master.ask(CP_MUNPA_RAID_PROCESS{._i32BossIndex = boss, ._i32Raiddiff = easy, ._i32Type = summon});
  NetworkMain::MunpaRaidEntry(boss, easy, join);
  ASSERT_TRUE(comesTo(ofRaid));
  live(1);
  master.ask(CP_Munpa{.uUnique = PlayData::_CharUnique.value, .iType = int(GuildAct::Exile)});
  EXPECT_TRUE(comesTo(town, 10)) << "had he felled the boss, nobody would have won";
}
TEST_F(Member, ComesBackToTheGuildsDungeonAndBringsNoMoreMonsters) {
  constexpr int town = 1001, ofGuild = 1024, dungeon = 1;
  Visitor master(server, "갑돌이");
  NetworkMain::MunpaProcess(foundBy(master), GuildAct::Join);
  live(1);
  server.with([](GameServer::World& world) {
    for (auto& [unique, one] : sandbox::guildOf(world, *world.named("갑돌이"))->members) one.given = 100;
    return 0;
  });
  const auto monsters = [this] {
    return server.with([](GameServer::World& world) {
      return world.playerOf(world.named("갑돌이")->unique)->field->all<sandbox::Beast>().size();
    });
  };
  master.ask(CP_MUNPA_RAID_DUNGEON_START{._i3RaidIndex = dungeon});
  master.ask(CP_MUNPA_RAID_DUNGEON_ENTER{._i3RaidIndex = dungeon});
  master.pass(1);
  master.arrive();
  size_t before = monsters();
  for (const size_t more : {before, size_t(0)}) {  // each member brings his own once
    NetworkMain::MunpaDungeonEnter(dungeon);
    ASSERT_TRUE(comesTo(ofGuild));
    live(1);
    EXPECT_EQ(monsters(), before + more);
    before = monsters();
    goTo(town, {60, 60});
  }
}
}  // namespace
