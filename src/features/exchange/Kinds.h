#pragma once
#include <string>
#include <unordered_map>
#include <vector>

#include "ui/badges/SocialBadges.h"

// The kinds of items that can be traded somewhere, and what is known of their offers.
class TradedKinds {
 public:
  struct Kind {
    int item = 0, rank = 0, detailType = 0;
    uint32_t jobs = 0;  // who can use it; 0: it is for nobody in particular
    std::string name;
    uint32_t offers = 0, lowestPrice = 0;
  };
  void read(ZoneTab zone);  // those of the item table
  void add(Kind kind);
  const Kind* find(int item) const;
  void learn(int item, uint32_t offers, uint32_t lowestPrice);
  void forget();  // all offers

  // Those that are offered come first, then by grade. A job is its number from 1 on; 0: all.
  std::vector<int> ofType(int detailType, int job = 0) const;
  std::vector<int> named(std::string_view part) const;  // in their table's order

 private:
  std::vector<Kind> all_;
  std::unordered_map<int, size_t> place_;
};
