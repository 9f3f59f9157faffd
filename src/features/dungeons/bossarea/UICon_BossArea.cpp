#include "features/dungeons/bossarea/UICon_BossArea.h"

#include <numbers>

#include "core/PlayerState.h"
#include "core/ScreenHooks.h"
#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "data/books/TextData_NPCBookInfo.h"
#include "data/dungeons/TextData_BossArea.h"
#include "data/items/TextData_DropListInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/services/Preferences.h"
#include "features/dungeons/bossarea/BossAreaMessages.h"
#include "features/dungeons/inside/DungeonOnMap.h"
#include "features/quests/Talks.h"
#include "features/warps/Warps.h"
#include "startup/definitions/MapManage.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/widgets/Buttons.h"
#include "world/effects/Effects.h"

SCREEN(UICon_BossArea_Develop, UICon_BossArea, Full, UIMiddle, 0)

namespace {
constexpr int group = 1;  // the only one so far
constexpr int levels = 3;

TextData_BossArea& table() { return TextDataHolder::GetTextData_BossArea(); }
const TextData_Define& define() { return TextDataHolder::GetTextData_Define(); }
const _TextData_BossArea* rowOf(int index) { return table().m_dicTextData_BossArea.find(index); }
const _TextData_NPCInfo_New* npcOf(const _TextData_BossArea* row) {
  return row ? TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(row->_i32BossIndex) : nullptr;
}
std::string nameOf(const _TextData_BossArea* row) {
  const auto* npc = npcOf(row);
  return npc ? npc->strNPC_Name : "";
}
const str_BossAreaeStartPointData* startPoint() { return table().m_dic_EachGroupStartPointData.find(group); }
Cell cellOf(TilePoint point) { return {point.x, point.y}; }
bool onBossMap() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  return map && map->MapType == enum_MapType::BossArea;
}
}  // namespace

void screen::updateBossMap() {
  if (auto* area = shown<UICon_BossArea>()) area->_BossArea_BossMap->showBosses();
}

// --- a boss on the map

bool BossArea_BossIcon::SetAsBossArea(int itsGroup, int local) {
  BossAreaInfo boss;
  const bool known = table().TryGetLiveBossAreaInfo(itsGroup, local, boss);
  const _TextData_BossArea* row = known ? rowOf(boss.i32StateIndex()) : nullptr;
  object().setActive(row);
  if (!row) return false;
  local_ = local;
  const std::string grade = TextDataHolder::GetTextData_ItemInfo().GetBackGround_SpriteString_Rank(row->_i32LocalGrade);
  if (_Image_GradeBg.spriteName() != grade) {
    _Image_GradeBg.sprite(grade);
    shineAs(row->_i32LocalGrade);
  }
  _Image_Text_BossName_BackGround.sprite(grade);
  _Text_BossName = nameOf(row);
  const bool dead = boss.i32RegenTime != 0;
  auto& light = Boss.object().need<ColorChange_UIElement_Graphicss>();
  dead ? light.BrightnesChange_WithOriginColor(0.5f, false) : light.Restore();
  _Container_Killer.shown(dead);
  stopCountdown(_Text_RespawnTime);
  if (!dead) return true;
  _Text_KillUser = std::string(boss.charName);
  _Text_Next_BossName = nameOf(rowOf(boss.i32NextIndex()));
  _Text_RespawnTime = "";
  if (boss.i32RegenTime <= GameMain::GetTImestampNowRealTime()) return true;
  countdown(
      _Text_RespawnTime, boss.i32RegenTime, [this] { above<UICon_BossArea>(*this)._BossArea_BossMap->askAgain(); },
      [](uint32_t left) { return left > 0 ? UIManager::GetTimeStr_Remain(left, false) : ""; });
  return true;
}
// The two highest grades.
void BossArea_BossIcon::shineAs(int grade) {
  constexpr int hero = 4, legend = 5;
  SceneObject& frame = _Image_GradeBg.object();
  if (const Ref<EffectEndEvent> before = frame.getBelow<EffectEndEvent>()) before->giveBack();
  if (grade != hero && grade != legend) return;
  GameMain::OutPoolEffect_UI(grade == hero ? "UI_EFF_Item_Class_Hero" : "UI_EFF_Item_Class_Legendary", frame);
}
void BossArea_BossIcon::OnClick() {
  Tween::stopAll(Boss.object());
  tween(Boss.object(), 0, 1, 0.2, [this](float t) {
    const float size = 1 + 0.12f * std::sin(t * std::numbers::pi_v<float>);
    Boss.object().localScale = {size, size, 1};
  });
  above<UICon_BossArea>(*this)._BossArea_BossMap->_bossAreaCon_BossData->SetBossData(group, local_);
}

// --- one of them

