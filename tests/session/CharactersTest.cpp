#include "LoginSceneStandIn.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "net/session/CharacterChoice.h"

using login::Part;

namespace {
class Characters : public LoginSceneStandIn {
 protected:
  void arrives(int place, int count, const char* name) {
    receive(SP_CharINFO{.CharCnt = count, .CharSlotCnt = 5, .CurCharNum = place, .charInfo = {.name = name}});
  }
};
}  // namespace

TEST_F(Characters, ShowOnceAllHaveCome) {
  parts()[Part::Loading]->show();
  arrives(1, 2, "갑돌이");
  EXPECT_TRUE(login::shown(Part::Loading));
  arrives(1, 2, "을순이");  // the first of its place stays
  arrives(2, 2, "병길이");
  EXPECT_FALSE(login::shown(Part::Loading));
  advance(1.2);
  EXPECT_EQ(story(), "5 slots, ");
  EXPECT_TRUE(login::shown(Part::SelectChar));
  EXPECT_FALSE(login::shown(Part::Panel));
  EXPECT_EQ(login::m_dicCharInfo.at(1).Name, "갑돌이");
}

TEST_F(Characters, ImpossiblePlacesAndLateOnesAreRefused) {
  arrives(3, 2, "누구");
  arrives(0, 2, "누구");
  arrives(-1, -1, "누구");
  leaveLogin();
  arrives(1, 1, "누구");
  EXPECT_TRUE(login::m_dicCharInfo.empty());
  EXPECT_TRUE(Log::has("SM_CHARINFO : refused, 3 of 2"));
}

TEST_F(Characters, AnEmptyChannelLeadsToTheCreation) {
  receive(SP_CharINFO{});
  EXPECT_EQ(sentCount<CP_CHARACTER_MAKEABLE>(), 1);
  receive(SP_CHARACTER_MAKEABLE{.i32Result = 1});
  EXPECT_EQ(story(), "certification, ");
  receive(SP_CHARACTER_MAKEABLE{});
  EXPECT_EQ(story(), "creation, ");
  EXPECT_TRUE(login::shown(Part::CreateChar));
}

TEST_F(Characters, DeletionsAreAnsweredAndTheListComesAgain) {
  using namespace NetworkProcess;
  const struct {
    int type, result;
    const char* told;
    bool again;
  } cases[] = {{Delete, 2, "SYSTEM.CHAR.DELETE.FAIL_LEVEL", false},
               {Delete, 1, "SYSTEM.CHAR.DELETE.FAIL_MUNPA", false},
               {Delete, 0, nullptr, true},
               {KeepAfterAll, 1, "SYSTEM.CHAR.DELETE.FAIL_OLD", true},
               {ClearAccount, 0, nullptr, true}};
  for (const auto& one : cases) {
    forgetSent();
    receive(SP_CharCreate{.iType = one.type, .iResult = one.result});
    EXPECT_EQ(sentCount<CP_ChannelSelect>(), one.again) << one.type << " " << one.result;
    if (!one.told) continue;
    EXPECT_EQ(question(), tr(one.told));
    click<ConfirmManager_Login>("ClickConfirm");
  }
}

TEST_F(Characters, TheNextCharacterInheritsNothing) {
  GameMain::Rubies = 500;
  NetworkProcess::SendSelectChar(9);
  EXPECT_EQ(sent<CP_CharSelect>().dwSelectUnique, 9u);
  EXPECT_EQ(GameMain::Rubies, 0);
}

TEST_F(Characters, TheMapWaitsForTheOneWhoEnters) {
  receive(SP_MapLoad{.mapIndex = 1});
  EXPECT_TRUE(Log::has("SM_MAPLOAD : refused"));
  NetworkMain::currentOrder = ProcessOrder::regen;
  receive(SP_MapLoad{.mapIndex = 0});
  EXPECT_EQ(NetworkMain::currentOrder, ProcessOrder::regen);
  parts()[Part::SelectChar]->show();
  receive(SP_MapLoad{.mapIndex = 1});
  EXPECT_EQ(story(), "enters 1, ");
  EXPECT_EQ(NetworkMain::currentOrder, ProcessOrder::mapLoad);
}

TEST_F(Characters, WhoTakesTooLongGoesBackToTheServers) {
  receive(SP_USER_CHARSELECT_OUT{});
  EXPECT_EQ(question(), tr("UI.CONFIRM.TIMEOUT"));
  click<ConfirmManager_Login>("ClickConfirm");
  EXPECT_EQ(story(), "");
  parts()[Part::CreateChar]->show();
  receive(SP_USER_CHARSELECT_OUT{});
  click<ConfirmManager_Login>("ClickConfirm");
  EXPECT_EQ(story(), "back to the servers, ");
  EXPECT_FALSE(login::shown(Part::CreateChar));
}
