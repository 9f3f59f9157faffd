// The older smith, his batch, the choice among changed options, and what lists of effects show.
#include "OlderSmith.h"
#include "data/books/TextData_BuJeogInfo.h"
#include "data/companions/TextData_HorseInfo.h"
#include "data/items/TextData_ItemCreationInfo.h"
#include "features/companions/older/UICon_Confirm_SuhoUpGradeResult.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "features/status/older/OlderBuffs.h"
#include "features/upgrade/older/ItemMultiUpgradeUIContainer.h"
#include "features/upgrade/older/ItemUpgradeUIContainer.h"
#include "features/upgrade/older/UpgradeCon_OptionTrade.h"
#include "features/upgrade/options/OptionChange.h"
#include "features/upgrade/options/OptionTrade_ArrayCon.h"
#include "features/upgrade/UpgradeCon.h"
#include "features/upgrade/older/UICon_Confirm_UpgradeResult.h"

namespace {
// --- the smith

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
  ItemUpgradeTry& attempt = *smith.ItemUpgradeTry;
  for (const auto& one : cases) {
    own(Sword, 1, 2);
    give(Stone, 2, 9);
    smith.Open(1, false, true);
    frames(4);
    EXPECT_EQ(text("Text_Title"), "+2 " + items().find(Sword)->strItem_Name);
    smith.UpgradeClick();
    advance(3);
    ASSERT_EQ(sent<CP_ItemEnchant>().u64ItemUnique_Target, 1u);
    EXPECT_FALSE(attempt.Button_Confirm.shown()) << "it can't be taken back any more";
    receive(SP_ItemEnchant{.iResult = one.result, .iDetail = one.level});
    advance(2);
    EXPECT_EQ(attempt.Text_Result.text(), one.text);
    if (one.result == 0) {
      EXPECT_EQ(attempt.Text_UpBefore.text() + attempt.Text_UpAfter.text(), "+2+3");
      EXPECT_EQ(attempt.StatInfoListItem[0].Text_Before.text(), "공격력 + 18");
      EXPECT_EQ(attempt.StatInfoListItem[0].Text_After.text(), "+ 21");
    }
    back();
    frames(3);
    EXPECT_EQ(smith.activeSelf(), one.result != 110) << one.result;
    smith.Close();
    forgetSent();
  }
}

TEST_F(OlderSmith, AnAttemptIsTakenBackBeforeTheLastBlow) {
  own(Sword, 1, 2);
  give(Stone, 2, 9);
  ItemUpgradeUIContainer& smith = older::window<ItemUpgradeUIContainer>();
  smith.Open(1, false, true);
  frames(4);
  smith.UpgradeClick();
  advance(1);
  tap("Button_Confirm");
  advance(4);
  EXPECT_TRUE(smith.activeSelf());
  EXPECT_EQ(sentCount<CP_ItemEnchant>(), 0);

  smith.UpgradeClick_Test();
  advance(5);
  EXPECT_EQ(smith.ItemUpgradeTry->Text_Result.text(), "강화에 실패하여 강화수치가 2로 하락하였습니다.");
  EXPECT_EQ(sentCount<CP_ItemEnchant>(), 0);
  EXPECT_EQ(item(1)->reinforcement, 2);
  tap("Button_Confirm");

  smith.UpgradeClick();
  GameMain::ItemDelete_New(1, false);
  UIManager::UpdateItem();
  advance(1);
  tap("Button_Confirm");
  EXPECT_FALSE(smith.activeSelf()) << "the sword has gone meanwhile";
}

TEST_F(OlderSmith, TheSmithLowersALevelToo) {
  own(Sword, 1, 3);
  give(Stone, 2, 9);
  ItemUpgradeUIContainer& smith = older::window<ItemUpgradeUIContainer>();
  smith.Open(1, false, false);
  frames(4);
  EXPECT_FALSE(smith.Button_UpgradeStart.touchable()) << "he has no stone for it";
  EXPECT_NE(text("Text_Coin_Need"), "0") << "but learns what it costs";
  give(Lowering, 3);
  smith.Open(1, false, false);
  EXPECT_EQ(text("Text_Info1Title"), "저주 강화");
  EXPECT_NE(text("Text_Explain").find("100%확률로 성공하게 됩니다."), std::string::npos);
  EXPECT_EQ(smith.StatInfoListItem[0].Text_After.text(), "+2");
  smith.ClickEffSkip();
  smith.UpgradeClick();
  EXPECT_EQ(sent<CP_ItemEnchant>().u64ItemUnique_Material, 3u);
  receive(SP_ItemEnchant{.iResult = 0, .iDetail = 2});
  EXPECT_EQ(item(1)->reinforcement, 2);
  EXPECT_TRUE(told("강화에 성공하였습니다."));
  smith.Close();

  own(Sword, 1, 0);
  smith.Open(1, false, false);
  EXPECT_FALSE(smith.activeSelf()) << "there is nothing to take away";
}

