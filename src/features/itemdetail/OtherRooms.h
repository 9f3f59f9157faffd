#pragma once
#include <optional>

#include "core/Shops.h"
#include "ui/dialogs/Opener.h"

class ItemDetailCon_Base;

// What an item's buttons ask of shops, workshops and the exchange.
namespace UIManager {
inline Opener<void(int item)> showRecipeOf{enum_UICon::UICon_Make, "the recipe of an item"};
inline Opener<void(int item)> searchInExchange{enum_UICon::UICon_Exchange, "UICon_Exchange.Serch_Item_Index"};
// One of the upgrade screen's main tabs with this item in it.
enum class UpgradeTab { First = -1, StatChange = 2, Ring_Enchant = 3, Reforge = 4 };
inline Opener<void(UpgradeTab tab, uint64_t unique)> upgradeOn{enum_UICon::UICon_Upgrade, "UICon_Upgrade.ClickMainTap"};
}  // namespace UIManager

// The store's side: what it lists to be bought and sold.
namespace shop {
bool takes(int item);                   // does the trader whose store is open buy such an item?
void sell(uint64_t unique);             // lists one, or as many as the player says
void sell(uint64_t unique, int count);  // lists so many in place of those before
void listToBuy(int product, int count);
int chosenProduct();             // whose detail is open
Listed listedWith(int product);  // what is to be bought already, in the same currency

// Lists one of a product, or as many as the player says, as far as limit, money and weight go; or tells him why not.
// For the detail's button, a second tap on the product, and the row's own button. False: he was refused.
bool buy(int product);
}  // namespace shop

// The exchange's part of the panel: it fills itself and knows the listing that it shows.
namespace exchange {
struct Listing {
  uint32_t product = 0;
  int state = 0;  // 0: still on sale
};
std::optional<Listing> listingOf(const ItemDetailCon_Base& panel);
void showPrices(ItemDetailCon_Base& panel);
void buy(ItemDetailCon_Base& panel);
void takeBack(uint32_t product);
}  // namespace exchange
