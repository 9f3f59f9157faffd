#pragma once
#include "engine/base/NamedEnum.h"
#include "features/tutorial/StepKinds.h"

NAMED_ENUM(enum_TutorialProcess, int, None = 0, QuestAccept1 = 1, QuestAccept2 = 2, LeeHwaClick = 3, CharOperation1 = 4,
           CharOperation2 = 5, ArmorEquip1 = 6, Equip2 = 7, Equip3 = 8, ArmorEquip2 = 9, ArmorEquip3 = 10,
           ArmorEquip4 = 11, ArmorEquip5 = 12, ArmorEquip6 = 13, ArmorEquip7 = 14, ArmorEquip8 = 15, ArmorEquip9 = 16,
           QuestMove1 = 17, QuestMove2 = 18, AttackOperation1 = 19, AttackOperation2 = 20, SkillRegist1 = 21,
           SkillRegist2 = 22, SkillRegist3 = 23, SkillRegist4 = 24, SkillRegist5 = 25, SkillRegist6 = 26,
           SkillRegist7 = 27, SkillRegist8 = 28, AutoAttack1 = 29, StatUp1 = 30, StatUp2 = 31, StatUp3 = 32,
           StatUp4 = 33, QuestAccept3 = 34, QuestAccept4 = 35, GetEightStoneItemUse1 = 36, GetEightStoneItemUse2 = 37,
           GetEightStoneItemUse3 = 38, GetEightStoneItemUse4 = 39, EightStone1 = 40, EightStone2 = 41, EightStone3 = 42,
           EightStone4 = 43, ItemUse1 = 44, ItemUse2 = 45, ItemUse3 = 46, ItemAutoUse1 = 47, ItemAutoUse2 = 48,
           ItemAutoUse3 = 49, ItemAutoUse4 = 50, ItemAutoUse5 = 51, ItemAutoUse6 = 52, QuestMove2_1 = 53,
           QuestMove2_2 = 54, SkillLearn0 = 55, SkillLearn0_Tab = 56, SkillLearn1 = 57, SkillLearn2 = 58,
           SkillLearn3 = 59, HorseEquip1 = 60, HorseEquip2 = 61, HorseEquip4 = 62, HorseEquip5 = 63, HorseEquip6 = 64,
           HorseEquip7 = 65, HorseRide = 66, HorseMove = 67, Upgrade1 = 68, Upgrade2 = 69, Upgrade3 = 70, Upgrade5 = 71,
           ItemSell1 = 72, ItemSell2 = 73, ItemSell3 = 74, ItemBuy1 = 75, ItemBuy2 = 76, ItemBuy3 = 77,
           MiniMapUse1 = 78, MiniMapUse2 = 79, MiniMapUse3 = 80, AreaQuest1 = 81, AreaQuest2 = 82, AreaQuest3 = 83,
           AreaQuest4 = 84, Gathering1 = 85, Gathering2 = 86, Gathering3 = 87, Gathering4 = 88, Gathering5 = 89,
           Gathering6 = 90, BuJeogCombine1 = 91, BuJeogCombine2 = 92, BuJeogCombine3 = 93, BuJeogCombine4 = 94,
           BuJeogCombine5 = 95, BuJeogCombine6 = 96, BuJeogCombine7 = 97, BuJeogCombine8 = 98, Equip1 = 99)

// What a step of the older guide points at, and when it is done.
struct OlderStep {
  // Told: by the window that it stands in. Unseen: it only marks the map.
  enum Done { Tapped, Dragged, Told, Unseen };
  std::vector<int> steps;
  std::function<StepTarget()> find;  // none: it points at nothing
  Done done = Tapped;
  bool passes = false;                            // by itself, after a moment
  std::function<bool()> needless = nullptr;       // he hasn't got what he is to use, or has done it
  const char *hides = nullptr, *shows = nullptr;  // marks that a map may have
};

namespace older {
const OlderStep* stepOf(enum_TutorialProcess process);  // none: others start it, with what it is to point at
void markMap(const OlderStep& step);
template <class Row, class Base, class Key>
StepTarget rowTarget(Row* row, Key Base::*shown) {  // lists use their rows again
  if (!row) return {};
  return {.control = &row->object(), .still = [row, shown, key = row->*shown] { return row->*shown == key; }};
}
}  // namespace older
