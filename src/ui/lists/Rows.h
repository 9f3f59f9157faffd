#pragma once
#include "ui/lists/InfinitScroll.h"

// A screen's list, on the node of its name:
//   Rows<ListItem_Friend> List_Friend{this, "List_Friend"};
//   …
//   List_Friend.fill([this](ListItem_Friend& row, int i) { row.Text_Name = friends[i].name; });
//   List_Friend.count(friends.size());      // from the top; refresh() and keep(n) stay where the player is
//   List_Friend.choose(friend.unique);      // marks the row whose DataKey this is
// Without a fill function the screen's SetListItem is asked, with `type`. A tap on a row calls its ClickListItem.
struct RowsShape {
  int perLine = 1;  // columns, or rows of a horizontal list
  int type = 0;
  Vec2 size{};  // of the list, where no layout gives one; zero: the room that is left
  Vec2 row{};   // of a row; zero: its own, or as wide as the list
};

template <class Row, class List = InfinitScroll>
class Rows {
 public:
  Rows(View* owner, const char* name, RowsShape shape = {}) {
    owner->declare({name, [this, owner, shape](SceneObject& node, bool) { bind(node, *owner, shape); }, true,
                    shape.size, View::Declared::Shares});
  }
  Rows(const Rows&) = delete;

  void fill(std::function<void(Row&, int index)> fill) {
    list_->fill = [fill](ListItem& row, int index) { fill(static_cast<Row&>(row), index); };
  }
  void count(size_t entries) { list_->ScrollListSet(int(entries), true); }
  void keep(size_t entries) { list_->ChangeDataCnt(int(entries)); }  // the player stays where he is
  void refresh() { list_->RefreshListItem(); }
  void choose(std::optional<int64_t> key) { list_->choose(key); }
  std::optional<int64_t> chosen() const { return list_->chosen(); }

  Row* row(int index) const { return static_cast<Row*>(list_->rowOf(index)); }  // null when it is out of sight
  List* operator->() const { return &*list_; }
  List& operator*() const { return *list_; }

 private:
  void bind(SceneObject& node, View& owner, const RowsShape& shape) {
    list_ = node.need<List>();
    list_->Type = shape.type;
    if constexpr (std::is_same_v<List, InfinitScroll>)
      list_->ColumnCnt = shape.perLine;
    else
      list_->RowCount = shape.perLine;
    if (auto* screen = dynamic_cast<UICon*>(&owner)) list_->UICon = screen;
    list_->wideRows = std::is_same_v<List, InfinitScroll> && shape.row == Vec2{};
    list_->makeRow = [shape](SceneObject& content, int number) -> ListItem& {
      SceneObject& object = SceneObject::create(readableTypeName(typeid(Row)) + std::to_string(number), &content);
      if (shape.row != Vec2{}) object.setSize(shape.row);
      object.add<Control>().look = "row";
      Row& row = object.add<Row>();
      if constexpr (!std::is_same_v<decltype(&Row::ClickListItem), void (ListItem::*)()>) {
        Control& face = *object.control;
        face.touchable = true;
        if (face.clicks.empty()) face.clicks.added.push_back([&row] { row.ClickListItem(); });
      }
      return row;
    };
  }
  Ref<List> list_;
};
