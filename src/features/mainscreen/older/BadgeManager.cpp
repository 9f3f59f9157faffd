#include "features/mainscreen/older/BadgeManager.h"

#include "core/Guild.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "data/shop/TextData_CashShop.h"
#include "features/death/older/RestoreUIContainer.h"
#include "features/exchange/older/ExchangeUIContainer.h"
#include "features/quests/missions/Missions.h"
#include "features/relics/Tributes.h"
#include "features/relics/older/RelicRegistCon.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/badges/EventBadges.h"
#include "ui/badges/GrowthBadges.h"
#include "ui/badges/Hooks.h"
#include "ui/badges/QuestBadges.h"
#include "ui/framework/OlderWindows.h"

namespace {
using Icon = enum_MenuIcon_New;
using BadgeManager_New::waits;

// Events and notices are new to every character.
using Buttons = std::set<std::string, std::less<>>;
State<Buttons> news = starts(Buttons{"EventUIOpen", "ClickMenuNotice"});

template <Icon icon>
bool on() {
  return BadgeManager_New::isOn(icon);
}
bool none() { return false; }  // only what was told
bool guildMissionDone() {
  const auto done = [](const auto& one) { return one.second._bClear && !one.second._bReward; };
  return std::any_of(GameMain::dicQuest_Munpa_New.begin(), GameMain::dicQuest_Munpa_New.end(), done);
}
bool offerEnded() {  // was sold, or found nobody in time
  const auto* const market = older::held<ExchangeUIContainer>().get();
  return market && market->someEnded();
}

struct Entry {
  const char* button;
  bool (*isNew)();
  bool inMenu = true;
};
constexpr Entry entries[] = {
    {"ExchangeUIOpen", [] { return on<Icon::Exchange>() || offerEnded(); }},
    {"EightStoneUIOpen",
     [] { return !BadgeManager_New::Dic_EightStorn_Index.empty() || BadgeManager_New::_bisHasEightStornRedraw; }},
    {"FriendUIOpen", on<Icon::Friend>},
    {"MunpaUIOpen", [] { return on<Icon::Guild>() || guildMissionDone(); }},
    {"DungeonUIOpen", none},
    {"KillingBookOpen", on<Icon::PVPBook>},
    {"AttendUIOpen", none},
    {"EventUIOpen", [] { return BadgeManager_New::NeedEvent_Badge(enum_EventData::AccessTime); }},
    {"MailUIOpen", on<Icon::Mail>},
    {"DogamOpen", on<Icon::ItemDogam>},
    {"MissionOpen", missions::anyToClaim},
    {"ClickMenuNotice", none},
    {"SinSuUIOpen", on<Icon::Pet>},
    {"CastleOpen", none},  // mercenaries
    {"RelicUIOpen", [] { return !relics::newTributes.empty(); }},
    {"QuestOpen",
     [] { return waits(QuestType_New::Main) || waits(QuestType_New::Sub) || waits(QuestType_New::Region); }, false},
    {"InvenOpen", on<Icon::Inventory>, false},
    {"SkillOpen", on<Icon::Skill>, false},
    {"ChatOpen", on<Icon::Chat>, false},
    {"Button_Cash",  // what he has bought may wait in its storage
     [] { return on<Icon::CashShop>() || !TextDataHolder::GetTextData_CashShop().StorageData_Empty(); }, false},
    {"Button_RestoreBtn", [] { return GameMain::restore || RestoreUIContainer::newItems(); }, false},
};
}  // namespace

void BadgeManager::attach(SceneObject& screen) {
  Image_Badge_Menu_Icon = older::badge(*screen.descendant("MenuClick"));
  for (const Entry& entry : entries) badges_.push_back(older::badge(*screen.descendant(entry.button)));
}
void BadgeManager::CheckMenuIcon() {
  bool any = false;
  for (size_t i = 0; i < badges_.size(); ++i) {
    const bool isNew = isTold(entries[i].button) || entries[i].isNew();
    badges_[i]->setActive(isNew);
    any |= isNew && entries[i].inMenu;
  }
  Image_Badge_Menu_Icon->setActive(any);
}
bool BadgeManager::isTold(std::string_view button) { return news.contains(button); }
void BadgeManager::Every10SecondsBadgeCheck() { told("RelicUIOpen", RelicRegistCon::isNew()); }
void BadgeManager::told(std::string_view button, bool on) {
  on ? void(news.insert(std::string(button))) : void(news.erase(std::string(button)));
}

void badges::olderNews(int type) {
  constexpr int dungeons = 8, mercenaries = 9, mercenariesSeen = 10;
  if (type == dungeons) BadgeManager::told("DungeonUIOpen", true);
  if (type == mercenaries || type == mercenariesSeen) BadgeManager::told("CastleOpen", type == mercenaries);
}
void badges::olderStart(bool attendance, bool mercenaries) {
  BadgeManager::told("AttendUIOpen", attendance);
  BadgeManager::told("CastleOpen", mercenaries);
}
