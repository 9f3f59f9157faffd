#include "features/eightstones/older/EightStoneCombineCon.h"

#include "core/Items.h"
#include "core/Wallet.h"
#include "data/ENUM_ALL_ERROR.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "features/draws/Draws.h"
#include "features/draws/older/DefineCost.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "features/eightstones/older/EightStoneUIContainer.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"

namespace {
constexpr int forOne = 4, mostAtOnce = 40;
constexpr int firstOffering = 14002;
int heldOf(size_t offering) { return GameMain::GetInvenItemCount(firstOffering + int(offering)); }
}  // namespace

// --- a place

void ListItem_ESCombine::SetItem(int stone, int copies) {
  EightStoneIcon->SetIcon(stone);
  Text_Cnt = copies > 0 ? std::to_string(copies) : "";
}
void ListItem_ESCombine::ClickListItem() { above<EightStoneCombineCon>(*this).CombineListItemClick(*this); }

// --- what is in

int EightStoneCombineCon::copies() const {
  int sum = 0;
  for (const auto& [stone, its] : dicCombineMaterials) sum += its.iCnt;
  return sum;
}
int EightStoneCombineCon::CombineGrade() const {
  return dicCombineMaterials.empty() ? -1 : eightstones::row(dicCombineMaterials.begin()->first)->iES_Grade;
}
int64_t EightStoneCombineCon::GetCombineCost() const {
  return int64_t(copies() / forOne) * DEFINE_COST::EightStoneCombineCost(CombineGrade());
}
void EightStoneCombineCon::CombineTab() {
  for (Widget& mark : JemulCheckMark) mark.hide();
}
void EightStoneCombineCon::CombineListInit() {
  dicCombineMaterials.clear();
  showAll();
}
void EightStoneCombineCon::HoldingsChanged() {
  for (const auto& [stone, its] : dicCombineMaterials)
    if (its.iCnt > older::stonesAtHand(stone)) return CombineListInit();
  showAll();
}
void EightStoneCombineCon::showAll() {
  std::array<int, slots> stones{};
  for (const auto& [stone, its] : dicCombineMaterials) stones[its.iArr] = stone;
  for (size_t i = 0; i < slots; ++i) ListItem_ESCombine[i].SetItem(stones[i], dicCombineMaterials.get(stones[i]).iCnt);
  const int all = copies(), results = all / forOne;
  Text_ResultCnt = fmt::format("{}개", results);
  showPrice(Text_Cost, GetCombineCost(), GameMain::money);
  usable(Button_CombineTry, results > 0 && all % forOne == 0 && !waits());
  usable(Button_Type1_ProspectResult, all > 0);
  UpdateCombineJemulItem();
  above<EightStoneUIContainer>(*this).showHeld();
}

void EightStoneCombineCon::AddCombineList(int stone) {
  const auto* its = eightstones::row(stone);
  if (!its || older::stonesAtHand(stone) < 1) return;
  if (its->iES_Grade >= eightstones::rarest)
    return toast(tr("SYSTEM.GRADE.CANT.USE", {{"<GRADE>", items().GetRankText(its->iES_Grade)}}));
  if (CombineGrade() != -1 && CombineGrade() != its->iES_Grade) return toast("같은 등급의 팔괘석만 올릴수 있습니다.");
  if (CombineGrade() != -1 && eightstones::row(dicCombineMaterials.begin()->first)->iES_Type != its->iES_Type)
    return void(failed(int(ENUM_ALL_ERROR::ENUM_ALL_ERROR_EIGHTSTONE_COMBINE_COLOR_ERROR)));
  const int offered = GetCombinelimitCntByJemulItem();
  if (offered > 0 && copies() / forOne >= offered) return toast("제물이 부족합니다.");
  CombineData* place = dicCombineMaterials.find(stone);
  if (place ? place->iCnt >= older::stonesAtHand(stone) : dicCombineMaterials.size() >= slots)
    return toast("더이상 올릴수 없습니다.");
  if (!place) {
    std::array<bool, slots> taken{};
    for (const auto& [other, data] : dicCombineMaterials) taken[data.iArr] = true;
    dicCombineMaterials.add(stone, {.iArr = size_t(std::find(taken.begin(), taken.end(), false) - taken.begin())});
  }
  ++dicCombineMaterials.at(stone).iCnt;
  showAll();
}
void EightStoneCombineCon::CombineListItemClick(const ::ListItem_ESCombine& place) {
  const int stone = place.EightStoneIcon->stone;
  CombineData* its = dicCombineMaterials.find(stone);
  if (!its) return;
  if (--its->iCnt < 1) dicCombineMaterials.erase(stone);
  showAll();
}

// Stones of one colour and grade, the first in the table whose copies make something. They fill the places.
std::vector<int> EightStoneCombineCon::together() const {
  struct Some {
    std::vector<int> stones;
    int copies = 0;
  };
  const int tab = above<EightStoneUIContainer>(*this).CurGradeTab();
  OrderedMap<int, Some> all;
  for (const auto& [stone, its] : TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo) {
    const int atHand = older::stonesAtHand(stone);
    if (atHand < 1 || its.iES_Grade >= eightstones::rarest) continue;
    if (tab != EightStoneUIContainer::everyGrade && tab != its.iES_Grade) continue;
    Some& some = all[its.iES_Grade * 2 + its.iES_Type];
    if (some.stones.size() >= slots) continue;
    some.stones.push_back(stone);
    some.copies += atHand;
  }
  for (const auto& [kind, some] : all)
    if (some.copies >= forOne) return some.stones;
  return {};
}
void EightStoneCombineCon::CombineMaterialAutoRegist() {
  dicCombineMaterials.clear();
  const std::vector<int> stones = together();
  int all = 0;
  for (const int stone : stones) all += older::stonesAtHand(stone);
  const int offered = GetCombinelimitCntByJemulItem();
  int left = forOne * (offered > 0 ? std::min(offered, all / forOne) : all / forOne);
  for (size_t i = 0; i < stones.size() && left > 0; ++i) {
    const int its = std::min(older::stonesAtHand(stones[i]), left);
    dicCombineMaterials.add(stones[i], {i, its});
    left -= its;
  }
  showAll();
}

