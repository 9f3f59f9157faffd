#include "features/quests/tracker/QuestTracker.h"

#include "core/HudHooks.h"
#include "core/PlayerState.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Follow.h"
#include "engine/scene/Tween.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Taps.h"
#include "features/quests/QuestTapCon.h"
#include "features/quests/Requests.h"
#include "features/quests/flow/Rewards.h"
#include "ui/hud/MayAct.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"

HUD_PANEL(QuestTracker, "questTapCon", 82)

// --- a row

namespace {
// "( 3 / 10 )" doesn't break inside.
std::string withWholeCount(const std::string& line) {
  const size_t count = std::min(line.rfind("( "), line.size());
  return line.substr(0, count) + replaced(line.substr(count), " ", "\u00A0");
}
}  // namespace

void ListItem_QuestTapCon::onBuilt() {
  for (Widget* effect : {&_ResetEffect, &_ProgressEffect, &_ClearEffect}) effect->object().tag = LayoutGroup::overlay;
}
void ListItem_QuestTapCon::onDisabled() {
  for (Widget* effect : {&_ResetEffect, &_ProgressEffect}) Tween::stopAll(effect->object()), effect->hide();
}

void ListItem_QuestTapCon::show(TrackedTask now) {
  if (now.kind != task.kind || now.index != task.index) onDisabled();
  task = std::move(now);
  const Color color = UIManager::GetColorByHexadecimal(task.color);
  Text_QuestTitle = task.title;
  Text_QuestTitle.textColor(color);
  Image_TitleIcon.color(color);
  Image_Icon.sprite(task.mark);
  Image_Icon.color(task.kind == TrackedTask::Quest ? color : colors::white);
  _ProcessEffect.shown(task.runs);
  _ClearEffect.shown(task.done);
  for (size_t i = 0; i < Text_Complete.size(); ++i) {
    const bool has = i < task.lines.size() && !task.lines[i].empty();
    Text_Complete[i].shown(has);
    if (has) Text_Complete[i] = withWholeCount(task.lines[i]);
    UIManager::SetTextColor(task.done ? enum_TextColor::Green : enum_TextColor::White, Text_Complete[i]);
  }
  if (!activeSelf()) Taps::changes(object());  // on a new line it comes up under whoever taps on and on
  setActive(true);
}
void ListItem_QuestTapCon::ClickListItem() {
  if (hud::refusesAsleep()) return;
  if (task.kind == TrackedTask::Quest) QuestTapCon::ClickQuest(task.index, false);
  if (task.kind == TrackedTask::Request) QuestTapCon::ClickRequest(task.index, false);
}
void ListItem_QuestTapCon::flash(Widget& effect) {
  constexpr double lasts = 0.9;
  Tween::stopAll(effect.object());
  effect.show();
  tween(effect.object(), 1, 0, lasts, [&effect](float light) { effect.alpha(light); }).then([&effect] {
    effect.hide();
  });
}

// --- the panel

void QuestTracker::onBuilt() {
  followAlways(*this, FieldObjectManage::searched, [this](bool asked) { found(asked); });
  followAlways(*this, GameMain::mapPartChanged, [this] { Update_QuestCon(); });  // some goals have other words there
  callEvery("near", 0, 0.2, [this] { drawNear(); });
  for (Widget* list : {&QuestCon, &List_Reserch}) list->touchable(false);  // between their rows lies the world
  Panels.hide();
}
void QuestTracker::OnMapEntered() { Update_QuestCon(); }
void QuestTracker::OnWorldEntered() {
  quests::Request_To_Server_AllRequestData(false);
  if (BaseScreenUI::lineWasLost) quests::offerAnew();
  if (tabs_.picked() < 0) Click_QuestPartyCon(Quests);  // after a lost line it is as he left it
}

