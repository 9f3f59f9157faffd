#pragma once
#include "core/FieldCharacter.h"
#include "core/Hook.h"

struct SP_MyCharacterInfo_New;

// What the hub asks of the world.
namespace field {
inline Hook<FieldCharacter*()> GetMyPC{"FieldObjectManage.GetMyPC"};  // none before the character has come
inline Hook<FieldCharacter*(uint32_t unique)> findCharacter{"FieldObjectManage.liveFieldDic"};  // none: no player's
// The middle of anybody who acts, monsters too.
inline Hook<std::optional<Vec3>(uint32_t unique)> centerOf{"Character.CenterPos"};
inline Hook<void(const SP_MyCharacterInfo_New& info)> CreateMyCharacter_New{"FieldObjectManage.CreateMyCharacter_New"};
inline Hook<void(int model, int skin, int grade, uint32_t unique, int originModel)> ChgCharactor{
    "FieldObjectManage.ChgCharactor"};
inline Hook<void()> CheckRemeveApplyBuff{"FieldObjectManage.CheckRemeveApplyBuff"};
inline Hook<void()> SetNpcQuestIcon{"FieldObjectManage.SetNpcQuestIcon"};

// On the player's character, at its feet, with the sound at the effects' volume.
inline Hook<void(const char* effect, const char* sound)> celebrate{"GameMain.OutPoolEffect"};
inline Hook<void(uint32_t fromUnique)> flyCoins{"GameMain.MoneyProcessEff"};  // from who dropped them, if still there

inline Hook<void(bool on)> enablePlayerControl{"PlayerControl.enabled"};

inline Hook<bool()> isAutoPlaying{"AutoPlay.autoPlaytoggle"};  // hunts by itself, or waits to do so
inline Hook<void()> StartAutoPlay{"AutoPlay.StartAutoPlay"};

inline Hook<FieldCharacter*()> anotherToTransform{"FieldObjectManage.PC_NeedTransform"};  // any one, or none

// The cached definitions of characters, NPCs and pets.
inline Hook<void()> forgetDefinitions{"PCManage.ClearDic, NPCManage.UnLoadNpcInfo, PetManage.ClearDic"};
}  // namespace field
