#include "features/quests/Talks.h"

#include "core/Hook.h"

void talkThen(const std::vector<int>& talks, std::function<void()> over) {
  if (!talks.empty()) noteMissing("NpcTalkUIContainer.NpcTalkStart_Many");
  if (over) over();
}
