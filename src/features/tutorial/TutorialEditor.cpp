#include "features/tutorial/TutorialEditor.h"

#include "core/HudHooks.h"
#include "core/Quests.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "features/inventory/UICon_Inven.h"
#include "features/mapae/UICon_Mapae.h"
#include "features/tutorial/Tutorials.h"
#include "net/session/MapLoad.h"
#include "startup/DataHolder.h"
#include "startup/FlowHooks.h"
#include "ui/framework/Gates.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/MayAct.h"
#include "ui/services/DirectionArrows.h"
#include "world/sound/SoundService.h"

WINDOW(Tutorial, TutorialEditor, Small, UIHighst, 1000)

namespace {
State<int> laterQuest = fresh;  // whose guide he has sent away

bool leavesAllFree(const TutorialInfo& step) {
  using enum TutorialType;
  constexpr TutorialType free[] = {이동, 공격, 게임오브젝트, 페이드인아웃푸는용도, 완료};
  return holds(free, step.tutorialType);
}
void tellMissing(const Tutorial_Control& tutorial, int order) {  // to whoever writes the steps
  if (size_t(order) < tutorial.tutorialInfo.size())
    Log::log("오브젝트 찾지 못함 order : {} / {}", order, tutorial.tutorialInfo[size_t(order)].FindName);
}
}  // namespace

void UIManager::TutorialStart(bool accepts) {
  constexpr int guided = 1;
  const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
  const QuestData_Main& quest = GameMain::mainQuest;
  const _TextData_QuestInfo_New* row = quests.m_dicTextData_QuestInfo_New.find(quest.iQuestIndex);
  if (!row || row->iQuest_Tutorial != guided || quests.IsClear(quest)) return;
  const TutorialEditor::Tutorial tutorial = TutorialEditor::dic_Tutorial(quest.iQuestIndex);
  if (!tutorial || tutorial->tutorialInfo.empty())
    return Log::log("튜토리얼 오브젝트에 {}가 존재하지 않습니다.", quest.iQuestIndex);
  if (accepts ? !tutorial->tutorialInfo[0].bUseQuestAccept : !quest.bProgress) return;
  withScreen<TutorialEditor>([tutorial](TutorialEditor& guide) {
    if (laterQuest != tutorial->QuestIndex) guide.TutorialStart(tutorial, GameMain::tutorialData.iTutorialSubIndex);
  });
}
void UIManager::TutorialResume() {
  laterQuest = 0;
  TutorialStart();
}
void UIManager::TutorialEnd() {
  if (auto* guide = known<TutorialEditor>()) guide->TutorialEnd();
}
void flow::tutorialCleared() {
  if (auto* guide = known<TutorialEditor>()) guide->InvokeTutorialClaer();
}

TutorialEditor::Tutorial TutorialEditor::dic_Tutorial(int quest) {
  return loadRecord<Tutorial_Control>(DataHolder::Instance().AssetBundle_UIConPrefab,
                                      fmt::format("Tutorial_Control_{}", quest));
}

void TutorialEditor::TutorialStart(Tutorial tutorial, int order) {
  if (leads_.running() && tutorial_->QuestIndex == tutorial->QuestIndex) return;
  TutorialEnd();
  tutorial_ = std::move(tutorial);
  knowsAll_ = false;
  show();
  object().setLastSibling();
  const int first = tutorial_->tutorialInfo[0].bUseQuestAccept;  // once the quest is accepted
  if (order == 0 && GameMain::mainQuest.bProgress) order = first;
  if (order == first && !(hud::elsewhere() & hud::Watches)) hud::callHome();  // he sees where it begins
  leads_ = start(lead(order));
}
void TutorialEditor::ClickLater() {
  laterQuest = GameMain::mainQuest.iQuestIndex;
  TutorialEnd();
}
void TutorialEditor::TutorialEnd() {
  leads_.stop();
  if (finger_) finger_->object().remove(*finger_);
  Light->off();
  hush();
  said_.clear();
  UIManager::bTutorialLight = false;
  GameMain::tutorialData.iTutorialSubIndex = 0;
  if (!TutorialClearObject->activeSelf()) hide();
}

