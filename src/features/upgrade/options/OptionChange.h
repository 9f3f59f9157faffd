#pragma once
#include <array>
#include <cstdint>

struct SP_StatChange_Choice;
struct SP_StatChange_Result;

// An item's options change into others of its kind and grade; locked ones stay.
namespace NetworkProcess {
void SendStatChange_Init();
// The places that are locked, -1 where there is none.
void SendStatChange_Result(int type, uint64_t item, uint64_t material, const std::array<int, 2>& locked);
void SendStatChange_Choice(int type, uint64_t item);  // one of several results
void ReceiveStatChangeResult(const SP_StatChange_Result& reply);
void ReceiveStatChangeChoice(const SP_StatChange_Choice& reply);
}  // namespace NetworkProcess
