#include "startup/cutscenes/CutSceneManager.h"

#include "engine/scene/Tween.h"

namespace {
float lengthOf(const SceneObject& object) {
  const Ref<AnimationController> animator = object.get<AnimationController>();
  return animator ? animator->current().length : 0;
}
void appear(SceneObject& scene) {
  tween(scene, 0, 1, 0.7, [&scene](float part) {
    scene.need<Control>().groupAlpha = part;
    scene.localScale = {1.25f - 0.25f * part, 1.25f - 0.25f * part, 1};
  });
}
}  // namespace

void CutSceneManager::onBuilt() {
  for (Widget* button : {&btnSkip, &btnConfirmNextScene, &objBGSkip, &objBG}) button->hide();
  gachaResult->hide();
  for (auto& scene : objContainer.object().children()) {
    AnimationController& animator = scene->need<AnimationController>();
    if (animator.current().name.empty()) animator.state("Play", 2);
    scene->hide();
  }
}

void CutSceneManager::AddEvent() {
  SetCutSceneManager();
  StartCutScene({}, {}, {});
}

void CutSceneManager::SetCutSceneManager() {
  gachaResult->playGradeCutScene = [this](int grade) { playGradeCutScene(grade); };
  gachaResult->closeBG = [this] {
    gachaResult->togSkipAllCutScene.on(false);
    gachaOpeningScene->SetHintList({});
    objBG.hide();
  };
}

void CutSceneManager::StartCutScene(std::function<void()> callback, std::optional<std::vector<int>> arrI32Index,
                                    GachaType type) {
  objBG.show();
  if (arrI32Index) {
    listGachaGrade = GetGradeByGachaIndexes(type, *arrI32Index);
    gachaResult->reOpen = [] {};
  } else {
    gachaResult->reOpen = [this] { StartCutScene({}, {}, {}); };
  }
  gachaOpeningScene->SetHintList(listGachaGrade);
  gachaResult->SetGachaResult(listGachaGrade, bIsGradeSorting, arrFGachaSpeed);
  const std::vector<std::string>* lists[] = {&arrStrNoramlTargetCutSceneObjectName, &arrStrATargetCutSceneObjectName,
                                             &arrStrSTargetCutSceneObjectName, &arrStrRTargetCutSceneObjectName};
  arrStrTargetCutSceneObjectName = *lists[gradeShow(gachaResult->i32MaxGrade)];
  started_ = std::move(callback);
  bHasInvokedCallback = bIsResultCutScene = false;
  btnSkip.show();
  SelectCutSceneByString("");
  coPlayCutScene.stop();
  coPlayCutScene = start(PlayCutScnene());
  if (gachaResult->togSkipAllCutScene.on()) SkipCutScene();
}

void CutSceneManager::SelectCutSceneByString(const std::string& strCutSceneName) {
  for (const Ref<SceneObject>& old : listCutSceneObjects)
    if (old) old->hide();
  listCutSceneObjects.clear();
  if (!strCutSceneName.empty()) return FindAndAddCutSceneByName(strCutSceneName);
  for (const std::string& name : arrStrTargetCutSceneObjectName) FindAndAddCutSceneByName(name);
}
void CutSceneManager::FindAndAddCutSceneByName(const std::string& name) {
  if (const Ref<SceneObject> found = objContainer.object().child(name)) return listCutSceneObjects.push_back(found);
  Log::error("Could not find a cutscene object with the name: {}", name);
}

Routine CutSceneManager::PlayCutScnene() {
  currentCutSceneType = enumCutSceneType::Gacha;
  gachaResult->hide();  // also without any scene: its boxes go on when it is shown again
  for (size_t i = 0; i < listCutSceneObjects.size(); ++i) {
    SceneObject& scene = *listCutSceneObjects[i];
    scene.show();
    appear(scene);
    if (i > 0) listCutSceneObjects[i - 1]->hide();
    const Ref<AnimationController> animator = scene.get<AnimationController>();
    const bool waits = animator && animator->current().loop;
    btnSkip.shown(!waits);
    if (waits) {
      txtConfirmNextScene = arrStrConfirmNextScnene.empty() ? "" : arrStrConfirmNextScnene.front();
      btnConfirmNextScene.show();
      const auto confirmed = [this] { return bIsConfirm; };
      co_await until(confirmed);
    } else {
      const float length = lengthOf(scene);
      co_await seconds(length);
    }
    btnConfirmNextScene.hide();
    bIsConfirm = false;
  }
  if (!listCutSceneObjects.empty()) listCutSceneObjects.back()->hide();
  InvokeCutSceneCompleted();
}

void CutSceneManager::InvokeCutSceneCompleted() {
  if (std::exchange(bHasInvokedCallback, true)) return;
  if (const auto callback = started_) callback();  // it may begin the next
  onCutSceneCompleted.tell();
  Log::log("All Cutscene End");
  gachaResult->show();
  btnSkip.hide();
}

void CutSceneManager::SkipCutScene() {
  btnSkip.hide();
  objBGSkip.hide();
  objBGSkip.show();
  tween(objBGSkip.object(), 0.6f, 0, std::max(lengthOf(objBGSkip.object()), 0.3f),
        [this](float alpha) { objBGSkip.alpha(alpha); });
  cancelCalls("TurnOffSkipBG");
  callLater("TurnOffSkipBG", std::max(lengthOf(objBGSkip.object()), 0.3f), [this] { objBGSkip.hide(); });
  coPlayCutScene.stop();
  btnConfirmNextScene.hide();
  for (const Ref<SceneObject>& scene : listCutSceneObjects)
    if (scene) scene->hide();
  InvokeCutSceneCompleted();
}

void CutSceneManager::playGradeCutScene(int grade) {
  if (!isSpecialGrade(grade)) return;
  SelectCutSceneByString(grade == 3   ? StrAResultCutSceneObjectName
                         : grade == 4 ? StrSResultCutSceneObjectName
                                      : StrRResultCutSceneObjectName);
  btnSkip.show();
  bHasInvokedCallback = false;
  coPlayCutScene.stop();
  coPlayCutScene = start(PlayCutScnene());
}

void CutSceneManager::CallSkipButton() {
  if (btnSkip.shown() || bIsButtonTimerActive || bHasInvokedCallback) return;
  btnSkip.show();
  bIsButtonTimerActive = true;
  Log::log("CallSkipButton is called");
  callLater("DeactivateButton", fSkipExistButtonTime, [this] {
    bIsButtonTimerActive = false;
    btnSkip.hide();
  });
}
