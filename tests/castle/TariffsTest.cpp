// What a castle's owners take, and who gets it.
#include "features/castle/Tariffs.h"
#include "support/Field.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"

namespace {
struct Tariffs : Field {
  Tariffs() {
    receive(SP_MUNPA_CASTLE_INFO{
        .i32TempCastleDiaTariff = 1, .i32TempCastleYepjeonTariff = 25, .stSaveData = {._i32CastleIndex = 1}});
  }
};

TEST_F(Tariffs, AreSetWithinTheirRangesAndToldAsTheyWereAsked) {
  UIManager::Confirm_CastleTariff(1);
  frames(4);
  EXPECT_EQ(text("_Text_TariffValue"), "3%") << "diamonds begin at three";
  click("ChangeType", int(enum_CostType::Coin));
  EXPECT_EQ(text("_Text_TariffValue"), "25%");
  click("ClickPlus", 1);
  tap("Button_BuyTry");
  const auto asked = sent<CP_MUNPA_SETTING_CASTLE_TARIFF>();
  EXPECT_EQ(asked.i32CastleIndex, 1);
  EXPECT_EQ(asked.i32Type, 1);
  EXPECT_EQ(asked.i32Value, 26);
  receive(SP_MUNPA_SETTING_CASTLE_TARIFF{});
  sent<CP_MUNPA_CASTLE_INFO>();
}

TEST_F(Tariffs, AreSharedOutOnlyByAChosenRule) {
  UIManager::Confirm_CastleDistribution(1);
  frames(4);
  click("ClickCheckBox", 0);
  click("ClickCheckBox", 0);
  click("ClickConfirm");
  frames(4);
  EXPECT_FALSE(shows("RightBtn"));
  click("ClickCheckBox", 1);
  click("ClickConfirm");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION>().i32Type, 1);
}

TEST_F(Tariffs, TheTaxesAnswerEndsItsWait) {
  request(UILock::CP_Tax, CP_Castle_Tax_UI{});
  receive(SP_Castle_Tax_UI{._i32TradingTax = 4, ._i32RegionTax = 6});
  EXPECT_EQ(GameMain::iTax_Tranning, 4);
  EXPECT_EQ(GameMain::iTax_NpcShop, 6);
}
}  // namespace
