#pragma once
#include <cstddef>

#include "net/Packets.h"

#pragma GCC diagnostic ignored "-Winvalid-offsetof"

#define SIZE(type, size) static_assert(sizeof(type) == size && std::is_trivially_copyable_v<type>);
#define AT(field, offset) &&offsetof(Here, field) == offset
#define LAYOUT(type, size, fields) \
  SIZE(type, size)                 \
  static_assert([] {               \
    using Here = type;             \
    return true fields;            \
  }());
