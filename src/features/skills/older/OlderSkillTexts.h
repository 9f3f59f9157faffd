#pragma once
#include "data/skills/TextData_SKillInfo.h"

// What the older windows know of a skill: its kinds as bits, its tab, and all about it in one text.
namespace older {
enum SkillKind { Lasting = 1, Area = 2, Strengthening = 4, Attacking = 8, Healing = 16, Weakening = 32 };
int kindsOf(const _TextData_SKillInfo_New& skill);
std::vector<int> skillsOnTab(int tab);  // of the player's job: those that he uses, then those that work by themselves

std::string introduced(const _TextData_SKillInfo_New& skill);           // what it is, and its kinds
std::string costsOf(const _TextData_SKillInfo_New& skill, bool zeros);  // a line each; zeros: also what it doesn't cost
std::string durationOf(const _TextData_SKillInfo_New& skill);           // in seconds; empty: it is over at once
std::string effectOf(const _TextData_SKillInfo_New& skill);             // and whom it works on
std::string indented(std::string text);                                 // tables part lines with "|"
}  // namespace older
