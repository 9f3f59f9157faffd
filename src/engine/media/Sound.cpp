#include "engine/media/Sound.h"

#include <fstream>

#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/media/Voices.h"

namespace {
constexpr size_t remembered = 1000;

struct Shelf {
  std::vector<Package> packages;
  std::vector<std::string> folders;
  OrderedMap<std::string, Clip> clips;
  std::deque<std::string> played;
  bool paused = false;
  double pausedAt = 0, pauses = 0;
};
Shelf& shelf() {
  static auto* one = new Shelf;
  return *one;
}

uint64_t littleEndian(std::string_view bytes, size_t at, size_t count) {
  uint64_t value = 0;
  for (size_t i = 0; i < count && at + i < bytes.size(); ++i) value |= uint64_t(uint8_t(bytes[at + i])) << 8 * i;
  return value;
}

// Seconds, read from the file's own account of itself, so that it is known without a device; 0 when it says nothing.
double lengthOfWav(std::string_view bytes) {
  uint64_t perSecond = 0;
  for (size_t at = 12; at + 8 <= bytes.size();) {
    const uint64_t size = littleEndian(bytes, at + 4, 4);
    if (bytes.substr(at, 4) == "fmt ") perSecond = littleEndian(bytes, at + 16, 4);
    if (bytes.substr(at, 4) == "data")
      return perSecond ? double(std::min<uint64_t>(size, bytes.size())) / double(perSecond) : 0;
    at += 8 + size + size % 2;
  }
  return 0;
}
double lengthOfOgg(std::string_view bytes) {
  const std::string_view first = bytes.substr(0, 200);
  const uint64_t end = littleEndian(bytes, bytes.rfind("OggS") + 6, 8);
  if (const size_t opus = first.find("OpusHead"); opus != first.npos)  // begins with some samples that nobody hears
    return double(end - std::min(end, littleEndian(bytes, opus + 10, 2))) / 48000;
  const size_t vorbis = first.find("\x01vorbis");
  const uint64_t rate = vorbis == first.npos ? 0 : littleEndian(bytes, vorbis + 12, 4);
  return rate ? double(end) / double(rate) : 0;
}
double lengthOf(std::string_view bytes) {
  constexpr double longest = 3600;
  const double seconds = startsWith(bytes, "RIFF")   ? lengthOfWav(bytes)
                         : startsWith(bytes, "OggS") ? lengthOfOgg(bytes)
                                                     : 0;
  return std::min(seconds, longest);
}

std::string read(const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  return {std::istreambuf_iterator<char>(file), {}};
}

std::string findBytes(const std::string& name) {
  for (const Package& package : shelf().packages)
    if (const Asset* asset = package->find(name, "sound")) return package->read(*asset);
  if (name.find('/') != name.npos || name.find('\\') != name.npos) return {};  // names, not paths
  for (const std::string& folder : shelf().folders)
    for (const char* kind : {".ogg", ".wav"})
      if (std::string bytes = read(folder + "/" + name + kind); !bytes.empty()) return bytes;
  return {};
}

void lookAgainForMissingOnes() {
  shelf().clips.eraseIf([](const std::string&, const Clip& clip) { return clip->missing; });
}
}  // namespace

Clip Sounds::clip(std::string_view name) {
  const std::string key(name);
  if (const Clip* known = shelf().clips.find(key)) return *known;
  AudioClip clip{.name = key, .bytes = findBytes(key)};
  const double seconds = lengthOf(clip.bytes);
  clip.missing = seconds <= 0;
  const bool contentCame = !shelf().packages.empty() || !shelf().folders.empty();
  if (!clip.missing)
    clip.length = float(seconds);
  else if (contentCame)
    Log::warning("sound {} is {}", name, clip.bytes.empty() ? "missing" : "damaged");
  return shelf().clips[key] = std::make_shared<const AudioClip>(std::move(clip));
}
bool Sounds::has(std::string_view name) {
  const Clip* known = shelf().clips.find(std::string(name));
  return known ? !(*known)->missing : lengthOf(findBytes(std::string(name))) > 0;
}

void Sounds::addPackage(Package package) {
  if (!package) return;
  shelf().packages.push_back(std::move(package));
  lookAgainForMissingOnes();
}
void Sounds::addFolder(std::string folder) {
  shelf().folders.push_back(std::move(folder));
  lookAgainForMissingOnes();
}
void Sounds::forgetAll() {
  shelf().packages.clear();
  shelf().folders.clear();
  shelf().clips.clear();
}

void Sounds::pause(bool pause) {
  Shelf& s = shelf();
  if (s.paused == pause) return;
  if (pause)
    s.pausedAt = Clock::gameTime();
  else
    s.pauses += Clock::gameTime() - s.pausedAt;
  s.paused = pause;
  Voices::pauseAll(pause);
}
bool Sounds::paused() { return shelf().paused; }
double Sounds::time() { return (shelf().paused ? shelf().pausedAt : Clock::gameTime()) - shelf().pauses; }

void Sounds::notePlayed(const std::string& name) {
  shelf().played.push_back(name);
  if (shelf().played.size() > remembered) shelf().played.pop_front();
}
std::vector<std::string> Sounds::played() { return {shelf().played.begin(), shelf().played.end()}; }
void Sounds::forgetPlayed() { shelf().played.clear(); }
