#pragma once
#include <string>

class Character;
namespace GameMain {
// Something flies from one to the other, after `Delay`, for `Time` seconds.
void Shot(Character& who, Character& target, float Delay, float Time, const std::string& EffectName);
}  // namespace GameMain
