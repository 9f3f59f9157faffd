#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Taps.h"
#include "ui/framework/BusyOverlay.h"
#include "ui/framework/GivingWay.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/services/SafeAreaFilter.h"

namespace {
State<Ref<Canvas>> main_ = freshPerRun, blur = freshPerRun;
State<Ref<SceneObject>> headUpParent = freshPerRun;
State<RoutineHandle> fitting = freshPerRun;
State<Vec2> fittedSize = freshPerRun;
State<std::vector<Ref<SceneObject>>> InvisibleList = freshPerRun;

constexpr float lowestCanvas = 842;  // units; below it dialogs no longer fit
constexpr float aside = 5000;        // where hidden layers wait

SceneObject& layer(std::string name, SceneObject& parent) {
  SceneObject& node = SceneObject::create(std::move(name), &parent);
  node.stretch();
  node.add<Control>();
  return node;
}

// An invisible sheet that takes all taps.
Ref<SceneObject> sheet(std::string name, SceneObject& parent) {
  SceneObject& node = layer(std::move(name), parent);
  node.control->touchable = true;
  node.hide();
  return node;
}
}  // namespace

Ref<Canvas> UIManager::mainCanvas() { return main_; }
Ref<Canvas> UIManager::blurCanvas() { return blur; }
Ref<SceneObject> UIManager::headUpLayer() { return headUpParent; }

void UIManager::build() {
  if (instance) return;
  SceneObject& root = SceneObject::create("UIManager");
  Scenes::keep(root);
  main_ = Canvas::create("Canvas", 10, &root);
  blur = Canvas::create("Canvas_Blur", 20, &root);
  Canvas& highest = Canvas::create("Canvas_Highst", 30, &root);
  headUpParent = layer("HeadUp", main_->object());  // name plates lie below the HUD
  for (int i = 0; i <= int(enum_SortingLayer::UIHighst); ++i) {
    static const char* const names[] = {"UILow",   "UIMiddle", "UIHigh", "UIHighOver",
                                        "UICover", "UITalk",   "UIBlur", "UIHighst"};
    SceneObject& canvas = i == int(enum_SortingLayer::UIBlur)     ? blur->object()
                          : i == int(enum_SortingLayer::UIHighst) ? highest.object()
                                                                  : main_->object();
    UIParent.push_back(layer(names[i], canvas));
    if (i != int(enum_SortingLayer::UICover)) UIParent.back()->add<SafeAreaFilter>();
  }
  _UIOpen_Lock = sheet("UIOpen_Lock", highest.object());
  _UIOpen_Lock->add<ClearCover>().letsPass = true;
  TransparentScreen = sheet("TransparentScreen", highest.object());
  SceneObject& busy = SceneObject::create("UILoading", &highest.object());
  busy.add<BusyOverlay>();
  busy.hide();
  root.add<GivingWay>();
  instance = root.add<UIHost>();
}

void UIHost::onCreated() {
  if (UIManager::instance && UIManager::instance != this) object().destroy();
}

void UIHost::onFrame() {
  const auto& touches = InputState::touches();
  if (!touches.empty() && touches.front().phase == InputPhase::Ended) {
    UIManager::iLastClickTime = int(Clock::gameTime());
    ui::explainOff();
    for (const Ref<SceneObject>& explanation : std::exchange(UIManager::_List_SimpleExplain, {}))
      if (explanation) explanation->hide();
  }
  if (InputState::wentDown(Key::Back)) UIManager::EscapeController();
  if (Screen::size() != fittedSize && !fitting.running()) fitting = start(UIManager::UpdateFoldableRatioCo());
}

// Matching the width leaves wide screens too low for the dialogs: then the height counts step by step.
void UIManager::UpdateFoldableRatio() {
  if (!main_) return;
  main_->match = 0;
  main_->fit();
  for (int step = 1; step <= 10 && main_->object().height() < lowestCanvas; ++step) {
    main_->match = float(step) / 10;
    main_->fit();
  }
  fittedSize = Screen::size();
}
Routine UIManager::UpdateFoldableRatioCo() {
  UpdateFoldableRatio();
  if (GameMain::_bUIOpened) {  // a full window is laid out by the width, until it closes
    const float before = main_->object().localScale.x;
    main_->match = 0;
    main_->fit();
    hud::SizeGoodsCon(before / main_->object().localScale.x);
    _bCanvasScaleChange = true;
  }
  co_await nextFrame;
}

void UIManager::StoreUIOpened(bool IsOpen) {
  if (!UIParent.empty()) UIParent[0]->placement.position.x = IsOpen ? aside : 0;
  if (headUpParent) headUpParent->placement.position.x = IsOpen ? aside : 0;
}
void UIManager::TalkUIOpened(bool IsOpen) {
  if (!IsOpen) hud::GiveBackGoodsCon();
  for (const Ref<SceneObject>& layer : UIParent) layer->placement.position.x = IsOpen ? aside : 0;
}
void UIManager::UIInvisibleInut(SceneObject& requester) {
  if (!holds(InvisibleList, &requester)) InvisibleList.push_back(requester);
  StoreUIOpened(true);
}
void UIManager::UIInvisibleRemove(SceneObject& requester) {
  std::erase_if(InvisibleList, [&](const Ref<SceneObject>& one) { return !one || one == &requester; });
  StoreUIOpened(!InvisibleList.empty());
}
