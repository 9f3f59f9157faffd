#include "data/interface/TextData_LoadingImageInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_LoadingImageInfo", TextData_LoadingImageInfo, GetTextData_LoadingImageInfo)

bool TextData_LoadingImageInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_LoadingImageInfo x;
    int row, episode;
    r >> row >> x.strPrefabsName >> episode;
    m_dicTextData_LoadingImageInfo[episode].push_back(x);
  });
}
