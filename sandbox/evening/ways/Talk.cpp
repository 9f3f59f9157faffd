// Ways of somebody who talks much: what he hears and whom not, to whom he says it, and what he shows them.
#include "core/Friends.h"
#include "engine/ui/Control.h"
#include "features/chat/UICon_Chat.h"
#include "features/inventory/UseItem.h"
#include "sandbox/evening/ways/Ways.h"

namespace {
using ways::open, ways::tap, ways::Way;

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

// Faster than anybody may.
void flood(Evening& his) {
  open(his, enum_UICon::UICon_Chat, {"ClickChatType:0"});
  for (int lines = 8; lines > 0 && his.finger.free("Chatting_InputField"); --lines) {
    his.finger.type("Chatting_InputField", "사시오!");
    his.press(*ways::called("SendChat").at(0));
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

const Way whereTo[] = {
    {"his own tabs", ownTabs}, {"a deaf ear", deafEar}, {"a flood of words", flood}, {"a whisper", whisper}};
}  // namespace
