// The older screens of what the player owns: each opens, tells what it must, and does what it says.
#include "OlderSmith.h"
#include "core/Buffs.h"
#include "core/PlayData.h"
#include "core/Quests.h"
#include "data/books/TextData_BuJeogInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "devtools/Finger.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/inventory/older/ItemIcon.h"
#include "features/inventory/older/OlderItemUse.h"
#include "features/inventory/older/UiCon_Confirm_TradeList_New.h"
#include "features/inventory/older/WarehouseUIContainer.h"
#include "features/inventory/BagMessages.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "features/itemdetail/older/ItemExplain.h"
#include "features/itemdetail/older/ItemsUseContainer.h"
#include "features/itemdetail/older/WarehouseDetailUIContainer.h"
#include "features/quests/QuestMessages.h"
#include "features/status/older/OlderBuffs.h"
#include "features/status/older/CelebrationResult.h"
#include "net/packets/Character.h"
#include "net/packets/Player.h"
#include "net/packets/Quests.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"

namespace {
TEST_F(OlderSmith, TheBagTellsAboutAnItemAndUsesIt) {
  give(Sword, 1);
  give(Potion, 2, 1);
  const Scope bag{&opened<InvenUIContainer>().object()};
  EXPECT_EQ(text("Text_SlotCnt", bag), "공간 : 2 / 20");
  click("ClickListItem", row(1, bag));
  frames(3);
  EXPECT_EQ(older::window<ItemDetailUIContainer>().unique(), 2u);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 0);
  click("ClickListItem", row(1, bag));
  EXPECT_EQ(sent<CP_ItemUse>().u64ItemUnique, 2u);
  click("ClickItemEquip", bag);
  EXPECT_EQ(row(0, bag).object->get<InvenListItem>()->KeyUnique, 1u);
  click("ClickItemEtc", bag);
  EXPECT_EQ(row(0, bag).object->get<InvenListItem>()->KeyUnique, 2u);
}

TEST_F(OlderSmith, ThePotionThatTheBagTellsAboutGoesIntoASlotBesideIt) {
  give(Potion, 2, 1);
  const Scope bag{&opened<InvenUIContainer>().object()};
  click("ClickListItem", row(0, bag));
  frames(3);
  ItemDetailUIContainer& detail = older::window<ItemDetailUIContainer>();
  ASSERT_TRUE(detail.QuickSlots->activeSelf()) << "the main screen's lie below both windows";
  detail.QuickSlots->Slots[1].ClickSlot();
  EXPECT_EQ(sent<CP_QuickSlot>().SlotNum, 1);
  receive(SP_QuickSlot{.type = int(CP_QuickSlot::RegistItem), .Index = Potion, .SlotNum = 1, .u64ItemUnique = 2});
  frames(2);
  EXPECT_FALSE(detail.activeSelf()) << "another tap would drink it";
}

TEST_F(OlderSmith, TheOlderBagAsksForTheNewNameInItsOwnWindow) {
  constexpr int newName = 403;
  give(newName, 1);
  older::useItem(1);
  frames(3);
  write("NameField", "새이름");
  tap("Button_Confirm");
  EXPECT_EQ(sent<CP_ChangeName>().i64ItemUnique, 1u);
  SP_ChangeName free;
  free.m_strChangeName = "새이름";
  receive(free);
  answer(true);
  EXPECT_EQ(std::string(sent<CP_ChangeName>().m_strChangeName), "새이름");
  EXPECT_EQ(sent<CP_ChangeName>().iResult, 0);
}

