#include "features/mainscreen/older/PlayUIManager.h"

#include "core/Filming.h"
#include "core/Guild.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/ServerTime.h"
#include "data/events/TextData_AttendInfo.h"
#include "data/settings/TextData_Define.h"
#include "features/books/older/DogamUIContainer.h"
#include "features/cashshop/CashShopMessages.h"
#include "features/castle/older/CastleUIContainer.h"
#include "features/castle/older/CastleWarpUIContainer.h"
#include "features/chat/older/ChattingUIContainer.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/crafting/older/ItemMakeUIContainer.h"
#include "features/duels/older/KillingBookUIContainer.h"
#include "features/eightstones/older/EightStoneUIContainer.h"
#include "features/events/older/AttendUIContainer.h"
#include "features/events/older/EventUIContainer.h"
#include "features/exchange/older/ExchangeUIContainer.h"
#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/mainscreen/older/Gates.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/mainscreen/older/SmallPanels.h"
#include "features/quests/older/QuestUIContainer.h"
#include "features/rankings/older/RankUIContainer.h"
#include "features/relics/older/RelicUIContainer.h"
#include "features/settings/older/SettingUIContainer.h"
#include "features/skills/older/SkillUIContainer.h"
#include "features/status/older/OlderBuffs.h"
#include "startup/definitions/MapManage.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

// --- the gates

bool older::TutorialQuestCheck() {
  if (GameMain::mainQuest.iQuestIndex >= firstVillage) return true;
  toast("땅끝마을부터 이용 가능합니다.");
  return false;
}
bool older::LevelLimitUICheck(int level) {
  if (player::level() >= level) return true;
  toast(fmt::format("{}레벨부터 이용 가능합니다.", level));
  return false;
}
bool older::mainQuestReached(int quest) {
  const QuestData_Main& now = GameMain::mainQuest;
  if (now.iQuestIndex > quest || (now.iQuestIndex == quest && now.bProgress)) return true;
  toast("아직 열수없습니다.");
  return false;
}
bool older::worksOnThisMap() {
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const enum_MapType here = map ? map->MapType : enum_MapType::Normal;
  if (here == enum_MapType::QuizMap) return toast("퀴즈맵에서는 사용할 수 없는 기능입니다."), false;
  if (here == enum_MapType::TrainingCave) return toast("수련동굴에서는 사용할 수 없는 기능입니다."), false;
  return true;
}
bool older::exiled() {
  constexpr int placeOfExile = 103;
  return GameMain::MyMapIndex == placeOfExile;
}

// --- the screens

