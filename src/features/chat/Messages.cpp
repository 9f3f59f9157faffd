// What players and the server say, on its way into the chat, and what the player says.
#include "core/Filming.h"
#include "core/Friends.h"
#include "core/HudHooks.h"
#include "core/PlayerState.h"
#include "core/TextChecks.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "features/chat/Lines.h"
#include "features/chat/older/ChattingUIContainer.h"
#include "net/Handler.h"
#include "net/packets/Social.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/OlderWindows.h"
#include "ui/services/NoticeAlarmManager.h"
#include "world/characters/Character.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using C = enum_ChatType;

State<std::string> sought = fresh;  // whom the player wants to whisper to

bool isPlayers(C channel) { return channel <= C::Whisper || channel == C::Monkey; }
// Another player's words may not colour, grow or pretend to be a link, nor begin a line of their own.
std::string harmless(std::string_view text) {
  std::string clean(text), before;
  do {
    before = clean;
    clean = replaced(GameMain::RichTextChange(clean), "<a ", "");
  } while (clean != before);
  return replaced(clean, "\n", " ");
}

Data_Chat lineOf(uint32_t detail, FieldId unique, const std::string& name, const std::string& text) {
  constexpr uint32_t received = 1 << 16, villain = 1 << 22;
  const C channel = C(detail & 0xF);
  return {.iType = channel,
          .iPcindex = int(detail >> 4 & 0xFF),
          .ui32CharFieldUnique = unique,
          .strName = name,
          .strChat = isPlayers(channel) ? harmless(text) : text,
          .isendOfRecv = (detail & received) != 0,
          ._IsVillain = (detail & villain) != 0};
}
void tellSystem(const std::string& text, C channel) {
  const auto from = channel == C::System ? enum_SystemChatType::System : enum_SystemChatType::Notice;
  NetworkProcess::OnChat({.iType = channel, .strName = UIManager::GetBaseSystemChatName(from), .strChat = text});
}

void bossAppeared(int index, const InnerMapInfo& area) {
  const auto* boss = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(index);
  if (!boss) return Log::error("an unknown boss {} has appeared", index);
  NetworkProcess::OnChat({.iType = C::BroadCast,
                          .strName = UIManager::GetBaseSystemChatName(enum_SystemChatType::Notice),
                          .strChat = UIManager::RichTextColor(enum_TextColor::White, area.MapName) + "에 " +
                                     UIManager::RichTextColor(enum_TextColor::White, boss->strNPC_Name) +
                                     "이 출현했습니다"});
}

const net::Handler onChat(+[](const SP_Chat& said) {
  constexpr uint32_t refused = 1 << 20, refusedToo = 1 << 21;
  Data_Chat line = lineOf(said.uDetail, said.uFieldUnique, said.Name, said.Msg);
  if (said._ui32Position != 0 && said._ui32MapIndex != 0) {
    const InnerMapInfo* const area = chat::areaOf(said._ui32Position, said._ui32MapIndex);
    if (!area)
      return Log::error("a line of {} comes from nowhere: map {}, {:x}", line.strName, said._ui32MapIndex,
                        said._ui32Position);
    if (line.iType == C::BossNpc_Appear) return bossAppeared(int(said.uDetail >> 4), *area);
  }
  if (line.iType == C::Whisper && (said.uDetail & (refused | refusedToo))) {
    const std::string why = tr(said.uDetail & refused ? "UI.CHAT.ERROR.MSG.9" : "UI.CHAT.ERROR.MSG.10");
    if (!chat::shows(C::System)) toast(why);  // among whispers alone, his words would vanish without an answer
    return tellSystem(UIManager::RichTextColor(enum_TextColor::Red, why), C::System);
  }
  line.link = chat::linkTo(said._ui32Position, said._ui32MapIndex);
  NetworkProcess::OnChat(std::move(line));
});
const net::Handler onItem(+[](const SP_CHAT_ITEM& said) {
  Data_Chat line = lineOf(said.uDetail, said.uFieldUnique, said.Name, said.Msg);
  line._IsVillain = false;
  line.link = chat::linkTo(said.stLinkedItem);
  NetworkProcess::OnChat(std::move(line));
});
const net::Reply onPartner(+[](const SP_Chat_Whisper& reply) {
  chat::partner = reply.iResult == 0 ? reply.charUnique : CharId();
  if (auto* const older = older::shown<ChattingUIContainer>())
    return older->GetWhisperUniqueResult(reply.iResult, reply.charUnique, sought);
  UIManager::UIOpen_Chat_Wisper(reply.iResult, reply.charUnique, sought);
});
const net::Reply onWarp(+[](const SP_CHAT_WARP& reply) { failed(reply._i32Result); });
}  // namespace

State<CharId> chat::partner = fresh;

void hud::systemChat(const std::string& line, int detail) { tellSystem(line, C(detail & 0xF)); }
void ui::ChatDataAdd(const std::string& line) { tellSystem(line, C::System); }

void hud::announce(int type, int index, int value) {
  NetworkMain::SendPacket(CP_Chat_System{.iSystemType = type, .iIndex = index, .iUp = value});
}

void NetworkProcess::OnChat(Data_Chat line) {
  const auto blocked = [](const std::string& name) { return GameMain::dic_BlockUser_New.find(name) != nullptr; };
  if (GameMain::films(Film::NoWords) || (line.iType != C::Monkey && blocked(line.strName))) return;
  if (line.iType == C::GwangSalJaAlram) return toast(tr("UI.GWANGSAL.APPEAR", {{"<USER_NAME>", line.strName}}));
  if (line.iType == C::Normal) {
    auto* speaker = FieldObjectManage::as<Character>(line.ui32CharFieldUnique);
    if (!speaker || blocked(speaker->GetName())) return;
    const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
    if (!map || map->MapType != enum_MapType::LawnesslessDungeon) speaker->OnSpeechBubble(line.strChat);
    line.strName = speaker->GetName();
  }
  if (line.iType == C::Monkey) line.iType = C::Normal;
  if (line.iType == C::BossNpc_Appear) line.iType = C::BroadCast;
  UIManager::AddChatData(std::move(line));
}

void NetworkProcess::SendChat(const std::string& strChat, enum_ChatType channel) {
  NetworkMain::SendPacket(CP_Chat{.iType = int(channel), .Msg = strChat});
}
void NetworkProcess::SendGetWhisperUnique(const std::string& strName) {
  sought = strName;
  request(UILock::GetWhisperUnique, CP_Chat_Whisper{.name = strName});
}
