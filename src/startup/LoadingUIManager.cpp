#include "startup/LoadingUIManager.h"

#include "engine/base/Random.h"
#include "engine/ui/Layouts.h"
#include "startup/CoversWall.h"
#include "startup/DataHolder.h"
#include "startup/FlowHooks.h"
#include "startup/LoadingTips.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/login/ConfirmManager_UpdateScene.h"
#include "ui/widgets/Fading.h"

State<Ref<LoadingUIManager>> GameMain::_LoadingUI = freshPerRun;

void LoadingUIManager::onBuilt() {
  GameMain::_LoadingUI = this;
  ConfirmManager = ConfirmManager_UpdateScene =
      object().descendant("ConfirmManager_UpdateScene")->need<::ConfirmManager_UpdateScene>();
  ConfirmManager->hide();
  for (Widget* picture : {&FadeOut4_Inner, &FadeIn4_Inner}) picture->object().add<CoversWall>().beyondSafeArea = true;
  Image_Slide.object().add<CoversWall>();
  Image_FadeInOut& slides = Image_Loading_Tutorial.object().add<Image_FadeInOut>();
  slides.List_Image = {"Ink_Dawn", "Ink_Night"};
  slides._Image_Show = Image_Slide.control();
  for (Widget* panel :
       {&FadeInOutImage, &FadeInOutImage2, &FadeInOutImage3, &FadeInOutImage4, &_Fade_Image, &Image_Loading_Tutorial,
        &SliderContainer, &OpeningVideoCon, &OpeningVideoSkipBtn, &_VideoMuteObj})
    panel->hide();
}

// --- pictures

std::string LoadingUIManager::GetLoadingPrefabsName() const {
  if (!flow::hubStands()) return fmt::format("Loading_{}", Random::below(std::max(RandomRange, 1)) + 1);
  return loadingPictureOf(flow::currentEpisode());
}

void LoadingUIManager::SetRandomPrefab(bool ProcessBgActive, enum_EditorDataType) {
  use(GetLoadingPrefabsName(), ProcessBgActive);
}

void LoadingUIManager::SetStringPrefab(bool ProcessBgActive, enum_EditorDataType, std::string strPrefabName) {
  constexpr std::string_view copied = "(Clone)";
  for (size_t at; (at = strPrefabName.find(copied)) != std::string::npos;) strPrefabName.erase(at, copied.size());
  const size_t first = strPrefabName.find_first_not_of(' '), last = strPrefabName.find_last_not_of(' ');
  use(first == std::string::npos ? "" : strPrefabName.substr(first, last - first + 1), ProcessBgActive);
}

void LoadingUIManager::use(const std::string& picture, bool shown) {
  if (ProgressBg) ProgressBg->hide();
  Ref<LoadingUISetting>& setting = DicLoadingPrefab[picture];
  if (!setting) setting = make(picture);
  ProgressBg = setting->object();
  ProgressBg->setActive(shown);
}

// Before the content is there, and for a name that it lacks, the program's own picture serves.
Ref<LoadingUISetting> LoadingUIManager::make(const std::string& picture) {
  SceneObject& made = SceneObject::create(picture, &object());
  made.stretch();
  made.setFirstSibling();
  made.hide();
  if (GameMain::sceneProcess) GameMain::sceneProcess->GetSprite(picture);
  const Package& prefabs = DataHolder::Instance().AssetBundle_Prefabs;
  if (const Asset* layout = prefabs ? prefabs->find(picture, "template") : nullptr)
    guarded("the loading picture " + picture, [&] { Layouts::buildFrom(layout->bytes, made); });
  return made.add<LoadingUISetting>();
}

void LoadingUIManager::AllOff() {
  if (ProgressBg && !SceneProcess::changesScene()) ProgressBg->hide();  // or a half-built map would show
  for (Widget* panel : {&FadeInOutImage, &FadeInOutImage2, &FadeInOutImage3}) panel->hide();
  ConfirmManager->hide();
}

bool LoadingUIManager::covers() const {
  if (isPlaying || (ProgressBg && ProgressBg->activeInScene()) || ConfirmManager->activeInScene()) return true;
  const Widget* const panels[] = {&SliderContainer, &FadeInOutImage,  &FadeInOutImage2,           &FadeInOutImage3,
                                  &_Fade_Image,     &OpeningVideoCon, &FadeInOutImage4_BackGround};
  return std::any_of(std::begin(panels), std::end(panels), [](const Widget* panel) { return panel->shownInScene(); });
}

void LoadingUIManager::showTutorialPicture(bool shown) {
  if (!shown) return Image_Loading_Tutorial.hide();
  Image_Loading_Tutorial.object().get<Image_FadeInOut>()->Play();
}

// --- tips

void LoadingUIManager::tip(const std::vector<LoadingTip>* tips, Color bottom) {
  const LoadingTip* one = tips ? &(*tips)[size_t(Random::below(int(tips->size())))] : nullptr;
  Text_Title = one ? one->title : "";
  Text_Title.style().bottom = bottom;
  Text_Content = one ? one->text : "";
}
void LoadingUIManager::SetLoadingRandomText(bool bText) {
  Text_Title.textColor(colors::white);
  tip(bText ? &generalTips() : nullptr, {0.5f, 0.5f, 0.5f, 1});
}
void LoadingUIManager::SetLoadingRandomText_Castle(bool bText) { tip(bText ? &castleTips() : nullptr, colors::clear); }
