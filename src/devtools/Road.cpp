#include "devtools/Road.h"

#include <filesystem>
#include <iostream>

#include "core/PlayerState.h"
#include "core/Quests.h"
#include "devtools/AskedPainter.h"
#include "engine/Engine.h"
#include "engine/base/MainThread.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "login/character/CreateCharManager.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/SelectCharManager.h"
#include "net/NetworkMain.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/login/ConfirmManager_Update.h"
#include "engine/world/Camera.h"
#include "features/warps/Warps.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using SteadyClock = std::chrono::steady_clock;
constexpr double frameLength = 1 / 30.0;

struct Stuck : std::runtime_error {
  using std::runtime_error::runtime_error;
};

class Walker {
 public:
  explicit Walker(const RoadSettings& settings) : settings_(settings) {}

  int walk() {
    if (const Painter* painter = Engine::painter(); painter && !settings_.inWindow) {
      const Vec2 size = painter->size();
      Engine::start(std::make_unique<AskedPainter>(int(size.x), int(size.y)));
    }
    const int listener = Log::listen([this](const Log::Line& line) {
      if (line.type == LogType::Exception) failures_.push_back(line.text);
    });
    const int result = attempt();
    Log::stopListening(listener);
    return result;
  }

 private:
  int attempt() {
    try {
      titleAndTerms();
      signIn();
      chooseServer();
      makeCharacter();
      enterMap();
      if (settings_.plays) {
        story();
        walk(3);
        hunt();
      }
      std::cout << "The road is open: " << step_ << " steps.\n" << std::flush;
      return 0;
    } catch (const std::exception& failure) {
      std::cout << "FAILED after step " << step_ << ": " << failure.what() << "\n";
      for (const std::string& one : failures_) std::cout << "  " << one << "\n";
      std::cout << std::flush;
      picture("failed");
      return 1;
    }
  }

  // --- the steps

  bool atServers() const { return free("Touch") || free("Button_Type1_Connect"); }

  void titleAndTerms() {
    wait("the first screen", [] { return !Scenes::active().empty(); });
    seen("start");
    const auto atLogin = [] { return Scenes::active() == "Vovadu_Login" && GameMain::LoginUIMnanger; };
    const auto asked = [] { return GameMain::sceneProcess->ConfirmManager_Update->activeInScene(); };
    wait("the login scene", [&] { return atLogin() || asked(); });
    if (asked()) {  // there is much to fetch
      seen("download");
      tap("Button_Confirm");
      wait("the login scene after the download", atLogin);
    }
    // A device that has signed in before does so by itself.
    wait("the terms or the sign-in", [this] { return free("Button_Agree") || free("Button_Social0") || atServers(); });
    if (!free("Button_Agree")) return;
    expectText("Text_GameTitle");
    seen("terms");
    tap("Button_Agree");
  }

  void signIn() {
    wait("the sign-in", [this] { return free("Button_Social0") || atServers(); });
    if (!atServers()) {
      rest(0.3);
      seen("sign-in");
      tap("Button_Social0");
    }
    wait("the servers", [this] { return atServers(); });
    if (free("Button_Type1_Connect")) return;
    seen("server");
    tap("Server");
  }

  void chooseServer() {
    wait("a server that is picked", [this] { return free("Button_Type1_Connect"); });
    rest(0.5);
    expectText("Text_ServerName");
    seen("servers");
    tap("Button_Type1_Connect");
    wait("the characters or their making", [this] { return free("Button_Create") || free("_Button_Back"); });
    if (free("Button_Create")) return;
    rest(2);
    expectText("Text_CharName");
    seen("characters");
    tap("_Text_Add");
    wait("the making of a character", [this] { return free("Button_Create"); });
  }

  void makeCharacter() {
    rest(2);
    seen("creation");
    tap("SelectJobButton2");
    rest(1.6);
    tap("Button_GenderWoman");
    rest(1.8);
    const std::string name =
        settings_.name.empty() ? "협객" + std::to_string(std::time(nullptr) % 1000000) : settings_.name;
    Control& input = control("InputBg");
    tap("InputBg");
    input.type(name);
    frame();
    if (input.text != name) throw Stuck("the name reads " + input.text);
    expectText("Text_Explan");
    seen("new character");
    tap("Button_Create");
    wait("the way into the world", [] { return NetworkMain::currentOrder == ProcessOrder::mapLoad; });
    rest(0.5);
    seen("leaving");
    if (!failures_.empty()) throw Stuck("something went wrong on the way");
  }

  void enterMap() {
    wait("the loading screen", [] { return !GameMain::LoginUIMnanger; });
    rest(0.6);
    seen("loading");
    wait("the map",
         [] { return Scenes::active() == "Map_Scene_Game" && NetworkMain::currentOrder == ProcessOrder::regen; });
    wait("the end of the loading screen", [] { return !GameMain::sceneProcess->loadingUI->activeInScene(); });
    if (GameMain::MyMapIndex <= 0) throw Stuck("the map has no number");
    expectText("Text_PlaceName");
    seen("map");
    rest(3);
    if (!NetworkMain::network_manager().is_connected()) throw Stuck("the connection is lost");
  }

