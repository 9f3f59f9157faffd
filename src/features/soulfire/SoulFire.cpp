#include "features/soulfire/SoulFire.h"

#include "core/Buffs.h"
#include "features/soulfire/UICon_SoulFire.h"
#include "net/Handler.h"
#include "net/packets/Fortune.h"
#include "ui/Helpers.h"
#include "ui/hud/HudPanel.h"

Listeners<> soulfire::changed;

namespace {
const auto& table() { return TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping; }
bool known(int group) { return group >= 1 && size_t(group) <= PlayData::_SoulFireList.size(); }

void redraw() {
  tellHud(&HudPanel::OnPurseChanged);
  PlayData::buffsChanged.tell();
  soulfire::changed.tell();
}
void goOut() {
  const bool asked = PlayerControl::UILockSet.contains(UILock::SoulFireOnOff);
  if (PlayData::_SoulFireOn && !asked) NetworkProcess::SendSoulFireOnOff(false);
}
void goOutWithoutEnergy() {
  if (PlayData::CheckSoulFire()) goOut();
}

const net::Handler info(+[](const SP_SOULFIRE_INFO& fire) {
  std::copy(fire._i32SoulFireList.begin(), fire._i32SoulFireList.end(), PlayData::_SoulFireList.begin());
  PlayData::_SoulFireCount = fire._i32SoulFireCount;
  NetworkProcess::ComputeNeedSoulFire();
  redraw();
});
const net::Handler energy(+[](const SP_SOULFIRE_COUNT& fire) {
  PlayData::_SoulFireCount = fire._i32SoulFireCount;
  redraw();
  goOutWithoutEnergy();
});
const net::Reply groups(+[](const SP_SOULFIRE_DETAIL_ONOFF& reply) {
  if (failed(reply._i32Result)) return;
  PlayData::_SoulFireDetail = uint32_t(reply._bSoulFireDetailOnOff);
  NetworkProcess::ComputeNeedSoulFire();
  redraw();
});
const net::Handler onOff(+[](const SP_SOULFIRE_ONOFF& reply) {
  UIManager::UILock_Off(UILock::SoulFireOnOff);  // an attempt to enchant may still wait for its answer
  if (failed(reply._i32Result)) return;          // it stays as it was
  PlayData::_SoulFireOn = reply._i32Type == 1;
  redraw();
});
const net::Reply enchant(+[](const SP_SOULFIRE_ENFORCE& reply) {
  if (reply._i32Result == 0 && known(reply._i32SoulFireNumber)) {
    PlayData::_SoulFireList[size_t(reply._i32SoulFireNumber) - 1] = reply._i32EnforceNumber;
    NetworkProcess::ComputeNeedSoulFire();
    goOut();
    redraw();
  }
  if (auto* screen = shown<UICon_SoulFire>()) screen->ReceiveEnchantResult(reply._i32Result);
});
}  // namespace

int soulfire::Group::step() const {
  return known(number) ? std::clamp(PlayData::_SoulFireList[size_t(number) - 1], 0, int(steps.size())) : 0;
}
std::vector<int> soulfire::groups() {
  std::vector<int> all;
  for (const auto& [group, steps] : table())
    if (known(group)) all.push_back(group);
  return all;
}
soulfire::Group soulfire::group(int number) { return {number, table().get(number)}; }

void NetworkProcess::SendSoulFireEnchant(int GroupIndex, int Stap) {
  request(UILock::SoulFire, CP_SOULFIRE_ENFORCE{._i32SoulFireNumber = GroupIndex, ._i32EnforceNumber = Stap});
}
void NetworkProcess::SendSoulFireOnOff(bool IsOn) {
  request(UILock::SoulFireOnOff, CP_SOULFIRE_ONOFF{._i32Type = IsOn});
}
void NetworkProcess::SendSoulFireDetail(uint32_t Detail) {
  Log::log("CM_SOULFIRE_DETAIL_ONOFF  : {}", Detail);
  request(UILock::SoulFireDetail, CP_SOULFIRE_DETAIL_ONOFF{._bSoulFireDetailOnOff = int(Detail)});
}

void NetworkProcess::ComputeNeedSoulFire() {
  int need = 0;
  for (const int number : soulfire::groups()) {
    const soulfire::Group group = soulfire::group(number);
    const int step = PlayData::_SoulFireList[size_t(number) - 1];  // beyond the table's nothing is known to burn
    if (step > 0 && size_t(step) <= group.steps.size() && group.burns())
      need += group.steps[size_t(step) - 1]->iConsumptionAmount;
  }
  PlayData::_NeedSoulFire = need;
  goOutWithoutEnergy();
}
