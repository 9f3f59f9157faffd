#include "devtools/ingame/TestChange.h"

#include "core/FieldHooks.h"
#include "data/companions/TextData_TransformInfo.h"
#include "engine/base/Random.h"
#include "net/Handler.h"
#include "net/packets/Settings.h"
#include "ui/Helpers.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

void NetworkProcess::SendTestChangeCharctor(int group_job, int job, int grade, int sex) {
  request(UILock::Equip, CP_TEST{.iGrade = grade, .iJob = job, .iGender = sex, .iGroupJob = group_job});
}

static const net::Reply onTest(+[](const SP_TEST& now) {
  FieldObjectManage::Test_ChgCharactor(now.dwFieldunique, now.iGroupJob, now.iJob, now.iGrade, now.iGender,
                                       now.iPCIndex);
});

void FieldObjectManage::Test_ChgCharactor(FieldId unique, int groupJob, int job, int grade, int sex, int pcIndex) {
  PC* who = as<PC>(unique);
  if (!who) return Log::error("Not Equipable character:{}", unique);
  who->groupJob_4725K = groupJob;
  who->grade_4725K = PCGrade_4725K(grade);
  who->sex = PCSex(sex);
  who->SetCharacteInfo(JOB_TYPE(job & 15), GENDER_TYPE(sex));
  who->pcIndex = pcIndex;
  who->SetPlayerController();
}

bool FieldObjectManage::PC_NeedTransform(int index, FieldId unique, int& pcIndex) {
  pcIndex = 0;
  const PC* who = as<PC>(unique);
  if (!who) return Log::error("PC_NeedTransform_Not Equipable character:{}", unique), false;
  const TextData_TransformInfo& forms = TextDataHolder::GetTextData_TransformInfo();
  const bool transformed = index != 0 && forms.m_dicTextData_TransformInfo.contains(index);
  pcIndex = transformed ? forms.GetPcInfoIndex(index, who->sex) : who->pcIndex;
  if (pcIndex == 0) return Log::error("pcInfo null"), false;
  return !who->pcInfo || who->pcIndex != pcIndex;
}
FieldCharacter* field::anotherToTransform() {
  const std::vector<FieldId> all = FieldObjectManage::liveFieldDic.keys();
  if (all.empty()) return nullptr;
  const FieldId drawn = all[size_t(Random::below(std::max(int(all.size()) - 1, 1)))];  // who came last has a rest
  PC* who = FieldObjectManage::as<PC>(drawn);
  int body = 0;
  const bool changes =
      who && !who->isMine() && FieldObjectManage::PC_NeedTransform(who->transformInfo.iTransformID, drawn, body);
  return changes ? who : nullptr;
}
