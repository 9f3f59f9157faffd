#include "features/upgrade/older/Materials.h"

#include "core/PlayerState.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"

namespace {
using enum MainItemIndex;

bool is(const _TextData_ItemInfo_New& row, MainItemIndex what) {
  constexpr int byOne = 1, byTwo = 2;
  const bool stone = ItemDetailType(row.iItem_DetailType) == ItemDetailType::EnchantStorn_Whepone;
  switch (what) {
    case Hyuncheol: return stone && row.iSpecialIndex == byOne;
    case JinHyuncheol: return stone && row.iSpecialIndex == byTwo;
    case CheongGangseog: return row.iItem_Index == items()._iEnchantCashIndex;
    case DownHyuncheol: return upgrades::isEnchantStone(row) && row.iSpecialIndex == upgrades::lowers;
    case LuckyCharm: return row.iItem_Index == items()._iEnchantLuckyItemIndex;
    default: return false;
  }
}
int indexOf(MainItemIndex what) {  // also where the player has none
  if (const GameMain::Owned one = older::held(what)) return one.item->index;
  if (what == CheongGangseog) return items()._iEnchantCashIndex;
  if (what == LuckyCharm) return items()._iEnchantLuckyItemIndex;
  for (const auto& [index, row] : items().m_dicTextData_ItemInfoEnchant)
    if (is(*row, what)) return index;
  return 0;
}
}  // namespace

GameMain::Owned older::held(MainItemIndex what) {
  for (const uint64_t unique : GameMain::inventoryItems_New.keys())
    if (const GameMain::Owned one = GameMain::owned(unique);
        one && one.item->itemLock == ItemLock::UnLock && is(*one.row, what))
      return one;
  return {};
}
int older::countOf(MainItemIndex what) {
  const GameMain::Owned one = held(what);
  return one ? one.item->qtx : 0;
}
std::string older::lacks(MainItemIndex what) {
  const char* const name = what == Hyuncheol        ? "현철"
                           : what == JinHyuncheol   ? "진현철"
                           : what == CheongGangseog ? "청강석"
                                                    : "행운의 부적";
  return std::string(name) + "이 부족합니다.";
}

bool older::isCash(const GameMain::Owned& item) {
  constexpr int cashGrade = 0;
  return item && item.row->iItem_ItemRank == cashGrade;
}
int older::highestStep(bool cash) {
  return std::min(int(cash ? GameMain::CashEnchantMax : GameMain::ItemEnchantMax), upgrades::highest);
}
const _TextData_ItemEnchantInfo_New* older::nextStep(const GameMain::Owned& item, MainItemIndex with) {
  const auto* const stone = items().find(indexOf(with));
  return item && stone ? upgrades::stepTo(item.item->reinforcement + 1, item, stone->iSpecialIndex) : nullptr;
}
int older::safeLevel(const GameMain::Owned& item, MainItemIndex with) {
  const GameMain::Owned stone = held(with);
  int level = 0;
  while (item && stone && level < highestStep(isCash(item))) {
    const auto* step = upgrades::stepTo(level + 1, item, stone.row->iSpecialIndex);
    if (!step || int64_t(step->iEnchant_Per_Up) + step->iEnchant_Per_Perfect < step->certain) break;
    ++level;
  }
  return level;
}

void MaterialSlot::show(MainItemIndex what, State state) {
  ItemIcon->SetItemIcon(indexOf(what), false, 0);
  Text_MatCnt = older::countOf(what);
  CheckMark.shown(state == Chosen);
  Image_InActive.shown(state == Closed || state == Lacking);
  Image_Lack.shown(state == Lacking);
}
