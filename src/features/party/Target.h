#pragma once

class Clickable;

namespace party {
void showTarget(const Clickable& one);  // the mark over whom all are to attack
}
