#pragma once

namespace NetworkMain {
void SaveSetting();  // the character's settings, whenever a screen that changes them closes
}
