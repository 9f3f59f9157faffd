// The older windows of guilds: their bosses and their marks.
#include "OlderScreens.h"
#include "features/guild/marks/older/MarkPickers.h"
#include "features/guild/raids/Raids.h"
#include "features/guild/raids/older/Control_MunpaRaid_Detail.h"

namespace {
constexpr uint32_t ours = 900;

TEST_F(OlderScreens, AGuildCallsItsBossAndGoesThere) {
  joinGuild(ours, "청룡문");
  Control_MunpaRaid_Detail& window = older::window<Control_MunpaRaid_Detail>();
  window.Open(99);
  EXPECT_FALSE(window.activeSelf()) << "nobody knows this boss";
  window.Open(1);
  const auto told = [&](int state) {
    receive(SP_MUNPA_RAID_INFO{._i32BossIndex = 1, ._i32Raiddiff = 1, ._i32SummonCnt = 2, ._i32State = state});
  };
  const auto asked = [this] { return RaidProcess_Type(sent<CP_MUNPA_RAID_PROCESS>()._i32Type); };
  told(1);
  EXPECT_EQ(window.Button_Process.text(), "소환");
  window.ClickProcess();
  EXPECT_EQ(asked(), RaidProcess_Type::Summon);
  receive(SP_BANGPA_RAID_PROCESS{._i32BossIndex = 1, ._i32Raiddiff = 1, ._i32Type = 1});
  EXPECT_EQ(asked(), RaidProcess_Type::Summon_Check);
  receive(SP_BANGPA_RAID_PROCESS{._i32BossIndex = 1, ._i32Type = 4, ._i32Result = 1, ._ui32RemainTime = 65});
  EXPECT_EQ(window.Text_RemainTime.text(), "01 : 05");
  told(2);
  window.ClickProcess();
  EXPECT_EQ(asked(), RaidProcess_Type::Join);
  joinGuild(ours, "청룡문", 0);
  told(1);
  EXPECT_EQ(window.Button_Process.text(), "불가능") << "a plain member calls nobody";
}

TEST_F(OlderScreens, AGuildTakesAnotherOfTheReadyMarks) {
  joinGuild(ours, "청룡문");
  Control_MunpaMark& marks = opened<Control_MunpaMark>();
  click("ClickMark", row(1, in<Control_MunpaMark>()));
  marks.ClickConfirm();
  answer(true);
  EXPECT_EQ(sent<CP_MUNPA_SYMBOL_CHANGE>()._i32SymbolIndex, 2);
  EXPECT_FALSE(marks.activeSelf());
}
}  // namespace
