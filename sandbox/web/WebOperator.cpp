#include "sandbox/web/WebOperator.h"

#include <filesystem>

#include "engine/Precompiled.h"
#include "engine/base/Clock.h"
#include "engine/services/Cipher.h"
#include "engine/services/Files.h"
#include "sandbox/content/SampleContent.h"
#include "sandbox/web/NetworkKey.h"
#include "sandbox/web/Pages.h"
#include "sandbox/web/SamplePackages.h"

namespace {
// Of this machine's own packages; an operator makes its own.
constexpr const char *tableKey = "00112233445566778899aabbccddeeff", *tableIv = "0123456789abcdef";

// Packed once for all that stand in one program: drawing and deflating takes a moment.
const std::map<std::string, std::string>& samplePackages() {
  static const auto packed = [] {
    std::map<std::string, std::string> all;
    for (const auto& [name, assets] : SamplePackages::all()) all[name] = ContentPackage::pack(assets);
    all["en_textdata"] = SampleContent::textDataPackage(tableKey, tableIv);
    return all;
  }();
  return packed;
}

// The order in which the client loads them.
constexpr const char* order[] = {"en_textdata",      "sprite_atlas",    "prefabs",          "image",
                                 "login_bg_effects", "charbgeffects",   "spine_prefab",     "pc_info",
                                 "npc_info",         "pet_info",        "buff_info",        "skill_info",
                                 "npc_skill_info",   "map_info",        "mapinfo_control",  "map_prefab",
                                 "map_prefab_1001",  "map_prefab_1002", "map_prefab_1003",  "audio_clip",
                                 "effect_prefab",    "model",           "horse_model",      "item_model",
                                 "pooling_object",   "uicon_prefab",    "cashstore_prefab", "cameraaction_info"};

std::string accountToken(const std::string& user) {
  const auto part = [](const Json& json) { return Cipher::base64Url(json.write()); };
  const auto expires = Clock::now() + std::chrono::hours(24);
  const std::string body =
      part(Json().set("alg", "HS256").set("typ", "JWT")) + "." +
      part(Json().set("sub", user).set("exp", int64_t(std::chrono::system_clock::to_time_t(expires))));
  return body + "." + Cipher::base64Url(Cipher::sha256("sandbox" + body));
}

HttpReply json(const Json& body) { return {.body = body.write(), .type = "application/json"}; }
}  // namespace

WebOperator::WebOperator(int port) : server(port) {
  for (const char* name : order) {
    const std::string& bytes = samplePackages().at(name);
    packages_[name] = {bytes, 1, float(bytes.size()) / 1'000'000};
  }
  const auto at = [&](const std::string& path) { return Json(server.address(path)); };
  const auto page = [&](const std::string& name, const std::string& html) {
    const std::string path = "/page/" + name;
    server.on(path, [html](const HttpRequest&) { return HttpReply{.body = html, .type = "text/html; charset=utf-8"}; });
    return at(path);
  };
  const auto named = [&](const char* name) { return page(name, pages::named(name)); };
  const auto secret = scrambleNetworkKey(sampleNetworkKey, 7);
  reply_.set("result", 0)
      .set("address", at("/content"))
      .set("serverurl", at(""))
      .set("verifyurl", at("/api/auth/verifytoken"))
      .set("rankurl", at("/api/rank"));
  for (const char* who : {"", "char"})  // for the account, and before a character is made
    reply_.set(std::string("requestsms") + who, at("/api/auth/requestsms"))
        .set(std::string("certifydevices") + who, at("/api/auth/certifydevices"));
  for (const char* key : {"csurl_main", "csurl_write", "annurl"}) reply_.set(key, named("support"));
  for (const char* key : {"cafe_url_cashShopAgree", "cafe_url_probability"}) reply_.set(key, named("lounge"));
  std::string forum = named("lounge").text();
  if (const size_t host = forum.find("127.0.0.1"); host != forum.npos) forum.replace(host, 9, "localhost");
  reply_.set("cafe_url_main", forum);  // on another host, as anybody may write there
  for (const char* key : {"store_url_google", "store_url_one", "store_url_galaxy", "store_url_apple"})
    reply_.set(key, named("store"));
  reply_.set("notice_webView_url", named("notice")).set("survey_onestore", named("survey"));
  Json guides = Json::list();
  for (int one = 0; one < pages::guides; ++one)
    guides.add(Json::list({page(fmt::format("guide{}", one), pages::about(one))}));
  for (const char* older :
       {"Guide_BasicScreen", "Guide_CharInfo", "Guide_ItemUp", "Guide_ItemEleUp", "Guide_RingUp", "Guide_EightStone",
        "Guide_GyeongMaek", "Guide_BasicScreen_New", "Guide_CharInfo_New", "Guide_Skill_New", "Guide_Trans_New",
        "Guide_EightStone_New", "Guide_GyeongMaek_New", "Guide_ItemUp_New"})
    reply_.set(older, at("/page/guide0"));
  reply_.set("guides", guides).set("Event_0", "");
  reply_.set("gainedKey", tableKey).set("gainedIv", tableIv);
  reply_.set("value1", secret[0]).set("value2", secret[1]).set("value3", secret[2]);
  gameServer("127.0.0.1", 14001);

  server.on("/api/version", [this](const HttpRequest&) { return version(); });
  server.on("/api/auth/verifytoken", [this](const HttpRequest& request) { return signIn(request); });
  for (const char* path : {"/api/auth/requestsms", "/api/auth/certifydevices"})
    server.on(path, [](const HttpRequest&) { return json(Json().set("result", 0)); });
  server.on("/content/assetbundle_list", [this](const HttpRequest&) {
    return HttpReply{ContentPackage::pack({{"assetbundle_list", "text", listText()}})};
  });
  for (const auto& [name, published] : packages_)
    server.on("/content/" + name, [this, name = name](const HttpRequest&) { return package(name); });
}

