#include "net/WebCalls.h"

#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "engine/base/TextUnits.h"
#include "engine/services/Json.h"
#include "startup/EndpointUrls.h"

namespace {
constexpr int unanswered = -9999;
}

void NetworkMain::WebCall(const std::string& strPage, Http::Form dic, UILock lock) {
  if (lock != UILock::None) UIManager::UILock_On(lock);
  Http::Request request{
      .address = DEFINE_URL::strWebURL + strPage, .method = Http::Method::Post, .form = std::move(dic)};
  request.then = [strPage](const Http::Reply& reply) {
    UIManager::UILock_Off();
    if (const std::string failure = reply.failure(); !failure.empty()) {
      Log::error("{}", failure);
      return WebErrorProcess(strPage, unanswered);
    }
    Log::log("{}", reply.text);
    const int result = Json::parse(reply.text)["result"].number(unanswered);
    if (result != 0) WebErrorProcess(strPage, result);
  };
  Http::send(std::move(request));
}

void NetworkMain::WebErrorProcess(const std::string& strPage, int result) {
  Log::warning("the page {} failed: {}", strPage, result);
}

void NetworkMain::GetRankData_Web(int stype, int type) {
  WebCall("rank",
          {{"group_num", std::to_string(GameMain::myChannel)},
           {"stype", std::to_string(stype)},
           {"type", std::to_string(type)},
           {"cunique", std::to_string(PlayData::_CharUnique.value)}},
          UILock::None);
}

std::vector<uint8_t> NetworkMain::GetBytes_Bind(std::string_view json) {
  const std::u16string units = toU16(json);
  const auto length = uint32_t(units.size());
  std::vector<uint8_t> bytes(sizeof length + units.size() * sizeof(char16_t));
  std::memcpy(bytes.data(), &length, sizeof length);
  std::memcpy(bytes.data() + sizeof length, units.data(), bytes.size() - sizeof length);
  return bytes;
}
