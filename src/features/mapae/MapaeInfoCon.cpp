#include "features/mapae/MapaeInfoCon.h"

#include "core/AddedEffects.h"
#include "core/Hub.h"
#include "core/PlayData.h"
#include "data/ENUM_ALL_ERROR.h"
#include "engine/base/Clock.h"
#include "engine/scene/Follow.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "world/control/PlayerControl.h"

using namespace NetworkProcess;

namespace {
constexpr int firstHelper = 3;        // slots from here on give half
constexpr double rest = 3;            // between two automatic choices
State<RoutineHandle> equips = fresh;  // goes on when death or another map closes the screen
}  // namespace

void MapaeInfoCon::onBuilt() {
  for (size_t i = 0; i < List_MapaeSlot.size(); ++i) {
    MapaeRegistIcon& slot = List_MapaeSlot[i];
    slot.slotIdx = int(i);
    slot.iNeedLevel = tablets::slotLevels[i];
    slot.tapped = [this](int which) { ClickSlot(which); };
  }
  follow(*this, PlayData::levelChanged, [this] { draw(); });
}
void MapaeInfoCon::Open() {
  isFirst_ = true;
  tablet_ = 0;
  slot_ = -1;
  Obj_AssistanceSlotNotice.hide();
  show();
  draw();
}

void MapaeInfoCon::draw() {
  const bool equips = isAutoEquipActivating();
  bool changes = std::exchange(equipping_, equips) && !equips;
  for (size_t i = 0; i < List_MapaeSlot.size(); ++i) {
    const int before = List_MapaeSlot[i].RegistMapaeIndex;
    List_MapaeSlot[i].SetRegistMapaeInfo(tablets::inSlot(i), isFirst_);
    changes |= List_MapaeSlot[i].RegistMapaeIndex != before;
    List_MapaeSlot[i].Image_HighLight.shown(int(i) == slot_);
  }
  if (changes && !equips && !isFirst_) _MapaeEquipBgEff.hide(), _MapaeEquipBgEff.show();
  isFirst_ = false;
  const int shows = tablet_ != 0 ? tablet_ : slot_ >= 0 ? tablets::inSlot(size_t(slot_)) : 0;
  const MapaeData its = tablets::dataOf(shows);
  Text_StatTitle = shows != 0 ? tablets::name(shows, its.iMapae_Level) : "마패 장착 효과";
  tablets::showStats(shows != 0 ? tablets::stats(shows, slot_) : tabletStats(), Text_Stat, Text_StatValue);
  Img_check.shown(shows != 0 && its.bIsLock);
  Btn_AutoScrap.shown(tablet_ == 0);
  BtnCon_Each.shown(tablet_ != 0);
  Button_Lock.dimmed(its.iMapae_Cnt == 0);  // a tap on these says why
  Button_Scrap.dimmed(its.bIsLock || tablets::freeCopies(tablet_) < 2);
  const std::vector<int>& worn = GameMain::listMapae_RegistData;
  Button_DequipAll.dimmed(std::all_of(worn.begin(), worn.end(), [](int tablet) { return tablet == 0; }));
}

void MapaeInfoCon::pick(int tablet) {
  slot_ = -1;
  Obj_AssistanceSlotNotice.hide();
  if (std::exchange(tablet_, tablet) != tablet) return draw();
  draw();
  if (tablets::freeCopies(tablet) == 0) return;
  for (size_t i = 0; i < tablets::openSlots(); ++i)
    if (tablets::inSlot(i) == 0) {
      tablet_ = 0;
      return NetworkMain::RegistMapae(ENUM_MAPAE_EQUIP, tablet, int(i));
    }
  toast("빈 슬롯이 없습니다.");
}

void MapaeInfoCon::ClickSlot(int slot) {
  if (isAutoEquipActivating()) return;
  Obj_AssistanceSlotNotice.shown(slot >= firstHelper);
  if (tablets::freeCopies(tablet_) > 0) return place(slot);
  tablet_ = 0;
  const int worn = tablets::inSlot(size_t(slot));
  if (std::exchange(slot_, slot) == slot && worn != 0) {
    slot_ = -1;
    NetworkMain::RegistMapae(ENUM_MAPAE_UNEQUIP, worn, slot);
  }
  draw();
}
void MapaeInfoCon::place(int slot) {
  const int worn = tablets::inSlot(size_t(slot));
  const int tablet = tablet_;
  const auto isEmpty = [](size_t one) { return tablets::inSlot(one) == 0; };
  if (worn == tablet) {
    tablet_ = 0;
    Obj_AssistanceSlotNotice.hide();
    draw();
    return toast("현재 착용중인 마패와 같은 마패입니다.");
  }
  for (size_t before = 0; before < size_t(slot); ++before)
    if (isEmpty(before)) return toast("슬롯은 순서대로 채울 수 있습니다.");
  if (!List_MapaeSlot[size_t(slot)].CanSlotRegist()) return toast("잠긴 슬롯입니다.");
  tablet_ = 0;
  if (worn != 0) NetworkMain::RegistMapae(ENUM_MAPAE_UNEQUIP, worn, slot);
  NetworkMain::RegistMapae(ENUM_MAPAE_EQUIP, tablet, slot);
}

