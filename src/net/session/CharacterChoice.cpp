#include "net/session/CharacterChoice.h"

#include "core/AppHooks.h"
#include "core/Texts.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/scene/Tween.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Control.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/session/Connection.h"
#include "net/session/Login.h"
#include "net/session/LoginScene.h"
#include "net/session/WorldHooks.h"
#include "startup/FlowHooks.h"
#include "startup/SceneProcess.h"
#include "ui/framework/UIManager.h"
#include "world/sound/SoundService.h"

using login::Part;

State<int> NetworkProcess::slotCnt = freshPerAccount;
State<bool> NetworkProcess::bOnce = freshPerAccount;
State<uint32_t> GameMain::_CharUnique = fresh;

namespace {
using net::Handler;
const Handler onCharacter(&NetworkProcess::ReceiveCharINFO), onMakeable(&NetworkProcess::ReceiveCharacterCreateCheck),
    onCreate(&NetworkProcess::ReceiveCharCreate), onReturn(&NetworkProcess::ReceiveLogout, Handler::ReleaseLocks),
    onTimeOut(&NetworkProcess::ReceiveUserCharselectOut);

SelectCharInfo recordOf(const SP_CharINFO& packet) {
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

// The sheet over everything takes half a second.
void fadeSheet(float from, float to, std::function<void()> then) {
  const Ref<SceneObject> sheet = login::part(Part::Panel);
  if (!sheet) return then();
  sheet->show();
  Tween::stopAll(*sheet);
  tween(*sheet, from, to, 0.5, [sheet](float alpha) { sheet->need<Control>().groupAlpha = alpha; })
      .ease(Ease::Linear)
      .then(std::move(then));
}
void uncover() {
  fadeSheet(1, 0, [] { login::hide(Part::Panel); });
}

void showCharacters() {
  login::hide(Part::SelectServer);
  login::hide(Part::Backdrop);
  if (login::shown(Part::Background)) return login::closeBackground(NetworkProcess::OpeningEnd);
  fadeSheet(0, 1, [] {
    login::hide(Part::Panel);
    login::hide(Part::CreateChar);
    NetworkProcess::OpeningEnd(false);
  });
}

void openCreation() {
  login::hide(Part::SelectChar);
  login::show(Part::CreateChar);
  login::openCreation();
}

void listAgain() {
  NetworkProcess::SendSelectServer();
  login::show(Part::Loading);
}

void tellRefusal(const char* key) {
  login::tell(tr(key), [](bool confirmed) { NetworkProcess::Normal_ConfirmRecive(confirmed); });
}
}  // namespace

void NetworkProcess::ReceiveCharINFO(const SP_CharINFO& character) {
  const int count = character.CharCnt, place = character.CurCharNum;
  const bool none = count == 0 && place == 0;
  if (!login::shown() || (!none && (place < 1 || place > count)))
    return Log::warning("SM_CHARINFO : refused, {} of {}{}", place, count, login::shown() ? "" : " after the login");
  login::CharCnt = count;
  if (!login::m_dicCharInfo.contains(place)) login::m_dicCharInfo[place] = recordOf(character);
  if (place == count) {
    login::lineIsBack();
    login::hide(Part::Queue);
    login::hide(Part::Loading);
    if (none) {
      SendCharacterCreateCheck();
    } else {
      slotCnt = character.CharSlotCnt;
      showCharacters();
    }
    login::hide(Part::Logo);
  }
  if (Preferences::number("GoCharSelect") == 1) Preferences::set("GoCharSelect", 0);
}

void NetworkProcess::OpeningEnd(bool bDelay) {
  flow::SetLoginBGEffects(false, true);
  if (bDelay) {
    login::SelectCharUIView(slotCnt);
  } else {
    uncover();
    login::show(Part::SelectChar);
    login::SetListItem(slotCnt);
  }
  GameMain::BGMProcess("BundleDown_BGM", false);
}

void NetworkProcess::OpeningEnd_Create(bool) {
  flow::SetLoginBGEffects(false, true);
  uncover();
  openCreation();
  GameMain::BGMProcess("BundleDown_BGM", false);
}

void NetworkProcess::SendCharacterCreateCheck() {
  Log::log("CM_CHARACTER_MAKEABLE : ");
  NetworkMain::SendPacket(CP_CHARACTER_MAKEABLE{});
  UIManager::UILock_On(UILock::CharacterCreateCheck);
}

void NetworkProcess::ReceiveCharacterCreateCheck(const SP_CHARACTER_MAKEABLE& result) {
  UIManager::UILock_Off();
  if (result.i32Result != 0) return login::SecurityCharacterCreate();
  login::shown(Part::SelectChar) ? login::MoveCharacterCreate() : MoveCharacterCreate();
}

void NetworkProcess::MoveCharacterCreate() {
  bOnce = true;
  login::hide(Part::SelectServer);
  login::hide(Part::Backdrop);
  login::shown(Part::Background) ? login::closeBackground(OpeningEnd_Create) : openCreation();
}

void NetworkProcess::SendCharCreate(int type, uint32_t unique, int job, int gender, int partisan,
                                    const std::string& name) {
  Log::log("CM_CHARCREATE : {} / {} / {} / {} / {} / {}", type, unique, job, gender, partisan, name);
  UIManager::UILock_On(UILock::Connect);
  NetworkMain::SendPacket(CP_CharCreate{
      .iType = type, .iDelUnique = unique, .Job = job, .Gender = gender, .Partisan = partisan, .Name = name});
}

void NetworkProcess::ReceiveCharCreate(const SP_CharCreate& result) {
  UIManager::UILock_Off();
  switch (result.iType) {
    case Create: return login::CreateResult(result.iResult, result.iCharUnique);
    case Delete:
      if (result.iResult == 2) return tellRefusal("SYSTEM.CHAR.DELETE.FAIL_LEVEL");
      if (result.iResult == 1) return tellRefusal("SYSTEM.CHAR.DELETE.FAIL_MUNPA");
      break;
    case KeepAfterAll:
      if (result.iResult == 1) tellRefusal("SYSTEM.CHAR.DELETE.FAIL_OLD");
      break;
  }
  listAgain();
}

void NetworkProcess::SendSelectChar(uint32_t unique) {
  resetStates(Life::Character);  // before anything of the chosen one arrives
  GameMain::_CharUnique = unique;
  Log::log("CM_CHARSELECT : {}", unique);
  app::SetLog(fmt::format("NetworkMain/CP_CharSelect - unique : {}", unique));
  UIManager::UILock_On(UILock::Connect);
  const Ref<SceneProcess> start = GameMain::sceneProcess;
  NetworkMain::SendPacket(CP_CharSelect{.dwSelectUnique = unique,
                                        .ClientVer = start ? start->iVersion_Client : 0,
                                        .BundleVer = start ? start->iVersion_SVN : 0});
}

void NetworkProcess::SendLogout(int Type) {
  Log::log("CM_RETURN_CHARSELECT");
  UIManager::UILock_On(UILock::Disconnect);
  NetworkMain::SendPacket(CP_RETURN_CHARSELECT{._i32Type = Type});
}

void NetworkProcess::ReceiveLogout(const SP_RETURN_CHARSELECT& result) {
  if (result._i32Result != 0)
    TextDataHolder::GetTextData_ErrorMsg().UseMsg(result._i32Result);
  else
    result._i32Type != 0 ? app::Logout() : login::GoCharSelect();
}

void NetworkProcess::ReceiveUserCharselectOut(const SP_USER_CHARSELECT_OUT&) {
  if (login::shown(Part::Certification)) login::closeCertification();
  login::tell(tr("UI.CONFIRM.TIMEOUT"), BackServerSelect_ConfirmRecive);
}

void NetworkProcess::BackServerSelect_ConfirmRecive(bool) {
  const bool creates = login::shown(Part::CreateChar);
  if (!creates && !login::shown(Part::SelectChar)) return;
  if (creates && !login::shown(Part::SelectChar)) login::hide(Part::CreateChar);
  login::GoBackServerSelect();
}
