#pragma once

class Evening;

// Before he is on a map.
namespace outside {
// Some refusals end the game, and so may he: then he starts it again.
bool endsGame(Evening& his, void (*way)(Evening& his));
// The same, until he is in.
void comeIn(Evening& his, void (*way)(Evening& his));
void goToCharacters(Evening& his);
void goToServers(Evening& his);
void leaveAccount(Evening& his);          // from the servers
void endAccount(Evening& his);            // there, too
void goOn(Evening& his, double seconds);  // to the map, as somebody who knows the way
void lookAround(Evening& his, int taps);
}  // namespace outside
