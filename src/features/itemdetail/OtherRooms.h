#pragma once
#include "core/Hook.h"
#include "ui/dialogs/Opener.h"

// What an item's buttons ask of shops, workshops and the exchange.
namespace UIManager {
inline Opener<void(int item)> showRecipeOf{enum_UICon::UICon_Make, "the recipe of an item"};
inline Opener<void(int item)> searchInExchange{enum_UICon::UICon_Exchange, "UICon_Exchange.Serch_Item_Index"};
}  // namespace UIManager

namespace shop {
inline Hook<bool(int item)> takes{"UICon_Store: does it buy such an item?"};
inline Hook<void(uint64_t unique, int count)> listToSell{"UICon_Store.DeadItemAdd"};
inline Hook<void()> buyChosen{"DetailButton_Buy_From_Shop"};
}  // namespace shop
