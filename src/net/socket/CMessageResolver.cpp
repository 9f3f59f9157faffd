#include "net/socket/CMessageResolver.h"

#include "engine/base/Clock.h"
#include "net/MessageTable.h"

using namespace SocketLib;

namespace {
constexpr int headerSize = sizeof(SIOCPPacket);
static_assert(headerSize == 12);
}  // namespace

int CMessageResolver::on_receive(uint8_t* buffer, int transferred, int receiveSize, CPacket& messages) const {
  const int total = receiveSize + transferred;
  const uint32_t tick = Clock::tick();
  int at = 0;
  while (total - at >= headerSize) {
    uint8_t start[4];  // the cipher begins anew every 4 bytes, and the id is in the first two
    crypt_.decrypt(buffer + at, start, sizeof start);
    const int size = PacketInfo::GetSize(uint16_t(start[0] | start[1] << 8));
    if (size == 0) return broken;
    if (total - at < size) break;

    if (!messages) messages = CPacketBufferManager::pop();
    uint8_t* message = messages.add(size_t(size));
    crypt_.decrypt(buffer + at, message, size_t(size));
    const uint32_t received[2] = {uint32_t(transferred), tick};
    std::memcpy(message + offsetof(SIOCPPacket, m_dwSeq), received, sizeof received);
    at += size;
  }
  if (at > 0) std::memmove(buffer, buffer + at, size_t(total - at));
  return total - at;
}
