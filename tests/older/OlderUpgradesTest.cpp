// The older smith, his batch, the choice among changed options, and what lists of effects show.
#include "OlderSmith.h"
#include "data/books/TextData_BuJeogInfo.h"
#include "data/companions/TextData_HorseInfo.h"
#include "data/items/TextData_ItemCreationInfo.h"
#include "features/status/older/OlderBuffs.h"
#include "features/upgrade/UpgradeCon.h"
#include "features/upgrade/batch/UpgrdeMultiCon.h"
#include "features/upgrade/older/OlderBatch.h"
#include "features/upgrade/older/OlderUpgrades.h"
#include "features/upgrade/older/OptionTrade_ArrayCon.h"
#include "features/upgrade/older/UICon_Confirm_UpgradeResult.h"

namespace {
TEST_F(OlderSmith, TheSmithTellsHowTheAttemptEnded) {
  const struct {
    int result, level;
    const char* text;
  } cases[] = {{0, 3, "강화에 성공하였습니다."},
               {107, 2, "강화에 실패하였습니다."},
               {108, 1, "강화에 실패하여 강화수치가 1로 하락하였습니다."},
               {109, 0, "강화에 실패하여 강화수치가 초기화되었습니다."},
               {110, 0, "강화에 실패하여 아이템이 파괴되었습니다."}};
  ItemUpgradeUIContainer& smith = older::window<ItemUpgradeUIContainer>();
  for (const auto& one : cases) {
    own(Sword, 1, 2);
    give(Stone, 2, 9);
    smith.Open(1, false, true);
    frames(4);
    smith.UpgradeClick();
    advance(4);
    ASSERT_EQ(sent<CP_ItemEnchant>().u64ItemUnique_Target, 1u);
    receive(SP_ItemEnchant{.iResult = one.result, .iDetail = one.level});
    advance(2);
    EXPECT_EQ(text("Text_Content1"), one.text);
    if (one.result == 0) {
      EXPECT_NE(text("Text_Content2").find("공격력 + 18 → + 21"), std::string::npos);
    }
    back();
    frames(3);
    EXPECT_EQ(smith.activeSelf(), one.result != 110) << one.result;
    smith.Close();
    forgetSent();
  }
}

TEST_F(OlderSmith, TheSmithLowersALevelToo) {
  own(Sword, 1, 3);
  give(Stone, 2, 9);
  ItemUpgradeUIContainer& smith = older::window<ItemUpgradeUIContainer>();
  smith.Open(1, false, false);
  EXPECT_EQ(smith.tabAs<UpgradeCon>()->material, 2u) << "he has no stone for it";
  EXPECT_EQ(text("Window_Title", {&smith.object()}), "일반 강화");
  give(Lowering, 3);
  smith.Open(1, false, false);
  EXPECT_EQ(smith.tabAs<UpgradeCon>()->material, 3u);
  EXPECT_EQ(text("Window_Title", {&smith.object()}), "저주 강화");
  EXPECT_EQ(text("_Text_Explain"), "100%확률로 성공하게 됩니다.");
  smith.UpgradeClick();
  receive(SP_ItemEnchant{.iResult = 0, .iDetail = 2});
  EXPECT_EQ(item(1)->reinforcement, 2);

  constexpr int forTwo = 502;
  give(forTwo, 4);
  smith.Open(1, false, true);
  smith.ClickMaterial(1);
  EXPECT_NE(text("_Text_ItemNewStep", {&smith.object()}).find("~ 4"), std::string::npos);
}

TEST_F(OlderSmith, TheSmithStopsWhereTheOperatorWants) {
  GameMain::ItemEnchantMax = 3;
  GameMain::UseLuckyCharm = 1;
  own(Sword, 1, 2);
  give(Stone, 2, 9);
  give(Charm, 4);
  ItemUpgradeUIContainer& smith = older::window<ItemUpgradeUIContainer>();
  smith.Open(1, false, true);
  smith.ClickMaterial(2);
  EXPECT_TRUE(told(tr("UI.UpgradeCon.CannotUseProtectedItem")));
  smith.Close();

  own(Sword, 1, 3);
  smith.Open(1, false, true);
  EXPECT_FALSE(smith.activeSelf());
  EXPECT_TRUE(told(tr("UI.UpgradeCon.Impossible_MaxEnchant")));
  give(Lowering, 3);
  smith.Open(1, false, false);
  UIManager::UpdateItem();
  EXPECT_TRUE(smith.activeSelf()) << "it can still be lowered";
  smith.Close();

  own(Sword, 5, 1);
  ItemMultiUpgradeUIContainer& batch = older::window<ItemMultiUpgradeUIContainer>();
  batch.Open(2);
  EXPECT_EQ(batch.tab().offers(0), std::vector<uint64_t>{5});
  batch.ClickListItem(*item(5));
  const auto level = [&](int one) {
    return control(fmt::format("PhaseSelect{}", one - 1), {&batch.object()})->touchable;
  };
  EXPECT_TRUE(level(3));
  EXPECT_FALSE(level(4));
}

TEST_F(OlderSmith, ABatchHoldsItemsOfOneGrade) {
  own(Sword, 1, 2);
  own(HeroSword, 2, 2);
  own(Sword, 3, 0);
  give(Stone, 4, 9);
  ItemMultiUpgradeUIContainer& batch = older::window<ItemMultiUpgradeUIContainer>();
  batch.Open(4);
  frames(4);
  const auto tapItem = [&](uint64_t unique) {
    for (int i = 0; i < 4; ++i)
      if (const Scope cell = row(i, {&batch.object()}); cell.object->get<ListItem_Upgrade>()->unique() == unique)
        return batch.ClickListItem(*cell.object);
    ADD_FAILURE() << unique;
  };
  tapItem(1);
  tapItem(2);
  EXPECT_TRUE(told("등급이 같은 아이템을 선택해주세요."));
  tapItem(3);
  batch.TargetLevelSelected(2);
  batch.ButtonExceptionClick();
  batch.ButtonExceptionClick();
  batch.ButtonUpgradeClick();
  frames(4);
  if (sentCount<CP_ITEMMULTIENCHANT>() == 0) answer(true);
  EXPECT_EQ(sent<CP_ITEMMULTIENCHANT>().u64ItemUniques[1], 3u);
}

TEST_F(OlderSmith, ABatchTakesOneStepOrGoesOnToALevel) {
  own(Sword, 1, 2);
  own(Sword, 2, 1);
  own(HeroSword, 3, 0);
  own(Sword, 5, 10);
  give(Stone, 4, 9);
  ItemMultiUpgradeUIContainer& batch = older::window<ItemMultiUpgradeUIContainer>();
  batch.Open(4);
  frames(4);
  batch.ButtonUpgradeClick();
  EXPECT_TRUE(told("강화할 아이템이 없습니다."));
  const auto put = [&](uint64_t unique) { batch.ClickListItem(*GameMain::inventoryItems_New.find(unique)); };
  EXPECT_EQ(batch.tab().offers(0), (std::vector<uint64_t>{3, 1, 2})) << "the best grade first, and none at the top";
  const auto replyWith = [&](std::vector<uint64_t> items, std::vector<int> levels) {
    SP_ITEMMULTIENCHANT reply;
    for (size_t i = 0; i < items.size(); ++i) reply.u64ItemUniques[i] = items[i], reply.iDetails[i] = levels[i];
    receive(reply);
    advance(2);
  };

  put(1);
  put(2);
  EXPECT_FALSE(batch.tab().fits(GameMain::owned(3)));
  give(Stone, 6, 1);
  put(6);
  EXPECT_TRUE(told(items().find(Stone)->strItem_Name + "이 부족합니다."));
  batch.ButtonUpgradeClick();
  frames(4);
  EXPECT_NE(text("Text_Content1").find("선택한 아이템들을 강화"), std::string::npos);
  answer(true);
  replyWith({1, 2}, {3, 2});
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 1) << "no level, no second pass";
  EXPECT_EQ(batch.tab().face().action, "확인");
  put(1);
  EXPECT_TRUE(batch.tab().chosen(1)) << "he looks at how it ended";
  batch.ButtonUpgradeClick();
  EXPECT_FALSE(batch.tab().chosen(1));

