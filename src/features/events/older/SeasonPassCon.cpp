#include "features/events/older/SeasonPassCon.h"

void SeasonPassCon::refresh() {
  UICon_SeasonPass::refresh();
  const stSeasonPassSendInfo* const state = passes::states.find(pass());
  const size_t steps = passes::stepsOf(pass()).size();
  Text_RewardPeriod.hide();
  Img_StepProgress.object().parent()->show();
  Img_StepProgress.fill(state && steps ? float(state->_i32Level) / float(steps) : 0);
}
