#include "features/dungeons/party/Control_Dungeon_Party.h"

#include "core/Icons.h"
#include "core/Names.h"
#include "core/Party.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "data/dungeons/TextData_PartyDungeon.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Tween.h"
#include "features/camps/Camps.h"
#include "features/dungeons/party/PartyMessages.h"
#include "features/dungeons/party/PartyWindows.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/items/Reward.h"
#include "world/characters/Persona.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using Row = _TextData_PartyDungeon;
enum State { Ready = 0, Left = 2 };

std::string pieces(int count) { return std::to_string(count) + tr("SYSTEM.BASIC.TYPE.CNT.2"); }
std::string daysOf(const Row& row) {
  constexpr const char* names[] = {"Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"};
  if (row.list_PartyDungeon_dow.size() == std::size(names)) return tr("UI.DOW.Everyday");
  std::string days;
  for (const int day : row.list_PartyDungeon_dow)
    if (day >= 1 && day <= 7) days += tr(std::string("UI.DOW.") + names[day - 1]);
  return days + tr("UI.DOW.DayofWeek");
}
// Its picture and what it asks, in a row and in the window where the party gets ready.
void showBoss(const Row& row, Widget& background, Widget& picture, Widget& frame, Widget& name, Widget& ticket,
              Widget& fame, Widget& days) {
  background.sprite(row.strBoss_BG);
  picture.sprite(row.strBoss_Image);
  frame.sprite(row.strBoss_Edge);
  name = row.strBoss_Name;
  ticket = pieces(row.iNeed_TicketCount);
  dungeons::colored(ticket, dungeons::tickets() >= row.iNeed_TicketCount);
  fame = UIManager::GetMyungho(row.iLeastMyungHo);
  dungeons::colored(fame, player::title() >= row.iLeastMyungHo);
  days = daysOf(row);
}
}  // namespace

// --- the tab

void ListItem_PartyDungeon::ClickListItem() { above<Control_Dungeon_Party>(*this).choose(int(DataKey)); }

void Control_Dungeon_Party::onBuilt() {
  ListItem_PartyDungeons.fill([this](ListItem_PartyDungeon& row, int i) {
    const Row& dungeon = *listed_[size_t(i)];
    row.DataKey = dungeon.iDungeon_Index;
    showBoss(dungeon, row.image_BossBG, row.image_BossImage, row.image_BossEdge, row.text_BossName,
             row.text_Need_Ticket, row.text_Least_MyungHo, row.text_CanDay);
    UIManager::SetTextColor(
        ListItem_PartyDungeons.chosen() == row.DataKey ? enum_TextColor::Yellow : enum_TextColor::White,
        row.text_BossName);
  });
}
void Control_Dungeon_Party::fill() {
  control_CreatePartyDungeon->Close();
  const int ticket = TextDataHolder::GetTextData_Define()._i32Party_Dungeon_TicketID;
  if (const auto* item = TextDataHolder::GetTextData_ItemInfo().find(ticket))
    Image_PartyDungeonTicket.sprite(item->strItem_Sprite);
  Text_Have_Ticket = tr("UI.PartyDungeon.HowManyTicket") + pieces(dungeons::tickets());
  listed_.clear();
  for (const auto& [index, levels] : TextDataHolder::GetTextData_PartyDungeon().dic_PartyDungeon)
    if (const Row* easiest = levels.find(1)) listed_.push_back(easiest);
  ListItem_PartyDungeons.count(listed_.size());
  control_BossInfo->object().setActive(!listed_.empty());
  if (!listed_.empty()) choose(listed_.front()->iDungeon_Index);
}
void Control_Dungeon_Party::choose(int dungeon) {
  if (control_CreatePartyDungeon->activeSelf()) return;
  ListItem_PartyDungeons.choose(dungeon);
  ListItem_PartyDungeons.refresh();
  control_BossInfo->BossInfoSet(dungeon, 1);
}
void Control_Dungeon_Party::getReady(const SP_PARTY_DUNGEON_SETTING& reply) {
  if (const Row* row = dungeons::partyRow(reply.i32PartyDungeonIndex, reply.i32PartyDungeonDifficulty))
    control_CreatePartyDungeon->Open(*row, reply.sPartyDungeonMemberInfo);
}

// --- what it is like

