#include "features/exchange/older/ExchangeDetailUIContainer.h"

#include "core/Items.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "engine/scene/Follow.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/items/ItemTexts.h"

namespace {
// Their explanation says all that they do.
bool hasEffects(const _TextData_ItemInfo_New& row) {
  using enum ItemDetailType;
  constexpr ItemDetailType without[] = {STATGAINER_PERMANENT, STATGAINER, SkillUpgrade, FiveGem, Skill_Book, ETC,
                                        Product_Item,         Coin,       Food,         Recipe,  Food_Make};
  return !holds(without, ItemDetailType(row.iItem_DetailType));
}
std::string explain(const ItemLiveData_New& item, const _TextData_ItemInfo_New& row) {
  std::string text = row.GetExplain() + "\n";
  if (row.iItem_EquipType != int(enum_Item_EquipType::Equip))
    text += fmt::format("[개수] : {}\n", item.qtx);
  else if (item.durability > 0)
    text += fmt::format("[내구도] : {}\n", item.durability);
  std::vector<std::string> effects;
  if (hasEffects(row))
    for (const ui::ItemEffect& one : ui::itemEffects(item)) effects.push_back(one.stat + " " + one.value);
  return effects.empty() ? text : text + fmt::format("[효과] : {}\n", fmt::join(effects, ", "));
}
}  // namespace

void ExchangeDetailUIContainer::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { showPrice(Text_TotalDia, price_, GameMain::rubies); });
}
void ExchangeDetailUIContainer::DetailOpen(uint64_t unique) {
  const GameMain::Owned own = GameMain::owned(unique);
  unique_ = unique, product_ = 0;
  if (own) return SetDetail(*own.item, 0);
  Log::log("dicExchangeMyItem Error : 없는아이템..");
  Close();
}
void ExchangeDetailUIContainer::DetailOpen(const ExchangeItemData_New* offer) {
  if (!offer) {
    Log::log("dicExchangeItem Error : 없는아이템..");
    return Close();
  }
  unique_ = 0, product_ = offer->m_ProductID;
  SetDetail(offer->livedata, offer->m_Price);
}
void ExchangeDetailUIContainer::SetDetail(const ItemLiveData_New& item, uint32_t price) {
  const auto* const row = items().find(item.index);
  if (!row) return Close();
  object().show();
  price_ = price;
  ItemIcon->SetItemIcon(&item, ::ItemIcon::Nothing, false);
  Text_Name = exchange::nameOf(item);
  Text_Explain = explain(item, *row);
  PriceCon.shown(price > 0);
  showPrice(Text_TotalDia, price, GameMain::rubies);
  const bool counted = row->iItem_EquipType != int(enum_Item_EquipType::Equip) && item.qtx > 0;
  setOrHide(Text_EachDia, counted ? fmt::format("(개당판매금액 : {})", grouped(price / uint32_t(item.qtx))) : "");
  Text_ExchangeBtn = price > 0 ? "구매" : "판매등록";
  readFromTop(*this);
}

void ExchangeDetailUIContainer::ClickExchangeBtn() {
  if (price_ == 0)
    return olderDialog<ConfirmManager2>().SetConfirm_Exchange(
        unique_, Asker(*this).hears([this, unique = unique_](bool confirmed, int cnt, int price) {
          if (confirmed) ExchangeRegist(unique, cnt, price);
        }));
  olderDialog<ConfirmManager>().SetConfirm_Cost(1, "구입 가격", price_, GameMain::rubies,
                                                Asker(*this).hears([product = product_](bool confirmed) {
                                                  if (confirmed) exchange::trade(exchange::buying(product, {}));
                                                }),
                                                "해당 아이템을 구입하시겠습니까?", "보유 다이아", CostType::Dia);
}
void ExchangeDetailUIContainer::ExchangeRegist(uint64_t unique, int cnt, int price) {
  if (const ItemLiveData_New* const item = GameMain::inventoryItems_New.find(unique))
    exchange::trade({.m_iType = int(TradeType::List),
                     .m_iItemIndex = item->index,
                     .u64ItemUnique = unique,
                     .m_itemCount = cnt,
                     .m_Price = uint32_t(price)});
}
