#include "features/guild/MemberListCon.h"

#include "core/Friends.h"
#include "core/Jobs.h"
#include "core/PlayData.h"
#include "core/TimeTexts.h"
#include "data/guild/Textdata_Mupa_WeeklyReward.h"
#include "engine/InputState.h"
#include "engine/ui/Canvas.h"
#include "features/friends/Relations.h"
#include "features/guild/MunpaManagementCon.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/Reward.h"

GUILD_PANEL(MemberListCon, "MemberListCon")
GUILD_PANEL(Control_AddTool, "Control_AddTool")

using Class = MunpaMemberClass;

State<double> guild::nextRequests = fresh;

namespace {
MunpaMemberData* member(CharId unique) { return GameMain::dicMunpaMemberData.find(unique); }
bool isMe(const MunpaMemberData& one) { return one.uCUnique == PlayData::_CharUnique; }

// The master changes ranks and exiles anybody; his deputy does so to all but him.
bool mayJudge(const MunpaMemberData& one) {
  return guild::officer() && !isMe(one) && (guild::master() || Class(one.mClass) != Class::Master);
}
}  // namespace

// --- a member's row

void ListItem_Munpa::setMember(const MunpaMemberData& one) {
  MunpaCon.hide();
  MemberCon.show();
  DataKey = one.uCUnique.value;
  Image_MemberJob.sprite(GameMain::GetJobIcon(PCJob(one.mJob)));
  Text_MemberName = one.name;
  Text_MemberClass = guild::className(one.mClass);
  Text_MemberWords = one.msg;
  Text_MemberContribute = fmt::format("{}({})", grouped(one.contribution), grouped(one.WeeklyContribution));
  Text_MemberAttend = (one.bAccess ? "출석완료\n" : "미출석\n") + UIManager::GetTimeStr(one.uLastLogoutT);
  Button_Type1_Friend.shown(!isMe(one));
  usable(Button_Type1_Friend,
         !GameMain::dic_Friend_New.contains(one.uCUnique) && !GameMain::dic_FriendAccept_New.contains(one.uCUnique));
  Button_Type1_Class.shown(guild::master() && !isMe(one));
  Button_Type1_Exile.shown(mayJudge(one));
  for (Widget* button : {&Button_Type1_Class, &Button_Type1_Exile}) usable(*button, true);
}
void ListItem_Munpa::setRequest(const MunpaRequestData& who) {
  MunpaCon.hide();
  MemberCon.show();
  DataKey = who.uCUnique.value;
  Image_MemberJob.sprite(GameMain::GetJobIcon(PCJob(who.job)));
  Text_MemberName = who.name;
  Text_MemberClass = fmt::format("Lv.{}", who.lv);
  Text_MemberWords = who.msg;
  Text_MemberContribute = Text_MemberAttend = "";
  for (Widget* button : {&Button_Type1_Friend, &Button_Type1_Class, &Button_Type1_Exile}) button->hide();
}
void ListItem_Munpa::ClickBg() {
  constexpr int management = 6;
  UICon_Munpa& screen = above<UICon_Munpa>(*this);
  if (above<MemberListCon>(*this).showsRequests()) {  // there they are answered
    screen.ClickMainTab(management);
    return screen.panel<MunpaManagementCon>()->ClickSubTab(MunpaManagementCon::Requests);
  }
  if (CharId(DataKey) != PlayData::_CharUnique) screen.panel<Control_AddTool>()->Open(CharId(DataKey));
}
void ListItem_Munpa::ClickMemberFriend() { above<MemberListCon>(*this).ClickMemberFriend(Text_MemberName.text()); }
void ListItem_Munpa::ClickMemberClass() { above<MemberListCon>(*this).Control_ClassChange->Open(CharId(DataKey)); }
void ListItem_Munpa::ClickMemberExile() { above<MemberListCon>(*this).MemberExile(CharId(DataKey)); }

// --- the list

