#pragma once
#include "features/meridians/Meridians.h"
#include "ui/Helpers.h"

// A node of a page.
class GyeongMaekIcon : public View {
 public:
  WIDGETS(Text_Name, GMIcon_Activate, go_Complete, GMIcon_WaitCheck, GMIcon_MasterLoop, GMIcon_Success, GMIcon_Reset)
  enum State { Closed, Next, Open, PageOpen };
  void draw(State state);
  void flash(Widget& ring);  // once
  Vec2 ownSize() const override { return {84, 116}; }
};

// A page's nodes. Those that open before the player's eyes do so one by one.
class GyeongMaekIconCtrl : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Children<GyeongMaekIcon> list_GyeongMaekIcons{this, "list_GyeongMaekIcons", meridians::nodes};
  Widgets List_GyeongMaekSubIcons{this, "List_GyeongMaekSubIcons", meridians::nodes},
      Lines{this, "Lines", meridians::nodes - 1}, Lights{this, "Lights", meridians::nodes - 1};

  std::function<void()> changed;                      // another node has opened, or the last one that was to
  std::function<void(int before, int now)> finished;  // so many are open now

  // A page that shows already goes on from where it is. One that is locked marks no node as the next.
  void Setting(int page, int open, bool locked);
  void clear();  // the next page appears at once
  int open() const { return open_; }
  bool busy() const { return run_.running(); }
  void onBuilt() override;

 private:
  void PosSetting(int way);
  Routine OpenAction();
  void draw();
  void OnceEffect();  // the page is complete
  RoutineHandle run_;
  std::vector<Vec2> places_;  // row by row
  int page_ = -1, open_ = 0, wanted_ = 0;
  bool locked_ = false;
};
