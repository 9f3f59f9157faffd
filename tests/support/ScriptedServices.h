#pragma once
#include <deque>
#include <set>

#include "engine/services/Device.h"
#include "engine/services/Gallery.h"
#include "engine/services/Identity.h"
#include "engine/services/Permissions.h"
#include "engine/services/Push.h"
#include "engine/services/Support.h"
#include "engine/services/WebPages.h"

// Services that answer as a test tells them to and remember what they were asked.
struct Script {
  std::deque<Answer> answers;  // to the next questions, in order; after them all goes well
  std::vector<std::string> asked;

  Later<Answer> ask(std::string question, std::string text = {}) {
    asked.push_back(std::move(question));
    Answer answer{Answer::Done, std::move(text)};
    if (!answers.empty()) {
      answer = answers.front();
      answers.pop_front();
    }
    return inALaterFrame(answer);
  }
};

struct ScriptedIdentity : Identity, Script {
  std::optional<User> signedIn;          // at once; change() tells the game
  User next{"user-1", "Player"};         // who signs in
  std::optional<Credential> credential;  // the last one that was shown

  void change(std::optional<User> user) {
    signedIn = std::move(user);
    onChange.tell();
  }
  std::optional<User> user() const override { return signedIn; }
  Later<Answer> signIn(const Credential& shown) override {
    credential = shown;
    const Later<Answer> later = ask("signIn");
    changeLater(later, next);
    return later;
  }
  Later<Answer> reauthenticate(const Credential& shown) override {
    credential = shown;
    return ask("reauthenticate");
  }
  Later<Answer> freshToken() override { return ask("freshToken", "token-of-" + (signedIn ? signedIn->id : "nobody")); }
  Later<Answer> deleteUser() override { return ask("deleteUser"); }
  void signOut() override { changeLater(ask("signOut"), {}); }

 private:
  void changeLater(Later<Answer> answer, std::optional<User> user) {
    MainThread::post([this, answer, user, alive = std::weak_ptr(alive_)] {
      if (!alive.expired() && answer.get().outcome == Answer::Done) change(user);
    });
  }
  std::shared_ptr<int> alive_ = std::make_shared<int>();
};

struct ScriptedGoogle : GoogleSignIn, Script {
  std::string clientId;
  bool configured() const override { return !clientId.empty(); }
  void configure(const std::string& id) override { clientId = id; }
  Later<Answer> signIn() override { return ask("signIn", "google-id-token"); }
  void signOut() override { asked.push_back("signOut"); }
};

struct ScriptedApple : AppleSignIn {
  bool onThisDevice = false;
  Tokens tokens{{Answer::Done, "apple-id-token"}, "apple-code"};
  std::string nonce;
  bool supported() const override { return onThisDevice; }
  Later<Tokens> signIn(const std::string& hashedNonce) override {
    nonce = hashedNonce;
    return inALaterFrame(tokens);
  }
};

struct ScriptedDevice : Device {
  Facts its{Platform::Android, true, 6000, "Android 13", 33, "device-1"};
  Battery itsBattery{Battery::Discharging, 0.8f};
  Network itsNetwork = Network::Local;
  Orientation itsOrientation = Orientation::LandscapeLeft;
  Insets itsInsets;
  std::optional<std::string> itsNumber;
  std::vector<std::string> opened;  // addresses
  int settingsOpened = 0, restarts = 0, turns = 0;
  bool awake = false;

  Facts facts() const override { return its; }
  Battery battery() const override { return itsBattery; }
  Network network() const override { return itsNetwork; }
  Orientation orientation() const override { return itsOrientation; }
  Insets insets() const override { return itsInsets; }
  std::optional<std::string> phoneNumber() const override { return itsNumber; }
  bool openAddress(const std::string& address) override { return opened.push_back(address), true; }
  void openSettings() override { ++settingsOpened; }
  void restart() override { ++restarts; }
  void stayAwake() override { awake = true; }
  void turnLandscape() override { ++turns; }
};

struct ScriptedPermissions : Permissions {
  std::set<std::string> refused;     // not granted yet
  std::set<std::string> willRefuse;  // nor when the player is asked
  std::vector<std::string> asked;
  bool granted(const std::string& permission) const override { return !refused.count(permission); }
  Later<bool> request(const std::string& permission) override {
    asked.push_back(permission);
    if (!willRefuse.count(permission)) refused.erase(permission);
    return inALaterFrame(granted(permission));
  }
};

