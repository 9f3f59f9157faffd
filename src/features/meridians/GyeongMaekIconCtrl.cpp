#include "features/meridians/GyeongMaekIconCtrl.h"

#include "engine/scene/Tween.h"
#include "ui/widgets/SimpleTimed.h"
#include "world/effects/Effects.h"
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

// --- the way through a page's nodes, which stand in four rows of five
namespace {
using Way = std::array<size_t, meridians::nodes>;
constexpr Way ways[meridians::subGroups] = {
    {0, 1, 2, 3, 4, 9, 8, 7, 6, 5, 10, 11, 12, 13, 14, 19, 18, 17, 16, 15},   // along the rows, as the layout has it
    {0, 1, 2, 3, 4, 9, 14, 19, 18, 17, 16, 15, 10, 5, 6, 7, 8, 13, 12, 11},   // round and round
    {0, 5, 10, 15, 16, 11, 6, 1, 2, 7, 12, 17, 18, 13, 8, 3, 4, 9, 14, 19}};  // along the columns
}  // namespace

void GyeongMaekIconCtrl::onBuilt() {
  places_.resize(meridians::nodes);
  for (size_t node = 0; node < places_.size(); ++node)
    places_[ways[0][node]] = list_GyeongMaekIcons[node].object().placement.position;
}
void GyeongMaekIconCtrl::PosSetting(int way) {
  constexpr float aboveName = 16, underName = 70;  // from a node's middle
  const Way& cells = ways[size_t(way)];
  for (size_t node = 0; node < cells.size(); ++node) {
    const Vec2 here = places_[cells[node]];
    list_GyeongMaekIcons[node].object().placement.position = here;
    if (node + 1 == cells.size()) break;
    const Vec2 next = places_[cells[node + 1]];
    Placement& line = Lines[node].object().placement;
    const bool level = here.y == next.y;
    line.position = {(here.x + next.x) / 2, level ? here.y + aboveName : std::max(here.y, next.y) - underName};
    line.size = level ? Vec2{std::abs(here.x - next.x), 10} : Vec2{10, 16};
    Lights[node].object().need<RunsAlong>().way = next - here;
    Lights[node].alpha(level);  // the others are too short
  }
}

void GyeongMaekIconCtrl::clear() {
  run_.stop();
  page_ = -1;
}

void GyeongMaekIconCtrl::Setting(int page, int open, bool locked) {
  locked_ = locked;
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
  if (!same) PosSetting(page % meridians::subGroups);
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
    if (open_ == meridians::nodes) OnceEffect();
    changed();
    if (open_ == wanted_) co_await seconds(last);
  }
  run_.reset();
  changed();
  finished(before, open_);
}

void GyeongMaekIconCtrl::OnceEffect() {
  for (const Ref<GyeongMaekIcon>& icon : list_GyeongMaekIcons) icon->flash(icon->GMIcon_Success);
  GameMain::OutPoolEffect_UI("UI_EFF_GyeongMaek_Master", object());
}

void GyeongMaekIconCtrl::draw() {
  for (int node = 0; node < meridians::nodes; ++node) {
    using enum GyeongMaekIcon::State;
    list_GyeongMaekIcons[size_t(node)].draw(open_ == meridians::nodes   ? PageOpen
                                            : node < open_              ? Open
                                            : node == open_ && !locked_ ? Next
                                                                        : Closed);
    List_GyeongMaekSubIcons[size_t(node)].look(node < open_ ? "gold" : "groove");
    if (node + 1 == meridians::nodes) break;
    Lines[size_t(node)].look(node + 1 < open_ ? "gold" : "groove");
    Lights[size_t(node)].shown(node + 1 < open_);
  }
}
