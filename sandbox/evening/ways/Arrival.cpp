// His ways into the game: another account, character or name, an update, and days when nobody may play.
#include "core/Items.h"
#include "core/Texts.h"
#include "engine/Engine.h"
#include "engine/InputState.h"
#include "login/bridges/InAppWebViewController.h"
#include "sandbox/evening/Phone.h"
#include "sandbox/evening/ways/Outside.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/web/SamplePackages.h"
#include "sandbox/web/WebOperator.h"
#include "ui/framework/UIManager.h"
#include "ui/services/SmallServices.h"

using ways::open, ways::tap, ways::Way;

bool outside::endsGame(Evening& his, void (*way)(Evening& his)) {
  try {
    way(his);
    return false;
  } catch (const Finger::Stuck&) {
    if (!Engine::quitting()) throw;
  }
  his.did("--- the game has ended, and he starts it again");
  his.startGameAgain();
  return true;
}
void outside::comeIn(Evening& his, void (*way)(Evening& his)) {
  const auto home = [](Evening& his) { goOn(his, 60), his.goHome(); };
  endsGame(his, way);
  while (endsGame(his, home)) {
  }
  his.device.web().answerSignIns({});
  his.device.game().answerAsUsual();
  phone::forbid(0);
}

void outside::lookAround(Evening& his, int taps) {
  for (; taps > 0 && !Evening::onMap(); --taps) {
    if (InputState::isTyping()) his.write();
    his.happens(10) ? his.finger.back() : his.tapSomething();
    his.rest(his.between(0.2f, 2));
  }
}
void outside::goOn(Evening& his, double seconds) {
  static constexpr const char* ways[] = {"OpeningVideoSkipBtn", "ClickConfirm", "ClickSkip", "ClickButton",
                                         "Button_Agree",        "ClickGoogle",  "GameStart", "Connect",
                                         "Touch"};
  for (const double end = his.time + seconds; his.time < end && !Evening::onMap(); his.rest(his.between(0.3f, 1)))
    for (const char* way : ways)
      if (const std::vector<Control*> all = ways::called(way); !all.empty()) {
        his.press(*all.front());
        break;
      }
}
void outside::goToCharacters(Evening& his) {
  tap(his, {"Click_MainMenu"}), his.rest(1);
  if (his.finger.free("ClickCharacters")) his.finger.tap("ClickCharacters");  // what he never does in passing
  tap(his, {"RightBtn"}), his.rest(4);
}
void outside::goToServers(Evening& his) { goToCharacters(his), tap(his, {"GoBackServerSelect"}), his.rest(2); }
void outside::leaveAccount(Evening& his) { tap(his, {"AccChangeClick", "ClickConfirm"}), his.rest(2); }

void outside::endAccount(Evening& his) {
  tap(his, {"ClickAccountDel", "ClickConfirm", "ClickConfirm"});
  his.rest(1);
  if (his.finger.free("InputContainer")) his.finger.type("InputContainer", tr("SYSTEM.Account.DeleteCheckTyping"));
  tap(his, {"ClickAccountDelConfirm"});
  his.rest(3);
}

namespace {
using outside::comeIn, outside::goToCharacters, outside::goToServers, outside::lookAround;

void otherAccount(Evening& his) {
  goToServers(his);
  outside::leaveAccount(his);
  tap(his, {"ClickGoogle ClickApple"});
  his.rest(2);
  lookAround(his, 40);
}
void lastEvening(Evening& his) {
  goToServers(his);
  if (his.happens(70)) {  // who has signed in by hand does so again before
    outside::leaveAccount(his);
    tap(his, {"ClickGoogle ClickApple"});
    his.rest(4);
  }
  outside::endAccount(his);
  lookAround(his, 20);
}
void otherCharacters(Evening& his) {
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
  his.startGameAgain();
  his.rest(3);
  tap(his, {"ClickConfirm", "_VideoMuteObj", "OpeningVideoSkipBtn"});
  lookAround(his, 5);
}
// The operator lets nobody in, one evening for this, another for that.
void closedDoor(Evening& his) {
  WebOperator& web = his.device.web();
  for (const int why : {1, 2, 6, 8}) {
    his.did(fmt::format("--- nobody may play: {}", why));
    web.say("result", why);
    his.startGameAgain();
    outside::endsGame(his, [](Evening& his) { his.rest(2), tap(his, {"ClickConfirm"}), his.rest(1); });
  }
  web.say("result", 0);
  web.renew("buff_info", 0);
  const std::string whole = ContentPackage::pack(SamplePackages::all().at("buff_info"));
  for (const bool breaks : {true, false}) {
    his.did(fmt::format("--- a download {}", breaks ? "breaks off" : "is damaged"));
    web.answer("buff_info", [=](const HttpRequest&) {
      return HttpReply{.body = whole.substr(0, whole.size() / 2), .status = breaks ? 503 : 200};
    });
    his.startGameAgain();
    outside::endsGame(his, [](Evening& his) { his.rest(3), tap(his, {"ClickConfirm"}), his.rest(1); });
  }
  web.answer("buff_info", [=](const HttpRequest&) { return HttpReply{.body = whole}; });
  web.say("softUpdate", 1);
  his.startGameAgain();
  his.rest(2);
  web.say("softUpdate", 0);
  tap(his, {"ClickConfirm ClickCancel"});
  his.rest(1);
}

const Way whereTo[] = {{"another account", [](Evening& his) { comeIn(his, otherAccount); }, 2},
                       {"the end of his account", [](Evening& his) { comeIn(his, lastEvening); }},
                       {"his characters", [](Evening& his) { comeIn(his, otherCharacters); }},
                       {"another name", otherName},
                       {"a page", page},
                       {"an update", [](Evening& his) { comeIn(his, update); }},
                       {"a closed door", [](Evening& his) { comeIn(his, closedDoor); }}};
}  // namespace
