#pragma once
#include "engine/base/Listeners.h"
#include "startup/cutscenes/GachaOpeningScene.h"
#include "startup/cutscenes/GachaResult.h"

// Presents what was drawn: cut scenes by the best grade, then the board with its boxes. Cut scenes are the children of
// `objContainer`, found by name; how long each takes its animator says.
class CutSceneManager : public View {
 public:
  enum class enumCutSceneType { Gacha = 0, Gacha_Result = 1 };
  enum class GachaType {};

  WIDGETS(objBG, objContainer, objBGSkip, btnSkip, btnConfirmNextScene, txtConfirmNextScene)
  Child<GachaResult> gachaResult{this, "GachaResult"};
  Child<GachaOpeningScene> gachaOpeningScene{this, "GachaOpeningScene"};
  CLICKS(AddEvent, SkipCutScene, ConfirmNextScene, ConfirmResultScene, CallSkipButton)

  std::vector<std::string> arrStrNoramlTargetCutSceneObjectName{"CutScene_Gate"},
      arrStrATargetCutSceneObjectName{"CutScene_Gate", "CutScene_A"},
      arrStrSTargetCutSceneObjectName{"CutScene_Gate", "CutScene_S"},
      arrStrRTargetCutSceneObjectName{"CutScene_Gate", "CutScene_R"};
  std::vector<std::string> arrStrTargetCutSceneObjectName;  // of this presentation
  std::string StrAResultCutSceneObjectName = "CutScene_A", StrSResultCutSceneObjectName = "CutScene_S",
              StrRResultCutSceneObjectName = "CutScene_R";
  std::vector<std::string> arrStrConfirmNextScnene{"다음"};
  std::vector<int> listGachaGrade;  // what was drawn
  bool bIsGradeSorting = true;      // the best first
  std::vector<float> arrFGachaSpeed = std::vector<float>(4, 0.15f);
  float fSkipExistButtonTime = 3;
  Listeners<> onCutSceneCompleted;
  enumCutSceneType currentCutSceneType = enumCutSceneType::Gacha;
  bool bIsConfirm = false, bHasInvokedCallback = false, bIsButtonTimerActive = false, bIsResultCutScene = false;

  void AddEvent();
  void SetCutSceneManager();
  void StartCutScene(std::function<void()> callback, std::optional<std::vector<int>> arrI32Index, GachaType type);
  std::vector<int> GetGradeByGachaIndexes(GachaType, const std::vector<int>&) const { return {}; }
  void SelectCutSceneByString(const std::string& strCutSceneName);
  void SkipCutScene();
  void InvokeCutSceneCompleted();
  void ConfirmNextScene() { bIsConfirm = true; }
  void ConfirmResultScene() { bIsResultCutScene = true; }
  void CallSkipButton();
  void onBuilt() override;

 private:
  Routine PlayCutScnene();
  void playGradeCutScene(int grade);
  void FindAndAddCutSceneByName(const std::string& name);
  std::vector<Ref<SceneObject>> listCutSceneObjects;
  std::function<void()> started_;  // who began the presentation hears of its end, and of each box's scene's
  RoutineHandle coPlayCutScene;
};
