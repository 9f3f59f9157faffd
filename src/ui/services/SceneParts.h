#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

namespace EventWindowManager {
void OpenEventWebView();  // all the operator's event pages, so that the first lies on top
}

// An entry of a row of tabs.
class UI_MainTabSet : public View {
 public:
  WIDGETS(_Text_MainTab, _Button_MainTab, _GObj_Slash)
  int _i32DataKey = 0;
  SceneObject& GObj_ThisObject() const { return object(); }
  Vec2 ownSize() const override { return {220, 56}; }
};

// The tiles that say where one can walk are no picture: they aren't drawn.
class HideTilemapColliderOnPlay : public Component {
 public:
  void onStarted() override;
};

// A numbered point on a map or a path.
class PointObject : public Component {
 public:
  int Index = -1;                                                 // -1: free
  void Show(Vec2 place, int iIndex, float fScale, bool bShowUI);  // bShowUI: with its number
  void Hide();
};

// Many of them, used again and again.
class PointPool : public Component {
 public:
  std::string sprite;  // none: a plain point
  void Pool(Vec2 place, int iIndex, float fScale, bool bShowUI);
  void ClearPool();
  size_t used() const;

 private:
  PointObject& CreatePointObject();
  std::vector<Ref<PointObject>> list_PointPool;
};
