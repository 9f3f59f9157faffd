#include "features/dungeons/screen/UICon_Dungeon.h"

#include "core/ServerTime.h"
#include "data/dungeons/TextData_BossRaidInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Scenes.h"
#include "features/dungeons/DungeonMessages.h"
#include "features/dungeons/Dungeons.h"
#include "features/dungeons/daily/DailyMessages.h"
#include "features/dungeons/screen/FloorWindow.h"
#include "features/dungeons/tower/TowerMessages.h"
#include "ui/dialogs/FeatureWindows.h"

SCREEN(UICon_Dungeon, UICon_Dungeon, Full, UIMiddle, 0)

namespace {
const TextData_SpecialDungeonInfo& table() { return TextDataHolder::GetTextData_SpecialDungeonInfo(); }
DungeonUITab tabOf(Enum_DungeonType type) {
  switch (type) {
    case Enum_DungeonType::Daily: return DungeonUITab::Boss;
    case Enum_DungeonType::Cooper: return DungeonUITab::Cooperate;
    case Enum_DungeonType::Lawnessless: return DungeonUITab::Lawnessless;
    case Enum_DungeonType::Event: return DungeonUITab::Event;
    case Enum_DungeonType::BossRaid: return DungeonUITab::BossRaid;
    case Enum_DungeonType::DPS: return DungeonUITab::DPS;
    default: return DungeonUITab::Special;
  }
}
}  // namespace

void dungeons::closeScreens() {
  for (FloorWindow* window : Scenes::all<FloorWindow>(false)) window->Close();
  if (auto* screen = shown<UICon_Dungeon>()) screen->Close();
}

// --- the screen

void UICon_Dungeon::fill() {
  _MainTab[size_t(int(DungeonUITab::Event))].shown(table().CheckEvent());
  Button_Party.shown(TextDataHolder::GetTextData_Define()._bActivePartyDungeon);
  Button_Cave.shown(!cave::floors().empty());
  if (Button_Guides.inLayout())
    Button_Guides.onClick([this] {
      constexpr int aboutDungeons = 5;
      OpenGuide("guides", aboutDungeons);
    });

  constexpr int newDay = 5;  // in Korea
  const auto local = table().GetDungeonLocalTime(newDay, 0).count();
  std::string time = fmt::format("{:02}{}", local / 3600 % 24, tr("UI.TEXT_HOUR_TIME"));
  if (const auto minutes = local / 60 % 60) time += fmt::format(" {:02}{}", minutes, tr("UI.TEXT_MIN"));
  _Text_Explanation = tr("UI.DUNGEON_RESET_TIME", {{"<RESET_TIME>", time}});
  ClickMainTab(int(DungeonUITab::Special));
}

void UICon_Dungeon::Close() {
  _Control_Dungeon_Party->control_CreatePartyDungeon->Close();
  UICon::Close();
}

