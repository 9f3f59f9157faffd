#pragma once
#include <string>

struct CloneSetting;

// What the player asks of his clones, by slot.
namespace NetworkProcess {
enum class CloneOrder { Summon = 1, Recall = 2 };
void GetCloneSummonStatus(CloneOrder order, int slot);
void GetCloneInfo(bool opensScreen);
void GetCloneInventoryInfo();
bool haveClonesGathered();
void GetCloneItems();  // all that they have gathered
void GetCloneName(int slot, const std::string& name);
void GetCloneSetting(int slot, const CloneSetting& setting);
void GetCloneAdd();  // one more slot
}  // namespace NetworkProcess
