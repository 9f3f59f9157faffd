// What goes on for a while by itself, and what befalls him in its midst.
#include "core/HudHooks.h"
#include "core/Player.h"
#include "core/Settings.h"
#include "engine/Engine.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "features/mapae/UICon_Mapae.h"
#include "features/quests/Talks.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Beasts.h"
#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MayAct.h"
#include "ui/services/SmallServices.h"

namespace {
using ways::open, ways::tap, ways::Way;

// What lies in front of him and is left by the back key, with all that it shows; nothing: empty.
std::string front() {
  std::string all = shown<UICon_ConfirmWin_ConnectType>() ? "UICon_Confirm_ConnectType " : "";
  if (UIManager::ExitMessage && UIManager::ExitMessage->activeInScene()) all += "ExitMessage ";
  const auto& windows = UIManager::list_EscapeUICon;
  if (windows.empty() || !windows.back()) return all;
  all += windows.back()->object().name;
  for (const Control* one : windows.back()->object().allBelow<Control>(false)) all += " " + one->object().name;
  return all;
}
void goBack(Evening& his) {
  constexpr double patience = 2;
  const std::string before = front();
  const auto* const tablets = shown<UICon_Mapae>();
  const bool isHeldUp = hud::elsewhere() & (hud::Waits | hud::Travels | hud::Watches) || hud::keepsWindows() ||
                        web::IsOpen() ||                                      // the page takes the key
                        his.finger.find("Panel_Lock") ||                      // the window is at work, and says so
                        (tablets && tablets->equipsItself()) ||               // so does this one
                        Scenes::find("Dropdown List") ||                      // the key closes that first
                        UIManager::CheckUIActive(enum_UICon::UICon_Death) ||  // there the key asks to rise
                        UIManager::CheckUIActive(enum_UICon::UICon_Death_PartyDungeon);  // and here he has to wait
  his.did("goes back");
  his.finger.back();
  if (before.empty() || isHeldUp) return his.rest(0.3);
  for (const double end = his.time + patience; his.time < end && front() == before;) his.rest(0.1);
  if (front() == before) his.fault("the back key does nothing for " + before.substr(0, before.find(' ')));
}

// --- what goes on
void stones(Evening& his) { open(his, enum_UICon::UICon_EightStone, {"AutoEquiment"}); }
void tablets(Evening& his) { open(his, enum_UICon::UICon_Mapae, {"ClickAllAutoEquip"}); }
void raising(Evening& his) {
  open(his, enum_UICon::UICon_Mapae, {"ClickMainTab:1", "ClickMapaeIcon", "Obj_BtnAuto", "Button_Start"});
}
void restoring(Evening& his) { open(his, enum_UICon::UICon_Relics, {"ClickAutoBtn"}); }
void fire(Evening& his) { open(his, enum_UICon::UICon_SoulFire, {"ClickAutoEnchantButton"}); }
void fortune(Evening& his) {
  open(his, enum_UICon::UICon_Fortune, {"FortuneInsert", "RightBtn", "LockOption", "FortuneAutoInsert"});
}
void hunt(Evening&) { hud::ClickAuto(true); }
void talk(Evening&) {
  talkThen({301, 302}, [] {});
}
void dungeon(Evening& his) {
  open(his, enum_UICon::UICon_Dungeon, {"ClickMainTab", "ClickListItem", "Button_Go", "RightBtn"});
}
void journey(Evening& his) { his.order(his.happens(50) ? "이동 1001 64 60" : "이동 1002 26 26"); }
struct Series {
  const char* name;
  void (*begins)(Evening& his);
};
constexpr Series all[] = {{"stones", stones},     {"tablets", tablets},  {"raising", raising}, {"restoring", restoring},
                          {"a fire", fire},       {"fortune", fortune},  {"a hunt", hunt},     {"a talk", talk},
                          {"a dungeon", dungeon}, {"a journey", journey}};

// He is hurt again and again, and drinks by himself.
void bleed(sandbox::Player& player, int seconds) {
  sandbox::Person* const body = player.body();
  if (body && body->alive()) hurt(*body, *body, int(player.me().hp / 2));
  if (seconds > 0) player.after(1, [=](sandbox::Player& later) { bleed(later, seconds - 1); });
}
void drinks(Evening& his) {
  his.did("--- he is hurt again and again, and drinks");
  his.order("아이템 301 200");
  Setting::HpPotion.set(1);
  Setting::HpPotionPercent.set(90);
  ways::arrange(his, [](sandbox::Player& him) { bleed(him, 60); });
}

// --- what befalls him
void lineBreaks(Evening& his) { his.breakLine(); }
void isntHeard(Evening& his) {
  const double seconds = his.between(0.3f, 3);
  his.did(fmt::format("--- nobody hears him for {:.1f} s", seconds));
  his.wasHeard = false;
  his.device.game().ignore(true);
  for (const double end = his.time + seconds; his.time < end && Evening::onMap();) his.finger.frame();
  his.device.game().ignore(false);
}
void changesCharacter(Evening& his) {
  if (!NetworkMain::canSend()) return;  // the notice of it lies over the way there
  his.did("goes back to his characters");
  UIManager::GoCharSelect_ConfirmRecive(true);
}
void isAway(Evening& his) { his.badLuck(); }
constexpr void (*events[])(Evening& his) = {lineBreaks, lineBreaks, isntHeard, isntHeard, changesCharacter, isAway};
void series(Evening& his) {
  for (int times = 1 + his.below(3); times > 0; --times) {
    const Series& one = his.oneOf(all);
    if (his.happens(40)) drinks(his);
    his.did(fmt::format("--- begins: {}", one.name));
    one.begins(his);
    his.rest(his.between(0, 2));
    his.oneOf(events)(his);
    his.quiet = 0;
    his.rest(his.between(0, 6));
    const auto isInWorld = [] { return Scenes::active() == "Map_Scene_Game"; };  // elsewhere it ends the game
    for (int backs = 0; backs < 8 && isInWorld() && !his.atHome(); ++backs) goBack(his);
    his.goHome();
  }
}

// He lets his character go on without him; gives the seconds until it does, or 0.
double leavesHunting(Evening& his) {
  hud::ClickAuto(true);
  his.rest(1);
  his.finger.back();
  his.rest(0.5);
  if (!his.finger.free("ClickOfflineMode")) return 0;
  his.finger.tap("ClickOfflineMode");
  his.rest(0.5);
  if (!his.finger.free("Click_RightBtn")) return 0;
  his.did("lets his character hunt on without him");
  his.finger.tap("Click_RightBtn");
  return 3;
}
double leavesTraining(Evening& his) {
  constexpr int dummy = 1102;
  his.order("이동 1002 44 22");
  his.rest(5);
  ways::turnTo(his, dummy);
  tap(his, {"ClickOfflinemode"});
  his.rest(1);
  if (!his.finger.free("RightBtn")) return 0;
  his.did("lets his character train on without him");
  his.finger.tap("RightBtn");
  return 8;
}
void offlinePlay(Evening& his) {
  const auto ends = [&](double seconds) {
    for (const double end = his.time + seconds; his.time < end && !Engine::quitting();) his.pass(OneClock::frameLength);
    return Engine::quitting();
  };
  const double untilItBegins = his.happens(50) ? leavesHunting(his) : leavesTraining(his);
  if (untilItBegins == 0) return;
  if (!ends(untilItBegins) && !NetworkMain::canSend()) {
    his.did("goes back");
    his.finger.back();
    const bool isToldAtOnce = his.late == 0;  // or the server's last word is lost
    if (!ends(10) && isToldAtOnce) his.fault("the game goes on without a line");
  }
  if (NetworkMain::canSend()) return;
  his.startGameAgain();
  his.quiet = 0;
}

void leaving(Evening& his) {
  goBack(his);
  his.rest(0.5);
  for (int keys = 4 + his.below(6); keys > 0; --keys) his.pressKey();
  his.rest(3);
  goBack(his);
}

void settings(Evening& his) {
  open(his, enum_UICon::UICon_Setting, {"ClickMainTab:0 ClickMainTab:1"});
  his.rest(0.5);
  for (int taps = 2 + his.below(4); taps > 0; --taps) his.tapSomething();
  const Array<uint32_t, 8> chosen = GameMain::uSettings;
  const std::string name = player::name();
  tap(his, {"ClickMainTab:3", "ClickLogout", "Click_RightBtn RightBtn"});
  his.rest(3);
  his.goHome();
  if (player::name() != name) return;
  // The main screen switches these, too: he may have touched them on his way home.
  constexpr uint32_t potions = 1u << Setting::HpPotion.shift | 1u << Setting::MpPotion.shift;
  for (size_t word = 0; word < chosen.size(); ++word)
    if ((chosen[word] ^ GameMain::uSettings[word]) & ~(word == 0 ? potions : 0))
      his.fault(fmt::format("he has lost what he chose in the settings: {} {:#x}, now {:#x}", word, chosen[word],
                            GameMain::uSettings[word]));
}

const Way whereTo[] = {{"what goes on by itself", series, 3},
                       {"offline play", offlinePlay},
                       {"the way out", leaving},
                       {"his settings", settings}};
}  // namespace
