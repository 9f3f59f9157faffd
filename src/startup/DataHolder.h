#pragma once
#include "engine/Precompiled.h"
#include "engine/content/ContentPackage.h"

// What the start-up has loaded, for all who show something of it. A package is none until it has come.
class DataHolder {
 public:
  static DataHolder& Instance();
  static DataHolder* instance;
  DataHolder();

  // Names of the atlases that have come; none while empty.
  std::string MapAtlas, PictureUIAtlas, ItemIcon_BigAtlas, BgAtlas, BundleIconAtlas, BundleUIAtlas,
      BundleBaseScreenAtlas, BundleTransform, BundleSinsu, BundleDogam, BundleMapae, BundleMunpamark, BundleSkill,
      BundleSlotUI, BundleNonSlice, BundleSlice, BundleCastle;
  std::string* atlas(std::string_view name);  // the field for an atlas of this name

  Package AssetBundle_Image, AssetBundle_Audio, AssetBundle_LoginBgEffects, AssetBundle_MapInfo, AssetBundle_NPCInfo;
  Package AssetBundle_NPCSkillInfo;  // opened when a monster first uses a skill
  Package AssetBundle_PCParts, AssetBundle_PetInfo, AssetBundle_SkillInfo, AssetBundle_BuffInfo, AssetBundle_Prefabs,
      AssetBundle_Prefab_Cashstore, AssetBundle_Prefab_Spine, AssetBundle_Prefab_Map;
  Package AssetBundle_Prefab_Effect, AssetBundle_Model, AssetBundle_HorseModel, AssetBundle_ItemModel,
      AssetBundle_PoolingObject, AssetBundle_MapInfoControl, AssetBundle_UIConPrefab, AssetBundle_CharBGEffects;

  OrderedMap<std::string, bool> mapInfoDic;  // scenes whose map objects came out of packages
  Package AssetBundle_CameraActionInfo;
  bool bCheck = false;  // this login's main quest has been started

  Package* package(std::string_view name);  // the field for a package of this name
  void InitQuestClick();                    // the tutorial and the main quest, once a map stands
};
