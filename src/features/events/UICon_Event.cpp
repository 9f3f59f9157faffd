#include "features/events/UICon_Event.h"

#include "core/PlayerState.h"
#include "engine/scene/Tween.h"
#include "ui/badges/EventBadges.h"
#include "ui/badges/Hooks.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/hud/HudPanel.h"

SCREEN(UICon_Event, UICon_Event, Full, UIMiddle, 0)

namespace {
using Event = enum_EventData;

struct Page {
  Event kind;
  EventPanel& (*add)(SceneObject& node);
};
std::vector<Page>& definedPages() {
  static std::vector<Page> all;
  return all;
}

void closeDetails() {
  if (UIManager::CheckUIActive(enum_UICon::UICon_Item_Detail)) UIManager::UIClose(enum_UICon::UICon_Item_Detail);
}
bool showsPage(std::initializer_list<Event> kinds) {
  const auto* screen = shown<UICon_Event>();
  return screen && std::find(kinds.begin(), kinds.end(), screen->current()) != kinds.end();
}

const Attach prizesShow(
    badges::prizesShow, +[] {
      return showsPage({Event::Draw, Event::Exchange});
    });
const Attach newDay(
    badges::reopenAccessTime, +[] {
      if (showsPage({Event::AccessTime})) shown<UICon_Event>()->refresh();
    });

// The marks on the menu need to know what runs before its screen was ever opened.
class AskedOnEntry : public HudPanel {
  void OnFirstEntry() override {
    if (!GameMain::IsWorldServer) NetworkMain::GetEventList();
  }
};
HUD_PANEL(AskedOnEntry, "", 71)
}  // namespace

EventPanelDefinition::EventPanelDefinition(Event kind, EventPanel& (*add)(SceneObject& node)) {
  definedPages().push_back({kind, add});
}

void EventPanel::fill() {
  if (const EventData_1* event = GameMain::dic_Event.find(kind)) showEvent(*event);
}

void EventPanel::flash(Widget& cover) {
  tween(cover.object(), 1, 0, 0.6, [&cover](float alpha) { cover.alpha(alpha); });
}

UICon_Event::UICon_Event() {
  for (const Page& page : definedPages())
    declare({fmt::format("InnerEventCon{}", int(page.kind)),
             [this, page](SceneObject& node, bool) {
               EventPanel& panel = page.add(node);
               panel.kind = page.kind;
               panels_[page.kind] = panel;
             },
             true,
             {},
             Declared::Takes});
}

void UICon_Event::OpenBy(uint64_t, int index, bool) {
  wanted_ = index;
  Open();
}
void UICon_Event::fill() {
  shows_.reset();
  NetworkMain::GetEventList();
  refresh();
}
void UICon_Event::Close() {
  closeDetails();
  wanted_ = -1;
  UICon::Close();
}

bool UICon_Event::hasTab(Event kind) const { return panels_.find(kind) && GameMain::dic_Event.find(kind); }

void UICon_Event::refresh() {
  int first = -1;
  for (int i = int(Event::Max); i-- > 0;) {
    InnerTab[size_t(i)].shown(hasTab(Event(i)));
    if (hasTab(Event(i))) first = i;
  }
  Text_NoEvent.shown(first < 0);
  UpdateBadge();
  if (shows_ && hasTab(*shows_)) return show(*shows_);
  shows_.reset();
  for (const auto& [kind, panel] : panels_) panel->object().hide();
  const int wanted = std::exchange(wanted_, -1);
  if (first >= 0) ClickMainTab(wanted >= 0 && wanted < int(Event::Max) && hasTab(Event(wanted)) ? wanted : first);
}

void UICon_Event::ClickMainTab(int kind) {
  if (shows_ == Event(kind) || !hasTab(Event(kind)) || !tabs_.pick(kind)) return;
  shows_ = Event(kind);
  for (const auto& [one, panel] : panels_) panel->object().hide();
  closeDetails();
  show(Event(kind));
}

// An event that is over leaves with its tab, and the first that still runs takes its place.
void UICon_Event::show(Event kind) {
  EventPanel& panel = *panels_.at(kind);
  if (panel.isTimed() && !events::runs(GameMain::dic_Event.at(kind))) {
    tell(tr("SYSTEM.ERROR.NotEventPeriod"));
    GameMain::dic_Event.erase(kind);
    return refresh();
  }
  if (!panel.activeSelf()) return panel.Open();
  panel.fill();
}

void UICon_Event::OnBadges() {
  UpdateBadge();
  if (shows_ && hasTab(*shows_)) panels_.at(*shows_)->OnBadges();
}
void UICon_Event::UpdateBadge() {
  for (size_t i = 0; i < Badge_InnerTab.size(); ++i)
    Badge_InnerTab[i].shown(BadgeManager_New::NeedEvent_Badge(Event(i)));
}

void UICon_Event::ClickExplain() {
  const std::string text = shows_ && hasTab(*shows_) ? panels_.at(*shows_)->GetExplain() : "";
  UIManager::ConfirmWin_Explain(text, "이벤트 설명", {});
}
