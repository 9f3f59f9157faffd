#pragma once
#include <string>
#include <string_view>

// What waits in memory takes less of it.
namespace packing {
std::string packed(std::string_view bytes, size_t atOnce = std::string::npos);  // so many are unpacked at once
size_t sizeOfFirst(std::string_view packed);                                    // unpacked
std::string_view unpackFirst(std::string_view packed, void* to);                // what follows
}  // namespace packing
