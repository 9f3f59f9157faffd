#include <gtest/gtest.h>

#include <random>

#include "net/MessageTable.h"
#include "net/Packets.h"
#include "net/socket/CMessageResolver.h"

using namespace SocketLib;
using Bytes = std::vector<uint8_t>;

namespace {
constexpr int32_t key[3] = {0x01234567, 0x0089ABCD, 0x00004321};

Crypt keyed() {
  Crypt crypt;
  crypt.setCryptKey(true, key);
  return crypt;
}
}  // namespace

TEST(Crypt, SpeaksTheServersCipher) {
  Bytes bytes(13);
  for (int i = 0; i < 13; ++i) bytes[i] = uint8_t(i);
  keyed().encrypt(bytes.data(), bytes.size());
  EXPECT_EQ(bytes, (Bytes{0x43, 0xBC, 0x1D, 0x54, 0x47, 0xD7, 0x28, 0x05, 0x4B, 0xE1, 0xA8, 0xB6, 0x0C}));
}

TEST(Crypt, RestoresEveryLengthAndTouchesNothingBeyond) {
  std::mt19937 chance(7);
  for (size_t length = 0; length < 70; ++length) {
    Bytes plain(length + 1);
    for (uint8_t& byte : plain) byte = uint8_t(chance());
    Bytes secret = plain;
    keyed().encrypt(secret.data(), length);
    keyed().decrypt(secret.data(), length);
    EXPECT_EQ(secret, plain) << length;
  }
}

TEST(Crypt, IsOffWithoutAKeyOfThreeNumbers) {
  Crypt crypt;
  EXPECT_FALSE(crypt.setCryptKey(true, std::span(key).first(2)));
  Bytes bytes{1, 2, 3, 4};
  crypt.encrypt(bytes.data(), 4);
  EXPECT_EQ(bytes, (Bytes{1, 2, 3, 4}));
}

TEST(CPacketBufferManager, GrowsWhenNoneIsLeftAndTakesBuffersBack) {
  CPacketBufferManager::initialize(10);
  Log::forget();
  {
    std::vector<CPacket> taken;
    for (int i = 0; i < 10; ++i) taken.push_back(CPacketBufferManager::pop());
    EXPECT_FALSE(Log::has("reallocate."));
    taken.push_back(CPacketBufferManager::pop());
    EXPECT_TRUE(Log::has("reallocate."));
    EXPECT_EQ(CPacketBufferManager::free(), 9u);
  }
  EXPECT_EQ(CPacketBufferManager::free(), 20u);
}

TEST(CMessageResolver, NotesTheReadThatCompletedAMessage) {
  SP_Money money{.uFieldUnique = 3, .i64Money = 1234567890123};
  Bytes buffer(MAX_PACKET_LENGTH);
  std::memcpy(buffer.data(), &money, sizeof money);
  keyed().encrypt(buffer.data(), sizeof money);
  const CMessageResolver resolver(keyed());

  CPacket messages;
  EXPECT_EQ(resolver.on_receive(buffer.data(), 5, 0, messages), 5);
  EXPECT_FALSE(messages);
  EXPECT_EQ(resolver.on_receive(buffer.data(), 19, 5, messages), 0);
  const auto* received = static_cast<const SP_Money*>(messages.next());
  ASSERT_TRUE(received);
  EXPECT_EQ(received->i64Money, money.i64Money);
  EXPECT_EQ(received->m_dwSeq, 19u);
  EXPECT_FALSE(messages.next());
}

TEST(CMessageResolver, AReadFullOfTheSmallestMessagesFitsOneBuffer) {
  Bytes buffer(MAX_PACKET_LENGTH);
  const SP_LoadCharacter smallest;
  for (size_t at = 0; at + 12 <= buffer.size(); at += 12) std::memcpy(&buffer[at], &smallest, 12);
  CPacket messages;
  EXPECT_EQ(CMessageResolver(Crypt()).on_receive(buffer.data(), MAX_PACKET_LENGTH, 0, messages),
            MAX_PACKET_LENGTH % 12);
  int count = 0;
  while (messages.next()) ++count;
  EXPECT_EQ(count, MAX_PACKET_LENGTH / 12);
}
