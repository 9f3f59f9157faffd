#include "core/Beasts.h"

#include "core/Counts.h"
#include "net/packets/Beasts.h"

State<OrderedMap<int, SinSuData>> GameMain::dicSinSu_HoldData = fresh;
State<OrderedMap<int, int>> GameMain::DicSinSu_CollectData = fresh;
State<OrderedMap<SinsuType, std::vector<bool>>> GameMain::DicSinSu_SoketHoldData = fresh;
State<std::vector<int>> GameMain::listSinSu_SuJibAttain = fresh;
State<std::vector<int>> GameMain::listSinSu_QuickSlot = fresh;
State<OrderedMap<int, TransformData>> GameMain::dicTransform_HoldData = fresh;
State<std::vector<int>> GameMain::listTransform_SuJibAttain = fresh;
State<SinsungSaveData> GameMain::_SinsungSaveData = fresh;

SinSuData::SinSuData(const SinsuInfo& info)
    : iSinSu_Index(info.iIndex), iSinSu_Cnt(countOf(info.iCount)), _iSinsungItemIdx(info.iItemIndex) {}

State<int> GameMain::_iSinsu_SkinIndex = fresh, GameMain::_iTransform_SkinIndex = fresh;
