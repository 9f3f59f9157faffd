#include "login/select/SelectCharManager.h"

#include "core/Icons.h"
#include "core/Numbers.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "engine/base/Clock.h"
#include "engine/media/Particles.h"
#include "login/TimeStamps.h"
#include "login/character/Episode.h"
#include "login/scene/LoginPanel.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/JobLook.h"
#include "login/select/LoginCharView.h"
#include "login/select/SelectServerManager.h"
#include "login/session/Login.h"
#include "net/DetailWords.h"
#include "net/NetworkMain.h"
#include "startup/definitions/MapManage.h"
#include "ui/framework/UIManager.h"
#include "world/sound/SoundService.h"

using login::m_dicCharInfo;

namespace {
constexpr Color gold{1, 0.91f, 0.45f, 1};
constexpr double slideTime = 0.35;
constexpr float rowHeight = 126;
constexpr float startSlides = 255, backSlides = 100, panelsSlide = 650;

using login::scene;
const char* answerWord(bool yes) { return yes ? "True" : "False"; }
void sprinkleInk(SceneObject& place) {
  Particles& drops = place.add<Particles>();
  drops.duration = 1;
  drops.rate = 24;
  drops.burst = 10;
  drops.lifetime = 0.9f;
  drops.velocity = 2;
  drops.gravity = 3.4f;
  drops.size = 0.07f;
  drops.color = {0.74f, 0.74f, 0.74f, 1};
}
bool isDue(const SelectCharInfo& who) { return GameMain::GetTImestampNowRealTime() >= who.deleteTimeStamp; }
}  // namespace

// --- a slot

void SelectCharListItem::SelectChar() { scene().SelectCharManager->SelectChar(CharNum); }
void SelectCharListItem::showSelected(bool selected) {
  bSelect = selected;
  ActiveCon_Selected.shown(selected);
  ActiveCon_NotSelected.shown(!selected);
  ActiveCon_NotChar.hide();
}

// --- the screen comes and goes

void SelectCharManager::onBuilt() {
  for (const auto& place : _InkParticle.object().children()) sprinkleInk(*place);
  if (const Ref<ScrollView> list = ScrollRect_SelectChar.object().get<ScrollView>())
    list->scrolled.push_back([this, list](Vec2) { CharScrollValueChange(*list); });
}

void SelectCharManager::onEnabled() {
  if (!std::exchange(homeKnown_, true)) {
    _ConnetBtn_Pos = Button_Type1_Connect.object().placement.position;
    _BackBtn_Pos = _Button_Back.object().placement.position;
  }
  _SelectPanelCon.object().placement.position.x = 0;
  scene().LoginCharView->hideBackgrounds();
  _InkParticle.hide();
  _bTween = true;
}

void SelectCharManager::onDisabled() {
  for (Widget* button : {&Button_Type1_Connect, &_Button_Back}) Tween::stopAll(button->object());
  Button_Type1_Connect.object().placement.position = _ConnetBtn_Pos;
  _Button_Back.object().placement.position = _BackBtn_Pos;
  _bTween = false;
}

// --- the list

