#include "engine/services/PackageCache.h"

#include <gtest/gtest.h>

#include <future>

#include "engine/TempFolder.h"
#include "engine/Waiting.h"
#include "engine/services/Cipher.h"
#include "sandbox/http/HttpServer.h"

namespace {
struct PackageCacheTest : testing::Test {
  HttpServer server;
  TempFolder folder;
  std::string published = ContentPackage::pack({{"en_textdata", "text", "one"}});

  PackageCacheTest() {
    PackageCache::open(folder / "packages");
    server.on("/en_textdata", [this](const HttpRequest&) { return HttpReply{published}; });
  }
  Later<PackageCache::Delivery> request(int version) {
    return PackageCache::request("en_textdata", server.address("/en_textdata"), version);
  }
  std::string textOf(int version) {
    const auto delivery = waitFor(request(version));
    return delivery.package ? delivery.package->find("en_textdata", "text")->bytes : "none: " + delivery.error;
  }
  size_t traffic() { return server.requests().size(); }
};

TEST_F(PackageCacheTest, FetchesAVersionOnce) {
  EXPECT_TRUE(PackageCache::ready());
  {
    const auto first = request(3), second = request(3);
    const Package package = waitFor(first).package;
    EXPECT_EQ(package, waitFor(second).package);
    EXPECT_EQ(package, waitFor(request(3)).package);
  }
  EXPECT_EQ(textOf(3), "one");  // all have let go: it comes from the disk
  EXPECT_EQ(traffic(), 1u);

  published = ContentPackage::pack({{"en_textdata", "text", "two"}});
  EXPECT_EQ(textOf(4), "two");
  EXPECT_EQ(textOf(3), "one");
  EXPECT_EQ(traffic(), 2u);

  PackageCache::dropOlder("en_textdata", 4);
  EXPECT_EQ(textOf(4), "two");
  EXPECT_EQ(traffic(), 2u);
  EXPECT_EQ(textOf(3), "two");
  EXPECT_EQ(traffic(), 3u);
  PackageCache::clear();
  EXPECT_EQ(textOf(4), "two");
  EXPECT_EQ(traffic(), 4u);
}

TEST_F(PackageCacheTest, ABrokenDownloadIsAnErrorAndLeavesNothingBehind) {
  textOf(1);
  const size_t files = folder.files();
  const std::string good = published;

  published = "<html>maintenance</html>";
  EXPECT_EQ(textOf(2).substr(0, 5), "none:");
  published = good.substr(0, good.size() - 1);
  EXPECT_EQ(textOf(2).substr(0, 5), "none:");
  server.on("/en_textdata", [&](const HttpRequest&) { return HttpReply{good, 200, "", [] { return false; }}; });
  EXPECT_EQ(textOf(2).substr(0, 5), "none:");
  server.on("/en_textdata", [&](const HttpRequest&) { return HttpReply{good, 503}; });
  EXPECT_EQ(textOf(2), "none: the server answered 503");

  published = ContentPackage::pack({{"en_textdata", "sound", Cipher::randomBytes(2'000'000)}});
  server.on("/en_textdata", [&](const HttpRequest&) { return HttpReply{published}; });
  {
    const DiskOf oneMegabyte(1'000'000);
    EXPECT_EQ(textOf(2), "none: File too large");
  }
  EXPECT_EQ(folder.files(), files);
  EXPECT_EQ(textOf(1), "one");
}

TEST_F(PackageCacheTest, WhatADownloadLeftThatWasKilledMakesRoomWhileOthersMayStillBeLoading) {
  constexpr int nobody = 99'999'999, somebody = 1;
  const auto partOf = [](int client) { return fmt::format("packages/image/1.zip.{0}.fresh.{0}.part", client); };
  std::filesystem::create_directories(folder / "packages/image");
  folder.write(partOf(nobody), published);
  folder.write(partOf(somebody), published);
  textOf(1);
  EXPECT_FALSE(std::filesystem::exists(folder / partOf(nobody)));
  EXPECT_TRUE(std::filesystem::exists(folder / partOf(somebody)));
}

TEST_F(PackageCacheTest, ADamagedCopyOnTheDeviceIsFetchedAgain) {
  textOf(1);
  PackageCache::open(folder / "packages");  // in the next run nobody has the package still in memory
  folder.write("packages/en_textdata/1.zip", published.substr(9));
  EXPECT_EQ(textOf(1), "one");
  EXPECT_EQ(traffic(), 2u);
  EXPECT_EQ(folder.read("packages/en_textdata/1.zip"), published);
}

TEST_F(PackageCacheTest, ReadsALocalFolderWhereItLies) {
  folder.write("en_textdata", published);
  EXPECT_TRUE(waitFor(PackageCache::request("en_textdata", folder / "en_textdata", 1)).package);
  EXPECT_EQ(waitFor(PackageCache::request("image", folder / "image", 1)).error, "No such file or directory");
  EXPECT_FALSE(waitFor(PackageCache::request("../../x", server.address("/en_textdata"), 1)).package);
  EXPECT_EQ(folder.files(), 1u);
  EXPECT_EQ(traffic(), 0u);
}

TEST_F(PackageCacheTest, AMissingOrBrokenPackageCostsOneLineInTheLog) {
  folder.write("broken", published.substr(0, 40));
  for (const char* name : {"missing", "broken"}) {
    Log::forget();
    EXPECT_FALSE(waitFor(PackageCache::request(name, folder / name, 1)).package);
    EXPECT_EQ(Log::recent().size(), 1u) << name;
  }
}

TEST_F(PackageCacheTest, ShowsHowFarItIs) {
  std::promise<void> seen;
  server.on("/en_textdata", [&](const HttpRequest&) {
    return HttpReply{published, 200, "", [&] { return seen.get_future().wait(), true; }};
  });
  const auto package = request(1);
  runUntil([&] { return package.progress() > 0.4f; });
  EXPECT_FALSE(package.done());
  seen.set_value();
  EXPECT_TRUE(waitFor(package).package);
  EXPECT_EQ(package.progress(), 1);
}
}  // namespace
