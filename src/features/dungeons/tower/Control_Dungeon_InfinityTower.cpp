#include "features/dungeons/tower/Control_Dungeon_InfinityTower.h"

#include "core/PlayData.h"
#include "core/Player.h"
#include "data/dungeons/TextData_InfinityTower.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Follow.h"
#include "features/dungeons/Dungeons.h"
#include "features/dungeons/tower/TowerMessages.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/Reward.h"

namespace {
using Row = _TextData_InfinityTower;
const TextData_InfinityTower& table() { return TextDataHolder::GetTextData_InfinityTower(); }

bool grown(const Row& floor) { return player::level() >= floor.i32RecommnedMyungHo; }
Reward rewardOf(const std::vector<std::string>& ids, const std::vector<std::string>& counts,
                const std::array<bool, 4>& bound, size_t i, int times = 1) {
  const int item = i < ids.size() ? std::atoi(ids[i].c_str()) : 0;
  const int count = i < counts.size() ? std::atoi(counts[i].c_str()) : 0;
  if (item && !TextDataHolder::GetTextData_ItemInfo().find(item))
    Log::log("ItemInfo 텍스트 데이터에 존재하지 않는 아이템 인덱스 : {}", item);
  return item ? Reward::item(item, int64_t(count) * times, i < bound.size() && bound[i]) : Reward{};
}
bool entriesLeft() {
  if (GameMain::icurrent_Count > 0) return true;
  toast(tr("UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR"));
  return false;
}
}  // namespace

// --- the floors

void Control_Dungeon_InfinityTower::onBuilt() {
  infinitScroll.fill([this](ListItem_InfinityTower& row, int i) { row.SetData(*floors_[size_t(i)]); });
  follow(*this, PlayData::levelChanged, [this] { infinitScroll.refresh(); });
}
void Control_Dungeon_InfinityTower::fill() {
  uICon_InfinityTower_Skip->Close();
  control_TowerInfo->object().hide();
  infinitScroll.count(0);
  NetworkMain::SetTowerInfo();
}
void Control_Dungeon_InfinityTower::showTower(bool mine) {
  floors_.clear();
  for (const auto& [number, floor] : table().dic_InfinityTower) floors_.push_back(&floor);
  if (floors_.empty()) return;
  infinitScroll.keep(floors_.size());
  infinitScroll.refresh();
  const auto chosen = infinitScroll.chosen();
  SelectFloor(mine || !chosen ? int(GameMain::icur_Floor) : int(*chosen));
  const auto his = std::ranges::find(floors_, int(*infinitScroll.chosen()), &Row::i32Floor);
  if (!mine) return;
  infinitScroll->Go_ScrollView_Align_For_WantDataCount(int(his - floors_.begin()));
  control_TowerInfo->ClickTab(0);
}
void Control_Dungeon_InfinityTower::SelectFloor(int floor) {
  const int last = floors_.back()->i32Floor;
  const Row* row = table().dic_InfinityTower.find(std::min(floor, last));
  if (!row) {
    Log::log("dic_InfinityTower 에 존재하지 않는 Key : {}", floor);
    row = floors_.front();
  }
  infinitScroll.choose(row->i32Floor);
  control_TowerInfo->object().show();
  control_TowerInfo->SetInfo(*row);
}

void ListItem_InfinityTower::SetData(const Row& floor) {
  const int number = floor.i32Floor;
  DataKey = number;
  text_Floor = number;
  const bool open = number <= GameMain::icur_Floor && grown(floor);
  _Text_State = open ? "도전 가능" : "도전 불가";
  dungeons::colored(_Text_State, open);
  image_Floor.look(!open ? "orb" : number == GameMain::icur_Floor ? "hud.on" : "hud.level");
  _LockObject.shown(!grown(floor));
  _NextLine.shown(number != GameMain::imax_Floor);
}
void ListItem_InfinityTower::ClickListItem() { above<Control_Dungeon_InfinityTower>(*this).SelectFloor(int(DataKey)); }

// --- one of them

void ListItem_InfinityTower_NPCInfo::SetListItem(const std::string& strImg, const std::string& strName, int iGrade) {
  constexpr int common = 1, boss = 5;
  Image_NPC.sprite(strImg);
  Text_NPC = strName;
  Image_Kind.color(iGrade == boss ? Color{1, 0.36f, 0.2f, 1} : colors::white);
  Image_Kind.shown(iGrade == common || iGrade == boss);
  Text_Kind = tr(iGrade == boss ? "UI.NPCBOOK.Grade.2" : "UI.NPCBOOK.Grade.1");
}

