// Requests of features that have no file of their own yet, and whose answer is more than the empty message of the next
// number.
#include "net/packets/Player.h"
#include "net/packets/Session.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"

namespace sandbox {
namespace {
const OnRequest open(+[](Player& player, const CP_UI_OPEN& asked) {
  player.send(SP_UI_OPEN{.i32Result = 0, .i32UINumber = asked.i32UINumber});
});

const OnRequest rename(+[](Player& player, const CP_ChangeName& asked) {
  const std::string name = asked.m_strChangeName;
  const int result = name.empty() || player.world->named(name) ? NotNow
                     : lose(player, asked.iItemIdx, 1)         ? Fine
                                                               : NotEnough;
  if (!result) player.me().name = name;
  player.send(SP_ChangeName{.iResult = result, .m_strChangeName = player.me().name});
  if (!result)
    for (Player* const other : player.world->players)  // who isn't near may have him on a list
      if (other != &player && other->inWorld)
        other->send(SP_ChangeUserAppear{
            .m_dwFieldUnique = player.character, .m_dwCharUnique = player.character, .m_strChangeName = name});
});
}  // namespace
}  // namespace sandbox
