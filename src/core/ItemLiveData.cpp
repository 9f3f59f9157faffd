#include "core/ItemLiveData.h"

#include "core/Counts.h"
#include "core/Settings.h"
#include "core/Texts.h"
#include "data/items/TextData_FiveElement.h"
#include "data/items/TextData_ItemCreationInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_ItemReforge.h"
#include "data/items/TextData_RingWork.h"
#include "data/items/TextData_SpecialItemCreationInfo.h"
#include "engine/ui/Widget.h"

using GameMain::BitSplitter_Right;

namespace {
const _TextData_ItemInfo_New* rowOf(int index) { return TextDataHolder::GetTextData_ItemInfo().find(index); }
bool isSpecial(const _TextData_ItemInfo_New& row) { return row.CheckUniqueIndexUseSpecialTextData() == 1; }

enum ItemClass { Armour = 0, Weapon = 3, Accessory = 4 };
bool hasSockets(int itemClass) { return itemClass == Armour || itemClass == Weapon; }
bool hasOptions(int itemClass) { return hasSockets(itemClass) || itemClass == Accessory; }

int gemForce(uint32_t kind, int level) {
  const auto* gem = TextDataHolder::GetTextData_FiveElement().m_dicTextData_FiveElement.find(kind);
  if (!gem || level <= 0) return 0;
  if (size_t(level) <= gem->_LstValue.size()) return gem->_LstValue[size_t(level) - 1];
  Log::error("GemElement_Force Index Error{} / {}", gem->_LstValue.size(), level - 1);
  return 0;
}
}  // namespace

ItemLiveData_New ItemLiveData_New::from(const ::ItemInfo_New& received) {
  ItemLiveData_New item;
  item._ItemInfo_New = received;
  item.index = received.iIndex;
  item.unique = received.i64unique;
  item.qtx = countOf(received._ui32Count);
  item.boundType = received._i32BoundType != 0;
  item.delTimeStemp = received.endTimeStamp;
  item.itemLock = ::ItemLock(BitSplitter_Right(received.dwDetailTwo, 0, 1));
  item.durability = BitSplitter_Right(received.dwDetailTwo, 1, 12);
  item.reinforcement = int(BitSplitter_Right(received.dwDetailTwo, 13, 4));
  item._ForgeValue = int(BitSplitter_Right(received.dwDetailTwo, 17, 4));
  item._isoketValue = int(BitSplitter_Right(received._ui32Identity, 24, 2));
  item._iQuelity = int(BitSplitter_Right(received._ui32Identity, 26, 3));
  const uint32_t gems = item._ui32DetailThree = received._ui32DetailThree;

  const auto* row = rowOf(item.index);
  if (!row) return item;
  const int itemClass = TextDataHolder::GetTextData_ItemInfo().GetItemClassType(item.index);
  if (hasOptions(itemClass)) item.readOptions(received._ui32Identity, 0);
  if (row->iItem_DetailType == int(ItemDetailType::TOSHI))
    item.readRingWork(BitSplitter_Right(gems, 0, 8), int(BitSplitter_Right(gems, 8, 4)));
  if (!hasSockets(itemClass)) return item;

  int filled = 0;
  for (int socket = 0; socket < GetMaxGemSlot(); ++socket) {
    const uint32_t kind = BitSplitter_Right(gems, 10 * socket, 5);
    const int level = int(BitSplitter_Right(gems, 10 * socket + 5, 5));
    item.GemElement.push_back(kind);
    item.GemElement_Force_Rank.push_back(level - 1);
    item.GemElement_Force.push_back(gemForce(kind, level));
    item.GemBoundType.push_back(false);
    filled += kind != 0;
  }
  if (filled > item._isoketValue) Log::warning("소켓보다 오행구가 많다");
  return item;
}

