#include "ui/hud/QuickSlots.h"

#include "core/Countdown.h"
#include "core/HudHooks.h"
#include "core/ItemChecks.h"
#include "core/Jobs.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/ScreenHooks.h"
#include "core/Skills.h"
#include "core/TableHooks.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Tween.h"
#include "features/inventory/QuickSlots.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "net/session/WorldHooks.h"
#include "ui/Helpers.h"
#include "ui/framework/Refresh.h"
#include "ui/hud/Offers.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/services/UIClickEffManager.h"
#include "ui/widgets/Cooldowns.h"
#include "world/characters/NpcKind.h"
#include "world/combat/Combat.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"
#include "world/sound/UISoundManager.h"

HUD_PANEL(QuickSlotRow_Left, "QuickSlotUIContainer_Left", 60)
HUD_PANEL(QuickSlotRow_Right, "QuickSlotUIContainer_Right", 61)

namespace {
enum Kind { Nothing = 0, Item = 1, Skill = 2 };
State<uint64_t> chosenItem = fresh;  // these two wait for a slot
State<int> chosenSkill = fresh;

const QuickSlot_Info* slotAt(int number) { return GameMain::quickSlotItem.find(number); }
const _TextData_ItemInfo_New* itemRow(int index) { return TextDataHolder::GetTextData_ItemInfo().find(index); }
const TextData_SKillInfo& skillRows() { return TextDataHolder::GetTextData_SKillInfo(); }
void redraw() { tellHud(&HudPanel::OnItemsChanged); }

// May what the slot holds be used by itself?
bool canBeAutomatic(const QuickSlot_Info& slot) {
  if (slot.iType == Skill) {
    const auto* row = skillRows().GetBasicSkillData(slot.iIndex, -1);
    return row && row->IsCanAutoAble() && GameMain::holdSkill.contains(slot.iIndex);
  }
  const auto* row = slot.iType == Item ? itemRow(slot.iIndex) : nullptr;
  return row && row->iItem_AutoQuickSlot != 0 && GameMain::inventoryItems_New.contains(slot.dwItem_Unique);
}

// --- a stack is used up: another one of the same item takes its place

void refillSlots() {
  const OrderedMap<int, QuickSlot_Info> slots = GameMain::quickSlotItem;
  for (const auto& [number, slot] : slots) {
    if (slot.iType != Item || slot.iIndex == 0 || GameMain::inventoryItems_New.contains(slot.dwItem_Unique)) continue;
    if (const ItemLiveData_New* other = GameMain::FindInvenItemIndex(slot.iIndex))
      NetworkProcess::QuickSlotCheck(other->unique);
  }
}

// --- skills

// Some who stand on the field are nobody's prey.
bool isPrey(const Clickable& target) {
  const auto* npc = dynamic_cast<const NpcKind*>(&target);
  if (!npc) return true;
  if (PlayerControl::onMySide(target)) return false;
  static constexpr int peaceful[] = {0, 3, 4, 17};
  const auto* row = npc->row();
  return !row || std::find(std::begin(peaceful), std::end(peaceful), row->iNPC_Type) == std::end(peaceful);
}

skills::CoolDown coolOf(const SkillData& skill) {
  for (const skills::CoolDown& cool : skills::coolDowns(skill))
    if (cool.left > 0) return cool;
  return {};
}

std::vector<QuickSlotBtn*> buttons() {
  return BaseScreenUI::screen ? BaseScreenUI::screen->allBelow<QuickSlotBtn>() : std::vector<QuickSlotBtn*>{};
}
void glow(int slot) {
  constexpr int placed = 0;
  for (const QuickSlotBtn* button : buttons())
    if (button->SlotNum == slot && button->activeInScene())
      GameMain::OutPoolEffect_UI_ItemIcon_Set(placed, button->object());
}
void changes(int slot) {  // a second tap would use what the first has placed there, or place again what it has removed
  for (const QuickSlotBtn* button : Scenes::all<QuickSlotBtn>(false))
    if (button->SlotNum == slot) Taps::changes(button->object());
}
void flash(int skill) {
  for (const QuickSlotBtn* button : buttons())
    if (const QuickSlot_Info* slot = slotAt(button->SlotNum); slot && slot->iType == Skill && slot->iIndex == skill)
      UIClickEffManager::UIEffect_Circle(button->object());
}
}  // namespace

