#include "core/Switches.h"
#include "data/settings/TextData_Define.h"
#include "engine/services/Device.h"
#include "engine/services/Preferences.h"

namespace {
struct SomeDevice : Device {
  explicit SomeDevice(int memory) : memory(memory) {}
  int memory;
  Facts facts() const override { return {.platform = Platform::Android, .handheld = true, .memory = memory}; }
  Battery battery() const override { return {}; }
  Network network() const override { return Network::Local; }
  Orientation orientation() const override { return Orientation::LandscapeLeft; }
  Insets insets() const override { return {}; }
  std::optional<std::string> phoneNumber() const override { return {}; }
  bool openAddress(const std::string&) override { return false; }
  void openSettings() override {}
  void restart() override {}
};

class SwitchesTest : public testing::Test {
 protected:
  void TearDown() override {
    Preferences::clear();
    defines.clear();
    Services::use<Device>(nullptr);
  }
  OrderedMap<std::string, std::string>& defines = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
};

TEST_F(SwitchesTest, HintsAreRememberedOneByOne) {
  using Hint = PlayerPrefabsFirstCheckBit;
  GameMain::SetPlayerPrefabsFirshCheckBit(Hint::BossAreaTutorial_5, 1);
  GameMain::SetPlayerPrefabsFirshCheckBit(Hint::BossAreaTutorial_13, 1);
  GameMain::SetPlayerPrefabsFirshCheckBit(Hint(6), 1);
  GameMain::SetPlayerPrefabsFirshCheckBit(Hint::BossAreaTutorial_5, 0);
  EXPECT_EQ(GameMain::GetPlayerPrefabsFirshCheckBit(Hint::BossAreaTutorial_5), 0);
  EXPECT_NE(GameMain::GetPlayerPrefabsFirshCheckBit(Hint::BossAreaTutorial_13), 0);
  EXPECT_EQ(GameMain::GetPlayerPrefabsFirshCheckBit(Hint(6)), 0);
}

TEST_F(SwitchesTest, OnlyAPlainOneIsOn) {
  defines = {{"SynthesisDefine_EightStone", "1"}, {"SynthesisDefine_Suho", "01"}, {"Full", "42"}};
  EXPECT_TRUE(GameMain::SynthesisDefine_Check(RewardType::ZodiacStone));
  EXPECT_FALSE(GameMain::SynthesisDefine_Check(RewardType::Suho));
  EXPECT_FALSE(GameMain::SynthesisDefine_Check(RewardType::Mapae));
  EXPECT_EQ(GameMain::Define_Check_Int("Full"), 42);
  EXPECT_EQ(GameMain::Define_Check_Int("Missing"), -1);
  GameMain::SetPlayerPrefs("Seen", 2);
  EXPECT_FALSE(GameMain::GetPlayerPrefs("Seen"));
}

TEST_F(SwitchesTest, CachesFitTheDevicesMemory) {
  defines = {{"LimitPCInfo_4GB", "12"}};
  for (auto [memory, characters, pets] : {std::array{3999, 12, 20}, {4000, 25, 25}, {8000, 50, 45}, {12000, 100, 95}}) {
    Services::use<Device>(std::make_unique<SomeDevice>(memory));
    GameMain::DeviceMemoryCheck();
    EXPECT_EQ(GameMain::PcInfoLimitedCnt_Total, characters) << memory;
    EXPECT_EQ(GameMain::PetInfoLimitedCnt_Total, pets) << memory;
  }
}
}  // namespace
