#include "world/models/DisplaySettings.h"

#include "core/PlayData.h"

bool isModelShown(MODEL_TYPE type) { return type != MODEL_TYPE::PET || !PlayData::_IsSinsu; }