// --- the server's answers

void hud::RegistResult(const SP_QuickSlot& result) {
  using Type = CP_QuickSlot::Type;
  if (failed(result.iResult)) return;
  if (chosenItem != 0 || chosenSkill != 0) changes(result.SlotNum);
  QuickSlot_Info* slot = GameMain::quickSlotItem.find(result.SlotNum);
  switch (Type(result.type)) {
    case Type::RegistItem:
      if (!slot) break;
      if (slot->dwItem_Unique != result.u64ItemUnique) glow(result.SlotNum);
      if (!slot->RegistItem(result.u64ItemUnique, 0, result.Index)) slot->ToNone();
      NetworkProcess::QuickSlotTaken(result.SlotNum, result.u64ItemUnique);
      GameMain::SoundEffect("EFF_QuickSlot", false, true);
      UIManager::UIClose(enum_UICon::UICon_Item_Detail);
      break;
    case Type::DeleteItem_All:
      for (auto& [number, one] : GameMain::quickSlotItem)
        if (one.iType == Item) one.ToNone();
      break;
    case Type::Delete:
      if (slot) slot->ToNone();
      UIManager::UpdateSkill(false);
      break;
    default:
      skills::applySlot(result.type, result.SlotNum, result.Index);
      if (result.type == Type::Regist_ActiveSkill) glow(result.SlotNum);
  }
  if (result.type != Type::Delete) chosenItem = 0, chosenSkill = 0;  // else it may go to another place now
  redraw();
  screen::updateItemDetail();  // has slots of its own
}

// Buffs of one group replace each other: only the one that was used last goes on by itself.
void hud::FindUseQuickSlot(uint64_t unique, int group) {
  const OrderedMap<int, QuickSlot_Info> slots = GameMain::quickSlotItem;
  for (const auto& [number, slot] : slots) {
    const auto* row = slot.iType == Item && slot.iAutoUse != 0 ? itemRow(slot.iIndex) : nullptr;
    if (row && group != 0 && row->iOverLabGroupNum == group && slot.dwItem_Unique != unique)
      NetworkMain::QuickSlotAuto(0, number);
  }
}

bool BaseScreenUI::castFromSlot(int skill, bool byHand) {
  const auto refuse = [byHand](const char* why) {
    if (byHand) toast(tr(why));
    return false;
  };
  const SkillData* held = GameMain::holdSkill.find(skill);
  const auto* row = held ? skillRows().GetBasicSkillData(skill, held->iSkillLevel) : nullptr;
  if (!row || row->iSkill_Target == 0 || PlayerControl::IsLock() || PlayerControl::IsStun()) return false;
  if (!GameMain::SkillCoolCheck(skill)) return refuse("UI.QUICK.SLOT.ERROR.MSG.3");
  Clickable* target = PlayerControl::targetclickable.get();
  const bool saysWhomItWants = row->iSkill_Target == 5 || row->iSkill_Target == 6;
  if (target && !saysWhomItWants && !skillRows().GetSkillTarget_New(target, *row, false))
    return refuse("SYSTEM.ERROR.SKILL.NEED_TARGET");
  if (target && !NetworkProcess::CheckCanUseSkill(byHand, skill, byHand, row->iSkill_Level)) return false;
  if (!byHand && row->IsBuffTypeSkill()) target = FieldObjectManage::me();
  target = skillRows().GetSkillTarget_New(target, *row, byHand);
  if (!target) return refuse("SYSTEM.ERROR.SKILL.NEED_TARGET");
  if (!isPrey(*target)) return false;
  if (row->IsAttackTypeSkill()) {  // the next blow becomes it
    if (!byHand && GameMain::i32_ToBeUsedAtkSID != 0) return false;
    GameMain::i32_ToBeUsedAtkSID = skill;
    if (byHand) PlayerControl::AttackToggle_New(true);
  } else {
    if (player::rides()) return refuse("말을 타고 사용할 수 없습니다.");
    if (!PlayerControl::CheckDistance(*target, row->Skill_RangeTile))
      return refuse("SYSTEM.ERROR.SKILL.NO_TARGET_IN_RANGE");
    NetworkProcess::SendSkill(target, skill, held->iSkillLevel + held->iSkillAddLevel);
  }
  flash(skill);
  return true;
}

