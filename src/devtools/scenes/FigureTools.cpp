#include "devtools/scenes/FigureTools.h"

#include "core/components/SpeechBubble.h"
#include "world/map/Tiles.h"

ModelSocket& devtools::stand() {
  ModelSocket& figure = SceneObject::create("Figure").add<ModelSocket>();
  figure.object().setPosition(GameMain::CelltoWorld(devtools::middle));
  figure.SetDirection(4);
  Camera& camera = *Camera::main();
  camera.fieldOfView = 9;  // from near
  devtools::drawFrom(camera, distance(camera.object().position(), figure.object().position()));
  return figure;
}

void SkillToolCanvas::onLateFrame() {
  if (!_TargetTr) return;
  constexpr float asDesigned = 432;  // so high a canvas shows it in its own size
  const Vec2 canvas = Canvas::above(object())->object().size();
  const Vec2 at = Camera::main()->toViewport(_TargetTr->position() + Vec3{0, height, 0});
  const float size = canvas.y / asDesigned;
  object().localScale = {size, size, size};
  object().placement.anchorMin = object().placement.anchorMax = {};
  object().placement.position = {at.x * canvas.x, at.y * canvas.y};
}

// --- from all sides

TOOL("Tool_Skill", "돌려 보기", Figures) { devtools::panel<SkillToolManager>(devtools::stage(devtools::meadow)); }

void SkillToolManager::onStarted() {
  figure_ = devtools::stand();
  _Camera = Camera::main()->object().add<SkillToolCamera>();
  _Camera->_TargetTr = figure_->object();
  _Animator = object().add<AnimationController>();
  _Animator->state("Intro", 1).state("Loop", 2, {}, true).state("End", 1);
  name_ = SceneObject::create("NameText", object().parent()).add<SkillToolCanvas>();
  name_->_TargetTr = figure_->object();
  name_->object().setSize({150, 20});
  name_->object().need<Control>().style = {.size = 12, .align = Align::Center};
  _ModelSetter->changed = [this] { SetModel(); };
  SetModel();
}
void SkillToolManager::SetModel() {
  const devtools::Figure& figure = _ModelSetter->figure();
  figure_->SetModel(figure.type, figure.name, true);
  name_->object().control->text = figure.title;
  ClickIntroAnim();
}
// He comes with the first state, sways in the second and goes with the last.
void SkillToolManager::onFrame() {
  const AnimationController::StateInfo now = _Animator->current();
  Text_Animation = fmt::format("{} {:.1f}", now.name, now.progress);
  figure_->SetOpacity(now.name == "Intro" ? now.progress : now.name == "End" ? 1 - now.progress : 1);
  const float sways = now.name == "Loop" ? 0.06f * std::sin(now.progress * 360 * degreesToRadians) : 0;
  figure_->_Model->size = 1 + sways;
  name_->height = figure_->_Model->height() + 0.5f;
}

// --- one after the other

TOOL("Tool_PC", "모델", Figures) {
  SceneObject& canvas = devtools::stage(devtools::meadow);
  devtools::panel<PCTest>(canvas);
  devtools::panel<PartChangeTest>(canvas);
}

void PCTest::onStarted() {
  figure_ = devtools::stand();
  HudCanvas = SceneObject::create("HudCanvas", object().parent()).add<SkillToolCanvas>();
  HudCanvas->_TargetTr = figure_->object();
  bubble_ = SceneObject::create("SpeechBubble", &HudCanvas->object()).add<SpeechBubble>();
  bubble_->object().placement.position = {};
  Slider_Top.range(0, 4);
  Slider_Top.onChange([this](float height) { SetTopPosition(height); });
  Slider_Top.value(2);
  PCSetting();
}
void PCTest::SetTopPosition(float fTopHeight) {
  constexpr float overHead = 0.565f;
  HudCanvas->height = fTopHeight + overHead;
  bubble_->Show(fmt::format("{:.2f}", fTopHeight));
}
void PCTest::choose(MODEL_TYPE type, int index) {
  const std::vector<devtools::Figure> all = devtools::figures(type);
  if (all.empty()) return;
  type_ = type;
  const int at = this->index(type) = index % int(all.size());
  const devtools::Figure& figure = all[size_t(at)];
  figure_->SetModel(type, figure.name, true);
  Text_ControllerName = title_ = fmt::format("{} / {}  {}", at + 1, all.size(), figure.title);
}
void PCTest::refuse(const std::string& why) {
  Log::error("{}", why);
  Text_ControllerName = why;
  callLater("Refused", 2, [this] { Text_ControllerName = title_; });
}
void PCTest::step(MODEL_TYPE type, int by) {
  const char* const kind = type == MODEL_TYPE::PC ? "PCSet" : type == MODEL_TYPE::NPC ? "NPCSet" : "PetSet";
  if (type == MODEL_TYPE::PC && bNPC && by < 0) return refuse("NPCSet 상태 입니다.");
  if (type != MODEL_TYPE::PET && bNPC != (type == MODEL_TYPE::NPC))
    return refuse(fmt::format("{} 상태가 아닙니다.", kind));
  const int next = index(type) + by;
  if (next < 0) return refuse(fmt::format("이전 {}이 없습니다.", kind));
  choose(type, next);
}
void PCTest::RunAnimation() {
  if (type_ != MODEL_TYPE::PC) return refuse("NPCSet/PetSet은 RunAnimation이 존재하지 않습니다.");
  figure_->SetRunType(1), figure_->SetRun(true);
}
void PCTest::FlyAnimation() {
  if (type_ != MODEL_TYPE::PC) return refuse("NPCSet/PetSet은 FlyAnimation이 존재하지 않습니다.");
  hover(0.5f);
}
void PCTest::hover(float height) {
  Vec3 at = figure_->object().position();
  at.y = height;
  figure_->object().setPosition(at);
}
void PCTest::TurnAnimation(int way) {
  DirectIndex = (DirectIndex + (way == 1 ? 7 : 1)) % 8;
  figure_->SetDirection(uint32_t(DirectIndex));
}

void PartChangeTest::turn(size_t label, int& part, int last) {
  part = part < last ? part + 1 : 0;
  Text_Part[label] = part;
}
