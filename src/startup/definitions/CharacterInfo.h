#pragma once
#include "startup/definitions/RecordReader.h"

// How long the parts of a figure's movements take, and where its head, middle and feet are.

struct PCInfo {  // a body of a player's character
  static constexpr const char* type = "PCInfo";
  int Index = 0;
  Vec3 topPos, centerPos, botPos;
  std::array<float, 10> Attack_Timing{.5f, .5f, .5f, .5f, .5f, .5f, .5f, .5f, .5f, .5f};
  float move_Timing = 1, Walking_Timing = 1;
  bool IsIdleing = true;
  float IdleingTime = 1.5f;
  Vec2 offSet, size, Collider_offSet_fly, Collider_size_fly;
  float offSet_BodyX = 0, offSet_BodyY = 0.18f;
  int TileSize = 0, BodySize = 0;
  float UpScale = 1;

  void fields(RecordReader& r) {
    r("Index", Index);
    r("topPos", topPos), r("centerPos", centerPos), r("botPos", botPos);
    r("Attack_Timing", Attack_Timing);
    r("move_Timing", move_Timing), r("Walking_Timing", Walking_Timing);
    r("IsIdleing", IsIdleing), r("IdleingTime", IdleingTime);
    r("offSet", offSet), r("size", size);
    r("Collider_offSet_fly", Collider_offSet_fly), r("Collider_size_fly", Collider_size_fly);
    r("offSet_BodyX", offSet_BodyX), r("offSet_BodyY", offSet_BodyY);
    r("TileSize", TileSize), r("BodySize", BodySize), r("UpScale", UpScale);
  }
};

struct PetInfo {
  static constexpr const char* type = "PetInfo";
  float move_Timing = 1, Walking_Timing = 1;
  int Index = 0;
  bool IsFlying = false, IsIdleing = true;
  float IdleingTime = 1.5f;
  Vec3 centerPos;

  void fields(RecordReader& r) {
    r("move_Timing", move_Timing), r("Walking_Timing", Walking_Timing);
    r("Index", Index), r("IsFlying", IsFlying);
    r("IsIdleing", IsIdleing), r("IdleingTime", IdleingTime);
    r("centerPos", centerPos);
  }
};

struct NPCInfo {
  static constexpr const char* type = "NPCInfo";
  int Index = 0;
  Vec3 topPos, centerPos, botPos;
  float dieEffectSize = 1, respawnEffectSize = 1;
  std::string dieEffectName = "ETC_EFF_Die", respawnEffectName = "ETC_EFF_Respawn";
  std::array<float, 10> Attack_Timing{.5f, .5f, .5f, .5f, .5f, .5f, .5f, .5f, .5f, .5f};
  float Move_Timing = 1, Walking_Timing = 1;
  bool IsIdleing = true;
  float IdleingTime = 1.5f, _MoveAniSpeed = 1;
  Vec2 offSet, size;
  Vec3 center{0, 1, 0};  // of the collider
  float radius = 1, height = 2;
  float offSet_BodyX = 0, offSet_BodyY = 0.18f;
  int TileSize = 0, BodySize = 0;
  bool bOutLine = false;

  void fields(RecordReader& r) {
    r("Index", Index);
    r("topPos", topPos), r("centerPos", centerPos), r("botPos", botPos);
    r("dieEffectSize", dieEffectSize), r("respawnEffectSize", respawnEffectSize);
    r("dieEffectName", dieEffectName), r("respawnEffectName", respawnEffectName);
    r("Attack_Timing", Attack_Timing);
    r("Move_Timing", Move_Timing), r("Walking_Timing", Walking_Timing);
    r("IsIdleing", IsIdleing), r("IdleingTime", IdleingTime), r("_MoveAniSpeed", _MoveAniSpeed);
    r("offSet", offSet), r("size", size);
    r("center", center), r("radius", radius), r("height", height);
    r("offSet_BodyX", offSet_BodyX), r("offSet_BodyY", offSet_BodyY);
    r("TileSize", TileSize), r("BodySize", BodySize), r("bOutLine", bOutLine);
  }
};

// Which kinds of items stand on the tabs of the coupon and transcendence screens.
struct CSItemBindingInfo {
  static constexpr const char* type = "CSItemBindingInfo";
  std::vector<int> _CSItemBind;
  void fields(RecordReader& r) { r("_CSItemBind", _CSItemBind); }
};

enum class PCPartType { cap = 0, hair, chest, weapon, bow, shield, leg, horse };

// What a piece of equipment replaces in the movements of who wears it: clip by clip.
struct PCPart {
  static constexpr const char* type = "PCPart";
  std::string Controller;
  std::vector<std::string> AnimationClips;  // in the order of those whose place they take
  void fields(RecordReader& r) { r("Controller", Controller), r("AnimationClips", AnimationClips); }
};
