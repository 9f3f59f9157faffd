#pragma once
#include "core/Hook.h"
#include "engine/scene/SceneObject.h"

// What screens ask of other rooms: the HUD, the world's camera and the web pages. Seams are what a test can't have: the
// loading screen, the connection, web pages, a map to zoom.
namespace ui {
void explainOff();
bool tutorialHoldsBackKey();  // it runs and is not yet cleared
void resurrect();             // the dead player asks for it
inline Hook<void(bool out)> zoomWorldMap{"UICon_WorldMap.PlusZoom, MinusZoom"};
}  // namespace ui

namespace hud {
bool ConditionUIOff();                               // its menus close, as something else comes; true: one was open
void TakeGoodsCon(SceneObject& screen, float size);  // the player's bars and his money move into it
void SizeGoodsCon(float size);                       // in the window that has them
void GiveBackGoodsCon();
void ActivePowerOn(int before, int now);  // the combat power has changed
}  // namespace hud

namespace view {
void SetCameraFullUIMode(bool full);
inline Hook<bool()> loadingScreenShown{"SceneProcess.loadingUI"};
}  // namespace view

namespace connection {
// Asks the game server for a sign of life; `answer` hears whether it came.
inline Hook<void(std::function<void(bool alive)> answer)> probe{"NetworkMain.probe"};
inline Hook<void()> lost{"NetworkMain.lost"};
}  // namespace connection

namespace web {
void OpenGuide(std::string_view key, int type);
inline Hook<void(const std::string& page)> OpenEventWebView{"WebViewService.OpenEventWebView"};  // in a view of its own
bool IsOpen();
}  // namespace web
