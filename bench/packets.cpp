// What a received message costs until its handler has it, beside the plain copy of the same bytes.
#include <benchmark/benchmark.h>

#include "net/Packets.h"
#include "net/socket/CMessageResolver.h"

using namespace SocketLib;

namespace {
constexpr int32_t key[3] = {0x01234567, 0x0089ABCD, 0x00004321};

// A read full of what a busy map sends.
struct Read {
  std::vector<uint8_t> bytes;
  int messages = 0;

  explicit Read(const Crypt& crypt) {
    while (add(crypt, SP_Move{.dwFieldUnique = 5}) && add(crypt, SP_Attack{._i32AttackCount = 2}) &&
           add(crypt, SP_UpdateHP_MP_NPC{.iCurHP = 7}) && (messages % 10 || add(crypt, SP_Appear{}))) {
    }
  }
  template <class P>
  bool add(const Crypt& crypt, const P& packet) {
    if (bytes.size() + sizeof packet > MAX_PACKET_LENGTH) return false;
    const auto* first = reinterpret_cast<const uint8_t*>(&packet);
    bytes.insert(bytes.end(), first, first + sizeof packet);
    crypt.encrypt(&bytes[bytes.size() - sizeof packet], sizeof packet);
    ++messages;
    return true;
  }
};

Crypt keyed() {
  Crypt crypt;
  crypt.setCryptKey(true, key);
  return crypt;
}

void report(benchmark::State& state, const Read& read) {
  state.SetItemsProcessed(state.iterations() * read.messages);
  state.SetBytesProcessed(state.iterations() * int64_t(read.bytes.size()));
}

void copy(benchmark::State& state) {
  const Read read(keyed());
  std::vector<uint8_t> to(read.bytes.size());
  for (auto _ : state) {
    std::memcpy(to.data(), read.bytes.data(), to.size());
    benchmark::ClobberMemory();
  }
  report(state, read);
}

void decipher(benchmark::State& state) {
  const Crypt crypt = keyed();
  const Read read(crypt);
  std::vector<uint8_t> to(read.bytes.size());
  for (auto _ : state) {
    crypt.decrypt(to.data(), to.size());
    benchmark::ClobberMemory();
  }
  report(state, read);
}

void frameDecipherAndHandOver(benchmark::State& state) {
  const Crypt crypt = keyed();
  const Read read(crypt);
  const CMessageResolver resolver(crypt);
  std::vector<uint8_t> buffer(MAX_PACKET_LENGTH);
  uint64_t ids = 0;
  for (auto _ : state) {
    std::memcpy(buffer.data(), read.bytes.data(), read.bytes.size());  // the socket's part
    CPacket messages;
    resolver.on_receive(buffer.data(), int(read.bytes.size()), 0, messages);
    while (const SIOCPPacket* packet = messages.next()) ids += packet->m_Header.wID[0];
  }
  benchmark::DoNotOptimize(ids);
  report(state, read);
}

BENCHMARK(copy);
BENCHMARK(decipher);
BENCHMARK(frameDecipherAndHandOver);
}  // namespace
BENCHMARK_MAIN();
