#include "features/friends/older/TopPanels.h"

#include "core/Buffs.h"
#include "core/Friends.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "engine/InputState.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/castle/CastleNotices.h"
#include "features/chat/Lines.h"
#include "features/friends/InteractUser.h"
#include "features/guild/Alliances.h"
#include "features/mainscreen/older/Gates.h"
#include "features/party/Party.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/widgets/GuildMark.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

// --- somebody else

namespace {
bool leadsGuild(const PC* who) {
  const auto rank = MunpaMemberClass(who ? who->munpaInfo.iClass : 0);
  return who && who->munpaInfo.MunpaUnique != 0 &&
         (rank == MunpaMemberClass::Master || rank == MunpaMemberClass::ViceMaster);
}
void say(const std::string& text) { olderDialog<ConfirmManager>().SetConfirm(0, text, {}); }
bool mayAlly(const PC* other) {  // guilds meet in one place
  return GameMain::MyMapIndex == 2 && GameMain::MyMapNum == 5 && leadsGuild(FieldObjectManage::myPC.get()) &&
         leadsGuild(other);
}
}  // namespace

void TopQuickMenuCon::SetTopQuickMenu(PC& target) {
  clickable = &target;
  show();
  const bool besieges = castle::onCastleMap() && target.castleTeamUnique != 0;
  Button_Party.shown(!GameMain::bInvisibleMode && !(besieges && !target.isOurSide));
  Button_Alliance.shown(!GameMain::bInvisibleMode && mayAlly(&target));
  if (GameMain::bInvisibleMode) return;
  const MunpaInfo& guild = target.munpaInfo;
  Text_NickName = target.GetName();
  Text_MunpaName = guild.MunpaName;
  for (Widget* part : {&Text_MunpaName, &Image_MunpaIcon, &Image_MunpaBg}) part->shown(guild.MunpaUnique != 0);
  if (guild.MunpaUnique != 0) GameMain::SetMunpaIcon(guild.MunpaSymbolInfo, Image_MunpaIcon, Image_MunpaBg);
}
void TopQuickMenuCon::SetBlockUser() {
  Taps::relabel(Text_Block, GameMain::dic_BlockUser_New.contains(clickable->GetName()) ? "차단해제" : "차단");
}

void TopQuickMenuCon::ClickAlliance() {
  constexpr size_t most = 4;
  constexpr double interval = 10;
  if (!mayAlly(clickable.get()) || GameMain::WorldFuncNotAllowed(false)) return;
  const uint32_t guild = clickable->munpaInfo.MunpaUnique;
  if (GameMain::dicAllianceMunpaData.size() >= most) return say("더이상 동맹을 맺을수 없습니다.");
  if (GameMain::dicEnemyMunpaData.contains(guild)) return say("적대문파에서 화친후 다시 시도해 주세요.");
  if (GameMain::dicAllianceMunpaData.contains(guild)) return say("이미 동맹상태 입니다.");
  if (!due(fRefreshTime, interval)) return toast("잠시후 다시 시도해주세요.");
  NetworkMain::MunpaAlliance(guild, AllianceAct::Ask, clickable->munpaInfo.MunpaName);
}
void TopQuickMenuCon::ClickFriend() {
  if (!clickable || GameMain::WorldFuncNotAllowed(false)) return;
  if (clickable == FieldObjectManage::myPC) return say("자신은 친구추가할수 없습니다.");
  NetworkMain::FriendOrAlert_New(clickable->GetName(), NetworkMain::enum_FriendOrAlert::RequestFriend);
}
void TopQuickMenuCon::ClickParty() {
  if (!clickable) return;
  using Kind = PartyRequestKind;
  const auto ask = [this](Kind kind) { NetworkMain::Party(CharId(clickable->unique.value), kind, 0, 0, ""); };
  switch (party::offerTo(clickable->GetName())) {
    case party::Offer::Full: return toast("무리의 인원수가 초과되었습니다.");
    case party::Offer::LeaderOnly: return toast("무리원은 초대를 보낼수 없습니다.");
    case party::Offer::Invite: return ask(Kind::Invite);
    case party::Offer::Join: return ask(Kind::JoinRequest);
    case party::Offer::Together: party::take(clickable->GetName());  // says so
  }
}
void TopQuickMenuCon::ClickBlock() {
  if (clickable && !GameMain::WorldFuncNotAllowed(false))
    StrageClass_InteractUser_Block(clickable->GetName()).ClickButton();
}
void TopQuickMenuCon::ClickWhisper() {
  if (clickable) NetworkProcess::SendGetWhisperUnique(clickable->GetName());
}
void TopQuickMenuCon::ClickInfo() { older::refuse("준비중입니다.", "ComingSoon_ConfirmRecive"); }

