#include "features/dungeons/daily/Control_Dungeon_Daily.h"

#include "core/Wallet.h"
#include "data/dungeons/TextData_DailyDungeon.h"
#include "engine/scene/Follow.h"
#include "features/dungeons/Dungeons.h"
#include "features/dungeons/daily/DailyMessages.h"
#include "features/dungeons/screen/Control_DropItem.h"
#include "ui/items/Reward.h"

namespace {
using Row = _TextData_DailyDungeon;
const TextData_DailyDungeon& table() { return TextDataHolder::GetTextData_DailyDungeon(); }
int entriesOf(int dungeon) { return table().dic_LimitDailyDungeon.get(dungeon); }
std::string ofOne(int entries) { return std::to_string(entries) + "/ 1"; }  // one a day
std::vector<int> rewardsOf(const Row& row) {
  std::vector<int> items;
  for (const std::string& item : row.iDungeon_RewardExpain) items.push_back(std::atoi(item.c_str()));
  return items;
}
}  // namespace

void Control_Dungeon_Daily::onBuilt() {
  List_DailyDungeon.fill([this](ListItem_DailyDungeon& row, int i) {
    row.show(*listed_[size_t(i)], entriesOf(listed_[size_t(i)]->iDungeon_Index));
  });
}
void Control_Dungeon_Daily::fill() {
  control_Dungeon_Daily_Info->Close();
  if (!table().dic_LimitDailyDungeon.empty()) ListSetting();  // else every entry would read as used up
  NetworkMain::Daily_Dungeon_Info();
}
void Control_Dungeon_Daily::ListSetting() {
  listed_.clear();
  for (const auto& [dungeon, floors] : table().dic_DailyDungeon)
    if (const Row* first = floors.find(1)) listed_.push_back(first);
  List_DailyDungeon.keep(listed_.size());
  List_DailyDungeon.refresh();
  if (control_Dungeon_Daily_Info->activeSelf()) control_Dungeon_Daily_Info->refresh();
}

void ListItem_DailyDungeon::show(const Row& dungeon, int entries) {
  DataKey = dungeon.iDungeon_Index;
  Image_Dungeon.sprite(dungeon.strDungeon_MapIconName);
  Text_Dungeon = dungeon.strDungeon_MapName;
  Text_EntranceCnt = ofOne(entries);
  dungeons::colored(Text_EntranceCnt, entries > 0);
  Text_TimeLimit = fmt::format("{:02} : {:02}", dungeon.iDungeon_LimitTime / 60, dungeon.iDungeon_LimitTime % 60);
  const auto& icons = dungeon.strDungeon_RewardIcons;
  for (size_t i = 0; i < list_ImageParant.size(); ++i) {
    list_ImageParant[i].shown(i < icons.size() && icons[i] != "0");
    if (i < icons.size()) list_ItemIcons[i].sprite(icons[i]);
  }
  Block.shown(entries < 1);
}
void ListItem_DailyDungeon::ClickListItem() {
  above<Control_Dungeon_Daily>(*this).control_Dungeon_Daily_Info->Open(int(DataKey));
}

// --- one of them

const Row* Control_Dungeon_Daily_Info::row() const { return table().Return_DailyInfo(dungeon_, floor_); }
void Control_Dungeon_Daily_Info::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] {
    if (const Row* row = this->row()) showPrice(Text_ConsumeGoods, row->iDungeon_GoodsJoin, GameMain::money);
  });
}
void Control_Dungeon_Daily_Info::Open(int dungeon) {
  Open();
  dungeon_ = dungeon;
  const auto* floors = table().dic_DailyDungeon.find(dungeon);
  for (size_t i = 0; i < TabObjects.size(); ++i) TabObjects[i].shown(floors && i < floors->size());
  OnClickFloor(1);
}
void Control_Dungeon_Daily_Info::OnClickFloor(int floor) {
  floor_ = floor;
  const Row* row = this->row();
  if (!row || !tabs_.pick(floor - 1)) return;
  const int entries = entriesOf(dungeon_);
  Text_DungeonTitle = row->strDungeon_MapName;
  Image_Back.sprite(row->strDungeon_MapIconName);
  Text_RecommendedPower = grouped(row->iDungeon_RecommendedPower);
  showPrice(Text_ConsumeGoods, row->iDungeon_GoodsJoin, GameMain::money);
  Text_EntranceCnt = tr("SYSTEM.BASIC.CUR.JOIN") + ofOne(entries) + "\n" + tr("SYSTEM.BASIC.CUR.TIME") +
                     tr("UI.SIMPLE.TIME.LIMIT.TYPE4", {{"{0}", fmt::format("{:02}", row->iDungeon_LimitTime / 60)},
                                                       {"{1}", fmt::format("{:02}", row->iDungeon_LimitTime % 60)}});
  dungeons::colored(Text_EntranceCnt, entries > 0);
  const std::vector<int> items = rewardsOf(*row);
  for (size_t i = 0; i < list_ItemIcons.size(); ++i) {
    const bool bound = i < row->iDungeon_RewardBoundType.size() && row->iDungeon_RewardBoundType[i];
    ui::showReward(list_ItemIcons[i], i < items.size() ? Reward::item(items[i], 0, bound) : Reward{});
  }
  usable(Image_Join, entries > 0);
}
void Control_Dungeon_Daily_Info::OnClickReward() {
  if (const Row* row = this->row())
    withScreen<Control_DropItem>([items = row->iDungeon_RewardExpain](Control_DropItem& list) { list.Open(items); });
}
void Control_Dungeon_Daily_Info::OnClickDungeon() {
  const Row* row = this->row();
  if (!row || !dungeons::mayEnter()) return;
  if (entriesOf(dungeon_) < 1) return toast(tr("UI.DUNGEON.ERROR.MSG.1"));
  if (GameMain::money < row->iDungeon_GoodsJoin) return toast(tr("SYSTEM.ERROR.BuyError_2"));
  NetworkMain::Daily_Dungeon_Start(dungeon_, floor_);
}
