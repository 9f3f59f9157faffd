#include "net/socket/CPacket.h"

#include <mutex>

#include "net/MessageTable.h"

using namespace SocketLib;

namespace {
size_t padded(size_t size) { return (size + 7) / 8 * 8; }
}  // namespace

uint8_t* CPacket::add(size_t size) {
  if (block_->filled + padded(size) > sizeof block_->buffer) throw Failure("more messages than one read can hold");
  uint8_t* room = block_->buffer + block_->filled;
  block_->filled += padded(size);
  return room;
}

bool CPacket::append(const CPacket& later) {
  if (block_->filled + later.block_->filled > sizeof block_->buffer) return false;
  std::memcpy(block_->buffer + block_->filled, later.block_->buffer, later.block_->filled);
  block_->filled += later.block_->filled;
  return true;
}

const SIOCPPacket* CPacket::next() {
  if (!block_ || block_->read >= block_->filled) return nullptr;
  const auto* packet = reinterpret_cast<const SIOCPPacket*>(block_->buffer + block_->read);
  block_->read += padded(size_t(PacketInfo::GetSize(packet->m_Header.wID[0])));
  return packet;
}

void CPacket::Return::operator()(Block* block) const { CPacketBufferManager::push(block); }

struct CPacketBufferManager::Pool {
  std::mutex mutex;
  std::vector<std::unique_ptr<CPacket::Block>> free;
  int capacity = 10;

  void allocate() {
    for (int i = 0; i < capacity; ++i) free.emplace_back(new CPacket::Block);
  }
};

CPacketBufferManager::Pool& CPacketBufferManager::pool() {
  static auto* one = new Pool;  // buffers come back until the program is gone
  return *one;
}

void CPacketBufferManager::initialize(int capacity) {
  std::lock_guard lock(pool().mutex);
  pool().free.clear();
  pool().capacity = std::max(capacity, 1);
  pool().allocate();
}

CPacket CPacketBufferManager::pop() {
  std::lock_guard lock(pool().mutex);
  auto& free = pool().free;
  if (free.empty()) {
    Log::log("reallocate.");
    pool().allocate();
  }
  CPacket packet;
  packet.block_.reset(free.back().release());
  free.pop_back();
  packet.block_->filled = packet.block_->read = 0;
  return packet;
}

void CPacketBufferManager::push(CPacket::Block* block) {
  std::lock_guard lock(pool().mutex);
  pool().free.emplace_back(block);
}

size_t CPacketBufferManager::free() {
  std::lock_guard lock(pool().mutex);
  return pool().free.size();
}
