#pragma once
#include <vector>

#include "startup/InkLandscape.h"

// Loading pictures: a landscape each, with the texts of the layout that shows it.
struct LoadingPicture {
  const char* name;
  InkLandscape landscape;
  const char *title, *tip;
};
std::vector<LoadingPicture> loadingPictures();
