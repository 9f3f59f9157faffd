// Requests whose answer is more than the empty message of the next number.
#include "net/packets/Castles.h"
#include "net/packets/Exchange.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "net/packets/Rivals.h"
#include "net/packets/Session.h"
#include "net/packets/Settings.h"
#include "net/packets/Shops.h"
#include "net/packets/Social.h"
#include "sandbox/game/Player.h"

namespace {
const OnRequest settings(+[](Player& player, const CP_Setting& request) {
  player.send(SP_Setting{.dwSettings = request.dwSettings});
});
const OnRequest open(+[](Player& player, const CP_UI_OPEN& request) {
  player.send(SP_UI_OPEN{.i32Result = 0, .i32UINumber = request.i32UINumber});
});
const OnRequest otherSession(+[](Player& player, const CP_DuplicateKill&) { player.send(SP_DuplicateKill{}); });
const OnRequest resurrection(+[](Player& player, const CP_Resurrection&) { player.send(SP_Resurrection{}); });
const OnRequest noteGoes(+[](Player& player, const CP_NoteDel&) { player.send(SP_NoteDel{}); });
const OnRequest notesRead(+[](Player& player, const CP_NOTE_READ_ALOT&) { player.send(SP_Note_Read{.m_iResult = 1}); });
const OnRequest declarations(+[](Player& player, const CP_CastleInfo_Declare_Info&) {
  player.send(SP_CASTLE_DECLARE_INFO{});
});
const OnRequest bulkPurchase(+[](Player& player, const CP_SHOPBUY_ALL&) { player.send(SP_SHOPBUY_ALL{}); });
const OnRequest favourite(+[](Player& player, const CP_TRADE_FAVORITE_INFO&) {
  player.send(SP_TRADE_PRODUCT_ITEMINDEX{.m_iType = 1});
});
const OnRequest fights(+[](Player& player, const CP_PK_MODE& request) {
  player.send(SP_Tendency{.dwFieldUnique = player.character, .pkMode = request.i32Mode != 0});
});
const OnRequest report(+[](Player&, const CP_ErrorLog&) {});  // nobody waits
}  // namespace
