#include "core/Friends.h"
#include "core/Settings.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "data/interface/TextData_UIToolTip.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "core/Items.h"
#include "engine/ui/ScrollView.h"
#include "features/party/Party.h"
#include "net/packets/Social.h"
#include "support/Client.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"

namespace {
constexpr PartyUIState ownSettings{0}, invited{2}, asked{4};
std::string opened;  // the panels, with what they were given
struct Panel : UICon {};
struct SomePanel : UICon {
  using UICon::Open;
  void Open(int number) {
    opened += fmt::format("some {}", number);
    Open();
  }
};
}  // namespace
namespace UIManager {
constexpr enum_UICon ofSomeFeature{9'999};
static Opener<void(int)> openSome{ofSomeFeature, "openSome"};
}  // namespace UIManager
namespace {
OPENS(openSome, SomePanel, Open)

struct Openers : Client {
  Openers() {
    opened.clear();
    for (enum_UICon key : {enum_UICon::UICon_Confirm_DungeonInfo, enum_UICon::UICon_Confirm_BossDungeonInfo,
                           enum_UICon::UICon_Confirm_CastleDungeonInfo, enum_UICon::UICon_ConfirmWin_Party})
      ScreenDefinition<Panel>(key, enum_WindowType::Small, enum_SortingLayer::UIHigh, 0);
  }
  Attach<void(UICon&, int, int, int)> plain{UIManager::openDungeonInfo.fill, [](UICon&, int id, int type, int level) {
                                              opened += fmt::format("plain {} {} {}", id, type, level);
                                            }};
  Attach<void(UICon&, int, int)> boss{UIManager::openBossDungeonInfo.fill, [](UICon&, int id, int level) {
                                        opened += fmt::format("boss {} {}", id, level);
                                      }};
  Attach<void(UICon&, int)> castle{UIManager::Confirm_CastleDungeonInfo.fill,
                                   [](UICon&, int id) { opened += fmt::format("castle {}", id); }};
  Attach<void(UICon&, PartyUIState, std::string, FieldId)> party{
      UIManager::openParty.fill, [](UICon&, PartyUIState, std::string name, FieldId) { opened += name; }};
};

TEST_F(Openers, AFeaturesPanelOpensInFront) {
  UIManager::openSome(3);  // its window can't be had
  frames(5);
  EXPECT_EQ(opened, "");
  ScreenDefinition<SomePanel>(UIManager::ofSomeFeature, enum_WindowType::Small, enum_SortingLayer::UIHigh, 0);
  UIManager::openSome(3);
  frames(5);
  EXPECT_EQ(opened, "some 3");
  UIManager::ConfirmWin_Input({}, "", "");
  frames(5);
  const SceneObject& panel = known<SomePanel>()->object();
  const int behind = panel.siblingIndex();
  UIManager::openSome(4);
  frames(5);
  EXPECT_EQ(opened, "some 3some 4");
  EXPECT_GT(panel.siblingIndex(), behind);
}

TEST_F(Openers, TheDungeonsKindChoosesThePanel) {
  const std::pair<Enum_DungeonType, const char*> cases[] = {{Enum_DungeonType::Event, "plain 5 7 2"},
                                                            {Enum_DungeonType::Daily, "boss 5 2"},
                                                            {Enum_DungeonType::MunpaDungeon, "castle 5"},
                                                            {Enum_DungeonType::Party, ""}};
  for (auto& [type, panel] : cases) {
    opened.clear();
    const _TextData_SpecialDungeonInfo row{.iDungeon_Type = int(type)};
    TextDataHolder::GetTextData_SpecialDungeonInfo().m_dic_SpecialDungeon_LastFloor.set(5, &row);
    UIManager::Confirm_DungeonInfo(5, 2);
    frames(5);
    EXPECT_EQ(opened, panel);
  }
  TextDataHolder::GetTextData_SpecialDungeonInfo().m_dic_SpecialDungeon_LastFloor.clear();
}

TEST_F(Openers, PartyRequestsAreRefusedAsThePlayerWishes) {
  GameMain::dic_Friend_New[1].strName = "친구";
  const struct {
    uint32_t wish;
    PartyUIState state;
    const char* name;
    bool opens;
  } cases[] = {{0, asked, "남", true},
               {1, asked, "남", false},
               {1, asked, "친구", true},
               {2, invited, "친구", false},
               {2, ownSettings, "남", true}};
  for (auto& c : cases) {
    opened.clear();
    forgetSent();
    GameMain::uSettings[4] = c.wish << 29;
    UIManager::ConfirmWin_Party(c.state, c.name, 7);
    frames(5);
    EXPECT_EQ(opened, c.opens ? c.name : "") << c.wish << c.name;
    EXPECT_EQ(sentCount<CP_Party>(), c.opens ? 0 : 1);
    if (!c.opens) {
      EXPECT_EQ(sent<CP_Party>().iType, int(PartyRequestKind::InviteRefuse)) << "a request to join, too";
    }
    UIManager::UILock_Off();
  }
  opened.clear();
  UIManager::ConfirmWin_Party(ownSettings, "하나", 1);
  UIManager::ConfirmWin_Party(ownSettings, "둘", 1);
  UIManager::Stop_ConfirmWin_Party();
  frames(5);
  EXPECT_EQ(opened, "");
}

TEST_F(Openers, TheWarpOutOfAClearedDungeonIsCountedDown) {
  UIManager::StageClearAlarmRepeat();
  advance(1.5);
  EXPECT_EQ(UIManager::remainSecond, 4);
  UIManager::StageClearAlarmRepeat();  // anew, at the same speed
  advance(1.5);
  EXPECT_EQ(UIManager::remainSecond, 4);
  advance(5);
  EXPECT_EQ(UIManager::remainSecond, 0);
}

TEST_F(Openers, TheKeypadKeepsToWhatCanBeHad) {
  TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.set(9, {.iCashShop_LimitCnt = 5});
  GameMain::dic_NpcShopInfo_Limit[9] = 2;
  std::string answer;
  auto asks = [&](int row, int most) {
    UIManager::ConfirmWin_Calculator(
        [&](int value, int index, uint64_t unique) { answer = fmt::format("{} {} {}", value, index, unique); }, row, 77,
        most);
    frames(5);
  };
  asks(1, 50);
  EXPECT_FALSE(control("_ConfirmBtn")->touchable);
  const std::pair<const char*, const char*> keys[] = {{"Key7", "7"}, {"Key5", "50"}, {"Key1", "50"},
                                                      {"Del", "5"},  {"Reset", "0"}, {"Max", "50"}};
  for (auto& [key, shown] : keys) {
    tap(key);
    EXPECT_EQ(text("_InputField_Value"), shown) << key;
  }
  tap("_ConfirmBtn");
  EXPECT_EQ(answer, "50 1 77");
  asks(9, 50);
  tap("Max");
  EXPECT_EQ(text("_InputField_Value"), "3");
  asks(9, 2);  // the player can't pay more
  tap("Max");
  EXPECT_EQ(text("_InputField_Value"), "2");
  asks(1, 2'000'000'000);
  for (int i = 0; i < 9; ++i) tap("Key1");
  EXPECT_EQ(text("_InputField_Value"), "11,111,111");
}

TEST_F(Openers, TheGuideTurnsItsPages) {
  auto& guides = TextDataHolder::GetTextData_UIToolTip().m_dicTextData_UIToolTipInfo;
  guides.clear();
  guides.add(0, {.iIndex = 0, .iUIIndex = 31, .iPageCount = 2, .strImageName = "Guide_"});
  guides.add(1, {.iIndex = 1, .iUIIndex = 32, .iPageCount = 1, .strImageName = "Other_"});
  UIManager::ConfirmWin_ToolTip(0);
  frames(5);
  EXPECT_EQ(control("_Image_targetUI")->spriteName, "Guide_1");
  EXPECT_FALSE(shows("_Button_PrevPage"));
  click("ClickNextPage");
  EXPECT_EQ(control("_Image_targetUI")->spriteName, "Guide_2");
  EXPECT_EQ(control("_Image_DotList1")->spriteName, "Icon_ToolTip_On");
  EXPECT_FALSE(shows("_Button_NextPage"));
  click("ClickSubTab", 1);
  EXPECT_EQ(control("_Image_targetUI")->spriteName, "Other_1");
  EXPECT_FALSE(shows("_Button_PrevPage"));
  EXPECT_FALSE(shows("_Button_NextPage"));
  EXPECT_FALSE(shows("_Obj_SubtabList2"));
}

TEST_F(Openers, ANewTextIsReadFromItsBeginning) {
  std::string lines;
  for (int i = 0; i < 60; ++i) lines += "줄\n";
  const std::function<void()> texts[] = {[&] { UIManager::ConfirmWin_Explain(lines, "도움말", {}); },
                                         [&] { UIManager::ConfirmWin_Allability("수집 효과", lines, 0, 0); }};
  for (auto& opens : texts) {
    opens();
    frames(5);
    ScrollView& list = *Scenes::all<ScrollView>(false).at(0);
    list.setOffset({0, 300});
    EXPECT_EQ(list.offset().y, 300);
    opens();
    frames(5);
    EXPECT_EQ(list.offset().y, 0);
    back();
  }
}

TEST_F(Openers, WhatACollectionGrants) {
  UIManager::ConfirmWin_Allability("수집 효과", "체력 +10", 3, 8);
  frames(5);
  EXPECT_EQ(text("Text_Achieved"), "3 / 8 (37.50%)");
  EXPECT_FLOAT_EQ(control("Image_Achieved")->fill, 0.375f);
  EXPECT_FALSE(shows("_Obj_NoneList"));
  UIManager::ConfirmWin_Allability("수집 효과", "", 0, 0);
  frames(5);
  EXPECT_FALSE(shows("BotCon"));
  EXPECT_TRUE(shows("_Obj_NoneList"));
}
}  // namespace
