#include "features/draws/synthesis/SynthesisFailReward.h"

#include "engine/scene/Follow.h"
#include "features/draws/Draws.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Openers.h"

void SynthesisFailReward::onBuilt() {
  follow(*this, draws::changed, [this] { draw(); });
}
void SynthesisFailReward::onEnabled() { draw(); }

void SynthesisFailReward::Open(RewardType ofWhat) {
  type = ofWhat;
  const bool on = type == RewardType::Mapae || GameMain::SynthesisDefine_Check(type);
  setActive(on);
  draw();
  const bool known = type == RewardType::Suho || type == RewardType::Transform;  // their screens ask when they open
  if (on && !known) NetworkMain::Request_Synthesis_FullStack_Count(int(type));
}
bool SynthesisFailReward::isFull(size_t grade) const {
  const auto* full = NetworkProcess::_Dic_TradeCount.find(int(type));
  return full && NetworkProcess::_Dic_FailCount.get(int(type))[grade] >= (*full)[grade];
}
void SynthesisFailReward::draw() {
  const auto counts = NetworkProcess::_Dic_FailCount.get(int(type)),
             full = NetworkProcess::_Dic_TradeCount.get(int(type));
  const bool known = NetworkProcess::_Dic_TradeCount.contains(int(type));
  for (size_t i = 0; i < full.size(); ++i) {
    Text_FailCount[i] = known ? fmt::format("({}/{})", counts[i], full[i]) : "";
    Image_Fill[i].fill(isFull(i) ? 1 : full[i] > 0 ? float(counts[i]) / float(full[i]) : 0);
    Image_BG[i].look(isFull(i) ? "row.selected" : "well");
    Btn_Receive[i].dimmed(!isFull(i));
    Btn_Receive[i].touchable(isFull(i) || tellsUnfilled);
  }
}
void SynthesisFailReward::OnClickExpain() {
  UIManager::ConfirmWin_Explain("실패할 때마다 하나씩 쌓입니다.\n가득 차면 칸에 보이는 보상을 확실히 받습니다.",
                                "실패 보상");
}
void SynthesisFailReward::ClickReceiveBonus(int index) {
  if (!isFull(size_t(index))) return toast(tr("UI.SYNTHESISBONUS_ERROR"));
  draws::run = {};
  NetworkMain::Request_Synthesis_FullStack_Reward(int(type), index);
}
