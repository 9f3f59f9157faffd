#pragma once
#include "engine/base/NamedEnum.h"

// What a character can be. Tables, packets and texts share these values.
NAMED_ENUM(JOB_TYPE, int, COMMON = 0, SWORDMAN = 1, ARCHER = 2, MAGICIAN = 3, MONK = 4, DOCTOR = 5, GUNNER = 6,
           FIGHTER = 7, COUNT = 8)
NAMED_ENUM(JOB_BIT_TYPE, int, COMMON = 0, SWORDMAN = 1, ARCHER = 2, MAGICIAN = 4, MONK = 8, DOCTOR = 16, GUNNER = 32,
           FIGHTER = 64)
NAMED_ENUM(PCJob_4725K, int, Common = 0, job_geom = 1, job_archer = 2, job_magician = 3, job_monk = 4, job_Doctor = 5)
NAMED_ENUM(PCJob, int, SwordsMan = 1, Archer = 2, Magician = 3, Monk = 4, Doctor = 5)
NAMED_ENUM(PCSex, int, Man = 0, Woman = 1)
NAMED_ENUM(PCPartisan_4725K, int, Neutrality = 0, Jeongpa = 1, Sapa = 2)
NAMED_ENUM(CHARACTER_STAT, int, STR = 0, DEX = 1, INT = 2, CON = 3, WIS = 4, CHA = 5, ALL = 6)

// The promotion grades run from 1 to 18; only these are asked for by name.
NAMED_ENUM(PCGrade_4725K, int, Null = 0, GRADE_TYPE_seonin_3st_low = 12, GRADE_TYPE_neo = 18)

// The kinds of what stands on the field.
NAMED_ENUM(CharacterType, int, NPC = 0, PC = 1, YOU = 2, FIELDITEM = 3, UNINIT = 4, Null = 5)
NAMED_ENUM(StatType4725K, int, Level = 0, Him = 1, Min = 2, Con = 3, Sword = 11, Knife = 12, Spear = 13, Claw = 14,
           Whepone = 15, MyungHo = 16, Grade = 17, Null = 18)
NAMED_ENUM(PCCampGrade_4725K, int, Beginner = 1, Beginner_Maengdo = 2, Intermediate_Maengdo = 3, Advanced_Maengdo = 4,
           Elite_Maengdo = 5, Daeju = 6, Danju = 7, Elder = 8, Hobeop = 9, Lord = 10)
NAMED_ENUM(PK_GRADE, int, PK_GRADE_SPECIAL_UHYUP = 0, PK_GRADE_FIRST_UHYUP = 1, PK_GRADE_SECOND_UHYUP = 2,
           PK_GRADE_NONE = 3, PK_GRADE_SECOND_HYULGAEK = 4, PK_GRADE_FIRST_HYULGAEK = 5, PK_GRADE_SPECIAL_HYULGAEK = 6,
           PK_GRADE_KWANGSAL = 7)