TEST_F(OlderSmith, TheSmithKeepsWhatWasChosen) {
  constexpr int forTwo = 502;
  GameMain::ItemEnchantMax = 5;
  own(Sword, 1, 2);
  give(Stone, 2, 9);
  give(forTwo, 3, 2);
  give(Charm, 4, 1);
  ItemUpgradeUIContainer& smith = older::window<ItemUpgradeUIContainer>();
  smith.Open(1, false, true);
  frames(4);
  EXPECT_TRUE(smith.MaterialContainer[0].CheckMark.shown()) << "the plain stone is the usual one";
  EXPECT_EQ(smith.StatInfoListItem2[0].Text_After.text(), "+4");
  smith.ClickMaterialObj(1);
  smith.ClickMaterialObj(2);
  smith.ClickEffSkip();
  const auto tryOnce = [&](int level) {
    smith.UpgradeClick();
    const auto asked = sent<CP_ItemEnchant>();
    receive(SP_ItemEnchant{.iResult = 0, .iDetail = level});
    return asked;
  };
  const auto first = tryOnce(3);
  EXPECT_EQ(first.u64ItemUnique_Material, 3u);
  EXPECT_TRUE(first.bProtected);
  EXPECT_EQ(tryOnce(4).u64ItemUnique_Material, 3u);
  EXPECT_TRUE(smith.MaterialContainer[0].CheckMark.shown()) << "the better ones are used up";
  EXPECT_TRUE(smith.Text_Max.shown());
  EXPECT_EQ(toasts().size(), 2u) << "each success is told";
  GameMain::money = 0;
  UIManager::UpdateItem();
  frames(2);
  EXPECT_FALSE(smith.Button_UpgradeStart.touchable());
  GameMain::money = 100'000;
  tryOnce(5);
  EXPECT_FALSE(smith.activeSelf()) << "the operator allows no more";
  smith.Open(1, false, true);
  EXPECT_FALSE(smith.activeSelf());

  GameMain::ItemEnchantMax = 10;
  smith.Open(1, false, true);
  frames(4);
  EXPECT_FALSE(smith.EffSkip_CheckMark.shown());
  smith.ClickEffSkip();
  EXPECT_TRUE(told("+5강화부터 사용할 수 없습니다."));
  smith.ClickEffSkip();
  EXPECT_FALSE(smith.EffSkip_CheckMark.shown());
}

// --- the batch

class OlderBatch : public OlderSmith {
 protected:
  template <class Window = ItemMultiUpgradeUIContainer>
  Window& begin(uint64_t stone) {
    Window& batch = older::window<Window>();
    batch.Open(stone);
    frames(4);
    return batch;
  }
  void reply(std::vector<uint64_t> items, std::vector<int> levels, std::vector<int> results = {}) {
    SP_ITEMMULTIENCHANT all;
    for (size_t i = 0; i < items.size(); ++i) {
      all.u64ItemUniques[i] = items[i];
      all.iDetails[i] = levels[i];
      if (i < results.size()) all.iResults[i] = results[i];
    }
    receive(all);
  }
  std::vector<uint64_t> asked() const {
    std::vector<uint64_t> all;
    for (const uint64_t item : sent<CP_ITEMMULTIENCHANT>().u64ItemUniques)
      if (item) all.push_back(item);
    return all;
  }
};

TEST_F(OlderBatch, HoldsItemsOfOneGrade) {
  own(Sword, 1, 2);
  own(HeroSword, 2, 2);
  own(Sword, 3, 0);
  own(Sword, 5, 10);
  own(Sword, 6, 0, 1);
  give(Stone, 4, 2);
  auto& batch = begin(4);
  const auto listed = [&](int i) {
    return static_cast<UpgradeInvenListItem&>(*batch.m_ItemInfinityScroll->rowOf(i)).unique();
  };
  EXPECT_EQ((std::vector{listed(0), listed(1), listed(2), listed(3)}), (std::vector<uint64_t>{2, 1, 3, 0}))
      << "the best grade first; none that is locked or at the top";
  batch.ButtonUpgradeClick();
  EXPECT_TRUE(told("강화할 아이템이 없습니다."));
  click("ClickListItem", {&batch.m_ItemInfinityScroll->rowOf(1)->object()});
  batch.EquipItemSelect(2);
  EXPECT_TRUE(told("등급이 같은 아이템을 선택해주세요."));
  batch.EquipItemSelect(3);
  EXPECT_EQ(batch.m_SelectedUpgradeItems[1].unique(), 3u);
  EXPECT_TRUE(batch.m_MaterialObject[0].CheckMark.shown()) << "the stone comes with the first item";
  batch.ClickMaterialButton(1);
  EXPECT_TRUE(told("진현철이 부족합니다."));
  batch.ClickMaterialButton(0);
  batch.ButtonUpgradeClick();
  EXPECT_TRUE(told("강화 재료를 선택해주세요."));
  batch.ClickMaterialButton(0);
  GameMain::money = 0;
  batch.ButtonUpgradeClick();
  EXPECT_TRUE(told("엽전이 부족합니다."));
  batch.EquipItemSelect(1);
  EXPECT_EQ(batch.m_SelectedUpgradeItems[0].unique(), 3u);
  EXPECT_EQ(batch.m_SelectedUpgradeItems[1].unique(), 0u);
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 0);
}

