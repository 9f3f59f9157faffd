#include "ui/hud/HudManage.h"

#include "engine/base/Clock.h"
#include "engine/draw/Fonts.h"
#include "engine/draw/Sprites.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/world/Camera.h"
#include "ui/framework/UIManager.h"

namespace {
struct Look {
  const char* kind;
  float size, rises, swells;  // pixels on a screen of 1080 lines; part of its size by which it swells for a moment
};
constexpr Look looks[] = {{"ETC_EFF_UI_DamageReport", 40, 110, 0.25f},  {"ETC_EFF_UI_MyDamageReport", 40, 90, 0.25f},
                          {"ETC_EFF_UI_CriticalReport", 58, 130, 0.8f}, {"ETC_EFF_UI_MissReport", 34, 70, 0},
                          {"ETC_EFF_UI_Registance", 34, 70, 0},         {"ETC_EFF_UI_Stiffness", 44, 30, 0.5f}};

float pixelsPerUnit() { return Screen::size().y / 1080; }

// A digit as a picture, made once for each size.
const Sprite* drawnDigit(char digit, float size) {
  const float pixels = size * pixelsPerUnit();
  const std::string name = fmt::format("Number_{}_{}", int(std::lround(pixels)), digit);
  if (const Sprite* known = Sprites::find(name, "Numbers")) return known;
  constexpr Fonts::Look bold{.bold = true};
  const auto picture = Fonts::picture(std::string(1, digit), bold, pixels, {0.08f, 0.05f, 0.05f, 0.85f});
  if (!picture) return nullptr;
  const Vec2 whole = pictureSize(*picture);
  const float empty =
      digit == ',' ? 0 : std::floor(Fonts::descent(bold) * pixels * 0.6f);  // no digit reaches below its line
  Sprites::add("Numbers", {.name = name, .picture = picture, .part = {0, empty, whole.x, whole.y - 2 * empty}});
  return Sprites::find(name, "Numbers");
}

// A number is a row of pictures: ten digits are drawn once, thousands of numbers would be drawn one by one.
class DamageUI : public Component {
 public:
  const Look* look = nullptr;

  // For how many seconds it has stood over this head.
  float since(Vec3 place) const {
    constexpr float near = 0.3f;
    const Vec3 aside{place.x - place_.x, 0, place.z - place_.z};
    return object().activeSelf() && !line_ && aside.length() < near ? timer_ : lasts;
  }
  void begin(const std::string& text, Color color, Vec3 place, const DamageUI* last) {
    constexpr float covered = 0.25f, highest = 210;  // seconds; pixels
    const bool lies = last && last->since(place) < covered && last->risen_ < highest;
    place_ = place;
    came_ = foot();
    begins_ = lies ? std::max(last->top() - foot(), 0.0f) : 0;  // blows that land together stand above one another
    timer_ = 0;
    const bool number = text.find_first_not_of("0123456789,.-+") == text.npos;
    line_ = text.find('<') != text.npos;
    const size_t count = number ? text.size() : 1;
    while (letters_.size() < count) letters_.push_back(newLetter());
    const auto widthOf = [&](char digit) { return look->size * (digit == ',' || digit == '.' ? 0.28f : 0.56f); };
    float x = 0;
    for (const char digit : number ? text : "") x -= widthOf(digit) / 2;
    for (size_t i = 0; i < letters_.size(); ++i) {
      Control& letter = *letters_[i];
      letter.object().setActive(i < count);
      if (i >= count) continue;
      const Sprite* digit = number ? drawnDigit(text[i], look->size) : nullptr;
      letter.text = digit ? "" : number ? text.substr(i, 1) : text;
      letter.spriteName = digit ? digit->name : "";
      letter.color = digit ? color : colors::white;
      letter.style.color = color;
      letter.object().setSize(digit ? Vec2{digit->part.width, digit->part.height} / pixelsPerUnit()
                                    : Vec2{look->size * 6, look->size * 1.4f});
      const float wide = number ? widthOf(text[i]) : 0;
      letter.object().placement.position = {x + wide / 2, 0};
      x += wide;
    }
    object().setLastSibling();
    object().show();
    follow();
  }
  void onLateFrame() override {
    timer_ += Clock::frameTime();
    if (timer_ >= lasts) return object().hide();
    follow();
  }
  bool isLine() const { return line_; }

