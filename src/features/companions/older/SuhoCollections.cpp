#include "features/companions/older/SuhoCollections.h"

#include "core/Names.h"
#include "data/companions/TextData_SinsuCollect.h"
#include "ui/framework/OlderWindows.h"

namespace {
const auto& sets() { return TextDataHolder::GetTextData_SinsuCollect().m_dicTextData_SinsuCollect; }

std::vector<CompanionKind::Entry> entries() {
  std::vector<CompanionKind::Entry> all;
  for (const auto& [index, set] : sets())
    all.push_back({index, set._i32Grade, set._strCollectionSinsuName, set._List_SinsuCollection,
                   OrderedMap<int, int>{{set._i32CollectionEffectIndex, set._i32EffectStat}}});
  return all;
}
const std::vector<int>& whole() {
  static std::vector<int>& all = *new std::vector<int>;
  all.clear();
  for (const auto& [index, set] : sets()) {
    const auto& beasts = set._List_SinsuCollection;
    const auto held = [](int beast) { return GameMain::dicSinSu_HoldData.contains(beast); };
    if (!beasts.empty() && std::all_of(beasts.begin(), beasts.end(), held)) all.push_back(index);
  }
  return all;
}
}  // namespace

const CompanionKind& gradeCollections() {
  static const CompanionKind& kind = []() -> const CompanionKind& {
    auto& its = *new CompanionKind(companionKind(GachaType::SUHO));
    its.book = entries;
    its.attained = whole;
    return its;
  }();
  return kind;
}

void Control_Suho_CollectPreview::SetOpen(int i32Grade) {
  Open();
  Book->SetList(i32Grade);
}

void Suho_Collect_GradeProgress::ClickListItem() { older::window<Control_Suho_CollectPreview>().SetOpen(int(DataKey)); }
void Control_Suho_Collect_New::onBuilt() {
  Grades.fill([this](Suho_Collect_GradeProgress& row, int i) {
    const int grade = listed_[size_t(i)];
    const auto& all = whole();
    const auto ofIt = TextDataHolder::GetTextData_SinsuCollect().GetAllCollection_EachGrade(grade);
    row.DataKey = grade;
    row.Text_Name = tr("UI.SINSU.Collect.GradeExplain", {{"<GradeName>", UIManager::GetGradeName(grade)}});
    row.Text_CurProgress = fmt::format(
        "{}/{}",
        std::count_if(ofIt.begin(), ofIt.end(),
                      [&](const auto* set) { return std::count(all.begin(), all.end(), set->_i32Index) != 0; }),
        ofIt.size());
  });
}
void Control_Suho_Collect_New::fill() {
  std::set<int> grades;
  for (const auto& [index, set] : sets()) grades.insert(set._i32Grade);
  listed_.assign(grades.begin(), grades.end());
  if (grades.count(0)) std::rotate(listed_.begin(), listed_.begin() + 1, listed_.end());  // those outside come last
  Grades.count(listed_.size());
}
