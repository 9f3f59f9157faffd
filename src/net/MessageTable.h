#pragma once
#include <array>
#include <cstddef>
#include <cstdint>

// What the server may send.
namespace net {
struct Message {
  enum Kind : uint8_t {
    Unknown,
    Framed,   // read, but nobody may handle it
    Ignored,  // says nothing to the game
    Noted,    // says nothing to the game but for a line in the log
    Quiet,    // without that line: it comes too often
    Dispatched,
    Answer,  // ends every wait for a reply, whoever handles it
  };
  Kind kind = Unknown;
  uint16_t size = 0;  // header included; 0 means that no such message can come in
  const char* name = "";
};
constexpr int messageIds = 2000;
extern const std::array<Message, messageIds> messages;
}  // namespace net

struct PacketInfo {
  static void list();  // all sizes, into the log: a server of another version shows there
  // 0 for an id that can't be received: the stream is then broken.
  static int GetSize(uint16_t header_Num) { return header_Num < net::messageIds ? net::messages[header_Num].size : 0; }
};