TEST_F(OlderSmith, WhatIsTickedGoesTogetherAndWhatIsPreciousIsAskedAboutTwice) {
  constexpr int odds = 613;
  give(Sword, 1);
  give(HeroSword, 2);
  give(Sword, 3, 1, 1);  // locked
  give(odds, 4, 7);
  give(Potion, 5, 7);  // no group takes it
  InvenUIContainer& bag = opened<InvenUIContainer>();
  bag.ClickBundleDelete();
  for (int group = 0; group < 4; ++group) bag.ClickBundleDeleteGrade(group);
  click("ClickListItem", row(1, {&bag.object()}));  // the hero's sword
  click("ClickListItem", row(2, {&bag.object()}));  // is covered
  bag.ClickBundleDelete();
  answer(true);
  EXPECT_EQ(sentCount<CP_Item_Del_Bundle>(), 0);
  answer(true);
  const auto deleted = sent<CP_Item_Del_Bundle>().itemDel;
  EXPECT_EQ(deleted[0].ui64DelUnique, 1u);
  EXPECT_EQ(deleted[1].ui64DelUnique, 2u);
  EXPECT_EQ(deleted[2].ui64DelUnique, 4u);
  EXPECT_EQ(deleted[2].i32DelCount, 1) << "of a pile one";
  EXPECT_EQ(deleted[3].ui64DelUnique, 0u);
}

TEST_F(OlderSmith, NothingIsThrownAwayThatHeDoesNotSee) {
  constexpr int odds = 613;
  give(Sword, 1);
  give(odds, 2);
  InvenUIContainer& bag = opened<InvenUIContainer>();
  bag.ClickBundleDelete();
  for (int group = 0; group < 2; ++group) bag.ClickBundleDeleteGrade(group);
  bag.ClickItemEtc();
  EXPECT_FALSE(bag.Image_GradeCheck[1].shown()) << "the sword is ticked no more";
  bag.ClickBundleDelete();
  answer(true);
  const auto deleted = sent<CP_Item_Del_Bundle>().itemDel;
  EXPECT_EQ(deleted[0].ui64DelUnique, 2u);
  EXPECT_EQ(deleted[1].ui64DelUnique, 0u);
}

TEST_F(OlderSmith, AListBeginsWithWhatItIsGiven) {
  give(Sword, 1);
  give(Potion, 2, 7);
  give(Sword, 3, 1, 1);  // locked
  auto& list = older::window<UiCon_Confirm_TradeList_New>();
  UICon_Confirm_TradeList::Chosen chosen;
  const std::vector<uint64_t> wanted{2, 3};
  list.Set(wanted, enum_TradeListOpenType::Delete, [&](const auto& all) { chosen = all; }, {});
  list.ClickConfirm(true);
  EXPECT_EQ(chosen.size(), 1u);
  EXPECT_EQ(chosen.get(2), 7);
  list.Close();
}

// Beside the older smith the bag holds what he can work on, and then his stones.
TEST_F(OlderSmith, AtTheSmithsTheBagShowsWhatHeCanUse) {
  constexpr int stone = 501;
  own(Sword, 1, 8);
  own(Sword, 2, 9);
  give(Potion, 3, 5);
  give(stone, 4, 5);
  InvenUIContainer& bag = opened<InvenUIContainer>();
  const Scope here{&bag.object()};
  for (int i = 0; i < 2; ++i) click("ClickListItem", row(3, here));
  EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_Upgrade)) << "a stone isn't used by itself";
  bag.SetUIState(InvenUIContainer::InvenUIState::Upgrade, 1, 4);
  frames(3);
  EXPECT_EQ(row(0, here).object->get<InvenListItem>()->KeyUnique, 1u);
  EXPECT_EQ(row(1, here).object->get<InvenListItem>()->KeyUnique, 0u);
  click("ClickListItem", row(0, here));
  EXPECT_EQ(sentInAll(), 0u) << "he has it already";
  click("ClickItemMaterial", here);
  EXPECT_EQ(row(0, here).object->get<InvenListItem>()->KeyUnique, 4u);
  click("Close", here);
  EXPECT_TRUE(bag.activeSelf()) << "back to all that he has";
  EXPECT_EQ(row(1, here).object->get<InvenListItem>()->KeyUnique, 2u);
}

