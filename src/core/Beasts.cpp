#include "core/Beasts.h"

#include "net/packets/Beasts.h"

State<OrderedMap<int, SinSuData>> GameMain::DicSinSuD_HoldData = fresh,
                                  GameMain::dicSinSu_HoldData = DicSinSuD_HoldData;
State<OrderedMap<int, int>> GameMain::DicSinSu_CollectData = fresh,
                            GameMain::dicSinSu_CollectData = DicSinSu_CollectData;
State<OrderedMap<SinsuType, std::vector<bool>>> GameMain::DicSinSu_SoketHoldData = fresh,
                                                GameMain::dicSinSu_SoketHoldData = DicSinSu_SoketHoldData;
State<std::vector<int>> GameMain::ListSinSu_SuJibAttain = fresh,
                        GameMain::listSinSu_SuJibAttain = ListSinSu_SuJibAttain;
State<std::vector<int>> GameMain::ListSinSu_QuickSlot = fresh, GameMain::listSinSu_QuickSlot = ListSinSu_QuickSlot;
State<OrderedMap<int, TransformData>> GameMain::DicTransform_HoldData = fresh,
                                      GameMain::dicTransform_HoldData = DicTransform_HoldData;
State<std::vector<int>> GameMain::ListTransform_SuJibAttain = fresh,
                        GameMain::listTransform_SuJibAttain = ListTransform_SuJibAttain;
State<SinsungSaveData> GameMain::_SinsungSaveData = fresh;

SinSuData::SinSuData(const SinsuInfo& info)
    : iSinSu_Index(info.iIndex), iSinSu_Cnt(info.iCount), _iSinsungItemIdx(info.iItemIndex) {}

SinSuData SinSuData::withoutStats() const {
  SinSuData copy = *this;
  copy.dic_SinSungStat.clear();
  return copy;
}
State<int> GameMain::_iSinsu_SkinIndex = fresh, GameMain::_iTransform_SkinIndex = fresh;
