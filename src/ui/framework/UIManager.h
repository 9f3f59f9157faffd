#pragma once
#include <functional>

#include "engine/Precompiled.h"
#include "engine/ui/Canvas.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UILock.h"

// Owns all screens. It is built once, with the login scene, and survives every change of scene.
class UIHost : public Component {
 public:
  void onCreated() override;
  void onFrame() override;
};

namespace GameMain {
extern State<bool> _bUIOpened;  // a full window is open
}

namespace UIManager {
extern State<Ref<UIHost>> instance;
void build();  // the canvases with their layers; again: nothing

// --- the screens that are loaded
extern State<OrderedMap<enum_UICon, Ref<UICon>>> dic_UICon;
extern State<std::vector<Ref<UICon>>> list_EscapeUICon;  // what the back key closes, the last one first
extern State<std::vector<Ref<SceneObject>>> UIParent;  // one parent for each drawing layer; the HUD hangs in the first
extern State<enum_UICon> LastFullUICon, PreviousUI, OpenUI;
extern State<Ref<SceneObject>> ExitMessage, TransparentScreen, _UIOpen_Lock;
extern State<std::vector<Ref<SceneObject>>> _List_SimpleExplain;  // explanations that the end of the next tap hides
extern State<bool> SaveModeCheck;                                 // power saving: no screen opens
extern State<bool> needPowerChange;  // the combat power has changed since a full window opened
extern State<int> prevAllPower, iLastClickTime;
extern State<bool> _bCanvasScaleChange;  // a full window has taken the main canvas to the screen's width

// --- opening; the screen is there only in a later frame, so what needs it is handed over
using Delegate_AfterUIOpen = std::function<void(enum_UICon)>;
void UIOpen(enum_UICon key, Delegate_AfterUIOpen after = {});
void UIOpen(enum_UICon key, int index);
void UIOpen_Inven(enum_UICon key, Delegate_AfterUIOpen after, bool escape);
void UIOpen_AddEvent(enum_UICon key, Delegate_AfterUIOpen after);  // for the next time it opens
void UIOpen_Store(uint64_t unique, int index);
void UIOpen_Storage(int index);
void UIOpen_Upgrade(uint64_t unique);
extern State<enum_UICon> Test_enum_UICon;  // developers choose it
void UIOpen_Test();
Routine UISet(enum_UICon key);  // loads and registers without opening
bool CheckUIActive(enum_UICon key);
void TempUISet(enum_UICon key, UICon& screen);  // one that the scene holds already

// --- closing
void UIClose(enum_UICon key);
void AllUIClose(bool ContainDeath);
void HighUIClose();
void SmallUIClose(int GroupIndex);
void closeSideWindows(enum_UICon but);  // chat, friends, buffs, equipment and losses give way to one another
void closeAsides();  // details, choices and lists over a full window go with it, and give way to what he does there
void SetLetterBox(bool active);
void UIReleace(enum_UICon key);  // destroys it in the next frame
void UIReleaceCancel(enum_UICon key);
void TestOpen();  // lets go of content that nobody uses

void EscapeController();  // the back key
void WorldBlockedAlarm();

// --- fitting the canvases to unusual screens; hiding the HUD without closing it
Ref<Canvas> mainCanvas();
Ref<Canvas> blurCanvas();
Ref<SceneObject> headUpLayer();  // name plates and bars of those in the field
void UpdateFoldableRatio();
Routine UpdateFoldableRatioCo();
void UIInvisibleInut(SceneObject& requester);
void UIInvisibleRemove(SceneObject& requester);
void StoreUIOpened(bool IsOpen);
void TalkUIOpened(bool IsOpen);  // all layers make room for a talk

// --- how screens become known
struct ScreenKind {
  std::function<UICon&(SceneObject&)> add;
  UICon::Kind kind;
  bool opensByKey = true;
};
void define(enum_UICon key, ScreenKind kind);
bool isDefined(enum_UICon key);
std::vector<enum_UICon> definedScreens();
}  // namespace UIManager

template <class T>
inline enum_UICon keyOf = enum_UICon::UICon_None;

template <class T>
struct ScreenDefinition {
  ScreenDefinition(enum_UICon key, enum_WindowType kind, enum_SortingLayer layer, int group, bool opensByKey = true) {
    keyOf<T> = key;
    UIManager::define(
        key, {[](SceneObject& object) -> UICon& { return object.add<T>(); }, {kind, layer, group}, opensByKey});
  }
};
#define SCREEN_OR_WINDOW(Key, Class, Kind, Layer, Group, opensByKey)                                                  \
  static const ScreenDefinition<Class> screen_##Key{enum_UICon::Key, enum_WindowType::Kind, enum_SortingLayer::Layer, \
                                                    Group, opensByKey};
#define SCREEN(Key, Class, Kind, Layer, Group) SCREEN_OR_WINDOW(Key, Class, Kind, Layer, Group, true)
// One that opens only with what it is to show: asked for by its key it is loaded, and no more.
#define WINDOW(Key, Class, Kind, Layer, Group) SCREEN_OR_WINDOW(Key, Class, Kind, Layer, Group, false)

// The screen, when it is loaded; when it shows. Otherwise null:  if (auto* s = shown<UICon_Friend>()) s->Update();
template <class T>
T* known() {
  const Ref<UICon>* screen = UIManager::dic_UICon.find(keyOf<T>);
  return screen ? dynamic_cast<T*>(screen->get()) : nullptr;
}
template <class T>
T* shown() {
  T* screen = known<T>();
  return screen && screen->activeSelf() ? screen : nullptr;
}

// Opens the screen, in a later frame, and hands it over as soon as it is filled:
//   openScreen<UICon_Friend>([](auto& friends) { friends.ClickMainTab(2); });
template <class T>
void openScreen(std::function<void(T&)> then = {}) {
  UIManager::UIOpen(keyOf<T>, [then](enum_UICon) {
    if (T* screen = shown<T>(); screen && then) then(*screen);
  });
}

// Loads the screen if need be and hands it over unopened, in a later frame, so that a question asked by the answer of
// another finds that one closed. While the interface is hidden this goes on: the window waits behind it.
//   withScreen<UICon_Confirm_Result>([=](auto& window) { window.Open(items); });
RoutineHandle withScreen(enum_UICon key, std::function<void(UICon&)> use);
template <class T>
RoutineHandle withScreen(std::function<void(T&)> use) {
  return withScreen(keyOf<T>, [use](UICon& screen) { use(dynamic_cast<T&>(screen)); });
}
