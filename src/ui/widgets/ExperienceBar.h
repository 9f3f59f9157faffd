#pragma once
#include "engine/Precompiled.h"
#include "data/PlayerEnums.h"
#include "engine/media/AnimationPlayer.h"
#include "engine/media/Particles.h"
#include "engine/ui/View.h"

namespace ui {
struct LevelProgress {
  int level = 0;
  uint64_t experience = 0;
};
LevelProgress levelProgress();  // of the player's character
}  // namespace ui

// A bar that grows to its new value after a moment.
class SliderMoveEff : public View {
 public:
  WIDGETS(targetSliderFill, Text_Exp)
  Widget Text_Lv{this, "Text_Lv", Widget::Optional};
  static constexpr float AnimTime = 1;  // of a flash
  // bReset: to the full, then empty. `opt` stands on the bar.
  void StartEff(float delay, float time, float to, bool bReset, const std::string& opt);
  bool StopEff();  // was one running?
  void SetOnly(float to, const std::string& opt);
  void SetColor(Color color, bool ChangeText);
  void PlayBackground_Anim();  // a flash behind the bar
  void onDisabled() override;
  Vec2 ownSize() const override { return {900, 44}; }

 private:
  struct Goal {
    float to;
    std::string opt;
  };
  Routine grow(float delay, float time, bool bReset);
  RoutineHandle playRoutine;
  std::optional<Goal> goal_;  // on the way there
};

// The progress of one of the player's stats.
class SliderMoveEff_Stat : public View {
 public:
  Child<SliderMoveEff> sliderMoveEff{this, "sliderMoveEff"};
  StatType4725K statType = StatType4725K::Level;
  std::string PercentMSG;  // "경험치 #": the figure stands for "#"; empty: the figure alone
  std::optional<Color> _ColorOverRide;
  bool _bColorOverride_Exp = false, UseLevelText = true, UseExpText = true;
  float delay = 0.24f, time = 0.4f;
  Ref<AnimationPlayer> Animaion_StatLimit;
  Ref<Particles> UI_EFF_StatEff;

  void Set(StatType4725K statType, bool NeedEffect);
  void SetOwn(bool bNeedEffect) { Set(statType, bNeedEffect); }
  void LevelUp();
  void FailedEffect();

 private:
  static float progress(StatType4725K statType);
  Color color(StatType4725K statType) const;
};
