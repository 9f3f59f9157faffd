#include "features/tutorial/older/TutorialUIContainer.h"

#include "core/Player.h"
#include "data/quests/TextData_Tutorial.h"
#include "engine/base/Lists.h"
#include "engine/base/TextUnits.h"

namespace {
using Process = enum_TutorialProcess;
using enum TutorialType;

using ByJob = OrderedMap<int, int>;
ByJob ofJobs(int first, int apart) {
  return {{1, first}, {2, first + apart}, {3, first + 2 * apart}, {4, first + 3 * apart}};
}

struct Place {
  std::vector<int> steps;
  TutorialType kind;
  const char* name = "";  // of the control, or of what its tap calls
  ByJob things = {};
  int forMen = 0;  // so much higher are the numbers of what they wear
};
const std::vector<Place>& places() {
  static const std::vector<Place> all{{{7, 8}, 인벤토리아이템사용, "", ofJobs(1, 100)},
                                      {{9, 10}, 인벤토리아이템사용, "", ofJobs(401, 100)},
                                      {{11, 12}, 인벤토리아이템사용, "", ofJobs(801, 100)},
                                      {{13, 14}, 인벤토리아이템사용, "", ofJobs(1201, 100), 1},
                                      {{15, 16}, 인벤토리아이템사용, "", ofJobs(1601, 100)},
                                      {{69}, 인벤토리아이템사용, "", ofJobs(7, 100)},
                                      {{37, 38}, 인벤토리아이템사용, "", ofJobs(6001, 0)},
                                      {{45, 46}, 인벤토리아이템사용, "", ofJobs(2901, 0)},
                                      {{64, 65}, 인벤토리아이템사용, "", ofJobs(3501, 0)},
                                      {{88, 89}, 인벤토리아이템사용, "", ofJobs(13001, 0)},
                                      {{22}, 무공스킬사용, "", {{3, 301}, {4, 401}}},
                                      {{25}, 무공스킬사용, "", {{3, 10}, {4, 10}}},
                                      {{23, 26}, 퀵슬롯클릭},
                                      {{24, 27}, 퀵슬롯무공드래그},
                                      {{18, 54, 59, 86}, 클릭, "RightBtn"},
                                      {{5}, 클릭, "Joystick"},
                                      {{20}, 클릭, "Toggle_Attack"},
                                      {{29}, 토글, "Toggle_Auto"},
                                      {{28, 39, 84, 90}, 클릭, "Close"},
                                      {{31}, 클릭, "OpenStat"},
                                      {{32}, 클릭, "StatUp:0"},
                                      {{33}, 클릭, "StatDecision"},
                                      {{40}, 클릭, "Button_Menu"},
                                      {{41, 92}, 클릭, "Button_QuickEightStone"},
                                      {{42, 43}, 클릭, "ListItem_EightStone0"},
                                      {{48}, 클릭, "Button_AutoHP"},
                                      {{50}, 클릭, "Button_AutoMP"},
                                      {{49}, 슬라이더, "Slider_HP"},
                                      {{51}, 슬라이더, "Slider_MP"},
                                      {{52}, 클릭, "ClickSaveMode"},
                                      {{56}, 클릭, "SetSkillList:1"},
                                      {{57}, 클릭, "ClickListItem"},
                                      {{58}, 클릭, "TrainingClick"},
                                      {{61}, 클릭, "GoMapeTab"},
                                      {{62}, 클릭, "ClickMapaeSlot"},  // by then the tablets have opened
                                      {{63, 87}, 클릭, "Button_Inven"},
                                      {{70}, 클릭, "UpgradeClick"},
                                      {{71}, 클릭, "Button_UpgradeStart"},
                                      {{72}, 클릭, "ToSellFirst"},
                                      {{73}, 클릭, "DealAdd:1000"},
                                      {{75}, 클릭, "ToBuyFirst"},
                                      {{76}, 클릭, "DealAdd:1"},
                                      {{74, 77}, 클릭, "BuyOrSell"},
                                      {{80}, 클릭, "ClickWarp"},
                                      {{82}, 클릭, "ClickMainTab:1"},
                                      {{83}, 클릭, "ClickQuestBtn"},
                                      {{96}, 클릭, "Button_AllOpen"},
                                      {{97}, 클릭, "Button_Confirm"}};
  return all;
}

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
constexpr const char *waits = "TutorialProcess", *looks = "point";
}  // namespace

