#include "core/Settings.h"

namespace {
using namespace GameMain;

TEST(SettingsTest, FieldsOfAWord) {
  EXPECT_EQ(GetOut_InBits(0xF0, 15, 4), 15u);
  EXPECT_EQ(GetOut_InBits(0xF0, 15, 36), 15u);
  EXPECT_EQ(BitSplitter_Right(0xABCD1234, 16, 8), 0xCDu);
  EXPECT_EQ(BitSplitter_Right(0xABCD1234, 16, 0), 0xABCDu);
  EXPECT_EQ(SetSettingVar_InBits(0xFFFFFFFF, 0, 8, 4), 0xFFFFF0FFu);
  EXPECT_EQ(SetSettingVar_InBits(0, 5, 3, 0), 0x28u);
  EXPECT_EQ(SetSettingVar_InBits(0xFFFFFFFF, 0x1234, 8, 16), 0xFF1234FFu);
  EXPECT_EQ(Pushbit(1, 4, 3), 0x13u);
  EXPECT_EQ(Pushbit(1, 4, 0xFFFFFFFFu), 0xFFFFFFFFu);
  EXPECT_THROW(Pushbit(1, 4, -1), Failure);
}
}  // namespace