void BossAreaCon_BossData::onBuilt() {
  _infinitScroll.fill([this](ListItem_Item_S& cell, int i) {
    cell.SetItem(nullptr);
    cell.itemIcon->SetItemIcon(drops_[size_t(i)], false, 0);
  });
}
void BossAreaCon_BossData::SetBossData(int itsGroup, int local) {
  BossAreaInfo boss;
  const bool known = table().TryGetLiveBossAreaInfo(itsGroup, local, boss);
  const bool dead = boss.i32RegenTime != 0;  // then the next one counts
  const _TextData_BossArea* row = known ? rowOf(dead ? boss.i32NextIndex() : boss.i32StateIndex()) : nullptr;
  if (!row) return Close();
  if (!activeSelf()) Open();
  group_ = itsGroup;
  local_ = local;
  if (!SetNpcData(row->_i32BossIndex, dead)) return Close();
  _Text_Difficulty = tr("UI.Confirm.PartyDungeon.Difficulty") + " : " +
                     tr(fmt::format("UI.BossArea.BossInfo.Difficulty_{}", row->_i32LocalGrade));
  for (Widget* text : {&_Text_Difficulty, &_Text_From})
    UIManager::SetTextColor(dead ? enum_TextColor::Gray : enum_TextColor::White, *text);
  _Image_TextName_Background.sprite(
      TextDataHolder::GetTextData_ItemInfo().GetTextBackGround_SpriteString_Rank(row->_i32LocalGrade));
  stopCountdown(_Text_RespawnTime);
  _Text_RespawnTime = "";
  if (dead)
    countdown(_Text_RespawnTime, boss.i32RegenTime, {}, [](uint32_t left) {
      return left > 0 ? tr("SYSTEM.UI_MESSAGE.Estimated_Time_of_Appear",
                           {{"<Time>", "\n" + UIManager::GetTimeStr_Remain(left, false)}})
                      : "-";
    });
}
bool BossAreaCon_BossData::SetNpcData(int index, bool dead) {
  const auto* npc = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(index);
  if (!npc) return false;
  const Color light = dead ? Color{0.5f, 0.5f, 0.5f, 1} : colors::white;
  _Image_BossImage.sprite(npc->strIdle_Image);
  _Image_BossImage.color(light);
  _Text_Name = npc->strNPC_Name;
  _Text_Name.textColor(light);

  const TextData_NPCBookInfo& book = TextDataHolder::GetTextData_NPCBookInfo();
  const int* entry = book.m_dicTextData_NPCBookInfo_Mapping.find(index);
  const auto* page = entry ? book.m_dicTextData_NPCBookInfo.find(*entry) : nullptr;
  const auto* areas = TextDataHolder::GetTextData_QuestInfo().TapInfo.find(0);
  const bool named = page && areas && page->iNpcBook_Area >= 0 && size_t(page->iNpcBook_Area) < areas->size();
  _Text_From = named ? (*areas)[size_t(page->iNpcBook_Area)] + " " + tr("UI.MonsterBook.Explain.Boss") : "";

  drops_ = TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo.get(npc->iNPC_DropIndex);
  std::erase_if(drops_, [index](int item) {
    if (TextDataHolder::GetTextData_ItemInfo().find(item)) return false;
    Log::log(
        "BossAreaCon_BossData _ DropItemIndex Setting Error - NoneItemIndexData - i32NpcIndex : {} / ItemIndex : {}",
        index, item);
    return true;
  });
  _infinitScroll.count(drops_.size());
  return true;
}
void BossAreaCon_BossData::refresh() {
  if (activeSelf()) SetBossData(group_, local_);
}

// --- the map

void BossArea_BossMap::onBuilt() {
  for (Widget* marker : {&_Rect_Area_Town, &_Rect_MyPc_Heart}) marker->object().placement.pivot = {0.5f, 0.5f};
  for (Widget& marker : _Rect_Party_Heart) marker.object().placement.pivot = {0.5f, 0.5f};
  for (const Ref<BossArea_BossIcon>& icon : _BossArea_BossIcon) icon->object().placement.pivot = {0.5f, 0.7f};
}

void BossArea_BossMap::Open() {
  _bossAreaCon_BossData->Close();
  _Obj_WarpButton.hide();
  NetworkMain::BossArea_Request_UserState();
  request();
  const str_BossAreaeStartPointData* point = startPoint();
  picture_ = point ? MapPicture::of(point->_i32MapIndex, cellOf(point->_Vec2_StartPoint)) : MapPicture();
  const MapImageName* names = picture_.names();
  if (!names) {
    Log::error("BossArea_BossMap - Select_MapGroupIndex Error - {} / None Data GroupIndex Data", group);
    return above<UICon_BossArea>(*this).Close();
  }
  showMapPicture(_Image_WorldMap, names->WorldMap_Image_Name);
  picture_.pin(_Rect_Area_Town.object(), cellOf(point->_Vec2_StartPoint));
  choose(1);
  zoom_.set(1);
  showBosses();
  constexpr const char* seen = "PlayerPrefabsFirstCheckBit";
  if (Preferences::number(seen) == 0) OnClickTutorial();
}
void BossArea_BossMap::OnClickTutorial() {
  Preferences::set("PlayerPrefabsFirstCheckBit", 1);
  const std::vector<int>& talks = define()._List_i32_BossArea_Tutorial_TalkIndex;
  if (!talks.empty())  // it closes the screen
    talkThen(talks, [] { UIManager::UIOpen(enum_UICon::UICon_BossArea_Develop); });
}

