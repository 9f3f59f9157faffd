#include "features/eightstones/older/EightStoneUIContainer.h"

#include "core/Growth.h"
#include "engine/base/Lists.h"
#include "engine/scene/Follow.h"
#include "ui/badges/GrowthBadges.h"

void ListItem_ESHold::ClickListItem() { above<EightStoneUIContainer>(*this).HoldListItemClick(int(DataKey)); }

void EightStoneUIContainer::onBuilt() {
  ListItem_ESHold.fill([this](::ListItem_ESHold& row, int i) { SetListItem_Hold(row, listed_[size_t(i)]); });
  follow(*this, eightstones::changed, [this] { HoldingsChanged(); });
}
void EightStoneUIContainer::fill() {
  redrawsSeen_ = false;
  ClickTab(Regist);
}
void EightStoneUIContainer::leave() {
  Close();
  const BadgeManager_New::NewPieces seen = BadgeManager_New::Dic_EightStorn_Index;
  BadgeManager_New::Update_EightStorn_BadgeOff(seen);
}

void EightStoneUIContainer::ClickTab(int tab) {
  if (!tabs_.pick(tab)) return;
  RegistCon->setActive(tab == Regist);
  CombineCon->setActive(tab == Combine);
  ConfirmationCon->hide();
  HoldCon.shown(tab != Confirmation);
  if (tab == Combine) CombineCon->CombineTab();
  if (tab == Confirmation) {
    redrawsSeen_ = true;
    ConfirmationCon->ConfirmationTab();
  } else {
    SetEightStoneList(everyGrade);
  }
  OnBadges();
}
void EightStoneUIContainer::OnBadges() {
  const auto& fresh = BadgeManager_New::Dic_EightStorn_Index;
  Image_Badge_RegistTab.shown(!fresh.empty());
  for (int grade = 0; grade < everyGrade; ++grade) Image_Badge_GradeTab[size_t(grade)].shown(fresh.contains(grade));
  Image_Badge_GradeTab[everyGrade].shown(!fresh.empty());
  m_ConfirmBadge.shown(BadgeManager_New::_bisHasEightStornRedraw && !redrawsSeen_);
}
void EightStoneUIContainer::WaitsToBeKept() {
  redrawsSeen_ = false;
  BadgeManager_New::Update_EightStorn_Redraw(true);
  OnBadges();
}
void EightStoneUIContainer::OnItemsChanged() {
  if (UIType() == Combine) CombineCon->HoldingsChanged();
}
void EightStoneUIContainer::HoldingsChanged() {
  showHeld();
  if (UIType() == Regist) RegistCon->RegistResult();
  if (UIType() == Combine) CombineCon->HoldingsChanged();
}

// --- what he has

void EightStoneUIContainer::SetEightStoneList(int grade) {
  if (!gradeTabs_.pick(grade)) return;
  if (UIType() == Combine) CombineCon->CombineListInit();
  if (UIType() == Regist) RegistCon->Open();
  listed_ = stones();
  Obj_NoneHold.shown(listed_.empty());
  ListItem_ESHold.count(listed_.size());
}
void EightStoneUIContainer::showHeld() {
  listed_ = stones();
  Obj_NoneHold.shown(listed_.empty());
  ListItem_ESHold.keep(listed_.size());
  ListItem_ESHold.refresh();
}
int EightStoneUIContainer::atHand(int stone) const {
  return older::stonesAtHand(stone) - (UIType() == Combine ? CombineCon->dicCombineMaterials.get(stone).iCnt : 0);
}
std::vector<int> EightStoneUIContainer::stones() const {
  std::vector<int> all = GameMain::dicEightStone_HoldData.keys();
  std::erase_if(all, [this](int stone) {
    const auto* its = eightstones::row(stone);
    return !its || (CurGradeTab() != everyGrade && its->iES_Grade != CurGradeTab()) || atHand(stone) < 1;
  });
  std::sort(all.begin(), all.end());
  return all;
}
void EightStoneUIContainer::SetListItem_Hold(::ListItem_ESHold& row, int stone) const {
  const auto fresh = BadgeManager_New::Dic_EightStorn_Index.get(eightstones::row(stone)->iES_Grade);
  row.DataKey = stone;
  row.EightStoneIcon->SetIcon(stone);
  row.Text_Cnt = atHand(stone);
  row.Image_Badge.shown(holds(fresh, stone));
  row.Image_Selected.shown(UIType() == Regist && RegistCon->isChosen(stone));
}
void EightStoneUIContainer::HoldListItemClick(int stone) {
  if (UIType() == Combine) return CombineCon->AddCombineList(stone);
  RegistCon->SetDetailInfo(stone, EightStoneRegistCon::DetailInfoType::Held);
}
