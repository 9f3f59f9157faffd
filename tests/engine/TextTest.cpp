#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/draw/Fonts.h"
#include "engine/draw/TextLayout.h"

namespace {
const TextStyle plain{.size = 20};

// The lines as a player reads them.
std::string shown(std::string_view text, float width = 0, TextStyle style = plain, float height = 0) {
  const auto layout = layoutText(text, style, width, height);
  std::string all;
  for (const TextLine& line : layout->lines) {
    if (&line != &layout->lines.front()) all += '|';
    for (size_t i = 0; i < line.pieces; ++i) all += layout->pieces[line.firstPiece + i].text;
  }
  return all;
}
float widthOf(std::string_view text) { return measureText(text, plain).width; }

TEST(RichText, HidesItsTagsAndShowsEverythingElse) {
  const std::pair<const char*, const char*> cases[] = {
      {"<color=#FF0000>빨강</color> 글", "빨강 글"},
      {"<color=red><b>굵<i>게</i></b></color>", "굵게"},
      {"<Color=#888888>끝난 일</Color>", "끝난 일"},
      {"<size=40>큰</size> <a href=3>[검]</a>", "큰 [검]"},
      {"<color=#FF00", "<color=#FF00"},  // being typed
      {"<color=#FF0000>끝까지", "끝까지"},
      {"<color=none>글</color>", "<color=none>글"},
      {"<size=x>글", "<size=x>글"},
      {"<sprite=3> <> a < b > c", "<sprite=3> <> a < b > c"},
      {"1 < 2 <b>x</b>", "1 < 2 x"},
      {"두\r\n줄", "두|줄"},
      {"끝\n", "끝|"},
      {"", ""},
  };
  for (auto& [text, expected] : cases) EXPECT_EQ(shown(text), expected) << text;

  TextStyle fromPlayers = plain;
  fromPlayers.rich = false;
  EXPECT_EQ(shown("<size=99>큰</size>", 0, fromPlayers), "<size=99>큰</size>");
}

TEST(RichText, TagsNestAndTheOuterLookComesBack) {
  const auto layout = layoutText("가<color=#112233>나<color=blue>다</color>라</color>마", plain);
  ASSERT_EQ(layout->pieces.size(), 5u);
  EXPECT_FALSE(layout->pieces[0].hasColor);
  EXPECT_EQ(layout->pieces[1].color.hex(), "112233");
  EXPECT_EQ(layout->pieces[2].color.hex(), "0000FF");
  EXPECT_EQ(layout->pieces[3].color.hex(), "112233");
  EXPECT_FALSE(layout->pieces[4].hasColor);
}

TEST(TextLayout, BreaksBetweenWordsAndInsideOneOnlyWhenItIsTooLongForALine) {
  const float five = widthOf("가나다라마");
  EXPECT_EQ(shown("가나 다라마 바사", five), "가나|다라마|바사");
  EXPECT_EQ(shown("가나다라마 바", five), "가나다라마|바");  // the space hangs over
  EXPECT_EQ(shown("가 나나나나나나나 다", five), "가|나나나나나|나나 다");
  EXPECT_EQ(shown("가나 다라\u00a0마", five), "가나|다라\u00a0마");
  EXPECT_EQ(shown("가나\u00a0다라\u00a0마바", five), "가나\u00a0다라|마바");
  EXPECT_EQ(shown("가나다라마바", 1), "가|나|다|라|마|바");  // narrower than a letter
  EXPECT_EQ(shown("가나 다라마바", five, {.size = 20, .wrap = false}), "가나 다라마바");
}

TEST(TextLayout, EndsInDotsWhereTheBoxEnds) {
  TextStyle cut{.size = 20, .wrap = false, .ellipsis = true};
  EXPECT_EQ(shown("가나다라마바사", widthOf("가나다라마"), cut), "가나다라…");
  EXPECT_EQ(shown("가나다", widthOf("가나다"), cut), "가나다");
  cut.wrap = true;
  const float lineHeight = measureText("가", plain).height;
  EXPECT_EQ(shown("가나다 라마바 사아자 차", widthOf("가나다라"), cut, 2 * lineHeight), "가나다|라마바…");
  EXPECT_EQ(shown("가나다 라마바", widthOf("가나다라"), cut, lineHeight / 2), "가나다…");  // one line always shows
}

TEST(TextLayout, ALongTextIsShortenedInOneGo) {
  std::string text;
  for (int i = 0; i < 300'000; ++i) text += "가";
  EXPECT_EQ(shown(text, widthOf("가나다라마"), {.size = 20, .wrap = false, .ellipsis = true}), "가가가가…");
}

TEST(TextLayout, MeasuresWithoutAnythingOnTheScreen) {
  const TextSize one = measureText("가나다", plain), two = measureText("가나다\n가", plain);
  EXPECT_GT(one.width, 3 * 20 * 0.8f);
  EXPECT_LT(one.width, 3 * 20 * 1.1f);
  EXPECT_EQ(one.lines, 1);
  EXPECT_EQ(two.lines, 2);
  EXPECT_FLOAT_EQ(two.height, 2 * one.height);
  EXPECT_FLOAT_EQ(measureText("가나다", {.size = 40}).width, 2 * one.width);
  EXPECT_GT(measureText("가<size=40>나</size>다", plain).height, one.height);
  EXPECT_GT(measureText("가 ", plain).width, measureText("가", plain).width);  // a text field's caret stands there
  EXPECT_EQ(measureText("", plain).height, one.height);
  EXPECT_TRUE(std::isfinite(measureText("가", {.size = NAN}).width));
}

TEST(TextLayout, ReadsATextAnewThatStandsWhereAnotherOneStood) {
  std::string clock = "11:59";
  EXPECT_EQ(shown(clock), "11:59");
  clock.back() = '8';
  EXPECT_EQ(shown(clock), "11:58");
}

TEST(Fonts, DrawMarksThatStandOutOfTheLine) {
  int plain = 0, marked = 0;
  for (const auto& [text, above] : {std::pair{"A", &plain}, std::pair{"Ẫ", &marked}})
    SDL_FreeSurface(Fonts::draw(text, {.foreign = true}, 40, above));
  EXPECT_GT(marked, plain);
}

TEST(Fonts, DrawALongLineAsWideAsItWasMeasured) {
  std::string line;
  for (int i = 0; i < 60; ++i) line += "가";
  for (const float pixels : {21.67f, 28.33f, 33.33f}) {
    SDL_Surface* const drawn = Fonts::draw(line, {}, pixels);
    ASSERT_TRUE(drawn);
    EXPECT_NEAR(float(drawn->w), measureText(line, {.size = pixels}).width, 3) << pixels;
    SDL_FreeSurface(drawn);
  }
}

TEST(TextLayout, TellsWhereAnchorsStandLineByLine) {
  TextStyle centred = plain;
  centred.align = Align::Center;
  const float width = widthOf("가나다라");
  const auto anchors = textAnchors("가 <a href=\"12\">[긴 검]</a> 나", centred, width, 200);
  ASSERT_EQ(anchors.size(), 2u);  // "[긴" and "검]" on two lines
  EXPECT_EQ(anchors[0].target, "12");
  EXPECT_LT(anchors[0].area.y, anchors[1].area.y);
  const TextSize size = measureText("가 [긴 검] 나", plain, width);
  EXPECT_FLOAT_EQ(anchors[0].area.y, (200 - size.height) / 2);
  EXPECT_NEAR(anchors[0].area.x + anchors[0].area.width, (width + widthOf("가 [긴")) / 2, 0.01);
}
}  // namespace