TEST_F(OlderBatch, GoesNoFurtherThanTheShopsItemsCan) {
  constexpr int fromShop = 241;
  GameMain::CashEnchantMax = 5;
  own(fromShop, 1, 2);
  give(Stone, 4, 9);
  auto& batch = begin(4);
  batch.TargetLevelSelected(8);
  EXPECT_TRUE(batch.obj_LevelSelects[7].selectImage.shown());
  batch.EquipItemSelect(1);
  EXPECT_FALSE(batch.obj_LevelSelects[7].selectImage.shown());
  batch.TargetLevelSelected(5);
  EXPECT_TRUE(batch.obj_LevelSelects[4].selectImage.shown());
}

TEST_F(OlderBatch, TakesOneStepWithoutALevel) {
  own(Sword, 1, 2);
  own(Sword, 2, 9);
  give(Stone, 4, 9);
  older::window<ItemDetailUIContainer>().ItemDetailOpen(4, false);
  frames(4);
  tap("Button_ItemMultiUpgrade");
  frames(4);
  auto& batch = *ItemMultiUpgradeUIContainer::now();
  batch.EquipItemSelect(1);
  batch.EquipItemSelect(2);
  batch.ButtonUpgradeClick();
  frames(4);
  EXPECT_NE(text("Text_Content1").find("선택한 아이템들을 강화를 시도하시겠습니까?"), std::string::npos);
  answer(true);
  EXPECT_EQ(asked(), (std::vector<uint64_t>{1, 2}));
  reply({1, 2}, {2, 10}, {107, 0});
  EXPECT_EQ(text("txt_UpgradeButton"), "확인");
  advance(3);
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 1);
  EXPECT_EQ(batch.m_SelectedUpgradeItems[0].unique(), 1u);
  EXPECT_EQ(batch.m_SelectedUpgradeItems[1].unique(), 0u) << "it has come to the top";
  batch.EquipItemSelect(1);
  EXPECT_EQ(batch.m_SelectedUpgradeItems[0].unique(), 1u) << "he looks at how it ended";
  batch.ButtonUpgradeClick();
  EXPECT_EQ(batch.m_SelectedUpgradeItems[0].unique(), 0u);
}

TEST_F(OlderBatch, GoesOnToALevel) {
  own(Sword, 1, 4);
  own(Sword, 2, 4);
  own(Sword, 3, 4);
  give(Stone, 4, 9);
  give(Charm, 5, 3);
  auto& batch = begin<ItemMultiUpgradeUIContainer_New>(4);
  for (const uint64_t sword : {1, 2, 3}) batch.EquipItemSelect(sword);
  batch.TargetLevelSelected(4);
  EXPECT_FALSE(batch.obj_LevelSelects[3].selectImage.shown()) << "they have it already";
  tap("noneImageButton", {&batch.obj_LevelSelects[5].object()});
  EXPECT_TRUE(batch.obj_LevelSelects[5].selectImage.shown());
  batch.ClickMaterialButton(2);
  batch.ButtonExceptionClick();
  batch.ButtonUpgradeClick();
  frames(4);
  EXPECT_NE(text("Text_Content1").find("+6강까지 강화"), std::string::npos);
  answer(true);
  EXPECT_TRUE(bool(sent<CP_ITEMMULTIENCHANT>().bProtected));
  reply({1, 2, 3}, {6, 5, 4}, {0, 0, 107});
  frames(2);
  EXPECT_EQ(text("txt_State", {&batch.m_SelectedUpgradeItems[0].object()}), tr("UI.ListItem.Upgrade.Success"));
  EXPECT_EQ(text("txt_UpgradeButton"), "취소");
  advance(2);
  EXPECT_EQ(asked(), std::vector<uint64_t>{2}) << "one is there, one has failed and is out";
  reply({2}, {5}, {107});
  advance(2);
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 2) << "nobody is left";
  batch.Close();

  batch.Open(4);
  batch.EquipItemSelect(2);
  batch.TargetLevelSelected(9);
  batch.ClickMaterialButton(2);
  batch.ButtonUpgradeClick();
  answer(true);
  reply({2}, {6});
  advance(2);
  EXPECT_FALSE(bool(sent<CP_ITEMMULTIENCHANT>().bProtected)) << "no charm helps from the sixth level on";
  reply({2}, {6}, {107});
  batch.ButtonUpgradeClick();
  advance(3);
  EXPECT_EQ(sentCount<CP_ITEMMULTIENCHANT>(), 4) << "he has stopped it";
  EXPECT_EQ(batch.m_SelectedUpgradeItems[0].unique(), 2u);
  batch.ButtonUpgradeClick();
  answer(true);
  receive(SP_ITEMMULTIENCHANT{.iResult = 6});
  EXPECT_TRUE(told("오류가 발생했습니다."));
  EXPECT_FALSE(batch.activeSelf());
}

