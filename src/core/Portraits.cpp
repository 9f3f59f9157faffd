#include "core/Portraits.h"

#include "core/PlayerState.h"
#include "data/characters/TextData_PCInfo.h"
#include "engine/base/Clock.h"
#include "engine/draw/Sprites.h"
#include "engine/ui/Layouts.h"
#include "startup/DataHolder.h"
#include "startup/SceneProcess.h"
#include "ui/framework/UIManager.h"

State<OrderedMap<std::string, Ref<SceneObject>>> UIManager::dic_SpineChar = freshPerRun;
State<RoutineHandle> UIManager::bundleCoroutine = freshPerRun;

namespace {
std::string portraitOf(CharacterType type, int model) {
  const auto& models = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo;
  if (const auto* row = models.find(model)) return row->strPC_Spine;
  Log::error("캐릭터 스파인 에러  UImanager - GetCharSpineName : {} / {}", nameOrNumber(type), model);
  return models.empty() ? std::string() : models.begin()->second.strPC_Spine;
}

// Who listens to nobody: beside his equipment he breathes by himself.
struct Breathing : Component {
  void onAttached() override { object().placement.pivot.y = 0; }
  void onFrame() override { object().localScale.y = 1 + 0.013f * std::sin(float(Clock::gameTime()) * 2.1f); }
};
}  // namespace

std::string UIManager::GetCharSpineName(CharacterType characterType, int index, int) {
  switch (characterType) {
    case CharacterType::NPC: return "1_basic_sword_m";
    case CharacterType::PC: return portraitOf(characterType, index);
    case CharacterType::YOU: return portraitOf(characterType, GameMain::MyOriginPcIndex);
    default: return "";
  }
}

void UIManager::GetSpine(const std::string& fileName, SceneObject& parent, int Type, bool, Dele_GetSpine_Cor answer) {
  using GameMain::sceneProcess;
  if (sceneProcess && sceneProcess->EditorDataType == enum_EditorDataType::리소스폴더에서) return;  // has none
  const std::string name = fileName + (Type == 1 ? "(S)" : Type == 2 ? "(T)" : "");
  const auto show = [=, place = Ref<SceneObject>(parent)](const Asset* portrait) {
    if (!place) return;  // its screen has gone
    // Each screen has one of its own.
    if (const Ref<SceneObject> known = place->child(name)) return known->show();
    if (!portrait) return Log::error("fileName 이 없습니다. : {}", name);
    const Package& portraits = DataHolder::Instance().AssetBundle_Prefab_Spine;
    const std::string picture = name.substr(0, name.find('('));  // all its forms show it
    for (const std::string& part : {picture, picture + "_Speaks"})
      if (portraits && portraits->find(part, "sprite")) Sprites::add("portraits", part, portraits);
    SceneObject& made = SceneObject::create(name, place.get());
    made.stretch();
    if (Type == 1) made.add<Breathing>();
    Layouts::buildFrom(portrait->bytes, made);
    dic_SpineChar.set(name, made);
    if (answer) answer(fileName, made);
  };
  bundleCoroutine = instance->start(_GetBundle(name, show));
}

void UIManager::breathe(SceneObject& figure, float home, bool speaks) {
  const float now = float(Clock::gameTime());
  const float wanted = 1 + (speaks ? 0.013f * std::sin(now * 10) : 0.007f * std::sin(now * 2));
  figure.placement.position.y = home;
  figure.localScale.y = lerp(figure.localScale.y, wanted, clamp01(20 * Clock::frameTime()));  // not by a jerk
  const bool open = speaks && std::sin(now * 17) + std::sin(now * 29) > 0;
  for (Control* mouth : figure.allBelow<Control>())
    if (mouth->object().name == "Speaks") mouth->object().setActive(open);
}

Routine UIManager::_GetBundle(std::string partName, std::function<void(const Asset*)> callback) {
  co_await nextFrame;
  const Package& portraits = DataHolder::Instance().AssetBundle_Prefab_Spine;
  callback(portraits ? portraits->find(partName, "template") : nullptr);
}
