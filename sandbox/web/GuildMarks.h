#pragma once

class GameServer;
class WebOperator;

// Pictures that guilds make their marks: the web service keeps them, the game server hangs them up.
void shareGuildMarks(WebOperator& web, GameServer& game);
