#pragma once
#include <span>

#include "sandbox/game/Player.h"

// Guardian beasts, transformations, tablets, zodiac stones and eight stones: who has how many of each, and what was
// drawn and still waits to be kept or drawn anew.
namespace sandbox {

// As redraws number them; meridians have only failures.
enum class Card { Tablet = 1, Beast = 2, Stone = 3, Form = 4, EightStone = 5, Meridian = 6 };

struct Cards {
  struct Waiting {
    int slot = 0;
    Card kind{};
    int piece = 0, redrawn = 0;
    uint32_t until = 0;
  };
  std::map<Card, std::map<int, int>> held;  // copies by piece
  std::vector<Waiting> waiting;
  std::map<Card, std::array<int, 3>> failed;  // syntheses without a rarer piece, by grade
};
Cards& cardsOf(Player& player);
int gradeOf(Card kind, int piece);  // 0: there is no such piece

// Groups of Vovadu_GachaRateInfo: what comes of one, and one of it by its chances.
Card kindOfGroup(int group);
int drawnOf(World& world, int group);
void win(Player& player, Card kind, int piece);                        // his at once, or waiting where it is rare
void addCopies(Player& player, Card kind, int piece, int copies = 1);  // his at once
void tellCopies(Player& player, Card kind, int piece);
void countCompanions(Player& player, Card kind);  // what beasts or forms, their traits and their books give now
// What four and four copies become; the answer goes out in between: tell the totals only after it.
bool combine(Player& player, Card kind, std::span<const int32_t> copies, Array<int32_t, 10>& become);
void tellCombined(Player& player, Card kind, std::span<const int32_t> copies, std::span<const int32_t> become);
void sendDraw(Player& player, Card kind, int group, int count, int product = 0);  // 0: by a box

}  // namespace sandbox
