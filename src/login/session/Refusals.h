#pragma once

// What the player hears when the way in doesn't go on, and where that leaves him.
namespace login {
// Whoever searched for the server has found it. One that says why it sends the player away may hang up without another
// word.
void serverAnswered(bool sendsAway);
void refuseQueue(int result);
void refuseSession(int result);
}  // namespace login
