#pragma once
#include <cmath>
#include <cstdint>
#include <vector>

// Sounds as numbers: one channel, from -1 to 1.
constexpr float sampleRate = 48000, pi = 3.14159265f;
using Wave = std::vector<float>;
struct Stereo {
  Wave left, right;
};

inline size_t samplesOf(float seconds) { return seconds > 0 ? size_t(seconds * sampleRate) : 0; }
inline float fromDecibels(float decibels) { return std::pow(10.f, decibels / 20); }

// The same seed always gives the same sound.
class Chance {
 public:
  explicit Chance(uint32_t seed) : state_(seed * 2654435761u | 1) {}
  float noise() {  // -1 to 1
    state_ ^= state_ << 13, state_ ^= state_ >> 17, state_ ^= state_ << 5;
    return float(int32_t(state_)) / 2147483648.f;
  }
  float between(float low, float high) { return low + (high - low) * (noise() + 1) / 2; }

 private:
  uint32_t state_;
};

// Low, band and high part of a sound; the pitch may change as it goes.
class Filter {
 public:
  Filter(float hz, float sharpness) { tune(hz, sharpness); }
  void tune(float hz, float sharpness);
  void hear(float sample);
  float low = 0, band = 0, high = 0;

 private:
  float damping_ = 1, a1_ = 0, a2_ = 0, a3_ = 0, first_ = 0, second_ = 0;
};

void add(Wave& to, const Wave& sound, float at, float level = 1);  // grows as needed
void scale(Wave& sound, float level);
void fadeEnds(Wave& sound, float in, float out);  // seconds
void dropBelow(Wave& sound, float hz);
void dropAbove(Wave& sound, float hz);

// As loud as people find it: their ears weigh pitches differently, and a phone plays no low ones.
Wave asHeard(const Wave& sound, float lowestHz = 38.135f);
float loudestMoment(const Wave& sound);         // of a tenth of a second on a phone, in decibels below full
float loudness(const Stereo& music);            // of all of it but its pauses, in LUFS
void holdBelow(Stereo& music, float loudest);   // softens peaks; the end goes over into the beginning
Stereo room(const Wave& sound, float seconds);  // what the walls give back of a sound that goes round and round
