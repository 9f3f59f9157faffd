#pragma once

class Evening;

// The displays of the devices that people hold: a phone's, a long one with a notch, a tablet, and one that folds.
namespace display {
void change(Evening& his);  // to another one, with all that is open
}
