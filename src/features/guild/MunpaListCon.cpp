#include "features/guild/MunpaListCon.h"

#include "data/guild/TextData_StationInfo.h"
#include "features/guild/Alliances.h"
#include "features/guild/MemberListCon.h"
#include "ui/dialogs/Questions.h"
#include "ui/widgets/GuildMark.h"

GUILD_PANEL(MunpaListCon, "MunpaListCon")

using T = MunpaListType;

namespace {
enum JoinSetting { Free, Application };
}  // namespace

// --- a guild's row

void ListItem_Munpa::setGuild(const MunpaData& guild, int rank, T list) {
  MunpaCon.show();
  MemberCon.hide();
  DataKey = guild.munpaUnique;
  constexpr Color medals[] = {{1, 1, 0.84f, 1}, {0.75f, 0.75f, 0.75f, 1}, {0.38f, 0.27f, 0.22f, 1}};
  Image_RankBg.shown(list == T::Rank);
  Image_RankBg.color(rank >= 1 && rank <= 3 ? medals[rank - 1] : Color{1, 1, 1, 0});
  Text_Rank = rank < 1 ? "-" : std::to_string(rank);
  const bool hasOwn = !guild.markIDX._wMunpaCustum.empty();  // who has chosen none bears the first one
  GameMain::SetMunpaIcon(hasOwn ? guild.markIDX : castleMark(guild.markIDX), Image_MunpaMark, Image_MunpaMarkBg);
  Text_MunpaLv = guild.lv;
  Text_MunpaName = guild.name;
  Text_MunpaMasterName = guild.masterName;
  Text_MunpaMemberCnt = fmt::format("{}/{}", guild.memberCnt, guild::levelRow(guild.lv).iMunpaLv_MemberCnt);
  Text_MunpaExp = grouped(guild.exp);
  const auto* station = TextDataHolder::GetTextData_StationInfo().m_dicTextData_StationInfo.find(guild.iMunpaStation);
  Text_MunpaIntro = station && station->contains(1) ? station->at(1).strStationName : "···";
  setButton(guild, list);
}
void ListItem_Munpa::offer(std::string_view text, bool can, const char* look) {
  Button_Type1_Munpa.show();
  Button_Type1_Munpa.look(look);
  Button_Type1_Munpa = text;
  usable(Button_Type1_Munpa, can);
}
void ListItem_Munpa::relation(std::string_view color, std::string_view key) {
  Text_Alliance.show();
  Text_Alliance = tr(key);
  Text_Alliance.textColor(UIManager::GetColorByHexadecimal(color));
}
void ListItem_Munpa::setButton(const MunpaData& guild, T list) {
  Button_Type1_Munpa.hide();
  Text_Alliance.hide();
  if (!guild::mine()) {
    if (list == T::Rank) return;
    if (GameMain::dicApplyMunpaData.contains(guild.munpaUnique))
      return offer(tr("UI.Bangpa.JoinCancel"), true, "button.quiet");
    if (guild.set == Application) return offer(tr("UI.Bangpa.Join"));
    if (guild.set == Free) return offer(tr("UI.Bangpa.FreeJoin"));
    return offer(tr("UI.Bangpa.JoinStop"), false);
  }
  const bool plain = guild::myClass() == MunpaMemberClass::Member;
  if (guild.munpaUnique == guild::myUnique() || (list == T::Rank && plain)) return;
  if (GameMain::dicAllianceMunpaData.contains(guild.munpaUnique))
    return relation("#0080FF", "UI.Bangpa.Alliance.Group");
  if (GameMain::dicEnemyMunpaData.contains(guild.munpaUnique)) return relation("#FF0000", "UI.Bangpa.Enemy.Group");
  if (guild::officer()) offer(tr("UI.Bangpa.Enemy.Regist"));
}
void ListItem_Munpa::ClickInfo() { NetworkMain::MunpaIntroView(uint32_t(DataKey)); }
void ListItem_Munpa::ClickMunpaBtn() { above<MunpaListCon>(*this).ClickMunpaBtn(uint32_t(DataKey)); }

