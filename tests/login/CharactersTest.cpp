// The account's characters: chosen, made, deleted.
#include "Screens.h"
#include "core/ServerTime.h"
#include "login/scene/LoginPanel.h"

namespace {
CharSelect someone(const char* name, int job = 1, CharId unique = 100) {
  return {.charunique = unique, .charJob = job, .charLv = 12, .name = name, .pcIndex = 2 * job - 1};
}
int number(const SelectCharManager& screen, size_t row) { return screen.ListItem_Char[row].CharNum; }
}  // namespace

TEST_F(LoginScreens, SlotsHoldCharactersRoomAndLocks) {
  characterList({someone("갑돌이"), someone("갑순이", 2, 101)}, 3);
  const SelectCharManager& screen = *scene().SelectCharManager;
  ASSERT_TRUE(screen.activeInScene());
  EXPECT_EQ(
      (std::vector{number(screen, 0), number(screen, 1), number(screen, 2), number(screen, 3), number(screen, 4)}),
      (std::vector{1, 2, 0, -1, -1}));
  EXPECT_EQ(text("Text_CharName"), "갑돌이");

  click("SelectChar", {&screen.ListItem_Char[1].object()});
  EXPECT_EQ(text("Text_CharName"), "갑순이");
  click("SelectChar", {&screen.ListItem_Char[3].object()});
  EXPECT_EQ(says(), "UI.CHAR.SELECT.ERROR.MSG.1");
  answer(true);
  click("SelectChar", {&screen.ListItem_Char[2].object()});
  EXPECT_EQ(sentCount<CP_CHARACTER_MAKEABLE>(), 1);
  EXPECT_EQ(text("Text_CharName"), "갑순이");
}

TEST_F(LoginScreens, NoCharacterIsOutOfReach) {
  std::vector<CharSelect> all;
  for (uint32_t i = 0; i < 7; ++i) all.push_back(someone(("무사" + std::to_string(i + 1)).c_str(), 1, CharId(100 + i)));
  characterList(all, 7);
  const SelectCharManager& screen = *scene().SelectCharManager;
  EXPECT_FALSE(screen.ListItem_Char[7].activeSelf());
  const Ref<ScrollView> list = screen.ScrollRect_SelectChar.object().get<ScrollView>();
  list->setNormalizedPosition({0, 0});
  frame();
  EXPECT_TRUE(shows("_Obj_ScrollUp"));
  click("SelectChar", {&screen.ListItem_Char[6].object()});
  EXPECT_EQ(text("Text_CharName"), "무사7");
  scene().SelectCharManager->SetListItem(5);
  EXPECT_FALSE(screen.ListItem_Char[6].activeSelf());
}

TEST_F(LoginScreens, OneTapOrTwoStartTheGameOnce) {
  characterList({someone("갑돌이")}, 5);
  for (int i = 0; i < 2; ++i) scene().SelectCharManager->GameStart();
  frame();
  scene().SelectCharManager->GameStart();
  EXPECT_EQ(sentCount<CP_CharSelect>(), 1);
  EXPECT_EQ(sent<CP_CharSelect>().dwSelectUnique, CharId(100));
  EXPECT_TRUE(shows("Panel_Busy"));
}

TEST_F(LoginScreens, ALineThatBreaksWhileTheScreenDarkensLeavesNoDarkness) {
  for (const double away : {0, 2}) {  // the screen is dark before the line is back
    characterList({someone("갑돌이")}, 5);
    scene().SelectCharManager->MoveCharacterCreate();
    advance(0.2);
    login::lineIsLost();
    advance(away);
    EXPECT_TRUE(scene().Panel_Confirm_DisConnect.shown());
    servers({{1, "한양"}});
    advance(1);
    EXPECT_TRUE(scene().LoginUI_SelectServer.shownInScene());
    EXPECT_FALSE(scene().LoginPanel->activeSelf());
  }
}

