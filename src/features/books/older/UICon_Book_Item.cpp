#include "features/books/older/UICon_Book_Item.h"

#include "core/AddedEffects.h"
#include "core/Collections.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "features/books/Books.h"
#include "ui/dialogs/Openers.h"
#include "ui/framework/Gates.h"

SCREEN(UICon_Book_Item, UICon_Book_Item, Full, UIMiddle, 0)

namespace {
const auto& collections() { return TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo; }
}  // namespace

void UICon_Book_Item::onBuilt() {
  InfinitScroll->fSpacing = 8;
  InfinitScroll.fill([this](ListItem_Book_Item& row, int i) {
    row.show(list_BookID[size_t(i)], true);
    row.tellThings();
  });
}
void UICon_Book_Item::Open() {
  if (!UIManager::refusesHidden(enum_UICon::UICon_Book_Item)) UICon::Open();
}
void UICon_Book_Item::fill() {
  types_.pick(int(ItemBookListType::All));
  int first = 0;  // where there are any
  while (first < tabs && !TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibTabClass.contains(first)) ++first;
  ClickMainTab(first % tabs);
}
void UICon_Book_Item::ClickMainTab(int tab) {
  if (tabs_.pick(tab)) SetList(false);
}
void UICon_Book_Item::ClickListType(int type) {
  if (types_.pick(type)) SetList(false);
}

// What can take something now comes first.
void UICon_Book_Item::SetList(bool bReflesh) {
  const auto type = ItemBookListType(types_.picked());
  std::vector<std::pair<bool, int>> found;
  std::set<int> waiting;  // tabs
  for (const auto& [index, row] : collections()) {
    const bool waits = std::any_of(row.List_SuJibItem.begin(), row.List_SuJibItem.end(), books::canRegister);
    if (waits) waiting.insert(row.iSuJib_Tab);
    if (row.iSuJib_Tab != tabs_.picked()) continue;
    if (type == ItemBookListType::All || books::isComplete(index) == (type == ItemBookListType::Achieved))
      found.emplace_back(!waits, index);
  }
  std::sort(found.begin(), found.end());
  list_BookID.clear();
  for (const auto& [later, index] : found) list_BookID.push_back(index);
  bReflesh ? InfinitScroll.keep(list_BookID.size()) : InfinitScroll.count(list_BookID.size());
  Obj_NoneList.shown(list_BookID.empty());
  for (int tab = 0; tab < tabs; ++tab) Badge_ListType[size_t(tab)].shown(waiting.contains(tab));
}
void UICon_Book_Item::ClickAllability() {
  UIManager::ConfirmWin_Allability("아이템 도감 효과", growthText(enum_AddEffectType::ItemCollectionBuff),
                                   int(GameMain::listSuJibAttain.size()), int(collections().size()));
}
