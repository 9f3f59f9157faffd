#include "features/friends/UICon_Friend.h"

#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "engine/base/TextUnits.h"
#include "engine/ui/Taps.h"
#include "features/friends/InteractUser.h"

SCREEN(UICon_Friend, UICon_Friend, Small, UIMiddle, 0)

using T = enum_FriendType;

namespace {
struct Page {
  friends::People& people;
  const char *add, *none;
};
Page pageOf(T type) {
  constexpr const char* addFriend = "UI.UICon.Friend.Add.Friend.1";
  switch (type) {
    case T::Alert: return {GameMain::dic_Alert_New, "UI.UICon.Friend.Add.Enemy.1", "UI.UICon.Friend.None.Enemy"};
    case T::Block: return {GameMain::dic_BlockUser_Friend, "UI.UICon.Friend.Add.Block.1", "UI.UICon.Friend.None.Block"};
    case T::Request_Friend: return {GameMain::dic_FriendRequest_New, addFriend, "UI.UICon.Friend.None.Call"};
    case T::Accept_Friend: return {GameMain::dic_FriendAccept_New, addFriend, "UI.UICon.Friend.None.Call"};
    default: return {GameMain::dic_Friend_New, addFriend, "UI.UICon.Friend.None.Friend"};
  }
}
}  // namespace

// --- a row

void ListItem_Friend::Set(T type, const FriendData_New& data, CharId unique) {
  DataKey = unique.value;
  Text_Name = data.strName;
  for (const auto& [one, part] : {std::pair(T::CurFriend, &CurFriend),
                                  {T::Request_Friend, &Request_Friend},
                                  {T::Accept_Friend, &Accept_Friend},
                                  {T::Alert, &Alert},
                                  {T::Block, &Block}})
    part->shown(one == type);
  _obj_Badge_Parent_ListItem.shown(type == T::Accept_Friend);

  const bool online = data.uLogoutTime == 0;
  const Color color = online ? Color{0, 1, 0, 1} : Color{0.5f, 0.5f, 0.5f, 1};
  for (Widget* image : {&Image_CurFriend_StateImage, &Image_Alert_StateImage}) image->color(color);
  for (Widget* state : {&Text_CurFriend_State, &Text_Alert_State}) {
    *state = online ? tr("UI.ListItem.Friend.Online") : GetLogoutPassedTime(data.uLogoutTime);
    state->textColor(color);
  }
}

void ListItem_Friend::ClickListItem() {
  above<UICon_Friend>(*this).UICon_Comunication->Open(UICon_UserCommunication::Character, uint32_t(DataKey),
                                                      Text_Name.text(), false);
}
void ListItem_Friend::ClickCancleRequest() {
  NetworkMain::FriendOrAlert_New(Text_Name.text(), NetworkMain::enum_FriendOrAlert::Revelse_RequestFirend);
}
void ListItem_Friend::ClickAceept(bool Accept) {
  if (Accept) return StrageClass_InteractUser_Friend(Text_Name.text()).ClickAceeptFriendRequest();
  NetworkMain::FriendOrAlert_New(Text_Name.text(), NetworkMain::enum_FriendOrAlert::Reject_Friend);
}
void ListItem_Friend::ClickBlockRelease() { NetworkMain::UserBlock(Text_Name.text(), NetworkMain::Block::Off); }

// --- the screen

void UICon_Friend::onBuilt() {
  List_Friend.fill([this](ListItem_Friend& row, int i) {
    const CharId unique = list_CurDic_Key[size_t(i)];
    row.Set(CurType, pageOf(CurType).people.at(unique), unique);
  });
}
void UICon_Friend::Open() { activeSelf() ? Close() : UICon::Open(); }
void UICon_Friend::fill() {
  UIManager::closeSideWindows(enum_UICon::UICon_Friend);
  _obj_AddListObj.hide();
  ClickTextTab(T::CurFriend);
  OnBadges();
}
void UICon_Friend::OnBadges() { _obj_Badge_Parent_MainTab.shown(!GameMain::dic_FriendAccept_New.empty()); }

void UICon_Friend::ClickTextTab(T type) {
  if (!tabs.pick(int(type) - 1)) return;
  CurType = type;
  UiUpdate();
  List_Friend.count(list_CurDic_Key.size());
}
void UICon_Friend::UiUpdate() {
  const auto before = std::exchange(list_CurDic_Key, {});
  for (const auto& [unique, one] : pageOf(CurType).people) list_CurDic_Key.push_back(unique);
  if (list_CurDic_Key != before) Taps::changes(List_Friend->object());  // a second tap would answer the next one
  List_Friend.keep(list_CurDic_Key.size());
  // Who is no longer here, or bears another name, takes his menu along; the others' buttons say what they do now.
  if (auto& menu = *UICon_Comunication; menu.activeSelf())
    friends::uniqueOf(pageOf(CurType).people, menu.Text_SeletedUser.text()) ? menu.SetText() : menu.Close();
  SetBotText();
  OnBadges();
}
void UICon_Friend::SetBotText() {
  const Page page = pageOf(CurType);
  const auto online = std::count_if(page.people.begin(), page.people.end(),
                                    [](const auto& one) { return one.second.uLogoutTime == 0; });
  Text_CurLoginUserNum = CurType == T::Block ? fmt::format("차단 {} / {}", page.people.size(), friends::mostBlocked)
                                             : fmt::format("접속 중 {} / {}", online, page.people.size());
  ButtonSet_AddList = tr(page.add);
  __Obj_NoneList.shown(page.people.empty());
  __Obj_NoneList_Text = tr(page.none);
}

// --- one more

void UICon_Friend::ClickAddButton() {
  _Text_AddListObj_Title = tr(pageOf(CurType).add);
  InputField_AddList.placeholder(tr("UI.UICon.Friend.Add.Name"));
  InputField_AddList = "";
  _obj_AddListObj.show();
  InputField_AddList.control().focus();
}
void UICon_Friend::AddFriendResult(bool bResult) {
  Play_Sound(bResult ? "Sound_UI_Confirm" : "Sound_UI_Cancle");
  _obj_AddListObj.hide();
  if (!bResult) return;
  const std::string name(trimmed(InputField_AddList.text()));
  if (CurType == T::Block) return StrageClass_InteractUser_Block(name).ClickButton();
  if (CurType != T::Alert) return StrageClass_InteractUser_Friend(name).ClickRequestFriend();
  if (!SttrageClass_InteractUser_Alter(name).ClickAddAlert()) toast(tr("UI.CHAT.ERROR.MSG.7"));
}
