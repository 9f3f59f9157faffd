#pragma once
#include "core/Numbers.h"
#include "core/PlayData.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Widget.h"

// The combat power that one way to grow gives stands on the window's label, and follows:
//   showPower(*this, Text_Power, ContentsPower::Mapae);   in onBuilt()
inline void showPower(const Component& window, Widget& label, ContentsPower of) {
  const auto write = [&label, of] { label = grouped(PlayData::power(of)); };
  followAlways(window, PlayData::powerChanged, write);
  write();
}
