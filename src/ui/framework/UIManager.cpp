#include "ui/framework/UIManager.h"

#include "core/Quests.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/scene/Scenes.h"
#include "ui/framework/Gates.h"
#include "ui/framework/GivingWay.h"
#include "ui/framework/Hooks.h"

State<bool> GameMain::_bUIOpened = freshPerRun;

namespace UIManager {
State<Ref<UIHost>> instance = freshPerRun;
State<OrderedMap<enum_UICon, Ref<UICon>>> dic_UICon = freshPerRun;
State<std::vector<Ref<UICon>>> list_EscapeUICon = freshPerRun;
State<std::vector<Ref<SceneObject>>> UIParent = freshPerRun;
State<enum_UICon> LastFullUICon = starts(enum_UICon::UICon_None, Life::Run),
                  PreviousUI = starts(enum_UICon::UICon_None, Life::Run),
                  OpenUI = starts(enum_UICon::UICon_None, Life::Run);
State<Ref<SceneObject>> ExitMessage = freshPerRun, TransparentScreen = freshPerRun, _UIOpen_Lock = freshPerRun;
State<std::vector<Ref<SceneObject>>> _List_SimpleExplain = freshPerRun;
State<bool> SaveModeCheck = freshPerRun, needPowerChange = fresh, _bCanvasScaleChange = freshPerRun;
State<int> prevAllPower = fresh, iLastClickTime = freshPerRun;
State<enum_UICon> Test_enum_UICon = starts(enum_UICon::UICon_Chat, Life::Run);
}  // namespace UIManager

namespace {
using Callbacks = std::vector<UIManager::Delegate_AfterUIOpen>;
State<std::map<enum_UICon, Callbacks>> afterOpen = fresh;
State<std::set<enum_UICon>> loading = freshPerRun;
State<std::map<enum_UICon, RoutineHandle>> releases = freshPerRun;

std::map<enum_UICon, UIManager::ScreenKind>& kinds() {
  static auto* all = new std::map<enum_UICon, UIManager::ScreenKind>;
  return *all;
}

bool opensByKey(enum_UICon key) {
  const auto kind = kinds().find(key);
  return kind == kinds().end() || kind->second.opensByKey;
}

// Covers all taps that begin meanwhile (see engine/ui/Taps.h). A load also ends when whoever waits for it is hidden.
struct CoveredLoad {
  const enum_UICon key;
  explicit CoveredLoad(enum_UICon which) : key(which) {
    loading.insert(key);
    coverTaps();
  }
  CoveredLoad(const CoveredLoad&) = delete;
  ~CoveredLoad() {
    loading.erase(key);
    coverTaps();
  }
  static void coverTaps() {
    if (UIManager::_UIOpen_Lock) UIManager::_UIOpen_Lock->setActive(!loading.empty());
  }
};

// The tutorial points at what it asks for.
bool loadsAtOnce(enum_UICon key) {
  const auto& quests = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New;
  const auto* quest = quests.find(GameMain::mainQuest.iQuestIndex);
  return key == enum_UICon::Tutorial || (quest && quest->iQuest_Tutorial == 1);
}

Ref<UICon> load(enum_UICon key) {
  if (size_t(enum_SortingLayer::UIHighst) >= UIManager::UIParent.size()) return {};
  const std::string name = nameOf(key);
  const Ref<SceneObject> storage = Scenes::find("UIConStorage");
  const Ref<SceneObject> placed = storage ? storage->child(name) : nullptr;
  auto kind = kinds().find(key);
  Ref<UICon> screen = placed ? placed->get<UICon>() : nullptr;
  if (!screen) {
    if (kind == kinds().end()) return {};
    SceneObject& object =
        placed ? *placed : SceneObject::create(name, UIManager::UIParent[size_t(kind->second.kind.layer)].get());
    if (!placed) object.hide();
    object.stretch();
    UICon::beingLoaded = kind->second.kind;
    guarded("building " + name, [&] { screen = kind->second.add(object); });
    UICon::beingLoaded = {};
    if (!screen) return {};
  }
  SceneObject* layer = UIManager::UIParent[size_t(screen->SLayer)].get();
  if (screen->object().parent() != layer) screen->object().setParent(layer, false);
  return screen;
}

Routine open(enum_UICon key, uint64_t unique, int index, bool escape) {
  const GivingWay::Coming window;
  const bool isNew = !UIManager::dic_UICon.get(key);
  co_await UIManager::UISet(key);
  if (isNew) {  // to make it and to fill it would be much for one frame; a second tap doesn't ask again meanwhile
    const CoveredLoad covered(key);
    co_await endOfFrame;
    co_await nextFrame;
  } else {
    co_await nextFrame;  // whoever asks is always done before it opens
  }
  if (const Ref<UICon> one = UIManager::dic_UICon.get(key); one && opensByKey(key)) {
    if (key == enum_UICon::UICon_Quest) UIManager::OpenUI = key;
    guarded("opening " + nameOf(key), [&] { one->OpenBy(unique, index, escape); });
    if (key == enum_UICon::UICon_Chat) UIManager::UIClose(enum_UICon::UICon_Friend);
    if (key == enum_UICon::UICon_Friend) UIManager::UIClose(enum_UICon::UICon_Chat);
  }
  // Callbacks may queue others for the same opening.
  for (size_t i = 0; i < afterOpen[key].size(); ++i) {
    const auto call = std::exchange(afterOpen[key][i], {});
    guarded("after opening " + nameOf(key), [&] { call(key); });
  }
  afterOpen.erase(key);
  if (const Ref<UICon> one = UIManager::dic_UICon.get(key); one && one->WinType == enum_WindowType::Full)
    UIManager::LastFullUICon = key;
}

Routine hand(enum_UICon key, std::function<void(UICon&)> use) {
  const GivingWay::Coming window;
  co_await UIManager::UISet(key);
  co_await nextFrame;
  if (const Ref<UICon> screen = UIManager::dic_UICon.get(key)) use(*screen);
}

Routine release(enum_UICon key) {
  co_await nextFrame;
  releases.erase(key);
  if (const Ref<UICon> one = UIManager::dic_UICon.get(key)) {
    if (one->activeSelf()) guarded("closing " + nameOf(key), [&] { one->Close(); });
    one->object().destroy();
  }
  UIManager::dic_UICon.erase(key);
}

void startOpen(enum_UICon key, uint64_t unique, int index, bool escape, UIManager::Delegate_AfterUIOpen after = {}) {
  if (UIManager::refusesLocked(key)) return;
  // Crafting has two halves, and may be closed by one.
  if (key != enum_UICon::UICon_Make && UIManager::refusesHidden(key)) return;
  UIManager::UIOpen_AddEvent(key, std::move(after));
  UIManager::instance->start(open(key, unique, index, escape));
}
}  // namespace

