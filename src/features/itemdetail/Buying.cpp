#include "core/Capacity.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "features/itemdetail/OtherRooms.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/UIManager.h"

bool shop::buy(int product) {
  const auto* row = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.find(product);
  if (!row) return false;
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(row->iNPCShop_ItemIndex);
  if (!item) {
    Log::error("아이템 인포에 없는 아이템 인덱스를 가르키는 npcshop 인덱스 : {} / {}", product,
               row->iNPCShop_ItemIndex);
    return false;
  }
  const Listed others = listedWith(product);
  const int allowed = GameMain::GetMaxNum_BaseOnLimit(product);
  const auto refuse = [](const char* text) { return toast(tr(text)), false; };
  if (allowed < 1) return refuse("UI.SHOP.ERROR.MSG.4");
  if (GameMain::GetMaxNum_BaseOnMoney(product, others.price) < 1) return refuse("SYSTEM.ERROR.NeedMoney");
  if (GameMain::GetMaxNum_BaseOnWeight(float(item->iItem_Weight), others.weight, true) < 1)
    return refuse("SYSTEM.ERROR.Heavy");

  if (item->iItem_OverlapMaxCnt < 2 || allowed == 1)
    listToBuy(product, 1);
  else
    UIManager::ConfirmWin_Calculator(
        Asker(*UIManager::instance).hears([](int count, int index, uint64_t) { listToBuy(index, count); }), product, 0,
        mostToBuy(product, others, true));
  return true;
}
