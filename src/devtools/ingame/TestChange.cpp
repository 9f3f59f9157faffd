#include "devtools/ingame/TestChange.h"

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
