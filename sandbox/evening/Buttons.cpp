// What his buttons do.
#include "core/PlayerState.h"
#include "engine/base/Clock.h"
#include "engine/media/AnimationPlayer.h"
#include "engine/media/Sound.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "engine/ui/DropDowns.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Taps.h"
#include "sandbox/evening/Eyes.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudPanel.h"
#include "ui/services/SimpleAlarmManager.h"

namespace {
// What a thumb there would press; none: null.
Control* buttonAt(Vec2 place) {
  const Ref<SceneObject> there = Pointer::under(place);
  const Ref<ScrollView> list = there ? there->getAbove<ScrollView>() : nullptr;
  if (Taps::isUnseen(place) || (list && list->moving())) return nullptr;  // he stops it
  for (SceneObject* one = there.get(); one; one = one->parent())
    if (one->control && (one->control->kind == Control::Kind::Button || !one->control->clicks.empty()))
      return one->control;
  return nullptr;
}
// The window or the part of the main screen where it stands.
SceneObject& partOf(SceneObject& button) {
  SceneObject* part = &button;
  const auto isWhole = [](SceneObject* one) {
    return !one || BaseScreenUI::screen == one || std::ranges::count(UIManager::UIParent, one, &Ref<SceneObject>::get);
  };
  while (!isWhole(part->parent())) part = part->parent();
  return *part;
}
// What would look otherwise if a button had done something: that part, and what else is there.
std::vector<std::string> looks(SceneObject& part) {
  std::vector<std::string> all;
  const Ref<SceneObject> field = UIManager::headUpLayer();
  for (const Ref<SceneObject>& layer : UIManager::UIParent)
    if (field != layer)
      for (const Control* one : layer->allBelow<Control>(false)) all.push_back(one->object().name);
  for (const Control* one : part.allBelow<Control>(false)) {
    const Vec2 middle = one->object().screenRect().center();
    all.push_back(fmt::format("{} {} {} {} {} {} {} {} {} {:.0f} {:.0f}", one->object().name, one->text,
                              one->spriteName, one->look, one->value, one->interactable, one->touchable, one->dimmed,
                              turnedArrow(*one), middle.x, middle.y));
  }
  return all;
}
// But for the one of each tap, and what the field sounds like.
std::vector<std::string> sounds() {
  std::vector<std::string> all = Sounds::played();
  std::erase_if(all, [](const std::string& one) { return !one.starts_with("Sound_UI_") || one == "Sound_UI_Click"; });
  return all;
}

// It has nothing to do: what it stands for is chosen, shown or done already, an amount or a map is at its end, nothing
// is worn or near, its page opens outside the game, or there is no way from here.
bool mayRest(std::string_view name) {
  static constexpr std::string_view words[] = {
      ":",           "Tab",         "Preset",      "Btn_Scrap",   "Btn_Delete",   "WorldMap",     "MyPoint",
      "Item",        "Slot",        "Plus",        "Min",         "Max",          "Add",          "Init",
      "Reset",       "Count",       "Scale",       "Zoom",        "Target",       "Toggle_",      "Release",
      "Dequip",      "Guide",       "Help",        "Agreement",   "RateInfo",     "Url",          "NameChange",
      "Select",      "_dropdown",   "RegistHrf",   "itemIcon",    "Button_Ride",  "Engrave",      "ChangeGaho",
      "ClickDel ",   "ClickNotice", "BossIcon",    "ClickZero",   "OnClickBlack", "OnClickWhite", "Search",
      "SkillIcon",   "CardIcon",    "SupportChat", "WarpVillage", "Result",       "StoneIcon",    "StartPoint",
      "ClickBg",     "Shortcut",    "AutoResist",  "AutoBuyList", "_InputField",  "OnClickPlay",  "SettiongOpen",
      "CashStroe",   "NextStap",    "ClickSubdue", "ClickChoice", "DogamRegist",  "SendChat",     "AreaWarp",
      "ClickAttack", "sIcon",       "Text_Open",   "확률 정보",   "커뮤니티",     "SinSuIcon",    " Slider",
      "HorseRide",   "OptionOpen",  "SimpleExp",   "장비 비교"};
  return std::ranges::any_of(words, [&](std::string_view one) { return name.find(one) != name.npos; });
}
// The older windows tell beside their lists what something is, and so may tell it already.
bool tellsItAlready(const Control& button, std::string_view name) {
  const Ref<UICon> window = button.object().getAbove<UICon>();
  return name.find(" ClickInfo") != name.npos && window && older::isOne(*window);
}
// It may say the same as the last time. A refusal isn't repeated at once; he may have chosen to hear none.
bool hasJustSpoken() {
  if (!GameMain::bSystemMsg) return true;
  const SimpleAlarmManager* const toasts = SimpleAlarmManager::get();
  if (!toasts) return false;
  const auto hasJustCome = [](const auto& one) {
    return one->activeSelf() && one->template get<AnimationPlayer>()->time() < 0.5f;
  };
  return std::ranges::any_of(toasts->AlarmHost->children(), hasJustCome) ||
         std::ranges::any_of(toasts->dic_SimpleAlarm, [](const auto& one) { return one.second >= Clock::realTime(); });
}

// A button that looks usable does something.
class Buttons : public Eye {
 public:
  using Eye::Eye;
  void touches(Vec2 place) override {
    if (button_ && evening.time > lifted_ + 0.2) tell();
    button_ = buttonAt(place);
    if (button_) name_ = Evening::called(*button_), last_ = button_;
    const bool isAsked =
        evening.time < answered_ && (button_ == asked_ || name_.find("ClickRefresh") != name_.npos);  // the same list
    const bool isUnseen = web::IsOpen();  // what becomes of a page isn't drawn
    if (!button_ || !button_->interactable || button_->dimmed || mayRest(name_) || tellsItAlready(*button_, name_) ||
        isAsked || isUnseen)
      return button_ = nullptr, void();
    part_ = partOf(button_->object());
    looks_ = looks(*part_);
    sounds_ = sounds();
    said_ = Finger::whatTheGameSays();
    lifted_ = std::numeric_limits<double>::max();
  }
  void lifts() override { lifted_ = evening.time; }
  void asks(const Asked&) override {
    button_ = nullptr;
    constexpr double pause = 1;  // between two lists of the market
    asked_ = last_, answered_ = evening.time + std::max(evening.late, pause);
  }
  void frame() override {
    if (!button_ || evening.time < lifted_) return;
    const bool waits = UIManager::busyOverlayShown() || web::IsOpen();  // since his finger came down: he sees why
    const bool isSame = part_ && !waits && !hasJustSpoken() && sounds_ == sounds() &&
                        said_ == Finger::whatTheGameSays() && looks_ == looks(*part_);
    if (!isSame) return button_ = nullptr, void();
    if (evening.time > lifted_ + 0.5) tell();
  }

 private:
  void tell() {
    evening.fault("nothing comes of " + name_);
    button_ = nullptr;
  }
  Ref<Control> button_, last_;
  Ref<SceneObject> part_;
  std::string name_, said_;
  Ref<Control> asked_;  // what he has tapped last to ask the server for something, and when he gets his answer
  double answered_ = 0;
  std::vector<std::string> looks_, sounds_;
  double lifted_ = 0;
};
}  // namespace

std::unique_ptr<Eye> eyes::buttons(Evening& evening) { return std::make_unique<Buttons>(evening); }
