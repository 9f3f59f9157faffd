#include <iostream>

#include "sandbox/game/GameServer.h"
#include "sandbox/web/WebOperator.h"

namespace {
void untilInputEnds() { std::cin.ignore(std::numeric_limits<std::streamsize>::max()); }

void serveFolder(const char* folder) {
  HttpServer server;
  server.serveFiles("/content", folder);
  std::cout << server.address("/content") << std::endl;
  untilInputEnds();
}

// Web service, content and game server. Says where the client asks for the version.
void serveGame() {
  GameServer game;
  WebOperator web;
  web.gameServer("127.0.0.1", game.port());
  std::cout << web.settings().versionAddress << std::endl;
  untilInputEnds();
}
}  // namespace

// sandbox          the whole operator, until the input ends
// sandbox FOLDER   only a folder of content packages
int main(int argc, char** argv) { argc > 1 ? serveFolder(argv[1]) : serveGame(); }
