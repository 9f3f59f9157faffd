#pragma once
#include "engine/base/State.h"

class Painter;

// How the picture of the world feels: what happens to the player lies over it like a veil.
namespace PostProcessManage {
void SetDie(bool IsDie);       // after half a second all colour goes
void SetDanger(bool bDanger);  // the edges pulse red
void SetMotionBlur(bool Active);
void SetConfirmUI(bool IsOpen);  // a dialog stands before it

// --- of cameras that come close to somebody; 0 ends it
void ChangeSideBlur(float fAmountValue, float fRadiusValue);  // 0 to 10, and how far it reaches inwards, 0 to 1
void ChangeChromaticAberration(float fValue);
void ChangeDepthOfField(float fValue);  // what lies far away
bool GetConfirmUICheck();
bool GetSideBlurCheck();
bool GetChromaticAberrationCheck();

void draw(Painter& painter);  // after the world, behind the canvases
}  // namespace PostProcessManage

namespace PlayData {
extern State<int> _IsPostProcessing;  // 1: the veils are drawn
}
