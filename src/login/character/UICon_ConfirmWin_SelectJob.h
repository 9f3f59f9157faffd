#pragma once
#include "engine/Precompiled.h"
#include "ui/framework/PopUp.h"

using Dele_UICon_ConfirmWin_SelectJob = std::function<void(bool bConfirm, int index)>;  // -1: none was picked

// A promotion with four branches, each with its portrait. The quest that asks for it hears the choice.
class UICon_ConfirmWin_SelectJob : public PopUp {
 public:
  static constexpr int branches = 4;
  Widgets _Image_Character{this, "_Image_Character", branches},
      _Text_Character_Name{this, "_Text_Character_Name", branches}, _TR_Target{this, "_TR_Target", branches};
  CLICKS_EACH(4, ClickCharacter)
  CLICKS_EACH(2, ClickConfirm)  // 0: cancel
  int SeletedItem = -1;
  std::array<RoutineHandle, branches> _Ie_Arr_Image_Change;
  Dele_UICon_ConfirmWin_SelectJob _Dele_To_Return;
  float OnOffTimer = 0.02f, UpT = 0.02f;  // a step of the colours, and how far it goes
  Color UnSeletedColor{0.62f, 0.62f, 0.68f, 1}, SeletedColor = colors::white;

  void fill() override;
  void Set(Dele_UICon_ConfirmWin_SelectJob Dele_To_Return) { _Dele_To_Return = std::move(Dele_To_Return); }
  void ClickCharacter(int index);
  void ClickConfirm(bool IsOn);
  void Close() override;
  Routine ColorChange(bool IsOn, int index);
  // How far a colour has come on its way.
  static float InverseLerp_Color_Single(Color From, Color To, Color Cur);
};

// The lower third promotion: two ways, and a path to the place where each begins.
class UICon_ConfirmWin_Low_3st_JobSelect : public PopUp {
 public:
  WIDGETS(_Text_Chensin_Explain, _Text_ghost_Explain, _Image_Cheonshin_Man, _Image_Cheonshin_WoMan, _Image_Ghishin_Man,
          _Image_Ghinshin_WoMan, _Image_Chenshin_Bg, _Image_ghost_Bg)
  CLICKS_EACH(2, ClickCharacter, ClickWarp)
  int SeletedItem = -1;
  Dele_UICon_ConfirmWin_SelectJob _Dele_To_Return;
  bool bInit = false;

  void fill() override;
  void Set(Dele_UICon_ConfirmWin_SelectJob Dele_To_Return) { _Dele_To_Return = std::move(Dele_To_Return); }
  void Init();
  void ImageSet();
  void ImageReset();
  void ClickCharacter(int index) { SeletedItem = index; }
  void ClickWarp(int index);
  void ClickConfirm(bool IsOn, int i32SelectIndex);
  void Close() override;
  void onEnabled() override { ImageSet(); }
  void onDisabled() override { ImageReset(); }
};
