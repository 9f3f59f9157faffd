#pragma once
#include "features/mapae/Tablets.h"
#include "ui/lists/Rows.h"

struct _TextData_MapaeCollectionInfo;

// A tablet, how many copies of it the player has found, and what four counts of them give.
class ListItem_MapaeCollection : public ListItem {
 public:
  static constexpr int steps = 4;
  WIDGETS(_Image_RankSlot, _Image_RankEff, Img_MapaeIcon, Img_MapaeNone, Img_MapaeCompleted, Text_MapaeName,
          Slider_ArchiveValue)
  Widgets List_DiamondsImage{this, "List_DiamondsImage", steps + 1},
      List_ConditionsText{this, "List_ConditionsText", steps}, List_EffectsText{this, "List_EffectsText", steps};
  void SetCollectionInfo(const _TextData_MapaeCollectionInfo& data, int count);
  Vec2 ownSize() const override { return {1120, 224}; }
};

class MapaeCollectionCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Text_AllEffect, Text_AllEffectValue)
  Rows<ListItem_MapaeCollection> infiniteScroll_Collect{this, "infiniteScroll_Collect"};
  void AddGradeList(int grade);  // 0: all
  void draw();
  void onBuilt() override;

 private:
  std::vector<int> listed_;
};

namespace tablets {
std::vector<int> collected(int grade);  // the collection's tablets, the rarest first; 0: of all grades
const _TextData_MapaeCollectionInfo* collectionRow(int tablet);
}  // namespace tablets
