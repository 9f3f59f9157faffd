#include "features/books/older/BookDetailCon.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/Taps.h"
#include "features/books/older/DogamUIContainer.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "features/itemdetail/older/ItemExplain.h"
#include "features/mainscreen/older/Gates.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

void BookDetailCon::show(int item, int up, const std::string& gives, bool canRegister) {
  const auto& row = *items().find(item);
  object().show();
  if (std::exchange(Detail_ItemIndex, item) != item) bSetInfo = false, readFromTop(*this);
  Detail_ItemUp = row.iItem_EquipType == int(enum_Item_EquipType::Equip) ? up : 0;
  Text_Name = items().GetItemName(item, false, Detail_ItemUp, false);
  Text_Name.textColor(items().GetItemColor(row.iItem_ItemRank, false));
  setOrHide(Text_Detail_DogamEff, gives);
  usable(Button_Type1_AchiveBtn, canRegister);
  explain();
}
void BookDetailCon::explain() {
  const std::string set = older::explainSet(*items().find(Detail_ItemIndex));
  Button_Type1_SetEff.shown(!set.empty());
  Button_Type1_SetEff.look(bSetInfo ? "button" : "button.plain");
  Text_Explain = bSetInfo ? set : older::explainItem(Detail_ItemIndex, Detail_ItemUp);
}
void BookDetailCon::ClickSetInfo() {
  bSetInfo = !bSetInfo;
  explain();
  readFromTop(*this);
  Taps::comesUp(Button_Type1_SetEff.object());  // a second tap would undo it
}

void BookDetailCon::ClickRegist() {
  const std::string name = items().find(Detail_ItemIndex)->strItem_Name;
  ask(*this, name + " 아이템을 도감에 등록하시겠습니까?\n도감 등록시 해당 아이템은 사라지며 복구할수 없습니다.",
      [this, item = Detail_ItemIndex] { regist(item); });
}
void BookDetailCon::ClickAcquireInfo() {
  constexpr int dropped = 1;
  const auto& row = *items().find(Detail_ItemIndex);
  const std::string ways = ItemMakeAcquireInfo::drawOrCraft(row);
  if (row.iItem_GetType & dropped || ways.empty())
    return older::window<ItemMakeAcquireInfo>().Open(Detail_ItemIndex, "아이템 획득처");
  tell(ways + " 에서 획득가능 합니다.");
}
void BookDetailCon::GoExchange() {
  if (!older::LevelLimitUICheck(older::marketLevel)) return;
  above<DogamUIContainer>(*this).Close();
  PlayUIManager::ExchangeUIOpen(items().find(Detail_ItemIndex)->strItem_Name);
}