// --- the player

Color TopSimpleInfoContainer::GetTendencyColor(int tendency) {
  constexpr std::pair<int, Color> steps[] = {
      {15'000, {0, 0.5f, 1}}, {5'000, {0, 1, 1}}, {0, {1, 1, 1}}, {-14'999, {1, 1, 0}}};
  for (const auto& [from, color] : steps)
    if (tendency >= from) return color;
  return {1, 0.5f, 0};
}
void TopSimpleInfoContainer::onBuilt() {
  follow(*this, PlayData::buffsChanged, [this] { SetSimpleInfo_Stat(); });
}
void TopSimpleInfoContainer::fill() {
  Text_Explain.hide();
  SetSimpleInfo_Stat();
  SetSimpleInfo_Tendency();
}
void TopSimpleInfoContainer::ClickExplain() {
  if (!Text_Explain.shown()) start(explains());
}
Routine TopSimpleInfoContainer::explains() {  // until his next tap
  Text_Explain.show();
  Taps::comesUp(object());
  co_await seconds(Taps::seesAfter);
  co_await InputState::nextTap();
  Text_Explain.hide();
}
void TopSimpleInfoContainer::onFrame() {
  if (tendency_ != PlayData::Tendency) SetSimpleInfo_Tendency();
}
void TopSimpleInfoContainer::SetSimpleInfo_Tendency() {
  tendency_ = PlayData::Tendency;
  Text_Stat[0] = tendency_;
  Text_Stat[0].textColor(GetTendencyColor(tendency_));
}
// Everybody sees how he himself strikes.
void TopSimpleInfoContainer::SetSimpleInfo_Stat() {
  using enum BALANCE_POWER_PARTS32;
  struct Attack {
    const char *icon, *kind;
    BALANCE_POWER_PARTS32 power;
  };
  static constexpr Attack melee{"Icon_AK_Melee", "근", MELEE_ATTACK_POWER},
      bow{"Icon_AK_Range", "원", RANGED_ATTACK_POWER}, magic{"Icon_AK_Magic", "도", MAGIC_ATTACK_POWER};
  static constexpr const Attack* byJob[] = {nullptr, &melee, &bow, &magic, &magic, &magic};
  const PC* const me = FieldObjectManage::myPC.get();
  const size_t job = me ? size_t(me->_Job) : 0;
  if (const Attack* const his = job < std::size(byJob) ? byJob[job] : nullptr) {
    Image_Icon_Att.sprite(his->icon);
    Text_Explain = fmt::format("지명도    ({})공격력    (근)방어력    (원)방어력    (도)방어력", his->kind);
    Text_Stat[1] = PlayData::_Stat.GetStat32(his->power);
  }
  constexpr BALANCE_POWER_PARTS32 defences[] = {MELEE_ATTACK_DEFENSE, RANGED_ATTACK_DEFENSE, MAGIC_ATTACK_DEFENSE};
  for (size_t i = 0; i < std::size(defences); ++i) Text_Stat[i + 2] = PlayData::_Stat.GetStat32(defences[i]);
}
