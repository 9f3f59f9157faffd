#include "features/training/cave/TrainingCaveUI.h"

#include "engine/scene/Follow.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/Toggles.h"

HUD_PANEL(TrainingCaveUI, "TrainingCaveUI", 76)

void TrainingCaveUI::onBuilt() {
  followAlways(*this, cave::changed, [this] { draw(); });
  draw();
}
void TrainingCaveUI::OnMapEntered() {
  cave::arrived();
  if (!cave::here()) return;
  if (auto* const older = older::shown<MainUIContainer>()) older->LeftTabUIContainer->SetHide();
  callLater("hunt", 1, [] {  // by himself, as soon as he stands
    if (cave::here()) hud::ClickAuto(true);
  });
}

std::string TrainingCaveUI::timeText(uint32_t left) {
  constexpr uint32_t minute = 60;
  std::string text = "남은 시간 : ";
  if (left >= minute) text += fmt::format("{:02}분 ", left / minute);
  text += fmt::format("{:02}초", left % minute);
  return left < minute ? UIManager::RichTextColor(enum_TextColor::Red, text) : text;
}
void TrainingCaveUI::draw() {
  const cave::Fight& fight = cave::fight;
  Cave.shown(cave::here());
  stopCountdown(TrainingTimeText);
  if (!cave::here()) return;
  if (fight.cleared)
    TrainingTimeText = "";
  else
    countdown(TrainingTimeText, fight.end, {}, timeText);
  TrainingText = fmt::format("등장하는 모든 몬스터 처치\n({}/{})", fight.killed, fight.wanted);
  ClearObject.shown(fight.killed >= fight.wanted);
  RetryButton.shown(fight.cleared);
  NextButton.shown(fight.cleared && !cave::waves(fight.floor + 1).empty());
}

void TrainingCaveUI::OutButtonClick() {
  ask(*this, "수련 동굴을 나가시겠습니까?",
      [floor = cave::fight.floor] { NetworkMain::SendTrainingTry(CaveAct::Leave, floor); });
}
void TrainingCaveUI::askToTry(CaveAct act, int floor, const char* question) {
  const auto& waves = cave::waves(floor);
  if (waves.empty()) return;
  olderDialog<ConfirmManager>().SetConfirm_Cost2(question, CostType::Dangun, "소모 가호", waves.front()->iCost,
                                                 Asker(*this).hears([=](bool yes) {
                                                   if (yes) NetworkMain::SendTrainingTry(act, floor);
                                                 }),
                                                 "알림");
}