// What comes hides the word that it is looked for; after a while nothing will.
void BossArea_BossMap::request() {
  constexpr double patience = 3;
  _Loading_BossData.show();
  callLater("loaded", patience, [this] { _Loading_BossData.hide(); });
  NetworkMain::BossArea_Request_GroupData(group, false);
}
void BossArea_BossMap::askAgain() {
  cancelCalls("again");
  callLater("again", 1, [this] { request(); });
}
void BossArea_BossMap::bossChanged(const BossAreaInfo& boss) {
  _Loading_BossData.hide();
  if (boss.i32GroupIndex == group) showBosses();
}
void BossArea_BossMap::showBosses() {
  const auto* locals = table().m_dicTextData_EachGroup_EachLocal_BossAreaIndex.find(group);
  const std::vector<int> all = locals ? locals->keys() : std::vector<int>{};
  for (size_t i = 0; i < _BossArea_BossIcon.size(); ++i) {
    BossArea_BossIcon& icon = _BossArea_BossIcon[i];
    BossAreaInfo boss;
    if (i >= all.size() || !icon.SetAsBossArea(group, all[i])) {
      icon.object().hide();
      continue;
    }
    table().TryGetLiveBossAreaInfo(group, all[i], boss);
    picture_.pin(icon.object(), cellOf(rowOf(boss.i32StateIndex())->_Vec2BossPos));
  }
  _bossAreaCon_BossData->refresh();
}

// --- who is where

void BossArea_BossMap::onFrame() {
  if (!picture_) return;
  Hint.shown(!_bossAreaCon_BossData->activeSelf());
  showPeople(picture_, _Rect_MyPc_Heart, _Rect_Party_Heart);
}
void BossArea_BossMap::OnClickStartPoint() { toastGood(tr("UI.BossArea.StartPoint_Click")); }

// --- near and far

void BossArea_BossMap::choose(int level) {
  level_ = std::clamp(level, 1, levels);
  for (size_t i = 0; i < _Image_ZomeBtn.size(); ++i)
    _Image_ZomeBtn[i].color(int(i) == level_ - 1 ? colors::yellow : colors::white);
}
void BossArea_BossMap::zoomTo(int level) {
  constexpr double glides = 0.5;
  choose(level);
  zoom_.glideTo(float(level_), glides);
}

// --- the way there

void BossArea_BossMap::showTicket() {
  const BossAreaUserData& ticket = table()._bossAreaUserData;
  _Obj_WarpButton.show();
  stopCountdown(_Text_WarpButton);
  const auto say = [this](const char* caption, const std::string& help, bool needsTicket = false) {
    _Text_WarpButton = tr(caption);
    _Text_WarpButton_Help = help;
    _Image_WarpButton_Block.shown(needsTicket);
  };
  const bool waits = ticket._ui32ReadyEndTime > GameMain::GetTImestampNowRealTime();
  _Image_WarpButton.dimmed(waits);
  if (waits) {
    _Text_WarpButton_Help = tr("UI.BossArea.UserState.WaitTime_Help");
    _Image_WarpButton_Block.hide();
    return countdown(
        _Text_WarpButton, ticket._ui32ReadyEndTime, [this] { showTicket(); },
        [](uint32_t left) { return UIManager::GetTimeStr_Remain_WithStr(left, false); });
  }
  if (onBossMap()) return say("UI.BossArea.UserState.Exit", tr("UI.BossArea.UserState.Exit_Help"));
  if (ticket._bHasTicket)
    return say("UI.BossArea.UserState.Warp",
               tr("SYSTEM.UI_MESSAGE.CAN_NOT_USE_HELTHPOTION_COLORED") + tr("UI.BossArea.UserState.Warp_Help"));
  say("UI.BossArea.UserState.BuyTicket", tr("UI.BossArea.UserState.Help_BuyTicket"), true);
}

void BossArea_BossMap::OnClick_Warp() {
  const BossAreaUserData& ticket = table()._bossAreaUserData;
  if (onBossMap()) return dungeons::leave();
  if (ticket._bHasTicket) {
    constexpr int tooEarly = 720;
    if (const int refusal = GameMain::TryWarp_ExceptionQuestWarpCheck({})) return GameMain::TryWarpErrorMsg(refusal);
    if (ticket._ui32ReadyEndTime > GameMain::GetTImestampNowRealTime())
      failed(tooEarly);
    else
      ask(*this, tr("UI.BossArea.EnterCheckMsg"), [] { NetworkMain::BossArea_Request_Enter(group); });
    return;
  }
  if (!table().bCheckBossAreaEnterCost(true)) return;
  const enum_CostType money = define()._CostType_BossArea_EnterCostType;
  UIManager::ConfirmWin_Cost(tr("SYSTEM.Money_SpendMoney"), define()._i32_BossArea_EnterCost,
                             tr("SYSTEM.BASIC.GET") + UIManager::GetName_Goods(money),
                             UIManager::GetValueOfPriceType(money), Asker(*this).hears([](bool yes) {
                               if (yes) NetworkMain::BossArea_Request_BuyTicket();
                             }),
                             tr("UI.Notification.Title"), money, enum_CostType::Coin);
}
