#include "startup/DataHolder.h"

#include "core/Quests.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/services/Preferences.h"
#include "startup/FlowHooks.h"
#include "startup/SceneProcess.h"
#include "ui/framework/UIManager.h"

DataHolder* DataHolder::instance = nullptr;

DataHolder& DataHolder::Instance() {
  if (!instance) new DataHolder;
  return *instance;
}
DataHolder::DataHolder() {
  if (instance)
    Log::log("There is already an instance of DataHolder!");
  else
    instance = this;
}

std::string* DataHolder::atlas(std::string_view name) {
  static const std::pair<std::string_view, std::string DataHolder::*> fields[] = {
      {"Bundle_Icon", &DataHolder::BundleIconAtlas},
      {"Bundle_UI", &DataHolder::BundleUIAtlas},
      {"Bundle_BaseScreen", &DataHolder::BundleBaseScreenAtlas},
      {"Bundle_Transform", &DataHolder::BundleTransform},
      {"Bundle_Sinsu", &DataHolder::BundleSinsu},
      {"Bundle_Dogam", &DataHolder::BundleDogam},
      {"Bundle_Mapae", &DataHolder::BundleMapae},
      {"Bundle_MunpaMark", &DataHolder::BundleMunpamark},
      {"Bundle_Skill", &DataHolder::BundleSkill},
      {"Bundle_SlotUI", &DataHolder::BundleSlotUI},
      {"Vovadu_UI_NonSlice", &DataHolder::BundleNonSlice},
      {"Vovadu_UI_Slice", &DataHolder::BundleSlice},
      {"Bundle_Castle", &DataHolder::BundleCastle}};
  for (auto& [its, field] : fields)
    if (its == name) return &(this->*field);
  return nullptr;
}

Package* DataHolder::package(std::string_view name) {
  static const std::pair<std::string_view, Package DataHolder::*> fields[] = {
      {"image", &DataHolder::AssetBundle_Image},
      {"audio_clip", &DataHolder::AssetBundle_Audio},
      {"login_bg_effects", &DataHolder::AssetBundle_LoginBgEffects},
      {"map_info", &DataHolder::AssetBundle_MapInfo},
      {"npc_info", &DataHolder::AssetBundle_NPCInfo},
      {"npc_skill_info", &DataHolder::AssetBundle_NPCSkillInfo},
      {"pc_info", &DataHolder::AssetBundle_PCParts},
      {"pet_info", &DataHolder::AssetBundle_PetInfo},
      {"skill_info", &DataHolder::AssetBundle_SkillInfo},
      {"buff_info", &DataHolder::AssetBundle_BuffInfo},
      {"prefabs", &DataHolder::AssetBundle_Prefabs},
      {"cashstore_prefab", &DataHolder::AssetBundle_Prefab_Cashstore},
      {"spine_prefab", &DataHolder::AssetBundle_Prefab_Spine},
      {"map_prefab", &DataHolder::AssetBundle_Prefab_Map},
      {"effect_prefab", &DataHolder::AssetBundle_Prefab_Effect},
      {"model", &DataHolder::AssetBundle_Model},
      {"horse_model", &DataHolder::AssetBundle_HorseModel},
      {"item_model", &DataHolder::AssetBundle_ItemModel},
      {"pooling_object", &DataHolder::AssetBundle_PoolingObject},
      {"mapinfo_control", &DataHolder::AssetBundle_MapInfoControl},
      {"uicon_prefab", &DataHolder::AssetBundle_UIConPrefab},
      {"charbgeffects", &DataHolder::AssetBundle_CharBGEffects},
      {"cameraaction_info", &DataHolder::AssetBundle_CameraActionInfo}};
  for (auto& [its, field] : fields)
    if (its == name) return &(this->*field);
  return nullptr;
}

void DataHolder::InitQuestClick() {
  const int quest = GameMain::mainQuest.iQuestIndex;
  if (quest == TextDataHolder::GetTextData_QuestInfo().iTutorialClear && Preferences::number("TutorialClear") == 0 &&
      UIManager::CheckUIActive(enum_UICon::Tutorial)) {
    if (GameMain::sceneProcess) GameMain::sceneProcess->PostProcess_Change(false);
    flow::tutorialCleared();
  }
  if (std::exchange(bCheck, true)) return;
  flow::MainQuestAutoStart();
  if (quest <= 20) Preferences::set("TutorialClear", 0);
}
