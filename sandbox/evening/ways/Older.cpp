// The older windows. Nothing else opens them: for a while he lives in the older main screen.
#include "core/Quests.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "engine/ui/Control.h"
#include "features/mainscreen/older/Gates.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "sandbox/evening/ways/Ways.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/UIManager.h"

namespace {
std::vector<std::string> offered(const MainUIContainer& screen) {
  std::vector<std::string> all;
  for (const Control* button : screen.TopRightUI_InnerMain->object().allBelow<Control>())
    for (const ClickEvent::Listener& one : button->clicks.fixed)
      if (one.operation != "Logout") all.push_back(one.operation);
  return all;
}
void visitSomebody(Evening& his) {
  std::vector<const _TextData_NPCInfo_New*> all;
  for (const auto& [index, person] : TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New)
    if (PlayUIManager::serves(person)) all.push_back(&person);
  if (all.empty()) return;
  const auto& person = *his.oneOf(all);
  his.did(fmt::format("visits {}", person.iNPC_Index));
  PlayUIManager::FunctionNpcAction(person, {});
}

void olderScreens(Evening& his) {
  constexpr int pastTheVillage = 25;  // most of them open there
  if (GameMain::mainQuest.iQuestIndex < older::firstVillage && his.happens(50))
    his.order(fmt::format("메인퀘스트 {}", pastTheVillage)), his.rest(0.5);
  older::window<MainUIContainer>().Open();
  for (int windows = 3 + his.below(10); windows > 0; --windows) {
    his.rest(0.5);
    auto* const screen = older::shown<MainUIContainer>();
    if (!screen || !Evening::onMap()) break;
    std::vector<std::string> all = offered(*screen);
    if (his.happens(20) || all.empty()) {
      visitSomebody(his);
    } else {
      const std::string& one = his.oneOf(all);
      his.did("opens the older " + one);
      PlayUIManager::Click(one);
    }
    his.rest(0.1);  // no finger comes before it has been drawn
    for (const double end = his.time + his.between(5, 40); his.time < end;) his.act();
  }
  UIManager::AllUIClose(false);
  if (auto* const screen = older::shown<MainUIContainer>()) screen->Close();
}

const ways::Way whereTo{"the older screens", olderScreens};
}  // namespace
