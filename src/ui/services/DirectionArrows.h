#pragma once
#include "data/TilePoint.h"
#include "engine/Precompiled.h"
#include "engine/scene/SceneObject.h"

namespace field {
SceneObject* directionArrow();
void aimArrow(SceneObject* target);  // none: nowhere
SceneObject* arrowMarker();          // stands where the arrow points
SceneObject* myFeet();
}  // namespace field

// The arrow at the player's feet that shows where to go.
namespace UIManager {
void Active_DirectionArrow_Object(bool OnOff);  // the player's setting can keep it hidden
void ClearDirectionArrow();
void SetDirectionArrow_Transform(SceneObject& target, SceneObject* follower);  // the follower moves to the marker
void SetDirectionArrow_Object(int iWarpIndex, SceneObject& follower);
void SetFindPosArrow_Transform(int iWarpIndex);
void SetFindPosArrow_Only_Transform(TilePoint cell, bool bLoop);  // bLoop: asked for each frame
void DirectionArrowCheck();                                       // to the place of the main quest
}  // namespace UIManager
