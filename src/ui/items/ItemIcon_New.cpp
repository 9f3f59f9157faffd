#include "ui/items/ItemIcon_New.h"

#include "core/Costs.h"
#include "core/ItemChecks.h"
#include "core/Items.h"
#include "core/Numbers.h"
#include "core/ScreenHooks.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/ui/Looks.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"
#include "ui/items/Reward.h"

namespace {
bool isEquipment(const _TextData_ItemInfo_New& row) { return row.iItem_EquipType == int(enum_Item_EquipType::Equip); }

struct Marks {
  bool frame;
  enum { NoNumber, Reinforcement, Number } number;
  bool equipped;
  enum { NoLock, WhenLocked, Always } lock;
};
constexpr Marks marksOf(enum_ItemIcon_Type type) {
  using enum enum_ItemIcon_Type;
  switch (type) {
    case Basic: return {true, Marks::Number, true, Marks::NoLock};
    case Equip:
    case SomeThing: return {true, Marks::Number, true, Marks::WhenLocked};
    case Quickslot: return {false, Marks::Number, true, Marks::WhenLocked};
    case Item_Detail: return {true, Marks::Reinforcement, true, Marks::Always};
    case Item_Detail_No_LockImage: return {true, Marks::Reinforcement, true, Marks::NoLock};
    case Only_ItemIcon: return {false, Marks::NoNumber, true, Marks::NoLock};
    case Exchange_History: return {true, Marks::Number, false, Marks::NoLock};
    default: return {true, Marks::NoNumber, true, Marks::NoLock};
  }
}

}  // namespace

// In a cell or a slot that is a button, that one takes the tap.
void ItemIcon_New::onBuilt() {
  Control& face = object().need<Control>();
  const SceneObject* parent = object().parent();
  while (parent && !parent->control) parent = parent->parent();  // which only groups what lies in it
  const bool inButton = parent && parent->control->kind == Control::Kind::Button;
  face.touchable = !inButton;
  if (!inButton && face.clicks.empty()) face.clicks.added.push_back([this] { ClickItemIcon(); });
  clear();
}

void ItemIcon_New::clear() {
  object().show();
  LiveData.reset();
  itemInfo = nullptr;
  index = UpOrCnt = 0;
  boundType = false;
  shows_ = Shows::Nothing;
  for (Widget* mark : {&Image_ItemIcon, &Image_Equip, &Image_NotWearable, &Image_Lock, &Image_AutoBuy,
                       &_SimplePresetIcon, &_Obj_ETC, &_Image_Blur, &_Image_Fail, &_Eff_TranscendenceItem})
    mark->hide();
  Text_Up = Text_Upgrade = "";
  Image_ItemIcon.color(colors::white);
}
void ItemIcon_New::Init() {
  clear();
  SetGradeBg(1);
  Image_GradeBg.color(colors::white.withAlpha(0.4f));  // full cells are seen first
}

void ItemIcon_New::picture(const Sprite& sprite, const std::string& number) {
  Image_GradeBg.color(colors::white);
  Image_ItemIcon.shown(!sprite.name.empty());
  Image_ItemIcon.sprite(sprite.name);
  Text_Up = number;
}

void ItemIcon_New::SetItemIcon(const ItemLiveData_New* liveData, enum_ItemIcon_Type iUIType) {
  const std::optional<ItemLiveData_New> item = liveData ? std::optional(*liveData) : std::nullopt;  // perhaps its own
  clear();
  if (item && (itemInfo = items().find(item->index))) {
    LiveData = item;
    index = item->index;
    boundType = item->boundType;
    UpOrCnt = isEquipment(*itemInfo) ? item->reinforcement : item->qtx;
    Image_NotWearable.shown(!GameMain::canBeUsedNow(*itemInfo));
  }
  drawItem(iUIType);
}
void ItemIcon_New::levelRose() {
  if (LiveData && GameMain::canBeUsedNow(*itemInfo)) Image_NotWearable.hide();
}
void screen::updateItemIcons() {
  for (ItemIcon_New* icon : Listed<ItemIcon_New>::all()) icon->levelRose();
}
void ItemIcon_New::SetItemIcon(int index, bool boundType, int upOrCnt, enum_ItemIcon_Type iUIType) {
  clear();
  if ((itemInfo = items().find(index))) {
    this->index = index;
    this->boundType = boundType;
    UpOrCnt = upOrCnt;
  }
  drawItem(iUIType);
}

void ItemIcon_New::drawItem(enum_ItemIcon_Type type) {
  if (!itemInfo) return Init();
  shows_ = Shows::Item;
  const Marks marks = marksOf(type);
  picture({.name = itemInfo->strItem_Sprite}, "");
  SetGradeBg(LiveData ? LiveData->GetCustumItemRank() : itemInfo->GetBaseCusumGrade());
  Image_GradeBg.shown(marks.frame);
  if (marks.number == Marks::Number || (marks.number == Marks::Reinforcement && isEquipment(*itemInfo)))
    SetText_UpCount_Custum(UpOrCnt);
  if (!LiveData) return;

  Image_Equip.shown(marks.equipped && GameMain::IsEquiped(unique(), false));
  if (const ItemLiveData_New* held = GameMain::inventoryItems_New.find(unique())) {  // it may be shown in an old list
    LiveData->itemLock = held->itemLock;
    const bool locked = held->itemLock == ItemLock::Lock;
    Image_Lock.shown(marks.lock == Marks::Always || (marks.lock == Marks::WhenLocked && locked));
    Image_Lock.color(locked ? colors::white : Color{0.5f, 0.5f, 0.5f, 1});
  }
  if (type == enum_ItemIcon_Type::Exchange_History) return;
  for (size_t preset = 0; preset < _PersetObjects.size(); ++preset) {
    const EquipedItems* worn = GameMain::equipedSet_New.find(int(preset));
    const bool wears = worn && worn->contains(unique());
    _PersetObjects[preset].shown(wears);
    if (wears) _SimplePresetIcon.show();
  }
}

