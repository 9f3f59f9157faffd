#include "sandbox/web/TrialStore.h"

#include "sandbox/game/GameServer.h"
#include "sandbox/game/Goods.h"
#include "sandbox/web/WebOperator.h"

void openTrialStore(WebOperator& web, GameServer& game) {
  web.server.on(WebOperator::trialStore, [&game](const HttpRequest& request) {
    const bool sold = game.with([&](GameServer::World& world) {
      sandbox::Player* const his = world.playerWith(request.field("token"));
      for (const SampleRow& product : sandbox::rowsOf("CashStoreInfo"))
        if (his && his->inWorld && product.text("codeWin") == request.field("code"))
          return sandbox::deliverPaid(*his, product.number("index")) == sandbox::Fine;
      return false;
    });
    return HttpReply{.status = sold ? 200 : 409};
  });
}
