#include "features/soulfire/SoulFIreInfoCon.h"

#include "core/Items.h"
#include "core/Player.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/ScrollView.h"
#include "ui/Helpers.h"

namespace {
std::string red(bool lacks, const std::string& text) {
  return lacks ? UIManager::RichTextColor(enum_TextColor::Red, text) : text;
}
std::string statsOf(const _TextData_SoulFire& step) {
  std::string text;
  for (size_t i = 0; i < step.iStatType.size(); ++i)
    if (step.iStatType[i] != 0)
      text += items().GetItem_Stat(step.iStatType[i], std::to_string(step.iStatValue[i]), true, false, false) + "\n";
  return text + fmt::format("혼불 소모량 : {}", step.iConsumptionAmount);
}
}  // namespace

bool SoulFIreInfoCon::canEnchant(const soulfire::Group& group) {
  const auto* next = group.next();
  return next && player::level() >= next->iLimitLevel &&
         GameMain::GetInvenItemCount(next->iEnchantItem) >= next->iEnchantItemCount;
}

void SoulFIreInfoCon::SetGroupIndex(int group) {
  group_ = group;
  chosen_ = 0;
  ClickStatCloseButton();
  UpdateInfo();
  readFromTop(*this);
}
void SoulFIreInfoCon::UpdateInfo() {
  const soulfire::Group group = soulfire::group(group_);
  if (group.steps.empty()) return;
  const int step = group.step();
  if (std::exchange(reached_, step) != step) {
    chosen_ = 0;
    _CurrentInfo[0].object().getAbove<ScrollView>()->setOffset({});  // both steps are new
  }
  _CurrentInfo[0].object().setActive(step > 0);
  if (step > 0)
    _CurrentInfo[0].SetInfo(fmt::format("[현재 단계 : {}단계]", step), statsOf(*group.steps[size_t(step) - 1]));
  chosen_ != 0 ? showStep(chosen_, "현재 선택 단계") : showStep(step + 1, "다음 단계");

  const auto* next = group.next();
  const _TextData_SoulFire& asks = next ? *next : *group.steps.back();
  const int held = GameMain::GetInvenItemCount(asks.iEnchantItem);
  const auto* item = items().find(asks.iEnchantItem);
  _ItemIcon->SetItemIcon(asks.iEnchantItem, false, 0);
  _ItemNameText = item ? item->GetName(false) : "";
  _ItemCountText =
      next ? fmt::format("{} / {}", red(held < asks.iEnchantItemCount, std::to_string(held)), asks.iEnchantItemCount)
           : "0 / 0";
  _ApplyObject.shown(group.burns());

  _StatTitleText = tr(fmt::format("UI.SoulFire.StatTitle_{}", group_));
  for (size_t i = 0; i < _StatInfo.size(); ++i) {
    ListItem_SoulFireInfo& line = _StatInfo[i];
    line.object().setActive(i < group.steps.size());
    if (i >= group.steps.size()) continue;
    const auto shade = [&](const std::string& text) {
      return int(i) < step ? text : UIManager::RichTextColor("#777777", text);
    };
    line.SetInfo(shade(group.steps[i]->strSoulFireName), shade(statsOf(*group.steps[i])));
  }
}
void SoulFIreInfoCon::SetSelectStepInfo(int step) {
  ClickStatCloseButton();
  chosen_ = step;
  UpdateInfo();
  readFromTop(*this);
}
void SoulFIreInfoCon::showStep(int step, const char* title) {
  const soulfire::Group group = soulfire::group(group_);
  if (group.steps.empty() || step < 1) return;
  const bool known = size_t(step) <= group.steps.size();
  const _TextData_SoulFire& its = known ? *group.steps[size_t(step) - 1] : *group.steps.back();
  _StapNameText = its.strSoulFireName;
  _EnchantPercentText = "강화 확률 : " + (known ? withDecimals(its.iEnchantPercent * 100, 2) + "%" : "0%");
  _CurrentInfo[1].object().setActive(known);
  if (!known) return;
  std::string stats = statsOf(its);
  if (its.iLimitLevel > 0)
    stats += "\n강화 조건 : 레벨 " + red(player::level() < its.iLimitLevel, std::to_string(its.iLimitLevel));
  _CurrentInfo[1].SetInfo(fmt::format("[{} : {}단계]", title, step), stats);
}

void SoulFIreInfoCon::ClickApply() {
  chosen_ = 0;  // the answer shows what comes next
  if (group_ > 0) NetworkProcess::SendSoulFireDetail(PlayData::_SoulFireDetail ^ 1u << (group_ - 1));
}
void SoulFIreInfoCon::ClickStatOpenButton() {
  _InfoObject.hide();
  _StatObject.show();
  start(showReached());
}
Routine SoulFIreInfoCon::showReached() {
  co_await nextFrame;  // the list is laid out at its end
  co_await nextFrame;
  const soulfire::Group group = soulfire::group(group_);
  ScrollView& list = *_StatScroll.object().get<ScrollView>();
  const float line = list.content().height() / float(std::max<size_t>(group.steps.size(), 1));
  list.setOffset({0, line * float(std::max(group.step() - 1, 0))});
}
void SoulFIreInfoCon::ClickStatCloseButton() {
  _StatObject.hide();
  _InfoObject.show();
}
