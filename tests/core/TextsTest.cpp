#include "core/Texts.h"
#include "core/WordParticles.h"
#include "engine/content/Localization.h"

using namespace std::chrono_literals;

namespace {
class TextsTest : public testing::Test {
 protected:
  void SetUp() override {
    Localization::clear();
    Localization::import(
        "Key,Type,Desc,Korean\n"
        "PLAIN,Text,,힘 #개\n"
        "EMPTY,Text,,\n"
        "TAGS,Text,,<color=#FF0000>불</color> <sprite=3>\n"
        "TWO,Text,,A와 B\n"
        "ODD,Text,,3 < 4 > 5 <b>x</b> 1 << 2\n"
        "LONG,Text,,<Years=%d년 ><Months=%d달 ><Dates=%d일>\n"
        "SPAN,Text,,<Hours=%d시간 ><Minutes=%d분><Weeks=%d>\n"
        "PARTICLES,Text,,<WHAT>을(를) <WHO>이(가) <WHERE>(으)로\n"
        "SHORT,Text,,<Minutes=%d분 ><Seconds=%d초>\n");
  }
  void TearDown() override { Localization::clear(); }
};

TEST_F(TextsTest, KeyWithoutTextIsShownItself) {
  bool found = true;
  EXPECT_EQ(GameMain::GetTranslationFile("NOWHERE", found), "NOWHERE");
  EXPECT_FALSE(found);
  EXPECT_EQ(GameMain::GetTranslationFile("EMPTY", found), "");
  EXPECT_TRUE(found);
  EXPECT_EQ(GameMain::GetTranslationFile("NOWHERE <Hours=%d>", found, true, 1h), "NOWHERE <Hours=%d>");
}

TEST_F(TextsTest, ParticlesFollowTheLastSound) {
  const auto say = [](const char* what, const char* who, const char* where) {
    return tr("PARTICLES", {{"<WHAT>", what}, {"<WHO>", who}, {"<WHERE>", where}});
  };
  EXPECT_EQ(say("검", "주모", "한양"), "검을 주모가 한양으로");
  EXPECT_EQ(withParticles("주모 와(과) 대화"), "주모와 대화");
  EXPECT_EQ(withParticles("\"달래\"(으)로 변경"), "\"달래\"로 변경");
  EXPECT_EQ(say("<color=#FF0000>무기</color>", "추첨권(귀속)", "서울"),
            "<color=#FF0000>무기</color>를 추첨권(귀속)이 서울로");
  EXPECT_EQ(say("+7", "Rose", "부여"), "+7을 Rose이(가) 부여로");
}

TEST_F(TextsTest, OnlyReplacingFormsDropTagsThatLabelsDontKnow) {
  EXPECT_EQ(tr("TAGS"), "<color=#FF0000>불</color> <sprite=3>");
  EXPECT_EQ(tr("TAGS", {}), "<color=#FF0000>불</color> ");
  EXPECT_EQ(GameMain::GetTranslationFile("PLAIN", "#", "3"), "힘 3개");
  EXPECT_EQ(tr("ODD", {}), "3  5 <b>x</b> 1 << 2");
}

TEST_F(TextsTest, WordsBeyondTheShorterListVanish) {
  EXPECT_EQ(GameMain::GetTranslationFile("TWO", GameMain::Words{"A", "B"}, GameMain::Words{"하나"}), "하나와 ");
  EXPECT_TRUE(Log::has("Not Matched Key : TWO"));
}

TEST_F(TextsTest, Durations) {
  const auto text = [](std::string_view key, std::chrono::seconds span, bool zero = false) {
    return GameMain::GetDate_From_TransRichText(key, zero, span);
  };
  EXPECT_EQ(text("SPAN", 26h + 5min), "26시간 5분<Weeks=%d>");
  EXPECT_EQ(text("LONG", 24h * 400), "1년 1달 4일");
  EXPECT_EQ(text("SHORT", 45s), "45초");
  EXPECT_EQ(text("SHORT", 45s, true), "0분 45초");
  EXPECT_EQ(text("EMPTY", 3725s), "1:02:05");
  EXPECT_EQ(GameMain::GetDate_From_TransRichText2("SPAN", false, 3h, 5h),
            GameMain::GetDate_From_TransRichText2("SPAN", false, 5h, 3h));
}

TEST_F(TextsTest, MarksOfOneKindAreReplacedOneByOne) {
  const auto shout = [](const GameMain::TagMatch& match) {
    return GameMain::ReplaceMatch(match, "a", "A", false) + "!";
  };
  EXPECT_EQ(GameMain::RegaxReplace("<n=ab> <m=ab> <n=ba>", "n", shout), "Ab! <m=ab> bA!");
}
}  // namespace
