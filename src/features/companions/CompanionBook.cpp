#include "features/companions/CompanionBook.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "ui/dialogs/Openers.h"

namespace {
std::string statLine(int stat, int value) {
  return items().GetItem_Stat(stat, std::to_string(value), true, false, false);
}
}  // namespace

void CompanionBook::onBuilt() {
  InfinitScroll.fill([this](ListItem_CompanionBook& row, int i) { fill(row, listed_[size_t(i)]); });
}
void CompanionBook::Open(const CompanionKind& kind) {
  kind_ = &kind;
  grade_ = everyGrade;
  object().show();
  ClickListType(0);
}
void CompanionBook::ClickListType(int type) {
  if (!tabs_.pick(type)) return;
  listed_.clear();
  draw();
}
void CompanionBook::SetList(int grade) {
  grade_ = grade;
  listed_.clear();
  draw();
}

bool CompanionBook::whole(const CompanionKind::Entry& entry) const { return holds(kind_->attained(), entry.index); }

void CompanionBook::draw() {
  if (!kind_ || tabs_.picked() < 0) return;
  constexpr int onlyWhole = 1, onlyOthers = 2;
  const bool anew = listed_.empty();
  listed_ = kind_->book();
  std::erase_if(listed_, [&](const CompanionKind::Entry& entry) {
    const int grade = entry.grade == 0 ? specialGrade : entry.grade;
    const bool asks = wanted == 0 || std::count(entry.pieces.begin(), entry.pieces.end(), wanted) != 0;
    return !asks || (grade_ != everyGrade && grade != grade_) || (tabs_.picked() == onlyWhole && !whole(entry)) ||
           (tabs_.picked() == onlyOthers && whole(entry));
  });
  anew ? InfinitScroll.count(listed_.size()) : InfinitScroll.keep(listed_.size());
  InfinitScroll.refresh();
  Obj_NoneList.shown(listed_.empty());
  std::string stats;
  for (const auto& [stat, value] : items().GetSortCritical(gained()))
    stats += (stats.empty() ? "" : "\n") + items().GetStatData(stat, value);
  Text_Stat = stats.empty() ? tr("UI.Confirm.Win.Allability.None") : stats;
}

void CompanionBook::fill(ListItem_CompanionBook& row, const CompanionKind::Entry& entry) const {
  row.DataKey = entry.index;
  row.Image_Complete.shown(whole(entry));
  std::string stats;
  for (const auto& [stat, value] : entry.stats)
    stats += fmt::format("{}<size={}>{}</size>", stats.empty() ? "" : "\n", int(row.Text_Title.style().size) - 2,
                         statLine(stat, value));
  row.Text_Title = UIManager::RichTextColor(UIManager::Get_enum_TextColor_Rank(entry.grade), entry.name) + "\n" +
                   UIManager::RichTextColor("#FFE872", stats);
  const CardKind& cards = kind_->cards();
  for (size_t i = 0; i < row.Cells.size(); ++i) {
    const int piece = i < entry.pieces.size() ? entry.pieces[i] : 0;
    CompanionBookCell& cell = row.Cells[i];
    cell.object().setActive(cards.card(piece).has_value());
    cell.Icon->show(cards, piece);
    const int grade = kind_->specialGlows ? kind_->grade(piece) : cards.grade(piece);
    cell._GradeEffect.shown(grade > keptAtOnce);
    cell._GradeEffect.color(items().GetItemColor(grade, true));
    cell.Image_Complete.shown(cards.held(piece) > 0);
    cell.Image_NoReg.shown(cards.held(piece) == 0);
  }
}

OrderedMap<int, int> CompanionBook::gained() const {
  OrderedMap<int, int> sums;
  for (const CompanionKind::Entry& entry : kind_->book())
    if (whole(entry))
      for (const auto& [stat, value] : entry.stats) sums[stat] += value;
  return sums;
}
void CompanionBook::ClickAllability() {
  std::string text;
  for (const auto& [stat, value] : gained()) text += statLine(stat, value) + "\n";
  UIManager::ConfirmWin_Allability(kind_->bookTitle(), text, int(kind_->attained().size()), int(kind_->book().size()));
}
