#include "engine/ui/Layouts.h"

#include <filesystem>
#include <fstream>
#include <nlohmann/json.hpp>
#include <sstream>

#include "engine/base/Packing.h"
#include "engine/base/TextUnits.h"
#include "engine/content/Localization.h"
#include "engine/services/Background.h"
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
// What a node is made after, each time that its layout is built: its words are read once.
struct Node {
  std::string name;
  Placement placement;
  std::unique_ptr<ControlData> seen;  // none: it only holds others
  float value = 0;
  std::vector<std::string> clicks;
  Json rare;  // what few have: the ways that it scrolls, "fit", "stack", "components"
  std::vector<Node> children;
  bool shown = true;
};
// The view's own node is there already, maybe with looks: what the file says of it is added to them.
struct Layout {
  Json own;
  std::vector<Node> children;
};

// Read ahead, a file waits packed for the first view that it places.
struct File {
  std::string packed;
  Json json;  // until then
  std::unique_ptr<const Layout> layout;
};
std::map<std::string, File, std::less<>>& files() {
  static auto* read = new std::map<std::string, File, std::less<>>;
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
  const Json& kit = files()["Kit"].json = parsed("Kit");
  Kit::take(kit);
  LayoutWords::learn(kit);
}

Json whole(std::string_view view) {
  Json json = parsed(view);
  LayoutWords::check(view, json);
  if (json.is_object() &&
      !guarded(fmt::format("the layout of {}", view), [&] { json = Kit::written(std::move(json)); }))
    json = Json();
  return json;
}

std::string packed(const Json& layout) {
  std::string words;
  Json::to_msgpack(layout, words);
  return packing::packed(words);
}
Json unpacked(const std::string& layout) {
  std::string words(packing::sizeOfFirst(layout), 0);
  packing::unpackFirst(layout, words.data());
  return Json::from_msgpack(words);
}

File& fileOf(std::string_view view) {
  readKit();
  auto at = files().find(view);
  if (at == files().end()) at = files().emplace(view, File{.json = whole(view)}).first;
  File& file = at->second;
  if (!file.packed.empty()) file.json = unpacked(std::exchange(file.packed, {}));
  return file;
}

// Some at a time: others have work for beside the frames too.
void readSome(std::vector<std::string> views) {
  constexpr size_t atOnce = 10;
  if (views.empty()) return;
  const auto some = std::make_shared<std::map<std::string, File>>();
  for (; !views.empty() && some->size() < atOnce; views.pop_back())
    if (!files().contains(views.back())) (*some)[views.back()];
  Background::run(
      [some] {
        for (auto& [view, file] : *some) file.packed = packed(whole(view));
      },
      [some, views = std::move(views), from = folder()]() mutable {
        if (folder() != from) return;
        for (auto& [view, file] : *some)
          if (!file.packed.empty()) files().try_emplace(view, std::move(file));
        readSome(std::move(views));
      });
}