void BaseScreenUI::SetSlotStatus(uint64_t unique) {
  chosenItem = GameMain::inventoryItems_New.contains(unique) ? unique : 0;
  chosenSkill = 0;
  redraw();
}
void BaseScreenUI::SetSlotStatus_Skill(int skill) {
  chosenItem = 0, chosenSkill = skill;
  redraw();
}
bool BaseScreenUI::offersItem() { return chosenItem != 0; }

// --- one slot

void QuickSlotBtn::draw() {
  Image_GradeBg.hide();
  ItemIcon.hide();
  Image_Empty.hide();
  Image_Equip.hide();
  Image_Lock.hide();
  Text_Count = "";
  wholeCool_ = 0;
  Image_Eff.shown(chosenItem != 0 || chosenSkill != 0);
  const QuickSlot_Info* slot = slotAt(SlotNum);
  Text_Order = SlotNum + 1;
  Text_Order.shown(!slot || slot->iType == Nothing);
  const bool automatic = slot && slot->iType != Nothing && slot->iAutoUse != 0;
  Image_Auto_OnBar.shown(automatic);
  Body.object().placement.position.y = automatic ? -8 : 0;  // it stands lower
  Image_Auto_Possible.shown(slot && !automatic && canBeAutomatic(*slot));
  if (!slot) return;
  if (slot->iType == Item) {
    const ItemLiveData_New* item = GameMain::inventoryItems_New.find(slot->dwItem_Unique);
    const auto* row = itemRow(slot->iIndex);
    if (!row) return;
    Image_GradeBg.show();
    Image_GradeBg.sprite(items().GetBackGround_SpriteString_Rank(item ? item->GetCustumItemRank() : 1));
    ItemIcon.show();
    ItemIcon.sprite(row->strItem_Sprite);
    Image_Empty.shown(!item);
    if (row->iItem_EquipType != int(enum_Item_EquipType::Equip))
      Text_Count = item ? ItemIcon_New::SetUporCnt(item->qtx) : "0";
    else if (item && item->reinforcement > 0)
      Text_Count = "+" + std::to_string(item->reinforcement);
    Image_Equip.shown(item && GameMain::IsEquiped(item->unique, false));  // a tap takes it off
    Image_Lock.shown(item && item->itemLock == ItemLock::Lock);
  } else if (slot->iType == Skill) {
    const SkillData* held = GameMain::holdSkill.find(slot->iIndex);
    const auto* row = held ? skillRows().GetBasicSkillData(slot->iIndex, held->iSkillLevel) : nullptr;
    if (!row) return;
    ItemIcon.show();
    ItemIcon.sprite(row->Skill_Icon);
  }
}

