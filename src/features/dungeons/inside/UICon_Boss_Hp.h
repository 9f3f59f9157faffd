#pragma once
#include "features/castle/CastleNotices.h"
#include "net/Unique.h"

// The health of a boss whom the player watches, at the top of the screen. Without news of it, it goes by itself.
class UICon_Boss_Hp : public Banner {
 public:
  WIDGETS(_Text_BossName, _Text_Hp, _Image_Hp, _Rect_Hp_HandleEff)
  using Banner::Open;
  void OpenSound() override {}
  void Open(const std::string& strBossName, float fHp, FieldId uFieldUnique);
  void onBuilt() override;
  void onDisabled() override;

 private:
  void showHealth(float part);
  void closeIn(double seconds);
  FieldId _uFieldUnique;
  bool goes_ = false;  // it is about to close
};