void SelectCharManager::SetListItem(int CharSlotCnt) {
  const int shown = std::clamp(CharSlotCnt, usualSlots, slots);
  if (const Ref<ScrollView> list = ScrollRect_SelectChar.object().get<ScrollView>()) {
    list->setContentSize({0, shown > usualSlots ? rowHeight * float(shown) : 0});
    list->setNormalizedPosition({0, 1});
  }
  SelectCharNum = 0;
  InitListItem();
  for (int i = 0; i < shown; ++i) {
    SelectCharListItem& row = ListItem_Char[size_t(i)];
    const SelectCharInfo* who = i < CharSlotCnt ? m_dicCharInfo.find(i + 1) : nullptr;
    row.show();
    row.CharNum = who ? i + 1 : i < CharSlotCnt ? row.empty : row.locked;
    if (!who) {
      row.bSelect = false;
      row.ActiveCon_Selected.hide();
      row.ActiveCon_NotSelected.hide();
      row.ActiveCon_NotChar.show();
      const bool free = row.CharNum == row.empty;
      for (Widget* part : {&row.Image_Add, &row._Text_Add}) part->shown(free);
      for (Widget* part : {&row.Image_Lock, &row._Text_Lock}) part->shown(!free);
      continue;
    }
    const bool leaves = who->deleteTimeStamp != 0;
    row.Text_Name = who->Name + (leaves ? tr("UI.CHAR.SELECT.WAIT.DELETE") : "");
    row.Text_Name_N = row.Text_Name;
    row.Text_LV = tr("UI.CHARINFO.FAME") + "." + std::to_string(who->charLv);
    row.Text_LV_N = row.Text_LV;
    row.Text_Name.textColor(leaves ? colors::red : gold);
    row.Text_Name_N.textColor(leaves ? colors::red : gold.withAlpha(0.71f));
    row.Text_LV.textColor(leaves ? colors::red : colors::white);
    row.Text_LV_N.textColor(leaves ? colors::red : colors::white.withAlpha(0.71f));
    if (const JobLook* look = JobLook::of(who->charJob))
      for (Widget* icon : {&row.Image_Job, &row.Image_Job_N}) icon->sprite(look->icon);
    row.showSelected(i == 0);
    if (i > 0) continue;
    SelectCharNum = 1;
    SetSelectChar(1);
  }
}

void SelectCharManager::InitListItem() {
  for (const Ref<SelectCharListItem>& row : ListItem_Char) row->hide();
}

const SelectCharInfo* SelectCharManager::selected() const { return m_dicCharInfo.find(SelectCharNum); }

void SelectCharManager::refuse(const char* key, void (SelectCharManager::*answer)(bool)) {
  scene().tell(tr(key), [this, answer](bool yes) { (this->*answer)(yes); });
}
void SelectCharManager::SelectChar_ConfirmRecive(bool bConfirm) {
  Log::log("SelectChar_ConfirmRecive : {}", answerWord(bConfirm));
}
void SelectCharManager::GameStart_ConfirmRecive(bool bConfirm) {
  Log::log("GameStart_ConfirmRecive : {}", answerWord(bConfirm));
}

void SelectCharManager::SelectChar(int CharNum) {
  if (_bGameStart && entering_.running()) return;
  if (scene().bSetNickEvent && scene().CreatedCharCnt != 0)
    return refuse("UI.CREATE.CHAR.ERROR.MSG.2", &SelectCharManager::SelectChar_ConfirmRecive);
  if (CharNum > 0 && m_dicCharInfo.contains(CharNum)) {
    SelectCharNum = CharNum;
    GameMain::SoundEffect("Sound_UI_CharacterSelect", false, false);
    GameMain::SoundEffect("Sound_UI_CharacterSelect_Wind", false, false);
    for (const Ref<SelectCharListItem>& row : ListItem_Char)
      if (row->CharNum > 0) row->showSelected(row->CharNum == CharNum);
    return SetSelectChar(CharNum);
  }
  if (CharNum >= 0) {
    if (!PlayerControl::UILockSet.contains(UILock::CharacterCreateCheck)) NetworkProcess::SendCharacterCreateCheck();
    return;
  }
  refuse("UI.CHAR.SELECT.ERROR.MSG.1", &SelectCharManager::SelectChar_ConfirmRecive);
}

// --- the one that shows

std::string SelectCharManager::lastPlace(const SelectCharInfo& who) const {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(who.uMapID);
  if (!map) return "";
  const int number =
      map->innerMapNumber(int(NetworkMain::UncombineX(who.uPos)), int(NetworkMain::UncombineY(who.uPos)));
  const InnerMapInfo* inner = map->innerMap(number);
  return inner ? inner->MapName : map->WorldMapName;
}

