#pragma once

class GameServer;
class WebOperator;

// In place of a device's store: it takes no money, and what it is asked for the game server delivers.
void openTrialStore(WebOperator& web, GameServer& game);
