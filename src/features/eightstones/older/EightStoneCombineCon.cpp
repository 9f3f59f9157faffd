#include "features/eightstones/older/EightStoneCombineCon.h"

#include "core/Items.h"
#include "data/ENUM_ALL_ERROR.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/draws/older/DefineCost.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "features/eightstones/older/EightStoneUIContainer.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "ui/framework/OlderWindows.h"

namespace {
constexpr int firstOffering = 14002;
int heldOf(size_t offering) { return GameMain::GetInvenItemCount(firstOffering + int(offering)); }
}  // namespace

void ListItem_ESCombine::SetItem(int stone, int copies) {
  EightStoneIcon->SetIcon(stone);
  Text_Cnt = copies > 0 ? std::to_string(copies) : "";
}
void ListItem_ESCombine::ClickListItem() { above<EightStoneCombineCon>(*this).CombineListItemClick(*this); }

// --- the stones

EightStoneCombineCon::EightStoneCombineCon()
    : OlderSynthesis(GachaType::EIGHTSTONE, DEFINE_COST::EightStoneCombineCost, "엽전이 부족합니다.") {}
int EightStoneCombineCon::atHand(int stone) const { return older::stonesAtHand(stone); }
void EightStoneCombineCon::CombineTab() {
  for (Widget& mark : JemulCheckMark) mark.hide();
}
void EightStoneCombineCon::showResults(int count) {
  Text_ResultCnt = fmt::format("{}개", count);
  UpdateCombineJemulItem(count);
  above<EightStoneUIContainer>(*this).showHeld();
}
void EightStoneCombineCon::AddCombineList(int stone) {
  const auto* its = eightstones::row(stone);
  if (!its || atHand(stone) < 1) return;
  if (its->iES_Grade >= eightstones::rarest)
    return toast(tr("SYSTEM.GRADE.CANT.USE", {{"<GRADE>", items().GetRankText(its->iES_Grade)}}));
  if (CombineGrade() != -1 && CombineGrade() != its->iES_Grade) return toast("같은 등급의 팔괘석만 올릴수 있습니다.");
  if (CombineGrade() != -1 && eightstones::row(dicCombineMaterials.begin()->first)->iES_Type != its->iES_Type)
    return void(failed(int(ENUM_ALL_ERROR::ENUM_ALL_ERROR_EIGHTSTONE_COMBINE_COLOR_ERROR)));
  const int offered = GetCombinelimitCntByJemulItem();
  if (offered > 0 && GetRemainMaterialCnt() / forOne >= offered) return toast("제물이 부족합니다.");
  if (!put(stone)) toast("더이상 올릴수 없습니다.");
}
std::optional<int> EightStoneCombineCon::groupOf(int stone) const {
  const _TextData_EightStoneInfo& its = *eightstones::row(stone);
  const int tab = above<EightStoneUIContainer>(*this).CurGradeTab();
  if (its.iES_Grade >= eightstones::rarest) return {};
  if (tab != EightStoneUIContainer::everyGrade && tab != its.iES_Grade) return {};
  return its.iES_Grade * 2 + its.iES_Type;
}
int EightStoneCombineCon::mostResults() {
  const int offered = GetCombinelimitCntByJemulItem();
  return offered > 0 ? offered : INT32_MAX;
}

// --- what is offered

int EightStoneCombineCon::GetCombinelimitCntByJemulItem() {
  int least = -1;
  for (size_t i = 0; i < offerings; ++i)
    if (JemulCheckMark[i].shown()) least = least < 0 ? heldOf(i) : std::min(least, heldOf(i));
  return least;
}
void EightStoneCombineCon::UpdateCombineJemulItem(int needed) {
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
  if (Image_JemulInActive[i].shown()) return;
  JemulCheckMark[i].shown(!JemulCheckMark[i].shown());
  showAll();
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

void EightStoneCombineCon::send(std::span<const int> eightStone_Info) {
  NetworkMain::EightStoneCombine(eightStone_Info);
  UIManager::UILock_On(UILock::EightStoneCombine);  // the last cards lie there until the next ones come
  showAll();
}
void EightStoneCombineCon::waitsToBeKept() { above<EightStoneUIContainer>(*this).WaitsToBeKept(); }
void EightStoneCombineCon::settled(bool goesOn) {
  if (goesOn || !object().activeInScene()) return showAll();
  above<EightStoneUIContainer>(*this).ClickTab(EightStoneUIContainer::Combine);
}
bool older::combinedStones(int result, std::span<const int> stones) {
  EightStoneUIContainer* screen = held<EightStoneUIContainer>().get();
  if (!screen || !screen->CombineCon->waits()) return false;
  failed(result);
  screen->CombineCon->CombineNetworkResult(result, stones);
  return true;
}
