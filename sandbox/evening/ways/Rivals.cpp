// Who kills others is spoken of, and so are great beasts.
#include "core/Player.h"
#include "net/packets/Rivals.h"
#include "net/packets/Social.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Player.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::hears, ways::Way;

void villains(Evening& his) {
  constexpr int appears = 1, becomes = 2, isNoLonger = 3;
  FieldId me;
  ways::arrange(his, [&](sandbox::Player& him) { me = him.me().unique; });
  hears(his, SP_PK_POINT{._i32_Pk_Point = -100});
  hears(his, SP_MY_PK_LIMIT_APPEAR{._ui32LimitTick = 60'000});
  hears(his, SP_VILLAIN_POINT_CHANGE{._i32UpPoint = 10, ._i32CurrentPoint = 100});
  hears(his, SP_VILLAIN_APPEAR{._i32Type = becomes, ._dwFieldUnique = me, ._wUserNickName = player::name()});
  ways::open(his, enum_UICon::UICon_PVPBook, {"ClickMainTab:1"});
  hears(his, SP_VILLAIN_APPEAR{._i32Type = appears, ._wUserNickName = "흑풍"});
  ways::tapAround(his, 3);
  hears(his, SP_VILLAIN_APPEAR{._i32Type = isNoLonger, ._dwFieldUnique = me, ._wUserNickName = player::name()});
  hears(his, SP_MY_PK_GRACE_APPEAR{._i32PKGraceInfo = 5'000, ._i32PKGradeGrace = 1});
  hears(his, SP_PK_POINT{});
}
void greatBeast(Evening& his) {
  constexpr uint32_t appears = 11, boss = 1101, place = 64 << 16 | 69, town = 1001;
  hears(his, SP_Chat{.uDetail = appears | boss << 4, ._ui32Position = place, ._ui32MapIndex = town});
  ways::open(his, enum_UICon::UICon_Chat, {"ClickChatType:4"});
}

const Way whereTo[] = {{"villains", villains}, {"news of a great beast", greatBeast}};
}  // namespace
