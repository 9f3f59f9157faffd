// The odds that stand in the table of draws: boxes, syntheses, alchemy, and tablets that evolve.
#include "core/Texts.h"
#include "data/growth/TextData_Alchemy.h"
#include "data/growth/TextData_MapaeGrowupInfo.h"
#include "data/guild/TextData_StationInfo.h"
#include "data/items/TextData_GachaRateInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/draws/Kinds.h"
#include "features/draws/odds/OddsWindow.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UIManager.h"

const CardKind& kindInOdds(int iGacha_Type) {
  constexpr GachaType types[] = {GachaType::ITEM,   GachaType::MAPAE,     GachaType::SUHO,
                                 GachaType::ZODIAC, GachaType::TRANSFORM, GachaType::EIGHTSTONE};
  return cardKind(size_t(iGacha_Type) < std::size(types) ? types[iGacha_Type] : GachaType::Null);
}

namespace {
using Group = std::vector<const _TextData_GachaRateInfo*>;
constexpr double million = 1'000'000;
const Group* groupOf(int number) { return TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.find(number); }

std::optional<Card> cardOf(const _TextData_GachaRateInfo& row) {
  return kindInOdds(row.iGacha_Type).card(row.iGacha_RandomIDX);
}
Odds::Line lineOf(const _TextData_GachaRateInfo& row) {
  const auto card = cardOf(row);
  return {card ? gradeColored(card->grade, row.strGacha_Name) : row.strGacha_Name,
          percent(row.iGacha_Percent / million, 4)};
}
// An item by its own name, which tells when it comes bound.
Odds::Line itemLineOf(const _TextData_GachaRateInfo& row) {
  const auto* item = items().find(row.iGacha_RandomIDX);
  Odds::Line line = lineOf(row);
  if (item) line.what = gradeColored(item->iItem_ItemRank, item->GetName(row.bGacha_BoundType));
  return line;
}

std::vector<Odds::Grade> byGrade(const Group& group) {
  double sum = 0;
  std::map<int, std::pair<double, Odds::Grade>> grades;
  for (const auto* row : group) {
    const auto card = cardOf(*row);
    const int grade = card ? card->grade : 0;
    auto& [share, its] = grades[grade];
    sum += row->iGacha_Percent;
    share += row->iGacha_Percent;
    its.lines.push_back(lineOf(*row));
    if (card) its.lines.back().what = gradeColored(grade, card->name);
  }
  std::vector<Odds::Grade> all;
  for (auto& [grade, its] : grades) {
    its.second.name = gradeColored(grade, tr("SYSTE.BASIC.GRADE." + std::to_string(grade + 2)));
    its.second.chance = gradeColored(grade, percent(sum > 0 ? its.first / sum : 0, 2));
    all.push_back(its.second);
  }
  return all;
}

const auto* stationLevels() {
  constexpr int evolving = 1;
  return TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.find(evolving);
}
std::string tabletGrade(int grade) {
  static constexpr const char* names[] = {"Normal", "Common", "Uncommon", "Rare", "Hero", "Legend"};
  const bool known = grade >= 1 && grade <= int(std::size(names));
  return gradeColored(grade, known ? tr(std::string("UI.Suho.Grade.") + names[grade - 1]) : "");
}
}  // namespace

// A box; the last of the table first.
class UICon_Confirm_GachaProb : public OddsWindow {
 public:
  using UICon::Open;
  void Open(int number) {
    const Group* group = groupOf(number);
    if (!group) return;
    Odds::Grade all;
    for (auto row = group->rbegin(); row != group->rend(); ++row)
      if (cardOf(**row)) all.lines.push_back(lineOf(**row));
    show({.pages = {{"", {all}}}});
  }
};
WINDOW(UICon_Confirm_GachaProb, UICon_Confirm_GachaProb, Small, UIHigh, 0)
OPENS(ConfirmWin_GaChaProb, UICon_Confirm_GachaProb, Open)

// A page for each grade that is combined, a tab for each that can come of it.
class UICon_ConfirmWin_SynthesisProb : public OddsWindow {
 public:
  using UICon::Open;
  void Open(enum_UICon screen) {
    const int first = screen == enum_UICon::UICon_Suho         ? 100
                      : screen == enum_UICon::UICon_Transform  ? 200
                      : screen == enum_UICon::UICon_EightStone ? 500
                                                               : 300;
    Odds odds;
    for (int grade = 1; grade <= 6; ++grade)
      if (const Group* group = groupOf(first + grade))
        odds.pages.push_back({tr("SYSTE.BASIC.GRADE." + std::to_string(grade + 2)), byGrade(*group)});
    show(odds);
  }
};
WINDOW(UICon_ConfirmWin_SynthesisProb, UICon_ConfirmWin_SynthesisProb, Small, UIHigh, 0)
OPENS(ConfirmWin_SynthesisProb, UICon_ConfirmWin_SynthesisProb, Open)

