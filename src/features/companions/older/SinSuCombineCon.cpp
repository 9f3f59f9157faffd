#include "features/companions/older/SinSuCombineCon.h"

#include "core/Wallet.h"
#include "engine/base/Clock.h"
#include "features/companions/Companions.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/draws/Draws.h"
#include "features/draws/older/DefineCost.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"
#include "world/effects/Effects.h"

namespace {
constexpr int forOne = 4, mostAtOnce = 40;
}  // namespace

// --- a place

void ListItem_SinSuCombine::SetItem(int beast, int copies) {
  SinSuIcon->SetIcon(beast);
  Image_SinSuBg.shown(beast == 0);
  Text_Cnt = beast != 0 ? std::to_string(copies) : "";
}
void ListItem_SinSuCombine::ClickListItem() { above<SinSuCombineCon>(*this).CombineListItemClick(*this); }

// --- what is in

int SinSuCombineCon::spare(int beast) {  // those of no class are never combined
  return older::beasts().grade(beast) != 0 ? older::spareCopies(beast) : 0;
}
int SinSuCombineCon::GetRemainMaterialCnt() const {
  int copies = 0;
  for (const auto& [beast, its] : dicCombineMaterials) copies += its.iCnt;
  return copies;
}
int SinSuCombineCon::CombineGrade() const {
  return dicCombineMaterials.empty() ? -1 : older::beasts().grade(dicCombineMaterials.begin()->first);
}
int64_t SinSuCombineCon::GetCombineCost() const {
  return int64_t(GetRemainMaterialCnt() / forOne) * DEFINE_COST::SinSuCombineCost(CombineGrade());
}

void SinSuCombineCon::CombineOpen() {
  show();
  CombineListInit();
}
void SinSuCombineCon::CombineListInit() {
  dicCombineMaterials.clear();
  showAll();
}
void SinSuCombineCon::HoldingsChanged() {
  for (const auto& [beast, its] : dicCombineMaterials)
    if (its.iCnt > spare(beast)) return CombineListInit();
  showAll();
}
void SinSuCombineCon::showAll() {
  std::array<int, slots> beasts{};
  for (const auto& [beast, its] : dicCombineMaterials) beasts[its.iArr] = beast;
  for (size_t i = 0; i < slots; ++i)
    ListItem_SinSuCombine[i].SetItem(beasts[i], dicCombineMaterials.get(beasts[i]).iCnt);
  const int copies = GetRemainMaterialCnt(), results = copies / forOne;
  Text_ResultCnt = std::to_string(results) + tr("SYSTEM.BASIC.TYPE.CNT.2");
  showPrice(Text_Cost, GetCombineCost(), GameMain::money);
  usable(Button_CombineTry, results > 0 && copies % forOne == 0 && !waits());
  usable(Button_Type1_ProspectResult, copies > 0);
  if (activeSelf()) above<SinSuUIContainer>(*this).SetSinSuList(0);  // it shows those that are left
}
void SinSuCombineCon::flash(int beast) {
  constexpr int putIn = 3;
  GameMain::OutPoolEffect_UI_ItemIcon_Set(putIn, ListItem_SinSuCombine[dicCombineMaterials.at(beast).iArr].object());
}

void SinSuCombineCon::AddCombineList(int beast) {
  if (spare(beast) < 1) return;
  if (CombineGrade() != -1 && CombineGrade() != older::beasts().grade(beast))
    return toast(tr("UI.SINSU.COMBINE_REGIST.RANK_ERROR"));
  SinSuCombineData* its = dicCombineMaterials.find(beast);
  if (its ? its->iCnt >= spare(beast) : dicCombineMaterials.size() >= slots)
    return toast(tr("SYSTEM.ERROR.CANT_REGISTER"));
  if (!its) {
    std::array<bool, slots> taken{};
    for (const auto& [other, place] : dicCombineMaterials) taken[place.iArr] = true;
    dicCombineMaterials.add(beast, {.iArr = size_t(std::find(taken.begin(), taken.end(), false) - taken.begin())});
  }
  ++dicCombineMaterials.at(beast).iCnt;
  showAll();
  flash(beast);
}
void SinSuCombineCon::CombineListItemClick(const ::ListItem_SinSuCombine& slot) {
  const int beast = slot.SinSuIcon->piece;
  SinSuCombineData* its = dicCombineMaterials.find(beast);
  if (!its) return;
  if (--its->iCnt < 1) dicCombineMaterials.erase(beast);
  showAll();
}

