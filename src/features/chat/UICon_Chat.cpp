#include "features/chat/UICon_Chat.h"

#include "engine/InputState.h"
#include "engine/draw/TextLayout.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Taps.h"
#include "net/DetailWords.h"
#include "startup/EndpointUrls.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/hud/HudPanel.h"
#include "ui/hud/MayAct.h"
#include "ui/widgets/InputExtensions.h"
#include "world/control/PlayerControl.h"

SCREEN(UICon_Chat, UICon_Chat, Small, UIMiddle, 0)
OPENS(UIOpen_Chat_Wisper, UICon_Chat, OpenAsWisper)
OPENS(UIOpen_Chat_HrefLink, UICon_Chat, Open_HrefLink)

using C = enum_ChatType;
using Tab = enum_ChatSetting;

namespace {
constexpr std::pair<C, const char*> sendChannels[] = {{C::Server, "UI.CHAT.MAIN.TAB.3"},
                                                      {C::Guild, "UI.CHAT.MAIN.TAB.7"},
                                                      {C::Party, "UI.CHAT.MAIN.TAB.5"},
                                                      {C::Whisper, "UI.CHAT.MAIN.TAB.4"},
                                                      {C::Normal, "UI.CHAT.MAIN.TAB.6"}};
int placeOf(C channel) {
  int place = 0;
  while (sendChannels[place].first != channel) ++place;
  return place;
}

bool pressedEnter() { return InputState::wentDown(Key::Return) || InputState::wentDown(Key::KeypadEnter); }

std::string rowText(int key, const Data_Chat& line, const std::string& label) {
  const std::string link = line.link ? line.link->MakeHrf(std::to_string(key)) + "\t" : "";
  return label + link + line.strChat;
}
}  // namespace
float chat::heightOf(int key, float listWidth, Tags tags) {
  constexpr float beside = 16, around = 48;  // the text's box in a row
  const TextStyle style{.size = 28, .valign = VAlign::Top};
  const Data_Chat& line = UIManager::dic_ChatData.at(key);
  return layoutText(rowText(key, line, tags(line.iType).label), style, listWidth - beside)->height + around;
}

// --- a row

void ListItem_Chat::onBuilt() {
  Text_Chat.onLink([this](const std::string& key) { ClickHrf(key); });
}
void ListItem_Chat::show(int key, chat::Tags tags) {
  const Data_Chat& line = UIManager::dic_ChatData.at(key);
  const chat::Tag tag = tags(line.iType);
  const Color color = UIManager::GetColorByHexadecimal(tag.color);
  DataKey = key;
  Text_CharName = (line.iType != C::Whisper ? "" : line.isendOfRecv ? "<<" : ">>") + line.strName;
  Text_CharName.textColor(color);
  _VillainMake.shown(line._IsVillain);
  Text_Time = line.strTime;
  Text_Chat = rowText(key, line, tag.label);
  Text_Chat.textColor(color);
}
int ListItem_Chat::meant() {
  const int64_t touched = std::exchange(touched_, 0);
  return int(touched ? touched : DataKey);
}
void ListItem_Chat::ClickListItem() {
  const auto line = UIManager::dic_ChatData.find(meant());
  if (line == UIManager::dic_ChatData.end()) return;
  if (line->second.iType <= C::Whisper) chat::openSpeaker(line->first);  // the game and its operators are nobody
}
void ListItem_Chat::ClickHrf(const std::string&) {
  const auto line = UIManager::dic_ChatData.find(meant());
  if (line != UIManager::dic_ChatData.end() && line->second.link) line->second.link->ClickLink();
}

// --- the window

