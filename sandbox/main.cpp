#include <iostream>

#include "sandbox/http/HttpServer.h"

// Serves a folder of content packages until the input ends.
int main(int argc, char** argv) {
  if (argc != 2) {
    std::cerr << "sandbox FOLDER\n";
    return 2;
  }
  HttpServer server;
  server.serveFiles("/content", argv[1]);
  std::cout << server.address("/content") << std::endl;
  std::cin.ignore(std::numeric_limits<std::streamsize>::max());
}
