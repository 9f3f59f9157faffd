#pragma once
struct SP_MyCharacterInfo_New;
namespace FieldObjectManage {
void CreateMyCharacter_New(const SP_MyCharacterInfo_New& info);
}
