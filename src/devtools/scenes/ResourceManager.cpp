#include "devtools/scenes/ResourceManager.h"

#include "devtools/scenes/ToolResouceReader.h"
#include "engine/InputState.h"
#include "engine/services/Json.h"
#include "world/effects/EffectLooks.h"
#include "world/effects/Effects.h"
#include "world/map/Tiles.h"
#include "world/sound/SoundService.h"

TOOL("Tool_Content", "콘텐츠") { devtools::panel<ResourceManager>(devtools::stage(devtools::meadow)); }

namespace {
enum Kind { Effects, Sounds, Pictures, Records };

const std::map<std::string, Package>& content() { return Scenes::findComponent<ToolResouceReader>()->_AssetBundles; }

void addEffects(const std::string& record, std::vector<std::string>& names) {
  constexpr std::string_view begin = "\"Eff_";
  for (size_t at = record.find(begin); at != std::string::npos; at = record.find(begin, at + 1))
    names.push_back(record.substr(at + 1, record.find('"', at + 1) - at - 1));
}
std::vector<std::string> namesOf(Kind kind) {
  std::vector<std::string> names;
  if (kind == Effects) names = effectNames();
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
  if (kind == Records) Text_Record = record(name), readFromTop(*this);
  if (const Ref<EffectEndEvent> before = std::exchange(effect_, {})) before->PoolMe();
  if (name.empty()) return;
  if (kind == Effects && name.starts_with("UI_"))
    effect_ = GameMain::OutPoolEffect_UI(name, *object().parent());
  else if (kind == Effects)
    effect_ = GameMain::OutPoolEffect(nullptr, name, GameMain::CelltoWorld(devtools::middle));
  else if (kind == Sounds)
    GameMain::PlayVoice(name);
  else if (kind == Pictures)
    Image_Sprite.sprite(name);
}
void ResourceManager::onFrame() {
  if (InputState::isTyping()) return;
  if (InputState::wentDown(Key('A'))) ChangeCurrent(0);
  if (InputState::wentDown(Key('D'))) ChangeCurrent(1);
}
