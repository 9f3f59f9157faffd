// The character's sheet on the local operator's server.
#include <regex>

#include "core/Settings.h"
#include "features/status/UICon_Charinfo.h"
#include "login/Played.h"
#include "sandbox/game/Beasts.h"
#include "ui/services/SmallServices.h"

namespace {
// Each value of all its pages, with what the placed points are to add.
std::vector<int> sums(UICon_Charinfo& sheet) {
  static const std::regex value(R"(([+-][\d,]+)(?:\(<color=#\w+>([+-][\d,]+)</color>\))?)");
  const auto number = [](std::string text) {
    std::erase(text, ',');
    return text.empty() ? 0 : std::stoi(text);
  };
  std::vector<int> all;
  for (int page = 0; page < 3; ++page) {
    sheet.Set_StatCon(page);
    const std::string text = sheet.StatCon->Text_2_DetailStat_value.text();
    for (std::sregex_iterator one(text.begin(), text.end(), value), end; one != end; ++one)
      all.push_back(number((*one)[1]) + number((*one)[2]));
  }
  return all;
}

TEST_F(Played, PointsBringWhatTheSheetPromises) {
  enum { Level = 12 };
  order(Level, 100);
  live(1);
  auto& sheet = open<UICon_Charinfo>();
  const std::vector<int> before = sums(sheet);
  for (int stat = 0; stat < 6; ++stat)
    for (int points = 0; points < 17; ++points) sheet.StatPlus(stat);
  const std::vector<int> promised = sums(sheet);
  EXPECT_NE(promised, before);
  sheet.ClickApplyButton();
  live(0.5);
  tap("RightBtn");
  live(1);
  EXPECT_EQ(sums(sheet), promised);
}

TEST_F(Played, WhoLeavesWhileHeDrinksComesToHisCharacters) {
  enum { Level = 12 };
  order(Level, 100);
  Setting::HpPotion.set(1);
  Setting::HpPotionPercent.set(100);
  server.with([](GameServer::World& world) {
    sandbox::Person& body = *world.players.at(0)->body();
    hurt(body, body, int(body.who().hp / 2));  // more than all his potions bring back
  });
  live(3);
  UIManager::GoCharSelect_ConfirmRecive(true);
  ASSERT_TRUE(until([this] { return seesCharacters(); }));
  live(3);
  EXPECT_FALSE(PlayerControl::IsUILocked()) << "he would wait for a potion for ever";
}
}  // namespace
