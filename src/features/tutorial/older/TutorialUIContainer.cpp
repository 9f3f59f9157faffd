#include "features/tutorial/older/TutorialUIContainer.h"

#include "core/Quests.h"
#include "data/quests/TextData_Tutorial.h"
#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "engine/base/TextUnits.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "features/skills/older/SkillShopUIContainer.h"
#include "ui/framework/OlderWindows.h"

namespace {
using Process = enum_TutorialProcess;
using enum enum_TutorialProcess;
constexpr const char *waits = "TutorialProcess", *looks = "point";
constexpr int looksFor = 25;  // so often, for what it is to point at
enum Alpha { Dims = 1, LeavesAllFree = 2 };

// The table's own signs for colours. What is cut off within one still ends it.
std::string colored(std::string text) {
  const std::pair<const char*, const char*> signs[] = {{"|", "\n"},
                                                       {"#", "<color=#ff0000>"},
                                                       {"$", "<color=#0080FF>"},
                                                       {"&", "<color=#007414>"},
                                                       {"*", "<color=#ffff00>"},
                                                       {"^", "</color>"}};
  const size_t begun = text.find_last_of("#$&*"), ended = text.rfind('^');
  if (begun != text.npos && (ended == text.npos || ended < begun)) text += '^';
  std::string all;  // in one pass: the codes contain signs, too
  for (const char letter : text) {
    const auto* const sign =
        std::find_if(std::begin(signs), std::end(signs), [=](const auto& one) { return *one.first == letter; });
    sign == std::end(signs) ? void(all += letter) : void(all += sign->second);
  }
  return all;
}
TutorialType todays(const OlderStep* step) {  // the newer guide's kind of step
  return step && step->done == OlderStep::Dragged ? TutorialType::퀵슬롯무공드래그 : TutorialType::클릭;
}
}  // namespace

void TutorialUIContainer::onBuilt() {
  Light->_ArrowEffect_Obj.noSprite();                 // it has a sign for what is to be dragged alone
  Light->Image_Selected_Circle.look("row.selected");  // around what a shop lists
  for (Widget& shade : Light->Shade) shade.color(colors::white);
}
const _TextData_Tutorial* TutorialUIContainer::row(Process process) const {
  return TextDataHolder::GetTextData_Tutorial().m_dicTextData_Tutorial.find(int(process));
}

// --- a step

void TutorialUIContainer::TutorialProcess(Process process, StepTarget target) {
  const _TextData_Tutorial* const its = row(process);
  if (!its) return Close();
  enum_Process = process;
  given_ = std::move(target);
  underWay_ = true;
  for (const auto& [step, item] : {std::pair{HorseEquip5, 3501}, std::pair{Gathering3, 13001}})  // the bag opens there
    if (step == process) PlayUIManager::SetStartNormalizedPosition(item, false);
  cancelCalls(waits);
  callLater(waits, its->fTutorial_Delay, [this] { _TutorialProcess(); });
}
void TutorialUIContainer::_TutorialProcess() {
  const _TextData_Tutorial* const its = row(enum_Process);
  if (!its) return Close();
  show();
  object().setLastSibling();
  fProcessAlpha = 0;
  dark_ = its->iTutorial_Alpha == Dims ? 0.7f : 0;
  for (Widget& shade : Light->Shade) shade.shown(its->iTutorial_Alpha != LeavesAllFree);
  letters_ = 0;
  point(looksFor);
}
void TutorialUIContainer::point(int tries) {
  constexpr double again = 0.2, seen = 3;
  cancelCalls(looks);
  const OlderStep* const step = older::stepOf(enum_Process);
  if (step && step->needless && step->needless())  // without the first stone the bag closes
    return enum_Process == GetEightStoneItemUse2 ? TutorialProcess(GetEightStoneItemUse4) : Close();
  if (!given_ && (!step || !step->find)) return background();
  const StepTarget target = given_ ? given_ : Light->through(step->find);
  if (!target) {  // it may be on its way
    if (tries == 0) return Close();
    return callLater(looks, again, [this, tries] { point(tries - 1); });
  }
  const bool square = row(enum_Process)->iTutorial_UIType <= 1;
  Light->pointAt(target, {.tutorialType = todays(step), .UseFade = false, .isSquare = square});
  letGo();
  finger_ = target.control->add<Touched>();
  if (step && step->passes) callLater(looks, seen, [this] { ClickTutoButton(); });
}

