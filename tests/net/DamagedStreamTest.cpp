#include <gtest/gtest.h>

#include <random>

#include "net/MessageTable.h"
#include "net/Packets.h"
#include "net/socket/CMessageResolver.h"

using namespace SocketLib;
using Bytes = std::vector<uint8_t>;

// Feeds the framing a server's stream in pieces of any length, whole or damaged, and reads what comes out. Each message
// is read from memory of its exact size, so that the sanitizers see any step beyond. MESSAGES=10000000 runs it at
// length.
namespace {
std::mt19937 chance(20);
size_t below(size_t end) { return chance() % end; }

struct Message {
  Bytes plain, secret;
};

template <class P>
size_t textsAndLists(const P& p) {
  if constexpr (std::is_same_v<P, SP_Chat>) return p.Name.str().size() + p.Msg.str().size();
  if constexpr (std::is_same_v<P, SP_JWT>) return p.szJWT.str().size();
  if constexpr (std::is_same_v<P, SP_Debuging>) return p.strMsg.str().size();
  if constexpr (std::is_same_v<P, SP_DebugMapInfo>) {
    size_t read = 0;
    for (const _tileInfo& tile : firstN(p.tileInfo, p.iCnt)) read += tile.name.str().size();
    return read;
  }
  if constexpr (std::is_same_v<P, SP_MyCharacterInfo_New>) {
    size_t read = p._PC_Info.name.str().size();
    for (const ItemInfo_New& item : firstN(p.ItemLiveData, p.InvenCnt)) read += item.iIndex != 0;
    return read;
  }
  return 0;
}
template <class... P>
size_t read(const SIOCPPacket& packet) {
  const uint16_t id = packet.m_Header.wID[0];
  return ((id == P::protocolId ? textsAndLists(static_cast<const P&>(packet)) : 0) + ...);
}
}  // namespace

TEST(DamagedStream, NeverCrashesAndLosesNothingThatCameWhole) {
  const char* wanted = std::getenv("MESSAGES");
  const long messagesToRead = wanted ? std::atol(wanted) : 50000;

  constexpr int32_t key[3] = {0x01234567, 0x0089ABCD, 0x00004321};
  Crypt crypt;
  crypt.setCryptKey(true, key);
  const CMessageResolver resolver(crypt);

  std::vector<Message> server;
  for (uint16_t id = 0; id < net::messageIds; ++id) {
    Message message{Bytes(size_t(PacketInfo::GetSize(id)))};
    if (message.plain.empty()) continue;
    for (uint8_t& byte : message.plain) byte = uint8_t(chance());
    std::memcpy(message.plain.data(), &id, sizeof id);
    message.secret = message.plain;
    crypt.encrypt(message.secret.data(), message.secret.size());
    const int copies = message.plain.size() < 100 ? 50 : 1;  // as in play, most are short
    server.insert(server.end(), size_t(copies), message);
  }

  const auto buffer = std::make_unique<uint8_t[]>(MAX_PACKET_LENGTH);
  long messages = 0, broken = 0;
  size_t texts = 0;
  while (messages < messagesToRead) {
    const bool damaged = below(4) != 0;
    Bytes stream;
    std::vector<const Message*> sent;
    while (sent.size() < 200) {
      sent.push_back(&server[below(server.size())]);
      stream.insert(stream.end(), sent.back()->secret.begin(), sent.back()->secret.end());
    }
    if (damaged) {
      for (size_t i = 1 + below(20); i > 0; --i) stream[below(stream.size())] = uint8_t(chance());
      if (below(2)) stream.erase(stream.begin() + long(below(stream.size())));
    }

    size_t whole = 0;
    int kept = 0;
    for (size_t at = 0; at < stream.size() && kept != CMessageResolver::broken;) {
      const size_t most = std::min(stream.size() - at, size_t(MAX_PACKET_LENGTH - kept));
      const size_t piece = 1 + below(std::min(most, 1 + below(8000)));
      std::copy_n(&stream[at], piece, &buffer[kept]);
      at += piece;
      CPacket received;
      kept = resolver.on_receive(buffer.get(), int(piece), kept, received);
      while (const SIOCPPacket* packet = received.next()) {
        const size_t size = size_t(PacketInfo::GetSize(packet->m_Header.wID[0]));
        const auto* bytes = reinterpret_cast<const uint8_t*>(packet);
        const Bytes exact(bytes, bytes + size);
        texts += read<SP_Chat, SP_JWT, SP_Debuging, SP_DebugMapInfo, SP_MyCharacterInfo_New>(
            *reinterpret_cast<const SIOCPPacket*>(exact.data()));
        if (!damaged) {
          const Bytes& plain = sent.at(whole)->plain;
          ASSERT_TRUE(size == plain.size() && std::equal(exact.begin() + 12, exact.end(), plain.begin() + 12));
        }
        ++whole, ++messages;
      }
    }
    broken += kept == CMessageResolver::broken;
    if (!damaged) {
      ASSERT_EQ(whole, sent.size());
    }
  }
  EXPECT_GT(texts, 0u);
  EXPECT_GT(broken, 0);
  RecordProperty("messages", std::to_string(messages));
}
