#include "features/draws/synthesis/SynthesisPages.h"

int SynthesisPages::spare(int piece) const {
  int rest = kind.held(piece) - 1;
  for (const Page& page : pages) rest -= int(std::count(page.begin(), page.end(), piece));
  return std::max(rest, 0);
}
int SynthesisPages::grade(const Page& page) const {
  const auto taken = std::find_if(page.begin(), page.end(), [](int piece) { return piece != 0; });
  return taken == page.end() ? 0 : kind.grade(*taken);
}

SynthesisPages::Added SynthesisPages::add(int piece) {
  if (!kind.card(piece) || spare(piece) == 0) return Added::No;
  auto open = std::find_if_not(pages.begin(), pages.end(), whole);
  if (open != pages.end() && grade(*open) != 0 && grade(*open) != kind.grade(piece)) return Added::OtherGrade;
  if (open == pages.end()) open = pages.insert(open, Page{});
  *std::find(open->begin(), open->end(), 0) = piece;
  shown = size_t(open - pages.begin());
  return Added::Yes;
}
void SynthesisPages::take(size_t seat) {
  if (shown >= pages.size()) return;
  pages[shown].at(seat) = 0;
  if (grade(pages[shown]) == 0) pages.erase(pages.begin() + long(shown));
  shown = pages.empty() ? 0 : std::min(shown, pages.size() - 1);
}

void SynthesisPages::fill(std::span<const int> pieces) {
  pages.clear();
  std::map<int, std::vector<int>> copies;
  for (const int piece : pieces) {
    auto& same = copies[kind.grade(piece)];
    same.insert(same.end(), size_t(spare(piece)), piece);
  }
  for (const auto& [of, all] : copies)
    for (size_t i = 0; i + seats <= all.size(); i += seats) {
      pages.emplace_back();
      std::copy_n(all.begin() + long(i), seats, pages.back().begin());
    }
  shown = pages.empty() ? 0 : pages.size() - 1;
}
std::vector<int> SynthesisPages::order() {
  std::vector<int> sent;
  if (!ready()) return sent;
  const auto last = pages.begin() + long(std::min(pages.size(), mostPages));
  for (auto page = pages.begin(); page != last; ++page) sent.insert(sent.end(), page->begin(), page->end());
  pages.erase(pages.begin(), last);
  shown = pages.empty() ? 0 : pages.size() - 1;
  return sent;
}

int SynthesisPages::results(int grade) const {
  int copies = 0;
  for (const Page& page : pages)
    for (const int piece : page) copies += piece != 0 && kind.grade(piece) == grade;
  return copies / int(seats);
}
int64_t SynthesisPages::price() const {
  constexpr int prices[] = {0, 2000, 3000, 4000, 5000, 6000, 10000};  // by grade
  int64_t sum = 0;
  for (const Page& page : pages)
    if (whole(page)) sum += prices[std::clamp(grade(page), 0, int(std::size(prices)) - 1)];
  return sum;
}
