#include "features/draws/older/OlderSynthesis.h"

#include "core/Wallet.h"
#include "engine/base/Clock.h"
#include "engine/scene/Follow.h"
#include "features/draws/Draws.h"
#include "features/mainscreen/older/Gates.h"

// --- what is in

int OlderSynthesis::GetRemainMaterialCnt() const {
  int copies = 0;
  for (const auto& [piece, its] : dicCombineMaterials) copies += its.iCnt;
  return copies;
}
int OlderSynthesis::CombineGrade() const {
  return dicCombineMaterials.empty() ? -1 : kind.grade(dicCombineMaterials.begin()->first);
}
int64_t OlderSynthesis::GetCombineCost() const {
  return int64_t(GetRemainMaterialCnt() / forOne) * costOf_(CombineGrade());
}
void OlderSynthesis::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] {
    if (!waits()) showPrice(Text_Cost, GetCombineCost(), GameMain::money);  // else it is being paid
  });
}
void OlderSynthesis::CombineListInit() {
  dicCombineMaterials.clear();
  showAll();
}
void OlderSynthesis::HoldingsChanged() {
  for (const auto& [piece, its] : dicCombineMaterials)
    if (its.iCnt > atHand(piece)) return CombineListInit();
  showAll();
}
void OlderSynthesis::showAll() {
  std::array<int, slots> pieces{};
  for (const auto& [piece, its] : dicCombineMaterials) pieces[its.iArr] = piece;
  for (size_t i = 0; i < slots; ++i) showPlace(i, pieces[i], dicCombineMaterials.get(pieces[i]).iCnt);
  const int copies = GetRemainMaterialCnt();
  showPrice(Text_Cost, GetCombineCost(), GameMain::money);
  usable(Button_CombineTry, copies >= forOne && copies % forOne == 0 && !waits());
  usable(Button_Type1_ProspectResult, copies > 0);
  const Materials better = automatic();
  usable(Button_AutoRegist, !better.empty() && !std::ranges::equal(better, dicCombineMaterials));
  showResults(copies / forOne);
}

bool OlderSynthesis::put(int piece) {
  CombineData* its = dicCombineMaterials.find(piece);
  if (its ? its->iCnt >= atHand(piece) : dicCombineMaterials.size() >= slots) return false;
  if (!its) {
    std::array<bool, slots> taken{};
    for (const auto& [other, place] : dicCombineMaterials) taken[place.iArr] = true;
    const auto open = std::find(taken.begin(), taken.end(), false);
    its = &dicCombineMaterials.set(piece, {.iArr = size_t(open - taken.begin())});
  }
  ++its->iCnt;
  showAll();
  return true;
}
void OlderSynthesis::take(int piece) {
  CombineData* its = dicCombineMaterials.find(piece);
  if (!its) return;
  if (--its->iCnt < 1) dicCombineMaterials.erase(piece);
  showAll();
}

std::vector<int> OlderSynthesis::together() const {
  struct Some {
    std::vector<int> pieces;
    int copies = 0;
  };
  OrderedMap<int, Some> groups;
  for (const int piece : kind.all()) {
    const std::optional<int> group = groupOf(piece);
    if (!group || atHand(piece) < 1) continue;
    Some& some = groups[*group];
    if (some.pieces.size() >= slots) continue;
    some.pieces.push_back(piece);
    some.copies += atHand(piece);
  }
  for (const auto& [group, some] : groups)
    if (some.copies >= forOne) return some.pieces;
  return {};
}
OlderSynthesis::Materials OlderSynthesis::automatic() {
  const std::vector<int> pieces = together();
  int copies = 0;
  for (const int piece : pieces) copies += atHand(piece);
  int left = forOne * std::min(copies / forOne, mostResults());
  Materials all;
  for (size_t i = 0; i < pieces.size() && left > 0; ++i) {
    const int its = std::min(atHand(pieces[i]), left);
    all.add(pieces[i], {i, its});
    left -= its;
  }
  return all;
}
void OlderSynthesis::fill() {
  if (const Materials all = automatic(); !all.empty()) dicCombineMaterials = all;
  showAll();
}

// --- the order

void OlderSynthesis::Combine(bool test) {
  if (test) return draws::show(kind.type, SummonType::Synthesis, std::array{1, 2, 3, 4, 5});
  const int copies = GetRemainMaterialCnt();
  if (copies < forOne || copies % forOne != 0 || waits()) return;
  if (GameMain::money < GetCombineCost()) return older::refuse(tr(poor_), "SelectChar_ConfirmRecive");
  constexpr double patience = 15;
  ordered_ = takeOrder();
  until_ = Clock::realTime() + patience;
  std::vector<int> order;
  for (const Copies& one : ordered_) order.insert(order.end(), size_t(one.count), one.piece);
  send(order);
}
// Up to forty leave what is in. The rest follows when he has seen what came of them.
std::vector<OlderSynthesis::Copies> OlderSynthesis::takeOrder() {
  constexpr int mostAtOnce = 40;
  std::vector<Copies> order;
  int room = mostAtOnce;
  for (auto& [piece, its] : dicCombineMaterials) {
    const int copies = std::min(its.iCnt, room);
    if (copies > 0) order.push_back({piece, copies});
    its.iCnt -= copies;
    room -= copies;
  }
  dicCombineMaterials.eraseIf([](int, const CombineData& its) { return its.iCnt < 1; });
  return order;
}
bool OlderSynthesis::waits() const { return !ordered_.empty() && Clock::realTime() < until_; }

void OlderSynthesis::CombineNetworkResult(int result, std::span<const int> Id) {
  const std::vector<Copies> used = std::exchange(ordered_, {});
  if (result != 0) return CombineListInit();  // the player has heard why
  for (const Copies& one : used) spend(one.piece, one.count);
  for (const int piece : Id)
    if (const auto card = kind.card(piece)) card->grade <= keptAtOnce ? kind.change(piece, 1) : waitsToBeKept();
  std::function<void()> again;  // once he has seen these
  if (GetRemainMaterialCnt() >= forOne)
    again = [self = Ref(this)] {
      if (self) self->Combine(false);
    };
  settled(bool(again));
  draws::show(kind.type, SummonType::Synthesis, Id, again);
  draws::askFailures(kind.pity);
}