namespace {
template <class Window>
void open() {
  older::window<Window>().Open();
}
template <class Window>
void openAlone() {  // a small one that stands beside no other
  UIManager::AllUIClose(false);
  open<Window>();
}
template <class Window>
void toggle() {
  Window* const one = older::shown<Window>();
  one ? one->Close() : open<Window>();
}
template <enum_UICon key>
void openToday() {
  UIManager::AllUIClose(false);
  UIManager::UIOpen(key);
}
void toggleFriends() {
  constexpr auto friends = enum_UICon::UICon_Friend;
  UIManager::CheckUIActive(friends) ? UIManager::UIClose(friends) : openToday<friends>();
}
void openQuests() {
  if (older::exiled()) return toast("유배지에서는 퀘스트창을 열수 없습니다.");
  older::window<QuestUIContainer>().Open(QuestUIContainer::Main);
}

struct Gates {
  bool atHome = false;   // not on the server where all servers meet
  bool village = false;  // from the first village on
  int level = 0, quest = 0;
};
constexpr Gates atHome{.atHome = true}, village{.atHome = true, .village = true};
constexpr Gates villageAnd(int level) { return {.atHome = true, .village = true, .level = level}; }

struct Opener {
  const char* name;
  void (*open)();
  Gates gates = {};
};
constexpr Opener all[] = {
    {"InvenOpen",
     [] {
       if (auto* const skills = older::shown<SkillUIContainer>()) skills->Close();
       toggle<InvenUIContainer>();
     },
     {.quest = 3}},
    {"Equip_StatOpen", toggle<EquipStatUIContainer>, {.quest = 7}},
    {"SkillOpen", toggle<SkillUIContainer>, atHome},
    {"QuestOpen", openQuests, atHome},
    {"QuickSettingClick", openAlone<QuickSettingUIContainer>, {.quest = 12}},
    {"SettingUIOpen", open<SettingUIContainer>},
    {"BuffListOpen", openAlone<BuffListUIContainer>},
    {"ChatOpen", open<ChattingUIContainer>},
    {"FriendUIOpen", toggleFriends, atHome},
    {"MailUIOpen", openToday<enum_UICon::UICon_Mail>, village},
    {"ExchangeUIOpen", open<ExchangeUIContainer>, villageAnd(50)},
    {"GetCashShopInfo", [] { PlayUIManager::GetCashShopInfo(0); }},
    {"ItemMakeClick", open<ItemMakeUIContainer>, village},
    {"EightStoneUIOpen", open<EightStoneUIContainer>, atHome},
    {"SinSuUIOpen", [] { older::window<SinSuUIContainer>().Open(0); }, village},
    {"SinSuQuickUIOpen", openAlone<SinSuQuickUIContainer>},
    {"RelicUIOpen", open<RelicUIContainer>, village},
    {"DogamOpen", open<DogamUIContainer>, villageAnd(30)},
    {"KillingBookOpen", open<KillingBookUIContainer>, atHome},
    {"RankUIOpen", open<RankUIContainer>, atHome},
    {"DungeonUIOpen", openToday<enum_UICon::UICon_Dungeon>, villageAnd(100)},
    {"MunpaUIOpen", openToday<enum_UICon::UICon_Munpa>, villageAnd(100)},
    {"CastleOpen", open<CastleUIContainer>, village},
    {"CastleWarpOpen", PlayUIManager::CastleWarpOpen},
    {"EventUIOpen", open<EventUIContainer>, village},
    {"AttendUIOpen", PlayUIManager::AttendUIOpen, atHome},
    {"DangunClick", openAlone<QuickViewUIContainer>},
};
void press(const Opener& one) {
  if (one.open == open<CastleUIContainer> && !PlayUIManager::bCastleSystemOpen()) return tell("아직 준비중입니다.");
  if (one.gates.atHome && GameMain::WorldFuncNotAllowed(false)) return;
  if (one.gates.village && !older::TutorialQuestCheck()) return;
  if (one.gates.level > 0 && !older::LevelLimitUICheck(one.gates.level)) return;
  if (one.gates.quest > 0 && !older::mainQuestReached(one.gates.quest)) return;
  one.open();
}
}  // namespace

bool exchange::castleSystemOpen() { return PlayUIManager::bCastleSystemOpen(); }

std::vector<View::Operation> PlayUIManager::openers() {
  std::vector<Operation> operations;
  for (const auto& one : all) operations.push_back({one.name, [&one](ClickArg) { press(one); }});
  return operations;
}
bool PlayUIManager::bCastleSystemOpen() {
  return TextDataHolder::GetTextData_Define().find("bCastleSystemOpen") != nullptr;
}

// Who is allied with both sides can join neither.
void PlayUIManager::CastleWarpOpen() {
  if (GameMain::dic_Castle.empty()) return castle::whenKnown(CastleWarpOpen);
  const class_CastleInfo* const castle = GameMain::dic_Castle.find(castle::mainCastle);
  if (castle && player::guild().MunpaUnique != 0 &&
      castle::phaseOf(castle::mainCastle) >= enum_CastleState::ChallengeWait &&
      castle::isAlly(castle->m_MunpaSimpleInfo.uMUnique) &&
      castle::isAlly(castle->m_MunpaSimpleInfo_Challenge.uMUnique))
    return toast("공격과 방어 모두 동맹상태이므로 전쟁에 참여하실수 없습니다.");
  open<CastleWarpUIContainer>();
}
void PlayUIManager::ClickMainUIOn() {
  if (older::shown<MainUIContainer>()) return;
  GameMain::endFilming();
  older::window<MainUIContainer>().Open();
}
void PlayUIManager::GetCashShopInfo(int tab) {
  constexpr int leastLevel = 10;
  if (!GameMain::WorldFuncNotAllowed(false) && older::LevelLimitUICheck(leastLevel)) NetworkMain::GetCashShopInfo(tab);
}
void PlayUIManager::AttendUIOpen() {
  const TextData_AttendInfo& event = TextDataHolder::GetTextData_AttendInfo();
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  if (now < event.uTimestemp_Start || now > event.uTimestemp_End) return tell("출석 이벤트 기간이 아닙니다.");
  if (older::TutorialQuestCheck()) open<AttendUIContainer>();
}
