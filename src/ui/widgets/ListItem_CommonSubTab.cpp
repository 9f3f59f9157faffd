#include "ui/widgets/ListItem_CommonSubTab.h"

#include "core/TextColors.h"

void ListItem_CommonSubTab::SetSelect(bool Select) {
  _SelectObject.shown(Select);
  UIManager::SetTextColor(Select ? enum_TextColor::Yellow : enum_TextColor::Gray, _TabName);
}
