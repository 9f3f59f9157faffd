#include "features/events/UICon_Event.h"

#include "core/PlayerState.h"
#include "engine/base/Lists.h"
#include "engine/scene/Tween.h"
#include "engine/ui/ScrollView.h"
#include "features/events/older/AttendUIContainer.h"
#include "ui/badges/EventBadges.h"
#include "ui/badges/Hooks.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/HudPanel.h"

SCREEN(UICon_Event, UICon_Event, Full, UIMiddle, 0)

namespace {
using Event = enum_EventData;

bool isAttendance(Event kind) { return kind <= Event::SevenDaysAttend; }

struct Page {
  bool isTimed = true;
  EventPanel& (*add)(SceneObject& node) = nullptr;
};
std::map<Event, Page>& definedPages() {
  static std::map<Event, Page> all;
  return all;
}

bool showsPage(std::initializer_list<Event> kinds) {
  const auto* screen = shown<UICon_Event>();
  return screen && holds(kinds, screen->current());
}

const Attach prizesShow(
    badges::prizesShow, +[] {
      return showsPage({Event::Draw, Event::Exchange});
    });

// The marks on the menu need to know what runs before its screen was ever opened.
class AskedAtHome : public HudPanel {
  void OnWorldEntered() override {
    isDue_ = true;
    OnMapEntered();
  }
  void OnMapEntered() override {  // his first map may be where all servers meet
    if (!GameMain::IsWorldServer && std::exchange(isDue_, false)) NetworkMain::GetEventList();
  }
  bool isDue_ = false;
};
HUD_PANEL(AskedAtHome, "", 71)
}  // namespace

void badges::aNewDay() {  // other pages have one too: what it brings comes with the list
  if (AttendUIContainer* const card = older::held<AttendUIContainer>().get()) card->ChangeDay();
  auto* const screen = shown<UICon_Event>();
  if (!screen) return;
  screen->refresh();
  NetworkMain::GetEventList();
}

EventPanelDefinition::EventPanelDefinition(Event kind, bool isTimed, EventPanel& (*add)(SceneObject& node)) {
  definedPages()[kind] = {isTimed, add};
}

void EventPanel::fill() {
  if (const EventData_1* event = GameMain::dic_Event.find(kind)) showEvent(*event);
}

void EventPanel::flash(Widget& cover) {
  tween(cover.object(), 1, 0, 0.6, [&cover](float alpha) { cover.alpha(alpha); });
}

UICon_Event::UICon_Event() {
  for (const auto& [kind, page] : definedPages())
    declare({fmt::format("InnerEventCon{}", int(kind)),
             [this, kind = kind](SceneObject& node, bool) { places_[kind] = node; },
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
  isFolded_ = false;
  NetworkMain::GetEventList();
  refresh();
}

bool UICon_Event::runs(Event kind) const {
  const auto page = definedPages().find(kind);
  const EventData_1* const event = GameMain::dic_Event.find(kind);
  return page != definedPages().end() && event && (!page->second.isTimed || events::runs(*event));
}

// Its tab goes until the events are listed anew.
void UICon_Event::refuse(Event kind) {
  tell(tr("SYSTEM.ERROR.NotEventPeriod"));
  GameMain::dic_Event.erase(kind);
  shows_.reset();
}

void UICon_Event::refresh() {
  if (shows_ && !runs(*shows_)) refuse(*shows_);  // it has ended before the player's eyes
  int first = -1;
  for (int i = int(Event::Max); i-- > 0;)
    if (runs(Event(i))) first = i;
  Text_NoEvent.shown(first < 0);
  showTabs();
  if (shows_) return show(*shows_);
  hidePages();
  Button_Explain.hide();
  if (first < 0) return;
  const int wanted = std::exchange(wanted_, -1);
  const bool isOpen = wanted >= 0 && wanted < kinds && runs(Event(wanted));
  ClickMainTab(isOpen ? wanted : first);
  if (!isOpen) return;
  callLater("SubTab", 0.1, [this, wanted] {  // its tab may stand below the others
    SubTab.object().need<ScrollView>().setNormalizedPosition({0, 1 - float(wanted) / float(kinds - 1)});
  });
}

void UICon_Event::showTabs() {
  bool anybodyAttends = false;
  for (int i = 0; i < kinds; ++i) {
    const bool isListed = places_.contains(Event(i)) && GameMain::dic_Event.contains(Event(i));
    anybodyAttends |= isListed && isAttendance(Event(i));
    InnerTab[size_t(i)].shown(isListed && !(isFolded_ && isAttendance(Event(i))));
  }
  AttendTab.shown(anybodyAttends);
  const bool isChosen = isFolded_ && shows_ && isAttendance(*shows_);  // the page's own tab lies in it
  Img_AttendTabSelected.shown(isChosen);
  UIManager::SetTextColor(isChosen ? enum_TextColor::Yellow : enum_TextColor::Gray, Text_AttendTab);
  _Image_Dropdown.object().localRotation = Quat::euler({0, 0, isFolded_ ? 0.0f : 180.0f});
  UpdateBadge();
}
void UICon_Event::ClickSubTab() {
  const bool isHere = shows_ && isAttendance(*shows_);
  isFolded_ = isHere && !isFolded_;
  showTabs();
  for (int i = 0; !isHere && isAttendance(Event(i)); ++i)
    if (runs(Event(i))) return ClickMainTab(i);
}

void UICon_Event::ClickMainTab(int kind) {
  if (shows_ == Event(kind)) return;
  if (!runs(Event(kind))) {
    refuse(Event(kind));
    return refresh();
  }
  if (!tabs_.pick(kind)) return;
  shows_ = Event(kind);
  showTabs();
  hidePages();
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  show(Event(kind));
}

void UICon_Event::hidePages() {
  for (const auto& [kind, place] : places_) place->hide();
}

void UICon_Event::show(Event kind) {
  if (!panels_.contains(kind)) {
    EventPanel& fresh = definedPages().at(kind).add(*places_.at(kind));
    fresh.kind = kind;
    panels_[kind] = fresh;
  }
  EventPanel& panel = *panels_.at(kind);
  Button_Explain.shown(!panel.GetExplain().empty());
  panel.activeSelf() ? panel.fill() : panel.Open();
}

void UICon_Event::OnBadges() {
  UpdateBadge();
  if (!shows_) return;
  runs(*shows_) ? panels_.at(*shows_)->OnBadges() : refresh();
}
void UICon_Event::OnItemsChanged() {
  if (page()) page()->OnItemsChanged();
}
void UICon_Event::UpdateBadge() {
  bool isHidden = false;
  for (size_t i = 0; i < Badge_InnerTab.size(); ++i) {
    const bool isNew = BadgeManager_New::NeedEvent_Badge(Event(i));
    Badge_InnerTab[i].shown(isNew);
    isHidden |= isNew && isFolded_ && isAttendance(Event(i));
  }
  Badge_AttendTab.shown(isHidden);
}

void UICon_Event::ClickExplain() {
  if (shows_) UIManager::ConfirmWin_Explain(panels_.at(*shows_)->GetExplain(), "이벤트 설명", {});
}
