#include "engine/services/Http.h"

#include <gtest/gtest.h>

#include <future>

#include "engine/TempFolder.h"
#include "engine/Waiting.h"
#include "sandbox/http/HttpServer.h"

namespace {
struct HttpTest : testing::Test {
  std::promise<void> released;  // outlives the server's threads, which wait for it
  HttpServer server;
  TempFolder folder;
};

TEST_F(HttpTest, PostsAFormInItsOrder) {
  server.on("/api/version", [](const HttpRequest& request) {
    std::string seen = request.method;
    for (const auto& [name, value] : request.fields) seen += "|" + name + "=" + value;
    return HttpReply{seen};
  });
  const auto reply =
      Http::post(server.address("/api/version?a=1"), {{"SeasonVer", "3"}, {"OS", "a&b = 청룡+"}, {"A", ""}});
  EXPECT_FALSE(reply.done());
  EXPECT_EQ(waitFor(reply).text, "POST|a=1|SeasonVer=3|OS=a&b = 청룡+|A=");
  EXPECT_EQ(waitFor(Http::post(server.address("/api/version"), {})).text, "POST");
  EXPECT_EQ(waitFor(Http::get(server.address("/api/version"))).text, "GET");
}

TEST_F(HttpTest, UploadsPicturesBetweenFields) {
  server.on("/up", [](const HttpRequest&) { return HttpReply{"{}"}; });
  const std::string picture("\x89PNG\r\n\0--\r\n", 11);
  const auto reply =
      Http::upload(server.address("/up"), {{"token", "t"}, {"myimage1", picture, "a1.jpg", "image/jpg"}});
  EXPECT_EQ(waitFor(reply).failure(), "");
  const HttpRequest request = server.requests().back();
  EXPECT_EQ(request.field("token"), "t");
  ASSERT_EQ(request.files.size(), 1u);
  EXPECT_EQ(request.files[0].field + request.files[0].name + request.files[0].type, "myimage1a1.jpgimage/jpg");
  EXPECT_EQ(request.files[0].bytes, picture);
}

TEST_F(HttpTest, TellsALostWayFromARefusal) {
  std::string closed;
  { closed = HttpServer().address("/"); }
  const Http::Reply lost = waitFor(Http::get(closed));
  EXPECT_EQ(lost.status, 0);
  EXPECT_FALSE(lost.error.empty());
  EXPECT_EQ(lost.failure(), lost.error);

  const Http::Reply refused = waitFor(Http::get(server.address("/missing")));
  EXPECT_EQ(refused.error, "");
  EXPECT_EQ(refused.status, 404);
  EXPECT_EQ(refused.text, "nothing here");
  EXPECT_EQ(refused.failure(), "the server answered 404");

  EXPECT_NE(waitFor(Http::get("file:///etc/hostname")).error, "");
  EXPECT_NE(waitFor(Http::get("")).error, "");
}

TEST_F(HttpTest, ShowsProgressAndCanBeCancelled) {
  server.on("/big", [&](const HttpRequest&) {
    return HttpReply{std::string(400000, 'x'), 200, "", [&] { return released.get_future().wait(), true; }};
  });
  const auto reply = Http::download(server.address("/big"), folder / "big");
  runUntil([&] { return reply.progress() == 0.5f; });
  reply.cancel();
  EXPECT_EQ(waitFor(reply).error, "cancelled");
  EXPECT_EQ(folder.files(), 0u);
  released.set_value();
}

TEST_F(HttpTest, GivesUpOnASilentServer) {
  server.on("/", [&](const HttpRequest&) { return released.get_future().wait(), HttpReply{}; });
  Http::Request request{server.address("/")};
  request.silence = 0.05;
  EXPECT_EQ(waitFor(Http::send(request)).error, "the server has fallen silent");
  released.set_value();
}

TEST_F(HttpTest, ATextThatNeverEndsFillsNoMemory) {
  server.on("/", [](const HttpRequest&) { return HttpReply{std::string(64 * 1024 * 1024 + 1, ' ')}; });
  EXPECT_EQ(waitFor(Http::get(server.address("/"))).error, "the answer is too long");
}

TEST_F(HttpTest, DownloadsIntoAFileOrLeavesTheOldOne) {
  server.on("/whole", [](const HttpRequest&) { return HttpReply{"silver"}; });
  server.on("/empty", [](const HttpRequest&) { return HttpReply{}; });
  server.on("/cut", [](const HttpRequest&) { return HttpReply{"gold", 200, "", [] { return false; }}; });
  server.on("/long", [](const HttpRequest&) { return HttpReply{std::string(5'000'000, 'x')}; });
  EXPECT_EQ(waitFor(Http::download(server.address("/whole"), folder / "new/whole")).text, "");
  EXPECT_EQ(waitFor(Http::download(server.address("/empty"), folder / "empty")).failure(), "");

  EXPECT_NE(waitFor(Http::download(server.address("/cut"), folder / "new/whole")).error, "");
  EXPECT_EQ(waitFor(Http::download(server.address("/missing"), folder / "new/whole")).text, "nothing here");
  {
    const DiskOf fourMegabytes(4'000'000);
    EXPECT_EQ(waitFor(Http::download(server.address("/long"), folder / "new/whole")).error, "File too large");
  }
  EXPECT_EQ(folder.read("new/whole"), "silver");
  EXPECT_EQ(folder.files(), 3u);
}
}  // namespace
