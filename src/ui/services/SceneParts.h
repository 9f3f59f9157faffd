#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

// The base of what designers set down for maps, cameras and characters.
class Item {
 public:
  virtual ~Item() = default;
};

namespace EventWindowManager {
void OpenEventWebView();  // all the operator's event pages, so that the first lies on top
}

// An entry of a row of tabs.
class UI_MainTabSet : public View {
 public:
  WIDGETS(Text_MainTab, Button_MainTab, _GObj_Slash)
  int _i32DataKey = 0;
  Vec2 ownSize() const override { return {220, 56}; }
};

// Numbered points on a map or a path, used again and again.
class PointPool : public Component {
 public:
  std::string sprite = "Point";
  void Pool(Vec2 place, int iIndex, float fScale, bool bShowUI);  // bShowUI: with its number
  void ClearPool();
  size_t used() const { return dic_PointPool.size(); }

 private:
  std::map<int, Ref<Control>> dic_PointPool;
  std::vector<Ref<Control>> list_PointPool;
};