void SelectCharManager::SetSelectChar(int charNum) {
  const SelectCharInfo* who = charNum < 1 ? nullptr : m_dicCharInfo.find(charNum);
  if (!who) return;
  _SelectChar_Cashing = *who;
  _iCharNum_Cashing = charNum;
  Text_CharName = who->Name;
  Text_Munpa = who->gName.empty() ? tr("SYSTEM.CHARACTERSELECT.NoneGuild") : who->gName;
  if (const JobLook* look = JobLook::of(who->charJob)) {
    Image_Job.sprite(look->icon);
    Image_JobMaterial.sprite(look->icon);
    Text_Job = tr(look->name);
    Text_Job_En = tr(look->nameEn);
  }
  Text_Lv = grouped(who->charLv);

  constexpr uint32_t day = 24 * 60 * 60;
  const uint32_t now = GameMain::GetTImestampNowRealTime(),
                 away = now > who->uSaveTimeStamp ? now - who->uSaveTimeStamp : 0;
  bool found = false;
  Text_RecentlyAccessed =
      away < day ? tr("SYSTEM.TIME.RECENT")
                 : GameMain::GetTranslationFile("SYSTEM.TIME.RECENT_DaysAgo", found, true, std::chrono::seconds(away));
  Text_RecentlyPos = lastPlace(*who);
  Text_MakeTime = dateText(tr("SYSTEM.TIME.DateTime_Format"), GameMain::GetDateTime_ByLocal(who->uMakeTimeStamp));

  scene().LoginCharView->show();
  scene().LoginCharView->SetCharacter(who->pcid, charNum, "start", false, true);
  SetCharBg(who->charJob);
  Button_Delete.show();
  Button_Type1_Connect.sprite("ConnectBtnBg");
  showDeletion(*who);

  const double wait = _bOpen ? 0.3 : 0.8;
  _InfoCon.alpha(0);
  cancelCalls("SelectInfoView");  // of the character before
  if (std::exchange(_bTween, false)) slideButtons(startSlides, -backSlides, wait);
  if (_bOpen)
    SelectInfoView();
  else
    callLater("SelectInfoView", wait - 0.3, [this] { SelectInfoView(); });
  _bOpen = true;
  _bGameStart = false;
  GameMain::_CurrentEpisode = who->iEpisode;
}

void SelectCharManager::SetCharBg(int Job) { scene().LoginCharView->showBackground(Job); }

void SelectCharManager::showDeletion(const SelectCharInfo& who) {
  const bool leaves = who.deleteTimeStamp != 0;
  Button_Type1_Connect.touchable(!leaves);
  Button_Type1_Connect.color(leaves ? Color{0.4f, 0.4f, 0.4f, 1} : colors::white);
  Text_Delete = tr(leaves ? "SYSTEM.CHARACTERSELECT.CancleDeleteCharacter" : "SYSTEM.CHARACTERSELECT.DeleteCharacter");
  DeleteCharInfoCon.shown(leaves);
  if (!leaves) return;
  Button_Delete.shown(!isDue(who));
  Text_DeleteInfo = isDue(who) ? tr("SYSTEM.CHARACTERSELECT.Already_DeletedCharacter_Confirm")
                               : tr("SYSTEM.CHARACTERSELECT.Ready_To_Delete") + " (" +
                                     dayAndMinute(who.deleteTimeStamp) + " " + tr("SYSTEM.ETC.DELETE") + ")";
}

void SelectCharManager::fadeInfo(float from, float to, double delay) {
  Tween::stopAll(_InfoCon.object());
  tween(_InfoCon.object(), from, to, slideTime, [this](float alpha) { _InfoCon.alpha(alpha); }).delay(delay);
}
void SelectCharManager::SelectInfoView() {
  fadeInfo(0, 1, 0.5);
  _InkParticle.hide();
  _InkParticle.show();  // it splashes anew
}

void SelectCharManager::slideButtons(float up, float down, double delay) {
  const auto slide = [&](Widget& button, float by) {
    SceneObject& object = button.object();
    const float from = object.placement.position.y;
    tween(object, from, from + by, slideTime, [&object](float y) { object.placement.position.y = y; })
        .delay(delay)
        .ease(Ease::OutCubic);
  };
  slide(Button_Type1_Connect, up);
  slide(_Button_Back, down);
}

// --- deletion

void SelectCharManager::CharDelete() {
  const SelectCharInfo* who = selected();
  if (!who || _bGameStart) return;
  const bool leaves = who->deleteTimeStamp != 0;
  if (leaves && isDue(*who)) return ScreenTouch();
  if (!leaves) GameMain::SoundEffect("Sound_UI_Char_Delete", false, false);
  const char* question = leaves ? "UI.CHAR.DELETE.CONFIRM.CANCEL" : "UI.CHAR.DELETE.CONFIRM";
  scene().ask(tr(question, {{"<CHAR_NAME>", who->Name}}), [this](bool yes) { CharDelete_ConfirmRecive(yes); });
}