Routine TutorialEditor::lead(int order) {
  constexpr double pause = 0.1, comes = 0.5, patience = 1.5;  // what he has just opened may be on its way
  double free = 0;                                            // since a talk or a scene
  bool opens = true;                                          // the step's own window, once
  enum_UICon doneIn = enum_UICon::UICon_Max;                  // that window, while he stays
  const auto done = [this] { return over() || stepDone(); };
  for (double waited = 0; !over();) {
    if (!find(order, waited > patience, doneIn)) {
      // Nobody is held up for what doesn't come, and a journey's picture stays as it is.
      if (waited > patience || hud::elsewhere() & hud::Travels) Light->off();
      const bool waits = free <= patience;
      free = hud::elsewhere() & hud::Watches ? 0 : free + pause;
      if (waits && free > patience) tellMissing(*tutorial_, order);
      if (opens && free > comes) openFor(order), opens = false;
      waited += pause;
      co_await seconds(pause);
      continue;
    }
    present();
    co_await until(done);
    const bool unmet =
        finger_ ? !finger_->tapped : tutorial_->tutorialInfo[size_t(order_)].tutorialType == TutorialType::이동;
    // He has closed the step's window, or travelled away from somebody.
    const bool left = unmet && !Light->target().stands();
    const bool holds = !left && Light->target().control;
    doneIn = left ? enum_UICon::UICon_Max : tutorial_->tutorialInfo[size_t(order_)].Parent_UICon;
    if (finger_) finger_->object().remove(*finger_);
    Light->off();
    order = left ? order_ : order_ + 1;
    const std::vector<TutorialInfo>& steps = tutorial_->tutorialInfo;
    const TutorialInfo* const next = size_t(order) < steps.size() ? &steps[size_t(order)] : nullptr;
    if (holds && next && !leavesAllFree(*next)) Light->closeAll(next->UseFade);
    opens = !left;
    waited = free = 0;
    co_await seconds(pause);  // lists have their rows then
  }
  TutorialEnd();
}

void TutorialEditor::openFor(int order) const {
  if (size_t(order) >= tutorial_->tutorialInfo.size()) return;
  const enum_UICon screen = kindOf(tutorial_->tutorialInfo[size_t(order)]).opens;
  if (screen != enum_UICon::UICon_None && !UIManager::CheckUIActive(screen)) UIManager::UIOpen(screen);
}

// This step, or `any` that can be done, from this one on. Nobody is led through a window again where his last tap
// brought nothing, such as a shop in which he can't pay.
bool TutorialEditor::find(int order, bool any, enum_UICon doneIn) {
  const std::vector<TutorialInfo>& steps = tutorial_->tutorialInfo;
  const int count = int(steps.size()), inTurn = order;
  // Others ask in these windows, too: a question there is this guide's only in its turn.
  const auto isAnothers = [any](enum_UICon window) {
    return any && (window == enum_UICon::UICon_Confirm_Type1 || window == enum_UICon::UICon_Confirm_Calculator);
  };
  const auto isThere = [&](int at) {
    const TutorialInfo& step = steps[size_t(at)];
    const StepKind& kind = kindOf(step);
    if (isAnothers(step.Parent_UICon) || (kind.needless && kind.needless(step))) return false;
    const StepTarget target = Light->through([&] { return kind.find(step); });
    const Control* const button = target.control ? target.control->control : nullptr;
    // Out of its turn a dimmed one would lead him nowhere: it only tells what is missing.
    if (!target || (any && at != inTurn && button && button->dimmed)) return false;
    order_ = at;
    Light->pointAt(target, step);
    return true;
  };
  for (; order < count; ++order) {
    if (isThere(order)) return true;
    if (any) continue;
    const StepKind& kind = kindOf(steps[size_t(order)]);
    const bool isNeedless = kind.needless && kind.needless(steps[size_t(order)]);
    knowsAll_ = isNeedless && (kind.endsGuide || order + 1 == count);  // nothing is left to show
    if (knowsAll_ || !isNeedless) return false;
  }
  for (int at = 0; any && at < count; ++at) {
    const enum_UICon window = steps[size_t(at)].Parent_UICon;
    if ((window == enum_UICon::UICon_Max || window != doneIn) && isThere(at)) return true;
  }
  return false;
}

