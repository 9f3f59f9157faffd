#pragma once

namespace NetworkMain {
void SaveSetting();  // the account's settings, whenever a screen that changes them closes
}
