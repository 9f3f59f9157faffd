#include "startup/EndpointUrls.h"

#include "net/NetworkMain.h"
#include "startup/BuildSettings.h"

namespace DEFINE_URL {
State<std::string> strVersionURL = freshPerRun, strVerifyTokenURL = freshPerRun, strWebURL = freshPerRun;
State<std::string> cafe_url_main = freshPerRun, cafe_url_cashShopAgree = freshPerRun,
                   cafe_url_probability = freshPerRun;
State<std::string> store_url_google = freshPerRun, store_url_one = freshPerRun, store_url_galaxy = freshPerRun,
                   store_url_apple = freshPerRun;
State<std::string> notice_webView_url = freshPerRun, notice_webView_announce = freshPerRun;
State<std::string> munpa_upload_url = freshPerRun, munpa_download_url = freshPerRun;
State<int> select_server = freshPerRun;
State<std::string> device_security_url = freshPerRun, device_security_message_url = freshPerRun;
State<std::string> device_character_create_security_url = freshPerRun,
                   device_character_create_security_message_url = freshPerRun;
State<std::string> onestore_cs_url = freshPerRun, cs_main_url = freshPerRun, cs_write_url = freshPerRun,
                   rank_url = freshPerRun;
State<OrderedMap<std::string, std::string>> dic_GuideUrl = freshPerRun, dic_EventUrl = freshPerRun;
State<OrderedMap<std::string, std::vector<std::string>>> dic_GuideUrl_New = freshPerRun;
State<uint32_t> service_center_userID = freshPerAccount;
State<int32_t> user_pay_money_amount = freshPerAccount;
State<std::array<int32_t, 3>> netKey = freshPerRun;
}  // namespace DEFINE_URL

// Identity tokens and phone numbers go to some of these, so each is a secure address.
void resetEndpoints() {
  using namespace DEFINE_URL;
  const BuildSettings& build = BuildSettings::current();
  const std::string development = "https://" + build.developmentHost,
                    security = "https://" + build.securityHost + ":7777";
  strVersionURL = build.versionAddress;
  strVerifyTokenURL = development + ":7777/api/auth/verifytoken";
  for (std::string* page :
       {&cafe_url_main, &cafe_url_cashShopAgree, &cafe_url_probability, &store_url_google, &store_url_one,
        &store_url_galaxy, &store_url_apple, &notice_webView_url, &notice_webView_announce})
    *page = build.placeholderPage;
  device_security_url = device_character_create_security_url = security + "/api/auth/requestsms";
  device_security_message_url = device_character_create_security_message_url = security + "/api/auth/certifydevices";
  cs_main_url = development + "/users/page/announce/announce.php";
  cs_write_url = development + "/users/page/cs/inquiry_add.php";
  rank_url = "https://" + build.rankHost + ":7777/api/rank";
  netKey = NetworkMain::initialKey = build.networkKey;
}
static const bool defaultsSet = [] {
  onReset(Life::Run, resetEndpoints);
  resetEndpoints();
  return true;
}();

const std::string& DEFINE_STORE::GOOGLE_STORE_NAME() { return BuildSettings::current().googleStoreId; }
const std::string& DEFINE_STORE::GALAXY_STORE_NAME() { return BuildSettings::current().galaxyStoreId; }
const std::string& DEFINE_STORE::ONE_STORE_NAME() { return BuildSettings::current().oneStoreId; }
const std::string& DEFINE_STORE::APPLE_STORE_NAME() { return BuildSettings::current().appleStoreId; }