TEST_F(OlderSmith, TheDetailOffersWhatCanBeDoneWithAnItem) {
  own(Sword, 1, 2);
  own(Sword, 2, 3);
  give(Potion, 3, 4);
  give(Sword, 4, 1, 1);  // locked
  GameMain::wear(2, ItemEquipPos_New::ITEM_POS_WEAPON);
  ItemDetailUIContainer& detail = older::window<ItemDetailUIContainer>();
  const struct {
    uint64_t unique;
    const char* label;
    bool up, down, goes, compares;
  } items[] = {{1, "장착", true, true, true, true},
               {2, "해제", true, true, false, false},
               {3, "사용", false, false, true, false},
               {4, "장착", true, false, false, true}};
  for (const auto& one : items) {
    detail.ItemDetailOpen(one.unique, false);
    EXPECT_EQ(detail.Text_Equip.text(), one.label) << one.unique;
    EXPECT_EQ(detail.Button_Upgrade.touchable(), one.up) << one.unique;
    EXPECT_EQ(detail.Button_Downgrade.touchable(), one.down) << one.unique;
    EXPECT_EQ(detail.Button_Delete.touchable(), one.goes) << one.unique;
    EXPECT_EQ(detail.CompareContainer->activeSelf(), one.compares) << one.unique;
  }
  detail.ClickCompare();
  UIManager::UpdateItem();  // a potion was drunk, say
  frames(2);
  EXPECT_FALSE(detail.CompareContainer->activeSelf()) << "he has closed it";
  detail.ItemDetailOpen(1, false);
  for (const uint64_t worn : {1, 2}) {  // he changes his set
    GameMain::wear(worn, ItemEquipPos_New::ITEM_POS_WEAPON);
    detail.ItemDetailUpdate();
    EXPECT_EQ(detail.CompareContainer->activeSelf(), worn != 1);
  }
  detail.ItemDetailOpen(4, false);
  detail.DeleteClick();
  frames(3);
  EXPECT_FALSE(shows("RightBtn")) << "it is locked";

  detail.ItemDetailOpen(1, false);
  detail.EquipClick();
  EXPECT_EQ(sent<CP_Equip>().u64ItemUnique, 1u);
  UIManager::UILock_Off();
  GameMain::mainQuest.iQuestIndex = 3;
  detail.DeleteClick();
  EXPECT_TRUE(told("땅끝마을부터 이용 가능합니다."));
  GameMain::mainQuest.iQuestIndex = 30;
  detail.ItemDetailOpen(3, false);
  detail.DeleteClick();
  answer(true);
  EXPECT_EQ(sent<CP_Item_Del>().i32Item_Count, 4);
  GameMain::ItemDelete_New(3);
  frames(2);
  EXPECT_FALSE(detail.activeSelf());
}

TEST_F(OlderSmith, WhatIsBoundToHimIsNotSaidToBeForOthers) {
  give(Sword, 1);
  const GameMain::Owned sword = GameMain::owned(1);
  ItemLiveData_New his = *sword.item;
  his.boundType = true;
  EXPECT_NE(older::explainWorth(sword).find("거래 가능"), std::string::npos);
  for (const char* text : {"거래 불가능", "판매 불가능", "창고 보관 가능"})
    EXPECT_NE(older::explainWorth({&his, sword.row}).find(text), std::string::npos) << text;
}

TEST_F(OlderSmith, OfTwoQuickTapsTheSecondDoesntTakeOffWhatTheFirstHasPutOn) {
  give(Hat, 1);
  ItemDetailUIContainer& detail = older::window<ItemDetailUIContainer>();
  detail.ItemDetailOpen(1, false);
  frames(4);
  Finger finger([this] { frame(); }, 0.02);
  const auto tapsTwice = [&](const Widget& words, const std::function<void()>& answer) {
    const Vec2 button = words.object().screenRect().center();
    finger.tapAt(button);
    answer();
    frames(2);
    finger.tapAt(button);
  };
  tapsTwice(detail.Text_Equip, [] {
    UIManager::UILock_Off();
    GameMain::wear(1, ItemEquipPos_New::ITEM_POS_CAP);
    UIManager::UpdateItem();
  });
  EXPECT_EQ(sentCount<CP_Equip>(), 1);
  EXPECT_EQ(sentCount<CP_Dequip>(), 0);
  tapsTwice(detail.Text_Lock, [this] { receive(SP_Item_Lock{.iResult = 1, .u64ItemUnique = 1}); });
  EXPECT_EQ(sentCount<CP_Item_Lock>(), 1);
  finger.rest(0.5);
  finger.tapAt(detail.Text_Equip.object().screenRect().center());
  EXPECT_EQ(sentCount<CP_Dequip>(), 1) << "now he means it";
}

