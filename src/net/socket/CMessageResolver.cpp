#include "net/socket/CMessageResolver.h"

#include "engine/base/Clock.h"
#include "net/MessageTable.h"

using namespace SocketLib;

namespace {
constexpr int HEADERSIZE = sizeof(SIOCPPacket);
static_assert(HEADERSIZE == 12);
constexpr int wholeBlocks(int size) { return size / Crypt::block * Crypt::block; }
}  // namespace

int CMessageResolver::on_receive(uint8_t* buffer, int transferred, int receiveSize, CPacket& messages) const {
  const int total = receiveSize + transferred;
  const uint32_t received[2] = {uint32_t(transferred), Clock::tick()};
  // The cipher begins anew with each block and messages are whole blocks, so all that is new is deciphered at once.
  const int known = wholeBlocks(receiveSize);
  crypt_.decrypt(buffer + known, size_t(wholeBlocks(total) - known));

  int at = 0;
  while (total - at >= HEADERSIZE) {
    const int size = PacketInfo::GetSize(uint16_t(buffer[at] | buffer[at + 1] << 8));
    if (size == 0) return broken;
    if (total - at < size) break;
    if (!messages) messages = CPacketBufferManager::pop();
    uint8_t* message = messages.add(size_t(size));
    std::memcpy(message, buffer + at, size_t(size));
    std::memcpy(message + offsetof(SIOCPPacket, m_dwSeq), received, sizeof received);
    at += size;
  }
  if (at > 0) std::memmove(buffer, buffer + at, size_t(total - at));
  return total - at;
}
