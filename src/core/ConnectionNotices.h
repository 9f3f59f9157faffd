#pragma once

// From now on the player sees how the connection to the game server fares.
void showConnectionNotices();