TEST_F(OlderSmith, AnItemCanBeginAQuest) {
  constexpr int helper = 101, helperToo = 102;
  auto& table = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New;
  const auto before = table;
  table.at(helper).List_QuestOffer = {{int(QuestOfferConditionType::UseItem), Potion}};
  table.at(helperToo).iQuest_Group = table.at(helper).iQuest_Group;
  give(Potion, 1, 5);
  const auto use = [this] {
    older::useItem(1);
    frames(8);
    for (int talk = 0; talk < 3 && shows("_Button_Skip"); ++talk) tap("_Button_Skip"), advance(0.5);
  };
  use();
  EXPECT_EQ(text("Text_Confirm2Title"), table.at(helper).strQuest_Name);
  click<ConfirmManager2>("ClickConfirm");
  EXPECT_EQ(sent<CP_Quest_Process>().iQIDX, helper);
  EXPECT_EQ(sent<CP_Quest_Process>().iType, QUEST_MSG_AREA_ACCEPT);
  EXPECT_EQ(sentCount<CP_ItemUse>(), 0);

  UIManager::UILock_Off();
  forgetSent();
  const struct {
    std::vector<int> done, running;
    const char* said;
  } refusals[] = {{{helper}, {helper}, "이미 완료한 퀘스트 입니다."},
                  {{}, {helper}, "이미 진행중인 퀘스트 입니다."},
                  {{}, {helperToo}, "선행 퀘스트가 완료되지 않았습니다."}};
  for (const auto& one : refusals) {
    GameMain::listCompleteSubQIDX = one.done;
    GameMain::dic_RegistSubQuestData.clear();
    for (const int quest : one.running) GameMain::dic_RegistSubQuestData.set(quest, {.iQuestIndex = quest});
    use();
    EXPECT_TRUE(told(one.said)) << one.said;
  }
  GameMain::dic_RegistSubQuestData.clear();
  for (const int quest : {103, 104, 106}) GameMain::dic_RegistSubQuestData.set(quest, {.iQuestIndex = quest});
  use();
  advance(1);
  click<ConfirmManager2>("ClickConfirm");
  EXPECT_EQ(text("Text_Content", in<ConfirmManager>()), "특수퀘스트는 최대3개 까지만 진행이 가능합니다.");
  click<ConfirmManager>("ClickConfirm");
  EXPECT_EQ(sentInAll(), 0u);
  table = before;
}

TEST_F(OlderSmith, ATicketBringsLostEquipmentBack) {
  auto& row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.at(Potion);
  const auto before = row;
  row.iItem_DetailType = 28;
  row.dicItem_Stats[214] = {1};
  give(Potion, 1);
  older::useItem(1);
  frames(3);
  EXPECT_EQ(text("Text_Title"), "상점 장비 복구");
  EXPECT_EQ(sentCount<CP_ItemUse>(), 0);
  row = before;
}

TEST_F(OlderSmith, WhatCallsABeastShowsTheQuickOnes) {
  auto& row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.at(Potion);
  const auto before = row;
  row.iItem_DetailType = int(ItemDetailType::Suho_Confirmation);
  GameMain::listSinSu_QuickSlot.assign(9, 0);
  give(Potion, 1);
  older::useItem(1);
  EXPECT_TRUE(older::shown<SinSuQuickUIContainer>());
  EXPECT_EQ(sentInAll(), 0u);
  row = before;
}

