#include "data/items/TextData_GachaRateInfo.h"
#include "features/draws/odds/OddsWindow.h"
#include "support/Field.h"
#include "ui/dialogs/FeatureWindows.h"

namespace {
class OddsWindows : public Field {
 public:
  template <class Opener, class... Args>
  void ask(const Opener& opener, Args... args) {
    opener(args...);
    frames(5);
  }
};

TEST_F(OddsWindows, SynthesesHaveATabForEachGradeThatCanCome) {
  ask(UIManager::ConfirmWin_SynthesisProb, enum_UICon::UICon_Suho);
  EXPECT_EQ(text("_Text_RankProb0"), "<color=#FFFFFF>80.00%</color>");
  EXPECT_NE(text("_Text_RankProb1").find("20.00%"), std::string::npos);
  click("ClickRankTab", 1);
  EXPECT_NE(text("Text_Ablilty", row(0)).find("현무"), std::string::npos);
  EXPECT_EQ(text("Text_Probablity", row(0)), "20.0000%");
  EXPECT_EQ(percent(0.00125, 2), "0.13%") << "halves go up";
}

TEST_F(OddsWindows, ABoxListsTheLastOfItsTableFirst) {
  ask(UIManager::ConfirmWin_GaChaProb, 701);
  EXPECT_EQ(text("Text_Probablity", row(0)), "10.0000%");
  EXPECT_EQ(text("Text_Probablity", row(2)), "50.0000%");
  ask(UIManager::ConfirmWin_GaChaProb, 4711);
}

TEST_F(OddsWindows, AlchemyTellsWhatComesBound) {
  auto& first = *TextDataHolder::GetTextData_GachaRateInfo().m_dicTextData_GachaRateInfo.find(4);
  for (const bool bound : {false, true}) {
    first.bGacha_BoundType = bound;
    ask(UIManager::ConfirmWin_AlchemyProb, 1);
    EXPECT_EQ(text("Text_Ablilty", row(0)).find(tr("UI.ITEMNAME.TAG.BOUND")) != std::string::npos, bound);
    back();
  }
  first.bGacha_BoundType = false;
}

TEST_F(OddsWindows, AGradeThatAlchemyNeverBringsShiftsNoOthersOdds) {
  ask(UIManager::ConfirmWin_AlchemyProb, 2);  // none of the second grade
  EXPECT_NE(text("Text_Ablilty", row(0)).find(tr("ITEM.NAME.231")), std::string::npos) << "of the third";
}

TEST_F(OddsWindows, AllOthersOpenWithTheSampleTables) {
  const auto shows = [&](const char* what) { EXPECT_GT(text("Text_Probablity", row(0)).size(), 1u) << what; };
  ask(UIManager::ConfirmWin_AlchemyProb, 1), shows("alchemy"), back();
  ask(UIManager::ConfirmWin_MapaeProb, 3, 1), shows("tablets that evolve");
  EXPECT_EQ(text("_Text_SucProb").find("0.00%"), std::string::npos);
  EXPECT_NE(text("_Text_SubTabList1").find(tr("UI.Suho.Grade.Common")), std::string::npos) << "from grade to grade";
  back();
  ask(UIManager::ConfirmWin_FortuneProb, 0), shows("fortune"), back();
  ask(UIManager::ConfirmWin_SinsungProb, enum_SinsungType::Sinsu), shows("beasts' traits"), back();
  ask(UIManager::ConfirmWin_SinsungProb, enum_SinsungType::Transform), shows("transformations' traits"), back();
  ask(UIManager::ConfirmWin_OptionTradeProb, 101), shows("options"), back();
  ask(UIManager::Confirm_UpgradeProb, ItemLiveData_New{.index = 101, .reinforcement = 8}, 501);
  EXPECT_EQ(text("_Text_ProbExplain"), "성공 22%\n유지 58%\n하락 0%\n초기화 0%\n파괴 19%") << "whole ones";
}
}  // namespace
