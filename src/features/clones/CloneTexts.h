#pragma once
#include <cstdint>
#include <string>

#include "engine/ui/Widget.h"

struct CloneInfo;
struct CloneSetting;

// How clones are described, in their screen as in the quick panel.
bool cools(const CloneInfo& clone);           // it can't be summoned yet
uint32_t nextChange(const CloneInfo& clone);  // when it can be, or has to leave
int roleOf(const CloneSetting* setting);      // 0 hunts, 1 fights players, 2 defends
const char* roleIcon(int role);
std::string bagText();                    // "12 / 100"
std::string longClock(uint32_t seconds);  // "01:02:05"

struct Gauge {
  int now = 0, most = 0;
};
Gauge healthOf(const CloneInfo& clone);  // the dead have none
void showGauge(Widget& text, Widget& bar, Gauge gauge);
