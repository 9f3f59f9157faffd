#pragma once
#include "engine/Precompiled.h"
#include "engine/content/ContentPackage.h"
#include "engine/media/Skeleton2D.h"
#include "engine/ui/View.h"

// The character that the player looks at, before the background of its job. Models are made once and kept.
class LoginCharView : public View {
 public:
  WIDGETS(CharCon, SizeChanCon, EffCon, _CharBgEffectCon, Image_Inside, SpriteRen_ColorEff_BG,
          UI_EFF_Category_select_eff, Fits)
  OrderedMap<std::string, Ref<SceneObject>> models, dic_Eff, dic_CharBgEff;
  int iCurPcIndex = 0, iCur_CharNum = -1;  // -1: a character that is still to be made
  bool _bOpen = false;                     // it has just come: the character takes its time

  void SetCharacter(int pcIndex, int CharNum, const std::string& AniStr, bool bLoop, bool bFade);
  void SetEffObj(const std::string& fileName);
  void showBackground(int job);
  void hideBackgrounds();
  void Close() { hide(); }
  Skeleton2D* graphic() const { return graphic_.get(); }  // of the model that shows

  void onEnabled() override;
  void onDisabled() override;

 private:
  Routine loadModel(std::string name, std::string animation, bool loop, bool fade);
  Routine loadEffect(std::string name);
  void showModel(SceneObject& model, const std::string& animation, bool loop, double fadeAfter);
  void play(const std::string& animation, bool loop, double fadeAfter);  // below 0: opaque at once
  void fadeIn(double after);
  double delay(double whenOpening, bool fade);

  Ref<Skeleton2D> graphic_;
  std::string shownModel_;
};
