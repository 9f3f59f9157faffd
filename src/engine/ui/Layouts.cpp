#include "engine/ui/Layouts.h"

#include <fstream>
#include <nlohmann/json.hpp>
#include <sstream>

#include "engine/base/TextUnits.h"
#include "engine/content/Localization.h"
#include "engine/services/Folders.h"
#include "engine/ui/Authored.h"
#include "engine/ui/Kit.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/LayoutWords.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/View.h"

namespace {
using Json = nlohmann::json;

std::string& folder() {
  static auto* path = new std::string(Folders::project() + "/assets/layouts");
  return *path;
}
std::map<std::string, Json, std::less<>>& files() {
  static auto* read = new std::map<std::string, Json, std::less<>>;
  return *read;
}

Json parsed(std::string_view view) {
  std::ifstream in(folder() + "/" + std::string(view) + ".json");
  if (!in) return {};
  std::stringstream text;
  text << in.rdbuf();
  Json json = Json::parse(text.str(), nullptr, false, true);
  if (!json.is_discarded()) return json;
  Log::error("the layout of {} can't be read", view);
  return {};
}

void readKit() {  // its looks are there before the first layout shows
  if (!files().empty()) return;
  const Json& kit = files()["Kit"] = parsed("Kit");
  Kit::take(kit);
  LayoutWords::learn(kit);
}

const Json& file(std::string_view view) {
  readKit();
  if (auto at = files().find(view); at != files().end()) return at->second;
  Json json = parsed(view);
  LayoutWords::check(view, json);
  if (json.is_object() &&
      !guarded(fmt::format("the layout of {}", view), [&] { json = Kit::written(std::move(json)); }))
    json = Json();
  return files()[std::string(view)] = std::move(json);
}

void readColor(const Json& node, const char* field, Color& out) {
  const auto given = node.find(field);
  if (given != node.end() && !Color::parse(Kit::colorOf(*given), out))
    Log::warning("no such colour in a layout: {}", given->get<std::string>());
}

Vec2 pair(const Json& value) { return {value.at(0).get<float>(), value.at(1).get<float>()}; }

void place(const Json& node, Placement& p) {
  const std::string anchor = node.value("anchor", "center");
  auto has = [&](const char* word) { return anchor.find(word) != std::string::npos; };
  std::array<float, 4> at{0, 0, 0, 0};
  if (auto given = node.find("at"); given != node.end())
    for (size_t i = 0; i < given->size() && i < 4; ++i) at[i] = (*given)[i].get<float>();
  const float x = has("left") ? 0 : has("right") ? 1 : 0.5f, y = has("top") ? 1 : has("bottom") ? 0 : 0.5f;
  if (has("stretch")) {
    p = {{0, 0}, {1, 1}, {0.5f, 0.5f}, {(at[0] - at[2]) / 2, (at[3] - at[1]) / 2}, {-at[0] - at[2], -at[1] - at[3]}};
  } else if (has("wide")) {
    p = {{0, y}, {1, y}, {0.5f, y}, {(at[0] - at[2]) / 2, y == 0 ? at[1] : -at[1]}, {-at[0] - at[2], at[3]}};
  } else if (has("tall")) {  // the second pair is the width and the lower margin
    p = {{x, 0}, {x, 1}, {x, 0.5f}, {x == 1 ? -at[0] : at[0], (at[3] - at[1]) / 2}, {at[2], -at[1] - at[3]}};
  } else {
    p = {{x, y}, {x, y}, {x, y}, {x == 1 ? -at[0] : at[0], y == 0 ? at[1] : -at[1]}, {at[2], at[3]}};
  }
  if (auto pivot = node.find("pivot"); pivot != node.end()) {
    const Vec2 fresh = pair(*pivot);
    p.position += (fresh - p.pivot) * p.size;
    p.pivot = fresh;
  }
}

void letters(const Json& node, TextStyle& style) {
  style.size = node.value("size", style.size);
  readColor(node, "color", style.color);
  readColor(node, "outline", style.outline);
  const std::string align = node.value("align", "");
  if (!align.empty()) style.align = align == "center" ? Align::Center : align == "right" ? Align::Right : Align::Left;
  const std::string valign = node.value("valign", "");
  if (!valign.empty())
    style.valign = valign == "top" ? VAlign::Top : valign == "bottom" ? VAlign::Bottom : VAlign::Middle;
  style.bold = node.value("bold", style.bold);
  style.wrap = node.value("wrap", style.wrap);
  style.ellipsis = node.value("ellipsis", style.ellipsis);
  style.rich = node.value("rich", style.rich);
  style.shadow = node.value("shadow", style.shadow);
  if (node.value("title", false)) style.face = Typeface::Title;
  style.lineSpacing = node.value("lineSpacing", style.lineSpacing);
}

void look(const Json& node, const std::string& kind, SceneObject& object) {
  static const char* const visible[] = {"text",  "key",       "size",     "color", "align", "look",  "sprite", "tint",
                                        "alpha", "keepShape", "shrinkTo", "fill",  "clips", "touch", "click"};
  const bool seen =
      kind != "group" || std::any_of(std::begin(visible), std::end(visible), [&](auto f) { return node.contains(f); });
  if (!seen) return;
  Control& c = object.need<Control>();
  static const std::map<std::string, Control::Kind> kinds{{"button", Control::Kind::Button},
                                                          {"toggle", Control::Kind::Toggle},
                                                          {"slider", Control::Kind::Slider},
                                                          {"input", Control::Kind::Input},
                                                          {"dropdown", Control::Kind::DropDown}};
  if (auto at = kinds.find(kind); at != kinds.end()) c.kind = at->second;
  c.touchable = node.value("touch", c.kind != Control::Kind::Plain);
  c.touchedFrom = node.value("touchFrom", 0.0f);
  c.reach = node.value("reach", 0.0f);
  if (c.kind == Control::Kind::Button) {
    c.style.align = Align::Center;
    c.look = "button";
  }
  if (c.kind == Control::Kind::Input || c.kind == Control::Kind::DropDown) c.look = "input";
  letters(node, c.style);
  c.text = node.value("text", "");
  if (auto key = node.find("key"); key != node.end()) Widget(c).key(key->get<std::string>());
  c.look = node.value("look", c.look);
  c.spriteName = node.value("sprite", "");
  readColor(node, "tint", c.color);
  c.keepsShape = node.value("keepShape", false);
  c.groupAlpha = node.value("alpha", 1.0f);
  c.clips = node.value("clips", false);
  c.fill = node.value("fill", 1.0f);
  static const std::map<std::string, Control::FillFrom> sides{{"right", Control::FillFrom::Right},
                                                              {"bottom", Control::FillFrom::Bottom},
                                                              {"top", Control::FillFrom::Top},
                                                              {"radial", Control::FillFrom::Radial}};
  if (auto side = sides.find(node.value("fillFrom", "")); side != sides.end()) c.fillFrom = side->second;
  c.autoSizeDownTo = node.value("shrinkTo", 0.0f);
  c.placeholder = node.value("placeholder", "");
  c.characterLimit = node.value("limit", 0);
  c.password = node.value("password", false);
  c.digitsOnly = node.value("digits", false);
  if (auto range = node.find("range"); range != node.end()) c.minimum = pair(*range).x, c.maximum = pair(*range).y;
  c.wholeNumbers = node.value("whole", false);
  c.setValue(node.value("value", c.minimum), false);
  if (auto click = node.find("click"); click != node.end())
    for (const Json& operation : click->is_array() ? *click : Json::array({*click}))
      bindClick(object, operation.get<std::string>());
}

void stack(const Json& json, SceneObject& object) {
  LayoutGroup& group = object.need<LayoutGroup>();
  const std::string kind = json.value("kind", "vertical");
  group.kind = kind == "horizontal" ? LayoutGroup::Kind::Horizontal
               : kind == "grid"     ? LayoutGroup::Kind::Grid
               : kind == "flow"     ? LayoutGroup::Kind::Flow
                                    : LayoutGroup::Kind::Vertical;
  if (json.contains("spacing"))
    group.spacing = json["spacing"].is_array() ? pair(json["spacing"])
                                               : Vec2{json["spacing"].get<float>(), json["spacing"].get<float>()};
  group.padding(json.value("padding", 0.0f));
  if (json.contains("cell")) group.cell = pair(json["cell"]);
  if (json.contains("align")) group.align = pair(json["align"]);
  group.columns = json.value("columns", 0);
  group.stretchAcross = json.value("stretch", false);
  group.fitWidth = json.value("fitWidth", false);
  group.fitHeight = json.value("fitHeight", false);
}

void build(const Json& node, SceneObject& object);

void children(const Json& node, SceneObject& parent) {
  auto below = node.find("children");
  if (below == node.end()) return;
  for (const Json& one : *below) {
    SceneObject& child = SceneObject::create(one.value("name", ""), &parent);
    place(one, child.placement);
    if (one.contains("step")) child.placement.position += pair(one["step"]) * Vec2{1, -1} * one.value("i", 0.0f);
    build(one, child);
    if (!one.value("shown", true)) child.hide();
  }
}

void build(const Json& node, SceneObject& object) {
  const std::string kind = node.value("kind", "group");
  look(node, kind, object);
  if (kind == "scroll") {
    ScrollView& scroll = object.need<ScrollView>();
    scroll.horizontal = node.value("horizontal", false);
    scroll.vertical = node.value("vertical", !scroll.horizontal);
    if (!scroll.horizontal) {  // as wide as its window, whatever becomes of that
      Placement& all = scroll.content().placement;
      all.anchorMax.x = 1;
      all.size.x = 0;
    }
    children(node, scroll.content());
  } else {
    children(node, object);
  }
  const std::string fit = node.value("fit", "");  // the box follows its text: "width", "height"
  if (!fit.empty()) {
    TextFitter& fitter = object.need<TextFitter>();
    fitter.width = fit == "width";
    fitter.height = fit == "height";
  }
  if (auto how = node.find("stack"); how != node.end())
    stack(*how, kind == "scroll" ? object.get<ScrollView>()->content() : object);
  if (auto parts = node.find("components"); parts != node.end()) Authored::add(object, *parts);
}
}  // namespace

