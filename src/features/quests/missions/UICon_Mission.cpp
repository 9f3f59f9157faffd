#include "features/quests/missions/UICon_Mission.h"

SCREEN(UICon_Mission, UICon_Mission, Full, UIMiddle, 0)

namespace {
using missions::Type;
constexpr Type types[UICon_Mission::tabs] = {Type::Day, Type::Week, Type::Month, Type::Character};
}  // namespace

void UICon_Mission::fill() {
  ClickMainTab(0);
  refresh();
}
void UICon_Mission::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  tabs_.whitenOthers();
  const bool achievements = types[tab] == Type::Character;
  _MissionCon_Mission->object().setActive(!achievements);
  _MissionCon_Achievement->object().setActive(achievements);
  achievements ? _MissionCon_Achievement->Open(0) : _MissionCon_Mission->show(types[tab]);
}
void UICon_Mission::refresh() {
  for (size_t i = 0; i < tabs; ++i) _ObjArr_Badge_MainTab[i].shown(missions::rewardWaits(types[i]));
  usable(_Image_Get_All_Reward, missions::anyToClaim());
}
