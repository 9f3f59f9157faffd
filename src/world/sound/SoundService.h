#pragma once
#include <string_view>

#include "engine/base/Math.h"

enum class CharacterType : int;
enum class SettingBit_Environment : int;
enum class SettingBit_Environment_2 : int;

// All that is heard, by the name of its clip. A missing one stays silent.
namespace GameMain {
// --- effects of the interface and of the player's own character. `uiVolume`: as loud behind a full window.
void SoundEffect(std::string_view clip, bool bBGMStop, bool uiVolume);
void SoundEffect(std::string_view clip, float delay, bool uiVolume);  // 0.2f: neither 0 nor 0.2
void AlarmSound(std::string_view clip);                               // at the volume of alarms

// --- effects of the world
struct SoundAt {
  bool uiVolume = false;
  bool others = false;  // what others do is as quiet as they are, whoever stands there
  float delay = 0;
};
void SoundEffect(std::string_view clip, Vec3 place, SoundAt how = {});

// --- music: the old one fades out, the new one in. An empty name ends it.
void BGMProcess(std::string_view clip, bool quick);
void StopBGM();
void playMapMusic(int map, int x, int y);  // that of the part in which this tile lies
void playMapMusic();                       // where the player is

// --- voices, one at a time
void PlayVoice(std::string_view clip);
void PlayVoice_Alarm(std::string_view clip);  // never interrupts another
void StropVoice();

// --- volumes, 0 to 1
float GetVolume(SettingBit_Environment channel, bool uiVolume);    // by its level's name: Sound_BgmVolum, …
float GetVolume(SettingBit_Environment_2 channel, bool uiVolume);  // of other players
float GetVolumeByCharacterType(CharacterType type, bool uiVolume);
CharacterType GetCharacterTypeFromPosition(Vec3 place);  // who stands there; nobody counts as NPC
void SetVolume();                                        // the player's settings have changed
void VolumeUpdate();                                     // those of all that plays on and on
void UIOpenSoundControl(bool bOpen);                     // a full window opens or closes: the world is heard less
}  // namespace GameMain
