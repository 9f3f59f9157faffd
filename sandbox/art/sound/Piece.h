#pragma once
#include <map>
#include <string_view>
#include <utility>

#include "sandbox/art/sound/Instruments.h"

// A piece of music that begins again where it ends: what still rings at the end is heard at the beginning.
//
// Melodies are written with the letters of do re mi sol la, "'" for the octave above and "," for that below, and the
// length in cells: "d3 r1 m2 -3 | s,6~". "~" trembles widely, "/" comes from below, "\" falls off at the end.
// Drums have a letter for each cell (Piece::stroke).
class Piece {
 public:
  struct Time {
    int cells;      // of a bar
    float seconds;  // of a bar
    int bars;
  };
  struct Part {
    int bar = 0, times = 1;
    float octave = 0, level = 1, side = 0, far = 0.3f;  // far: how much of it comes from the walls
  };
  Piece(uint32_t seed, float hzOfDo, Time time)
      : chance_(seed), do_(hzOfDo), time_(time), dry_{Wave(samples()), Wave(samples())}, toRoom_(samples()) {}

  void play(const StringKind& kind, std::string_view notes, Part part);
  void play(const PipeKind& kind, std::string_view notes, Part part);
  void drums(std::string_view strokes, Part part);
  void sound(const Wave& sound, float at, float level, float side, float far);  // anything else, at a second

  Stereo finish(float roomSeconds);

 private:
  struct Note {
    float at, seconds, hz, force;
    bool light;  // between the beats
    Bend bend;
  };
  size_t samples() const { return samplesOf(time_.seconds * float(time_.bars)); }
  std::vector<Note> read(std::string_view notes, const Part& part);
  std::vector<Note> repeated(std::vector<Note> notes, int times, float seconds);
  const Wave& stroke(char letter);

  Chance chance_;
  float do_;
  Time time_;
  Stereo dry_;
  Wave toRoom_;
  std::map<std::pair<char, int>, Wave> strokes_;
};
