#include "engine/services/Preferences.h"
#include "features/worldmap/UICon_WorldMap.h"

namespace {
constexpr int most = 10;
std::string slot(int number) { return "warpInfoID_" + std::to_string(number); }
}  // namespace

std::vector<int> FavoritesWarpListCon::favorites() {
  std::vector<int> warps;
  for (int i = 0; i < most; ++i)
    if (const int warp = Preferences::number(slot(i));
        TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.contains(warp))
      warps.push_back(warp);
  return warps;
}
void FavoritesWarpListCon::toggle(int warp) {
  std::vector<int> warps = favorites();
  if (std::erase(warps, warp) == 0) {
    if (warps.size() >= most) return toast(tr("UI.WORLDMAP.ERROR.Msg.1"));
    warps.push_back(warp);
  }
  warps.resize(most);
  for (int i = 0; i < most; ++i) Preferences::set(slot(i), warps[size_t(i)]);
}

void FavoritesWarpListCon::onBuilt() {
  _InfinitScroll.fill([](WarpListItem& row, int i) {
    row.bFavorites = true;
    row.show(*TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.find(favorites().at(size_t(i))));
  });
}
void FavoritesWarpListCon::UpdateFavoritesWarpList() {
  const size_t count = favorites().size();
  _InfinitScroll.count(count);
  Obj_NoFavorites.shown(count == 0);
}

void UICon_WorldMap::ClickFavoritesList() { FavoritesWarpListCon->Open(); }
void UICon_WorldMap::refreshFavorites() {
  _Parent_WarpList.refresh();
  if (FavoritesWarpListCon->activeSelf()) FavoritesWarpListCon->UpdateFavoritesWarpList();
}
