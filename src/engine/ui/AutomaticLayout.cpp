// Where the widgets of a view stand that has no layout file.
#include <set>

#include "engine/base/TextUnits.h"
#include "engine/ui/Kit.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/View.h"

namespace {
constexpr Color gold{0.89f, 0.73f, 0.40f};
constexpr float margin = 24, marginInside = 14;
// A window that covers all has a higher head, whose left corner it leaves to what moves into it.
constexpr float wholeHead = 84, wholeCorner = 480;

std::string_view meaning(std::string_view name) {  // "MainTab" of "ClickMainTab" and of "Text_MainTab"
  if (startsWith(name, "Click")) name.remove_prefix(5);
  const size_t line = name.find('_');
  return line == std::string_view::npos ? name : name.substr(line + 1);
}
std::string spoken(std::string_view name) {  // "ClickMainTab" reads "Main Tab" where the kit has no words for it
  std::string words = Kit::wordsFor(meaning(name));
  if (!words.empty()) return words;
  for (char c : meaning(name)) {
    const bool capital = c >= 'A' && c <= 'Z';
    if (capital && !words.empty() && words.back() != ' ' && !(words.back() >= 'A' && words.back() <= 'Z')) words += ' ';
    words += c == '_' ? ' ' : c;
  }
  return words;
}

Vec2 sizeOf(const View::Declared& declared) {
  if (declared.size != Vec2{}) return declared.size;
  if (declared.isView) return {520, 120};
  static const std::pair<std::string_view, Vec2> byPrefix[] = {
      {"Text", {340, 40}},  {"Image", {72, 72}},   {"Button", {200, 56}}, {"Slider", {320, 36}},
      {"Input", {340, 52}}, {"Toggle", {200, 48}}, {"Fill", {240, 24}},   {"Rect", {120, 40}}};
  for (auto& [prefix, size] : byPrefix)
    if (startsWith(declared.name, prefix)) return size;
  return {160, 44};
}

Control& button(SceneObject& node, std::string text) {
  Control& made = node.need<Control>();
  made.kind = Control::Kind::Button;
  made.look = "button";
  made.touchable = true;
  made.text = std::move(text);
  made.style = {.size = 24, .align = Align::Center, .wrap = false};
  return made;
}

// As the first word of its name asks for.
void dress(SceneObject& node) {
  const std::string_view name = node.name;
  if (startsWith(name, "Button")) return void(button(node, spoken(name)));
  Control& control = node.add<Control>();
  control.style.size = 26;
  if (startsWith(name, "Text")) {
    TextFitter& fitter = node.add<TextFitter>();
    fitter.height = true;
    fitter.widest = 820;
  } else if (startsWith(name, "Input")) {
    control.kind = Control::Kind::Input;
    control.look = "input";
  } else if (startsWith(name, "Toggle")) {
    control.kind = Control::Kind::Toggle;
  } else if (startsWith(name, "Slider")) {
    control.kind = Control::Kind::Slider;
  }
  control.touchable = control.kind != Control::Kind::Plain;
}

// One view's parts, in the order in which it declares them. A widget that means the same as an operation carries it
// out: Button_Buy is ClickBuy's button, and Text_MainTab0 stands on the first of ClickMainTab.
class Sketch {
 public:
  Sketch(View& view, SceneObject& root) : view_(view), root_(root) {}

  void header(float width, bool whole) {
    SceneObject& line = SceneObject::create("Header", &root_);
    line.setSize({width, whole ? wholeHead : 48});
    SceneObject& title = SceneObject::create("Title", &line);
    title.stretch();
    if (whole) title.setOffsets({wholeCorner, 0}, {0, 0});
    Control& text = title.add<Control>();
    const std::string name = view_.layoutName();
    text.text = spoken(std::string_view(name).substr(name.rfind(':') + 1));
    text.style = {.size = 32, .color = gold};
    if (!view_.hasOperation("Close")) return;
    SceneObject& close = SceneObject::create("Close", &line);
    close.placement = {{1, 0.5f}, {1, 0.5f}, {1, 0.5f}, {}, {56, 48}};
    button(close, "X").look = "button.plain";
    bindClick(close, "Close");
  }

  void widgets() {
    for (const View::Declared& declared : view_.declared()) {
      if (fills(declared)) continue;
      const std::string operation = declared.isView ? "" : operationOf(declared.name);
      if (!operation.empty() && startsWith(declared.name, "Text")) {
        SceneObject& node = addButton(operation, "");
        node.control->look = "button.plain";  // the label has colours of its own
        SceneObject& label = SceneObject::create(declared.name, &node);
        label.stretch(6);
        Control& text = label.add<Control>();
        text.text = spoken(operation.substr(0, operation.find(':')));
        text.style = {.size = 26, .align = Align::Center, .wrap = false};
        text.autoSizeDownTo = 16;
        continue;
      }
      SceneObject& node = SceneObject::create(declared.name, &root_);
      node.setSize(sizeOf(declared));
      if (declared.isView) continue;
      dress(node);
      if (!operation.empty()) bindClick(node, operation);
    }
  }