// --- the lists

void MunpaListCon::onBuilt() {
  InfinitScroll.fill(
      [this](ListItem_Munpa& row, int i) { row.setGuild(guild::listOf(type_).at(list_Key[size_t(i)]), i + 1, type_); });
}
void MunpaListCon::chosen(int tab) {
  constexpr T lists[] = {T::Recommend, T::Rank, T::Apply};
  home_ = type_ = lists[tab];
  InputField_Search.setQuietly("");
  Open();
  list(true);
  _Obj_ListNone.hide();  // only the server knows
}
void MunpaListCon::askServer() {
  if (home_ == T::Rank && !GameMain::dicRankMunpaData.empty()) return;
  NetworkMain::GetMunpaList(home_, 0, "");
  if (home_ == T::Recommend) NetworkMain::GetMunpaList(T::Apply, 0, "");  // who has applied somewhere reads so there
}
void MunpaListCon::refresh() {
  const bool choosing = home_ == T::Recommend;
  Obj_BotCon.shown(choosing);
  SearchRefreshCon.shown(choosing);
  FilterCon.shown(choosing);
  constexpr float aboveBar = 104, withoutBar = 30;
  SceneObject& frame = Rect_MemberList.object();
  frame.setOffsets({frame.offsetMin().x, choosing ? aboveBar : withoutBar}, frame.offsetMax());
  list(false);
}
void MunpaListCon::list(bool fromTop) {
  list_Key.clear();
  for (const auto& [unique, guild] : guild::listOf(type_))
    if (type_ != T::Recommend || !Checkmark_Immediately.shown() || guild.set != Application) list_Key.push_back(unique);
  fromTop ? InfinitScroll.count(list_Key.size()) : InfinitScroll.keep(list_Key.size());
  _Text_ListNone = tr(type_ == T::Search  ? "UI.Bangpa.ERROR.MSG2"
                      : type_ == T::Apply ? "UI.Bangpa.ERROR.MSG3"
                                          : "UI.Bangpa.ERROR.MSG1");
  _Obj_ListNone.shown(list_Key.empty());
}
void MunpaListCon::MunpaSearch() {
  if (const std::string name = InputField_Search.text(); !name.empty()) NetworkMain::GetMunpaList(T::Search, 0, name);
}
void MunpaListCon::showFound() {
  type_ = T::Search;
  list(true);
}
void MunpaListCon::ClickRefresh() {
  InputField_Search.setQuietly("");
  type_ = home_;
  NetworkMain::GetMunpaList(home_, Checkmark_Immediately.shown() ? 1 : 0, "");
  list(true);
}
void MunpaListCon::ClickImmediately() {
  Checkmark_Immediately.shown(!Checkmark_Immediately.shown());
  list(true);
}

void MunpaListCon::ClickMunpaBtn(uint32_t unique) {
  const MunpaData guild = guild::listOf(type_).at(unique);
  if (guild::officer()) return NetworkMain::MunpaAlliance(0, AllianceAct::DeclareEnemy, guild.name);
  if (guild::mine()) return toast(tr("UI.MUNPA.ENEMY_REGIST.ERROR"));
  if (GameMain::dicApplyMunpaData.contains(unique)) return NetworkMain::MunpaProcess(unique, GuildAct::Withdraw);
  if (guild.set == Free)
    ask(*this,
        Question{.text = tr("UI.Bangpa.JoinAsk", {{"<BANGPA_NAME>", guild.name}}), .title = tr("UI.Bangpa.Join_Type2")},
        [unique] { NetworkMain::MunpaProcess(unique, GuildAct::Join); });
  else if (guild.set == Application)
    guild::askWords(
        *this, tr("UI.Bangpa.Join.Application"), tr("UI.Bangpa.Ward.Application"),
        [unique](const std::string& words) { NetworkMain::MunpaProcess(unique, GuildAct::Join, 0, 0, words); });
  else
    tell(tr("UI.Bangpa.ERROR.MSG5", {{"<BANGPA_NAME>", guild.name}}));
}
