#pragma once
class Clickable;

// What forbids a fight before the server is asked.
namespace combat {
bool isOnSafeGround();                       // the player: from there nobody strikes
bool isTooGoodFor(const Clickable& target);  // the training post is for beginners
// The key of the text that tells the player; none: he may. `blow`: no skill.
const char* whyNotFight(const Clickable& target, bool blow);
}  // namespace combat
