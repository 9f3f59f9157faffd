#pragma once
#include "core/FieldCharacter.h"
#include "core/Hook.h"

// What the hub asks of the world. It says at start how each is done, with `Attach`.
namespace field {
inline Hook<FieldCharacter*()> GetMyPC{"FieldObjectManage.GetMyPC"};  // none before the character has come
// The cached definitions of characters, NPCs and pets.
inline Hook<void()> forgetDefinitions{"PCManage.ClearDic, NPCManage.UnLoadNpcInfo, PetManage.ClearDic"};
}  // namespace field
