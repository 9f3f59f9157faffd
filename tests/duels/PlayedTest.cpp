// A fight at the ring that the newcomer loses, and what he gets back of it, with the local operator.
#include "core/Player.h"
#include "core/Restores.h"
#include "core/Wallet.h"
#include "features/death/UICon_Death.h"
#include "features/death/UICon_Restore.h"
#include "features/duels/UICon_PVPBook.h"
#include "login/Played.h"
#include "support/Toasts.h"
#include "world/objects/FieldObjectManage.h"

namespace {
class Ring : public Played {
 protected:
  static constexpr int mountain = 1002;
  sandbox::Character& me(GameServer::World& world) { return *world.named("홍길동"); }
  void agree() {
    live(0.5);
    tap(control("Button_Confirm") ? "Button_Confirm" : "RightBtn");
    live(0.5);
  }
};

TEST_F(Ring, TheDuellistWinsAndTheLossIsBoughtBack) {
  constexpr int potion = 301;
  order(32, 20);  // some experience to lose
  give(potion, 3);
  goTo(mountain, {16, 41});
  tap("Button_Pk");
  ASSERT_TRUE(until([] { return shown<UICon_Death>(); }, 90));
  live(1);
  look("ring-dead");
  EXPECT_EQ(text("Text_Name", in<UICon_Death>()), "칼바람에게 쓰러졌습니다.");
  EXPECT_TRUE(shows("LostItemListCon"));
  click<UICon_Death>("ClickResurrection");
  ASSERT_TRUE(until([] { return !shown<UICon_Death>() && player::isAlive(); }));
  live(2);

  UIManager::UIOpen(enum_UICon::UICon_Restore);
  live(1);
  look("ring-lost");
  const size_t lost = GameMain::dicRestoreItem.size() + GameMain::dicRestoreExp.size();
  EXPECT_EQ(lost, 2u);
  for (int i = 0; i < 2; ++i) {
    click<UICon_Restore>("ClickRestore");
    agree();
  }
  look("ring-restored");
  EXPECT_EQ(GameMain::dicRestoreItem.size() + GameMain::dicRestoreExp.size(), 0u);
}

TEST_F(Ring, WhoLosesHisLineWhileHeLiesDoesntRiseWhereHeFell) {
  goTo(mountain, {16, 41});
  tap("Button_Pk");
  ASSERT_TRUE(until([] { return shown<UICon_Death>(); }, 90));
  const auto place = [this] {
    return server.with(
        [this](GameServer::World& world) { return std::tuple(me(world).map, me(world).x, me(world).y); });
  };
  const auto fell = place();
  losesHisLine(mountain);  // where the guard post stands, too
  EXPECT_TRUE(player::isAlive());
  EXPECT_NE(place(), fell) << "that has its price";
}

TEST_F(Ring, ItsKillerIsFoundInTheBookAndFollowedForAPrice) {
  order(13, 500);
  UIManager::UIOpen(enum_UICon::UICon_PVPBook);
  live(1);
  look("fights");
  click<UICon_PVPBook>("ClickMainTab", 1);
  live(1);
  look("wanted");
  click<UICon_PVPBook>("ClickMadChase");
  live(1);
  look("killers");
  EXPECT_EQ(text("Text_NickName", row(0, in<PVPBookCon_MadChase>())), "칼바람");
  click("ClickChase", row(1, in<PVPBookCon_MadChase>()));
  agree();
  EXPECT_EQ(lastToast(), "접속 중이 아닌 상대입니다.") << "and not that there is no such name";
  const int before = server.with([this](GameServer::World& world) { return me(world).rubies; });
  click("ClickChase", row(0, in<PVPBookCon_MadChase>()));
  live(0.5);
  look("killer-question");
  agree();
  ASSERT_TRUE(comesTo(mountain));
  EXPECT_EQ(server.with([this](GameServer::World& world) { return me(world).rubies; }), before - 30);
  EXPECT_EQ(GameMain::rubies, before - 30);
}
}  // namespace
