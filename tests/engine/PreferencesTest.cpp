#include "engine/services/Preferences.h"

#include <gtest/gtest.h>
#include <sys/stat.h>

#include "engine/TempFolder.h"
#include "engine/base/MainThread.h"
#include "engine/services/Background.h"

namespace {
struct PreferencesTest : testing::Test {
  TempFolder folder;
  PreferencesTest() {
    std::filesystem::create_directory(folder / "player");
    restart();
  }
  ~PreferencesTest() override { Preferences::close(); }
  void restart() { Preferences::open(folder / "player"); }
};

TEST_F(PreferencesTest, OutliveTheRun) {
  Preferences::set("fVolum_0", 70);
  Preferences::set("Token_JWT", "비밀\n\"1\"");
  Preferences::set("gone", 1);
  Preferences::remove("gone");
  restart();
  EXPECT_EQ(Preferences::number("fVolum_0"), 70);
  EXPECT_EQ(Preferences::text("Token_JWT"), "비밀\n\"1\"");
  EXPECT_FALSE(Preferences::has("gone"));
  EXPECT_EQ(Preferences::number("gone", -1), -1);
  EXPECT_EQ(Preferences::number("Token_JWT", 5), 5);
  EXPECT_EQ(Preferences::text("fVolum_0", " "), " ");

  struct stat facts {};
  ASSERT_EQ(::stat((folder / "player/preferences.json").c_str(), &facts), 0);
  EXPECT_EQ(facts.st_mode & 0777, 0600u);
}

TEST_F(PreferencesTest, AreOnTheDiskAfterTheFrameWithoutBeingSaved) {
  Preferences::set("LAST_VILLAGE_WARP_INDEX", 12);
  MainThread::run();
  Background::finish();
  EXPECT_NE(folder.read("player/preferences.json").find("12"), std::string::npos);
}

TEST_F(PreferencesTest, AnUnreadableFileIsSetAsideWithOneLine) {
  for (const char* damaged : {"{\"Token_JWT\": \"secr", "[1]", ""}) {
    Preferences::close();
    folder.write("player/preferences.json", damaged);
    Log::forget();
    restart();
    EXPECT_EQ(Log::recent().size(), 1u);
    EXPECT_FALSE(Log::has("secr"));
    EXPECT_FALSE(Preferences::has("Token_JWT"));
    EXPECT_EQ(folder.read("player/preferences.json.damaged"), damaged);
    Preferences::set("GoCharSelect", 1);
    restart();
    EXPECT_EQ(Preferences::number("GoCharSelect"), 1);
  }
}

TEST_F(PreferencesTest, AFailedSaveKeepsTheOldFileAndIsTriedAgain) {
  Preferences::set("a", 1);
  Preferences::save();
  std::filesystem::create_directory(folder / "player/preferences.json.new");  // nothing can be written beside
  Preferences::set("a", 2);
  Preferences::save();
  EXPECT_TRUE(Log::has("The preferences can't be saved"));
  EXPECT_NE(folder.read("player/preferences.json").find("1"), std::string::npos);
  std::filesystem::remove(folder / "player/preferences.json.new");
  Preferences::save();
  restart();
  EXPECT_EQ(Preferences::number("a"), 2);
}
}  // namespace
