#pragma once
#include <memory>
#include <optional>

#include "data/npcs/TextData_NPCInfo.h"

struct NPCInfo;

// How the few monsters that are special differ from all others.
struct SpecialNpc {
  bool barHidden = false;
  bool vanishes = false;           // a gate: appears dead, and is gone at once
  std::optional<float> gateOpens;  // turned by so many degrees
  int siegeWeight = 1000;          // automatic hunting on siege maps prefers the highest
  bool signboard = false;
};
const SpecialNpc& specialNpc(int index);

// What somebody is whom no player plays, for lists, marks and rules: FieldObjectManage::as<NpcKind>(unique). What he
// does stands in NPC.h; where he stands and whether he lives, Clickable knows.
struct NpcKind {
  std::shared_ptr<const NPCInfo> npcInfo;
  int Index() const;                         // 0: not known yet
  const _TextData_NPCInfo_New* row() const;  // none: no table knows it
  const SpecialNpc& special() const { return specialNpc(Index()); }
  bool SiegeNPC_Check() const { return special().siegeWeight < 1000; }
  int SiegeNPC_ArrayCheck() const { return special().siegeWeight; }
  bool CheckMainQuestTarget_New() const;

  float health = 1;  // its part that is left
  int hp() const { return int(health * 100 + 0.001f); }
};
