#include <gtest/gtest.h>

#include "engine/base/Failure.h"
#include "engine/base/Log.h"
#include "engine/base/OrderedMap.h"
#include "engine/base/State.h"
#include "engine/base/TextUnits.h"

namespace {
State<int> coins = starts(3);
State<std::string> account = freshPerAccount;

TEST(State, ACharactersStateGoesWithTheCharacterAndTheAccountsStays) {
  coins = 10;
  account = "me";
  resetStates(Life::Character);
  EXPECT_EQ(coins, 3);
  EXPECT_EQ(account, "me");
  resetStates(Life::Account);
  EXPECT_EQ(account, "");
}

TEST(OrderedMap, IsWalkedInTheOrderOfInsertionAndReusesThePlaceFreedLast) {
  OrderedMap<int, std::string> map{{7, "a"}, {1, "b"}, {4, "c"}, {2, "d"}};
  std::string* stable = map.find(2);
  map.erase(7);
  map.erase(4);
  map[9] = "e";
  map[8] = "f";
  map.set(1, "B");
  std::string seen;
  for (auto& [key, value] : map) seen += value;
  EXPECT_EQ(seen, "fBed");
  EXPECT_EQ(map.find(2), stable);
  EXPECT_THROW(map.at(7), Failure);
  map.eraseIf([](int, const std::string&) { return true; });
  map[1] = "x";
  map[0] = "y";
  EXPECT_EQ(map.begin()->second, "x");
}

TEST(TextUnits, CountAndCutAsTheServerDoes) {
  EXPECT_EQ(u16len("청룡a"), 3u);
  EXPECT_EQ(u16len("😀"), 2u);
  EXPECT_EQ(u16cut("가😀나", 0, 2), "가");  // half a character is none
  EXPECT_EQ(u16cut("가나다라", 1, 2), "나다");
  EXPECT_EQ(u16insert("가나다", 2, "-"), "가나-다");
  EXPECT_EQ(fromU16(toU16("묵향 😀")), "묵향 😀");
  EXPECT_EQ(u16len("\xff\xec"), 2u);
  EXPECT_FALSE(isUtf8("\xed\xa0\x80"));
}

TEST(Failure, IsLoggedWithItsPlaceAndTheRestGoesOn) {
  OrderedMap<int, int> empty;
  EXPECT_FALSE(guarded("opening the shop", [&] { empty.at(5); }));
  const Log::Line line = Log::recent().back();
  EXPECT_EQ(line.type, LogType::Exception);
  EXPECT_EQ(line.text, "opening the shop: no such key in the map");
  EXPECT_NE(line.stack.find("BaseTest.cpp:"), std::string::npos) << line.stack;
}
}  // namespace
