#include "sandbox/art/sound/Noises.h"

#include <algorithm>

Wave whoosh(float seconds, float fromHz, float toHz, float sharpness, Chance& chance) {
  Wave sound(samplesOf(seconds));
  Filter air(fromHz, sharpness);
  for (size_t i = 0; i < sound.size(); ++i) {
    const float part = float(i) / float(sound.size()), rise = std::sin(pi * std::pow(part, 0.75f));
    if (i % 16 == 0) air.tune(fromHz * std::pow(toHz / fromHz, part), sharpness);
    air.hear(chance.noise());
    sound[i] = rise * rise * air.band / sharpness;
  }
  return sound;
}

Wave grains(float seconds, float perSecond, float lowHz, float highHz, float grain, Chance& chance) {
  Wave sound(samplesOf(seconds));
  for (float at = 0; at < seconds; at += -std::log(chance.between(0.02f, 1)) / perSecond) {
    Filter colour(lowHz * std::pow(highHz / lowHz, chance.between(0, 1)), 2);
    const float level = std::pow(chance.between(0.2f, 1), 2.f), length = grain * chance.between(0.4f, 1.6f);
    const size_t begin = samplesOf(at), end = std::min(sound.size(), begin + samplesOf(length * 5));
    for (size_t i = begin; i < end; ++i) {
      colour.hear(chance.noise() * std::exp(-float(i - begin) / (length * sampleRate)));
      sound[i] += level * colour.band;
    }
  }
  return sound;
}

Wave bubbles(float seconds, float perSecond, float lowHz, float highHz, Chance& chance) {
  Wave sound(samplesOf(seconds));
  for (float at = 0; at < seconds; at += -std::log(chance.between(0.02f, 1)) / perSecond) {
    const float hz = lowHz * std::pow(highHz / lowHz, chance.between(0, 1)), level = chance.between(0.2f, 1);
    const float length = 14 / hz + 0.01f;  // large ones ring longer, and all rise as they close
    const size_t begin = samplesOf(at), end = std::min(sound.size(), begin + samplesOf(length * 6));
    float turn = 0;
    for (size_t i = begin; i < end; ++i) {
      const float time = float(i - begin) / sampleRate;
      turn += 2 * pi * hz * (1 + 2.5f * time / length * 0.12f) / sampleRate;
      sound[i] += level * std::min(1.f, time * 900) * std::exp(-time / length) * std::sin(turn);
    }
  }
  return sound;
}

Wave thud(float hz, float seconds, float cloth, Chance& chance) {
  Wave sound(samplesOf(seconds));
  Filter flesh(620, 0.9f);
  float turn = 0;
  for (size_t i = 0; i < sound.size(); ++i) {
    const float time = float(i) / sampleRate, fading = std::exp(-time * 7 / seconds);
    turn += 2 * pi * hz * (1 + 2.5f * std::exp(-time * 60)) / sampleRate;
    flesh.hear(chance.noise() * std::exp(-time * 13 / seconds));
    sound[i] = fading * (0.45f * std::sin(turn) + 0.25f * std::sin(2 * turn) + 0.2f * std::sin(3 * turn)) +
               3 * cloth * flesh.band;
  }
  fadeEnds(sound, 0.001f, 0.02f);
  return sound;
}

Wave growl(float hz, float seconds, float fall, Chance& chance) {
  Wave sound(samplesOf(seconds));
  Filter mouth(520, 4), nose(1150, 5);
  float turn = 0, rough = 0;
  for (size_t i = 0; i < sound.size(); ++i) {
    const float part = float(i) / float(sound.size());
    rough += 0.01f * (chance.noise() - rough);
    turn += hz * std::exp2(-fall * part / 12) * (1 + 2.5f * rough) / sampleRate;
    turn -= std::floor(turn);
    const float throat = std::exp(-turn * 9) - 0.11f + 0.1f * chance.noise();
    mouth.hear(throat), nose.hear(throat);
    sound[i] = std::sin(pi * std::pow(part, 0.5f)) * (mouth.band / 2 + nose.band / 3 + 0.06f * mouth.low);
  }
  return sound;
}

Wave creak(float seconds, float fromHz, float toHz, Chance& chance) {
  Wave sound(samplesOf(seconds));
  Filter plank(310, 9), board(760, 8), hinge(1850, 6);
  float turn = 0;
  for (size_t i = 0; i < sound.size(); ++i) {
    const float part = float(i) / float(sound.size());
    turn += fromHz * std::pow(toHz / fromHz, part) * (1 + 0.35f * chance.noise()) / sampleRate;
    float slip = 0;
    if (turn >= 1) slip = chance.between(0.5f, 1), turn -= 1;
    plank.hear(slip), board.hear(slip), hinge.hear(slip);
    sound[i] = std::sin(pi * part) * (plank.band + board.band + 0.6f * hinge.band);
  }
  return sound;
}

Wave bird(Chance& chance) {
  Wave song;
  const float hz = chance.between(2300, 3600), up = chance.between(-5, 6), length = chance.between(0.05f, 0.12f);
  const int calls = int(chance.between(2, 6));
  for (int call = 0; call < calls; ++call) {
    Wave one(samplesOf(length));
    float turn = 0;
    for (size_t i = 0; i < one.size(); ++i) {
      const float part = float(i) / float(one.size());
      turn += 2 * pi * hz * std::exp2(up * std::sin(pi * part) / 12) / sampleRate;
      one[i] = std::sin(pi * part) * (std::sin(turn) + 0.1f * std::sin(2 * turn));
    }
    add(song, one, float(call) * length * 1.7f, chance.between(0.6f, 1));
  }
  return song;
}

Wave wind(float seconds, float hz, Chance& chance) {
  Wave sound(samplesOf(seconds));
  Filter air(hz, 1.6f), whistle(hz * 2.7f, 9);
  float gust = 0, aim = 0;
  for (size_t i = 0; i < sound.size(); ++i) {
    if (i % samplesOf(0.8f) == 0) aim = chance.between(0, 1);
    gust += 0.00003f * (aim - gust);
    if (i % 64 == 0) air.tune(hz * (0.6f + gust), 1.6f), whistle.tune(hz * (2 + 1.4f * gust), 9);
    const float noise = chance.noise();
    air.hear(noise), whistle.hear(noise);
    sound[i] = (0.25f + gust) * (air.band + 0.12f * gust * whistle.band);
  }
  dropAbove(sound, hz * 2.5f);
  return sound;
}

Wave around(const Wave& sound, float overlap) {
  const size_t over = samplesOf(overlap);
  Wave ring(sound.begin() + long(over), sound.end());
  for (size_t i = 0; i < over; ++i) {  // noise adds up by its power
    const float part = pi / 2 * float(i) / float(over);
    float& last = ring[ring.size() - over + i];
    last = last * std::cos(part) + sound[i] * std::sin(part);
  }
  return ring;
}
