#include "ui/lists/RecyclingList.h"

#include "engine/ui/LayoutGroup.h"
#include "ui/framework/Markers.h"

namespace {
constexpr int spareLines = 4;  // beyond those in sight
constexpr float sizeWithoutRow = 80;

std::string pathOf(const SceneObject& object) {
  return (object.parent() ? pathOf(*object.parent()) : "") + "/" + object.name;
}
void widen(SceneObject& row, bool horizontal, float across) {  // along the list it keeps its own size
  row.setSize(horizontal ? Vec2{row.width(), across} : Vec2{across, row.height()});
}
}  // namespace

void RecyclingList::onAttached() {
  ScrollView = object().need<::ScrollView>();
  ScrollView->horizontal = horizontal_;
  ScrollView->vertical = !horizontal_;
  ScrollView->scrolled.push_back([this](Vec2) { InfinitScrollOnValueChanged(); });
  if (!UICon) UICon = object().getAbove<::UICon>();
}

float RecyclingList::windowLength() const { return horizontal_ ? object().width() : object().height(); }
float RecyclingList::offset() const { return horizontal_ ? ScrollView->offset().x : ScrollView->offset().y; }
void RecyclingList::setOffset(float offset) { ScrollView->setOffset(horizontal_ ? Vec2{offset, 0} : Vec2{0, offset}); }
RecyclingList::Margins RecyclingList::margins() const {
  return horizontal_ ? Margins{fSpacing, fSpacing, fSpacing} : Margins{fPadTop, fPadBot, fSpacing};
}
float RecyclingList::lineStart(int line) const { return margins().start + linePitch() * float(line); }

// Rows hang from the content's upper left corner by their own lower right one.
void RecyclingList::place(SceneObject& row, int entry) const {
  const float along = lineStart(entry / perLine_) + lineLength();
  const float width = horizontal_ ? fListItemHeight : fListItemWidth;
  const float across = margins().side + (width + fSpacing) * float(entry % perLine_) + width;
  row.placement.position = horizontal_ ? Vec2{along, -across} : Vec2{across, -along};
}

void RecyclingList::widenRows() {
  float& across = horizontal_ ? fListItemHeight : fListItemWidth;
  const float room = horizontal_ ? object().height() - beside_ : object().width() - 2 * fSpacing;
  if (!wideRows || perLine_ != 1 || room <= 0 || room == across) return;
  for (const Ref<ListItem>& row : list_ListItem) widen(row->object(), horizontal_, room);
  if (across > 0) across = room;  // else they are still to be measured
  for (size_t row = 0; row < entryOf_.size(); ++row)
    if (entryOf_[row] >= 0) place(list_ListItem[row]->object(), entryOf_[row]);
}

void RecyclingList::makeRows() {
  if (perLine_ <= 0 || (!makeRow && list_ListItem.empty())) return;
  auto add = [this] {
    ListItem& row = makeRow(content(), int(list_ListItem.size()));
    fit(row.object());
    const float across = horizontal_ ? fListItemHeight : fListItemWidth;
    if (wideRows && perLine_ == 1 && across > 0) widen(row.object(), horizontal_, across);
    list_ListItem.push_back(row);
  };
  if (list_ListItem.empty()) add();
  widenRows();
  if (fListItemHeight <= 0) {
    const SceneObject& row = list_ListItem.front()->object();
    const Vec2 size = row.size() * row.localScale.xy();
    fListItemWidth = size.x > 0 ? size.x : sizeWithoutRow;
    fListItemHeight = size.y > 0 ? size.y : sizeWithoutRow;
    if (horizontal_ && row.placement.anchorMin.y != row.placement.anchorMax.y) {
      wideRows = true;
      beside_ = content().height() - fListItemHeight;  // the list may have another height by now
      widenRows();
    }
  }
  // A larger window, as when a device is unfolded, needs more of them, and so do more entries.
  const size_t inSight = size_t(std::max(windowLength() / lineLength(), 0.0f)) + spareLines;
  const size_t lines = std::min(inSight, size_t(DataCnt / perLine_ + (DataCnt % perLine_ != 0)));
  while (makeRow && list_ListItem.size() < lines * size_t(perLine_)) add();
  while (entryOf_.size() < list_ListItem.size()) {
    SceneObject& row = list_ListItem[entryOf_.size()]->object();
    const Vec2 size = row.size();
    row.placement = {{0, 1}, {0, 1}, {1, 0}, {}, size};
    row.hide();
    entryOf_.push_back(-1);
  }
}

void RecyclingList::build(int count, bool fromStart) {
  if (bCheck) return;
  DataCnt = std::max(count, 0);
  makeRows();
  if (perLine_ <= 0) {
    Log::warning("InfinitScroll - ScrollListSet  Error - ColumnCnt : {}", perLine_);
    for (size_t row = 0; row < entryOf_.size(); ++row) emptyRow(row);
    return;
  }
  full_line = DataCnt / perLine_ + (DataCnt % perLine_ != 0);
  const float length = full_line == 0 ? 0 : lineStart(full_line) - fSpacing + margins().end;
  ScrollView->setContentSize(horizontal_ ? Vec2{std::max(length, 1.0f), 0} : Vec2{0, std::max(length, 1.0f)});
  if (fromStart) ScrollView->stop();
  setOffset(fromStart ? 0 : offset());
  if (fromStart) std::fill(entryOf_.begin(), entryOf_.end(), -1);
  firstLine_ = -1;
  InfinitScrollOnValueChanged();
  if (!fromStart) refill(false);
}

