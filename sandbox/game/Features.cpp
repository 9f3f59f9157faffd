// Requests of features that have no file of their own yet, and whose answer is more than the empty message of the next
// number.
#include "net/packets/Castles.h"
#include "net/packets/Exchange.h"
#include "net/packets/Player.h"
#include "net/packets/Session.h"
#include "sandbox/game/Player.h"

namespace sandbox {
namespace {
const OnRequest open(+[](Player& player, const CP_UI_OPEN& asked) {
  player.send(SP_UI_OPEN{.i32Result = 0, .i32UINumber = asked.i32UINumber});
});
const OnRequest declarations(+[](Player& player, const CP_CastleInfo_Declare_Info&) {
  player.send(SP_CASTLE_DECLARE_INFO{});
});
const OnRequest favourite(+[](Player& player, const CP_TRADE_FAVORITE_INFO&) {
  player.send(SP_TRADE_PRODUCT_ITEMINDEX{.m_iType = 1});
});
}  // namespace
}  // namespace sandbox
