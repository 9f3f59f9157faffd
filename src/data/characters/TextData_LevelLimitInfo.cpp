#include "data/characters/TextData_LevelLimitInfo.h"

#include "core/TableHooks.h"
#include "data/TableRegistry.h"
#include "data/characters/TextData_AreaMonster.h"
#include "ui/Toasts.h"

TABLE("Vovadu_LevelLimitInfo", TextData_LevelLimitInfo, GetTextData_LevelLimitInfo)
EMPTY_TABLE(TextData_AreaMonster, GetTextData_AreaMonster)

bool TextData_LevelLimitInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    if (!readNumber<int>(r.cell(0))) Log::error("iArrNum : 0");
    r.add(Dic_Resources, r.num(1), r.num(3));
  });
}

int TextData_LevelLimitInfo::missingLevel(int UICon) const {
  const int* needed = Dic_Resources.find(UICon);
  const auto me = field::MyCharacterNow();
  return needed && me && me->level < *needed ? *needed : 0;
}
bool TextData_LevelLimitInfo::UILevelLimitCheck(int UICon) const {
  const int needed = missingLevel(UICon);
  if (needed != 0) toast(replaced(translation("UI.LEVEL.LIMITATION"), "%d", std::to_string(needed)));
  return needed != 0;
}
