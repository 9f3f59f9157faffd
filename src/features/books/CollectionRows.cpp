#include "features/books/CollectionRows.h"

#include "core/Items.h"
#include "core/ServerTime.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/books/Books.h"
#include "features/books/ItemSujib.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/Reward.h"
#include "ui/items/UICon_MiniInven.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

namespace {
enum Gives { things = 3, stats = 4 };

const _TextData_SuJibInfo_Item* placeOf(int index) {
  return TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item.find(index);
}

struct Held {  // of an item: all stacks together, and one that the books take
  const ItemLiveData_New* any = nullptr;
  int count = 0;
};
Held heldOf(int index) {
  Held held{.count = GameMain::GetItemInvenCnt(index, false)};
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    if (item.index == index && UICon_MiniInven::booksTake(item)) held.any = &item;
  return held;
}

void give(int place, uint64_t unique) {
  NetworkMain::SuJibRegist(0, place, unique);
  if (UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail)) UIManager::UIClose(enum_UICon::UICon_Item_Detail);
}
// The item is gone then.
void askToGive(int place, const ItemLiveData_New& item, int64_t held) {
  UIManager::Confirm_Win_ItemCheck(Asker(*UIManager::instance).hears([place, unique = item.unique](bool yes) {
    if (yes && GameMain::inventoryItems_New.contains(unique)) give(place, unique);
  }),
                                   item, held, tr("UI.UICon.Item.Detail.Collect.Warn"),
                                   tr("UI.UICon.Item.Detail.Collect"), tr("UI.UICon.Item.Detail.Cancel"),
                                   tr("UI.UICon.Item.Detail.Regist"));
}
}  // namespace

void ListItem_Book_EachItem::show(int index) {
  const auto* row = placeOf(index);
  setActive(row && !row->List_iSuJibItem_ItemIndex.empty());
  place = activeSelf() ? index : 0;
  if (place == 0) return;
  ItemIcon->SetItemIcon(row->List_iSuJibItem_ItemIndex.front(), false, row->List_iSuJibItem_Var.at(0));
  const bool filled = books::isFilled(place), can = !filled && books::canRegister(place);
  Image_Complete.shown(filled);
  Image_NoReg.shown(!filled && !can);
  _obj_Badge.shown(can);
}
void ListItem_Book_EachItem::ClickListItem() {
  if (!_obj_Badge.shown() || !books::canRegister(place))
    return UIManager::UIOpen_DetailItem(ItemIcon->index, ItemIcon->boundType, ItemIcon->UpOrCnt,
                                        enum_UICon_Item_DetailOpenType::DoGam);
  const auto& row = *placeOf(place);
  for (size_t i = 0; i < row.List_iSuJibItem_ItemIndex.size(); ++i) {
    const int item = row.List_iSuJibItem_ItemIndex[i];
    const auto* kind = items().find(item);
    if (!kind) return Log::error("올바르지 않은 아이템 인덱스: {}", item);
    const Held held = heldOf(item);
    if (kind->iItem_EquipType != int(enum_Item_EquipType::Equip) && held.any &&
        held.count >= row.List_iSuJibItem_Var.at(i))
      return askToGive(place, *held.any, held.count);
  }
  withScreen<UICon_MiniInven>([place = place](UICon_MiniInven& picker) {
    picker.Open_For_SuJibInfo(place, [place](const ItemLiveData_New& item) { askToGive(place, item, item.qtx); });
  });
}

void ListItem_Book_Item::show(int index, bool withButtons) {
  const _TextData_SuJibInfo* row = books::collection(index);
  if (std::exchange(DataKey, index) != index) readFromTop(*this);
  if (!row) return;
  const bool complete = books::isComplete(index);
  std::vector<std::string> gives;
  if (row->iSujib_RewardType == stats)
    for (const auto& [stat, value] : row->dicSuJib_Reward)
      gives.push_back(items().GetItem_Stat(stat, std::to_string(value), true, false, false));
  title(row->strSuJib_Name, gives);
  Text_Title.textColor(items().GetColorWithRank(row->iSuJib_Class));
  Image_Complete.shown(complete);
  EndBlocker.shown(row->isOver(GameMain::GetTImestampNowRealTime()));
  bool can = false;
  for (size_t i = 0; i < ListItem_Book_EachItem.size(); ++i) {
    const int place = i < row->List_SuJibItem.size() ? row->List_SuJibItem[i] : 0;
    ListItem_Book_EachItem[i].show(place);
    can = can || (books::canRegister(place) && !books::isFilled(place));
  }
  _Button_AllRegist.shown(withButtons && can && !complete);
  Button_RewardItem.shown(withButtons && row->iSujib_RewardType == things);
}
void ListItem_Book_Item::tellThings() {
  Button_RewardItem.hide();
  const _TextData_SuJibInfo* row = books::collection(int(DataKey));
  if (!row || row->iSujib_RewardType != things) return;
  std::vector<std::string> gives;
  for (const auto& [item, count] : row->dicSuJib_Reward)
    if (item != 0) gives.push_back(ui::rewardText(Reward::item(item, count)));
  title(row->strSuJib_Name, gives);
}
// What it gives stands below its name, smaller.
void ListItem_Book_Item::title(const std::string& name, const std::vector<std::string>& gives) {
  std::string below;
  for (const std::string& one : gives)
    below += fmt::format("\n<size={}>{}</size>", int(Text_Title.style().size) - 2, one);
  Text_Title = name + (below.empty() ? "" : UIManager::RichTextColor("#FFE872", below));
}
void ListItem_Book_Item::ClickAllRegist() {
  ask(*UIManager::instance, tr("UI.ITEM_SUJIB.ALL_REGIST_CONTENT"),
      [index = int(DataKey)] { NetworkMain::SuJibRegist(1, index, 0); });
}
void ListItem_Book_Item::ClickRewardButton() { above<ItemSujib>(*this).ClickSujibRewardInfo(int(DataKey)); }
