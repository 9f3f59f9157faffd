#pragma once
#include <array>
#include <span>

#include "sandbox/art/sound/Wave.h"

// What the left hand does to a string, or the lips to a flute: half of the music is in it. In semitones and seconds.
struct Bend {
  float from = 0, fromTime = 0.1f;       // begins off the note and reaches it in this time
  float shake = 0.15f, shakeAt = 0.25f;  // how far it trembles, and from when
  float to = 0;                          // leaves the note at its end

  float at(float time, float length) const;
};

struct StringKind {
  float ring;                                  // seconds until the note is gone
  float dullness;                              // how much faster its high partials go
  float place;                                 // where it is plucked, as a part of its length
  float knock;                                 // of the finger or the stick
  std::span<const std::array<float, 3>> body;  // what the wood answers: pitch, sharpness, level
};
extern const StringKind gayageum, geomungo;
Wave pluck(const StringKind& kind, float hz, float seconds, float force, const Bend& bend, Chance& chance);

struct PipeKind {
  std::array<float, 10> partials;
  float breath;  // noise of the air
  float buzz;    // of the reed or the flute's thin skin, when blown hard
  float attack;  // seconds
};
extern const PipeKind daegeum, taepyeongso, nabal;
Wave blow(const PipeKind& kind, float hz, float seconds, float force, const Bend& bend, Chance& chance);

// Skins, metal and wood sound in a few pitches of their own, each with its own end.
struct Partial {
  float pitch, level, seconds;
};
struct StruckKind {
  std::span<const Partial> partials;
  float slide;    // semitones that the pitch has to go at first
  float hit;      // noise of the stick
  float hitTone;  // its pitch
};
Wave strike(const StruckKind& kind, float hz, float force, Chance& chance);
extern const StruckKind buk, rim, drumLow, drumHigh, jing, kkwaenggwari, dampedGong, woodBlock, templeBell, eavesBell,
    blade, coin, anvil;
