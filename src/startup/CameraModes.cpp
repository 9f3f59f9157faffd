// What the cameras show, and the pictures behind screens.
#include "engine/base/Random.h"
#include "engine/media/Sound.h"
#include "engine/scene/Scenes.h"
#include "engine/world/Camera.h"
#include "startup/Constants.h"
#include "startup/DataHolder.h"
#include "startup/LoadingUIManager.h"
#include "startup/SceneProcess.h"
#include "ui/framework/Hooks.h"

Ref<Camera> SceneProcess::mainCamera() const {
  return MainCamera_Login ? MainCamera_Login->getBelow<Camera>() : nullptr;
}

void SceneProcess::SetCameraSaveMode(bool bSaveMode) {
  const Ref<Camera> camera = mainCamera();
  if (!camera) return;
  camera->layers = bSaveMode ? layerBit("UI_SaveMode") : basicCullingMask;
  Sounds::pause(bSaveMode);
  if (!Camera_UI) return;
  if (bSaveMode)
    Camera_UI->layers &= ~layerBit("UI");
  else
    Camera_UI->layers |= layerBit("UI");
}

void SceneProcess::SetCameraFullUIMode(bool bFullMode) {
  const Ref<Camera> camera = mainCamera();
  if (!camera) return;
  if (bFullMode) {
    camera->layers = (Camera_UI ? Camera_UI->layers : 0) & ~layerBit("Default") & ~layerBit("Terrian");
  } else {
    camera->layers = basicCullingMask;
    Sounds::pause(false);
  }
}

void SceneProcess::PostProcess_Change(bool bActive) {
  if (PostProcess) PostProcess->setActive(!bActive);
  if (PostProcess_Tutorial) PostProcess_Tutorial->setActive(bActive);
}

// --- pictures

const Sprite* SceneProcess::GetSprite(const std::string& strKey) {
  if (const auto* held = dicBGSprite.find(strKey)) return held->get();
  const Package& images = DataHolder::Instance().AssetBundle_Image;
  if (!images || EditorDataType == enum_EditorDataType::리소스폴더에서) return nullptr;
  Sprites::add("image", strKey, images);  // for layouts that name it
  const Sprite* const sprite = Sprites::find(strKey, "image");
  if (!sprite || !sprite->picture) return nullptr;
  return dicBGSprite.set(strKey, std::make_shared<Sprite>(*sprite)).get();
}
std::string SceneProcess::GetRandomString() const { return fmt::format("Loading_{}", Random::between(1, 5)); }
const Sprite* SceneProcess::GetRandomSprite() { return GetSprite(GetRandomString()); }

// --- for the screens

void view::SetCameraFullUIMode(bool full) {
  if (GameMain::sceneProcess) GameMain::sceneProcess->SetCameraFullUIMode(full);
}
static const Attach loadingShown(view::loadingScreenShown, [] {
  const Ref<SceneProcess> start = GameMain::sceneProcess;
  return start && start->_LoadingUIManager && start->_LoadingUIManager->covers();
});
