#pragma once

// A stat that a guardian beast or a transformation gives.
struct class_SinSuEff {
  int iStat = 0, iVer = 0;
};
