#pragma once
#include "data/PlayerEnums.h"
#include "engine/Precompiled.h"
#include "engine/draw/Painter.h"

enum class AtlasType : int {
  SprietAtlas = 0,
  MapAtlas,
  PictureUIAtlas,
  ItemIcon_BigAtlas,
  MunpaIconAtlas,
  BgAtlas,
  BundleIconAtlas,
  BundleUIAtlas,
  BundleBaseScreenAtlas,
  BundleTransform,
  BundleSinsu,
  BundleDogam,
  BundleMapae,
  BundleSkill,
  BundleSlotUI,
  BundleCastle
};

// Pictures by their names. One whose atlas is not there keeps its name, so that a stand-in is drawn; where there is
// nothing to show the name is empty:  Image_Job.sprite(UIManager::GetJobIcon(job, 2).name);
namespace UIManager {
Sprite GetSprite(const std::string& strKey, AtlasType atlasType);

Sprite GetJobIcon(PCJob_4725K job, int type);  // in four forms, from 1
Sprite GetMunpaIcon(int munpaIconID);
Sprite GetCharBigImage(PCJob_4725K job, PCSex sex);
Sprite GetCharProfileImage(int index, bool big);  // of a character's model
std::string iCharGradeName(int index);
int iCharGradeCheck(int index);  // eight levels make a band, from 0 to 7
}  // namespace UIManager
