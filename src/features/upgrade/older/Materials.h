#pragma once
#include "features/upgrade/Upgrades.h"
#include "ui/items/ItemIcon_New.h"

// What the older smith works with. Today's bag has it under other numbers: it is known by what it does.
enum class MainItemIndex {
  None,
  Hyuncheol,       // a level
  JinHyuncheol,    // up to two
  CheongGangseog,  // for what comes from the shop
  DownHyuncheol,   // takes a level away
  LuckyCharm
};

namespace older {
// In their places.
inline constexpr std::array usualMaterials{MainItemIndex::Hyuncheol, MainItemIndex::JinHyuncheol,
                                           MainItemIndex::LuckyCharm};

GameMain::Owned held(MainItemIndex what);  // the first stack that isn't locked
int countOf(MainItemIndex what);           // in it
std::string lacks(MainItemIndex what);     // says that there are too few

bool isCash(const GameMain::Owned& item);  // comes from the shop
int highestStep(bool cash);                // as the operator wants it
const _TextData_ItemEnchantInfo_New* nextStep(const GameMain::Owned& item, MainItemIndex with);  // none: it can't be
int safeLevel(const GameMain::Owned& item, MainItemIndex with);  // no attempt fails up to it
}  // namespace older

// A place for a stone or a charm, with how many there are. A tap is the window's.
class MaterialSlot : public View {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_MatCnt, CheckMark, Image_InActive, Image_Lack)
  enum State { Ready, Chosen, Closed, Lacking };
  void show(MainItemIndex what, State state);
  Vec2 ownSize() const override { return {192, 112}; }
};
