// An evening of somebody restless with a trembling thumb and a bad line. He taps whatever takes taps, twice and again,
// opens and leaves; answers get lost, the line breaks, another app comes to the front, the display is folded. Now and
// then he rests. Then there is a way home from wherever he is, nobody waits for an answer any more, and he owns what
// the operator says that he owns.   bench_restless [luck] [minutes] [folder for pictures]
#include <iostream>
#include <random>

#include "core/Items.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Skills.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "devtools/AskedPainter.h"
#include "engine/Engine.h"
#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/draw/Input.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "features/chat/UICon_Chat.h"
#include "features/tutorial/TutorialEditor.h"
#include "net/NetworkMain.h"
#include "sandbox/game/Rows.h"
#include "sandbox/walk/NewDevice.h"
#include "sandbox/walk/Walk.h"
#include "startup/LoadingUIManager.h"
#include "ui/framework/UILock.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MayAct.h"
#include "ui/hud/Menu.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
constexpr double longestFrame = 0.25;  // that the game is told of

struct Evening {
  NewDevice& device;
  std::string pictures;
  std::mt19937 chance;
  Finger finger{[this] { pass(); }, OneClock::frameLength};
  std::deque<std::string> acts;  // the last ones
  std::map<std::string, int> faults;
  std::vector<std::string> complaints;  // of the log, within a frame
  bool tellsLocks = false;
  double time = 0, waiting = 0, quiet = 0;  // waiting: under a cover; quiet: since the last bad luck

  int below(int end) { return int(chance() % unsigned(end)); }
  bool happens(int percent) { return below(100) < percent; }
  float between(float first, float last) { return first + (last - first) * float(chance() % 10001) / 10000; }

  void did(std::string what) {
    acts.push_back(fmt::format("{:.1f} {}", time, what));
    if (acts.size() > 500) acts.pop_front();
  }
  void fault(const std::string& what) {
    if (faults[what]++ > 0) return;
    std::cout << fmt::format("FAULT {} at {:.1f}: {}\n", faults.size(), time, what);
    for (const std::string& one : acts) std::cout << "    " << one << "\n";
    std::cout << std::flush;
    if (!pictures.empty()) AskedPainter::save(fmt::format("{}/fault {}.png", pictures, faults.size()), 0.001);
  }

  void pass(double seconds = OneClock::frameLength) {
    device.frame(seconds);
    time += seconds;
    quiet += seconds;
    for (const std::string& one : std::exchange(complaints, {})) fault(one);
    const bool waits = hud::elsewhere() & hud::Waits && onMap();
    waiting = waits && quiet > 1 ? waiting + seconds : 0;
    constexpr double patience = 30;
    if (waiting > patience) {
      std::string reasons;
      for (const UILock one : PlayerControl::UILockSet) reasons += " " + nameOf(one);
      fault("he waits for ever:" + reasons);
      waiting = -1e9;
    }
  }
  void rest(double seconds) {
    for (double passed = 0; passed < seconds; passed += OneClock::frameLength) finger.frame();
  }
  static bool onMap() {
    return Scenes::active() == "Map_Scene_Game" && NetworkMain::currentOrder == ProcessOrder::regen &&
           !GameMain::_LoadingUI->covers();
  }
  bool atHome() const {
    return onMap() && hud::mayAct() && FieldObjectManage::myPC->isAlive() && finger.free("Click_MainMenu");
  }

