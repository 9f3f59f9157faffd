#include "features/training/cave/TrainingCaveCon.h"

#include "core/Wallet.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Lists.h"
#include "engine/scene/Follow.h"
#include "ui/items/Reward.h"

namespace {
const TextData_Define& settings() { return TextDataHolder::GetTextData_Define(); }
}  // namespace

void TrainingCaveCon::onBuilt() {
  BackgroundImage.sprite("BG_TrainingCave");
  CaveList.fill([this](ListItem_TrainingCave& row, int i) { row.SetData(floors_[size_t(i)]); });
  follow(*this, cave::told, [this] { SetTrainingInfo(); });
}
void TrainingCaveCon::fill() {
  Contents.hide();
  NetworkMain::SendTrainingInfo();
}
void TrainingCaveCon::SetTrainingInfo() {
  floors_ = cave::floors();
  Contents.shown(!floors_.empty());
  if (floors_.empty()) return;
  CaveList.keep(floors_.size());
  const auto place = [&](int floor) {
    const auto found = std::find(floors_.begin(), floors_.end(), floor);
    return int((found == floors_.end() ? std::prev(found) : found) - floors_.begin());
  };
  const int left = cave::progress.iRelayFloor, next = cave::progress.iCurrentFloor;
  CaveList->Go_ScrollView_Align_For_WantDataCount(place(left ? left : next), true);
  SelectCave(floors_[size_t(place(next))]);
}
void TrainingCaveCon::SelectCave(int floor) {
  CaveList.choose(floor);
  CaveInfo->SetData(floor);
}

void ListItem_TrainingCave::SetData(int floor) {
  const int next = cave::progress.iCurrentFloor;
  DataKey = floor;
  FloorText = floor;
  LineImage.shown(!cave::waves(floor + 1).empty());  // to the next one
  const bool closed = floor > next;
  CaveImage.sprite(closed ? "TraningCave_Close" : floor == next ? "TraningCave_Open" : "TraningCave_Clear");
  StateText = tr(closed          ? "UI.TRAININGCAVE.NOT_CHALLENGE"
                 : floor == next ? "UI.TRAININGCAVE.CHALLENGE"
                                 : "UI.TRAININGCAVE.CLEAR");
  UIManager::SetTextColor(closed ? enum_TextColor::Red : enum_TextColor::White, StateText);
  BackImage.color(closed          ? Color{0.4f, 0.4f, 0.4f, 0.4f}
                  : floor == next ? Color{4 / 255.0f, 81 / 255.0f, 157 / 255.0f, 0.4f}
                                  : colors::clear);
}
void ListItem_TrainingCave::ClickListItem() { above<TrainingCaveCon>(*this).SelectCave(int(DataKey)); }

// --- one floor

std::string TrainingCaveInfo::infoText(int floor) {
  const auto& waves = cave::waves(floor);
  if (waves.empty()) return "";
  const int time = waves.front()->iLimitTime;
  std::string text = fmt::format("- 추천 레벨 : {} 이상\n- 제한 시간 : ", waves.front()->iRecommendedlevel);
  if (time > 59) text += fmt::format("{}분", time / 60);
  if (time % 60) text += fmt::format(" {}초", time % 60);
  text += "\n- 목표 : 모든 몬스터를 처치하세요.\n- 등장 몬스터 : ";
  std::vector<int> seen;
  std::string names;
  for (const cave::Wave* wave : waves)
    for (const int monster : wave->iMonster) {
      if (monster == 0 || holds(seen, monster)) continue;
      seen.push_back(monster);
      if (const auto* npc = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(monster))
        names += (names.empty() ? "" : ", ") + npc->strNPC_Name;
    }
  return text + names;
}

void TrainingCaveInfo::SetData(int floor) {
  floor_ = floor;
  const auto& waves = cave::waves(floor);
  if (waves.empty()) return;
  SetState(0);
  InfoText = infoText(floor);
  readFromTop(*this);
  const cave::Wave& first = *waves.front();
  RewardEXPText = grouped(first.iRewardEXP);
  for (size_t i = 0; i < RewardItems.size(); ++i) {
    const bool gives = i < first.iRewardItem.size() && first.iRewardItem[i];
    const Reward reward = gives ? Reward::item(first.iRewardItem[i], first.iRewardCount[i]) : Reward{};
    ui::showReward(RewardItems[i], reward);
    if (const int count = ui::numberOn(reward)) RewardItems[i].Text_Up = count;  // to the last one
  }

  NoticeText = settings().text("SuryunCaveResetTime");
  const SP_SURYUN_INFO& state = cave::progress;
  const int left = state.iRelayFloor;
  const bool rich = showPrice(CostText, first.iCost, left ? first.iCost : int(GameMain::dangun));
  ButtonText = left == floor ? "재도전"
               : left        ? "도전 불가"
                      : fmt::format("도전({}/{})", int(state.iTryCount), settings().text("SuryunCaveChallengeCount"));
  Button_OtherFloor.shown(left != 0);
  usable(ButtonImage, left ? left == floor : state.iTryCount != 0 && rich && floor <= state.iCurrentFloor);
}
void TrainingCaveInfo::SetState(int page) { Tabs(Text_Tab, Tab, {&InfoContents, &RewardContents}).pick(page); }
void TrainingCaveInfo::ClearRelayFloor() {
  cave::progress.iRelayFloor = 0;
  SetData(floor_);
}
void TrainingCaveInfo::ChallengeButtonClick() {
  if (floor_ != 0)
    NetworkMain::SendTrainingTry(cave::progress.iRelayFloor ? CaveAct::Resume : CaveAct::Challenge, floor_);
}
