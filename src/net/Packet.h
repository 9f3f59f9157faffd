#pragma once
#include "net/Protocol.h"
#include "net/Unique.h"
#include "net/WireTypes.h"

// Every message is a plain struct that lies in memory as it travels, header first. CP_ structs go to the server, SP_
// structs come from it:  SendPacket(CP_Chat{.iType = 1, .Msg = text});
struct SIOCPPacket {
  struct {
    uint16_t wID[2] = {};  // what it is, and its length in bytes
  } m_Header;
  uint32_t m_dwSeq = 0;    // running number when sent; when received, the bytes of the read that completed it
  uint32_t m_dwExtra = 0;  // the tick of its receipt
};

template <uint16_t Id>
struct Packet : SIOCPPacket {
  static constexpr uint16_t protocolId = Id;
  Packet() { m_Header.wID[0] = Id; }
};
