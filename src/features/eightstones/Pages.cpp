#include "features/eightstones/Pages.h"

#include "core/CharacterMessages.h"
#include "core/Growth.h"
#include "core/PlayData.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/packets/Fortune.h"
#include "ui/hud/HudPanel.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

void NetworkMain::EightStoneSet(int iType) { SendPacket(CP_EightStone_Set{.iEightStoneSet = iType}); }

namespace {
const net::Handler page(+[](const SP_EightStone_Set& now) {
  if (now.iEightStoneSet == 0 || now.iEightStoneSet == 1) {
    GameMain::eightStone_SetType = now.iEightStoneSet;
    GameMain::SetStatSave(now.iEightStoneSet);
    if (PC* me = FieldObjectManage::myPC.get()) me->ChangeEightStone(now.iEightStoneSet);
  }
  NetworkProcess::StatUpdate_New(now.m_Balance);
  tellHud(&HudPanel::OnItemsChanged);
});
}  // namespace
