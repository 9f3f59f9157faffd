#include "sandbox/art/sound/Piece.h"

#include <algorithm>
#include <stdexcept>
#include <string>

namespace {
constexpr float musicLoudness = -20, musicPeak = 0.5f;  // behind all that happens

int semitonesOf(char letter) {
  switch (letter) {
    case 'd': return 0;
    case 'r': return 2;
    case 'm': return 4;
    case 's': return 7;
    case 'l': return 9;
  }
  throw std::invalid_argument(std::string("no note is called ") + letter);
}

// "s,6~" in pieces, taken off the front of the notes.
struct Written {
  char letter;
  int octave = 0, cells = 0;
  std::string_view ornaments;
};
Written takeNote(std::string_view& notes) {
  const auto take = [&](const char* letters) {
    const std::string_view taken = notes.substr(0, std::min(notes.find_first_not_of(letters), notes.size()));
    notes.remove_prefix(taken.size());
    return taken;
  };
  Written note{notes[0]};
  notes.remove_prefix(1);
  for (char mark : take("',")) note.octave += mark == ',' ? -1 : 1;
  for (char digit : take("0123456789")) note.cells = note.cells * 10 + digit - '0';
  note.ornaments = take("~/\\");
  return note;
}

Bend bendOf(std::string_view ornaments, float seconds, Chance& chance) {
  Bend bend{.from = chance.between(-0.12f, 0.04f), .shake = 0.1f, .shakeAt = std::clamp(seconds * 0.3f, 0.2f, 0.8f)};
  for (char ornament : ornaments) {
    if (ornament == '~') bend.shake = 0.38f;
    if (ornament == '/') bend.from = -2, bend.fromTime = 0.16f;
    if (ornament == '\\') bend.to = -2;
  }
  return bend;
}
}  // namespace

std::vector<Piece::Note> Piece::read(std::string_view notes, const Part& part) {
  const std::string_view all = notes;
  const float cell = time_.seconds / float(time_.cells);
  std::vector<Note> once;
  int cells = 0;
  const auto endBar = [&] {
    if (cells % time_.cells)
      throw std::invalid_argument("a bar out of time before \"" + std::string(notes) + "\": " + std::string(all));
  };
  while (!notes.empty()) {
    const Written written = takeNote(notes);
    if (written.letter == '|') endBar();
    if (written.letter == ' ' || written.letter == '|') continue;
    const float seconds = float(written.cells) * cell;
    const bool first = cells % time_.cells == 0, light = cells % 3 != 0;
    const float weight = first ? 0.85f : light ? 0.6f : 0.72f;
    if (written.letter != '-')
      once.push_back(
          {.at = float(part.bar) * time_.seconds + float(cells) * cell,
           .seconds = seconds,
           .hz = do_ * std::exp2(part.octave + float(written.octave) + float(semitonesOf(written.letter)) / 12),
           .force = weight * chance_.between(0.88f, 1.08f),
           .light = light,
           .bend = bendOf(written.ornaments, seconds, chance_)});
    cells += written.cells;
  }
  endBar();
  return repeated(std::move(once), part.times, float(cells) * cell);
}

// Nobody plays it twice the same.
std::vector<Piece::Note> Piece::repeated(std::vector<Note> notes, int times, float seconds) {
  const size_t once = notes.size();
  for (int time = 1; time < times; ++time)
    for (size_t i = 0; i < once; ++i) {
      Note again = notes[i];
      if (again.light && chance_.between(0, 1) < 0.12f) continue;
      again.at += float(time) * seconds;
      again.force *= chance_.between(0.9f, 1.1f);
      notes.push_back(again);
    }
  return notes;
}

void Piece::play(const StringKind& kind, std::string_view notes, Part part) {
  for (const Note& note : read(notes, part)) {
    const float ringing = std::max(note.seconds + 0.25f, std::min(note.seconds * 2.2f, 3.2f));
    const float late = chance_.between(0, 0.012f);
    sound(pluck(kind, note.hz, ringing, note.force, note.bend, chance_), note.at + late, part.level, part.side,
          part.far);
  }
}

