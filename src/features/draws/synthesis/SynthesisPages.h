#pragma once
#include <span>

#include "features/draws/Kinds.h"

// Copies on their way to be combined: pages of four, one grade each. They stay among what the player holds until the
// order leaves; what can still be taken is reckoned.
class SynthesisPages {
 public:
  static constexpr size_t seats = 4, mostPages = 10;  // in one order
  using Page = std::array<int, seats>;                // pieces; 0: a free seat
  enum class Added { Yes, No, OtherGrade };

  explicit SynthesisPages(const CardKind& itsKind) : kind(itsKind) {}
  const CardKind& kind;
  std::vector<Page> pages;
  size_t shown = 0;

  int spare(int piece) const;              // one copy always stays with the player
  Added add(int piece);                    // into the first free seat; shows its page
  void take(size_t seat);                  // out of the page that shows
  void fill(std::span<const int> pieces);  // anew, with as many whole pages as there are copies for
  std::vector<int> order();                // the first pages, up to ten, leave

  Page page() const { return shown < pages.size() ? pages[shown] : Page{}; }
  static bool whole(const Page& page) { return std::count(page.begin(), page.end(), 0) == 0; }
  bool ready() const { return !pages.empty() && std::all_of(pages.begin(), pages.end(), whole); }
  int results() const { return int(std::count_if(pages.begin(), pages.end(), whole)); }
  int results(int grade) const;       // what its copies make
  int64_t price() const;              // in coins, of the whole pages
  int grade(const Page& page) const;  // 0: it is empty
};
