// The client at the local operator's smith: whatever happens there, both know the same bag afterwards.
#include "../sandbox/Visitor.h"
#include "Smith.h"
#include "features/upgrade/UpgradeCon_Single.h"
#include "net/packets/Inventory.h"
#include "net/packets/Social.h"

namespace {
struct Story : Smith {
  GameServer server;
  std::optional<Visitor> line{std::in_place, server, "갑돌이"};
  Story() {
    line->ask(CP_Mail{});  // with money for all this
    line.emplace(server, "갑돌이");
    const auto info = line->heard<SP_MyCharacterInfo_New>();
    GameMain::takeOver(info);
    GameMain::money = info.money;
    Preferences::set("UICon_Upgrade_EffSkip", 1);
    visit();
  }
  ~Story() override { Preferences::remove("UICon_Upgrade_EffSkip"); }

  // What the client has just asked goes to the operator, and all that he says comes back.
  template <class Asked, class Reply>
  Reply deliver() {
    line->forget();
    line->ask(sent<Asked>());
    for (const auto& one : line->all<SP_Item_Del>()) receive(one);
    for (const auto& one : line->all<SP_Money>()) receive(one);
    const Reply reply = line->heard<Reply>();
    receive(reply);
    advance(3);
    return reply;
  }
  uint64_t find(int index, int level = -1) {
    for (const auto& [unique, item] : GameMain::inventoryItems_New)
      if (item.index == index && (level < 0 || item.reinforcement == level)) return unique;
    ADD_FAILURE() << "has no " << index;
    return 0;
  }
  void on(UpgradeTab tab, uint64_t item, uint64_t stone) {
    screen().ClickMainTap(int(tab));
    for (const uint64_t unique : {item, stone}) screen().ClickListItem(*this->item(unique));
    press();
  }
  using Known = std::tuple<int, int, int, int, std::vector<uint32_t>>;
  static std::map<uint64_t, Known> known(const auto& items) {
    std::map<uint64_t, Known> all;
    for (const ItemLiveData_New& item : items)
      all[item.unique] = {item.index, item.qtx, item.reinforcement, item._ForgeValue, item.GemElement};
    return all;
  }
};

TEST_F(Story, TheBagIsTheSameOnBothSides) {
  const uint64_t sword = find(101, 10), sample = find(101, 1);
  screen().ClickListItem(*item(sample));
  std::set<int> outcomes;
  for (int i = 0; i < 30 && item(sample); ++i) {
    press();
    if (shows("LeftBtn")) tap("RightBtn");  // the warning
    advance(3);
    if (!PlayerControl::IsUILocked()) break;
    outcomes.insert(deliver<CP_ItemEnchant, SP_ItemEnchant>().iResult);
    if (shows("Button_Confirm")) tap("Button_Confirm");
  }
  EXPECT_GE(outcomes.size(), 2u);
  on(UpgradeTab::Reforge, sword, find(506));
  EXPECT_EQ((deliver<CP_ITEM_REFORGE, SP_ITEM_REFORGE>().i32Result), 0);
  on(UpgradeTab::Ring_Enchant, find(216), find(511));
  EXPECT_EQ((deliver<CP_RING_ENCHANT, SP_RING_ENCHANT>()._i32Result), 0);
  on(UpgradeTab::FiveGemUpgrade, sword, find(531));
  EXPECT_EQ((deliver<CP_FIVE_ELEMENT_ENCHANT, SP_FIVE_ELEMENT_ENCHANT>()._i32Result), 0);
  screen().ClickMainTap(int(UpgradeTab::GemCombine));
  click("ClickWantSequence", 1, in<UpgradeCon_Base>());
  press();
  EXPECT_EQ((deliver<CP_FIVE_ELEMENTAL_COMBINE, SP_FIVE_ELEMENTAL_COMBINE>()._i32Result), 0);

  line.emplace(server, "갑돌이");  // signs in again
  std::vector<ItemLiveData_New> his, mine;
  for (const ItemInfo_New& one : line->heard<SP_MyCharacterInfo_New>().ItemLiveData)
    if (one.i64unique) his.push_back(ItemLiveData_New::from(one));
  for (const auto& [unique, one] : GameMain::inventoryItems_New) mine.push_back(one);
  const auto all = known(his);
  EXPECT_EQ(known(mine).size(), all.size());
  for (const auto& [unique, one] : known(mine)) EXPECT_EQ(one, all.count(unique) ? all.at(unique) : Known{}) << unique;
}
}  // namespace
