#pragma once
#include "features/death/UICon_Death.h"

// What only the older window tells of a death.
class DeathFacts : public View {
 public:
  WIDGETS(Image_MunpaIcon, Text_MunpaName, Text_DeadTime, Text_PKPoint)
  void show(const DeathReport& report);
};

// The older window of the player's death. It comes up slowly, and a killer by trade can't rise where he fell.
class DeathUIContainer : public UICon_Death {
 public:
  static constexpr bool coversAll = true;
  Child<::DeathFacts> DeathFacts{this, "DeathFacts"};
  Widget _image_Resurrection_On_Currunt_Tile{this, "_image_Resurrection_On_Currunt_Tile"};

  void onBuilt() override;
  void fill() override;
  void ClickResurrection() override;
  void ClickResurrection_On_Currunt_Tile() override;
  std::string layoutName() const override { return "UICon_Death"; }

 private:
  void rise(int type);
};