// A page for each sum of points.
class UICon_ConfirmWin_AlchemyProb : public OddsWindow {
 public:
  using UICon::Open;
  void Open(int draw) {
    static constexpr const char* grades[] = {"NORMAL", "COMMON", "UNCOMMON", "RARE", "HERO", "LEGEND"};
    Odds odds;
    size_t page = 0;
    for (const auto& [index, row] : TextDataHolder::GetTextData_Alchemy().m_dicTextData_AlchemyDraw) {
      constexpr int bound = 1;
      if (row.iBelonging == bound && index != draw) continue;
      if (index == draw) page = odds.pages.size();
      Odds::Page its{fmt::format("{}\n~{}", row.iPointMin, row.iPointMax), {}};
      for (const auto& [grade, weight] : row.dic_ProbRank) {
        if (weight == 0 || grade < 1 || grade > int(std::size(grades))) continue;
        const Group* group = groupOf(row.List_GachaRate.at(its.grades.size()));  // only those that can come have one
        Odds::Grade one{gradeColored(grade, tr(std::string("UI.ALCHEMY.GRADE.") + grades[grade - 1])),
                        gradeColored(grade, percent(double(weight) / std::max(row.iProbMax, 1), 2)),
                        {}};
        for (const auto* what : group ? *group : Group()) one.lines.push_back(itemLineOf(*what));
        its.grades.push_back(one);
      }
      odds.pages.push_back(its);
    }
    show(odds, page);
  }
};
WINDOW(UICon_ConfirmWin_AlchemyProb, UICon_ConfirmWin_AlchemyProb, Small, UIHigh, 0)
OPENS(ConfirmWin_AlchemyProb, UICon_ConfirmWin_AlchemyProb, Open)

// Tablets that evolve: a page for each grade. The chance goes up with the station's level.
class UICon_ConfirmWin_MapaeProb : public OddsWindow {
 public:
  WIDGETS(_Slider_StationLv, _Text_SelectedLevel, _Text_SucResult, _Text_SucProb, _Text_FailProb)
  using UICon::Open;
  void Open(int level, int grade) {
    const auto* levels = stationLevels();
    if (!levels || levels->empty()) return;
    const std::vector<int> known = levels->keys();
    const auto [first, last] = std::minmax_element(known.begin(), known.end());
    std::map<int, Odds::Page> byGrade;  // the first tablet of a grade speaks for all
    for (const auto& [tablet, row] : TextDataHolder::GetTextData_MapaeGrowthInfo().m_dicTextData_MapaeEvolutionInfo) {
      const auto card = cardKind(GachaType::MAPAE).card(row.iIndex);
      if (!card) {
        Log::error("{}는 없는 마패 인덱스입니다", row.iIndex);
        continue;
      }
      const Group* group = groupOf(row.iGrowUp_EvolveResult);
      if (!group || byGrade.count(card->grade)) continue;
      Odds::Grade results;
      for (const auto* one : *group)
        results.lines.push_back({gradeColored(card->grade + 1, one->strGacha_Name),
                                 gradeColored(card->grade + 1, percent(one->iGacha_Percent / million, 2))});
      byGrade[card->grade] = {tabletGrade(card->grade), {results}};
    }
    Odds odds;
    grades_.clear();
    for (auto& [its, results] : byGrade) {
      grades_.push_back(its);
      odds.pages.push_back(std::move(results));
    }
    _Slider_StationLv.range(float(*first), float(*last), true);
    _Slider_StationLv.setQuietly(float(std::clamp(level, *first, *last)));
    const auto page = std::find(grades_.begin(), grades_.end(), grade);
    show(odds, page == grades_.end() ? 0 : size_t(page - grades_.begin()));
  }
  void ClickSubTab(int page) override {
    OddsWindow::ClickSubTab(page);
    chosen_ = page;
    showChance();
  }
  void onBuilt() override {
    OddsWindow::onBuilt();
    _Slider_StationLv.onChange([this](float) { showChance(); });
  }

 private:
  void showChance() {
    if (size_t(chosen_) >= grades_.size()) return;
    const int level = int(_Slider_StationLv.value()), grade = grades_.at(size_t(chosen_));
    _Text_SelectedLevel = fmt::format("Lv. {}", level);
    const auto* levels = stationLevels();
    const _TextData_StationInfo* station = levels ? levels->find(level) : nullptr;
    const bool known = station && grade >= 1 && size_t(grade) <= station->iEvolutionRate.size();
    const double chance = known ? station->iEvolutionRate[size_t(grade - 1)] / 1e9 : 0;
    _Text_SucResult = tabletGrade(grade + 1);
    _Text_SucProb = gradeColored(grade + 1, percent(chance, 2));
    _Text_FailProb = percent(1 - chance, 2);
  }
  std::vector<int> grades_;  // of the pages
  int chosen_ = 0;
};
WINDOW(UICon_ConfirmWin_MapaeProb, UICon_ConfirmWin_MapaeProb, Small, UIHigh, 0)
OPENS(ConfirmWin_MapaeProb, UICon_ConfirmWin_MapaeProb, Open)