TEST_F(LoginScreens, ADeletionIsAskedForAndTakenBack) {
  GameMain::SetServerTime(1'000'000);
  characterList({someone("갑돌이")}, 5);
  click("CharDelete", in<SelectCharManager>());
  EXPECT_EQ(says(), "UI.CHAR.DELETE.CONFIRM");
  answer(true);
  EXPECT_EQ(sent<CP_CharCreate>().iType, 1);
  EXPECT_EQ(sent<CP_CharCreate>().iDelUnique, CharId(100));
  receive(SP_CharCreate{.iType = 1, .iResult = 0});
  EXPECT_EQ(sentCount<CP_ChannelSelect>(), 1);

  CharSelect leaving = someone("갑돌이");
  leaving.uDeleteTime = 1'000'500;
  characterList({leaving}, 5);
  EXPECT_FALSE(scene().SelectCharManager->Button_Type1_Connect.touchable());
  EXPECT_EQ(scene().SelectCharManager->ListItem_Char[0].Text_Name.textColor(), colors::red);
  scene().SelectCharManager->GameStart();
  EXPECT_EQ(says(), "UI.CHAR.SELECT.ERROR.MSG.3");
  answer(true);
  click("CharDelete", in<SelectCharManager>());
  answer(true);
  EXPECT_EQ(sent<CP_CharCreate>().iType, 2);

  GameMain::SetServerTime(1'000'501);  // the moment has come while he looks at it
  forgetSent();
  click("CharDelete", in<SelectCharManager>());
  EXPECT_FALSE(asks());
  EXPECT_EQ(sentCount<CP_ChannelSelect>(), 1);
}

TEST_F(LoginScreens, TheChosenCharacterLeavesBeforeTheMapLoads) {
  characterList({someone("갑돌이", 3)}, 5);
  advance(3);
  receive(SP_MapLoad{.mapIndex = 1, .position = 5});
  // Without content there is no model to wait for, only the effect that covers the screen.
  frame();
  EXPECT_TRUE(GameMain::LoginUIMnanger);
  advance(2);
  EXPECT_FALSE(GameMain::LoginUIMnanger);
  EXPECT_TRUE(Log::has("SM_MAPLOAD : 1"));
}

// --- a new one

TEST_F(LoginScreens, NamesAreCheckedBeforeTheyAreSent) {
  receive(SP_CharINFO{.CharSlotCnt = 5});
  receive(SP_CHARACTER_MAKEABLE{});
  ASSERT_TRUE(scene().CreateCharManager->activeInScene());
  const std::pair<const char*, const char*> names[] = {
      {"", "UI.CREATE.CHAR.ERROR.MSG.1"},
      {"갑 돌이", "UI.Mail.System.ForbiddenWord"},
      {"under_score", "UI.Mail.System.ForbiddenWord"},
      {"ㅋㅋ", "UI.Mail.System.ForbiddenWord"},
      {"\xEA\xB0\x82", "UI.Mail.System.ForbiddenWord"}};  // no common syllable
  for (const auto& [name, refusal] : names) {
    write("InputBg", name);
    click("CreateChar", in<CreateCharManager>());
    EXPECT_EQ(says(), refusal) << name;
    answer(true);
  }
  EXPECT_EQ(sentCount<CP_CharCreate>(), 0);

  click("SelectGender", 1, in<CreateCharManager>());
  scene().CreateCharManager->previewLoads = false;
  click("SelectJob", {&scene().CreateCharManager->SelectJobButton[4].object()});
  write("InputBg", "가나다라마바사아자차카타파하가나다라마바사아");
  for (int i = 0; i < 2; ++i) scene().CreateCharManager->CreateChar();
  EXPECT_EQ(sentCount<CP_CharCreate>(), 1);
  const CP_CharCreate asked = sent<CP_CharCreate>();
  EXPECT_EQ(asked.Job, 5);
  EXPECT_EQ(asked.Gender, 1);
  EXPECT_EQ(asked.Name, "가나다라마바사아자차카타파하가나다라마바");  // as the field showed it
  EXPECT_EQ(scene().CreateCharManager->_iSelectPcID, 10);
}

TEST_F(LoginScreens, TheServersAnswerToANewCharacter) {
  receive(SP_CharINFO{.CharSlotCnt = 5});
  receive(SP_CHARACTER_MAKEABLE{});
  const std::pair<int, const char*> refusals[] = {
      {1, "UI.CREATE.CHAR.ERROR.MSG.3"},  {2, "UI.CREATE.CHAR.ERROR.MSG.4"},   {3, "UI.Mail.System.ForbiddenWord"},
      {10, "UI.CREATE.CHAR.ERROR.MSG.5"}, {101, "UI.CREATE.CHAR.ERROR.MSG.2"}, {77, ""}};
  for (const auto& [result, refusal] : refusals) {
    receive(SP_CharCreate{.iType = 0, .iResult = result});
    EXPECT_EQ(says(), refusal) << result;
    if (asks()) answer(true);
    EXPECT_TRUE(scene().CreateCharManager->activeInScene());
  }
  receive(SP_CharCreate{.iType = 0, .iResult = 0, .iCharUnique = 77});
  EXPECT_EQ(sent<CP_CharSelect>().dwSelectUnique, CharId(77));
  receive(SP_CharCreate{.iType = 0, .iResult = 102});
  answer(true);
  EXPECT_TRUE(scene().LoginUI_SelectServer.shownInScene());  // nobody is there yet: back to the servers
}
