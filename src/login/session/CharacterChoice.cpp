#include "login/session/CharacterChoice.h"

#include "core/AppHooks.h"
#include "core/PlayData.h"
#include "core/Texts.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/services/Preferences.h"
#include "login/character/CreateCharManager.h"
#include "login/identity/UICon_Confirm_Security.h"
#include "login/scene/LoginBgEffects.h"
#include "login/scene/LoginPanel.h"
#include "login/scene/LoginReadyQueue.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/SelectCharManager.h"
#include "login/session/Login.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/session/Connection.h"
#include "net/session/WorldHooks.h"
#include "startup/SceneProcess.h"
#include "ui/framework/UIManager.h"
#include "world/sound/SoundService.h"

State<int> NetworkProcess::slotCnt = freshPerAccount;
State<bool> NetworkProcess::bOnce = freshPerAccount;
State<OrderedMap<int, SelectCharInfo>> login::m_dicCharInfo = freshPerAccount;
State<int> login::CharCnt = freshPerAccount;

namespace {
using net::Handler;
const Handler onCharacter(&NetworkProcess::ReceiveCharINFO), onMakeable(&NetworkProcess::ReceiveCharacterCreateCheck),
    onCreate(&NetworkProcess::ReceiveCharCreate), onTimeOut(&NetworkProcess::ReceiveUserCharselectOut);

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

LoginUIMnanger& scene() { return *GameMain::LoginUIMnanger; }

void closeBackground(void (*then)(bool bDelay)) {
  scene().go({LoginStep::Gate});
  scene().LoginBGEffects->get<LoginBgEffects>()->ServerSelect(then);
}

constexpr double sheetTime = 0.5;
void showCharacters() {
  if (scene().backgroundShown()) return closeBackground(NetworkProcess::OpeningEnd);
  scene().LoginPanel->fade(0, 1, sheetTime, [] { NetworkProcess::OpeningEnd(false); });
}

void openCreation() {
  scene().go({LoginStep::Creation});
  scene().CreateCharManager->Open();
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
    scene().waitFor(LoginStep::Nothing);
    if (none) {
      SendCharacterCreateCheck();
    } else {
      slotCnt = character.CharSlotCnt;
      showCharacters();
    }
  }
  if (Preferences::number("GoCharSelect") == 1) Preferences::set("GoCharSelect", 0);
}

void NetworkProcess::OpeningEnd(bool bDelay) {
  if (bDelay) return scene().SelectCharUIView(slotCnt);
  scene().go({LoginStep::Characters});
  scene().LoginPanel->fadeAway(sheetTime);
  scene().SelectCharManager->SetListItem(slotCnt);
}

void NetworkProcess::OpeningEnd_Create(bool) {
  openCreation();
  scene().LoginPanel->fadeAway(sheetTime);
}

void NetworkProcess::SendCharacterCreateCheck() {
  Log::log("CM_CHARACTER_MAKEABLE : ");
  NetworkMain::SendPacket(CP_CHARACTER_MAKEABLE{});
  UIManager::UILock_On(UILock::CharacterCreateCheck);
}

void NetworkProcess::ReceiveCharacterCreateCheck(const SP_CHARACTER_MAKEABLE& result) {
  UIManager::UILock_Off();
  if (!login::shown()) return;
  if (result.i32Result != 0) return scene().SecurityCharacterCreate();
  SelectCharManager& characters = *scene().SelectCharManager;
  characters.activeInScene() ? characters.MoveCharacterCreate() : MoveCharacterCreate();
}

void NetworkProcess::MoveCharacterCreate() {
  bOnce = true;
  scene().backgroundShown() ? closeBackground(OpeningEnd_Create) : openCreation();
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

void NetworkProcess::SendSelectChar(uint32_t unique) {
  resetStates(Life::Character);  // before anything of the chosen one arrives
  PlayData::_CharUnique = unique;
  Log::log("CM_CHARSELECT : {}", unique);
  app::SetLog(fmt::format("NetworkMain/CP_CharSelect - unique : {}", unique));
  UIManager::UILock_On(UILock::Connect);
  const Ref<SceneProcess> start = GameMain::sceneProcess;
  NetworkMain::SendPacket(CP_CharSelect{.dwSelectUnique = unique,
                                        .ClientVer = start ? start->iVersion_Client : 0,
                                        .BundleVer = start ? start->iVersion_SVN : 0});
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