BuildSettings WebOperator::settings() const {
  BuildSettings settings = BuildSettings::current();
  settings.versionAddress = server.address("/api/version");
  settings.trialStore = server.address(trialStore);
  return settings;
}
BuildSettings WebOperator::settingsWithFilms() const {
  BuildSettings settings = this->settings();
  settings.openingFilm = "Opening", settings.downloadFilm = "Download";
  settings.packageFolder = SamplePackages::films();
  return settings;
}
BuildSettings WebOperator::settings(const std::string& packageFolder) const {
  BuildSettings settings = settingsWithFilms();
  using Copy = std::filesystem::copy_options;
  std::filesystem::copy(std::exchange(settings.packageFolder, packageFolder), packageFolder,
                        Copy::recursive | Copy::overwrite_existing);
  settings.tableKey = tableKey, settings.tableIv = tableIv;
  for (const auto& [name, published] : packages_) Files::replace(packageFolder + "/" + name, published.bytes);
  return settings;
}

void WebOperator::gameServer(const std::string& ip, int port) {
  say("server_ip", ip);
  say("port", port);
}
void WebOperator::say(const std::string& key, const Json& value) {
  const std::lock_guard lock(mutex_);
  reply_.set(key, value);
}
void WebOperator::keepSilentAbout(const std::string& key) {
  const std::lock_guard lock(mutex_);
  Json rest;
  for (const std::string& other : reply_.keys())
    if (other != key) rest.set(other, reply_[other]);
  reply_ = rest;
}

HttpReply WebOperator::version() const {
  const std::lock_guard lock(mutex_);
  Json reply = reply_;
  return json(reply.set("bundleVer", contentVersion_));
}

void WebOperator::answerSignIns(std::deque<int> results) {
  const std::lock_guard lock(mutex_);
  signIns_ = std::move(results);
}
HttpReply WebOperator::signIn(const HttpRequest& request) {
  const std::string user = request.field("userId");
  if (user.empty()) return json(Json().set("result", 1));
  const std::lock_guard lock(mutex_);
  int result = 0;
  if (!signIns_.empty()) result = signIns_.front(), signIns_.pop_front();
  return json(Json().set("result", result).set("acc_jwt", accountToken(user)));
}

// --- content

void WebOperator::beginAt(int version) {
  const std::lock_guard lock(mutex_);
  contentVersion_ = version;
  for (auto& [name, published] : packages_) published.version = version;
}
void WebOperator::publish(const std::string& package, std::string bytes, float megabytes) {
  const std::lock_guard lock(mutex_);
  Published& published = packages_[package];
  published.megabytes = megabytes > 0 ? megabytes : float(bytes.size()) / 1'000'000;
  published.bytes = std::move(bytes);
  ++published.version;
  ++contentVersion_;
}
void WebOperator::renew(const std::string& package, float megabytes) {
  publish(package, this->package(package).body, megabytes);
}
void WebOperator::list(std::string text) {
  const std::lock_guard lock(mutex_);
  list_ = std::move(text);
  ++contentVersion_;
}
std::string WebOperator::listText() const {
  const std::lock_guard lock(mutex_);
  if (!list_.empty()) return list_;
  std::string text = ";name\tversion\tMB\tdownloading\tapplying\n";
  for (const char* name : order) {
    const Published& one = packages_.at(name);
    text += fmt::format("{}\t{}\t{:.2f}\t데이터를 내려받는 중입니다. @/※ (#MB / $MB)\t리소스를 적용하는 중입니다.\n",
                        name, one.version, one.megabytes);
  }
  return text + "bgm_version\t1\t0\t\t\naudio_version\t1\t0\t\t\n";
}
void WebOperator::answer(const std::string& package, HttpServer::Answer answer) {
  server.on("/content/" + package, std::move(answer));
}

HttpReply WebOperator::package(const std::string& name) const {
  const std::lock_guard lock(mutex_);
  return {.body = packages_.at(name).bytes, .type = "application/zip"};
}
