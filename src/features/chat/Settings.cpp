#include "features/chat/Settings.h"

#include "core/Friends.h"
#include "core/TextChecks.h"
#include "engine/ui/Taps.h"
#include "features/chat/UICon_Chat.h"
#include "features/chat/older/ChattingUIContainer.h"
#include "features/friends/Relations.h"
#include "net/Handler.h"
#include "net/packets/Social.h"
#include "ui/framework/OlderWindows.h"

using C = enum_ChatType;

namespace {
constexpr C channelOf[] = {C::Normal, C::Server, C::Guild, C::Party, C::Whisper, C::System, C::BroadCast};

CustumChatSetting& own(int num) { return *chat::customTab(enum_ChatSetting(int(enum_ChatSetting::Custum1) + num)); }
int used() {  // those in use come first
  int count = 0;
  while (count < 3 && own(count)._bIsOn) ++count;
  return count;
}
void changed() {
  chat::saveCustomTabs();  // the system may end the game at any time
  if (auto* window = shown<UICon_Chat>()) window->CustumSettingChanged();
}
}  // namespace

void ChatCon_SettingCon::Open(int type) {
  object().show();
  ClickMainTap(std::clamp(type, int(ChatFilter), int(BlockList)));
}
void ChatCon_SettingCon::ClickMainTap(int tab) {
  if (tabs_.picked() != tab) Panel_SettingCon->Close(), Panel_BlackListCon->Close();
  if (!tabs_.pick(tab)) return;
  tab == ChatFilter ? Panel_SettingCon->Open() : Panel_BlackListCon->Open();
}
void ChatCon_SettingCon::Close() {
  if (!activeSelf()) return;
  Panel_SettingCon->Close();
  Panel_BlackListCon->Close();
  object().hide();
}

// --- the player's own tabs

void ChatCon_Setting_Add_ChatType::fill() { select(0); }

void ChatCon_Setting_Add_ChatType::ClickMainTap(int num) {
  own(num)._bIsOn = true;
  changed();
  select(num);
}
void ChatCon_Setting_Add_ChatType::select(int num) {
  CurSeleted_SettingNum = num;
  const CustumChatSetting& tab = own(num);
  SetMainTap();
  _obj_CustumSetting.shown(tab._bIsOn);
  _Obj_NoneTab.shown(!tab._bIsOn);
  _inputField_TapName.setQuietly(tab._strName);
  // The game's own name fills the field: letters behind it would find no room.
  _inputField_TapName.control().proposed = tab._strName.starts_with(tr("SYSTEM.BASIC.FILTER"));
  for (size_t i = 0; i < Lst_CheckMark.size(); ++i) {
    const bool* const on = tab.Dic_ChatType_Onoff.find(channelOf[i]);
    const bool can = channelOf[i] == C::Guild ? chat::inGuild() : channelOf[i] != C::Party || chat::inParty();
    Lst_CheckMark[i].setQuietly(can && on && *on ? 1.0f : 0.0f);
    Lst_CheckMark[i].interactable(can);
    Lst_CheckMark[i].dimmed(!can);
  }
}
// Those in use by their names, and one more to add.
void ChatCon_Setting_Add_ChatType::SetMainTap() {
  const int count = used();
  for (int i = 0; i < int(tabs); ++i) {
    Text_SettingName[size_t(i)].shown(i < count);
    Text_SettingName[size_t(i)] = own(i)._strName;
    UIManager::SetTextColor(i == CurSeleted_SettingNum ? enum_TextColor::Yellow : enum_TextColor::Gray,
                            Text_SettingName[size_t(i)]);
    _image[size_t(i)].shown(i == count);
    _image[size_t(i)].object().parent()->setActive(i <= count);
  }
}

