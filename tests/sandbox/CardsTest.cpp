// Draws, redraws and syntheses, as the operator answers them.
#include "net/packets/Beasts.h"
#include "net/packets/Draws.h"
#include "net/packets/Inventory.h"
#include "net/packets/Shops.h"
#include "net/packets/Skills.h"
#include "net/packets/Social.h"
#include "sandbox/Visitor.h"
#include "sandbox/content/SampleRows.h"

namespace {
constexpr int beasts = 1, beastsRedrawn = 2, wolf = 5;

template <class List>
int copies(const List& list, int beast) {
  for (const SinsuInfo& one : list)
    if (one.iIndex == beast) return one.iCount;
  return 0;
}

TEST(GameServerCards, WhoCannotPayKeepsHisCopies) {
  GameServer server;
  Visitor me(server, "갑돌이");
  const int before = copies(me.heard<SP_SinSu_List>().stSinsuList, wolf);
  ASSERT_GT(before, 4);
  CP_SinSu_Combine order{.iType = beasts};
  for (int i = 0; i < 4; ++i) order.SinSu_Index[size_t(i)] = wolf;
  me.ask(order);
  EXPECT_NE(me.heard<SP_SinSu_Combine>().iResult, 0);  // a newcomer has too few coins
  me.forget();
  me.ask(CP_SINSUSCRAP{});
  EXPECT_EQ(copies(me.heard<SP_SINSULIST>()._ArrSinsuId, wolf), before);
}

TEST(GameServerCards, ABoughtDrawComesAtOnceAndItsRareCardsCanBeDrawnAnew) {
  GameServer server;
  Visitor me(server, "갑돌이");
  int rare = 0;
  for (int i = 0; i < 3; ++i) {
    me.ask(CP_BuyCashShop{.iCSIDX = 4, .iBuyCnt = 1});
    EXPECT_EQ(me.heard<SP_BuyCashShop>().iResult, 0);
    EXPECT_EQ(me.heard<SP_Random>().iCSID, 4);
    EXPECT_GT(me.heard<SP_Random>().RandomIDX[0], 0);
  }
  me.ask(CP_REDRAWLIST{.iType = beastsRedrawn});
  const auto waiting = me.heard<SP_REDRAWLIST>();
  for (int i = 0; i < waiting.iCount; ++i) rare += waiting.stRedrawList[size_t(i)].iGrade > 3;
  EXPECT_EQ(rare, waiting.iCount);
  me.ask(CP_REDRAW{.iActionType = 1, .iType = beastsRedrawn, .iRedrawUnique = 4711});
  EXPECT_EQ(me.heard<SP_REDRAW>().iResult, 398);
}

TEST(GameServerCards, DrawingAnewCostsRubiesAndBringsAnotherPiece) {
  constexpr int rubies = 13, first = 100;
  GameServer server;
  Visitor me(server, "갑돌이");
  me.ask(CP_GM_Msg{.iType = rubies, .iIndex = 100'000});
  SP_REDRAWLIST waiting;
  for (int i = 0; i < 200 && waiting.iCount == 0; ++i) {
    me.ask(CP_BuyCashShop{.iCSIDX = 4, .iBuyCnt = 1});
    me.ask(CP_REDRAWLIST{.iType = beastsRedrawn});
    waiting = me.heard<SP_REDRAWLIST>();
  }
  const int before = me.heard<SP_Ruby>().iRuby;
  int last = waiting.stRedrawList[0].iItemIndex;
  for (int drawn = 0; drawn < 5; ++drawn) {
    me.ask(CP_REDRAW{.iActionType = 1, .iType = beastsRedrawn, .iRedrawUnique = waiting.stRedrawList[0].iIndex});
    const auto answer = me.heard<SP_REDRAW>();
    EXPECT_EQ(answer.iResult, 0);
    EXPECT_NE(std::exchange(last, answer.iItemIndex), answer.iItemIndex);
    if (drawn == 0) EXPECT_EQ(me.heard<SP_Ruby>().iRuby, before - first);
  }
}

TEST(GameServerCards, ARarePieceIsDrawnAnewForItsPriceAndAnotherCanCome) {
  constexpr std::pair<int, const char*> kinds[] = {
      {1, "Vovadu_MapaeInfo"}, {2, "Vovadu_SinSuInfo"}, {3, "Vovadu_ZodiacStoneinfo"}, {4, "Vovadu_TransformInfo"}};
  constexpr int keptAtOnce = 3;
  std::set<std::pair<int, int>> priced;
  for (const SampleRow& row : sampleRows("Vovadu_ItemRedraw"))
    if (row.number("cost0") > 0) priced.insert({row.number("type"), row.number("drawn")});
  for (const auto& [kind, table] : kinds) {
    std::map<int, int> ofGrade;
    for (const SampleRow& row : sampleRows(table)) {
      if (row.number("grade") <= keptAtOnce) continue;
      ++ofGrade[row.number("grade")];
      EXPECT_TRUE(priced.count({kind, row.number("index")})) << table << " " << row.number("index");
    }
    for (const auto& [grade, pieces] : ofGrade) EXPECT_GT(pieces, 1) << table << " " << grade;
  }
}

TEST(GameServerCards, AStoneGivesTraitsAndExperienceGivesPractice) {
  enum Order { Give = 1, Pay = 10 };
  constexpr int stone = 508, forms = 2, general = 1, slash = 1;
  GameServer server;
  Visitor me(server, "갑돌이");
  me.ask(CP_GM_Msg{.iType = Pay, .iIndex = 10'000});
  me.ask(CP_GM_Msg{.iType = Give, .iIndex = stone, .iCnt = 1});
  me.ask(CP_SinSung_Buyeo{.iType = forms, .iSinsuIndex = general, .u64ItemUnique = me.heard<SP_Item>().item.i64unique});
  EXPECT_EQ(me.heard<SP_SinSung_Buyeo>().iResult, 0);
  EXPECT_NE(me.heard<SP_SinSung_Buyeo>().dwSinsungInfo[0], 0u);

  me.ask(CP_SKILL_EXP_UP{.i32SkillID = slash, .i32SkillExp = 100});
  EXPECT_EQ(me.heard<SP_SKILL_EXP_UP>().i32SkillProficiency, 1);
  const int left = me.heard<SP_SKILL_EXP_UP>().i32UserSkillExp;
  me.ask(CP_GM_Msg{.iType = Give, .iIndex = 9503, .iCnt = 1});
  me.ask(CP_SKILL_PROFICIENCY_RESET{.i32SkillID = slash});
  EXPECT_EQ(me.heard<SP_SKILL_PROFICIENCY_RESET>().i32SkillProficiency, 0);
  EXPECT_EQ(me.heard<SP_SKILL_PROFICIENCY_EXP>().i32SkillExp, left + 100);

  constexpr int blankBook = 723;  // for all skills at once
  me.ask(CP_SKILL_EXP_UP{.i32SkillID = slash, .i32SkillExp = 100});
  me.ask(CP_GM_Msg{.iType = Give, .iIndex = blankBook, .iCnt = 1});
  me.ask(CP_ItemUse{.ItemIndex = blankBook, .u64ItemUnique = me.heard<SP_Item>().item.i64unique, .ItemCount = 1});
  EXPECT_EQ(me.heard<SP_SKILL_PROFICIENCY_EXP>().i32SkillExp, left + 100);
}

TEST(GameServerCards, ASummonedBeastDoesNotOutstayItsTimeWhileHeIsAway) {
  constexpr int halfAnHour = 1800;
  GameServer server;
  Visitor me(server, "갑돌이");
  const auto comeBackAfter = [&](int seconds) {
    me.ask(CP_RETURN_CHARSELECT{});
    me.pass(seconds);
    me.forget();
    me.ask(CP_CharSelect{.dwSelectUnique = me.unique});
    me.arrive();
  };
  me.ask(CP_SINSUSELECT{.i32SinsuIndex = wolf});
  comeBackAfter(60);
  EXPECT_EQ(me.heard<SP_SinSu_Appear_New>().iRealIndex, wolf);
  comeBackAfter(halfAnHour);
  EXPECT_TRUE(me.all<SP_SinSu_Appear_New>().empty());
}
}  // namespace
