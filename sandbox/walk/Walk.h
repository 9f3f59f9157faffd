#pragma once
#include <vector>

#include "devtools/Finger.h"
#include "engine/scene/Scenes.h"
#include "engine/world/TileMap.h"

class Clickable;
enum class enum_UICon;

// A newcomer's way through the game, as his finger would play it. Each step has a name, which is told on the standard
// output, and leaves a picture. The first one that fails ends the walk and says why.
class Walk {
 public:
  struct Settings {
    std::string pictures{};  // a folder; none are saved while it is empty
    bool inWindow = false;   // every frame is drawn where the engine draws, else those alone that are saved
    std::string name{};      // of the new character; empty: one that nobody has
    int job = 3;
  };
  // `frame` lets the game go on for so many seconds. The engine runs and shows the first scene already.
  Walk(std::function<void()> frame, double frameLength, Settings settings);
  ~Walk();

  using Part = void (Walk::*)();
  int play(const std::vector<Part>& parts);  // gives the program's exit code

  // --- the parts, in their order
  void arrive();    // from the first screen through sign-in, servers and the making of a character to the first map
  void begin();     // what the story asks first
  void village();   // look around, talk, buy, equip
  void mountain();  // travel, fight, pick up, learn, drink
  void windows();   // all that the menu offers
  void company();   // chat, and who else is there
  void smith();     // makes what he wears better
  void dungeon();   // goes in with others, fells its boss, comes out
  void guild();     // joins one, and founds his own
  void market();    // buys of another player
  void duel();      // hunts somebody who is wanted
  void siege();     // a war for the castle, from the declaration to its end
  void season();    // what events and passes have for him
  void comeBack();  // sign out and in again: all is as it was
  static const std::vector<Part> wholeWay;

  const std::string& doing() const { return doing_; }  // the present step

 private:
  void step(const std::string& name, const std::function<void()>& call);
  void picture(const std::string& name) const;

  // --- what several parts do
  void listen(const std::string& toWhat);  // a talk, to its end
  void answerYes();                        // to a question of any kind
  void arriveAt(int map);
  static bool inReach(const Clickable& one);
  static Ref<Clickable> nearest(int kind);  // that he can touch; may be none
  void tapOn(const Clickable& one);
  void walkOn();                     // some tiles, over free ground
  void walkTo(Cell goal, int near);  // as near as so many tiles
  Clickable& person(int index);      // the nearest one; waits until he is in sight
  void attack(int kind);             // until the first blow
  void followGuide(const std::string& name, const std::function<bool()>& met);  // taps where the tutorial points
  void goOnWithQuest();                                                         // by its row on the main screen
  void takeQuest(int quest);
  void followQuest(int map);                 // to where its goal is
  void claimQuest(const std::string& name);  // a step of its own
  void say(const std::string& words);        // in the chat, which stays open
  void order(const std::string& words);      // of the operator, as "/GM"
  void openFromMenu(enum_UICon key);
  void leave(enum_UICon key);  // by the device's button
  void useFromBag(int item);   // by a second tap on it
  template <class Row>
  Row& row(const std::string& what, const std::function<bool(const Row&)>& is) {  // waits until it is in sight
    Row* found = nullptr;
    finger_.wait(what, [&] {
      for (Row* one : Scenes::all<Row>(false))
        if (is(*one) && Finger::free(one->object())) return found = one, true;
      return false;
    });
    return *found;
  }

  Settings settings_;
  Finger finger_;
  int step_ = 0;
  std::string doing_;
  std::vector<std::string> failures_;
  int listener_ = 0;
};
