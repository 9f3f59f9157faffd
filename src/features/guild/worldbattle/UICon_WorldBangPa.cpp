#include "features/guild/worldbattle/UICon_WorldBangPa.h"

#include "core/Countdown.h"
#include "core/Dungeons.h"
#include "core/Items.h"
#include "core/Player.h"
#include "core/TimeTexts.h"
#include "data/guild/TextData_WorldBangPaRewardInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/settings/TextData_Define.h"
#include "features/castle/CastleNotices.h"
#include "features/inventory/UseItem.h"
#include "features/quests/Talks.h"
#include "net/Handler.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/FeatureWindows.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
// Beyond the numbers by which the server names screens.
const ScreenDefinition<UICon_WorldBangPa> screen{enum_UICon{201}, enum_WindowType::Full, enum_SortingLayer::UIMiddle,
                                                 0};

const net::Reply onOpen(+[](const SP_WORLDBANGPA_OPEN& info) {
  if (auto* contest = shown<UICon_WorldBangPa>()) contest->SetUI(info);
});
const net::Reply onRanking(+[](const SP_WORLDBANGPA_RANKING& info) {
  if (auto* contest = shown<UICon_WorldBangPa>()) contest->_Obj_RankingCon->SetListItem(info);
});
const net::Reply onEntry(+[](const SP_WORLDBANGPA_ENTER&) {}), onExit(+[](const SP_WORLDBANGPA_OUT&) {});
const net::Handler onKill(+[](const SP_WORLDBANGPA_KILL_PLAYER&) {});
const net::Handler onTimes(+[](const SP_WORLDBANGPA_TIMEPROCESS& times) {
  GameMain::worldBangPaEndTimeStamp = times._ui32BasicTime_EndStamp;
  GameMain::worldBangPaChargeEndTimeStamp = times._ui32ChargeTime_EndStamp;
});
const net::Handler onBoss(+[](const SP_WORLDBANGPA_NOTICE_BOSSKILL& news) {
  enum { Came = 1, Killed = 2 };
  const auto* boss = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(news._i32BossIndex);
  if (!boss || (news._i32Type != Came && news._i32Type != Killed)) return;
  const bool killed = news._i32Type == Killed;
  UIManager::Confirm_BossAppearMsg(
      tr(fmt::format("UI.WORLDBANGPA.{}.NOTICE_{}", killed ? "BOSSKILL" : "BOSSAPPEAR", news._i32BossIndex),
         {{"<SERVER>", news._strBossKill_ServerName},
          {"<BANGPANAME>", news._strBossKill_BangpaName},
          {"<BOSSNAME>", boss->strNPC_Name}}),
      false, killed ? CastleMsg_EffType::Win : CastleMsg_EffType::None, CastleMsg_ImgType::None);
});
const net::Handler onRank(+[](const SP_WORLDBANGPA_RANK_BUFF& news) {
  GameMain::_i32WorldBangPa_Rank = news._i32BuffRank;
});
const net::Handler onTitle(+[](const SP_WORLDBANGPA_RANK_TITLE& news) {
  if (FieldObjectManage::isMe(news._ui32FieldUnique)) FieldObjectManage::myPC->SetWorldBangPa_RankTitle();
});

void askHowItStands() {
  Log::log("CP_WORLDBANGPA_OPEN ");
  request(UILock::None, CP_WORLDBANGPA_OPEN{});
}

int chargeItem() { return TextDataHolder::GetTextData_Define()._i32WorldBangPa_ChargeItemID; }
const ItemLiveData_New* heldCharge() {
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    if (item.index == chargeItem() && item.qtx > 0) return &item;
  return nullptr;
}
std::string numbered(const char* key, int64_t number) { return tr(key, {{"<NUM>", grouped(number)}}); }

