/*
 * Declares the recipe table: rows pairing a recipe with a cook index, and their loader.
 */
#pragma once
#include "data/TableRow.h"

struct _TextData_CookRecipe {
  int iRecipe_Index = 0, iCook_Index = 0;
};

struct TextData_CookRecipe {
  OrderedMap<int, _TextData_CookRecipe> m_dicTextData_CookRecipeInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_CookRecipe& GetTextData_CookRecipeInfo();
}
