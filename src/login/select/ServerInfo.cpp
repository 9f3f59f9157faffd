#include "login/select/ServerInfo.h"

#include "net/packets/Session.h"

ServerInfo ServerInfo::from(const SP_ChannelInfo& received) {
  const ChannelInfo& its = received.ChannelInfo;
  const auto bit = [&](int place) { return (its.uState >> place & 1) != 0; };
  return {.totalCnt = received.totalCnt,
          .curChannel = received.curChannel,
          .Index = its.Index,
          .WorldName = its.WorldName,
          .ServerName = its.ServerName,
          .byState = uint8_t(its.uState & 0xF),
          .bReferral = bit(4),
          .bCannotCreateChar = bit(5),
          .bNew = bit(6),
          .bSetNickEvent = bit(7),
          .CharCnt = int(its.uState >> 8 & 0xF),
          .WorldCastle = int(bit(12)),
          .bOffline = bit(13)};
}

namespace {
struct State_ {
  const char *key, *prompt, *color;
};
const State_& stateOf(uint8_t number) {
  static constexpr State_ states[] = {{"UI.SERVER.STATE.1", "SYSTEM.REQUEST.TouchPlease", "#00ff00"},
                                      {"UI.SERVER.STATE.2", "SYSTEM.REQUEST.TouchPlease", "#FBCB01"},
                                      {"UI.SERVER.STATE.3", "SYSTEM.LOGIN.SERVERState_MaxUserPool", "#F53301"},
                                      {"UI.SERVER.STATE.4", "SYSTEM.LOGIN.SERVERState_Inspection", "#ABABAB"}};
  return states[number < std::size(states) ? number : 0];
}
}  // namespace
const char* ServerInfo::stateKey(uint8_t state) { return stateOf(state).key; }
const char* ServerInfo::promptKey(uint8_t state) { return stateOf(state).prompt; }
const char* ServerInfo::stateColor(uint8_t state) { return stateOf(state).color; }
