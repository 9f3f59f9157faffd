#pragma once
struct Cell;
class Clickable;

// What forbids a fight before the server is asked.
namespace combat {
bool isSafe(Cell tile);                      // from there nobody strikes
bool isOnSafeGround();                       // the player
bool isTooGoodFor(const Clickable& target);  // the training post is for beginners
// The key of the text that tells the player; none: he may. `blow`: no skill.
const char* whyNotFight(const Clickable& target, bool blow);
// Tells him. His order against another player ends: each step would bring him back to it, and PK mode carry it out.
void refuse(const Clickable& target, const char* why);
}  // namespace combat
