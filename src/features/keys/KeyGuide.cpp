#include "features/keys/KeyGuide.h"

#include "engine/services/Device.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Canvas.h"
#include "features/minimap/UICon_Minimap.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/ClickEffect.h"
#include "ui/hud/MayAct.h"
#include "ui/hud/Menu.h"
#include "ui/items/PresetUI.h"
#include "world/auto/TargetSearch.h"
#include "world/control/PlayerControl.h"

HUD_PANEL(BaseScreenKeyGuide, "KeyGuide", 90)

namespace {
using Slot = SHORTCUT_KEY;
constexpr const char* guideShows = "KeyGuideEnable";

// The main screen's button that a slot stands for.
constexpr struct {
  Slot slot;
  const char* button;
} buttonsOf[] = {
    {Slot::QUICKSLOT_1, "Slot0"},          {Slot::QUICKSLOT_2, "Slot1"},        {Slot::QUICKSLOT_3, "Slot2"},
    {Slot::QUICKSLOT_4, "Slot3"},          {Slot::QUICKSLOT_5, "Skill0"},       {Slot::QUICKSLOT_6, "Skill1"},
    {Slot::QUICKSLOT_7, "Skill2"},         {Slot::QUICKSLOT_8, "Skill3"},       {Slot::INVENTORY, "Button_Inven"},
    {Slot::CHARACTER_INFO, "CharInfoBtn"}, {Slot::SKILL, "Button_Skill"},       {Slot::SOULFIRE, "Button_SoulFire"},
    {Slot::RIDE, "Button_Ride"},           {Slot::AUTO, "Toggle_Auto"},         {Slot::PK, "Button_Pk"},
    {Slot::ATTACK, "Toggle_Attack"},       {Slot::MENU, "Button_Menu"},         {Slot::WORLDMAP, "MiniMap_ButtonCon"},
    {Slot::QUICKWARP, "VillageWarpObj"},   {Slot::NEXT_TARGET, "Button_Target"}};

// As a tap on it in the row of sets.
void wearSet(int preset) {
  for (PresetButton* one : BaseScreenUI::screen->allBelow<PresetButton>())
    if (one->preset == preset) return one->ClickPresetButton();
}
// What has no button there, or one that is folded away.
void act(Slot slot) {
  switch (slot) {
    case Slot::WORLDMAP:
      if (auto* map = BaseScreenUI::panel<UICon_Minimap>()) map->WorldMapOpen();
      return;
    case Slot::SETTING: return BaseScreenUI::UIOpen(enum_UICon::UICon_Setting, -1);
    case Slot::MAIL: return BaseScreenUI::UIOpen(enum_UICon::UICon_Mail, -1);
    case Slot::TARGETSEARCH: return Npc_Reserch::ClickReserch(false);
    case Slot::PRESET_1:
    case Slot::PRESET_2:
    case Slot::PRESET_3: return wearSet(int(slot) - int(Slot::PRESET_1));
    default: return;
  }
}
// Nothing but windows holds him back, and a key may close them. Where keys are chosen each is only an answer.
bool mayClose() {
  return (hud::elsewhere() & ~(hud::Window | hud::FullWindow)) == 0 && !hud::keepsWindows() &&
         !UIManager::CheckUIActive(enum_UICon::UICon_KeySetting);
}
// The same key closes it, too.
bool opensWindow(Slot slot) {
  constexpr Slot all[] = {Slot::INVENTORY, Slot::WORLDMAP, Slot::CHARACTER_INFO, Slot::SKILL, Slot::SETTING,
                          Slot::MENU,      Slot::MAIL};
  return std::ranges::find(all, slot) != std::end(all);
}
// A window of the menu counts as opened by the menu's key.
bool tapsBesideMenu() {
  const auto begins = [](const Touch& one) { return one.phase == InputPhase::Began; };
  const auto* menu = BaseScreenUI::panel<MenuCon>();
  return std::ranges::any_of(InputState::touches(), begins) && !(menu && menu->activeSelf());
}
}  // namespace