void UICon_Chat::onBuilt() {
  InfinitScroll_Chat->heightOf = [this](int i) {
    return chat::heightOf(UIManager::list_ChatID.at(size_t(i)), InfinitScroll_Chat->object().width());
  };
  InfinitScroll_Chat->keyOf = [](int i) { return UIManager::list_ChatID.at(size_t(i)); };
  InfinitScroll_Chat->makeRow = [](SceneObject& content) -> ListItem& {
    return SceneObject::create("ListItem_Chat", &content).add<ListItem_Chat>();
  };
  InfinitScroll_Chat->fill = [](ListItem& row, int i) {
    static_cast<ListItem_Chat&>(row).show(UIManager::list_ChatID.at(size_t(i)));
  };
  std::vector<std::string> names;
  for (const auto& [channel, name] : sendChannels)
    names.push_back(UIManager::RichTextColor(chat::GetChatColor(channel), tr(name)));
  DropDown_ChatType.options(names);
  showChannel();
  DropDown_ChatType.onChange([this](float place) { ClickSendChatType(sendChannels[size_t(place)].first); });
  // Leaving the field isn't sending: the player may only want another channel.
  Chatting_InputField.onEndEdit([this](const std::string& text) {
    if (pressedEnter() && !text.empty() && !CurHrf) callLater("SendChat", 0.1, [this] { SendChat(); });
  });
  Chatting_InputField.onEdit([this](const std::string& text) { Chatting_InputField.limit(chat::longest(text)); });
  Chatting_InputField.object().need<CheckBackSpaceOnEmpty>().Event_BackSpaceOnEmpty.add(
      [this](const Ref<Control>&) { RemoveHrefEvent(); });
  SetInputBtn();
}
void UICon_Chat::Open() { activeSelf() ? Close() : UICon::Open(); }
void UICon_Chat::fill() {
  UIManager::closeSideWindows(enum_UICon::UICon_Chat);
  if (uWhisperCharUnique != chat::partner) NoneWhisperUser();  // he has whispered to others in the older one
  CustumSettingChanged();
  ClickSettingCon();
}
void UICon_Chat::CustumSettingChanged() {
  for (size_t i = 0; i < Text_Tab.size(); ++i)
    if (const CustumChatSetting* custom = chat::customTab(chat::tabAt(i))) {
      Text_Tab[i].shown(custom->_bIsOn);
      Text_Tab[i] = custom->_strName;
    }
}
void UICon_Chat::Close() {
  cancelCalls("SendChat");
  Chatting_InputField.setQuietly("");
  _ChatCon_SettingCon->Close();
  UICon::Close();
}
void UICon_Chat::AddChatList() {
  const Tab tab = chat::chosenTab();
  if (tab != tab_) return ClickChatType(tab);  // he is no longer in the party or guild whose lines he read
  InfinitScroll_Chat->AddChat(int(UIManager::list_ChatID.size()));
}

void UICon_Chat::ClickChatType(Tab tab, float slides) {
  if (tab == Tab::Party && !chat::inParty()) return toast(tr("UI.CHAT.ERROR.NotJoinParty.1"));
  if (tab == Tab::Guild && !chat::inGuild()) return toast(tr("UI.CHAT.ERROR.NotJoinBangPa.1"));
  if (!chat::canBeRead(tab)) return ClickOption();
  chat::chooseTab(tab);
  tab_ = tab;
  Text_MainTab = chat::titleOf(tab);
  for (size_t i = 0; i < Text_Tab.size(); ++i) {
    const bool chosen = chat::tabAt(i) == tab;
    Image_Tab[i].shown(chosen);
    UIManager::SetTextColor(chosen ? enum_TextColor::Yellow : enum_TextColor::White, Text_Tab[i]);
    if (!chosen) continue;
    rebuildLayout(Scroll_Tabs.object());  // the window may just have been made
    const float width = Text_Tab[i].object().width(), room = Scroll_Tabs.object().width() - width;
    const Vec2 middle{width * float(i) - room / 2, 0};  // if it can stand there
    ScrollView& row = *Scroll_Tabs.object().get<ScrollView>();
    slides > 0 ? row.glideTo(middle, slides) : row.setOffset(middle);
  }
  BadgeManager_New::Update_Chat_Off(chat::filterOf(tab).Dic_ChatType_Onoff);
  OnBadges();
  InfinitScroll_Chat->ScrollListSet(int(UIManager::list_ChatID.size()));
}
void UICon_Chat::OnBadges() {
  for (size_t i = 0; i < Badge_Tab.size(); ++i) {
    bool unread = false;
    for (const auto& [channel, on] : chat::filterOf(chat::tabAt(i)).Dic_ChatType_Onoff) {
      const bool* mark = BadgeManager_New::_Dic_ChatType_Onoff.find(channel);
      unread |= on && mark && *mark && !chat::shows(channel);
    }
    Badge_Tab[i].shown(unread);
  }
}
void UICon_Chat::ClickOption() {
  ChatCon.hide();
  _ChatCon_SettingCon->Open(ChatCon_SettingCon::ChatFilter);
}
void UICon_Chat::ClickSettingCon() {
  _ChatCon_SettingCon->Close();
  ChatCon.show();
  ClickChatType(chat::chosenTab(), 0);  // it may have been one of his own
}

