#include "features/guild/UICon_Munpa.h"

#include "engine/scene/Follow.h"
#include "ui/badges/SocialBadges.h"
#include "world/objects/FieldObjectManage.h"

SCREEN(UICon_Munpa, UICon_Munpa, Full, UIMiddle, 0)

namespace {
struct Panel {
  const char* node;
  GuildPanel& (*add)(SceneObject& node);
};
std::vector<Panel>& definedPanels() {
  static std::vector<Panel> all;
  return all;
}

struct Face {  // of a tab; none: it isn't there
  const char *caption, *panel;
};
struct MainTab {
  Face member, stranger;
};
constexpr MainTab mainTabs[] = {
    {{"UI.Bangpa.Information", "MunpaInfoCon"}, {"UI.Bangpa.Recommend.Fame", "MunpaListCon"}},
    {{"UI.Bangpa.Bangpa.Rank", "MunpaListCon"}, {"UI.Bangpa.Bangpa.Rank", "MunpaListCon"}},
    {{"UI.Bangpa.User", "MemberListCon"}, {"UI.Bangpa.Application.List", "MunpaListCon"}},
    {{"UI.MUNPA.QUEST", "MunpaMissionCon"}, {"UI.Bangpa.Creat", "MunpaFoundationCon"}},
    {{"문파 비급", "MunpaBuffInfoCon"}, {}},
    {{"UI.MUNPA.MAIN_TAB.RAID", "MunpaRaidCon"}, {}},
    {{"UI.Bangpa.Approval.Management", "MunpaManageCon"}, {}},
    {{"UI.MUNPA.MAIN_TAB.DUNGEON", "MunpaDungeonCon"}, {}},
};
const Face& faceOf(int tab, bool member) {
  const MainTab& both = mainTabs[tab];
  return member ? both.member : both.stranger;
}
}  // namespace

GuildPanelDefinition::GuildPanelDefinition(const char* node, GuildPanel& (*add)(SceneObject& node)) {
  definedPanels().push_back({node, add});
}

UICon_Munpa::UICon_Munpa() {
  for (const Panel& one : definedPanels())
    declare({one.node,
             [this, one](SceneObject& node, bool) { panels_[one.node] = &one.add(node); },
             true,
             {},
             Declared::Takes});
}
void UICon_Munpa::onBuilt() {
  follow(*this, FieldObjectManage::changed, [this](const Clickable& one) {
    if (one.isMine() && member_ != guild::mine()) refresh();
  });
}

void UICon_Munpa::fill() {
  if (Button_Guides.inLayout())
    Button_Guides.onClick([this] {
      constexpr int aboutGuilds = 18;
      OpenGuide("guides", aboutGuilds);
    });
  attendanceAsked = false;
  const bool member = guild::mine();
  if (std::exchange(member_, member) != member)
    GameMain::dicRankMunpaData.clear();  // the guild that he has founded stands there too
  for (int tab = 0; tab < int(std::size(mainTabs)); ++tab) {
    const Face& face = faceOf(tab, member_);
    Text_MainTab[size_t(tab)].shown(face.panel);
    if (face.panel) Text_MainTab[size_t(tab)] = tr(face.caption);
  }
  ClickTab(0);
}

GuildPanel* UICon_Munpa::current() const {
  const int tab = tabs_.picked();
  const Face face = tab < 0 ? Face{} : faceOf(tab, member_);
  const Ref<GuildPanel>* panel = face.panel ? panels_.find(face.panel) : nullptr;
  return panel ? panel->get() : nullptr;
}
void UICon_Munpa::ClickMainTab(int tab) {
  if (tab == tabs_.picked()) return;
  UIManager::closeAsides();
  ClickTab(tab);
}
void UICon_Munpa::ClickTab(int tab) {
  if (!tabs_.pick(tab)) return;
  for (const auto& [node, panel] : panels_) panel->object().hide();
  if (GuildPanel* panel = current()) panel->chosen(tab);
  Update_Badge();
}
void UICon_Munpa::UpdateMunpa() {
  GameMain::dicRankMunpaData.clear();
  ClickTab(tabs_.picked());
}
void UICon_Munpa::refresh() {
  if (member_ != guild::mine()) return fill();
  for (const auto& [node, panel] : panels_)
    if (panel->activeSelf()) panel->refresh();  // the tab's, and the menu beside a member
  Update_Badge();
}
void UICon_Munpa::Update_Badge() {
  _obj_Badge_Parent_Accept_Join.shown(BadgeManager_New::_bBadge_Munpa_Request_Join);
  _obj_Badge_Parent_Mission_Clear.shown(BadgeManager_New::_bBadge_Munpa_Need_Mission);
  _obj_Badge_Parent_Donation.shown(BadgeManager_New::_bBadge_Munpa_Donation);
}

Listeners<> guild::changed;
void redrawGuild() {
  if (auto* screen = shown<UICon_Munpa>()) screen->refresh();
  guild::changed.tell();
}
