#include "engine/content/ContentPackage.h"
#include "engine/content/Localization.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <fstream>

namespace {
const std::vector<Asset> shelf{{"Vovadu_ItemInfo", "text", "1\t청룡검\n"},
                               {"청룡", "sprite", std::string("\0\x01\xff", 3)},
                               {"청룡", "text", ""},
                               {"AudioClip/Hit", "sound", std::string(100000, 'a')}};

TEST(ContentPackage, KeepsItsAssetsInOrderAndByKind) {
  const std::string bytes = ContentPackage::pack(shelf);
  EXPECT_EQ(bytes, ContentPackage::pack(shelf));
  const Package package = ContentPackage::open(bytes);
  ASSERT_TRUE(package);
  ASSERT_EQ(package->assets().size(), 4u);
  EXPECT_EQ(package->assets()[0].bytes, shelf[0].bytes);
  EXPECT_EQ(package->assets()[3].name, "AudioClip/Hit");
  EXPECT_EQ(package->find("청룡", "sprite")->bytes, shelf[1].bytes);
  EXPECT_EQ(package->find("청룡", "text")->bytes, "");
  EXPECT_FALSE(package->find("청룡", "sound"));
  EXPECT_TRUE(ContentPackage::open(ContentPackage::pack({})));
  EXPECT_THROW(ContentPackage::pack({shelf[0], shelf[0]}), Failure);
}

TEST(ContentPackage, FromAFileHoldsTheSameAlsoAfterTheFileHasGone) {
  const std::string path = testing::TempDir() + "shelf.zip";
  std::ofstream(path, std::ios::binary) << ContentPackage::pack(shelf);
  const Package package = ContentPackage::openFile(path);
  std::remove(path.c_str());
  ASSERT_TRUE(package);
  for (size_t i = 0; i < shelf.size(); ++i) EXPECT_EQ(package->read(package->assets()[i]), shelf[i].bytes) << i;
  EXPECT_TRUE(package->assets()[3].bytes.empty()) << "sounds wait in the file";
  EXPECT_FALSE(ContentPackage::openFile(path));
}

TEST(ContentPackage, IsNoneWhenAnyByteIsDamagedOrMissing) {
  const std::string whole = ContentPackage::pack({shelf[0], shelf[1]});
  for (size_t i = 0; i < whole.size(); ++i) {
    std::string error;
    EXPECT_FALSE(ContentPackage::open(whole.substr(0, i), &error)) << i;
    EXPECT_FALSE(error.empty());

    std::string damaged = whole;
    damaged[i] ^= 0x20;
    const Package opened = ContentPackage::open(damaged);
    if (!opened) continue;  // bytes that carry nothing, such as a file's date, may differ
    ASSERT_EQ(opened->assets().size(), 2u) << i;
    EXPECT_EQ(opened->assets()[0].name + opened->assets()[0].bytes, shelf[0].name + shelf[0].bytes) << i;
    EXPECT_EQ(opened->assets()[1].name + opened->assets()[1].bytes, shelf[1].name + shelf[1].bytes) << i;
  }
}

TEST(ContentPackage, AFewBytesCannotFillAllMemory) {
  std::vector<Asset> shelves;
  for (const char* name : {"1", "2", "3", "4"}) shelves.push_back({name, "text", std::string(8'000'000, ' ')});
  const std::string small = ContentPackage::pack(shelves);
  EXPECT_LT(small.size(), 50'000u);
  std::string error;
  EXPECT_FALSE(ContentPackage::open(small, &error));
  EXPECT_THAT(error, testing::HasSubstr("claims to hold too much"));
}

struct LocalizationTest : testing::Test {
  ~LocalizationTest() override { Localization::clear(); }
  static std::string text(std::string_view key) {
    const std::string* found = Localization::find(key);
    return found ? *found : "no such key";
  }
};

TEST_F(LocalizationTest, SpeaksThePlayersLanguageAndFallsBackToTheFirst) {
  EXPECT_EQ(text("UI.OK"), "no such key");
  Localization::import(
      "\xef\xbb\xbfKey,Type,Desc,Korean,Japanese\r\n"
      "UI.OK,Text,,확인,確認\r\n"
      "UI.LONG,Text,\"a, b\",\"첫 줄\n\"\"둘째\"\", 줄\",\r\n"
      "\n"
      "UI.EMPTY,Text,,,\r\n"
      "UI.SHORT,Text,,짧음");
  EXPECT_EQ(Localization::language(), "Korean");
  Localization::setLanguage("Japanese");
  EXPECT_EQ(text("UI.OK"), "確認");
  EXPECT_EQ(text("UI.LONG"), "첫 줄\n\"둘째\", 줄");
  EXPECT_EQ(text("UI.EMPTY"), "");
  EXPECT_EQ(text("UI.SHORT"), "짧음");
  EXPECT_EQ(text("UI.ok"), "no such key");
  Localization::setLanguage("Elvish");
  EXPECT_EQ(text("UI.OK"), "확인");
}

TEST_F(LocalizationTest, AnImportReplacesWhatItBringsAndTellsTheLabels) {
  int refreshed = 0;
  const int number = Localization::onChange([&] { ++refreshed; });
  const int failing = Localization::onChange([] { throw Failure("a label is gone"); });
  Localization::import("Key,Korean\nA,가\nB,나\n");
  Localization::import("Key;Type;Desc;Korean\nB;;;\"다;라\"\n", ';');
  EXPECT_EQ(text("A") + text("B"), "가다;라");
  EXPECT_EQ(refreshed, 2);
  EXPECT_TRUE(Log::has("a label is gone"));
  Localization::stop(number);
  Localization::stop(failing);
  Localization::import("nothing here");
  EXPECT_EQ(text("A"), "가");
  EXPECT_EQ(refreshed, 2);
}
}  // namespace
