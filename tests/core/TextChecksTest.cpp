#include "core/TextChecks.h"
#include "data/interface/TextData_ProhibitedWordsList.h"

namespace {
class TextChecksTest : public testing::Test {
 protected:
  void SetUp() override { words = {"욕설\r\n", "bad", "\n"}; }
  void TearDown() override { words.clear(); }
  std::vector<std::string>& words = TextDataHolder::GetTextData_ProhibitedWordsList().m_listTextData_ProhibitedWords;
};

TEST_F(TextChecksTest, Names) {
  struct Case {
    const char* text;
    bool refusedAsName, refusedAsNotice;
  };
  for (auto [text, asName, asNotice] :
       {Case{"가나Ab9", false, false}, Case{"漢字ひカ", false, false}, Case{"", false, false},
        Case{"똠양꿍", true, false}, Case{"a b", true, false}, Case{"a_b", true, false}, Case{"내욕설", true, true},
        Case{"Bad", false, false}}) {
    EXPECT_EQ(GameMain::CheckProhibitWords(text, true), asName) << text;
    EXPECT_EQ(GameMain::CheckProhibitWords(text, false), asNotice) << text;
  }
}

TEST_F(TextChecksTest, ChatIsMaskedAndDefused) {
  EXPECT_EQ(GameMain::ProhibitWordsChange("욕설, bad 욕설"), "**, *** **");
  EXPECT_EQ(GameMain::RichTextChange("<color=red>불</color>"), "=red>불");
  EXPECT_EQ(GameMain::RichTextChange("<<b>b>크게</<b>b>"), "크게") << "a tag hidden in another";
}
}  // namespace
