// Developers try other characters on.
#include "net/packets/Settings.h"
#include "sandbox/game/Player.h"

namespace sandbox {
namespace {
const OnRequest test(+[](Player& player, const CP_TEST& asked) {
  const int model = 2 * std::clamp(asked.iJob, 1, 5) - 1 + (asked.iGender == 0 ? 0 : 1);
  player.send(SP_TEST{.dwFieldunique = player.me().unique,
                      .iGrade = asked.iGrade,
                      .iJob = asked.iJob,
                      .iGender = asked.iGender,
                      .iGroupJob = asked.iGroupJob,
                      .iPCIndex = model});
});
}  // namespace
}  // namespace sandbox
