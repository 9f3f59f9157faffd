#pragma once

namespace quests {
void claim(int quest);  // its goal is reached: the talk about it, then its reward
void restInVillage();   // and on the first map: what he does by himself ends there

// What follows is offered when he has seen the reward before it. Where another quest's end, a screen or a lost line has
// closed that window, it comes as soon as he is free.
void follows(int quest);
void goOnWith(int quest);  // he has seen it
void markOffered(int quest);
void markRefused(int quest);  // by him, or by the server
void offerAnew();             // what a lost line has taken out of his hands, on a map that still stands
}  // namespace quests
