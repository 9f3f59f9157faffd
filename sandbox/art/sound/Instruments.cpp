#include "sandbox/art/sound/Instruments.h"

#include <algorithm>
#include <utility>

float Bend::at(float time, float length) const {
  float semitones = 0;
  if (from != 0 && time < fromTime) semitones += from * (1 + std::cos(pi * time / fromTime)) / 2;
  if (time > shakeAt) {
    const float shaking = time - shakeAt;
    semitones += shake * std::min(1.f, shaking * 4) * std::sin(2 * pi * (4.4f + shaking * 0.12f) * shaking);
  }
  const float leaving = std::min(0.35f, length / 2);
  if (to != 0 && time > length - leaving)
    semitones += to * (1 - std::cos(pi * (time - length + leaving) / leaving)) / 2;
  return semitones;
}

// --- strings

namespace {
constexpr std::array<float, 3> paulownia[]{{185, 3, 0.5f}, {410, 3, 0.45f}, {980, 2, 0.2f}};
constexpr std::array<float, 3> hollow[]{{105, 3, 0.6f}, {240, 3, 0.5f}, {620, 2, 0.3f}};

float readBack(const Wave& line, size_t now, float delay) {  // a curve through four samples
  const size_t mask = line.size() - 1, whole = size_t(delay), i = now + line.size() - whole - 1;
  const float t = 1 - (delay - float(whole));
  const float a = line[(i - 1) & mask], b = line[i & mask], c = line[(i + 1) & mask], d = line[(i + 2) & mask];
  return b + t * (0.5f * (c - a) + t * (a - 2.5f * b + 2 * c - 0.5f * d + t * (1.5f * (b - c) + 0.5f * (d - a))));
}

// The string's shape when the finger lets it go, softened: harder means brighter.
Wave released(float period, float place, float force, Chance& chance) {
  Wave shape(size_t(period * 1.6f) + 40);
  const float softness = 1 - std::exp(-2 * pi * (1800 + 5000 * force) / sampleRate);  // a finger has no edges
  float once = 0, twice = 0, sum = 0;
  for (size_t i = 0; i < shape.size(); ++i) {
    const float at = float(i) / period;
    const float pushed = at >= 1 ? 0 : at < place ? 1 - place : -place;
    once += softness * (pushed + (at < 1 ? 0.12f * chance.noise() : 0) - once);
    twice += softness * (once - twice);
    sum += twice;
    shape[i] = twice;
  }
  for (float& sample : shape) sample -= sum / float(shape.size());  // nothing pushes it to one side
  return shape;
}

// What runs along the string comes back at the bridge, each time a little weaker and duller.
void swing(Wave& out, const StringKind& kind, float hz, float force, const Bend& bend, Chance& chance) {
  const float octaves = std::log2(hz / 220);
  const float kept = std::pow(10.f, -3 / (hz * kind.ring * std::exp2(-0.45f * octaves)));
  const float c = 355 * kind.dullness / hz, dull = (2 * c + 1 - std::sqrt(4 * c + 1)) / (2 * c);
  const float turn = 2 * pi * hz / sampleRate;
  const float late = std::atan2(dull * std::sin(turn), 1 - dull * std::cos(turn)) / turn;
  const Wave shape = released(sampleRate / hz, kind.place, force, chance);
  Wave line(4096);
  float soft = 0, period = sampleRate / hz;
  const float length = float(out.size()) / sampleRate;
  for (size_t i = 0; i < out.size(); ++i) {
    if (i % 32 == 0) period = sampleRate / (hz * std::exp2(bend.at(float(i) / sampleRate, length) / 12));
    const float back = readBack(line, i, period - late);
    soft = (1 - dull) * back + dull * soft;
    const float now = kept * soft + (i < shape.size() ? shape[i] : 0);
    line[i & (line.size() - 1)] = now;
    out[i] += now;
  }
}
}  // namespace

const StringKind gayageum{2.6f, 1, 0.17f, 0.10f, paulownia}, geomungo{2.4f, 1.4f, 0.11f, 0.45f, hollow};