  forgetSent();
  put(1);
  put(2);
  batch.TargetLevelSelected(3);
  batch.TargetLevelSelected(3);
  batch.TargetLevelSelected(3);
  batch.ButtonUpgradeClick();
  frames(4);
  EXPECT_NE(text("Text_Content1").find("+4강까지 강화"), std::string::npos);
  answer(true);
  replyWith({1, 2}, {4, 3});
  EXPECT_EQ(sent<CP_ITEMMULTIENCHANT>().u64ItemUniques[0], 2u) << "goes on with the one that isn't there yet";
  EXPECT_EQ(sent<CP_ITEMMULTIENCHANT>().u64ItemUniques[1], 0u);
  receive(SP_ITEMMULTIENCHANT{.iResult = 6});
  EXPECT_TRUE(told("오류가 발생했습니다."));
  EXPECT_FALSE(batch.activeSelf());
}

TEST_F(OlderSmith, AnItemIsSentAndShownInOneWindow) {
  own(Sword, 1, 2);
  give(Stone, 2, 9);
  for (const int result : {0, 110, 200}) {
    own(Sword, 1, 2);
    visit(1);
    UIManager::ConfirmWin_UpgradeTry(ConfirmUpgradeResult::UpgradeType::ItemEnchant, 1);
    frames(4);
    click<UICon_Confirm_UpgradeResult>("ClickConfirm");
    click<UICon_Confirm_UpgradeResult>("ClickConfirm");
    EXPECT_EQ(sentCount<CP_ItemEnchant>(), 1) << "once";
    receive(SP_ItemEnchant{.iResult = result, .iDetail = 3});
    advance(1.5);
    if (result == 200) {
      EXPECT_FALSE(shown<UICon_Confirm_UpgradeResult>()) << "refused";
    } else {
      EXPECT_EQ(shows("UpEffect0"), result == 0);
      back();
      EXPECT_TRUE(shown<UICon_Confirm_UpgradeResult>());
      click<UICon_Confirm_UpgradeResult>("ClickConfirm");
      advance(2);
      EXPECT_FALSE(shown<UICon_Confirm_UpgradeResult>());
    }
    forgetSent();
  }
  bool seen = false;
  UIManager::ConfirmWin_UpgradeResult(4, 1, 0, Sword, false, [&] { seen = true; });
  advance(2);
  click<UICon_Confirm_UpgradeResult>("ClickConfirm");
  advance(2);
  EXPECT_TRUE(seen);
}

