#include "core/Items.h"
#include "core/Player.h"
#include "core/Wallet.h"
#include "data/companions/TextData_TransformInfo.h"
#include "devtools/Finger.h"
#include "features/companions/UICon_Companions.h"
#include "net/packets/Awakening.h"
#include "net/packets/Beasts.h"
#include "net/packets/Draws.h"
#include "net/packets/Settings.h"
#include "net/packets/Transforms.h"
#include "support/Field.h"
#include "world/characters/PC.h"
#include "world/models/ModelSocket.h"

namespace {
constexpr int wolf = 5, boar = 6, tortoise = 4;

struct Companions : Field {
  Companions() {
    SP_SinSu_List list;
    list.stSinsuList[0] = {.iIndex = wolf, .iCount = 9};
    list.stSinsuList[1] = {.iIndex = boar, .iCount = 8};
    list.stSinsuList[2] = {.iIndex = tortoise, .iCount = 1};
    list.stTransformList[0] = {.iIndex = 1, .iCount = 3};
    list.stTransformList[1] = {.iIndex = 2, .iCount = 1};
    receive(list);
  }
  template <class Screen>
  void visit() {  // what it asks for is answered
    open<Screen>();
    receive(SP_REDRAWLIST{.iType = 2});
    receive(SP_SYNTHESIS_FULLSTACK_COUNT{.i32Type = 3});
    frames(3);
  }
  int key(int line) const { return int(row(line).object->get<ListItem_Companion>()->DataKey); }
  void pick(int piece) {
    for (int line = 0; line < 8; ++line)
      if (key(line) == piece) return row(line).object->control->click();
    FAIL() << piece << " is not in the list";
  }
};

TEST_F(Companions, TheBeastThatWasPickedIsCalledAndSentAway) {
  visit<UICon_Suho>();
  EXPECT_EQ(key(0), boar);  // his own first, the latest at the top
  EXPECT_EQ(key(3), 9);
  EXPECT_TRUE(shows("Filter", row(3)));
  EXPECT_EQ(text("Text_Cnt", row(0)), "7");
  pick(wolf);
  tap("Button_Use");
  EXPECT_EQ(sent<CP_SINSUSELECT>().i32SinsuIndex, wolf);
  EXPECT_FALSE(shown<UICon_Suho>());
  receive(SP_SINSUSELECT{._i32UseSinsuId = wolf});

  visit<UICon_Suho>();
  EXPECT_EQ(key(0), wolf);
  EXPECT_EQ(text("Text_BtnUse"), "소환 해제");
  pick(7);  // he doesn't have it
  EXPECT_FALSE(control("Button_Use")->touchable);
  EXPECT_FALSE(control("Button_Sinsung")->touchable);
  pick(wolf);
  tap("Button_Use");
  EXPECT_EQ(sent<CP_SINSUSELECT>().i32Type, 2);

  receive(SP_SINSUSELECT{._i32UseSinsuId = wolf});
  visit<UICon_Suho>();
  EXPECT_EQ(text("Text_BtnUse"), "소환 해제");
  receive(SP_UI_TIME_SETTING{._i32Type = 2});
  EXPECT_EQ(text("Text_BtnUse"), "소환") << "its time is over";
}

TEST_F(Companions, TheListKeepsToTheGradeAndOffersOnlySpareCopiesToBeCombined) {
  visit<UICon_Suho>();
  click("ClickSubTab", 4);
  EXPECT_EQ(key(0), 3);  // of its grade, the latest first
  click<UICon_Suho>("ClickMainTab", UICon_Companions::Synthesis);
  frames(3);
  EXPECT_EQ(key(0), boar);
  EXPECT_EQ(key(1), wolf);
  pick(boar);
  frames(2);
  EXPECT_EQ(text("Text_Cnt", row(0)), "6");
  click("ClickSubTab", 6);  // another grade gives the copies back
  frames(2);
  EXPECT_EQ(text("Text_Cnt", row(0)), "7");
}

TEST_F(Companions, QuickTapsAddOnePieceAfterTheOther) {
  SP_SinSu_List list;
  list.stSinsuList[0] = {.iIndex = wolf, .iCount = 2};
  list.stSinsuList[1] = {.iIndex = boar, .iCount = 2};
  receive(list);
  visit<UICon_Suho>();
  click<UICon_Suho>("ClickMainTab", UICon_Companions::Synthesis);
  frames(3);
  Finger finger{[this] { frame(); }, 0.02};
  const Vec2 first = row(0).object->screenRect().center();
  finger.tapAt(first);
  EXPECT_EQ(key(0), wolf) << "the next one has come up under his finger";
  finger.tapAt(first);
  EXPECT_EQ(shown<UICon_Suho>()->synthesis().spare(wolf), 0);
}

TEST_F(Companions, OnlyWhoMayUseABodyBecomesIt) {
  visit<UICon_Transform>();
  EXPECT_EQ(key(2), ownBody);  // between those that he has and the others
  pick(2);
  EXPECT_FALSE(control("Button_Use")->touchable);  // for others' jobs
  pick(ownBody);
  EXPECT_FALSE(control("Button_Use")->touchable);
  pick(1);
  tap("Button_Use");
  EXPECT_EQ(sent<CP_SinSu_Summon>().iType, 3);
  EXPECT_EQ(sent<CP_SinSu_Summon>().iSinsuIndex, 1);
}

TEST_F(Companions, WhoRisesIsBackInTheBodyThatHeHadTaken) {
  receive(SP_SinSu_Appear{.dwOwnerFieldunique = mine, .iSinSuID = 1, .iType = 2});
  advance(1);
  const int body = me().pcIndex;
  EXPECT_NE(body, me().pcOriginIndex);
  me().Die(0, false);
  advance(1);
  enter({10, 10});
  EXPECT_EQ(me().pcIndex, body);
  EXPECT_EQ(me()._ModelSocket->_Model->name, "Transform_Model_01");
}

TEST_F(Companions, WhoHasLeftAnotherBodyAwakensInHisOwn) {
  PC& other = player(60, "나리", {12, 10});
  const std::string own = other._ModelSocket->_Model->name;
  receive(SP_SinSu_Appear{.dwOwnerFieldunique = 60, .iSinSuID = 1, .iType = 2});
  advance(1);
  EXPECT_EQ(other._ModelSocket->_Model->name, "Transform_Model_01");
  receive(SP_SinSu_DisAppear{.dwOwnerFieldunique = 60, .iType = 2, .iOriginPcindex = 1});
  receive(SP_AWAKE_APPEAR{._dwOwnerFieldunique = 60, ._dwDetail2 = 1, ._dwDetail4 = 1u << 1 | 1u << 2});
  advance(1);
  EXPECT_EQ(other._ModelSocket->_Model->name, own);
}

TEST_F(Companions, LooksAreWornWhenTheServerAgreesAndTakenOffAgain) {
  visit<UICon_Suho>();
  pick(7);  // he doesn't have it
  EXPECT_TRUE(control("Button_Wear")->dimmed);
  pick(wolf);
  EXPECT_FALSE(control("Button_Wear")->dimmed);
  click("ClickEquipSkin", in<Control_AppearanceCon>());
  EXPECT_EQ(sent<CP_SKIN_EQUIP>().i32Index, wolf);
  receive(SP_SKIN_EQUIP{.i32Result = 1, .i32Type = 1, .i32Index = wolf});
  EXPECT_FALSE(shows("CurrentSkinBtn"));
  receive(SP_SKIN_EQUIP{.i32Type = 1, .i32Index = wolf});
  EXPECT_TRUE(shows("Image_AppearanceSelected", row(1)));
  tap("CurrentSkinBtn");
  EXPECT_EQ(sent<CP_SKIN_EQUIP>().i32Index, 0);
}

TEST_F(Companions, HidingTheBeastIsStoredWhenTheScreenCloses) {
  receive(SP_Setting{});
  const SP_SinSu_Appear_New comes{.dwOwnerFieldunique = mine, .iRealIndex = wolf};
  receive(comes);
  EXPECT_EQ(FieldObjectManage::me<Persona>()->list_myPet.size(), 1u);
  visit<UICon_Suho>();
  click("ClickSuhoSettingCheck");
  EXPECT_TRUE(FieldObjectManage::me<Persona>()->list_myPet.empty());
  receive(comes);  // called anew, on another map
  EXPECT_TRUE(FieldObjectManage::me<Persona>()->list_myPet.empty());
  EXPECT_EQ(player::beast(), wolf);
  EXPECT_TRUE(shows("Check_Hide"));
  click<UICon_Suho>("Close");
  EXPECT_EQ(sent<CP_Setting>().dwSettings[0], 1u << 25);
}

TEST_F(Companions, TheBookCountsWhatThePlayerHasWhole) {
  visit<UICon_Suho>();
  click<UICon_Suho>("ClickMainTab", UICon_Companions::Collection);
  frames(3);
  EXPECT_EQ(text("Text_Stat"), tr("UI.Confirm.Win.Allability.None"));
  SP_SinSu_List list;
  list.stSinsuList[0] = {.iIndex = 2, .iCount = 1};
  list.stSinsuList[1] = {.iIndex = tortoise, .iCount = 1};
  receive(list);
  frames(3);
  EXPECT_NE(text("Text_Stat").find("+ 5"), std::string::npos);
  click("ClickListType", 2);  // what is still missing
  frames(2);
  EXPECT_EQ(row(0).object->get<ListItem>()->DataKey, 2);
  click("ClickSubTab", 6);
  frames(2);
  EXPECT_TRUE(shows("Obj_NoneList"));
}

TEST_F(Companions, ABodyIsEngravedWithTheStoneThatWasChosen) {
  constexpr int scales = 515;  // of the second group
  const auto give = [&](int item, uint64_t unique, int count) {
    GameMain::inventoryItems_New.set(
        unique, ItemLiveData_New::from({.iIndex = item, ._ui32Count = count, .i64unique = unique}));
  };
  give(scales, 71, 4);
  give(scales, 72, 2);
  visit<UICon_Transform>();
  pick(1);
  tap("Button_Engrave");
  auto& panel = *shown<UICon_Transform>()->Engrave;
  EXPECT_TRUE(shows("_TR_BaseRect_CurStat"));
  EXPECT_FALSE(control("_Button_Engrave")->touchable);
  click("OnClickItemIcon", {&panel._Materials[0].object()});  // he has none of these
  EXPECT_FALSE(control("_Button_Engrave")->touchable);
  click("OnClickItemIcon", {&panel._Materials[1].object()});
  tap("_Button_Engrave");
  panel.ClickEngrave();
  EXPECT_EQ(sentCount<CP_AVATAR_ENGRAVE>(), 1);
  EXPECT_EQ(sent<CP_AVATAR_ENGRAVE>()._i32AvatarIndex, 1);
  EXPECT_EQ(sent<CP_AVATAR_ENGRAVE>()._i32MaterialUnique, 72u);  // the smallest stack
  receive(SP_AVATAR_ENGRAVE{._i32Result = 1, ._i32AvatarIndex = 1, ._i32EngraveOption = 3});
  EXPECT_TRUE(shows("_TR_BaseRect_CurStat"));
  tap("_Button_Engrave");
  GameMain::inventoryItems_New.clear();  // it was the last one, and goes before the answer comes
  shown<UICon_Transform>()->OnItemsChanged();
  receive(SP_AVATAR_ENGRAVE{._i32AvatarIndex = 1, ._i32EngraveOption = 3});
  EXPECT_TRUE(shows("_obj_Material"));
  EXPECT_TRUE(shows("_TR_BaseRect_CurStat")) << "the stone still works";
  advance(1);
  EXPECT_EQ(text("_TextArr0"), "+20");
  const Rect engraves = control("_Button_Engrave")->object().screenRect();
  panel.Close();
  EXPECT_NE(text("Text_Effect").find("각인"), std::string::npos);
  give(panel._Materials[0].item, 73, 1);
  forgetSent();
  Finger finger([this] { frame(); }, 0.02);
  for (const float up : {-10, 10})
    finger.tapAt({engraves.center().x, engraves.y + up});  // the first one opens the panel
  EXPECT_TRUE(control("_Button_Engrave")->touchable) << "the first stone is chosen already";
  EXPECT_EQ(sentCount<CP_AVATAR_ENGRAVE>(), 0) << "he hasn't seen that yet";
}

TEST_F(Companions, GivenUpCopiesLeaveOneBehind) {
  visit<UICon_Suho>();
  click<UICon_Suho>("ClickMainTab", UICon_Companions::Scraps);
  frames(3);
  auto& panel = *shown<UICon_Suho>()->ScrapCon;
  panel.AddList(tortoise);  // his only one
  EXPECT_TRUE(shows("_Obj_None"));
  pick(boar);
  pick(wolf);
  pick(wolf);
  frames(2);
  panel.MinusList(boar);
  EXPECT_EQ(panel.spare(wolf), 6);
  tap("_Image_Scrap");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_SINSUSCRAP>()._i32ArrSinsu_Id[0], wolf);
  EXPECT_EQ(sent<CP_SINSUSCRAP>()._i32ArrSinsu_Count[0], 2);
  EXPECT_EQ(sent<CP_SINSUSCRAP>()._i32ArrSinsu_Id[1], 0);
  receive(SP_SINSUSCRAP{._i32Result = 1});
  EXPECT_EQ(panel.spare(wolf), 6);  // refused: they still lie there
  receive(SP_SINSUSCRAP{._i32RewardPetExp = 20});
  EXPECT_EQ(GameMain::PetExp, 20);
  EXPECT_TRUE(shows("_Obj_None"));
  panel.AutoAdd();
  EXPECT_EQ(panel.spare(boar), 0);
}

TEST(Cards, NamesBreakIntoShortLines) {
  const std::pair<const char*, const char*> names[] = {{"구미호", "구미호"},
                                                       {"검은 산의 늑대왕", "검은 산의\n늑대왕"},
                                                       {"가나다라마바사아자차", "가나다라마바사\n아자차"}};
  for (const auto& [name, lines] : names) EXPECT_EQ(inShortLines(name), lines);
}
}  // namespace
