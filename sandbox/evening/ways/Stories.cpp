// What he is told and asked: talk, letters.
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "features/chat/UICon_Chat.h"
#include "net/packets/Social.h"
#include "sandbox/evening/ways/Ways.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::open, ways::tap, ways::Way;

void write(Evening& his, const char* field, const std::string& text) {
  tap(his, {field});
  his.write(text);
  his.rest(0.1);
}

// Everybody hears who has got what, and what others show in the chat can be tapped.
void rumours(Evening& his) {
  GameServer& all = his.device.game();
  open(his, enum_UICon::UICon_Chat, {});
  for (int type = 1; type <= 17; ++type) {
    constexpr int bossAppears = 7;
    const int what = 1 + his.below(9);
    all.send(SP_Chat_System{.iSystemType = type,
                            .uIndex = type == bossAppears ? 1000 + what : what,
                            .uVar1 = uint32_t(type == bossAppears ? 1002 : his.below(10)),
                            .name = "갑돌이"});
  }
  const FieldId speaker(900u);
  for (int times = 8; times > 0; --times) {
    if (his.happens(50))
      all.send(SP_Chat{.uDetail = 1,
                       .uFieldUnique = speaker,
                       ._ui32Position = 40u << 16 | 40,
                       ._ui32MapIndex = 1002,
                       .Name = "갑돌이",
                       .Msg = "이리 오시오!"});
    else
      all.send(SP_CHAT_ITEM{.uDetail = 1,
                            .uFieldUnique = speaker,
                            .Name = "갑돌이",
                            .Msg = "이것 보시오!",
                            .stLinkedItem = {.iIndex = 101}});
    his.rest(0.5);
    std::vector<ListItem_Chat*> lines = Scenes::all<ListItem_Chat>(false);
    if (lines.empty()) return;
    const auto height = [](ListItem_Chat* one) { return one->object().screenRect().y; };
    his.press((*std::ranges::min_element(lines, {}, height))->Text_Chat.control());
    his.rest(0.5);
    if (his.happens(70)) his.tapSomething();
  }
}

// --- letters

void letter(Evening& his) {
  his.order("돈 100000");
  open(his, enum_UICon::UICon_Mail, {"ClickTab:2"});
  for (const char* field : {"InputContainer_Receiver", "InputContainer_Title", "InputContainer_Content"})
    write(his, field, "나리");
  tap(his, {"ClickSend", "Button_Confirm"});
  his.others().let("writes");
  tap(his, {"ClickTab:1", "NoteRead", "ClickDel ClickBack ClickReply ClickBlock"});
}
// Whoever talks too much has to be silent for a while.
void chatterbox(Evening& his) {
  open(his, enum_UICon::UICon_Chat, {"DropDown_ChatType", "Item 0 Item 1 Item 2 Item 3 Item 4"});
  for (int lines = 2 + his.below(12); lines > 0; --lines) {
    if (his.happens(20)) tap(his, {"RegistHrfCurPosTP"});
    write(his, "Chatting_InputField", "나리");
    tap(his, {"SendChat"});
  }
}

const Way whereTo[] = {{"rumours", rumours}, {"a letter", letter}, {"idle talk", chatterbox}};
}  // namespace
