// The marks of quests over people, and the green names of those that quests are about.
#include "core/Jobs.h"
#include "core/Player.h"
#include "core/Quests.h"
#include "core/TextColors.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/quests/TextData_Request.h"
#include "engine/base/Clock.h"
#include "engine/base/Lists.h"
#include "ui/framework/UIManager.h"
#include "world/characters/NPC.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/objects/QuestMarks.h"

using Row = _TextData_QuestInfo_New;

namespace {
// A mark's picture and colour, its steady effect and the one that pulses every 13 seconds.
struct Mark {
  const char *picture, *steady, *pulse, *clip;
  Color color;
};
const Mark* markOf(std::string_view name) {
  const Color gold{1, 0.933f, 0.6f, 1}, blue{0.5f, 1, 1, 1},
      special = UIManager::GetColorByHexadecimal(UIManager::Get_enum_TextColor(enum_TextColor::SpecialQuest));
  constexpr const char *offer = "EFF_Sound_Quest_Icon_1", *talk = "EFF_Sound_Quest_Icon_2";
  static const std::map<std::string, Mark, std::less<>> all{
      {"Icon_QuestProcessMark", {"Icon_Mark1", "EFF_Quest_icon_01", "EFF_Quest_icon_02", offer, gold}},
      {"Icon_QuestProcessMark01", {"Icon_Mark2", "EFF_Quest_icon_01", "EFF_Quest_icon_02", talk, gold}},
      {"Icon_QuestProcessMark_Blue", {"Icon_Mark1", "EFF_Quest_icon_03", "EFF_Quest_icon_04", offer, blue}},
      {"Icon_QuestProcessMark01_Blue", {"Icon_Mark2", "EFF_Quest_icon_03", "EFF_Quest_icon_04", talk, blue}},
      {"Icon_QuestProcessMark_Special", {"Icon_Mark1", "EFF_Quest_icon_03", "EFF_Quest_icon_04", offer, special}},
      {"Icon_QuestProcessMark01_Special", {"Icon_Mark2", "EFF_Quest_icon_03", "EFF_Quest_icon_04", talk, special}},
      {"Icon_QuestProcessMark_Question_Yellow", {"Icon_Mark2", "EFF_Quest_icon_01", "EFF_Quest_icon_02", talk, gold}},
      {"Icon_QuestProcessMark_Question_Blue", {"Icon_Mark2", "EFF_Quest_icon_03", "EFF_Quest_icon_Q04", talk, blue}}};
  const auto mark = all.find(name);
  return mark == all.end() ? nullptr : &mark->second;
}

bool talksTo(const Row& quest, int npc) {
  return std::any_of(quest.List_QuestTarget.begin(), quest.List_QuestTarget.end(), [&](const auto& goal) {
    return goal.iQuest_Goal_Type == int(GoalType::Talk) && goal.targetFor(player::jobColumn()) == npc;
  });
}
const Row* questRow(int index) {
  return TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(index);
}

// What the table offers, by who offers it or is talked to. Looked through once for all who come together, but not kept:
// it depends on what the player owns and who he has become, too.
State<std::optional<std::map<int, std::string>>> offers = fresh;
State<double> offersUntil = fresh;  // game time

std::map<int, std::string> findOffers() {
  std::map<int, std::string> found;
  const auto& registered = GameMain::dic_RegistSubQuestData;
  const auto groupRuns = [&](int group) {
    return group != 0 && std::any_of(registered.begin(), registered.end(), [&](const auto& quest) {
             const Row* row = questRow(quest.first);
             return row && row->iQuest_Group == group;
           });
  };
  for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New) {
    const bool special = quest.iQuest_Type == int(QuestType_New::Special);
    if (!special && quest.iQuest_Type != int(QuestType_New::Sub)) continue;
    if (holds(GameMain::listCompleteSubQIDX, index) || holds(GameMain::listCompleteSpecialQIDX, index) ||
        registered.contains(index) || GameMain::specialQuest.iQuestIndex == index)
      continue;
    const std::string kind = special ? "_Special" : "_Blue";
    if (special ? GameMain::specialQuest.bProgress : groupRuns(quest.iQuest_Group)) {
      for (const auto& goal : quest.List_QuestTarget)
        if (goal.iQuest_Goal_Type == int(GoalType::Talk))
          found.emplace(goal.targetFor(player::jobColumn()), "Icon_QuestProcessMark01" + kind);
    } else if (quest.iQuest_OfferNpcIdx != 0 && !found.count(quest.iQuest_OfferNpcIdx) &&
               TextDataHolder::GetTextData_QuestInfo().CheckQuestCondition_New(index, false)) {
      const bool hasEnough = !special && registered.size() > 2;  // then nothing else of this person is marked either
      found.emplace(quest.iQuest_OfferNpcIdx, hasEnough ? "" : "Icon_QuestProcessMark" + kind);
    }
  }
  return found;
}

