#include "features/books/ItemSujib.h"

#include "core/AddedEffects.h"
#include "core/Collections.h"
#include "core/ServerTime.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "features/books/Books.h"
#include "login/TimeStamps.h"
#include "ui/Helpers.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/dialogs/Openers.h"
#include "ui/items/Reward.h"
#include "world/effects/Effects.h"

namespace {
using Collection = _TextData_SuJibInfo;
const auto& collections() { return TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo; }

// What can take something now comes first, then what lacks least; complete ones are the last.
int ListOrder(const Collection& collection) {
  constexpr int untouched = 1000, complete = 1001;
  const auto& places = collection.List_SuJibItem;
  if (std::any_of(places.begin(), places.end(), books::canRegister)) return 0;
  const int missing = int(places.size() - size_t(std::count_if(places.begin(), places.end(), books::isFilled)));
  return missing == 0 ? complete : missing == int(places.size()) ? untouched : missing;
}

std::string endTime(const Collection& collection) {
  const auto day = [](int stamp) { return dateText("yy.MM.dd", GameMain::GetDateTime_ByLocal(uint32_t(stamp))); };
  const int end = collection.iSujibEndTime, reward = collection.iSujibRewardEndTime;
  if (reward == 0) return {};
  if (end == 0 || end == reward) return fmt::format("{}: ~ {}", tr("UI.ItemSujib.EventTime"), day(reward));
  return fmt::format("{}: ~ {}  /  {}: ~ {}", tr("UI.ItemSujib.EndTime"), day(end), tr("UI.ItemSujib.RewardEndTime"),
                     day(reward));
}
}  // namespace

void ItemSujib::onBuilt() {
  InfinitScroll->fSpacing = 8;
  InfinitScroll.fill([this](ListItem_Book_Item& row, int i) {
    row.show(list_BookID[size_t(i)], true);
    if (books::collection(list_BookID[size_t(i)])->iSuJib_Type != 0)
      row.Text_Title.textColor(TextDataHolder::GetTextData_ItemInfo().GetColorWithRank(1));
  });
}

void ItemSujib::ClickMainTab(int tab) {
  _CurSujibTab = tab;
  grade_ = 0;  // the list begins anew
  Tabs(Text_ListType, Check_ListType).pick(int(ItemBookListType_));
  for (int grade = 1; grade <= grades; ++grade) {
    MainTab[size_t(grade - 1)].shown(TextDataHolder::GetTextData_SuJibInfo().HasSujibInfo(tab, grade));
    Text_ItemType[size_t(grade - 1)] = tr(fmt::format("UI.Sujib.Subtab.{}.{}", tab, grade));
  }
  ClickSubTab(0);
}
void ItemSujib::ClickSubTab(int grade) {
  if (!Tabs(Text_ItemType, Selected_ListType).pick(grade)) return;
  _AllStatInfoCon.show();
  _SujibRewardItemCon.hide();
  SetList(std::exchange(grade_, grade + 1) != grade + 1);
}
void ItemSujib::ClickListType(int type) {
  if (!Tabs(Text_ListType, Check_ListType).pick(type)) return;
  ItemBookListType_ = ItemBookListType(type);
  SetList(true);
}
void ItemSujib::Reflesh() {
  if (_CurSujibTab >= 0) SetList(false);
}

void ItemSujib::SetList(bool fromTop) {
  if (fromTop) UIManager::closeAsides();  // of the last ones
  list_BookID.clear();
  std::vector<std::pair<int, int>> found;  // in their order
  std::set<int> canTake;                   // grades
  for (const auto& [index, row] : collections()) {
    if (row.iSuJib_Tab != _CurSujibTab) continue;
    const int order = ListOrder(row);
    if (order == 0) canTake.insert(row.iSuJib_Class);
    if (row.iSuJib_Class != grade_) continue;
    if (ItemBookListType_ != ItemBookListType::All &&
        books::isComplete(index) != (ItemBookListType_ == ItemBookListType::Achieved))
      continue;
    found.emplace_back(order, index);
  }
  std::sort(found.begin(), found.end());
  for (const auto& [order, index] : found) list_BookID.push_back(index);
  fromTop ? InfinitScroll.count(list_BookID.size()) : InfinitScroll.keep(list_BookID.size());
  Obj_NoneList.shown(list_BookID.empty());
  setOrHide(_Text_EndTime, list_BookID.empty() ? "" : endTime(*books::collection(list_BookID[0])));
  for (int i = 0; i < grades; ++i) Badge_ListType[size_t(i)].shown(canTake.count(i + 1));
  for (int i = 0; i <= grades; ++i)
    _Text_Progress[size_t(i)] = withDecimals(GetSujibCompletePercent(i == grades ? 0 : i + 1), 2) + "%";
  const std::string stats = growthText(enum_AddEffectType::ItemCollectionBuff);
  _Text_Stat = stats;
  _Text_Stat.shown(!stats.empty());
  _Obj_StatListNone.shown(stats.empty());
}
double ItemSujib::GetSujibCompletePercent(int grade) const {
  int all = 0, complete = 0;
  for (const auto& [index, row] : collections()) {
    if (grade != 0 && (row.iSuJib_Tab != _CurSujibTab || row.iSuJib_Class != grade)) continue;
    ++all;
    complete += books::isComplete(index);
  }
  return all == 0 ? 0 : 100.0 * complete / all;
}

void ItemSujib::ClickAllability() {
  UIManager::ConfirmWin_Allability(tr("UI.ITEMBOOK.Sujib.MSG.1"), growthText(enum_AddEffectType::ItemCollectionBuff),
                                   int(GameMain::listSuJibAttain.size()), int(collections().size()));
}
void ItemSujib::ClickSujibRewardInfo(int index) {
  const Collection* row = books::collection(index);
  if (!row) return Log::error("올바르지 않은 DataKey: {}", index);
  _Text_CurSujibName = row->strSuJib_Name + " " + tr("UI.ItemBook.Sujib.Reward");
  const auto items = row->dicSuJib_Reward.keys();
  for (size_t i = 0; i < RewardSlot.size(); ++i) {
    const int item = i < items.size() ? items[i] : 0;
    RewardSlot[i].shown(item != 0);
    ui::showReward(_SujibRewardItems[i], Reward::item(item, row->dicSuJib_Reward.get(item)));
    _SujibItemNames[i] = TextDataHolder::GetTextData_ItemInfo().GetItemName(item, false, 0, false);
  }
  _AllStatInfoCon.hide();
  _SujibRewardItemCon.show();
  constexpr int reward = 7;
  for (size_t i = 0; i < std::min(items.size(), RewardSlot.size()); ++i)
    GameMain::OutPoolEffect_UI_ItemIcon_Set(reward, _SujibRewardItems[i].object());
}

void ItemSujib::filled(const std::vector<int>& places) {
  Reflesh();
  UIManager::afterRewards(*this, [this, places] {
    constexpr int putIn = 3;
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem)
      for (const auto& place : static_cast<ListItem_Book_Item&>(*row).ListItem_Book_EachItem)
        if (row->activeSelf() && holds(places, place->place))  // one glows for all
          return void(GameMain::OutPoolEffect_UI_ItemIcon_Set(putIn, place->ItemIcon->object()));
  });
}
