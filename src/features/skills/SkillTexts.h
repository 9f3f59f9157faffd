#pragma once
#include "data/skills/TextData_SKillInfo.h"

struct SkillData;
struct _TextData_ItemInfo_New;

// What all screens with skills show of one.
namespace skills {
const _TextData_SKillInfo_New* rowAt(int skill, int level);  // items lift some above their last level: then that one
const _TextData_SKillInfo_New& mine(int skill);              // at the player's level, or as he would learn it
bool suits(const _TextData_SKillInfo_New& skill);            // the player's job may use it

std::string word();                                       // "무공" or "도술", by the player's job
std::string practiceTitle();                              // "무공 수련", likewise
std::string inHisWords(std::string text);                 // texts name one of them; the player reads his own
const _TextData_ItemInfo_New* bookOf(int skill);          // that teaches it; may be none
std::string named(const _TextData_SKillInfo_New& skill);  // in its grade's colour
std::string withAdded(std::string text, int levels);      // those that items add

// Practice leads through steps: the experience that each of them asks for. None: it can't be practised.
std::vector<int> steps(int skill);
float practised(const SkillData& skill);  // how much of the present step, 0 to 1
float bonusOf(int skill, int step);       // the damage that it adds, in per cent

// What holds it back: itself, its kind, any skill that was used just now.
struct CoolDown {
  float left = 0, whole = 1;  // seconds
};
std::array<CoolDown, 3> coolDowns(const SkillData& skill);
}  // namespace skills
