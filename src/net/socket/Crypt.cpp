#include "net/socket/Crypt.h"

#include <cstring>

using SocketLib::Crypt;

namespace {
constexpr size_t lane = 16;
using Words = uint32_t __attribute__((vector_size(lane)));
using Halves = uint16_t __attribute__((vector_size(lane)));

Halves inEachBlock(uint16_t low, uint16_t high) { return Halves(Words{} + (low | uint32_t(high) << 16)); }
}  // namespace

bool Crypt::setCryptKey(bool bUse, std::span<const int32_t> key) {
  if (key.size() != 3) return false;
  m_bFun = bUse;
  m_ConstKey1 = uint32_t(key[0]);
  m_ConstKey2 = uint32_t(key[1]);
  m_DynamicKey = uint32_t(key[2]);
  return true;
}

void Crypt::encrypt(uint8_t* pData, size_t nSize) const {
  if (!m_bFun) return;
  for (size_t at = 0; at + block <= nSize; at += block) {
    uint32_t state = m_DynamicKey;
    for (size_t i = at; i < at + block; ++i) {
      pData[i] ^= uint8_t(state >> 8);
      state = (state + pData[i]) * m_ConstKey1 + m_ConstKey2;
    }
  }
}

// The state before each byte is a sum of the block's earlier cipher bytes, each times a power of the key, and of a
// constant. So four blocks go at once, and only the low 16 bits count.
void Crypt::decrypt(uint8_t* pData, size_t nSize) const {
  if (!m_bFun) return;
  const uint32_t k = m_ConstKey1, k2 = k * k, k3 = k2 * k;
  const uint32_t s0 = m_DynamicKey, s1 = s0 * k + m_ConstKey2, s2 = s1 * k + m_ConstKey2, s3 = s2 * k + m_ConstKey2;
  const Halves states02 = inEachBlock(uint16_t(s0), uint16_t(s2)), states13 = inEachBlock(uint16_t(s1), uint16_t(s3));
  const Halves both = inEachBlock(uint16_t(k), uint16_t(k)), second = inEachBlock(0, uint16_t(k));
  const Halves secondSquared = inEachBlock(0, uint16_t(k2)), secondCubed = inEachBlock(0, uint16_t(k3));

  const auto decryptLane = [&](uint8_t* at) {
    Halves bytes;
    std::memcpy(&bytes, at, lane);
    const Halves c02 = bytes & 0xFF, c13 = bytes >> 8;  // a half holds two bytes of a block
    const Halves c0 = Halves(Words(c02) << 16), c1 = Halves(Words(c13) << 16);
    const Halves before02 = states02 + c0 * secondSquared + c1 * second;
    const Halves before13 = states13 + c02 * both + c0 * secondCubed + c1 * secondSquared;
    bytes ^= (before02 >> 8) | (before13 & 0xFF00);
    std::memcpy(at, &bytes, lane);
  };

  const size_t whole = nSize / block * block;  // an unfinished block travels open
  size_t at = 0;
  for (; at + lane <= whole; at += lane) decryptLane(pData + at);
  uint8_t last[lane] = {};
  std::memcpy(last, pData + at, whole - at);
  decryptLane(last);
  std::memcpy(pData + at, last, whole - at);
}
