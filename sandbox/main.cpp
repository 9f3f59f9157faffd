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
  game.with([](GameServer::World& world) { return world.chance.seed(std::random_device{}()), 0; });  // no two alike
  WebOperator web;
  web.gameServer("127.0.0.1", game.port());
  if (!web.settings().write(argv[1])) return 1;
  std::cin.ignore(std::numeric_limits<std::streamsize>::max());
}
