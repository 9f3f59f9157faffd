#include "features/inventory/UseItem.h"

#include "core/Buffs.h"
#include "core/Counts.h"
#include "core/Dungeons.h"
#include "core/FieldCharacter.h"
#include "core/FieldHooks.h"
#include "core/Hub.h"
#include "core/ItemChecks.h"
#include "core/Names.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Skills.h"
#include "core/TableHooks.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/combat/TextData_BuffInfo.h"
#include "data/items/TextData_CookRecipe.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SelectBoxInfo.h"
#include "data/quests/TextData_Request.h"
#include "data/skills/TextData_SKillInfo.h"
#include "world/characters/Condition.h"
#include "world/sound/SoundService.h"
#include "engine/base/Random.h"
#include "features/crafting/Recipes.h"
#include "features/draws/Draws.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/QuickSlots.h"
#include "features/tutorial/Tutorials.h"
#include "features/warps/Warps.h"
#include "net/Handler.h"
#include "net/session/Connection.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/Gates.h"
#include "ui/framework/Refresh.h"
#include "ui/hud/Potions.h"
#include "world/effects/Effects.h"
#include "world/objects/FieldObjectManage.h"

namespace {
const net::Handler onUse(&NetworkProcess::ReceiveItemUse), onOthers(&NetworkProcess::ReceiveItemUseAppear);
const net::Reply onBox(&NetworkProcess::ReceiveSelectItemBoxUse);

using Row = _TextData_ItemInfo_New;
using Type = ItemDetailType;
using GameMain::Owned;
constexpr int moreCharacterSlots = 14009;

std::string inColor(int grade, const std::string& text) {
  return UIManager::RichTextColor(UIManager::Get_enum_TextColor_Rank(grade), text);
}

State<ItemUse> openedBox = fresh;  // the reply doesn't name it

bool cooledDown(int index) {
  if (GameMain::ItemCoolCheck(index)) return true;
  toast(tr("SYSTEM.ERROR.CoolTime"));
  return false;
}

void send(const ItemUse& use, int warp = 0) {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(use.unique);
  if (!item || item->qtx < use.count) return toast(tr("UI.PC.ERROR.MSG.1"));  // gone while the player was asked
  Log::log("CM_ITEM_USE : {} / {} / {}", item->index, use.unique, warp);
  const CP_ItemUse wish{.ItemIndex = item->index, .u64ItemUnique = use.unique, .ItemCount = use.count, .padding = warp};
  if (!use.byItself) return request(UILock::ItemUse, wish);
  NetworkMain::SendPacket(wish);
  UIManager::UILock_Hold(UILock::ItemUse);
}
void askToUse(const ItemUse& use, const std::string& text) {
  if (!use.byItself) ask(*GameMain::instance, text, [use] { send(use); });
}
std::string useQuestion(const std::string& name) { return tr("UI.USE.ITEM.CONFIRM", {{"<ITEM>", name}}); }

// --- What is special about a kind. Each either does all that there is to do, or lets the item be used as any other.
enum class Then { Done, Use };

Then refuse(const char* text) {
  toast(tr(text));
  return Then::Done;
}

Then confirm(const ItemUse& use, const Owned& item) {
  askToUse(use, useQuestion(item.row->GetName(item.item->boundType)));
  return Then::Done;
}
Then confirmReset(const ItemUse& use, const Owned&) {
  askToUse(use, tr("Text_StatResetMsg_0"));
  return Then::Done;
}

Then learnSkill(const ItemUse& use, const Owned& item) {
  const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
  const int skill = item.row->iSpecialIndex;
  const auto* basic = skills.GetBasicSkillData(skill, -1);
  if (!basic) return Then::Done;
  if (GameMain::holdSkill.contains(skill)) {
    if (UIManager::bTutorialLight) UIManager::TutorialEnd();  // it would lead him to the book again
    return refuse("SYSTEM.MUGONG.ERROR.MSG.6");
  }
  if (!skills.IsCanLearn(skill)) return Then::Done;
  std::string text = useQuestion(inColor(basic->iSkill_Grade, item.row->GetName(item.item->boundType)));
  constexpr SkillType_New training{5};
  if (basic->_SkillDetailType == training) text += tr("UI.TRANING.SKILL.REMOVE");
  askToUse({.unique = use.unique, .byItself = use.byItself}, text);
  return Then::Done;
}

int recipeOf(const Row& row) {
  for (const auto& [number, recipe] : TextDataHolder::GetTextData_CookRecipeInfo().m_dicTextData_CookRecipeInfo)
    if (recipe.iCook_Index == row.iSpecialIndex) return recipe.iRecipe_Index;
  return 0;
}
Then learnRecipe(const ItemUse& use, const Owned& item) {
  if (GameMain::cookRecipeList.get(recipeOf(*item.row))) return refuse("SYSTEM.RECIPE.ERROR.MSG");
  return confirm({.unique = use.unique, .byItself = use.byItself}, item);
}

// The buff that this one would take the place of; -1: none.
int strongerBuff(const Row& row) {
  if (items().OverLapBuffGroupNumCheck(row.iItem_Index)) return items().OverLapBuffGroupNumber(row.iItem_Index);
  for (const auto& [other, group] : field::ItemBuffs())
    if (const Row* active = items().find(other);
        active && active->iItem_DetailType == row.iItem_DetailType && active->iItem_ItemRank > row.iItem_ItemRank)
      return other;
  return -1;
}
Then takeBuff(const ItemUse& use, const Owned& item) {
  const int index = item.row->iItem_Index;
  if (items().OverLapIndexCheckBuff(index)) {
    if (!use.byItself) tell(items().GetUI_ItemInfo("UI.ConFirm.ShortOverLap", "", ""));
    return Then::Done;
  }
  if (const int other = strongerBuff(*item.row); other >= 0) {
    const std::string text = items().GetUI_ItemInfo("UI.ConFirm.ShortOverHigh", UIManager::TypeSetting(other),
                                                    UIManager::TypeSetting(index));
    if (!use.byItself)
      ask(*GameMain::instance, text, [use, index] {
        if (cooledDown(index)) send(use);
      });
    return Then::Done;
  }
  if (Type(item.row->iItem_DetailType) != Type::STATGAINER) return Then::Use;
  if (!items().IsCanCastleBuffItem(index)) return refuse("UI.ITEM.USE.CASTLE_ONLY_ERROR");
  if (!GameMain::ItemCoolCheck(index)) return Then::Use;  // which says so
  return std::exchange(NetworkProcess::_ItemLock, true) ? Then::Done : Then::Use;
}

Then takePotion(const ItemUse&, const Owned& item) {
  const FieldCharacter* me = field::GetMyPC();
  if (Type(item.row->iItem_DetailType) == Type::HEALTHPOTION && me && !me->canUsePotions())
    return refuse("UI.ITEM.USE.ERROR.MSG");
  return items().IsCanCastlePotion(item.item->index) ? Then::Use : refuse("UI.ITEM.USE.CASTLE_ONLY_ERROR");
}

Then openBox(const ItemUse& use, const Owned& item) {
  if (!items().find(use.selected) || !cooledDown(item.item->index)) return Then::Done;
  Log::log("CP_SelectItemBoxUse : {} / {} / {}", item.item->index, use.unique, use.selected);
  openedBox = use;
  request(UILock::ItemUse,
          CP_SelectItemBoxUse{
              ._i32ItemCount = use.count, ._i32SelectItemIndex = use.selected, ._ui64ItemUnique = use.unique});
  return Then::Done;
}

Then takeRequest(const ItemUse& use, const Owned& item) {
  if (use.byItself) return Then::Done;
  const int index = item.row->iSpecialIndex;
  const auto* row = TextDataHolder::GetTextData_Request().m_dicTextData_Request.find(index);
  Question question{.title = tr("UI.SIGNUP.MISSION")};
  if (!row) {
    question.text = fmt::format("{}{}_{}", tr("SYSTEM.ERROR.Null"), item.item->index, index);
    tell(question);
  } else if (const RequestData* its = GameMain::dic_RegistRequestData.find(index); its && its->_bProgress) {
    using enum _TextData_Request::enum_RequestState;
    const auto state = TextData_Request::GetQuestState(*its);
    question.text = tr(state == End       ? "UI.MISSION.ERROR.MSG.2"
                       : state == Process ? "UI.MISSION.ERROR.MSG.3"
                                          : "UI.MISSION.ERROR.MSG.4");
    tell(question);
  } else {
    question.text = row->_StrTitle + tr("UI.MISSION.START.CONFIRM");
    ask(*GameMain::instance, question, [use] { send(use); });
  }
  return Then::Done;
}

Then teleport(const ItemUse& use, const Owned& item) {
  if (!cooledDown(item.item->index)) return Then::Done;
  const TextData_WarpInfo& warps = TextDataHolder::GetTextData_WarpInfo();
  int warp = item.row->iSpecialIndex;
  if (warp == 0) {
    const auto* around = warps.m_dic_Scene_WarpList_ForRandom.find(GameMain::MyMapIndex);
    if (!around || around->empty()) return refuse("UI.CURRENT.LOCATION.ERROR.MSG");
    warp = (*around)[size_t(Random::below(int(around->size())))]->iWarp_Index;
  }
  if (!warps.m_dicTextData_WarpInfo.contains(warp)) {
    Log::error("NetworkMain -ItemUse Error - Teleport_Charm_  _Info.iSpecialIndex : {} / i32TryWarpinfo : {}",
               item.row->iSpecialIndex, warp);
    return refuse("SYSTEM.CURRENT.ERROR");
  }
  if (const int refusal = GameMain::TryWarp(warp))
    GameMain::TryWarpErrorMsg(refusal);
  else
    send(use, warp);
  return Then::Done;
}

// One after another: the draw screen asks for the next.
Then openSummonBoxes(const ItemUse& use, const Owned& item) {
  if (!cooledDown(item.item->index)) return Then::Done;
  draws::opens(*item.item, use.count);
  send({.unique = use.unique, .byItself = use.byItself});
  return Then::Done;
}

Then openSavedPlaces(const ItemUse&, const Owned&) {
  UIManager::UIOpen(enum_UICon::UICon_MapSave);
  return Then::Done;
}

using Special = Then (*)(const ItemUse& use, const Owned& item);
Special specialOf(const Row& row) {
  static const std::map<Type, Special> specials = {{Type::HEALTHPOTION, takePotion},
                                                   {Type::MANAPOTION, takePotion},
                                                   {Type::Skill_Book, learnSkill},
                                                   {Type::Recipe, learnRecipe},
                                                   {Type::Food, takeBuff},
                                                   {Type::STATGAINER, takeBuff},
                                                   {Type::Food_Make, takeBuff},
                                                   {Type::STATGAINER_Make, takeBuff},
                                                   {Type::Transform_Confirmation, confirm},
                                                   {Type::Suho_Confirmation, confirm},
                                                   {Type::Eightstone_Confirmation, confirm},
                                                   {Type::StatReset, confirmReset},
                                                   {Type::SelectBox, openBox},
                                                   {Type::SummonBox, openSummonBoxes},
                                                   {Type::Request_Scroll, takeRequest},
                                                   {Type::Teleport_Charm, teleport},
                                                   {Type::Special_Charm, openSavedPlaces}};
  if (row.iItem_Index == moreCharacterSlots) return confirm;
  const auto special = specials.find(Type(row.iItem_DetailType));
  return special == specials.end() ? nullptr : special->second;
}
}  // namespace

