#include "features/crafting/older/OlderRecipes.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "features/crafting/Recipes.h"

namespace {
using enum ItemDetailType;
using Tabs = std::vector<older::DetailTab>;
const Tabs tabs[] = {{{"한손검", {SWORD}}, {"활", {BOW}}, {"부채", {FAN}}, {"창", {MONK, GUN, FIST, Needle}}},
                     {{"투구", {CAP}}, {"상의", {TOP}}, {"하의", {BOTTOM}}, {"신발", {SHOES}}, {"방패", {SHIELD}}},
                     {{"목걸이", {NECKLACE}},
                      {"팔찌", {BRACELET}},
                      {"반지", {RING}},
                      {"허리띠", {BELT}, false},
                      {"어깨 보호구", {PAULDRONS}, false},
                      {"장갑", {GLOVES}, false},
                      {"노리개", {NORIGAE}, false},
                      {"팔토시", {TOSHI}, false}},
                     {{"제작 재료", {Material_Item, Product_Item}},
                      {"상자", {Random_Box, Package_Item, SelectBox, SummonBox}},
                      {"기능성", {Teleport_Charm, Special_Charm, TransForm_Charm, DungeonCharge, DungeonCountCharge}},
                      {"정제수", {EnchantStorn_Whepone, EnchantStorn_Element, EnchantStorn_Ring, ReforgeStone}},
                      {"기타", {}}},
                     {{"무기", {}},
                      {"방어구", {}},
                      {"장신구", {}},
                      {"기타", {Event_Buff, Event_Event, EventItem_Exchange, EventItem_Draw, EventItem_DrawPrize}}}};

std::pair<int, int> placeOf(ItemDetailType type) {  // main and detail tab
  for (size_t main = 0; main < std::size(tabs); ++main)
    for (size_t detail = 0; detail < tabs[main].size(); ++detail)
      if (holds(tabs[main][detail].lists, type)) return {int(main), int(detail)};
  return {3, 4};  // among all other things
}
}  // namespace

const std::vector<older::DetailTab>& older::detailTabs(int mainTab) { return tabs[mainTab]; }

OrderedMap<int, _TextData_ItemMakeInfo> older::recipes() {
  OrderedMap<int, _TextData_ItemMakeInfo> all;
  for (const auto& [item, recipe] :
       TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_To_ItemIndex) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item);
    if (!row || recipe->iMakeItem_Type == crafting::cooking) continue;
    constexpr int millionths = 1'000'000 / alwaysSucceeds;
    const auto [mainTab, detailTab] = placeOf(ItemDetailType(row->iItem_DetailType));
    _TextData_ItemMakeInfo& its = all[item];
    its = {.iItemMake_Index = recipe->iMakeItem_Index,
           .iItemMake_Tab = mainTab,
           .iItemMake_Upgrade = recipe->iMakeItem_SuccessLevel,
           .iItemMake_DetailType = row->iItem_DetailType,
           .NeedCoin = recipe->iMakeItem_Goods,
           .SucPer = (recipe->iMakeItem_SuccessRate + recipe->iMakeItem_GreatSuccessRate) / millionths,
           .iItemMake_DetailTab = detailTab};
    for (size_t place = 0; place < recipe->dic_MakeItemList.size(); ++place) {
      const auto needed = crafting::material(*recipe, place, recipe->dic_MakeItemList[place].begin()->first);
      ItemMakeMaterial& material = its.dicItem_Material[needed.item];  // it may be asked for twice
      material.iCnt += needed.byLevel ? 1 : needed.value;
      if (needed.byLevel) material.iUp = needed.value;
    }
  }
  return all;
}
