#pragma once
#include <string>
#include <string_view>

#include "engine/base/Math.h"

// What floats over the field for a moment: numbers of damage, "miss", the mark of who staggers. It stays over its place
// in the world while the camera moves.
namespace HudManage {
// `kind` names a look, such as "ETC_EFF_UI_CriticalReport"; an unknown one shows nothing.
void SetDamage(std::string_view kind, const std::string& text, Color color, Vec3 place);
void SetStiffness(Vec3 place);
void endLines();  // of words; numbers stay
}  // namespace HudManage
