#include "features/eightstones/EightStones.h"

#include <sstream>

#include "core/Counts.h"
#include "core/Growth.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "engine/base/Clock.h"
#include "engine/services/Preferences.h"
#include "features/draws/synthesis/SynthesisPanel.h"
#include "features/eightstones/UICon_EightStone.h"
#include "features/eightstones/older/EightStoneCombineCon.h"
#include "net/Handler.h"
#include "net/packets/Fortune.h"
#include "ui/Helpers.h"
#include "ui/hud/HudPanel.h"
#include "world/characters/Character.h"
#include "world/objects/FieldObjectManage.h"

Listeners<> eightstones::changed;

const _TextData_EightStoneInfo* eightstones::row(int stone) {
  return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.find(stone);
}
int eightstones::held(int stone) { return GameMain::dicEightStone_HoldData.get(stone).iESCnt; }

// --- what is worn

namespace {
enum Deed { Wear = 1, TakeOff = 2 };
// What was asked for and isn't answered yet.
struct Request {
  int deed = 0;
  Array<int32_t, eightstones::places> stones;
  double until = 0;  // no answer comes after this
};
State<Request> asked = fresh;
State<CharId> remembers = fresh;  // whose stones these are

std::string key() { return fmt::format("EightStones_{}", PlayData::_CharUnique); }

// Not every server says what he wears as he enters: until one does, it is what this device remembers.
std::vector<int>& stonesWorn() {
  std::vector<int>& all = GameMain::listEightStone_RegistData;
  all.resize(eightstones::places);
  if (std::exchange(remembers, PlayData::_CharUnique) == PlayData::_CharUnique) return all;
  std::istringstream kept(Preferences::text(key()));
  for (int stone = 0; kept >> stone;)
    if (const auto* its = eightstones::row(stone); its && size_t(its->iES_EquipLoc) < all.size())
      all[size_t(its->iES_EquipLoc)] = stone;
  return all;
}
void remember() {
  std::string all;
  for (const int stone : GameMain::listEightStone_RegistData)
    if (stone > 0) all += std::to_string(stone) + " ";
  Preferences::set(key(), all);
}
void tellChange() {
  stonesWorn();
  GameMain::SetStatSave(GameMain::eightStone_SetType);
  tellHud(&HudPanel::OnItemsChanged);
  eightstones::changed.tell();
}

void ask(Deed deed, int stone) {
  const auto* its = eightstones::row(stone);
  if (!its) return;
  Array<int32_t, eightstones::places> stones;
  stones[size_t(its->iES_EquipLoc)] = stone;
  NetworkMain::EightStoneRegist(deed, stones);
}
}  // namespace

const std::vector<int>& eightstones::worn() { return stonesWorn(); }
int eightstones::wornAt(int place) { return std::max(worn().at(size_t(place)), 0); }
bool eightstones::isWorn(int stone) { return stone > 0 && std::count(worn().begin(), worn().end(), stone) != 0; }
std::vector<int> eightstones::on(int page) {
  std::vector<int> stones;
  for (int place = page * placesOfAPage; place < (page + 1) * placesOfAPage; ++place)
    if (row(wornAt(place))) stones.push_back(wornAt(place));
  return stones;
}
void eightstones::forget() {
  stonesWorn().assign(places, 0);
  remember();
  tellChange();
}
void eightstones::wear(int stone) { ask(Wear, stone); }
void eightstones::takeOff(int stone) { ask(TakeOff, stone); }
bool eightstones::waits() { return asked.deed != 0 && Clock::realTime() < asked.until; }

// --- messages

void NetworkMain::EightStoneCombine(std::span<const int> _Info) {
  CP_EightStone_Combine order;
  std::copy_n(_Info.begin(), std::min(_Info.size(), order.EightStone_Info.size()), order.EightStone_Info.begin());
  Log::log("CM_EIGHTSTONE_COMBINE");
  SendPacket(order);
}
void NetworkMain::EightStoneRegist(int iType, const Array<int32_t, 16>& id) {
  if (eightstones::waits()) return;  // an answer doesn't say which stones it is about
  Log::log("CM_EIGHTSTONE_REGIST : {} / {}", iType, fmt::join(id, " "));
  constexpr double patience = 15;
  asked = {iType, id, Clock::realTime() + patience};
  request(UILock::EightStoneRegist, CP_EightStone_Regist{.type = iType, .id = id});
}
void NetworkMain::EightStoneSet(int iType) {
  Log::log("CM_EIGHTSTONE_Set : {}", iType);
  SendPacket(CP_EightStone_Set{.iEightStoneSet = iType});
}

namespace {
void ReceiveEightStone(const SP_EightStone& one) {
  const auto* its = eightstones::row(one.id);
  if (!its) return;
  const bool entered = player::level() != 0;  // before that he hears what he has had all along
  if (entered && its->iES_Grade > keptAtOnce) BadgeManager_New::Update_EightStorn_Redraw(true);
  const bool isNew = !GameMain::dicEightStone_HoldData.contains(one.id);
  GameMain::dicEightStone_HoldData[one.id] = {one.id, countOf(one.cnt)};
  if (isNew && entered && one.cnt > 0) BadgeManager_New::EightStorn_Update(one.id, true);
  eightstones::changed.tell();
}
void ReceiveEightStoneCombine(const SP_EightStone_Combine& reply) {
  if (!older::combinedStones(reply.iResult, reply.iResultStone))
    draws::combined(GachaType::EIGHTSTONE, reply.iResult, reply.iResultStone);
  eightstones::changed.tell();
}
void ReceiveEightStoneRegist(const SP_EightStone_Regist& reply) {
  const Request answered = std::exchange(asked, {});
  const bool done = reply.result == 0;
  std::vector<int>& all = stonesWorn();
  for (size_t place = 0; done && place < all.size(); ++place)
    if (answered.stones[place] != 0) all[place] = answered.deed == Wear ? answered.stones[place] : 0;
  NetworkProcess::StatUpdate_New(reply.balanceInfo_New);
  if (!done) return;
  remember();
  tellChange();
  if (auto* screen = shown<UICon_EightStone>())
    for (size_t place = 0; place < all.size(); ++place)
      if (answered.stones[place] != 0) screen->answered(int(place));
}
// As he enters the server says what he wears, in the words in which he has asked for it.
void ReceiveWorn(const CP_EightStone_Regist& all) {
  for (size_t place = 0; place < eightstones::places; ++place)
    stonesWorn()[place] = eightstones::row(all.id[place]) ? all.id[place] : 0;
  remember();
  tellChange();
}
void ReceiveEightStoneSet(const SP_EightStone_Set& now) {
  if (now.iEightStoneSet == eightstones::Black || now.iEightStoneSet == eightstones::White) {
    GameMain::eightStone_SetType = now.iEightStoneSet;
    if (auto* screen = shown<UICon_EightStone>())
      screen->look(now.iEightStoneSet, true);
    else if (auto* me = FieldObjectManage::me<Character>())
      me->ChangeEightStone(now.iEightStoneSet);
  }
  NetworkProcess::StatUpdate_New(now.m_Balance);
  tellChange();
}
const net::Handler onStone(ReceiveEightStone), onAllWorn(ReceiveWorn), onPage(ReceiveEightStoneSet);
const net::Reply onCombined(ReceiveEightStoneCombine), onWorn(ReceiveEightStoneRegist);
}  // namespace
