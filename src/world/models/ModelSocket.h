#pragma once
#include "world/models/Model.h"

// Holds the model of whatever shows one, plays its animations and turns it. Without a model every operation does
// nothing. Yaw 0 looks along z, 90 along x.
class ModelSocket : public Component {
 public:
  Ref<Model> _Model;

  // `Visible`: whatever the player's display settings say.
  void SetModel(MODEL_TYPE Type, const std::string& ModelName, bool Visible);
  void RemoveModel();
  void Release() { RemoveModel(); }
  void DeleteModel();  // one that has become an after-image
  void CopyModel(const ModelSocket& other);
  const std::string& modelName() const { return _ModelName; }
  MODEL_TYPE type() const { return _Type; }
  Vec3 GetModelPosition() const;
  Vec3 GetModelAngle() const { return object().rotation().euler(); }

  // --- animation
  void SetAnimation(std::string_view state, float CrossTime);  // a part of the new state's length
  void SetAnimation(std::string_view state) { SetAnimationPlayed(state, 0); }
  void SetAnimationPlayed(std::string_view state, float progress);
  void SetAnimationSpeed(float speed);
  void SetRun(bool running);
  void SetRunType(float RunType);  // 0 walks, 1 runs
  void SetIdleType(float IdleType);
  void SetStartType(float StartType);
  void AutoIdle();
  void SetRide(bool riding);

  // --- turning
  void SetDirection(uint32_t direction);                     // 0 to 7, against the clock from (+1, +1)
  void MoveDirection(int flags, float time);                 // 1: +x, 2: -x, 4: +y, 8: -y
  void MoveDirection(Vec3 point, float time);                // towards a place
  void MoveNonTimeDirection(Vec3 point, float& fDelayTime);  // as fast as it turns; tells how long that takes
  void MoveOldAtDirection(float yaw);
  void LookAt(Vec3 point);
  float yaw() const { return object().rotation().euler().y; }
  void onDisabled() override { turn_.stop(); }

  // --- looks
  void ClickObject(bool clicked, bool ourSide);
  void ChangeOutlineColor(bool ourSide);
  void SetPlayer(bool mine);
  void SetAttacker(bool strikesMe);
  void SetOpacity(float opacity);
  void SetColorOpacity(float hit);
  void SetDissolveColor(Color color);
  void SetDissolveAmount(float amount);
  void CutOutOnOff(bool on);
  void SetAlive(bool alive);
  void EffectOn(MODEL_EFFECT_TYPE effect);
  void EffectOff(MODEL_EFFECT_TYPE effect);
  void EffectAllOff();

 private:
  enum class Turn { Rotate, Running };  // the second runs on the spot while it turns
  Routine turnTo(float yaw, float time, Turn kind);
  void setYaw(float yaw) const { object().setRotation(Quat::euler({0, yaw, 0})); }
  float heading(Vec3 point) const;
  float nearest(float yaw) const;  // the same direction, at most half a turn from here
  float turnRunning(float yaw);    // gives how long it takes

  MODEL_TYPE _Type{};
  std::string _ModelName;
  RoutineHandle turn_, runningTurn_;
};
