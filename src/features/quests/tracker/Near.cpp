// The tracker's page of those whom the target search has found.
#include "engine/base/Clock.h"
#include "core/PlayData.h"
#include "features/castle/CastleNotices.h"
#include "features/quests/tracker/QuestTracker.h"
#include "ui/lists/Bring.h"
#include "ui/widgets/Cooldowns.h"
#include "ui/widgets/TextMotion.h"
#include "world/auto/TargetSearch.h"
#include "world/characters/Condition.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

bool ListItem_Reserch::IsCurTarget() const {
  return TargetClickable && PlayerControl::targetclickable == TargetClickable;
}
void ListItem_Reserch::OnClick() {
  if (TargetClickable) PlayerControl::ReserchTarget(*TargetClickable, true);
}

void SearchButton::ClickReserch() { Npc_Reserch::ClickReserch(false); }
void SearchButton::onFrame() {
  constexpr float pause = 3;
  const float left = PlayData::_SerchButtonCool - float(Clock::realTime());
  _SerchButtonCool.fill(left / pause);
  Text_Cool = left > 0 ? coolText(left) : "찾기";
}

void QuestTracker::found(bool asked) {
  found_ = FieldObjectManage::list_Research;
  if (asked && !castle::onCastleMap()) Click_QuestPartyCon(Near, false, true);
  Text_Nobody = "찾은 상대가 없습니다.";
  drawNear();
}

// Who is gone leaves a gap: the others keep the numbers that they carry on the field.
void QuestTracker::drawNear() {
  if (!ReserchCon.shownInScene()) return;
  FieldObjectManage::Reserch_DistanceCheck();
  bool any = false;
  const std::vector<Ref<Clickable>>& near = FieldObjectManage::list_Research;
  for (size_t i = 0; i < listItem_Reserch.size(); ++i) {
    ListItem_Reserch& row = listItem_Reserch[i];
    const Clickable* one = i < found_.size() ? found_[i].get() : nullptr;
    const auto place = size_t(std::find(near.begin(), near.end(), one) - near.begin());
    const auto* state = dynamic_cast<const Condition*>(one);
    const bool stone = state && state->IsTargetAble();
    const bool there = one && one->isAlive() && !stone && place < FieldObjectManage::list_ReserchDistance.size();
    const bool other = !row.activeSelf() || row.TargetClickable.get() != one;
    row.setActive(there);
    if (!there) continue;
    any = true;
    row.TargetClickable = found_[i];
    row.Text_Order = i + 1;
    row.Text_Name = one->GetName();
    if (other) row.Text_Name.object().need<TextRollingController>().Play_TextRolling();
    row.Text_Distance = fmt::format("{:.1f}m", FieldObjectManage::list_ReserchDistance[place]);
    row._TargetImage.shown(row.IsCurTarget());
    row._AttackerImage.shown(FieldObjectManage::dic_Attacker.contains(one->unique));
  }
  Text_Nobody.shown(!any);
}

void QuestTracker::OnClickNextTarget() {
  drawNear();
  const size_t rows = listItem_Reserch.size();
  size_t from = rows - 1;
  for (size_t i = 0; i < rows; ++i)
    if (listItem_Reserch[i].activeSelf() && listItem_Reserch[i].IsCurTarget()) from = i;
  for (size_t step = 1; step <= rows; ++step) {
    ListItem_Reserch& next = listItem_Reserch[(from + step) % rows];
    if (!next.activeSelf() || next.IsCurTarget()) continue;
    next.OnClick();
    return bringIntoView(next.object());
  }
}
