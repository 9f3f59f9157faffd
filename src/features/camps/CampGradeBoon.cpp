#include "features/camps/CampGradeBoon.h"

#include "core/Names.h"
#include "features/camps/Camps.h"

void CampGradeBoon::onBuilt() {
  list_Grades.fill([](ListItem_CampGrade& row, int i) {
    row.DataKey = grades - i;  // the highest first
    row.CampGrade_Text = UIManager::GetCampGrade(PCCampGrade_4725K(row.DataKey));
  });
}
void CampGradeBoon::fill() {
  list_Grades.count(grades);
  list_Grades.choose(GameMain::campWeek._stCampInfo.iMyGrade);
}
