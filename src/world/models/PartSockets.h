#pragma once
#include <map>

#include "startup/definitions/CharacterInfo.h"
#include "world/models/Model.h"

// A player's body put together from flat pictures: body, weapon and horse lie over one another and play the same
// movements, each with clips of its own: the names of its pictures, one after the other, with blanks between. Content
// puts these on its objects.
class SpritePart : public Visible {
 public:
  bool bisMe = false;  // the player's own: operators hide it for their films
  int order = 0;       // within one body; the higher lies in front

  void onAttached() override { Init(); }
  virtual void Init();
  void SetColor(Color colour);
  virtual void EquipController(const PCPart& part);
  virtual void Dequip();
  std::string clip() const;  // what shows now, by the name of its sprite

  ModelLook& look() const override;
  Seen seen() const override;
  bool isDrawn() const override { return colour_.a > 0; }

 protected:
  virtual std::string playing() const = 0;                   // the controller's own clip
  virtual std::vector<std::string> replaceable() const = 0;  // all of these, in the order of a part's clips
  Ref<AnimationController> myAnimator;
  Color colour_ = colors::white.withAlpha(0);  // until it is equipped
  bool outlined_ = false;

 private:
  std::map<std::string, std::string> replaced_;
  mutable std::string shown_;  // outlives the drawing of a frame
};

class PCPartSocket : public SpritePart {
 public:
  void Init() override;
  bool isEquipped() const { return equipped_; }
  virtual void ChangeColor(Color colour, bool rides);
  virtual void ChangeColorNoAlpha(Color colour, bool rides);  // it stays as transparent as it is
  virtual void ActivateLayer(const std::string& layerName, bool fade) { layer_ = layerName; }
  virtual void SetDirection(float x, float y);
  void SetIdle(bool idle) { myAnimator->setFloat("idleAction", idle); }
  void SetAttack(bool strikes, std::string_view parameter);
  void SetSpeed(float fspeed) { myAnimator->speed = fspeed; }
  float GetSpeed() const { return myAnimator->speed; }
  void ShowOutLine();
  void HideOutLine();

  void EquipController(const PCPart& part) override;
  void EquipController_New(const std::string& partName);  // an unknown one changes nothing
  void Dequip() override;

 protected:
  std::string playing() const override;
  std::vector<std::string> replaceable() const override;
  // Shown on these layers alone.
  void showOn(std::initializer_list<std::string_view> layers, const std::string& layerName, bool fade);

 private:
  std::string layer_ = "StandLayer";
  bool equipped_ = false, selected_ = false;
};

enum class WeaponType { None = 0, Normal = 1, Sword = 3, Bow = 4, Shield = 5 };

// Nobody holds one on horseback.
class PCWeaponSocket : public PCPartSocket {
 public:
  WeaponType _weaponType{};
  Ref<SpritePart> parentRenderer;  // the body
  void ChangeColor(Color colour, bool rides) override;
  void ChangeColorNoAlpha(Color colour, bool rides) override;
  void ActivateLayer(const std::string& layerName, bool fade) override;
  void SetDirection(float x, float y) override;
};

class PCHorseSocket : public PCPartSocket {
 public:
  void ActivateLayer(const std::string& layerName, bool fade) override;
};

// Who has fallen.
class PCDeadSocket : public SpritePart {
 public:
  void SetDead(bool bdead) { myAnimator->setFloat("Dead", bdead), myAnimator->play("Fall"); }

 protected:
  std::string playing() const override { return replaceable()[myAnimator->getFloat("Dead") != 0 ? 1 : 0]; }
  std::vector<std::string> replaceable() const override { return {"70000000", "70000002"}; }
};
