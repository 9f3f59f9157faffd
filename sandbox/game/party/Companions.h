#pragma once
#include "sandbox/game/Player.h"

// A few characters whom the operator plays: they walk about, chat, and can be friends and partners.
namespace sandbox {

struct Companion {
  Character who;
  Cell home;
  int map = 0;
  Number leader = 0;  // whom it follows, or nobody
  bool away = false;  // signed out
};
Companion* companion(World& world, Number unique);  // none: a real player
bool isOfOtherServer(World& world, Number unique);  // nobody's partner or friend here
bool isHere(World& world, Number unique);           // a player or a companion, and signed in
void settle(Field& field);                          // those who live there
void accompany(Person& body, Companion& its);       // a moment of its life
void comeAlong(Player& leader);                     // those who follow him and are elsewhere, at once

}  // namespace sandbox
