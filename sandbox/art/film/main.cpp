// Paints the sample content's films, once for each build:   film_content FOLDER
#include <filesystem>
#include <fstream>
#include <future>
#include <iostream>

#include "sandbox/art/film/Theora.h"

int main(int argc, char** argv) try {
  if (argc != 2) return 2;
  const std::filesystem::path folder = argv[1];
  std::filesystem::create_directories(folder);
  const auto write = [&](const char* name, Film (*film)()) {
    std::ofstream file(folder / name, std::ios::binary);
    if (!(file << toTheora(film())).flush()) throw std::runtime_error(std::string("can't write ") + name);
  };
  auto other = std::async(std::launch::async, write, "Download.ogv", &download);
  write("Opening.ogv", &opening);
  other.get();
} catch (const std::exception& e) {
  std::cerr << e.what() << '\n';
  return 1;
}