  void otherOperations() {
    for (const View::Operation& operation : view_.operations())
      for (int i = 0; i < std::max(operation.count, 1); ++i) {
        const std::string name = operation.name + (operation.count ? ":" + std::to_string(i) : "");
        if (operation.name == "Close" || done_.count(name)) continue;
        addButton(name, spoken(operation.name) + (operation.count ? " " + std::to_string(i + 1) : ""));
      }
  }

  bool hasFillers() const { return std::any_of(view_.declared().begin(), view_.declared().end(), fills); }
  // What has no size of its own gets the room below the rest.
  void fillers(LayoutGroup& flow) {
    flow.rebuild();
    float used = 0;
    for (auto& child : root_.children())
      used = std::max(used, -child->placement.position.y + child->height() * child->placement.pivot.y);
    const Vec2 room{root_.width() - flow.left - flow.right,
                    std::max(root_.height() - used - flow.spacing.y - flow.bottom, 160.0f)};
    int lists = 0;
    for (const View::Declared& declared : view_.declared())
      lists += fills(declared) && declared.fill == View::Declared::Shares;
    const int side = std::clamp(lists, 1, 3), lines = std::max((lists + side - 1) / side, 1);
    const Vec2 share{(room.x - flow.spacing.x * float(side - 1)) / float(side),
                     (room.y - flow.spacing.y * float(lines - 1)) / float(lines)};
    for (const View::Declared& declared : view_.declared())
      if (fills(declared))
        SceneObject::create(declared.name, &root_).setSize(declared.fill == View::Declared::Takes ? room : share);
  }

 private:
  static bool fills(const View::Declared& declared) {
    return declared.fill != View::Declared::No && declared.size == Vec2{};
  }

  SceneObject& addButton(const std::string& operation, const std::string& text) {
    done_.insert(operation);
    SceneObject& node = SceneObject::create(operation, &root_);
    const Control& made = button(node, text);
    node.setSize({text.empty() ? 190 : std::max(110.0f, measureText(text, made.style).width + 32), 52});
    bindClick(node, operation);
    return node;
  }

  // "ClickMainTab:0" for "Text_MainTab0"; empty when there is none, or it has its button.
  std::string operationOf(const std::string& widget) {
    if (!startsWith(widget, "Text_") && !startsWith(widget, "Button_")) return {};
    const size_t digits = widget.find_last_not_of("0123456789") + 1;
    for (const View::Operation& operation : view_.operations()) {
      const bool counted =
          operation.count > 0 && digits < widget.size() && std::atoi(widget.c_str() + digits) < operation.count;
      const std::string name = counted ? operation.name + ":" + widget.substr(digits) : operation.name;
      const bool same =
          meaning(operation.name) == meaning(counted ? std::string_view(widget).substr(0, digits) : widget);
      if (same && (counted || operation.count == 0) && done_.insert(name).second) return name;
    }
    return {};
  }

  View& view_;
  SceneObject& root_;
  std::set<std::string> done_;
};
}  // namespace

void Layouts::automatic(View& view) {
  SceneObject& own = view.object();
  const bool inside = own.parent() && own.parent()->getAbove<View>();
  const bool stretched = own.placement.anchorMin != own.placement.anchorMax;
  const Vec2 wanted = view.ownSize();
  if (!stretched && own.size() == Vec2{}) own.setSize(wanted);
  SceneObject& root = stretched ? SceneObject::create("Window", &own) : own;  // in the middle of a screen-wide node
  if (stretched && wanted == Vec2{}) root.stretch();
  if (stretched && wanted != Vec2{}) root.setSize(wanted);

  Control& back = root.need<Control>();
  if (back.look.empty()) back.look = inside ? "card" : "window";
  back.touchable = back.touchable || !inside;  // taps beside the buttons stay in the window
  LayoutGroup& flow = root.need<LayoutGroup>();
  flow.kind = LayoutGroup::Kind::Flow;
  flow.spacing = {16, 10};
  flow.padding(inside ? marginInside : margin);
  if (inside && root.height() < 200) flow.align.y = 0.5f;  // rows and the like

  Sketch sketch(view, root);
  const bool whole = !inside && stretched && wanted == Vec2{};
  if (whole) flow.top = 10;
  if (!inside) sketch.header(std::max(root.width() - 2 * margin, 100.0f), whole);
  sketch.widgets();
  sketch.otherOperations();
  if (sketch.hasFillers())
    sketch.fillers(flow);
  else if (stretched && wanted != Vec2{})
    flow.fitHeight = true;
  flow.rebuild();
}
