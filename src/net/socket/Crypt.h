#pragma once
#include <cstddef>
#include <cstdint>
#include <span>

namespace SocketLib {
// The cipher of both directions: a keyed byte stream that begins anew every 4 bytes. Off until a key is installed.
class Crypt {
 public:
  static constexpr int block = 4;

  bool setCryptKey(bool bUse, std::span<const int32_t> key);  // three numbers; false, and nothing changed, for others

  void encrypt(uint8_t* pData, size_t nSize) const;
  void decrypt(uint8_t* pData, size_t nSize) const;

 private:
  bool m_bFun = false;
  uint32_t m_ConstKey1 = 0, m_ConstKey2 = 0, m_DynamicKey = 0;
};
}  // namespace SocketLib
