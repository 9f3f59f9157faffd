#pragma once
#include "data/growth/TextData_RelicInfo.h"
#include "data/growth/TextData_RelicPartsInfo.h"
#include "engine/base/Listeners.h"

// Relics lie in pieces. The player restores one part after the other; each reaches a grade by chance, and can be
// restored again for a better one.
namespace relics {
using Relic = _TextData_RelicInfo;
using Part = _TextData_RelicPartsInfo;
constexpr size_t mostParts = 16;                           // of a relic: two bits tell the grade of each
enum Outcomes { OneOfThree, ByGrade, OnlyOne, OneOfTwo };  // a part's iType: what restoring it can bring

const Relic* relic(int index);  // none: there is no such relic
const Part* part(int index);
std::vector<const Part*> parts(int relic);  // in their order
size_t placeOf(const Part& part);           // among its relic's

int grade(int part);            // 0: it isn't restored
int grades(const Part& part);   // the highest that it can reach
bool isBest(const Part& part);  // restoring it once more can't improve it
bool isOpen(const Part& part);  // the one before it is restored
int restored(int relic);        // how many parts are
const Part* next(int relic);    // what is to be restored first, or improved; none: all is done

// Energy, and the chosen one of its two materials or what stands for any.
bool isSupplied(const Part& part, size_t material);
extern Listeners<> changed;
}  // namespace relics

namespace NetworkMain {
void RestoreRelic(int relicIdx, int iMaterialIndex);  // a part, with an item
}
