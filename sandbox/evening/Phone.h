#pragma once

// What a phone has beside a computer: it shows pages in the game, keeps pictures, asks before a program may do
// something, and knows its owner.
namespace phone {
void start();
void forbid(int times);   // so often he refuses what he is asked for
void speak();             // the page that he reads asks the game for something
void notice(int number);  // comes from outside, whatever he does; one with the same number is the same again
}  // namespace phone
