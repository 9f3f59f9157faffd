#pragma once
#include "core/Switches.h"
#include "data/companions/class_SinSuEff.h"
#include "ui/framework/enum_UICon.h"

// What a draw brings. Products of the cash shop name the first four; the last is only combined.
NAMED_ENUM(GachaType, int, ZODIAC = 1, SUHO = 2, MAPAE = 3, TRANSFORM = 4, SERVER = 5, PASS = 6, ITEM = 7, ALCHEMY = 8,
           Null = 9, EIGHTSTONE = 10)
NAMED_ENUM(SummonType, int, Summon = 0, Synthesis = 1, Redraw = 2)
NAMED_ENUM(FakeType, int, Yes = 0, No = 1)
NAMED_ENUM(GoodsType_Shop, int, Coin = 0, Gold = 1, Silver = 2, Sangpyeongtongbo = 3, None = 4, Itme = 5,
           Mapaepiece = 6, Mileage = 7)

// Whatever can be drawn, as its picture, its name and its grade show it anywhere.
struct Card {
  std::string name, picture;
  std::string icon;  // in rows and cells
  int grade = 0;
  std::vector<class_SinSuEff> stats;
  bool famous = false;  // who makes it is told about on the older screens
};

// What is asked about a piece that waits, after its name, and what is to be known of it: texts, or their keys.
struct RedrawWords {
  std::string_view keep, keepMore, change, changeMore;
};

// What beasts, transformations, tablets, stones and items answer each in their own way. Whoever shows, counts, combines
// or redraws pieces asks here and knows no table:
//   const CardKind& beasts = cardKind(GachaType::SUHO);
//   if (const auto card = beasts.card(piece)) Text_Name = card->name;
struct CardKind {
  GachaType type = GachaType::Null;
  int redraw = 0;  // its number in redraws and their prices; 0: is never drawn anew
  RedrawWords asks{};
  int sign = 0;         // on the card that opens a draw. Beings have one of their own, and portraits; 0: things
  int announced = 0;    // its number when everybody hears of a rare one
  RewardType pity{};    // whose count of failed syntheses is its own; 0: none
  enum_UICon screen{};  // where the player keeps them
  const char* frames = "Sinsu_Grade";  // the pictures behind its icons, with the grade's number
  std::optional<Card> (*card)(int piece) = [](int) -> std::optional<Card> { return {}; };  // none: no table knows it
  std::vector<int> (*all)() = [] { return std::vector<int>(); };                           // in the table's order
  int (*held)(int piece) = [](int) { return 0; };  // how many copies the player has
  // So many more copies, or fewer. One that he hadn't had is marked as new.
  void (*change)(int piece, int copies) = [](int, int) {};
  void (*redrawWaits)(bool waits) = [](bool) {};  // marks the way to them

  int grade(int piece) const {
    const auto its = card(piece);
    return its ? its->grade : 0;
  }
};
const CardKind& cardKind(GachaType type);  // of one without pieces: one that knows none
const CardKind* redrawnAs(int number);     // none: there is no such kind of redraws
constexpr int keptAtOnce = 3;              // what is of a higher grade waits to be kept or drawn anew

std::string colored(const Card& card);  // its name in its grade's colour
