#pragma once
#include "core/Beasts.h"
#include "core/PlayData.h"
#include "core/Settings.h"
#include "features/draws/Kinds.h"
#include "startup/definitions/ModelManage.h"
#include "ui/badges/GrowthBadges.h"

// What tells guardian beasts and transformations apart. Their screens are one, and ask here.
struct CompanionKind {
  GachaType type{};
  enum_SinsungType number{};  // in messages
  ContentsPower power{};
  SettingField hidden;           // set: the player doesn't want to see it on the map
  int charm = 0;                 // the item whose count shows
  int guide = 0;                 // its page
  std::vector<RewardType> pity;  // the counts of failed syntheses
  const char *call, *sendAway;   // the button's names
  const char* none;              // an effect without one
  const char* lacks = nullptr;   // the key of the calling one's name for a piece that he lacks
  bool filterTakesAll = false;   // pieces without a way to attack pass each filter
  bool filterRings = false;      // also when the list opens
  bool tellsOfNone = false;      // where a list of pieces is empty
  bool comparesInUse = false;    // also the one in use, with itself
  bool specialGlows = false;     // in the book, as rare ones do

  struct Traits {
    int attack = 0, jobs = -1;  // jobs: who may use it, by bits; -1: everybody
    MODEL_TYPE modelType{};
    std::string model;
  };
  Traits (*traits)(int piece);
  struct Entry {  // of the book: who has all of these gains the stats
    int index = 0, grade = 0;
    std::string name;
    std::vector<int> pieces;
    OrderedMap<int, int> stats;
  };
  std::vector<Entry> (*book)();
  const std::vector<int>& (*attained)();  // its entries
  bool (*bookHasEvent)();
  std::string (*bookTitle)();
  int (*inUse)();                                      // 0: none
  int (*worn)();                                       // whose looks it has; 0: its own
  const OrderedMap<int, int>* (*blessing)(int piece);  // the stats given to a held one
  const BadgeManager_New::NewPieces& (*fresh)();
  bool (*redrawWaits)();
  void (*seen)(const BadgeManager_New::NewPieces& pieces);
  void (*use)(int piece, bool ends);
  void (*hide)(bool hides);  // the player's, at once

  const CardKind& cards() const { return cardKind(type); }
  int grade(int piece) const;  // those outside the grades count as 7
};
const CompanionKind& companionKind(GachaType type);

constexpr int everyGrade = -1, specialGrade = 7;