void ItemIcon_New::SetText_UpCount_Custum(int64_t UpOrCount) {
  const std::string number = SetUporCnt(UpOrCount);
  const bool level = itemInfo && isEquipment(*itemInfo) && !number.empty();
  Text_Upgrade = level ? "+" + number : "";
  Text_Up = level ? "" : number;
}

std::string ItemIcon_New::SetUporCnt(int64_t count) {
  if (count >= 100'000'000) return grouped(count / 100'000'000) + "억";
  if (count > 10'000) return grouped(count / 10'000) + "만";
  return count > 0 ? grouped(count) : "";
}
std::string ItemIcon_New::GetGoodsByLoc(uint32_t amount) {
  if (amount >= 100'000'000) return std::to_string(amount / 100'000'000) + tr("UI.ItemIcon.New.Hundred.Million");
  if (amount >= 10'000) return std::to_string(amount / 10'000) + tr("UI.ItemIcon.New.Ten.Thousand");
  return std::to_string(amount);
}

void ItemIcon_New::SetGradeBg(int rank) {
  constexpr int cash = 0, rare = 4, highest = 6, transcended = 1;
  const std::string frame = items().GetBackGround_SpriteString_Rank(rank);
  const bool isRare = rank >= rare && rank <= highest;
  Image_GradeBg.show();
  Image_GradeBg.sprite(frame);
  EFF_Rank.shown(isRare || rank == cash);
  _Eff_TranscendenceItem.shown(isRare && itemInfo && isEquipment(*itemInfo) && itemInfo->iSpecialIndex == transcended);
  if (const Look* grade = Looks::find(frame))
    for (Widget* light : {&EFF_Rank, &_Eff_TranscendenceItem}) light->color(grade->edge);
}

void ItemIcon_New::SetDirectly(const std::string& sprite, int64_t count, AtlasType atlas, int upOrCnt) {
  clear();
  shows_ = Shows::Picture;
  UpOrCnt = upOrCnt;
  picture(UIManager::GetSprite(sprite, atlas), SetUporCnt(count));
}
void ItemIcon_New::SetDirectly_Goods(enum_CostType goods, uint32_t var) {
  Init();
  shows_ = Shows::Picture;
  picture(UIManager::GetSprite_Goods(goods), GetGoodsByLoc(var));
}
void ItemIcon_New::SetSkill(int Skillindex, int level) {
  Init();
  const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
  const auto* levels = skills.m_dicTextData_SKillInfo_New.find(Skillindex);
  const auto* row = levels ? levels->find(level) : nullptr;
  if (levels && !row) row = levels->find(level = skills.m_dicTextData_SKillInfo_FirstLevel.get(Skillindex));
  if (!row) {
    Log::error("ItemICon SetSkill - Error {} / {}", Skillindex, level);
    return object().hide();
  }
  shows_ = Shows::Skill;
  index = Skillindex;
  UpOrCnt = level;
  picture(UIManager::GetSprite(row->Skill_Icon, AtlasType::BundleSkill), "");
}

void ItemIcon_New::SetFail(bool on) {
  _Obj_ETC.show();
  _Image_Fail.shown(on);
}
void ItemIcon_New::SetBlur(bool on) {
  _Obj_ETC.show();
  _Image_Blur.shown(on);
}

int ItemIcon_New::GetCurruntRank() const {
  if (shows_ == Shows::Item) return itemInfo->iItem_ItemRank;
  if (shows_ != Shows::Skill) return 0;
  return TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.at(index).at(UpOrCnt).iSkill_Grade;
}

void ItemIcon_New::ClickItemIcon() {
  constexpr auto baseInfo = enum_UICon_Item_DetailOpenType::BaseInfo;
  if (shows_ == Shows::Item) opensDetails = this;
  if (LiveData)
    UIManager::UIOpen_DetailItem(*LiveData, baseInfo);
  else if (shows_ == Shows::Item)
    UIManager::UIOpen_DetailItem(index, boundType, UpOrCnt, baseInfo);
}
void ItemIcon_New::ClickLockItem() {
  if (LiveData) NetworkMain::ItemLock(unique());
}

void ui::showItem(SceneObject& slot, const ItemPicture& item) {
  ItemIcon_New& icon = slot.need<ItemIcon_New>();
  if (item.index != 0) {
    const int number = item.reinforced ? int(item.amount) : numberOn(Reward::item(item.index, item.amount));
    icon.SetItemIcon(item.index, item.bound, number);
    if (item.whole && number > 0) icon.Text_Up = number;
    return;
  }
  icon.Init();  // it may have shown a rare item, whose frame would stay
  icon.SetDirectly(item.sprite, item.amount, AtlasType::BundleIconAtlas);
}
void ui::showOwnedItem(SceneObject& slot, const ItemLiveData_New& item) { slot.need<ItemIcon_New>().SetItemIcon(item); }
