/*
 * Loads the cook recipes, keyed by recipe index, with the cook index that belongs to each.
 */
#include "data/items/TextData_CookRecipe.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_CookRecipe", TextData_CookRecipe, GetTextData_CookRecipeInfo)

bool TextData_CookRecipe::ReadTextData(const Asset& asset) {
  constexpr int notARecipe = 1001;
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_CookRecipe x;
    r >> x.iRecipe_Index;
    // Leaves before the second column is read, so row 1001 never reaches the map.
    if (x.iRecipe_Index == notARecipe) return;
    r >> x.iCook_Index;
    r.add(m_dicTextData_CookRecipeInfo, x.iRecipe_Index, std::move(x));
  });
}
