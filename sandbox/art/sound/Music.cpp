#include "sandbox/art/sound/Music.h"

#include "sandbox/art/sound/Noises.h"
#include "sandbox/art/sound/Piece.h"

namespace {
using Part = Piece::Part;

// Morning over the mountains: the flute tells the tale that the strings began.
constexpr const char *dawnBegins = "s,4 d2 r2 m4 s8~ m2 r2 | d4 r2 m2 r8~ d2 l,2 s,4",
                     *dawn =
                         "s8/ l4 d'8~ l2 s2 | m6 s2 r12~ -4 | m6 s2 l8~ s4 m4 | r6 m2 d12~ -4 |"
                         "d'8 r'4 m'8~ r'2 d'2 | l6 d'2 s12~ -4 | l4 s4 m4 s4 m4 r4 | m4 r4 d12~ -4",
                     *dawnBelow =
                         "d2 s2 d'2 m'2 s'4 m'2 d'2 s2 d'2 m'4 | s,2 r2 s2 l2 r'4 l2 s2 r2 s2 r'4 |"
                         "l,2 m2 l2 d'2 m'4 d'2 l2 m2 l2 d'4 | d2 s2 d'2 m'2 s'4 m'2 d'2 s2 d'2 m'4 |"
                         "l,2 m2 l2 d'2 m'4 d'2 l2 m2 l2 d'4 | d2 s2 d'2 m'2 s'4 m'2 d'2 s2 d'2 m'4 |"
                         "l,2 m2 l2 d'2 m'4 d'2 l2 m2 l2 d'4 | s,2 r2 s2 l2 r'4 d2 s2 d'2 m'2 d'4";

Stereo login() {
  Piece piece(11, 262, {24, 7.5f, 10});
  Chance chance(12);
  Wave air = wind(77, 420, chance);
  fadeEnds(air, 2, 2);
  piece.sound(air, 0, 0.05f, 0, 0);
  piece.play(gayageum, dawnBegins, {.level = 0.9f, .side = -0.2f, .far = 0.5f});
  piece.play(gayageum, dawnBelow, {.bar = 2, .octave = -1, .level = 0.42f, .side = -0.3f, .far = 0.4f});
  piece.play(daegeum, dawn, {.bar = 2, .level = 1, .side = 0.2f, .far = 0.7f});
  piece.play(geomungo, "d16 s,8 | s,16 r8 | l,16 m8 | d16 s,8 | l,16 m8 | d16 s,8 | l,16 m8 | s,12 d12",
             {.bar = 2, .octave = -1, .level = 0.6f, .side = 0.1f});
  piece.drums("b...............b.......", {.bar = 2, .times = 8, .level = 1, .far = 0.6f});
  piece.drums("J.......................", {.bar = 2, .level = 0.16f, .side = 0.3f, .far = 0.8f});
  piece.drums("J.......................", {.bar = 6, .level = 0.2f, .side = 0.3f, .far = 0.8f});
  piece.drums("O.......................", {.level = 0.22f, .side = -0.4f, .far = 0.9f});
  return piece.finish(2.4f);
}

// The same tale by the strings alone, for the one who is about to enter it. It begins softly: it is heard while the
// content comes, too, and whoever has it all is soon at the login, with music of its own.
Stereo newcomer() {
  Piece piece(21, 294, {24, 6.4f, 10});
  piece.play(gayageum, dawnBegins, {.level = 0.9f, .side = 0.1f, .far = 0.5f});
  piece.play(gayageum, dawn, {.bar = 2, .level = 0.85f, .side = 0.15f, .far = 0.5f});
  piece.play(gayageum, dawnBelow, {.bar = 2, .octave = -1, .level = 0.5f, .side = -0.35f, .far = 0.4f});
  piece.drums("o.............o.........", {.times = 10, .level = 0.2f, .side = 0.6f, .far = 0.8f});
  Stereo all = piece.finish(2);
  for (Wave* side : {&all.left, &all.right}) fadeEnds(*side, 2.5f, 1);
  return all;
}

// A market day, in the rhythm that people walk and dance to.
Stereo town() {
  constexpr const char *first = "m2 s1 l3 s2 m1 r3 | d2 r1 m2 r1 d2 l,1 s,3 | l,2 d1 r3 m2 s1 m3 | r2 m1 r2 d1 d6~",
                       *again =
                           "m2 s1 l3 d'2 l1 s3 | m2 s1 m2 r1 d2 l,1 s,3 | l,2 d1 r2 m1 s2 m1 r3 | m2 r1 d2 l,1 d6~",
                       *high = "s2 l1 d'3/ d'2 r'1 d'3 | l2 d'1 l2 s1 m3 s3 | l2 s1 m2 s1 l2 s1 m3 | r2 m1 s2 m1 r6~",
                       *song =
                           "s6 l3 d'3 | r'9~ d'2 l1 | d'3 l3 s6~ | m3 s3 r6~ |"
                           "m6 s3 l3 | d'6~ l3 s3 | m2 s1 l2 s1 m2 r1 d3 | r3 m3 d6~",
                       *below = "d6 s,3 d3 | d6 s,6 | l,6 d3 l,3 | s,6 d6",
                       *belowSong =
                           "d,2 s,1 d2 m1 s2 m1 d3 | s,2 r1 s2 r1 l2 s1 r3 | d,2 s,1 d2 m1 s2 m1 d3 |"
                           "s,2 r1 s2 r1 m2 r1 s,3 | l,2 m1 l2 m1 s2 m1 l,3 | d,2 s,1 d2 m1 s2 m1 d3 |"
                           "l,2 m1 l2 m1 d2 m1 l,3 | s,2 r1 s2 r1 d6";
  Piece piece(31, 294, {12, 2.6f, 28});  // as the effects: rewards ring here above all
  const auto melody = [&](const char* notes, int bar) {
    piece.play(gayageum, notes, {.bar = bar, .level = 0.85f, .side = -0.15f, .far = 0.3f});
  };
  melody(first, 0), melody(again, 4), melody(high, 8), melody(again, 12), melody(first, 24);
  piece.play(gayageum, below, {.times = 4, .octave = -1, .level = 0.6f, .side = 0.25f});
  piece.play(gayageum, below, {.bar = 24, .octave = -1, .level = 0.6f, .side = 0.25f});
  piece.play(gayageum, belowSong, {.bar = 16, .level = 0.45f, .side = -0.25f});
  piece.play(daegeum, high, {.bar = 8, .level = 0.5f, .side = 0.3f, .far = 0.6f});
  piece.play(daegeum, song, {.bar = 16, .level = 1, .side = 0.25f, .far = 0.5f});
  piece.drums("D.gK.rK.gK.r", {.bar = 4, .times = 23, .level = 0.75f, .side = 0.1f, .far = 0.25f});
  piece.drums("K.....K.....", {.times = 4, .level = 0.8f, .side = 0.1f});
  piece.drums("......w.....", {.bar = 8, .times = 8, .level = 0.9f, .side = -0.5f, .far = 0.4f});
  return piece.finish(1.3f);
}

// A long way under a wide sky.
Stereo field() {
  constexpr const char *far = "d6 r3 | m6~ s3 | l3 s3 m3 | s9~ | l3 d'3 l3 | s3 m3 r3 | m2 r1 d3 l,3 | d9~",
                       *near =
                           "m2 s1 m2 r1 d3 | r2 m1 r2 d1 l,3 | d2 r1 m3 s3 | m9~ |"
                           "s2 l1 s2 m1 r3 | m2 s1 m2 r1 d3 | l,2 d1 r2 m1 r3 | d9~",
                       *wide = "s3 d'3 r'3 | m'6~ r'3 | d'3 r'3 l3 | s9~ | l3 d'3 l3 | s3 l3 m3 | r3 m3 s3 | r9~",
                       *home = "d6 r3 | m6 s3 | l3 d'3 l3 | s9~ | m3 s3 m3 | r2 m1 r3 d3 | l,3 s,3 l,3 | d9~",
                       *steps = "d3 s2 d'1 s3 | l,3 m2 l1 m3 | s,3 r2 s1 r3 | d3 s2 d'1 s3";
  Piece piece(41, 294, {9, 2.1f, 32});
  Chance chance(42);
  Wave air = wind(69, 500, chance);
  fadeEnds(air, 1.8f, 1.8f);
  piece.sound(air, 0, 0.03f, 0, 0);
  for (float at = 3; at < 66; at += chance.between(5, 11))
    piece.sound(bird(chance), at, chance.between(0.008f, 0.02f), chance.between(-0.9f, 0.9f), 1);
  piece.play(daegeum, far, {.level = 0.95f, .side = 0.2f, .far = 0.7f});
  piece.play(gayageum, near, {.bar = 8, .level = 0.8f, .side = -0.1f, .far = 0.4f});
  piece.play(daegeum, wide, {.bar = 16, .level = 0.95f, .side = 0.2f, .far = 0.7f});
  piece.play(daegeum, home, {.bar = 24, .level = 0.85f, .side = 0.2f, .far = 0.7f});
  piece.play(gayageum, home, {.bar = 24, .level = 0.55f, .side = -0.15f, .far = 0.4f});
  piece.play(gayageum, steps, {.times = 8, .octave = -1, .level = 0.5f, .side = -0.3f});
  piece.drums("D..D.tKt.", {.bar = 8, .times = 24, .level = 0.65f, .side = 0.15f, .far = 0.4f});
  piece.drums("b........", {.times = 8, .level = 1, .far = 0.5f});
  return piece.finish(1.9f);
}

// Hardly music: something breathes down there.
Stereo cave() {
  Piece piece(51, 185, {12, 8, 9});
  Chance chance(52);
  Wave air = wind(74, 170, chance);
  fadeEnds(air, 2, 2);
  piece.sound(air, 0, 0.16f, 0, 0.2f);
  for (float at = 1; at < 71; at += chance.between(1.2f, 5))
    piece.sound(bubbles(0.05f, 1, 700, 1900, chance), at, chance.between(0.03f, 0.09f), chance.between(-0.8f, 0.8f),
                2.5f);
  piece.play(geomungo,
             "l,6~ m,3 s,3 | l,9~ -3 | d4\\ l,4 s,4 | m,9~ -3 | l,4 d4 r4 | m9~ -3 | r4 d2 l,6~ | s,3 l,9~ | l,12~",
             {.level = 0.75f, .side = -0.15f, .far = 0.6f});
  piece.play(daegeum, "-12 | -3 l9~/ | -12 | -3 m5 s4\\ | -12 | -3 d'4 l5~ | -12 | m4 r2 l,6~ | -12",
             {.level = 0.55f, .side = 0.35f, .far = 1.3f});
  for (int bar : {0, 4}) piece.drums("O...........", {.bar = bar, .level = 0.25f, .side = 0.4f, .far = 0.9f});
  for (int bar : {2, 6}) piece.drums("J...........", {.bar = bar, .level = 0.18f, .side = -0.4f, .far = 0.9f});
  piece.drums("b.b.........", {.bar = 1, .times = 8, .level = 1.1f, .far = 0.8f});
  return piece.finish(3.2f);
}

Stereo fight() {
  constexpr const char
      *riff = "l,2 l,1 d2 l,1 m2 r1 d3 | l,2 l,1 d2 r1 m2 s1 m3 | r2 r1 m2 r1 d2 l,1 s,3 | l,2 s,1 l,2 d1 l,6",
      *answer = "m2 m1 s2 m1 r2 d1 l,3 | d2 d1 r2 d1 l,2 s,1 l,3 | m2 s1 l2 s1 m2 r1 m3 | r2 d1 l,2 s,1 l,6",
      *cry =
          "l,3 m6~ s3 | l9~ s2 m1 | s3 m3 r3 m3 | l,9~ -3 |"
          "d3 r3 m3 s3 | l6~ d'3 l3 | s2 l1 s2 m1 r2 m1 d3 | l,9~ -3",
      *rain = "l,1 m1 l1 m1 d'1 l1 m1 l1 m1 d1 m1 d1 | l,1 m1 l1 m1 s1 l1 m1 r1 m1 d1 r1 d1";
  Piece piece(61, 147, {12, 1.75f, 36});
  for (int bar = 0; bar < 36; bar += 4)
    piece.play(geomungo, bar % 12 == 8 ? answer : riff, {.bar = bar, .level = 0.6f, .side = -0.1f, .far = 0.15f});
  piece.play(gayageum, riff, {.times = 2, .octave = 1, .level = 0.4f, .side = 0.3f});
  piece.play(gayageum, rain, {.bar = 16, .times = 8, .octave = 1, .level = 0.4f, .side = 0.3f});
  piece.play(taepyeongso, cry, {.bar = 8, .octave = 1, .level = 0.5f, .side = 0.2f, .far = 0.8f});
  piece.play(daegeum, cry, {.bar = 16, .octave = 1, .level = 1, .side = -0.2f, .far = 0.6f});
  piece.play(taepyeongso, cry, {.bar = 24, .octave = 1, .level = 0.5f, .side = 0.2f, .far = 0.8f});
  piece.drums("B..b.bB.xb.b", {.times = 36, .level = 1.1f, .far = 0.2f});
  piece.drums("D..D..D.tK.t", {.bar = 4, .times = 28, .level = 0.75f, .side = 0.25f, .far = 0.2f});
  piece.drums("G..q.qG..q.q", {.bar = 8, .times = 8, .level = 0.2f, .side = -0.35f, .far = 0.4f});
  piece.drums("G..q.qG..q.q", {.bar = 24, .times = 12, .level = 0.2f, .side = -0.35f, .far = 0.4f});
  for (int bar = 0; bar < 36; bar += 4)
    piece.drums("J...........", {.bar = bar, .level = 0.14f, .side = 0.3f, .far = 0.6f});
  return piece.finish(1.2f);
}

// An army on the march before the walls.
Stereo siege() {
  constexpr const char* march =
      "d6 r3 m3 | s6~ l3 s3 | m3 s3 r6~ | d9~ -3 | m6 s3 l3 | d'6~ l3 s3 | l3 s3 m3 r3 | d9~ -3";
  Piece piece(71, 175, {12, 6, 12});
  piece.play(nabal, "s,9/ -3 | s,3 s,9/", {.level = 0.42f, .side = -0.3f, .far = 0.9f});
  piece.play(nabal, "s,9/ -3 | s,3 s,9/", {.bar = 10, .level = 0.42f, .side = -0.3f, .far = 0.9f});
  piece.play(taepyeongso, march, {.bar = 2, .octave = 1, .level = 0.45f, .side = 0.2f, .far = 0.8f});
  piece.play(daegeum, march, {.bar = 2, .octave = 1, .level = 0.6f, .side = -0.2f, .far = 0.6f});
  piece.play(geomungo, "d3 d3 s,3 d3 | d3 d3 s,3 d3 | s,3 s,3 r3 s,3 | d3 d3 s,3 d3",
             {.bar = 2, .times = 2, .level = 0.7f});
  piece.drums("B..b..B.b.b.", {.times = 12, .level = 1.1f, .far = 0.4f});
  piece.drums("K..t..K.rK.t", {.bar = 2, .times = 8, .level = 0.9f, .side = 0.3f, .far = 0.3f});
  piece.drums("G..q..G..q.q", {.bar = 2, .times = 8, .level = 0.2f, .side = -0.4f, .far = 0.5f});
  for (int bar = 0; bar < 12; bar += 2)
    piece.drums("J...........", {.bar = bar, .level = 0.2f, .side = 0.35f, .far = 0.7f});
  return piece.finish(1.8f);
}

Stereo death() {
  Piece piece(81, 220, {12, 9, 4});
  Chance chance(82);
  Wave air = wind(38, 300, chance);
  fadeEnds(air, 2, 2);
  piece.sound(air, 0, 0.12f, 0, 0);
  piece.play(daegeum, "l7/~ s2 m3 | s3 l7~ -2 | d'4\\ l4~ s4 | m3 r3 l,6~", {.level = 0.8f, .side = 0.1f, .far = 0.9f});
  piece.play(geomungo, "l,12~ | l,8 m,4 | d6 l,6 | m,6 l,6~", {.level = 0.5f, .side = -0.2f, .far = 0.6f});
  for (int bar : {0, 2}) piece.drums("O...........", {.bar = bar, .level = 0.25f, .side = -0.3f, .far = 0.8f});
  return piece.finish(2.8f);
}

// While hammer or fate decide.
Stereo tension() {
  Piece piece(91, 196, {12, 2, 4});
  piece.play(geomungo, "l,1 l,1 l,1 l,1 l,1 l,1 l,1 l,1 l,1 d2 l,1", {.times = 4, .level = 0.4f, .side = -0.1f});
  piece.play(gayageum, "l,3 m3 l3 m3 | d3 m3 l3 m3 | r3 m3 l3 m3 | m3 s3 l3 s3",
             {.octave = 1, .level = 0.5f, .side = 0.2f, .far = 0.6f});
  piece.drums("B.b...B.b...", {.times = 4, .level = 1, .far = 0.3f});
  piece.drums("....t.t.t.rt", {.times = 4, .level = 0.9f, .side = 0.3f, .far = 0.3f});
  return piece.finish(1.5f);
}

Stereo luck() {
  Piece piece(101, 330, {12, 2, 12});
  constexpr const char* tune = "d2 m1 s2 m1 l2 s1 m3 | s2 l1 d'2 l1 s2 m1 r3 | m2 s1 l2 s1 d'2 l1 s3 | m2 r1 m2 s1 d6~";
  piece.play(gayageum, tune, {.times = 3, .level = 0.75f, .side = -0.1f, .far = 0.4f});
  piece.play(gayageum, "d6 s,6 | l,6 m6 | s,6 r6 | d6 s,6", {.times = 3, .octave = -1, .level = 0.55f, .side = 0.2f});
  piece.play(daegeum, tune, {.bar = 4, .level = 0.55f, .side = 0.3f, .far = 0.6f});
  piece.drums("D..K.tK.tK.t", {.times = 12, .level = 0.7f, .side = 0.1f});
  piece.drums("o.....o.....", {.times = 12, .level = 0.2f, .side = -0.5f, .far = 0.8f});
  return piece.finish(1.4f);
}
}  // namespace

const std::vector<Music> sampleMusic{
    {"BGM_Login", login},         {"BGM_Town", town},
    {"BGM_Field", field},         {"BGM_Cave", cave},
    {"bgm_53_original", fight},   {"bgm_24_original", siege},
    {"BundleDown_BGM", newcomer}, {"BGM_Vovadu_Dead", death},
    {"Sound_Gacha_BGM", luck},    {"Sound_Rein_BGM Vovadu_M_Enchant ItemUpgrade_Rolling3", tension}};
