#include <gtest/gtest.h>

#include "data/PlayerEnums.h"

TEST(NamedEnum, TellsTheNameOfAValueAndNothingForAnUnknownOne) {
  EXPECT_EQ(nameOf(JOB_TYPE::DOCTOR), "DOCTOR");
  EXPECT_EQ(nameOf(PCGrade_4725K(18)), "GRADE_TYPE_neo");
  EXPECT_EQ(nameOf(JOB_TYPE(42)), "");
  EXPECT_EQ(nameOrNumber(JOB_TYPE(42)), "42");
}
