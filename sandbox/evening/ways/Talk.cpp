// Ways of somebody who talks much: what he hears and whom not, to whom he says it, and what he shows them.
#include "engine/ui/Control.h"
#include "sandbox/evening/ways/Ways.h"
#include "ui/framework/enum_UICon.h"

namespace {
using ways::open, ways::tap, ways::Way, ways::yes;

void type(Evening& his, const char* field, const std::string& words) {
  his.rest(0.5);
  if (!his.finger.free(field)) return;
  his.did("writes " + words);
  his.finger.type(field, words);
}

void ownTabs(Evening& his) {
  open(his, enum_UICon::UICon_Chat, {"ClickOption", "Text_MainTap0"});
  for (int tabs = 1 + his.below(3); tabs > 0; --tabs) {
    tap(his, {"Tab0 Tab1 Tab2"});
    for (int marks = his.below(4); marks > 0; --marks) tap(his, {"Lst_CheckMark0 Lst_CheckMark1 Lst_CheckMark5"});
    type(his, "_inputField_TapName", "소식");
    tap(his, {"ClickNameChange"});
  }
  if (his.happens(70)) tap(his, {"ClickDelete"});
  tap(his, {"ClickSettingCon", "Text_Tab9 Text_Tab10"});
}
void deafEar(Evening& his) {
  open(his, enum_UICon::UICon_Chat, {"ClickOption", "Text_MainTap1"});
  for (const char* const name : {"연이", "아무도아닌자"}) {
    tap(his, {"ClickButton_BlockPlayer"});
    type(his, "_InputField_AddBlockList", name);
    tap(his, {"ClickBlockPlayerConfirm"});
    his.rest(0.5);
  }
  his.finger.back();
  tap(his, {"ClickBlockRelease"});
}

// Faster than anybody may, until the game holds him back.
void flood(Evening& his) {
  open(his, enum_UICon::UICon_Chat, {"ClickChatType:0"});
  for (int lines = 8; lines > 0 && his.finger.free("Chatting_InputField") && !his.finger.find("ChatLimitBg"); --lines) {
    his.finger.type("Chatting_InputField", "사시오!");
    tap(his, {"SendChat"});
  }
  his.rest(his.between(5, 70));
}
void whisper(Evening& his) {
  open(his, enum_UICon::UICon_Chat, {"DropDown_ChatType", "Item 3"});
  for (const char* const words : {"아무도아닌자", "연이", "어디세요?"}) {
    type(his, "Chatting_InputField", words);
    tap(his, {"SendChat"});
    his.rest(0.5);
  }
}

void letters(Evening& his) {
  his.order("돈 100000");
  his.others().let("writes");
  open(his, enum_UICon::UICon_Mail, {"ClickTab:2"});
  static constexpr std::pair<const char*, const char*> parts[] = {{"InputContainer_Receiver", "연이"},
                                                                  {"InputContainer_Title", "안부"},
                                                                  {"InputContainer_Content", "잘 지내세요?"}};
  for (const auto& [field, words] : parts) {
    if (his.happens(30)) tap(his, {"ClickSend"});
    type(his, field, words);
  }
  tap(his, {"ClickSend", yes, "ClickTab:1", "NoteRead", "ClickBack", "NoteRead", "ClickDel", yes});
}

const Way whereTo[] = {{"his own tabs", ownTabs},
                       {"a deaf ear", deafEar},
                       {"a flood of words", flood},
                       {"a whisper", whisper},
                       {"letters", letters}};
}  // namespace
