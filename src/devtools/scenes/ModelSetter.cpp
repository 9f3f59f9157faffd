#include "devtools/scenes/ModelSetter.h"

#include "data/companions/TextData_SinSuInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "ui/services/TextManage.h"

std::vector<devtools::Figure> devtools::figures() {
  std::vector<Figure> all;
  for (int job = 1; job <= 5; ++job)
    for (const int woman : {0, 1}) {
      const std::string name = TextManage::GetModelName(job, woman);
      all.push_back({MODEL_TYPE::PC, name, name});
    }
  for (const auto& [index, npc] : TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New)
    all.push_back({MODEL_TYPE::NPC, npc.strNPC_NPCModelName, npc.strNPC_Name, index});
  for (const auto& [index, beast] : TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo)
    if (!beast.strSinSu_Model.empty()) all.push_back({MODEL_TYPE::PET, beast.strSinSu_Model[0], beast.strSinSu_Name});
  return all;
}
std::vector<devtools::Figure> devtools::figures(MODEL_TYPE type) {
  std::vector<Figure> all = figures();
  std::erase_if(all, [type](const Figure& one) { return one.type != type; });
  return all;
}

void ModelSetter::list() {
  std::vector<std::string> titles;
  for (const devtools::Figure& one : figures_) titles.push_back(one.title);
  Dropdown_Model.options(titles);
}
void ModelSetter::only(MODEL_TYPE type) {
  figures_ = devtools::figures(type);
  list();
}
void ModelSetter::onBuilt() {
  list();
  Dropdown_Model.onChange([this](float) {
    if (changed) changed();
  });
  Slider_TimeScale.range(0, 2);
  Slider_TimeScale.onChange([this](float scale) {
    Clock::timeScale = scale;
    Text_TimeScale = fmt::format("{:.1f}x", scale);
  });
  Slider_TimeScale.value(1);
  Slider_MoveSpeed.range(0.5f, 3);
  Slider_MoveSpeed.onChange([this](float speed) { Text_MoveSpeed = fmt::format("{:.1f}", speed); });
  Slider_MoveSpeed.value(1.7f);
}
void ModelSetter::onDestroyed() { Clock::timeScale = 1; }

void ModelSetter::ChangeCurrent(int on) {
  const int count = int(figures_.size());
  if (count == 0) return;
  Dropdown_Model.value(float((int(Dropdown_Model.value()) + (on ? 1 : count - 1)) % count));
}
void ModelSetter::onFrame() {
  if (!takesKeys || InputState::isTyping()) return;
  if (InputState::wentDown(Key('A'))) ChangeCurrent(0);
  if (InputState::wentDown(Key('D'))) ChangeCurrent(1);
}