void QuestTracker::Click_QuestPartyCon(int tab, bool bUserClick, bool bOn_IfIsOff) {
  if (bUserClick && isOpen_ && tab == tabs_.picked()) {
    OnOff(false);
    return List_TabObjects[size_t(tab)].shown(isOpen_);
  }
  if (!tabs_.pick(tab)) return;
  if (bUserClick || bOn_IfIsOff) OnOff(true);
  if (bUserClick) Taps::changes(Panels.object());  // a tab takes taps beyond its edge: a second one would choose a row
  if (bUserClick) Text_Nobody = "찾기를 누르면 가까이 있는 적이 나옵니다.";
  Update_QuestCon();
  drawNear();
}

void QuestTracker::OnOff(bool open) {
  constexpr int firstMap = 1;  // there it shows the way
  constexpr float away = 40;
  if (open == isOpen_ || (!open && GameMain::MyMapIndex == firstMap)) return;
  isOpen_ = open;
  if (open && tabs_.picked() >= 0) List_TabObjects[size_t(tabs_.picked())].show();
  Image_OnOff.object().localRotation = Quat::euler({0, 0, open ? 0.0f : 180.0f});
  Tween::stopAll(Panels.object());
  Panels.show();
  const auto move = [this](float shown) {
    Panels.alpha(shown);
    Panels.object().placement.position.x = (shown - 1) * away;
  };
  Tween motion = tween(Panels.object(), open ? 0 : 1, open ? 1 : 0, 0.2, move).ease(Ease::OutQuad);
  if (!open) motion.then([this] { Panels.hide(); });
  Update_QuestCon();
}

void QuestTracker::Update_QuestCon() {
  if (!QuestCon.shownInScene()) return;
  const std::vector<TrackedTask> tasks = quests::tracked();
  SceneObject& list = QuestCon.object().get<ScrollView>()->content();
  while (rows_.size() < tasks.size()) {
    rows_.push_back(SceneObject::create("ListItem_QuestTapCon", &list).add<ListItem_QuestTapCon>());
    rows_.back()->setActive(false);
  }
  for (size_t i = 0; i < rows_.size(); ++i) i < tasks.size() ? rows_[i]->show(tasks[i]) : rows_[i]->setActive(false);
}
void QuestTracker::flash(TrackedTask::Kind kind, int index, Widget ListItem_QuestTapCon::*effect) {
  if (!isOpen_) return;
  for (const Ref<ListItem_QuestTapCon>& row : rows_)
    if (row->activeInScene() && row->task.kind == kind && row->task.index == index) return row->flash((*row).*effect);
}

// --- as the rest of the game calls it

namespace {
template <class... Args>
void tell(void (QuestTracker::*call)(Args...), std::type_identity_t<Args>... args) {
  if (auto* tracker = BaseScreenUI::panel<QuestTracker>()) (tracker->*call)(args...);
}
TrackedTask::Kind kindOf(bool isRequest) { return isRequest ? TrackedTask::Request : TrackedTask::Quest; }
}  // namespace

void QuestTapCon::Update_QuestCon() { tell(&QuestTracker::Update_QuestCon); }
void hud::Update_QuestCon() { QuestTapCon::Update_QuestCon(); }
void QuestTapCon::QuestResetEffect(int index, bool IsLocal) {
  tell(&QuestTracker::flash, kindOf(IsLocal), index, &ListItem_QuestTapCon::_ResetEffect);
}
void QuestTapCon::QuestProgressEffect(int index, bool IsLocal) {
  tell(&QuestTracker::flash, kindOf(IsLocal), index, &ListItem_QuestTapCon::_ProgressEffect);
}
void QuestTapCon::InstanceProgressEffect() {
  tell(&QuestTracker::flash, TrackedTask::Instance, 0, &ListItem_QuestTapCon::_ProgressEffect);
}
void QuestTapCon::Click_QuestPartyCon(int tab, bool bUserClick, bool bOn_IfIsOff) {
  if (auto* tracker = BaseScreenUI::panel<QuestTracker>()) tracker->Click_QuestPartyCon(tab, bUserClick, bOn_IfIsOff);
}