ItemLiveData_New ItemLiveData_New::fromMail(int Newindex, uint32_t UporCount, const std::array<uint32_t, 4>& MailData) {
  ItemLiveData_New item{.index = Newindex, .qtx = int(UporCount), .boundType = MailData[3] != 0, .reinforcement = 1};
  item._iQuelity = int(BitSplitter_Right(MailData[0], 25, 3));
  item._ForgeValue = int(BitSplitter_Right(MailData[0], 28, 4));
  const auto* row = rowOf(Newindex);
  if (!row) return item;
  if (row->iItem_EquipType == int(enum_Item_EquipType::Equip)) std::swap(item.qtx, item.reinforcement);
  if (hasOptions(TextDataHolder::GetTextData_ItemInfo().GetItemClassType(Newindex))) item.readOptions(MailData[0], 1);
  if (row->iItem_DetailType == int(ItemDetailType::TOSHI))
    item.readRingWork(BitSplitter_Right(MailData[1], 13, 8), int(BitSplitter_Right(MailData[1], 21, 4)));
  return item;
}

// The server sends only an option's number among those of the item's kind.
void ItemLiveData_New::readOptions(uint32_t word, int firstBit) {
  const bool special = isSpecial(*rowOf(index));
  for (int slot = 0; slot < 3; ++slot) {
    const uint32_t type = UniqueEFfBit[size_t(slot)] = BitSplitter_Right(word, firstBit + 8 * slot, 8);
    int option = 0;
    if (special) {
      if (const auto* row =
              TextDataHolder::GetTextData_SpecialItemCreationInfo().GetData_WithFromServerUnique(index, type))
        option = row->_i32TransKey;
    } else if (const auto* row = TextDataHolder::GetTextData_ItemCreationInfo().GetData(index, 0, type)) {
      option = row->iTransIndex;
    }
    _Array_UniqueEffect.push_back(option);
  }
}

void ItemLiveData_New::changeOptions(uint32_t types) {
  _Array_UniqueEffect.clear();
  readOptions(types, 0);
}

void ItemLiveData_New::readRingWork(uint32_t element, int level) {
  _isoketValue = 0;
  const auto* work = TextDataHolder::GetTextData_RingWork().m_dicTextData_RingWork.find(element);
  const bool known = work && element != 0 && level > 0 && size_t(level) <= work->_Lst_Value.size();
  GemElement = {element};
  GemElement_Force_Rank = {level};
  GemElement_Force = {known ? work->_Lst_Value[size_t(level) - 1] : 0};
  GemBoundType = {false};
}

int ItemLiveData_New::GetCustumItemRank() const {
  const auto* item = rowOf(index);
  if (!item) return 1;
  if (!isSpecial(*item)) return item->iItem_ItemRank;
  return reinforcement <= 1 ? 1 : reinforcement < 4 ? 2 : reinforcement < 7 ? 3 : reinforcement < 10 ? 4 : 5;
}

std::string ItemLiveData_New::GetQulityStr(int quality) {
  static constexpr const char* names[] = {"Highest", "Upper", "Medium", "Lower", "Lower"};
  if (quality < 1 || quality > 5) return std::to_string(quality) + tr("UI.BASIC.GRADE");
  return tr(std::string("UI.Exchange.Item.Quality.") + names[quality - 1]);
}

void ItemLiveData_New::SetForgeEffet2(Widget& Name, Widget& Value, int iCurVal, const ItemLiveData_New& item,
                                      DictionaryType type) {
  const TextData_ItemReforge& table = TextDataHolder::GetTextData_ItemReforge();
  const auto* row = rowOf(item.index);
  const ReforgeData* data = row ? table.GetReforgeData(item.index, row->iItem_ItemRank, item._iQuelity) : nullptr;
  const bool known = data && type >= DictionaryType::First && type <= DictionaryType::Third;
  const int value = known ? table.GetReforgeData_Value(*data, iCurVal, type) : 0;
  const bool shows = known && (type == DictionaryType::First || value > 0);
  Name.shown(shows);
  Value.shown(shows);
  if (!shows) return;
  const StatFuntion::Item_GetStr_Diff stat(table.GetReforgeData_Stat(*data, type), value);
  Name = stat.GetKey_Str() + " ";
  Value = std::to_string(value) + (stat.IsNeedPerkey() ? "%" : "");
}