void MemberListCon::onBuilt() {
  InfinitScroll.fill([this](ListItem_Munpa& row, int i) {
    const CharId who = list_Key[size_t(i)];
    if (requests_)
      row.setRequest(GameMain::dicMunpaRequestData.get(who));
    else if (const MunpaMemberData* one = member(who))
      row.setMember(*one);
  });
}
void MemberListCon::fill() {
  requests_ = false;
  InfinitScroll.choose({});  // the menu that marked a row has gone with the tab
  GuildPanel::fill();
}
void MemberListCon::askServer() {
  Control_ClassChange->object().hide();
  NetworkMain::GetMunpaMemberList();
  NetworkMain::GetMunpaContribute();
}
void MemberListCon::refresh() {
  requests_ = requests_ && guild::officer();  // who is none any more has no button that leads back
  list_Key = requests_ ? GameMain::dicMunpaRequestData.keys() : GameMain::dicMunpaMemberData.keys();
  InfinitScroll.keep(list_Key.size());
  _Obj_ListNone.shown(list_Key.empty());
  _Text_ListNone = tr(requests_ ? "UI.Bangpa.Join.Application.None" : "UI.Bangpa.ERROR.MSG13");
  MemberTitle.shown(!requests_);
  Button_MsgSet.shown(!requests_);
  Button_Request.shown(guild::officer());
  Button_Request.look(requests_ ? "choice.on" : "button.quiet");
  SetWeeklyReward(GameMain::munpa_Contribute);
}
void MemberListCon::SetWeeklyReward(int64_t contribution) {
  const auto& table = TextDataHolder::GetTextdata_MupaWeeklyReward();
  _Text_Contribute = grouped(contribution);
  const int most = table._i32_Last__i32_NeedContribution;
  _Image_WeeklyReward_Archivement.fill(most > 0 ? float(contribution) / float(most) : 0);
  for (size_t i = 0; i < itemIcon_WeeklyReward.size(); ++i) {
    const auto* row = table.m_dicTextData_MunpaWiklyReward.find(int(i) + 1);
    ItemIcon_New& icon = itemIcon_WeeklyReward[i];
    Obj_WeeklyReward_Check[i].shown(row && contribution >= row->_i32_NeedContribution);
    ui::showReward(icon, row ? Reward::item(row->_i32_Reward_Item_Index, row->_i32_Reward_Item_Count,
                                            row->_b_Reward_Item_BoundType)
                             : Reward{});
  }
}

void MemberListCon::judgesNoMore() {
  for (const Ref<ListItem>& row : InfinitScroll->list_ListItem) {
    auto& member = static_cast<ListItem_Munpa&>(*row);
    for (Widget* button : {&member.Button_Type1_Class, &member.Button_Type1_Exile}) usable(*button, false);
  }
}

void MemberListCon::SendMemberJoinRequest() {
  constexpr double pause = 60;
  requests_ = !requests_;
  if (requests_ && due(guild::nextRequests, pause)) NetworkMain::GetMunpaRequestList();
  refresh();
}
void MemberListCon::ClickMsgSet() {
  guild::askWords(*this, tr("UI.Bangpa.Leave.Ask"), tr("UI.Bangpa.Leave.Ask.Setting"),
                  [](const std::string& words) { NetworkMain::MunpaProcess(0, GuildAct::Greet, 0, 0, words); });
}
void MemberListCon::ClickMemberFriend(const std::string& name) {
  ask(*this, Question{.text = name + " 님에게 친구요청을 보내시겠습니까?", .title = "친구 신청"},
      [name] { NetworkMain::FriendOrAlert_New(name, NetworkMain::enum_FriendOrAlert::RequestFriend); });
}
void MemberListCon::MemberExile(CharId unique) {
  const MunpaMemberData* one = member(unique);
  if (!one) return;
  ask(*this,
      Question{.text = tr("UI.Bangpa.Exile.User.Ask", {{"<USER_NAME>", one->name}}),
               .title = tr("UI.Bangpa.Exile.User")},
      [unique] { NetworkMain::MunpaProcess(unique.value, GuildAct::Exile); });
}

// --- the menu beside a member

