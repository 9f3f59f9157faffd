#include "devtools/scenes/TestD3Make.h"

#include "engine/Engine.h"
#include "engine/draw/Sprites.h"
#include "login/LoginLooks.h"
#include "login/art/SceneryDrawing.h"
#include "login/select/JobLook.h"
#include "ui/services/TextManage.h"

namespace {
struct Job {
  const char *name, *ability;
};
constexpr Job jobs[] = {{"검객", "UI.BUFF.CharAblilty.MSG.Geom"},
                        {"궁수", "UI.BUFF.CharAblilty.MSG.Do"},
                        {"도사", "UI.BUFF.CharAblilty.MSG.Chang"},
                        {"승려", "UI.BUFF.CharAblilty.MSG.Jo"},
                        {"의원", "UI.BUFF.CharAblilty.MSG.Jo"}};

constexpr const char* signs[2][2] = {{"Icon_Man_01", "Icon_Man_02"}, {"Icon_Woman_01", "Icon_Woman_02"}};
void drawSigns() {  // where the content brings none
  if (!Engine::painter()) return;
  for (const int woman : {0, 1})
    for (const char* const name : signs[woman])
      if (!Sprites::toDraw(name)) Sprites::add("Tools", {name, drawSex(woman != 0, 96).picture()});
}
void showSex(Widget& sign, Widget& name, int woman, bool chosen) {
  const float seen = chosen ? 1 : 0.5f;
  sign.sprite(signs[woman][chosen]);
  sign.alpha(seen);
  name.textColor(woman ? Color{0.87f, 0.35f, 0.52f, seen} : Color{0.42f, 0.95f, 0.97f, seen});
}
}  // namespace

TOOL("Tool_Make", "캐릭터 만들기", Figures) {
  drawLoginPictures();
  drawSigns();
  devtools::panel<TestD3Make>(devtools::stage(devtools::meadow));
}

void Test3DMakeButton::Init(int job, bool bSelect) {
  for (Widget& image : images) image.sprite(JobLook::orSwordsman(job).icon);
  OnSelectButton(bSelect);
}
void Test3DMakeButton::OnSelectButton(bool bSelect) {
  Objects[0].shown(!bSelect);
  Objects[1].shown(bSelect);
}

void TestD3Make::Open() {
  if (!_CharacterModelSocket) _CharacterModelSocket = devtools::stand();
  job_ = 0;
  for (int i = 0; i < 5; ++i) SelectJobButton[size_t(i)].Init(i + 1, i == job_);
  SelectGender(0);
}
void TestD3Make::SelectJob(int index) {
  if (index == job_) return;
  SelectJobButton[size_t(index)].OnSelectButton(true);
  SelectJobButton[size_t(job_)].OnSelectButton(false);
  job_ = index;
  SetInfo();
}
void TestD3Make::SelectGender(int gender) {
  Gender = gender;
  showSex(Button_Gender_Man, Text_Man, 0, gender == 0);
  showSex(Button_Gender_Woman, Text_Woman, 1, gender == 1);
  SetInfo();
}
void TestD3Make::SetInfo() {
  const Job& job = jobs[job_];
  Image_Job.sprite(JobLook::orSwordsman(job_ + 1).icon);
  for (const auto& old : Image_JobMaterial.object().children()) old->destroy();
  hangLandscape(Image_JobMaterial.object(), job_ + 1);
  Text_Job = job.name;
  Text_CharAblilty_Detail = tr(job.ability);
  _CharacterModelSocket->SetModel(MODEL_TYPE::PC, TextManage::GetModelName(job_ + 1, Gender), true);
  _CharacterModelSocket->SetAnimation("Run");
  _CharacterModelSocket->SetRunType(1);
  _CharacterModelSocket->SetRun(true);
}
