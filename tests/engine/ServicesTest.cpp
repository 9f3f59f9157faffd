#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/Waiting.h"
#include "engine/services/Folders.h"
#include "support/ScriptedServices.h"

namespace {
struct PlainServices : testing::Test {
  ~PlainServices() override { Services::use<Identity>({}); }
};

TEST_F(PlainServices, LetAPlayerInAndOut) {
  Identity& identity = Services::get<Identity>();
  int changes = 0;
  identity.onChange.add([&] { ++changes; });
  identity.onChange.add([] { throw Failure("the screen is gone"); });

  const auto signedIn = identity.signIn({Identity::Provider::Guest});
  EXPECT_FALSE(signedIn.done());
  EXPECT_FALSE(identity.user());
  MainThread::run();
  EXPECT_EQ(signedIn.get().outcome, Answer::Done);
  const std::string id = identity.user()->id;
  EXPECT_NE(waitFor(identity.freshToken()).text, waitFor(identity.freshToken()).text);

  waitFor(identity.signIn({Identity::Provider::Guest}));
  EXPECT_EQ(identity.user()->id, id);
  identity.signOut();
  MainThread::run();
  EXPECT_FALSE(identity.user());
  EXPECT_EQ(changes, 2);
  EXPECT_EQ(waitFor(identity.deleteUser()).outcome, Answer::Failed);

  waitFor(identity.signIn({Identity::Provider::Google}));
  const std::string other = identity.user()->id;
  waitFor(identity.signIn({Identity::Provider::Guest}));
  waitFor(identity.deleteUser());
  waitFor(identity.signIn({Identity::Provider::Guest}));
  EXPECT_NE(identity.user()->id, id);  // whoever was deleted doesn't come back
  waitFor(identity.signIn({Identity::Provider::Google}));
  EXPECT_EQ(identity.user()->id, other);  // and nobody else goes with him
}

TEST_F(PlainServices, KnowTheDevice) {
  Device& device = Services::get<Device>();
  EXPECT_GT(device.facts().memory, 0);
  EXPECT_EQ(device.facts().id.size(), 32u);
  EXPECT_EQ(nameOf(device.facts().platform), "Linux");
  for (const char* address : {"", "--version", "file:///etc/passwd", "javascript:alert(1)"})
    EXPECT_FALSE(device.openAddress(address)) << address;
  Engine::start({});
  device.restart();
  EXPECT_TRUE(Engine::quitting());
  Engine::start({});
}

TEST(ScriptedServices, AnswerAsTheTestWantsUntilTheyGo) {
  {
    ScriptedServices services;
    services.identity.answers = {{Answer::Cancelled}, {Answer::Failed, "no network"}};
    Identity& identity = Services::get<Identity>();
    EXPECT_EQ(waitFor(identity.signIn({Identity::Provider::Google})).outcome, Answer::Cancelled);
    EXPECT_EQ(waitFor(identity.signIn({Identity::Provider::Google})).text, "no network");
    EXPECT_FALSE(identity.user());
    waitFor(identity.signIn({Identity::Provider::Google}));
    EXPECT_EQ(identity.user()->id, "user-1");
    identity.signOut();
  }
  MainThread::run();  // the sign-out of a service that is gone
  EXPECT_FALSE(Services::get<Identity>().user());
}

// A setting of the system's, as it was again afterwards.
class Environment {
 public:
  Environment(const char* name, const char* value) : name_(name) {
    if (const char* before = ::getenv(name)) before_ = before;
    ::setenv(name, value, 1);
  }
  ~Environment() { before_ ? ::setenv(name_, before_->c_str(), 1) : ::unsetenv(name_); }

 private:
  const char* name_;
  std::optional<std::string> before_;
};

TEST(Folders, AreWhereTheSystemWantsThem) {
  const Environment cache("XDG_CACHE_HOME", "/fast"), data("XDG_DATA_HOME", "relative paths don't count"),
      home("HOME", "/home/player");
  Folders::useSystems("game");
  EXPECT_EQ(Folders::cache, "/fast/game");
  EXPECT_EQ(Folders::data, "/home/player/.local/share/game");
  EXPECT_TRUE(Folders::content.ends_with("/bin/content"));
}

TEST(Listeners, MayEndTheOneWhoTellsThem) {
  auto news = std::make_unique<Listeners<int>>();
  int heard = 0;
  news->add([&](int) { news.reset(); });
  news->add([&](int) { ++heard; });
  news->tell(1);
  EXPECT_EQ(heard, 0);
}

TEST(ScriptedServices, APageTalksToTheGame) {
  ScriptedServices services;
  const auto view = Services::get<WebPages>().makeView();
  std::string heard;
  view->onMessage.add([&](const PageMessage& message) {
    heard = message.scheme + "|" + message.path;
    for (const auto& [name, value] : message.arguments) heard += "|" + name + "=" + value;
  });
  view->onClosed.add([&] { heard = "closed"; });
  EXPECT_TRUE(view->open("https://pages/notice", {}));
  struct Case {
    const char *address, *heard;
  };
  for (const auto& [address, expected] :
       {Case{"page://sendwrite?title=%EC%B2%AD+a%26b&empty=&x", "page|sendwrite|title=청 a&b|empty=|x="},
        Case{"page://close/", "page|close"}, Case{"close", "close|"}, Case{"page://a?100%", "page|a|100%="}}) {
    services.webPages.views.back()->say(address);
    EXPECT_EQ(heard, expected);
  }
  view->close();
  EXPECT_FALSE(view->isOpen());
  MainThread::run();
  EXPECT_EQ(heard, "closed");
}
}  // namespace
