#pragma once
#include "engine/Precompiled.h"

struct _TextData_SuJibInfo;

// The item book and the collections. The server keeps what is registered; what could be stands in
// ui/badges/ItemBadges.h and core/Collections.h.
namespace NetworkMain {
void GetDogamInfo();
void DogamRegist(int type, int index, uint32_t unique);  // 0: this entry; 1: all that can be
void GetSuJibInfo();
void SuJibRegist(int type, int sid, uint64_t unique);  // 0: this place; 1: all places of a collection
}  // namespace NetworkMain

namespace books {
const _TextData_SuJibInfo* collection(int index);  // none: null
bool isComplete(int collection);
bool canRegister(int place);  // something that fills it is there
bool isFilled(int place);
}  // namespace books