void UIManager::define(enum_UICon key, ScreenKind kind) { kinds()[key] = std::move(kind); }
bool UIManager::isDefined(enum_UICon key) { return kinds().count(key) != 0; }
std::vector<enum_UICon> UIManager::definedScreens() {
  std::vector<enum_UICon> keys;
  for (auto& [key, kind] : kinds()) keys.push_back(key);
  return keys;
}

Routine UIManager::UISet(enum_UICon key) {
  releases[key].stop();
  auto idle = [key] { return !loading.count(key); };
  if (!idle()) co_await until(idle);  // one load serves all who ask for it
  if (key == enum_UICon::UICon_None || dic_UICon.get(key)) co_return;
  const CoveredLoad covered(key);
  if (!loadsAtOnce(key)) co_await nextFrame;
  Ref<UICon> screen;
  guarded("loading " + nameOf(key), [&] { screen = load(key); });
  if (screen) {
    screen->_enum_UICon = key;
    dic_UICon[key] = screen;
  } else {
    Log::error(" 파일이 없습니다. enum_UICon : {}", nameOf(key));
  }
}

void UIManager::UIOpen(enum_UICon key, Delegate_AfterUIOpen after) { UIOpen_Inven(key, std::move(after), true); }
void UIManager::UIOpen(enum_UICon key, int index) { startOpen(key, 0, index, true); }
void UIManager::UIOpen_Inven(enum_UICon key, Delegate_AfterUIOpen after, bool escape) {
  startOpen(key, 0, 0, escape, std::move(after));
}
void UIManager::UIOpen_AddEvent(enum_UICon key, Delegate_AfterUIOpen after) {
  if (after) afterOpen[key].push_back(std::move(after));
}
void UIManager::UIOpen_Store(uint64_t unique, int index) { startOpen(enum_UICon::UICon_Store, unique, index, true); }
void UIManager::UIOpen_Storage(int index) { startOpen(enum_UICon::UICon_Storage, 0, index, true); }
void UIManager::UIOpen_Test() { UIOpen(Test_enum_UICon); }
void UIManager::UIOpen_Upgrade(uint64_t unique) { startOpen(enum_UICon::UICon_Upgrade, unique, 0, true); }

bool UIManager::CheckUIActive(enum_UICon key) {
  const Ref<UICon> screen = dic_UICon.get(key);
  return screen && screen->activeSelf();
}
void UIManager::TempUISet(enum_UICon key, UICon& screen) {
  if (dic_UICon.get(key)) return;
  screen._enum_UICon = key;
  dic_UICon[key] = screen;
}

void UIManager::UIReleace(enum_UICon key) {
  if (!dic_UICon.contains(key) || !instance || !instance->activeInScene()) return;
  releases[key].stop();
  releases[key] = instance->start(release(key));
}
void UIManager::TestOpen() {}  // pictures and packages go with their last user anyway
void UIManager::UIReleaceCancel(enum_UICon key) { releases[key].stop(); }

RoutineHandle withScreen(enum_UICon key, std::function<void(UICon&)> use) {
  static Ref<SceneObject>& host = *new Ref<SceneObject>;  // never hidden
  if (!host) Scenes::keep(*(host = SceneObject::create("UIManager.Windows")));
  return Routines::start(*host, hand(key, std::move(use)));
}