void Control_TowerInfo::onBuilt() {
  List_NPC.fill([this](ListItem_InfinityTower_NPCInfo& row, int i) {
    const _TextData_NPCInfo_New& npc = *waiting_[size_t(i)];
    row.SetListItem(npc.strIdle_Image, npc.strNPC_Name, npc.iNPC_Type);
  });
  follow(*this, PlayData::levelChanged, [this] { showWayIn(); });
}
void Control_TowerInfo::SetInfo(const Row& floor) {
  const auto& kinds = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New;
  floor_ = &floor;
  _TextExp[0] = grouped(floor.i64FirstClearEXP);
  _TextExp[1] = grouped(floor.i64AgainClearEXP);
  _Text_Level = floor.i32RecommnedMyungHo;
  _Text_Level.object().parent()->setActive(floor.i32RecommnedMyungHo > 0);
  waiting_.clear();
  for (const std::string& index : floor.strNPCID)
    if (const auto* npc = kinds.find(std::atoi(index.c_str()))) waiting_.push_back(npc);
  _Text_Target = waiting_.empty() ? "" : waiting_[0]->strNPC_Name;
  List_NPC.count(waiting_.size());
  for (size_t i = 0; i < _Arr_First_Reward.size(); ++i) {
    ui::showReward(_Arr_First_Reward[i],
                   rewardOf(floor.strFirstRewardID, floor.strFirstRewardCount, floor.strFirstRewardBoundType, i));
    ui::showReward(_Arr_Again_Reward[i],
                   rewardOf(floor.strAgainRewardID, floor.strAgainRewardCount, floor.strAgainRewardBoundType, i));
  }
  showWayIn();
}
void Control_TowerInfo::showWayIn() {
  const int entries = GameMain::icurrent_Count, most = TextDataHolder::GetTextData_Define()._i32InfTower_MaxEnterCount;
  const auto counted = [&](const char* text) {
    return tr(text, {{"{0}", std::to_string(entries)}, {"{1}", std::to_string(most)}});
  };
  Text_Count_Go = counted("UICon_InfinityTower_Enter_Count");
  Text_Count_Subdue = counted("UICon_InfinityTower_Subdue_Count");
  const int number = floor_->i32Floor, mine = GameMain::icur_Floor;
  const bool climbed = number < mine || (number == mine && grown(*floor_) && GameMain::bclear_MaxFloor);
  Btn_Subdue.shown(climbed);
  Btn_Subdue.dimmed(entries < 1);  // a tap says why
  Btn_Move.shown(!climbed);
  Text_Count_Go.shown(!climbed);
  Text_Count_Subdue.shown(climbed);
  usable(Btn_Move, number == mine && grown(*floor_) && entries > 0);
}
void Control_TowerInfo::ClickTab(int page) { Tabs(Text_Tab, _SelectTab, {&Con_Info, &Con_Reward}).pick(page); }

void Control_TowerInfo::ClickGo() {
  if (!entriesLeft()) return;
  const TextData_Define& words = TextDataHolder::GetTextData_Define();
  const auto answered = [floor = floor_->i32Floor](bool yes, bool keepsGoing) {
    if (!yes) return;
    dungeons::keepGoing(keepsGoing);
    NetworkMain::TowerEnter(floor, NetworkMain::GoIn);
  };
  UIManager::ConfirmWin_Check(Asker(*this).hears(answered), tr("UICon_InfinityTower"), words._strConfirmContent,
                              words._strCheckBox_Text, tr("UI.ConFirm.Check"), dungeons::keepsGoing());
}
void Control_TowerInfo::ClickSubdue() {
  if (entriesLeft()) above<Control_Dungeon_InfinityTower>(*this).uICon_InfinityTower_Skip->OpenUI(*floor_);
}

// --- swept without a fight

void UICon_InfinityTower_Skip::OpenUI(const Row& floor) {
  floor_ = &floor;
  Open();
  _CountSlider.range(1, float(std::max(1, int(GameMain::icurrent_Count))), true);
  _CountSlider.setQuietly(1.0f);
  SliderChange();
}
void UICon_InfinityTower_Skip::SliderChange() {
  if (!floor_) return;
  const int times = int(_CountSlider.value());
  _Text_Count = times;
  _Text_Exp = grouped(floor_->i64AgainClearEXP * times);
  for (size_t i = 0; i < _Arr_ItemIcon_Parents.size(); ++i) {
    const Reward reward =
        rewardOf(floor_->strAgainRewardID, floor_->strAgainRewardCount, floor_->strAgainRewardBoundType, i, times);
    _Arr_ItemIcon_Parents[i].shown(reward.kind != Reward::Nothing);
    ui::showReward(_Arr_ItemIcon[i], reward);
  }
}
void UICon_InfinityTower_Skip::ConfirmButton() {
  const int times = int(_CountSlider.value());
  Close();
  if (times > GameMain::icurrent_Count) return toast(tr("UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR"));
  NetworkMain::ClickSkip(floor_->i32Floor, times);
}
