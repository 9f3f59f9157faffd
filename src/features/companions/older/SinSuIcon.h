#pragma once
#include "features/draws/CardIcon.h"

// The older windows' tabs of classes; beasts of a later one show among all.
enum class SinSuClass { Normal, Middle, High, Rare, Hero, Legend, All };

// A beast's picture in the older windows. One of no class has no frame there.
class SinSuIcon : public CardIcon {
 public:
  void SetIcon(int id);  // 0, or one that no table knows: nothing shows
  std::string layoutName() const override { return "CardIcon"; }
};

namespace older {
const CardKind& beasts();
int spareCopies(int beast);                 // one always stays with the player
std::string statLine(int stat, int value);  // "체력 +40"
std::string statLines(const OrderedMap<int, int>& stats);
std::string effectLines(const Card& beast);
}  // namespace older
