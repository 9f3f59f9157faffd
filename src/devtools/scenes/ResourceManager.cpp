#include "devtools/scenes/ResourceManager.h"

#include "devtools/scenes/ToolResouceReader.h"
#include "engine/InputState.h"
#include "engine/services/Json.h"
#include "startup/DataHolder.h"
#include "world/effects/EffectLooks.h"
#include "world/effects/Effects.h"
#include "world/effects/SceneParts.h"
#include "world/map/Tiles.h"
#include "world/models/ModelSocket.h"
#include "world/sound/SoundService.h"

TOOL("Tool_Content", "콘텐츠", Content) { devtools::panel<ResourceManager>(devtools::stage(devtools::meadow)); }

namespace {
enum Kind { Effects, Sounds, Pictures, Records, Models };

const std::map<std::string, Package>& content() { return Scenes::findComponent<ToolResouceReader>()->_AssetBundles; }

void addEffects(const std::string& record, std::vector<std::string>& names) {
  constexpr std::string_view begin = "\"Eff_";
  for (size_t at = record.find(begin); at != std::string::npos; at = record.find(begin, at + 1))
    names.push_back(record.substr(at + 1, record.find('"', at + 1) - at - 1));
}
std::vector<std::string> namesOf(Kind kind) {
  std::vector<std::string> names;
  if (kind == Effects) names = effectNames();
  if (kind == Models)
    for (const devtools::Figure& one : devtools::figures()) names.push_back(one.name);
  for (const auto& [package, held] : content())
    for (const Asset& asset : held->assets()) {
      if (kind == Effects && asset.kind == "record") addEffects(asset.bytes, names);
      if (kind == Pictures && asset.kind == "atlas")
        for (const std::string& sprite : Json::parse(asset.bytes)["sprites"].keys()) names.push_back(sprite);
      if (asset.kind == (kind == Sounds ? "sound" : kind == Records ? "record" : "-")) names.push_back(asset.name);
    }
  std::sort(names.begin(), names.end());
  names.erase(std::unique(names.begin(), names.end()), names.end());
  return names;
}
std::string record(const std::string& name) {  // a line for each field
  std::string text;
  for (const auto& [package, held] : content())
    if (const Asset* const asset = held->find(name, "record")) text = asset->bytes;
  for (size_t at = 0; (at = text.find(",\"", at)) != std::string::npos; ++at) text.insert(at + 1, "\n");
  return text;
}
}  // namespace

std::shared_ptr<const PCInfo> ResourceManager::GetPCInfo(const std::string& PCInfoName) {
  return _dicPCInfo.load(PCInfoName, DataHolder::Instance().AssetBundle_PCParts, PCInfoName);
}
std::shared_ptr<const NPCInfo> ResourceManager::GetNPCInfo(const std::string& NPCInfoName) {
  return _dicNPCInfo.load(NPCInfoName, DataHolder::Instance().AssetBundle_NPCInfo, NPCInfoName);
}
std::shared_ptr<const BuffInfo> ResourceManager::GetBuffInfo(const std::string& BuffName) {
  return _dicBuffInfo.load(BuffName, DataHolder::Instance().AssetBundle_BuffInfo, BuffName);
}
std::shared_ptr<const SkillInfo> ResourceManager::GetSkillInfo(const std::string& SkillName) {
  return _dicSkillInfo.load(SkillName, DataHolder::Instance().AssetBundle_SkillInfo, SkillName);
}

