#include "features/settings/SettingCon_Control.h"

#include "engine/services/Device.h"
#include "features/keys/KeyGuide.h"

#include "core/PlayerState.h"
#include "data/settings/TextData_Define.h"
#include "features/minimap/UICon_Minimap.h"
#include "features/saving/SaveModeCon.h"
#include "features/settings/UICon_Setting.h"
#include "startup/definitions/MapManage.h"
#include "ui/hud/HudPanel.h"
#include "ui/widgets/Sliders.h"

namespace {
constexpr int kinds = 6, bitsOfKind = 4;  // a switch, and its place in the three bits above
constexpr const char* kindNames[kinds] = {"나를 공격하는 무예인",    "나를 공격하는 몬스터",
                                          "적 문파의 무예인",        "임무 대상",
                                          "자동 탐색으로 찾은 상대", "먼저 공격하는 몬스터"};

SettingField wanted(int kind) { return {SettingArray::SettingBit_Control_BattleTargeting, bitsOfKind * kind}; }
SettingField placeOf(int kind) { return {SettingArray::SettingBit_Control_BattleTargeting, bitsOfKind * kind + 1, 3}; }
// All six as they are fought. Where a place stands twice, its kinds go there in turn.
std::vector<int> inOrder() {
  std::vector<int> all{0, 1, 2, 3, 4, 5};
  std::ranges::stable_sort(all, {}, [](int kind) { return int(placeOf(kind)); });
  for (int kind = 0; kind < kinds; ++kind) {
    std::erase(all, kind);
    all.insert(all.begin() + std::min(int(placeOf(kind)), kinds - 1), kind);
  }
  return all;
}

bool potionsWorkHere() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  if (!map || map->CheckCanUsePotion()) return true;
  toast("물약 사용 불가 지역입니다.");
  return false;
}
}  // namespace

// --- whom to fight first

void ListItem_Setting_Targeting::show(int place, int kind) {
  place_ = place, kind_ = kind;
  Text_Order = int(placeOf(kind)) + 1;  // places may stand twice until he moves one
  Text_Kind = kindNames[kind];
  const bool on = wanted(kind) != 0;
  Button_On.look(on ? "choice.on" : "choice");
  Button_Off.look(on ? "choice" : "choice.on");
  usable(Button_Up, place > 0);
  usable(Button_Down, place + 1 < kinds);
}
void ListItem_Setting_Targeting::ClickOnOff(int on) {
  wanted(kind_).set(uint32_t(on));
  Log::log("{}", GameMain::uSettings[size_t(Setting::words::battle)]);
}
void ListItem_Setting_Targeting::ClickUpDown(int up) { above<SettingCon_Control>(*this).move(place_, up ? -1 : 1); }

void SettingCon_Control::move(int place, int by) {
  const int to = place + by;
  if (to < 0 || to >= kinds) return;
  std::vector<int> all = inOrder();
  std::swap(all[size_t(place)], all[size_t(to)]);
  for (int i = 0; i < kinds; ++i) placeOf(all[size_t(i)]).set(uint32_t(i));
}

// --- the page

