#include "features/books/older/BookEntries.h"

#include "core/Collections.h"
#include "data/books/TextData_CollectionInfo.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"

namespace {
const TextData_ItemDogam& book() { return TextDataHolder::GetTextData_ItemDogam(); }

// The older numbers of what an entry can give. A stat that has no older word keeps its own, below 0.
int olderEffect(int stat) {
  using enum Item_Option;
  static const std::map<Item_Option, int> effects = {{ITO_MELEE_ATTACK, 5},
                                                     {ITO_RANGED_ATTACK, 6},
                                                     {ITO_SORCERY_ATTACK, 7},
                                                     {ITO_MELEE_DEF, 8},
                                                     {ITO_SORCERY_DEF, 9},
                                                     {ITO_ADD_HP, 10},
                                                     {ITO_ADD_MP, 11},
                                                     {ITO_ADD_HP_RECOVERY, 12},
                                                     {ITO_ADD_MP_RECOVERY, 13},
                                                     {ITO_MELEE_DAMAGE, 16},
                                                     {ITO_ADD_MASS, 17},
                                                     {ITO_MP_CONSUMPTION_REDUCTION, 18},
                                                     {ITO_MELEE_SKILL_DAMAGE, 19},
                                                     {ITO_MELEE_DEFENSE_IGNORE, 20},
                                                     {ITO_SORCERY_DEFENSE_IGNORE, 21},
                                                     {ITO_RANGED_DEF, 27},
                                                     {ITO_RANGED_DEFENSE_IGNORE, 28},
                                                     {ITO_ADD_ATTACK_SPEED, 62},
                                                     {ITO_MISS, 63},
                                                     {ITO_EXP_UP, 64},
                                                     {ITO_COIN_UP, 66},
                                                     {ITO_WARP_DISCOUNT, 69},
                                                     {ITO_CRITICAL_PERSENT, 70},
                                                     {ITO_WalkSpeed, 78}};
  const auto known = effects.find(Item_Option(stat));
  return known == effects.end() ? -stat : known->second;
}
}  // namespace

int older::bookKind(int item) {
  enum { OfArmour = 0, OfWeapons = 3, OfJewellery = 4 };
  switch (items().GetItemClassType(item)) {
    case OfWeapons: return Weapons;
    case OfArmour: return Armour;
    case OfJewellery: return Jewellery;
    default: return bookKinds;
  }
}
OrderedMap<int, _TextData_DogamInfo> older::bookEntries() {
  OrderedMap<int, _TextData_DogamInfo> all;
  for (const auto& [index, entry] : book().dic_ItemDogam)
    if (const auto* const item = items().find(entry.iItemIndex))
      all[index] = {.iDogam_Kind = bookKind(entry.iItemIndex),
                    .iDogam_Job = item->iItem_Job,
                    .iDogam_ItemID = entry.iItemIndex,
                    .iDogam_Effect = olderEffect(entry.iAbility),
                    .iDogam_EffectVar = entry.iStat};
  return all;
}
void older::readBook() {
  GameMain::ListDogamAttain.clear();
  GameMain::ListDogamRegisterable.clear();
  for (const auto& [index, entry] : book().dic_ItemDogam) {
    if (book().dic_AttainDogam.get(index))
      GameMain::ListDogamAttain.push_back(index);
    else if (holds(book().list_CanRegist_DogamItemIndex, entry.iItemIndex))
      GameMain::ListDogamRegisterable.push_back(index);
  }
}
std::string older::effectText(int effect, int value) {
  return effect < 0 ? items().GetStatData(-effect, value)
                    : TextDataHolder::GetTextData_DogamInfo().GetDogamEffString(effect, value);
}
std::string older::collectionText(int stat, int value) {
  using enum Item_Option;
  static const std::map<Item_Option, int> captions = {
      {ITO_ADD_HP, 1},        {ITO_ADD_MP, 2},           {ITO_ADD_MASS, 3},        {ITO_MELEE_ATTACK, 4},
      {ITO_RANGED_ATTACK, 5}, {ITO_SORCERY_ATTACK, 6},   {ITO_MELEE_DEF, 7},       {ITO_SORCERY_DEF, 8},
      {ITO_EXP_UP, 51},       {ITO_ADD_HP_RECOVERY, 52}, {ITO_ADD_MP_RECOVERY, 53}};
  const auto known = captions.find(Item_Option(stat));
  return known == captions.end()
             ? items().GetStatData(stat, value)
             : fmt::format("{}+{}", TextDataHolder::GetTextData_CollectionInfo().GetStatName(known->second), value);
}
