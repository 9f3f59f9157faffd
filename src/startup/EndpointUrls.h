#pragma once
#include "engine/Precompiled.h"

// Every web address that the client uses. They begin with the build's own and are replaced by the version reply.
namespace DEFINE_URL {
extern State<std::string> strVersionURL;      // asks whether this client may go on
extern State<std::string> strVerifyTokenURL;  // makes an account token of a sign-in
extern State<std::string> strWebURL;
extern State<std::string> cafe_url_main;  // the forum
extern State<std::string> cafe_url_cashShopAgree, cafe_url_probability;
extern State<std::string> store_url_google, store_url_one, store_url_galaxy, store_url_apple;
extern State<std::string> notice_webView_url, notice_webView_announce;
extern State<std::string> munpa_upload_url, munpa_download_url;  // pictures of guild marks
extern State<int> select_server;  // not 0: developers pick their server; 1: and the Enter key chats
extern State<std::string> device_security_url, device_security_message_url;
extern State<std::string> device_character_create_security_url, device_character_create_security_message_url;
extern State<std::string> onestore_cs_url, cs_main_url, cs_write_url, rank_url;
extern State<OrderedMap<std::string, std::string>> dic_GuideUrl;
extern State<OrderedMap<std::string, std::vector<std::string>>> dic_GuideUrl_New;
extern State<OrderedMap<std::string, std::string>> dic_EventUrl;
extern State<uint32_t> service_center_userID;
extern State<int32_t> user_pay_money_amount;
extern State<std::array<int32_t, 3>> netKey;  // of the packets, until the game server is reached
}  // namespace DEFINE_URL
void resetEndpoints();  // to the build's own

// The store builds: their application identifiers and their numbers.
namespace DEFINE_STORE {
const std::string& GOOGLE_STORE_NAME();
const std::string& GALAXY_STORE_NAME();
const std::string& ONE_STORE_NAME();
const std::string& APPLE_STORE_NAME();
inline constexpr int STORE_GALAXY = 0, STORE_GOOGLE = 1, STORE_APPLE = 2, STORE_ONE = 3;
}  // namespace DEFINE_STORE