void NetworkProcess::SendItemUse_New(const ItemUse& use) {
  const Owned item = GameMain::owned(use.unique);
  if (GameMain::bInvisibleMode || !item) return;
  constexpr int everyJob = 15;
  if (!GameMain::CheckItemUseLevel(item.item->index)) return;
  if (item.row->iItem_Job != everyJob && !GameMain::CheckItemJob_New(item.item->index)) return;
  if (const FieldCharacter* me = field::GetMyPC(); me && me->isStunned()) return toast(tr("UI.ITEM.USE.ERROR.MSG"));
  if (use.count < 1 || item.item->qtx < use.count) return;
  const Special special = specialOf(*item.row);
  if (special && special(use, item) == Then::Done) return;
  if (cooledDown(item.item->index)) send(use);
}

// --- the answers

namespace {
// What it gives shows as long as it lasts. What it gives by the buffs' table, the server tells of.
void showWhileItLasts(const Row& row) {
  auto* const me = FieldObjectManage::me<Condition>();
  if (!me) return;
  for (const auto& [other, group] : field::ShortBuffs())
    if (group != 0 && group == row.iOverLabGroupNum) me->DicRemoveApplyShort(other);  // its like makes way
  const bool isTold = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.contains(row.iSpecialIndex);
  if (!isTold && row.iItem_DurationTime > 0) me->DicAddApplyShort(row.iItem_Index, uint32_t(row.iItem_DurationTime));
  PlayData::buffsChanged.tell();
}

// What a successful use changes here; the rest comes by messages of its own.
void applyUse(const SP_ItemUse& reply, const Row& row) {
  switch (Type(row.iItem_DetailType)) {
    case Type::Recipe: return GameMain::CookRecipeFix(row.iSpecialIndex, true);
    case Type::DungeonCharge:
      GameMain::dic_SD_ChargeRemainT_Sec.set(row.iSpecialIndex, reply.uBuffEndTimeStamp);
      return;
    case Type::Food:
    case Type::STATGAINER:
    case Type::Food_Make:
    case Type::STATGAINER_Make:
      if (!items().IsCanCastleBuffItem(row.iItem_Index)) toast(tr("UI.ITEM.USE.CASTLE_ONLY_ERROR"));
      showWhileItLasts(row);
      if (!items().OverLapBuffGroupNumCheck(row.iItem_Index)) return;
      TextDataHolder::GetTextData_ItemInfo().OverLapBuffIndexChange(row.iItem_Index);
      TextDataHolder::GetTextData_ItemInfo().FindUseQuickSlot(reply.itemInfo.i64unique, row.iOverLabGroupNum);
      return;
    case Type::SkillReset:
      for (auto& [index, skill] : GameMain::holdSkill) skill.iSkillLevel = 1;
      return UIManager::UpdateSkill(false);
    case Type::SkillLearnReset:
      for (auto& [index, skill] : GameMain::holdSkill) skill.iSkillExp = 0, skill.iSkillProficiencyLevel = 0;
      return UIManager::UpdateSkill(false);
    default: return;
  }
}

// Some show on the player what they do.
bool showsItself(const Row& row) {
  Clickable* const me = FieldObjectManage::me();
  return me && GameMain::hasEffect(row.strItem_Model) && me->show(row.strItem_Model);
}

void tellUse(const Owned& item) {
  const Type type{item.row->iItem_DetailType};
  const std::string name = inColor(item.row->iItem_ItemRank, item.row->GetName(item.item->boundType));
  if (item.item->index == moreCharacterSlots) toast(tr("UI.CHARACTER.SLOT.ADD"));
  if (!showsItself(*item.row)) {
    toastGood(tr("UI.USE.ITEM.MSG", {{"<ITEM>", name}}));
    if (type == Type::Skill_Book) field::celebrate("EFF_Skill_Mysterious_Buff", "EFF_Sound_Skill");
  }
  if (type == Type::HEALTHPOTION || type == Type::MANAPOTION)
    GameMain::SoundEffect("Sound_Item_Use_Potion", false, true);
  if (type == Type::HEALTHPOTION) BaseScreenUI::UseHpPotion();
  if (type == Type::MANAPOTION) BaseScreenUI::UseMpPotion();
  if (type == Type::STATGAINER || type == Type::STATGAINER_Make)
    GameMain::SoundEffect("Sound_Item_Use_Charm", false, true);
}

void countDown(uint64_t unique, int left) {
  ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  if (!item) return;
  GameMain::ItemCoolRegist(item->index);
  item->qtx = countOf(left);
  if (left < 1) NetworkProcess::ItemDelete_New(unique);
  UIManager::UpdateItem();
}

// How many of its choice one box holds.
int inSelectBox(int box, int item) {
  const Row* const row = items().find(box);
  const auto* const choices =
      row ? TextDataHolder::GetTextData_SelectBoxInfo().m_dicTextData_SelectBoxInfo.find(row->iSpecialIndex) : nullptr;
  for (size_t i = 0; choices && i < choices->_List_i32_ItemIndex.size(); ++i)
    if (choices->_List_i32_ItemIndex[i] == item) return choices->_List_i32_ItemCount.at(i);
  return 1;
}

void useFailed(uint64_t unique, int result) {
  constexpr int noSuchItem = 2;
  Log::log("SP_ItemUse Error : 아이템 사용실패.. {}", result);
  if (result != noSuchItem) return void(failed(result));
  NetworkProcess::ItemDelete_New(unique);
  NetworkProcess::QuickSlotDelete(unique);
}
}  // namespace

