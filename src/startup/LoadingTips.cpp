#include "startup/LoadingTips.h"

#include "data/interface/TextData_LoadingImageInfo.h"
#include "engine/base/Random.h"

namespace {
std::string white(const std::string& text) { return "<color=#FFFFFF>" + text + "</color>"; }
}  // namespace

const std::vector<LoadingTip>& castleTips() {
  static const std::vector<LoadingTip> tips{
      {white("성문(城门)"), white("성문이 무너져야 성 안으로 들어갈 수 있습니다.\n수성 측은 성문을 지키며 시간을 "
                                  "벌고,\n공성 측은 힘을 모아 성문부터 부수세요.")},
      {white("신물(灵物)"), white("성 안에는 네 방위를 지키는 신물이 있습니다.\n신물을 차지한 편의 모든 문파원은\n그 "
                                  "신물의 기운을 받아 더 강해집니다.")},
      {white("현판(懸板)"), white("내성문 뒤에 걸린 현판이 성의 주인을 말해 줍니다.\n내성문을 지나 현판을 "
                                  "무너뜨리면\n성의 주인이 바뀔 수 있습니다.")},
      {white("대난투(大乱打)"), white("수성 측의 현판이 무너지면 60초의 대난투가 시작됩니다.\n그동안 현판을 차지한 "
                                      "문파가\n새로운 성주가 됩니다.")},
      {white("공성(攻城)"),
       white("공성 측은 외성문, 내성문, 현판의 순서로 나아갑니다.\n부활 지점이 멀어지지 않도록\n함께 움직이세요.")},
      {white("수성(守城)"), white("수성 측은 정해진 시간까지 현판을 지켜야 합니다.\n성문이 무너졌다면 물러서지 "
                                  "말고\n내성문 앞에서 막아 내세요.")}};
  return tips;
}

const std::vector<LoadingTip>& generalTips() {
  static const std::vector<LoadingTip> tips{
      {"선죽교", white("개성에 있는 오래된 돌다리입니다.\n고려의 충신 정몽주가 이곳에서 생을 마쳤습니다.\n그 자리에서 "
                       "대나무가 돋아났다 하여\n선죽교라 불리게 되었습니다.")}};
  return tips;
}

std::string loadingPictureOf(int episode) {
  const auto* pictures = TextDataHolder::GetTextData_LoadingImageInfo().m_dicTextData_LoadingImageInfo.find(episode);
  if (!pictures || pictures->empty()) return "Loading_1";
  return (*pictures)[size_t(Random::below(int(pictures->size())))].strPrefabsName;
}
