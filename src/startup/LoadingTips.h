#pragma once
#include <string>
#include <vector>

struct LoadingTip {
  std::string title, text;
};
const std::vector<LoadingTip>& castleTips();  // for sieges
const std::vector<LoadingTip>& generalTips();

std::string loadingPictureOf(int episode);  // one of those that the tables give the episode
