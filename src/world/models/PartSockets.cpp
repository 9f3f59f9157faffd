#include "world/models/PartSockets.h"

#include "core/Filming.h"
#include "engine/base/TextUnits.h"
#include "engine/draw/Sprites.h"
#include "engine/ui/Authored.h"
#include "startup/definitions/CharacterManage.h"
#include "world/look/FlatSprites.h"

AUTHORED(PCPartSocket, bisMe, order)
AUTHORED(PCWeaponSocket, bisMe, order, _weaponType)
AUTHORED(PCHorseSocket, bisMe, order)
AUTHORED(PCDeadSocket, bisMe, order)

namespace {
constexpr const char *ways[] = {"E", "N", "NE", "NW", "S", "SE", "SW", "W"}, *calm = "Calm", *bow = "ArAtk",
                     *blow = "Atk";

struct Flat : ModelLook {
  void drawFlat(const WorldView& view, const Seen& seen) override {
    if (seen.ring.a > 0) flat::lay(view, flat::ring(), seen.foot, 0.32f * height(), seen.ring);
  }
  void draw(const WorldView& view, const Seen& seen) override {
    const Sprite* sprite = Sprites::toDraw(seen.state);
    if (!sprite || !sprite->picture) return;
    const Vec3 at = view.on(seen.foot);
    const float high = view.pixels(at.z) * height();
    view.painter.sprite(*sprite, {at.x - high / 2, at.y - high, high, high}, seen.tint);
  }
  float height() const override { return 2; }
};
}  // namespace

void SpritePart::Init() { myAnimator = object().need<AnimationController>(); }
void SpritePart::SetColor(Color colour) {
  if (bisMe && GameMain::films(Film::NotMe)) colour.a = 0;
  colour_ = colour;
}
void SpritePart::EquipController(const PCPart& part) {
  replaced_.clear();
  const std::vector<std::string> own = replaceable();
  for (size_t i = 0; i < std::min(own.size(), part.AnimationClips.size()); ++i)
    replaced_[own[i]] = part.AnimationClips[i];
  SetColor(colors::white);
}
void SpritePart::Dequip() { colour_.a = 0; }

std::string SpritePart::clip() const {
  const std::string own = playing();
  const auto other = replaced_.find(own);
  const std::vector<std::string_view> pictures = split(other == replaced_.end() ? own : other->second, " ");
  const AnimationController::StateInfo act = myAnimator->current();
  const float at = act.loop ? act.progress - std::floor(act.progress) : act.progress;
  return std::string(pictures[std::min(size_t(at * float(pictures.size())), pictures.size() - 1)]);
}
ModelLook& SpritePart::look() const {
  static Flat flat;
  return flat;
}
Seen SpritePart::seen() const {
  constexpr float apart = 0.002f;  // units
  const Camera* camera = Camera::main();
  const Vec3 nearer = camera ? camera->object().forward() * (-apart * float(order)) : Vec3();
  shown_ = clip();
  return {.foot = object().position() + nearer,
          .state = shown_,
          .tint = colour_,
          .ring = outlined_ ? Color{0.45f, 0.75f, 1, 0.95f} : colors::clear};
}

// --- what he wears and holds

void PCPartSocket::Init() {
  SpritePart::Init();
  myAnimator->state(calm, 1, {}, true).state(bow, 1).state(blow, 1);
  myAnimator->ended.add([this](const std::string& act) {
    if (act != calm) myAnimator->play(calm);
  });
  selected_ = outlined_ = false;
}
void PCPartSocket::ChangeColor(Color colour, bool) {
  if (equipped_) SetColor(colour);
}
void PCPartSocket::ChangeColorNoAlpha(Color colour, bool) {
  if (equipped_ && colour_.a > 0) colour_ = colour.withAlpha(colour_.a);
}
void PCPartSocket::SetDirection(float x, float y) {
  myAnimator->setFloat("x", x);
  myAnimator->setFloat("y", y);
}
void PCPartSocket::SetAttack(bool strikes, std::string_view parameter) {
  if (strikes) myAnimator->play(parameter == "atkAction" ? blow : bow);
}
void PCPartSocket::ShowOutLine() { selected_ = true, outlined_ = equipped_; }
void PCPartSocket::HideOutLine() { selected_ = outlined_ = false; }

void PCPartSocket::EquipController(const PCPart& part) {
  SpritePart::EquipController(part);
  equipped_ = true;
  outlined_ = selected_;
}
void PCPartSocket::EquipController_New(const std::string& partName) {
  if (const auto part = GameMain::itemManage.GetPcPart(partName)) EquipController(*part);
}
void PCPartSocket::Dequip() {
  SpritePart::Dequip();
  equipped_ = outlined_ = false;
}

std::string PCPartSocket::playing() const {
  const std::string act = myAnimator->current().name;
  const bool rides = layer_.starts_with("Horse"), walks = layer_.ends_with("WalkLayer");
  const bool idles = layer_ == "IdleLayer" || myAnimator->getFloat("idleAction") != 0;
  const char* rests = rides ? walks ? "HWalk" : "HStand" : walks ? "Walk" : idles ? "Idle" : "Stand";
  const float x = myAnimator->getFloat("x"), y = myAnimator->getFloat("y");
  std::string way = y > 0 ? "N" : y < 0 || x == 0 ? "S" : "";
  way += x > 0 ? "E" : x < 0 ? "W" : "";
  return fmt::format("60000000_{}_{}", act == calm ? rests : act, way);
}
std::vector<std::string> PCPartSocket::replaceable() const {
  std::vector<std::string> clips;
  for (const char* act : {bow, blow, "HStand", "HWalk", "Idle", "Stand", "Walk"})
    for (const char* way : ways) clips.push_back(fmt::format("60000000_{}_{}", act, way));
  return clips;
}
void PCPartSocket::showOn(std::initializer_list<std::string_view> layers, const std::string& layerName, bool fade) {
  if (!equipped_) return;
  if (std::find(layers.begin(), layers.end(), layerName) == layers.end())
    colour_.a = 0;
  else if (!fade)
    SetColor(colors::white);
  PCPartSocket::ActivateLayer(layerName, fade);
}

void PCWeaponSocket::ChangeColor(Color colour, bool rides) {
  if (rides)
    colour_.a = 0;
  else
    PCPartSocket::ChangeColor(colour, rides);
}
void PCWeaponSocket::ChangeColorNoAlpha(Color colour, bool rides) {
  if (rides)
    colour_.a = 0;
  else
    PCPartSocket::ChangeColorNoAlpha(colour, rides);
}
void PCWeaponSocket::ActivateLayer(const std::string& layerName, bool fade) {
  showOn({"StandLayer", "IdleLayer", "WalkLayer"}, layerName, fade);
}
void PCWeaponSocket::SetDirection(float x, float y) {
  PCPartSocket::SetDirection(x, y);
  const int body = parentRenderer ? parentRenderer->order : 0;
  if (_weaponType == WeaponType::Bow) order = body + (y == 1 ? -5 : 5);
  if (_weaponType == WeaponType::Shield) order = body + (x == 0 && y == 1 ? -1 : 5);  // on his back
}
void PCHorseSocket::ActivateLayer(const std::string& layerName, bool fade) {
  showOn({"HorseStandLayer", "HorseWalkLayer"}, layerName, fade);
}