void Piece::play(const PipeKind& kind, std::string_view notes, Part part) {
  constexpr float early = 0.03f, into = 0.05f;  // one breath carries a note into the next
  for (Note& note : read(notes, part)) {
    if (note.seconds > 0.4f && note.bend.from > -1 && chance_.between(0, 1) < 0.3f)
      note.bend.from = 2, note.bend.fromTime = 0.08f;  // a finger's grace note
    sound(blow(kind, note.hz, note.seconds + early + into, note.force, note.bend, chance_),
          note.at - early + chance_.between(0, 0.015f), part.level, part.side, part.far);
  }
}

// Capitals are heavy strokes. Four of each kind, so that no two in a row are the same.
const Wave& Piece::stroke(char letter) {
  Wave& known = strokes_[{letter, int(chance_.between(0, 3.99f))}];
  if (!known.empty()) return known;
  const auto hit = [&](const StruckKind& kind, float hz, float force) { return strike(kind, hz, force, chance_); };
  switch (letter) {
    case 'B': known = hit(buk, 88, 0.95f); break;
    case 'b': known = hit(buk, 92, 0.55f); break;
    case 'x': known = hit(rim, 420, 0.5f); break;
    case 'D':
      known = hit(drumLow, 112, 0.8f);
      add(known, hit(drumHigh, 330, 0.6f), 0.004f);
      break;
    case 'K': known = hit(drumLow, 108, 0.7f); break;
    case 't': known = hit(drumHigh, 335, 0.5f); break;
    case 'g':
      known = hit(drumHigh, 330, 0.3f);
      add(known, hit(drumHigh, 338, 0.55f), 0.07f);
      break;
    case 'r':
      for (int i = 0; i < 4; ++i) add(known, hit(drumHigh, 330, 0.42f - 0.06f * float(i)), 0.075f * float(i));
      break;
    case 'J': known = hit(jing, 148, 0.8f); break;
    case 'G': known = hit(kkwaenggwari, 610, 0.6f); break;
    case 'q': known = hit(dampedGong, 640, 0.4f); break;
    case 'w': known = hit(woodBlock, 880, 0.4f); break;
    case 'O': known = hit(templeBell, 196, 0.7f); break;
    case 'o': known = hit(eavesBell, chance_.between(1900, 2600), 0.3f); break;
    default: throw std::invalid_argument(std::string("no stroke is called ") + letter);
  }
  return known;
}

void Piece::drums(std::string_view strokes, Part part) {
  const float cell = time_.seconds / float(time_.cells);
  if (strokes.size() % size_t(time_.cells)) throw std::invalid_argument("drums out of time: " + std::string(strokes));
  for (size_t i = 0; i < strokes.size() * size_t(part.times); ++i) {
    const char letter = strokes[i % strokes.size()];
    if (letter == '.') continue;
    const float at = float(part.bar) * time_.seconds + float(i) * cell + chance_.between(0, 0.01f);
    sound(stroke(letter), at, part.level * chance_.between(0.8f, 1), part.side, part.far);
  }
}

void Piece::sound(const Wave& sound, float at, float level, float side, float far) {
  const size_t length = dry_.left.size(), begin = (length + samplesOf(at + 1) - samplesOf(1)) % length;
  const float left = level * std::cos((side + 1) * pi / 4), right = level * std::sin((side + 1) * pi / 4);
  for (size_t i = 0, to = begin; i < sound.size(); ++i, to = to + 1 == length ? 0 : to + 1) {
    dry_.left[to] += left * sound[i];
    dry_.right[to] += right * sound[i];
    toRoom_[to] += level * far * sound[i];
  }
}

Stereo Piece::finish(float roomSeconds) {
  const Stereo walls = room(toRoom_, roomSeconds);
  const float level = 0.23f / std::sqrt(roomSeconds);  // a larger one isn't louder
  add(dry_.left, walls.left, 0, level);
  add(dry_.right, walls.right, 0, level);
  for (int i = 0; i < 2; ++i) {  // again for what the peaks took
    const float more = fromDecibels(musicLoudness - loudness(dry_));
    scale(dry_.left, more);
    scale(dry_.right, more);
    holdBelow(dry_, musicPeak);
  }
  return std::move(dry_);
}
