#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/content/ContentPackage.h"

// A sound by name: OGG (Vorbis or Opus) or WAV, an asset of kind "sound" or a file.
struct AudioClip {
  std::string name;
  float length = 1;      // seconds; that of a missing one too
  bool missing = false;  // plays silently for its length
  std::string bytes;
};
using Clip = std::shared_ptr<const AudioClip>;

namespace Sounds {
// Never none. What is found nowhere is logged once, and looked for again when a package or folder comes.
Clip clip(std::string_view name);
bool has(std::string_view name);

void addPackage(Package package);
void addFolder(std::string folder);  // "Sound_UI_Open.ogg"
void forgetAll();                    // packages, folders and clips

// From here on sounds are heard; before, and where there is no device, all else goes on the same.
bool open();
void close();

void pause(bool pause);  // all sound; nothing comes to its end meanwhile
bool paused();
double time();  // game time without the pauses

void notePlayed(const std::string& name);
std::vector<std::string> played();  // names of the newest thousand, oldest first
void forgetPlayed();
}  // namespace Sounds
