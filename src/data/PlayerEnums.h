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
