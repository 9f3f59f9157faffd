#include "features/quests/board/UICon_Request.h"

#include "core/Player.h"
#include "features/quests/Requests.h"
#include "ui/framework/UIManager.h"

SCREEN(UICon_Request, UICon_Request, Full, UIMiddle, 0)

void UICon_Request::fill() {
  quests::Request_To_Server_AllRequestData(false);
  RequestBoard::fill();
}
int UICon_Request::rank() const { return player::title(); }
