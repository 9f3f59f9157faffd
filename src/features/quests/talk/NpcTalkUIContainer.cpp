#include "features/quests/talk/NpcTalkUIContainer.h"

#include "core/Icons.h"
#include "core/Quests.h"
#include "core/ScreenHooks.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/quests/TextData_NPCTalkInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/dungeons/daily/DailyMessages.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/Talks.h"
#include "features/quests/talk/CameraActions.h"
#include "net/NetworkMain.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/CharacterPanel.h"
#include "ui/hud/OfflineMode.h"
#include "ui/widgets/Display.h"
#include "ui/widgets/Fading.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

WINDOW(UICon_NPCTalk_Container, NpcTalkUIContainer, Small, UITalk, 1000)

namespace {
const _TextData_NPCTalkInfo* rowOf(int talk) {
  return TextDataHolder::GetTextData_NPCTalkInfo().m_dicTextData_NPCTalkInfo.find(talk);
}

// The server always hears of the story, whoever talks.
void tellOfStart(int talk) {
  const auto* row = rowOf(talk);
  if (!row || !row->HasTalkStartValue()) return;
  Log::log("서버로 대화 시작 알리기 {}", talk);
  NetworkMain::QuestProcess(QUEST_MSG_NPCTALK_ON_QUEST, GameMain::mainQuest.iQuestIndex, 0, talk, false);
}
void tellOfEnd(int talk) {
  const auto* row = rowOf(talk);
  if (!row || !row->HasTalkEndValue()) return;
  Log::log("서버로 대화 종료 알리기 {}", talk);
  NetworkMain::QuestProcess(QUEST_MSG_TALK_ORDER, GameMain::mainQuest.iQuestIndex, 0, talk, false);
}

const bool endsWithCharacter = [] {
  onReset(Life::Character, [] {
    if (auto* window = known<NpcTalkUIContainer>()) window->forget();
    UIManager::StopCameraAction();  // the window may have gone in the middle of it
  });
  return true;
}();

bool trainsWithTarget() {
  const auto* mode = BaseScreenUI::panel<OfflineMode>();
  return mode && mode->Button_Offlinemode.shown();
}
}  // namespace

void withTalkWindow(const std::function<void(NpcTalkUIContainer&)>& use) {
  if (auto* window = known<NpcTalkUIContainer>()) return use(*window);
  withScreen<NpcTalkUIContainer>(use);
}
void playTalks(const std::vector<int>& talks, std::function<void()> over) {
  withTalkWindow([=](NpcTalkUIContainer& window) { window.Play(talks, over); });
}
void talkThen(const std::vector<int>& talks, std::function<void()> over) {
  playTalks(talks, [talks, over] {
    if (!talks.empty()) tellOfEnd(talks.back());
    if (over) over();
  });
}
void screen::playTalks(std::vector<int> talks) { ::playTalks(talks, &NetworkMain::Daily_Dungeon_Out); }

// --- talks

std::vector<NpcTalkUIContainer::Line> NpcTalkUIContainer::linesOf(const std::vector<int>& talks) {
  std::vector<Line> lines;
  for (size_t entry = 0; entry < talks.size(); ++entry)
    if (const auto* row = rowOf(talks[entry]))
      for (const std::string_view text : split(row->strNPCTalk_Talk, "@"))
        lines.push_back({entry, talks[entry], std::string(text)});
  return lines;
}

void NpcTalkUIContainer::Play(const std::vector<int>& talks, std::function<void()> over) {
  Talk talk{linesOf(talks), std::move(over)};
  if (heard_) return waiting_.push_back(std::move(talk));
  forgetChoices();  // a tap on one would end what is said now
  begin(std::move(talk));
}

void NpcTalkUIContainer::begin(Talk talk) {
  heard_ = std::move(talk);
  if (heard_->lines.empty()) return leave();
  line_ = 0;
  entry_.reset();
  figure_.clear();
  if (!trainsWithTarget()) PlayerControl::ClearAllAction();
  UIManager::AllUIClose(false);
  fade(0, 1, 0.25);
  appear();
}

void NpcTalkUIContainer::appear() {
  WaitAndFadeInOut_CanvasGroup::giveWay();  // the name of the place
  object().setLastSibling();
  if (activeInScene()) return onEnabled();
  UIManager::list_EscapeUICon.push_back(this);
  show();
  Taps::changes(object());               // as any window: he may still be tapping what lay there
  Taps::comesUp(_Button_Skip.object());  // he would lose all of it unread
}

void NpcTalkUIContainer::speak(size_t line) {
  line_ = line;
  const Line now = heard_->lines[line];
  const auto* row = rowOf(now.talk);
  if (row && std::exchange(entry_, now.entry) != now.entry) {
    hearVoice(*row);
    showSpeaker(*row);
    tellOf(now);
  }
  text_.type(now.text);
  spokeAt_ = Clock::gameTime();
  showButtons();
}

// Once, though he may go back and hear it again.
void NpcTalkUIContainer::tellOf(const Line& line) {
  if (line.entry < heard_->told) return;
  heard_->told = line.entry + 1;
  tellOfStart(line.talk);
}

void NpcTalkUIContainer::showButtons() {
  const auto* row = heard_ ? rowOf(heard_->lines[line_].talk) : nullptr;
  _Button_Before_Talk.shown(row && row->CanRewind && line_ > 0);
  _Button_Next_Talk.shown(row && line_ + 1 < heard_->lines.size());
  _Button_Skip.shown(row && row->CanSkip && !_Text_Funtion_SelectCon.shown());
}

