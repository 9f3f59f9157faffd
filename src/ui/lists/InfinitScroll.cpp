#include "ui/lists/InfinitScroll.h"

namespace {
// Where its window ended between two lines, a list would look whole: they stand closer, so that the next one shows.
float spacingFor(const InfinitScroll& list) {
  constexpr float glimpse = 20, closest = 6;
  const float room = list.object().height() - list.fPadTop, line = list.fListItemHeight;
  const float lines = std::floor((room + list.fSpacing) / (line + list.fSpacing));
  const float closer = (room - glimpse) / std::max(lines, 1.0f) - line;
  return closer >= closest ? std::min(list.fSpacing, closer) : list.fSpacing;
}
}  // namespace

void InfinitScroll::ScrollListSet(int dataCnt, bool fromTop) {
  if (!bCheck) makeRows();
  if (ColumnCnt == 1 && fListItemHeight > 0) fSpacing = spacingFor(*this);
  build(dataCnt, fromTop);
}

void InfinitScroll::RefreshListItem(int dataCount, bool onlyShown) {
  if (dataCount == DataCnt) return refill(onlyShown);
  ScrollListSet(dataCount, true);
}

int InfinitScroll::SaveLine() {
  savedOffset_ = offset();
  return int((savedOffset_ - fPadTop) / (fListItemHeight + fSpacing));
}
void InfinitScroll::SetLine(int line) {
  const float saved = std::exchange(savedOffset_, -1);
  ScrollView->stop();
  setOffset(line < 1 ? 0 : saved >= 0 ? saved : fPadTop + (fListItemHeight + fSpacing) * float(line));
  InfinitScrollOnValueChanged();
}
