#pragma once
#include "sandbox/art/Things.h"

// How a picture is put together: a thing, what it is made of, and a small mark that tells it from others of its kind.
struct Drawing {
  Thing* thing = nullptr;
  Stuff main = stuffs::steel, trim = stuffs::gold;
  Thing* mark = nullptr;
  Stuff markMain = stuffs::gold, markTrim = stuffs::white;
  float size = 0.88f;
  Color glow = colors::clear;  // of what is precious
  bool operator==(const Drawing&) const = default;
};

enum class Ground { None, Skill, Passive, Good, Harm };  // abilities are round, goods have none

InkSheet paint(const Drawing& drawing, int size, Ground ground = Ground::None, Stuff color = stuffs::ink,
               Stuff ring = stuffs::gold);
// With a line of ink around it and a soft shadow.
void addOutlined(InkSheet& icon, InkSheet& thing, float width);
InkSheet paintGrade(int grade, int size);  // the ground behind an item: 1 to 7