void SelectCharManager::CharDelete_ConfirmRecive(bool bConfirm) {
  Log::log("CharDelete_ConfirmRecive : {}", answerWord(bConfirm));
  const SelectCharInfo* who = selected();
  if (!bConfirm || !who) return;
  const int type = who->deleteTimeStamp == 0 ? NetworkProcess::Delete : NetworkProcess::KeepAfterAll;
  NetworkProcess::SendCharCreate(type, who->charunique, 0, 0, 0, "");
}

void SelectCharManager::ScreenTouch() {
  if (!_bGameStart) NetworkProcess::SendSelectServer();
}

// --- the ways on

void SelectCharManager::GameStart() {
  if (_bGameStart || PlayerControl::UILockSet.contains(UILock::Connect)) return;  // a second tap
  const SelectCharInfo* who = selected();
  if (!who) return refuse("UI.CHAR.SELECT.ERROR.MSG.2", &SelectCharManager::GameStart_ConfirmRecive);
  if (who->deleteTimeStamp != 0)
    return refuse("UI.CHAR.SELECT.ERROR.MSG.3", &SelectCharManager::GameStart_ConfirmRecive);
  NetworkProcess::SendSelectChar(who->charunique);
}

void SelectCharManager::MoveCharacterCreate() {
  scene().LoginPanel->fade(0, 1, 0.5, [] { NetworkProcess::OpeningEnd_Create(false); });
}

void SelectCharManager::GoBackServerSelect() {
  if (_bGameStart) return;
  CheckObject();
  NetworkMain::UpdateServerState();
  scene().SelectServerManager->SetServerSelectBtn(true);
}
void SelectCharManager::CheckObject() { scene().go({LoginStep::Servers}); }

// --- scroll hints

void showScrollHints(ScrollView& list, Widget& down, Widget& up, bool never) {
  const float y = list.offset().y, room = list.content().height() - list.object().height(),
              p = list.normalizedPosition().y;
  down.shown(!never && y < room && p > 0.001f);
  up.shown(!never && y > 0 && p < 0.999f);
}
void SelectCharManager::CharScrollValueChange(ScrollView& scrollRect) {
  showScrollHints(scrollRect, _Obj_ScrollDown, _Obj_ScrollUp, _bGameStart);
}

// --- into the world

void SelectCharManager::MapLoadAnimDelay(const SP_MapLoad& MapLoad) {
  if (!_SelectChar_Cashing) return entering_.begin(MapLoad, {[](const char*, bool) {}, [this] { OpeningEnd(); }});
  _bGameStart = true;
  cancelCalls("SelectInfoView");
  fadeInfo(1, 0, 0);
  Widget& notice = scene().Button_Type_Notice;
  tween(notice.object(), 1, 0, slideTime, [&notice](float alpha) { notice.alpha(alpha); }).ease(Ease::Linear);
  SceneObject& panels = _SelectPanelCon.object();
  tween(panels, 0, panelsSlide, slideTime, [&panels](float x) {
    panels.placement.position.x = x;
  }).ease(Ease::OutCubic);
  slideButtons(-startSlides, backSlides, 0);
  _Obj_ScrollDown.hide();
  _Obj_ScrollUp.hide();
  const auto play = [this](const char* animation, bool loop) {
    scene().LoginCharView->SetCharacter(_SelectChar_Cashing->pcid, _iCharNum_Cashing, animation, loop, false);
  };
  entering_.begin(MapLoad, {play, [this] { ReceiveMapLoad(); }});
}

void SelectCharManager::ReceiveMapLoad() {
  const SelectCharInfo& who = *_SelectChar_Cashing;
  const JobLook& look = JobLook::orSwordsman(who.charJob);
  const bool woman = who.charGender != 0 && JobLook::of(who.charJob);
  entering_.playEffects(look.effect("Change", woman), look.effect("Fade", woman),
                        woman ? look.soundWoman : look.soundMan, {90, 744});
}
