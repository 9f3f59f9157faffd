#include "features/draws/synthesis/SynthesisFailReward.h"

#include "features/draws/Draws.h"
#include "ui/Helpers.h"

void SynthesisFailReward::onEnabled() {
  listening_ = draws::changed.add([this] { draw(); });
  draw();
}
void SynthesisFailReward::onDisabled() { draws::changed.stop(listening_); }

void SynthesisFailReward::Open(RewardType ofWhat) {
  type = ofWhat;
  const bool on = type == RewardType::Mapae || GameMain::SynthesisDefine_Check(type);
  setActive(on);
  draw();
  if (on) NetworkMain::Request_Synthesis_FullStack_Count(int(type));
}
void SynthesisFailReward::draw() {
  const auto counts = NetworkProcess::_Dic_FailCount.get(int(type)),
             full = NetworkProcess::_Dic_TradeCount.get(int(type));
  const bool known = NetworkProcess::_Dic_TradeCount.contains(int(type));
  for (size_t i = 0; i < full.size(); ++i) {
    const bool canClaim = known && counts[i] >= full[i];
    Text_FailCount[i] = fmt::format("({}/{})", counts[i], full[i]);
    Image_Fill[i].fill(canClaim ? 1 : known ? float(counts[i]) / float(full[i]) : 0);
    usable(Btn_Receive[i], canClaim);
  }
}
void SynthesisFailReward::ClickReceiveBonus(int index) {
  draws::run = {};
  NetworkMain::Request_Synthesis_FullStack_Reward(int(type), index);
}