Wave pluck(const StringKind& kind, float hz, float seconds, float force, const Bend& bend, Chance& chance) {
  Wave sound(samplesOf(seconds));
  swing(sound, kind, hz, force, bend, chance);
  swing(sound, kind, hz * 1.0007f, force * 0.7f, bend, chance);  // it swings up and down as well as sideways
  Wave dry = sound;
  for (const auto& [pitch, sharpness, level] : kind.body) {
    Filter wood(pitch, sharpness);
    for (size_t i = 0; i < sound.size(); ++i) wood.hear(dry[i]), sound[i] += level * wood.band / sharpness;
  }
  Filter touch(kind.knock > 0.3f ? 1100 : 2300, 1.2f);
  for (size_t i = 0; i < std::min(sound.size(), samplesOf(0.03f)); ++i) {
    touch.hear(chance.noise() * std::exp(-float(i) / 200));
    sound[i] += kind.knock * force * touch.band;
  }
  dropBelow(sound, hz * 0.6f);  // no thump under the note
  scale(sound, 0.5f * force);
  fadeEnds(sound, 0, 0.06f);
  return sound;
}

// --- pipes

const PipeKind daegeum{{1, 0.42f, 0.2f, 0.09f, 0.05f, 0.02f}, 0.16f, 0.10f, 0.07f};
const PipeKind taepyeongso{{0.5f, 0.8f, 1, 0.75f, 0.5f, 0.4f, 0.25f, 0.16f, 0.1f, 0.06f}, 0.03f, 0.05f, 0.03f};
const PipeKind nabal{{1, 0.8f, 0.6f, 0.42f, 0.28f, 0.17f, 0.1f, 0.05f}, 0.03f, 0.02f, 0.12f};

Wave blow(const PipeKind& kind, float hz, float seconds, float force, const Bend& bend, Chance& chance) {
  Wave sound(samplesOf(seconds));
  Filter air(hz, 6), skin(3200, 0.8f);
  const float release = std::min(0.14f, seconds * 0.3f);
  float turn = 0, step = 0, semitones = 0;
  for (size_t i = 0; i < sound.size(); ++i) {
    const float time = float(i) / sampleRate;
    if (i % 32 == 0) {
      semitones = bend.at(time, seconds);
      step = 2 * pi * hz * std::exp2(semitones / 12) / sampleRate;
    }
    const float swell = (0.82f + 0.18f * std::sin(pi * time / seconds)) * (1 + 0.3f * semitones);
    const float pressure = std::min({1.f, time / kind.attack, (seconds - time) / release}) * swell;
    turn += step;
    if (turn > 2 * pi) turn -= 2 * pi;
    const float twice = 2 * std::cos(turn);
    float before = 0, partial = std::sin(turn), tone = 0, open = 1;
    for (float level : kind.partials) {  // each next sine out of the two before; high ones need breath
      tone += level * open * partial;
      open *= 0.55f + 0.45f * pressure * force;
      before = std::exchange(partial, twice * partial - before);
    }
    air.hear(chance.noise());
    skin.hear(std::tanh(5 * tone * pressure));
    sound[i] = pressure * (tone * 0.4f + kind.breath * (air.band * 0.25f + 0.02f * air.high) +
                           kind.buzz * force * pressure * skin.band);
  }
  scale(sound, force * 0.6f);
  return sound;
}

// --- skins, metal, wood

