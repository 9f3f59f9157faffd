#include "features/crafting/Recipes.h"

#include "core/Capacity.h"
#include "core/DEFINE.h"
#include "core/Items.h"
#include "data/items/TextData_CookRecipe.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/crafting/UICon_Make.h"
#include "features/crafting/older/ItemMakeUIContainer.h"
#include "features/crafting/older/UICon_Confirm_MakeGauge.h"
#include "net/Handler.h"
#include "net/packets/Crafting.h"
#include "ui/Helpers.h"
#include "ui/framework/OlderWindows.h"

State<OrderedMap<int, bool>> GameMain::cookRecipeList = fresh;

namespace {
const auto& recipes() { return TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New; }
}  // namespace

const crafting::Recipe* crafting::recipe(int number) { return recipes().find(number); }
const crafting::Recipe* crafting::recipeFor(int item) {
  if (const auto* first =
          TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_To_ItemIndex.find(item))
    return *first;
  for (const auto& [number, recipe] : recipes())
    if (recipe.iMakeItem_GreatSuccessIndex == item) return &recipe;
  return nullptr;
}

crafting::Material crafting::material(const Recipe& recipe, size_t place, int item) {
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item);
  return {item, recipe.dic_MakeItemList.at(place).get(item),
          row && row->iItem_EquipType == int(enum_Item_EquipType::Equip)};
}
bool crafting::fits(const Material& material, const ItemLiveData_New& item) {
  return item.index == material.item && item.itemLock == ItemLock::UnLock && !GameMain::IsEquiped(item.unique, true) &&
         (!material.byLevel || item.reinforcement == material.value);
}
int crafting::enoughFor(const Material& material) {
  int held = 0;
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    if (fits(material, item)) held += material.byLevel ? 1 : item.qtx;
  return material.byLevel ? held : held / std::max(material.value, 1);
}
bool crafting::canMake(const Recipe& recipe) {
  for (size_t place = 0; place < recipe.dic_MakeItemList.size(); ++place) {
    const auto& serving = recipe.dic_MakeItemList[place];
    if (std::none_of(serving.begin(), serving.end(),
                     [&](const auto& one) { return enoughFor(material(recipe, place, one.first)) > 0; }))
      return false;
  }
  return true;
}
bool crafting::isTooHeavy(int item, int pieces) {
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item);
  return row && GameMain::GetInvenWeight(row->iItem_Weight * pieces) * 100 > DEFINE::WeightLimit;
}
const char* crafting::noRoomFor(int item, int pieces) {
  if (!GameMain::CheckItemUseInventoryCnt_New(item, pieces)) return "SYSTEM.ERROR.BuyError_1";
  return isTooHeavy(item, pieces) ? "UI.MAKE.ERROR.MSG1" : nullptr;
}

void GameMain::CookRecipeFix(int index, bool open) {
  for (const auto& [number, scroll] : TextDataHolder::GetTextData_CookRecipeInfo().m_dicTextData_CookRecipeInfo)
    if (scroll.iCook_Index == index) return void(cookRecipeList.set(scroll.iRecipe_Index, open));
}

void NetworkMain::ItemMake(int idx, int cnt, std::span<const int> Material_List) {
  CP_Make_Item order{.iIndex = idx, .iCount = cnt};
  std::copy_n(Material_List.begin(), std::min(Material_List.size(), crafting::mostKinds),
              order._i32MaterialIndex.begin());
  Log::log("CM_MAKE_ITEM : {} / {} / {}", idx, cnt, fmt::join(Material_List, "/"));
  request(UILock::ItemMake, order);
}

namespace {
void tellOlder(ItemMakeUIContainer& workshop, const SP_Make_Item& made) {
  const crafting::Recipe* recipe = crafting::recipe(made.iIndex);
  const auto count = [](int told) { return std::clamp(told, 0, ItemMakeResultContainer::most); };
  const int great = count(made._i32PerpectCount), good = great + count(made._i32SuccessCount);
  if (recipe)
    workshop.ItemMakeNetworkResult(recipe->iMakeItem_SuccessIndex, good + count(made._i32FailCount), good, great);
}
void ReceiveMakeItem(const SP_Make_Item& MakeItem) {
  if (failed(MakeItem.iResult)) return;
  if (auto* gauge = shown<UICon_Confirm_MakeGauge>())
    return gauge->ItemMakeNetworkResult(MakeItem.iIndex, MakeItem._i32SuccessCount, MakeItem._i32FailCount,
                                        MakeItem._i32PerpectCount);
  if (auto* older = older::shown<ItemMakeUIContainer>()) return tellOlder(*older, MakeItem);
  if (auto* screen = shown<UICon_Make>())
    screen->ItemMakeResultProcess({.recipe = MakeItem.iIndex,
                                   .great = MakeItem._i32PerpectCount,
                                   .good = MakeItem._i32SuccessCount,
                                   .failed = MakeItem._i32FailCount});
}
const net::Reply onMade(ReceiveMakeItem);
}  // namespace
