#include "features/tutorial/older/TutorialSteps.h"

#include "core/Items.h"
#include "core/Player.h"
#include "core/Skills.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/skills/older/SkillShopUIContainer.h"
#include "features/skills/older/SkillUIContainer.h"
#include "ui/Reach.h"
#include "ui/framework/OlderWindows.h"
#include "world/map/MapObject.h"

namespace {
using Find = std::function<StepTarget()>;
using ByJob = std::array<int, 4>;  // from the swordsman on

int ofJob(const ByJob& all) {
  const size_t job = size_t(int(player::job()) - 1);
  return job < all.size() ? all[job] : 0;
}

bool isIn(const Component& part, std::string_view window) {
  for (const SceneObject* one = &part.object(); one; one = one->parent())
    if (one->name == window) return true;
  return false;
}
// By its name, or by the operation that its tap calls.
Find in(const char* window, const char* name) {
  return [=] {
    for (Control* const one : Scenes::all<Control>(false))
      if (one->touchable && ui::isCalled(*one, name) && isIn(*one, window) && ui::inReach(one->object()))
        return StepTarget{.control = &one->object()};
    return StepTarget{};
  };
}
Find row(const char* window, int key, const char* button = nullptr) {
  return [=] {
    for (ListItem* const one : Scenes::all<ListItem>(false)) {
      if (one->DataKey != key || !isIn(*one, window)) continue;
      StepTarget found = older::rowTarget(one, &ListItem::DataKey);
      if (button) found.control = one->object().descendant(button);
      return found;
    }
    return StepTarget{};
  };
}
// On the main screen, the older one or today's.
Find onScreen(const char* older, const char* today) {
  return [=] {
    for (const char* const name : {older, today}) {
      const TutorialInfo step{.tutorialType = TutorialType::클릭, .FindName = name};
      if (const StepTarget found = kindOf(step).find(step)) return found;
    }
    return StepTarget{};
  };
}
Find slot(TutorialType kind) {
  return [kind] { return kindOf({.tutorialType = kind}).find({.tutorialType = kind}); };
}

// --- items and skills

OlderStep useOf(std::vector<int> steps, const ByJob& items, int forMen = 0) {
  const auto wanted = [=] { return ofJob(items) + (player::isWoman() ? 0 : forMen); };
  const auto find = [=] {
    auto* const bag = older::shown<InvenUIContainer>();
    const std::vector<uint64_t> his = GameMain::CheckAllInvenItemUniuqe(wanted());
    return older::rowTarget(bag && !his.empty() ? bag->cellOf(his.front()) : nullptr, &InvenListItem::KeyUnique);
  };
  return {
      .steps = std::move(steps), .find = find, .needless = [=] { return !GameMain::CheckInvenItemUniuqe(wanted()); }};
}
OlderStep useOf(std::vector<int> steps, int item) { return useOf(std::move(steps), {item, item, item, item}); }

Find skill(const ByJob& skills) {
  return [skills] {
    auto* const window = older::shown<SkillUIContainer>();
    const int wanted = ofJob(skills);
    const bool has = window && GameMain::holdSkill.contains(wanted);
    return older::rowTarget(has ? window->rowOf(wanted) : nullptr, &ListItem::DataKey);
  };
}
int taughtSkill() {  // that the main quest asks for
  constexpr int quest = 14;
  const auto* const row = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(quest);
  return row && !row->List_QuestTarget.empty() ? row->List_QuestTarget[0].targetFor(player::jobColumn()) : 0;
}
StepTarget taught() {
  auto* const trainer = older::shown<SkillShopUIContainer>();
  return older::rowTarget(trainer ? trainer->rowOf(taughtSkill()) : nullptr, &ListItem::DataKey);
}
StepTarget stats() {  // all of them: he may raise whichever he likes
  auto* const window = older::shown<EquipStatUIContainer>();
  return window && window->StatContainer->activeInScene() ? StepTarget{.control = &window->StatContainer->object()}
                                                          : StepTarget{};
}
bool knowsTaught() { return GameMain::holdSkill.contains(taughtSkill()); }

const std::vector<OlderStep>& all() {
  using enum OlderStep::Done;
  constexpr const char *bag = "InvenUIContainer", *quick = "QuickSettingUIContainer", *trainer = "SkillShopUIContainer",
                       *hero = "EquipStatUIContainer", *trader = "NpcShopUIContainer", *quests = "QuestUIContainer",
                       *cards = "RandomResultUIContainer";
  static const std::vector<OlderStep> steps{
      {.steps = {5}, .find = onScreen("FixedJoystick", "Joystick"), .hides = "_Tuto_TileZoneUI"},
      useOf({7, 8}, {1, 101, 201, 301}),
      useOf({9, 10}, {401, 501, 601, 701}),
      useOf({11, 12}, {801, 901, 1001, 1101}),
      useOf({13, 14}, {1201, 1301, 1401, 1501}, 1),
      useOf({15, 16}, {1601, 1701, 1801, 1901}),
      {{18, 54, 59, 86}, onScreen("ClickConfirm", "RightBtn")},
      {.steps = {20}, .find = onScreen("ClickAttack", "Toggle_Attack"), .hides = "_Tuto_Tree"},
      {{22}, skill({0, 0, 301, 401})},
      {{25}, skill({0, 0, 10, 10})},
      {{23, 26}, slot(TutorialType::퀵슬롯클릭)},
      {{24, 27}, slot(TutorialType::퀵슬롯무공드래그), Dragged},
      {{28}, in("SkillUIContainer", "Close")},
      {{29}, onScreen("ClickAuto", "Toggle_Auto"), Told},
      {{31}, in(hero, "OpenStat")},
      {{32}, stats, Told},
      {{33}, in(hero, "StatDecision")},
      useOf({37, 38}, 6001),
      {{39, 90}, in(bag, "Close")},
      {{40}, onScreen("MenuClick", "Button_Menu")},
      {{41, 92}, onScreen("EightStoneUIOpen", "Button_QuickEightStone")},
      {{42, 43}, row("EightStoneUIContainer", 1)},
      useOf({45, 46}, 2901),
      {{48}, in(quick, "Button_OnOff0")},
      {{49}, in(quick, "Slider_HP"), Told},
      {{50}, in(quick, "Button_OnOff1")},
      {{51}, in(quick, "Slider_MP"), Told},
      {{52}, in(quick, "Button_Tutorial")},
      {.steps = {55}, .shows = "_Tuto_KangYun"},
      {{56}, in(trainer, "SetSkillList:1")},
      {.steps = {57}, .find = taught, .needless = knowsTaught, .hides = "_Tuto_KangYun"},
      {{58}, in(trainer, "TrainingClick")},
      {{61}, in(hero, "GoMapeTab")},
      {{62}, in(hero, "ClickMapaeSlot"), Told, true},
      {{63, 87}, onScreen("ClickMenu:InvenOpen", "Button_Inven")},
      useOf({64, 65}, 3501),
      useOf({69}, {7, 107, 207, 307}),
      {.steps = {67}, .done = Unseen, .shows = "_Tuto_TileZoneUI_Horse"},
      {{70}, in("ItemDetailUIContainer", "UpgradeClick")},
      {{71}, in("ItemUpgradeUIContainer", "Button_UpgradeStart"), Tapped, true},
      {{73}, in(trader, "DealAdd:1000")},
      {{74}, in(trader, "Button_Type1_Sell")},
      {{76}, in(trader, "DealAdd:1")},
      {{77}, in(trader, "Button_Type1_Buy"), Told, true},
      {{80}, in("WorldMpaUIContainer", "ClickWarp"), Told, true},
      {{82}, in(quests, "ClickMainTab:1")},
      {{83}, row(quests, 10001, "Button_Type1_Quest")},
      {{84}, in(quests, "Close")},
      useOf({88, 89}, 13001),
      {{96}, in(cards, "Button_Type1_AllOpen")},
      {{97}, in(cards, "Button_Confirm")}};
  return steps;
}
}  // namespace

const OlderStep* older::stepOf(enum_TutorialProcess process) {
  const auto one =
      std::find_if(all().begin(), all().end(), [=](const OlderStep& step) { return holds(step.steps, int(process)); });
  return one == all().end() ? nullptr : &*one;
}
void older::markMap(const OlderStep& step) {
  const MapObject* const map = MapObject::now();
  const auto mark = [map](const char* name, bool on) {
    const Ref<SceneObject> its = map && name ? map->object().descendant(name) : nullptr;
    if (its) its->setActive(on);
  };
  mark(step.hides, false);
  mark(step.shows, true);
}
