#pragma once
#include <string_view>

// The music of a scene that comes between, such as a draw.
namespace GameMain {
void interruptMusic(std::string_view clip);
void resumeMusic();  // what played before, unless another has begun since
}  // namespace GameMain