void MapaeInfoCon::ClickScrap_Each() {
  if (tablet_ == 0) return toast("선택중인 마패가 없습니다.");
  const MapaeData* its = GameMain::dicMapae_HoldData.find(tablet_);
  if (!its) return toast("보유중인 마패가 아닙니다.");
  if (its->bIsLock) return void(failed(int(ENUM_ALL_ERROR::ENUM_ALL_ERROR_MAPAE_AUTO_DECOMPOSITION_LOCK)));
  if (tablets::freeCopies(tablet_) < 2) return toast("두 개 이상인 마패만 분해 가능합니다.");
  ask(*this, Text_StatTitle.text() + "을(를) 분해하시겠습니까?",
      [tablet = tablet_] { NetworkMain::RegistMapae(ENUM_MAPAE_DECOMPOSITION, tablet, 0); });
}
void MapaeInfoCon::ClickScrapLock() { NetworkMain::RegistMapae(ENUM_MAPAE_LOCK, tablet_, 0); }
void MapaeInfoCon::ClickAllDequip() {
  if (isAutoEquipActivating()) return toast("자동장착 중에는 해제할 수 없습니다.");
  slot_ = -1;
  for (size_t i = 0; i < List_MapaeSlot.size(); ++i)
    if (const int worn = tablets::inSlot(i)) NetworkMain::RegistMapae(ENUM_MAPAE_UNEQUIP, worn, int(i));
}

// --- the best ones by themselves

// What already stands in its place stays there. Each request waits for the answer to the one before it, and none
// follows once the line has closed: they would leave gaps, or reach another character.
static Routine equip(std::vector<int> plan) {
  constexpr double pause = 0.15;
  const auto answered = [] { return !PlayerControl::IsUILocked() || !NetworkMain::canSend(); };
  const auto isFree = [](int tablet) { return tablets::freeCopies(tablet) > 0; };
  const size_t open = tablets::openSlots();
  plan.resize(open);
  for (size_t i = 0; i < open && NetworkMain::canSend(); ++i) {
    const int worn = tablets::inSlot(i);
    if (worn == 0 || worn == plan[i]) continue;
    NetworkMain::RegistMapae(ENUM_MAPAE_UNEQUIP, worn, int(i), true);
    co_await until(answered);
    co_await seconds(pause);
  }
  for (size_t i = 0; i < open && NetworkMain::canSend(); ++i) {
    if (tablets::inSlot(i) != 0) continue;  // it stays, or couldn't be taken off
    // What is planned here may still be worn by that one.
    const auto next = isFree(plan[i]) ? plan.begin() + int(i) : std::find_if(plan.begin(), plan.end(), isFree);
    if (next == plan.end()) break;
    NetworkMain::RegistMapae(ENUM_MAPAE_EQUIP, *next, int(i), true);
    co_await until(answered);
    co_await seconds(pause);
  }
  equips.reset();
  tablets::changed.tell();
}
bool MapaeInfoCon::isAutoEquipActivating() const { return equips.running(); }
void MapaeInfoCon::ClickAllAutoEquip() {
  if (Clock::realTime() < restsUntil_) return toast("쿨타임 중에는 누를 수 없습니다.");
  if (isAutoEquipActivating()) return;
  restsUntil_ = Clock::realTime() + rest;
  tablet_ = 0;
  slot_ = -1;
  equipping_ = true;
  equips = GameMain::instance->start(equip(tablets::best(tablets::openSlots())));
  draw();
}
void MapaeInfoCon::onFrame() {
  const double left = restsUntil_ - Clock::realTime();
  _AutoEquipBtnCool.shown(left > 0);
  if (left > 0) _AutoEquipBtnCool.fill(float(left / rest));
}