// The entries of a row of the rewards that name something.
enum RewardOf { Guild = 1, Player = 2 };
std::vector<size_t> rewards(RewardOf whose) {
  std::vector<size_t> places;
  const auto* row = TextDataHolder::GetTextData_WorldBangPaRewardInfo().m_dic_WorldBangPaRewardInfo.find(whose);
  for (size_t i = 0; row && i < row->_i32ItmeID.size(); ++i) {
    const int item = row->_i32ItmeID[i];
    const bool pictured = i < row->_strItemImage.size() && row->_strItemImage[i] != "0";
    if (item ? TextDataHolder::GetTextData_ItemInfo().find(item) != nullptr : pictured) places.push_back(i);
  }
  return places;
}
void showReward(ListItem_WorldBangPa_Reward& line, RewardOf whose, size_t place) {
  const auto& row = TextDataHolder::GetTextData_WorldBangPaRewardInfo().m_dic_WorldBangPaRewardInfo.at(whose);
  const int item = row._i32ItmeID[place];
  line.itemIcon->object().setActive(item != 0);
  line.Image_Item.shown(item == 0);
  if (item != 0) {
    const bool bound = row._bItemBoundType[place];
    line.itemIcon->SetItemIcon(item, bound, 0);
    line.Text_Item = TextDataHolder::GetTextData_ItemInfo().find(item)->GetName(bound);
  } else {
    line.Image_Item.sprite(row._strItemImage[place]);
    line.Text_Item = row._strItemName[place];
  }
}
}  // namespace

void UICon_WorldBangPa::onBuilt() {
  for (const auto& [list, whose] :
       {std::pair(&_List_BossKill_BangPa_Reward, Guild), {&_List_Rank_Player_Reward, Player}})
    list->fill([whose = whose](ListItem_WorldBangPa_Reward& line, int i) {
      showReward(line, whose, rewards(whose)[size_t(i)]);
    });
}
void UICon_WorldBangPa::fill() {
  _Obj_GradeCon->object().hide();
  _Obj_RankingCon->object().hide();
  Text_Name = player::name();
  std::string server = GameMain::sceneProcess ? GameMain::sceneProcess->GetCurServer() : "";
  std::erase(server, '0');  // they are numbered 01, 02, 03
  Text_Server = server;
  _List_BossKill_BangPa_Reward.count(rewards(Guild).size());
  _List_Rank_Player_Reward.count(rewards(Player).size());
  charges_ = 0;  // what was used meanwhile is no news
  OnItemsChanged();
  askHowItStands();
}
void UICon_WorldBangPa::SetUI(const SP_WORLDBANGPA_OPEN& info) {
  const int grade = info._i32GradeID;
  Text_Grade = grade == 0 ? "-" : grade >= 1 && grade <= 10 ? tr(fmt::format("UI.WORLDBANGPA.GRADE.{}", grade)) : "";
  Text_Score = numbered("UI.WORLDBANGPA.SCORE", info._i32Score);
  Text_Ranking = numbered("UI.WORLDBANGPA.RANK", info._i32Ranking);
  const int all = info._i32AllRank_Player, rank = info._i32Ranking;
  setOrHide(Text_RankingPer, all != 0 && rank >= 1
                                 ? numbered("UI.WORLDBANGPA.RANK.PER", rank == 1 ? 0 : int64_t(rank) * 100 / all)
                                 : "");

  countdown(Text_BossTime, stampAfter(info._ui32BossAppear_TimeStamp), {}, [](uint32_t left) {
    return tr("UI.WORLDBANGPA.BOSS.APPEAR.TIME", {{"<TIME>", UIManager::GetTimeStr_Remain(left, false)}});
  });
  Text_BasicTime = UIManager::GetTimeStr_Remain(info._ui32Basic_TimeStamp, false);
  Text_ChargeTime = UIManager::GetTimeStr_Remain(info._ui32Charge_TimeStamp, false);

  const WorldBangPa_CurStatus& best = info._WorldBangPa_CurStateinfo;
  const bool killed = !best._strBossKill_BangpaName.empty() || !best._strBossKill_MasterName.empty() ||
                      !best._strBossKill_ServerName.empty();
  _Obj_BossKill0.shown(killed);
  _Obj_BossKill_None.shown(!killed);
  Image_BossKill_Mark.sprite(UIManager::GetMunpaIcon(best._i32BossKill_BangpaIcon_ID).name);
  Text_BossKill_BangPa = std::string(best._strBossKill_BangpaName);
  Text_BossKill_Server = std::string(best._strBossKill_ServerName);
  const bool led = !best._strRankPlayer_Name.empty() || !best._strRankPlayer_ServerName.empty();
  _Obj_RankPlayer0.shown(led);
  _Obj_RankPlayer_None.shown(!led);
  Text_RankPlayer_Name = std::string(best._strRankPlayer_Name);
  Text_RankPlayer_Server = std::string(best._strRankPlayer_ServerName);
}
void UICon_WorldBangPa::OnItemsChanged() {
  if (const auto* item = TextDataHolder::GetTextData_ItemInfo().find(chargeItem()))
    Image_ChargeItem.sprite(item->strItem_Sprite);
  const int count = GameMain::GetItemInvenCnt(chargeItem(), false);  // in all stacks
  Text_ChargeCnt = numbered("SYSTEM.BASIC.CUR.COUNT.NUM", count);
  if (std::exchange(charges_, count) > count) askHowItStands();  // they have added time
}

