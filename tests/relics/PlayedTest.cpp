// A newcomer restores his first relic on the local operator's server.
#include "core/PlayData.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "features/relics/UICon_Relics.h"
#include "login/Played.h"
#include "ui/hud/Menu.h"

namespace {
class PlayedRelics : public Played {};

TEST_F(PlayedRelics, TheFirstPartIsRestoredAndCounts) {
  constexpr int bell = 1, level = 12;
  order(level, 10);
  BaseScreenUI::UIOpen(enum_UICon::UICon_Relics);
  ASSERT_TRUE(until([] { return shown<UICon_Relics>() != nullptr; }));
  look("relics");
  const int energy = GameMain::relicEnergy;
  click("ClickSkipBtn");
  tap("AutoOpenBtn");
  live(0.5);
  look("relics-restoring");
  EXPECT_TRUE(control("Btn_CollectionEff")->dimmed);  // it would hide the button that stops it
  ASSERT_TRUE(until([] { return relics::restored(bell) >= 2; }));
  tap("AutoOpenBtn");
  ASSERT_TRUE(until([this] { return !shows("Obj_Block"); }));
  EXPECT_LT(GameMain::relicEnergy, energy);
  EXPECT_GT(PlayData::power(ContentsPower::Relics), 0);
  look("relics-restored");
  click("ClickCollectionEffCon");
  live(0.5);
  look("relics-collection");
  click("ClickSubTab", 1);
  live(0.5);
  look("relics-drum");

  click("ClickOblation");
  live(0.3);
  click("AutoResistClick");
  live(0.3);
  look("relics-tributes");
  const int before = GameMain::relicEnergy;
  click("OblationButtonClick");
  EXPECT_TRUE(until([&] { return GameMain::relicEnergy > before; }));
  live(0.5);
  look("relics-offered");
}
}  // namespace
