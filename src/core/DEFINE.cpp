#include "core/DEFINE.h"

#include "engine/scene/Scenes.h"

DEFINE::LayerMask::operator int() const { return int(1u << (Layers::number(layer_) & 31)); }