void Control_AddTool::Open(CharId unique) {
  if (!member(unique)) return;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // of a reward, which would lie over it
  ui32unique = unique;
  standAtFinger();
  UICon::Open();
  above<UICon_Munpa>(*this).panel<MemberListCon>()->InfinitScroll.choose(unique.value);
}
void Control_AddTool::standAtFinger() {  // towards the middle of the screen
  if (InputState::touches().empty()) return;
  const Vec2 finger = InputState::touches().back().position, middle = Screen::size() / 2;
  object().placement.pivot = {finger.x < middle.x ? 0.0f : 1.0f, finger.y < middle.y ? 0.0f : 1.0f};
  object().setPosition(finger);
}
void Control_AddTool::refresh() {
  const MunpaMemberData* one = member(ui32unique);
  if (!one) return Close();
  Text_Name = one->name;
  usable(Button_Class, mayJudge(*one));
  usable(Button_Exile, mayJudge(*one));
}
void Control_AddTool::ClickBtn(int type) {
  enum { ChangeClass = 0, Exile = 5 };
  auto& list = *above<UICon_Munpa>(*this).panel<MemberListCon>();
  const CharId unique = ui32unique;
  Close();
  if (type == ChangeClass)
    list.Control_ClassChange->Open(unique);
  else if (type == Exile)
    list.MemberExile(unique);
  else
    toast(tr("SYSTEM.ERROR.Wait.2"));
}
void Control_AddTool::Close() {
  UICon::Close();
  above<UICon_Munpa>(*this).panel<MemberListCon>()->InfinitScroll.choose({});
}

// --- ranks

namespace {
constexpr Class ranks[] = {Class::Master, Class::ViceMaster, Class::Elder, Class::Member};  // by row

int mostOf(Class rank) {  // -1: as many as there are
  const _TextData_MunpaLevelInfo& level = guild::levelRow(GameMain::munpa_Level);
  return rank == Class::ViceMaster ? level.iMunpaLv_ViceMasterCnt : rank == Class::Elder ? level.iMunpaLv_ElderCnt : -1;
}
int countOf(Class rank) {
  const auto& all = GameMain::dicMunpaMemberData;
  return int(std::count_if(all.begin(), all.end(), [=](const auto& one) { return Class(one.second.mClass) == rank; }));
}
}  // namespace

void ListItem_Munpa_ClassChange::ClickListItem() { above<Control_ClassChange>(*this).ClickClass(*this); }

void Control_ClassChange::Open(CharId unique) {
  const MunpaMemberData* one = member(unique);
  if (!one || !mayJudge(*one)) return;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // of a reward, which would lie over it
  member_ = unique;
  UICon::Open();
}
void Control_ClassChange::fill() {
  chosen_.reset();
  usable(Button_Confirm, false);
  for (size_t i = 0; i < ListItem.size(); ++i) {
    ListItem_Munpa_ClassChange& row = ListItem[i];
    row.DataKey = int64_t(i);
    row.mark(false);
    row.object().setActive(ranks[i] != Class::Master || guild::master());
    row.Text_Class = guild::className(int(ranks[i]));
    const int most = mostOf(ranks[i]);
    row.Text_Cnt = most < 0 ? "" : fmt::format("{}/{}", countOf(ranks[i]), most);
  }
}
void Control_ClassChange::ClickClass(const ListItem_Munpa_ClassChange& chosen) {
  for (size_t i = 0; i < ListItem.size(); ++i) ListItem[i].mark(&ListItem[i] == &chosen);
  const Class rank = ranks[size_t(chosen.DataKey)];
  const int most = mostOf(rank);
  const bool full = most >= 0 && countOf(rank) >= most;
  chosen_ = full ? std::nullopt : std::optional(rank);
  if (full) toast(tr("UI.Munpa.MemberLimit"));
  usable(Button_Confirm, !full);
}
void Control_ClassChange::ClickConfirm() {
  const MunpaMemberData* one = member(member_);
  if (!one || !chosen_) return;
  const Class rank = *chosen_;
  const auto change = [this, unique = member_, rank] {
    NetworkMain::MunpaProcess(unique.value, GuildAct::ChangeClass, int(rank));
    if (rank == Class::Master) above<MemberListCon>(*this).judgesNoMore();
    Close();
  };
  if (rank == Class::ViceMaster)
    ask(*this,
        Question{.text = tr("UI.BANPA.DELEGATE.DEPUTY.READER.CONFIRM", {{"<USER_NAME>", one->name}}),
                 .title = tr("UI.BANPA.DELEGATE.DEPUTY.READER")},
        change);
  else if (rank == Class::Master)
    ask(*this,
        Question{.text = tr("UI.BANPA.DELEGATE.READER.CONFIRM", {{" < USER_NAME>", one->name}}),
                 .title = tr("UI.BANPA.DELEGATE.READER")},
        change);
  else
    change();
}