void RecyclingList::InfinitScrollOnValueChanged() {
  if (bCheck || perLine_ <= 0 || fListItemHeight <= 0) return;
  const size_t before = entryOf_.size();
  makeRows();
  const int lines = int(entryOf_.size()) / perLine_;
  const int inSight = int((offset() - lineStart(0)) / linePitch());
  const int first = std::clamp(inSight - spareLines / 2, 0, std::max(full_line - lines, 0));
  if (first != firstLine_ || before != entryOf_.size()) bindFrom(first);
}

// The row of an entry follows from its number, so a row that stays in the window keeps what it shows.
void RecyclingList::bindFrom(int firstLine) {
  const int lines = int(entryOf_.size()) / perLine_, rows = lines * perLine_;
  const int forward = firstLine - firstLine_;
  firstLine_ = firstLine;
  for (int i = 0; i < rows; ++i) {
    const int at = forward < 0 ? rows - 1 - i : i;  // so that the moved rows end up in the entries' order
    const int entry = firstLine * perLine_ + at;
    const size_t row = size_t(entry % rows);
    const bool fresh = entryOf_[row] != entry;
    if (entry >= DataCnt) {
      emptyRow(row);
    } else if (fresh) {
      fillRow(row, entry, true);
    }
    SceneObject& object = list_ListItem[row]->object();
    if (fresh || entry >= DataCnt) object.setSiblingIndex(forward < 0 ? 0 : int(content().children().size()) - 1);
  }
  dataArr = std::max(std::min(firstLine * perLine_ + rows, DataCnt) - 1, 0);
}

void RecyclingList::fillRow(size_t row, int entry, bool fresh) {
  ListItem& item = *list_ListItem[row];
  entryOf_[row] = entry;
  item.ListArr = entry;
  place(item.object(), entry);
  item.show();
  guarded("a row of " + object().name, [&] {
    if (fill) return fill(item, entry);
    if (!UICon) return Log::warning("UiCon 설정오류");
    UICon->SetListItem(entry, item, fresh, Type);
  });
  item.mark(chosen_ == item.key());
}

void RecyclingList::choose(std::optional<int64_t> key) {
  chosen_ = key;
  for (const Ref<ListItem>& row : list_ListItem) row->mark(key == row->key());
}
void ListItem::mark(bool chosen) {
  if (chosen && !mark_) mark_ = ui::markOn(object());
  if (mark_) mark_->setActive(chosen);
}

void RecyclingList::emptyRow(size_t row) {
  entryOf_[row] = -1;
  if (!list_ListItem[row]->activeSelf()) return;
  guarded("a row of " + object().name, [&] { emptied(*list_ListItem[row]); });
  list_ListItem[row]->hide();
}

void RecyclingList::refill(bool onlyShown) {
  if (bCheck) return;
  for (size_t row = 0; row < entryOf_.size(); ++row) {
    const int entry = entryOf_[row];
    if (entry < 0 || entry >= DataCnt || (onlyShown && !list_ListItem[row]->activeSelf())) continue;
    fillRow(row, entry, false);
  }
}

ListItem* RecyclingList::rowOf(int index) const {
  for (size_t row = 0; row < entryOf_.size(); ++row)
    if (entryOf_[row] == index && index >= 0) return list_ListItem[row].get();
  return nullptr;
}

bool RecyclingList::Go_ScrollView_Align_For_WantDataCount(int index, bool) {
  if (index < 0 || DataCnt < index || bCheck || perLine_ <= 0) return false;
  ScrollView->stop();
  setOffset(lineStart(std::min(index, std::max(DataCnt - 1, 0)) / perLine_) + (lineLength() - windowLength()) / 2);
  InfinitScrollOnValueChanged();
  return true;
}

void RecyclingList::ViewPortHitCheck(ListItem& row) {
  if (perLine_ <= 0) return;
  const float start = lineStart(row.ListArr / perLine_), end = start + lineLength() - windowLength();
  const float seen = std::min(std::max(offset(), end), start);
  if (seen == offset()) return;
  ScrollView->stop();
  setOffset(seen);
  InfinitScrollOnValueChanged();
}

void RecyclingList::CheckBase() {
  makeRows();
  LayoutCheck();
  ToomuchListItemCheck();
}
void RecyclingList::LayoutCheck() {
  const auto group = content().get<LayoutGroup>();
  if (group && group->enabled() && content().activeInScene())
    Log::warning("무한스크롤 사용중에 그리드레이아웃이 켜져있습니다.\n{}", pathOf(object()));
}
void RecyclingList::ToomuchListItemCheck() {
  if (list_ListItem.empty()) Log::warning("무한스크롤은 있는데 리스트아이템은 없는경우 . \n{}", pathOf(object()));
  if (list_ListItem.empty() || makeRow || perLine_ <= 0) return;
  // The layout's own rows: more than twice the view is waste, hardly more than the view leaves gaps.
  const float view = windowLength() - fPadTop - fPadBot;
  const float ratio = linePitch() * float(int(list_ListItem.size()) / perLine_) / view;
  if (ratio > 2 || ratio < 1.3f)
    Log::warning("너무 많은 ListItem이 있는것 같습니다 . {} / {} / {}\n{}", ratio, view, linePitch(), pathOf(object()));
}
