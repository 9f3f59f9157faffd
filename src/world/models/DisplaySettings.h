#pragma once
#include "startup/definitions/ModelManage.h"

// Do the player's settings show models of this kind?
bool isModelShown(MODEL_TYPE type);
