#include <gtest/gtest.h>

#include "data/settings/TextData_AllowedErrorList.h"
#include "data/settings/TextData_Define.h"
#include "net/DetailWords.h"
#include "net/NetworkMain.h"
#include "net/packets/Settings.h"

TEST(ErrorReport, TellsTheServerOfEachFailureOnceWhenItWantsSo) {
  resetStates(Life::Run);
  std::vector<std::string> sent;
  const net::Tap server = [&](const SIOCPPacket& packet, size_t) {
    const auto& report = static_cast<const CP_ErrorLog&>(packet);
    sent.push_back(report.strType.str() + " " + report.strCondition.str());
    return true;
  };
  net::tapSending(server);
  auto& switches = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
  for (int i = 0; i < 2; ++i) NetworkMain::ServerLog("a", "", LogType::Exception);
  EXPECT_EQ(sent.size(), 2u);
  switches.set("SameErrorLog_OneTime", "0");
  net::tapSending({});
  NetworkMain::ServerLog("b", "", LogType::Error);  // what nobody could hear is told the next time
  net::tapSending(server);
  for (int i = 0; i < 2; ++i) NetworkMain::ServerLog("b", "", LogType::Error);
  EXPECT_EQ(sent.size(), 3u);
  EXPECT_EQ(sent.back(), "Error b");
  NetworkMain::ServerLog("c", "", LogType::Warning);
  NetworkMain::ServerLog("d", "", LogType::Log);
  TextDataHolder::GetTextData_AllowedErrorList().m_listTextData_AllowedError = {"harmless"};
  NetworkMain::ServerLog("a harmless thing", "", LogType::Exception);
  TextDataHolder::GetTextData_AllowedErrorList() = {};
  EXPECT_EQ(sent.size(), 3u);
  switches.erase("SameErrorLog_OneTime");
  net::tapSending({});
}

TEST(DetailWords, HoldTilesAndAppearances) {
  EXPECT_EQ(NetworkMain::CombineXY(3, 5), 3u * 65536 + 5);
  EXPECT_EQ(NetworkMain::UncombineX(NetworkMain::CombineXY(3, 5)), 3u);
  EXPECT_EQ(NetworkMain::ApartDetail(0x80000000, detailApart::CastleOutSide), 1u);
  EXPECT_EQ(NetworkMain::ApartDetail(0x0001FF00, detailApart::atkSpeed), 511u);
  EXPECT_EQ(NetworkMain::ApartDetail(0x0001FF00, detailApart(10)), 0u);
}
