#include "net/WebCalls.h"

#include "engine/base/MainThread.h"
#include "sandbox/http/HttpServer.h"
#include "startup/EndpointUrls.h"
#include "support/Client.h"

namespace {
class WebCalls : public Client {
 protected:
  void call(const std::string& page) {
    Log::forget();
    NetworkMain::WebCall(page, {{"type", "1"}}, UILock::Fortune);
    EXPECT_TRUE(PlayerControl::IsUILocked());
    for (int i = 0; i < 500 && PlayerControl::IsUILocked(); ++i) {
      MainThread::wait(20);
      frame();
    }
  }
  HttpServer server;
};
}  // namespace

TEST_F(WebCalls, HoldTheScreenUntilThePageHasAnsweredAndTellItsFailure) {
  server.on("/rank",
            [](const HttpRequest& request) { return HttpReply{R"({"result": )" + request.field("type") + "}"}; });
  server.on("/odd", [](const HttpRequest&) { return HttpReply{"<html>"}; });
  DEFINE_URL::strWebURL = server.address("/");
  const std::pair<const char*, const char*> cases[] = {
      {"rank", "rank failed: 1"}, {"odd", "odd failed: -9999"}, {"none", "none failed: -9999"}};
  for (auto [page, told] : cases) {
    call(page);
    EXPECT_FALSE(PlayerControl::IsUILocked()) << page;
    EXPECT_TRUE(Log::has(told)) << page;
  }
}

TEST(GetBytes_Bind, CountsUnitsAndWritesThem) {
  EXPECT_EQ(NetworkMain::GetBytes_Bind("ab"), (std::vector<uint8_t>{2, 0, 0, 0, 0x61, 0, 0x62, 0}));
}
