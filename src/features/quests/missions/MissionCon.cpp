#include "features/quests/missions/MissionCon.h"

#include "core/Quests.h"

namespace {
using missions::Inner, missions::Type;
constexpr Inner inners[] = {Inner::GrowUp, Inner::Battle, Inner::Exception, Inner::Guild};  // by their tab, then all
std::optional<Inner> innerOf(int tab) {
  return size_t(tab) < std::size(inners) ? std::optional(inners[tab]) : std::nullopt;
}
struct Page {
  Type type;
  std::optional<Inner> of;
};
Page pageOf(int tab) {  // of the quest book
  constexpr Type periods[] = {Type::Day, Type::Week, Type::Month};
  constexpr int periodic = int(std::size(periods));
  return tab < periodic ? Page{periods[tab], {}} : Page{Type::Character, innerOf(tab - periodic)};
}
}  // namespace

void ListItem_Mission::show(int mission) {
  const auto* const its = missions::row(mission);
  const QuestData* const state = GameMain::dicQuest_Achieve.find(mission);
  if (!its || !state) return;
  DataKey = mission;
  _Text_ListItem_Title = its->_Str_Name;
  setOrHide(_Text_ListItem_Goal, TextDataHolder::GetTextData_Mission().GetProcessString(mission));
  _Text_ListItem_CurProgress = fmt::format("({}/{})", state->iGoalCnt, its->_iTargetValue);
  Image_ListItem_Progress.fill(float(state->iGoalCnt) / float(std::max(1, its->_iTargetValue)));
  const std::vector<Reward> rewards = missions::rewardsOf(*its);
  for (size_t i = 0; i < ListItem_ItemIcons.size(); ++i) {
    ui::showReward(ListItem_ItemIcons[i], i < rewards.size() ? rewards[i] : Reward{});
    ListItem_ItemIcons[i].object().parent()->setActive(i < rewards.size());
  }
  const bool reached = missions::canClaim(mission) || state->iGoalCnt >= its->_iTargetValue;
  _Text_ListItem_Button = tr(state->bReward ? "UI.Achievement.Completion"
                             : reached      ? "UI.Achievement.Rewarded"
                                            : "UI.Achievement.Ongoing");
  usable(_Image_ListItem_Button, reached && !state->bReward);
}

void MissionCon::onBuilt() {
  List_.fill([this](ListItem_Mission& row, int i) { row.show(listed_[size_t(i)]); });
}
void MissionCon::show(Type type, std::optional<Inner> of) {
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // of a reward
  object().show();
  type_ = type;
  of_ = of;
  sort();
  List_.count(listed_.size());
}
void MissionCon::sort() {
  listed_ = missions::listed(type_, of_);
  refresh();
}
void MissionCon::refresh() {
  _Obj_NoneList.shown(listed_.empty());
  List_.keep(listed_.size());
}

void MissionCon_Mission::refresh() {
  MissionCon::refresh();
  for (size_t i = 0; i < _ObjArr_Badge_MainTab.size(); ++i) {
    const Page page = pageOf(int(i));
    _ObjArr_Badge_MainTab[i].shown(missions::rewardWaits(page.type, page.of));
  }
  _BotCon.shown(!_Obj_NoneList.shown());
  usable(_Image_Get_All_Reward, missions::anyToClaim());
}
void MissionCon_Mission::ClickMainTab(int tab) {
  if (tabs_.pick(tab)) show(pageOf(tab).type, pageOf(tab).of);
}

void MissionCon_Achievement::refresh() {
  MissionCon::refresh();
  for (size_t i = 0; i < _ObjArr_Badge_SubTab.size(); ++i)
    _ObjArr_Badge_SubTab[i].shown(missions::rewardWaits(Type::Character, innerOf(int(i))));
}
void MissionCon_Achievement::Open(int tab) {
  if (!tabs_.pick(tab)) return;
  tabs_.whitenOthers();
  show(Type::Character, innerOf(tab));
}
