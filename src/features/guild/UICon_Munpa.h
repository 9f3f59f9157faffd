#pragma once
#include "engine/base/Listeners.h"
#include "features/guild/GuildMessages.h"
#include "ui/Helpers.h"
#include "ui/framework/TabPanel.h"

// A tab of the guild's screen. It shows the state, which the messages change; it never keeps any of it:
//   class MemberListCon : public GuildPanel { … void refresh() override; void askServer() override; };
//   GUILD_PANEL(MemberListCon, "MemberListCon")     // in the .cpp: the class, its node
class GuildPanel : public TabPanel {
 public:
  void fill() override { askServer(), refresh(); }
  virtual void askServer() {}  // the server for what it shows, each time the tab is chosen
  virtual void refresh() = 0;  // with the present state; also its windows that are open
  virtual void chosen(int tab) { Open(); }
};

struct GuildPanelDefinition {
  GuildPanelDefinition(const char* node, GuildPanel& (*add)(SceneObject& node));
};
#define GUILD_PANEL(Class, Node)                        \
  static const GuildPanelDefinition guildPanel_##Class{ \
      Node, [](SceneObject& node) -> GuildPanel& { return node.need<Class>(); }};

// The guild's screen: eight tabs for a member, four for who has no guild.
class UICon_Munpa : public UICon {
 public:
  UICon_Munpa();
  Widgets Text_MainTab{this, "Text_MainTab", 8}, Img_MainTabSelected{this, "Img_MainTabSelected", 8};
  WIDGETS(_obj_Badge_Parent_Accept_Join, _obj_Badge_Parent_Mission_Clear, _obj_Badge_Parent_Donation)
  CLICKS_EACH(8, ClickMainTab)

  void fill() override;
  void OnBadges() override { Update_Badge(); }
  void Update_Badge();
  void ClickMainTab(int tab);
  void UpdateMunpa();  // the tab anew, with fresh data
  void refresh();      // the same data; another set of tabs when the player has joined or left a guild
  void onBuilt() override;
  template <class T>
  T* panel() const {
    for (const auto& [node, one] : panels_)
      if (T* found = dynamic_cast<T*>(one.get())) return found;
    return nullptr;
  }

  bool attendanceAsked = false;  // since it was opened

 private:
  GuildPanel* current() const;
  void ClickTab(int tab);
  OrderedMap<std::string, Ref<GuildPanel>> panels_;
  Tabs tabs_{Text_MainTab, Img_MainTabSelected};
  bool member_ = false;
};

void redrawGuild();  // the state has changed: whatever of the guild's screen shows
namespace guild {
extern Listeners<> changed;  // the same for others
}
