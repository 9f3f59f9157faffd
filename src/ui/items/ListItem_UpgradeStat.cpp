#include "ui/items/ListItem_UpgradeStat.h"

#include "core/TextColors.h"
#include "data/items/TextData_ItemInfo.h"

void ListItem_UpgradeStat::SetListItem(int iItemIndex, int Quality, int Key, int Upgrade, int iNewStep) {
  constexpr int highest = 10;
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  object().setActive(items.GetItem_StatDiff_New(iItemIndex, Quality, 0).contains(Key));
  if (!object().activeSelf()) return;
  const auto at = [&](int level) {
    return items.statAndValue(Key, items.GetItem_StatDiff_New(iItemIndex, Quality, level).at(Key).GetValue());
  };
  const auto [name, value] = at(Upgrade);
  _Text_StatT = name;
  _Text_OldStat = value;
  const char* const color = iNewStep > 0 ? "#4CFC4E" : iNewStep < 0 ? "#FF0000" : "#FFFFFF";
  _Text_NewStat = UIManager::RichTextColor(color, at(Upgrade + iNewStep).second);
  for (Widget* part : {&_Obj_Arrow, &_Text_NewStat}) part->shown(Upgrade < highest);
}
