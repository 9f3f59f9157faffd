#pragma once
#include <functional>
#include <vector>

// A list that the server sends in pages. The next one is asked for when the last row shows; what turns up again, as
// others came or went between two pages, stands there once.
template <class Entry, auto key>
class Pages {
  using Id = std::remove_cvref_t<decltype(std::declval<Entry>().*key)>;

 public:
  std::vector<Entry> entries;
  std::function<void(int page)> ask;  // from 1

  void begin() {  // the old ones stand until the first page is there
    shown_ = last_ = 0;
    next();
  }
  // False: it isn't the one that was asked for, as the player has turned to something else. Of several first pages the
  // last one stays: an earlier answer may have asked for its second one by then.
  bool take(int page, int last, const std::vector<Entry>& more) {
    page = std::max(page, 1);  // an empty list may come as page 0
    if (page > 1 && (page != asked_ || page == shown_)) return false;
    if (page == 1) entries.clear();
    shown_ = page;
    last_ = last;
    for (const Entry& one : more)
      if (!find(one.*key)) entries.push_back(one);
    return true;
  }
  void shows(int row) {
    if (size_t(row) + 1 >= entries.size() && asked_ == shown_ && shown_ < last_) next();
  }
  const Entry* find(const Id& id) const {
    for (const Entry& one : entries)
      if (one.*key == id) return &one;
    return nullptr;
  }
  void remove(const Id& id) {
    std::erase_if(entries, [id](const Entry& one) { return one.*key == id; });
  }
  bool waits() const { return asked_ != shown_; }

 private:
  void next() {
    asked_ = shown_ + 1;
    ask(asked_);
  }
  int shown_ = 0, last_ = 0, asked_ = 0;
};
