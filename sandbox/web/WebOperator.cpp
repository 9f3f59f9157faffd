#include "sandbox/web/WebOperator.h"

#include "engine/Precompiled.h"
#include "engine/services/Cipher.h"
#include "engine/services/Files.h"
#include "sandbox/content/SampleContent.h"
#include "sandbox/web/NetworkKey.h"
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
  const auto expires = std::chrono::system_clock::now() + std::chrono::hours(24);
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
  const auto page = [&](const std::string& path) {
    if (path.starts_with("/page/"))
      server.on(path, [path](const HttpRequest&) {
        return HttpReply{.body = "<!doctype html><title>Vovadu</title><h1>" + path + "</h1>",
                         .type = "text/html; charset=utf-8"};
      });
    return Json(server.address(path));
  };
  const auto secret = scrambleNetworkKey(sampleNetworkKey, 7);
  reply_.set("result", 0)
      .set("address", page("/content"))
      .set("serverurl", page(""))
      .set("verifyurl", page("/api/auth/verifytoken"));
  reply_.set("requestsms", page("/api/auth/requestsms")).set("certifydevices", page("/api/auth/certifydevices"));
  reply_.set("requestsmschar", page("/api/auth/requestsms"))
      .set("certifydeviceschar", page("/api/auth/certifydevices"));
  reply_.set("csurl_main", page("/page/support"))
      .set("csurl_write", page("/page/inquiry"))
      .set("survey_onestore", page("/page/survey"));
  reply_.set("rankurl", page("/api/rank"));
  for (const char* guide :
       {"Guide_BasicScreen", "Guide_CharInfo", "Guide_ItemUp", "Guide_ItemEleUp", "Guide_RingUp", "Guide_EightStone",
        "Guide_GyeongMaek", "Guide_BasicScreen_New", "Guide_CharInfo_New", "Guide_Skill_New", "Guide_Trans_New",
        "Guide_EightStone_New", "Guide_GyeongMaek_New", "Guide_ItemUp_New"})
    reply_.set(guide, page(std::string("/page/") + guide));
  Json guides = Json::list();
  for (int one = 0; one < 25; ++one) guides.add(Json::list({page(fmt::format("/page/guide{}", one))}));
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
  return settings;
}
BuildSettings WebOperator::settings(const std::string& packageFolder) const {
  BuildSettings settings = this->settings();
  settings.packageFolder = packageFolder;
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

HttpReply WebOperator::signIn(const HttpRequest& request) const {
  const std::string user = request.field("userId");
  if (user.empty()) return json(Json().set("result", 1));
  return json(Json().set("result", 0).set("acc_jwt", accountToken(user)));
}

// --- content

void WebOperator::publish(const std::string& package, std::string bytes, float megabytes) {
  const std::lock_guard lock(mutex_);
  Published& published = packages_[package];
  published.megabytes = megabytes > 0 ? megabytes : float(bytes.size()) / 1'000'000;
  published.bytes = std::move(bytes);
  ++published.version;
  ++contentVersion_;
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