TEST_F(OlderSmith, ThePlayerChoosesAmongChangedOptions) {
  own(Sword, 1);
  uint32_t type = 0;
  for (uint32_t one = 1; one < 255 && !type; ++one)
    if (TextDataHolder::GetTextData_ItemCreationInfo().GetData(Sword, 0, one)) type = one;
  ASSERT_NE(type, 0u);
  SceneObject& place = SceneObject::create("options", UIManager::UIParent[1].get());
  UpgradeCon_OptionTrade& page = place.add<UpgradeCon_OptionTrade>();
  page._itemIcon_Equip->SetItemIcon(item(1));
  for (int slot : {0, 1, 2}) page.OptionSave(slot);
  EXPECT_TRUE(page._ListItem_OptionSave[1]._Image_Lock.shown());
  EXPECT_FALSE(page._ListItem_OptionSave[2]._Image_Lock.shown()) << "two at most";

  page.dic_TempValue_Index[0] = {type, 0, 0};
  page.dic_TempValue_Index[3] = {type, type, 0};
  page.ConfirmOpen();
  advance(1);
  auto* choice = shown<OptionTrade_ArrayCon>();
  ASSERT_TRUE(choice);
  EXPECT_TRUE(choice->list_ArrayTrade[9].activeSelf());
  EXPECT_FALSE(choice->list_ArrayTrade[3].activeSelf());
  EXPECT_FALSE(choice->Button_Click.touchable());
  choice->OptionSave(3);
  EXPECT_TRUE(choice->Button_Click.touchable());
  choice->ClickConfirmation();
  EXPECT_NE(page.Array_TempValue[1], 0);
  choice->ConfirmmationRequest_Array();
  EXPECT_EQ(sent<CP_StatChange_Choice>().iType, 5);
  UIManager::Confirm_OptionTrade_Off();
  advance(1);
  EXPECT_FALSE(shown<OptionTrade_ArrayCon>());
}

TEST_F(OlderSmith, TalismansAreTurnedOver) {
  auto& talismans = TextDataHolder::GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo;
  talismans.set(5, {.strBuJeog_Name = "호신부"});
  SceneObject& place = SceneObject::create("talismans", UIManager::UIParent[1].get());
  BuJeogCombineResult& result = place.add<BuJeogCombineResult>();
  result.remainMaterialCnt = 4;
  result.ResultStart({5, 0, 7});
  EXPECT_EQ(result.Text_ConfirmOrNext.text(), tr("UI.Confirm.Security.Next"));
  EXPECT_FALSE(result.ListItem_BuJeogCombineResult[1].activeSelf());
  advance(1);
  auto& card = result.ListItem_BuJeogCombineResult[0];
  card.ClickResult();
  advance(2.5);
  EXPECT_FALSE(card.isOpen()) << "the others run past";
  card.ClickResult();
  advance(1);
  EXPECT_TRUE(card.isOpen());
  EXPECT_EQ(card.Text_Name.text(), "호신부");
  EXPECT_FALSE(result.Text_ConfirmOrNext.touchable());
  result.ListItem_BuJeogCombineResult[2].ClickResult();
  result.AllOpen();
  EXPECT_TRUE(result.Text_ConfirmOrNext.touchable());
  result.Close();
  talismans.clear();

  auto& horses = TextDataHolder::GetTextData_HorseInfo().m_dicTextData_HorseInfo;
  horses.set(2, {.strHorse_Name = "백마", .strHorse_Icon = "Horse_02"});
  auto& horse = SceneObject::create("horse", UIManager::UIParent[1].get()).add<ListItem_HorseCombineResult>();
  horse.SetCard(2);
  horse.ClickResult();
  advance(3.2);
  EXPECT_EQ(horse.Text_Name.text(), "백마");
  horses.clear();

  ListItem_BuJeog& cell = SceneObject::create("talisman", UIManager::UIParent[1].get()).add<ListItem_BuJeog>();
  cell.WholeCoolTime(3, 6);
  advance(1);
  EXPECT_TRUE(cell.Image_WholeCool.shown());
  advance(2.2);
  EXPECT_FALSE(cell.Image_WholeCool.shown());

  BuffListUIContainer& buffs = opened<BuffListUIContainer>();
  buffs.BuffTab(1);
  frames(2);
  EXPECT_TRUE(buffs.List_Buff.row(0)) << "a name counts always";
}
}  // namespace
