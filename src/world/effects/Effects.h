#pragma once
#include <functional>
#include <string_view>

#include "engine/base/State.h"
#include "engine/scene/SceneObject.h"

class Clickable;

// An effect on its way: it ends after its time, with its last spark, or with its owner, and goes back to the pool.
class EffectEndEvent : public Component {
 public:
  float WaitTime = 1;               // seconds; 0: until somebody ends it. All that follows holds for this one use
  std::function<void()> _EndEvent;  // before it ends by itself, without an owner
  std::vector<std::function<void(EffectEndEvent&)>> OnPool;  // after it has ended

  // `owner` keeps it by this key, and takes it back with PoolEffect(key, name, from).
  template <class Owner>
  void InitEffect(Owner& owner, int key, Vec3 floor) {
    AdjustPlane(floor);
    leaveOwner_ = [who = Ref<Owner>(owner), key, this] {
      if (who && who->hasEffect(key)) who->PoolEffect(key, object().name, "update");
    };
  }
  void AdjustPlane(Vec3 floor) { floor_ = floor; }  // what lies on the ground lies here
  Vec3 floor() const { return floor_; }

  void SetPlaySpeed(float speed);
  void EndTime(float seconds);  // its animation lasts as long
  void Stop();                  // what already flies plays out
  void DelayPool();             // the same, and it ends with the last spark
  void MakeTimeOver() { timer = WaitTime; }
  void PoolMe();  // at once
  void giveBack() { PoolMe(); }

  void built() { builtTime_ = WaitTime; }  // as it is now it begins each time
  void onEnabled() override { timer = 0; }
  void onFrame() override;

 private:
  void end();
  Routine endWithParticles();
  std::function<void()> leaveOwner_;
  Vec3 floor_;
  float timer = 0, builtTime_ = 1;
};

// Each may be none: effects are switched off, or nothing is known by this name.
namespace GameMain {
EffectEndEvent* OutPoolEffect(Clickable* character, std::string_view effectName, Vec3 pos, Vec3 eulerAngles = {},
                              Vec3 customscale = {1, 1, 1});
// On a canvas, `pos` from its parent's middle.
EffectEndEvent* OutPoolEffect_UI(std::string_view effectName, SceneObject& Parent, Vec3 pos = {}, Vec3 eulerAngles = {},
                                 Vec3 customscale = {1, 1, 1});
EffectEndEvent* OutPoolEffect_UI_ItemIcon_Set(int iType, SceneObject& Parent, Vec3 pos = {});
EffectEndEvent* OutPoolEffect_UI_SinmulBuff(int iType, SceneObject& Parent, Vec3 pos = {});
EffectEndEvent* OutPoolEffect_UI_ListItem(int iType, SceneObject& Parent, Vec3 pos = {});

bool EffectPoolLiveCheck();  // may more come? Those that matter come all the same
bool hasEffect(std::string_view effectName);
}  // namespace GameMain

namespace PlayData {
extern State<int> _IsEffect;  // 1: effects are shown
}
