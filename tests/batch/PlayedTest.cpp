// Transcendence, batches, options and traits, played against the local operator: afterwards the player's bag is the one
// that the server knows.
#include "core/Beasts.h"
#include "core/Items.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "features/companions/UICon_Confirm_Sinsung.h"
#include "features/transcendence/UICon_TranscendenceItem.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "features/upgrade/batch/UpgrdeMultiCon.h"
#include "features/upgrade/options/OptionChange.h"
#include "features/upgrade/options/OptionTrade_ArrayCon.h"
#include "features/upgrade/options/UICon_Confirm_OptionTrade.h"
#include "login/Played.h"
#include "sandbox/game/Goods.h"
#include "ui/dialogs/FeatureWindows.h"

namespace {
class Bettering : public Played {
 protected:
  static std::vector<uint64_t> all(int item) {
    std::vector<uint64_t> found;
    for (const auto& [unique, one] : GameMain::inventoryItems_New)
      if (one.index == item) found.push_back(unique);
    return found;
  }
  void sameAsTheServers() {
    std::map<uint64_t, std::string> mine, its;
    const auto line = [](int index, int count, int level, uint32_t options) {
      return fmt::format("{} x{} +{} {:06x}", index, count, level, options);
    };
    for (const auto& [unique, one] : GameMain::inventoryItems_New)
      mine[unique] = line(one.index, one.qtx, one.reinforcement,
                          one.UniqueEFfBit[0] | one.UniqueEFfBit[1] << 8 | one.UniqueEFfBit[2] << 16);
    const int64_t money = server.with([&](GameServer::World& world) {
      const sandbox::Character& me = *world.named("홍길동");
      for (const sandbox::Item& one : me.bag)
        its[one.unique] = line(one.index, one.count, one.reinforcement,
                               one.options[0] | one.options[1] << 8 | uint32_t(one.options[2]) << 16);
      return me.money;
    });
    EXPECT_EQ(mine, its);
    EXPECT_EQ(GameMain::money, money);
  }
};

TEST_F(Bettering, LeavesThePlayerWithWhatTheServerKnows) {
  constexpr int earn = 10;
  order(earn, 500'000);
  sameAsTheServers();

  click("UIOpen", int(enum_UICon::UICon_TranscendenceItem));
  ASSERT_TRUE(until([] { return shown<UICon_TranscendenceItem>(); }));
  live(0.5);
  auto& work = *shown<UICon_TranscendenceItem>()->_TranscendenceItemCon;
  for (size_t place = 0; place < 3; ++place) {
    work._TranscendenceMaterialItemCon[place].SelectItem();
    live(0.5);
    click("ClickListItem", row(0, {&control("_infinitScroll")->object()}));
    tap("_Button_Confirm");
    live(0.2);
  }
  tap("_TranscendenceButton");
  ASSERT_TRUE(until([&] { return control("_Text_NewStep") || control("_Text_Distroy"); }));
  EXPECT_EQ(all(131).empty(), !all(121).empty());
  sameAsTheServers();

  UIManager::UIOpen_Upgrade(0);
  ASSERT_TRUE(until([] { return shown<UICon_Upgrade>(); }));
  live(0.5);
  auto& smith = *shown<UICon_Upgrade>();
  smith.ClickMainTap(int(UpgradeTab::MultyUpgrade));
  for (const uint64_t item : smith.tab().offers(0))
    if (GameMain::inventoryItems_New.at(item).reinforcement < 5)
      smith.ClickListItem(GameMain::inventoryItems_New.at(item));
  click("ClickPhase", 5);
  click("ClickFuntionButton");
  live(0.5);
  if (control("RightBtn")) tap("RightBtn");
  live(0.5);
  EXPECT_TRUE(until([&] { return !smith.tab().working(); }, 200));
  sameAsTheServers();

  UIManager::ConfirmWin_OptionTrade(all(211).at(0));
  live(0.5);
  for (int times = 0; times < 3; ++times) {
    click("ClickFuntion", in<UICon_Confirm_OptionTrade>());
    live(0.5);
    if (control("Button_Confirm")) tap("Button_Confirm");
    live(0.5);
  }
  sameAsTheServers();
}

TEST_F(Bettering, ThePlayerChoosesAmongTenResultsThoughHisLineBreaks) {
  constexpr int earn = 10, necklace = 211, plain = 504, firstMap = 1001;
  order(earn, 500'000);
  give(plain, 20);
  const uint64_t item = all(necklace).at(0);
  const std::vector<int> before = GameMain::inventoryItems_New.at(item)._Array_UniqueEffect;
  UIManager::ConfirmWin_OptionTrade(item);
  live(0.5);
  tap("_Btn_OptionTrade_Array");
  ASSERT_TRUE(until([this] { return control("list_SetCon9"); }));
  sameAsTheServers();

  losesHisLine(firstMap);
  EXPECT_EQ(GameMain::inventoryItems_New.at(item)._Array_UniqueEffect, before);
  UIManager::ConfirmWin_OptionTrade(item);
  ASSERT_TRUE(until([this] { return control("list_SetCon9"); })) << "they wait for him";
  const uint32_t chosen = GameMain::optionOffer.dic_TempValue_Index.at(9);
  tap("list_SetCon9");
  server.lag(5);
  tap("Button_Click");
  live(0.5);
  server.lag(0);
  losesHisLine(firstMap);  // and the answer with it
  const auto& bits = GameMain::inventoryItems_New.at(item).UniqueEFfBit;
  EXPECT_EQ(bits[0] | bits[1] << 8 | bits[2] << 16, chosen);
  sameAsTheServers();
  UIManager::ConfirmWin_OptionTrade(item);
  live(1);
  EXPECT_FALSE(shown<OptionTrade_ArrayCon>()) << "he has chosen";
}
}  // namespace
