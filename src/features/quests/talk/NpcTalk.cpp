// The player taps somebody: a quest goes on with him, or he offers what he can do.
#include "core/Guild.h"
#include "core/Hook.h"
#include "core/Player.h"
#include "core/Quests.h"
#include "core/Restores.h"
#include "core/TextColors.h"
#include "data/quests/TextData_NPCTalkInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Lists.h"
#include "engine/world/Camera.h"
#include "engine/world/CellDistance.h"
#include "features/camps/Camps.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"
#include "features/quests/Talks.h"
#include "features/quests/talk/CameraActions.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "net/Handler.h"
#include "net/packets/Combat.h"
#include "net/packets/Events.h"
#include "net/packets/Quests.h"
#include "ui/Helpers.h"
#include "ui/hud/Siege.h"
#include "world/RoomHooks.h"
#include "world/characters/NPC.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using K = enum_UICon;
using Choice = NpcTalkUIContainer::TalkSelectButton_Data;
using Person = _TextData_NPCInfo_New;
using Quest = _TextData_QuestInfo_New;

std::vector<const QuestData_Main*> currentQuests() {
  return TextDataHolder::GetTextData_QuestInfo().GetCurruntQuestList();
}
const Quest* rowOf(const QuestData_Main& quest) {
  return TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(quest.iQuestIndex);
}

void lookAt(NPC& npc, Vec3 place) {
  npc.LookAtFunction(place);
  PlayerControl::ClickNpc = npc;  // he turns back when the player goes
}
void faceThePlayer(NPC& npc, const Person& person) {
  constexpr int near = 5;  // tiles
  const Clickable* me = FieldObjectManage::me();
  if (auto* before = dynamic_cast<NPC*>(std::exchange(PlayerControl::ClickNpc, nullptr).get())) before->OldLookAt();
  if (!me || person.iNPC_Rotate != 0 || distance(npc.finaltilexy, me->finaltilexy) > near) return;
  lookAt(npc, me->object().position());
}

// --- what he says

// Whoever blesses does so when he has spoken.
void bless(int npc, FieldId unique) {
  const auto* person = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(npc);
  if (!person || person->iNPC_Function != int(enum_NpcFuntion::EventBuff) || !FieldObjectManage::find(unique)) return;
  Log::log("CM_NPC_BUFF : ");
  request(UILock::NpcBuff, CP_Npc_Buff{.dwFieldUnique = unique, .iNpcID = npc});
}

int ownTalk(const Person& person) {
  constexpr int lastOwn = 10000;  // later ones belong to quests
  if (person.iNPC_TalkIndex != 0) return person.iNPC_TalkIndex;
  for (const auto& [index, talk] : TextDataHolder::GetTextData_NPCTalkInfo().m_dicTextData_NPCTalkInfo)
    if (index <= lastOwn && talk.iNPCTalk_NpcIndex == person.iNPC_Index) return index;
  return 0;
}

const std::vector<int>* questTalk(const Person& person) {  // of one that runs
  for (const QuestData_Main* quest : currentQuests())
    if (const auto* talks = person.Dic_OnQuest_TalkIndexList.find(quest->iQuestIndex); talks && quest->bProgress)
      return talks;
  return nullptr;
}

void say(const Person& person, FieldId unique) {
  if (const auto* talks = questTalk(person)) return talkThen(*talks, {});
  if (const int talk = ownTalk(person)) playTalks({talk}, [npc = person.iNPC_Index, unique] { bless(npc, unique); });
}

// --- a quest that wants him

bool wants(const Quest& quest, int npc) {
  return std::ranges::any_of(quest.List_QuestTarget, [&](const auto& goal) {
    return goal.iQuest_Goal_Type == int(GoalType::Talk) && goal.targetFor(player::jobColumn()) == npc;
  });
}

// The server may have nothing to say after all: then the camera goes back.
void expectTalk(double within) {
  UIManager::instance->cancelCalls("no talk");
  UIManager::instance->callLater("no talk", within, [] {
    if (!shown<NpcTalkUIContainer>()) UIManager::StopCameraAction();
  });
}

void goOn(const Quest& quest, bool reached, NPC& npc) {
  const int index = quest.iQuest_Index;
  const bool main = quest.iQuest_Type == int(QuestType_New::Main);
  const auto next = [=, unique = npc.unique] {
    if (!reached) return NetworkMain::QuestProcess(QUEST_MSG_GOAL, index, unique, 0, true);
    main ? QuestTapCon::MainQuestCompleteNextAct() : QuestTapCon::ClickQuest(index, false);  // its reward
  };
  if (!main || quest.iCameraAction_Index == 0) return next();
  if (const Camera* camera = Camera::main()) lookAt(npc, camera->object().position());
  UIManager::CameraActCo(quest.iCameraAction_Index, npc.object(), [next] {
    constexpr double patience = 15;
    next();
    expectTalk(patience);
  });
}

// --- what he offers

struct Offers {
  std::vector<Choice> choices;
  std::function<void()> talk;  // when there is nothing else
  bool onlyTalk = false;       // a quest of the player's, begun or not, has words for him
};

Choice start(const Quest& quest, Choice::enum_Type place) {
  const std::string name = quest.strQuest_Name + " 시작";
  return {place == Choice::Sub ? UIManager::RichTextColor(enum_TextColor::SubQuest, name) : name,
          [index = quest.iQuest_Index] { QuestTapCon::ClickQuest(index, true); }, place};
}

// His screen, or a few words as long as there is none.
std::function<void()> screen(K key, const Person& person, FieldId unique, std::function<void()> open) {
  return [=, &person] {
    if (UIManager::isDefined(key)) return open();
    noteMissing(nameOf(key).c_str());
    say(person, unique);
  };
}

