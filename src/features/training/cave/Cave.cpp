#include "features/training/cave/Cave.h"

#include "core/PlayerState.h"
#include "features/training/cave/TrainingCaveCon.h"
#include "net/Handler.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/hud/Toggles.h"

State<cave::Fight> cave::fight = fresh;
State<SP_SURYUN_INFO> cave::progress = fresh;
Listeners<> cave::changed, cave::told;

namespace {
const net::Reply onInfo(&NetworkProcess::ReceiveSuryunInfo);
const net::Handler onTry(&NetworkProcess::ReceiveSuryunTry);  // how a fight goes is news
const auto& table() { return TextDataHolder::GetTextData_TraningCaveInfo(); }
int monsterCount(int floor) {
  int count = 0;
  for (const cave::Wave* wave : cave::waves(floor))
    count += int(std::count_if(wave->iMonster.begin(), wave->iMonster.end(), [](int monster) { return monster != 0; }));
  return count;
}
}  // namespace

const std::vector<const cave::Wave*>& cave::waves(int floor) {
  static const std::vector<const Wave*> none;
  const auto* all = table().m_dicTraningCaveFloor.find(floor);
  return all ? *all : none;
}
std::vector<int> cave::floors() {
  std::vector<int> all = table().m_dicTraningCaveFloor.keys();
  std::sort(all.begin(), all.end());
  return all;
}
bool cave::here() { return fight.floor != 0 && fight.map == GameMain::MyMapIndex; }
void cave::arrived() {
  if (fight.floor != 0 && fight.map == 0)
    fight.map = GameMain::MyMapIndex;
  else if (!here())
    fight = {};
  changed.tell();
}

void NetworkMain::SendTrainingInfo() { request(UILock::TrainingInfo, CP_SURYUN_INFO{}); }
void NetworkMain::SendTrainingTry(CaveAct type, int floor) {
  if (BaseScreenUI::IsPKCool()) return toast("PK 쿨타임 동안은 워프를 사용할 수 없습니다.");
  request(UILock::TrainingTry, CP_SURYUN_TRY{.iType = int(type), .iFloor = floor});
}

void NetworkProcess::ReceiveSuryunInfo(const SP_SURYUN_INFO& info) {
  cave::progress = info;
  cave::told.tell();
}
void NetworkProcess::ReceiveSuryunTry(const SP_SURYUN_TRY& news) {
  enum { Started = 1, Progress = 3, Cleared = 4 };
  cave::Fight& fight = cave::fight;
  if (news.iType != Progress && news.iType != Cleared) {
    UIManager::UILock_Off(UILock::TrainingTry);
    if (failed(news.iResult)) return;
  }
  if (news.iType == Started) {
    const MapInfo* const map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
    const bool isIn =
        map && map->MapType == enum_MapType::TrainingCave;  // he goes on there, or is back after a lost line
    fight = {.floor = news.iFloor,
             .map = isIn ? int(GameMain::MyMapIndex) : 0,
             .wanted = monsterCount(news.iFloor),
             .end = news.dwEndTimestamp};
  }
  if (news.iType == Progress) fight.killed = news.iResult;
  if (news.iType == Cleared && fight.floor != 0) {
    fight.killed = fight.wanted;
    fight.cleared = true;
    if (const auto& waves = cave::waves(fight.floor); !waves.empty())
      olderDialog<ConfirmManager_RewardItem>().SetTraningReward(
          waves.front()->iCave_Index, [] {}, true);
  }
  cave::changed.tell();
}
