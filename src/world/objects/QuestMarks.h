#pragma once
// Quests have come, gone or been counted: people's marks are reckoned anew when they are next set.
void questsChanged();