// The first class of the tab whose first four beasts can make something.
std::vector<int> SinSuCombineCon::ofOneClass() const {
  struct Some {
    std::vector<int> beasts;
    int copies = 0;
  };
  const SinSuClass tab = above<SinSuUIContainer>(*this).CurSinSuClass();
  OrderedMap<int, Some> classes;
  for (const int beast : older::beasts().all()) {
    const int its = older::beasts().grade(beast);
    if (spare(beast) < 1 || (tab != SinSuClass::All && its != int(tab)) || classes[its].beasts.size() >= slots)
      continue;
    classes[its].beasts.push_back(beast);
    classes[its].copies += spare(beast);
  }
  for (const auto& [its, some] : classes)
    if (some.copies >= forOne) return some.beasts;
  return {};
}
void SinSuCombineCon::ClickAutoRegist() {
  const std::vector<int> beasts = ofOneClass();
  if (beasts.empty()) return;
  int copies = 0;
  for (const int beast : beasts) copies += spare(beast);
  copies -= copies % forOne;
  dicCombineMaterials.clear();
  for (size_t i = 0; i < beasts.size() && copies > 0; ++i) {
    const int its = std::min(spare(beasts[i]), copies);
    dicCombineMaterials.add(beasts[i], {i, its});
    copies -= its;
  }
  showAll();
  for (const auto& [beast, its] : dicCombineMaterials) flash(beast);
}
void SinSuCombineCon::ClickCombineProspectResult() {
  if (CombineGrade() != -1) older::window<ItemMakeAcquireInfo>().SinSuAcquireOpen(CombineGrade());
}

// --- the order

void SinSuCombineCon::Combine(bool test) {
  if (test) return draws::show(GachaType::SUHO, SummonType::Synthesis, std::array{1, 2, 3, 4, 5});
  const int copies = GetRemainMaterialCnt();
  if (copies < forOne || copies % forOne != 0 || waits()) return;
  if (GameMain::money < GetCombineCost())
    return olderDialog<ConfirmManager>().SetConfirm(
        0, tr("SYSTEM.ERROR.Coin.Use.1"),
        [](bool confirmed) { Log::log("SelectChar_ConfirmRecive : {}", confirmed ? "True" : "False"); }, "알림", false,
        "확인");
  constexpr double patience = 15;
  constexpr int ofBeasts = 1;
  ordered_ = takeOrder();
  until_ = Clock::realTime() + patience;
  std::vector<int> order;
  for (const SinSu_Info& one : ordered_) order.insert(order.end(), size_t(one.cnt), one.index);
  NetworkMain::SinSu_Combine(order, ofBeasts);
  usable(Button_CombineTry, false);
}
// Up to forty leave what is in. The rest follows when he has seen what came of them.
std::vector<SinSuCombineCon::SinSu_Info> SinSuCombineCon::takeOrder() {
  std::vector<SinSu_Info> order;
  int room = mostAtOnce;
  for (auto& [beast, its] : dicCombineMaterials) {
    const int copies = std::min(its.iCnt, room);
    if (copies > 0) order.push_back({beast, copies});
    its.iCnt -= copies;
    room -= copies;
  }
  dicCombineMaterials.eraseIf([](int, const SinSuCombineData& its) { return its.iCnt < 1; });
  return order;
}
bool SinSuCombineCon::waits() const { return !ordered_.empty() && Clock::realTime() < until_; }

void SinSuCombineCon::CombineNetworkResult(int result, std::span<const int> Id) {
  const std::vector<SinSu_Info> used = std::exchange(ordered_, {});
  if (result != 0) return CombineListInit();  // the player has heard why
  const CardKind& beasts = older::beasts();
  for (const SinSu_Info& one : used) {
    if (beasts.held(one.index) <= one.cnt) Log::error("iSinSu_Cnt < 1 - ID : {}", one.index);
    beasts.change(one.index, -one.cnt);
  }
  for (const int beast : Id)
    if (const auto card = beasts.card(beast))
      card->grade <= keptAtOnce ? beasts.change(beast, 1) : above<SinSuUIContainer>(*this).WaitsToBeKept();
  showAll();
  std::function<void()> again;  // once he has seen these
  if (GetRemainMaterialCnt() >= forOne)
    again = [self = Ref(this)] {
      if (self) self->Combine(false);
    };
  draws::show(GachaType::SUHO, SummonType::Synthesis, Id, again);
  draws::askFailures(beasts.pity);
}

bool older::combinedBeasts(int result, std::span<const int> beasts) {
  SinSuUIContainer* screen = held<SinSuUIContainer>().get();
  if (!screen || !screen->SinSuCombineCon->waits()) return false;
  screen->SinSuCombineCon->CombineNetworkResult(result, beasts);
  return true;
}
