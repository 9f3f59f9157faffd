#include "core/GameOption.h"
#include "core/Growth.h"
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Skills.h"
#include "data/growth/TextData_SoulFire.h"
#include "devtools/Finger.h"
#include "engine/base/Lists.h"
#include "features/inventory/UICon_Storage.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/talk/UICon_Confirm_MiniChat.h"
#include "net/packets/Character.h"
#include "net/packets/Dungeons.h"
#include "net/packets/Events.h"
#include "net/packets/Fortune.h"
#include "net/packets/Guild.h"
#include "net/packets/Quests.h"
#include "net/packets/Skills.h"
#include "net/session/ServerClock.h"
#include "net/session/WorldHooks.h"
#include "support/Field.h"
#include "ui/hud/HudPanel.h"
#include "ui/hud/StatMessages.h"
#include "ui/hud/TimeLimits.h"
#include "ui/services/DirectionArrows.h"
#include "ui/widgets/Fading.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/effects/DirectionArrow3D.h"

namespace {
class Modes : public Field {
 public:
  Modes() {
    BaseScreenUI::build();
    frames(2);
  }
};

TEST_F(Modes, SoulFireBurnsWhileThereIsEnergy) {
  EXPECT_FALSE(shows("Button_SoulFire"));
  const auto& first = *TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.begin();
  receive(SP_SOULFIRE_DETAIL_ONOFF{._bSoulFireDetailOnOff = 1 << (first.first - 1)});
  SP_SOULFIRE_INFO fire{._i32SoulFireCount = 123'456'789};
  fire._i32SoulFireList[size_t(first.first) - 1] = 1;
  receive(fire);
  EXPECT_EQ(text("_SoulFireText"), "1억");
  for (const auto& [energy, shown] : {std::pair{99'999'999, "9천만"}, {10'000, "1만"}, {9'999, "9,999"}}) {
    receive(SP_SOULFIRE_COUNT{._i32SoulFireCount = energy});
    EXPECT_EQ(text("_SoulFireText"), shown);
  }
  click("ClickSoulFireButton");
  EXPECT_EQ(sent<CP_SOULFIRE_ONOFF>()._i32Type, 1);
  receive(SP_SOULFIRE_ONOFF{._i32Type = 1});
  EXPECT_TRUE(shows("_SoulFire_UIEff"));
  receive(SP_SOULFIRE_COUNT{});  // it goes out
  EXPECT_EQ(sent<CP_SOULFIRE_ONOFF>()._i32Type, 0);
  receive(info), enter({10, 10});  // he comes back after a lost line, on which the answer was lost, too
  EXPECT_FALSE(shows("_SoulFire_UIEff"));
}

TEST_F(Modes, TheOtherPageOfStonesServesAtOnce) {
  GameMain::listEightStone_RegistData = {1};
  tellHud(&HudPanel::OnItemsChanged);
  EXPECT_EQ(control("Image_EightStone")->spriteName, "eightstone_Black");
  frames(2);
  Finger finger([this] { frame(); }, 0.02);
  const Vec2 place = control("Button_QuickEightStone")->object().screenRect().center();
  finger.tapAt(place);
  finger.tapAt(place);
  EXPECT_EQ(sentCount<CP_EightStone_Set>(), 1) << "who taps twice by habit means the other page";
  EXPECT_EQ(sent<CP_EightStone_Set>().iEightStoneSet, 1);
  EXPECT_EQ(control("Image_EightStone")->spriteName, "eightstone_White");
}

TEST_F(Modes, ABossOfAllGuildsIsShownWhileItIsHeardOf) {
  const SP_WORLDBANGPA_BOSS_INFO boss{._i32_BossIndex = 1010, ._i32_CurHP = 250, ._i32_MaxHP = 1000};
  receive(boss);
  EXPECT_EQ(text("_Text_HP_Per"), "25");
  advance(4);
  receive(boss);
  advance(4);
  EXPECT_TRUE(shows("_Text_BossName"));
  advance(2);
  EXPECT_FALSE(shows("_Text_BossName"));
}

TEST_F(Modes, TimeRunsOutAndTheButtonIsForWhoAsked) {
  auto& limit = *BaseScreenUI::panel<Quest_TimeLimit>();
  limit.TimeLimit(false, 3'725'000, "");
  EXPECT_EQ(text("Text_TimeLimit"), "1:02:05");
  limit.TimeLimit(false, 125'000, "들개를 잡으세요");
  EXPECT_EQ(text("Text_TimeLimit"), "02:05");
  advance(126);
  EXPECT_FALSE(shows("_Obj_TimeLimit"));

  int asked = 0;
  EXPECT_EQ(limit.AddButtonLisner("a", [&] { ++asked; }), 0);
  EXPECT_EQ(limit.AddButtonLisner("a", [&] { asked += 10; }), 1);
  limit.SetButton("포기", "조심하세요");
  EXPECT_EQ(text("Text_EscapeMsg"), "조심하세요");
  click("OnClick");
  EXPECT_EQ(asked, 1);
  hud::Clear_On_MapLoad();
  EXPECT_FALSE(shows("_Obj_Button"));
  EXPECT_EQ(limit.RemoveLisner("a"), 1);
}

TEST_F(Modes, ANewLevelIsReadWhateverPlaceHeEnters) {
  auto& name = SceneObject::create("name", &UIManager::mainCanvas()->object()).add<WaitAndFadeInOut_CanvasGroup>();
  hud::LevelUpEffect(42);
  name.show();
  name.StartFadeInOut();
  frames(2);
  EXPECT_FALSE(name.activeSelf());
}

TEST_F(Modes, TheMeanOfThreeAnswersTellsHowGoodTheConnectionIs) {
  const auto bars = [&] { return control("Image_Network")->spriteName.back(); };
  for (const double ping : {60, 80, 100}) NetworkProcess::Ping(ping);
  EXPECT_EQ(bars(), '4');
  NetworkProcess::Ping(300);  // 160
  EXPECT_EQ(bars(), '3');
}

TEST_F(Modes, TheArrowTurnsToItsGoal) {
  UIManager::SetFindPosArrow_Only_Transform({20, 10, 0}, false);
  frames(2);
  const DirectionArrow3D& arrow = *GameMain::Dir_Arrow();
  EXPECT_TRUE(arrow.activeInScene());
  Vec3 way = field::arrowMarker()->position() - arrow.object().position();
  way.y = 0;
  EXPECT_NEAR(arrow.object().forward().x, way.x / way.length(), 0.01f);
  UIManager::ClearDirectionArrow();
  EXPECT_FALSE(arrow.HasTarget());
}

TEST_F(Modes, PassiveSkillsHaveThreeSets) {
  EXPECT_FALSE(shows("Text_PassiveSkillOption"));
  GameMain::quickSlotPassiveSkill[0] = 101;
  tellHud(&HudPanel::OnItemsChanged);
  frame();
  const Vec2 at = control("Text_PassiveSkillOption")->object().screenRect().center();
  const auto swipe = [&](float x) {
    Pointer::down(1, at);
    Pointer::move(1, at + Vec2{x, 0});
    Pointer::up(1, at + Vec2{x, 0});
    frame();
  };
  swipe(90);  // there is none before the first
  EXPECT_EQ(sentCount<CP_SKILL_SET>(), 0);
  swipe(-90);
  EXPECT_EQ(sent<CP_SKILL_SET>()._iPreset, 1);
  EXPECT_EQ(sent<CP_SKILL_SET>()._iType, 2);
}

TEST_F(Modes, ChangedStatsAreToldOneAfterTheOther) {
  auto& lines = BaseScreenUI::panel<StatMessage_Management>()->StatLine;
  const auto shown = [&] { return std::count_if(lines.begin(), lines.end(), [](auto& one) { return one.shown(); }); };
  GameMain::gameOption._iMessageType = 0;
  BaseScreenUI::tellStatChanges({{"힘 + 3", 3}, {"", 1}, {"민첩 - 2", -2}, {"체력 + 1", 1}});
  EXPECT_EQ(shown(), 1);
  advance(0.25);
  EXPECT_EQ(shown(), 2);
  BaseScreenUI::tellStatChanges({{"지력 + 1", 1}});  // in place of all others
  advance(0.5);
  EXPECT_EQ(shown(), 1);
  advance(2);
  EXPECT_EQ(shown(), 0);

  GameMain::gameOption._iMessageType = 1;  // above him
  BaseScreenUI::tellStatChanges({{"힘 + 3", 3}, {"민첩 - 2", -2}});
  BaseScreenUI::tellStatChanges({{"지력 + 1", 1}});
  std::vector<std::string> told;
  for (int line = 0; line < 3; ++line) {
    advance(0.21);
    for (Control* one : UIManager::headUpLayer()->allBelow<Control>())
      if (one->object().name == "Letter" && one->object().activeInScene() && !holds(told, one->text))
        told.push_back(one->text);
  }
  EXPECT_EQ(told, (std::vector<std::string>{"힘 + 3", "민첩 - 2", "지력 + 1"}));

  GameMain::gameOption._iMessageType = 2;
  const auto reads = [](const char* text) {
    const auto all = UIManager::headUpLayer()->allBelow<Control>(false);
    return std::ranges::any_of(all, [text](const Control* one) { return one->text == text; });
  };
  BaseScreenUI::tellStatChanges({{"<b>힘 + 3</b>", 3}});
  advance(0.3);
  EXPECT_TRUE(reads("<b>힘 + 3</b>"));
  BaseScreenUI::tellStatChanges({{"<b>지력 + 1</b>", 1}});
  EXPECT_FALSE(reads("<b>힘 + 3</b>")) << "it would hide the new one";
}

TEST_F(Modes, ThePlayerIsToldWhatANewBalanceChanges) {
  GameMain::gameOption._iMessageType = 0;
  const auto health = [&](int most, int strength) {
    BalanceInfo balance;
    balance._i64PartsArray[size_t(BALANCE_POWER_PARTS64::HP)] = most;
    balance._i32PartsArray[size_t(BALANCE_POWER_PARTS32::STR)] = strength;
    receive(SP_CharStat{.balanceInfo = balance});
  };
  auto& lines = BaseScreenUI::panel<StatMessage_Management>()->StatLine;
  const auto shown = [&] {
    std::string all;
    for (Widget& line : lines)
      if (line.shown()) all += line.text() + ";";
    return all;
  };
  health(1000, 10);
  advance(5);
  PlayData::isChangeEquipment = true;
  health(900, 7);  // the old weapon is off
  EXPECT_EQ(shown(), "");
  health(1250, 9);
  EXPECT_NE(shown().find(" -1<"), std::string::npos) << shown();
  advance(0.3);
  EXPECT_NE(shown().find(" +250<"), std::string::npos) << shown();
  advance(5);
  receive(info);  // he comes back after a lost line
  EXPECT_EQ(shown(), "");
}

TEST_F(Modes, WhoBecomesStrongerSeesThatHeCarriesMore) {
  ItemLiveData_New potions;
  potions.index = 301, potions.unique = 7, potions.qtx = 500;
  GameMain::inventoryItems_New[potions.unique] = potions;
  const auto load = [&](int extra, const char* gauge = "Image_InvenWeight") {
    BalanceInfo balance;
    balance._i32PartsArray[size_t(BALANCE_POWER_PARTS32::INCREASE_WEIGHT)] = extra;
    receive(SP_CharStat{.balanceInfo = balance});
    return control(gauge)->fill;
  };
  const float weak = load(1'000);
  EXPECT_GT(weak, 0);
  EXPECT_LT(load(100'000), weak);
  open<UICon_Storage>();  // what has made him strong can end while he stores things
  EXPECT_FLOAT_EQ(load(1'000, "_Image_InvenWeight"), weak);
}

TEST_F(Modes, HelpIsOfferedForWhatThePlayerDoesNow) {
  const auto offered = [&](int quest) {
    GameMain::mainQuest.iQuestIndex = quest;
    advance(1.5);
    return shows("_Obj_Help");
  };
  EXPECT_TRUE(offered(5));
  EXPECT_FALSE(offered(4));
  EXPECT_TRUE(offered(7)) << "he has not left the map";
  tap("_Obj_Help");
  advance(3);
  ASSERT_TRUE(shown<UICon_Confirm_MiniChat>());
  EXPECT_FALSE(shown<UICon_Confirm_MiniChat>()->covers(control("_Obj_Help")->object().screenRect()));
}

TEST_F(Modes, NamesGiveWayToTheMainScreensWords) {
  const Ref<SceneObject> name = monster(50, 1001, {10, 12}).plate->object();
  advance(0.5);
  EXPECT_EQ(name->control->groupAlpha, 1);
  SceneObject& panel = *BaseScreenUI::screen->descendant("Notices");  // any that comes to lie there
  panel.show();
  panel.need<Control>().look = "hud";
  panel.setPosition(name->position());
  advance(0.5);
  EXPECT_EQ(name->control->groupAlpha, 0);

  panel.hide();
  SceneObject &list = SceneObject::create("List", panel.parent()), &row = SceneObject::create("Row", &list);
  for (SceneObject* one : {&list, &row}) one->setSize({200, 100});
  list.need<Control>().clips = true;
  row.need<Control>().look = "hud";
  list.setPosition(name->position() + Vec3{0, 300, 0});
  row.setPosition(name->position());  // out of the list's sight
  advance(0.5);
  EXPECT_EQ(name->control->groupAlpha, 1);
}

TEST_F(Modes, TheNextTargetIsATapAway) {
  GameMain::mainQuest.iQuestIndex = 6;
  const NPC& dog = monster(50, 1001, {10, 12});
  tap("Button_Target");
  EXPECT_EQ(PlayerControl::targetclickable.get(), &dog);
}

TEST_F(Modes, OnlyWhoCanBeFoughtShowsHowMuchLifeIsLeft) {
  constexpr int dog = 1001, innkeeper = 2;
  for (const int kind : {dog, innkeeper}) {
    PlayerControl::SetClickedTarget(monster(FieldId(uint32_t(kind)), kind, {10, 12}));
    advance(0.1);
    EXPECT_TRUE(shows("Text_TargetName"));
    EXPECT_EQ(shows("Text_TargetHp"), kind == dog);
  }
}

TEST_F(Modes, WhoIsAimedAtIsCalledByTheNameThatHeBearsNow) {
  PlayerControl::SetClickedTarget(player(20, "갑돌이", {10, 12}));
  advance(0.1);
  EXPECT_EQ(text("Text_TargetName"), "갑돌이");
  receive(SP_ChangeUserAppear{.m_dwFieldUnique = 20, .m_strChangeName = "을돌이"});
  advance(0.1);
  EXPECT_EQ(text("Text_TargetName"), "을돌이");
}

TEST_F(Modes, TheServerTellsWhatBeginsSoon) {
  GameMain::mainQuest.iQuestIndex = 21;
  receive(SP_Schedule{});
  EXPECT_FALSE(shows("Text_Content"));
  GameMain::mainQuest.iQuestIndex = 22;
  receive(SP_Schedule{});
  EXPECT_EQ(text("Text_Content"), "30레벨 달성시 도감 활성화");
  receive(SP_BOSS_RAID_ALERT{._i32Type = 1});
  EXPECT_TRUE(shows("Button_BossRaid"));
}
}  // namespace