void TutorialEditor::present() {
  const TutorialInfo& step = tutorial_->tutorialInfo[size_t(order_)];
  GameMain::tutorialData.iTutorialSubIndex = order_;
  Log::log("Tutorial Menu : {} / {}", tutorial_->QuestIndex, order_);
  since_ = Clock::gameTime();
  words_ = step.talk();
  if (step.tutorialType == TutorialType::워프) hud::ReleaseAllToggle();           // he is to leave now
  if (step.tutorialType == TutorialType::공격) UIManager::ClearDirectionArrow();  // the mark shows whom
  const StepTarget target = Light->target();
  if (!target.control) return;
  finger_ = target.control->add<Touched>();
  using enum TutorialType;
  constexpr TutorialType buttons[] = {클릭, 워프, 포션인경우, 퀵슬롯클릭};
  if (holds(buttons, step.tutorialType)) GameMain::SoundEffect("Sound_UI_Point", false, true);
  // It is picked for him: his tap is the second, and uses it. A potion he picks himself: it is to go to its place on
  // the main screen, not to be drunk.
  const auto cell = target.control->get<ListItem_Item_S>();
  const GameMain::Owned item = GameMain::owned(cell ? cell->UlDataKey : 0);
  if (auto* bag = shown<UICon_Inven>();
      bag && item && !item.row->CheckCanPotionRegist() && !bag->isSelected(item.item->unique))
    target.control->control->click();
  if (auto* tablets = shown<UICon_Mapae>();
      tablets && step.tutorialType == 마패아이템사용 && tablets->InfoCon->picked() != step.index())
    target.control->control->click();
}

bool TutorialEditor::stepDone() const {
  const StepTarget& target = Light->target();
  const TutorialInfo& step = tutorial_->tutorialInfo[size_t(order_)];
  if (target.speaks) return step.tutorialType != TutorialType::완료 && Clock::gameTime() - since_ >= step.fShowTime;
  return !target.stands() || kindOf(step).done(target, finger_.get());
}

// The quest is done or was turned down, or he needs no guide to it.
bool TutorialEditor::over() const {
  if (knowsAll_) return true;
  const QuestData_Main& quest = GameMain::mainQuest;
  if (quest.iQuestIndex != tutorial_->QuestIndex || TextDataHolder::GetTextData_QuestInfo().IsClear(quest)) return true;
  return !quest.bProgress && !UIManager::CheckUIActive(enum_UICon::UICon_Confirm_QuestAccept);
}

// --- what it says, as long as the light shines

void TutorialEditor::onFrame() {
  if (!leads_.running() && !TutorialClearObject->activeSelf()) return TutorialEnd();  // it has failed: nobody is held
  UIManager::bTutorialLight = Light->shines() && Light->target().control;
  // What can be done with somebody whom he has tapped stands where the words do.
  const bool hides = Light->target().isOnGround() && UIManager::CheckUIActive(enum_UICon::UICon_Confirm_CharSelect);
  if (const bool now = Light->shines() && !words_.empty() && !hides; now != speaks_) now ? speak() : hush();
  if (auto* bubble = speaks_ ? shown<UICon_Confirm_MiniChat>() : nullptr) {
    bubble->keepClear(Light->target().room());
    said_ = words_;
  }
}
void TutorialEditor::speak() {
  speaks_ = true;
  const TutorialInfo step = tutorial_->tutorialInfo[size_t(order_)];
  const bool again = said_ == words_;  // the light is back: they stand there as before
  withScreen<UICon_Confirm_MiniChat>([guide = Ref<TutorialEditor>(this), step, again](UICon_Confirm_MiniChat& bubble) {
    if (!guide || !guide->speaks_) return;
    bubble.Confirm_MiniChat(step.talkNpcName, guide->words_, step.talkPosType, step.LifeTime,
                            again ? 0 : step.TalkDelay, again ? "" : step.TalkAudioClip);
    if (again) bubble.complete();
    bubble.keepClear(guide->Light->target().room());
  });
}
void TutorialEditor::hush() {
  if (!std::exchange(speaks_, false)) return;
  if (auto* bubble = known<UICon_Confirm_MiniChat>()) bubble->Close();
}

// --- the end of it all

void TutorialEditor::InvokeTutorialClaer() {
  if (_bClearEffect) start(tellTheEnd());
}
Routine TutorialEditor::tellTheEnd() {
  co_await seconds(1.5);
  const auto sees = [] { return !(hud::elsewhere() & hud::Travels); };
  co_await until(sees);
  TutorialClear();
}
void TutorialEditor::TutorialClear() {
  GameMain::_bTutorialClear = true;
  if (!std::exchange(_bClearEffect, false)) return;
  GameMain::SoundEffect("Enhanced_TutorialEnd", false, true);
  TutorialClearObject->show();
}
