#include "net/NetworkMain.h"
#include "net/session/LoginScene.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UILock.h"

// The screen has waited long for an answer. A living server answers at least the pings, and the login: the player can
// do nothing else there.
namespace {
constexpr double patience = 5;  // seconds, more than between two pings

bool loginUnanswered() { return !login::bLogoCheck && PlayerControl::UILockSet.contains(UILock::GetServerList); }

const Attach probe(connection::probe, [](std::function<void(bool alive)> answer) {
  CNetworkManager& manager = NetworkMain::network_manager();
  if (!NetworkMain::instance || !manager.is_connected()) return answer(false);
  const uint64_t before = manager.heard();
  NetworkMain::instance->callLater(
      "probe", patience, [&manager, before, answer] { answer(manager.heard() != before && !loginUnanswered()); });
});
const Attach lost(connection::lost, [] { NetworkMain::network_manager().disconnect(); });
}  // namespace
