// What each button of the older menu opens, and from when on.
#include "core/Quests.h"
#include "engine/ui/Taps.h"
#include "features/books/older/DogamUIContainer.h"
#include "features/cashshop/older/CashShopUIContainer.h"
#include "features/castle/older/CastleUIContainer.h"
#include "features/chat/older/ChattingUIContainer.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/crafting/older/ItemMakeUIContainer.h"
#include "features/duels/older/KillingBookUIContainer.h"
#include "features/eightstones/older/EightStoneUIContainer.h"
#include "features/events/older/EventUIContainer.h"
#include "features/events/older/SeasonPassCon.h"
#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/mainscreen/older/BadgeManager.h"
#include "features/mainscreen/older/Gates.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "features/mainscreen/older/SmallPanels.h"
#include "features/quests/older/QuestUIContainer.h"
#include "features/rankings/older/RankUIContainer.h"
#include "features/relics/older/RelicUIContainer.h"
#include "features/settings/older/SettingUIContainer.h"
#include "features/skills/older/SkillUIContainer.h"
#include "features/status/older/OlderBuffs.h"
#include "ui/framework/Gates.h"
#include "ui/framework/OlderWindows.h"

namespace {
template <class Window>
void open() {
  older::window<Window>().Open();
}
template <class Window>
void toggle() {
  Window* const one = older::shown<Window>();
  one ? one->Close() : open<Window>();
  if (const Ref<SceneObject> button = Taps::lastButton()) Taps::comesUp(*button);  // a second tap would undo it
}
template <enum_UICon key>
void openToday() {
  UIManager::UIOpen(key);
}
void toggleBag() {
  if (auto* const skills = older::shown<SkillUIContainer>()) skills->Close();
  toggle<InvenUIContainer>();
}
void toggleSkills() {
  if (auto* const bag = older::shown<InvenUIContainer>()) bag->Close();
  toggle<SkillUIContainer>();
}
void openShop() {
  if (!UIManager::refusesHidden(enum_UICon::UICon_CashShop)) open<CashShopUIContainer>();
}

struct Gates {
  ServerControl control = ServerControl::NetworkLoadOff;  // none that is closed anywhere
  bool village = false;                                   // from the first village on
  int level = 0, quest = 0;
  bool beside = false;  // others stay open, unless it covers them
};
constexpr Gates beside{.beside = true};
constexpr Gates at(ServerControl control) { return {.control = control}; }
constexpr Gates village(ServerControl control, int level = 0) {
  return {.control = control, .village = true, .level = level};
}

struct Opener {
  const char* name;
  void (*open)();
  Gates gates = {};
};
using enum ServerControl;
constexpr Opener all[] = {
    {"InvenOpen", toggleBag, {.quest = 3, .beside = true}},
    {"Equip_StatOpen", toggle<EquipStatUIContainer>, {.quest = 7, .beside = true}},
    {"SkillOpen", toggleSkills, {.control = Skill, .beside = true}},
    {"QuestOpen", [] { older::window<QuestUIContainer>().Open(QuestUIContainer::Main); }, at(Quest)},
    {"MissionOpen", [] { older::window<QuestUIContainer>().Open(QuestUIContainer::Mission); }, at(Quest)},
    {"QuickSettingClick", open<QuickSettingUIContainer>, {.quest = 12}},
    {"SettingUIOpen", open<SettingUIContainer>},
    {"BuffListOpen", open<BuffListUIContainer>},
    {"ChatOpen", open<ChattingUIContainer>, beside},
    {"FriendUIOpen", openToday<enum_UICon::UICon_Friend>, at(Friend)},
    {"MailUIOpen", openToday<enum_UICon::UICon_Mail>, village(Mail)},
    {"ExchangeUIOpen", [] { PlayUIManager::ExchangeUIOpen(""); }, beside},
    {"GetCashShopInfo", [] { PlayUIManager::GetCashShopInfo(0); }, beside},
    {"OpenCashShopUI", openShop, {.control = CashShop, .level = older::shopLevel, .beside = true}},
    {"ItemMakeClick", open<ItemMakeUIContainer>, village(ItemMake)},
    {"EightStoneUIOpen", open<EightStoneUIContainer>, at(EightStone)},
    {"SinSuUIOpen", [] { older::window<SinSuUIContainer>().Open(0); }, village(SinSu)},
    {"SinSuQuickUIOpen", open<SinSuQuickUIContainer>},
    {"RelicUIOpen", open<RelicUIContainer>, village(Relic)},
    {"DogamOpen", open<DogamUIContainer>, village(Dogam, 30)},
    {"KillingBookOpen", open<KillingBookUIContainer>, at(KillingBook)},
    {"RankUIOpen", open<RankUIContainer>, at(Rank)},
    {"DungeonUIOpen", openToday<enum_UICon::UICon_Dungeon>, village(Dungeon, 100)},
    {"MunpaUIOpen", openToday<enum_UICon::UICon_Munpa>, village(Munpa, 100)},
    {"CastleOpen", open<CastleUIContainer>, village(Castle)},
    {"CastleWarpOpen", PlayUIManager::CastleWarpOpen, beside},
    {"EventUIOpen", open<EventUIContainer>, village(Event)},
    {"SeasonPassOpen", open<SeasonPassCon>, village(Event)},
    {"AttendUIOpen", PlayUIManager::AttendUIOpen, at(Attend)},
    {"DangunClick", open<QuickViewUIContainer>},
    {"Zoom", PlayUIManager::Zoom, beside},
    {"Logout", PlayUIManager::Logout, beside},
};

// Whoever is refused finds all other windows closed, too, unless his story or an operator's switch forbids it.
void press(const Opener& one) {
  const std::string_view name = one.name;
  const Gates& gates = one.gates;
  if (name == "CastleOpen" && !PlayUIManager::bCastleSystemOpen())
    return older::refuse("아직 준비중입니다.", "ComingSoon_ConfirmRecive");
  if (name == "QuestOpen" && older::exiled()) return toast("유배지에서는 퀘스트창을 열수 없습니다.");
  if (name == "FriendUIOpen" && UIManager::CheckUIActive(enum_UICon::UICon_Friend))
    return UIManager::UIClose(enum_UICon::UICon_Friend);
  const bool closes = name == "Equip_StatOpen" && older::shown<EquipStatUIContainer>();
  const char* const notYet = name == "InvenOpen" ? "아직 열수 없습니다." : "아직 열수없습니다.";
  if (gates.quest > 0 && !closes && !older::mainQuestReached(gates.quest, notYet)) return;
  if (!gates.beside) PlayUIManager::AllUIOff();
  if (older::ServerControl_Under_Maintenance(gates.control)) return;
  if (gates.village && !older::TutorialQuestCheck()) return;
  if (gates.level > 0 && !older::LevelLimitUICheck(gates.level)) return;
  if (name == "DungeonUIOpen" || name == "RelicUIOpen") BadgeManager::seen(name);  // the others tell it themselves
  one.open();
}
}  // namespace

std::vector<View::Operation> PlayUIManager::openers() {
  std::vector<Operation> operations;
  for (const auto& one : all) operations.push_back({one.name, [&one](ClickArg) { press(one); }});
  return operations;
}
void PlayUIManager::Click(std::string_view opener) {
  for (const auto& one : all)
    if (opener == one.name) press(one);
}
