#include "engine/draw/Sprites.h"

#include <nlohmann/json.hpp>

#include "engine/base/Clock.h"
#include "engine/draw/Picture.h"
#include "engine/draw/ShortMemory.h"
#include "engine/services/Background.h"

namespace {
using Json = nlohmann::json;

// A picture in its package, with all sprites that are cut out of it.
struct Sheet {
  std::string atlas, picture;
  Package package;
  double opensFrom = 0;  // beside the frames, in real time
};
struct Kept {
  Sprite sprite;
  std::shared_ptr<Sheet> closed;  // none once its picture is open
};
using Atlas = OrderedMap<std::string, Kept>;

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

void keep(std::string_view atlas, Kept kept) {
  answers().clear();
  const std::string name = kept.sprite.name;
  atlases()[std::string(atlas)].set(name, std::move(kept));
}

// --- a sheet is opened in three steps: what is wanted of it, cutting that out, taking it over. Only the second may run
// beside the frames.

enum class When { Now, Beside };

struct PartOrder {
  bool operator()(const Rect& a, const Rect& b) const {
    return std::tie(a.y, a.x, a.width, a.height) < std::tie(b.y, b.x, b.width, b.height);
  }
};
using Parts = std::map<Rect, std::shared_ptr<Picture>, PartOrder>;  // several sprites may show one

bool standsAlone(const Rect& part) { return part.width <= 0; }

Parts partsOf(const std::shared_ptr<Sheet>& sheet) {
  Parts parts;
  for (const auto& [name, kept] : atlases()[sheet->atlas])
    if (kept.closed == sheet) parts[kept.sprite.part];
  return parts;
}

// Each part becomes a picture of its own: who shows one icon needs no room for a thousand.
void cutOut(const Sheet& sheet, Parts& parts, When when) {
  const Asset* const asset = sheet.package->find(sheet.picture, "sprite");
  const std::shared_ptr<Picture> whole = asset ? decodePicture(sheet.package->read(*asset)) : nullptr;
  if (asset && !whole && lackedMemory()) throw Failure("no memory for the picture " + sheet.picture);
  if (!whole) return Log::warning("picture {} is {}", sheet.picture, asset ? "damaged" : "missing");
  whole->mendRims();
  for (auto& [area, part] : parts) {
    part = standsAlone(area) ? whole : whole->part(area);
    if (when == When::Beside && part) part == whole ? part->pack() : part->waitPacked();
  }
}

void takeOver(const std::shared_ptr<Sheet>& sheet, const Parts& parts) {
  Atlas* const atlas = atlases().find(sheet->atlas);
  if (!atlas) return;
  const size_t missing = atlas->eraseIf([&](const std::string&, Kept& kept) {
    if (kept.closed != sheet) return false;  // it was replaced, or somebody was faster
    const Rect part = std::exchange(kept.sprite.part, {});
    kept.sprite.picture = parts.at(part);
    kept.closed = nullptr;
    return !kept.sprite.picture && !standsAlone(part);  // that one stays without pixels, or each asking would read it
  });
  if (missing > 0) Log::error("{} sprites of the picture {} are missing", missing, sheet->picture);
}

void open(const std::shared_ptr<Sheet>& sheet) {
  Parts parts = partsOf(sheet);
  cutOut(*sheet, parts, When::Now);
  takeOver(sheet, parts);
  std::vector<std::shared_ptr<Picture>> all;
  for (const auto& [area, part] : parts)
    if (part) all.push_back(part);
  Picture::rest(all);  // most of them aren't shown now
}
void openBeside(const std::shared_ptr<Sheet>& sheet) {
  if (Clock::realTime() < sheet->opensFrom) return;
  sheet->opensFrom = std::numeric_limits<double>::infinity();
  const auto parts = std::make_shared<Parts>(partsOf(sheet));
  const auto cut = std::make_shared<bool>(false);
  Background::run(
      [=] {
        cutOut(*sheet, *parts, When::Beside);
        *cut = true;
      },
      [=] {
        if (!*cut) return void(sheet->opensFrom = Clock::realTime() + untilMemoryReturns);
        takeOver(sheet, *parts);
        for (const auto& [area, part] : *parts)
          if (part && !part->resting()) Picture::restSoon(part);
      });
}

// --- looking for one

const Sprite& notYetOpen() {
  static const auto* one = new Sprite{"", makePicture(1, 1, {0}), {}, 0};
  return *one;
}

const Sprite* findIn(Atlas& atlas, const std::string& name, When when) {
  const Kept* kept = atlas.find(name);
  if (kept && kept->closed) {
    const std::shared_ptr<Sheet> sheet = kept->closed;
    if (when == When::Beside) {
      openBeside(sheet);
      return &notYetOpen();
    }
    open(sheet);
    kept = atlas.find(name);  // what its picture lacks is gone
  }
  return kept ? &kept->sprite : nullptr;
}

const Sprite* findAnywhere(std::string_view name, When when) {
  if (const auto known = answers().find(name); known != answers().end()) return known->second;
  if (answers().size() >= mostAnswers) answers().clear();
  const std::string key(name);
  const Sprite* found = nullptr;
  for (auto& [atlas, sprites] : atlases())
    if (!found) found = findIn(sprites, key, when);
  if (found != &notYetOpen()) answers()[key] = found;
  return found;
}

const Sprite* find(std::string_view name, std::string_view atlas, When when) {
  if (atlas.empty()) return findAnywhere(name, when);
  Atlas* const sprites = atlases().find(std::string(atlas));
  return sprites ? findIn(*sprites, std::string(name), when) : nullptr;
}

bool isPart(const Json& numbers) {
  if (!numbers.is_array() || numbers.size() < 4 || numbers.size() > 5) return false;
  for (const Json& number : numbers)
    if (!number.is_number() || number.get<float>() < 0) return false;
  return numbers[2] > 0 && numbers[3] > 0;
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
  const auto sheet = std::make_shared<Sheet>(Sheet{std::string(atlas), json["picture"], package});
  if (!package->find(sheet->picture, "sprite")) {
    Log::warning("picture {} is missing", sheet->picture);
    return false;
  }
  size_t damaged = 0;
  for (const auto& [name, part] : json["sprites"].items())
    if (isPart(part))
      keep(atlas,
           {{name, nullptr, {part[0], part[1], part[2], part[3]}, part.size() > 4 ? part[4].get<float>() : 0}, sheet});
    else
      ++damaged;
  if (damaged > 0) Log::error("{} sprites of atlas {} can't be read", damaged, atlas);
  return true;
}
void Sprites::add(std::string_view atlas, Sprite sprite) { keep(atlas, {std::move(sprite), nullptr}); }
void Sprites::add(std::string_view atlas, const std::string& name, const Package& package) {
  if (package && !atlases()[std::string(atlas)].contains(name))
    keep(atlas, {{.name = name}, std::make_shared<Sheet>(Sheet{std::string(atlas), name, package})});
}
void Sprites::removeAtlas(std::string_view atlas) {
  answers().clear();
  atlases().erase(std::string(atlas));
}
bool Sprites::hasAtlas(std::string_view atlas) { return atlases().contains(std::string(atlas)); }

const Sprite* Sprites::toDraw(std::string_view name, std::string_view atlas) {
  return ::find(name, atlas, When::Beside);
}
const Sprite* Sprites::find(std::string_view name, std::string_view atlas) { return ::find(name, atlas, When::Now); }
void Sprites::openAhead(std::string_view atlas) {
  if (const Atlas* const known = atlases().find(std::string(atlas)))
    for (const auto& [name, kept] : *known)
      if (kept.closed) openBeside(kept.closed);
}

Vec2 Sprites::sizeOf(const Sprite& sprite) {
  return sprite.part.width > 0 ? Vec2{sprite.part.width, sprite.part.height} : pictureSize(*sprite.picture);
}
