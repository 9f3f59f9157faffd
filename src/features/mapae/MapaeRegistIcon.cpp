#include "features/mapae/MapaeRegistIcon.h"

#include "core/Player.h"
#include "data/items/TextData_ItemInfo.h"
#include "world/effects/Effects.h"

bool MapaeRegistIcon::CanSlotRegist() const { return iNeedLevel == 0 || player::level() >= iNeedLevel; }
void MapaeRegistIcon::SetRegistMapaeInfo(int tablet, bool skipEquipEff) {
  const bool open = CanSlotRegist();
  Lock.shown(!open);
  Text_NeedLevel = fmt::format("{}레벨", iNeedLevel);
  const int before = RegistMapaeIndex;
  show(open ? tablet : 0, tablets::dataOf(tablet).iMapae_Level);
  constexpr int putIn = 3;
  if (RegistMapaeIndex != 0 && RegistMapaeIndex != before && !skipEquipEff)
    GameMain::OutPoolEffect_UI_ItemIcon_Set(putIn, Image_Icon.object());
}
void MapaeRegistIcon::SetEvolutionResult(int tablet) { show(tablet, 1); }

void MapaeRegistIcon::show(int tablet, int level) {
  RegistMapaeIndex = tablets::row(tablet) ? tablet : 0;
  tablets::Picture{_Image_RankSlot, _Image_RankEff, Image_Icon}.show(RegistMapaeIndex, level);
  Text_EnforceLevel = RegistMapaeIndex != 0 ? tablets::levelMark(level) : "";
  Text_Name = RegistMapaeIndex != 0 ? tablets::name(tablet, 1) : "-";
  Text_Name.textColor(RegistMapaeIndex != 0
                          ? TextDataHolder::GetTextData_ItemInfo().GetItemColor(tablets::grade(tablet), false)
                          : colors::white);
}
