#include "features/draws/older/ItemMakeAcquireInfo.h"

#include "data/items/TextData_DropListInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "engine/base/Lists.h"
#include "ui/items/ItemTexts.h"

namespace {
enum Way { Made = 2, Market = 4, Boxes = 8, Life = 16, Shops = 64 };

// What the older shop drew lies in boxes today.
bool isDrawn(const _TextData_ItemInfo_New& item) {
  return item.iItem_GetType & Boxes && item.iItem_EquipType == int(enum_Item_EquipType::Equip);
}

// Who drops it, and where else it is to be had.
std::vector<std::string> placesOf(const _TextData_ItemInfo_New& item) {
  std::vector<std::string> places;
  const auto& drops = TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo;
  for (const auto& [index, npc] : TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New)
    if (const auto* its = drops.find(npc.iNPC_DropIndex); its && holds(*its, item.iItem_Index))
      addOnce(places, npc.strNPC_Name);
  if (item.iItem_GetType & Boxes && !isDrawn(item)) places.push_back("아이템 상자");
  constexpr std::pair<Way, const char*> others[] = {{Market, "거래소"}, {Life, "생활"}, {Shops, "상점"}};
  for (const auto& [way, name] : others)
    if (item.iItem_GetType & way) places.push_back(name);
  return places;
}
}  // namespace

std::string ItemMakeAcquireInfo::drawOrCraft(const _TextData_ItemInfo_New& item) {
  std::vector<const char*> ways;
  if (item.iItem_GetType & Made) ways.push_back("아이템 제작");
  if (isDrawn(item))
    ways.push_back(item.iItem_DetailType < int(ItemDetailType::NECKLACE) ? "장비 뽑기" : "장신구 뽑기");
  return fmt::format("{}", fmt::join(ways, ", "));
}
bool ItemMakeAcquireInfo::knows(int item) {
  const auto* row = items().find(item);
  return row && (!drawOrCraft(*row).empty() || !placesOf(*row).empty());
}
void ItemMakeAcquireInfo::begin(const std::string& title, const Component& view) {
  Open();
  Text_Title = title;
  for (const Component* one : {&*ListItem_Acquire, &*ListItem_SinSuAcquire, &*ListItem_ESAcquire})
    one->setActive(one == &view);
  const bool ofItem = &view == &*ListItem_Acquire;
  ItemIcon->setActive(ofItem);
  Text_Name.shown(ofItem);
  Text_OtherExplain.hide();
}
void ItemMakeAcquireInfo::Open(int idx, const std::string& title) {
  if (!knows(idx)) return Close();
  const _TextData_ItemInfo_New& item = *items().find(idx);
  begin(title, *ListItem_Acquire);
  ItemIcon->SetItemIcon(idx, 0, true);
  ui::nameItem(*ItemIcon, Text_Name);
  const std::string ways = drawOrCraft(item);
  setOrHide(Text_OtherExplain, ways.empty() ? "" : ways + "\n획득가능");
  const std::vector<std::string> places = placesOf(item);
  ListItem_Acquire.fill([places](::ListItem_Acquire& row, int i) { row.Text_Where = places[size_t(i)]; });
  ListItem_Acquire.count(places.size());
}
// The next grade comes first, then the one that is combined.
void ItemMakeAcquireInfo::open(GachaType type, int grade, const char* title) {
  const CardKind& kind = cardKind(type);
  std::vector<int> pieces;
  for (const int its : {grade + 1, grade})
    for (const int piece : kind.all())
      if (kind.grade(piece) == its) pieces.push_back(piece);
  Pieces& list = type == GachaType::SUHO ? ListItem_SinSuAcquire : ListItem_ESAcquire;
  begin(title, *list);
  list.fill([&kind, pieces](ListItem_PieceAcquire& row, int i) {
    const int piece = pieces[size_t(i)];
    row.Icon->show(kind, piece);
    row.Icon->Text_Name.textColor(items().GetItemColor(kind.grade(piece), false));
  });
  list.count(pieces.size());
}