void TutorialUIContainer::onBuilt() {  // its words cover nothing that he is to use
  for (Control* face : object().allBelow<Control>())
    if (face->look == "window") face->look = "", face->touchable = false;
}
const _TextData_Tutorial* TutorialUIContainer::row(Process process) const {
  return TextDataHolder::GetTextData_Tutorial().m_dicTextData_Tutorial.find(int(process));
}

void TutorialUIContainer::TutorialProcess(Process process) {
  const _TextData_Tutorial* const its = row(process);
  if (!its) return Close();
  enum_Process = process;
  step_ = {.tutorialType = 페이드인아웃푸는용도};  // it only speaks
  for (const Place& place : places()) {
    if (!holds(place.steps, int(process))) continue;
    step_ = {.tutorialType = place.kind, .FindName = place.name, .JobTypeAndItemIndex = place.things};
    for (auto& [job, thing] : step_.JobTypeAndItemIndex) thing += player::isWoman() ? 0 : place.forMen;
  }
  step_.UseFade = its->iTutorial_Alpha == 1;
  step_.isSquare = its->iTutorial_UIType <= 1;
  cancelCalls(waits);
  callLater(waits, its->fTutorial_Delay, [this] {
    show();
    object().setLastSibling();
    point();
  });
}
// What it points at may be on its way.
void TutorialUIContainer::point() {
  constexpr double again = 0.2;
  cancelCalls(looks);
  if (const auto needless = kindOf(step_).needless; needless && needless(step_)) return ClickTutoButton();
  const StepTarget target = Light->through([this] { return kindOf(step_).find(step_); });
  if (!target) return callLater(looks, again, [this] { point(); });
  Light->pointAt(target, step_);
  if (target.control) finger_ = target.control->add<Touched>();
  letters_ = 0;
  constexpr int ofThemselves[] = {62, 71, 77, 80};
  constexpr double seen = 3;
  if (std::find(std::begin(ofThemselves), std::end(ofThemselves), int(enum_Process)) != std::end(ofThemselves))
    callLater(looks, seen, [this] { ClickTutoButton(); });
}

void TutorialUIContainer::onFrame() {
  const _TextData_Tutorial* const its = row(enum_Process);
  if (!its || !Light->shines()) return;
  constexpr size_t atOnce = 2;
  const size_t all = u16len(its->strTutorial_Explain);
  const size_t box = size_t(std::clamp(its->iTutorial_UIPos, 0, boxes - 1));
  letters_ = std::min(letters_ + atOnce, all);
  for (size_t i = 0; i < Text_Tuto.size(); ++i) Text_Tuto[i].shown(i == box);
  Text_Tuto[box] = colored(u16cut(its->strTutorial_Explain, 0, letters_));
  const StepTarget& target = Light->target();
  if (!target.speaks && (!target.stands() || kindOf(step_).done(target, finger_.get()))) ClickTutoButton();
}

void TutorialUIContainer::ClickTutoButton() {
  cancelCalls(looks);
  const _TextData_Tutorial* const its = row(enum_Process);
  const Process next{int(enum_Process) + 1};
  const _TextData_Tutorial* const after = row(next);
  const bool goesOn = its && after && its->iTutorial_Group != 0 && after->iTutorial_Group == its->iTutorial_Group;
  if (!goesOn) return Close();
  if (finger_) finger_->object().remove(*finger_);
  Light->off();
  enum_Process = Process::None;
  callLater(waits, its->fTutorial_Delay_Click, [this, next] { TutorialProcess(next); });
}
void TutorialUIContainer::Close() {
  cancelCalls(waits);
  cancelCalls(looks);
  if (finger_) finger_->object().remove(*finger_);
  Light->off();
  hide();
}