TEST_F(OlderSmith, SoManyAreUsedAtOnceAsThereIsRoomFor) {
  give(Potion, 1, 1);
  give(Potion, 2, 9);
  ItemsUseContainer& dialog = older::window<ItemsUseContainer>();
  EXPECT_FALSE(dialog.SetItem(Potion, 1)) << "one is used without a question";
  EXPECT_TRUE(dialog.SetItem(Potion, 2));
  dialog.AddItem(4);
  dialog.ConfirmButton();
  EXPECT_EQ(sent<CP_ItemUse>().ItemCount, 5);
  dialog.SetItem(Potion, 2);
  dialog.AddItem(-3);
  EXPECT_EQ(text("Input_ItemCountField"), "1");
  write("Input_ItemCountField", "70");
  EXPECT_EQ(text("Input_ItemCountField"), "9") << "there are no more";
  dialog.ItemCountSlider.value(0.5f);
  EXPECT_EQ(text("Input_ItemCountField"), "5");

  constexpr int goodName = 999'001;  // each betters his name by as much
  auto& rows = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
  _TextData_ItemInfo_New betters = rows.at(Potion);
  betters.dicItem_Stats[int(Item_Option::ITO_Tendency)] = {500};
  rows[goodName] = betters;
  give(goodName, 4, 9);
  PlayData::Tendency = 19'000;
  EXPECT_EQ(older::mostUses(4), 3) << "it can't get any better";
  GameMain::inventoryItems_New.erase(4);
  rows.erase(goodName);

  constexpr int package = 703;  // a weapon and potions
  give(package, 3, 2);
  GameMain::inventoryCnt = 3;
  older::useItem(3);
  EXPECT_TRUE(told(tr("UI.Mail.System.Lacklist")));
}

TEST_F(OlderSmith, MoreSlotsHaveOnePrice) {
  GameMain::rubies = 100;
  InvenUIContainer& bag = opened<InvenUIContainer>();
  bag.ClickInvenIncreace();
  frames(3);
  tap("Button_Confirm");
  EXPECT_EQ(sent<CP_Increace_Inventory>().iType, 0);
  receive(SP_Increace_Inventory{.iInvenCnt = 60});
  EXPECT_EQ(bag.InvenListItem->ScrollView->normalizedPosition().y, 0) << "he sees what he has bought";
  GameMain::wherehouseCnt = 100;
  opened<WarehouseUIContainer>().ClickWherehouseIncreace();
  frames(3);
  EXPECT_EQ(sentCount<CP_Increace_Inventory>(), 1) << "there are no more";
}