void BaseScreenKeyGuide::onBuilt() {
  Shortcuts::load();
  for (Control* one : BaseScreenUI::screen->allBelow<Control>())
    for (const auto& [slot, button] : buttonsOf)
      if (one->object().name == button) buttons_[size_t(slot)] = one->object();
  Refresh();
}
bool BaseScreenKeyGuide::GetKeyGuideEnable() const { return Preferences::number(guideShows, 1) == 1; }
void BaseScreenKeyGuide::SetKeyGuideEnable(bool enable) {
  Preferences::set(guideShows, int(enable));
  Refresh();
}
void BaseScreenKeyGuide::Refresh() {
  const bool shows = GetKeyGuideEnable() && !Services::get<Device>().facts().handheld;
  for (size_t slot = 0; slot < size_t(slots); ++slot) {
    const std::string key = Shortcuts::nameOf(Shortcuts::ShortCutKeys[slot]);
    GUI_Elems[slot] = key;
    GUI_Elems[slot].shown(shows && buttons_[slot] && !key.empty());
  }
}
// Each cap hangs on its button's upper left corner; at the screen's edge, where it would be cut off, inside it. The
// map's hangs lower, beside the news at the menu.
void BaseScreenKeyGuide::onLateFrame() {
  const Rect cap = GUI_Elems[0].object().screenRect();  // they are alike
  const Vec2 half{cap.width / 2, cap.height / 2};
  for (size_t slot = 0; slot < size_t(slots); ++slot) {
    if (!buttons_[slot] || !GUI_Elems[slot].shown()) continue;
    const bool answers = buttons_[slot]->activeInScene() && buttons_[slot]->control->interactable;
    GUI_Elems[slot].alpha(answers ? 1 : 0);
    if (!answers) continue;
    const Rect place = buttons_[slot]->screenRect();
    Vec2 at{place.x, place.y + place.height};
    if (at.y + half.y > Screen::size().y) at = at + Vec2{half.x, -half.y};
    if (Slot(slot) == Slot::WORLDMAP) at = {place.x - half.x * 0.7f, place.y + place.height * 0.75f};
    GUI_Elems[slot].object().setPosition({at.x, at.y, 0});
  }
}

void BaseScreenKeyGuide::onFrame() {
  int elsewhere = hud::elsewhere();
  if (elsewhere & hud::Invited) elsewhere &= ~(hud::Invited | hud::Window);
  const bool here = elsewhere == 0, stays = (elsewhere & ~hud::Waits) == 0;  // what he opens may need an answer first
  steer(stays);
  if (stays && !std::exchange(wasHere_, stays)) opener_ = Slot::KEY_COUNT;
  wasHere_ = stays;
  if (std::exchange(mayTap_, here) && tapsBesideMenu()) opener_ = Slot::KEY_COUNT;  // it opened nothing
  for (const Key key : InputState::pressedKeys()) {
    const int16_t code = Shortcuts::codeOf(key);
    for (size_t i = 0; i < size_t(slots); ++i) {
      if (code == 0 || Shortcuts::ShortCutKeys[i] != code) continue;
      const Slot slot = Slot(int(i));
      if (here) {
        OnClickKey(slot);
        if (opensWindow(slot)) opener_ = slot;
      } else if (slot == opener_ && mayClose()) {
        UIManager::AllUIClose(false);
      }
    }
  }
}
void BaseScreenKeyGuide::OnClickKey(SHORTCUT_KEY slot) {
  const Ref<SceneObject>& button = buttons_[size_t(slot)];
  if (!button || !button->activeInScene()) return act(slot);
  Control& control = *button->control;
  if (!control.touchable || !control.interactable) return;
  control.click();
  const Widget& cap = GUI_Elems[size_t(slot)];
  if (cap.shown()) BaseScreenUI::ClickEffect_On(cap.object().screenRect().center());
}

// Arrows that are held push like the stick; a thumb on the stick has the last word.
void BaseScreenKeyGuide::steer(bool may) {
  Vec2 way;
  if (may) {
    constexpr struct {
      SHORTCUT_KEY slot;
      float x, y;
    } ways[] = {{Slot::UpArrow, 0, 1}, {Slot::DownArrow, 0, -1}, {Slot::RightArrow, 1, 0}, {Slot::LeftArrow, -1, 0}};
    for (const auto& one : ways)
      for (const Key key : InputState::heldKeys())
        if (const int16_t code = Shortcuts::codeOf(key); code != 0 && code == Shortcuts::ShortCutKeys[size_t(one.slot)])
          way = way + Vec2{one.x, one.y};
  }
  const bool pushes = way.length() > 0;
  if (pushes || steers_) PlayerControl::joystick = pushes ? way / way.length() : Vec2{};
  steers_ = pushes;
}
