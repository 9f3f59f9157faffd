// What the item table answers about the player: where the character is, what works on it, what it owns.
#include "core/ItemLiveData.h"
#include "core/PlayerState.h"
#include "core/TableHooks.h"
#include "core/TextColors.h"
#include "data/items/TextData_ItemInfo.h"

namespace {
// False also when there is no map info for the current index, so castle-only items count as
// unusable then.
bool onCastleMap() {
  constexpr int castleMap = 3;
  const auto map = field::GetMapInfo(GameMain::MyMapIndex);
  return map && map->MapType == castleMap;
}

// The item whose buff is in this group; none when there is no such buff.
std::optional<int> itemOfGroup(int group) {
  // With several buffs in one group, the first that ItemBuffs yields wins.
  for (const auto& [item, itsGroup] : field::ItemBuffs())
    if (itsGroup == group) return item;
  return {};
}
}  // namespace

bool TextData_ItemInfo::IsCanCastlePotion(int iItemIndex) const {
  constexpr int castlePotion = 1;
  const auto* item = find(iItemIndex);
  // Only items whose iSpecialIndex is 1 depend on the map; other known items pass anywhere, and an
  // unknown item never does.
  return item && (item->iSpecialIndex != castlePotion || onCastleMap());
}

bool TextData_ItemInfo::IsCanCastleBuffItem(int iItemIndex) const {
  const auto* item = find(iItemIndex);
  if (!item) return false;
  const enum_CastleItemBuff buff{item->iSpecialIndex};
  // Works like IsCanCastlePotion, but two special values are tied to the castle map.
  return (buff != enum_CastleItemBuff::Attack && buff != enum_CastleItemBuff::Defense) || onCastleMap();
}

bool TextData_ItemInfo::OverLapIndexCheckBuff(int index) const {
  const auto buffs = field::ItemBuffs();
  // An index missing from the item table gives false even if a buff carries it.
  return find(index) && std::any_of(buffs.begin(), buffs.end(), [&](const auto& buff) { return buff.first == index; });
}

bool TextData_ItemInfo::OverLapBuffGroupNumCheck(int index) const {
  const auto* item = find(index);
  // Group 0 means no group and never overlaps. The last operand tests whether an item was found,
  // not whether its index is nonzero.
  return item && item->iOverLabGroupNum != 0 && itemOfGroup(item->iOverLabGroupNum);
}

// Returns the index of the item whose buff holds the group, not the group number; -1 when there is
// none. OverLapBuffIndexReceive does the same lookup but answers 0.
int TextData_ItemInfo::OverLapBuffGroupNumber(int index) const {
  const auto* item = find(index);
  return item ? itemOfGroup(item->iOverLabGroupNum).value_or(-1) : -1;
}

int TextData_ItemInfo::OverLapBuffIndexReceive(int index) const {
  const auto* item = find(index);
  return item ? itemOfGroup(item->iOverLabGroupNum).value_or(0) : 0;
}

// Forgets the buff that now holds the group of the given item, which may come from another item.
// With no such buff, 0 is passed on.
void TextData_ItemInfo::OverLapBuffIndexChange(int index) { field::ForgetItemBuff(OverLapBuffIndexReceive(index)); }

// True when a buff of the same detail type but a strictly higher grade is running; an equal grade
// doesn't count. Buffs whose item isn't in the table are passed over.
bool TextData_ItemInfo::BuffRankCheck(int index) const {
  const auto* item = find(index);
  if (!item) return false;
  for (const auto& [other, group] : field::ItemBuffs())
    if (const auto* active = find(other);
        active && active->iItem_DetailType == item->iItem_DetailType && active->iItem_ItemRank > item->iItem_ItemRank)
      return true;
  return false;
}

// Counterpart of OverLapBuffGroupNumCheck for the buffs in field::ShortBuffs, with the same rule
// for group 0.
bool TextData_ItemInfo::OverLapGroupNumCheck(int index) const {
  const auto* item = find(index);
  if (!item || item->iOverLabGroupNum == 0) return false;
  const auto buffs = field::ShortBuffs();
  return std::any_of(buffs.begin(), buffs.end(),
                     [&](const auto& buff) { return buff.second == item->iOverLabGroupNum; });
}

void TextData_ItemInfo::FindUseQuickSlot(uint64_t unique, int iGroupNum) { hud::FindUseQuickSlot(unique, iGroupNum); }

Color TextData_ItemInfo::GetColorWithRank(int _Rank) const {
  return UIManager::GetColorByHexadecimal(UIManager::Get_enum_TextColor(UIManager::Get_enum_TextColor_Rank(_Rank)));
}

// Takes its hex colour from UIManager, as GetColorWithRank does, and not from the table behind
// GetItemHexColorCodes.
std::string TextData_ItemInfo::GetColorBaseOnItemRank(int _index) const {
  const auto* item = find(_index);
  if (!item) return {};
  return "<color=" + UIManager::Get_enum_TextColor(UIManager::Get_enum_TextColor_Rank(item->iItem_ItemRank)) + ">";
}

std::string TextData_ItemInfo::GetTextBackGround_SpriteString_(const ItemLiveData_New& LData) const {
  return GetBackGround_SpriteString_Rank(LData.GetCustumItemRank());
}

// Starts from the stats for index, quality and reinforcement, then adds the HitRate of this one
// item, if asked and if it is worn at location 6.
TextData_ItemInfo::StatMap TextData_ItemInfo::GetItem_StatDiff_New(const ItemLiveData_New& livedata,
                                                                   bool AddHitrate) const {
  constexpr int hitRateLoc = 6, stat = int(Item_Option::ITO_Avoid);
  StatMap stats = GetItem_StatDiff_New(livedata.index, livedata._iQuelity, livedata.reinforcement);
  const auto* item = find(livedata.index);
  if (!AddHitrate || !item || item->iItem_EquipLoc != hitRateLoc) return stats;
  // The stat may already be there, so the amount is merged into that entry; a new entry is made
  // only when none exists.
  if (auto* known = stats.find(stat))
    known->AddStat(livedata.HitRate);
  else
    stats.add(stat, {stat, livedata.HitRate, 0});
  return stats;
}
