#include "features/draws/odds/OddsWindow.h"

#include "data/items/TextData_ItemInfo.h"

std::string percent(double part, int decimals) {
  return fmt::format("{:.{}f}%", part * 100 + 1e-9, decimals);  // halves go up
}
std::string gradeColored(int grade, std::string_view text) {
  return fmt::format("{}{}</color>", TextDataHolder::GetTextData_ItemInfo().GetItemHexColorCodes(grade), text);
}

OddsWindow::Nodes::Nodes(View* owner, const char* name, int count) : all_(size_t(count)) {
  for (size_t i = 0; i < all_.size(); ++i)
    owner->declare({.name = name + std::to_string(i),
                    .bind =
                        [this, i](SceneObject& node, bool inLayout) {
                          if (inLayout) all_[i].emplace(node.need<Control>());
                        },
                    .optional = true});
}

void OddsWindow::onBuilt() {
  infinitScroll.fill([this](Listitem_Probablity& row, int i) {
    const Odds::Line& line = odds_.pages.at(page_).grades.at(grade_).lines.at(size_t(i));
    row.Text_Ablilty = line.what;
    row.Text_Probablity = line.chance;
    for (Widget* text : {&row.Text_Ablilty, &row.Text_Probablity}) text->textColor(line.color.value_or(colors::white));
  });
}

void OddsWindow::show(Odds odds, size_t page) {
  if (odds.pages.empty()) return;
  odds_ = std::move(odds);
  Open();
  if (!odds_.title.empty()) _Text_Title = odds_.title;
  for (size_t i = 0; i < SubTab.size(); ++i) {
    if (!SubTab[i]) continue;
    SubTab[i]->shown(i < odds_.pages.size());
    if (i < odds_.pages.size()) *_Text_SubTabList[i] = odds_.pages[i].name;
  }
  ClickSubTab(int(std::min(page, odds_.pages.size() - 1)));
}
void OddsWindow::ClickSubTab(int page) {
  if (size_t(page) >= odds_.pages.size()) return;
  page_ = size_t(page);
  for (size_t i = 0; i < SubTab.size(); ++i) {
    if (!SubTab[i]) continue;
    _Obj_SubTab_Selected[i]->shown(i == page_);
    UIManager::SetTextColor(i == page_ ? enum_TextColor::Yellow : enum_TextColor::Gray, *_Text_SubTabList[i]);
  }
  const auto& grades = odds_.pages[page_].grades;
  for (size_t i = 0; i < _Obj_RankTab.size(); ++i) {
    if (!_Obj_RankTab[i]) continue;
    _Obj_RankTab[i]->shown(i < grades.size());
    if (i >= grades.size()) continue;
    *_Text_RankType[i] = grades[i].name;
    *_Text_RankProb[i] = grades[i].chance;
  }
  ClickRankTab(0);
}
void OddsWindow::ClickRankTab(int grade) {
  if (page_ >= odds_.pages.size()) return;
  const auto& grades = odds_.pages[page_].grades;
  grade_ = size_t(grade);
  for (size_t i = 0; i < _Obj_RankTab_Selected.size(); ++i)
    if (_Obj_RankTab_Selected[i]) _Obj_RankTab_Selected[i]->shown(i == grade_);
  infinitScroll.count(grade_ < grades.size() ? grades[grade_].lines.size() : 0);
}
