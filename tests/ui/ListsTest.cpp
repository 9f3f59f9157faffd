#include "engine/ui/Taps.h"
#include "support/Client.h"
#include "support/Touch.h"
#include "ui/framework/Markers.h"
#include "ui/lists/InfiniteScrollBase.h"
#include "ui/lists/InfinitScroll_Chat.h"
#include "ui/lists/NestedScrolling.h"
#include "ui/lists/Rows.h"

namespace {
struct Line : ListItem {
  WIDGETS(Text_Name)
  void ClickListItem() override { Text_Name = "눌림"; }
};
struct Rankings : UICon {
  std::vector<std::string> names;
  Rows<Line> List_Names{this, "List_Names", {.size = {880, 470}, .row = {800, 60}}};
  Rows<Line> List_Grid{this, "List_Grid", {.perLine = 4, .type = 1, .size = {880, 470}, .row = {180, 60}}};
  Rows<Line, InfinitScroll_Horizontal> List_Wide{
      this, "List_Wide", {.perLine = 2, .type = 2, .size = {880, 470}, .row = {180, 60}}};
  int filled = 0;
  void SetListItem(int index, ListItem& row, bool, int type) override {
    ++filled;
    static_cast<Line&>(row).Text_Name = names.at(size_t(index)) + "/" + std::to_string(type);
  }
  void size(int count) {
    names.clear();
    for (int i = 0; i < count; ++i) names.push_back("이름" + std::to_string(i));
  }
};
SCREEN(UICon_Ranking, Rankings, Full, UIMiddle, 0)

struct Lists : Client {
  Rankings& screen = open<Rankings>();

