#include "ui/items/UICon_MiniInven.h"

#include "core/Items.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "data/companions/TextData_SinSeongInfo.h"
#include "data/growth/TextData_RelicPartsInfo.h"
#include "data/items/TextData_DoonGapJadeInfo.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_ItemMakeInfo_New.h"
#include "data/items/TextData_TranscendenceItemInfo.h"
#include "engine/base/Lists.h"
#include "ui/Helpers.h"
#include "world/sound/SoundService.h"

WINDOW(UICon_MiniInven, UICon_MiniInven, Small, UIHigh, 0)

namespace {
using Row = _TextData_ItemInfo_New;
bool equips(const Row& row) { return row.iItem_EquipType == int(enum_Item_EquipType::Equip); }

template <class Fits>
std::vector<uint64_t> held(Fits fits) {
  std::vector<uint64_t> found;
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    if (const Row* row = items().find(item.index); row && fits(item, *row)) found.push_back(unique);
  return found;
}
// What is worn or locked isn't given away.
bool isFree(const ItemLiveData_New& item) {
  return item.itemLock == ItemLock::UnLock && !GameMain::IsEquiped(item.unique, true);
}

std::vector<std::string> enchantLines(const Row& row, bool ofEquipment) {
  constexpr int degrades = 7;
  const bool down = row.iSpecialIndex == degrades;
  const auto* step = ofEquipment ? TextDataHolder::GetTextData_ItemEnchantInfo().GetTextData(
                                       row.iItem_Index, row.iItem_ItemRank + down, 1)
                                 : nullptr;
  const bool perfect = step && step->iEnchant_Per_Perfect != 0;
  return {perfect               ? "강화 단계 증가 +1 ~ 2"
          : ofEquipment && down ? "강화 단계 감소 -1"
                                : "강화 단계 증가 +1",
          "", "소모 개수: 1"};
}
std::vector<std::string> engraveLines(const Row& row) {
  const auto lines = [](const auto* info) -> std::vector<std::string> {
    if (!info) return {};
    return {fmt::format("부여 효과 : {} ~ {}", info->iEnchantCountMin, info->iEnchantCountMax),
            fmt::format("소모 개수 : {}", info->EnchantLockList.empty() ? 0 : info->EnchantLockList[0]),
            fmt::format("최대 잠금 횟수 : {}", info->iMaxLockCount)};
  };
  const auto* beasts = TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo.find(row.iItem_Index);
  return beasts
             ? lines(beasts)
             : lines(TextDataHolder::GetTextData_DoonGapJadeInfo().m_dicTextData_DoongapJadeInfo.find(row.iItem_Index));
}
}  // namespace

void ListItem_MiniInven::ClickListItem() { above<UICon>(*this).ClickListItem(object()); }

void UICon_MiniInven::onBuilt() {
  _infinitScroll.fill([this](ListItem_MiniInven& cell, int i) {
    const size_t place = size_t(i), owned = offer_.owned.size();
    const ItemLiveData_New* item = place < owned ? GameMain::inventoryItems_New.find(offer_.owned[place]) : nullptr;
    if (item)
      cell._ItemIcon->SetItemIcon(*item, enum_ItemIcon_Type::Equip);
    else
      cell._ItemIcon->SetItemIcon(place < owned ? 0 : offer_.missing.at(place - owned), false, 0);
    const Row* row = cell._ItemIcon->itemInfo;
    cell._Text_ItemName = row ? row->GetName(item && item->boundType) : "";
    cell._Image_Blur.shown(!item);
    cell._Image_Lock.hide();
    cell._Image_Selected.shown(item && item->unique == offer_.selected);
    const std::vector<std::string> lines = row && offer_.explains ? offer_.explains(*row) : std::vector<std::string>{};
    cell._Obj_ItemExplain.shown(!lines.empty());
    Widget* texts[] = {&cell._Text_ItemStats, &cell._Text_Count, &cell._Text_MaxLock};
    for (size_t n = 0; n < lines.size(); ++n) setOrHide(*texts[n], lines[n]);
  });
}