  // The first part of the story, which is somebody to talk to.
  void story() {
    listen("the story begins");
    wait("the first quest", [this] { return free("RightBtn"); });
    seen("quest");
    tap("RightBtn");
    wait("its beginning", [] { return GameMain::mainQuest.bProgress; });
    constexpr int innkeeper = 2;
    Ref<NPC> who;
    wait("the innkeeper", [&] {
      FieldObjectManage::each<NPC>([&](NPC& one) {
        if (one.Index() == innkeeper) who = one;
      });
      return bool(who);
    });
    PlayerControl::ProcessObjClick(*who);
    PlayerControl::ProcessObjClick(*who);
    rest(1);
    seen("somebody to talk to");
    listen("his words");
    wait("the next part", [] { return GameMain::mainQuest.iQuestIndex == 2; });
    rest(1);
    seen("reward");
  }
  void listen(const std::string& what) {
    wait(what, [this] { return free("_Button_Next_Talk_BackGround"); });
    rest(1);
    seen(what);
    while (free("_Button_Next_Talk_BackGround")) {
      tap("_Button_Next_Talk_BackGround");
      rest(0.2);
    }
  }

  void walk(int tiles) {
    const Cell from = FieldObjectManage::myPC->finaltilexy, to{from.x - tiles, from.y - tiles};
    const Vec3 place = Camera::main()->toScreen(GameMain::CelltoWorld(to));
    PlayerControl::tapped({place.x, place.y});
    rest(0.5);
    seen("walking");
    wait("the end of the walk", [&] {
      return FieldObjectManage::myPC->finaltilexy != from &&
             PlayerControl::HaveWeActTarget() == PlayerControl::Order::None;
    });
  }

  void hunt() {
    constexpr int guardPost = 2;
    NetworkMain::UIWarp(guardPost);
    wait("the hunting ground", [] {
      return GameMain::MyMapIndex == 1002 && NetworkMain::currentOrder == ProcessOrder::regen &&
             !GameMain::sceneProcess->loadingUI->activeInScene();
    });
    rest(1);
    seen("field");
    int fallen = 0;
    const int listener = FieldObjectManage::died.add([&](const Clickable& who) { fallen += !who.isMine(); });
    AutoPlay::StartAutoPlay();
    wait("a blow", [] { return FieldObjectManage::myPC->IsActing(); });
    rest(0.4);
    seen("fight");
    wait("a monster's end", [&] { return fallen > 0; });
    rest(0.3);
    seen("won");
    AutoPlay::StopAutoPlay();
    FieldObjectManage::died.stop(listener);
  }

  // --- time

  void frame() {
    Engine::frame(frameLength);
    MainThread::wait(1);
    if (Engine::quitting()) throw Stuck("the game has ended by itself");
  }
  void rest(double seconds) {
    for (double passed = 0; passed < seconds; passed += frameLength) frame();
  }
  template <class Met>
  void wait(const std::string& what, Met met) {
    const auto began = SteadyClock::now();
    while (!met()) {
      frame();
      if (SteadyClock::now() - began < std::chrono::duration<double>(settings_.patience)) continue;
      throw Stuck("waited in vain for " + what + whatTheGameSays());
    }
  }

  // --- the screen

  static std::string whatTheGameSays() {  // a window may say why
    std::string all;
    for (Control* one : Scenes::all<Control>(false))
      if (one->object().name.starts_with("Text_Content") && !one->text.empty()) all += "; the game says: " + one->text;
    return all;
  }
  SceneObject* find(std::string_view name) const {
    for (Control* one : Scenes::all<Control>(false))
      if (one->object().name == name) return &one->object();
    return nullptr;
  }
  Control& control(const std::string& name) const {
    SceneObject* object = find(name);
    if (!object) throw Stuck("there is no " + name + " on the screen");
    return *object->control;
  }
  static bool reaches(const SceneObject& object) {
    const Ref<SceneObject> hit = Pointer::under(object.screenRect().center());
    for (SceneObject* one = hit.get(); one; one = one->parent())
      if (one == &object) return true;
    return false;
  }
  bool free(std::string_view name) const {  // shown, and nothing lies over it
    SceneObject* object = find(name);
    return object && reaches(*object);
  }
  void tap(const std::string& name) { tap(control(name).object()); }
  void tap(SceneObject& object) {
    SceneObject* target = &object;
    while (target && !(target->control && target->control->touchable)) target = target->parent();
    if (!target || !reaches(*target)) throw Stuck(object.name + " can't be tapped");
    const Vec2 place = target->screenRect().center();
    Pointer::down(0, place);
    frame();
    Pointer::up(0, place);
    frame();
  }
  void expectText(const std::string& name) const {
    if (control(name).text.empty()) throw Stuck(name + " is empty");
  }

  void seen(const std::string& what) {
    ++step_;
    std::cout << step_ << ". " << what << std::endl;
    picture(fmt::format("{:02} {}", step_, what));
  }
  void picture(const std::string& name) const {
    if (settings_.pictures.empty()) return;
    std::filesystem::create_directories(settings_.pictures);
    const std::string path = settings_.pictures + "/" + name + ".png";
    if (!AskedPainter::save(path, frameLength)) std::cout << "the picture " << path << " can't be saved\n";
  }

  RoadSettings settings_;
  int step_ = 0;
  std::vector<std::string> failures_;
};
}  // namespace

int playRoad(const RoadSettings& settings) { return Walker(settings).walk(); }
