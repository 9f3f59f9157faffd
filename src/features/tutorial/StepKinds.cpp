#include "features/tutorial/StepKinds.h"

#include "core/Items.h"
#include "core/Player.h"
#include "core/Quests.h"
#include "core/ScreenChecks.h"
#include "core/Settings.h"
#include "core/Skills.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Camera.h"
#include "engine/world/CellDistance.h"
#include "features/inventory/UICon_Inven.h"
#include "features/mapae/UICon_Mapae.h"
#include "features/quests/tracker/QuestTracker.h"
#include "features/skills/UICon_Mugong_New.h"
#include "ui/Reach.h"
#include "ui/framework/Gates.h"
#include "ui/hud/MayAct.h"
#include "ui/hud/QuickSlots.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/NpcKind.h"
#include "world/control/PlayerControl.h"
#include "world/map/MyPlace.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"

bool StepTarget::stands() const {
  if (control) return control->activeInScene() && (!still || still());
  if (person) return person->isAlive() && person->activeInScene();
  return speaks || !(tile == Cell{});
}
Vec2 StepTarget::place() const {
  if (control) return control->screenRect().center();
  const Camera* camera = Camera::main();
  if (!camera || speaks) return {};
  const Vec3 at = camera->toScreen(person ? person->GetObjChildEffect(SKILL_EFFECT_POS::CENTER).position()
                                          : GameMain::CelltoWorld(tile));
  return {at.x, at.y};
}
Rect StepTarget::room() const {
  if (control) return control->screenRect();
  if (speaks) return {};
  const float size = Screen::size().y / 4;  // with his name
  const Vec2 at = place();
  return {at.x - size / 2, at.y - size / 2, size, size};
}
bool StepTarget::inReach() const {
  if (!stands()) return false;
  if (speaks) return true;
  if (control) return ui::inReach(*control);
  const Vec2 at = place(), size = Screen::size();
  return at.x > 0 && at.y > 0 && at.x < size.x && at.y < size.y && !Pointer::under(at);
}

namespace {
// The story may still hold a button back: then it only explains itself.
// No quest leads out of a dungeon or off a training ground.
bool isOpen(const Control& button) {
  const bool stays = !UIManager::DungeonCheck() || GameMain::CheckOnTraningTile();
  if (stays && button.object().get<ListItem_QuestTapCon>()) return false;
  for (const auto& [gated, quest] : UIManager::dic_UiObjs)
    if (gated == &button) return GameMain::mainQuest.iQuestIndex >= quest;
  return button.interactable;
}
StepTarget control(const TutorialInfo& step) {
  const bool anywhere = step.Parent_UICon == enum_UICon::UICon_Max;
  const Ref<UICon> window = anywhere ? nullptr : UIManager::dic_UICon.get(step.Parent_UICon);
  if (!anywhere && !window) return {};
  for (Control* one : anywhere ? Scenes::all<Control>(false) : window->object().allBelow<Control>(false))
    if (one->touchable && ui::isCalled(*one, step.FindName) && isOpen(*one) && ui::inReach(one->object()))
      return {.control = &one->object()};
  return {};
}
// Shops and letters ask for money in the same window: then others are open, too.
StepTarget travel(const TutorialInfo& step) {
  return UIManager::list_EscapeUICon.size() > 1 ? StepTarget{} : control(step);
}
StepTarget inReach(SceneObject& object) { return ui::inReach(object) ? StepTarget{.control = &object} : StepTarget{}; }
template <class Row, class Base, class Key>
StepTarget inReach(Row* row, Key Base::*shown) {
  StepTarget found = row ? inReach(row->object()) : StepTarget{};
  if (found) found.still = [row, shown, key = row->*shown] { return row->*shown == key; };
  return found;
}

// --- quick slots

std::vector<QuickSlotRow*> rowsOfSlots(const TutorialInfo& step) {
  if (!BaseScreenUI::screen) return {};
  std::vector<QuickSlotRow*> all = BaseScreenUI::screen->allBelow<QuickSlotRow>(false);
  std::erase_if(all, [&](QuickSlotRow* row) { return !step.FindName.empty() && row->object().name != step.FindName; });
  return all;
}
// The first one that fits, on whichever page.
template <class Fits>
StepTarget slot(const TutorialInfo& step, Fits fits) {
  for (QuickSlotRow* row : rowsOfSlots(step)) {
    const int first = row->Slots[0].SlotNum - row->page() * QuickSlotRow::columns;
    for (int i = 0; i < QuickSlotRow::columns * QuickSlotRow::pages; ++i) {
      const QuickSlot_Info* held = GameMain::quickSlotItem.find(first + i);
      if (!fits(held ? *held : QuickSlot_Info{})) continue;
      row->go(i / QuickSlotRow::columns);
      return inReach(&row->Slots[size_t(i % QuickSlotRow::columns)], &QuickSlotBtn::SlotNum);  // he may turn the page
    }
  }
  return {};
}
constexpr int holdsSkill = 2;
bool isAutomatic(const StepTarget& target) {
  const Ref<QuickSlotBtn> button = target.control->get<QuickSlotBtn>();
  const QuickSlot_Info* held = button ? GameMain::quickSlotItem.find(button->SlotNum) : nullptr;
  return held && held->iAutoUse != 0;
}
bool hasSlot(const TutorialInfo& step) {
  for (const auto& [number, held] : GameMain::quickSlotItem)
    if (held.iType == holdsSkill && held.iIndex == step.index()) return true;
  return false;
}

// --- the field

StepTarget nearest(int npc) {
  StepTarget found;
  float least = 0;
  FieldObjectManage::each([&](Clickable& one) {
    const auto* its = dynamic_cast<const NpcKind*>(&one);
    if (!its || its->Index() != npc || !one.isAlive()) return;
    const float away = (one.object().position() - FieldObjectManage::me()->object().position()).length();
    if (found && away >= least) return;
    found.person = one, least = away;
  });
  return found;
}
StepTarget onField(const TutorialInfo& step) {
  if (!player::isHere()) return {};
  const StepTarget found = step.NPCIndex != 0 ? nearest(step.NPCIndex) : StepTarget{.tile = {int(step.X), int(step.Y)}};
  return found && found.inReach() ? found : StepTarget{};
}
// At the place, or in a talk that covers whom he was led to.
bool hasCome(const StepTarget& target, Touched*) {
  if (target.person) {
    const bool talksFromAfar = hud::elsewhere() & hud::Watches ||  // a talk takes him off his target
                               (PlayerControl::targetclickable == &*target.person && !hud::maySteer());
    return (PlayerControl::ClickNpc == target.person || talksFromAfar) && !target.inReach();
  }
  return distance(GameMain::myTile(), target.tile) <= 1;
}
bool fights(const StepTarget& target, Touched*) {
  return PlayerControl::HaveWeActTarget() == PlayerControl::Order::Attack &&
         PlayerControl::targetclickable == &*target.person;
}

// --- what is done already

bool drinksByHimself(const TutorialInfo& step) {
  return (step.FindName.find("Hp") != std::string::npos && Setting::HpPotion) ||
         (step.FindName.find("Mp") != std::string::npos && Setting::MpPotion);
}
// Where the tables don't know what it is about, the guide has nothing more to show.
bool needsNoSkill(const TutorialInfo& step) {
  return hasSlot(step) || !TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(step.index(), -1);
}
bool isUnknownTablet(const TutorialInfo& step) {
  return !TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.contains(step.index());
}
bool hunts(const TutorialInfo& step) { return step.FindName == "Toggle_Auto" && AutoPlay::autoPlaytoggle; }

// While the best tablets are put on, their page refuses every tap but the one that has begun it.
bool tapped(const StepTarget& its, Touched* finger) {
  if (!finger || !finger->tapped) return false;
  const auto tablets = its.control->getAbove<UICon_Mapae>();
  const auto isCalled = [&](const char* operation) { return ui::isCalled(*its.control->control, operation); };
  return finger->tapped =
             !tablets || !tablets->equipsItself() || isCalled("ClickAllAutoEquip") || isCalled("ClickMainTab");
}
bool never(const StepTarget&, Touched*) { return false; }
StepTarget speaks(const TutorialInfo&) { return {.speaks = true}; }
}  // namespace

