#include "world/models/DisplaySettings.h"

bool isModelShown(MODEL_TYPE type) { return true; }
