#include "features/mapae/MapaeCollectionCon.h"

#include "core/AddedEffects.h"
#include "core/Names.h"
#include "data/growth/TextData_MapaeCollectionInfo.h"
#include "data/items/TextData_ItemInfo.h"

namespace {
constexpr Color reached{0.918f, 0.722f, 0.200f, 1}, ahead{0.5f, 0.5f, 0.5f, 1};
}  // namespace

std::vector<int> tablets::collected(int grade) {
  const auto& grades = TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionGradeInfo;
  std::vector<int> all;
  for (int its = 6; its >= 1; --its)
    if (const auto* some = grade == 0 || grade == its ? grades.find(its) : nullptr)
      all.insert(all.end(), some->begin(), some->end());
  return all;
}
const _TextData_MapaeCollectionInfo* tablets::collectionRow(int tablet) {
  return TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo.find(tablet);
}

void ListItem_MapaeCollection::SetCollectionInfo(const _TextData_MapaeCollectionInfo& data, int count) {
  const auto& needed = data.iMapaeCollection_Condition;
  tablets::Picture{_Image_RankSlot, _Image_RankEff, Img_MapaeIcon}.show(data.iMapaeCollection_NeedMapaeIndex, 1);
  Text_MapaeName = data.strMapaeCollection_Name;
  Text_MapaeName.textColor(items().GetItemColor(data.iMapaeCollection_Rank, false));
  Img_MapaeNone.shown(count < 1);
  Img_MapaeCompleted.shown(count >= needed.back());
  Slider_ArchiveValue.fill(needed.back() > 0 ? float(count) / float(needed.back()) : 0);
  List_DiamondsImage[0].color(count > 0 ? reached : ahead);
  for (size_t step = 0; step < size_t(steps); ++step) {
    const Color color = count >= std::max(needed[step], 1) ? reached : ahead;
    std::string gives;
    for (size_t i = 0; i < data.iMapaeCollection_Ability[step].size(); ++i) {  // each in its line, also behind a gap
      if (i != 0) gives += "\n";
      if (const int stat = data.iMapaeCollection_Ability[step][i])
        gives +=
            replaced(UIManager::optionText(stat), "#", std::to_string(data.iMapaeCollection_AbilityValue[step][i]));
    }
    List_DiamondsImage[step + 1].color(color);
    List_ConditionsText[step] = needed[step];
    List_ConditionsText[step].textColor(color);
    List_EffectsText[step] = gives;
    List_EffectsText[step].textColor(color);
  }
}

void MapaeCollectionCon::onBuilt() {
  infiniteScroll_Collect.fill([this](ListItem_MapaeCollection& row, int i) {
    const int tablet = listed_[size_t(i)];
    row.DataKey = tablet;
    row.SetCollectionInfo(*tablets::collectionRow(tablet), GameMain::dicMapae_CollectionData.get(tablet));
  });
}
void MapaeCollectionCon::AddGradeList(int grade) {
  listed_ = tablets::collected(grade);
  infiniteScroll_Collect.count(listed_.size());
  draw();
}
void MapaeCollectionCon::draw() {
  infiniteScroll_Collect.refresh();
  tablets::showStats(items().GetSortCritical(tabletCollectionStats()), Text_AllEffect, Text_AllEffectValue);
}
