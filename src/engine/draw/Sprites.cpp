#include "engine/draw/Sprites.h"

#include <nlohmann/json.hpp>

#include "engine/draw/Picture.h"
#include "engine/services/Background.h"

namespace {
using Json = nlohmann::json;

// Its picture is opened when the first of its sprites is asked for: large ones take a moment and much room.
struct Atlas {
  OrderedMap<std::string, Sprite> sprites;
  Package package;
  std::string picture;

  const Sprite* find(const std::string& name) {
    const Sprite* sprite = sprites.find(name);
    if (!sprite || !package) return sprite;
    open(Sprites::fromPackage(picture, package).picture);
    return sprites.find(name);
  }
  void open(const std::shared_ptr<Picture>& whole);
};

OrderedMap<std::string, Atlas>& atlases() {
  static auto* one = new OrderedMap<std::string, Atlas>;
  return *one;
}

// What was found in any atlas, misses too: screens ask for each picture in each frame. Forgotten when an atlas changes.
struct NameHash : std::hash<std::string_view> {
  using is_transparent = void;
};
std::unordered_map<std::string, const Sprite*, NameHash, std::equal_to<>>& answers() {
  static auto* one = new std::unordered_map<std::string, const Sprite*, NameHash, std::equal_to<>>;
  return *one;
}
constexpr size_t mostAnswers = 10000;

const Sprite* findAnywhere(const std::string& name) {
  for (auto& [atlas, sprites] : atlases())
    if (const Sprite* sprite = sprites.find(name)) return sprite;
  return nullptr;
}

bool isPart(const Json& numbers) {
  if (!numbers.is_array() || numbers.size() < 4 || numbers.size() > 5) return false;
  for (const Json& number : numbers)
    if (!number.is_number() || number.get<float>() < 0) return false;
  return numbers[2] > 0 && numbers[3] > 0;
}

void Atlas::open(const std::shared_ptr<Picture>& whole) {
  package = nullptr;
  const Vec2 size = whole ? pictureSize(*whole) : Vec2{};
  const size_t outside = sprites.eraseIf([&](const std::string&, Sprite& sprite) {
    if (sprite.picture || sprite.part.width == 0) return false;  // it came alone
    sprite.picture = whole;
    return sprite.part.x + sprite.part.width > size.x || sprite.part.y + sprite.part.height > size.y;
  });
  if (whole && outside > 0) Log::error("{} sprites lie outside the picture {}", outside, picture);
}
}  // namespace

bool Sprites::addAtlas(std::string_view atlas, const Package& package) {
  const Asset* asset = package ? package->find(atlas, "atlas") : nullptr;
  if (!asset) {
    Log::warning("atlas {} is missing", atlas);
    return false;
  }
  const Json json = Json::parse(asset->bytes, nullptr, false);
  if (!json.is_object() || !json.contains("picture") || !json["picture"].is_string() || !json.contains("sprites") ||
      !json["sprites"].is_object()) {
    Log::error("atlas {} can't be read", atlas);
    return false;
  }
  const std::string picture = json["picture"];
  if (!package->find(picture, "sprite")) {
    Log::warning("picture {} is missing", picture);
    return false;
  }
  size_t damaged = 0;
  for (const auto& [name, part] : json["sprites"].items())
    if (isPart(part))
      add(atlas, {name, nullptr, {part[0], part[1], part[2], part[3]}, part.size() > 4 ? part[4].get<float>() : 0});
    else
      ++damaged;
  if (damaged > 0) Log::error("{} sprites of atlas {} can't be read", damaged, atlas);
  Atlas& made = atlases()[std::string(atlas)];
  made.package = package;
  made.picture = picture;
  return true;
}

void Sprites::add(std::string_view atlas, Sprite sprite) {
  const std::string name = sprite.name;
  answers().clear();
  atlases()[std::string(atlas)].sprites.set(name, std::move(sprite));
}
void Sprites::openAhead(std::string_view atlas, std::function<void(const std::shared_ptr<Picture>&)> opened) {
  const Atlas* const known = atlases().find(std::string(atlas));
  if (!known || !known->package) return;
  const auto whole = std::make_shared<std::shared_ptr<Picture>>();
  Background::run(
      [=, picture = known->picture, package = known->package] {
        *whole = fromPackage(picture, package).picture;
        if (*whole) (*whole)->mendRims();
      },
      [=, atlas = std::string(atlas), package = known->package] {
        Atlas* const one = atlases().find(atlas);
        if (!*whole || !one || one->package != package) return;  // somebody was faster
        one->open(*whole);
        opened(*whole);
      });
}
void Sprites::removeAtlas(std::string_view atlas) {
  answers().clear();
  atlases().erase(std::string(atlas));
}
bool Sprites::hasAtlas(std::string_view atlas) { return atlases().contains(std::string(atlas)); }

const Sprite* Sprites::find(std::string_view name) {
  if (const auto known = answers().find(name); known != answers().end()) return known->second;
  if (answers().size() >= mostAnswers) answers().clear();
  const std::string key(name);
  return answers()[key] = findAnywhere(key);
}
const Sprite* Sprites::find(std::string_view name, std::string_view atlas) {
  if (atlas.empty()) return find(name);
  Atlas* const sprites = atlases().find(std::string(atlas));
  return sprites ? sprites->find(std::string(name)) : nullptr;
}

Sprite Sprites::fromPackage(std::string_view name, const Package& package) {
  const Asset* asset = package ? package->find(name, "sprite") : nullptr;
  Sprite sprite{std::string(name), asset ? decodePicture(package->read(*asset)) : nullptr, {}, 0};
  if (!sprite.picture) Log::warning("picture {} is {}", name, asset ? "damaged" : "missing");
  return sprite;
}
