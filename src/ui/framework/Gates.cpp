#include "ui/framework/Gates.h"

#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Texts.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/ui/Authored.h"
#include "net/session/MapLoad.h"
#include "net/session/Notices.h"
#include "net/session/WorldHooks.h"
#include "ui/Toasts.h"
#include "ui/framework/Hooks.h"

namespace UIManager {
State<std::vector<std::pair<Ref<Control>, int>>> dic_UiObjs = freshPerRun;
State<std::string> strExpain = fresh;
State<bool> bExchangeCheck = fresh, bTutorialAutoCheck = fresh, bTutorialLight = fresh;
State<int> iExchangeIndex = fresh;
State<OrderedMap<enum_UICon, bool>> dic_HideUI = freshPerRun;
State<OrderedMap<SP_UI_HIDE_FLAG::enum_UI_HIDE, bool>> dic_HideFlag = freshPerRun;
State<bool> isCook = freshPerRun;
State<const _TextData_QuestInfo_New*> Block_info = fresh;
State<SP_UI_HIDE_FLAG::enum_UI_HIDE> _Emergency_Block_UI_type = freshPerRun;
State<uint32_t> _Emergency_Block_UI_flag = freshPerRun;
}  // namespace UIManager

using UIManager::OpensWithQuest;
AUTHORED(OpensWithQuest, quest)

namespace {
using K = enum_UICon;
using Names = std::set<std::string_view>;

const _TextData_QuestInfo_New* questRow(int index) {
  return TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(index);
}

bool isUnfinishedTutorial(const _TextData_QuestInfo_New& quest) {
  return quest.iQuest_Tutorial == 1 && !GameMain::_bTutorialClear;
}

bool isPicture(const Control& control) { return !control.spriteName.empty() || !control.look.empty(); }

// A button's picture lies on its ground. These have no ground of their own, and a plain button has nothing else.
Control& pictureOf(Control& button) {
  static const Names without{"Button_QuickEightStone", "Button_SaveMode", "Button_QuickAwake"};
  std::vector<Control*> pictures = button.object().allBelow<Control>();
  std::erase_if(pictures, [](Control* one) { return !isPicture(*one); });
  if (pictures.empty()) return button;
  return *pictures[pictures.size() > 1 && !without.count(button.object().name) ? 1 : 0];
}

void dress(Control& button, bool open) {
  static const Names leftAlone{"Button_miniMap", "Button_Hp,Mp", "Button_Anim"};
  static const Names untinted{"Button_Quest_Tab", "Button_Party_Tab", "Button_Reserch_Tab"};
  const std::string& name = button.object().name;
  if (leftAlone.count(name)) return;
  if (!untinted.count(name) && !(open && name == "Button_PK"))
    pictureOf(button).color = open ? UIManager::ActiveColor : UIManager::UnActiveColor;
  if (open) button.interactable = true;
}

// A button's layout names its action, and may add the one that explains the lock. These two always do something first.
void switchAction(Control& button, bool open) {
  const std::string& name = button.object().name;
  auto& listeners = button.clicks.fixed;
  const size_t action = name == "Button_Make" || name == "Button_Cook" ? 1 : 0;
  while (listeners.size() <= action) listeners.insert(listeners.begin(), {[] {}});
  if (listeners.size() == action + 1)
    listeners.push_back({[&button] {
      if (button.kind == Control::Kind::Toggle) button.setValue(0, false);
      UIManager::UIOpenExpain(button.object());
    }});
  listeners[action].on = open;
  listeners[action + 1].on = !open;
}

void gate(Control& button, int quest, bool open) {
  const std::string& name = button.object().name;
  dress(button, open);
  if (name == "Button_Anim") button.object().hide();
  if (name == "Button_Exchange") {
    UIManager::bExchangeCheck = open;
    UIManager::iExchangeIndex = open ? 0 : quest;
  }
  if (name == "Toggle_Auto") UIManager::bTutorialAutoCheck = !open;
  switchAction(button, open);
}

void explain(const std::string& text) {
  UIManager::strExpain = text;
  toast(text);
}

K screenOf(uint32_t feature) {
  static const K screens[] = {K::UICon_None,       K::UICon_CashShop,     K::UICon_Transform, K::UICon_Suho,
                              K::UICon_EightStone, K::UICon_Quest,        K::UICon_Mission,   K::UICon_PVPBook,
                              K::UICon_Book_NPC,   K::UICon_New_ItemBook, K::UICon_Dungeon,   K::UICon_Munpa,
                              K::UICon_Exchange,   K::UICon_Make,         K::UICon_Make,      K::UICon_Ranking,
                              K::UICon_Camp,       K::UICon_Mail,         K::UICon_Event,     K::UICon_GyeongMaek,
                              K::UICon_Tax,        K::UICon_Request,      K::UICon_Awakening};
  return feature < std::size(screens) ? screens[feature] : K::UICon_None;
}
}  // namespace

