#include "ui/hud/TimeLimits.h"

#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "data/quests/TextData_QuestHelp.h"
#include "data/quests/TextData_QuestInfo.h"
#include "features/quests/OtherRooms.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/talk/UICon_Confirm_MiniChat.h"
#include "net/session/WorldHooks.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/widgets/Timed.h"
#include "world/map/MyPlace.h"

HUD_PANEL(Quest_TimeLimit, "Queste_TimeLimit", 78)
HUD_PANEL(SimpleTimeLimit, "SimpleTimeLimit", 79)

void hud::Clear_On_MapLoad() {
  if (auto* limit = BaseScreenUI::panel<Quest_TimeLimit>()) limit->Clear_On_MapLoad();
  if (auto* limit = BaseScreenUI::panel<SimpleTimeLimit>()) limit->Clear_On_MapLoad();
}
void quests::timeLimit(int quest, int milliseconds) {
  auto* limit = BaseScreenUI::panel<Quest_TimeLimit>();
  if (!limit) return;
  limit->TimeLimit(milliseconds == 0, milliseconds, "");
  if (milliseconds != 0) return;
  limit->OnOffButton(false, "");
  limit->RemoveLisner(fmt::format("QUEST_MSG_KILLTIMEATTACK_{}", quest));
}

void Quest_TimeLimit::onBuilt() {
  OffTimeLimit();
  callEvery("offer", 1, 1, [this] { offer(); });  // the part of the map where he walks decides, and his quests
}

void Quest_TimeLimit::TimeLimit(bool IsStop, int TimeTic, const std::string& Msg) {
  OffTimeLimit();
  if (IsStop || TimeTic <= 0) return;
  setOrHide(Text_TimeLimitMsg, Msg);
  _Obj_TimeLimit.show();
  countdown(Text_TimeLimit, GameMain::GetTImestampNowRealTime() + uint32_t(TimeTic) / 1000, [this] { OffTimeLimit(); });
}
void Quest_TimeLimit::OffTimeLimit() {
  stopCountdown(Text_TimeLimit);
  Text_TimeLimitMsg = "";
  Text_TimeLimitMsg.hide();
  _Obj_TimeLimit.hide();
}

void Quest_TimeLimit::SetButton(const std::string& Button_Name, const std::string& Msg) {
  _Text_Button = Button_Name;
  OnOffButton(true, Msg);
}
void Quest_TimeLimit::OnOffButton(bool IsOn, const std::string& Msg) {
  _Obj_Button.shown(IsOn);
  setOrHide(Text_EscapeMsg, IsOn ? Msg : "");
}
int Quest_TimeLimit::AddButtonLisner(const std::string& Key, std::function<void()> dele_OnClickButton) {
  if (DicEvent.contains(Key)) return 1;
  DicEvent[Key] = std::move(dele_OnClickButton);
  return 0;
}
int Quest_TimeLimit::RemoveLisner(const std::string& Key) { return DicEvent.erase(Key) ? 0 : 1; }
void Quest_TimeLimit::OnClick() {
  const auto all = DicEvent;
  for (const auto& [key, call] : all) call();
}

void Quest_TimeLimit::offer() {
  offerEscape();
  ActiveQuestHelp();
}
// Some dungeons can be given up.
void Quest_TimeLimit::offerEscape() {
  const InnerMapInfo* part = GameMain::myMapPart();
  if (!part || !part->_b_CanEscapeButton || _Obj_Button.shown()) return;
  AddButtonLisner("MiniMap_", [this] {
    constexpr int giveUp = 114;
    ask(*this, {.text = tr("UI.MINIMAP.DUNGEON.GIVE.UP.MSG"), .title = tr("UI.MINIMAP.DUNGEON.GIVE.UP")},
        [] { NetworkMain::QuestProcess(giveUp, 0, 0, 0, true); });
  });
  SetButton(tr("UI.MINIMAP.DUNGEON.GIVE.UP"), "");
}

const _TextData_QuestHelp* Quest_TimeLimit::HasQuestHelp() {
  for (const QuestData_Main* quest : TextDataHolder::GetTextData_QuestInfo().GetCurruntQuestList())
    if (!quest->IsClear)
      if (const auto* help = TextDataHolder::GetTextData_QuestHelp().GetData(GameMain::MyMapIndex, GameMain::MyMapNum,
                                                                             quest->iQuestIndex))
        return help;
  return nullptr;
}
void Quest_TimeLimit::ActiveQuestHelp() { _Obj_Help.shown(HasQuestHelp()); }
void Quest_TimeLimit::Click_Help() {
  const _TextData_QuestHelp* help = HasQuestHelp();
  if (!help) return;
  const auto* const guide = known<UICon_Confirm_MiniChat>();
  if (guide && guide->stays()) return tell(brokenLines(help->_str_Explain));  // he is still needed
  withScreen<UICon_Confirm_MiniChat>([its = *help](UICon_Confirm_MiniChat& bubble) {
    constexpr int usual = 5000;
    const int duration = its._i32_DurationTic > 0 ? its._i32_DurationTic : usual;  // else it would never go
    bubble.Confirm_MiniChat("", fmt::format("#{}^\n{}", its._Str_Head, brokenLines(its._str_Explain)),
                            TalkPosType::우측중단, float(duration) / 1000, float(its._i32_Dleay) / 1000,
                            its._str_VoiceFileName == "0" ? "" : its._str_VoiceFileName);
    bubble.SetFigure(its._str_SpineName);
  });
}

void Quest_TimeLimit::Clear_On_MapLoad() {
  OffTimeLimit();
  OnOffButton(false, "");
  DicEvent.clear();
}