std::string mainQuestMark(const NPC& npc) {
  const Row* quest = GameMain::mainQuest.iQuestIndex != 0 ? questRow(GameMain::mainQuest.iQuestIndex) : nullptr;
  if (!quest) return {};
  const int index = npc.Index();
  if (!GameMain::mainQuest.bProgress) return quest->iQuest_OfferNpcIdx == index ? "Icon_QuestProcessMark" : "";
  const std::string asked = quest->iEFFOnOff == 1 ? "Icon_QuestProcessMark_Question_Yellow" : "";
  const auto* row = npc.row();
  if (row && row->Dic_OnQuest_TalkIndexList.find(quest->iQuest_Index))
    return asked.empty() ? "Icon_QuestProcessMark" : asked;
  const int id = quest->iQuest_Index;
  if (talksTo(*quest, index) || (id == 1006 && index == 60) || ((id == 1007 || id == 1008) && index == 2))
    return asked.empty() ? "Icon_QuestProcessMark01" : asked;
  return {};
}
std::string subQuestMark(int npc) {
  for (const auto& [index, state] : GameMain::dic_RegistSubQuestData) {
    const Row* quest = questRow(index);
    if (!quest) continue;
    if (TextDataHolder::GetTextData_QuestInfo().IsClear(state)) {
      if (quest->iQuest_RewardNpcIdx == npc) return "Icon_QuestProcessMark_Question_Blue";
    } else if (talksTo(*quest, npc)) {
      return "Icon_QuestProcessMark01_Blue";
    }
  }
  return {};
}
}  // namespace

void questsChanged() { offers.reset(); }

void NPC::SetNpcQuestUI_New() {
  std::string mark = mainQuestMark(*this);
  if (mark.empty()) mark = subQuestMark(Index());
  if (mark.empty()) {
    if (!offers || Clock::gameTime() > offersUntil) offers = findOffers(), offersUntil = Clock::gameTime() + 1;
    if (const auto offered = offers->find(Index()); offered != offers->end()) mark = offered->second;
  }
  SetNameColor(mark);
}

// It shines on the plate, and goes aside with the sign.
static EffectEndEvent* shine(NPCPlate& plate, std::string_view effect) {
  const Vec3 size{0.3f, 0.3f, 0.3f};  // of a plate's units
  EffectEndEvent* const shines = GameMain::OutPoolEffect_UI(effect, plate.QuestContainer.object(), {}, {}, size);
  if (shines) shines->object().setFirstSibling();
  return shines;
}

void NPC::SetNameColor(std::string_view marker) {
  effCoroutine.stop();
  onDisabled();  // the former mark's effects go
  const Mark* mark = markOf(marker);
  plate->QuestContainer.shown(mark);
  if (mark) {
    plate->Image_QuestIcon.sprite(mark->picture);
    plate->Image_QuestIcon.color(mark->color);
    questEffect = shine(*plate, mark->steady);
    effCoroutine = start(QuestEffCor(mark->pulse, mark->clip));
  }
  const auto* its = row();
  plate->Button_Icon.shown(its && its->strNPC_Icon != "0" && !its->strNPC_Icon.empty() && !mark);
  if (!its || DisAppearRoutine.running()) return;
  const bool wanted = CheckMainQuestTarget_New();
  plate->Text_Name.textColor(wanted ? colors::green : colors::white);
  if (wanted || its->CheckType_ShowNPCNameAnyWay())
    plate->GridLayoutGroup.show();
  else if (its->iNPC_Function == 0 && !(PlayerControl::targetclickable == this))
    plate->GridLayoutGroup.hide();
}

Routine NPC::QuestEffCor(std::string effect, std::string clip) {
  for (;;) {
    co_await seconds(10);
    questPulse = shine(*plate, effect);
    if (!GameMain::_bUIOpened) sound(clip);
    co_await seconds(3);
    if (EffectEndEvent* pulse = std::exchange(questPulse, nullptr).get()) pulse->giveBack();
  }
}

bool NpcKind::CheckMainQuestTarget_New() const {
  const int npc = Index();
  for (const auto& [key, request] : GameMain::dic_RegistRequestData) {
    const auto* row = TextDataHolder::GetTextData_Request().m_dicTextData_Request.find(request._i32Index);
    if (row && request._bProgress && !request._bClear && row->_i32Targetindex == npc &&
        request._i32ProcessValue < row->_i32TargetValue)
      return true;
  }
  for (const QuestData_Main* state : TextDataHolder::GetTextData_QuestInfo().GetCurruntQuestList()) {
    const Row* quest = state->iQuestIndex != 0 && state->bProgress ? questRow(state->iQuestIndex) : nullptr;
    if (!quest) continue;
    for (const auto& [place, exception] : quest->Dic_Exception_TalkList)
      if (exception._i32_NpcIndex == npc) return true;
    const std::array done = state->counts();
    for (size_t i = 0; i < quest->List_QuestTarget.size(); ++i) {
      const auto& goal = quest->List_QuestTarget[i];
      const bool hunted =
          (goal.iQuest_Goal_Type == int(GoalType::Kill) && goal.targetFor(player::jobColumn()) == npc) ||
          (goal.iQuest_Goal_Type == int(GoalType::Get) && goal.iQuest_InnerGoal_Target == npc);
      if (hunted && (i >= std::size(done) || done[i] < goal.iQuest_Goal_Var)) return true;
    }
  }
  return false;
}