  // Every entry that lies in sight has exactly one row, in its place, with its present data; no other row shows.
  void expectRight(RecyclingList& list, int perLine, const std::string& when) {
    frames(1);
    std::map<int, int> rows;
    const Rect window = list.object().screenRect();
    int last = -1;
    for (auto& child : list.ScrollView->content().children()) {
      if (!child->activeSelf()) continue;
      auto row = child->get<Line>();
      ASSERT_LT(row->ListArr, list.DataCnt) << when;
      EXPECT_EQ(row->Text_Name.text(), screen.names[size_t(row->ListArr)] + "/" + std::to_string(list.Type)) << when;
      EXPECT_GT(row->ListArr, last) << when << ": rows in the order of their entries";
      last = row->ListArr;
      ++rows[last];
    }
    const bool wide = list.ScrollView->horizontal;
    const Vec2 hidden = list.ScrollView->offset();
    const float pitch = (wide ? list.fListItemWidth : list.fListItemHeight) + list.fSpacing;
    const float from = wide ? hidden.x : hidden.y, length = wide ? list.object().width() : list.object().height();
    for (int i = 0; i < list.DataCnt; ++i) {
      const float start = pitch * float(i / perLine) + (wide ? list.fSpacing : 0);
      if (start + pitch - list.fSpacing <= from || start >= from + length) continue;
      ASSERT_EQ(rows[i], 1) << when << ": entry " << i;
      const Rect place = list.rowOf(i)->object().screenRect();
      EXPECT_NEAR(wide ? place.x - window.x : window.y + window.height - place.y - place.height, start - from, 1)
          << when;
    }
  }
};

TEST_F(Lists, AFingerThatStopsOneThatHasBecomeShorterLeavesItAtItsEnd) {
  ScrollView& view = *screen.List_Names->ScrollView;
  const Vec2 window = view.object().size();
  view.setContentSize({0, 3 * window.y});
  view.setOffset({0, 2 * window.y});
  frame();
  view.setContentSize({0, 2 * window.y});
  view.glideTo({0, window.y}, 1);
  frames(3);
  PointerEvent finger;
  view.onPotentialDrag(finger);
  EXPECT_FLOAT_EQ(view.offset().y, window.y);
}

TEST_F(Lists, TheMarkStaysWithTheChosenEntry) {
  screen.size(1'000);
  screen.List_Names.count(1'000);
  ScrollView& view = *screen.List_Names->ScrollView;
  const auto marked = [&] {
    std::vector<int> entries;
    for (const Ref<ListItem>& row : screen.List_Names->list_ListItem)
      if (const auto mark = row->object().child("Marker"); row->activeSelf() && mark && mark->activeSelf())
        entries.push_back(row->ListArr);
    return entries;
  };
  UIManager::Select_ListItem(row(3, {&screen.List_Names->object()}).object);
  EXPECT_EQ(marked(), std::vector{3});
  for (float offset : {9'000.0f, 0.0f}) {
    view.setOffset({0, offset});
    frame();
    EXPECT_EQ(marked(), offset == 0 ? std::vector{3} : std::vector<int>{});
  }
  screen.List_Names.choose(5);
  EXPECT_EQ(marked(), std::vector{5});
}

TEST_F(Lists, TenThousandRowsAreRightFromTheTopToTheEndAndBackInAFixedNumberOfObjects) {
  screen.size(10'000);
  const std::tuple<RecyclingList*, int> lists[] = {
      {&*screen.List_Names, 1}, {&*screen.List_Grid, 4}, {&*screen.List_Wide, 2}};
  screen.List_Names.count(10'000);
  screen.List_Grid.count(9'999);  // the last line is not full
  screen.List_Wide->ScrollListSet(9'999);
  for (auto [list, perLine] : lists) {
    ScrollView& view = *list->ScrollView;
    const bool wide = view.horizontal;
    const size_t objects = list->list_ListItem.size();
    EXPECT_LE(objects, 64u);
    expectRight(*list, perLine, "at the start");
    const float end = wide ? view.content().width() : view.content().height();
    int steps = 0;
    for (float at = 0; at < end; at += steps++ < 40 ? 37 : 9'000) {  // slowly, then flung
      view.setOffset({at, at});
      expectRight(*list, perLine, "on the way there");
    }
    view.setNormalizedPosition({1, 0});
    expectRight(*list, perLine, "at the end");
    EXPECT_TRUE(list->rowOf(list->DataCnt - 1));
    for (float at = end; at > 0; at -= steps-- > 0 ? 37 : 9'000) {
      view.setOffset({at, at});
      expectRight(*list, perLine, "on the way back");
    }
    EXPECT_EQ(list->list_ListItem.size(), objects);
  }
}

TEST_F(Lists, GrowAndShrinkWhileThePlayerIsAnywhere) {
  InfinitScroll& list = *screen.List_Grid;
  screen.size(3);
  list.ScrollListSet(3, true);
  screen.size(6);
  list.ScrollListSet(6, false);
  expectRight(list, 4, "grown within the window");
  screen.size(401);
  list.ChangeDataCnt(401);
  list.ScrollView->setNormalizedPosition({0, 0});
  expectRight(list, 4, "at its end");
  screen.size(22);
  list.ScrollListSet(22, false);
  expectRight(list, 4, "shrunk below the view");
  screen.size(0);
  list.ScrollListSet(0, false);
  expectRight(list, 4, "emptied");
  screen.size(50);
  list.ChangeDataCnt(50);
  expectRight(list, 4, "filled again");
}

TEST_F(Lists, KeepTheirPlaceWhenBuiltAnew) {
  InfinitScroll& list = *screen.List_Names;
  screen.size(300);
  list.ScrollListSet(300, true);
  const struct {
    float offset, after;
    int count;
    const char* what;
  } cases[] = {{1234, 1234, 300, "the same place"},
               {40, 0, 300, "less than a row: the top"},
               {9000, 30 * 75 - 15 - 470, 30, "past the new end: the bottom"}};
  for (auto& c : cases) {
    list.ScrollView->setOffset({0, c.offset});
    frames(1);
    const int line = list.SaveLine();
    list.ScrollListSet(c.count, true);
    list.SetLine(line);
    EXPECT_FLOAT_EQ(list.ScrollView->offset().y, c.after) << c.what;
    expectRight(list, 1, c.what);
    list.ScrollListSet(300, true);
  }
  EXPECT_FALSE(list.Go_ScrollView_Align_For_WantDataCount(301, true));
  EXPECT_TRUE(list.Go_ScrollView_Align_For_WantDataCount(150));
  const Rect row = list.rowOf(150)->object().screenRect(), window = list.object().screenRect();
  EXPECT_NEAR(row.y + row.height / 2, window.y + window.height / 2, 1);
  list.ViewPortHitCheck(*list.rowOf(145));
  EXPECT_FLOAT_EQ(list.ScrollView->offset().y, 145 * 75) << "its row stood ready above the view";
}

TEST_F(Lists, RefreshFillsRowsWithoutMovingThemAndATapReachesTheRow) {
  screen.size(100);
  screen.List_Names.count(100);
  screen.List_Names->ScrollView->setOffset({0, 800});
  frames(1);
  screen.names[12] = "새 이름";
  screen.List_Names.refresh();
  expectRight(*screen.List_Names, 1, "refreshed");
  screen.List_Names.row(12)->object().control->click();
  EXPECT_EQ(screen.List_Names.row(12)->Text_Name.text(), "눌림");
  const int before = screen.filled;
  frames(5);
  EXPECT_EQ(screen.filled, before);  // nothing is filled while nothing moves
}

struct OtherLists : Client {
  SceneObject& place(Vec2 size) {
    SceneObject& node = SceneObject::create("List", UIManager::UIParent[1].get());
    node.setSize(size);
    return node;
  }
  static ListItem& line(SceneObject& content) { return SceneObject::create("Line", &content).add<Line>(); }
  void drag(Vec2 from, Vec2 way) {
    Pointer::down(0, from);
    for (int i = 1; i <= 10; ++i) {
      Pointer::move(0, from + way * (float(i) / 10));
      frame();
    }
    advance(0.3);  // held still: no fling
    Pointer::up(0, from + way);
    frame();
  }
};

TEST_F(OtherLists, OneThatHasJustComeCanBeScrolledButNotTapped) {
  SceneObject& list = place({400, 400});
  auto& view = list.add<ScrollView>();
  view.setContentSize({400, 1000});
  int taps = 0;
  list.need<Control>().touchable = true;
  list.control->clicks.added.push_back([&] { ++taps; });
  const Vec2 middle = list.screenRect().center();
  const auto touch = [&](InputPhase phase, float up) {
    feedTouch(phase, middle + Vec2{0, up});
    frame();
  };
  for (const float up : {0.0f, 100.0f}) {
    Taps::comesUp(list);
    touch(InputPhase::Began, 0);
    touch(InputPhase::Moved, up);
    touch(InputPhase::Ended, up);
    EXPECT_EQ(view.offset().y > 0, up > 0);
  }
  EXPECT_EQ(taps, 0);
}

TEST_F(OtherLists, TheChatShowsTheNewestAtTheBottomAndLeavesTheReaderAlone) {
  auto& chat = place({600, 400}).add<InfinitScroll_Chat>();
  std::vector<std::string> lines;  // the newest first
  auto say = [&](int i) { lines.insert(lines.begin(), std::to_string(i)); };
  int measured = 0;
  chat.heightOf = [&](int i) { return ++measured, std::stoi(lines.at(size_t(i))) % 3 == 0 ? 90.0f : 40.0f; };
  chat.makeRow = line;
  chat.fill = [&](ListItem& row, int i) { static_cast<Line&>(row).Text_Name = lines.at(size_t(i)); };
  auto lowest = [&] {
    const ListItem* found = nullptr;
    for (auto& row : chat.list_ListItem)
      if (row->activeSelf() && (!found || row->object().screenRect().y < found->object().screenRect().y))
        found = row.get();
    return found ? static_cast<const Line*>(found)->Text_Name.text() : "";
  };
  say(0);
  chat.ScrollListSet(1);
  EXPECT_EQ(lowest(), "0");
  EXPECT_NEAR(chat.list_ListItem[0]->object().screenRect().y, chat.object().screenRect().y, 1);
  for (int i = 1; i < 500; ++i) say(i);
  chat.AddChat(500);
  frame();
  EXPECT_EQ(lowest(), "499");
  EXPECT_LE(chat.list_ListItem.size(), 12u);

  chat.ScrollView->setNormalizedPosition({0, 0.5f});
  frame();
  const std::string reads = lowest();
  const Vec2 offset = chat.ScrollView->offset();
  say(500);
  chat.AddChat(501);
  frame();
  EXPECT_EQ(lowest(), reads);
  EXPECT_EQ(chat.ScrollView->offset(), offset);
  chat.ScrollListSet(501);
  frame();
  EXPECT_EQ(lowest(), "500");

  // A full chat drops its oldest line for each new one.
  chat.keyOf = [&](int i) { return std::stoi(lines.at(size_t(i))); };
  chat.ScrollListSet(501);
  chat.ScrollView->setNormalizedPosition({0, 0.5f});
  frame();
  const std::string readsNow = lowest();
  for (int i = 501; i < 520; ++i) {
    say(i);
    lines.pop_back();
    measured = 0;
    chat.AddChat(501);
    frame();
    EXPECT_EQ(lowest(), readsNow) << i;
    EXPECT_EQ(measured, 1) << "of all lines only the new one";
  }
  chat.object().setSize({300, 400});  // they wrap elsewhere now
  chat.AddChat(501);
  EXPECT_EQ(measured, 502);
  lines.clear();
  chat.ScrollListSet(0);
  EXPECT_EQ(lowest(), "");
}

TEST_F(OtherLists, TheNewestLineStaysAtTheBottomWhenTheWindowGrowsOrShrinks) {
  auto& chat = place({600, 400}).add<InfinitScroll_Chat>();
  chat.makeRow = line;
  chat.fill = [](ListItem&, int) {};
  for (int lines : {2, 50}) {
    chat.ScrollListSet(lines);
    for (float height : {400.0f, 900.0f, 300.0f}) {
      chat.object().setSize({600, height});
      frames(2);
      const auto newest = std::find_if(chat.list_ListItem.begin(), chat.list_ListItem.end(),
                                       [](auto& row) { return row->activeSelf() && row->ListArr == 0; });
      ASSERT_NE(newest, chat.list_ListItem.end()) << lines << " lines in " << height;
      EXPECT_NEAR((*newest)->object().screenRect().y, chat.object().screenRect().y, 1) << lines << " in " << height;
    }
  }
}

ListItem& slot(SceneObject& content, int) {
  SceneObject& object = SceneObject::create("Slot", &content);
  object.setSize({90, 90});
  return object.add<Line>();
}
struct Picker : InfiniteScrollBase {
  using InfiniteScrollBase::InfiniteScrollBase;
  std::vector<int> shown = std::vector<int>(12, -2);
  std::set<const ListItem*> selected;
  int hidden = 0;
  void CurrentSelectItem(ListItem& item, bool on) override {
    on ? void(selected.insert(&item)) : void(selected.erase(&item));
  }
  void SetItemData(ListItem& item, int element, bool visible) override {
    InfiniteScrollBase::SetItemData(item, element, visible);
    hidden += !visible;
    if (item.ListArr < 12) shown[size_t(item.ListArr)] = element;
  }
};
TEST_F(OtherLists, APickerShowsEmptySlotsAndComesToRestOnALine) {
  auto& grid = place({400, 300}).add<Picker>();
  grid.makeRow = slot;
  grid.ColCount = 4;
  grid.ItemCount = 5;
  grid.MinItemCount = 12;
  grid.ComputeDataCount();
  grid.SetLine(1);
  EXPECT_EQ(grid.shown, (std::vector<int>{0, 1, 2, 3, 4, -1, -1, -1, -1, -1, -1, -1}));
  EXPECT_EQ(grid.selected.size(), 5u);
  grid.ItemCount = 2;  // slots that are empty now keep no mark
  grid.ComputeDataCount();
  grid.SetLine(1);
  EXPECT_EQ(grid.selected.size(), 2u);
  grid.ItemCount = 2, grid.MinItemCount = 4;
  grid.ComputeDataCount();
  EXPECT_EQ(grid.hidden, 8);
  grid.ItemCount = 400;
  grid.ComputeDataCount();
  grid.AutoFixing = true;
  frame();
  drag(grid.object().screenRect().center(), {0, 160});
  EXPECT_GT(grid.ScrollPos(), 0);
  advance(2);
  const float lines = grid.ScrollView->offset().y / 100;
  EXPECT_NEAR(lines, std::round(lines), 0.01);
  grid.SetScrollPos(1);
  advance(1);
  EXPECT_FLOAT_EQ(grid.ScrollPos(), 1);  // the last line is seen whole
}

TEST_F(OtherLists, APickerGivesWayPastItsEndAndComesBackInBothDirections) {
  for (bool wide : {false, true}) {
    SceneObject& node = place({400, 400});
    auto& grid = node.add<Picker>(wide);
    const Vec2 along = wide ? Vec2{1, 0} : Vec2{0, -1};  // the way of a finger that goes back to the start
    auto offset = [&] { return wide ? grid.ScrollView->offset().x : grid.ScrollView->offset().y; };
    grid.makeRow = slot;
    grid.ColCount = 4;
    grid.ItemCount = 400;
    grid.ComputeDataCount();
    const Vec2 size = grid.rowOf(0)->object().size();
    EXPECT_FLOAT_EQ(wide ? size.y : size.x, (400 - 2 * 10 - 3 * 10) / 4.0f);  // they fill the line
    frame();
    const Vec2 from = node.screenRect().center();
    Pointer::down(0, from);
    for (int i = 1; i <= 10; ++i) {
      Pointer::move(0, from + along * (10.0f * float(i)));
      frame();
    }
    EXPECT_NEAR(offset(), -(10 + 8 * 10 * 0.4f), 1);
    advance(0.3);
    Pointer::up(0, from + along * 100);
    advance(0.2);
    EXPECT_LT(offset(), -5);
    advance(0.2);
    EXPECT_NEAR(offset(), 0, 0.1);

    grid.AutoFixing = true;
    drag(from, along * -170);
    advance(1);
    EXPECT_NEAR(offset(), 200, 0.1);  // the nearest line
    node.destroy();
    frame();
  }
}

TEST_F(OtherLists, ABarShowsWhereThePickerStandsAndMovesIt) {
  auto& grid = place({400, 300}).add<Picker>();
  grid.makeRow = slot;
  SceneObject& track = place({24, 300});
  track.placement.position = {260, 0};
  auto& bar = track.add<InfiniteScrollBar>();
  grid.ScrollBar = bar;
  bar.Scroll = grid;
  grid.ItemCount = 2;
  grid.ComputeDataCount();
  frame();
  EXPECT_FALSE(track.activeSelf());  // all fits
  grid.ItemCount = 100;
  grid.ComputeDataCount();
  frame();
  EXPECT_TRUE(track.activeSelf());
  const Rect area = track.screenRect();
  Pointer::down(0, {area.center().x, area.y + 2});
  Pointer::up(0, {area.center().x, area.y + 2});
  frame();
  EXPECT_FLOAT_EQ(grid.ScrollPos(), 1);
  EXPECT_TRUE(grid.rowOf(99));
  EXPECT_NEAR(track.child("Handle")->screenRect().y, area.y, 1);
}

TEST_F(OtherLists, AnInnerListLeavesWhatItCantUseToTheOuterOne) {
  SceneObject& outer = place({600, 400});
  auto& page = outer.add<ScrollView>();
  page.setContentSize({0, 2000});
  SceneObject& node = SceneObject::create("Inner", &page.content());
  node.placement = {{0, 1}, {0, 1}, {0, 1}, {0, 0}, {600, 300}};
  auto& inner = node.add<ScrollView>();
  inner.horizontal = true, inner.vertical = false;
  inner.setContentSize({3000, 0});
  frame();
  drag(node.screenRect().center(), {-100, 0});
  EXPECT_GT(inner.offset().x, 50);
  EXPECT_EQ(page.offset().y, 0);
  const float before = inner.offset().x;
  drag(node.screenRect().center(), {0, 100});
  EXPECT_GT(page.offset().y, 50);
  EXPECT_EQ(inner.offset().x, before);
}

TEST_F(OtherLists, AnInnerListAtItsEndMovesTheOuterOne) {
  auto& page = place({600, 400}).add<ScrollView>();
  page.setContentSize({0, 2000});
  SceneObject& node = SceneObject::create("Inner", &page.content());
  node.placement = {{0, 1}, {0, 1}, {0, 1}, {0, 0}, {600, 300}};
  auto& inner = node.add<ScrollView>();
  node.add<ScrollView_To_ScrollView>().ScrollRects = {page};
  const struct {
    const char* what;
    float length, offset;
    bool pageMoves;
  } cases[] = {{"between its ends", 900, 200, false}, {"at its end", 900, 600, true}, {"all in sight", 200, 0, true}};
  for (auto& c : cases) {
    page.setOffset({});
    inner.setContentSize({0, c.length});
    inner.setOffset({0, c.offset});
    frame();
    drag(node.screenRect().center(), {0, 100});
    EXPECT_EQ(page.offset().y > 50, c.pageMoves) << c.what;
  }
}

TEST_F(OtherLists, APickerFillsALargerViewWithEmptySlotsButNotASmallerOne) {
  struct Full : Picker {
    void ComputeDataCount() override {
      MinItemCount = ColCount * RowCount();
      Picker::ComputeDataCount();
    }
  };
  auto& grid = place({400, 300}).add<Full>();
  grid.makeRow = slot;
  grid.ColCount = 4;
  grid.ItemCount = 5;
  grid.ComputeDataCount();
  for (auto [height, slots] : {std::pair{300.0f, 12}, {500.0f, 20}, {300.0f, 12}}) {
    grid.object().setSize({400, height});
    grid.Resize();
    EXPECT_EQ(grid.ItemCount, slots) << height;
    EXPECT_EQ(grid.ElementCount, 5) << height;
  }
}
}  // namespace