bool TutorialUIContainer::done() const {
  const StepTarget& target = Light->target();
  if (!target.stands()) return true;
  const OlderStep* const step = older::stepOf(enum_Process);
  return !(step && step->done == OlderStep::Told) && kindOf({.tutorialType = todays(step)}).done(target, finger_.get());
}
void TutorialUIContainer::onFrame() {
  fade();
  if (!underWay_ || !Light->shines()) return;
  ShowText();
  if (done()) ClickTutoButton();
}
void TutorialUIContainer::ShowText() {
  constexpr size_t oneTimeamount = 2;
  const _TextData_Tutorial* const its = row(enum_Process);
  if (!its) return;
  const size_t box = size_t(std::clamp(its->iTutorial_UIPos, 0, boxes - 1));
  letters_ = std::min(letters_ + oneTimeamount, u16len(its->strTutorial_Explain));
  for (size_t i = 0; i < Text_Tuto.size(); ++i) Text_Tuto[i].shown(i == box && letters_ > 0);
  Text_Tuto[box] = colored(u16cut(its->strTutorial_Explain, 0, letters_));
}

// --- its end

void TutorialUIContainer::ClickTutoButton() {
  if (!underWay_) return;
  const _TextData_Tutorial* const its = row(enum_Process);
  const Process next{int(enum_Process) + 1};
  const _TextData_Tutorial* const after = row(next);
  if (enum_Process == SkillLearn3)
    if (auto* const trainer = older::shown<SkillShopUIContainer>()) trainer->Close();
  const bool goesOn = its && after && its->iTutorial_Group != 0 && after->iTutorial_Group == its->iTutorial_Group;
  if (!goesOn) return Close(holds(std::vector{QuestAccept1, QuestAccept3, QuestMove2_1}, enum_Process));
  Close(true);
  enum_Process = next;
  callLater(waits, its->fTutorial_Delay_Click, [this] { NextTutorialProgress(); });
}
void TutorialUIContainer::NextTutorialProgress() {
  const OlderStep* const step = older::stepOf(enum_Process);
  if (!step) return;
  older::markMap(*step);
  if (step->done != OlderStep::Unseen) TutorialProcess(enum_Process);
}
void TutorialUIContainer::Close(bool bContinue) {
  cancelCalls(waits);
  cancelCalls(looks);
  underWay_ = false;
  stays_ = bContinue;
  given_ = {};
  letGo();
  for (Widget& text : Text_Tuto) text.hide();
  dark_ = 0;
  fProcessAlpha = std::min(fProcessAlpha, 0.5f);
  background();
  fade();
}
void TutorialUIContainer::letGo() {
  if (finger_) finger_->object().remove(*finger_);
}
void TutorialUIContainer::background() {  // alone it takes no taps: nobody waits until it has gone
  Light->closeAll(false);
  Light->TutorialBack.control().groupTouchable = false;
}
void TutorialUIContainer::fade() {
  constexpr float in = 0.7f * 3, out = 0.5f * 1.5f;  // a second
  const float step = Clock::frameTime();
  fProcessAlpha =
      fProcessAlpha < dark_ ? std::min(fProcessAlpha + in * step, dark_) : std::max(fProcessAlpha - out * step, dark_);
  for (Widget& shade : Light->Shade) shade.alpha(fProcessAlpha);
  if (underWay_ || fProcessAlpha > 0) return;
  if (Light->TutorialBack.shown()) Light->off();
  if (!stays_) hide();
}

void older::guided(int quest, enum_TutorialProcess step) {
  auto* const guide = shown<TutorialUIContainer>();
  if (guide && guide->process() == step && GameMain::mainQuest.iQuestIndex == quest) guide->ClickTutoButton();
}
