#include "features/cashshop/Control_Storage.h"

#include "features/cashshop/CashShopMessages.h"
#include "ui/Helpers.h"

namespace {
TextData_CashShop& catalogue() { return TextDataHolder::GetTextData_CashShop(); }
}  // namespace

void ListItem_CashShopLocker::ClickItemGain() { above<Control_Storage>(*this).ItemGain(uint32_t(DataKey)); }

void Control_Storage::onBuilt() {
  InfinitScroll.fill([](ListItem_CashShopLocker& row, int place) {
    row.DataKey = catalogue().dic_StorageProduct.keys().at(size_t(place));
    const _TextData_CashShop* product = catalogue().StorageData_Return(uint32_t(row.DataKey));
    row.Text_Name = product ? product->strCashShop_Name : "";
    row.Text_Time = product ? tr("UI.CASHSHOP.TIME.MSG.1") : "";
    row.Image_Icon.sprite(product ? product->strCashShop_Sprite : "");
  });
}
void Control_Storage::SetLockerList() {
  const size_t count = catalogue().dic_StorageProduct.size();
  InfinitScroll.keep(count);
  _Obj_NoneList.shown(count == 0);
  usable(Button_Type1_AllGain, count != 0);
  Text_All = fmt::format("{} {}{}", tr("SYSTEM.BASIC.ALL"), count, tr("SYSTEM.BASIC.TYPE.CNT.1"));
}
void Control_Storage::ItemGain(uint32_t unique) {
  if (catalogue().StorageData_Find(unique)) NetworkMain::CashShopLockerOut(unique, ItemGainType::Single);
}
void Control_Storage::AllItemGain() {
  if (!catalogue().StorageData_Empty()) NetworkMain::CashShopLockerOut(0, ItemGainType::All);
}
