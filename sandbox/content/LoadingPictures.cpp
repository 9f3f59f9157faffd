#include "sandbox/content/LoadingPictures.h"

std::vector<LoadingPicture> loadingPictures() {
  InkLandscape mountains = InkLandscape::dawn;
  mountains.seed = 21.7f;
  mountains.lightAt = {0.36f, 0.40f};
  return {
      {"Loading_1", InkLandscape::dawn, "강호로 가는 길",
       "길이 멀수록 벗이 힘이 됩니다.\n문파에 들면 함께 싸우고 함께 강해집니다."},
      {"Loading_2", InkLandscape::autumn, "떠날 채비",
       "주모에게서 물약을, 대장장이에게서 무기를 살 수 있습니다.\n길을 떠나기 전에 짐을 살피세요."},
      {"Loading_3", mountains, "산길", "산길에는 들개와 산적이 숨어 있습니다.\n혼자 힘들다면 무리를 지어 오르세요."},
      {"Loading_4", InkLandscape::cave, "도깨비 동굴",
       "도깨비 대장은 쓰러지기 전에 가장 사납습니다.\n물약을 아껴 두세요."},
      {"Loading_Castle", InkLandscape::night, "공성전",
       "성문, 내성문, 현판의 순서로 나아갑니다.\n함께 움직이는 편이 이깁니다."}};
}
