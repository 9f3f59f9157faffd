#pragma once
#include "core/FieldCharacter.h"

// A character that only remembers what it was told.
struct SomeCharacter : FieldCharacter {
  bool mine = true, onMySide_ = false, pkMode_ = false, lifeAction_ = false;
  Vec3 center_;
  int level_ = 1, originPcIndex_ = 0, tendency_ = 0, rebuilt = 0, recoloured = 0;
  uint32_t castleTeam = 0;
  Color nameColor;

  bool isMine() const override { return mine; }
  Vec3 center() const override { return center_; }
  int level() const override { return level_; }
  void setLevel(int level) override { level_ = level; }
  int originPcIndex() const override { return originPcIndex_; }
  void setOriginPcIndex(int index) override { originPcIndex_ = index; }
  int tendency() const override { return tendency_; }
  void setTendency(int tendency) override { tendency_ = tendency; }
  bool pkMode() const override { return pkMode_; }
  void setPkMode(bool on) override { pkMode_ = on; }
  bool lifeAction() const override { return lifeAction_; }
  void setLifeAction(bool on) override { lifeAction_ = on; }
  void setCastleTeam(uint32_t unique) override { castleTeam = unique; }
  bool onMySide() const override { return onMySide_; }
  void setNameTextColor(Color color) override { nameColor = color; }
  void SetNameColor() override { ++recoloured; }
  void ChangeChar() override { ++rebuilt; }
};
