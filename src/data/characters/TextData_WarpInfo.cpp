#include "data/characters/TextData_WarpInfo.h"

#include "core/PlayerState.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_WarpInfo", TextData_WarpInfo, GetTextData_WarpInfo)

bool TextData_WarpInfo::ReadTextData(const Asset& asset) {
  const bool whole = eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_WarpInfo x;
    r >> x.iWarp_Index >> x.iWarp_Type >> x._bIsShow_On_Ui >> translated(x.strWarp_Name) >> x.strWarp_Icon;
    // A word in place of the currency pushes what follows one cell to the right.
    if (readNumber<int>(r.cell(5)))
      r >> x.iWarp_CostType;
    else
      r.skip(2);
    r >> x.iWarp_Cost >> x.iWarp_Favorites >> x.iWarp_MapID >> x.iWarp_MapInfoID;
    const int column = readNumbers(r.take())[0], row = readNumbers(r.take())[0];
    x.WarpPoint = x.WarpCheckPoint = {column, row};
    const std::string_view level = r.take();
    if (!level.empty()) x.iWarp_Level = r.num(r.next() - 1);
    r >> x.iVillageShortcutWarp;

    r.add(m_dicTextData_WarpInfo, x.iWarp_Index, x);
    const _TextData_WarpInfo* warp = m_dicTextData_WarpInfo.find(x.iWarp_Index);
    if (x.iVillageShortcutWarp != 0) VillageWarpList.push_back(warp);
    if (x._bIsShow_On_Ui && x.WarpPoint != TilePoint{}) {
      All_List_Can_WarpRandom.push_back(warp);
      m_dic_Scene_WarpList_ForRandom[x.iWarp_MapID].push_back(warp);
    }
    m_dic_MapId_WarpType[x.iWarp_MapID][x.iWarp_Type].push_back(warp);
  });
  std::stable_sort(VillageWarpList.begin(), VillageWarpList.end(),
                   [](auto* a, auto* b) { return a->iVillageShortcutWarp < b->iVillageShortcutWarp; });
  return whole;
}

TextData_WarpInfo::Rows TextData_WarpInfo::GetTextDatas(int Mapindex,
                                                        const std::vector<enum_WarpType>& warpType) const {
  Rows found;
  const auto* kinds = m_dic_MapId_WarpType.find(Mapindex);
  if (!kinds) return found;
  for (enum_WarpType type : warpType)
    if (const Rows* rows = kinds->find(type)) found.insert(found.end(), rows->begin(), rows->end());
  return found;
}

std::string TextData_WarpInfo::GetLevelOverColor(int iWarpLevel, int iMyLevel) const {
  if (iWarpLevel == 0) return {};
  const int above = iWarpLevel - iMyLevel;
  const char* color = above > 20 ? "FF0000" : above < -20 ? "FFFFFF" : "FF8000";
  return fmt::format("<color=#{}>Lv.{}</color>", color, iWarpLevel);
}

enum_CostType _TextData_WarpInfo::GetCostType() const {
  if (iWarp_CostType >= 0 && iWarp_CostType <= 2) return enum_CostType(iWarp_CostType);
  Log::error("_TextData_WarpInfo_GetCostType Error - iWarp_CostType:{}", iWarp_CostType);
  return enum_CostType::Coin;
}

int _TextData_WarpInfo::GetCost() const { return iWarp_MapID == GameMain::MyMapIndex ? 0 : iWarp_Cost; }
