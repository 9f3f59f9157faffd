#include "devtools/scenes/FigureTools.h"

#include "login/LoginLooks.h"
#include "login/select/JobLook.h"
#include "ui/services/TextManage.h"
#include "world/map/Tiles.h"

using devtools::figures;

namespace {
ModelSocket& stand(MODEL_TYPE type, const std::string& name) {
  ModelSocket& figure = SceneObject::create("Figure").add<ModelSocket>();
  figure.object().setPosition(GameMain::CelltoWorld(devtools::middle));
  figure.SetDirection(4);
  figure.SetModel(type, name, true);
  Camera& camera = *Camera::main();
  camera.fieldOfView = 9;  // from near
  devtools::drawFrom(camera, distance(camera.object().position(), figure.object().position()));
  return figure;
}
}  // namespace

// --- from all sides

SCENE("Tool_Skill") { devtools::panel<SkillToolManager>(devtools::stage(devtools::meadow), {0, 1}, {560, 300}); }

void SkillToolManager::onStarted() {
  figure_ = stand(MODEL_TYPE::PC, figures()[0].name);
  _Camera = Camera::main()->object().add<SkillToolCamera>();
  _Camera->_TargetTr = figure_->object();
  _Animator = object().add<AnimationController>();
  _Animator->state("Intro", 1).state("Loop", 2, {}, true).state("End", 1);
  _NameText = SceneObject::create("NameText", object().parent()).add<Control>();
  _NameText->object().setSize({300, 40});
  _NameText->style = {.size = 28, .align = Align::Center};
  _NameText->text = figures()[0].name;
}
void SkillToolManager::onFrame() {
  const AnimationController::StateInfo now = _Animator->current();
  Text_Animation = fmt::format("{} {:.1f}", now.name, now.progress);
}
void SkillToolManager::onLateFrame() {
  const Vec3 at = Camera::main()->toScreen(figure_->object().position() + Vec3{0, 2.4f, 0});
  _NameText->object().setPosition({at.x, at.y, 0});
}

// --- one after the other

SCENE("Tool_PC") { devtools::panel<PCTest>(devtools::stage(devtools::meadow), {0, 1}, {600, 400}); }

void PCTest::onStarted() {
  figure_ = stand(MODEL_TYPE::PC, figures()[0].name);
  PCSetting();
}
void PCTest::choose(MODEL_TYPE type, int index) {
  std::vector<std::string> names;
  for (const devtools::Figure& one : figures())
    if (one.type == type) names.push_back(one.name);
  type_ = type, index_ = index % int(names.size());
  figure_->SetModel(type, names[size_t(index_)], true);
  Text_ControllerName = names[size_t(index_)];
}
void PCTest::step(MODEL_TYPE type, int by) {
  const char* const kind = type == MODEL_TYPE::PC ? "PCSet" : type == MODEL_TYPE::NPC ? "NPCSet" : "PetSet";
  if (type != type_) return Log::error("{} 상태가 아닙니다.", kind);
  if (index_ + by < 0) return Log::error("이전 {}이 없습니다.", kind);
  choose(type, index_ + by);
}
void PCTest::TurnAnimation(int way) {
  DirectIndex = (DirectIndex + (way == 1 ? 7 : 1)) % 8;
  figure_->SetDirection(uint32_t(DirectIndex));
}

// --- as they would be made

SCENE("Tool_Make") { devtools::panel<TestD3Make>(devtools::stage(devtools::meadow), {0, 1}, {680, 400}); }

namespace {
struct Job {
  const char *name, *ability;
};
constexpr Job jobs[] = {{"검객", "UI.BUFF.CharAblilty.MSG.Geom"},
                        {"궁수", "UI.BUFF.CharAblilty.MSG.Do"},
                        {"도사", "UI.BUFF.CharAblilty.MSG.Chang"},
                        {"승려", "UI.BUFF.CharAblilty.MSG.Jo"},
                        {"의원", "UI.BUFF.CharAblilty.MSG.Jo"}};
}  // namespace

void TestD3Make::onStarted() {
  drawLoginPictures();
  for (size_t i = 0; i < 5; ++i) Text_SelectJob[i] = jobs[i].name;
  Text_SelectGender[0] = "남", Text_SelectGender[1] = "여";
  _CharacterModelSocket = stand(MODEL_TYPE::PC, figures()[0].name);
  jobs_.pick(0), genders_.pick(0);
  SetInfo();
}
void TestD3Make::SelectJob(int index) {
  if (index != jobs_.picked() && jobs_.pick(index)) SetInfo();
}
void TestD3Make::SelectGender(int gender) {
  if (genders_.pick(gender)) SetInfo();
}
void TestD3Make::SetInfo() {
  const Job& job = jobs[jobs_.picked()];
  Image_Job.sprite(JobLook::orSwordsman(jobs_.picked() + 1).icon);
  Text_Job = job.name;
  Text_CharAblilty_Detail = tr(job.ability);
  _CharacterModelSocket->SetModel(MODEL_TYPE::PC, TextManage::GetModelName(jobs_.picked() + 1, genders_.picked()),
                                  true);
  _CharacterModelSocket->SetRunType(1);
  _CharacterModelSocket->SetRun(true);
}
