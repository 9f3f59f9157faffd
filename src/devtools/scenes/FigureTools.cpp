#include "devtools/scenes/FigureTools.h"

#include "engine/base/Random.h"
#include "login/LoginLooks.h"
#include "login/select/JobLook.h"
#include "ui/services/TextManage.h"
#include "world/map/Tiles.h"

namespace {
ModelSocket& stand() {
  ModelSocket& figure = SceneObject::create("Figure").add<ModelSocket>();
  figure.object().setPosition(GameMain::CelltoWorld(devtools::middle));
  figure.SetDirection(4);
  Camera& camera = *Camera::main();
  camera.fieldOfView = 9;  // from near
  devtools::drawFrom(camera, distance(camera.object().position(), figure.object().position()));
  return figure;
}
}  // namespace

// --- from all sides

TOOL("Tool_Skill", "돌려 보기") { devtools::panel<SkillToolManager>(devtools::stage(devtools::meadow)); }

void SkillToolManager::onStarted() {
  figure_ = stand();
  _Camera = Camera::main()->object().add<SkillToolCamera>();
  _Camera->_TargetTr = figure_->object();
  _Animator = object().add<AnimationController>();
  _Animator->state("Intro", 1).state("Loop", 2, {}, true).state("End", 1);
  _NameText = SceneObject::create("NameText", object().parent()).add<Control>();
  _NameText->object().setSize({300, 40});
  _NameText->style = {.size = 28, .align = Align::Center};
  _ModelSetter->changed = [this] { SetModel(); };
  SetModel();
}
void SkillToolManager::SetModel() {
  const devtools::Figure& figure = _ModelSetter->figure();
  figure_->SetModel(figure.type, figure.name, true);
  _NameText->text = figure.title;
}
void SkillToolManager::onFrame() {
  const AnimationController::StateInfo now = _Animator->current();
  Text_Animation = fmt::format("{} {:.1f}", now.name, now.progress);
}
void SkillToolManager::onLateFrame() {
  const float above = figure_->_Model->height() + 0.5f;
  const Vec3 at = Camera::main()->toScreen(figure_->object().position() + Vec3{0, above, 0});
  _NameText->object().setPosition({at.x, at.y, 0});
}

// --- one after the other

TOOL("Tool_PC", "모델") {
  SceneObject& canvas = devtools::stage(devtools::meadow);
  devtools::panel<PCTest>(canvas);
  devtools::panel<PartChangeTest>(canvas);
}

void PCTest::onStarted() {
  figure_ = stand();
  PCSetting();
}
void PCTest::choose(MODEL_TYPE type, int index) {
  const std::vector<devtools::Figure> all = devtools::figures(type);
  if (all.empty()) return;
  type_ = type, index_ = index % int(all.size());
  const devtools::Figure& figure = all[size_t(index_)];
  figure_->SetModel(type, figure.name, true);
  Text_ControllerName = title_ = fmt::format("{} / {}  {}", index_ + 1, all.size(), figure.title);
}
void PCTest::refuse(const std::string& why) {
  Log::error("{}", why);
  Text_ControllerName = why;
  callLater("Refused", 2, [this] { Text_ControllerName = title_; });
}
void PCTest::step(MODEL_TYPE type, int by) {
  const char* const kind = type == MODEL_TYPE::PC ? "PCSet" : type == MODEL_TYPE::NPC ? "NPCSet" : "PetSet";
  const bool begins = type != type_;
  if (type == MODEL_TYPE::PC && type_ == MODEL_TYPE::NPC && by < 0) return refuse("NPCSet 상태 입니다.");
  if (begins && type != MODEL_TYPE::PET) return refuse(fmt::format("{} 상태가 아닙니다.", kind));
  const int next = begins ? by - 1 : index_ + by;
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
void PCTest::RandomAnimation() {
  if (random_.running()) return random_.stop();
  random_ = start(RandomAnim(1));
}
Routine PCTest::RandomAnim(float fTime) {
  static constexpr const char* acts[] = {nullptr, "Attack1", "Skill1", "Hit"};
  for (;;) {
    co_await seconds(fTime);
    const char* const act = acts[Random::below(4)];
    fTime = 1;
    if (!act) continue;
    figure_->SetAnimation(act);
    fTime += figure_->_Model->animator().current().length;
  }
}
void PCTest::TurnAnimation(int way) {
  DirectIndex = (DirectIndex + (way == 1 ? 7 : 1)) % 8;
  figure_->SetDirection(uint32_t(DirectIndex));
}

void PartChangeTest::turn(size_t label, int& part, int last) {
  part = part < last ? part + 1 : 0;
  Text_Part[label] = part;
}

// --- as they would be made

TOOL("Tool_Make", "캐릭터 만들기") { devtools::panel<TestD3Make>(devtools::stage(devtools::meadow)); }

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
  _CharacterModelSocket = stand();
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
