#include "features/chat/older/ChattingUIContainer.h"

#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/settings/TextData_Define.h"
#include "engine/InputState.h"
#include "engine/base/Lists.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Taps.h"
#include "features/castle/CastleNotices.h"
#include "features/friends/Relations.h"
#include "features/party/Party.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/dialogs/Questions.h"
#include "world/objects/FieldObjectManage.h"

using C = enum_ChatType;

namespace {
// Speech around him, whispers and notices he always reads.
constexpr C optional[ChattingUIContainer::filters] = {C::Server, C::Local,  C::Guild,    C::World,
                                                      C::Party,  C::System, C::BroadCast};
// The channels bear the names here by which he picks them.
chat::Tag tagOf(C channel) {
  switch (channel) {
    case C::Normal: return {"[일반] ", "#FFFFFF"};
    case C::Server: return {"[전체] ", "#FAC364"};
    case C::Local: return {"[지역] ", "#00A7FF"};
    case C::Guild: return {"[문파] ", "#36EEFF"};
    case C::Party: return {"[협객] ", "#FF6565"};
    case C::Whisper: return {"[귓속말] ", "#FF7BBC"};
    case C::System: return {"[시스템] ", "#00FF00"};
    case C::BroadCast: return {"[방송] ", "#FFFF00"};
    case C::Castle: return {"[점령전] ", "#C95EFF"};
    case C::Notice_ManageMent: return {"[공지] ", "#FFFF00"};
    default: return {"", "#FFFFFF"};
  }
}
std::string preferenceOf(C channel) { return fmt::format("OlderChatTypeCheck_{}", int(channel)); }
bool reads(C channel) {
  const bool his = std::find(std::begin(optional), std::end(optional), channel) != std::end(optional);
  return !his || Preferences::number(preferenceOf(channel), 0) == 0;
}
}  // namespace

void ListItem_Chatting::ClickListItem() { above<ChattingUIContainer>(*this).ClickChatName(int(DataKey)); }

// --- the window

void ChattingUIContainer::onBuilt() {
  RectTransform_Chat->makeRow = [](SceneObject& content) -> ListItem& {
    return SceneObject::create("ListItem_Chatting", &content).add<ListItem_Chatting>();
  };
  RectTransform_Chat->heightOf = [this](int i) {
    return chat::heightOf(lines_.at(size_t(i)), RectTransform_Chat->object().width(), tagOf);
  };
  RectTransform_Chat->keyOf = [this](int i) { return lines_.at(size_t(i)); };
  RectTransform_Chat->fill = [this](ListItem& row, int i) {
    static_cast<ListItem_Chat&>(row).show(lines_.at(size_t(i)), tagOf);
    markClicked(row);
  };
  InputBg.onEndEdit([this](const std::string& text) {  // who leaves the field may only want another channel
    const bool entered = InputState::wentDown(Key::Return) || InputState::wentDown(Key::KeypadEnter);
    if (entered && !text.empty()) callLater("SendChat", 0.1, [this] { SendChat(); });
  });
  InputBg.onEdit([this](const std::string& text) {
    InputBg.limit(chat::longest(text));
    SetInputBtn();
  });
  const TextData_Define& rules = TextDataHolder::GetTextData_Define();
  iPapering_LimitCnt = rules.number("iPapering_LimitCnt", iPapering_LimitCnt);
  iPapering_LimitSec = rules.number("iPapering_LimitSec", iPapering_LimitSec);
  fPapering_ReleaseTime = rules.number("fPapering_ReleaseTime", float(fPapering_ReleaseTime));
}
void ChattingUIContainer::fill() {
  BadgeManager_New::OnOffMeNuIcon(enum_MenuIcon_New::Chat, false);
  if (uWhisperCharUnique != chat::partner) NoneWhisperUser();  // he has whispered to others from elsewhere
  SendSelectBtn[0] = tr(castle::onCastleMap() ? "UI.Chat.Team" : "UI.Chat.Nomal");
  ClickTab(0);
  InputBg.control().focus();
}
void ChattingUIContainer::Close() {
  if (activeSelf()) BadgeManager_New::OnOffMeNuIcon(enum_MenuIcon_New::Chat, false);
  cancelCalls("SendChat");
  UICon::Close();
}
void ChattingUIContainer::ClickTab(int tab) {
  if (!Tabs(TabBtn, Image_Tab).pick(tab)) return;
  ChatContainer.shown(tab == 0);
  if (tab != 0) return BlockUIContainer->OpenBlockUserList();
  BlockUIContainer->hide();
  SendSelect(ChatType);
  SetChatList();
}
void ChattingUIContainer::openMenu(Widget& menu) {
  for (Widget* const one : {&ChatNameClickedCon, &SendSelectContainer}) one->shown(one == &menu);
  for (const Ref<ListItem>& row : RectTransform_Chat->list_ListItem) markClicked(*row);
  Taps::changes(menu.object());  // a second tap on a name would ask whoever bears it to be a friend
  closing_.stop();
  closing_ = start(closeWithNextTap());
}
Routine ChattingUIContainer::closeWithNextTap() {
  do co_await InputState::nextTap();
  while (Taps::isUnseen(InputState::touches().front().position));  // the second on a name
  ChatNameClickedConClose();
  SendSelectContainer.hide();
}
void ChattingUIContainer::ComingSoon() {
  tell(*this, "준비중입니다.", [] { Log::log("ComingSoon_ConfirmRecive : True"); });
}

