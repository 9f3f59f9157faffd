#include "login/select/LoginCharView.h"

#include "core/components/WindowSizeController.h"
#include "data/characters/TextData_PCInfo.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Layouts.h"
#include "login/LoginLooks.h"
#include "login/character/CreateCharManager.h"
#include "login/identity/SocialLoginControler.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/scene/Vovadu_login_title_Controler.h"
#include "login/select/HeroFigure.h"
#include "login/select/JobLook.h"
#include "startup/DataHolder.h"
#include "startup/SceneProcess.h"
#include "world/effects/Effects.h"
#include "world/look/StrokeDrawing.h"

namespace {
const Asset* templateIn(const Package& package, const std::string& name) {
  return package ? package->find(name, "template") : nullptr;
}
void missing(const std::string& name) { Log::error("fileName 이 없습니다. : {}", name); }
bool hasPackages() {
  return !GameMain::sceneProcess || GameMain::sceneProcess->EditorDataType != enum_EditorDataType::리소스폴더에서;
}
void previewLoads(bool loading) {
  if (GameMain::LoginUIMnanger) GameMain::LoginUIMnanger->CreateCharManager->previewLoads = loading;
}
}  // namespace

void LoginCharView::onEnabled() {
  _bOpen = true;
  Vovadu_login_title_Controler& title = *GameMain::LoginUIMnanger->Vovadu_login_title;
  if (title.SocialLoginControler->activeInScene()) title.AllOff();
}
void LoginCharView::onDisabled() {
  _bOpen = false;
  if (graphic_) Tween::stopAll(graphic_->object());
}

void LoginCharView::SetCharacter(int pcIndex, int CharNum, const std::string& AniStr, bool bLoop, bool bFade) {
  const bool created = CharNum == -1;
  WindowSizeController& fitted = CharCon.object().need<WindowSizeController>();
  fitted._MainRectTr = Fits.object();
  fitted.SetSize(-90, created ? -1000 : -1344, 0);
  const float size = created ? 0.7f : 1;
  SizeChanCon.object().localScale = {size, size, 1};

  if (pcIndex == iCurPcIndex) {
    if (std::exchange(iCur_CharNum, CharNum) != CharNum) UI_EFF_Category_select_eff.hide();
    if (graphic_) play(AniStr, bLoop, delay(1, bFade));  // else it is on its way
    return;
  }
  iCurPcIndex = pcIndex;
  iCur_CharNum = CharNum;
  UI_EFF_Category_select_eff.hide();
  graphic_ = nullptr;
  shownModel_.clear();
  for (auto* kept : {&models, &dic_Eff})
    for (auto& [name, object] : *kept) object->hide();
  const _TextData_PCInfo* row = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.find(pcIndex);
  if (!row) return;
  Color color = SpriteRen_ColorEff_BG.color();
  if (Color::parse(row->strPC_BgColorCode, color)) SpriteRen_ColorEff_BG.color(color);

  shownModel_ = row->strPC_Spine;
  if (const Ref<SceneObject>* known = models.find(shownModel_))
    return showModel(**known, AniStr, bLoop, delay(2, bFade));
  if (!hasPackages()) return;
  if (created) previewLoads(true);
  start(loadModel(shownModel_, AniStr, bLoop, bFade));
}

double LoginCharView::delay(double whenOpening, bool fade) {
  if (std::exchange(_bOpen, false)) return whenOpening;
  return fade ? 0.2 : -1;
}

Routine LoginCharView::loadModel(std::string name, std::string animation, bool loop, bool fade) {
  co_await nextFrame;
  previewLoads(false);
  const Asset* model = templateIn(DataHolder::Instance().AssetBundle_Prefab_Spine, name);
  if (!model) {
    missing(name);
    co_return;
  }
  const _TextData_PCInfo* row = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.find(iCurPcIndex);
  if (name != shownModel_ || !row) co_return;  // the player looks at another one by now
  SceneObject& made = SceneObject::create(name, &SizeChanCon.object());
  guarded("the model " + name, [&] { Layouts::buildFrom(model->bytes, made); });
  HeroFigure& figure = made.add<HeroFigure>();
  figure.dress(int(row->PC_Job), row->PC_Sex == PCSex::Woman);
  const auto happened = [this](const Skeleton2D::News& news) {
    if (trimmed(news.event.text) == "LoopAnimation") SetCharacter(iCurPcIndex, iCur_CharNum, "idle", true, false);
  };
  figure.skeleton().happened.add(happened);
  models.set(name, made);
  showModel(made, animation, loop, delay(1, fade));
}

void LoginCharView::showModel(SceneObject& model, const std::string& animation, bool loop, double fadeAfter) {
  for (auto& [name, other] : models) other->setActive(other == &model);
  graphic_ = model.getBelow<Skeleton2D>();
  if (graphic_) play(animation, loop, fadeAfter);
  for (Widget* mist : {&SpriteRen_ColorEff_BG, &Image_Inside}) {  // it rises anew for each one
    SceneObject& object = mist->object();
    Tween::stopAll(object);
    tween(object, 0, 1, 0.8, [&object](float high) { object.localScale.y = high; }).ease(Ease::OutCubic);
  }
}

void LoginCharView::play(const std::string& animation, bool loop, double fadeAfter) {
  graphic_->color = colors::white.withAlpha(0);
  graphic_->set(0, animation, loop);
  Tween::stopAll(graphic_->object());
  graphic_->object().placement.position.x = 0;
  if (fadeAfter < 0)
    graphic_->color.a = 1;
  else
    fadeIn(fadeAfter);
}

void LoginCharView::fadeIn(double after) {
  const Ref<Skeleton2D> graphic = graphic_;
  SceneObject& object = graphic->object();
  tween(object, 0, 1, 0.2, [graphic](float alpha) { graphic->color.a = alpha; }).delay(after);
  tween(object, -100, 0, 0.5, [&object](float x) { object.placement.position.x = x; }).ease(Ease::OutQuad);
}

// --- what stands around it

void LoginCharView::SetEffObj(const std::string& fileName) {
  if (const Ref<SceneObject>* known = dic_Eff.find(fileName)) return (*known)->show();
  start(loadEffect(fileName));
}
Routine LoginCharView::loadEffect(std::string name) {
  co_await nextFrame;
  const Ref<SceneObject> made = instantiate(DataHolder::Instance().AssetBundle_Prefab_Effect, name, &EffCon.object());
  if (made)
    dic_Eff.set(name, made);
  else
    missing(name);
}

void LoginCharView::hideBackgrounds() {
  for (auto& [name, object] : dic_CharBgEff) object->hide();
}

void LoginCharView::showBackground(int job) {
  const JobLook* look = JobLook::of(job);
  const std::string key = look ? look->background : "";
  for (auto& [name, object] : dic_CharBgEff)
    if (name != key) object->hide();
  Ref<SceneObject>& background = dic_CharBgEff[key];
  if (!background) {
    background = SceneObject::create(key, &_CharBgEffectCon.object());
    const Asset* layout =
        hasPackages() && look ? templateIn(DataHolder::Instance().AssetBundle_CharBGEffects, key) : nullptr;
    if (layout) guarded("the background " + key, [&] { Layouts::buildFrom(layout->bytes, *background); });
    if (background->children().empty()) {  // where the content has none
      hangLandscape(*background, job);
      GameMain::OutPoolEffect_UI(key, *background);
    }
  }
  background->setParent(&_CharBgEffectCon.object(), false);
  background->stretch();
  background->localScale = {1, 1, 1};
  background->show();
  drawStrokesAhead();  // some light up as soon as a character enters
}
