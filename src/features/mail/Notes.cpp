// A note that the player writes: to one player, to his guild, or to another one.
#include "core/Guild.h"
#include "core/Player.h"
#include "core/TextChecks.h"
#include "core/Wallet.h"
#include "features/mail/UICon_Mail.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"

namespace {
constexpr int costs[] = {2000, 20000, 10000};
enum { OnePlayer, MyGuild, OtherGuild };

// Why he may not write to those; none: he may.
const char* refusal(int kind, const MunpaInfo& guild) {
  if (kind != OnePlayer && guild.MunpaUnique == 0) return "UI.Mail.System.NotJoinBangPa";
  return kind == OtherGuild && guild.iClass == 0 ? "UI.Mail.System.NotBangPaElder" : nullptr;
}
}  // namespace

void UICon_Mail::NoteWritingOpen(const std::string& receiver) {
  ClickNoteReceiverType(OnePlayer);
  InputContainer_Receiver.setQuietly(receiver);
  InputContainer_Title.setQuietly("");
  InputContainer_Content.setQuietly("");
}

// Refused ones leave the choice as it was.
void UICon_Mail::ClickNoteReceiverType(int kind) {
  if (const char* const why = refusal(kind, player::guild())) return toast(tr(why));
  receiverKind_ = kind;
  for (size_t i = 0; i < Image_Receiver.size(); ++i) Image_Receiver[i].shown(int(i) == kind);
  InputContainer_Receiver.setQuietly(kind == MyGuild ? player::guild().MunpaName : "");
  Text_ReceiverName = tr(kind == OnePlayer ? "UI.Mail.Letter.Recipient" : "UI.Mail.Letter.Recipient.Munpa");
  showNotePrice();
}
void UICon_Mail::showNotePrice() { showPrice(Text_CostCoin, costs[receiverKind_], GameMain::money); }

void UICon_Mail::ClickSend() {
  const int kind = receiverKind_, cost = costs[kind];
  const std::string name = InputContainer_Receiver.text(), title = InputContainer_Title.text(),
                    content = InputContainer_Content.text();
  const auto forbidden = [](const std::string& text) { return GameMain::CheckProhibitWords(text, false); };
  const char* const why = name.empty()                                  ? "UI.Mail.System.InputName"
                          : title.empty()                               ? "UI.Mail.System.InputTitle"
                          : content.empty()                             ? "UI.Mail.System.InputCon"
                          : GameMain::money < cost                      ? "UI.Mail.System.NoMoney"
                          : kind == OnePlayer && name == player::name() ? "UI.Mail.System.NoSendMe"
                          : forbidden(title) || forbidden(content)      ? "UI.Mail.System.ForbiddenWord"
                                                                        : nullptr;
  if (why) return toast(tr(why));
  UIManager::ConfirmWin_Cost("편지 전송 비용", cost, "보유 엽전", GameMain::money,
                             Asker(*this).hears([=](bool confirm) {
                               if (confirm) NetworkMain::NoteSend(kind, name, title, content);
                             }),
                             "편지를 보내시겠습니까?", enum_CostType::Coin, enum_CostType::Coin);
}
void UICon_Mail::NoteSendResult() {
  ClickNoteReceiverType(receiverKind_);  // his guild stays the reader
  for (Widget* field : {&InputContainer_Title, &InputContainer_Content}) field->setQuietly("");
}
