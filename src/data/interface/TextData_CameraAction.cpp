#include "data/interface/TextData_CameraAction.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_CameraAction", TextData_CameraAction, GetTextData_CameraAction)

bool TextData_CameraAction::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_CameraAction x;
    r >> x.iIndex >> x.fZoom_Speed >> x.fZoom_Move >> x.fCamera_Speed >> x.fCamera_Move >> x.fCamera_Height >>
        x.fCamera_Angle >> x.iCamera_LookAt >> x.fCamera_BlurDelay >> x.fBlur_Amount >> x.fBlur_Radius >>
        x.fBlur_Focusing >> x.fAction_RetrunDelay;
    for (auto* steps : {&x.fZoom_DetailTime, &x.fZoom_DetailSpeed, &x.fCamera_DetailTime, &x.fCamera_DetailSpeed}) {
      r >> *steps;
      std::erase_if(*steps, [](float step) { return step <= 0; });  // a row without steps holds 0
    }
    r.add(m_dicTextData_CameraAction, x.iIndex, std::move(x));
  });
}
