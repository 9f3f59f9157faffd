#pragma once
#include "features/events/Claims.h"
#include "ui/Helpers.h"
#include "ui/framework/TabPanel.h"

// A page of the event screen. It shows the records and claims what is due; the answer changes the records:
//   class AccessTimeCon : public EventPanel { … void showEvent(const EventData_1& event) override; };
//   EVENT_PANEL(AccessTimeCon, AccessTime)     // in the .cpp: the class, its kind of event
class EventPanel : public TabPanel {
 public:
  static constexpr bool isTimed = true;  // nothing is to be had outside its time
  enum_EventData kind = enum_EventData::Max;
  void fill() override;
  virtual void showEvent(const EventData_1& event) = 0;  // when its tab is chosen and whenever something has changed
  virtual std::string GetExplain() { return ""; }        // for the screen's question mark

 protected:
  void flash(Widget& cover);  // another board
};

// A window of a page's own. It goes when the page does, and what an item is goes whenever it comes or goes.
class EventPopUp : public UICon {
 public:
  void Open() override { UIManager::UIClose(enum_UICon::UICon_Item_Detail), UICon::Open(); }
  void Close() override { UIManager::UIClose(enum_UICon::UICon_Item_Detail), UICon::Close(); }
  void onDisabled() override { hide(); }
};

struct EventPanelDefinition {
  EventPanelDefinition(enum_EventData kind, bool isTimed, EventPanel& (*add)(SceneObject& node));
};
#define EVENT_PANEL(Class, Kind)                        \
  static const EventPanelDefinition eventPanel_##Class{ \
      enum_EventData::Kind, Class::isTimed, [](SceneObject& node) -> EventPanel& { return node.need<Class>(); }};

// A tab for each event that the server lists. There are many of them, and a player looks at a few: each page is made
// when it is first shown.
class UICon_Event : public UICon {
 public:
  static constexpr int kinds = int(enum_EventData::Max);
  UICon_Event();
  Widgets InnerTab{this, "InnerTab", kinds}, Img_SubTabSelected{this, "Img_SubTabSelected", kinds},
      Badge_InnerTab{this, "Badge_InnerTab", kinds}, Text_InnerTab{this, "Text_InnerTab", kinds};
  WIDGETS(SubTab, Text_NoEvent, Button_Explain)
  WIDGETS(AttendTab, Text_AttendTab, Img_AttendTabSelected, Badge_AttendTab, _Image_Dropdown)
  CLICKS(ClickExplain, ClickSubTab)
  CLICKS_EACH(kinds, ClickMainTab)

  void OpenBy(uint64_t unique, int index, bool escape) override;  // index: the tab
  void fill() override;
  void refresh();  // the records have changed
  void ClickMainTab(int kind);
  void ClickSubTab();  // to attendance; from there, its tabs fold and unfold
  void ClickExplain();
  void UpdateBadge();
  void OnBadges() override;  // each minute, too
  void OnItemsChanged() override;
  std::optional<enum_EventData> current() const { return shows_; }
  EventPanel* page() const { return shows_ ? panels_.at(*shows_).get() : nullptr; }

 private:
  bool runs(enum_EventData kind) const;
  void refuse(enum_EventData kind);
  void show(enum_EventData kind);
  void hidePages();
  void showTabs();
  OrderedMap<enum_EventData, Ref<SceneObject>> places_;
  OrderedMap<enum_EventData, Ref<EventPanel>> panels_;  // those that were shown
  Tabs tabs_{Text_InnerTab, Img_SubTabSelected};
  std::optional<enum_EventData> shows_;
  int wanted_ = -1;
  bool isFolded_ = false;
};

// For what only decorates: none while another page shows.
template <class Page>
Page* shownPage() {
  const auto* const screen = shown<UICon_Event>();
  return screen ? dynamic_cast<Page*>(screen->page()) : nullptr;
}