bool siegeNears() {  // or is fought
  const Siege_State phase = BaseScreenUI::Base_SiegeState;
  return phase != Siege_State::None && phase != Siege_State::End;
}

void addService(const Person& person, FieldId unique, Offers& offers) {
  using enum enum_NpcFuntion;
  const auto function = enum_NpcFuntion(person.iNPC_Function);
  const int index = person.iNPC_Index;
  const auto add = [&](std::function<void()> action) {
    offers.choices.push_back({TextData_NPCInfo::GetNpcTalkFuntionName(function), std::move(action), Choice::Funtion});
  };
  const auto voiced = [&](std::function<void()> action) {
    add([=] {
      action();
      TextDataHolder::GetTextData_Define().NpcFuntion_SoundPlay(index, true);
    });
  };
  const auto opens = [&](K key, std::function<void()> open) { return screen(key, person, unique, std::move(open)); };
  const auto talks = [&person, unique] { say(person, unique); };
  if (PlayUIManager::serves(person))
    return voiced([&person, unique] { PlayUIManager::FunctionNpcAction(person, unique); });
  if (isStore(function)) return voiced(opens(K::UICon_Store, [=] { UIManager::UIOpen_Store(unique.value, index); }));
  switch (function) {
    case Enchant: return voiced(opens(K::UICon_Upgrade, [] { UIManager::UIOpen_Upgrade(0); }));
    case Storage: return voiced(opens(K::UICon_Storage, [=] { UIManager::UIOpen_Storage(index); }));
    case Restore:
      return add([=, restore = opens(K::UICon_Restore, [] { UIManager::UIOpen(K::UICon_Restore); })] {
        GameMain::hasLosses() ? restore() : talks();
      });
    case TraningBoard: return add(opens(K::UICon_Training_List, [] { UIManager::UIOpen(K::UICon_Training_List); }));
    case TraningManagement:
      return add(opens(K::UICon_Training_Enter,
                       [training = person.iNPC_FunctionVar] { UIManager::UIOpen(K::UICon_Training_Enter, training); }));
    case Select_Partisan:
      return add([unique] {
        if (player::guild().MunpaUnique != 0) return toast(tr("ChangePartisanError_OnMunpa"));
        NetworkMain::ReQuest_Select_Partisan_CoolCheck(unique);
      });
    case Treasure_Box: return NetworkMain::SendPacket(CP_DAILY_NPC_CLICK{.i32fieldunique = int32_t(unique.value)});
    case Castle:
      if (siegeNears() && TextDataHolder::GetTextData_Define().isOn("CastleOnOff"))
        return voiced(opens(K::UICon_Siege, [] { UIManager::UIOpen(K::UICon_Siege); }));
      [[fallthrough]];
    case Talk:
      offers.onlyTalk = std::ranges::any_of(currentQuests(), [&](const QuestData_Main* quest) {
        return rowOf(*quest) && person.Dic_OnQuest_TalkIndexList.contains(quest->iQuestIndex);
      });
      [[fallthrough]];
    case EventBuff: offers.talk = talks; return;
    default: return;
  }
}

void addQuests(int npc, std::vector<Choice>& choices) {
  const auto& running = GameMain::dic_RegistSubQuestData;
  const auto& done = GameMain::listCompleteSubQIDX;
  const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
  constexpr size_t most = 3;
  if (running.size() >= most) return;
  const auto sameGroup = [&](const Quest& quest) {
    return quest.iQuest_Group != 0 && std::any_of(running.begin(), running.end(), [&](const auto& one) {
             const Quest* row = rowOf(one.second);
             return row && row->iQuest_Group == quest.iQuest_Group;
           });
  };
  for (const auto& [index, quest] : quests.m_dicTextData_QuestInfo_New)
    if (quest.iQuest_Type == int(QuestType_New::Sub) && quest.iQuest_OfferNpcIdx == npc && !running.contains(index) &&
        !holds(done, index) && !sameGroup(quest) && quests.CheckQuestCondition_New(index, false))
      choices.push_back(start(quest, Choice::Sub));
}

const net::After onGoal(+[](const SP_Quest_Process& reply) {
  if (reply.iType == QUEST_MSG_GOAL && reply.bAnswer) expectTalk(reply.iResult == 0 ? 3 : 0);
});
}  // namespace

void world::talk(int npcID, FieldId unique) {
  const Person* person = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(npcID);
  NPC* npc = FieldObjectManage::as<NPC>(unique);
  if (!person || !npc) return;
  faceThePlayer(*npc, *person);

  Offers offers;
  for (const QuestData_Main* quest : currentQuests()) {
    const Quest* row = rowOf(*quest);
    if (!row) continue;
    if (!quest->bProgress) {
      if (row->iQuest_OfferNpcIdx == npcID) offers.choices.push_back(start(*row, Choice::Main));
    } else if (row->iQuest_Type <= int(QuestType_New::Special) && wants(*row, npcID)) {
      return goOn(*row, TextDataHolder::GetTextData_QuestInfo().IsClear(*quest), *npc);
    }
  }
  addService(*person, unique, offers);
  if (offers.onlyTalk || (offers.talk && questTalk(*person))) return offers.talk();
  addQuests(npcID, offers.choices);
  if (offers.choices.empty()) return offers.talk ? offers.talk() : void();
  if (person->iNPC_Function == int(enum_NpcFuntion::EventBuff))  // his blessing is more than words
    offers.choices.push_back(
        {TextData_NPCInfo::GetNpcTalkFuntionName(enum_NpcFuntion::EventBuff), offers.talk, Choice::Funtion});
  withTalkWindow([=](NpcTalkUIContainer& window) { window.Start_SelectTalk_DataSet(offers.choices, npcID); });
}
