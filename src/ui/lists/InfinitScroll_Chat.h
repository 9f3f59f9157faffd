#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/ScrollView.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

// The chat's list: lines of their own heights, the newest at the bottom. Who reads older ones isn't moved when new ones
// come.
//   list.heightOf = [](int i) { … };  list.keyOf = …;  list.makeRow = …;
//   list.ScrollListSet(lines);  list.AddChat(lines);   // with how many there are now
class InfinitScroll_Chat : public Component {
 public:
  Ref<::UICon> UICon;  // its SetListItem gets a line's key, unless `fill` is there
  Ref<::ScrollView> ScrollView;
  float fPadTop = 0, fPadBot = 0, fSpacing = 15;
  int DataCnt = 0;
  std::vector<Ref<ListItem>> list_ListItem;

  std::function<float(int index)> heightOf;  // index 0 is the newest
  std::function<int(int index)> keyOf;
  std::function<ListItem&(SceneObject& content)> makeRow;
  std::function<void(ListItem& row, int index)> fill;

  void ScrollListSet(int lines);  // shows the newest
  void SetChatList(int lines) { ScrollListSet(lines); }
  void AddChat(int lines);  // some were added, and perhaps as many old ones dropped
  void InfinitScrollOnValueChanged();
  void onAttached() override;

 private:
  void measure(int lines);
  void showNewest();
  void bind(bool again);
  ListItem& freeRow();
  Vec2 measuredFor_;              // the window's size
  std::vector<float> bottoms_;    // of each line above the content's lower edge, and the whole height
  std::map<int, float> heights_;  // by key: a line that comes doesn't let all others be measured again
  std::map<int, Ref<ListItem>> shown_;
  std::map<int, int> keys_;  // of the lines in sight
};
