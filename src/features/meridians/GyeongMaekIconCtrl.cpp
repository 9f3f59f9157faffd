#include "features/meridians/GyeongMaekIconCtrl.h"

#include "engine/scene/Tween.h"
#include "world/sound/SoundService.h"

void GyeongMaekIcon::draw(State state) {
  GMIcon_Activate.shown(state >= Open);
  go_Complete.shown(state == Open);
  GMIcon_MasterLoop.shown(state == PageOpen);
  GMIcon_WaitCheck.shown(state == Next);
  UIManager::SetTextColor(state == Closed ? enum_TextColor::Gray : enum_TextColor::White, Text_Name);
}
void GyeongMaekIcon::flash(Widget& ring) {
  Tween::stopAll(ring.object());
  ring.show();
  tween(ring.object(), 0, 1, 0.6,
        [&ring](float t) {
          ring.object().localScale = {0.8f + t, 0.8f + t, 1};
          ring.alpha(1 - t);
        })
      .ease(Ease::OutCubic)
      .then([&ring] { ring.hide(); });
}

void GyeongMaekIconCtrl::clear() {
  run_.stop();
  page_ = -1;
}

void GyeongMaekIconCtrl::Setting(int page, int open) {
  open = std::clamp(open, 0, meridians::nodes);
  const bool same = page == page_;
  if (same && open > open_ && !UIManager::SaveModeCheck) {
    wanted_ = open;
    if (!busy()) run_ = start(OpenAction());
    if (busy()) return;  // else nobody sees it
  }
  run_.stop();
  for (int node = open; same && node < open_; ++node) {
    GyeongMaekIcon& icon = list_GyeongMaekIcons[size_t(node)];
    icon.flash(icon.GMIcon_Reset);
  }
  page_ = page;
  open_ = wanted_ = open;
  draw();
}

Routine GyeongMaekIconCtrl::OpenAction() {
  constexpr double each = 0.2, last = 0.65;
  const int before = open_;
  while (open_ < wanted_) {  // more may open meanwhile
    co_await seconds(each);
    GyeongMaekIcon& icon = list_GyeongMaekIcons[size_t(open_++)];
    icon.flash(icon.GMIcon_Success);
    GameMain::SoundEffect("Awake_Success_1", false, false);
    draw();
    changed();
    if (open_ == wanted_) co_await seconds(last);
  }
  run_.reset();
  changed();
  finished(before, open_);
}

void GyeongMaekIconCtrl::draw() {
  for (int node = 0; node < meridians::nodes; ++node) {
    using enum GyeongMaekIcon::State;
    list_GyeongMaekIcons[size_t(node)].draw(open_ == meridians::nodes ? PageOpen
                                            : node < open_            ? Open
                                            : node == open_           ? Next
                                                                      : Closed);
    List_GyeongMaekSubIcons[size_t(node)].look(node < open_ ? "gold" : "groove");
    if (node + 1 < meridians::nodes) Lines[size_t(node)].look(node + 1 < open_ ? "gold" : "groove");
  }
}