// --- what is offered

int EightStoneCombineCon::GetCombinelimitCntByJemulItem() {
  int least = -1;
  for (size_t i = 0; i < offerings; ++i)
    if (JemulCheckMark[i].shown()) least = least < 0 ? heldOf(i) : std::min(least, heldOf(i));
  return least;
}
void EightStoneCombineCon::UpdateCombineJemulItem() {
  const int needed = copies() / forOne;
  for (size_t i = 0; i < offerings; ++i) {
    const int held = heldOf(i);
    const bool lasts = held > 0 && held >= needed;
    JemulIcon[i].SetItemIcon(firstOffering + int(i), false, 0);
    Text_JemulCnt[i] = held > 0 ? std::to_string(held) : "";
    const std::string count = std::to_string(held > 0 ? needed : 0);
    Text_JemulNeedCnt[i] = "필요개수 " + (held > 0 && !lasts ? "<color=#ff0000>" + count + "</color>" : count);
    Image_JemulInActive[i].shown(!lasts);
    if (!lasts) JemulCheckMark[i].hide();
  }
}
void EightStoneCombineCon::ClickJemulItemCheckBox(int offering) {
  const size_t i = size_t(offering);
  if (!Image_JemulInActive[i].shown()) JemulCheckMark[i].shown(!JemulCheckMark[i].shown());
}

// --- other windows

void EightStoneCombineCon::ClickProspectResult() {
  if (CombineGrade() != -1) older::window<ItemMakeAcquireInfo>().EightStoneAcquireOpen(CombineGrade());
}
void EightStoneCombineCon::ClickShop() {
  constexpr int stones = 6;
  PlayUIManager::GetCashShopInfo(stones);
}

// --- the order

void EightStoneCombineCon::Combine(bool test) {
  if (test) return draws::show(GachaType::EIGHTSTONE, SummonType::Synthesis, std::array{1, 2, 3, 4, 5});
  const int all = copies();
  if (all < forOne || all % forOne != 0 || waits()) return;
  if (GameMain::money < GetCombineCost())
    return olderDialog<ConfirmManager>().SetConfirm(
        0, "엽전이 부족합니다.",
        [](bool confirmed) { Log::log("SelectChar_ConfirmRecive : {}", confirmed ? "True" : "False"); }, "알림", false,
        "확인");
  constexpr double patience = 15;
  eightStone_Info = takeOrder();
  until_ = Clock::realTime() + patience;
  std::vector<int> order;
  for (const EightStone_Info& one : eightStone_Info) order.insert(order.end(), size_t(one.cnt), one.index);
  NetworkMain::EightStoneCombine(order);
  UIManager::UILock_On(UILock::EightStoneCombine);  // the last cards lie there until the next ones come
  showAll();
}
// Up to forty leave what is in. The rest follows when he has seen what came of them.
std::vector<EightStoneCombineCon::EightStone_Info> EightStoneCombineCon::takeOrder() {
  std::vector<EightStone_Info> order;
  int room = mostAtOnce;
  for (auto& [stone, its] : dicCombineMaterials) {
    const int some = std::min(its.iCnt, room);
    if (some > 0) order.push_back({stone, some});
    its.iCnt -= some;
    room -= some;
  }
  dicCombineMaterials.eraseIf([](int, const CombineData& its) { return its.iCnt < 1; });
  return order;
}
bool EightStoneCombineCon::waits() const { return !eightStone_Info.empty() && Clock::realTime() < until_; }

void EightStoneCombineCon::CombineNetworkResult(int result, std::span<const int> Id) {
  const std::vector<EightStone_Info> used = std::exchange(eightStone_Info, {});
  if (failed(result)) return CombineListInit();
  const CardKind& stones = cardKind(GachaType::EIGHTSTONE);
  for (const EightStone_Info& one : used) stones.change(one.index, -one.cnt);
  for (const int stone : Id)
    if (const auto card = stones.card(stone))
      card->grade <= keptAtOnce ? stones.change(stone, 1) : above<EightStoneUIContainer>(*this).WaitsToBeKept();
  std::function<void()> again;  // once he has seen these
  if (copies() >= forOne)
    again = [self = Ref(this)] {
      if (self) self->Combine(false);
    };
  if (!again && object().activeInScene())
    above<EightStoneUIContainer>(*this).ClickTab(EightStoneUIContainer::Combine);
  else
    showAll();
  draws::show(GachaType::EIGHTSTONE, SummonType::Synthesis, Id, again);
  draws::askFailures(stones.pity);
}

bool older::combinedStones(int result, std::span<const int> stones) {
  EightStoneUIContainer* screen = held<EightStoneUIContainer>().get();
  if (!screen || !screen->CombineCon->waits()) return false;
  screen->CombineCon->CombineNetworkResult(result, stones);
  return true;
}