void ChatCon_Setting_Add_ChatType::OnValueChange(int channel) {
  const auto mark = size_t(std::find(std::begin(channelOf), std::end(channelOf), C(channel)) - std::begin(channelOf));
  if (mark == Lst_CheckMark.size()) return;
  const bool on = Lst_CheckMark[mark].on();
  own(CurSeleted_SettingNum).Dic_ChatType_Onoff[C(channel)] = on;
  if (on) Play_Sound("Sound_UI_Check");
  changed();
}
void ChatCon_Setting_Add_ChatType::ClickNameChange() {
  const std::string name = _inputField_TapName.text();
  if (name.empty()) return _inputField_TapName.setQuietly(own(CurSeleted_SettingNum)._strName);  // it keeps its own
  if (GameMain::CheckProhibitWords(name, false)) return toast(tr("UI.FORBIDDEN.WORD.NO.APPLY"));
  own(CurSeleted_SettingNum)._strName = name;
  select(CurSeleted_SettingNum);
  changed();
}
void ChatCon_Setting_Add_ChatType::ClickDelete() {
  int last = CurSeleted_SettingNum;
  for (; last + 1 < int(tabs) && own(last + 1)._bIsOn; ++last) own(last).CopySetting(&own(last + 1));  // they close up
  own(last).Clear();
  select(std::max(0, std::min(CurSeleted_SettingNum, used() - 1)));
  Taps::changes(object());  // a second tap would delete the next one
  changed();
}

// --- whom he doesn't hear

void ListItem_ChatCon_Setting_BlackList::ClickBlockRelease() {
  NetworkMain::UserBlock(Text_Name.text(), NetworkMain::Block::Off);
}

void ChatCon_Setting_BlackListCon::onBuilt() {
  _infinitScroll.fill([](ListItem_ChatCon_Setting_BlackList& row, int i) {
    row.Text_Name = GameMain::dic_BlockUser_New.keys().at(size_t(i));
  });
}
void ChatCon_Setting_BlackListCon::fill() {
  _obj_AddBlockList.hide();
  BlockUserResult(false);
}
void ChatCon_Setting_BlackListCon::BlockUserResult(bool blocked) {
  const size_t count = GameMain::dic_BlockUser_New.size();
  Text_BlockCnt = fmt::format("차단 ( {} / {} )", count, friends::mostBlocked);
  _infinitScroll.keep(count);
  Taps::changes(_infinitScroll->object());  // a second tap would let him hear the next one, too
  _Obj_NoneList.shown(count == 0);
  if (blocked) _obj_AddBlockList.hide();
}
void ChatCon_Setting_BlackListCon::ClickButton_BlockPlayer() {
  if (_obj_AddBlockList.shown()) return;
  _InputField_AddBlockList.setQuietly("");
  _obj_AddBlockList.show();
  _InputField_AddBlockList.control().focus();
}
void ChatCon_Setting_BlackListCon::ClickBlockPlayerConfirm(int yes) {
  const std::string name = _InputField_AddBlockList.text();
  if (!yes) return _obj_AddBlockList.hide();
  if (!name.empty()) NetworkMain::UserBlock(name, NetworkMain::Block::On);
}

namespace {
// The list itself has changed by now.
const net::After onBlock(+[](const SP_UserBlock& reply) {
  const bool blocks = reply.m_iType == int(NetworkMain::Block::On);
  auto* const older = older::shown<ChattingUIContainer>();
  if (older && blocks && reply.m_iResult == 0) older->BlockResult();
  auto* window = shown<UICon_Chat>();
  if (!window) return;
  ChatCon_Setting_BlackListCon& list = *window->_ChatCon_SettingCon->Panel_BlackListCon;
  if (!list.activeInScene()) return;
  const bool isBlocked = GameMain::dic_BlockUser_New.contains(std::string(reply.m_UserBlock.m_wszName));
  if (reply.m_iResult != 0 && (blocks || isBlocked))
    toast(tr(blocks ? "UI.USER.BLOCK.ERROR.MSG.1" : "UI.USER.BLOCK.ERROR.MSG.5"));
  list.BlockUserResult(reply.m_iResult == 0 && blocks);
});
}  // namespace
