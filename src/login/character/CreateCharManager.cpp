#include "login/character/CreateCharManager.h"

#include "core/PlayerState.h"
#include "core/TextChecks.h"
#include "core/Texts.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Tween.h"
#include "engine/services/Device.h"
#include "engine/ui/LayoutGroup.h"
#include "login/character/Episode.h"
#include "login/scene/LoginPanel.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/scene/Vovadu_login_title_Controler.h"
#include "login/select/JobLook.h"
#include "login/select/LoginCharView.h"
#include "login/select/SelectCharManager.h"
#include "login/session/CharacterChoice.h"
#include "login/session/Login.h"
#include "startup/EndpointUrls.h"
#include "startup/FlowHooks.h"
#include "ui/framework/UIManager.h"
#include "world/sound/SoundService.h"

State<int> GameMain::_CurrentEpisode = freshPerAccount;  // the choice of a character sets it, and must not undo it

namespace {
constexpr int jobs = 5, nameUnits = 20;
using login::scene;
const char* answerWord(bool yes) { return yes ? "True" : "False"; }
}  // namespace

int flow::currentEpisode() { return GameMain::_CurrentEpisode; }

// --- the button of a job

void CreateCharSelectChar::Init(::SelectedJob myType, const std::string&, bool bSelect) {
  job = int(myType);
  const JobLook& look = *JobLook::of(job);
  for (Widget& image : images) image.sprite(look.icon);
  Text_Name = tr(look.name);
  _Text_Job_En = tr(look.nameEn);
  OnSelectButton(bSelect);
}
void CreateCharSelectChar::OnSelectButton(bool bSelect) {
  Objects[0].shown(!bSelect);
  Objects[1].shown(bSelect);
}
void CreateCharSelectChar::SelectJob() { scene().CreateCharManager->SelectJob(job); }

// --- choosing

void CreateCharManager::onBuilt() {
  InputBg.limit(nameUnits);  // the server takes no more; nobody gets another name than he typed
  if (const Ref<ScrollView> list = ScrollRect_Job.object().get<ScrollView>())
    list->scrolled.push_back([this, list](Vec2) { CharScrollValueChange(*list); });
}

bool CreateCharManager::onPointerClick(PointerEvent& event) {
  if (event.pressed) Log::log("Clicked on: {}", event.pressed->name);
  return false;
}

void CreateCharManager::onEnabled() {
  scene().Vovadu_login_title->hide();
  scene().LoginCharView->hideBackgrounds();
}

void CreateCharManager::onFrame() {  // the ink behind the words is wet still
  SceneObject& ink = _InkGraphic.object();
  const float time = float(Clock::gameTime());
  ink.localRotation = Quat::euler({0, 0, 0.5f * std::sin(time * 1.1f)});
  ink.localScale.y = 1 + 0.05f * std::sin(time * 1.7f);
}

void CreateCharManager::Open() {
  for (int job = 1; job <= jobs; ++job) button(job).Init(::SelectedJob(job), "", false);
  previewLoads = false;
  InputBg = "";
  Partisan = 0;
  SelectGender(0);
  SelectedJob = ::SelectedJob::SWORDMAN;
  button(1).OnSelectButton(true);
  SetInfo();
  GameMain::_CurrentEpisode = 1;
}

void CreateCharManager::SelectGender(int gender) {
  if (previewLoads || entering_.running()) return;
  Gender = gender;
  GameMain::SoundEffect("Sound_UI_Character_Btn", false, false);
  const bool man = gender == 0;
  constexpr Color chosen = colors::white, other{0.5f, 0.5f, 0.5f, 1};
  Button_Gender_Man.sprite(man ? "Male_Unactivated_1" : "Male_Unactivated_0");
  Button_Gender_Man.color(man ? chosen : other);
  Button_Gender_Woman.sprite(man ? "Female_unactivated_0" : "Female_unactivated_1");
  Button_Gender_Woman.color(man ? other : chosen);
  Button_GenderMan.look(man ? "login.slot.chosen" : "login.slot");
  Button_GenderWoman.look(man ? "login.slot" : "login.slot.chosen");
  Text_Man.textColor(colors::white);
  Text_Woman.textColor(colors::white);
  SetInfo();
}

void CreateCharManager::SelectJob(int job) {
  if (job < 1 || job > jobs || job == int(SelectedJob) || previewLoads || entering_.running()) return;
  GameMain::SoundEffect("Sound_UI_CharacterSelect", false, false);
  GameMain::SoundEffect("Sound_UI_CharacterSelect_Wind", false, false);
  button(job).OnSelectButton(true);
  button(int(SelectedJob)).OnSelectButton(false);
  SelectedJob = ::SelectedJob(job);
  SetInfo();
}
void CreateCharManager::SelectJob_Open(int job) {
  if (job < 1 || job > jobs || previewLoads) return;
  button(job).OnSelectButton(true);
  SelectedJob = ::SelectedJob(job);
  SetInfo();
}

