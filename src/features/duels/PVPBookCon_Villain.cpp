#include "features/duels/PVPBookCon_Villain.h"

#include "core/Guild.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/TimeTexts.h"
#include "core/Wallet.h"
#include "engine/scene/Follow.h"
#include "features/duels/Duels.h"
#include "ui/Helpers.h"
#include "ui/services/TextManage.h"

namespace {
constexpr int price = 30;        // of the way, in diamonds
constexpr double interval = 30;  // between two lists

std::string guildOr(bool has, const std::string& name) { return has ? name : tr("UI.RANKING.MUNPA_UNFOUND"); }
}  // namespace

void ListItem_Villain::Set(const VillainData& villain) {
  DataKey = villain._dwCharunique.value;
  Text_Rank = villain._Rank;
  Text_Job = TextManage::GetJobName(villain._i32JobCode);
  Text_Name = villain._wUserNickName;
  Text_Munpa = guildOr(villain._ui32MunpaUnique != 0, villain._wMunpaName);
  Text_Login = villain._bIsPlay ? tr("UI.ListItem.Friend.Online") : GetLogoutPassedTime(villain._dwLastLoginTimeStamp);
  showPrice(Text_Tracked, price, GameMain::rubies);
  Tracked_Button.shown(villain._dwCharunique != PlayData::_CharUnique);
  usable(Tracked_Button, villain._bIsPlay);
}
void ListItem_Villain::Set() {
  if (!player::isHere()) return;
  Text_Rank = PlayData::_MyVillainRank >= 1 ? std::to_string(PlayData::_MyVillainRank) : "-";
  Text_Name = player::name();
  Text_Job = TextManage::GetJobName(int(player::job()));
  Text_Munpa = guildOr(player::guild().MunpaUnique != 0, player::guild().MunpaName);
  Text_Login = tr("UI.ListItem.Friend.Online");
}
void ListItem_Villain::ClickTracked() {
  const CharId villain(DataKey);
  if (!villain) return;
  duels::offerWay(*this, price, "[" + Text_Name.text() + "]의 위치로 이동하시겠습니까?", "",
                  [villain] { NetworkProcess::SendVillainWarp(villain); });
}

void PVPBookCon_Villain::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { _infinitScroll.refresh(); });
  _infinitScroll.fill([](ListItem_Villain& row, int i) { row.Set(PlayData::_VillainList.at(size_t(i))); });
}
void PVPBookCon_Villain::Open() {
  const bool asks = due(_VillainListRequestTime, interval);
  _LodingObject.shown(asks);
  if (asks) {
    PlayData::_VillainList.clear();
    PlayData::_MyVillainRank = 0;
    NetworkProcess::SendVillainList();
  }
  UpdateList();
}
void PVPBookCon_Villain::ReceiveList() {
  _LodingObject.hide();
  UpdateList();
}
void PVPBookCon_Villain::UpdateList() {
  _MyInfo->Set();
  _Obj_ListNone.shown(PlayData::_VillainList.empty() && !_LodingObject.shown());
  _infinitScroll.count(PlayData::_VillainList.size());
}
void PVPBookCon_Villain::outdated() {
  object().activeInScene() ? NetworkProcess::SendVillainList() : void(_VillainListRequestTime = 0);
}