void Control_BossInfo::BossInfoSet(int dungeon, int difficulty) {
  const Row* row = dungeons::partyRow(dungeon, difficulty);
  if (!row) return;
  UIManager::closeAsides();  // of another boss or difficulty
  if (std::exchange(dungeon_, dungeon) != dungeon) readFromTop(*this);
  difficulty_ = difficulty;
  Tabs(Text_Difficulty).pick(difficulty - 1);
  Text_Need_MyungHo = UIManager::GetMyungho(row->iNeed_MyungHo);
  dungeons::colored(Text_Need_MyungHo, player::title() >= row->iNeed_MyungHo);
  Text_Stage_Time = tr("UI.PartyDungeon.StageGoal", {{" <MINUTE>", std::to_string(row->iStage_Time / 60)}});
  for (size_t i = 0; i < list_Stage_Info.size(); ++i) {
    const bool any = int(i) < row->iStage_Count && i < row->strStage_Name.size();
    list_Stage_Info[i].shown(any);
    if (!any) continue;
    Text_Stage_Name[i] =
        tr("UI.PartyDungeon.StageName", {{"<NUM>", std::to_string(i + 1)}, {"<STAGE_NAME>", row->strStage_Name[i]}});
    Text_Stage_Goal[i] = i < row->strStage_Goal.size() ? row->strStage_Goal[i] : "";
  }
  for (size_t i = 0; i < list_ItemIcon.size(); ++i) {
    const int item = i < row->iClear_Reward_ID.size() ? std::atoi(row->iClear_Reward_ID[i].c_str()) : 0;
    const int count = i < row->iClear_Reward_Count.size() ? std::atoi(row->iClear_Reward_Count[i].c_str()) : 0;
    const bool bound = i < row->iClear_Reward_BoundType.size() && row->iClear_Reward_BoundType[i];
    if (item && !TextDataHolder::GetTextData_ItemInfo().find(item)) Log::log("정벌 보상이 ItemInfo 문서에 없어요");
    ui::showReward(list_ItemIcon[i], item ? Reward::item(item, count, bound) : Reward{});
  }
  const int box = row->iClear_Reward_ID.empty() ? 0 : std::atoi(row->iClear_Reward_ID.front().c_str());
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(box);
  Text_ItemInfoTopName =
      item ? item->GetName(!row->iClear_Reward_BoundType.empty() && row->iClear_Reward_BoundType.front()) : "";
}
void Control_BossInfo::ClickDifficulty(int difficulty) { BossInfoSet(dungeon_, difficulty); }
void Control_BossInfo::ClickStart() {
  if (party::PartyState == PartyState::PartyMember) return toast(tr("SYSTEM.ERROR.PartyDungeon.OnlyReaderStart"));
  NetworkMain::PartyDungeon_Setting(dungeon_, difficulty_);
}
void Control_BossInfo::ItemInfoOpen() {
  if (const Row* row = dungeons::partyRow(dungeon_, difficulty_)) UIManager::Confirm_DropItem(row->iRewardGroupID);
}

// --- getting ready

void Control_CreatePartyDungeon::Open(const Row& dungeon, const Array<PartyDungeonMemberInfo, 4>& members) {
  constexpr double patience = 10;
  UIManager::closeAsides();
  Open();
  gathers_ = true;
  showBoss(dungeon, Image_BossBG, Image_BossImage, Image_BossEdge, Text_BossName, Text_Need_Ticket, Text_Least_MyungHo,
           Text_CanDay);
  for (size_t i = 0; i < list_PartyPlayer.size(); ++i) {
    ListItem_PartyPlayer& row = list_PartyPlayer[i];
    const bool any = members[i].dwCharunique != 0;
    row.object().setActive(any);
    if (!any) continue;
    row.Setting(members[i]);
    const bool leads = i == 0;
    if (leads) {
      row.StateSetting(Ready);
    } else {
      Widget& gauge = row.image_ResponsFill;
      tween(gauge.object(), 1, 0, patience, [&gauge](float left) { gauge.fill(left); });
    }
  }
}
void Control_CreatePartyDungeon::PlayerStateSetting(int result, CharId player) {
  for (const Ref<ListItem_PartyPlayer>& row : list_PartyPlayer)
    if (row->player == player) row->StateSetting(result);
}
void Control_CreatePartyDungeon::StartPartyDungeon() {
  gathers_ = false;
  NetworkMain::PartyDungeon_Start();
}
void Control_CreatePartyDungeon::calledOff() {
  gathers_ = false;
  hide();
}
void Control_CreatePartyDungeon::Close() {
  if (std::exchange(gathers_, false)) NetworkMain::PartyDungeon_Cancle();
  UICon::Close();
}

void ListItem_PartyPlayer::Setting(const PartyDungeonMemberInfo& member) {
  player = member.dwCharunique;
  text_PlayerName = std::string(member.charName);
  text_PlayerMunPa = std::string(member.munpaName);
  for (Widget* of : {&text_PlayerMunPa, &image_BanPaIcon}) of->shown(!member.munpaName.empty());  // his guild
  image_BanPaIcon.sprite(UIManager::GetMunpaIcon(member.imunpaIconIDX).name);
  const PartyMember* known = GameMain::dicPartyMember.find(member.dwCharunique);
  const Persona* here = member.dwCharunique == PlayData::_CharUnique ? FieldObjectManage::me<Persona>()
                        : known ? FieldObjectManage::as<Persona>(known->uFieldUnique)
                                : nullptr;  // who goes alone is in no party
  text_PlayerMyungHo = here ? UIManager::GetMyungho(here->myunghoindex) : "";
  colorAsCamp(here ? here->partisan_4725K : PCPartisan_4725K::Neutrality, text_PlayerMunPa);
  text_PlayerState = tr("UI.PartyDungeon.Waiting");
  UIManager::SetTextColor(enum_TextColor::White, text_PlayerState);
  Tween::stopAll(image_ResponsFill.object());
  image_ResponsFill.fill(0);
}
void ListItem_PartyPlayer::StateSetting(int state) {
  if (state < Ready || state > 5) return;
  text_PlayerState = tr(state == Ready  ? "UI.PartyDungeon.Reday"
                        : state == Left ? "UI.PartyDungeon.PartyOut"
                                        : "UI.PartyDungeon.Reject");
  UIManager::SetTextColor(state == Ready ? enum_TextColor::Green : enum_TextColor::Red, text_PlayerState);
  Tween::stopAll(image_ResponsFill.object());
  image_ResponsFill.fill(0);
}
