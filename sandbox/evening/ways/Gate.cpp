// What keeps him outside: refusals, a queue, a phone that has to vouch for him, what he forbids the game.
#include "data/settings/TextData_Define.h"
#include "engine/services/Identity.h"
#include "engine/services/Json.h"
#include "net/packets/Session.h"
#include "sandbox/evening/Phone.h"
#include "sandbox/evening/ways/Outside.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Player.h"
#include "sandbox/web/WebOperator.h"
#include "ui/framework/UIManager.h"

namespace {
using outside::comeIn, outside::goOn, outside::goToCharacters, outside::goToServers, outside::leaveAccount;
using ways::tap, ways::Way;

// Each time that he tries he hears the next one.
void refusals(Evening& his) {
  GameServer& game = his.device.game();
  for (const int result : {5, 100, 101, 101, 102, 103})
    if (his.happens(50)) game.answer<CP_Login>(SP_Login{.byResult = result, .i32AccLockType = his.happens(50) ? 3 : 1});
  for (const int result : {0, 2, 3, 4, 5, 6, 7, 8, 100})
    if (his.happens(40)) game.answer<CP_CharToken>(SP_CharToken{.iResult = result});
  std::deque<int> signIns;
  for (const int result : {2, 3, 4, 5})
    if (his.happens(50)) signIns.push_back(result);
  his.device.web().answerSignIns(signIns);
  goToCharacters(his);
  goOn(his, 200);
}

void queue(Evening& his) {
  constexpr int waits = 2;
  GameServer& game = his.device.game();
  goToServers(his);
  game.send(SP_Server_ErrorNotice{.dwBitMsgType = 1, .ServerMsg = "접속자가 많아 기다리실 수 있습니다."});
  tap(his, {"ClickConfirm"});
  game.answer<CP_ChannelSelect>(SP_LOGIN_READY_QUEUE{.i32Result = 7});
  game.answer<CP_ChannelSelect>(SP_ERROR_MSG{._i32ErrorNum = 1});
  game.answer<CP_ChannelSelect>(SP_LOGIN_READY_QUEUE{.i32Type = waits, .i32QueueNumber = 12});
  for (int refusals = 2; refusals > 0; --refusals) tap(his, {"Touch", "ClickConfirm"});
  tap(his, {"Touch"});
  his.rest(3);
  if (ways::called("Close").empty()) return;
  game.send(SP_LOGIN_READY_QUEUE{.i32Type = waits, .i32QueueNumber = 9});
  his.rest(2);
  if (his.happens(50)) return tap(his, {"Close"});
  game.with([](sandbox::World& world) {  // it's his turn
    for (const auto& [user, account] : world.accounts)
      for (sandbox::Player* const one : world.players)
        if (one->account == &account) one->send(SP_JWT{.szJWT = fmt::format("{}/0/{}", one->channel, user)});
  });
}

// Each has so many refusals of its own.
enum { ofAccounts = 2, ofCharacters = 6 };
void vouch(Evening& his, int refusals) {
  const auto answers = [&](const char* path, std::deque<int> results) {
    his.device.web().server.on(path, [results](const HttpRequest&) mutable {
      const int result = results.front();
      if (results.size() > 1) results.pop_front();
      return HttpReply{.body = Json().set("result", result).write(), .type = "application/json"};
    });
  };
  answers("/api/auth/requestsms", {1 + his.below(refusals), 1 + his.below(refusals), 0});
  answers("/api/auth/certifydevices", {1 + his.below(2), 0});
  tap(his, {"CheckBox", "Next"});
  his.rest(0.5);
  if (!his.finger.free("Input_PhoneNumber")) return;
  his.finger.type("Input_PhoneNumber", "07012345678");
  tap(his, {"ClickRequest", "ClickConfirm"});
  his.finger.type("Input_PhoneNumber", "01012345678");
  for (int times = 3; times > 0 && !his.finger.free("Input_MessageCode"); --times) {
    tap(his, {"ClickRequest"}), his.rest(1);
    if (his.finger.free("ClickConfirm")) tap(his, {"ClickConfirm"});
  }
  if (!his.finger.free("Input_MessageCode")) return;
  his.finger.type("Input_MessageCode", "12345");
  for (int times = 2; times > 0; --times) tap(his, {"Next", "ClickConfirm"});
}
void newPhone(Evening& his) {
  goToServers(his);
  his.device.web().answerSignIns({10, 10});
  leaveAccount(his);
  tap(his, {"ClickGoogle", "ClickConfirm", "Return"});  // he has to look for it first
  tap(his, {"ClickConfirm"});
  vouch(his, ofAccounts);
}
void newCharacter(Evening& his) {
  GameServer& game = his.device.game();
  goToCharacters(his);
  if (his.happens(70)) game.answer<CP_CHARACTER_MAKEABLE>(SP_CHARACTER_MAKEABLE{.i32Result = 1});
  tap(his, {"ListItem_Char3 ListItem_Char4"});
  his.rest(2);
  if (!ways::called("CheckBox").empty()) vouch(his, ofCharacters), his.rest(2);
  for (const int result : {1, 2, 3, 10, 101, his.happens(50) ? 100 : 102}) {
    if (!his.finger.free("InputBg")) return;
    game.answer<CP_CharCreate>(SP_CharCreate{.iResult = result});
    his.finger.type("InputBg", fmt::format("길손{}", his.below(1000)));
    tap(his, {"CreateChar", "ClickConfirm"});
  }
}
// He thinks better of it.
void oldCharacter(Evening& his) {
  goToCharacters(his);
  for (int refused = 2; refused >= 0; --refused) {
    if (refused) his.device.game().answer<CP_CharCreate>(SP_CharCreate{.iType = 1, .iResult = refused});
    tap(his, {"ListItem_Char1 ListItem_Char2", "CharDelete", "ClickConfirm"});
    his.rest(2);
    if (refused) tap(his, {"ClickConfirm"});
  }
  tap(his, {"GameStart", "ClickConfirm", "CharDelete", "ClickConfirm"});
  his.rest(2);
  his.device.game().send(SP_USER_CHARSELECT_OUT{});
  tap(his, {"ClickConfirm"});
}
// Somebody signs in on another device, or he signs out in the phone's settings.
void thrownOut(Evening& his) {
  his.happens(50) ? his.device.game().send(SP_Close{.iType = his.below(2)}) : Services::get<Identity>().signOut();
  his.rest(1);
  tap(his, {"RightBtn"});
  his.rest(1);
  goOn(his, 30);
}

void firstTrade(Evening& his) {
  auto& rules = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
  rules["AccountSMS"] = "1";
  ways::open(his, enum_UICon::UICon_Exchange, {"ClickSearchMainTab", "ClickButon"});
  his.rest(4);
  tap(his, {"ListItem_Exchange_Sale0 ListItem_Exchange_Sale1", "Buy_MarketItem", "Click:1"});
  his.rest(1);
  if (!ways::called("CheckBox").empty()) vouch(his, ofAccounts);
  rules["AccountSMS"] = "0";
}

// He doesn't choose an account at first.
class Hesitation : public GoogleSignIn {
 public:
  bool configured() const override { return true; }
  void configure(const std::string&) override {}
  Later<Answer> signIn() override {
    return inALaterFrame(std::exchange(hesitates_, false) ? Answer{Answer::Cancelled, ""} : Answer{Answer::Done, "id"});
  }
  void signOut() override {}