struct OlderStorage : OlderSmith {
  static void store(int item, uint64_t unique, int count = 1) {
    ItemInfo_New stored = wire(item, unique);
    stored._ui32Count = uint32_t(count);
    GameMain::warehouseItems_New.set(unique, ItemLiveData_New::from(stored));
  }
};
TEST_F(OlderStorage, AFeeIsAskedForEachLineThatIsTakenOut) {
  store(Sword, 7);
  store(Hat, 8);
  WarehouseUIContainer& storage = opened<WarehouseUIContainer>();
  storage.KeepOrOut();
  frames(3);
  EXPECT_FALSE(shows("LeftBtn")) << "nothing is listed";
  answer(true);
  storage.DeadItemAdd(1, 7);
  storage.DeadItemAdd(1, 8);
  EXPECT_EQ(storage.Text_Coin.text(), "1,000");
  GameMain::money = 999;
  storage.KeepOrOut();
  answer(true);
  EXPECT_EQ(sentCount<CP_STORAGE_TRADE_MANY>(), 0);
  answer(true);
  GameMain::money = 1000;
  storage.KeepOrOut();
  answer(true);
  const auto request = sent<CP_STORAGE_TRADE_MANY>();
  EXPECT_EQ(request.iType, int(StorageMove::Out));
  EXPECT_EQ(request.itemStorageSlot[1].u64ItemUnique, 8u);
  EXPECT_EQ(request.itemStorageSlot[2].u64ItemUnique, 0u);
  receive(SP_STORAGE_TRADE_MANY{.iType = int(StorageMove::Out)});
  EXPECT_EQ(storage.Coin(), 0) << "the strip is empty again";
  EXPECT_FALSE(GameMain::warehouseItems_New.contains(7));
}
TEST_F(OlderStorage, WhatIsStoredCanBeReadAbout) {
  store(Sword, 7);
  SceneObject& place = SceneObject::create("stored", UIManager::UIParent[1].get());
  WarehouseDetailUIContainer& detail = place.add<WarehouseDetailUIContainer>();
  detail.DetailOpen(8);
  EXPECT_FALSE(detail.activeSelf());
  EXPECT_TRUE(Log::has("WarehouseDetailUIOpen Error"));
  detail.DetailOpen(7);
  EXPECT_EQ(detail.Text_Name.text(), "청동검");
  EXPECT_NE(detail.Text_BotExplain_Etc.text().find("[창고] : 창고 보관 가능"), std::string::npos);
  WarehouseUIContainer& storage = opened<WarehouseUIContainer>();
  storage.WarehouseDetailUIContainerOpen(7);
  storage.InnerDetailUIContainer->ItemIcon->ClickItemIcon();
  frames(3);
  EXPECT_EQ(text("Text_SimpleExplain"), "청동검");
}
TEST_F(OlderSmith, TalismansAreListedByTheirGrade) {
  auto& talismans = TextDataHolder::GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo;
  talismans.set(5, {.strBuJeog_Name = "호신부", .iBuJeog_Grade = 2});
  talismans.set(6, {.strBuJeog_Name = "화염부", .iBuJeog_Grade = 3});
  SceneObject& place = SceneObject::create("talismans", UIManager::UIParent[1].get());
  BuJeogUIContainer& picker = place.add<BuJeogUIContainer>();
  picker.SelectGrade(3);
  frames(2);
  EXPECT_EQ(picker.ListByGrade.row(0)->Text_Name.text(), "화염부");
  picker.ClickBack();
  EXPECT_TRUE(picker.SelectGradeList.shown());
  talismans.clear();
}
TEST_F(OlderStorage, NoMoreIsListedThanTheBagCanCarry) {
  auto& potion = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.at(Potion);
  const auto before = potion;
  potion.iItem_Weight = 3;
  store(Potion, 7, 8);
  give(Sword, 1);
  give(Hat, 2, 1, 1);  // locked
  WarehouseUIContainer& storage = opened<WarehouseUIContainer>();
  GameMain::inventoryLimitWeight = GameMain::GetInvenTotalWeight() + 10;
  for (int i = 0; i < 2; ++i) storage.DeadItemAdd(1000, 7);
  EXPECT_EQ(storage.WarehouseDealListItem[0].Text_Cnt.text(), "3");
  potion.iItem_Weight = 0;
  storage.DeadItemAdd(1000, 7);
  EXPECT_EQ(storage.WarehouseDealListItem[0].Text_Cnt.text(), "8");
  potion = before;

  // A tap on the bag turns it round, the next one lists the item, one on its place in the strip takes it out again.
  const Scope bag{&storage.ScrollRect_Inven->object()};
  click("ClickListItem", row(0, bag));
  EXPECT_EQ(storage.Text_KeepOrOut.text(), "맡기기");
  EXPECT_EQ(storage.WarehouseDealListItem[0].Text_Cnt.text(), "");
  click("ClickListItem", row(0, bag));
  EXPECT_EQ(storage.WarehouseDealListItem[0].ItemIcon->unique(), 1u);
  click("ClickListItem", row(1, bag));
  click("ClickListItem", row(1, bag));
  EXPECT_EQ(storage.WarehouseDealListItem[1].ItemIcon->unique(), 0u) << "it is locked";
  storage.ClickDealItem(0);
  EXPECT_EQ(storage.WarehouseDealListItem[0].ItemIcon->unique(), 0u);
}

TEST_F(OlderSmith, WhatIsWornIsTakenOffByASecondTap) {
  give(Sword, 1);
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
  EquipStatUIContainer& panel = opened<EquipStatUIContainer>();
  Button_Equip& weapon = panel.EquipContainer->Button_Equip[size_t(ItemEquipPos_New::ITEM_POS_WEAPON)];
  weapon.ClickSlot();
  EXPECT_EQ(sentCount<CP_Dequip>(), 0);
  EXPECT_EQ(older::window<ItemDetailUIContainer>().unique(), 1u);
  UIManager::UpdateItem();  // a potion was drunk, say
  weapon.ClickSlot();
  EXPECT_EQ(sent<CP_Dequip>().u64ItemUnique, 1u);
  panel.EquipContainer->SetClick(0);
  panel.EquipContainer->SetClick(1);
  EXPECT_EQ(sent<CP_Equip_Set>().iSetNum, 1);
  EXPECT_EQ(sentCount<CP_Equip_Set>(), 1) << "he wears the first one";
  panel.EquipContainer->GoMapeTab();
  const Scope here{&panel.object()};
  click("Close", here);
  EXPECT_TRUE(panel.activeSelf()) << "from the tablets back to what he wears";
  click("Close", here);
  EXPECT_FALSE(panel.activeSelf());
}

