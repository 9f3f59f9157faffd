#include "features/cashshop/older/ServerChangeUIContainer.h"

#include "features/cashshop/CashShopMessages.h"
#include "net/session/LoginScene.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

bool ServerChangeUIContainer::SelectServerIndex(int product) {
  if (!Control_ServerChange::SelectServerIndex(product)) return false;
  constexpr uint32_t places = 15;
  const MoveServerInfo& server = ServerListDic.at(product);
  const uint32_t free = server.Info & places;
  const auto say = [](Widget& label, bool can, const char* suffix) {
    label = tr(fmt::format("SYSTEM.SERVER_CHANGE.{}{}", can ? "OK" : "ERROR", suffix));
  };
  SlotCountText =
      fmt::format("{}{}{}", tr("SYSTEM.SERVER_CHANGE.CHAR_SLOT.EMPTY_COUNT"), free, tr("SYSTEM.BASIC.TYPE.CNT.2"));
  say(SlotPossibleText, free > 0, "_EXPLANIN");
  for (size_t i = 0; i < ConditionTextList.size(); ++i) say(ConditionTextList[i], !(Condition >> i & 1), "");
  say(MoneyConditionText, !server.bMoney, "");
  return true;
}
void ServerChangeUIContainer::CautionAgreeButtonClick() { NetworkMain::CashConfirm(ServerIndex); }
void ServerChangeUIContainer::BuyServerChange() {
  tellOfConnection(tr("SYSTEM.SERVER_CHANGE.SUCCESS"), GameMain::GoServerSelect);
}