TEST_F(OlderSmith, AGridShowsItsColumnsAndRowsInWhateverRoomItHas) {
  struct Grid : ItemInfinityScroll {
    std::vector<int> shown;
    void SetItemData(ListItem& cell, int element, bool visible) override {
      ItemInfinityScroll::SetItemData(cell, element, visible);
      if (visible) shown.push_back(element);
    }
  };
  SceneObject& place = SceneObject::create("grid", UIManager::UIParent[1].get());
  place.setSize({420, 320});
  Grid& grid = place.add<Grid>();
  grid.makeRow = [](SceneObject& content, int) -> ListItem& {
    return SceneObject::create("cell", &content).add<UpgradeInvenListItem>();
  };
  grid.m_ViewSize = {4, 3};
  grid.m_Padding = {10, 10, 5, 15};
  grid.ItemCount = 2;
  grid.MinItemCount = 4;
  grid.Init();
  EXPECT_EQ(std::vector(grid.shown.end() - 4, grid.shown.end()), (std::vector{0, 1, -1, -1}));
  const SceneObject& second = grid.rowOf(1)->object();
  EXPECT_FLOAT_EQ(second.width(), 90);
  EXPECT_FLOAT_EQ(second.height(), 90);
  EXPECT_FLOAT_EQ(second.placement.position.x, 10 + 90 + 10 + 90);
  EXPECT_FLOAT_EQ(second.placement.position.y, -(5 + 90));
}

// --- others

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

TEST_F(OlderSmith, TheWindowOfTheBeastsStagesAnItemToo) {
  give(Stone, 2, 9);
  for (const int result : {0, 200}) {
    own(Sword, 1, 2);
    visit(1);
    withScreen<UICon_Confirm_SuhoUpGradeResult>([this](UICon_Confirm_SuhoUpGradeResult& window) {
      const auto& tab = *screen().tabAs<UpgradeCon>();
      window.ItemEnchantSet(tab, *tab.ListItem_Upgrade_Equip->ItemIcon);
    });
    frames(4);
    give(Stone, 2, 10);  // he finds one meanwhile
    for (int i = 0; i < 2; ++i) click<UICon_Confirm_SuhoUpGradeResult>("ClickConfirm");
    EXPECT_EQ(sentCount<CP_ItemEnchant>(), 1) << "once";
    receive(SP_ItemEnchant{.iResult = result, .iDetail = 1});  // a stone that lowers succeeds, too
    advance(1.5);
    const auto* window = shown<UICon_Confirm_SuhoUpGradeResult>();
    EXPECT_EQ(window != nullptr, result == 0) << "who is refused sees no attempt";
    if (window) {
      EXPECT_TRUE(window->UpEffect.shown());
    }
    forgetSent();
  }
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
  EXPECT_TRUE(page._ListItem_OptionSave[1]._Image_Lock.shownInScene());
  EXPECT_FALSE(page._ListItem_OptionSave[2]._Image_Lock.shown()) << "two at most";

  GameMain::optionOffer = {.item = 1, .dic_TempValue_Index = {{0, type}, {3, type | type << 8}}};
  page.ConfirmOpen();
  advance(1);
  ASSERT_TRUE(shown<OptionTrade_ArrayCon>());
  tap("list_SetCon3");
  tap("Button_Click");
  EXPECT_EQ(sent<CP_StatChange_Choice>().iType, 5);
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
  horse.SetCard(2);
  EXPECT_FALSE(horse.Image_ClickEff.shown()) << "it would flash before he turns it over";
  horses.clear();

  ListItem_BuJeog& cell = SceneObject::create("talisman", UIManager::UIParent[1].get()).add<ListItem_BuJeog>();
  cell.WholeCoolTime(3, 6);
  advance(1);
  EXPECT_NEAR(cell.Image_WholeCool.fill(), 0.33f, 0.02f);
  advance(2.2);
  EXPECT_EQ(cell.Image_WholeCool.fill(), 0);

  BuffListUIContainer& buffs = opened<BuffListUIContainer>();
  buffs.BuffTab(1);
  frames(2);
  EXPECT_TRUE(buffs.List_Buff.row(0)) << "a name counts always";
}
}  // namespace
