#include "features/soulfire/SoulFire.h"

#include "data/growth/TextData_SoulFire.h"
#include "net/Handler.h"
#include "net/packets/Fortune.h"
#include "ui/Helpers.h"
#include "ui/hud/HudPanel.h"

namespace {
void redraw() { tellHud(&HudPanel::OnPurseChanged); }
void goOutWithoutEnergy() {
  if (PlayData::_SoulFireOn && PlayData::CheckSoulFire()) NetworkProcess::SendSoulFireOnOff(false);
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
});
const net::Reply onOff(+[](const SP_SOULFIRE_ONOFF& reply) {
  failed(reply._i32Result);
  PlayData::_SoulFireOn = reply._i32Type == 1;  // also after a refusal
  redraw();
});
}  // namespace

void NetworkProcess::SendSoulFireOnOff(bool IsOn) {
  request(UILock::SoulFireOnOff, CP_SOULFIRE_ONOFF{._i32Type = IsOn});
}

void NetworkProcess::ComputeNeedSoulFire() {
  const auto& groups = TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping;
  int need = 0;
  for (int group = 0; group < int(PlayData::_SoulFireList.size()); ++group) {
    const auto* steps = groups.find(group + 1);
    const int step = PlayData::_SoulFireList[size_t(group)];
    if (steps && step > 0 && size_t(step) <= steps->size() && PlayData::_SoulFireDetail >> group & 1)
      need += (*steps)[size_t(step) - 1]->iConsumptionAmount;
  }
  PlayData::_NeedSoulFire = need;
  goOutWithoutEnergy();
}
