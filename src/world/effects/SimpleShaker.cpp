#include "world/effects/SimpleShaker.h"

void SimpleShaker::ShakeMe(const Blow&) {}
void SimpleShaker::ShakeMe_On_Miss_NotPlayer(const Blow&) {}
void SimpleShaker::WriteMessage(const std::vector<std::string>&, float) {}
void SimpleShaker::StopAllAct() {}