// Sorted by what they are; the only one is chosen already, but for the player's word.
void UICon_MiniInven::offer(Offer offer, Chosen chosen) {
  if (offer.owned.empty() && offer.missing.empty()) {
    Log::log("Count == 0");
    if (!activeSelf()) GameMain::SoundEffect("Sound_UI_Cancle", false, true);  // his tap is answered all the same
    return Close();
  }
  if (!offer.asInBag)
    std::stable_sort(offer.owned.begin(), offer.owned.end(), [](uint64_t a, uint64_t b) {
      return GameMain::inventoryItems_New.get(a).index < GameMain::inventoryItems_New.get(b).index;
    });
  if (!activeSelf()) Open();
  offer_ = std::move(offer);
  chosen_ = std::move(chosen);
  Window.object().placement =
      offer_.place == Offer::Beside ? Placement{.pivot = {0, 1}, .position = {222, 340}} : Placement{};
  Window.object().placement.size = offer_.place == Offer::Broad ? Vec2{700, 600} : Vec2{560, 640};
  _Text_Title = tr(offer_.title);
  _infinitScroll.count(offer_.owned.size() + offer_.missing.size());
  select(offer_.owned.size() == 1 ? offer_.owned[0] : offer_.selected);
}
void UICon_MiniInven::materials(Offer offer, const std::vector<int>& fitting, Chosen chosen) {
  std::set<int> offered;  // one of another level doesn't count
  for (uint64_t unique : offer.owned) offered.insert(GameMain::inventoryItems_New.get(unique).index);
  for (int index : fitting)
    if (!offered.contains(index) && items().find(index)) offer.missing.push_back(index);
  this->offer(std::move(offer), std::move(chosen));
}
void UICon_MiniInven::select(uint64_t unique) {
  offer_.selected = unique;
  usable(_Button_Confirm, GameMain::inventoryItems_New.contains(unique));
  _infinitScroll.refresh();
}

void UICon_MiniInven::ClickListItem(SceneObject& row) {
  if (const uint64_t unique = row.get<ListItem_MiniInven>()->_ItemIcon->unique()) select(unique);
}
void UICon_MiniInven::ClickSelectItem() {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(offer_.selected);
  if (!item) return;
  const Chosen chosen = std::exchange(chosen_, {});
  const ItemLiveData_New copy = *item;
  UICon::Close();
  GameMain::SoundEffect("Sound_UI_Confirm", false, true);
  if (chosen) chosen(copy);
}
void UICon_MiniInven::Close() {
  if (activeSelf()) GameMain::SoundEffect("Sound_UI_Cancle", false, true);
  offer_ = {};
  chosen_ = {};
  UICon::Close();
}

// --- what fits

void UICon_MiniInven::Open_For_Unique(std::vector<uint64_t> wanted, Chosen chosen) {
  offer({"UI.MINIINVEN.TITLE", std::move(wanted)}, std::move(chosen));
}
void UICon_MiniInven::Open_For_DetailType(const std::vector<int>& types, Chosen chosen) {
  offer({"UI.MINIINVEN.TITLE",
         held([&](const ItemLiveData_New&, const Row& row) { return holds(types, row.iItem_DetailType); })},
        std::move(chosen));
}
void UICon_MiniInven::Open_For_Index(const std::vector<int>& wanted, bool missingToo, Chosen chosen) {
  materials(
      {"UI.MINIINVEN.TITLE", held([&](const ItemLiveData_New& item, const Row&) { return holds(wanted, item.index); })},
      missingToo ? wanted : std::vector<int>{}, std::move(chosen));
}
bool UICon_MiniInven::booksTake(const ItemLiveData_New& item) { return isFree(item) && !item.boundType; }
void UICon_MiniInven::Open_For_SuJibInfo(int place, Chosen chosen) {
  const auto& info = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item.at(place);
  offer({"UI.MINIINVEN.TITLE_SUJIB", held([&](const ItemLiveData_New& item, const Row& row) {
           if (!booksTake(item)) return false;
           for (size_t i = 0; i < info.List_iSuJibItem_ItemIndex.size(); ++i) {
             if (info.List_iSuJibItem_ItemIndex[i] != item.index) continue;
             const int needed = info.List_iSuJibItem_Var.at(i);
             if (equips(row) ? item.reinforcement == needed : item.qtx >= needed) return true;
           }
           return false;
         })},
        std::move(chosen));
}
void UICon_MiniInven::Open_For_DogamInfo(int entry, Chosen chosen) {
  const auto* info = TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam.find(entry);
  offer({"UI.MINIINVEN.TITLE_DOGAM", held([&](const ItemLiveData_New& item, const Row&) {
           return info && item.index == info->iItemIndex && booksTake(item);
         })},
        std::move(chosen));
}

void UICon_MiniInven::Open_For_MakeIndex(int recipe, int group, bool onlyFill, uint64_t selected, Chosen chosen) {
  const auto& wanted =
      TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New.at(recipe).dic_MakeItemList.at(
          size_t(group));
  std::vector<int> fitting;
  for (const auto& [index, needed] : wanted) fitting.push_back(index);
  const std::vector<uint64_t> found = held([&](const ItemLiveData_New& item, const Row& row) {
    if (!holds(fitting, item.index)) return false;
    return !equips(row) || (isFree(item) && item.reinforcement == *wanted.find(item.index));
  });
  if (found.size() == 1) chosen(ItemLiveData_New(GameMain::inventoryItems_New.at(found[0])));
  if (onlyFill) return Close();
  materials({.title = "UI.MINIINVEN.TITLE", .owned = found, .asInBag = true, .selected = selected}, fitting,
            std::move(chosen));
}

