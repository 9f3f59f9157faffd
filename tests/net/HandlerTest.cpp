#include "net/Handler.h"

#include <gtest/gtest.h>

#include "net/MessageTable.h"
#include "net/NetworkMain.h"
#include "net/Packets.h"

namespace {
int admins = 0;
void onAdmin(const SP_Admin& p) {
  admins += p.result;
  if (p.result == 13) throw Failure("an unlucky number");
}
const net::Handler admin(&onAdmin);
}  // namespace

TEST(Handler, TakesItsMessage) {
  admins = 0;
  NetworkMain::on_recv(SP_Admin{.result = 3});
  EXPECT_EQ(admins, 3);
}

TEST(Handler, AFailureFreesTheScreenAndSparesTheNextMessage) {
  static int released;
  released = 0;
  net::releaseLocks = [] { ++released; };
  NetworkMain::on_recv(SP_Admin{.result = 13});
  EXPECT_EQ(released, 1);
  NetworkMain::on_recv(SP_Admin{.result = 1});
  EXPECT_EQ(released, 1);
  net::releaseLocks = [] {};
}

TEST(Handler, TheReplyThatEndsARequestFreesTheScreen) {
  static int released;
  released = 0;
  net::releaseLocks = [] { ++released; };
  static const net::Reply onMiss(+[](const SP_Miss&) {});
  NetworkMain::on_recv(SP_Miss{});
  EXPECT_EQ(released, 1);
  NetworkMain::on_recv(SP_ZONE{});  // nobody takes it: news
  EXPECT_EQ(released, 1);
  net::noteRequest(SP_ZONE::protocolId - 1);  // a reply
  for (int time = 0; time < 2; ++time) NetworkMain::on_recv(SP_ZONE{});
  EXPECT_EQ(released, 2);
  net::releaseLocks = [] {};
}

TEST(Handler, AFeaturesWordsTakeThePlaceOfTheUsualOnes) {
  static const net::Words usual(+[](const SP_Miss&) { Log::log("usual words"); });
  Log::forget();
  NetworkMain::on_recv(SP_Miss{});
  EXPECT_TRUE(Log::has("usual words"));
  static const net::Before own(+[](const SP_Miss&) { Log::log("own words"); });
  Log::forget();
  NetworkMain::on_recv(SP_Miss{});
  EXPECT_TRUE(Log::has("own words"));
  EXPECT_FALSE(Log::has("usual words"));
}

TEST(Handler, AMessageWithoutARowIsOnlyLogged) {
  Log::forget();
  NetworkMain::on_recv(SP_FindUser{});
  EXPECT_TRUE(Log::has("Unkown MSG ERROR : 107"));
  NetworkMain::on_recv(SP_Equip{});
  EXPECT_TRUE(Log::has("SM_EQUIP : "));
}

TEST(HandlerDeathTest, MistakesEndTheProgramAtItsStart) {
  EXPECT_EXIT(net::Handler{&onAdmin}, testing::ExitedWithCode(1), "SM_ADMIN \\(65\\) has two handlers");
  EXPECT_EXIT(net::Handler{+[](const SP_FindUser&) {}}, testing::ExitedWithCode(1),
              "message 107 has a handler, but no row");
  EXPECT_EXIT(net::Handler{+[](const CP_Login&) {}}, testing::ExitedWithCode(1),
              "message 23 has a handler, but no row");
}

TEST(PacketInfo, KnowsTheSizeOfWhatTheServerMaySendAndNothingElse) {
  const std::pair<int, int> sizes[] = {{19, 16}, {35, 22904}, {537, 28}, {562, 20}, {107, 24},  {0, 0},
                                       {17, 0},  {309, 0},    {1999, 0}, {2000, 0}, {65535, 0}, {859, 32}};
  for (auto [id, size] : sizes) EXPECT_EQ(PacketInfo::GetSize(uint16_t(id)), size) << id;
}

TEST(SendPacket, LeavesNothingOfTheMemoryInTheGaps) {
  std::vector<uint8_t> sent;
  net::tapSending([&](const SIOCPPacket& packet, size_t size) {
    const auto* bytes = reinterpret_cast<const uint8_t*>(&packet);
    sent.assign(bytes, bytes + size);
    return true;
  });
  alignas(CP_Admin) unsigned char dirty[sizeof(CP_Admin)];
  std::fill(std::begin(dirty), std::end(dirty), 0xEE);
  NetworkMain::SendPacket(*new (dirty) CP_Admin{.type = 1, .param1 = 2, .u64ItemUnique = 3});
  net::tapSending({});
  ASSERT_EQ(sent.size(), 32u);
  EXPECT_EQ(sent[0], 64);
  EXPECT_EQ((std::vector(sent.begin() + 20, sent.begin() + 24)), (std::vector<uint8_t>(4)));
}

TEST(Sending, ALargeMessageGoesOutWhole) {
  CP_Item_Del_Bundle all;
  for (size_t i = 0; i < all.itemDel.size(); ++i) all.itemDel[i] = {.ui64DelUnique = ~i, .i32DelCount = int(i) + 1};
  std::string sent;
  net::tapSending([&](const SIOCPPacket& packet, size_t size) {
    sent.assign(reinterpret_cast<const char*>(&packet), size);
    return true;
  });
  NetworkMain::SendPacket(all);
  net::tapSending({});
  EXPECT_EQ(sent, std::string(reinterpret_cast<const char*>(&all), sizeof all));
}
