#include "features/chat/older/ChattingUIContainer.h"

#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/settings/TextData_Define.h"
#include "features/mainscreen/older/Gates.h"
#include "startup/definitions/MapManage.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

using C = enum_ChatType;

void ListItem_Chatting::ClickListItem() { above<ChattingUIContainer>(*this).ClickChatName(int(DataKey)); }

// --- the window

void ChatPages::ClickTab(int tab) { above<ChattingUIContainer>(*this).ClickTab(tab); }

void ChattingUIContainer::onBuilt() {
  UICon_Chat::onBuilt();
  InfinitScroll_Chat->makeRow = [](SceneObject& content) -> ListItem& {
    return SceneObject::create("ListItem_Chatting", &content).add<ListItem_Chatting>();
  };
  TabBtn->Text_Page[0] = tr("UI.CHAT.MAIN.TAB.6");
  TabBtn->Text_Page[1] = tr("UI.Chat.Block");
  TabBtn->show();
  older::stand(*TabBtn, {0, 1}, {880, -110});
  BlockUIContainer->object().setParent(ChatCon.object().parent(), false);
  BlockUIContainer->object().placement = ChatCon.object().placement;
  const TextData_Define& rules = TextDataHolder::GetTextData_Define();
  iPapering_LimitCnt = rules.number("iPapering_LimitCnt", iPapering_LimitCnt);
  iPapering_LimitSec = rules.number("iPapering_LimitSec", iPapering_LimitSec);
  fPapering_ReleaseTime = rules.number("fPapering_ReleaseTime", float(fPapering_ReleaseTime));
}
void ChattingUIContainer::fill() {
  UICon_Chat::fill();
  const MapInfo* const map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  std::vector<std::string> channels = DropDown_ChatType.control().options;
  channels.back() = tr(map && map->MapType == enum_MapType::CastleMap ? "UI.Chat.Team" : "UI.Chat.Nomal");
  DropDown_ChatType.options(channels);
  showChannel();
  ChatNameClickedCon->Close();
  ClickTab(0);
}
void ChattingUIContainer::onFrame() {
  UICon_Chat::onFrame();
  const int newest = UIManager::list_ChatID.empty() ? 0 : UIManager::list_ChatID.front();
  if (std::exchange(newest_, newest) != newest) AddChatList();
}
void ChattingUIContainer::ClickTab(int tab) {
  if (!TabBtn->tabs.pick(tab)) return;
  ChatCon.shown(tab == 0);
  tab == 0 ? BlockUIContainer->hide() : BlockUIContainer->OpenBlockUserList();
}

void ChattingUIContainer::ClickSendChatType(C type) {
  if (type == C::Server) {
    const int level = TextDataHolder::GetTextData_Define().number("iAllChat_LimitLv", 100);
    if (player::level() < level) return showChannel(), tell(std::to_string(level) + "레벨부터 전체 채팅이 가능합니다.");
    tell("전체 채팅은 1회 사용마다 10,000엽전이 자동 차감됩니다.");
  }
  const char* const refusal = type == C::Party && !chat::inParty()   ? "무리가 없습니다."
                              : type == C::Guild && !chat::inGuild() ? "문파에 가입되어있지 않습니다."
                                                                     : nullptr;
  if (refusal) return showChannel(), tell(refusal);
  UICon_Chat::ClickSendChatType(type);
}
void ChattingUIContainer::SendChat() {
  const std::string line = Chatting_InputField.text();
  if (line.empty()) return NoneWhisperUser();
  const bool heard = CurChatType == C::Normal || CurChatType == C::Guild || CurChatType == C::Whisper;
  if (older::exiled() && !heard && !isOperators(line))
    return tell("유배지 에서는 일반, 귓속말, 문파 채팅만 가능합니다.");
  UICon_Chat::SendChat();
}