void CreateCharManager::SetInfo() {
  const JobLook& look = *JobLook::of(int(SelectedJob));
  SetCharBg(int(SelectedJob));
  Image_Job.sprite(look.icon);
  Text_Job = tr(look.name);
  _Text_Job_En = tr(look.nameEn);
  CharAbliltySet(SelectedJob);
  _ExplanCon.hide();
  _ExplanCon.show();
  Tween::stopAll(Text_Explan.object());
  Text_Explan = replaced(tr(look.explanation), "|", "\n");
  rebuildLayout(_ExplanCon.object());
  tween(Text_Explan.object(), 0, 1, 0.4, [this](float alpha) { Text_Explan.alpha(alpha); })
      .ease(Ease::Linear)
      .delay(0.5);
  Tween::stopAll(_InkGraphic.object());
  tween(_InkGraphic.object(), 0, 1, 0.4, [this](float painted) { _InkGraphic.fill(painted); });  // as by a brush
  _iSelectPcID = JobLook::previewOf(int(SelectedJob), Gender);
  scene().LoginCharView->show();
  scene().LoginCharView->SetCharacter(_iSelectPcID, -1, "start", false, true);
}
void CreateCharManager::SetCharBg(int Job) { scene().LoginCharView->showBackground(Job); }
void CreateCharManager::CharAbliltySet(::SelectedJob) { GameMain::bCharAblilty = true; }
void CreateCharManager::CharScrollValueChange(ScrollView& scrollRect) {
  showScrollHints(scrollRect, _Obj_ScrollDown, _Obj_ScrollUp, entering_.running());
}

// --- creating

void CreateCharManager::refuse(const char* key) {
  scene().tell(tr(key), [this](bool yes) { CreateChar_ConfirmRecive(yes); });
}
void CreateCharManager::CreateChar_ConfirmRecive(bool bConfirm) {
  Log::log("CreateChar_ConfirmRecive : {}", answerWord(bConfirm));
}
void CreateCharManager::CreateChar_NickConfirmRecive(bool bConfirm) {
  Log::log("CreateChar_NickConfirmRecive : {}", answerWord(bConfirm));
}

void CreateCharManager::CreateChar() {
  if (PlayerControl::UILockSet.contains(UILock::Connect) || entering_.running()) return;  // a second tap
  const std::string name = InputBg.text();
  if (name.empty()) return scene().tell(tr("UI.CREATE.CHAR.ERROR.MSG.1"));
  if (GameMain::CheckProhibitWords(name, true))
    return scene().tell(tr("UI.Mail.System.ForbiddenWord"), [this](bool yes) { CreateChar_NickConfirmRecive(yes); });
  NetworkProcess::SendCharCreate(NetworkProcess::Create, 0, int(SelectedJob), Gender, Partisan, name);
}

void CreateCharManager::CreateResult(int result, CharId charUnique) {
  switch (result) {
    case 0:
      NetworkProcess::SendSelectChar(charUnique);  // forgets the character before
      GameMain::bCharAblilty = true;
      break;
    case 1: return refuse("UI.CREATE.CHAR.ERROR.MSG.3");
    case 2: return refuse("UI.CREATE.CHAR.ERROR.MSG.4");
    case 3: return refuse("UI.Mail.System.ForbiddenWord");
    case 10: return refuse("UI.CREATE.CHAR.ERROR.MSG.5");
    case 100: {  // made before the server opens: it plays later
      scene().CreatedCharCnt = 1;
      NetworkProcess::SendSelectServer();
      scene().ConfirmManager->show();
      scene().ConfirmManager->SetConfirm(
          1, replaced(tr("UI.CHARACTER.EARLYCREATE.TEXT"), "|", "\n"), [this](bool yes) { Move_Rounge(yes); },
          tr("UI.CHARACTER.EARLYCREATE.TITLE"), false, tr("UI.CHARACTER.EARLYCREATE.ROUNGELINK"), "닫기");
      break;
    }
    case 101: return refuse("UI.CREATE.CHAR.ERROR.MSG.2");
    case 102:
      return scene().tell(tr("UI.CREATE.CHAR.ERROR.MSG.8"), [this](bool yes) { CreateChar_ConfirmRecive_Back(yes); });
  }
}
void CreateCharManager::CreateChar_ConfirmRecive_Back(bool) {
  if (activeInScene()) Back();
}
void CreateCharManager::Move_Rounge(bool bConfirm) {
  if (bConfirm) Services::get<Device>().openAddress(DEFINE_URL::cafe_url_main);
}

void CreateCharManager::Back() {
  if (entering_.running()) return;
  login::CharCnt > 0 ? NetworkProcess::SendSelectServer() : scene().SelectCharManager->GoBackServerSelect();
}

void CreateCharManager::FadeInOut() { scene().LoginPanel->fadeAway(0.5); }

// --- into the world

void CreateCharManager::MapLoadAnimDelay(const SP_MapLoad& MapLoad) {
  _Obj_ScrollDown.hide();
  _Obj_ScrollUp.hide();
  const auto play = [this](const char* animation, bool loop) {
    scene().LoginCharView->SetCharacter(_iSelectPcID, -1, animation, loop, false);
  };
  entering_.begin(MapLoad, {play, [this] { CreateCharStart(); }});
}
void CreateCharManager::CreateCharStart() {
  const JobLook& look = *JobLook::of(int(SelectedJob));
  const bool woman = Gender != 0;
  entering_.playEffects(look.effect("Create", woman), look.effect("Fade", woman),
                        woman ? look.soundWoman : look.soundMan, {90, 385});
}