void ResourceManager::showEffect(const std::string& name) {
  EffectEndEvent* const effect = name.starts_with("UI_")
                                     ? GameMain::OutPoolEffect_UI(name, *object().parent())
                                     : GameMain::OutPoolEffect(nullptr, name, GameMain::CelltoWorld(devtools::middle));
  if (effect) effects_.push_back(effect);
}
void ResourceManager::play(const std::string& record) {
  const auto show = [this](const std::string& effect, const std::string& sound) {
    showEffect(effect);
    if (!sound.empty()) GameMain::PlayVoice(sound);
  };
  if (const auto body = GetPCInfo(record)) {
    Text_Read = fmt::format("PCInfo: 크기 {:.2f}, 걸음 {:.2f}초", body->UpScale, body->move_Timing);
  } else if (const auto who = GetNPCInfo(record)) {
    Text_Read = fmt::format("NPCInfo: 키 {:.2f}, 걸음 {:.2f}초", who->height, who->Move_Timing);
  } else if (const auto buff = GetBuffInfo(record)) {
    Text_Read = "BuffInfo";
    show(buff->levels[0]._effectData.ShotEff_Obj, buff->levels[0]._effectData.ShotSound_Clip);
  } else if (const auto skill = GetSkillInfo(record)) {
    Text_Read = "SkillInfo";
    const SkillInfo::Level& first = skill->levels[0];
    for (const SkillInfo::Effect* one : {&first.Casting, &first.Shot, &first.Target}) show(one->Obj, one->Sound_Clip);
  }
}
void ResourceManager::showModel(const std::string& name) {
  if (!figure_) {
    figure_ = SceneObject::create("Figure").add<ModelSocket>();
    figure_->object().setPosition(GameMain::CelltoWorld(devtools::middle));
    figure_->SetDirection(4);
  }
  for (const devtools::Figure& one : devtools::figures())
    if (one.name == name) return figure_->SetModel(one.type, name, true);
  figure_->RemoveModel();
}

void ResourceManager::onBuilt() {
  Input_Search.onEndEdit([this](const std::string& part) { find(part); });
  Text_Record.style().rich = false;
  ClickKind(Effects);
}
void ResourceManager::ClickKind(int kind) {
  if (!kinds_.pick(kind)) return;
  names_ = namesOf(Kind(kind));
  number_ = 0;
  Show();
}
void ResourceManager::ChangeCurrent(int on) {
  if (names_.empty()) return;
  number_ = (number_ + (on ? 1 : names_.size() - 1)) % names_.size();
  Show();
}
void ResourceManager::find(const std::string& part) {
  for (size_t i = 1; i <= names_.size(); ++i) {
    const size_t at = (number_ + i) % names_.size();
    if (names_[at].find(part) == std::string::npos) continue;
    number_ = at;
    return Show();
  }
  Text_Count = fmt::format("0 / {}", names_.size());
}

void ResourceManager::Show() {
  const std::string name = names_.empty() ? "" : names_[number_];
  const int kind = kinds_.picked();
  Text_Name = name;
  Text_Count = fmt::format("{} / {}", names_.empty() ? 0 : number_ + 1, names_.size());
  Image_Sprite.shown(kind == Pictures);
  List_Record.shown(kind == Records);
  Text_Read.shown(kind == Records);
  if (kind == Records) Text_Record = record(name), readFromTop(*this);
  for (const Ref<EffectEndEvent>& before : std::exchange(effects_, {}))
    if (before) before->PoolMe();
  Text_Read = "";
  showModel(kind == Models ? name : "");
  if (name.empty()) return;
  if (kind == Effects)
    showEffect(name);
  else if (kind == Records)
    play(name);
  else if (kind == Sounds)
    GameMain::PlayVoice(name);
  else if (kind == Pictures)
    Image_Sprite.sprite(name);
}
void ResourceManager::ClickStopTest(int step) {
  enum Step { Plays, Stops, Moves };
  if (step != Stops) Show();
  if (!stand_) stand_ = SceneObject::create("Stand");
  stand_->setPosition(GameMain::CelltoWorld(devtools::middle));
  for (const Ref<EffectEndEvent>& one : effects_) {
    if (!one || !one->activeSelf() || one->object().onCanvas) continue;
    one->WaitTime = 0;
    one->object().setParent(stand_.get());
    EffectStopTest& test = one->object().need<EffectStopTest>();
    step == Plays ? test.Play() : step == Stops ? test.Stop() : test.Move();
  }
}
void ResourceManager::onFrame() {
  if (InputState::isTyping()) return;
  if (InputState::wentDown(Key('A'))) ChangeCurrent(0);
  if (InputState::wentDown(Key('D'))) ChangeCurrent(1);
}
