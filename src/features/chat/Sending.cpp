// What happens to a line that the player has typed.
#include "core/Player.h"
#include "core/TextChecks.h"
#include "engine/base/TextUnits.h"
#include "features/chat/UICon_Chat.h"
#include "net/packets/Social.h"

void UICon_Chat::SendChat() {
  cancelCalls("SendChat");  // by Enter and by the button at once: it goes out once
  if (ChatLimitBg.shown()) return;
  std::string line = Chatting_InputField.text();
  if (line.empty()) return toast(tr("UI.CHAT.ERROR.MSG.2"));
  if (iPapering_ChatCnt >= iPapering_LimitCnt) return lockInput();
  callLater("ChatCheckRelease", fPapering_ReleaseTime, [this] { iPapering_ChatCnt -= iPapering_ChatCnt > 0; });
  Chatting_InputField.control().focus();
  if (chat::isOperators(line)) {
    chat::sendOperators(line);
    return Set_After_ChatSend();
  }

  ++iPapering_ChatCnt;
  line = GameMain::ProhibitWordsChange(GameMain::RichTextChange(line));
  Chatting_InputField.setQuietly(line);
  if (line.empty()) return toast(tr("UI.CHAT.ERROR.MSG.2"));
  if (CurChatType == enum_ChatType::Whisper && uWhisperCharUnique == 0) {
    if (line == player::name()) return toast(tr("UI.CHAT.ERROR.MSG.3"));
    NetworkProcess::SendGetWhisperUnique(line);
    return Set_After_ChatSend();
  }
  if (!CurHrf)
    NetworkProcess::SendChat(line, CurChatType);
  else if (!CurHrf->Send(line, int(CurChatType)))
    return toast(tr("SYSTEM.ERROR.Wait.2"));
  Set_After_ChatSend();
}
void UICon_Chat::Set_After_ChatSend() {
  Chatting_InputField.setQuietly("");
  RemoveHrefEvent();
}

// The server decides who is an operator.
bool chat::isOperators(std::string_view line) {
  return startsWith(line, "/GM ") || startsWith(line, "/gm ") || startsWith(line, "/운영자 ");
}
int chat::longest(std::string_view line) {
  constexpr int usual = 50, notice = 200;
  return isOperators(line) ? notice : usual;
}
bool chat::sendOperators(const std::string& line) {
  for (const std::string_view notice : {"/GM 공지 ", "/gm 공지 ", "/운영자 공지 "})
    if (startsWith(line, notice)) {
      NetworkMain::SendPacket(CP_Chat_Notice{.Msg = line.substr(notice.size())});
      return true;
    }
  return operatorCommand(line);
}

void UICon_Chat::lockInput() {
  toast(tr("UI.CHAT.ERROR.MSG.1"));
  cancelCalls("ChatCheckRelease");
  iPapering_LimitRemainSec = iPapering_LimitSec;
  ChatLimitBg.show();
  Chatting_InputField.control().unfocus();
  callEvery("ChatLimitRelease", 0, 1, [this] { ChatLimitRelease(); });
}
void UICon_Chat::ChatLimitRelease() {
  Chatting_InputField.setQuietly("");
  if (iPapering_LimitRemainSec > 0) {
    ChatLimitBg =
        fmt::format("{}{}{})", tr("UI.CHAT.ERROR.MSG.4"), iPapering_LimitRemainSec--, tr("SYSTEM.BASIC.TIME.MILI"));
    return;
  }
  cancelCalls("ChatLimitRelease");
  iPapering_ChatCnt = 0;
  ChatLimitBg.hide();
  SetInputBtn();  // he may have chosen another channel meanwhile
}