void NetworkProcess::ReceiveItemUse(const SP_ItemUse& ItemUse) {
  UIManager::UILock_Off(UILock::ItemUse);
  _ItemLock = false;  // whatever it names: a refusal may come without the item
  const uint64_t unique = ItemUse.itemInfo.i64unique;
  if (ItemUse.iResult != 0) return useFailed(unique, ItemUse.iResult);

  const Owned item = GameMain::owned(unique);
  if (!item) return Log::log("SP_ItemUse Error : 없는 아이템을 지웠다?..");
  if (item.row->iItem_EquipType != int(enum_Item_EquipType::Consumable))
    return Log::log("SP_ItemUse Error : 사용아이템이 아닌데 사용?..");
  if (item.item->qtx <= 0) return Log::log("SP_ItemUse Error : 개수가 1보다 작다?..");
  tellUse(item);
  applyUse(ItemUse, *item.row);
  countDown(unique, ItemUse.itemInfo._ui32Count);
}

void NetworkProcess::ReceiveSelectItemBoxUse(const SP_SelectItemBoxUse& SelectItemBoxUse) {
  const ItemUse box = std::exchange(openedBox, {});
  UIManager::UIClose(enum_UICon::UICon_ConfirmWin_SelectItemBox);
  if (box.unique == 0) return;
  if (SelectItemBoxUse.iResult != 0) return useFailed(box.unique, SelectItemBoxUse.iResult);
  const int boxes = SelectItemBoxUse._i32ItemCount, won = SelectItemBoxUse._i32SelectItemIndex;
  const int count = boxes * inSelectBox(GameMain::inventoryItems_New.get(box.unique).index, won);
  countDown(box.unique, GameMain::inventoryItems_New.get(box.unique).qtx - boxes);
  toastGood(fmt::format("{} {}개를 획득했습니다",
                        items().GetItemName(won, SelectItemBoxUse._i32BoundType != 0, 0, true), count));
}

void NetworkProcess::ReceiveItemUseAppear(const SP_ItemUse_Appear&) {}  // what others use shows by its effects