  // --- what his thumb does
  static void touch(InputPhase phase, Vec2 place) {
    Input::feed({.kind = InputKind::Touch, .phase = phase, .id = 1, .position = {place.x, Screen::size().y - place.y}});
  }
  void press(Vec2 place) {
    touch(InputPhase::Began, place);
    for (int frames = below(8); frames >= 0; --frames) finger.frame();
    const Vec2 rolled = place + Vec2{between(-6, 6), between(-6, 6)};
    if (happens(50)) touch(InputPhase::Moved, rolled);
    touch(InputPhase::Ended, rolled);
    finger.frame();
  }
  static std::string called(const Control& one) {
    std::string name = one.object().name;
    for (const ClickEvent::Listener& click : one.clicks.fixed) name += " " + click.operation;
    if (!one.text.empty()) name += " \"" + one.text + "\"";
    if (one.object().name == "RightBtn") name += Finger::whatTheGameSays();
    return name;
  }
  // These end the evening.
  static bool leaves(const Control& one) {
    if (one.object().name == "UILoading") return true;
    return std::ranges::any_of(one.clicks.fixed, [](const auto& click) {
      return click.operation == "ClickCharacters" || click.operation == "ClickOfflineMode";
    });
  }
  Control* something(std::map<SceneObject*, int>* tried = nullptr) {  // then that which he has tried least
    std::vector<Control*> all;
    for (Control* one : Scenes::all<Control>(false))
      if (one->touchable && !leaves(*one)) all.push_back(one);
    if (tried) {
      std::erase_if(all, [](const Control* one) { return !Finger::free(one->object()); });
      const auto least = std::ranges::min_element(all, {}, [&](Control* one) { return (*tried)[&one->object()]; });
      return least == all.end() ? nullptr : (++(*tried)[&(*least)->object()], *least);
    }
    for (int tries = 0; tries < 40 && !all.empty(); ++tries)
      if (Control* const one = all[size_t(below(int(all.size())))]; Finger::free(one->object())) return one;
    return nullptr;
  }
  void tapSomething(std::map<SceneObject*, int>* tried = nullptr) {
    const Control* const one = something(tried);
    if (!one) return rest(0.3);
    const Rect its = one->object().screenRect();
    const Vec2 place = its.center() + Vec2{its.width * between(-0.4f, 0.4f), its.height * between(-0.4f, 0.4f)};
    did("taps " + called(*one));
    press(place);
    if (happens(15)) did("and again"), press(place);
  }
  void openSomething() {
    std::vector<enum_UICon> all;
    for (const Control* button : BaseScreenUI::panel<MenuCon>()->object().allBelow<Control>())
      for (const ClickEvent::Listener& one : button->clicks.fixed)
        if (const size_t at = one.operation.find("UIOpen:"); at == 0)
          all.push_back(enum_UICon{std::atoi(one.operation.c_str() + 7)});
    const enum_UICon key = all[size_t(below(int(all.size())))];
    did("opens " + nameOf(key));
    UIManager::UIOpen(key);
    rest(0.5);
  }
  void drag() {
    const Vec2 all = Screen::size(), from{between(0, all.x), between(0, all.y)};
    const Vec2 to = from + Vec2{between(-300, 300), between(-400, 400)};
    did("drags");
    finger.drag(from, to, 0.2);
  }
  void write() {
    static const std::vector<std::string> words{"1",  "0",  "99999999999",     "홍길동", "a b",
                                                "가", "-5", "다들 안녕하세요", " "};
    const std::string& one = words[size_t(below(int(words.size())))];
    did("writes " + one);
    Input::feed({.kind = InputKind::Text, .text = one});
    finger.frame();
    if (happens(50)) Input::feed({.kind = InputKind::Key, .key = Key::Return});
    finger.frame();
  }
  void act() {
    const int what = below(100);
    if (InputState::isTyping() && what < 40) return write();
    if (what < 70) return tapSomething();
    if (what < 78 && hud::elsewhere() & hud::Window) return did("goes back"), finger.back();
    if (what < 86) return drag();
    if (what < 92 && atHome()) return openSomething();
    rest(between(0, 2));
  }

  // --- his luck
  void badLuck() {
    GameServer& game = device.game();
    switch (below(6)) {
      case 0:
        did("--- the line breaks");
        game.cut();
        break;
      case 1: {
        const double seconds = between(0.2f, happens(20) ? 60 : 6);
        did(fmt::format("--- all comes late for {:.1f} s", seconds));
        game.be(GameServer::Mood::Late);
        device.clock().hears = false;
        for (const double end = time + seconds; time < end;) act(), quiet = 0;
        game.be(GameServer::Mood::Open);
        pass();
        device.clock().hears = true;
        did("--- and is back");
        break;
      }
      case 2: {
        const double seconds = happens(30) ? 3600 : between(1, 100);
        did(fmt::format("--- another app is in front for {:.0f} s", seconds));
        InputState::forget();
        Engine::tellFocus(false);
        Clock::timeScale = 0;  // no frame comes meanwhile
        Clock::beginFrame(seconds);
        Clock::timeScale = 1;
        device.game().advance(seconds);
        time += seconds;
        Engine::tellFocus(true);
        pass(longestFrame);
        break;
      }
      case 3: {
        static const std::vector<Vec2> displays{{1600, 900}, {2400, 1080}, {1280, 960}, {1812, 2176}};
        const Vec2 now = displays[size_t(below(3))];
        did(fmt::format("--- the display is {} x {} now", now.x, now.y));
        Engine::painter()->resize(int(now.x), int(now.y));
        Input::feed({.kind = InputKind::Resized, .position = now});
        break;
      }
      case 4:
        did("--- he falls");
        order("사망");
        break;
      case 5:
        did("--- one long frame");
        pass(longestFrame);
        break;
    }
    quiet = 0;
  }
  void order(const std::string& words) { chat::operatorCommand("/GM " + words); }

