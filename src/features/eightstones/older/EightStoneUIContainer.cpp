#include "features/eightstones/older/EightStoneUIContainer.h"

#include "core/Growth.h"
#include "core/Items.h"
#include "features/cashshop/older/CashShopUIContainer.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "ui/Helpers.h"
#include "ui/framework/OlderWindows.h"

namespace {
void tellLimits(ListItem_Redraw& card, const STRUCT_REDRAWINFO& slot) {
  card.Text_RedrawCnt = fmt::format("변경 가능 횟수 : {}회", redrawsLeft(slot));
  if (redrawsLeft(slot) > 0) card.tellTime(slot, {"변경 시간 초과", "변경 남은 시간 : ", "일", "시", "분"});
}
}  // namespace

void EightStoneUIContainer::onBuilt() {
  UICon_EightStone::onBuilt();
  SynthesisCon->kinds = 4;
  SynthesisCon->otherGrade = "같은 등급의 팔괘석만 올릴수 있습니다.";
  SynthesisCon->noMore = "더이상 올릴수 없습니다.";
  SynthesisCon->poor = "엽전이 부족합니다.";
  RedrawCon->more = tellLimits;
  older::stand(*Buttons, {0, 1}, {690, -6});
  Buttons->show();
  Offerings->object().setParent(&SynthesisCon->object());  // shows and hides with it
  older::stand(*Offerings, {0, 0}, {-820, -12});
  Offerings->show();
  SynthesisCon->changed = [this] {
    List->draw();
    Offerings->draw();
  };
}
void EightStoneButtons::ClickAutoRegist() {
  constexpr int wears = 1;
  if (above<EightStoneUIContainer>(*this).List->chosen() != 0) return;
  Array<int32_t, eightstones::places> best;
  for (const auto& [stone, held] : GameMain::dicEightStone_HoldData) {
    const auto* its = eightstones::row(stone);
    if (!its || held.iESCnt < 1) continue;
    int32_t& there = best[size_t(its->iES_EquipLoc)];
    if (stone > std::max<int>(there, eightstones::wornAt(its->iES_EquipLoc))) there = stone;
  }
  if (std::any_of(best.begin(), best.end(), [](int stone) { return stone != 0; }))
    NetworkMain::EightStoneRegist(wears, best);
}

// --- what a synthesis can take besides

int EightStoneOffering::held() const { return GameMain::GetMainItemInvenCnt_AmountItem(item); }
void EightStoneOffering::onBuilt() {
  Control& face = object().need<Control>();
  face.touchable = true;
  face.clicks.added.push_back([this] { ClickJemulItemCheckBox(); });
}
void EightStoneOffering::show(int results) {
  const int mine = held();
  lasts_ = mine > 0 && mine >= results;
  ticked = ticked && lasts_;
  ItemIcon->SetItemIcon(item, false, mine);
  object().control->look = ticked ? "row.selected" : "row";
  object().control->dimmed = !lasts_;
  Text_JemulNeedCnt = mine == 0 ? "필요개수 0"
                      : lasts_  ? fmt::format("필요개수 {}", results)
                                : fmt::format("필요개수 <color=#ff0000>{}</color>", results);
}
void EightStoneOffering::ClickJemulItemCheckBox() {
  ticked = lasts_ && !ticked;
  above<EightStoneOfferings>(*this).draw();
}

void EightStoneOfferings::onBuilt() {
  constexpr int first = 14002;
  for (size_t i = 0; i < Jemul.size(); ++i) Jemul[i].item = first + int(i);
}
void EightStoneOfferings::onEnabled() {
  for (const auto& one : Jemul) one->ticked = false;
}
void EightStoneOfferings::draw() {
  SynthesisPanel& synthesis = *above<EightStoneUIContainer>(*this).SynthesisCon;
  synthesis.offered = SIZE_MAX;
  for (const auto& one : Jemul) {
    one->show(synthesis.results());
    if (one->ticked) synthesis.offered = std::min(synthesis.offered, size_t(one->held()));
  }
}
void EightStoneOfferings::ClickProspectResult() {
  if (const int grade = above<EightStoneUIContainer>(*this).SynthesisCon->grades())
    older::window<ItemMakeAcquireInfo>().EightStoneAcquireOpen(grade);
}
void EightStoneOfferings::ClickShop() {
  constexpr int stones = 6;
  auto& shop = older::window<CashShopUIContainer>();
  shop.Open();
  shop.CashShopTab(stones);
}
