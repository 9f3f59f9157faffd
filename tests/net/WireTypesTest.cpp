#include <gtest/gtest.h>

#include "net/Packets.h"

TEST(WireText, SendsOneUnitLessThanItsRoomAndNeverHalfACharacter) {
  struct {
    const char *text, *sent;
  } const cases[] = {{"", ""}, {"동해물과", "동해물과"}, {"동해물과백", "동해물과"}, {"abc🐯", "abc"}, {"ab🐯c", "ab🐯"}};
  for (const auto& c : cases) {
    const Str16<5> text = c.text;
    EXPECT_EQ(text, c.sent);
    EXPECT_EQ(text.units[4], 0) << c.text;
  }
  EXPECT_EQ(Str8<6>("동해"), "동");
}

TEST(WireText, ReadsAFullFieldWithoutItsEnd) {
  Str16<3> full;
  std::fill(std::begin(full.units), std::end(full.units), u'가');
  EXPECT_EQ(full, "가가가");
}

TEST(WireText, ANameIsALineOfLetters) {
  const std::string tower = "가" + [] {
    std::string marks;
    for (int i = 0; i < 10; ++i) marks += "\u0301";
    return marks;
  }();
  const std::pair<std::string, const char*> names[] = {
      {"홍길동", "홍길동"},       {"<size=99>홍", "‹size=99>홍"},       {"홍\n\n길\r동", "홍길동"},
      {"홍\u202E길동", "홍길동"}, {"e\u0302\u0301t", "e\u0302\u0301t"}, {tower + "나", "가\u0301\u0301나"}};
  for (const auto& [sent, reads] : names) EXPECT_EQ(Line16<21>(sent), reads);
  EXPECT_EQ(Str16<21>("<b>공지</b>\n"), "<b>공지</b>\n");  // what the operator says stays as it is
}

TEST(Packet, AnIndexFromTheServerNeverLeavesItsList) {
  SP_MyCharacterInfo_New info;
  EXPECT_EQ(firstN(info.ItemLiveData, 70000).size(), 300u);
  EXPECT_EQ(firstN(info.ItemLiveData, -1).size(), 0u);
  EXPECT_THROW(info.ItemLiveData[300], Failure);
  EXPECT_THROW(info.ItemLiveData[-1], Failure);
}

TEST(Packet, BitFieldsReadAsPacked) {
  const SP_Attack blow{._result = 0x00030451};
  EXPECT_EQ(blow.GetValue_Bit(SP_Attack::HpPer), 69u);
  EXPECT_EQ(blow.GetValue_Bit(SP_Attack::IsMiss), 1u);
  EXPECT_EQ(blow.GetValue_Bit(SP_Attack::AnimNum), 3u);
  const PC_Info_New person{.dwDetail = 0x20000001, .dwDetail3 = 0xABCD0000, .dwDetail4 = 0x7FF};
  EXPECT_EQ(person.GetValue_Bit(PC_Info_New::NoShowPet), 1u);
  EXPECT_EQ(person.GetValue_Bit(PC_Info_New::PCSex), 1u);
  EXPECT_EQ(person.GetValue_Bit(PC_Info_New::TransformIndex), 0xABCDu);
  EXPECT_EQ(person.GetValue_Bit(PC_Info_New::AwakeTransIndex), 0xFFu);
  EXPECT_EQ(person.GetValue_Bit(PC_Info_New::Bit_Value(9)), 0u);
}
