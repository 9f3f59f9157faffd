#include "devtools/ControlViews.h"

#include "core/GameOption.h"
#include "core/Hub.h"
#include "devtools/TileMarks.h"
#include "engine/Engine.h"
#include "engine/InputState.h"
#include "features/chat/Lines.h"
#include "net/packets/Settings.h"
#include "net/session/WorldHooks.h"
#include "world/control/ActCycle.h"
#include "world/control/PlayerControl.h"
#include "world/look/WorldView.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"

namespace {
State<std::vector<_tileInfo>> told = fresh;  // how the server sees the map
State<Cell> here = fresh, before = fresh;    // the player's tile, and the one that he came from

bool sees(Cell from, Cell tile) {
  return FieldObjectManage::CheckIsometricFOV(GameMain::gameOption.fieldOfViewX, from, tile);
}
bool isBorder(Cell away) {
  const int x = GameMain::gameOption.fieldOfViewX, y = GameMain::gameOption.fieldOfViewY;
  const int sum = std::abs(away.x + away.y), difference = std::abs(away.x - away.y);
  return (sum == y && difference <= x) || (difference == x && sum <= y);
}

Routine walkOn(int up) {
  for (;;) {
    if (const Clickable* me = FieldObjectManage::me())
      PlayerControl::ProcessTileClick({me->finaltilexy.x, me->finaltilexy.y + up});
    co_await nextFrame;
    co_await nextFrame;
  }
}

Routine countAloud() {  // can the chat keep up?
  for (int line = 0;; ++line) {
    NetworkProcess::SendChat(std::to_string(line), enum_ChatType::Normal);
    co_await seconds(0.1);
  }
}
}  // namespace

void field::DrawMapDebug(std::span<const _tileInfo> tiles) { told.assign(tiles.begin(), tiles.end()); }

void ControlViews::install() {
  Engine::drawBehindCanvases(draw);
  FieldObjectManage::entered.add([](const Clickable&) { GameMain::instance->object().need<ControlViews>(); });
}
void ControlViews::onDestroyed() { test_.stop(); }

void ControlViews::onFrame() {
  if (InputState::isTyping()) return;
  bool& shown = GameMain::gameOption.OnAstarDebug;
  if (InputState::wentDown(Key::End)) shown = !shown;
  if (!shown) return test_.stop();
  if (InputState::wentDown(Key::Up)) run(walkOn(1));
  if (InputState::wentDown(Key::Down)) run(walkOn(-1));
  if (InputState::wentDown(Key::Right)) run(countAloud());
  if (InputState::wentDown(Key::Home)) test_.stop();
  const Clickable* me = FieldObjectManage::me();
  if (me && here != me->finaltilexy) before = std::exchange(here, me->finaltilexy);
}
void ControlViews::run(Routine test) {
  test_.stop();
  test_ = start(std::move(test));
}

void ControlViews::draw(Painter& painter) {
  const Camera* camera = Camera::main();
  if (!GameMain::gameOption.OnAstarDebug || !camera || !FieldObjectManage::myPC || !painter.watched()) return;
  const WorldView view(painter, *camera, {});
  const auto mark = [&view](Cell tile, Color color) { devtools::markTile(view, tile, color); };
  const int far = GameMain::gameOption.fieldOfViewX;
  for (int x = -far; x <= far; ++x)
    for (int y = -far; y <= far; ++y) {
      const Cell tile{here.x + x, here.y + y};
      if (isBorder({x, y})) mark(tile, {0.3f, 0.6f, 1, 0.35f});
      if (before != Cell{} && sees(here, tile) && !sees(before, tile)) mark(tile, {0.2f, 1, 0.9f, 0.3f});
      if (FieldObjectManage::_OccupiedManage.isOccupied(tile)) mark(tile, {1, 0.6f, 0.1f, 0.45f});
    }
  FieldObjectManage::each([&mark](const Clickable& one) {  // blue: he may have it
    const bool his = one.ownerUnique == 0 || FieldObjectManage::isMe(one.ownerUnique);
    if (!one.Equipable()) mark(one.finaltilexy, his ? Color{0, 0, 1, 0.7f} : Color{1, 0, 0, 0.7f});
  });
  for (const Cell tile : control::way) mark(tile, {1, 0.95f, 0.2f, 0.45f});
  mark(PlayerControl::RequestedTile, {1, 1, 1, 0.6f});
  for (const _tileInfo& tile : told)
    mark({tile.x, tile.y}, tile.dwCharUnique == 0 ? Color{1, 1, 1, 0.5f}
                           : tile.unittype == 1   ? Color{0, 0, 1, 0.7f}
                                                  : Color{1, 0, 0, 0.7f});
}