 private:
  bool hesitates_ = true;
};
void secondThoughts(Evening& his) {
  const auto hesitate = [] { Services::use<GoogleSignIn>(std::make_unique<Hesitation>()); };
  goToServers(his);
  leaveAccount(his);
  hesitate();
  tap(his, {"ClickGoogle"}), his.rest(3);
  Services::use<AppleSignIn>(AppleSignIn::plain());  // on this phone a page asks him
  if (his.happens(50)) return tap(his, {"ClickApple"});
  tap(his, {"ClickGoogle"}), his.rest(4);
  hesitate();
  outside::endAccount(his);
}

void permissions(Evening& his) {
  goToServers(his);
  phone::forbid(3 + his.below(4));
  leaveAccount(his);
  goOn(his, 60);
}

const Way whereTo[] = {{"refusals", [](Evening& his) { comeIn(his, refusals); }},
                       {"a queue", [](Evening& his) { comeIn(his, queue); }},
                       {"a new phone", [](Evening& his) { comeIn(his, newPhone); }},
                       {"a new character", [](Evening& his) { comeIn(his, newCharacter); }},
                       {"an old character", [](Evening& his) { comeIn(his, oldCharacter); }},
                       {"the other device", [](Evening& his) { comeIn(his, thrownOut); }},
                       {"his first trade", firstTrade},
                       {"second thoughts", [](Evening& his) { comeIn(his, secondThoughts); }},
                       {"permissions", [](Evening& his) { comeIn(his, permissions); }}};
}  // namespace
