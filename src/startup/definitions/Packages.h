#pragma once
#include "startup/SceneProcess.h"

// A scene that is only tried out has no packages, so no definitions and models either.
inline bool withoutPackages() {
  return GameMain::sceneProcess && GameMain::sceneProcess->EditorDataType == enum_EditorDataType::리소스폴더에서;
}
