#include "ui/lists/InfinitScroll.h"

void InfinitScroll::ScrollListSet(int dataCnt, bool fromTop) { build(dataCnt, fromTop); }

void InfinitScroll::RefreshListItem(int dataCount, bool onlyShown) {
  if (dataCount == DataCnt) return refill(onlyShown);
  ScrollListSet(dataCount, true);
}

int InfinitScroll::SaveLine() {
  savedOffset_ = offset();
  return int((savedOffset_ - fPadTop) / linePitch());
}
void InfinitScroll::SetLine(int line) {
  const float saved = std::exchange(savedOffset_, -1);
  ScrollView->stop();
  setOffset(line < 1 ? 0 : saved >= 0 ? saved : fPadTop + linePitch() * float(line));
  InfinitScrollOnValueChanged();
}
