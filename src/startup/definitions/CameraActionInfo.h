#pragma once
#include "startup/definitions/RecordReader.h"

// How the camera comes close to somebody who talks, and goes back. Times in seconds; below 0: without that part.
struct CameraActionInfo {
  static constexpr const char* type = "CameraActionInfo";  // its record's name ends in its number

  int iIndex = 0;
  float fZoom_Speed = 0, fZoom_Move = 0;      // degrees that are seen at the end
  float fCamera_Speed = 0, fCamera_Move = 0;  // how far from him it stops
  float fCamera_Height = 0;
  int fCamera_Angle = 0;   // -1 behind and left of him, 0 before, 1 behind, 2 right, 3 left; else where he is
  int iCamera_LookAt = 0;  // 1: it looks at him all the way
  float fCamera_BlurDelay = 0;
  float fBlur_Amount = 0, fBlur_Radius = 0;  // at the sides
  float fBlur_Focusing = 0;                  // coloured edges; -1: blurred sides in their place
  float fAction_RetrunDelay = 0;             // so much longer takes the way back
  float fNPCTalk_Time = 0;                   // part of the way after which the talk goes on
  bool bShadow = false;                      // shadows grow fainter
  Curve Zoom_Curve = Curve::linear(0, 0, 1, 1), Camera_Curve = Curve::linear(0, 0, 1, 1);

  void fields(RecordReader& r) {
    r("iIndex", iIndex), r("fZoom_Speed", fZoom_Speed), r("fZoom_Move", fZoom_Move);
    r("fCamera_Speed", fCamera_Speed), r("fCamera_Move", fCamera_Move), r("fCamera_Height", fCamera_Height);
    r("fCamera_Angle", fCamera_Angle), r("iCamera_LookAt", iCamera_LookAt), r("fCamera_BlurDelay", fCamera_BlurDelay);
    r("fBlur_Amount", fBlur_Amount), r("fBlur_Radius", fBlur_Radius), r("fBlur_Focusing", fBlur_Focusing);
    r("fAction_RetrunDelay", fAction_RetrunDelay), r("fNPCTalk_Time", fNPCTalk_Time), r("bShadow", bShadow);
    r("Zoom_Curve", Zoom_Curve), r("Camera_Curve", Camera_Curve);
  }
};