void QuickSlotBtn::showTimes() {
  skills::CoolDown cool;
  std::string life;
  bool usable = true;
  const QuickSlot_Info* slot = slotAt(SlotNum);
  if (const SkillData* held = slot && slot->iType == Skill ? GameMain::holdSkill.find(slot->iIndex) : nullptr)
    cool = coolOf(*held);
  if (const GameMain::Owned item =
          slot && slot->iType == Item ? GameMain::owned(slot->dwItem_Unique) : GameMain::Owned{}) {
    const GameMain::CoolDown left = GameMain::coolDownOf(slot->iIndex);
    cool.left = left.own > 0 ? left.own : left.share;
    wholeCool_ = cool.left > 0 ? std::max(wholeCool_, cool.left) : 0;  // another item may have started it
    cool.whole = std::max(wholeCool_, float(item.row->iItem_ReuseTime) / 1000);
    const uint32_t lasts = secondsUntil(item.item->delTimeStemp);
    if (item.row->iItem_UsageType != 0 && lasts > 0) life = remainTimeText(lasts);
    usable = GameMain::canBeUsedNow(*item.row);
  }
  Image_NotWearable.shown(!usable);
  Image_OwnCool.fill(cool.left > 0 ? cool.left / std::max(cool.whole, 0.1f) : 0);
  _Text_Time = cool.left > 0 ? coolText(cool.left) : "";
  _Text_RemainTime = life;
}

void QuickSlotBtn::ClickSlot() {
  if (PlayerControl::IsLock() || PlayerControl::IsStun()) return;
  const QuickSlot_Info* slot = slotAt(SlotNum);
  if (const GameMain::Owned item = GameMain::owned(chosenItem)) {
    const bool here = slot && slot->iType == Item && slot->dwItem_Unique == chosenItem;
    return here ? NetworkProcess::SendRegistQuickSlot(0, SlotNum, 0, CP_QuickSlot::Delete)
                : NetworkProcess::SendRegistQuickSlot(item.item->index, SlotNum, chosenItem, CP_QuickSlot::RegistItem);
  }
  if (chosenItem != 0 && slot && slot->iType == Item && slot->dwItem_Unique == chosenItem) {  // it is used up by now
    Log::log(
        "QuickSlotUiContainer - ClickSlot - RemoveQuickSlotItem Try Faild : Not Contains Unique : {} / SlotNum : {}",
        chosenItem, SlotNum);
    NetworkProcess::QuickSlotDelete(std::exchange(chosenItem, 0));
    return redraw();
  }
  if (chosenSkill != 0) {
    const auto* row = skillRows().GetBasicSkillData(chosenSkill, -1);
    if (!row || !GameMain::holdSkill.contains(chosenSkill)) return;
    if (!GameMain::CheckJobBit_New(row->iSkill_Job)) return toast(tr("UI.QUICK.SLOT.ERROR.MSG.1"));
    if (row->iSkill_Target != 0) skills::place(SlotNum, chosenSkill);
    return;
  }
  if (!slot) return;
  if (slot->iType == Skill) return void(BaseScreenUI::castFromSlot(slot->iIndex));
  if (slot->iType == Item) GameMain::EquipAndUse(slot->dwItem_Unique);
}

void QuickSlotBtn::AutoOn() {
  const QuickSlot_Info* slot = slotAt(SlotNum);
  if (!slot || slot->iAutoUse != 0 || !canBeAutomatic(*slot)) return;
  if (slot->iType == Skill) return NetworkMain::QuickSlotAuto(1, SlotNum);
  if (!GameMain::ItemCoolCheck(slot->iIndex)) return;
  if (!TextDataHolder::GetTextData_ItemInfo().IsCanCastleBuffItem(slot->iIndex))  // it waits for the next siege
    return NetworkMain::QuickSlotAuto(1, SlotNum);
  const OrderedMap<int, QuickSlot_Info> slots = GameMain::quickSlotItem;
  for (const auto& [number, other] : slots)  // wherever the same item stands
    if (other.iType == Item && other.iIndex == slot->iIndex && other.iAutoUse == 0)
      NetworkMain::QuickSlotAuto(1, number);
}
void QuickSlotBtn::AutoOff() {
  const QuickSlot_Info* slot = slotAt(SlotNum);
  if (slot && slot->iType != Nothing && slot->iAutoUse != 0) NetworkMain::QuickSlotAuto(0, SlotNum);
}

// --- swipes