void UICon_WorldBangPa::openOver(UICon& table) {
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // a reward's, which would lie on it
  table.Open();
}
void UICon_WorldBangPa::ClickCharge() {
  constexpr int several = 3;  // of these the player says how many
  const ItemLiveData_New* held = heldCharge();
  if (chargeItem() == 0) Log::log("Define 문서 월드방파충전석 인덱스가 ItemInfo 문서에 없음");
  if (!held) return toast(tr("UI.WORLDBANGPA.NOCHARGE.ITEM"));
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(held->index);
  if (held->qtx > 1 && row && row->iItem_BaseType == several)
    UIManager::Confirm_ItemUse_Qtx(held->unique, *held);
  else
    NetworkProcess::SendItemUse_New({.unique = held->unique});
}
void UICon_WorldBangPa::ClickEnter() {
  Log::log("CP_WORLDBANGPA_ENTER ");
  request(UILock::None, CP_WORLDBANGPA_ENTER{});
}
void UICon_WorldBangPa::ClickGuide() {
  talkThen(TextDataHolder::GetTextData_Define()._List_i32_WorldBangPa_Guide_TalkIndex, [] {});
}

// --- the ranking

void UICon_WorldBangPa_Ranking::onBuilt() {
  _ListItem_Rankng.fill([this](ListItem_WorldBangPa_Ranking& line, int i) {
    const WorldBangPa_Ranking& one = ranking_[size_t(i)];
    line.Text_Rank = one._i32Rank;
    line.Text_Name = std::string(one._strPlayerName);
    line.Text_Server = std::string(one._strServerName);
    line.Text_BangPa = std::string(one._strBangPaName);
    line.Text_Score = one._i32Score;
  });
}
void UICon_WorldBangPa_Ranking::ClickMainTab(int tab) {
  const bool same = tab == tabs_.picked();
  if (!tabs_.pick(tab)) return;
  if (!same) {
    SetListItem({});
    _Obj_NoneList.hide();  // only the server knows
  }
  Log::log("CP_WORLDBANGPA_RANKING type : {}", tab);
  request(UILock::None, CP_WORLDBANGPA_RANKING{._i32Type = tab});
}
void UICon_WorldBangPa_Ranking::SetListItem(const SP_WORLDBANGPA_RANKING& info) {
  ranking_.clear();
  for (const WorldBangPa_Ranking& one : info._Info_Ranking)
    if (!one._strPlayerName.empty()) ranking_.push_back(one);
  _ListItem_Rankng.count(ranking_.size());
  _Obj_NoneList.shown(ranking_.empty());
}
