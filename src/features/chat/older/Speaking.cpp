// What the player says in the older chat, and on which channel.
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/TextChecks.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/TextUnits.h"
#include "engine/ui/Taps.h"
#include "features/castle/CastleNotices.h"
#include "features/chat/older/ChattingUIContainer.h"
#include "features/mainscreen/older/Gates.h"
#include "net/packets/Social.h"
#include "ui/dialogs/Questions.h"

using C = enum_ChatType;

namespace {
constexpr C sendable[ChattingUIContainer::channels] = {C::Normal, C::Server, C::Local, C::Guild, C::Party, C::Whisper};

const char* labelOf(C channel) {
  switch (channel) {
    case C::Normal: return castle::onCastleMap() ? "팀채팅" : "일반";
    case C::Server: return "전체";
    case C::Local: return "지역";
    case C::Guild: return "문파";
    case C::Party: return "협객";
    default: return "귓속말";
  }
}
}  // namespace

// --- the channel

void ChattingUIContainer::SendSelectOpen() {
  if (SendSelectContainer.shown()) return SendSelectContainer.hide();
  for (size_t i = 0; i < channels; ++i)
    SendSelectBtn[i].dimmed((sendable[i] == C::Guild && !chat::inGuild()) ||
                            (sendable[i] == C::Party && !chat::inParty()));
  openMenu(SendSelectContainer);
}
void ChattingUIContainer::ClickSendSelect(int place) {
  const C type = sendable[size_t(place)];
  if (type == C::Server) {
    const int level = TextDataHolder::GetTextData_Define().number("iAllChat_LimitLv", 100);
    if (player::level() < level) return tell(std::to_string(level) + "레벨부터 전체 채팅이 가능합니다.");
    tell("전체 채팅은 1회 사용마다 10,000엽전이 자동 차감됩니다.");
  }
  SendSelect(type);
}
void ChattingUIContainer::SendSelect(C type) {
  SendSelectContainer.hide();
  if (type == C::Party && !chat::inParty()) return tell("무리가 없습니다.");
  if (type == C::Guild && !chat::inGuild()) return tell("문파에 가입되어있지 않습니다.");
  ChatType = type;
  Text_SendSelect = labelOf(type);
  SetInputBtn();
}
void ChattingUIContainer::SetInputBtn() {
  if (ChatType != C::Whisper) uWhisperCharUnique = 0, strWhisperName.clear();
  const bool known = uWhisperCharUnique != 0;
  InputBg.placeholder(known                    ? strWhisperName + " :"
                      : ChatType == C::Whisper ? tr("SYSTEM.BASIC.INPUT.NAME")
                                               : tr("SYSTEM.BASIC.INPUT.CHAT"));
  Taps::relabel(Text_InputBtn, tr(known && InputBg.text().empty() ? "UI.ConFirm.Cancel" : "SYSTEM.INPUT"));
}
void ChattingUIContainer::NoneWhisperUser() {
  uWhisperCharUnique = 0;
  strWhisperName.clear();
  SetInputBtn();
}
void ChattingUIContainer::GetWhisperUniqueResult(int result, CharId unique, const std::string& name) {
  enum { Found = 0, NotHere = 1, Unknown = 2 };
  uWhisperCharUnique = result == Found ? unique : 0;
  strWhisperName = result == Found ? name : "";
  if (result == NotHere)
    toast("접속하지 않은 유저입니다.");
  else if (result == Unknown)
    toast("유저가 존재하지 않습니다.");
  else
    failed(result);
  result == Found ? SendSelect(C::Whisper) : SetInputBtn();  // he may have been picked on the field
}

// --- a line

void ChattingUIContainer::SendChat() {
  cancelCalls("SendChat");  // by Enter and by the button at once: it goes out once
  if (ChatLimitBg.shown()) return;
  const std::string typed = InputBg.text();
  if (typed.empty()) return NoneWhisperUser();
  if (iPapering_ChatCnt >= iPapering_LimitCnt) return blockInput();
  callLater("ChatCheckRelease", fPapering_ReleaseTime, [this] { iPapering_ChatCnt -= iPapering_ChatCnt > 0; });
  InputBg.control().focus();
  if (chat::isOperators(typed)) {
    if (chat::sendOperators(typed)) InputBg.setQuietly("");
    return;
  }
  ++iPapering_ChatCnt;
  const std::string line = GameMain::ProhibitWordsChange(GameMain::RichTextChange(typed));
  InputBg.setQuietly(line);
  if (older::exiled() && ChatType != C::Normal && ChatType != C::Guild && ChatType != C::Whisper)
    return tell("유배지 에서는 일반, 귓속말, 문파 채팅만 가능합니다.");
  if (ChatType == C::Whisper && uWhisperCharUnique == 0)
    NetworkProcess::SendGetWhisperUnique(line);
  else if (!line.empty())
    NetworkProcess::SendChat(line, ChatType);
  InputBg.setQuietly("");
  SetInputBtn();
}

void ChattingUIContainer::blockInput() {
  toast(tr("UI.CHAT.ERROR.MSG.1"));
  cancelCalls("ChatCheckRelease");
  iPapering_LimitRemainSec = iPapering_LimitSec;
  ChatLimitBg.show();
  InputBg.control().unfocus();
  callEvery("ChatLimitRelease", 0, 1, [this] { ChatLimitRelease(); });
}
void ChattingUIContainer::ChatLimitRelease() {
  InputBg.setQuietly("");
  if (iPapering_LimitRemainSec > 0)
    return void(ChatLimitBg = fmt::format("채팅이 제한됩니다.({}초)", iPapering_LimitRemainSec--));
  cancelCalls("ChatLimitRelease");
  iPapering_ChatCnt = 0;
  ChatLimitBg.hide();
  SetInputBtn();
}