const std::string& word(const Json& value) { return value.get_ref<const std::string&>(); }
void readColor(const Json& value, Color& out) {
  if (!Color::parse(Kit::colorOf(word(value)), out)) Log::warning("no such colour in a layout: {}", word(value));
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

Control::FillFrom sideOf(const std::string& word) {
  using From = Control::FillFrom;
  return word == "right"    ? From::Right
         : word == "bottom" ? From::Bottom
         : word == "top"    ? From::Top
         : word == "radial" ? From::Radial
                            : From::Left;
}

// What each field says about a control. A node has few of them, so they are looked up by those that it has.
struct Field {
  bool isSeen;  // a group with such a field is a control too
  void (*take)(ControlData& control, const Json& value);
};
const std::unordered_map<std::string_view, Field>& fields() {
  using C = ControlData;
  static const std::unordered_map<std::string_view, Field> all{
      // --- letters
      {"text", {true, [](C& c, const Json& value) { value.get_to(c.text); }}},
      {"key", {true, nullptr}},
      {"size", {true, [](C& c, const Json& value) { value.get_to(c.style.size); }}},
      {"color", {true, [](C& c, const Json& value) { readColor(value, c.style.color); }}},
      {"outline", {false, [](C& c, const Json& value) { readColor(value, c.style.outline); }}},
      {"align",
       {true,
        [](C& c, const Json& value) {
          c.style.align = word(value) == "center" ? Align::Center : word(value) == "right" ? Align::Right : Align::Left;
        }}},
      {"valign",
       {false,
        [](C& c, const Json& value) {
          c.style.valign = word(value) == "top"      ? VAlign::Top
                           : word(value) == "bottom" ? VAlign::Bottom
                                                     : VAlign::Middle;
        }}},
      {"bold", {false, [](C& c, const Json& value) { value.get_to(c.style.bold); }}},
      {"wrap", {false, [](C& c, const Json& value) { value.get_to(c.style.wrap); }}},
      {"ellipsis", {false, [](C& c, const Json& value) { value.get_to(c.style.ellipsis); }}},
      {"rich", {false, [](C& c, const Json& value) { value.get_to(c.style.rich); }}},
      {"shadow", {false, [](C& c, const Json& value) { value.get_to(c.style.shadow); }}},
      {"title",
       {false,
        [](C& c, const Json& value) {
          if (value.get<bool>()) c.style.face = Typeface::Title;
        }}},
      {"lineSpacing", {false, [](C& c, const Json& value) { value.get_to(c.style.lineSpacing); }}},
      {"shrinkTo", {true, [](C& c, const Json& value) { value.get_to(c.autoSizeDownTo); }}},
      // --- picture
      {"look", {true, [](C& c, const Json& value) { value.get_to(c.look); }}},
      {"sprite", {true, [](C& c, const Json& value) { value.get_to(c.spriteName); }}},
      {"tint", {true, [](C& c, const Json& value) { readColor(value, c.color); }}},
      {"keepShape", {true, [](C& c, const Json& value) { value.get_to(c.keepsShape); }}},
      {"alpha", {true, [](C& c, const Json& value) { value.get_to(c.groupAlpha); }}},
      {"clips", {true, [](C& c, const Json& value) { value.get_to(c.clips); }}},
      {"fill", {true, [](C& c, const Json& value) { value.get_to(c.fill); }}},
      {"fillFrom", {false, [](C& c, const Json& value) { c.fillFrom = sideOf(word(value)); }}},
      // --- touch and values
      {"touch", {true, [](C& c, const Json& value) { value.get_to(c.touchable); }}},
      {"touchFrom", {false, [](C& c, const Json& value) { value.get_to(c.touchedFrom); }}},
      {"reach", {false, [](C& c, const Json& value) { value.get_to(c.reach); }}},
      {"click", {true, nullptr}},
      {"placeholder", {false, [](C& c, const Json& value) { value.get_to(c.placeholder); }}},
      {"limit", {false, [](C& c, const Json& value) { value.get_to(c.characterLimit); }}},
      {"password", {false, [](C& c, const Json& value) { value.get_to(c.password); }}},
      {"digits", {false, [](C& c, const Json& value) { value.get_to(c.digitsOnly); }}},
      {"range", {false, [](C& c, const Json& value) { c.minimum = pair(value).x, c.maximum = pair(value).y; }}},
      {"whole", {false, [](C& c, const Json& value) { value.get_to(c.wholeNumbers); }}},
  };
  return all;
}

void beginAs(const std::string& kind, ControlData& c) {
  static const std::map<std::string, Control::Kind> kinds{{"button", Control::Kind::Button},
                                                          {"toggle", Control::Kind::Toggle},
                                                          {"slider", Control::Kind::Slider},
                                                          {"input", Control::Kind::Input},
                                                          {"dropdown", Control::Kind::DropDown}};
  if (auto at = kinds.find(kind); at != kinds.end()) c.kind = at->second;
  c.touchable = c.kind != Control::Kind::Plain;
  if (c.kind == Control::Kind::Button) {
    c.style.align = Align::Center;
    c.look = "button";
  }
  if (c.kind == Control::Kind::Input || c.kind == Control::Kind::DropDown) c.look = "input";
}

bool isSeen(const Json& said, const std::string& kind) {
  return kind != "group" || std::ranges::any_of(said.get_ref<const Json::object_t&>(), [](const auto& one) {
           const auto field = fields().find(one.first);
           return field != fields().end() && field->second.isSeen;
         });
}
void look(const Json& said, const std::string& kind, ControlData& c) {
  beginAs(kind, c);
  for (const auto& [name, value] : said.get_ref<const Json::object_t&>())
    if (const auto field = fields().find(name); field != fields().end() && field->second.take)
      field->second.take(c, value);
}
std::vector<std::string> clicksOf(const Json& said) {
  const auto click = said.find("click");
  if (click == said.end()) return {};
  return click->is_array() ? click->get<std::vector<std::string>>() : std::vector{click->get<std::string>()};
}

std::vector<Node> readChildren(const Json& said);

Node readNode(const Json& said) {
  const std::string kind = said.value("kind", "group");
  Node node{.name = said.value("name", "")};
  place(said, node.placement);
  if (const auto step = said.find("step"); step != said.end())
    node.placement.position += pair(*step) * Vec2{1, -1} * said.value("i", 0.0f);
  if (isSeen(said, kind)) {
    node.seen = std::make_unique<ControlData>();
    look(said, kind, *node.seen);
    node.seen->textKey = said.value("key", "");
    node.value = said.value("value", node.seen->minimum);
    node.clicks = clicksOf(said);
  }
  for (const char* field : {"fit", "stack", "components"})
    if (const auto rare = said.find(field); rare != said.end()) node.rare[field] = *rare;
  if (kind == "scroll")
    for (const char* field : {"kind", "horizontal", "vertical"})
      if (const auto way = said.find(field); way != said.end()) node.rare[field] = *way;
  node.children = readChildren(said);
  node.shown = said.value("shown", true);
  return node;
}
std::vector<Node> readChildren(const Json& said) {
  std::vector<Node> all;
  if (const auto below = said.find("children"); below != said.end()) {
    all.reserve(below->size());
    for (const Json& one : *below) all.push_back(readNode(one));
  }
  return all;
}
Layout readLayout(Json&& json) {
  Layout layout{.children = readChildren(json)};
  json.erase("children");
  layout.own = std::move(json);
  return layout;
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

void finish(Control& control, const std::string& key, float value, const std::vector<std::string>& clicks) {
  if (!key.empty()) Widget(control).key(key);
  control.setValue(value, false);
  for (const std::string& operation : clicks) bindClick(control.object(), operation);
}

void make(const std::vector<Node>& nodes, SceneObject& parent);

void fill(const Json& said, const std::vector<Node>& children, SceneObject& object) {
  if (said.is_null()) return make(children, object);
  const bool scrolls = said.value("kind", "") == "scroll";
  if (scrolls) {
    ScrollView& scroll = object.need<ScrollView>();
    scroll.horizontal = said.value("horizontal", false);
    scroll.vertical = said.value("vertical", !scroll.horizontal);
    if (!scroll.horizontal) {  // as wide as its window, whatever becomes of that
      Placement& all = scroll.content().placement;
      all.anchorMax.x = 1;
      all.size.x = 0;
    }
  }
  SceneObject& holder = scrolls ? object.get<ScrollView>()->content() : object;
  make(children, holder);
  const std::string fit = said.value("fit", "");  // the box follows its text: "width", "height"
  if (!fit.empty()) {
    TextFitter& fitter = object.need<TextFitter>();
    fitter.width = fit == "width";
    fitter.height = fit == "height";
  }
  if (auto how = said.find("stack"); how != said.end()) stack(*how, holder);
  if (auto parts = said.find("components"); parts != said.end()) Authored::add(object, *parts);
}

void make(const std::vector<Node>& nodes, SceneObject& parent) {
  for (const Node& node : nodes) {
    SceneObject& object = SceneObject::create(node.name, &parent);
    object.placement = node.placement;
    if (node.seen) {
      Control& control = object.add<Control>();
      static_cast<ControlData&>(control) = *node.seen;
      finish(control, node.seen->textKey, node.value, node.clicks);
    }
    fill(node.rare, node.children, object);
    if (!node.shown) object.hide();
  }
}

void make(const Layout& layout, SceneObject& root) {
  const Json& own = layout.own;
  const std::string kind = own.value("kind", "group");
  if (isSeen(own, kind)) {
    Control& control = root.need<Control>();
    look(own, kind, control);
    finish(control, own.value("key", ""), own.value("value", control.minimum), clicksOf(own));
  }
  fill(own, layout.children, root);
}
}  // namespace

void Layouts::setFolder(std::string path) {
  Background::finish();  // it may still read ahead
  folder() = std::move(path);
  files().clear();
}
void Layouts::readAhead() {
  readKit();
  std::vector<std::string> views;
  std::error_code missing;
  for (const auto& one : std::filesystem::directory_iterator(folder(), missing)) views.push_back(one.path().stem());
  readSome(std::move(views));
}
bool Layouts::has(std::string_view view) {
  const File& file = fileOf(view);
  return file.layout || file.json.is_object();
}

bool Layouts::build(std::string_view view, SceneObject& root) {
  if (!has(view)) return false;
  File& file = fileOf(view);
  const bool built = guarded([&] { return fmt::format("the layout of {}", view); },
                             [&] {
                               if (!file.layout)
                                 file.layout = std::make_unique<Layout>(readLayout(std::move(file.json)));
                               const Json& own = file.layout->own;
                               const Placement& p = root.placement;  // whoever uses the view may have placed it
                               const bool placed = p.size != Vec2{} || p.anchorMin != p.anchorMax;
                               if (!placed && (own.contains("at") || own.contains("anchor")))
                                 place(own, root.placement);
                               make(*file.layout, root);
                             });
  while (!built && !root.children().empty()) {  // half a layout would stand among the widgets that the engine places
    SceneObject& child = *root.children().back();
    child.setParent(nullptr);
    child.hide();
    child.destroy();
  }
  return built;
}
void Layouts::buildFrom(std::string_view text, SceneObject& root) {
  readKit();
  const auto notTooDeep = [](int depth, auto, const auto&) {
    if (depth > 200) throw Failure("a layout is nested too deep");
    return true;
  };
  make(readLayout(Kit::written(Json::parse(text, notTooDeep))), root);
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
