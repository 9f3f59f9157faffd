#pragma once

// One stat that enchanting may bring, with its chance, and the ranges of its value and grade.
struct class_EnchantOption {
  int iEnchantOptionPer = 0, iEnchantOption = 0;
  int iMin = 0, iMax = 0;
  int iMinGrade = 0, iMaxGrade = 0;
};
