#pragma once
#include "sandbox/evening/Evening.h"

namespace sandbox {
class Player;
}

namespace eyes {
using Open = std::unique_ptr<Eye>(Evening&);
Open log;         // has nothing to complain of
Open waits;       // nobody, for ever
Open lines;       // he hears when his line is lost or silent, and when his time is over
Open unasked;     // nothing goes on by itself on a new line
Open behind;      // nor opens behind the question whether he leaves
Open words;       // no text is raw
Open belongings;  // he sees what the operator keeps for him
Open fronts;      // what lies in front of all else can be answered
Open lists;       // end where their last row does
Open company;     // and with whom he is
Open seen;        // a tap does what he saw
Open once;        // nothing is asked for twice
Open prices;      // he pays what the screen said
Open purchases;   // for money come once
Open buttons;     // that look usable do something
Open touches;     // reach what he means, and nothing else
Open reach;       // whoever offers himself is in it
Open legible;     // he can read all that is written
Open again;       // what he sees is the same on the next visit, on a new line and after signing in anew
Open beside;      // nothing that takes taps lies there, beside the display
Open covered;     // no button of the main screen lies under something else
Open choices;     // an open list of them stands at its control
Open chosen;      // he sees which tab it is
Open unfolded;    // a window looks as it does when it is opened anew

// What he sees, by its name, has to be what the operator keeps, as soon as the news has come.
using Facts = std::map<std::string, std::string>;
void compare(Evening& evening, const char* fault, Facts (*seen)(), Facts (*kept)(sandbox::Player& his));
}  // namespace eyes
