#pragma once
#include "net/NetworkMain.h"

// For requests that don't cover the screen while they wait: on a slow line the player taps again, and would pay twice.
namespace net {
bool isUnderway(const SIOCPPacket& request, size_t size);  // just the same; if not, it is from now on
void heard(uint16_t message);                              // it may answer the first of a kind
extern State<double> lineSince;                            // what was asked before may never be answered

template <class P>
bool sendOnce(const P& request) {  // false: it is asked already
  if (isUnderway(request, sizeof request)) return false;
  NetworkMain::SendPacket(request);
  return true;
}
}  // namespace net
