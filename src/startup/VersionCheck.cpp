// Asks the operator whether this client may play, and takes the operator's addresses from the answer.
#include "core/Texts.h"
#include "engine/services/Http.h"
#include "engine/services/Json.h"
#include "engine/services/Preferences.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"

namespace {
using Target = std::pair<const char*, std::string*>;

bool isThisMachine(std::string_view place) {  // behind the scheme
  for (std::string_view host : {"127.0.0.1", "localhost", "[::1]"}) {
    if (!place.starts_with(host)) continue;
    place.remove_prefix(host.size());
    if (place.starts_with(':')) place.remove_prefix(std::min(place.find_first_not_of("0123456789", 1), place.size()));
    return place.empty() || place[0] == '/' || place[0] == '?';
  }
  return false;
}

// Who the player is, and what the game is made of, travels on these: nobody on the way may read or change it.
std::string secured(std::string address) {
  constexpr std::string_view open = "http://";
  const bool isOpen = std::equal(open.begin(), open.end(), address.begin(),
                                 address.begin() + ptrdiff_t(std::min(open.size(), address.size())),
                                 [](char a, char b) { return a == std::tolower(uint8_t(b)); });
  if (isOpen && !isThisMachine(std::string_view(address).substr(open.size()))) address.replace(0, 4, "https");
  return address;
}

bool hasAll(const Json& reply, std::span<const Target> targets) {
  return std::all_of(targets.begin(), targets.end(), [&](const Target& t) { return reply.has(t.first); });
}
void takeAll(const Json& reply, std::span<const Target> targets) {
  for (auto& [key, target] : targets) *target = secured(reply[key].text());
}
void takeEach(const Json& reply, std::span<const Target> targets) {
  for (auto& [key, target] : targets)
    if (reply.has(key)) *target = secured(reply[key].text());
}

// What the service must name; the check can't go on without.
struct Required {
  const Json& reply;
  std::string text(const std::string& key) const {
    if (!reply.has(key)) throw Failure(fmt::format("the version reply lacks \"{}\"", key));
    return reply[key].text();
  }
  std::string address(const std::string& key) const { return secured(text(key)); }
  int number(const std::string& key) const {
    text(key);
    if (const auto value = reply[key].integer()) return *value;
    throw Failure(fmt::format("\"{}\" of the version reply is no number", key));
  }
};

// These hold whatever the result is: a notice of maintenance leads to the page that came with it.
void takePages(const Json& reply) {
  using namespace DEFINE_URL;
  const Target pages[] = {{"cafe_url_main", &cafe_url_main},
                          {"cafe_url_cashShopAgree", &cafe_url_cashShopAgree},
                          {"cafe_url_probability", &cafe_url_probability},
                          {"store_url_google", &store_url_google},
                          {"store_url_one", &store_url_one},
                          {"store_url_galaxy", &store_url_galaxy},
                          {"store_url_apple", &store_url_apple},
                          {"notice_webView_url", &notice_webView_url}};
  if (hasAll(reply, pages)) takeAll(reply, pages);
  const Target others[] = {
      {"munpa_up_url", &munpa_upload_url}, {"munpa_do_url", &munpa_download_url}, {"annurl", &notice_webView_announce}};
  takeEach(reply, others);
  if (reply.has("ServerSelect")) select_server = Required{reply}.number("ServerSelect");
}

void takeServices(const Required& reply) {
  using namespace DEFINE_URL;
  const Target services[] = {{"serverurl", &strWebURL},
                             {"verifyurl", &strVerifyTokenURL},
                             {"requestsms", &device_security_url},
                             {"certifydevices", &device_security_message_url},
                             {"csurl_main", &cs_main_url},
                             {"csurl_write", &cs_write_url},
                             {"survey_onestore", &onestore_cs_url},
                             {"rankurl", &rank_url}};
  for (auto& [key, target] : services) *target = reply.address(key);
  const Target optional[] = {{"requestsmschar", &device_character_create_security_url},
                             {"certifydeviceschar", &device_character_create_security_message_url}};
  takeEach(reply.reply, optional);
}

void takeGuides(const Required& reply) {
  for (const char* key :
       {"Guide_BasicScreen", "Guide_CharInfo", "Guide_ItemUp", "Guide_ItemEleUp", "Guide_RingUp", "Guide_EightStone",
        "Guide_GyeongMaek", "Guide_BasicScreen_New", "Guide_CharInfo_New", "Guide_Skill_New", "Guide_Trans_New",
        "Guide_EightStone_New", "Guide_GyeongMaek_New", "Guide_ItemUp_New"})
    DEFINE_URL::dic_GuideUrl[key] = reply.address(key);

  reply.text("guides");
  std::vector<std::string> pages;
  if (!reply.reply["guides"].isList()) throw Failure("\"guides\" of the version reply is no list");
  for (const Json& guide : reply.reply["guides"].items()) {
    if (!guide.size()) throw Failure("\"guides\" of the version reply is no list of lists");
    pages.push_back(secured(guide.item(0).text()));
  }
  DEFINE_URL::dic_GuideUrl_New["guides"] = pages;
}

// An operator without events may name none at all.
void takeEvents(const Json& reply) {
  for (int n = 0; n < 8; ++n) {
    const std::string key = fmt::format("Event_{}", n), page = secured(reply[key].text());
    if (page.empty()) return Log::log("{} URL is not define", key);
    DEFINE_URL::dic_EventUrl[key] = page;
    Log::log("{} URL : {}", key, page);
  }
}

const char* reviewText(int store) {
  switch (store) {
    case SceneProcess::STORE_GALAXY:
      return "현재 갤럭시스토어 심사 대기중입니다.\n자세한 내용은 공식 홈페이지에서 확인 부탁 드립니다.";
    case SceneProcess::STORE_GOOGLE:
      return "현재 구글스토어 심사 대기중입니다.\n자세한 내용은 공식 홈페이지에서 확인 부탁 드립니다.";
    case SceneProcess::STORE_APPLE:
      return "현재 애플스토어 심사 대기중입니다.\n자세한 내용은 공식 홈페이지에서 확인 부탁 드립니다.";
    case SceneProcess::STORE_ONE:
      return "현재 원스토어 심사 대기중입니다.\n자세한 내용은 공식 홈페이지에서 확인 부탁 드립니다.";
    case SceneProcess::STORE_WIN:
      return "현재 PC 클라이언트 접속이 불가능합니다.\n자세한 내용은 공식 홈페이지에서 확인 부탁 드립니다.";
    default: return "현재 스토어 심사 대기중입니다.\n자세한 내용은 공식 홈페이지에서 확인 부탁 드립니다.";
  }
}

Http::Form versionForm(const SceneProcess& build) {
  Http::Form form{{"SeasonVer", std::to_string(build.iVersion_Season)},
                  {"ClientVer", std::to_string(build.iVersion_Client)},
                  {"StoreVer", std::to_string(build.iVersion_Store)},
                  {"SVNVer", std::to_string(build.iVersion_SVN)},
                  {"OS", "Android"}};
  static constexpr const char* markets[] = {"galaxy_store", "google_store", "apple_store", "one_store", "window"};
  if (const int store = build.getStore(); store >= 0) form.push_back({"market_id", markets[store]});
  return form;
}

constexpr const char* unreachable = "서버 접속에 실패하였습니다\n잠시후 다시 시도해 주세요.";
}  // namespace