std::vector<uint64_t> UICon_MiniInven::transcending(int item, int reinforcement, bool main) {
  constexpr int onlyItself = 6;  // from this grade on
  const Row* wanted = items().find(item);
  return held([&](const ItemLiveData_New& other, const Row& row) {
    if (!wanted || !isFree(other)) return false;
    if (main) return other.index == item;
    if (other.reinforcement < reinforcement) return false;
    if (wanted->iItem_ItemRank >= onlyItself) return other.index == item;
    return row.iItem_ItemRank == wanted->iItem_ItemRank &&
           TextData_TranscendenceItemInfo::CheckParts(ItemDetailType(wanted->iItem_DetailType),
                                                      ItemDetailType(row.iItem_DetailType));
  });
}
void UICon_MiniInven::Open_For_TranscendenceItemCon(int item, int reinforcement, bool main,
                                                    const std::vector<uint64_t>& placed, Chosen chosen) {
  std::vector<uint64_t> found = transcending(item, reinforcement, main);
  std::erase_if(found, [&](uint64_t one) { return holds(placed, one); });
  const std::vector<int> missing = found.empty() ? std::vector{item} : std::vector<int>{};
  offer({main ? "UI.ConfirmWin.SelectItemBox.Title" : "UI.TRANSCENDENCE.SELECT_ALTERNATIVE", std::move(found), missing},
        std::move(chosen));
}

void UICon_MiniInven::Open_For_EnchantMaterial(Enchants what, bool single, uint64_t selected, Chosen chosen) {
  constexpr int degrades = 7, onlySingle = 32020;
  std::vector<int> fitting = what == Enchants::WithCash ? std::vector{items()._iEnchantCashIndex}
                                                        : items().m_dicTextData_ItemInfoEnchant.keys();
  std::vector<uint64_t> found = held([&](const ItemLiveData_New& item, const Row& row) {
    if (!holds(fitting, item.index)) return false;
    if (what == Enchants::WithCash || equips(row)) return true;
    return single || row.iSpecialIndex != degrades;
  });
  if (!single)
    std::erase_if(fitting, [](int index) {
      const Row* row = items().find(index);
      return index == onlySingle || (row && row->iSpecialIndex == degrades);
    });
  materials({.title = "UI.MINIINVEN.TITLE_ENCHANT",
             .owned = std::move(found),
             .explains = [what](const Row& row) { return enchantLines(row, what == Enchants::Equipment); },
             .selected = selected,
             .place = Offer::Broad},
            fitting, std::move(chosen));
}
void UICon_MiniInven::Open_For_OptionMaterial(int rank, uint64_t selected, Chosen chosen) {
  const auto fits = [rank](int special) {
    if (rank == -1) return true;
    if (rank >= 1 && rank <= 4) return special == 1 || special == 2;
    return (rank == 5 && special >= 3 && special <= 6) || (rank == 6 && (special == 3 || special == 4));
  };
  std::vector<int> fitting;
  for (const auto& [index, row] : items().m_dicTextData_ItemInfoCreation)
    if (fits(row->iSpecialIndex)) fitting.push_back(index);
  materials({.title = "UI.MINIINVEN.TITLE_ENCHANT",
             .owned = held([&](const ItemLiveData_New& item, const Row&) { return holds(fitting, item.index); }),
             .selected = selected,
             .place = Offer::Beside},
            fitting, std::move(chosen));
}
void UICon_MiniInven::Open_For_RelicMaterial(int part, uint64_t selected, Chosen chosen) {
  std::vector<int> fitting;
  std::vector<uint64_t> found;  // one stack of each
  for (const auto& material :
       TextDataHolder::GetTextData_RelicPartsInfo().m_dicTextData_RelicPartsInfo.at(part).List_RelicMaterial) {
    if (!items().find(material.iMaterialIndex)) continue;
    fitting.push_back(material.iMaterialIndex);
    if (const uint64_t unique = GameMain::GetItemUnique(material.iMaterialIndex)) found.push_back(unique);
  }
  materials({.title = "UI.MINIINVEN.TITLE", .owned = std::move(found), .selected = selected, .place = Offer::Broad},
            fitting, std::move(chosen));
}
void UICon_MiniInven::Open_For_SinsungMaterial(bool ofBeasts, uint64_t selected, Chosen chosen) {
  const int type = int(ofBeasts ? ItemDetailType::Sinsu_EngraveMaterial : ItemDetailType::Transform_EngraveMaterial);
  const auto fits = [type](const Row& row) {  // some of them only engrave
    return row.iItem_DetailType == type && !engraveLines(row).empty();
  };
  std::vector<int> fitting;
  for (const auto& [index, row] : items().m_dicTextData_ItemInfo_New)
    if (fits(row)) fitting.push_back(index);
  materials({.title = ofBeasts ? "UI.MINIINVEN.TITLE_SINSUNG_SINSU" : "UI.MINIINVEN.TITLE_SINSUNG_TRANSFORM",
             .owned = held([&](const ItemLiveData_New&, const Row& row) { return fits(row); }),
             .explains = engraveLines,
             .selected = selected,
             .place = Offer::Beside},
            fitting, std::move(chosen));
}
