#include "sandbox/art/sound/Wave.h"

#include <algorithm>
#include <array>

void Filter::tune(float hz, float sharpness) {
  const float g = std::tan(pi * std::min(hz, sampleRate * 0.45f) / sampleRate);
  damping_ = 1 / sharpness;
  a1_ = 1 / (1 + g * (g + damping_));
  a2_ = g * a1_;
  a3_ = g * a2_;
}
void Filter::hear(float sample) {
  const float rest = sample - second_;
  band = a1_ * first_ + a2_ * rest;
  low = second_ + a2_ * first_ + a3_ * rest;
  high = sample - damping_ * band - low;
  first_ = 2 * band - first_;
  second_ = 2 * low - second_;
}

void add(Wave& to, const Wave& sound, float at, float level) {
  const size_t begin = samplesOf(at);
  if (to.size() < begin + sound.size()) to.resize(begin + sound.size());
  for (size_t i = 0; i < sound.size(); ++i) to[begin + i] += level * sound[i];
}
void scale(Wave& sound, float level) {
  for (float& sample : sound) sample *= level;
}
void fadeEnds(Wave& sound, float in, float out) {
  const size_t first = std::min(samplesOf(in), sound.size()), last = std::min(samplesOf(out), sound.size());
  for (size_t i = 0; i < first; ++i) sound[i] *= float(i) / float(first);
  for (size_t i = 0; i < last; ++i) sound[sound.size() - 1 - i] *= float(i) / float(last);
}
void dropBelow(Wave& sound, float hz) {
  Filter filter(hz, 0.7f);
  for (float& sample : sound) filter.hear(sample), sample = filter.high;
}
void dropAbove(Wave& sound, float hz) {
  Filter filter(hz, 0.7f);
  for (float& sample : sound) filter.hear(sample), sample = filter.low;
}

// The two filters of ITU-R BS.1770.
Wave asHeard(const Wave& sound, float lowestHz) {
  Filter head(1681.97f, 0.7072f), bass(lowestHz, 0.5003f);
  const float lift = fromDecibels(4), middle = std::pow(lift, 0.4997f) / 0.7072f;
  Wave heard(sound.size());
  for (size_t i = 0; i < sound.size(); ++i) {
    head.hear(sound[i]);
    bass.hear(lift * head.high + middle * head.band + head.low);
    heard[i] = bass.high;
  }
  return heard;
}

namespace {
std::vector<double> powers(const Wave& heard, float seconds) {
  const size_t window = samplesOf(seconds);
  std::vector<double> all(heard.size() / window + 1);
  for (size_t i = 0; i < heard.size(); ++i) all[i / window] += double(heard[i]) * double(heard[i]) / double(window);
  return all;
}
float decibelsOf(double power) { return float(10 * std::log10(power + 1e-12) - 0.691); }
double meanAbove(const std::vector<double>& powers, double least) {
  double sum = 0, count = 0;
  for (double power : powers)
    if (power >= least) sum += power, ++count;
  return count > 0 ? sum / count : 0;
}
}  // namespace

float loudestMoment(const Wave& sound) {
  const std::vector<double> all = powers(asHeard(sound, 300), 0.05f);
  double most = all[0] / 2;
  for (size_t i = 1; i < all.size(); ++i) most = std::max(most, (all[i - 1] + all[i]) / 2);
  return decibelsOf(most);
}
float loudness(const Stereo& music) {
  std::vector<double> all = powers(asHeard(music.left), 0.4f);
  const std::vector<double> right = powers(asHeard(music.right), 0.4f);
  for (size_t i = 0; i < all.size(); ++i) all[i] += right[i];
  return decibelsOf(meanAbove(all, meanAbove(all, 1e-7) / 10));
}

void holdBelow(Stereo& music, float loudest) {
  constexpr size_t step = 128, reach = 8;
  const size_t length = music.left.size(), steps = (length + step - 1) / step;
  std::vector<float> needed(steps, 1), least(steps, 1), held(steps);
  for (size_t i = 0; i < length; ++i) {
    const float peak = std::max(std::abs(music.left[i]), std::abs(music.right[i]));
    if (peak > loudest) needed[i / step] = std::min(needed[i / step], loudest / peak);
  }
  for (size_t i = 0; i < steps; ++i)
    for (size_t k = 0; k <= 2 * reach; ++k) least[i] = std::min(least[i], needed[(i + steps + k - reach) % steps]);
  for (size_t i = 0; i < steps; ++i)  // so softly that nobody hears it happen
    for (size_t k = 1; k < 2 * reach; ++k) held[i] += least[(i + steps + k - reach) % steps] / (2 * reach - 1);
  for (size_t i = 0; i < length; ++i) {
    const float part = float(i % step) / step;
    const float level = held[i / step] * (1 - part) + held[(i / step + 1) % steps] * part;
    music.left[i] *= level;
    music.right[i] *= level;
  }
}

// Eight paths between the walls that feed one another.
Stereo room(const Wave& sound, float seconds) {
  constexpr std::array<size_t, 8> lengths{1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797};
  std::array<Wave, 8> paths;
  std::array<float, 8> back{}, dull{}, kept{};
  for (size_t k = 0; k < 8; ++k) {
    paths[k].resize(lengths[k]);
    kept[k] = std::pow(10.f, -3 * float(lengths[k]) / (seconds * sampleRate));
  }
  Stereo heard{Wave(sound.size()), Wave(sound.size())};
  Filter voice(180, 0.7f);  // drums would only rumble
  // What sounds at the end is still in the room at the beginning.
  const size_t before = std::min(sound.size(), samplesOf(seconds * 1.5f));
  for (size_t i = 0; i < before + sound.size(); ++i) {
    const size_t at = (i + sound.size() - before) % sound.size();
    float sum = 0;
    for (size_t k = 0; k < 8; ++k) {
      dull[k] += 0.6f * (paths[k][i % lengths[k]] - dull[k]);
      back[k] = dull[k] * kept[k];
      sum += back[k];
    }
    voice.hear(sound[at]);
    for (size_t k = 0; k < 8; ++k) paths[k][i % lengths[k]] = voice.high + back[k] - sum / 4;
    if (i < before) continue;
    heard.left[at] = back[0] - back[2] + back[4] - back[6];
    heard.right[at] = back[1] - back[3] + back[5] - back[7];
  }
  return heard;
}
