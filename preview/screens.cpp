// Draws layouts with sample content, without the screens' code:   preview_screens OUT.png WIDTHxHEIGHT CONTENT.json…
// A content file says what the code would say: a text, a fill (number), shown or not (true, false), "off", several of
// them in an object, a list's rows:
//   {"views": [{"layout": "UICon_Friend", "Text_Count": "3 / 50",
//     "List_Friend": {"row": "ListItem_Friend", "columns": 1, "gap": 8, "rows": [{"Text_Name": "비연"}]}}]}
// "pictures" beside "views" names files for sprites that the sample content lacks: {"Dungeon_Bg_1": "preview/…"}.
// A view "like" another content's first one says only what differs from it.
// It names what is too small for a thumb or the eye on a phone of 6.1 inches, and what is too long for its place.
#include <fstream>
#include <iostream>
#include <nlohmann/json.hpp>

#include "engine/Engine.h"
#include "engine/draw/Sprites.h"
#include "engine/services/Background.h"
#include "engine/services/Files.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Widget.h"
#include "login/LoginLooks.h"
#include "login/art/HeroDrawing.h"
#include "world/look/StrokeDrawing.h"

namespace {
using Json = nlohmann::json;

void tell(SceneObject& root, const Json& says);

SceneObject& addRow(SceneObject& parent, const std::string& layout) {
  SceneObject& row = SceneObject::create(layout, &parent);
  row.onCanvas = true;
  if (!Layouts::build(layout, row)) std::cerr << "no layout " << layout << "\n";
  return row;
}

SceneObject& contentOf(SceneObject& list) {
  const Ref<ScrollView> scroll = list.get<ScrollView>();
  return scroll ? scroll->content() : list;
}

void fillList(SceneObject& list, const Json& value) {
  SceneObject& content = contentOf(list);
  LayoutGroup& group = content.need<LayoutGroup>();
  const int columns = value.value("columns", 1);
  const float gap = value.value("gap", 8.0f);
  group.kind = columns > 1                  ? LayoutRules::Kind::Grid
               : value.value("line", false) ? LayoutRules::Kind::Horizontal
                                            : LayoutRules::Kind::Vertical;
  group.columns = columns;
  group.spacing = {gap, gap};
  group.fitHeight = &content != &list;
  group.padding(value.value("pad", 0.0f));
  if (value.value("right", false)) group.align = {1, 0.5f};
  group.stretchAcross = columns == 1 && !value.value("keep", false);
  for (int time = 0; time < value.value("times", 1); ++time)
    for (const Json& says : value["rows"]) {
      SceneObject& row = addRow(content, value.value("row", ""));
      group.cell = row.size();
      tell(row, says);
    }
}

// Lines of several kinds, in the order of a stack.
void fillLines(SceneObject& list, const Json& lines) {
  for (const Json& line : lines) {
    SceneObject& row = addRow(contentOf(list), line[0]);
    row.setSize({list.width(), row.height()});
    tell(row, line[1]);
  }
}

void tellAll(SceneObject& node, const Json& value) {
  Widget widget(node.need<Control>());
  if (value.contains("text")) widget = value["text"].get<std::string>();
  if (value.contains("sprite")) widget.sprite(value["sprite"].get<std::string>());
  if (value.contains("look")) widget.look(value["look"].get<std::string>());
  if (value.contains("fill")) widget.fill(value["fill"]);
  if (value.contains("alpha")) widget.alpha(value["alpha"]);
  if (value.contains("shown")) node.setActive(value["shown"]);
  if (value.contains("off")) widget.interactable(!value["off"].get<bool>());
  if (Color color; value.contains("color") && Color::parse(value["color"].get<std::string>(), color))
    widget.textColor(color);
  if (Color color; value.contains("tint") && Color::parse(value["tint"].get<std::string>(), color)) widget.color(color);
}

void tellOne(SceneObject& node, const Json& value) {
  if (value.is_boolean()) return node.setActive(value);
  if (value.is_object() && value.contains("items")) return fillLines(node, value["items"]);
  if (value.is_object() && value.contains("rows")) return fillList(node, value);
  if (value.is_object() && value.contains("view")) {
    if (Layouts::build(value["view"].get<std::string>(), node)) node.show();
    return tell(node, value);
  }
  if (value.is_object()) return tellAll(node, value);
  Control& control = node.need<Control>();
  Widget widget(control);
  if (value == "off")
    widget.interactable(false);
  else if (value.is_string())
    widget = value.get<std::string>();
  else if (control.hasValue())
    widget.setQuietly(value.get<float>());
  else
    widget.fill(value);
}

void tell(SceneObject& root, const Json& says) {
  for (auto& [name, value] : says.items()) {
    if (name == "layout" || name == "lends" || name == "like" || name == "view") continue;
    if (auto node = root.name == name ? Ref<SceneObject>(root) : root.descendant(name))
      tellOne(*node, value);
    else
      std::cerr << "no " << name << " in " << root.name << "\n";
  }
}

void judge(const SceneObject& object, const Placed& place, float millimetre) {
  if (const Control* c = object.control) {
    const Vec2 size = (place.size + Vec2{2 * c->reach, 2 * c->reach}) * place.scale / millimetre;
    if (c->touchable && !c->clicks.empty() && std::min(size.x, size.y) < 6.9f)
      std::cerr << fmt::format("touch {:.1f} x {:.1f} mm: {}\n", size.x, size.y, object.name);
    if (!c->text.empty() && c->style.size < 24)
      std::cerr << fmt::format("letters {}: {}\n", c->style.size, object.name);
    const bool oneLine = !c->text.empty() && !c->style.wrap && c->autoSizeDownTo == 0 && place.size.x > 0;
    if (const float over = oneLine ? measureText(c->text, c->style).width - place.size.x : 0; over > 1)
      std::cerr << fmt::format("too long by {:.0f}: {} {}\n", over, object.name, c->text);
  }
  for (auto& child : object.children())
    if (child->activeSelf()) judge(*child, placeChild(*child, place), millimetre);
}

SceneObject& layer(const char* name, SceneObject& parent) {
  SceneObject& made = SceneObject::create(name, &parent);
  made.stretch();
  made.onCanvas = true;
  return made;
}

void addPicture(const std::string& name, const std::string& path) {
  Sprites::add("Preview", {name, decodePicture(Files::read(path).value_or(""))});
}

Json readContent(const std::string& path) {
  Json content = Json::parse(Files::read(path).value());
  const Json pictures = content.value("pictures", Json::object());
  for (auto& [name, file] : pictures.items()) addPicture(name, file);
  return content;
}

// The main screen's bars move into a full window.
void lendBars(SceneObject& window, SceneObject& safe) {
  SceneObject& home = layer("Hud", safe);
  Layouts::build("MainScreen", home);
  tell(home, readContent("preview/content/main.json")["views"][0]);
  for (const char* name : {"UI_SaveMode_TopUI_LeftCon", "UI_SaveMode_GoldCon"})
    home.descendant(name)->setParent(&window, false);
  home.hide();
}

void show(const Json& content, SceneObject& safe) {
  for (const Json& said : content["views"]) {
    const std::string like = said.value("like", "");
    Json view = like.empty() ? Json::object() : readContent("preview/content/" + like + ".json")["views"][0];
    view.update(said);
    SceneObject& root = layer(view["layout"].get<std::string>().c_str(), safe);
    if (!Layouts::build(root.name, root)) std::cerr << "no layout " << root.name << "\n";
    tell(root, view);
    if (view.value("lends", false)) lendBars(root, safe);
  }
}

void readPictures() {
  drawLoginPictures();
  drawStrokesAhead();
  Sprites::add("Preview", {"Hero", drawHero(1, false, 760, 1000).picture()});
  addPicture("World", "build/preview/world.png");
  addPicture("Map", "preview/map.png");
  const Package drawn = ContentPackage::open(Files::read(DRAWN_CONTENT "/sprite_atlas").value_or(""));
  for (const Asset& asset : drawn ? drawn->assets() : std::vector<Asset>{})
    if (asset.kind == "atlas") Sprites::addAtlas(asset.name, drawn);
}

void hangWorld(SceneObject& whole) {  // it covers the screen
  const Sprite* sprite = Sprites::find("World");
  if (!sprite->picture) return;
  SceneObject& wall = SceneObject::create("World", &whole);
  const Vec2 picture = pictureSize(*sprite->picture), room = whole.size();
  wall.onCanvas = true;
  wall.setSize(picture * std::max(room.x / picture.x, room.y / picture.y));
  wall.need<Control>().spriteName = "World";
}
}  // namespace

int main(int count, char** words) {
  int width = 0, height = 0;
  if (count < 4 || std::sscanf(words[2], "%dx%d", &width, &height) != 2) return 2;
  Engine::start(Painter::memory(width, height));
  Screen::resize(width, height);
  readPictures();
  Canvas& canvas = Canvas::create("Canvas", 0);
  const float notch = width > 2 * height ? 0.04f : 0;  // at each side of a wide phone
  canvas.reference = {1920 / (1 - 2 * notch), 1080};
  canvas.fit();
  hangWorld(layer("Whole", canvas.object()));
  SceneObject& safe = layer("Safe", canvas.object());
  safe.placement.anchorMin = {notch, 0}, safe.placement.anchorMax = {1 - notch, 1};
  for (int i = 3; i < count; ++i) show(readContent(words[i]), safe);
  for (int i = 0; i < 4; ++i) {
    Engine::frame(1.0 / 60);
    Background::finish();  // pictures that it has asked for
  }
  judge(canvas.object(), placeRoot(canvas.object()), float(std::hypot(width, height)) / 6.1f / 25.4f);
  const bool saved = Engine::snapshot(words[1]);
  Engine::stop();
  return saved ? 0 : 1;
}