Routine SceneProcess::GetVersion() {
  SetLog("SceneProcess/GetVersion");
  Text_UpdateScene.key("UI.UPDATE.VERSION_CHECK");
  const Http::Transfer request = Http::post(DEFINE_URL::strVersionURL, versionForm(*this));
  co_await request;

  const Http::Reply& answer = request.get();
  const auto leave = [this](bool yes) { DisConnect_ConfirmRecive(yes); };
  Text_UpdateScene = "";
  if (!answer.failure().empty()) {
    Log::error("WWW Version Error : {}", answer.failure());
    ask(0, unreachable, "알림", leave);
    co_return;
  }

  // Half an answer is no ground to play on: the player hears of it and can try again.
  const Json reply = Json::parse(answer.text);
  if (!guarded("the version reply", [&] { readReply(reply); })) ask(0, unreachable, "알림", leave);
}

void SceneProcess::readReply(const Json& reply) {
  if (!reply.isObject()) throw Failure("it is no JSON object");
  const int result = reply.has("result") ? Required{reply}.number("result") : 0;
  SetLog(fmt::format("SceneProcess/GetVersion - result : {}", result));
  const bool whole = guarded("the version reply's pages and key", [&] {
    takePages(reply);
    if (reply.has("value1") && reply.has("value2") && reply.has("value3"))
      GetNetKey(reply["value1"].text(), reply["value2"].text(), reply["value3"].text());
  });
  if (!whole && result == 0) throw Failure("nobody can play with it");  // a notice shows all the same

  const auto toForum = [this](bool yes) { Cafe_ConfirmRecive(yes); };
  switch (result) {
    case 0: return takeReply(reply);
    case 1:
      return ask(0, "최신 버전이 업데이트 되었습니다.\n새로운 버전으로 업데이트 후 다시 접속해주세요.", "알림",
                 [this](bool yes) { Store_ConfirmRecive(yes); });
    case 2: return ask(0, "서버 점검중입니다.\n자세한 내용은 공지사항을 참고해 주세요.", "알림", toForum);
    case 6: return ask(0, reviewText(getStore()), "알림", toForum);
    default:
      return ask(0, fmt::format("접속에 실패하였습니다._{}", result), "알림",
                 [this](bool yes) { DisConnect_ConfirmRecive(yes); });
  }
}

void SceneProcess::takeReply(const Json& json) {
  const Required reply{json};
  strBundleURL = reply.address("address");
  takeServices(reply);
  takeGuides(reply);
  takeEvents(json);
  iVersion_Bundle = reply.number("bundleVer");
  gainedKey = reply.text("gainedKey");
  gainedIv = reply.text("gainedIv");
  if (json.has("IOSReview")) IOSReview = reply.number("IOSReview") == 1;
  OpeningVideoLimitCount = json.has("OpeningVideoLimitCount") ? reply.number("OpeningVideoLimitCount") : 1;
  const int port = reply.number("port");
  Preferences::set("SERVER_IP", reply.text("server_ip"));
  Preferences::set("SERVER_PORT", port);
  Text_Version = GetVersionString();

  if (json["softUpdate"].number() == 1)
    ask(1, "최신 버전이 존재합니다.\n스토어로 이동하시겠습니까?", "스토어로 이동",
        [this](bool yes) { SoftUpdate_ConfirmRecive(yes); });
  else
    start(UpdateProcess());
}
