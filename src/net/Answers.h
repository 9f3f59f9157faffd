#pragma once

// A reply's number follows that of its request.
namespace net {
int lastRequest();  // that went out
int answered();     // the request whose reply may be at hand; -1: none is
}  // namespace net
