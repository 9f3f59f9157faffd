// Requests of features that have no room of their own yet, and whose answer is more than the empty message of the next
// number.
#include "net/packets/Player.h"
#include "net/packets/Session.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/guild/Guild.h"

namespace sandbox {
namespace {
const OnRequest open(+[](Player& player, const CP_UI_OPEN& asked) {
  player.send(SP_UI_OPEN{.i32Result = 0, .i32UINumber = asked.i32UINumber});
});

// He asks first whether the name may be, and again when he is sure.
const OnRequest rename(+[](Player& player, const CP_ChangeName& asked) {
  constexpr int sure = 0, thinksBetter = 1;
  enum { Free = 0, Forbidden = 1, Taken = 2, Done = 3 };
  if (asked.iResult == thinksBetter) return;
  const std::string name = asked.m_strChangeName;
  int result = asked.iResult == sure ? Done : Free;
  const auto isSign = [](char letter) { return uint8_t(letter) < 0x80 && !std::isalnum(uint8_t(letter)); };
  if (std::any_of(name.begin(), name.end(), isSign)) result = Forbidden;
  if (name.empty() || player.world->named(name)) result = Taken;
  if (!owned(player.me().bag, asked.i64ItemUnique)) result = NotEnough;
  if (result == Done) {
    lose(player, asked.i64ItemUnique, 1);
    player.me().name = name;
    if (Guild* const its = guildOf(player)) its->members[player.character].name = name;
    for (Player* const other : player.world->players)  // who isn't near may have him on a list
      if (other != &player && other->inWorld)
        other->send(SP_ChangeUserAppear{
            .m_dwFieldUnique = player.character, .m_dwCharUnique = player.character, .m_strChangeName = name});
  }
  player.send(SP_ChangeName{.iResult = result, .m_strChangeName = name});
});
}  // namespace
}  // namespace sandbox
