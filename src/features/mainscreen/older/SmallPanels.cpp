#include "features/mainscreen/older/SmallPanels.h"

#include "core/Quests.h"
#include "core/Wallet.h"
#include "data/guild/TextData_MunpaMission.h"
#include "engine/InputState.h"
#include "engine/scene/Tween.h"
#include "engine/ui/ScrollView.h"
#include "features/mainscreen/older/Gates.h"
#include "ui/hud/HudPanel.h"

// --- the left edge

static constexpr const char* titles[] = {"메인/특수 퀘스트", "지역 퀘스트", "문파 의뢰", "무리"};
void LeftTabUIContainer::onBuilt() {
  QuestCon.touchable(false);                                // between its rows lies the world
  callEvery("quests", 0.5, 0.5, [this] { showQuests(); });  // he goes on with them
  SceneObject& aside = SceneObject::create("Aside", &PartyCon->object());
  aside.setActive(false);
  PartyCon->Button_SettingObj.object().setParent(&aside);  // Button_Set does the same
}
void LeftTabUIContainer::StartSet() {
  slide(true);
  ClickTab(Story);
  draw();
}
void LeftTabUIContainer::slide(bool open) {
  if (std::exchange(open_, open) == open) return;
  SceneObject& body = InnerContainer.object();
  const float away = -body.width();
  body.show();
  Tween::stopAll(body);
  tween(body, open ? away : 0, open ? 0 : away, 0.2, [&body](float x) { body.placement.position.x = x; })
      .ease(Ease::OutCubic)
      .then([this] { InnerContainer.shown(open_); });
}
void LeftTabUIContainer::ClickTab(int tab) {
  if (tab != Story && !older::TutorialQuestCheck()) return;
  if (!older::worksOnThisMap() || !tabs_.pick(tab)) return;
  slide(true);
  draw();
}
void LeftTabUIContainer::ClickHide() {
  if (!older::TutorialQuestCheck() || (!open_ && !older::worksOnThisMap())) return;
  slide(!open_);
  draw();
}
void LeftTabUIContainer::SetHide() {
  slide(false);
  draw();
}
void LeftTabUIContainer::ClickSet() {
  if (open_ && tabs_.picked() == Party) PartyCon->ClickPartySetting();
}
void LeftTabUIContainer::draw() {
  Text_Title = titles[tab()];
  Image_Hide.sprite(open_ ? "Icon_arrow_Main_On" : "Icon_arrow_Main_Off");
  PartyCon->setActive(tab() == Party);
  QuestCon.shown(tab() != Party);
  Button_Set.shown(tab() == Party);
  showQuests();
}
void LeftTabUIContainer::showQuests() {
  if (!open_ || tab() == Party) return;
  SceneObject& list = QuestCon.object().get<ScrollView>()->content();
  const auto& ofGuild = TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData;
  size_t shown = 0;
  for (const TrackedTask& task : quests::tracked()) {
    const Tab its = task.kind == TrackedTask::Request ? Area : ofGuild.contains(task.index) ? Guild : Story;
    if (its != tab()) continue;
    if (shown == rows_.size()) {
      rows_.push_back(SceneObject::create("ListItem_QuestTapCon", &list).add<ListItem_QuestTapCon>());
      rows_.back()->setActive(false);
    }
    rows_[shown++]->show(task);
  }
  QuestCon = shown == 0 ? "진행 중인 퀘스트가 없습니다." : "";
  for (; shown < rows_.size(); ++shown) rows_[shown]->setActive(false);
}

// --- the others

void QuickViewUIContainer::fill() {
  Text_DangunContentVar = GameMain::dangun >= 1 ? "100%\n100%" : "0%\n0%";
  start(closeWithNextTap());
}
Routine QuickViewUIContainer::closeWithNextTap() {
  co_await InputState::nextTap();
  Close();
}
void QuickViewUIContainer::CashShopOpen() { older::refuse("준비중입니다.", "ConfirmRecive"); }

void MainDirection::ShowIt(float dir, float left) {
  object().show();
  Direction.object().localRotation = Quat::euler({0, 0, dir});
  const int64_t tenths = std::llround(double(left) * 10);
  DistanceText = fmt::format("{}.{}m", grouped(tenths / 10), tenths % 10);
}

void ReconnectUICon::onFrame() {
  const bool lost = BaseScreenUI::lineWasLost;
  if (std::exchange(lost_, lost) != lost) InnerContainer.shown(lost);
}
void ReconnectUICon::ClickConnect() {
  NetworkMain::Reconnect();
  InnerContainer.hide();
}
