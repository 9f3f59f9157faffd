#pragma once
#include "data/TableRow.h"

// A zoom and move of the camera with its blur. Times are in seconds.
struct _TextData_CameraAction {
  int iIndex = 0;
  float fZoom_Speed = 0, fZoom_Move = 0, fCamera_Speed = 0, fCamera_Move = 0, fCamera_Height = 0, fCamera_Angle = 0;
  int iCamera_LookAt = 0;
  float fCamera_BlurDelay = 0, fBlur_Amount = 0, fBlur_Radius = 0, fBlur_Focusing = 0, fAction_RetrunDelay = 0;
  std::vector<float> fZoom_DetailTime, fZoom_DetailSpeed, fCamera_DetailTime, fCamera_DetailSpeed;  // its steps
};

struct TextData_CameraAction {
  OrderedMap<int, _TextData_CameraAction> m_dicTextData_CameraAction;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_CameraAction& GetTextData_CameraAction();
}
