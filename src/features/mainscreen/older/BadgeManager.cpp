#include "features/mainscreen/older/BadgeManager.h"

#include "features/relics/Tributes.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/badges/GrowthBadges.h"
#include "ui/framework/OlderWindows.h"

namespace {
using Icon = enum_MenuIcon_New;
template <Icon icon>
bool on() {
  return BadgeManager_New::isOn(icon);
}
struct Entry {
  const char* button;
  bool (*isNew)();
};
constexpr Entry entries[] = {
    {"ExchangeUIOpen", on<Icon::Exchange>},
    {"EightStoneUIOpen",
     [] { return !BadgeManager_New::Dic_EightStorn_Index.empty() || BadgeManager_New::_bisHasEightStornRedraw; }},
    {"FriendUIOpen", on<Icon::Friend>},
    {"MunpaUIOpen", on<Icon::Guild>},
    {"KillingBookOpen", on<Icon::PVPBook>},
    {"EventUIOpen", on<Icon::Event>},
    {"MailUIOpen", on<Icon::Mail>},
    {"DogamOpen", on<Icon::ItemDogam>},
    {"QuestOpen", on<Icon::Mission>},
    {"SinSuUIOpen", on<Icon::Pet>},
    {"RelicUIOpen", [] { return !relics::newTributes.empty(); }},
    {"InvenOpen", on<Icon::Inventory>},
    {"SkillOpen", on<Icon::Skill>},
    {"ChatOpen", on<Icon::Chat>},
    {"GetCashShopInfo", on<Icon::CashShop>},
};
}  // namespace

void BadgeManager::attach(SceneObject& menu, SceneObject& menuButton) {
  Image_Badge_Menu_Icon = older::badge(menuButton);
  for (const Entry& entry : entries) Image_Badge_InnerMenu_Icon.push_back(older::badge(*menu.descendant(entry.button)));
}
void BadgeManager::CheckMenuIcon() {
  bool any = false;
  for (size_t i = 0; i < Image_Badge_InnerMenu_Icon.size(); ++i) {
    const bool isNew = entries[i].isNew();
    Image_Badge_InnerMenu_Icon[i]->setActive(isNew);
    any |= isNew;
  }
  Image_Badge_Menu_Icon->setActive(any);
}
