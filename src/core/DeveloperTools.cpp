#include "core/DeveloperTools.h"

#include "core/FieldCharacter.h"
#include "core/FieldHooks.h"
#include "core/Hub.h"
#include "core/ScreenHooks.h"
#include "core/Switches.h"
#include "data/characters/TextData_PCInfo.h"
#include "data/combat/TextData_AttackTime.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "ui/framework/UIManager.h"
#include "ui/lists/RecyclingList.h"

State<int> GameMain::Test_SetPlayerController_Test_Time = starts(1, Life::Run);
State<RoutineHandle> GameMain::IE_TestChangeChar_Test = freshPerRun;
State<int> GameMain::Test_SetPlayer = freshPerRun, GameMain::Test_GetPlayerPrefabsFirshCheckBit_Value = freshPerRun;
State<uint32_t> GameMain::Test_Ui32SetPlayer = freshPerRun;

namespace {
Routine IE_ChangeChar_Test() {
  for (int i = 0; i < GameMain::Test_SetPlayerController_Test_Time; ++i) {
    if (FieldCharacter* other = field::anotherToTransform()) other->ChangeChar();
    co_await seconds(0.2);
  }
}

Routine IE_AllUIOpen() {
  for (int key = 0; key < 60; ++key) {
    UIManager::UIOpen(enum_UICon(key));
    co_await seconds(1);
  }
}
}  // namespace

std::string GameMain::GetControllerName(int pcID) {
  const auto& models = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo;
  if (const auto* model = models.find(pcID)) return model->strPC_InfoFile;
  return models.empty() ? std::string() : models.begin()->second.strPC_InfoFile;
}

void GameMain::SetPlayerController_Test() {
  for (int i = 0; i < Test_SetPlayerController_Test_Time; ++i)
    if (FieldCharacter* me = field::GetMyPC()) me->ChangeChar();
}

void GameMain::ChangeChar_Test() {
  IE_TestChangeChar_Test.stop();
  IE_TestChangeChar_Test = instance->start(IE_ChangeChar_Test());
}

void GameMain::Editor_Check_PCInfo() {
  const TextData_AttackTime& timings = TextDataHolder::GetTextData_AttackTime();
  std::string characters, npcs;
  for (const auto& [index, row] : TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo)
    if (!timings.m_dicTextData_AttackTime_PC.contains(index)) characters += fmt::format("{} / ", index);
  for (const auto& [index, row] : TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New)
    if (row.iNPC_Type == 1 && !timings.m_dicTextData_AttackTime_NPC.contains(index))
      npcs += fmt::format("{} / ", index);
  Log::log("PCInfo 에는 있으나 공격 속도 작성 안된 PCIndex : \n{}", characters);
  Log::log("NPCInfo 에는 있으나 공격 속도 작성 안된 NPCIndex : \n{}", npcs);
}

void GameMain::DicUIAllCliar() {
  UIManager::AllUIClose(true);  // the world comes back from behind a full window
  const auto keys = UIManager::dic_UICon.keys();
  for (auto key = keys.rbegin(); key != keys.rend(); ++key)
    if (const Ref<UICon> screen = UIManager::dic_UICon.get(*key)) screen->object().destroy();
  UIManager::dic_UICon.clear();
}

void GameMain::FindFont() {
  for (const Control* image : Scenes::all<Control>()) {
    const SceneObject* parent = image->object().parent();
    if (image->pictureShown && image->text.empty() && image->spriteName.empty())
      Log::log("Parent : {}Name : {}  /  Font : ", parent ? parent->name : "", image->object().name);
  }
}

void GameMain::AllUIOpen() { instance->start(IE_AllUIOpen()); }
void GameMain::TestValue() { screen::playTalks({3001}); }
void GameMain::CheckInfinityScroll() {
  for (RecyclingList* list : Scenes::all<RecyclingList>()) list->CheckBase();
}
Routine GameMain::Ie_CheckPoolItem() {
  std::vector<Ref<SceneObject>> all;
  for (const auto& root : Scenes::roots()) all.push_back(*root);
  for (size_t i = 0; i < all.size(); ++i) {
    if (!all[i]) continue;
    for (const auto& child : all[i]->children()) all.push_back(*child);
    [[maybe_unused]] const std::string name = replaced(all[i]->name, "(Clone)", "");
    co_await nextFrame;
  }
}
void GameMain::CheckTextdata() { TextDataHolder::GetTextData_QuestInfo().CheckTextdata(); }

void GameMain::Test_SetPlayerPrefabsFirshCheckBit() {
  SetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit(Test_SetPlayer), Test_Ui32SetPlayer);
}

void GameMain::TestGetPlayerPrefabsFirshCheckBit() {
  for (const auto& [hint, name] : namesOf(PlayerPrefabsFirstCheckBit{}))
    Log::log("{} : {}", name, Test_GetPlayerPrefabsFirshCheckBit_Value & 1 << hint);
}
