// Plays the sample content's sounds into files, once for each build:   play_content FOLDER
#include <atomic>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iostream>
#include <sstream>
#include <thread>

#include "sandbox/art/sound/Effects.h"
#include "sandbox/art/sound/Music.h"
#include "sandbox/art/sound/Opus.h"

namespace {
constexpr int musicRate = 32000, effectRate = 28000;  // bits a second

void write(const std::filesystem::path& folder, std::string_view names, const std::string& bytes) {
  std::istringstream each{std::string(names)};
  for (std::string name; each >> name;) {
    std::ofstream file(folder / (name + ".ogg"), std::ios::binary);
    if (!(file << bytes).flush()) throw std::runtime_error("can't write " + name);
  }
}
}  // namespace

int main(int argc, char** argv) {
  if (argc != 2) return 2;
  const std::filesystem::path folder = argv[1];
  std::filesystem::create_directories(folder);
  std::vector<std::function<void()>> work;  // the long ones first
  for (const Music& music : sampleMusic)
    work.push_back([&] {
      const Stereo piece = music.make();
      write(folder, music.names, toOpus({&piece.left, &piece.right}, musicRate, true));
    });
  for (const Effect& effect : sampleEffects)
    work.push_back([&] {
      const Wave sound = finished(effect);
      write(folder, effect.names, toOpus({&sound}, effectRate, effect.goesOn));
    });

  std::atomic<size_t> next = 0;
  std::atomic<bool> failed = false;
  const auto play = [&] {
    for (size_t i; (i = next++) < work.size();) try {
        work[i]();
      } catch (const std::exception& e) {
        std::cerr << e.what() << '\n';
        failed = true;
      }
  };
  std::vector<std::jthread> players;
  for (unsigned i = 1; i < std::thread::hardware_concurrency(); ++i) players.emplace_back(play);
  play();
  players.clear();
  return failed;
}
