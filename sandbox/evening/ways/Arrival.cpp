// His ways into the game: another account, a new character or name, an update, and what keeps him outside.
#include "core/Items.h"
#include "core/Texts.h"
#include "engine/Engine.h"
#include "engine/InputState.h"
#include "login/bridges/InAppWebViewController.h"
#include "net/packets/Session.h"
#include "sandbox/evening/Phone.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/web/WebOperator.h"
#include "ui/framework/UIManager.h"
#include "ui/services/SmallServices.h"

namespace {
using ways::open, ways::tap, ways::Way;

// Some refusals end the game, and so may he: he starts it again until he is in.
void comeIn(Evening& his, void (*way)(Evening& his)) {
  try {
    way(his);
    his.goHome();
    his.device.web().answerSignIn(0);
    phone::forbid(0);
    return his.device.game().answerAsUsual();
  } catch (const Finger::Stuck&) {
    if (!Engine::quitting()) throw;
  }
  his.did("--- the game has ended, and he starts it again");
  his.startGameAgain();
  comeIn(his, [](Evening&) {});
}

// Before he is on a map again.
void lookAround(Evening& his, int taps) {
  for (; taps > 0 && !Evening::onMap(); --taps) {
    if (InputState::isTyping()) his.write();
    his.happens(10) ? his.finger.back() : his.tapSomething();
    his.rest(his.between(0.2f, 2));
  }
}
void goToCharacters(Evening& his) {
  tap(his, {"Click_MainMenu"}), his.rest(1);
  if (his.finger.free("ClickCharacters")) his.finger.tap("ClickCharacters");  // what he never does in passing
  tap(his, {"RightBtn"}), his.rest(4);
}
void goToServers(Evening& his) { goToCharacters(his), tap(his, {"GoBackServerSelect"}), his.rest(2); }

// Once.
void somethingHoldsHimUp(Evening& his) {
  GameServer& game = his.device.game();
  const int why = his.below(9), how = his.below(9);
  his.did(fmt::format("--- held up on his way in: {} {}", why, how));
  switch (why) {
    case 0:
    case 1:
      return game.answer<CP_Login>(SP_Login{.byResult = uint8_t(100 + how % 4), .i32AccLockType = how % 2 ? 3 : 1});
    case 2: return game.answer<CP_ChannelSelect>(SP_ChannelSelect{.iResult = how < 8 ? how + 1 : 100});
    case 3: return game.answer<CP_CharToken>(SP_CharToken{.iResult = how == 1 ? 100 : how});
    case 4: return game.answer<CP_CHARACTER_MAKEABLE>(SP_CHARACTER_MAKEABLE{.i32Result = 1});
    case 5: return game.answer<CP_CharCreate>(SP_CharCreate{.iResult = how < 3 ? how + 1 : 96 + how});
    case 6: return his.device.web().answerSignIn(2 + how % 4);
    case 7: return his.device.web().answerSignIn(10);  // his phone has to vouch for him
    case 8: return phone::forbid(1 + how);
  }
}

void otherAccount(Evening& his) {
  goToServers(his);
  somethingHoldsHimUp(his);
  tap(his, {"AccChangeClick", "ClickConfirm", "ClickGoogle ClickApple"});
  his.rest(2);
  lookAround(his, 40);
}
void lastEvening(Evening& his) {
  goToServers(his);
  tap(his, {"ClickAccountDel", "ClickConfirm", "ClickConfirm"});
  his.rest(1);
  if (his.finger.free("InputContainer")) his.finger.type("InputContainer", tr("SYSTEM.Account.DeleteCheckTyping"));
  tap(his, {"ClickAccountDelConfirm"});
  his.rest(3);
  lookAround(his, 20);
}
void otherCharacters(Evening& his) {
  somethingHoldsHimUp(his);
  goToCharacters(his);
  lookAround(his, 30);
}

void otherName(Evening& his) {
  constexpr int namePlate = 403;
  his.order(fmt::format("아이템 {} 1", namePlate));
  his.rest(1);
  if (const uint64_t plate = GameMain::GetItemUnique(namePlate)) GameMain::EquipAndUse(plate);
  his.rest(1);
  if (!his.finger.free("NameField")) return;
  his.finger.type("NameField", his.happens(30) ? "나리" : fmt::format("길손{}", his.below(1000)));
  tap(his, {"ConfirmButtonClick", "RightBtn", "RightBtn"});
  his.rest(3);
}

void page(Evening& his) {
  GameMain::InAppWebViewControler.OnClickWeb("", "");
  for (int wishes = 2 + his.below(6); wishes > 0; --wishes) his.rest(0.5), phone::speak();
  his.rest(1);
}

void update(Evening& his) {
  his.did("--- a large update has come");
  his.device.web().renew(his.happens(50) ? "skill_info" : "map_info", 300);
  if (his.happens(30)) his.device.web().say("result", 1 + his.below(7));
  his.startGameAgain();
  his.rest(3);
  his.device.web().say("result", 0);
  lookAround(his, 10);
}

const Way whereTo[] = {{"another account", [](Evening& his) { comeIn(his, otherAccount); }, 2},
                       {"the end of his account", [](Evening& his) { comeIn(his, lastEvening); }},
                       {"his characters", [](Evening& his) { comeIn(his, otherCharacters); }},
                       {"another name", otherName},
                       {"a page", page},
                       {"an update", [](Evening& his) { comeIn(his, update); }}};
}  // namespace