SettingCon_Control::SettingCon_Control()
    : SettingPanel(
          {{"Button_MannerMode", "ClickMannerMode", 2, Setting::MannerMode},
           {"Button_AutoBattleRange", "ClickAutoBattleRange", 4, Setting::AutoBattleRange},
           {"Button_AutoPK", "ClickAutoPK", 2, Setting::AutoPK},
           {"Button_VillageBuff", "ClickvVllageBuff", 2, Setting::VillageBuff},
           {"Button_HpPotionAutoUse", "ClickHpPotionAutoUse", 2, Setting::HpPotion},
           {"Button_MpPotionAutoUse", "ClickMpPotionAutoUse", 2, Setting::MpPotion, potionsWorkHere},
           {"Button_AutoSavingMode", "ClickAutoSavingMode", 4, Setting::AutoSaveMode},
           {"Button_SavingModeCancelWhenHit", "ClickSavingModeCancelWhenHit", 2, Setting::SaveModeCancelByPK},
           {"Button_JoystickUse", "ClickJoystickUse", 2, Setting::Joystick},
           {"Button_TouchMove", "ClickTouchMove", 2, Setting::TouchMove},
           {"Button_Hp_Bar_Show_Or_Hide", "Set_Character_HPBar", 2, Setting::CharacterHPBar},
           {"Button_Hide_Quest_Arrow", "Click_Hide_Quest_Arrow", 2, Setting::Hide_Quest_Arrow},
           {"Button_OtherPlayerSuho_Show", "Click_OtherPlayerSuho_Show", 2, Setting::OtherPlayersSuho},
           {"Button_SystemMsg", "ClickSystemMsg", 2, Setting::SystemMsg},
           {"Button_BroadCast_PickUpItem", "Click_Item_BroadCast_Hide_Name", 2, Setting::HidesNameInBroadcasts},
           {"Button_AutoPartyInvite_Reject", "Click_AutoPartyInvite_Reject", 3, Setting::PartyInvite_Reject},

           {"Button_AutoSearch", "ClickAutoSearch", 2, Setting::AutoSearch},
           {"Button_AutoSearchTerm", "ClickAutoSearchTerm", 4, Setting::AutoSearchTerm},
           {"Button_AutoBattleGet_NpcSearchRange", "ClickNPCSearchRange", 4, Setting::NPCSearchRange},
           {"Button_PCTargetSet", "ClickPCTargetSet", 2, Setting::SearchPlayers},
           {"Button_HigherNpcTargetSet", "ClickHigherNpcTargetSet", 2, Setting::SearchHigherNpcs},
           {"Button_NormalNpcTargetSet", "ClickNormalNpcTargetSet", 2, Setting::SearchNormalNpcs},

           {"Button_WeightLimit", "ClickWeightLimit", 5, Setting::WeightLimit},
           {"Button_ManualGet_GradeLimit", "ClickManualGet_GradeLimit", 3, Setting::ManualGet_GradeLimit},
           {"Button_AutoBattleGet_ItemPriority", "ClickAutoBattleGet_ItemPriority", 2,
            Setting::AutoBattleGet_ItemPriority},
           {"Button_AutoBattleGet_EquipItem_GradeLimit", "ClickAutoBattleGet_EquipItem_GradeLimit", 4,
            Setting::AutoBattleGet_EquipItem_GradeLimit},
           {"Button_AutoBattleGet_Potion", "ClickAutoBattleGet_Potion", 2, Setting::GetPotions},
           {"Button_AutoBattleGet_CraftingMaterial", "ClickAutoBattleGet_CraftingMaterial", 2, Setting::GetMaterials},
           {"Button_AutoBattleGet_UpgradeMaterial", "ClickAutoBattleGet_UpgradeMaterial", 2,
            Setting::GetUpgradeMaterials},
           {"Button_AutoBattleGet_ConsumItem", "ClickAutoBattleGet_ConsumItem", 2, Setting::GetOtherConsumables},
           {"Button_AutoBattleGet_EtcItem", "ClickAutoBattleGet_EtcItem", 2, Setting::GetOthers},
           {"Button_AutoBattleGet_DogamItem", "ClickAutoBattleGet_DogamItem", 2, Setting::AutoBattleGet_DogamItem}},
          {{"Check_PCTargetSet", "ClickPCTargetSet_CheckBox", 5, Setting::SearchPlayerKinds},
           {"Check_HigherNpcTargetSet", "ClickHigherNpcTargetSet_CheckBox", 3, Setting::SearchHigherNpcKinds},
           {"Check_NormalNpcTargetSet", "ClickNormalNpcTargetSet_CheckBox", 4, Setting::SearchNormalNpcKinds}},
          {{"Slider_HpPotion", "Text_HpPotion", Setting::HpPotionPercent},
           {"Slider_MpPotion", "Text_MpPotion", Setting::MpPotionPercent}}) {}

void SettingCon_Control::onBuilt() {
  SettingPanel::onBuilt();
  nameRanges();
  if (Services::get<Device>().facts().handheld) SubTab[4].hide();  // it has no keys
  Slider_HitAlarm_Reapeat_Time.range(1, 60, true);
  const auto label = [this](float time) {
    Text_HitAlarm_Reapeat_Time_Value = fmt::format("{}{}", std::lround(time), tr("SYSTEM.BASIC.TIME.MILI"));
  };
  Slider_HitAlarm_Reapeat_Time.onChange(label);
  Slider_HitAlarm_Reapeat_Time.object().need<SliderDragEnd>().EndDrag.add(
      [](float time) { Setting::HitAlarmSeconds.set(uint32_t(std::lround(time))); });
}

