#include "engine/media/Voices.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include "engine/base/Math.h"
#include "engine/draw/ShortMemory.h"
#include "engine/services/Background.h"

namespace {
constexpr int channels = 60, forShort = 28, shortOnes = 1;  // a running crowd must not silence a tap

struct ChunkCloser {
  void operator()(Mix_Chunk* chunk) const { Mix_FreeChunk(chunk); }
};
struct MusicCloser {
  void operator()(Mix_Music* music) const { Mix_FreeMusic(music); }
};

using Chunk = std::unique_ptr<Mix_Chunk, ChunkCloser>;
struct Unpacked {
  std::weak_ptr<const AudioClip> clip;
  Chunk chunk;
  bool ready = false;
};
struct Waiting {  // for its sound to be unpacked
  Clip clip;
  float volume;
  bool loop, paused = false;
};

struct Device {
  bool open = false;
  int next = 1;
  std::array<int, channels> voices{};  // which voice each channel speaks with
  std::map<const AudioClip*, Unpacked> unpacked;
  std::map<int, Waiting> waiting;  // by voice
  int musicVoice = 0;
  Clip music;  // the player reads its bytes as it goes
  std::unique_ptr<Mix_Music, MusicCloser> musicPlayer;
};
Device& device() {
  static auto* one = new Device;
  return *one;
}

// Blows that fall together are more than a device can play: their peaks are rounded, not cut off with a crackle.
void roundPeaks(void*, Uint8* stream, int bytes) {
  constexpr float untouched = 0.7f;
  float* const samples = reinterpret_cast<float*>(stream);
  for (float* at = samples; at < samples + size_t(bytes) / sizeof(float); ++at) {
    const float over = std::abs(*at) - untouched;
    if (over > 0) *at = std::copysign(untouched + over / (1 + over / (1 - untouched)), *at);
  }
}

int loudness(float volume) { return int(std::lround(clamp01(volume) * MIX_MAX_VOLUME)); }
SDL_RWops* reader(const AudioClip& clip) { return SDL_RWFromConstMem(clip.bytes.data(), int(clip.bytes.size())); }

bool speak(int voice, Mix_Chunk* chunk, const Waiting& sound) {
  const int free = sound.loop ? -1 : Mix_GroupAvailable(shortOnes);
  if (!chunk || (!sound.loop && free < 0)) return false;
  const int channel = Mix_PlayChannel(free, chunk, sound.loop ? -1 : 0);
  if (channel < 0) return false;
  Mix_Volume(channel, loudness(sound.volume));
  if (sound.paused) Mix_Pause(channel);
  device().voices[size_t(channel)] = voice;
  return true;
}

// A sound's first time would hold up its frame.
void unpack(const Clip& clip) {
  const auto sound = std::make_shared<Unpacked>(Unpacked{clip});
  Background::run(
      [=] {
        SDL_ClearError();
        sound->chunk.reset(Mix_LoadWAV_RW(reader(*clip), 1));
        sound->ready = sound->chunk || !lackedMemory();
      },
      [=] {
        Device& d = device();
        if (!d.open) return;
        const Unpacked& known = d.unpacked[clip.get()] = std::move(*sound);
        std::erase_if(d.waiting, [&](const auto& one) {
          if (one.second.clip != clip) return false;
          speak(one.first, known.chunk.get(), one.second);
          return true;
        });
        if (!known.ready) d.unpacked.erase(clip.get());  // its next time may find memory for it
      });
}

void stopMusic() {
  Device& d = device();
  d.musicPlayer.reset();  // before the bytes that it reads
  d.music = nullptr;
  d.musicVoice = 0;
}
int startMusic(const Clip& clip, float volume, bool loop) {
  Device& d = device();
  stopMusic();
  d.music = clip;
  d.musicPlayer.reset(Mix_LoadMUS_RW(reader(*clip), 1));
  if (!d.musicPlayer || Mix_PlayMusic(d.musicPlayer.get(), loop ? -1 : 0) != 0) return stopMusic(), 0;
  Mix_VolumeMusic(loudness(volume));
  return d.musicVoice = d.next++;
}

template <class OnChannel, class OnMusic, class OnWaiting>
void with(int voice, OnChannel onChannel, OnMusic onMusic, OnWaiting onWaiting) {
  Device& d = device();
  if (!d.open || voice == 0) return;
  if (voice == d.musicVoice) return onMusic();
  if (const auto waiting = d.waiting.find(voice); waiting != d.waiting.end()) return onWaiting(waiting->second);
  const auto channel = std::find(d.voices.begin(), d.voices.end(), voice);
  if (channel != d.voices.end()) onChannel(int(channel - d.voices.begin()));
}
}  // namespace

