#include "net/socket/SendHistory.h"

#include "engine/base/Log.h"

using SocketLib::SendHistory;

void SendHistory::queued(size_t size, uint32_t tick) {
  PacketList[writePos] = {size, tick, 0};
  writePos = (writePos + 1) % PacketList.size();
}

void SendHistory::written(size_t size, uint32_t tick) {
  for (size_t taken = 0; taken < size && readPos != writePos;) {
    packetRecord& record = PacketList[readPos];
    record.sendTime = tick - record.uTick;
    taken += record.uSize;
    readPos = (readPos + 1) % PacketList.size();
    if (readPos == 0) logAverage();
  }
}

// Of one round; its first records may have been written over already.
void SendHistory::logAverage() const {
  uint64_t total = 0;
  const size_t count = PacketList.size() - writePos;
  for (size_t i = writePos; i < PacketList.size(); ++i) total += PacketList[i].sendTime;
  Log::log("CNetworkService 성공 : sendAvgTick[{}] totalGap[{}] cnt[{}]", total / count, total, count);
}