void NpcTalkUIContainer::ClickNext() {
  if (_Text_Funtion_SelectCon.shown()) return ClickSkip();  // nothing of what he offers
  if (text_.complete() || callPending("leave")) return;
  if (heard_ && line_ + 1 < heard_->lines.size()) return speak(line_ + 1);
  end(false);
}
void NpcTalkUIContainer::ClickBefore() {
  if (!text_.complete() && !callPending("leave") && heard_ && line_ > 0) speak(line_ - 1);
}
void NpcTalkUIContainer::ClickSkip() { end(true); }

void NpcTalkUIContainer::end(bool skipped) {
  if (!heard_) return leave();
  if (!NetworkMain::canSend()) return forget();  // he hears it again when the server is back
  if (callPending("leave")) return;
  if (skipped)
    for (const Line& line : heard_->lines) tellOf(line);
  fade(1, 0, 0.1);
  callLater("leave", 0.1, [this] { leave(); });
}

void NpcTalkUIContainer::forget() {
  waiting_.clear();
  if (heard_) heard_->over = {};
  leave();
}

// The window is closed before anybody hears of it: what follows may be the next talk.
void NpcTalkUIContainer::leave() {
  cancelCalls("leave");
  if (heard_) GameMain::StropVoice();
  const auto over = heard_ ? std::exchange(heard_, {})->over : nullptr;
  text_.clear();
  forgetChoices();
  UICon::Close();
  if (UIManager::_bCamera_Action) UIManager::StopCameraAction();
  if (over) guarded("after a talk", over);
  if (heard_ || waiting_.empty()) return;
  Talk next = std::move(waiting_.front());
  waiting_.pop_front();
  begin(std::move(next));
}

// --- choices

void NpcTalkUIContainer::Start_SelectTalk_DataSet(const Choices& choices, int npc) {
  const auto* person = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(npc);
  if (!person || choices.empty() || heard_) return;
  if (choices.size() == 1) return choices[0]._Dele_OnClick ? choices[0]._Dele_OnClick() : void();

  choices_ = {};
  for (Widget& button : Button_Select) button.hide();
  bool oneSub = false;
  for (const TalkSelectButton_Data& choice : choices) {
    static constexpr enum_Select_Type places[] = {enum_Select_Type::Main, enum_Select_Type::Sub1,
                                                  enum_Select_Type::Funtion, enum_Select_Type::Null};
    enum_Select_Type place = places[choice._enum_Type];
    if (choice._enum_Type == TalkSelectButton_Data::Sub && std::exchange(oneSub, true)) place = enum_Select_Type::Sub2;
    const auto i = size_t(place);
    if (place == enum_Select_Type::Null || !choice._Dele_OnClick || choices_[i]) continue;
    choices_[i] = choice._Dele_OnClick;
    Text_Select[i] = choice._StringButton_Name;
    Button_Select[i].show();
  }
  _Image_FuntionSelect_Button_Icon.shown(person->strNPC_Icon != "0");
  _Image_FuntionSelect_Button_Icon.sprite(UIManager::GetSprite(person->strNPC_Icon, AtlasType::BundleIconAtlas).name);
  _Text_Funtion_SelectCon.show();
  if (const int meanwhile = person->iNPCTalkSelect_NpcIndex; rowOf(meanwhile)) return begin({linesOf({meanwhile}), {}});

  text_.clear();
  const auto& faces = TextDataHolder::GetTextData_NPCTalkInfo().m_dicTextData_NPC_Spine_Or_Sprite;
  const auto* face = faces.find(npc);
  FigureContainer.hide();
  Image_PictureChar.hide();
  Text_NpcName = person->strNPC_Name;
  if (face) showSpeaker(**face);  // under the name that he goes by there
  fade(0, 1, 0.25);
  appear();
}

void NpcTalkUIContainer::SelectFuntion(enum_Select_Type place) {
  if (place == enum_Select_Type::Null) return ClickSkip();
  const auto chosen = choices_.at(size_t(place));
  if (!chosen) return;
  forgetChoices();
  heard_.reset();  // what was said beside them
  chosen();
  if (!heard_) leave();
}

void NpcTalkUIContainer::forgetChoices() {
  choices_ = {};
  _Text_Funtion_SelectCon.hide();
}

// --- the window

void NpcTalkUIContainer::onBuilt() {
  object().need<BlurOnOff>();
  figureHome_ = FigureContainer.object().placement.position.y;
  followAlways(*this, FieldObjectManage::entered, [this](const Clickable&) {
    if (_Text_Funtion_SelectCon.shown()) leave();  // who has offered it isn't here
  });
}

void NpcTalkUIContainer::onEnabled() {
  UIManager::UIInvisibleInut(object());
  takeBars();
  if (heard_) speak(line_);
  showButtons();
}
void NpcTalkUIContainer::takeBars() {
  if (UIManager::SaveModeCheck) return;  // the sleeping screen shows them
  if (auto* bars = BaseScreenUI::panel<CharacterPanel>()) bars->moveTo(_SaveModeRectTr.object(), 1, true);
}

void NpcTalkUIContainer::onDisabled() {
  UIManager::UIInvisibleRemove(object());
  if (!_SaveModeRectTr.object().children().empty()) hud::GiveBackGoodsCon();
  if (activeSelf()) return;  // all screens are hidden for a while: the talk goes on afterwards
  forgetChoices();
  if (heard_) callLater("leave", 0, [this] { leave(); });  // somebody else has closed it
}
