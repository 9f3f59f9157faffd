#pragma once
#include <functional>

#include "engine/ui/Widget.h"
#include "net/packets/Shared.h"

namespace GameMain {
// A guild's mark on two pictures, the figure before its border. The picture that a guild has of its own takes their
// place as soon as it is there, and `changed` hears of that.
void SetMunpaIcon(const stMunpaSymbolInfo& symbolInfo, Widget& iconImg, Widget& backImg,
                  std::function<void()> changed = {});
}  // namespace GameMain

// A castle flies its guild's mark as everybody knows it: a figure in a border, without a picture of the guild's own.
stMunpaSymbolInfo castleMark(stMunpaSymbolInfo guilds);
