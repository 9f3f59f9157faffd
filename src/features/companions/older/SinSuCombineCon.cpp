#include "features/companions/older/SinSuCombineCon.h"

#include "features/companions/Companions.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/draws/older/DefineCost.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "ui/framework/OlderWindows.h"
#include "world/effects/Effects.h"

void ListItem_SinSuCombine::SetItem(int beast, int copies) {
  SinSuIcon->SetIcon(beast);
  Image_SinSuBg.shown(beast == 0);
  Text_Cnt = beast != 0 ? std::to_string(copies) : "";
}
void ListItem_SinSuCombine::ClickListItem() { above<SinSuCombineCon>(*this).CombineListItemClick(*this); }

SinSuCombineCon::SinSuCombineCon()
    : OlderSynthesis(GachaType::SUHO, DEFINE_COST::SinSuCombineCost, "SYSTEM.ERROR.Coin.Use.1") {}
int SinSuCombineCon::spare(int beast) {  // those of no class are never combined
  return older::beasts().grade(beast) != 0 ? older::spareCopies(beast) : 0;
}
void SinSuCombineCon::CombineOpen() {
  show();
  CombineListInit();
}
void SinSuCombineCon::showResults(int count) {
  Text_ResultCnt = std::to_string(count) + tr("SYSTEM.BASIC.TYPE.CNT.2");
  if (activeSelf()) above<SinSuUIContainer>(*this).SetSinSuList(0);  // it shows those that are left
}
void SinSuCombineCon::flash(int beast) {
  constexpr int putIn = 3;
  GameMain::OutPoolEffect_UI_ItemIcon_Set(putIn, ListItem_SinSuCombine[dicCombineMaterials.at(beast).iArr].object());
}

void SinSuCombineCon::AddCombineList(int beast) {
  if (spare(beast) < 1) return;
  if (CombineGrade() != -1 && CombineGrade() != kind.grade(beast))
    return toast(tr("UI.SINSU.COMBINE_REGIST.RANK_ERROR"));
  if (!put(beast)) return toast(tr("SYSTEM.ERROR.CANT_REGISTER"));
  flash(beast);
}
std::optional<int> SinSuCombineCon::groupOf(int beast) const {
  const SinSuClass tab = above<SinSuUIContainer>(*this).CurSinSuClass();
  const int its = kind.grade(beast);
  return tab == SinSuClass::All || its == int(tab) ? std::optional(its) : std::nullopt;
}
void SinSuCombineCon::ClickAutoRegist() {
  fill();
  for (const auto& [beast, its] : dicCombineMaterials) flash(beast);
}
void SinSuCombineCon::ClickCombineProspectResult() {
  if (CombineGrade() != -1) older::window<ItemMakeAcquireInfo>().SinSuAcquireOpen(CombineGrade());
}

// --- the order

void SinSuCombineCon::send(std::span<const int> SinSu_Info) {
  NetworkMain::SinSu_Combine(SinSu_Info, companions::ofBeasts);
  usable(Button_CombineTry, false);
}
void SinSuCombineCon::spend(int beast, int copies) {
  if (kind.held(beast) <= copies) Log::error("iSinSu_Cnt < 1 - ID : {}", beast);
  OlderSynthesis::spend(beast, copies);
}
void SinSuCombineCon::waitsToBeKept() { above<SinSuUIContainer>(*this).WaitsToBeKept(); }
bool older::combinedBeasts(int result, std::span<const int> beasts) {
  SinSuUIContainer* screen = held<SinSuUIContainer>().get();
  if (!screen || !screen->SinSuCombineCon->waits()) return false;
  screen->SinSuCombineCon->CombineNetworkResult(result, beasts);
  return true;
}
