#include "features/companions/older/SuhoCollections.h"

#include "core/Beasts.h"
#include "core/Names.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/companions/Companions.h"
#include "features/companions/older/SinSuIcon.h"
#include "ui/framework/OlderWindows.h"

// --- the sets

namespace {
TextData_SinsuCollect& table() { return TextDataHolder::GetTextData_SinsuCollect(); }
const _TextData_SinsuCollect& set(int index) { return table().m_dicTextData_SinsuCollect.at(index); }

void SetAllability() {  // which of them he has whole
  const auto held = [](int beast) { return GameMain::dicSinSu_HoldData.contains(beast); };
  for (auto& [index, row] : table().m_dicTextData_SinsuCollect) {
    const auto& beasts = row._List_SinsuCollection;
    row.bArchive = !beasts.empty() && std::all_of(beasts.begin(), beasts.end(), held);
  }
}
std::vector<int> setsOf(int grade) {
  std::vector<int> indices;
  for (const _TextData_SinsuCollect* row : table().GetAllCollection_EachGrade(grade)) indices.push_back(row->_i32Index);
  return indices;
}

struct Gained {
  size_t whole = 0;
  std::string stats;  // of those that are whole, a line for each
};
Gained gained(const std::vector<int>& sets) {
  Gained all;
  OrderedMap<int, int> sums;
  for (const int index : sets) {
    const _TextData_SinsuCollect& row = set(index);
    if (!row.bArchive) continue;
    ++all.whole;
    sums[row._i32CollectionEffectIndex] += row._i32EffectStat;
  }
  for (const auto& [stat, value] : sums) all.stats += items().GetStatData(stat, value) + "\n";
  return all;
}
}  // namespace

void ListItem_Control_Suho_Collect::SetData(const _TextData_SinsuCollect& row) {
  _Text_Title = row._strCollectionSinsuName;
  _Text_Title.textColor(items().GetItemColor(row._i32Grade, true));
  _Text_Explain = items().GetStatData(row._i32CollectionEffectIndex, row._i32EffectStat);
  for (size_t i = 0; i < _SuhoCollectionsIcon.size(); ++i) {
    const bool has = i < row._List_SinsuCollection.size();
    _SuhoCollectionsIcon[i].object().setActive(has);
    if (has) _SuhoCollectionsIcon[i].show(older::beasts(), row._List_SinsuCollection[i]);
  }
  ArchiveOnOff(row.bArchive);
}

// --- one grade's

void Contol_Suho_Collect::onBuilt() {
  ListItem_Control_Suho_Collect.fill(
      [this](::ListItem_Control_Suho_Collect& row, int i) { row.SetData(set(listed_[size_t(i)])); });
  grades_.pick(grades - 1);
  follow(*this, companions::changed, [this] { SetItem(); });
}
void Contol_Suho_Collect::fill() {
  types_.pick(All);
  SetItem();
}
void Contol_Suho_Collect::ClickGrade(int tab) {
  if (grades_.pick(tab)) SetItem();
}
void Contol_Suho_Collect::ClickListType(int type) {
  if (types_.pick(type)) SetItem();
}
void Contol_Suho_Collect::SetItem() {
  SetAllability();
  listed_ = setsOf(grades - grades_.picked());
  if (types_.picked() != All)
    std::erase_if(listed_, [this](int index) { return set(index).bArchive != (types_.picked() == Achieved); });
  ListItem_Control_Suho_Collect.count(listed_.size());
  Obj_NoneList.shown(listed_.empty());
  const std::vector<int> all = table().m_dicTextData_SinsuCollect.keys();
  const Gained its = gained(all);
  _Text_Ablity = its.stats.empty() ? "-" : its.stats;
  _Text_Progress = fmt::format("{} / {}", its.whole, all.size());
}

void Control_Suho_CollectPreview::onBuilt() {
  ListItem_Control_Suho_Collect.fill(
      [this](::ListItem_Control_Suho_Collect& row, int i) { row.SetData(set(listed_[size_t(i)])); });
}
void Control_Suho_CollectPreview::SetOpen(int i32Grade) {
  if (!activeSelf()) Open();
  SetAllability();
  listed_ = setsOf(i32Grade);
  ListItem_Control_Suho_Collect.count(listed_.size());
}

// --- all grades

void ListItem_Control_Suho_Collect_Inner::Set(const _TextData_SinsuCollect& row) {
  constexpr float faint = 100.0f / 255;
  _Text_Effect =
      row._strCollectionSinsuName + "\n" + items().GetStatData(row._i32CollectionEffectIndex, row._i32EffectStat);
  _Obj_Cover.shown(!row.bArchive);
  _Text_Effect.textColor(colors::white.withAlpha(row.bArchive ? 1 : faint));
}

void Suho_Collect_GradeProgress::onBuilt() {
  List_ListItem_Control_Suho_Collects.fill(
      [this](ListItem_Control_Suho_Collect_Inner& row, int i) { row.Set(set(listed_[size_t(i)])); });
}
void Suho_Collect_GradeProgress::SetGrade(int i32Grade, Color BGColor) {
  listed_ = setsOf(i32Grade);
  object().setActive(!listed_.empty());
  if (listed_.empty()) return;
  _i32Grade = i32Grade;
  _Image_BG.color(BGColor);
  _Text_Name = tr("UI.SINSU.Collect.GradeExplain", {{"<GradeName>", UIManager::GetGradeName(i32Grade)}});
  const Gained its = gained(listed_);
  _Text_CurProgress = fmt::format("{} / {}", its.whole, listed_.size());
  Text_EachGradeAllOption = its.stats;
  _Obj_Suho_Collect_GradeProgress_StatNone.shown(its.stats.empty());
  ScrollView_EachOption.hide();
  _ScrollView_AllOption.show();
  List_ListItem_Control_Suho_Collects.count(listed_.size());
}
void Suho_Collect_GradeProgress::ClickDetail() {
  const bool each = ScrollView_EachOption.shown();
  ScrollView_EachOption.shown(!each);
  _ScrollView_AllOption.shown(each);
  if (const Ref<SceneObject> button = Taps::lastButton()) Taps::comesUp(*button);  // a second tap would undo it
}
void Suho_Collect_GradeProgress::ClickPreview() { older::window<Control_Suho_CollectPreview>().SetOpen(_i32Grade); }

void Control_Suho_Collect_New::fill() {
  SetAllability();
  for (int i = 0; i < grades; ++i) {
    const int grade = (i + 1) % grades;
    _List_suho_Collect_GradeProgresses[size_t(i)].SetGrade(grade, items().GetItemColor(grade, true).withAlpha(0.25f));
  }
  const std::vector<int> all = table().m_dicTextData_SinsuCollect.keys();
  const Gained its = gained(all);
  _Text_Ablity = its.stats;
  _Obj_None.shown(its.stats.empty());
  _Text_Process = fmt::format("{} / {}", its.whole, all.size());
  _Image_Process.fill(all.empty() ? 0 : float(its.whole) / float(all.size()));
}
