#include "sandbox/art/sound/Effects.h"

#include <algorithm>

#include "sandbox/art/sound/Instruments.h"
#include "sandbox/art/sound/Noises.h"

namespace {
struct Layer {
  Wave sound;
  float at = 0, level = 1;
};
Wave mix(std::initializer_list<Layer> layers) {
  Wave all;
  for (const Layer& layer : layers) add(all, layer.sound, layer.at, layer.level);
  return all;
}
Wave cut(Wave sound, float seconds) {
  if (sound.size() > samplesOf(seconds)) sound.resize(samplesOf(seconds));
  fadeEnds(sound, 0, seconds * 0.6f);
  return sound;
}

// The notes that everything here is tuned to; 0 is the middle one, five make an octave.
float tone(int step) {
  constexpr float semitones[]{0, 2, 4, 7, 9};
  const int octave = step >= 0 ? step / 5 : -((4 - step) / 5);
  return 294 * std::exp2(float(octave) + semitones[step - octave * 5] / 12);
}
Wave string(int step, float seconds, float force, Chance& c, Bend bend = {.shake = 0}) {
  return pluck(gayageum, tone(step), seconds, force, bend, c);
}
// One string after the other, as a thumb runs over them.
Wave run(int from, int to, float gap, float ring, Chance& c) {
  Wave all;
  const int way = to > from ? 1 : -1;
  for (int i = 0; i <= std::abs(to - from); ++i)
    add(all, string(from + way * i, ring, 0.5f + 0.05f * float(i), c), gap * float(i));
  return all;
}
Wave chimes(int from, int count, float gap, Chance& c) {
  Wave all;
  for (int i = 0; i < count; ++i) add(all, strike(eavesBell, tone(from + i) * 2, 0.5f, c), gap * float(i), 0.7f);
  return all;
}
Wave coins(int count, Chance& c) {
  Wave all;
  for (int i = 0; i < count; ++i)
    add(all, strike(coin, c.between(3300, 5600), 0.5f, c), 0.055f * float(i) * c.between(0.7f, 1.4f),
        c.between(0.5f, 1));
  return all;
}
Wave paper(float seconds, Chance& c) {
  return mix({{grains(seconds, 260, 1800, 6500, 0.0025f, c)}, {whoosh(seconds, 2600, 3800, 0.8f, c), 0, 0.5f}});
}

// --- touches: short, dry and soft, for they are heard a thousand times a day

Wave click(Chance& c) { return cut(strike(woodBlock, 980, 0.35f, c), 0.07f); }
Wave point(Chance& c) { return cut(strike(woodBlock, 1350, 0.25f, c), 0.05f); }
Wave check(Chance& c) {
  return cut(mix({{strike(woodBlock, 1150, 0.35f, c)}, {string(7, 0.2f, 0.3f, c), 0, 0.5f}}), 0.16f);
}
Wave open(Chance& c) { return cut(mix({{string(3, 0.28f, 0.4f, c)}, {string(5, 0.22f, 0.45f, c), 0.055f}}), 0.28f); }
Wave close(Chance& c) { return cut(mix({{string(5, 0.25f, 0.4f, c)}, {string(3, 0.2f, 0.35f, c), 0.055f}}), 0.25f); }
Wave window(Chance& c) { return cut(mix({{paper(0.16f, c), 0, 0.6f}, {string(3, 0.2f, 0.4f, c), 0.06f}}), 0.28f); }
Wave fullWindow(Chance& c) {
  return cut(
      mix({{thud(95, 0.25f, 0.2f, c), 0, 0.4f}, {string(0, 0.28f, 0.5f, c)}, {string(3, 0.24f, 0.5f, c), 0.04f}}),
      0.29f);
}
Wave confirm(Chance& c) {
  return cut(mix({{strike(woodBlock, 760, 0.45f, c)}, {string(5, 0.26f, 0.5f, c), 0.02f}}), 0.28f);
}
Wave cancel(Chance& c) {
  return cut(mix({{strike(woodBlock, 700, 0.35f, c)}, {strike(woodBlock, 520, 0.3f, c), 0.07f}}), 0.18f);
}
Wave refusal(Chance& c) {
  return cut(mix({{strike(rim, 340, 0.5f, c)},
                  {strike(drumLow, 170, 0.4f, c), 0, 0.2f},
                  {strike(rim, 285, 0.5f, c), 0.11f},
                  {strike(drumLow, 145, 0.4f, c), 0.11f, 0.2f}}),
             0.29f);
}
Wave slotted(Chance& c) {
  return cut(mix({{strike(rim, 900, 0.4f, c)}, {strike(woodBlock, 1500, 0.3f, c), 0.03f}}), 0.12f);
}
Wave bag(Chance& c) {
  return cut(mix({{grains(0.26f, 140, 500, 2200, 0.006f, c)}, {strike(coin, 3900, 0.3f, c), 0.12f, 0.25f}}), 0.29f);
}
Wave stamp(Chance& c) {
  return cut(mix({{thud(130, 0.2f, 0.7f, c), 0, 0.7f}, {strike(woodBlock, 460, 0.5f, c), 0.004f}}), 0.25f);
}
Wave skillPage(Chance& c) {
  return cut(mix({{paper(0.14f, c), 0, 0.7f}, {strike(eavesBell, 2350, 0.3f, c), 0.05f, 0.35f}}), 0.29f);
}

// --- things

Wave equip(Chance& c) {
  return mix({{grains(0.14f, 160, 500, 1800, 0.006f, c), 0, 0.7f},
              {cut(strike(blade, 1900, 0.4f, c), 0.25f), 0.09f, 0.5f},
              {strike(rim, 640, 0.5f, c), 0.09f}});
}
Wave unequip(Chance& c) {
  return mix({{strike(rim, 520, 0.4f, c)}, {grains(0.18f, 150, 400, 1500, 0.006f, c), 0.03f, 0.8f}});
}
Wave potion(Chance& c) {
  return mix({{strike(woodBlock, 620, 0.4f, c), 0, 0.5f},
              {bubbles(0.42f, 26, 320, 900, c), 0.08f},
              {string(5, 0.5f, 0.3f, c), 0.3f, 0.4f}});
}
Wave charm(Chance& c) {
  return mix({{paper(0.25f, c)}, {whoosh(0.5f, 700, 2600, 1.5f, c), 0.15f}, {chimes(7, 3, 0.07f, c), 0.22f, 0.3f}});
}
Wave loot(Chance& c) {
  return cut(mix({{grains(0.12f, 150, 600, 2400, 0.005f, c), 0, 0.5f}, {coins(2, c), 0.05f, 0.6f}}), 0.38f);
}
Wave purse(Chance& c) { return mix({{coins(9, c)}, {grains(0.3f, 90, 700, 2400, 0.005f, c), 0.05f, 0.3f}}); }
Wave repair(Chance& c) {
  return mix({{strike(anvil, 830, 0.7f, c)},
              {strike(anvil, 836, 0.5f, c), 0.26f, 0.7f},
              {strike(anvil, 828, 0.8f, c), 0.44f}});
}
Wave stoneIn(Chance& c) { return mix({{strike(rim, 1100, 0.5f, c)}, {strike(eavesBell, 1760, 0.4f, c), 0.03f, 0.4f}}); }
Wave stoneOut(Chance& c) {
  return mix({{strike(rim, 900, 0.5f, c)}, {cut(strike(eavesBell, 1320, 0.3f, c), 0.4f), 0.03f, 0.4f}});
}
Wave hammer(Chance& c) { return strike(anvil, 790, 0.9f, c); }
Wave door(Chance& c) {
  return mix({{creak(0.9f, 38, 75, c), 0, 2},
              {thud(85, 0.4f, 0.6f, c), 0.95f, 0.5f},
              {strike(woodBlock, 240, 0.6f, c), 0.95f, 0.6f}});
}

// --- what comes of it

Wave work(Chance& c) {
  return mix({{whoosh(1.1f, 260, 1900, 1.5f, c)},
              {grains(1, 45, 1500, 5000, 0.003f, c), 0, 0.35f},
              {run(-3, 4, 0.12f, 0.5f, c), 0.05f, 0.45f}});
}
Wave success(Chance& c) {
  return mix({{run(0, 5, 0.05f, 1.1f, c)},
              {string(8, 1.2f, 0.6f, c, {.shake = 0.2f}), 0.34f},
              {chimes(5, 3, 0.08f, c), 0.32f, 0.25f}});
}
Wave greatSuccess(Chance& c) {
  return cut(mix({{success(c)},
                  {strike(jing, 196, 0.5f, c), 0.3f, 0.3f},
                  {run(5, 10, 0.06f, 1.1f, c), 0.6f},
                  {chimes(7, 4, 0.09f, c), 0.95f, 0.4f}}),
             2.6f);
}
Wave failure(Chance& c) {
  return mix({{pluck(geomungo, tone(-2), 0.9f, 0.7f, {.shake = 0, .to = -3}, c)},
              {thud(72, 0.35f, 0.3f, c), 0.02f, 0.5f},
              {pluck(geomungo, tone(-4), 0.9f, 0.6f, {.shake = 0.3f, .to = -2}, c), 0.28f}});
}
Wave levelUp(Chance& c) {
  return cut(mix({{strike(buk, 80, 0.9f, c), 0, 0.8f},
                  {run(-2, 8, 0.045f, 1.2f, c), 0.05f},
                  {strike(kkwaenggwari, 640, 0.5f, c), 0.5f, 0.25f},
                  {strike(jing, 147, 0.7f, c), 0.5f, 0.4f},
                  {blow(daegeum, tone(5), 1.4f, 0.9f, {.from = -3, .shake = 0.3f}, c), 0.52f, 0.8f}}),
             2.8f);
}
Wave heal(Chance& c) {
  return mix({{whoosh(0.8f, 500, 1300, 1.2f, c), 0, 0.4f},
              {chimes(3, 5, 0.085f, c), 0.05f, 0.6f},
              {bubbles(0.5f, 12, 700, 1500, c), 0.1f, 0.2f}});
}
Wave learnt(Chance& c) {
  return mix(
      {{paper(0.2f, c), 0, 0.5f}, {run(3, 8, 0.06f, 0.9f, c), 0.1f}, {strike(eavesBell, 2350, 0.4f, c), 0.4f, 0.3f}});
}
Wave summon(Chance& c) {
  return cut(mix({{strike(templeBell, 880, 0.7f, c), 0, 0.25f},
                  {whoosh(1.2f, 260, 1700, 1.3f, c), 0, 1.2f},
                  {growl(85, 0.7f, 4, c), 0.35f, 0.4f}}),
             2.6f);
}
Wave reward(Chance& c) {
  return mix({{strike(woodBlock, 800, 0.4f, c), 0, 0.5f},
              {string(3, 1, 0.6f, c)},
              {string(5, 1, 0.6f, c), 0.12f},
              {string(8, 1.2f, 0.7f, c), 0.24f}});
}
Wave mark(Chance& c) { return mix({{string(5, 0.5f, 0.5f, c)}, {string(7, 0.6f, 0.5f, c), 0.09f}}); }
Wave markDone(Chance& c) {
  return mix({{string(7, 0.5f, 0.5f, c)}, {string(8, 0.5f, 0.5f, c), 0.08f}, {string(10, 0.7f, 0.5f, c), 0.16f}});
}
Wave leave(Chance& c) { return mix({{whoosh(0.8f, 300, 3200, 2, c)}, {chimes(5, 4, 0.06f, c), 0.25f, 0.2f}}); }
Wave arrive(Chance& c) { return mix({{whoosh(0.7f, 3000, 260, 2, c)}, {thud(80, 0.3f, 0.4f, c), 0.5f, 0.5f}}); }
Wave drawRoll(Chance& c) {
  Wave all;
  for (int i = 0; i < 14; ++i) add(all, strike(drumHigh, 330, 0.25f + 0.03f * float(i), c), 0.07f * float(i));
  return all;
}
// Eleven of them follow one another in little more than a second.
Wave cardTurns(Chance& c) { return mix({{paper(0.12f, c), 0, 0.5f}, {string(7, 0.5f, 0.5f, c), 0.02f}}); }
Wave egg(Chance& c) {
  return mix(
      {{grains(0.3f, 70, 1400, 4200, 0.004f, c)}, {strike(rim, 1300, 0.5f, c), 0.05f}, {success(c), 0.25f, 0.7f}});
}
Wave paperShakes(Chance& c) {
  return mix({{grains(0.6f, 60, 700, 2600, 0.006f, c)}, {whoosh(0.6f, 300, 900, 1, c), 0, 0.5f}});
}
Wave fallen(Chance& c) {
  return cut(mix({{thud(70, 0.6f, 0.6f, c), 0, 0.8f},
                  {strike(jing, 147, 0.7f, c), 0.05f, 0.4f},
                  {blow(daegeum, tone(3), 1.7f, 0.8f, {.from = 2, .fromTime = 0.4f, .shake = 0.35f, .to = -3}, c), 0.3f,
                   1.3f}}),
             3);
}
Wave chosen(Chance& c) { return mix({{strike(buk, 82, 0.7f, c)}, {run(0, 5, 0.04f, 0.9f, c), 0.06f, 0.7f}}); }
Wave gust(Chance& c) { return whoosh(1.4f, 240, 800, 1.1f, c); }
Wave erased(Chance& c) {
  return mix({{paper(0.35f, c)}, {whoosh(0.5f, 1800, 300, 1.5f, c), 0.15f}, {thud(70, 0.3f, 0.2f, c), 0.4f, 0.5f}});
}

// --- the fight: each weapon has its own air, its own edge and its own end

Wave swing(Chance& c) { return whoosh(0.24f, 500, 1900, 1.6f, c); }
Wave swingBack(Chance& c) { return whoosh(0.22f, 1700, 520, 1.6f, c); }
Wave cloth(Chance& c) {
  return mix({{thud(125, 0.16f, 0.9f, c)}, {grains(0.08f, 200, 700, 2400, 0.004f, c), 0, 0.3f}});
}
Wave armour(Chance& c) {
  return mix({{cloth(c)}, {cut(strike(blade, c.between(1250, 1500), 0.5f, c), 0.35f), 0.003f, 0.4f}});
}
Wave sword(Chance& c) { return mix({{swing(c)}, {cut(strike(blade, 2300, 0.3f, c), 0.3f), 0.05f, 0.12f}}); }
Wave bow(Chance& c) {
  return mix({{creak(0.12f, 90, 160, c), 0, 0.15f},
              {cut(pluck(geomungo, 150, 0.3f, 0.8f, {.shake = 0}, c), 0.16f), 0.1f},
              {whoosh(0.26f, 2600, 1100, 2.5f, c), 0.11f, 0.8f}});
}
Wave arrowPast(Chance& c) { return whoosh(0.26f, 2600, 1100, 2.5f, c); }
Wave fan(Chance& c) {
  return mix({{grains(0.07f, 300, 1500, 4000, 0.002f, c), 0, 0.4f}, {whoosh(0.3f, 700, 3000, 1.2f, c), 0.03f}});
}
Wave beads(Chance& c) {
  Wave all = whoosh(0.25f, 300, 900, 1.2f, c);
  for (int i = 0; i < 5; ++i)
    add(all, strike(woodBlock, c.between(850, 1200), 0.35f, c), 0.03f + 0.028f * float(i), 0.35f);
  return all;
}
Wave needle(Chance& c) {
  return mix({{whoosh(0.14f, 2500, 5200, 3, c)}, {cut(strike(blade, 3900, 0.3f, c), 0.2f), 0.02f, 0.25f}});
}
Wave gun(Chance& c) {
  Wave shot = grains(0.5f, 700, 500, 2600, 0.005f, c);
  for (size_t i = 0; i < shot.size(); ++i) shot[i] *= std::exp(-float(i) / 0.1f / sampleRate);
  return mix(
      {{cut(strike(anvil, 1900, 0.3f, c), 0.05f), 0, 0.3f}, {thud(70, 0.4f, 1, c), 0.05f, 0.7f}, {shot, 0.05f, 2.5f}});
}
Wave fist(Chance& c) {
  return mix({{whoosh(0.14f, 350, 900, 1, c)}, {grains(0.05f, 200, 600, 1700, 0.004f, c), 0.04f, 0.3f}});
}

template <Wave (*attack)(Chance&)>
Wave heavy(Chance& c) {
  return mix({{attack(c)}, {whoosh(0.4f, 420, 2400, 1, c), 0, 1.2f}, {thud(75, 0.35f, 0.9f, c), 0.12f, 0.6f}});
}
Wave cutInto(Chance& c) { return mix({{cloth(c)}, {whoosh(0.1f, 3200, 1300, 1.4f, c), 0, 0.8f}}); }
Wave arrowIn(Chance& c) { return mix({{thud(170, 0.12f, 0.7f, c)}, {strike(woodBlock, 430, 0.5f, c), 0, 0.6f}}); }
Wave spellIn(Chance& c) {
  return mix({{thud(90, 0.25f, 0.6f, c)}, {grains(0.3f, 130, 1800, 5500, 0.003f, c), 0.01f, 0.6f}});
}
Wave beadsIn(Chance& c) { return mix({{thud(105, 0.2f, 0.8f, c)}, {strike(woodBlock, 620, 0.5f, c), 0, 0.4f}}); }
Wave needleIn(Chance& c) {
  return mix({{thud(210, 0.08f, 0.5f, c)}, {strike(eavesBell, 2600, 0.2f, c), 0.01f, 0.15f}});
}
Wave shotIn(Chance& c) { return mix({{armour(c)}, {thud(80, 0.2f, 1, c), 0, 0.8f}}); }
Wave fistIn(Chance& c) { return mix({{thud(88, 0.22f, 1, c)}, {strike(rim, 240, 0.6f, c), 0, 0.5f}}); }
Wave spell(Chance& c) {
  return mix({{whoosh(0.55f, 450, 2900, 1.6f, c), 0, 1.3f},
              {thud(80, 0.35f, 0.7f, c), 0.32f, 0.6f},
              {cut(strike(blade, 1500, 0.5f, c), 0.6f), 0.3f, 0.2f}});
}

// --- voices without words, and steps

template <int hz>
Wave person(Chance& c) {
  return mix({{cloth(c)}, {growl(c.between(0.9f * hz, 1.1f * hz), 0.22f, 5, c), 0.02f, 0.6f}});
}
// Both are heard at once: the voice, and the body that reaches the ground after it.
template <int hz>
Wave lastCry(Chance& c) {
  return growl(hz, 0.6f, 9, c);
}
Wave personFalls(Chance& c) {
  return mix({{cloth(c), 0, 0.3f}, {thud(72, 0.35f, 0.9f, c), 0.5f}, {grains(0.2f, 90, 500, 1800, 0.005f, c), 0.52f}});
}
Wave beastBites(Chance& c) { return mix({{growl(95, 0.28f, -3, c)}, {strike(rim, 700, 0.4f, c), 0.2f, 0.3f}}); }
Wave beastHurt(Chance& c) { return mix({{cloth(c)}, {growl(190, 0.2f, 7, c), 0.02f, 0.8f}}); }
Wave beastFalls(Chance& c) { return mix({{growl(130, 0.75f, 14, c)}, {thud(64, 0.4f, 0.9f, c), 0.55f}}); }
Wave step(Chance& c) {
  return mix({{thud(105, 0.08f, 0.5f, c), 0, 0.5f}, {grains(0.1f, 220, 700, 2800, 0.003f, c), 0.012f, 0.7f}});
}
Wave walk(Chance& c) { return mix({{step(c)}, {step(c), 0.48f, 0.85f}}); }
// Whoever runs sounds like this on and on: as long as his picture takes for two steps, or his horse's for a leap.
Wave runs(Chance& c) {
  Wave steps = mix({{step(c)}, {step(c), 0.31f, 0.85f}});
  steps.resize(samplesOf(0.62f));
  return steps;
}
Wave hoof(Chance& c) {
  return mix({{thud(130, 0.06f, 0.3f, c), 0, 0.5f}, {strike(woodBlock, c.between(420, 520), 0.5f, c)}});
}
Wave gallop(Chance& c) {
  Wave hooves = mix({{hoof(c)}, {hoof(c), 0.1f, 0.8f}, {hoof(c), 0.21f}});
  hooves.resize(samplesOf(0.5f));
  return hooves;
}
Wave neigh(Chance& c) {
  Wave voice = growl(520, 0.75f, 8, c);
  for (size_t i = 0; i < voice.size(); ++i) voice[i] *= 0.65f + 0.35f * std::sin(float(i) * 2 * pi * 13 / sampleRate);
  return mix({{voice}, {gallop(c), 0.55f, 0.5f}});
}
Wave dismount(Chance& c) {
  return mix({{grains(0.18f, 130, 500, 1700, 0.006f, c)}, {step(c), 0.2f}, {step(c), 0.28f, 0.7f}});
}
Wave leap(Chance& c) { return whoosh(0.5f, 350, 1300, 1.1f, c); }

Wave newHorse(Chance& c) { return mix({{success(c)}, {neigh(c), 0.5f, 2}}); }

// --- calls that must be heard: nobody speaks here, so horn, drum and gong say it

Wave soon(Chance& c) {
  return mix({{blow(nabal, 294, 1.5f, 0.9f, {.from = -2, .shake = 0.1f}, c)},
              {strike(buk, 98, 0.9f, c), 0, 0.5f},
              {strike(buk, 98, 0.9f, c), 0.75f, 0.5f}});
}
Wave drum(Chance& c) {  // once a second before a battle
  return cut(
      mix({{strike(buk, 98, 1, c), 0, 0.3f}, {strike(drumHigh, 330, 0.9f, c)}, {strike(rim, 470, 0.6f, c), 0, 0.6f}}),
      0.8f);
}
Wave begins(Chance& c) {
  return mix({{strike(jing, 220, 0.9f, c), 0, 0.3f},
              {strike(buk, 98, 1, c), 0, 0.5f},
              {strike(buk, 98, 0.8f, c), 0.3f, 0.5f},
              {strike(buk, 98, 1, c), 0.6f, 0.5f},
              {blow(nabal, 330, 1.6f, 1, {.from = -4, .shake = 0.1f}, c), 0.6f}});
}
Wave alarm(Chance& c) {
  Wave all;
  for (int i = 0; i < 6; ++i) add(all, strike(kkwaenggwari, 610, i % 3 ? 0.45f : 0.7f, c), 0.16f * float(i), 0.6f);
  return all;
}
Wave gateBreaks(Chance& c) {
  return mix({{thud(60, 0.8f, 1.2f, c)},
              {grains(1, 70, 350, 2200, 0.014f, c), 0.03f, 2.2f},
              {creak(0.5f, 60, 25, c), 0.25f, 0.6f},
              {strike(jing, 196, 0.8f, c), 0.2f, 0.3f}});
}
Wave raised(Chance& c) {
  return mix(
      {{blow(nabal, 262, 1.2f, 0.9f, {.from = -5, .fromTime = 0.25f, .shake = 0.1f}, c)}, {drawRoll(c), 0.1f, 0.6f}});
}
Wave greeting(Chance& c) {
  return mix({{strike(eavesBell, 2050, 0.4f, c)},
              {strike(eavesBell, 2480, 0.35f, c), 0.13f, 0.8f},
              {string(3, 0.8f, 0.4f, c), 0.05f, 0.6f}});
}
Wave farewell(Chance& c) {
  return mix({{strike(eavesBell, 2480, 0.35f, c)}, {strike(eavesBell, 2050, 0.3f, c), 0.16f, 0.8f}});
}

// --- around us

Wave fireSmall(Chance& c) {
  Wave fire = grains(5, 14, 900, 4200, 0.003f, c);
  add(fire, wind(5, 260, c), 0, 0.8f);
  return around(fire, 0.5f);
}
Wave fireLarge(Chance& c) {
  Wave fire = grains(6, 34, 500, 3200, 0.005f, c);
  add(fire, wind(6, 260, c), 0, 2.4f);
  return around(fire, 0.6f);
}
Wave breeze(Chance& c) { return around(wind(9, 430, c), 1.5f); }
Wave brook(Chance& c) {
  Wave water = bubbles(7, 90, 380, 1900, c);
  add(water, grains(7, 500, 900, 3800, 0.006f, c), 0, 0.12f);
  return around(water, 0.8f);
}
Wave rain(Chance& c) {
  Wave drops = grains(6, 1400, 1200, 7000, 0.002f, c);
  add(drops, bubbles(6, 16, 1200, 2600, c), 0, 0.2f);
  return around(drops, 0.8f);
}
Wave birds(Chance& c) {
  Wave wood = wind(11, 700, c);
  scale(wood, 0.12f);
  for (float at = 0.3f; at < 8.6f; at += c.between(0.6f, 2)) add(wood, bird(c), at, c.between(0.1f, 0.4f));
  wood.resize(samplesOf(11));
  return around(wood, 1);
}
}  // namespace

