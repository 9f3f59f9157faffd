#pragma once
#include "engine/base/Math.h"

// A player's character as the hub knows it. The world's characters are these.
class FieldCharacter {
 public:
  virtual ~FieldCharacter() = default;

  virtual bool isMine() const = 0;
  virtual Vec3 center() const = 0;

  virtual int level() const = 0;
  virtual void setLevel(int level) = 0;
  virtual int originPcIndex() const = 0;  // its model when it isn't transformed
  virtual void setOriginPcIndex(int index) = 0;
  virtual int tendency() const = 0;
  virtual void setTendency(int tendency) = 0;  // shows it too
  virtual bool pkMode() const = 0;
  virtual void setPkMode(bool on) = 0;
  virtual bool lifeAction() const = 0;
  virtual void setLifeAction(bool on) = 0;

  virtual bool isDead() const { return false; }
  virtual bool isStunned() const { return false; }
  virtual bool canUsePotions() const { return true; }  // some states forbid them

  virtual void setCastleTeam(uint32_t unique) = 0;
  virtual bool onMySide() const = 0;  // in a siege
  virtual void setNameTextColor(Color color) = 0;
  virtual void SetNameColor() = 0;  // as its disposition and its side ask for
  virtual void ChangeChar() = 0;    // builds its model anew
};
