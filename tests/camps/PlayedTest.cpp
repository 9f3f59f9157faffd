// A player joins a camp at its speaker in town, and sees how it does.
#include "core/Player.h"
#include "core/PlayerState.h"
#include "features/camps/UIcon_Camp.h"
#include "login/Played.h"
#include "login/character/UICon_ConfirmWin_SelectPartisan.h"
#include "world/objects/FieldObjectManage.h"

namespace {
class Wanderer : public Played {
 protected:
  static constexpr int speaker = 61;
  static PCPartisan_4725K camp() { return player::camp(); }
  void goToSpeaker() {
    constexpr int goTo = 2;
    NetworkMain::SendPacket(CP_GM_Msg{.iType = goTo, .iIndex = GameMain::MyMapIndex, .iCnt = 64, .iCnt2 = 69});
    live(3);
  }
};

TEST_F(Wanderer, JoinsACampAndSeesItsWeek) {
  UIManager::UIOpen(enum_UICon::UICon_Camp);
  live(0.5);
  EXPECT_FALSE(shown<UIcon_Camp>()) << "who has joined neither has nothing to see";

  goToSpeaker();
  speakTo(speaker);
  look("camp-speaker");
  for (int i = 0; i < 4 && !shown<UICon_ConfirmWin_SelectPartisan>(); ++i) talkOn(), live(0.5);
  look("camp-choice");
  click<UICon_ConfirmWin_SelectPartisan>("ClickSaPa");
  live(0.5);
  tap("RightBtn");
  live(0.5);
  EXPECT_EQ(camp(), PCPartisan_4725K::Sapa);

  UIManager::UIOpen(enum_UICon::UICon_Camp);
  live(1);
  look("camp-week");
  EXPECT_EQ(text("Munpa_Text"), "사파");
  EXPECT_EQ(text("CampRank_Text"), "20 위");
  EXPECT_EQ(text("MunpaName_Text", in<ListItem_Camp_WeeklyMunpaRank>()), "흑풍채");
  click<UIcon_Camp>("ClickMainTab", 1);
  live(0.5);
  look("camp-ranking");
  EXPECT_TRUE(shows("RealTimeMyRank"));
  EXPECT_EQ(control("Rank_Tab2")->object().siblingIndex(), 1) << "his own camp stands before the other";
  click<CampRankList>("OnClickTab", int(CampRankType::JeongPa));
  live(0.5);
  EXPECT_FALSE(shows("RealTimeMyRank")) << "he is none of theirs";

  shown<UIcon_Camp>()->Close();
  const auto changesSides = [this] {
    NetworkMain::ReQuest_Select_Partisan({}, PCPartisan_4725K::Jeongpa);
    live(0.5);
  };
  changesSides();
  EXPECT_EQ(camp(), PCPartisan_4725K::Sapa) << "once a week";
  server.with([](GameServer::World& world) { world.time.sleep(7 * 24 * 3600); });
  changesSides();
  for (int i = 0; i < 2; ++i) {
    UIManager::UIOpen(enum_UICon::UICon_Camp);
    live(1);
    EXPECT_EQ(text("MunpaName_Text", in<ListItem_Camp_WeeklyMunpaRank>()), "백호문")
        << "it opens on his own camp's guilds";
    click<CampInfoCon>("CampChanage", 1);
  }
}
}  // namespace
