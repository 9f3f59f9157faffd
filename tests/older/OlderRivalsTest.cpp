// The older windows of other players: fights with them and what they cost, rankings, and who is picked on the field.
#include "OlderScreens.h"
#include "core/PlayData.h"
#include "core/Restores.h"
#include "devtools/Finger.h"
#include "features/death/older/DeathUIContainer.h"
#include "features/death/older/RestoreUIContainer.h"
#include "features/duels/older/KillingBookUIContainer.h"
#include "features/friends/UICon_Confirm_CharSelect.h"
#include "features/friends/older/TopPanels.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/party/Party.h"
#include "features/rankings/older/RankUIContainer.h"
#include "net/packets/Character.h"
#include "net/packets/Guild.h"
#include "net/packets/Rivals.h"
#include "net/packets/Social.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/ResultDialogs.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"

namespace {
struct OlderRivals : OlderScreens {
  OlderRivals() { PlayData::_CharUnique = 77; }
};

TEST_F(OlderRivals, WhoeverIsPickedCanBeAskedForThings) {
  PC& other = player(8, "임꺽정", {12, 10});
  other.setGuild({.munpaUnique = 901, .munpaName = "백호문", .iclass = 1});
  joinGuild(900, "청룡문");
  TopQuickMenuCon& menu = older::window<TopQuickMenuCon>();
  menu.ClickBlock();
  EXPECT_EQ(sentInAll(), 0u) << "nobody is picked";
  menu.SetTopQuickMenu(other);
  EXPECT_EQ(menu.Text_MunpaName.text(), "백호문");
  EXPECT_EQ(menu.Text_Block.text(), "차단");
  EXPECT_FALSE(menu.Button_Alliance.shown()) << "guilds meet elsewhere";
  menu.ClickAlliance();
  GameMain::MyMapIndex = 2, GameMain::MyMapNum = 5;
  menu.SetTopQuickMenu(other);
  EXPECT_TRUE(menu.Button_Alliance.shown());
  menu.ClickAlliance();
  menu.ClickAlliance();
  EXPECT_EQ(sentCount<CP_Munpa_Alliance>(), 1);
  EXPECT_EQ(sent<CP_Munpa_Alliance>().uTargetUnique, 901u);
  EXPECT_EQ(logged("toast: 잠시후 다시 시도해주세요."), 1);
  menu.ClickParty();
  EXPECT_EQ(sent<CP_Party>().iType, int(PartyRequestKind::JoinRequest));
  EXPECT_EQ(sent<CP_Party>().uUnique, 8u) << "where he stands";
  menu.ClickFriend();
  EXPECT_EQ(sentCount<CP_Friend>(), 1);

  PlayData::Tendency = -20'000;
  TopSimpleInfoContainer& strip = opened<TopSimpleInfoContainer>();
  EXPECT_EQ(strip.Text_Stat[0].text(), "-20000");
  SP_CharStat armed;
  armed.balanceInfo._i32PartsArray[size_t(BALANCE_POWER_PARTS32::MELEE_ATTACK_DEFENSE)] = 30;
  receive(armed);
  EXPECT_EQ(strip.Text_Stat[2].text(), "30");
  const int steps[] = {15'000, 14'999, 4'999, -1, -15'000};
  std::set<float> colors;
  for (const int tendency : steps) {
    const Color color = TopSimpleInfoContainer::GetTendencyColor(tendency);
    colors.insert(color.r * 4 + color.g * 2 + color.b);
  }
  EXPECT_EQ(colors.size(), std::size(steps));
}

TEST_F(OlderRivals, OneMenuAloneTellsWhatCanBeDoneWithWhomThePlayerPicks) {
  opened<MainUIContainer>();
  PlayerControl::SetClickedTarget(player(8, "임꺽정", {12, 10}));
  frames(4);
  EXPECT_TRUE(older::shown<TopQuickMenuCon>());
  EXPECT_FALSE(shown<UICon_Confirm_CharSelect>());
}

TEST_F(OlderRivals, OfTwoQuickTapsTheSecondDoesntLetHimBeHeardAgain) {
  TopQuickMenuCon& menu = older::window<TopQuickMenuCon>();
  menu.SetTopQuickMenu(player(8, "임꺽정", {12, 10}));
  frames(4);
  Finger finger([this] { frame(); }, 0.02);
  const Vec2 button = menu.Text_Block.object().screenRect().center();
  finger.tapAt(button);
  receive(SP_UserBlock{.m_iType = 1, .m_UserBlock = {.uCUnique = 5, .m_wszName = "임꺽정"}});
  finger.tapAt(button);
  EXPECT_EQ(sentCount<CP_UserBlock>(), 1);
  finger.rest(0.5);
  finger.tapAt(button);
  EXPECT_EQ(sentCount<CP_UserBlock>(), 2) << "he has read what it does now";
}

TEST_F(OlderRivals, TheOlderMainScreenOffersWhatCanBeDoneWithWhomHePicks) {
  PC& other = player(8, "임꺽정", {12, 10});
  opened<MainUIContainer>();
  const auto offers = [&](Clickable* picked) {
    PlayerControl::targetclickable = picked;
    frames(2);
    return older::shown<TopQuickMenuCon>() != nullptr;
  };
  EXPECT_TRUE(offers(&other));
  EXPECT_FALSE(offers(nullptr));
  GameMain::bPkMode = true;
  EXPECT_FALSE(offers(&other)) << "he is out to fight";
  GameMain::bPkMode = false;
}

TEST_F(OlderRivals, AnOlderWindowStandsInTodaysPlaceWhileItShows) {
  player(60, "칼바람", {11, 10});
  receive(SP_DeadInfos{.uKillUnique = 60, .uDeadTime = now});
  UIManager::AllUIClose(false);
  DeathUIContainer& older = opened<DeathUIContainer>();
  EXPECT_EQ(shown<UICon_Death>(), &older);
  older.Close();
  EXPECT_NE(&open<UICon_Death>(), static_cast<UICon_Death*>(&older));
}

TEST_F(OlderRivals, TheWayToAKillerGetsDearer) {
  KillingBookUIContainer& book = opened<KillingBookUIContainer>();
  EXPECT_EQ(sentCount<CP_KillingBook_List>(), 1);
  std::vector<KillingBookData> fights(3);  // the second place is empty
  fights[0] = {{.uPKTime = now - 60, .TargetUnique = 60, .strName = "칼바람", .bIsCanKill = true}, 1};
  fights[2] = {{.uPKTime = now - 5, .TargetUnique = 61, .strName = "들쥐", .bIsCanKill = true}, 3};
  book.SetKillingBookData(fights);
  frames(2);
  const auto price = [&](int place, const char* name) {
    click("ClickListItem", row(place, {&book.ListItem_KillingBook->object()}));
    EXPECT_EQ(book.Text_Name.text(), name);
    book.ClickRevenge();
    frames(2);
    return olderDialog<ConfirmManager>().Text_CostCoin.text();
  };
  GameMain::rubies = 500;
  EXPECT_EQ(price(1, "칼바람"), "300") << "the last way";
  EXPECT_EQ(price(0, "들쥐"), "100");
  olderDialog<ConfirmManager>().ClickConfirm();
  EXPECT_EQ(sent<CP_Revenge>()._ui32RecordCharUnique, CharId(61));
  receive(SP_Revenge{});
  EXPECT_FALSE(book.activeSelf());
  book.Open();
  EXPECT_EQ(book.Text_Revenge.text(), "복수하기 : 2");
  EXPECT_EQ(sentCount<CP_KillingBook_List>(), 1) << "nobody has fought since";
  book.Close();
  receive(SP_PcKill{.iKillCnt = 1});
  book.Open();
  EXPECT_EQ(sentCount<CP_KillingBook_List>(), 2) << "he has won another fight";
}

TEST_F(OlderRivals, EachMessageAfterAFightHasItsSwitch) {
  KillingBookUIContainer& book = opened<KillingBookUIContainer>();
  receive(SP_KillingBook_List{.strWinMsg = "이겼다", .strLoseMsg = "졌다", .strMonkeyMsg = "벌써 가오?"});
  book.ClickSetMsg();
  frames(2);
  const Scope panel = in<SetKillingMsgCon>();
  click("ClickOnOff", 1, panel);
  write("InputBg0", "또 보자", panel);
  click("ClickConfirm", panel);
  const auto asked = sent<CP_KillingBook_Msg>();
  EXPECT_EQ(asked.strWinMsg, "또 보자");
  EXPECT_EQ(asked.strLoseMsg, "졌다") << "what he left alone stays";
  EXPECT_EQ(asked.strMonkeyMsg, "벌써 가오?");
  receive(SP_KillingBook_Msg{});
  book.ClickSetMsg();
  EXPECT_EQ(book.SetKillingMsgCon->Text_OnOff[0].text(), "켜짐");
  EXPECT_EQ(book.SetKillingMsgCon->Text_OnOff[1].text(), "꺼짐");
  frames(2);
  click("ClickOnOff", 0, panel);
  click("ClickConfirm", panel);
  EXPECT_EQ(sent<CP_KillingBook_Msg>().m_dwMsgOnOff, 1u) << "in today's book, too, none is on";
}

TEST_F(OlderRivals, TheRankingOfKillersTellsWhatAPlaceBrings) {
  KillingBookUIContainer& book = opened<KillingBookUIContainer>();
  book.ClickRanking();
  EXPECT_EQ(sent<CP_RANKING>()._iType, int(RankType::PVP)) << "nobody has asked for it yet";
  book.PVPBookCon_Ranking->Close();
  book.ClickMainTab(1);
  SP_RANKING best{._iType = int(RankType::PVP), ._myRank = {.dwcharunique = 77, ._i32score = 40}};
  for (const int rank : {1, 2, 3})
    best._powerRankList[size_t(rank) - 1] = {
        .i32rank = rank, .dwcharunique = CharId(rank), ._wUserName = "박씨", ._i32score = 900 - rank};
  receive(best);
  frames(2);
  const KillingRankContainer& ranking = *book.KillingRankContainer;
  EXPECT_EQ(ranking.Text_Rank.text(), "-") << "he has no place";
  EXPECT_EQ(ranking.Text_Point.text(), "40") << "but points";
  EXPECT_EQ(ranking.Text_InfoBenefit.text(), "-");
  click("ClickListItem", row(1, {&ranking.ListItem_Rank->object()}));
  EXPECT_EQ(ranking.Text_InfoBenefit.text(), tr("UI.PVP.ADDITIONAL.DAMAGE.7"));
  EXPECT_EQ(ranking.Text_Point.text(), "898");
  UIManager::UILock_Off();
  frames(2);
  tap("ListItem_Rank_My");
  EXPECT_EQ(ranking.Text_Point.text(), "40") << "himself again";

  book.ClickRanking();
  std::vector<KillingBook_RankData> killers(5);
  for (const size_t i : {1u, 3u, 4u}) killers[i] = {.iVar = -2, .ui32_CharUniqe = CharId(i), .strName = "박씨"};
  book.PVPBookCon_Ranking->RankingReceive(killers, 7, 2, 1500);
  frames(2);
  EXPECT_EQ(book.PVPBookCon_Ranking->InfinitScroll.row(2)->Text_Rank.text(), "3") << "empty places don't count";
  EXPECT_EQ(book.PVPBookCon_Ranking->ListItem_Rank_My->Text_Rank.text(), "-");
  EXPECT_EQ(book.PVPBookCon_Ranking->ListItem_Rank_My->Text_KillCount.text(), "7");
}

TEST_F(OlderRivals, TheOlderDeathNamesTheGuildAndKnowsItsWays) {
  player(60, "칼바람", {11, 10}).setGuild({.munpaUnique = 901, .munpaName = "백호문"});
  receive(SP_DeadInfos{.uKillUnique = 60, .uDeadTime = now, .iLossExp = 1234, .iLossPkPoint = -5, .iPkPoint = 1200});
  int declined = 0;
  const auto goes = [&](bool yes) { declined += !yes; };
  olderDialog<ConfirmManager2>().SetConfirm(1, "싸우시겠습니까?", goes, "알림", "");
  olderDialog<ConfirmManager>().SetConfirm(1, "가시겠습니까?", goes);
  DeathUIContainer& window = opened<DeathUIContainer>();
  EXPECT_EQ(declined, 2) << "the dead are asked nothing";
  EXPECT_TRUE(window.DeathFacts->activeInScene());
  EXPECT_EQ(window.DeathFacts->Text_MunpaName.text(), "백호문");
  EXPECT_TRUE(window.Text_LevelDown.text().starts_with("1,234(")) << window.Text_LevelDown.text();
  EXPECT_EQ(window.DeathFacts->Text_PKPoint.text(), "1,200(<color=#ff0000>-5</color>)");
  GameMain::rubies = 100;
  window.ClickResurrection_On_Currunt_Tile();
  frames(2);
  olderDialog<ConfirmManager>().ClickConfirm();
  EXPECT_EQ(sent<CP_Resurrection>().iType, 1);
  EXPECT_FALSE(window.activeSelf());
  PlayData::Tendency = -15000;
  window.Open();
  EXPECT_FALSE(window._image_Resurrection_On_Currunt_Tile.shown());
  window.ClickResurrection();
  EXPECT_EQ(sent<CP_Resurrection>().iType, 0);
}

TEST_F(OlderRivals, WhatADeathTookComesBackForItsPrice) {
  GameMain::dicRestoreExp.set(5,
                              {.iLossExp = 1000, .iLimitTime = now + 1000, .iCashCost = 3, .iCoinCost = 70, .uUid = 5});
  GameMain::dicRestoreItem.set(
      9, {.iLimitTime = now + 1000, .iCoinCost = 200, .iCashCost = 8, .LiveData = {.index = Sword, .unique = 9}});
  GameMain::freeRestoreExpCnt = 2;
  RestoreUIContainer& losses = opened<RestoreUIContainer>();
  EXPECT_EQ(losses.Text_Restore.text(), "무료복구(2)");
  EXPECT_EQ(losses.Text_Cost.text(), "-");
  losses.ClickRestore();
  EXPECT_EQ(sentInAll(), 0u) << "nothing is chosen";
  losses.ListItem_Restore[0].ClickRestoreItem();
  EXPECT_EQ(losses.Text_Cost.text(), "0");
  losses.ClickCostChange();
  losses.ListItem_Restore[0].ClickRestoreItem();
  EXPECT_EQ(losses.Text_Cost.text(), "70");
  EXPECT_EQ(losses.ListItem_Restore[0].Text_Name.text().find("800("), 0u);
  losses.ClickRestore();
  olderDialog<ConfirmManager>().ClickConfirm();
  EXPECT_FALSE(sent<CP_Restore>().bRuby);

  EXPECT_TRUE(RestoreUIContainer::newItems());
  losses.ClickTabBtn(RestoreType_New::ITEM);
  EXPECT_FALSE(RestoreUIContainer::newItems()) << "he has looked at them";
  losses.ClickCostChange();
  losses.ListItem_Restore[0].ClickRestoreItem();
  EXPECT_EQ(losses.Text_Cost.text(), "200") << "items come back for coins alone";
  losses.ClickRestore();
  olderDialog<ConfirmManager>().ClickConfirm();
  EXPECT_EQ(sent<CP_Restore>().u64ItemUnique, 9u);
  EXPECT_EQ(sent<CP_Restore>().iType, int(RestoreType_New::ITEM));
  GameMain::dicRestoreItem.find(9)->iLimitTime = now + 2;
  losses.ClickTabBtn(RestoreType_New::ITEM);
  advance(3);
  EXPECT_TRUE(losses.Obj_NoLosses.shown()) << "it is lost for good";
}

TEST_F(OlderRivals, TheWayToWhatWasLostStaysUntilAllIsBack) {
  MainUIContainer& main = opened<MainUIContainer>();
  main.ClickRestoreBtn();
  SP_RestoreInfo list;
  list.restoreExp[0] = {.iLossExp = 1000, .iLimitTime = now + 1000, .uUid = 5};
  receive(list);
  frames(2);
  EXPECT_TRUE(main.Button_RestoreBtn.shown()) << "he has only looked at it";
  receive(SP_Restore{.iType = int(RestoreType_New::EXP), .u64ItemUnique = 5});
  frames(2);
  EXPECT_FALSE(main.Button_RestoreBtn.shown());
}

TEST_F(OlderRivals, TheRankingsShowHimselfBeforeHeHasAPlace) {
  joinGuild(900, "청룡문");
  RankUIContainer& ranks = opened<RankUIContainer>();
  EXPECT_FALSE(ranks.Button_Type1_AllRank.shown()) << "the operator has no page";
  EXPECT_EQ(ranks.ListItem_Rank_My->Text_Rank.text(), "-");
  EXPECT_EQ(ranks.ListItem_Rank_My->Text_Munpa.text(), "청룡문");
  SP_RANKING best;
  best._powerRankList[0] = {.i32rank = 1, .dwcharunique = 8, ._wUserName = "임꺽정"};
  receive(best);
  frames(2);
  EXPECT_EQ(text("Text_Name", row(0)), "임꺽정");
  EXPECT_EQ(text("Text_Munpa", row(0)), "-");
}
}  // namespace
