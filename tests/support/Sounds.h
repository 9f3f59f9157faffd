#pragma once
#include "engine/content/ContentPackage.h"
#include "engine/media/AudioSource.h"
#include "engine/scene/Scenes.h"

// Sounds of a given length, without anything to be heard.
inline std::string silence(float seconds) {
  const uint32_t size = uint32_t(8000 * seconds), whole = size + 36;
  const auto number = [](uint32_t n, int bytes) {
    return std::string(reinterpret_cast<const char*>(&n), size_t(bytes));
  };
  return "RIFF" + number(whole, 4) + "WAVEfmt " + number(16, 4) + number(1, 2) + number(1, 2) + number(8000, 4) +
         number(8000, 4) + number(1, 2) + number(8, 2) + "data" + number(size, 4) + std::string(size, '\x80');
}
inline Package soundPackage(const std::vector<std::pair<std::string, float>>& clips) {
  std::vector<Asset> all;
  for (const auto& [name, seconds] : clips) all.push_back({name, "sound", silence(seconds)});
  return ContentPackage::open(ContentPackage::pack(all));
}

// How loud a clip plays just now, by all who play it; 0: nobody does.
inline float loudness(std::string_view clip) {
  float all = 0;
  for (AudioSource* one : Scenes::all<AudioSource>())
    if (one->playing() && one->clip()->name == clip) all += one->volume();
  return all;
}
