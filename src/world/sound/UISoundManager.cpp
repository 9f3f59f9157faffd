#include "world/sound/UISoundManager.h"

#include "world/sound/SoundService.h"

namespace {
const char* const clips[] = {
    "EFF_QuickSlot_Auto", "Sound_UI_Cancle", "EFF_QuickSlot", "Sound_UI_CharacterSelect",
    "Sound_UI_CharacterSelect_Wind", "Sound_UI_Fullwindow", "Sound_UI_Click", "Sound_UI_Check", "Sound_UI_Cancle",
    // upgrades: items, refining, elements
    "Sound_UI_Upgrading", "Sound_Rein_Success", "Sound_UI_stamp", "Sound_UI_Fail", "Sound_Rein_Fail",
    "Sound_UI_Enchant", "Sound_UI_Success", "Sound_UI_Enchant", "Sound_UI_Success", "Sound_UI_stamp", "Sound_UI_Fail",
    // guild castles and sieges
    "Sound_UI_Open", "Narration_Siege01_Soon", "f_voice_yuwol_31", "Sound_UI_Cancle", "Narration_Siege02_Start",
    "Sound_Rein_Success", "Sound_UI_stamp", "Sound_UI_Dead", "f_voice_yuwol_31"};

bool isKnown(SoundType type) {
  if (size_t(type) < std::size(clips)) return true;
  Log::log("존재하지 않는 타입입니다.");
  return false;
}
}  // namespace

void UISoundManager::StartSound(SoundType soundType) {
  if (isKnown(soundType)) GameMain::SoundEffect(clips[size_t(soundType)], false, true);
}
void UISoundManager::Start_ArraySound(SoundType FirstSoundType, SoundType LastSoundType, float iDelay) {
  if (!isKnown(FirstSoundType)) return;
  StartSound(FirstSoundType);
  if (isKnown(LastSoundType)) GameMain::SoundEffect(clips[size_t(LastSoundType)], iDelay, true);
}
