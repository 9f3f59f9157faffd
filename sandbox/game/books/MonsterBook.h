#pragma once
#include "net/packets/Player.h"
#include "sandbox/game/Player.h"

namespace sandbox {
void fillMonsterBook(Player& player, SP_MyCharacterInfo_New& info);
}
