#pragma once
#include <cstdint>
#include <string>

struct SP_RestoreInfo;
struct SP_Restore;

// What deaths have taken, as the server keeps it for a while, and how it comes back.
enum class RestoreType_New : int { EXP = 0, ITEM = 1 };

namespace NetworkMain {
void GetRestoreData();
// `ruby`: paid in diamonds, else in coins.
void RestoreItem(uint64_t key, bool ruby);
void RestoreExp(uint32_t key, bool ruby);
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveRestoreInfo(const SP_RestoreInfo& list);
void ReceiveRestore(const SP_Restore& reply);
}  // namespace NetworkProcess

bool expComesBackFree();                 // for now
double partOfLevel(int64_t experience);  // of the one that the player is at
// How much of the lost experience comes back, and what part of a level that is. Coins don't bring back the whole.
std::string returnedText(int64_t lost, double part, bool whole);
