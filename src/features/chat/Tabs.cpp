#include "features/chat/Tabs.h"

#include "core/Party.h"
#include "core/Texts.h"
#include "engine/services/Preferences.h"
#include "features/chat/Lines.h"
#include "ui/badges/Hooks.h"

namespace {
using Tab = enum_ChatSetting;
using C = enum_ChatType;

struct Row {
  Tab tab;
  const char* title;
  ChatSetting filter;
};
const std::vector<Row>& rows() {
  static const std::vector<Row> all = {
      {Tab::All, "UI.CHAT.MAIN.TAB.1", ChatSetting()},
      {Tab::Normal, "UI.CHAT.MAIN.TAB.6", ChatSetting({C::Normal, C::Monkey, C::Notice_ManageMent})},
      {Tab::Guild, "UI.CHAT.MAIN.TAB.7", ChatSetting({C::Guild, C::Notice_ManageMent})},
      {Tab::Party, "UI.CHAT.MAIN.TAB.5", ChatSetting({C::Party, C::Notice_ManageMent})},
      {Tab::Whisper, "UI.CHAT.MAIN.TAB.4", ChatSetting({C::Whisper, C::Notice_ManageMent})},
      {Tab::Server, "UI.CHAT.MAIN.TAB.3", ChatSetting({C::Server, C::Notice_ManageMent})},
      {Tab::Local, "UI.CHAT.MAIN.TAB.11", ChatSetting({C::Local, C::Notice_ManageMent})},
      {Tab::World, "UI.CHAT.MAIN.TAB.2", ChatSetting({C::World, C::Notice_ManageMent})},
      {Tab::System, "SYSTEM.CHAT_SYSTEM", ChatSetting({C::System, C::BroadCast, C::Notice_ManageMent})}};
  return all;
}
const Row& rowOf(Tab tab) {
  const auto row = std::find_if(rows().begin(), rows().end(), [tab](const Row& one) { return one.tab == tab; });
  return row == rows().end() ? rows().front() : *row;
}

struct Remembered {
  bool read = false;
  Tab tab = Tab::All;
  std::array<CustumChatSetting, 3> custom;
};
State<Remembered> remembered = freshPerRun;

std::string keyOfCustom(size_t slot) { return fmt::format("ChatTypeCheck_{}", slot + 1); }
Remembered& settings() {
  if (std::exchange(remembered.read, true)) return remembered;
  remembered.tab = Tab(Preferences::number("LastChatSettingEnumName", int(Tab::All)));
  for (size_t slot = 0; slot < remembered.custom.size(); ++slot) {
    CustumChatSetting& one = remembered.custom[slot];
    one._i32CustumNum = int(slot);
    one.Clear();
    if (!Preferences::has(keyOfCustom(slot))) continue;
    if (const auto kept = CustumChatSetting::FromJson(Preferences::text(keyOfCustom(slot)))) one.CopySetting(&*kept);
  }
  return remembered;
}
}  // namespace

Tab chat::tabAt(size_t place) {
  return place < rows().size() ? rows()[place].tab : Tab(int(Tab::Custum1) + int(place - rows().size()));
}
CustumChatSetting* chat::customTab(Tab tab) {
  const int slot = int(tab) - int(Tab::Custum1);
  return slot >= 0 && slot < 3 ? &settings().custom[size_t(slot)] : nullptr;
}
std::string chat::titleOf(Tab tab) {
  const CustumChatSetting* custom = customTab(tab);
  return custom ? custom->_strName : tr(rowOf(tab).title);
}
const ChatSetting& chat::filterOf(Tab tab) {
  const CustumChatSetting* custom = customTab(tab);
  return custom ? *custom : rowOf(tab).filter;
}
void chat::saveCustomTabs() {
  for (size_t slot = 0; slot < 3; ++slot) Preferences::set(keyOfCustom(slot), settings().custom[slot].ToJson());
}

bool chat::canBeRead(Tab tab) {
  if (const CustumChatSetting* custom = customTab(tab)) return custom->_bIsOn;
  return tab == Tab::Party ? inParty() : tab == Tab::Guild ? inGuild() : true;
}
Tab chat::chosenTab() { return canBeRead(settings().tab) ? settings().tab : Tab::All; }
void chat::chooseTab(Tab tab) {
  settings().tab = tab;
  Preferences::set("LastChatSetting", filterOf(tab).ToJson());
  Preferences::set("LastChatSettingEnumName", int(tab));
  UIManager::SetShowChatData(true);
}
bool chat::shows(C channel) {
  const bool* on = filterOf(chosenTab()).Dic_ChatType_Onoff.find(channel);
  return on && *on;
}
bool badges::chatTabShows(int type) { return chat::shows(C(type)); }

bool chat::inParty() { return party::PartyState != PartyState::None; }
bool chat::inGuild() {
  const auto guild = badges::munpaInfo();
  return guild && guild->MunpaUnique != 0;
}