const std::vector<Effect> sampleEffects{
    {"Sound_UI_Click", Loudness::Touch, click},
    {"Sound_UI_Point", Loudness::Touch, point},
    {"Sound_UI_Check EFF_QuickSlot_Auto", Loudness::Touch, check},
    {"Sound_UI_Open Sound_UI_Menu Sound_UI_Character_Btn", Loudness::Touch, open},
    {"Sound_UI_Close", Loudness::Touch, close},
    {"Sound_UI_Window", Loudness::Touch, window},
    {"Sound_UI_Fullwindow", Loudness::Touch, fullWindow},
    {"Sound_UI_Confirm Awake_Touch Awake_BeeGyeong_Touch Gotcha_touchcancle_sound_01", Loudness::Touch, confirm},
    {"Sound_UI_Cancle", Loudness::Touch, cancel},
    {"Sound_UI_ErrorMsg", Loudness::Thing, refusal},
    {"EFF_QuickSlot EFF_QucikSlot_Exit", Loudness::Touch, slotted},
    {"Sound_UI_Inven", Loudness::Touch, bag},
    {"Sound_UI_Skill", Loudness::Touch, skillPage},

    {"Sound_UI_stamp Sound_Fortune_Fix", Loudness::Thing, stamp},
    {"Sound_Item_Equip Equip_04", Loudness::Thing, equip},
    {"Sound_Item_Unequip", Loudness::Thing, unequip},
    {"Sound_Item_Use_Potion", Loudness::Thing, potion},
    {"Sound_Item_Use_Charm", Loudness::Thing, charm},
    {"Sound_Looting_Item", Loudness::Thing, loot},
    {"EFF_Sound_Quest_Reward_item_1 EFF_compensation", Loudness::Thing, purse},
    {"Sound_UI_Repair", Loudness::Thing, repair},
    {"Sound_Hammer", Loudness::Thing, hammer},
    {"Sound_Twelve_Equip Eightstone_equip_sound_01 Eightstone_change_sound_01", Loudness::Thing, stoneIn},
    {"Eightstone_remove_sound_01", Loudness::Thing, stoneOut},
    {"EFF_Login_Door Sound_Door", Loudness::Thing, door},
    {"Sound_UI_Char_Delete", Loudness::Thing, erased},
    {"Sound_UI_CharacterSelect", Loudness::Thing, chosen},
    {"Sound_UI_CharacterSelect_Wind", Loudness::Thing, gust},
    {"EFF_Sound_Quest_Icon_1", Loudness::Thing, mark},
    {"EFF_Sound_Quest_Icon_2", Loudness::Thing, markDone},
    {"GotchaPushing_01 GotchaPushing_High_04 GotchaPushing_High_05", Loudness::Thing, drawRoll},
    {"EggPushing_01", Loudness::Thing, paperShakes},
    {"Sound_Gacha_Reward_Final", Loudness::Thing, cardTurns},

    {"Sound_UI_Upgrading Sound_UI_Enchant Sound_UI_Alchemy_Start Sound_SoulFire_Upgrading Gotcha_magicle_sound",
     Loudness::Result, work},
    {"Sound_UI_Success BlowSfx_Arrow Sound_SoulFire_Success Sound_Fortune_Set Sound_Gacha_Reward Gotcha_Open_06 "
     "Gotcha_AfterOpen_04 Awake_Success_1",
     Loudness::Result, success},
    {"Sound_Rein_Success Awake_Awakeing_Success Awake_Success_2 Enhanced_TutorialEnd Sound_Gacha_Final "
     "Gotcha_AfterOpen_18 Gotcha_AfterOpen_20 Gotcha_AfterOpen_23",
     Loudness::Result, greatSuccess},
    {"Sound_UI_MapaeSuccess", Loudness::Result, newHorse},
    {"Suho_Open_01", Loudness::Result, egg},
    {"Sound_UI_Fail Sound_Rein_Fail Sound_SoulFire_Fail Sound_UI_MapaeFail Awake_Awakeing_Not _fail15 "
     "BlowFx_SpColor_Whip",
     Loudness::Result, failure},
    {"EFF_Sound_Levelup", Loudness::Result, levelUp},
    {"EFF_Sound_Skill_up", Loudness::Result, learnt},
    {"EFF_Sound_Quest_Reward", Loudness::Result, reward},
    {"EFF_Sound_Buff Sound_Heal Awake_Flower_Open", Loudness::Result, heal},
    {"EFF_Sound_Summon", Loudness::Result, summon},
    {"EFF_Warp_Start", Loudness::Result, leave},
    {"EFF_Warp_End", Loudness::Result, arrive},
    {"Sound_UI_Dead", Loudness::Result, fallen},

    {"Sound_Attack_1", Loudness::Fight, swing},
    {"Sound_Attack_2", Loudness::Fight, swingBack},
    {"sword", Loudness::Fight, sword},  // of blows that meet nobody
    {"archery", Loudness::Fight, arrowPast},
    {"normal", Loudness::Fight, swing},
    {"ATT_1 EFF_Sword_GoOut_02", Loudness::Fight, sword},
    {"ATT_2 EFF_Archer_GoOut_01", Loudness::Fight, bow},
    {"ATT_3 EFF_Magician_GoOut_01", Loudness::Fight, fan},
    {"ATT_4 EFF_Monk_GoOut_01", Loudness::Fight, beads},
    {"ATT_5 EFF_Doctor_GoOut_01", Loudness::Fight, needle},
    {"ATT_6", Loudness::Fight, gun},
    {"ATT_7", Loudness::Fight, fist},
    {"ATT_CRI_1 Sound_Critical", Loudness::Fight, heavy<sword>},
    {"ATT_CRI_2", Loudness::Fight, heavy<bow>},
    {"ATT_CRI_3 EFF_Magician_GoOut_02", Loudness::Fight, heavy<fan>},
    {"ATT_CRI_4", Loudness::Fight, heavy<beads>},
    {"ATT_CRI_5", Loudness::Fight, heavy<needle>},
    {"ATT_CRI_6", Loudness::Fight, heavy<gun>},
    {"ATT_CRI_7", Loudness::Fight, heavy<fist>},
    {"HIT_1", Loudness::Fight, cutInto},
    {"HIT_2", Loudness::Fight, arrowIn},
    {"HIT_3", Loudness::Fight, spellIn},
    {"HIT_4", Loudness::Fight, beadsIn},
    {"HIT_5", Loudness::Fight, needleIn},
    {"HIT_6", Loudness::Fight, shotIn},
    {"HIT_7", Loudness::Fight, fistIn},
    {"Sound_Skill EFF_Sound_Skill", Loudness::Fight, spell},
    {"Sound_Hit", Loudness::Touch, person<138>},  // at each blow: among three foes a hundred times a minute
    {"Sound_Hit_W", Loudness::Touch, person<245>},
    {"man_die1 man_die2", Loudness::Fight, lastCry<138>},
    {"woman_die1 woman_die2", Loudness::Fight, lastCry<245>},
    {"Sound_Die", Loudness::Fight, personFalls},
    {"Sound_Npc_Attack", Loudness::Fight, beastBites},
    {"Sound_Npc_Hit", Loudness::Fight, beastHurt},
    {"Sound_Npc_Die", Loudness::Fight, beastFalls},

    {"Sound_Walk", Loudness::Step, walk},
    {"Sound_Run Sound_PC_Run", Loudness::Step, runs, true},
    {"Sound_Riding_Run", Loudness::Step, gallop, true},
    {"Sound_Riding_Start", Loudness::Thing, neigh},
    {"Sound_Riding_GetOff", Loudness::Thing, dismount},
    {"Sound_Fly", Loudness::Thing, leap},

    {"Narration_Siege01_Soon", Loudness::Call, soon},
    {"drum1", Loudness::Call, drum},
    {"Narration_Siege02_Start", Loudness::Call, begins},
    {"f_voice_yuwol_30_2", Loudness::Call, gateBreaks},
    {"f_voice_yuwol_27_1 f_voice_yuwol_28_1 f_voice_yuwol_31 f_voice_yuwol_32", Loudness::Call, raised},
    {"Narration_Attacked_02 narration_voice_11", Loudness::Call, alarm},
    {"VOICE_JUMO_1 VOICE_JUMO_2 VOICE_SMITH_1 Voice_Jumo_Hello1 Voice_Jumo_Hello2 Voice_Smith_Hello Voice_Keeper_Hello",
     Loudness::Thing, greeting},
    {"VOICE_JUMO_BYE Voice_Jumo_Bye Voice_Smith_Bye Voice_Keeper_Bye", Loudness::Thing, farewell},

    {"EFF_Login_FireSmall Sound_FireSmall", Loudness::Around, fireSmall, true},
    {"EFF_Login_FireLarge Sound_FireLarge", Loudness::Around, fireLarge, true},
    {"Sound_Wind", Loudness::Around, breeze, true},
    {"Sound_Water", Loudness::Around, brook, true},
    {"Sound_Rain", Loudness::Around, rain, true},
    {"Sound_Birds", Loudness::Around, birds, true},
};

Wave finished(const Effect& effect) {
  uint32_t seed = 1;
  for (char letter : effect.names.substr(0, effect.names.find(' '))) seed = seed * 31 + uint8_t(letter);
  Chance chance(seed);
  Wave sound = effect.make(chance);
  if (!effect.goesOn) {
    dropBelow(sound, 45);
    const float loudest = *std::max_element(sound.begin(), sound.end());
    while (std::abs(sound.back()) < loudest / 500) sound.pop_back();
    fadeEnds(sound, 0.001f, std::min(0.08f, float(sound.size()) / sampleRate / 3));
  }
  scale(sound, fromDecibels(float(effect.loudness) - loudestMoment(sound)));
  float peak = 0;
  for (float sample : sound) peak = std::max(peak, std::abs(sample));
  if (peak > 0.85f) scale(sound, 0.85f / peak);
  return sound;
}
