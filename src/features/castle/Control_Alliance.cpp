#include "features/castle/Control_Alliance.h"

#include "core/Icons.h"
#include "core/Names.h"
#include "core/Settings.h"
#include "features/castle/SiegeActions.h"
#include "features/castle/Uicon_Siege.h"
#include "ui/widgets/GuildMark.h"

void ListItem_Alliance_Guild::OnClickGuild() { above<Control_Alliance>(*this).choose(uint32_t(DataKey)); }

void Control_Alliance::onBuilt() {
  list_Alliance_Guilds.fill([this](ListItem_Alliance_Guild& row, int i) {
    const Alliance_4725k& guild = GameMain::dic_AllianceInfo.at(guilds_.at(size_t(i)));
    row.DataKey = guild._ui32GuildUnique;
    row.Text_GuildName = guild._stGuildName;
    row.Text_MasterName = guild._stMasterName;
    GameMain::SetMunpaIcon(castleMark({._i32SymbolIndex = guild._i32Simbol}), row.Image_GuildMark,
                           row.Image_GuildMarkBack);
    UIManager::SetTextColor(
        row.DataKey == list_Alliance_Guilds.chosen() ? enum_TextColor::Yellow : enum_TextColor::White,
        row.Text_GuildName);
  });
  list_Alliance_Details.fill([this](ListItem_Alliance_Detail& row, int i) {
    const CastleAllianceMember& one = members_.at(size_t(i));
    row.Image_CharIcon.sprite(
        UIManager::GetCharProfileImage(int(GameMain::GetOut_InBits(one._ui32MemberInfo, 255, 10)), false).name);
    row.Text_Myungho = UIManager::GetMyungho(one._i32Myungho);
    row.Text_Name = std::string(one._strCharName);
    row.Text_Job = UIManager::GetJobStr(JOB_TYPE(GameMain::GetOut_InBits(one._ui32MemberInfo, 15, 4)));
    row.Text_Point = grouped(one._ui32Contribution);
  });
}
void Control_Alliance::Close() {
  if (Confirm_SupportRequest.shown() || Confirm_SupportCancel.shown()) return OnClickCanCel();
  UICon::Close();
}

void Control_Alliance::Request_AllianceInfo() { NetworkMain::CastleProcess_4725kD(SiegeAct::Allies); }
void Control_Alliance::Receive_AllianceInfo() {
  if (above<Uicon_Siege>(*this).tab() != 1) return;
  show();
  guilds_.clear();
  for (const auto& [unique, guild] : GameMain::dic_AllianceInfo) guilds_.push_back(unique);
  members_.clear();
  list_Alliance_Details.count(0);
  list_Alliance_Guilds.count(guilds_.size());
  if (guilds_.empty()) return StateUpdate(Alliance_RequestType::None);
  choose(guilds_[0]);
}
const Alliance_4725k* Control_Alliance::chosen() const {
  return GameMain::dic_AllianceInfo.find(GameMain::curCastleUnique);
}
void Control_Alliance::choose(uint32_t guild) {
  GameMain::curCastleUnique = guild;
  list_Alliance_Guilds.choose(guild);
  list_Alliance_Guilds.refresh();
  if (const Alliance_4725k* its = chosen()) StateUpdate(Alliance_RequestType(its->_i32AllianceAleady));
  NetworkMain::CastleProcess_4725kD(SiegeAct::AllyMembers, 0, int(guild));
}
void Control_Alliance::Receive_AllianceInfo_Detail(uint32_t guild, const Array<CastleAllianceMember, 50>& members) {
  if (guild != GameMain::curCastleUnique) return;  // the player has turned to another
  members_.clear();
  for (const CastleAllianceMember& one : members)
    if (one._ui32CharUnique != 0 && one._i32Myungho >= 1) members_.push_back(one);
  list_Alliance_Details.count(members_.size());
}

void Control_Alliance::StateUpdate(Alliance_RequestType type) {
  const bool known =
      type == Alliance_RequestType::Alliance_Request || type == Alliance_RequestType::Alliance_Request_Cancel;
  ViewPort.shown(known);
  EmptyCon.shown(!known);
  Image_Alliance.look(type == Alliance_RequestType::Alliance_Request_Cancel ? "button.plain" : "button");
  usable(Image_Alliance, known);
  Image_Alliance = tr(fmt::format("UI.SIEGE.ALLIANCE.STATE.UI.{}", known ? int(type) + 1 : 3));
}

void Control_Alliance::OnClickAlliance() {
  const Alliance_4725k* guild = chosen();
  if (!guild) return;
  const auto type = Alliance_RequestType(guild->_i32AllianceAleady);
  const auto named = [&](const char* key) { return tr(key, {{"<BANPA_NAME>", guild->_stGuildName}}); };
  Confirm_SupportCancel.shown(type == Alliance_RequestType::Alliance_Request_Cancel);
  Confirm_SupportRequest.shown(type == Alliance_RequestType::Alliance_Request);
  Text_GuildName_Cancel = named("UI.SIEGE.ALLIANCE.CANCEL");
  Text_GuildName = named("UI.SIEGE.ALLIANCE.TRY");
  Text_MunpaCost = grouped(GameMain::munpa_Coin);
  Text_Munpa_ConsumeCost = tr("UI.SIEGE.ALLIANCE.COST");
}
void Control_Alliance::OnClickSupportRequset() {
  NetworkMain::CastleProcess_4725kD(SiegeAct::AskSupport, 0, int(GameMain::curCastleUnique));
}
void Control_Alliance::OnClickSupportCancel() {
  NetworkMain::CastleProcess_4725kD(SiegeAct::WithdrawSupport, 0, int(GameMain::curCastleUnique));
}
void Control_Alliance::OnClickCanCel() {
  Confirm_SupportRequest.hide();
  Confirm_SupportCancel.hide();
}
