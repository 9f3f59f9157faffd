#include "features/duels/PVPBookCon_MadChase.h"

#include "core/Icons.h"
#include "core/PlayData.h"
#include "core/ServerTime.h"
#include "features/duels/Duels.h"
#include "ui/Helpers.h"

void ListItem_PVP_MadChase::Set(const stServerHaksalPlayerInfo& killer) {
  constexpr uint32_t byte = 0xFF;
  constexpr double inUnits = 10'000;
  const uint32_t detail = killer._ui32Detail, job = detail & 15, mark = detail >> 4 & byte;
  const bool here = detail >> 12 & 1, me = killer._ui32CharUnique == PlayData::_CharUnique;
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  DataKey = killer._ui32CharUnique.value;
  Icon_Class.sprite(UIManager::GetJobIcon(PCJob_4725K(job >= 1 && job <= 5 ? job : 1), 2).name);
  Text_NickName = std::string(killer._wcName);
  Icon_Guild.shown(mark != 0);
  Icon_Guild.sprite(UIManager::GetMunpaIcon(int(mark)).name);
  const std::string guild = killer._wcGuildName;
  Text_Guild = guild.empty() ? tr("UI.CHARINFO.BANGPA.JOIN.WHETHER") : guild;
  Text_Guild.object().placement.position.x = mark ? 132 : 92;  // beside its mark
  Text_Kill = int(killer._ui32KillDeath & 0xFFFF);
  Text_Dead = int(killer._ui32KillDeath >> 16);
  Text_Online =
      here ? tr("SYSTEM.CONNECT.STATE")
      : me ? tr("SYSTEM.DISCONNECT.STATE")
           : GameMain::GetDate_From_TransRichText("SYSTEM.TIME.DateTime_Time_Ago", false,
                                                  std::chrono::seconds(now - std::min(now, killer._ui32LastLoginTime)));
  Text_ExpectReward = grouped(std::llround(killer._ui32ExpectReward / inUnits)) + tr("UI.BASIC.10000");
  usable(Button_Action, !me);
}
void ListItem_PVP_MadChase::ClickChase() { duels::chase(*this, CharId(DataKey)); }

void PVPBookCon_MadChase::onBuilt() {
  killers_.ask = &NetworkMain::GetWorldChaosList;
  _infinitScroll.fill([this](ListItem_PVP_MadChase& row, int i) {
    row.Set(killers_.entries.at(size_t(i)));
    killers_.shows(i + int(killers_.entries.size()) / 10 - 1);  // the next ones come a tenth before the end
  });
}
void PVPBookCon_MadChase::Open() {
  show();
  _infinitScroll.count(0);  // the known ones are out of date
  BackGround_NonHasTarget.hide();
  _LodingObject.show();
  killers_.begin();
}
void PVPBookCon_MadChase::GetServerData(const SP_WORLD_HAKSALLIST& page) {
  if (page._32Page < 1) Log::error("PageNum Error{}", page._32Page);
  std::vector<stServerHaksalPlayerInfo> all;
  for (const stServerHaksalPlayerInfo& one : page._stHaksalPlayerInfo)
    if (one._ui32CharUnique != 0) all.push_back(one);
  const bool full = all.size() == page._stHaksalPlayerInfo.size();  // else the list ends here
  if (!killers_.take(page._32Page, full ? std::numeric_limits<int>::max() : page._32Page, all)) return;
  page._32Page == 1 ? _infinitScroll.count(killers_.entries.size()) : _infinitScroll.keep(killers_.entries.size());
  _LodingObject.hide();
  BackGround_NonHasTarget.shown(killers_.entries.empty());
}
