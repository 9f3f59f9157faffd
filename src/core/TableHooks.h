#pragma once
#include "core/Hook.h"
#include "data/PlayerEnums.h"
#include "net/Unique.h"

class Clickable;

// The player's character as the tables' answers depend on it.
struct MyCharacter {
  JOB_TYPE job = JOB_TYPE::COMMON;
  int level = 0;
  PCGrade_4725K grade = PCGrade_4725K::Null;
  PCPartisan_4725K partisan = PCPartisan_4725K::Neutrality;
  int exConvictCnt = 0;  // how often it was exiled
  int charm = 0, decreaseConsumMp = 0;
  std::vector<int> summonedBeasts;  // those that show first
  int guildClass = 0;               // 0 member or none, 1 master, 2 vice master, 3 elder
};

struct MapNames {
  std::string WorldMapName;
  int MapSize = 0;                     // tiles along the side of an inner map
  std::vector<std::string> innerMaps;  // their names, four to a column
  int MapType = 0;                     // 3: a castle's

  int innerMapNumber(int x, int y) const { return MapSize == 0 ? 0 : x / MapSize * 4 + y / MapSize; }
  const std::string* innerMapName(int number) const {
    return number >= 0 && size_t(number) < innerMaps.size() ? &innerMaps[size_t(number)] : nullptr;
  }
};

// Those around the player, as a skill chooses among them.
class SkillField {
 public:
  enum class Kind { Monster, Player, Me, Item, Other };
  virtual ~SkillField() = default;
  virtual Clickable* me() const = 0;
  virtual Clickable* alive(FieldId fieldUnique) const = 0;  // none: gone or dead
  virtual Kind kindOf(const Clickable& target) const = 0;
  virtual FieldId uniqueOf(const Clickable& target) const = 0;
  virtual bool isWithin(const Clickable& target, int tiles) const = 0;
  virtual bool BuffCheck(const Clickable& target) const = 0;                     // does it carry a skill's buff?
  virtual bool DebuffCheck(const Clickable& target, int cleansLevel) const = 0;  // one that this level takes away?
};

// The effects that show when a skill is used, by the names under which they are kept; empty: none.
struct SkillEffectNames {
  std::string shot, target;
};

// What the tables ask of the world. Seams, as a table is tested by its rows alone, without a world.
namespace field {
inline Hook<std::optional<MyCharacter>()> MyCharacterNow{"the player's character for the tables"};
inline Hook<std::optional<MapNames>(int map)> GetMapInfo{"MapManage.GetMapInfo"};
inline Hook<const SkillField*()> SkillFieldNow{"those around the player for the skills"};
inline Hook<std::optional<SkillEffectNames>(int skill, int level)> GetSkillInfo{"SkillManage.GetSkillInfo"};
bool HasEffect(const std::string& effect);

// The buffs that items gave the player's character, by item, and its short ones: each with its overlap group.
using OverlapGroups = std::vector<std::pair<int, int>>;
inline Hook<OverlapGroups()> ItemBuffs{"dicApplyItemBuff"};
OverlapGroups ShortBuffs();
void ForgetItemBuff(int item);
}  // namespace field

// What they ask of the screens, and of the start-up.
namespace hud {
void SetDogamRegisterable_Item();
// Of all quick slots of this overlap group, only the one with this item goes on using it by itself.
void FindUseQuickSlot(uint64_t unique, int group);
}  // namespace hud
namespace app {
std::string CurWorldName();
}  // namespace app
