#pragma once
#include "ui/lists/Rows.h"

void bringIntoView(const SceneObject& part);  // where its list has scrolled it away

// The row of this entry, brought into view; null when the list hasn't got it.
template <class Row, class List, class Key>
Row* bring(Rows<Row, List>& list, const std::vector<Key>& entries, Key wanted) {
  const auto at = std::find(entries.begin(), entries.end(), wanted);
  const int place = int(at - entries.begin());
  if (at == entries.end() || place >= list->GetDataCnt()) return nullptr;
  Row* row = list.row(place);
  row ? list->ViewPortHitCheck(*row) : void(list->Go_ScrollView_Align_For_WantDataCount(place));
  return list.row(place);
}
