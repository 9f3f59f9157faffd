#include "engine/draw/Sprites.h"

#include <nlohmann/json.hpp>

#include "engine/draw/Picture.h"
#include "engine/draw/SpriteBeside.h"
#include "engine/services/Background.h"

namespace {
using Json = nlohmann::json;
enum class Opens { Now, Beside };

const Sprite& notYetOpen() {
  static const auto* one = new Sprite{"", makePicture(1, 1, {0}), {}, 0};
  return *one;
}

struct PartOrder {
  bool operator()(const Rect& a, const Rect& b) const {
    return std::tie(a.y, a.x, a.width, a.height) < std::tie(b.y, b.x, b.width, b.height);
  }
};
using Parts = std::map<Rect, std::shared_ptr<Picture>, PartOrder>;  // several sprites may show one

// Its picture is opened when the first of its sprites is asked for: large ones take a moment and much room. Then each
// sprite becomes a picture of its own: who shows one icon needs no room for a thousand.
struct Atlas {
  OrderedMap<std::string, Sprite> sprites;
  Package package;
  std::string name, picture;
  bool opening = false;

  const Sprite* find(const std::string& name, Opens how) {
    const Sprite* sprite = sprites.find(name);
    if (!sprite || sprite->picture || !package) return sprite;
    if (how == Opens::Beside) {
      if (!std::exchange(opening, true)) Sprites::openAhead(this->name);
      return &notYetOpen();
    }
    Parts parts = closed();
    std::vector<std::shared_ptr<Picture>> all;
    if (const auto whole = Sprites::fromPackage(picture, package).picture) {
      whole->mendRims();
      for (auto& [area, part] : parts)
        if ((part = whole->part(area))) all.push_back(part);
    }
    open(parts);
    Picture::rest(all);
    return sprites.find(name);
  }
  Parts closed() const;
  void open(const Parts& parts);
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

const Sprite* findAnywhere(const std::string& name, Opens how) {
  for (auto& [atlas, sprites] : atlases())
    if (const Sprite* sprite = sprites.find(name, how)) return sprite;
  return nullptr;
}

bool isPart(const Json& numbers) {
  if (!numbers.is_array() || numbers.size() < 4 || numbers.size() > 5) return false;
  for (const Json& number : numbers)
    if (!number.is_number() || number.get<float>() < 0) return false;
  return numbers[2] > 0 && numbers[3] > 0;
}

Parts Atlas::closed() const {
  Parts parts;
  for (const auto& [name, sprite] : sprites)
    if (!sprite.picture && sprite.part.width > 0) parts[sprite.part];  // others came alone
  return parts;
}

void Atlas::open(const Parts& parts) {
  package = nullptr;
  const size_t missing = sprites.eraseIf([&](const std::string&, Sprite& sprite) {
    const auto part = parts.find(sprite.part);
    if (sprite.picture || part == parts.end()) return false;
    sprite.picture = part->second;
    sprite.part = {};
    return !sprite.picture;
  });
  if (missing > 0) Log::error("{} sprites of the picture {} are missing", missing, picture);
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
  made.name = atlas;
  made.picture = picture;
  made.opening = false;
  return true;
}

void Sprites::add(std::string_view atlas, Sprite sprite) {
  const std::string name = sprite.name;
  answers().clear();
  atlases()[std::string(atlas)].sprites.set(name, std::move(sprite));
}
void Sprites::addBeside(std::string_view atlas, const std::string& name, const Package& package) {
  if (find(name, atlas)) return;
  add(atlas, {name, notYetOpen().picture});
  const auto sprite = std::make_shared<Sprite>();
  Background::run(
      [=] {
        *sprite = fromPackage(name, package);
        if (sprite->picture) sprite->picture->mendRims();
      },
      [=, atlas = std::string(atlas)] { add(atlas, *sprite); });
}
void Sprites::openAhead(std::string_view atlas) {
  const Atlas* const known = atlases().find(std::string(atlas));
  if (!known || !known->package) return;
  const auto parts = std::make_shared<Parts>(known->closed());
  Background::run(
      [=, picture = known->picture, package = known->package] {
        const auto whole = fromPackage(picture, package).picture;
        if (!whole) return;
        whole->mendRims();
        for (auto& [area, part] : *parts)
          if ((part = whole->part(area))) part->waitPacked();
      },
      [=, atlas = std::string(atlas), package = known->package] {
        Atlas* const one = atlases().find(atlas);
        if (one && one->package == package) one->open(*parts);  // else somebody was faster
      });
}
void Sprites::removeAtlas(std::string_view atlas) {
  answers().clear();
  atlases().erase(std::string(atlas));
}
bool Sprites::hasAtlas(std::string_view atlas) { return atlases().contains(std::string(atlas)); }

namespace {
const Sprite* find(std::string_view name, Opens how) {
  if (const auto known = answers().find(name); known != answers().end()) return known->second;
  if (answers().size() >= mostAnswers) answers().clear();
  const std::string key(name);
  const Sprite* const found = findAnywhere(key, how);
  if (found != &notYetOpen()) answers()[key] = found;
  return found;
}
const Sprite* find(std::string_view name, std::string_view atlas, Opens how) {
  if (atlas.empty()) return find(name, how);
  Atlas* const sprites = atlases().find(std::string(atlas));
  return sprites ? sprites->find(std::string(name), how) : nullptr;
}
}  // namespace

const Sprite* Sprites::find(std::string_view name) { return ::find(name, Opens::Now); }
const Sprite* Sprites::find(std::string_view name, std::string_view atlas) { return ::find(name, atlas, Opens::Now); }
const Sprite* Sprites::findBeside(std::string_view name, std::string_view atlas) {
  return ::find(name, atlas, Opens::Beside);
}

Sprite Sprites::fromPackage(std::string_view name, const Package& package) {
  const Asset* asset = package ? package->find(name, "sprite") : nullptr;
  Sprite sprite{std::string(name), asset ? decodePicture(package->read(*asset)) : nullptr, {}, 0};
  if (!sprite.picture) Log::warning("picture {} is {}", name, asset ? "damaged" : "missing");
  return sprite;
}
