#include <iostream>
#include <random>

#include "sandbox/game/GameServer.h"
#include "sandbox/game/World.h"
#include "sandbox/web/WebOperator.h"

// Plays the whole operator on this machine until its input ends: web service, content and game server.
// Writes the settings of a client that plays here.
int main(int argc, char** argv) {
  if (argc != 2) {
    std::cerr << "sandbox SETTINGS_FILE\n";
    return 2;
  }
  GameServer game;
  game.with([](GameServer::World& world) {  // no two alike: devices remember characters by their numbers
    world.chance.seed(std::random_device{}());
    world.lastUnique += 1000 * (std::random_device{}() % 1'000'000);
    return 0;
  });
  WebOperator web;
  web.gameServer("127.0.0.1", game.port());
  if (!web.settings().write(argv[1])) return 1;
  std::cin.ignore(std::numeric_limits<std::streamsize>::max());
}
