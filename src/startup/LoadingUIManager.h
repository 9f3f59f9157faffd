#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"
#include "startup/LoadingUISetting.h"

class ConfirmManager_UpdateScene;
struct LoadingTip;
enum class enum_EditorDataType;

// The loading screen: pictures with a bar while a scene or a package loads, the start-up's dialogs, and the fades that
// cover changes elsewhere. Only one fade plays at a time.
class LoadingUIManager : public View {
 public:
  enum class enum_FadeOut { Slide = 0, DropDown = 1 };
  using Delegate_FadeOutReceive = std::function<void(int result, int detail)>;
  using Delegate_FadeInReceive = std::function<void()>;
  using Delegate_FadeCheck = std::function<bool()>;

  WIDGETS(Slider_Loading, _Slider_Image, Text_DownLoad, SliderContainer, Text_Title, Text_Content, FadeInOutImage,
          FadeInOutImage2, FadeInOutImage3, FadeInOutImage4, FadeOut4_Inner, FadeIn4_Inner, FadeInOutImage4_BackGround,
          Image_Loading_Tutorial, Image_Slide, _Fade_Image, OpeningVideoCon, OpeningVideoSkipBtn, _VideoMuteObj)
  CLICKS(StartFadeOut, Test, Test_Outt)
  Ref<::ConfirmManager_UpdateScene> ConfirmManager, ConfirmManager_UpdateScene;

  // --- pictures and tips
  int RandomRange = 1;  // how many numbered pictures there are before the player's episode is known
  OrderedMap<std::string, Ref<LoadingUISetting>> DicLoadingPrefab;
  Ref<SceneObject> ProgressBg;  // the picture in use
  std::string GetLoadingPrefabsName() const;
  void SetRandomPrefab(bool ProcessBgActive, enum_EditorDataType dataType);
  void SetStringPrefab(bool ProcessBgActive, enum_EditorDataType dataType, std::string strPrefabName);
  void SetLoadingRandomText(bool bText);
  void SetLoadingRandomText_Castle(bool bText);
  void SetLogoPos(int type) { SetLoadingRandomText(type != 0); }
  void AllOff();
  bool covers() const;                   // something of it hides what lies behind
  void showTutorialPicture(bool shown);  // one after another, during a large download

  // --- fades
  float FadeInTime4_BeforeTime = 0.5f, FadeOutTime4Time = 0.7f, FadeInTime4Time = 0.7f;  // seconds
  float FadeInOutTime = 1, FadeInOutTime3 = 1;
  float start_ = 0, end_ = 1, start2 = 3000, end2 = 0, time = 0;
  bool isPlaying = false;
  bool bisPlaying() const { return isPlaying; }
  Delegate_FadeOutReceive Receive_FadeOut, Receive_FadeOut_Before_Check;
  Delegate_FadeInReceive Receive_FadeIn, Receive_FadeIn_Before_Check;
  Delegate_FadeCheck Receive_FadeCheck;  // the drop-down fade waits for it
  int _result = 0, _detail = 0;
  bool Test_FadeCheck = false;

  void StartFadeOut_On_Warp(enum_FadeOut SelectType);
  void StartFadeOut_1();
  void StartFadeOut_4();
  void StartFadeOut() { StartFadeOut_4(); }
  void StartFadeOut4(int result, int detail, Delegate_FadeOutReceive dele, Delegate_FadeCheck deleChecke = {},
                     Delegate_FadeOutReceive dele_Before_Check = {});
  void StartFadeIn4(Delegate_FadeInReceive dele = {}, Delegate_FadeCheck deleChecke = {},
                    Delegate_FadeInReceive dele_Before_Check = {});
  void StartFadeOut3(int result, int detail, Delegate_FadeOutReceive dele);  // a white sheet wipes over the screen
  void StartFadeIn3(Delegate_FadeInReceive dele);
  void StartFadeOut_Logout();
  void StartFadeIn();
  void StartFadeIn2();
  void Test_Outt();
  void Test();

  Routine PlayFadeOut_Logout();
  Routine PlayFadeOut();
  Routine PlayFadeIn();
  Routine PlayFadeOut2();
  Routine PlayFadeIn2();
  Routine PlayFadeOut3();
  Routine PlayFadeIn3();
  Routine PlayFadeOut4();
  Routine PlayFadeIn4();

  void onBuilt() override;

 private:
  void use(const std::string& picture, bool shown);
  void tip(const std::vector<LoadingTip>* tips, Color bottom);
  Ref<LoadingUISetting> make(const std::string& picture);
  RoutineHandle begin(Routine fade);  // also while nothing of the loading screen shows
  Routine waitForCheck();
  Routine darken();       // and the camera moves in a little
  void zoom(float part);  // of what the main camera sees otherwise
  // `time` runs from 0 to `end`, `length` seconds for each 1; `show` sees every step.
  Routine run(float length, float end, std::function<void(float)> show);
  void placeDropDown();
  void hideDropDown();
  float view_ = 0, seen_ = 0;  // degrees
  RoutineHandle leaving_;      // out of the world
  RoutineHandle clearing_;     // the drop-down fade goes
};

namespace GameMain {
extern State<Ref<LoadingUIManager>> _LoadingUI;
}
