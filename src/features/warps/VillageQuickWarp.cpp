#include "features/warps/VillageQuickWarp.h"

#include "data/characters/TextData_WarpInfo.h"
#include "engine/services/Preferences.h"
#include "features/warps/Warps.h"

namespace {
constexpr const char* lastChosen = "LAST_VILLAGE_WARP_INDEX";
const TextData_WarpInfo::Rows& villages() { return TextDataHolder::GetTextData_WarpInfo().VillageWarpList; }
}  // namespace

void VillageQuickWarp::onBuilt() {
  const int wanted = Preferences::number(lastChosen, 1);
  std::vector<std::string> names;
  size_t chosen = 0;
  for (size_t i = 0; i < villages().size(); ++i) {
    names.push_back(villages()[i]->strWarp_Name);
    if (villages()[i]->iWarp_Index == wanted) chosen = i;
  }
  _dropdown.options(names);
  _dropdown.setQuietly(float(chosen));
}

int VillageQuickWarp::VillageIdx() const {
  const size_t chosen = size_t(_dropdown.value());
  return chosen < villages().size() ? villages()[chosen]->iWarp_Index : 0;
}
void VillageQuickWarp::OnDropdownValueChange() { Preferences::set(lastChosen, VillageIdx()); }
void VillageQuickWarp::ClickWarpVillage() {
  if (VillageIdx() != 0 && GameMain::TryWarp(VillageIdx()) == 0) askForWarp(VillageIdx());
}
