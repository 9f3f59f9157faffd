#pragma once
#include "core/Hook.h"
#include "data/PlayerEnums.h"
#include "engine/base/Math.h"
#include "net/Unique.h"

class FieldCharacter;
struct SP_MyCharacterInfo_New;

// What the hub asks of the world. Seams, as its tests bring characters of their own and no map for them to stand on.
namespace FieldObjectManage {
void CreateMyCharacter_New(const SP_MyCharacterInfo_New& info);
void ChgCharactor(int pcIndex, int skin, PCGrade_4725K grade, FieldId unique, int originPcIndex);
void RemoveAllFieldObject();  // but for the player's own character
void SetNpcQuestIcon();       // what each has for the player now
}  // namespace FieldObjectManage
namespace field {
inline Hook<FieldCharacter*()> GetMyPC{"FieldObjectManage.GetMyPC"};  // none before the character has come
inline Hook<FieldCharacter*(FieldId unique)> findCharacter{"FieldObjectManage.liveFieldDic"};  // none: no player's
// The middle of anybody who acts, monsters too.
inline Hook<std::optional<Vec3>(FieldId unique)> centerOf{"Character.CenterPos"};
inline Hook<void()> CheckRemeveApplyBuff{"FieldObjectManage.CheckRemeveApplyBuff"};

// On the player's character, at its feet, with the sound at the effects' volume.
void celebrate(const char* effect, const char* sound);
inline Hook<void(FieldId fromUnique)> flyCoins{"GameMain.MoneyProcessEff"};  // from who dropped them, if still there

inline Hook<void(bool on)> enablePlayerControl{"PlayerControl.enabled"};

FieldCharacter* anotherToTransform();  // any one, or none

// The cached definitions of characters, NPCs and pets.
void forgetDefinitions();
}  // namespace field
