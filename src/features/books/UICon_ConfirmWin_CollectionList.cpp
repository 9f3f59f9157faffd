#include "features/books/UICon_ConfirmWin_CollectionList.h"

#include "core/Items.h"
#include "core/Texts.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "features/books/UICon_ItemBook.h"
#include "ui/Toasts.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UIManager.h"

WINDOW(UICon_ConfirmWin_CollectionList, UICon_ConfirmWin_CollectionList, Small, UIHigh, 0)
OPENS(ConfirmWin_CollectionList, UICon_ConfirmWin_CollectionList, Open)

void UICon_ConfirmWin_CollectionList::onBuilt() {
  infinitScroll->fSpacing = 8;
  infinitScroll.fill([this](ListItem_Book_Item& row, int i) {
    row.show(sujibIndex[size_t(i)], false);
    row.tellThings();
  });
}

void UICon_ConfirmWin_CollectionList::Open(const ItemLiveData_New& liveData) {
  const auto* row = items().find(liveData.index);
  if (!row) return;
  Open();
  _LiveData = liveData;
  _Text_Title = fmt::format("{}{}</color> 포함 수집 목록", items().GetItemHexColorCodes(row->iItem_ItemRank),
                            row->GetName(liveData.boundType));
  sujibIndex.clear();
  const auto* places = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicMapping_Item.find(liveData.index);
  for (const auto& [index, collection] : TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo)
    if (places && std::any_of(places->begin(), places->end(), [&](const auto* place) {
          return holds(collection.List_SuJibItem, place->iSuJibItem_Index);
        }))
      sujibIndex.push_back(index);
  infinitScroll.count(sujibIndex.size());
  Obj_NoneList.shown(sujibIndex.empty());
}

bool UICon_ConfirmWin_CollectionList::mayLeave() const {
  const ItemLiveData_New* held = GameMain::inventoryItems_New.find(_LiveData.unique);
  if (!held || held->itemLock == ItemLock::UnLock) return true;
  toast(tr("UI.PC.ERROR.MSG.8"));
  return false;
}
void UICon_ConfirmWin_CollectionList::ClickUpgradeButton() {
  if (!mayLeave()) return;
  UIManager::UIOpen_Upgrade(_LiveData.unique);
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // and this with it
}
void UICon_ConfirmWin_CollectionList::ClickSujibButton() {
  if (!mayLeave()) return;
  const auto* row = items().find(_LiveData.index);
  openScreen<UICon_ItemBook>([grade = row ? row->iItem_ItemRank : 0](UICon_ItemBook& book) {
    constexpr int lastWithItsOwn = 5;
    book.ClickInnerCon(1);
    const int tab = std::max(grade - 1, 0);
    if (grade <= lastWithItsOwn && book.ItemSujib->MainTab[size_t(tab)].shown()) book.ItemSujib->ClickSubTab(tab);
  });
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
}
