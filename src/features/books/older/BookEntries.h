#pragma once
#include "data/books/TextData_DogamInfo.h"

// The item book as the older windows know it: entries of three kinds, each for the jobs that wear its item, with the
// older words for what it gives.
namespace older {
enum BookKind { Weapons, Armour, Jewellery, bookKinds };
int bookKind(int item);  // of anything else: bookKinds
OrderedMap<int, _TextData_DogamInfo> bookEntries();
void readBook();  // what the player has registered and could register now: GameMain::ListDogamAttain, …
std::string effectText(int effect, int value);
std::string collectionText(int stat, int value);  // what a collection gives
}  // namespace older
