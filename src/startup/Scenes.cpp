// The scenes: the first one, the login, the field, and the empty one between two maps.
#include "engine/media/AudioSource.h"
#include "engine/media/Video.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/world/Camera.h"
#include "net/NetworkMain.h"
#include "startup/Constants.h"
#include "startup/CoversWall.h"
#include "startup/FlowHooks.h"
#include "startup/SceneProcess.h"
#include "startup/definitions/SkillManage.h"
#include "ui/framework/UIManager.h"
#include "ui/services/LogToTextScript.h"

namespace {
constexpr int loginOrder = 5, coverOrder = 40, loadingOrder = 50;  // of the canvases; the screens' own lie between

Camera& camera(const char* name, int order, uint32_t layers) {
  Camera& camera = SceneObject::create(name).add<Camera>();
  camera.order = order;
  camera.layers = layers;
  return camera;
}

// Where the login has a background of its own, this one takes neither time nor memory: between two screens it is dark.
struct Backdrop : CoversWall {
  void onLateFrame() override {
    fit();
    object().control->pictureShown = !flow::loginHasBackground();
  }
};

void nameLayers() {
  Layers::define({"Default", "UI", "UI_Blur", "UI_SaveMode", "Terrian", "Terrain", "PC", "NPC", "FieldItem",
                  "MapObject", "OutlineObject"});
}
}  // namespace

SCENE("Vovadu_Update") {
  nameLayers();
  camera("MainCamera_Login", 0, ~0u);
  Canvas& canvas = Canvas::create("SceneProcess", loadingOrder);
  SceneProcess& start = canvas.object().add<SceneProcess>();
  start._LogToTextScript = SceneObject::create("LogToTextScript", &canvas.object()).add<LogToTextScript>();
  start.UpdateAndLogin_AudioSource = canvas.object().add<AudioSource>();
  start.UpdateAndLogin_AudioSource->music = true;
  start.UpdateAndLogin_AudioSource->setLoop(true);
  start.UpdateAndLogin_AudioSource->setClip("BGM_Update");
}

SCENE("Vovadu_Login") {
  SceneObject::create("Manager").add<SkillManage>();
  SceneObject::create("NetworkManager");
  if (!NetworkMain::instance) NetworkMain::create();
  // For where the content has no background; unlike the login's canvas it goes with the scene.
  Control& landscape =
      SceneObject::create("Landscape", &Canvas::create("Canvas_Backdrop", loginOrder - 1).object()).add<Control>();
  landscape.object().add<Backdrop>();
  landscape.spriteName = "Ink_Dawn";
  Canvas& canvas = Canvas::create("Canvas_Login", loginOrder);
  SceneObject& screens = SceneObject::create("LoginUI", &canvas.object());
  screens.stretch();
  flow::buildLogin(screens);
  Canvas::create("Canvas_UICover", coverOrder);
  Canvas::create("Canvas_UI_Blur", coverOrder - 1);
  camera("Camera_UI", -1, layerBit("UI"));
  camera("Camera_UI_Blur", -2, layerBit("UI_Blur"));
  flow::buildHub();
  UIManager::build();
}

SCENE("Vovadu_Unload") {}

SCENE("Map_Scene_Game") {
  flow::buildMap(SceneObject::create("MapContainer"));
  camera("MainCamera_IsometricPixelPerfect", 0, ~0u);
}