bool Sounds::open() {
  Device& d = device();
  if (d.open) return true;
  Mix_Init(MIX_INIT_OGG | MIX_INIT_OPUS);  // now, not by two threads at once
  if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0 || Mix_OpenAudio(44100, AUDIO_F32SYS, 2, 1024) != 0) {
    Log::warning("no sound can be heard: {}", Mix_GetError());
    return false;
  }
  Mix_SetPostMix(roundPeaks, nullptr);
  Mix_AllocateChannels(channels);
  Mix_ReserveChannels(forShort);
  Mix_GroupChannels(0, forShort - 1, shortOnes);
  return d.open = true;
}

void Sounds::close() {
  Device& d = device();
  if (!d.open) return;
  Background::finish();  // it may be unpacking for this device
  Mix_HaltChannel(-1);
  stopMusic();
  d.unpacked.clear();
  d.waiting.clear();
  d.voices = {};
  Mix_CloseAudio();
  d.open = false;
}

int Voices::start(const Clip& clip, float volume, bool loop, bool music) {
  Device& d = device();
  if (!d.open || !clip || clip->missing) return 0;
  if (music) return startMusic(clip, volume, loop);
  std::erase_if(d.unpacked, [](const auto& known) { return known.second.clip.expired(); });
  const auto [known, isNew] = d.unpacked.try_emplace(clip.get(), Unpacked{clip});
  const int voice = d.next++;
  const Waiting sound{clip, volume, loop};
  if (known->second.ready) return speak(voice, known->second.chunk.get(), sound) ? voice : 0;
  d.waiting.emplace(voice, sound);
  if (isNew) unpack(clip);
  return voice;
}

void Voices::stop(int voice) {
  with(
      voice, [](int channel) { Mix_HaltChannel(channel); }, stopMusic,
      [&](Waiting&) { device().waiting.erase(voice); });
}
void Voices::setVolume(int voice, float volume) {
  with(
      voice, [&](int channel) { Mix_Volume(channel, loudness(volume)); }, [&] { Mix_VolumeMusic(loudness(volume)); },
      [&](Waiting& sound) { sound.volume = volume; });
}
void Voices::pause(int voice) {
  with(
      voice, [](int channel) { Mix_Pause(channel); }, [] { Mix_PauseMusic(); },
      [](Waiting& sound) { sound.paused = true; });
}
void Voices::pauseAll(bool pause) {
  if (!device().open) return;
  for (auto& [voice, sound] : device().waiting) sound.paused = pause;
  pause ? Mix_Pause(-1) : Mix_Resume(-1);
  pause ? Mix_PauseMusic() : Mix_ResumeMusic();
}

// Frames may have stood still for a moment while the device played on.
void Voices::keepUp(int voice, double seconds, double allowed) {
  const Device& d = device();
  if (!d.open || voice == 0 || voice != d.musicVoice || Mix_PausedMusic()) return;
  Mix_Music* const music = d.musicPlayer.get();
  const double length = Mix_MusicDuration(music), at = Mix_GetMusicPosition(music);
  if (seconds < length && at >= 0 && std::abs(std::remainder(at - seconds, length)) > allowed)
    Mix_SetMusicPosition(seconds);
}
