#pragma once
#include <cstdint>

struct SP_UPGRADE_ITEM;
struct _TextData_TranscendenceItemInfo;

// Three pieces of equipment become a higher one, for a material and money.
namespace transcendence {
using Recipe = _TextData_TranscendenceItemInfo;
const Recipe* recipe(int key);  // none: null
bool canMake(const Recipe& recipe);
}  // namespace transcendence

namespace NetworkProcess {
void SendTranscendenceItem(int recipe, uint64_t main, uint64_t first, uint64_t second);
void ReceiveTranscendenceItem(const SP_UPGRADE_ITEM& reply);
}  // namespace NetworkProcess
