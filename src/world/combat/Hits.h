#pragma once
#include <vector>

#include "net/packets/Combat.h"

// One blow can hit several times: what each hit does, reckoned before anything of it is shown.
struct OneHit {
  uint32_t damage = 0, type = 0;  // 0: it misses; the row of its looks
  bool critical = false;
  int hp = 0;  // the target's after it, per cent
};
std::vector<OneHit> hitsOf(const SP_Attack& attack, int hpNow);