UICon* UICon_Dungeon::panel(int tab) const {
  UICon* const panels[] = {Control_Dungeon_Special.get(),
                           _Control_Dungeon_Boss.get(),
                           nullptr,  // hunting grounds have none
                           Control_Dungeon_InfinityTower.get(),
                           _Control_Dungeon_Cooperate.get(),
                           _Control_Dungeon_Lawnessless.get(),
                           _Control_Dungeon_Event.get(),
                           _Control_Dungeon_BossRaid.get(),
                           _Control_Dungeon_DPS.get(),
                           _Control_Dungeon_Party.get(),
                           _Control_Dungeon_Daily.get(),
                           TrainingCaveCon.get()};
  return tab >= 0 && size_t(tab) < std::size(panels) ? panels[tab] : nullptr;
}
void UICon_Dungeon::ClickMainTab(int tab) {
  const int last = tabs_.picked();
  if (!tabs_.pick(tab)) return;
  if (tab != last) UIManager::closeAsides();
  for (int i = 0; i < int(_TabNameText.size()); ++i)
    if (UICon* one = panel(i)) one->object().hide();
  const auto which = DungeonUITab(tab);
  _Text_Explanation.shown(which == DungeonUITab::Special || which == DungeonUITab::Boss ||
                          which == DungeonUITab::Event);
  if (UICon* chosen = panel(tab)) chosen->Open();
}
void UICon_Dungeon::ClickBossArea() { UIManager::UIOpen(enum_UICon::UICon_BossArea_Develop); }
void UICon_Dungeon::showDungeon(int dungeon) {
  const auto* last = table().m_dic_SpecialDungeon_LastFloor.find(dungeon);
  if (!last) return;
  OpenedFromDogamIdx = dungeon;
  ClickMainTab(int(tabOf(Enum_DungeonType((*last)->iDungeon_Type))));
}
void UICon_Dungeon::UpdateSuho() {
  const auto ask = [](const auto& packet) {  // it isn't his wish: a cover would swallow his next tap
    NetworkMain::SendPacket(packet);
    UIManager::UILock_Hold(UILock::None);
  };
  switch (DungeonUITab(tabs_.picked())) {
    case DungeonUITab::Party:
    case DungeonUITab::Cave: return;
    case DungeonUITab::Daily: return ask(CP_DAILY_DUNGEON_INFO{});
    case DungeonUITab::Training: return ask(CP_INFINITYTOWER_INFO{});
    case DungeonUITab::BossRaid: return ask(CP_BOSS_RAID_INFO{});
    default: ask(CP_Dungeon_Info{});
  }
}

void UICon_Dungeon::GetDataResult() {
  if (auto* chosen = dynamic_cast<DungeonPanelBase*>(panel(tabs_.picked()))) chosen->GetDataResult();
}
void UICon_Dungeon::UpdateUI() {
  if (auto* chosen = dynamic_cast<DungeonPanelBase*>(panel(tabs_.picked()))) chosen->UpdateUI();
}

// --- its panels

void DungeonPanelBase::fill() {
  list();
  ask();
}
void DungeonPanelBase::ask() { NetworkMain::GetDungeonInfo(); }
void DungeonPanelBase::GetDataResult() {
  list();
  if (const int dungeon = std::exchange(above<UICon_Dungeon>(*this).OpenedFromDogamIdx, 0)) openInfo(dungeon);
}
void DungeonPanelBase::onFrame() {
  const uint32_t minute = GameMain::GetTImestampNowRealTime() / 60;
  if (std::exchange(minute_, minute) != minute) UpdateUI();
}
void DungeonPanelBase::openInfo(int dungeon) {
  UIManager::Confirm_DungeonInfo(dungeon, dungeons::difficultyOf("DungeonIndex", dungeon));
}

template <class Card>
void DungeonPanel<Card>::list() {
  constexpr Enum_DungeonType type = Card::its.type;
  listed_.clear();
  if (const auto* all = table().GetDungeonInfo(int(type)))
    for (const auto& [dungeon, floors] : *all) {
      const _TextData_SpecialDungeonInfo* first = floors->find(1);
      const bool opens = first && (first->iDungeon_Charging_Item != 0 || !first->listDungeon_dow.empty());
      if (opens || (first && type == Enum_DungeonType::DPS)) listed_.push_back(dungeon);
    }
  _infinitScroll_Horizontal.keep(listed_.size());
}
template <>
void DungeonPanel<ListItem_BossRaid>::list() {
  constexpr int raid = 1;  // the only one so far
  listed_.clear();
  if (TextDataHolder::GetTextData_BossRaidInfo().GetDungeonInfo(raid)) listed_.push_back(raid);
  _infinitScroll_Horizontal.keep(listed_.size());
}
void Control_Dungeon_BossRaid::ask() { NetworkMain::BossRaidInfo(); }
void Control_Dungeon_BossRaid::openInfo(int raid) {
  UIManager::Confirm_BossRaidInfo(raid, dungeons::difficultyOf("BossRaid", raid));
}
