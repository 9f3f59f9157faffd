// The main road, as the client plays it by itself.
#include "Login.h"
#include "devtools/Road.h"

TEST_F(Login, TheRoadLeadsFromTheFirstScreenToTheMap) {
  EXPECT_EQ(playRoad({.pictures = pictureFolder() ? pictureFolder() : "", .patience = 60}), 0);
}
