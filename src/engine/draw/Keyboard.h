#pragma once

namespace Input {
bool keyboardClosed();  // by the player or the system, who tell nobody
}
