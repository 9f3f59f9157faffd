#include "core/Settings.h"
#include "login/account/SaveSetting.h"
#include "net/NetworkMain.h"
#include "net/packets/Settings.h"
#include "ui/framework/UIManager.h"

void NetworkMain::SaveSetting() {
  if (!GameMain::settingsReceived) return;  // the server has them, and would keep zeros in their place
  if (!canSend()) return;                   // he is leaving, and nobody would answer
  CP_Setting packet;
  std::string words;
  for (size_t i = 0; i < 8; ++i) {
    packet.dwSettings[i] = GameMain::uSettings[i];
    words += (i ? " / " : "") + std::to_string(GameMain::uSettings[i]);
  }
  Log::log("CM_SETTING : {}", words);
  SendPacket(packet);
  UIManager::UILock_On(UILock::SaveSetting);
}
