#include "core/Icons.h"

#include "data/characters/TextData_PCInfo.h"
#include "data/guild/TextData_MunpaMarkInfo.h"
#include "engine/base/TextUnits.h"
#include "engine/draw/Sprites.h"

namespace {
const char* atlasName(AtlasType type) {
  static constexpr const char* names[] = {
      nullptr,       "MapAtlas",        "PictureUIAtlas", "ItemIcon_BigAtlas",     "BundleMunpamark",
      "BgAtlas",     "BundleIconAtlas", "BundleUIAtlas",  "BundleBaseScreenAtlas", "BundleTransform",
      "BundleSinsu", "BundleDogam",     "BundleMapae",    "BundleSkill",           "BundleSlotUI",
      "BundleCastle"};
  return int(type) >= 0 && size_t(type) < std::size(names) ? names[int(type)] : nullptr;
}

// Rows of lists ask for their icons again and again; a name means one picture, whatever atlas it is asked from.
State<OrderedMap<std::string, Sprite>> dicSprite = freshPerRun;
}  // namespace

Sprite UIManager::GetSprite(const std::string& strKey, AtlasType atlasType) {
  if (const Sprite* known = dicSprite.find(strKey)) return *known;
  const char* atlas = atlasName(atlasType);
  if (!atlas || strKey.empty()) return {};
  const Sprite* sprite = Sprites::toDraw(strKey, atlas);
  if (!sprite) sprite = Sprites::toDraw(strKey);       // the content sorts its atlases in its own way
  const bool open = sprite && sprite->name == strKey;  // until then it is there, but clear
  return open ? dicSprite.set(strKey, *sprite) : Sprite{strKey, sprite ? sprite->picture : nullptr, {}, 0};
}

Sprite UIManager::GetJobIcon(PCJob_4725K job, int type) {
  static constexpr const char* weapons[] = {"", "Sword", "Knife", "Spear", "Claw", "Claw"};
  if (int(job) < 1 || size_t(job) >= std::size(weapons)) return {};
  return GetSprite(fmt::format("{}_0{}", weapons[int(job)], type < 1 || type > 4 ? 2 : type),
                   AtlasType::BundleIconAtlas);
}

Sprite UIManager::GetMunpaIcon(int munpaIconID) {
  const auto* mark = TextDataHolder::GetTextData_MunpaMarkInfo().m_dicTextData_MunpaMarkInfo.find(munpaIconID);
  // Most marks are made of parts: the figure says whose it is where there is room for one picture.
  if (!mark && munpaIconID > 0)
    return GetSprite(fmt::format("MunpaMark_In_{:03}", munpaIconID), AtlasType::BundleIconAtlas);
  if (!mark || mark->strMunpa_Mark.empty()) return {};
  return GetSprite(u16cut(mark->strMunpa_Mark, 0, u16len(mark->strMunpa_Mark) - 1), AtlasType::BundleIconAtlas);
}

Sprite UIManager::GetCharBigImage(PCJob_4725K job, PCSex sex) {
  return GetSprite(fmt::format("basic_big_{}_{}", nameOrNumber(job), nameOrNumber(sex)), AtlasType::BundleIconAtlas);
}

Sprite UIManager::GetCharProfileImage(int index, bool big) {
  const auto* model = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.find(index);
  if (!model) return {};
  const Sprite portrait = GetSprite(model->strPC_Spine + (big ? "(B)" : "(P)"), AtlasType::BundleIconAtlas);
  return portrait.picture ? portrait : GetSprite("1_basic_sword_m(P)", AtlasType::BundleIconAtlas);
}

std::string UIManager::iCharGradeName(int index) { return index == 1 ? "_hwan" : "_basic"; }
int UIManager::iCharGradeCheck(int index) { return std::clamp((index - 1) / 8, 0, 7); }