 private:
  static constexpr float lasts = 1;  // seconds

  // On a screen of 1080 lines.
  float foot() const { return Camera::main() ? Camera::main()->toViewport(place_).y * 1080 : 0; }
  float top() const { return foot() + risen_ + look->size; }

  Control* newLetter() {
    SceneObject& made = SceneObject::create("Letter", &object());
    Control& letter = made.need<Control>();
    letter.style = {.size = look->size, .align = Align::Center, .bold = true, .outline = {0.08f, 0.05f, 0.05f, 0.85f}};
    letter.style.wrap = false;
    return &letter;
  }
  void follow() {
    const Ref<SceneObject> layer = UIManager::headUpLayer();
    const Camera* camera = Camera::main();
    if (!layer || !camera) return;
    const Vec2 size = layer->size();
    const float part = timer_ / lasts, unit = size.y / 1080;
    const float grown = line_ ? 0.75f : 1 + look->swells * std::sin(std::min(part * 4, 1.0f) * 3.14159f);
    risen_ = line_ ? 250 * part : begins_ + look->rises * (1 - (1 - part) * (1 - part));
    Vec2 at = camera->toViewport(place_) * size;
    if (line_) at.y = std::max(at.y, unit * came_);  // it would sink onto the next one while he runs up the screen
    object().placement.position = at + Vec2{0, unit * risen_};
    object().localScale = Vec3{1, 1, 1} * (unit * grown);
    object().need<Control>().groupAlpha = std::min((1 - part) * 3, 1.0f);
  }

  Vec3 place_;
  float timer_ = 0, came_ = 0, begins_ = 0, risen_ = 0;
  bool line_ = false;  // coloured words come one after the other: they keep their distance
  std::vector<Control*> letters_;
};

State<std::map<std::string_view, std::vector<Ref<DamageUI>>>> _Dic_Damage = freshPerRun;

const DamageUI* lastOver(Vec3 place) {
  const DamageUI* last = nullptr;
  for (const auto& [kind, all] : _Dic_Damage)
    for (const Ref<DamageUI>& one : all)
      if (one && (!last || one->since(place) < last->since(place))) last = one.get();
  return last;
}

void show(std::string_view kind, const std::string& text, Color color, Vec3 place) {
  const Look* look =
      std::find_if(std::begin(looks), std::end(looks), [&](const Look& one) { return one.kind == kind; });
  const Ref<SceneObject> layer = UIManager::headUpLayer();
  if (look == std::end(looks) || !layer) return;
  std::vector<Ref<DamageUI>>& known = _Dic_Damage[look->kind];
  std::erase(known, nullptr);  // a former screen's
  auto idle =
      std::find_if(known.begin(), known.end(), [](const Ref<DamageUI>& one) { return !one->object().activeSelf(); });
  if (idle == known.end()) {
    SceneObject& made = SceneObject::create(std::string(kind), layer.get());
    made.hide();
    made.placement = {{0, 0}, {0, 0}, {0.5f, 0.5f}, {}, {0, 0}};
    DamageUI& fresh = made.add<DamageUI>();
    fresh.look = look;
    idle = known.insert(known.end(), fresh);
  }
  (*idle)->begin(text, color, place, lastOver(place));
}
}  // namespace

void HudManage::SetDamage(std::string_view kind, const std::string& text, Color color, Vec3 place) {
  show(kind, text, color, place);
}
void HudManage::endLines() {
  for (const auto& [kind, all] : _Dic_Damage)
    for (const Ref<DamageUI>& one : all)
      if (one && one->isLine()) one->object().hide();
}
void HudManage::SetStiffness(Vec3 place) { show("ETC_EFF_UI_Stiffness", "!", {1, 0.85f, 0.3f, 1}, place); }
