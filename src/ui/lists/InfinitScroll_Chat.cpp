#include "ui/lists/InfinitScroll_Chat.h"

void InfinitScroll_Chat::onAttached() {
  ScrollView = object().need<::ScrollView>();
  ScrollView->scrolled.push_back([this](Vec2) { InfinitScrollOnValueChanged(); });
  if (!UICon) UICon = object().getAbove<::UICon>();
}

void InfinitScroll_Chat::measure(int lines) {
  DataCnt = std::max(lines, 0);
  if (std::exchange(measuredFor_, object().size()).x != object().width()) heights_.clear();
  const auto heightAt = [this](int i) {
    if (!heightOf || !keyOf) return heightOf ? heightOf(i) : 40;
    const int key = keyOf(i);
    const auto known = heights_.find(key);
    return known != heights_.end() ? known->second : heights_[key] = heightOf(i);
  };
  bottoms_.assign(1, fPadBot);
  for (int i = 0; i < DataCnt; ++i) bottoms_.push_back(bottoms_.back() + heightAt(i) + fSpacing);
  if (keyOf && DataCnt > 0)
    heights_.erase(heights_.begin(), heights_.lower_bound(keyOf(DataCnt - 1)));  // they are gone
  const float height = bottoms_.back() - (DataCnt > 0 ? fSpacing : 0) + fPadTop;
  ScrollView->setContentSize({0, std::max(height, object().height())});  // a few lines stand at the bottom too
}

void InfinitScroll_Chat::ScrollListSet(int lines) {
  heights_.clear();
  measure(lines);
  showNewest();
}
void InfinitScroll_Chat::showNewest() {
  ScrollView->stop();
  ScrollView->setNormalizedPosition({0, 0});
  bind(true);
}

void InfinitScroll_Chat::AddChat(int lines) {
  if (bottoms_.empty()) return ScrollListSet(lines);
  const Vec2 speed = ScrollView->velocity;
  const float above = ScrollView->offset().y;  // older lines stay where they are, below the upper edge
  const float below = ScrollView->content().height() - above - measuredFor_.y;
  // The lowest line in sight stays where it is, however many lines came below it and went above it.
  const int held = shown_.empty() ? -1 : shown_.begin()->first;
  const int key = held >= 0 ? keys_[held] : 0;
  const float place = held >= 0 ? bottoms_[size_t(held)] - below : 0;
  measure(lines);
  if (below <= 1) return showNewest();
  int now = keyOf && held >= 0 ? held : DataCnt;
  while (now < DataCnt && keyOf(now) != key) ++now;
  const float offset = ScrollView->content().height() - object().height() - (bottoms_[size_t(now)] - place);
  ScrollView->setOffset({0, now < DataCnt ? offset : above});
  ScrollView->velocity = speed;
  bind(true);
}

void InfinitScroll_Chat::InfinitScrollOnValueChanged() {
  if (bottoms_.empty()) return;
  if (measuredFor_ != object().size()) return AddChat(DataCnt);  // the device was turned or unfolded
  bind(false);
}

ListItem& InfinitScroll_Chat::freeRow() {
  for (const Ref<ListItem>& row : list_ListItem)
    if (row && !row->activeSelf()) return *row;
  list_ListItem.push_back(makeRow(ScrollView->content()));
  return *list_ListItem.back();
}

void InfinitScroll_Chat::bind(bool again) {
  const float height = ScrollView->content().height(), window = object().height();
  const float from = height - ScrollView->offset().y - window, to = from + window;
  auto inSight = [&](int i) { return bottoms_[size_t(i) + 1] >= from && bottoms_[size_t(i)] <= to; };
  std::erase_if(shown_, [&](auto& one) {
    const bool goes = !one.second || one.first >= DataCnt || !inSight(one.first);
    if (goes && one.second) one.second->hide();
    return goes;
  });
  for (int i = 0; i < DataCnt; ++i) {
    if (!inSight(i)) continue;
    const bool fresh = !shown_.count(i);
    if (!fresh && !again) continue;
    ListItem& row = fresh ? freeRow() : *shown_[i];
    shown_[i] = row;
    row.ListArr = i;
    keys_[i] = keyOf ? keyOf(i) : i;
    row.show();
    const float lineHeight = bottoms_[size_t(i) + 1] - fSpacing - bottoms_[size_t(i)];
    row.object().placement = {{0, 0}, {1, 0}, {0.5f, 0}, {0, bottoms_[size_t(i)]}, {0, lineHeight}};
    guarded("a line of the chat", [&] {
      if (fill) return fill(row, i);
      if (UICon) UICon->SetListItem(keyOf ? keyOf(i) : i, row, fresh, 0);
    });
  }
}
