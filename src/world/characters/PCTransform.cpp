// He takes another body, when his turn comes.
#include "core/PlayerState.h"
#include "core/ScreenHooks.h"
#include "core/Settings.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/growth/TextData_AwakeTrans.h"
#include "engine/base/Clock.h"
#include "ui/Toasts.h"
#include "world/characters/PC.h"
#include "world/characters/Tasks.h"
#include "world/effects/Effects.h"

namespace {
std::shared_ptr<CharacterTask> transformTask() {
  return std::make_shared<MomentTask>(TaskType::Transform,
                                      [](Character& who) { dynamic_cast<PC&>(who).TransformProcess(); });
}
}  // namespace

void PC::CharTransform(int sid, int SkinId, FieldId target, int newPcIndex, PCGrade_4725K grade) {
  if (grade != PCGrade_4725K::Null) grade_4725K = grade;
  transformReady = {};
  if (target != unique) return;
  transformReady = {._ReadyedUique = target,
                    .TransformIndex = sid,
                    .SkinIndex = SkinId,
                    .Pcindex = newPcIndex,
                    .PCGrade = grade,
                    ._b_Ready_Transform = true};
  AddTask(transformTask());
}
void PC::RevertCharTransform(FieldId target, int RevertPcindex) {
  transformReady = {};
  if (target != unique) return;
  transformReady = {._ReadyedUique = target, .Pcindex = RevertPcindex, ._b_Ready_Revert = true};
  AddTask(transformTask());
}
void PC::CharTransform_Awake(bool bAwake, int i32AwakeIndex, bool bIsEnd, FieldId target, int newPcIndex) {
  if (transformReady._ReadyedUique != unique) transformReady = {};
  transformReady._ReadyedUique = target;
  transformReady._bAwakeEnd = bIsEnd;
  transformReady._AwakeIndex = i32AwakeIndex;
  transformReady._i32AwakePcIndex = newPcIndex;
  transformReady._b_Ready_Awake = bAwake;
  transformReady._b_Ready_AwakeRevert = !bAwake;
  if (target == unique) AddTask(transformTask());
}

void PC::TransformProcess() {
  const TransformReady ready = std::exchange(transformReady, {});
  if (ready._ReadyedUique != unique) return;
  int body = 0;
  if (ready._b_Ready_Transform) {
    body = ready.Pcindex;
    if (ready.TransformIndex != 0)
      body = isMine() && Setting::HidesOwnTransform
                 ? 0  // the player doesn't want to see it
                 : TextDataHolder::GetTextData_TransformInfo().GetPcInfoIndex(ready.TransformIndex, sex);
  } else if (ready._b_Ready_Revert) {
    body = ready.Pcindex;
  }
  if (ready._b_Ready_Awake || ready._b_Ready_AwakeRevert) body = ready._i32AwakePcIndex;

  if (ready._b_Ready_Awake)
    SetAwakeEffect(ready._AwakeIndex, true);
  else
    SetAwakeEffect(transformInfo.i32AwakeTransIndex, false);
  const bool unseen = body == 0 && pcIndex < 100 && pcInfo;  // he stays in his own body
  pcIndex = body != 0 ? body : pcOriginIndex;
  if (ready._b_Ready_Transform) {
    transformInfo.iTransformID = ready.TransformIndex;
    transformInfo.iSkinID = ready.SkinIndex;
    if (ready.PCGrade != PCGrade_4725K::Null) grade_4725K = ready.PCGrade;
  }
  if (!unseen) changeNow();
}

void PC::TakeBodyAgain() {
  const TransformInfo& its = transformInfo;
  if (its.i32AwakeTransIndex != 0)
    pcIndex = its.i32AwakeTransPCIndex;
  else if (its.iTransformID != 0 && !Setting::HidesOwnTransform)
    pcIndex = TextDataHolder::GetTextData_TransformInfo().GetPcInfoIndex(its.iTransformID, sex);
}

Routine PC::Courtin_WaitPCAct_ForTrasnform(int sid, int SkinId, int newPcIndex, PCGrade_4725K newPCGrade) {
  const double latest = Clock::realTime() + 5;
  while (IsActing() && Clock::realTime() < latest) co_await endOfFrame;
  if (IsActing()) toast("Transform Error_0 : Test. Pls TryAgain Transform");
  transformInfo.iTransformID = sid;
  transformInfo.iSkinID = SkinId;
  if (newPcIndex != 0) pcIndex = newPcIndex;
  if (newPCGrade != PCGrade_4725K::Null) grade_4725K = newPCGrade;
  changeNow();
}
Routine PC::Courtin_WaitPCAct_FoRevertCharTrasnform(int ReverPcindex) {
  const double latest = Clock::realTime() + 10;
  while (IsActing() && Clock::realTime() < latest) co_await endOfFrame;
  if (IsActing()) {
    toast("TransformRevert Error_0 : Test. Pls TryAgain TransformRevert");
    co_return;
  }
  transformInfo.iTransformID = 0;
  pcIndex = ReverPcindex;
  changeNow();
}
void PC::changeNow() {
  SetPlayerController();
  if (!isMine()) return;
  screen::updateCharinfo(false);
  screen::updatePortrait();
}

void PC::SetAwakeEffect(int i32AwakeTransIndex, bool bNeedEffect_OnChange) {
  if (EffectEndEvent* aura = std::exchange(transformInfo.Effect_Awaking, nullptr).get()) aura->giveBack();
  const auto* row = TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.find(i32AwakeTransIndex);
  if (i32AwakeTransIndex == 0 || !row) return;
  if (bNeedEffect_OnChange) show(row->_str_EffectName_Awake);
  if (row->_str_EffectName_Awakeing_NotEnd.empty()) return;
  EffectEndEvent* aura = show(row->_str_EffectName_Awakeing_NotEnd);
  if (aura) aura->WaitTime = 0;  // until he loses it
  transformInfo.Effect_Awaking = aura;
}