// How far each choice reaches is the operator's.
void SettingCon_Control::nameRanges() {
  const TextData_Define& defined = TextDataHolder::GetTextData_Define();
  const auto name = [this](const std::string& button, int value, const std::string& text) {
    for (Control* one : object().allBelow<Control>())
      if (one->object().name == button + std::to_string(value)) one->setText(text, false);
  };
  for (size_t i = 0; i < defined.List_AutoPlay_AreaValue.size() && i < 3; ++i)
    name("Button_AutoBattleRange", int(i) + 1, fmt::format("{}m", defined.List_AutoPlay_AreaValue[i]));
  for (size_t i = 0; i < defined.List_NPCSearch_AreaValue.size() && i < 4; ++i) {
    const int range = defined.List_NPCSearch_AreaValue[i];
    name("Button_AutoBattleGet_NpcSearchRange", int(i),
         range == 0 ? tr("UI.SETTING.SEARCH.RANGE_NONE") : fmt::format("{}M", range));
  }
  const std::vector<int>& map = defined.List_MiniMap_ShowAreaValue;
  for (size_t i = 0; i < Button_MiniMapRange.size(); ++i) {
    Button_MiniMapRange[i].shown(i < map.size());
    if (i < map.size()) Button_MiniMapRange[i] = fmt::format("{}m", map[i]);
  }
}

void SettingCon_Control::show() {
  SettingPanel::show();
  choose(Button_MiniMapRange, size_t(UICon_Minimap::range()));
  const int pause = std::clamp(int(Setting::HitAlarmSeconds), 0, 60);
  Slider_HitAlarm_Reapeat_Time.setQuietly(float(pause == 0 ? 5 : pause));
  Text_HitAlarm_Reapeat_Time_Value = fmt::format("{}{}", pause == 0 ? 5 : pause, tr("SYSTEM.BASIC.TIME.MILI"));
  const std::pair<const char*, bool> ways[] = {{"Vibration", Setting::HitAlarmVibration_Off == 0},
                                               {"Sound", Setting::HitAlarmSound_Off == 0}};
  for (size_t i = 0; i < std::size(ways); ++i) {
    const auto& [way, on] = ways[i];
    Button_HitAlarm_Reapeat[i].look(on ? "choice.on" : "choice");
    Text_HitAlarm_Reapeat[i] = tr(fmt::format("UI.SettingCon.Control.{}.{}", way, on ? "On" : "Off"));
  }
  if (const auto* guide = BaseScreenUI::panel<BaseScreenKeyGuide>())
    choose(Button_KeyGuideEnable, guide->GetKeyGuideEnable() ? 0 : 1);
  const std::vector<int> order = inOrder();
  for (int i = 0; i < kinds; ++i) Targets[size_t(i)].show(i, order[size_t(i)]);
}

void SettingCon_Control::ClickMiniMapRange(int setting) {
  UICon_Minimap::chooseRange(setting);
  if (auto* map = BaseScreenUI::panel<UICon_Minimap>()) map->UpdateScale();
  show();
}
void SettingCon_Control::ClickSaveMode() { UIManager::SetSaveMode(true); }
void SettingCon_Control::Click_HitAlarm_Vibration() {
  Setting::HitAlarmVibration_Off.set(Setting::HitAlarmVibration_Off == 0);
}
void SettingCon_Control::Click_HitAlarm_Sound() { Setting::HitAlarmSound_Off.set(Setting::HitAlarmSound_Off == 0); }
void SettingCon_Control::OnClickKeyGuideEnable(int button) {
  if (auto* guide = BaseScreenUI::panel<BaseScreenKeyGuide>()) guide->SetKeyGuideEnable(button == 0);
  show();
}
void SettingCon_Control::OnClickOpenKeySettingUI() { UIManager::UIOpen(enum_UICon::UICon_KeySetting); }
