#pragma once
#include <string>

// What an older screen is for. Some of it is closed on the server where all servers meet.
enum class ServerControl {
  AlarmType,
  NetworkLoadOff,
  NotUse_1,
  NotUse_2,
  CashShop,
  Skill,
  Quest,
  Mission,
  ItemMake,
  Exchange,
  EightStone,
  Friend,
  Dogam,
  Munpa,
  Castle,
  Dungeon,
  KillingBook,
  Attend,
  Mail,
  Event,
  Restore,
  ItemUpgrade,
  NpcShop_Etc,
  Warehouse,
  SkillShop,
  Rank,
  SinSu,
  SinSuQuick,
  Alliance,
  Block,
  NotUse_30,
  NotUse_31,
  Relic
};

// What the older screens open with. Each tells the player why it refuses.
namespace older {
constexpr int firstVillage = 21;                              // the main quest that leads there
constexpr int marketLevel = 50;                               // the player's, from which on he may trade
constexpr int shopLevel = 10;                                 // and buy for diamonds
bool ServerControl_Under_Maintenance(ServerControl control);  // refused here
bool TutorialQuestCheck();                                    // he has come to the first village
bool LevelLimitUICheck(int level);                            // he has this level
bool mainQuestReached(int quest, const char* refusal = "아직 열수없습니다.");  // he has taken it on, or is past it
bool worksOnThisMap();  // neither in a quiz nor in the training cave
bool exiled();          // he is where nobody acts by himself; this one says nothing

// Says why not, in a dialog; the log hears his answer under this name.
void refuse(const std::string& text, const char* answered);
}  // namespace older
