#include "SomeCharacter.h"
#include "SomeMaps.h"
#include "core/CharacterMessages.h"
#include "core/FieldHooks.h"
#include "core/PlayerState.h"
#include "core/ScreenHooks.h"
#include "core/Wallet.h"
#include "data/growth/TextData_ExpInfo.h"
#include "engine/content/Localization.h"
#include "features/chat/Lines.h"
#include "features/saving/SaveModeCon.h"
#include "startup/DataHolder.h"
#include "support/Client.h"
#include "ui/hud/HudPanel.h"

namespace {
SomeCharacter me, other;
std::string told;
void tell(std::string_view what) { told += fmt::format("{}{}", told.empty() ? "" : ", ", what); }

// What the main screen hears.
class Listening : public HudPanel {
 public:
  void OnPurseChanged() override { tell("coins"); }
  void OnLevelChanged() override { tell("exp"); }
  std::string layoutName() const override { return ""; }
};

class CharacterMessagesTest : public Client {
 protected:
  void SetUp() override {
    me = {};
    other = {};
    other.mine = false;
    told.clear();
    BaseScreenUI::panels.push_back(SceneObject::create("Panel").add<Listening>());
  }
  void TearDown() override {
    Localization::clear();
    DataHolder::Instance().AssetBundle_MapInfo = nullptr;
  }

  Attach<FieldCharacter*()> mine{field::GetMyPC, []() -> FieldCharacter* { return &me; }};
  Attach<FieldCharacter*(FieldId)> found{field::findCharacter, [](FieldId unique) -> FieldCharacter* {
                                           return unique == 1 ? &me : unique == 2 ? &other : nullptr;
                                         }};
  // A monster: somebody to hit, but nobody's character.
  Attach<std::optional<Vec3>(FieldId)> target{field::centerOf, [](FieldId unique) {
                                                return unique == 7 ? std::optional(Vec3{60, 0, 0}) : std::nullopt;
                                              }};
  Attach<void(FieldId)> coins{field::flyCoins, [](FieldId unique) { tell(fmt::format("from {}", unique)); }};
};

TEST_F(CharacterMessagesTest, ALevelCountsWhenTheBlowHasLanded) {
  Localization::import("Key,Type,Desc,Korean\nSYSTEM.UP.LEVEL,,,레벨 상승\nSYSTEM.UP.AMOUNT.LEVEL,,, #\n");
  me.level_ = 4;
  GameMain::expPoint = 70;
  SP_LevelUp up;
  up.iLevel = 6;
  up._TargetFieldUnique = 7;
  receive(up);
  advance(1.5);
  EXPECT_EQ(me.level_, 4);
  advance(0.2);
  EXPECT_EQ(me.level_, 6);
  EXPECT_EQ(GameMain::expPoint, 0);
  EXPECT_EQ(told, "exp");
  EXPECT_EQ(UIManager::dic_ChatData.rbegin()->second.strChat,
            "<color=#FFFFFF>레벨 상승</color><color=#FFF019> 6</color>");

  told.clear();
  up._TargetFieldUnique = 99;
  receive(up);
  advance(0.2);
  EXPECT_EQ(told, "") << "the character has this level already";

  up.iLevel = 7;
  receive(up);
  SP_Exp exp;
  exp.iCurExp = 5;
  receive(exp);
  advance(0.2);
  EXPECT_EQ(me.level_, 7);
  EXPECT_EQ(GameMain::expPoint, 5) << "what the new level has already stays";
}

TEST_F(CharacterMessagesTest, Experience) {
  GameMain::expPoint = 50;
  SP_Exp exp;
  exp.iCurExp = -1;
  receive(exp);
  EXPECT_EQ(GameMain::expPoint, 50);
  auto& levels = TextDataHolder::GetTextData_ExpInfo().m_dicTextData_ExpInfo;
  levels.set(me.level_, {me.level_, 100});
  UIManager::SetSaveMode(true);
  for (int total : {80, 60}) {
    exp.iCurExp = total;
    receive(exp);
  }
  EXPECT_EQ(GameMain::expPoint, 60);
  EXPECT_EQ(text("Text_EarnExp"), "30.0000%") << "what was lost is not earned";
  for (int64_t total : {2'000'000'010, 2'000'000'020}) {
    exp.iCurExp = total;
    receive(exp);
  }
  EXPECT_EQ(text("Text_EarnExp"), "1,999,999,990.0000%") << "to the last point";
  EXPECT_EQ(told, "exp, exp, exp, exp");
  UIManager::SetSaveMode(false);
  levels.erase(me.level_);
}

TEST_F(CharacterMessagesTest, MoneyIsWhatTheServerSays) {
  SP_Money money;
  money.i64Money = 1500;
  money.uFieldUnique = 7;
  receive(money);
  money.i64Money = 900;
  money.uFieldUnique = 0;
  receive(money);
  EXPECT_EQ(GameMain::money, 900);
  EXPECT_EQ(told, "from 7, coins, coins");

  SP_Ruby ruby;
  ruby.iRuby = 12;
  receive(ruby);
  EXPECT_EQ(GameMain::rubies, 12);
}

TEST_F(CharacterMessagesTest, DispositionOfOthersInASiegeColoursTheirNames) {
  DataHolder::Instance().AssetBundle_MapInfo = maps({{"MapInfo_0007", R"("MapType": 3)"}});
  GameMain::MyMapIndex = 7;
  other.onMySide_ = true;
  SP_Tendency tendency;
  tendency.dwFieldUnique = 2;
  tendency.dwCastleTeamUnique = 5;
  tendency.tendency = -30;
  tendency.pkMode = true;
  receive(tendency);
  EXPECT_EQ(other.tendency_, -30);
  EXPECT_TRUE(other.pkMode_);
  EXPECT_EQ(other.castleTeam, 5u);
  EXPECT_EQ(other.nameColor, colors::green);
  tendency.dwFieldUnique = 99;
  receive(tendency);
  EXPECT_EQ(other.recoloured, 1);
  EXPECT_FALSE(me.pkMode_);
}

TEST_F(CharacterMessagesTest, ANameChangeEndsEveryWait) {
  UIManager::UILock_On(UILock::ItemUse);
  receive(SP_ChangeName{});
  EXPECT_TRUE(PlayerControl::UILockSet.empty());
}
}  // namespace