// --- the lines

void ChattingUIContainer::SetChatList() {
  OptionClose();
  ChatNameClickedConClose();
  lines_.clear();
  for (const auto& [key, line] : UIManager::dic_ChatData)
    if (reads(line.iType)) lines_.insert(lines_.begin(), key);
  if (lines_.size() > chat::LimitChatData) lines_.resize(chat::LimitChatData);
  RectTransform_Chat->ScrollListSet(int(lines_.size()));
}
void ChattingUIContainer::ChatProcess(int key) {
  if (!reads(UIManager::dic_ChatData.at(key).iType)) return;
  lines_.insert(lines_.begin(), key);
  std::erase_if(lines_, [](int one) { return !UIManager::dic_ChatData.contains(one); });  // the oldest have gone
  RectTransform_Chat->AddChat(int(lines_.size()));
}
void ChattingUIContainer::OptionOpen() {
  SendSelectContainer.hide();
  ChatOptionCon.show();
  for (size_t i = 0; i < filters; ++i) FilterBtn[i].setQuietly(reads(optional[i]) ? 1.0f : 0.0f);
}
void ChattingUIContainer::FilterBtnClick(int) { Play_Sound("Sound_UI_Check"); }  // the button turns by itself
void ChattingUIContainer::OptionConfirm() {
  for (size_t i = 0; i < filters; ++i) Preferences::set(preferenceOf(optional[i]), FilterBtn[i].on() ? 0 : 1);
  SetChatList();
}

// --- the speaker's menu

std::string ChattingUIContainer::clickedName() const {
  const auto line = UIManager::dic_ChatData.find(ClickedChatKey);
  return line == UIManager::dic_ChatData.end() ? "" : NetworkMain::GetBasicName(line->second.strName);
}
void ChattingUIContainer::ClickChatName(int key) {
  const auto line = UIManager::dic_ChatData.find(key);
  if (line == UIManager::dic_ChatData.end() || line->second.iType > C::Whisper) return;  // the game is nobody
  const std::string name = NetworkMain::GetBasicName(line->second.strName);
  if (name == player::name() || FieldObjectManage::isMe(line->second.ui32CharFieldUnique)) return;
  ClickedChatKey = key;
  Text_ClickedName = name;
  openMenu(ChatNameClickedCon);
}
void ChattingUIContainer::markClicked(ListItem& row) {
  row.mark(ChatNameClickedCon.shown() && row.DataKey == ClickedChatKey);
}
void ChattingUIContainer::ChatNameClickedConClose() {
  ClickedChatKey = -1;
  ChatNameClickedCon.hide();
  for (const Ref<ListItem>& row : RectTransform_Chat->list_ListItem) markClicked(*row);
}
void ChattingUIContainer::ClickFriend() {
  const std::string name = clickedName();
  if (name.empty()) return;
  if (name == player::name()) return tell("자신은 친구추가할수 없습니다.");  // he has a new one
  NetworkMain::FriendOrAlert_New(name, NetworkMain::enum_FriendOrAlert::RequestFriend);
  ChatNameClickedConClose();
}
void ChattingUIContainer::ClickParty() {
  const std::string name = clickedName();
  if (name.empty()) return;
  switch (party::offerTo(name)) {
    case party::Offer::Full: toast("무리의 인원수가 초과되었습니다."); break;
    case party::Offer::LeaderOnly: toast("무리원은 초대를 보낼수 없습니다."); break;
    default: party::take(name); break;
  }
  ChatNameClickedConClose();
}
void ChattingUIContainer::ClickBlock() {
  const std::string name = clickedName();
  if (!name.empty()) NetworkMain::UserBlock(name, NetworkMain::Block::On);
  ChatNameClickedConClose();
}
void ChattingUIContainer::ClickWhisper() {
  const std::string name = clickedName();
  if (name.empty()) return;
  SendSelect(C::Whisper);
  NetworkProcess::SendGetWhisperUnique(name);
  ChatNameClickedConClose();
}
void ChattingUIContainer::BlockResult() { tell("유저를 차단하였습니다.\n(해제는 차단탭에서 가능합니다.)"); }