void hud::Emergency_Block_UI(uint32_t type, uint32_t flag) { UIManager::Emergency_Block_UI(type, flag); }

bool ui::tutorialHoldsBackKey() {
  const auto* quest = questRow(GameMain::mainQuest.iQuestIndex);
  return quest && isUnfinishedTutorial(*quest);
}

void UIManager::findGates(const SceneObject& screen) {
  dic_UiObjs.clear();
  for (const OpensWithQuest* gate : screen.allBelow<OpensWithQuest>())
    if (Control* button = gate->object().control) dic_UiObjs.push_back({*button, gate->quest});
}

void UIManager::BaseUIActiveController() {
  std::erase_if(dic_UiObjs, [](const auto& gated) { return !gated.first; });
  for (const auto& [button, quest] : dic_UiObjs) {
    const bool open = GameMain::mainQuest.iQuestIndex >= quest;
    guarded((open ? "활성화 ui : " : "비활성화 ui : ") + button->object().name, [&] { gate(*button, quest, open); });
  }
  hud::OnWorldServerUIBlock(GameMain::IsWorldServer);
}

void UIManager::UIOpenExpain(const SceneObject& button) {
  const auto gated = std::find_if(dic_UiObjs.begin(), dic_UiObjs.end(),
                                  [&](const auto& one) { return one.first && &one.first->object() == &button; });
  const int index = gated == dic_UiObjs.end() ? 0 : gated->second;
  if (index == neverYet) return explain(tr("SYSTEM.ERROR.Wait.2"));
  if (const auto* quest = questRow(index))
    explain(TextDataHolder::GetTextData_QuestInfo().GetQuestTypeName(quest->iQuest_Type) +
            tr("SYSTEM.USE.UI.QUEST.PROCESS.LIMIT", {{"<QUSET_NAME>", quest->strQuest_Name}}));
}

bool UIManager::Block_UIClick(bool bShowMsg) {
  const int current = GameMain::mainQuest.iQuestIndex;
  const auto* quest = Block_info = questRow(current);
  if (!quest) {
    const bool allDone = TextDataHolder::GetTextData_QuestInfo().iMaxQuestIndex < current;
    if (!allDone) Log::log("퀘스트 인덱스가 존재하지 않음. (들어온 인덱스 : {})", current);
    return allDone;
  }
  if (!isUnfinishedTutorial(*quest) || bTutorialLight) return true;
  if (bShowMsg) toast(tr("SYSTEM.USE.UI.TUTORIAL.LIMIT"));
  return false;
}

const OrderedMap<enum_UICon, bool>& UIManager::Emergency_Block_UI(uint32_t type, uint32_t flag) {
  const bool closed = flag == 0;
  if (type == SP_UI_HIDE_FLAG::Make) isCook = !isCook;
  if (type == SP_UI_HIDE_FLAG::Awake_Active) dic_HideFlag[SP_UI_HIDE_FLAG::Awake_Active] = closed;
  if (const K screen = screenOf(type); screen != K::UICon_None) dic_HideUI[screen] = closed;
  return dic_HideUI;
}

void UIManager::Emergency_Block_UI_Test() {
  for (const auto& [screen, closed] : Emergency_Block_UI(_Emergency_Block_UI_type, _Emergency_Block_UI_flag))
    Log::log("{} / {}", nameOf(screen), closed ? "True" : "False");
}

bool UIManager::refusesHidden(enum_UICon key) {
  if (!dic_HideUI.get(key)) return false;
  toast(tr("SYSTEM.ERROR.Wait.1"));
  Log::log("!!Emergency Lock!!");
  return true;
}
bool UIManager::refusesLocked(enum_UICon key) {
  const size_t screen = size_t(key);
  if (screen >= GameMain::_UILock.size() || !GameMain::_UILock[screen]) return false;
  toast("현재 사용할 수 없는 기능입니다.");
  return true;
}