static Vec2 wayOf(const PointerEvent& swipe) { return swipe.position - swipe.pressPosition; }
static int pagesOf(const PointerEvent& swipe) {  // 0: it isn't a sideways one
  const Vec2 way = wayOf(swipe);
  return std::abs(way.x) <= std::abs(way.y) ? 0 : way.x > 0 ? -1 : 1;
}
bool turnSet(const PointerEvent& swipe, int set, int kind) {
  const int pages = pagesOf(swipe), wanted = set + pages;
  if (pages != 0 && wanted >= 0 && wanted < skills::sets) NetworkProcess::SendSelectSkillPreSet(wanted, kind);
  return pages != 0;
}
bool swipeSlot(const PointerEvent& swipe) {
  const Ref<QuickSlotBtn> slot = swipe.pressed ? swipe.pressed->getAbove<QuickSlotBtn>() : nullptr;
  if (slot) wayOf(swipe).y > 0 ? slot->AutoOff() : slot->AutoOn();
  return bool(slot);
}
void slideIn(SceneObject& page, bool ahead) {
  Tween::stopAll(page);
  tween(page, 1, 0, 0.15, [&page, from = ahead ? 60.0f : -60.0f](float way) {
    page.placement.position.x = from * way;
    page.control->groupAlpha = 1 - way;
  });
}

QuickSlotRow::QuickSlotRow(const char* slots, int first, int itsPages)
    : Slots(this, slots, columns), Dot(this, "Dot", itsPages), first_(first) {}

void QuickSlotRow::go(int page) {
  const int last = int(Dot.size()) - 1, before = std::exchange(page_, std::clamp(page, 0, last));
  for (int i = 0; i < columns; ++i) Slots[size_t(i)].SlotNum = first_ + page_ * columns + i;
  for (int i = 0; i <= last; ++i) Dot[size_t(i)].alpha(i == page_ ? 1 : 0.3f);
  for (const Ref<QuickSlotBtn>& slot : Slots) slot->draw();
  if (page_ == before) return;
  for (const Ref<QuickSlotBtn>& slot : Slots) slideIn(slot->Body.object(), page_ > before);
  redraw();  // his skills beside them come and go
}
void QuickSlotRow::OnItemsChanged() {
  if (first_ == 0) refillSlots();
  for (const Ref<QuickSlotBtn>& slot : Slots) slot->draw();
}
void QuickSlotRow::onFrame() {
  for (const Ref<QuickSlotBtn>& slot : Slots) slot->showTimes();
}

static void stopAutomatic(const std::function<bool(const QuickSlot_Info&)>& which) {
  const OrderedMap<int, QuickSlot_Info> slots = GameMain::quickSlotItem;
  for (const auto& [number, slot] : slots)
    if (slot.iAutoUse != 0 && which(slot)) NetworkMain::QuickSlotAuto(0, number);
}
void QuickSlotRow::AllBuffAutoStop(int type) {
  stopAutomatic([type](const QuickSlot_Info& slot) {
    const auto* row = slot.iType == Item ? itemRow(slot.iIndex) : nullptr;
    return row && row->iItem_DetailType == type && row->iOverLabGroupNum != 0;
  });
}
void QuickSlotRow::Remove_SameType_AnotherSkill(int skill) {
  if (!skillRows().GetBasicSkillData(skill, -1)) return;
  stopAutomatic([skill](const QuickSlot_Info& slot) {
    const auto* row = slot.iType == Skill ? skillRows().GetBasicSkillData(slot.iIndex, -1) : nullptr;
    return row && slot.iIndex != skill && row->IsCanAutoAble();
  });
}

bool QuickSlotRow::onEndDrag(PointerEvent& event) {
  if (const int pages = pagesOf(event))
    go(page_ + pages);
  else if (swipeSlot(event))
    UISoundManager::StartSound(wayOf(event).y > 0 ? SoundType::퀵슬롯올릴때 : SoundType::퀵슬롯내릴때);
  return true;
}
