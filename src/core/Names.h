#pragma once
#include "data/PlayerEnums.h"
#include "engine/Precompiled.h"

// What players read for grades, jobs, camps, ranks and options. Empty for a value that has no name.
namespace UIManager {
std::string GetTitle(int grade);
std::string GetMyungho(int grade);
std::string GetGrade(PCGrade_4725K grade);
std::string GetCampGrade(PCCampGrade_4725K campGrade);
std::string GetJobStr(JOB_TYPE job);
std::string GetPartisanStr(PCPartisan_4725K Partisan);
std::string GetGradeName(int i32Grade);    // of an item
std::string GetMunpaClassStr(int _class);  // in a guild

std::string HyulgaekGrade(PK_GRADE key);
std::string GetPkGradeBuff(PK_GRADE key);    // of the honourable grades
std::string GetPkGradeDeBuff(PK_GRADE key);  // of outlaws
std::string GetBasePkGradeICon(PK_GRADE MyPKGrade);

std::string optionText(int statIndex);                // "공격력 #", with "#" where its value belongs
std::string GetItem_Option_Translate(int statIndex);  // with a sign for a value behind it
std::string TypeSetting(int index);                   // an item's name with its stat in that stat's colour
std::string Add_Increase_Tostring(std::string_view A, std::string_view B);
std::string Add_Increase_Tostring(std::string_view A);
std::string NumberSymbol(int64_t num, const std::string& LastSymbol = {}, int WantSymbolsNum = 0,
                         int WantDemicalPoint = 0);
}  // namespace UIManager
