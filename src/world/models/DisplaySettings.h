#pragma once
#include "engine/base/State.h"
#include "startup/definitions/ModelManage.h"

// Do the player's settings show models of this kind?
bool isModelShown(MODEL_TYPE type);

// What developers leave out to see what it costs; 1: shown.
namespace PlayData {
extern State<int> _IsNPCModel, _IsPCModel, _IsSinsuModel, _IsHorseModel;
}
bool isModelDrawn(MODEL_TYPE type);