void Layouts::setFolder(std::string path) {
  folder() = std::move(path);
  forget();
}
void Layouts::forget() { files().clear(); }
bool Layouts::has(std::string_view view) { return file(view).is_object(); }

bool Layouts::build(std::string_view view, SceneObject& root) {
  const Json& json = file(view);
  if (!json.is_object()) return false;
  const bool whole = guarded(fmt::format("the layout of {}", view), [&] {
    const Placement& p = root.placement;  // whoever uses the view may have placed it
    const bool placed = p.size != Vec2{} || p.anchorMin != p.anchorMax;
    if (!placed && (json.contains("at") || json.contains("anchor"))) place(json, root.placement);
    ::build(json, root);
  });
  while (!whole && !root.children().empty()) {  // half a layout would stand among the widgets that the engine places
    SceneObject& child = *root.children().back();
    child.setParent(nullptr);
    child.hide();
    child.destroy();
  }
  return whole;
}
void Layouts::buildFrom(std::string_view text, SceneObject& root) {
  readKit();
  const auto notTooDeep = [](int depth, auto, const auto&) {
    if (depth > 200) throw Failure("a layout is nested too deep");
    return true;
  };
  ::build(Kit::written(Json::parse(text, notTooDeep)), root);
}

Ref<SceneObject> instantiate(const Package& package, const std::string& name, SceneObject* parent) {
  const Asset* layout = package ? package->find(name, "template") : nullptr;
  if (!layout) return {};
  SceneObject& made = SceneObject::create(name, parent);
  guarded("building " + name, [&] { Layouts::buildFrom(layout->bytes, made); });
  return made;
}

void bindClick(SceneObject& node, std::string_view operation) {
  Control& control = node.need<Control>();
  control.touchable = true;
  if (control.kind == Control::Kind::Plain) control.kind = Control::Kind::Button;
  control.clicks.fixed.push_back({.operation = std::string(operation)});
}

void carryOut(std::string_view operation, Control& control) {
  const size_t colon = operation.find(':');
  const std::string_view name = operation.substr(0, colon);
  ClickArg argument;
  if (colon != std::string_view::npos) {
    argument.text = operation.substr(colon + 1);
    argument.number = std::atoi(argument.text.c_str());
  } else if (control.hasValue()) {
    argument = {int(control.value), control.text};
  }
  if (View* const view = viewAbove(control.object(), name)) return void(view->call(name, argument));
  Log::warning("no view above \"{}\" knows the operation {}", control.object().name, name);
}
View* viewAbove(const SceneObject& from, std::string_view operation) {
  for (const SceneObject* object = &from; object; object = object->parent())
    for (const auto& component : object->components())
      if (auto* view = dynamic_cast<View*>(component.get()); view && view->hasOperation(operation)) return view;
  return nullptr;
}
