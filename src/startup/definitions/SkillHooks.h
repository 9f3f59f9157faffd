#pragma once
#include "core/Hook.h"
#include "engine/scene/SceneObject.h"
#include "net/Unique.h"

// What the effects of skills ask of the field, the settings and the pools. Figures go by their number on the field.
// Seams: who stands where, and what is seen when. Tests tell the one and note the other.
namespace skillfx {
struct Figure {
  bool isPlayer = false, isMine = false;
  Vec3 bottom, center, top;  // in the scene
  Vec3 attack;               // where a player's shots leave
  Vec3 angles;               // of its model
  const Vec3& at(int pos) const { return pos == 0 ? bottom : pos == 1 ? center : top; }
};
inline Hook<std::optional<Figure>(FieldId unique)> figure{"FieldObjectManage.liveFieldDic"};  // none: gone

bool isSimplified(FieldId who, int skill);
bool poolIsFull();
void sound(const std::string& clip, Vec3 place, float delay, bool mine);

// `parent`: the figure it goes along with, 0 for none. It goes back to the pool after `lifeTime` seconds.
inline Hook<SceneObject*(const std::string& name, Vec3 place, Vec3 angles, FieldId parent, float lifeTime)> create{
    "GameMain.OutPoolEffect"};
void fliesFor(SceneObject& effect, float seconds);
void stopParticles(SceneObject& effect);
inline Hook<void(float range)> shakeCamera{"BasicCameraFollow.CameraShake"};

// Effects that stay as long as the buff or special skill on their target.
void keepForBuff(FieldId target, int skill, SceneObject& effect);
void keepForSpecial(FieldId target, int skill, SceneObject& effect);
bool lacksSpecialEffect(FieldId target, int skill);  // applied, not shown yet
}  // namespace skillfx
