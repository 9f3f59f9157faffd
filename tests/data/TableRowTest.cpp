#include <gtest/gtest.h>

#include "data/TableRegistry.h"
#include "data/shop/TextData_AutoShopInfo.h"
#include "data/TableText.h"

namespace {
std::string keysOf(const std::string& text, TableForm form) {
  std::string keys;
  eachRow(tableText(text), form, [&](TableRow& r) { keys += fmt::format("{},", r.num(0)); });
  return keys;
}

TEST(TableRow, RowsAreToldApartAsEachTableAsks) {
  const struct {
    const char *text, *keys;
    TableForm form;
  } cases[] = {
      {"1\n2\n\n3", "1,2,3,", LfRows},    {"1\r\n2\r\n\r\n3\r\n", "1,2,3,", LfRows},
      {"1\r2\n3", "1,2,3,", CrLfRows},    {";key\n1\n2;old\n3", "1,3,", LfRows},
      {"1\n-1\n2", "1,", LfRows},         {"1\n-1\n2", "1,-1,2,", LfRowsNoEnd},
      {"1\n0\n2", "1,", {.endBelow = 1}}, {"1\n2\n3", "3,", {.skipRows = 2}},
  };
  for (const auto& c : cases) EXPECT_EQ(keysOf(c.text, c.form), c.keys) << c.text;
}

TEST(TableRow, ReadsNumbersOnlyWhereTheyFit) {
  EXPECT_EQ(readNumber<int>(" +12\r"), 12);
  EXPECT_EQ(readNumber<int>("-12"), -12);
  EXPECT_EQ(readNumber<float>("1.5e2"), 150.f);
  for (const char* text : {"", "+", "+-1", "1,000", "12a", "2147483648"}) EXPECT_FALSE(readNumber<int>(text)) << text;
  EXPECT_FALSE(readNumber<uint32_t>("-1"));
  EXPECT_EQ(readNumber<float>("+.5 "), 0.5f);
  for (const char* text : {"", "nan", "+-1", "0x10", "1.5.2", "1e99"}) EXPECT_FALSE(readNumber<float>(text)) << text;
}

TEST(TableRow, ReadsListsTextsAndOptionalCells) {
  eachRow(tableText("1/2//x\ta|b\t 3,4 \t2\t2\tend"), LfRows, [](TableRow& r) {
    std::vector<int> skipped, commas;
    std::string lineBroken, text;
    bool isOne = true, isSet = false;
    int missing = 0;
    r >> list(skipped, "/", BadPiece::Skip) >> lines(lineBroken) >> list(commas, ",") >> isOne >> notZero(isSet) >>
        text >> optionally(missing, 7);
    EXPECT_EQ(skipped, (std::vector{1, 2}));
    EXPECT_EQ(commas, (std::vector{3, 4}));
    EXPECT_EQ(lineBroken, "a\nb");
    EXPECT_FALSE(isOne);
    EXPECT_TRUE(isSet);
    EXPECT_EQ(text, "end");
    EXPECT_EQ(missing, 7);
  });
}

TEST(TableRow, ADamagedRowIsReportedWithItsPlaceAndCostsItselfAlone) {
  Log::forget();
  ASSERT_TRUE(tables::read(
      tableText("1\t5001\t10\n\n2\t500l\t10\n3\t5003\n1\t5009\t1\n4\t5004\t5\n-1\n5\t1\t1\n", "Vovadu_AutoShop")));
  const auto& rows = TextDataHolder::GetTextData_AutoShopInfo().m_dicTextData_AutoShopInfo;
  EXPECT_EQ(rows.keys(), (std::vector{1, 4}));
  EXPECT_EQ(rows.at(1).iAutoShop_ItemIndex, 5001);
  EXPECT_TRUE(Log::has("Vovadu_AutoShop, line 3, cell 1: \"500l\" is no number"));
  EXPECT_TRUE(Log::has("Vovadu_AutoShop, line 4, cell 2: the row has only 2 cells"));
  EXPECT_TRUE(Log::has("Vovadu_AutoShop, line 5, cell 2: the key is there already"));
  tables::clearAll();
  EXPECT_TRUE(rows.empty());
  EXPECT_FALSE(tables::read(tableText("", "Vovadu_Unknown")));
}
}  // namespace