  // --- when he rests
  // As somebody would who knows the game; when nothing of that helps, he tries whatever there is.
  void goHome() {
    static const char* const ways[] = {
        "_Button_Next_Talk_BackGround", "Click_Resurrection", "ClickResurrection", "Button_Agree",  "Button_Social0",
        "Button_Type1_Connect",         "ClickLater",         "RightBtn",          "Button_Confirm"};
    did("goes home");
    constexpr double patience = 150;
    const double begin = time;
    std::map<SceneObject*, int> tried;
    while (!atHome()) {
      if (time - begin > patience)
        throw Finger::Stuck(fmt::format("there is no way home: elsewhere {:#b}, order {}, menu free {}{}",
                                        hud::elsewhere(), int(NetworkMain::currentOrder), finger.free("Click_MainMenu"),
                                        Finger::whatTheGameSays()));
      const char* const* const way = std::ranges::find_if(ways, [&](const char* name) { return finger.free(name); });
      if (SceneObject* const lock = finger.find("DragUnlockObj"); lock && Finger::free(*lock)) {  // the screen sleeps
        did("wakes the screen");
        finger.drag(lock->screenRect().center(), lock->screenRect().center() + Vec2{500, 0}, 0.4);
      } else if (onMap() && hud::elsewhere() & hud::Window && happens(70)) {
        did("goes back");
        finger.back();
      } else if (way != std::end(ways)) {
        did(fmt::format("taps {}{}", *way, Finger::whatTheGameSays()));
        press(finger.find(*way)->screenRect().center());
      } else if (time - begin > patience / 4) {
        tapSomething(&tried);
      }
      rest(0.5);
    }
  }
  // No list of what is worn names the tool in his hand.
  static const char* worn(int item, bool isWorn) {
    const sandbox::ItemKind* const kind = sandbox::itemKind(item);
    return isWorn && kind && kind->place < int(sandbox::Character::places) ? " worn" : "";
  }
  struct Owned {
    int64_t money = 0;
    int rubies = 0, silver = 0, level = 0;
    std::map<uint64_t, std::string> bag;
    std::map<int, int> skills;
    bool operator==(const Owned&) const = default;
  };
  static Owned seen() {
    Owned all{GameMain::money, GameMain::rubies, GameMain::silver, player::level(), {}, {}};
    for (const auto& [unique, item] : GameMain::inventoryItems_New)
      all.bag[unique] = fmt::format("{} x {} +{}{}", item.index, item.qtx, item.reinforcement,
                                    worn(item.index, GameMain::IsEquiped(unique, false)));
    for (const auto& [index, skill] : GameMain::holdSkill) all.skills[index] = skill.iSkillLevel;
    return all;
  }
  Owned kept() {
    return device.game().with([name = player::name()](GameServer::World& world) {
      Owned all;
      const sandbox::Character* const me = world.named(name);
      if (!me) return all;
      all = {me->money, me->rubies, me->silver, me->level, {}, {}};
      for (const sandbox::Item& item : me->bag)
        all.bag[item.unique] =
            fmt::format("{} x {} +{}{}", item.index, item.count, item.reinforcement,
                        worn(item.index, std::ranges::count(me->worn[size_t(me->wornSet)], item.unique) > 0));
      for (const auto& [index, skill] : me->skills) all.skills[index] = skill.level;
      return all;
    });
  }
  void compare() {
    Owned his = seen(), true_ = kept();
    for (int tries = 0; tries < 40 && !(his == true_); ++tries) rest(0.1), his = seen(), true_ = kept();
    if (his == true_) return;
    std::string what;
    const auto differ = [&](const char* name, auto one, auto other) {
      if (one != other) what += fmt::format(" {}: shown {}, kept {};", name, one, other);
    };
    differ("coins", his.money, true_.money);
    differ("diamonds", his.rubies, true_.rubies);
    differ("silver", his.silver, true_.silver);
    differ("level", his.level, true_.level);
    for (const auto& [index, level] : true_.skills)
      if (his.skills[index] != level)
        what += fmt::format(" skill {}: shown {}, kept {};", index, his.skills[index], level);
    for (const auto& [unique, item] : true_.bag)
      if (his.bag[unique] != item)
        what += fmt::format(" item {}: shown \"{}\", kept \"{}\";", unique, his.bag[unique], item);
    for (const auto& [unique, item] : his.bag)
      if (!true_.bag.contains(unique)) what += fmt::format(" item {}: shown \"{}\", not kept;", unique, item);
    fault("he doesn't own what he sees:" + what);
  }
  void readAll() {
    static const std::string never[] = {"{0}", "{1}", "UI.", "SYSTEM.", "nan", "-2147483648", "4294967295"};
    for (const Control* one : Scenes::all<Control>(false))
      for (const std::string& word : never)
        if (one->text.find(word) != std::string::npos) fault("a text reads " + called(*one));
  }