TEST_F(OlderSmith, PointsAreTriedOutButNotSpent) {
  PlayData::_Stat.MaxHp = 1000;
  EquipStatUIContainer& panel = opened<EquipStatUIContainer>();
  PlayData::_Stat.BonusStatPoint = 25;
  frames(1);
  EXPECT_TRUE(panel.Image_Badge_StatTab.shown());
  panel.OpenStat();
  StatContainer& stats = *panel.StatContainer;
  stats.StatDecision();
  answer(true);
  EXPECT_EQ(text("Text_StatVolume"), "x1");
  stats.StatVolumeChange();
  for (int i = 0; i < 4; ++i) stats.StatUp(0);
  EXPECT_EQ(text("Text_Bonus"), "보너스 스탯 0");
  EXPECT_EQ(text("Text_Stat0"), "힘 25");
  EXPECT_EQ(text("Text_BalanceStats0"), "체력 1,000<color=#007414>(+350)</color>");
  stats.StatDecision();
  answer(true);
  EXPECT_EQ(sentCount<CP_CharStatUp>(), 0);
  stats.StatInit();
  EXPECT_EQ(text("Text_BalanceStats0"), "체력 1,000");
  EXPECT_EQ(text("Text_Bonus"), "보너스 스탯 25");
  PlayData::_Stat.BonusStatPoint = 26;
  PlayData::buffsChanged.tell();
  EXPECT_EQ(text("Text_Bonus"), "보너스 스탯 26") << "a level has come meanwhile";
}
TEST_F(OlderSmith, TheNoteOfANewLevelGoesByItself) {
  CelebrationResult& note = older::window<CelebrationResult>();
  note.Open(41);
  EXPECT_EQ(text("Text_New"), "분배 가능한 스탯이 존재합니다.");
  advance(4);
  note.Open(60);
  EXPECT_EQ(text("Text_New"), "분배 가능한 스탯과 스킬포인트가 존재합니다.");
  advance(4);
  EXPECT_TRUE(note.activeSelf());
  advance(2);
  EXPECT_FALSE(note.activeSelf());
}

TEST_F(OlderSmith, AnIconTellsItsTimeWithinTheLastHour) {
  const struct {
    int64_t left;
    const char* text;
  } cases[] = {{61 * 60, ""}, {60 * 60, "60"}, {59, "0"}, {-5, ""}};
  SceneObject& place = SceneObject::create("icon", UIManager::UIParent[1].get());
  ItemIcon& icon = place.add<ItemIcon>();
  auto row = *TextDataHolder::GetTextData_ItemInfo().find(Potion);
  row.iItem_UsageType = 1;
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.set(Potion, row);
  for (const auto& one : cases) {
    give(Potion, 1, 12345);
    ItemLiveData_New item = *this->item(1);
    item.delTimeStemp = uint32_t(GameMain::GetTImestampNowRealTime() + one.left);
    icon.SetItemIcon(&item, ItemIcon::Nothing, false);
    EXPECT_EQ(icon.Text_RemainT.shown(), *one.text != 0) << one.left;
    EXPECT_TRUE(!*one.text || icon.Text_RemainT.text().starts_with(one.text)) << icon.Text_RemainT.text();
  }
  EXPECT_EQ(icon.Text_Up.text(), "12345");
  own(HeroSword, 2, 4);
  icon.SetItemIcon(item(2), ItemIcon::Nothing, false);
  const Control& frame = *control("Image_GradeBg", {&place});
  EXPECT_EQ(frame.spriteName, "UI_Grade_05") << "its grade's, not its level's";
  constexpr int newName = 403;  // without a grade
  icon.SetItemIcon(newName, 1, false);
  EXPECT_FALSE(shows("Image_GradeBg", {&place}));
  icon.SetDirectly("Goods_01", "50");
  EXPECT_EQ(frame.spriteName, "UI_Grade_01");
  icon.ClickItemIcon();
  frames(3);
  EXPECT_EQ(text("Text_SimpleExplain"), "다이아 50");
}
}  // namespace
