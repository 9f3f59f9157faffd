#include "login/session/CharacterChoice.h"

#include "core/Texts.h"
#include "data/quests/TextData_QuestInfo.h"
#include "login/character/CreateCharManager.h"
#include "login/identity/UICon_Confirm_Security.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/SelectCharManager.h"
#include "login/session/Login.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/session/Connection.h"
#include "ui/framework/UIManager.h"

State<int> NetworkProcess::slotCnt = freshPerAccount;
State<bool> NetworkProcess::bOnce = freshPerAccount;
State<OrderedMap<int, SelectCharInfo>> login::m_dicCharInfo = freshPerAccount;
State<int> login::CharCnt = freshPerAccount;

namespace {
using net::Handler;
const Handler onCreate(&NetworkProcess::ReceiveCharCreate), onTimeOut(&NetworkProcess::ReceiveUserCharselectOut);

using login::scene;

void tellRefusal(const char* key) {
  login::tell(tr(key), [](bool confirmed) { NetworkProcess::Normal_ConfirmRecive(confirmed); });
}
}  // namespace

SelectCharInfo SelectCharInfo::from(const SP_CharINFO& packet) {
  const CharSelect& its = packet.charInfo;
  const auto* quest = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(its.iMainQuestIndex);
  return {.totalCnt = packet.CharCnt,
          .curCharNum = packet.CurCharNum,
          .charunique = its.charunique,
          .pcid = its.pcIndex,
          .charJob = its.charJob,
          .charGender = its.charGender,
          .charLv = its.charLv,
          .Name = its.name,
          .gName = its.gName,
          .deleteTimeStamp = its.uDeleteTime,
          .uMakeTimeStamp = its.uMakeTime,
          .uSaveTimeStamp = its.uSaveTime,
          .uMapID = its.uMapID,
          .uPos = its.uPos,
          .iEpisode = quest ? quest->iEpisodeIndex : 0};
}

void NetworkProcess::SendCharCreate(int type, CharId unique, int job, int gender, int partisan,
                                    const std::string& name) {
  Log::log("CM_CHARCREATE : {} / {} / {} / {} / {} / {}", type, unique, job, gender, partisan, name);
  NetworkMain::SendPacket(CP_CharCreate{
      .iType = type, .iDelUnique = unique, .Job = job, .Gender = gender, .Partisan = partisan, .Name = name});
  UIManager::UILock_On(UILock::Connect);
}

void NetworkProcess::ReceiveCharCreate(const SP_CharCreate& result) {
  UIManager::UILock_Off();
  if (!login::shown()) return;
  switch (result.iType) {
    case Create: return scene().CreateCharManager->CreateResult(result.iResult, result.iCharUnique);
    case Delete:
      if (result.iResult == 2) return tellRefusal("SYSTEM.CHAR.DELETE.FAIL_LEVEL");
      if (result.iResult == 1) return tellRefusal("SYSTEM.CHAR.DELETE.FAIL_MUNPA");
      break;
    case KeepAfterAll:
      if (result.iResult == 1) tellRefusal("SYSTEM.CHAR.DELETE.FAIL_OLD");
      break;
  }
  SendSelectServer();  // the list comes again
}

void NetworkProcess::ReceiveUserCharselectOut(const SP_USER_CHARSELECT_OUT&) {
  if (!login::shown()) return;
  UICon_Confirm_Security_CharacterCreate& certification = *scene()._Confirm_Security_CharacterCreate;
  if (certification.activeInScene()) certification.Close(true);
  login::tell(tr("UI.CONFIRM.TIMEOUT"), BackServerSelect_ConfirmRecive);
}

void NetworkProcess::BackServerSelect_ConfirmRecive(bool) {
  if (scene().step().withCharacters()) scene().SelectCharManager->GoBackServerSelect();
}