  int play(double minutes) {
    // What a lost answer, a broken line and a foe that has gone bring with them.
    static const std::string_view usual[] = {"no connection", "the server owes", "Dead NPC", "PathFailed"};
    static constexpr std::string_view locks = "락 디버깅";  // which requests wait, told between two such lines
    const int listener = Log::listen([this](const Log::Line& line) {
      if (line.text.find(locks) != std::string::npos) tellsLocks = !tellsLocks;
      const bool complains = line.type == LogType::Exception || line.type == LogType::Error;
      const bool isUsual = std::ranges::any_of(usual, [&](auto& words) { return line.text.starts_with(words); });
      if (complains && !isUsual && !tellsLocks && line.text.find(locks) == std::string::npos)
        complaints.push_back("the log says " + line.text);
    });
    try {
      rest(1);
      if (happens(80) && shown<TutorialEditor>()) shown<TutorialEditor>()->ClickLater();  // he knows his way
      const int level = std::vector{1, 12, 45, 100}[size_t(below(4))];
      order(fmt::format("레벨 {}", level));
      if (happens(70)) order("돈 5000000"), order("다이아 50000"), order("은화 5000");
      const std::vector<SampleRow>& items = sandbox::rowsOf("ItemInfo");
      for (int left = below(60); left > 0; --left)
        order(fmt::format("아이템 {} {}", items[size_t(below(int(items.size())))].number("index"), 1 + below(30)));
      rest(2);
      while (time < minutes * 60) {
        for (const double end = time + 40; time < end;) act();
        if (happens(70)) badLuck();
        for (const double end = time + 10; time < end;) act();
        readAll();
        goHome();
        rest(1);
        compare();
      }
    } catch (const std::exception& stuck) {
      fault(stuck.what());
    }
    Log::stopListening(listener);
    std::cout << fmt::format("{:.0f} minutes, {} faults\n", time / 60, faults.size());
    return faults.empty() ? 0 : 1;
  }
};
}  // namespace

int main(int count, char** words) {
  if (count > 1 && std::string_view(words[1]).starts_with("--")) count = 1;  // what all benchmarks are told
  const int luck = count > 1 ? std::atoi(words[1]) : 1, minutes = count > 2 ? std::atoi(words[2]) : 30;
  Log::echo(false);
  NewDevice device(std::make_unique<AskedPainter>(1600, 900), unsigned(luck));
  const std::vector<Walk::Part> way{&Walk::arrive, &Walk::begin};
  std::ostringstream steps;
  std::streambuf* const output = std::cout.rdbuf(steps.rdbuf());
  const int failed = Walk([&] { device.frame(); }, OneClock::frameLength, {.job = 1 + luck % 5}).play(way);
  std::cout.rdbuf(output);
  if (failed) return std::cout << steps.str(), failed;
  return Evening{.device = device, .pictures = count > 3 ? words[3] : "", .chance = std::mt19937(unsigned(luck))}.play(
      minutes);
}
