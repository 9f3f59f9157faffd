#include "features/draws/older/ItemMakeAcquireInfo.h"

#include "data/items/TextData_ItemAcquireInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/items/ItemTexts.h"

void ItemMakeAcquireInfo::shape(bool item, const std::string& title) {
  Open();
  Text_Title = title;
  ItemIcon->setActive(item);
  Text_Name.shown(item);
  Text_OtherExplain.shown(item);
  ListItem_Acquire->object().setActive(item);
  ListItem_SinSuAcquire->object().setActive(!item);
}
void ItemMakeAcquireInfo::Open(int idx, const std::string& title) {
  if (!items().find(idx)) return Close();
  shape(true, title);
  ItemIcon->SetItemIcon(idx, 0, true);
  ui::nameItem(*ItemIcon, Text_Name);
  const std::string ways = items().GetItem_GetType(idx);
  setOrHide(Text_OtherExplain, ways.empty() ? "" : ways + "\n획득가능");
  const auto* known = TextDataHolder::GetTextData_ItemAcquireInfo().m_dicTextData_ItemAcquireInfo.find(idx);
  const std::vector<std::string> places = known ? known->list_Item_Acquire : std::vector<std::string>{};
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
  shape(false, title);
  ListItem_SinSuAcquire.fill(
      [&kind, pieces](::ListItem_SinSuAcquire& row, int i) { row.Icon->show(kind, pieces[size_t(i)]); });
  ListItem_SinSuAcquire.count(pieces.size());
}