struct ScriptedPush : Push, Script {
  bool registered = false;
  Later<Answer> checkServices() override { return ask("checkServices"); }
  Later<Answer> requestPermission() override { return ask("requestPermission"); }
  void registerDevice(bool on) override { registered = on; }
};

struct ScriptedSupport : Support, Script {
  User user;
  Later<Answer> start(const std::string& appKey, const std::string& domain, const std::string& appId) override {
    return ask("start " + appKey + " " + domain + " " + appId);
  }
  void open(const std::string& entrance) override { asked.push_back("open " + entrance); }
  void setUser(const User& its) override { user = its; }
};

struct ScriptedGallery : Gallery {
  Picked picked{Access::Granted, {}};
  bool isBusy = false;
  std::vector<std::string> asked;  // types
  Access access() const override { return picked.access; }
  bool busy() const override { return isBusy; }
  Later<Picked> pick(const std::string& type, bool) override {
    asked.push_back(type);
    return inALaterFrame(picked);
  }
};

struct ScriptedWebView : WebView, std::enable_shared_from_this<ScriptedWebView> {
  std::vector<std::string> pages;  // the last one is shown
  std::vector<std::string> scripts;
  Style style;
  bool shown = false, willOpen = true;

  void say(const std::string& address) { onMessage.tell(PageMessage::read(address, pages.back())); }  // as the page
  void moveTo(const std::string& address) { pages.push_back(address); }                               // by a link
  bool open(const std::string& address, const Style& its) override {
    if (!willOpen) return false;
    pages.push_back(address);
    style = its;
    if (!std::exchange(shown, true)) later([](ScriptedWebView& view) { view.onOpened.tell(); });
    return true;
  }
  bool isOpen() const override { return shown; }
  void close() override {
    if (std::exchange(shown, false)) later([](ScriptedWebView& view) { view.onClosed.tell(); });
  }
  bool canGoBack() const override { return pages.size() > 1; }
  void goBack() override { pages.pop_back(); }
  void runScript(const std::string& script) override { scripts.push_back(script); }

 private:
  void later(void (*what)(ScriptedWebView&)) {
    MainThread::post([view = shared_from_this(), what] { what(*view); });
  }
};

struct ScriptedWebPages : WebPages {
  std::vector<std::shared_ptr<ScriptedWebView>> views;  // all that were made
  bool safeBrowsing = false;
  std::vector<std::string> browsed;
  std::shared_ptr<WebView> makeView() override { return views.emplace_back(std::make_shared<ScriptedWebView>()); }
  bool hasSafeBrowsing() const override { return safeBrowsing; }
  void browseSafely(const std::string& address) override { browsed.push_back(address); }
};

// All of them in the place of the plain ones, as long as this lives.
struct ScriptedServices {
  ScriptedIdentity& identity = put<Identity, ScriptedIdentity>();
  ScriptedGoogle& google = put<GoogleSignIn, ScriptedGoogle>();
  ScriptedApple& apple = put<AppleSignIn, ScriptedApple>();
  ScriptedDevice& device = put<Device, ScriptedDevice>();
  ScriptedPermissions& permissions = put<Permissions, ScriptedPermissions>();
  ScriptedPush& push = put<Push, ScriptedPush>();
  ScriptedSupport& support = put<Support, ScriptedSupport>();
  ScriptedGallery& gallery = put<Gallery, ScriptedGallery>();
  ScriptedWebPages& webPages = put<WebPages, ScriptedWebPages>();

  ScriptedServices() = default;
  ScriptedServices(const ScriptedServices&) = delete;
  ~ScriptedServices() {
    Services::use<Identity>({});
    Services::use<GoogleSignIn>({});
    Services::use<AppleSignIn>({});
    Services::use<Device>({});
    Services::use<Permissions>({});
    Services::use<Push>({});
    Services::use<Support>({});
    Services::use<Gallery>({});
    Services::use<WebPages>({});
  }

 private:
  template <class Service, class Scripted>
  static Scripted& put() {
    auto made = std::make_unique<Scripted>();
    Scripted& one = *made;
    Services::use<Service>(std::move(made));
    return one;
  }
};