const StepKind& kindOf(const TutorialInfo& step) {
  using enum TutorialType;
  static const std::map<TutorialType, StepKind> kinds{
      {클릭, {control, tapped}},
      {워프, {travel, tapped}},
      {포션인경우, {control, tapped, drinksByHimself}},
      {토글,
       {control,
        [](const StepTarget& its, auto* finger) { return its.control->control->value != 0 || tapped(its, finger); },
        hunts}},
      {슬라이더, {control, [](const StepTarget&, Touched* finger) { return finger && finger->released; }}},
      {퀵슬롯클릭,
       {[](const TutorialInfo& step) { return slot(step, [](auto& held) { return held.iType == 0; }); }, tapped}},
      {퀵슬롯무공드래그,
       {[](const TutorialInfo& step) {
          return slot(step, [&](auto& held) {
            return held.iType == holdsSkill && held.iAutoUse == 0 && (!step.index() || held.iIndex == step.index());
          });
        },
        [](const StepTarget& target, Touched*) { return isAutomatic(target); }}},
      {인벤토리아이템사용,
       {[](const TutorialInfo& step) {
          auto* bag = shown<UICon_Inven>();
          const std::vector<uint64_t> his = GameMain::CheckAllInvenItemUniuqe(step.index());  // the last has just come
          return inReach(bag && !his.empty() ? bag->cellOf(his.back()) : nullptr, &ListItem_Item_S::UlDataKey);
        },
        tapped, [](const TutorialInfo& step) { return !GameMain::CheckInvenItemUniuqe(step.index()); },
        enum_UICon::UICon_Inven}},
      {마패아이템사용,
       {[](const TutorialInfo& step) {
          auto* tablets = shown<UICon_Mapae>();
          return inReach(tablets ? tablets->cellOf(step.index()) : nullptr, &ListItem_Mapae::DataKey);
        },
        tapped, isUnknownTablet, enum_UICon::UICon_None, true}},
      {무공스킬사용,
       {[](const TutorialInfo& step) {
          auto* skills = shown<UICon_Mugong_New>();
          return inReach(skills ? skills->rowOf(step.index()) : nullptr, &ListItem_Skill::DataKey);
        },
        tapped, needsNoSkill, enum_UICon::UICon_Mugong_New, true}},
      {이동, {onField, hasCome}},
      {공격, {onField, fights}},
      {게임오브젝트,
       {[](const TutorialInfo& step) { return Scenes::find(step.FindName) ? speaks(step) : StepTarget{}; }, never}},
      {페이드인아웃푸는용도, {speaks, never}},
      {완료, {speaks, never}}};
  return kinds.at(step.tutorialType);
}