void UICon_Chat::showChannel() { DropDown_ChatType.setQuietly(float(placeOf(CurChatType))); }
void UICon_Chat::ClickSendChatType(C channel) {
  const char* refusal = channel == C::Party && !chat::inParty()   ? "UI.CHAT.ERROR.NotJoinParty.2"
                        : channel == C::Guild && !chat::inGuild() ? "UI.CHAT.ERROR.NotJoinBangPa.2"
                                                                  : nullptr;
  if (refusal) {
    showChannel();
    return toast(tr(refusal));
  }
  if (channel == CurChatType) return;
  CurChatType = channel;
  InfinitScroll_Chat->ScrollListSet(int(UIManager::list_ChatID.size()));
  SetInputBtn();
}
void UICon_Chat::NoneWhisperUser() {
  uWhisperCharUnique = 0;
  strWhisperName.clear();
  SetInputBtn();
}
void UICon_Chat::SetInputBtn() {
  if (CurChatType != C::Whisper) {
    if (ChatLimitBg.shown()) return;
    uWhisperCharUnique = 0;
    strWhisperName.clear();
  }
  Chatting_InputField.setQuietly("");  // it was meant for others
  showHint();
}
void UICon_Chat::showHint() {
  Chatting_InputField.placeholder(CurChatType != C::Whisper ? tr("SYSTEM.BASIC.INPUT.CHAT")
                                  : uWhisperCharUnique == 0 ? tr("SYSTEM.BASIC.INPUT.NAME")
                                                            : strWhisperName + " : 내용을 입력하세요.");
}

void UICon_Chat::openLines() {
  if (!activeSelf()) return Open();
  if (!ChatCon.shown()) ClickSettingCon();
}
void UICon_Chat::OpenAsWisper(int result, CharId unique, const std::string& name) {
  openLines();
  uWhisperCharUnique = result == 0 ? unique : 0;
  strWhisperName = result == 0 ? name : "";
  constexpr int notHere = 1;
  if (result == 0) {
    CurChatType = C::Whisper;
    showChannel();
  } else if (result == notHere) {
    toast(tr("SYSTEM.ERROR.NOT.JOIN.USER"));
  } else {
    failed(result);
  }
  SetInputBtn();
  if (result == 0) PocusOn();
}
void UICon_Chat::partnerRenamed(CharId unique, const std::string& name) {
  if (uWhisperCharUnique != unique) return;
  strWhisperName = name;
  showHint();
}

namespace {
// Where developers play, the Enter key talks.
struct EnterKey : HudPanel {
  void onFrame() override {
    if (DEFINE_URL::select_server != 1 || PlayerControl::IsUILocked() || !pressedEnter()) return;
    if (auto* window = shown<UICon_Chat>())
      window->PocusOn();
    else if (hud::mayAct())
      UIManager::UIOpen(enum_UICon::UICon_Chat);
  }
};
HUD_PANEL(EnterKey, "", 96)
}  // namespace
void UICon_Chat::PocusOn() {
  object().setLastSibling();  // another window may lie over it
  Taps::changes(object());    // a second tap there isn't meant for a line here
  if (ChatCon.shown() && Chatting_InputField.text().empty()) Chatting_InputField.control().focus();
}

// --- the link that goes with the next line

void UICon_Chat::Open_HrefLink(chat::Link link) {
  openLines();
  CurHrf = std::move(link);
  TextPic_HyperRink_Obj = CurHrf->GetScreenString();
  TextPic_HyperRink_Obj.textColor(UIManager::GetColorByHexadecimal(CurHrf->color()));
  showLink(true);
}
void UICon_Chat::RegistHrfCurPosTP() {
  if (chat::Link here = chat::linkToMyPlace()) Open_HrefLink(std::move(here));
}
void UICon_Chat::RemoveHrefEvent() {
  CurHrf = nullptr;
  showLink(false);
}
void UICon_Chat::showLink(bool on) {  // above the field; the newest line makes room
  if (TextPic_HyperRink_Obj.shown() == on) return;
  TextPic_HyperRink_Obj.shown(on);
  const float room = on ? 70 : -70;
  Placement& list = InfinitScroll_Chat->object().placement;
  list.size.y -= room;
  list.position.y += room * (1 - list.pivot.y);
}
