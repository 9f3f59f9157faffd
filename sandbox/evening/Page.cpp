#include "sandbox/evening/Page.h"

#include "devtools/AskedPainter.h"
#include "engine/draw/Sprites.h"
#include "engine/draw/TextLayout.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudPanel.h"

namespace {
class Reader : public AskedPainter {
 public:
  Page page;
  Reader() : AskedPainter(1, 1), cuts_{{0, 0, Screen::size().x, Screen::size().y}} {}
  Vec2 size() const override { return Screen::size(); }
  void pushClip(Rect area) override { cuts_.push_back(Page::shared(area, cuts_.back())); }
  void popClip() override { cuts_.pop_back(); }
  void shadow(Rect, float, float, Color) override { next_ = Page::Panel::Window; }
  void panel(Rect area, float radius, Color top, Color, Color, float) override {
    Page::Panel::Kind kind = std::exchange(next_, Page::Panel::Plain);
    if (area.width >= Screen::size().x) kind = Page::Panel::Window;  // a band with news
    const bool isDisc = radius >= area.height / 2;                   // a mark on the rim of what it is about
    cover(area, top.a, isDisc ? Page::Panel::Picture : kind);
  }
  void gradient(Rect area, Color top, Color) override { cover(area, top.a, std::exchange(next_, Page::Panel::Plain)); }
  void sprite(const Sprite& one, Rect area, Color tint, float) override {
    cover(area, tint.a, Page::Panel::Picture);
    // Lines and lights have no shape that could suffer.
    static const std::set<std::string> scenery{"", "Hills", "loading.shade", "Stroke_Cut", "Stroke_Glow"};
    const bool isScenery = scenery.contains(one.name);
    if (one.picture && one.border == 0 && !isScenery && area.height > 0) {
      constexpr float bearable = 1.28f;
      const Vec2 own = Sprites::sizeOf(one);
      const float wider = area.width / area.height * own.y / own.x;
      if (std::max(wider, 1 / wider) > bearable) page.distorted.insert(one.name);
    }
  }
  void text(std::string_view text, Rect box, const TextStyle& style, float alpha) override {
    if (alpha * style.color.a < 0.3f) return;
    const auto layout = layoutText(text, style, box.width, box.height);
    const float top = box.y + layout->top(style.valign, box.height), high = 0.6f * style.size;
    for (const TextLine& line : layout->lines) {
      const float left = box.x + layout->left(line, style.align, box.width);
      const Rect letters{left, top + line.baseline - high, line.width, high};
      if (Page::isThere(Page::shared(letters, cuts_.back())))
        page.lines.push_back({std::string(text), letters, box, cuts_.back(), page.panels.size()});
    }
  }

 private:
  void cover(Rect area, float alpha, Page::Panel::Kind kind) {
    area = Page::shared(area, cuts_.back());
    if (alpha > 0.6f && Page::isThere(area)) page.panels.push_back({area, kind});
  }
  Page::Panel::Kind next_ = Page::Panel::Plain;
  std::vector<Rect> cuts_;
};
}  // namespace

Page Page::read(Of what) {
  if (UIManager::UIParent.empty()) return {};  // the game is just starting
  std::vector<Ref<SceneObject>> unread{UIManager::headUpLayer(), UIManager::UIParent.back()};
  if (what == Of::Windows) {  // they borrow some of the main screen's panels
    for (const Ref<View>& panel : BaseScreenUI::panels) unread.emplace_back(panel->object());
    if (const Ref<UICon>* const bar = UIManager::dic_UICon.find(enum_UICon::UICon_Boss_Hp); bar && *bar)
      unread.emplace_back((*bar)->object());  // of whoever is near
    if (const auto* const earlier = older::shown<MainUIContainer>()) unread.emplace_back(earlier->object());
  }
  std::vector<std::pair<Control*, float>> shown;
  for (const Ref<SceneObject>& one : unread) {
    if (!one) continue;
    Control& all = one->need<Control>();
    shown.emplace_back(&all, std::exchange(all.groupAlpha, 0));
  }
  Reader reader;
  Canvas::drawAll(reader);
  for (auto at = shown.rbegin(); at != shown.rend(); ++at) at->first->groupAlpha = at->second;
  Page& page = reader.page;
  std::erase_if(page.lines, [&](const Line& one) { return page.covers(one.shows(), one.under, page.panels.size()); });
  return std::move(page);
}
bool Page::hasNews() {
  using enum enum_UICon;
  constexpr enum_UICon all[] = {UICon_Confirm_CastleMsg, UICon_Confirm_CastleEnd, UICon_Confirm_BossAppearMsg};
  return std::ranges::any_of(all, [](enum_UICon one) { return UIManager::CheckUIActive(one); });
}
Rect Page::shared(Rect one, Rect other) {
  const float left = std::max(one.x, other.x), top = std::max(one.y, other.y);
  return {left, top, std::min(one.x + one.width, other.x + other.width) - left,
          std::min(one.y + one.height, other.y + other.height) - top};
}
bool Page::covers(Rect what, size_t from, size_t to) const {
  return std::any_of(panels.begin() + long(from), panels.begin() + long(to), [&](const Panel& one) {
    const Rect& all = one.area;
    return one.kind != Panel::Picture && what.x >= all.x && what.y >= all.y &&
           what.x + what.width <= all.x + all.width && what.y + what.height <= all.y + all.height;
  });
}
