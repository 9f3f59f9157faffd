#pragma once

namespace SocketLib {
// Are connections just coming about or ending, so that their owners will hear of it? Virtual time waits for them.
bool anyUnderWay();
}  // namespace SocketLib
