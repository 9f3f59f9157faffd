#include "sandbox/art/film/Score.h"

#include "sandbox/art/sound/Noises.h"
#include "sandbox/art/sound/Piece.h"

namespace {
constexpr float bar = 1.2f;

void meeting(Piece& piece, Chance& chance) {
  constexpr float strikes = 6.42f;
  piece.play(geomungo, "l,1 l,1 l,1 l,1 l,1 l,1 l,1 l,1 l,1 l,1 d1 l,1 | l,1 l,1 d1 l,1 -8",
             {.bar = 4, .octave = -1, .level = 0.55f, .side = -0.1f});
  piece.drums("B.....b..b..B.b.bbBbBbBb", {.bar = 4, .level = 1.2f, .far = 0.5f});
  piece.sound(whoosh(0.35f, 700, 4200, 1.6f, chance), strikes - 0.24f, 0.9f, 0, 0.4f);
  Wave steel = strike(blade, 1720, 1, chance);
  add(steel, strike(blade, 2610, 0.8f, chance), 0.012f, 0.8f);
  piece.sound(steel, strikes, 0.85f, 0.1f, 1.3f);
  piece.sound(thud(66, 0.5f, 0.5f, chance), strikes + 0.01f, 0.9f, 0, 0.5f);
  piece.sound(thud(52, 0.6f, 1, chance), strikes + 1.5f, 0.55f, -0.2f, 0.4f);  // somebody falls
}
void name(Piece& piece, Chance& chance) {
  piece.sound(whoosh(0.5f, 420, 1900, 0.9f, chance), 8.42f, 1.0f, -0.2f, 0.3f);  // the brush
  piece.drums("J...........", {.bar = 7, .level = 0.5f, .far = 0.9f});
  piece.drums("B...........", {.bar = 7, .level = 1.4f, .far = 0.6f});
  piece.play(gayageum, "-4 m3 s3 l2 | -1 d'3 r'3 m'5~", {.bar = 7, .level = 0.95f, .side = -0.1f, .far = 0.6f});
  piece.drums("B.......b...B.......b...B...........", {.bar = 9, .level = 1.2f, .far = 0.6f});
  piece.drums("J...........", {.bar = 9, .level = 0.45f, .side = 0.2f, .far = 0.9f});
  piece.play(daegeum, "l'4 s'2 m'6~ | r'3 m'3 d'6~ | l12~", {.bar = 9, .level = 1, .side = 0.2f, .far = 0.8f});
  piece.play(gayageum, "l,2 m2 l2 d'2 m'4 | d,2 s,2 d2 m2 s4 | l,2 m2 l2 d'2 m'4",
             {.bar = 9, .level = 0.75f, .side = -0.3f, .far = 0.5f});
  piece.play(geomungo, "l,12 | d12 | l,12", {.bar = 9, .octave = -1, .level = 0.8f, .side = 0.1f});
}
}  // namespace

Stereo openingScore(float seconds) {
  Piece piece(501, 262,
              {12, bar, 15});  // longer than the film: what still rings at its end isn't heard at its beginning
  Chance chance(502);
  Wave air = wind(8.6f, 430, chance);
  fadeEnds(air, 0.8f, 0.3f);
  piece.sound(air, 0, 0.16f, 0, 0.1f);
  piece.drums("O...........", {.level = 0.3f, .side = -0.4f, .far = 0.9f});
  piece.play(gayageum, "l,2 m2 l2 d'2 m'4 | d,2 s,2 d2 m2 s4 | l,2 m2 l2 d'2 r'4 | s,2 r2 s2 l2 r'4",
             {.level = 0.6f, .side = -0.25f, .far = 0.5f});
  piece.play(daegeum, "-4 m8/~ | s4 l8~ | d'6 l2 s4 | m12~", {.level = 0.95f, .side = 0.2f, .far = 0.9f});
  for (const float at : {2.3f, 3.4f}) piece.sound(bird(chance), at, 0.05f, 0.5f, 0.8f);
  meeting(piece, chance);
  name(piece, chance);
  Stereo all = piece.finish(2.2f);
  for (Wave* side : {&all.left, &all.right}) {
    side->resize(samplesOf(seconds));
    fadeEnds(*side, 0.02f, 0.7f);
  }
  return all;
}

Stereo downloadScore() {
  Piece piece(511, 294, {12, 3, 2});
  Chance chance(512);
  piece.sound(around(bubbles(7, 5, 500, 1500, chance), 1), 0, 0.03f, 0.2f, 0.2f);
  piece.play(gayageum, "l,2 m2 l2 d'2 m'4 | d,2 s,2 d2 m2 r4", {.level = 0.8f, .side = -0.1f, .far = 0.6f});
  piece.play(gayageum, "-6 l'6~ | -6 s'6~", {.level = 0.35f, .side = 0.3f, .far = 0.9f});
  piece.play(daegeum, "-1 m10~ -1 | -1 r10~ -1", {.octave = -1, .level = 0.5f, .side = 0.2f, .far = 1});
  piece.play(geomungo, "l,12 | d12", {.octave = -1, .level = 0.4f, .far = 0.6f});
  piece.sound(around(wind(8, 300, chance), 2), 0, 0.08f, 0, 0);
  piece.drums("o...........", {.bar = 1, .level = 0.12f, .side = 0.5f, .far = 0.9f});
  return piece.finish(2.6f);
}