namespace {
// A phone's speaker hardly has the lowest pitch of a drum: those above it must carry the stroke.
constexpr Partial barrel[]{{1, 1, 0.55f},        {1.59f, 0.75f, 0.32f}, {2.14f, 0.6f, 0.24f},
                           {2.65f, 0.4f, 0.18f}, {3.5f, 0.3f, 0.13f},   {4.9f, 0.2f, 0.09f}};
constexpr Partial edge[]{{1, 0.7f, 0.12f}, {1.7f, 0.6f, 0.08f}, {2.9f, 0.4f, 0.06f}, {4.3f, 0.2f, 0.04f}};
constexpr Partial thick[]{
    {1, 1, 0.42f}, {1.52f, 0.7f, 0.26f}, {2.2f, 0.5f, 0.17f}, {3.1f, 0.3f, 0.11f}, {4.3f, 0.18f, 0.07f}};
constexpr Partial thin[]{
    {1, 0.8f, 0.16f}, {1.6f, 0.7f, 0.12f}, {2.3f, 0.5f, 0.1f}, {3.2f, 0.4f, 0.07f}, {4.4f, 0.25f, 0.05f}};
// Each pair of neighbours beats: that is the gong's wave.
constexpr Partial wideGong[]{{1, 1, 6},
                             {1.006f, 0.7f, 5.5f},
                             {2.03f, 0.5f, 4},
                             {2.045f, 0.4f, 3.5f},
                             {2.94f, 0.25f, 2.6f},
                             {3.87f, 0.16f, 1.8f},
                             {4.9f, 0.1f, 1.2f},
                             {6.3f, 0.06f, 0.8f}};
constexpr Partial smallGong[]{{1, 0.7f, 0.9f},      {1.012f, 0.5f, 0.8f}, {1.83f, 0.6f, 0.7f}, {2.71f, 0.5f, 0.5f},
                              {3.66f, 0.35f, 0.4f}, {4.82f, 0.25f, 0.3f}, {6.1f, 0.15f, 0.2f}};
constexpr Partial heldGong[]{{1, 0.8f, 0.12f}, {1.83f, 0.7f, 0.1f}, {2.71f, 0.5f, 0.08f}, {3.66f, 0.3f, 0.06f}};
constexpr Partial hardWood[]{{1, 1, 0.09f}, {2.57f, 0.5f, 0.05f}, {4.1f, 0.25f, 0.03f}};
constexpr Partial castBell[]{{0.5f, 0.9f, 9},      {0.5035f, 0.7f, 9},  {1, 0.8f, 5},      {1.004f, 0.5f, 5},
                             {1.21f, 0.35f, 3.5f}, {1.51f, 0.3f, 2.5f}, {2.02f, 0.35f, 2}, {2.73f, 0.2f, 1.2f},
                             {3.6f, 0.12f, 0.7f},  {4.7f, 0.08f, 0.4f}};
constexpr Partial tinyBell[]{{1, 1, 1.4f}, {1.003f, 0.5f, 1.4f}, {2.76f, 0.4f, 0.7f}, {5.4f, 0.2f, 0.3f}};
constexpr Partial steel[]{{1, 1, 0.9f}, {1.004f, 0.6f, 0.8f}, {2.756f, 0.7f, 0.6f}, {5.404f, 0.4f, 0.35f}};
constexpr Partial brass[]{{1, 0.8f, 0.22f}, {1.58f, 0.6f, 0.18f}, {2.31f, 0.35f, 0.1f}};
constexpr Partial iron[]{
    {1, 0.8f, 0.5f}, {1.47f, 0.6f, 0.4f}, {2.09f, 0.6f, 0.35f}, {2.56f, 0.4f, 0.2f}, {3.4f, 0.3f, 0.12f}};
}  // namespace

const StruckKind buk{barrel, 3, 0.6f, 700}, rim{edge, 0, 0.6f, 1400}, drumLow{thick, 2, 0.4f, 550},
    drumHigh{thin, 0.8f, 0.6f, 2200}, jing{wideGong, -0.7f, 0.12f, 300}, kkwaenggwari{smallGong, -0.3f, 0.3f, 3000},
    dampedGong{heldGong, 0, 0.4f, 2500}, woodBlock{hardWood, 0.3f, 0.3f, 1800}, templeBell{castBell, 0, 0.1f, 400},
    eavesBell{tinyBell, 0, 0.03f, 5000}, blade{steel, 0, 0.15f, 5000}, coin{brass, 0, 0.1f, 6000},
    anvil{iron, 0.2f, 0.4f, 2500};

Wave strike(const StruckKind& kind, float hz, float force, Chance& chance) {
  float longest = 0;
  for (const Partial& one : kind.partials) longest = std::max(longest, one.seconds);
  Wave sound(samplesOf(longest));
  std::vector<double> turned(sound.size());  // how far a partial of pitch 1 has come by then
  double turn = 0;
  for (size_t i = 0; i < turned.size(); ++i) {
    turned[i] = turn;
    turn += 2 * double(pi * hz / sampleRate * std::exp2(kind.slide * force / 12 * std::exp(-float(i) / 2450)));
  }
  for (const Partial& one : kind.partials) {
    const float pitch = one.pitch * chance.between(0.998f, 1.002f), begin = chance.between(0, 0.6f);
    if (pitch * hz > sampleRate * 0.45f) continue;
    const float level = one.level * std::pow(force, 0.5f + 0.3f * one.pitch), fade = -6.9f / one.seconds / sampleRate;
    for (size_t i = 0; i < sound.size(); ++i)
      sound[i] += level * std::exp(fade * float(i)) * float(std::sin(double(pitch) * turned[i] + double(begin)));
  }
  Filter stick(kind.hitTone, 0.9f);
  for (size_t i = 0; i < std::min(sound.size(), samplesOf(0.04f)); ++i) {
    stick.hear(chance.noise() * std::exp(-float(i) / 260));
    sound[i] += 2 * kind.hit * force * stick.band;
  }
  scale(sound, 0.4f);
  fadeEnds(sound, 0.0008f, std::min(0.3f, longest / 4));
  return sound;
}
